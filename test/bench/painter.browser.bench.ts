/*
 * Draws a crowded stage with the WebGL painter and times a frame in four situations. The nodes are
 * built once, and the ones that the measurements change are handed back: loose sprites, labels and
 * a scrolling list. What is set going for one measurement stays for the next, so their order
 * counts: the tweens started after the second still run in the fourth. A frame is a change, a step
 * of the clock and a render, in this order, so that the change is drawn at once.
 */
import { clock } from '../../src/platform/clock';
import { Picture, Shape, type Texture } from '../../src/platform/leaves';
import { DisplayNode, stage } from '../../src/platform/node';
import { textMeasurer } from '../../src/platform/text/measure';
import { TextField } from '../../src/platform/text/textField';
import { tween } from '../../src/platform/tween';
import { Painter } from '../../src/platform/web/painter';

// Script time of a frame on a crowded screen: 1,500 nodes with texts in ten scripts.

const words = [
  'Guild war',
  'Война гильдий',
  'حرب النقابات',
  'สงครามกิลด์',
  '길드 전쟁',
  '公会战争',
  'ギルド戦争',
  'Πόλεμος',
  'Chiến tranh',
  'युद्ध',
];

function star(): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 64;
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#ffcc44';
  // The end angle of 7 is more than a full turn of about 6.28, which a canvas draws as a closed
  // circle.
  context.arc(32, 32, 30, 0, 7);
  context.fill();
  const sheet = { url: 'star', width: 64, height: 64, pixels: canvas };
  return { sheet, x: 0, y: 0, width: 64, height: 64, slice: undefined };
}

function label(text: string, parent: DisplayNode, x: number, y: number): TextField {
  const field = new TextField(text);
  field.fontSize = 18;
  field.color = '#ffffff';
  field.stroke = 2;
  field.autoSize = 'both';
  field.setPosition(x, y);
  return parent.add(field);
}

/**
 * Adds 760 sprites, 292 labels, the list, and 80 rows that count five nodes each with their
 * content: 1,453 together. The remainders scatter the places without chance, so each run draws the
 * same screen; sprite 20 is at 360, 680.
 */
function crowd() {
  const texture = star();
  const sprites = Array.from({ length: 760 }, (_, i) => {
    const picture = stage.add(new Picture(texture));
    picture.setSize(24, 24);
    picture.setPosition((i * 53) % 700, (i * 97) % 1260);
    picture.rotation = i * 7;
    return picture;
  });
  const labels = Array.from({ length: 292 }, (_, i) => {
    return label(`${words[i % 10]} ${i}`, stage, (i * 131) % 600, (i * 71) % 1250);
  });
  const list = stage.add(new DisplayNode());
  // The rows reach down to 79 * 70 + 64 = 5594 but only 600 are in view, so most of them are cut
  // away.
  list.clip = true;
  list.setPosition(60, 300);
  list.setSize(600, 600);
  for (let i = 0; i < 80; i++) {
    const row = list.add(new DisplayNode());
    row.setPosition(0, i * 70);
    row.setSize(600, 64);
    const panel = row.add(new Shape({ fill: ['#446688', '#223344'], radius: 10, border: 2 }));
    panel.setSize(600, 64);
    const icon = row.add(new Picture(texture));
    icon.setPosition(10, 4);
    row.add(new Picture(texture)).setPosition(520, 4);
    label(`${words[i % 10]} ${i}`, row, 90, 20);
  }
  return { sprites, labels, list };
}

export async function run(): Promise<Record<string, number>> {
  const canvas = document.querySelector('canvas')!;
  canvas.width = 720;
  canvas.height = 1280;
  // Set before `crowd` makes its labels, whose size follows from their text.
  textMeasurer.context = document.createElement('canvas').getContext('2d')!;
  const gl = canvas.getContext('webgl2', { alpha: false, stencil: true, antialias: false })!;
  const painter = new Painter(gl);
  painter.resize(1, 1);
  stage.setSize(720, 1280);
  const { sprites, labels, list } = crowd();

  /** Middle of 200 frames, in milliseconds. */
  async function measure(change: (frame: number) => void): Promise<number> {
    const times: number[] = [];
    for (let frame = 0; frame < 230; frame++) {
      // The wait for the browser's frame stays outside the measured time.
      await new Promise(requestAnimationFrame);
      const start = performance.now();
      change(frame);
      clock.step(16);
      painter.render(stage);
      times.push(performance.now() - start);
    }
    // The first 30 frames are warm-up; of the 200 left, sorted as numbers, index 100 is the
    // middle.
    return times.slice(30).sort((a, b) => a - b)[100];
  }

  // Stays within the content, which can move by 5594 - 600 = 4994.
  const scroll = (frame: number) => list.setScroll(0, (frame * 5) % 4900);
  const still = await measure(() => {});
  const one = await measure(frame => sprites[400].setPosition(frame, frame));
  for (const sprite of sprites.slice(0, 150)) {
    tween(sprite, { x: sprite.x + 50, rotation: 360 }, 1000, { repeat: Infinity });
  }
  const moving = await measure(scroll);
  const busy = await measure(frame => {
    scroll(frame);
    for (let i = 0; i < 10; i++) {
      // Toggles ten sprites a frame among 150 to 749 and leaves the 150 with tweens alone. Frame
      // 60 is back at sprite 150, so what the first 60 frames hide, the next 60 show again.
      const sprite = sprites[150 + ((frame * 10 + i) % 600)];
      sprite.visible = !sprite.visible;
    }
    labels[frame % labels.length].text = `${words[frame % 10]} ${frame}`;
    labels[0].text = String(frame * 37);
  });
  return {
    'still screen of 1,500 nodes': still,
    'one of them moves': one,
    '150 tweens and a scrolling list': moving,
    'the same, with nodes shown, hidden and retexted': busy,
  };
}
