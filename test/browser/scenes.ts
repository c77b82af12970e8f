import { BoxGeometry, Mesh, MeshBasicMaterial, OrthographicCamera, Scene } from 'three';
import { clock } from '../../src/platform/clock';
import { Picture, Shape, type Texture, View3D } from '../../src/platform/leaves';
import { DisplayNode, stage } from '../../src/platform/node';
import { SoundManager } from '../../src/platform/sound';
import { TextField } from '../../src/platform/text/textField';
import { TextInput } from '../../src/platform/text/textInput';
import { startBrowser } from '../../src/platform/web/browser';
import { CompressedPixels } from '../../src/platform/web/compressedPixels';

// The page of the picture tests: each scene fills the stage, and the test looks at single points.

const { painter } = startBrowser(document.querySelector('canvas')!);

type Draw = (context: CanvasRenderingContext2D) => void;

function drawn(width: number, height: number, draw: Draw, slice?: Texture['slice']): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  draw(canvas.getContext('2d')!);
  return { sheet: { url: 'drawn', width, height, pixels: canvas }, x: 0, y: 0, width, height, slice };
}

const filled = (color: string, width = 16, height = 16) =>
  drawn(width, height, g => {
    g.fillStyle = color;
    g.fillRect(0, 0, width, height);
  });

function put<T extends DisplayNode>(
  node: T,
  x: number,
  y: number,
  w: number,
  h: number,
  parent = stage as DisplayNode,
) {
  node.setPosition(x, y);
  node.setSize(w, h);
  return parent.add(node);
}

/** Red corners of 8 pixels around green. */
const framed = drawn(
  32,
  32,
  g => {
    g.fillStyle = '#ff0000';
    g.fillRect(0, 0, 32, 32);
    g.fillStyle = '#00ff00';
    g.fillRect(8, 8, 16, 16);
  },
  [8, 8, 8, 8],
);

const disc = drawn(100, 100, g => {
  g.arc(50, 50, 50, 0, 7);
  g.fill();
});

/** A cube that fills the middle half of its view. */
function cube(color: number): object {
  const scene = new Scene();
  scene.add(new Mesh(new BoxGeometry(1, 1, 1), new MeshBasicMaterial({ color })));
  const camera = new OrthographicCamera(-1, 1, 1, -1, 0.1, 10);
  camera.position.z = 3;
  return { scene, camera };
}

/** One block of red, as the GPU reads it. */
const packed: Texture = {
  sheet: {
    url: 'packed',
    width: 4,
    height: 4,
    pixels: new CompressedPixels(4, 4, 0x9274, Uint8Array.of(0xff, 0, 0, 0, 0, 0, 0, 0)),
  },
  ...{ x: 0, y: 0, width: 4, height: 4 },
};

const scenes = {
  slices() {
    put(new Picture(framed), 100, 100, 200, 100);
  },

  portions() {
    const bar = put(new Picture(filled('#ff0000')), 100, 100, 200, 50);
    bar.portion = { from: 'left', share: 0.25 };
    const ring = put(new Picture(filled('#00ff00')), 100, 200, 100, 100);
    ring.portion = { from: 'clock', share: 0.6 };
    const tiles = put(new Picture(framed), 400, 100, 80, 80);
    tiles.tiled = true;
  },

  text() {
    put(new Shape({ fill: '#0000ff' }), 0, 0, 720, 400);
    const field = new TextField('■■■');
    field.fontSize = 100;
    field.color = '#ffff00';
    field.stroke = 24;
    field.strokeColor = '#ff0000';
    put(field, 100, 100, 500, 120);
  },

  /** A text with a picture that nobody has. */
  missingInText() {
    const field = put(new TextField(), 0, 0, 500, 100);
    field.html = '<img src="data:image/png;base64,AA" width="100" height="100"/>';
  },

  /** Its spaces stand at its end, which is on the left. */
  rightToLeft() {
    const field = put(new TextField('א■    '), 0, 0, 500, 120);
    field.fontSize = 100;
    field.color = '#ffff00';
  },

  /** More different texts than the textures for text can hold, beside one that stays. */
  manyTexts() {
    scenes.text();
    const changing = Array.from({ length: 10 }, (_, i) => put(new TextField(), 0, 420 + i * 70, 700, 70));
    for (let frame = 0; frame < 100; frame++) {
      changing.forEach((field, i) => {
        field.fontSize = 60;
        field.color = '#00ff00';
        field.text = `■ text ${frame * 10 + i} of many`;
      });
      painter!.render(stage);
    }
  },

  clip() {
    const window = put(new DisplayNode(), 100, 100, 100, 100);
    window.clip = true;
    put(new Picture(filled('#ff0000')), -50, -50, 400, 120, window);
    put(new Picture(filled('#00ff00')), 50, 50, 100, 100, window).rotation = 45;
    const turned = put(new DisplayNode(), 400, 100, 100, 100);
    turned.clip = true;
    turned.setPivot(0.5, 0.5);
    turned.rotation = 45;
    put(new Picture(filled('#0000ff')), -200, -200, 600, 600, turned);
  },

  mask() {
    const avatar = put(new DisplayNode(), 100, 100, 100, 100);
    avatar.mask = put(new Picture(disc), 0, 0, 100, 100, avatar);
    put(new Picture(filled('#ff0000')), 0, 0, 100, 100, avatar);
    put(new Picture(filled('#00ff00')), 100, 200, 100, 100);
  },

  colours() {
    put(new Picture(filled('#ff0000')), 0, 0, 100, 100).saturation = -100;
    put(new Picture(filled('#ffffff')), 100, 0, 100, 100).color = 0x336699;
    put(new Picture(filled('#ffffff')), 200, 0, 100, 100).alpha = 0.5;
    put(new Picture(filled('#0000ff')), 300, 0, 100, 100);
    put(new Picture(filled('#ff0000')), 300, 0, 100, 100).additive = true;
    put(new Picture(packed), 400, 0, 100, 100);
  },

  /** A cube between two pictures: its left half lies over the lower one, its right half under the upper one. */
  views() {
    put(new Picture(filled('#0000ff')), 0, 0, 400, 400);
    put(new View3D(cube(0x00ff00)), 0, 0, 400, 400).smooth = false;
    put(new Picture(filled('#ff0000')), 200, 0, 200, 400);
  },

  fading() {
    put(new Picture(filled('#0000ff')), 0, 0, 400, 400);
    const view = put(new View3D(cube(0x00ff00)), 0, 0, 400, 400);
    view.alpha = 0.5;
  },

  /** A cube as large as its view, seen through a disc. */
  maskedView() {
    const window = put(new DisplayNode(), 0, 0, 400, 400);
    window.mask = put(new Picture(disc), 0, 0, 400, 400, window);
    put(new View3D(cube(0x00ff00)), -200, -200, 800, 800, window).smooth = false;
  },

  /** A field that is written into, and a picture that tells of every touch by its name. */
  form() {
    const field = put(new TextInput(), 100, 100, 400, 40);
    field.fontSize = 30;
    field.maxLength = 5;
    const button = put(new Picture(filled('#ff0000')), 100, 200, 100, 100);
    const told: string[] = [];
    for (const type of ['press', 'release', 'click', 'wheel'] as const) {
      button.on(type, ({ x, y, wheel }) => told.push(`${type} ${Math.round(x)} ${Math.round(y)} ${wheel}`));
    }
    Object.assign(window, { told, field, SoundManager });
  },
};

let seed = 1;
const below = (limit: number) => (seed = (seed * 48271) % 2147483647) % limit;
const pick = <T>(among: readonly T[]) => among[below(among.length)];

/** Boxes in boxes, some of which cut what they hold, with pictures, shapes and numbers. */
function mixedTree(): DisplayNode[] {
  stage.removeChildren();
  const textures = ['#ff0000', '#00ff00', '#0000ff'].map(color => filled(color));
  const leaves = [
    () => new Picture(pick(textures)),
    () => new Shape({ fill: '#ffcc00', radius: 6 }),
    () => Object.assign(new TextField('12'), { color: '#ffffff' }),
  ];
  const boxes = [put(new DisplayNode(), 0, 0, 200, 200)];
  for (let i = 0; i < 8; i++) {
    boxes.push(
      Object.assign(put(new DisplayNode(), below(40), below(40), 90, 90, pick(boxes)), { clip: i % 3 === 0 }),
    );
  }
  const shown = Array.from({ length: 30 }, () =>
    put(pick(leaves)(), below(90), below(90), 30, 30, pick(boxes)),
  );
  return [...boxes.slice(1), ...shown];
}

const edits: ((node: DisplayNode, all: readonly DisplayNode[]) => void)[] = [
  node => node.setPosition(below(160) - 40, below(160) - 40),
  node => node.setPosition(node.x + 1, node.y + 1),
  node => node.setScroll(0, below(20)),
  node => (node.alpha = pick([0, 0.5, 1, 1])),
  node => (node.visible = below(4) > 0),
  node => (node.rotation = pick([0, 0, 0, 30])),
  node => (node.sortingOrder = below(3)),
  node => node instanceof TextField && (node.text = String(10 + below(90))),
  (node, all) => !node.children.length && pick(all.filter(other => other.children.length)).add(node),
];

Object.assign(window, {
  clock,
  stage,
  show(name: keyof typeof scenes) {
    stage.removeChildren();
    scenes[name]();
  },
  /** Takes the graphics context away, as a phone does, and gives it back. */
  async loseContext() {
    const { canvas } = painter!.gl;
    const back = new Promise(resolve => canvas.addEventListener('webglcontextrestored', resolve));
    const control = painter!.gl.getExtension('WEBGL_lose_context')!;
    control.loseContext();
    await new Promise(resolve => setTimeout(resolve, 50));
    control.restoreContext();
    await back;
  },
  /** Changes a mixed tree at random; gives the first round whose picture isn't that of a whole new drawing. */
  changeAtRandom(rounds: number): number | undefined {
    const { gl } = painter!;
    const nodes = mixedTree();
    const pixels = () => {
      const read = new Uint32Array(200 * 200);
      gl.readPixels(
        0,
        gl.drawingBufferHeight - 200,
        200,
        200,
        gl.RGBA,
        gl.UNSIGNED_BYTE,
        new Uint8Array(read.buffer),
      );
      return read;
    };
    for (let round = 0; round < rounds; round++) {
      for (let frame = 0; frame < 3; frame++) {
        for (let i = 0; i < 2; i++) pick(edits)(pick(nodes), nodes);
        painter!.render(stage);
      }
      const followed = pixels();
      painter!.resize(1, 1);
      painter!.render(stage);
      if (pixels().some((pixel, i) => pixel !== followed[i])) return round;
    }
    return undefined;
  },
  drawn3D: () => !!painter!.draw3d,
  /** The colours at points of the stage, as "#rrggbb". */
  look(points: readonly (readonly [number, number])[]) {
    const { gl } = painter!;
    // What was shown before is gone from the canvas: draw it once more.
    painter!.forgetTexts();
    painter!.render(stage);
    return points.map(([x, y]) => {
      const pixel = new Uint8Array(4);
      gl.readPixels(x, gl.drawingBufferHeight - 1 - y, 1, 1, gl.RGBA, gl.UNSIGNED_BYTE, pixel);
      return `#${[...pixel.slice(0, 3)].map(c => c.toString(16).padStart(2, '0')).join('')}`;
    });
  },
});
