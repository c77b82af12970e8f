/*
 * Puts 372 plain and 372 rich text fields on the shared stage and times how long it takes to ask
 * them all for their runs, as painting would. The entries of the times object are evaluated from
 * top to bottom, so both first layouts must stay ahead of the frame measurements, which read the
 * same fields again and again.
 */
import { clock } from '../../src/platform/clock';
import { stage } from '../../src/platform/node';
import { remeasure } from '../../src/platform/text/measure';
import { TextField } from '../../src/platform/text/textField';

const scripts = [
  'Level up your heroes',
  'Повысить уровень героя',
  'ارفع مستوى أبطالك',
  'อัปเลเวลฮีโร่ของคุณ',
  '영웅 레벨을 올리세요',
  '提升你的英雄等级',
  'ヒーローのレベルを上げる',
  'Nâng cấp anh hùng của bạn',
  'Größere Übermacht für Öl',
  'Améliorez vos héros dès ici',
];
/**
 * The names of the results spell this number out, so they must change with it.
 */
const labels = 372;
const frames = 2000;

/** Times a screen full of texts, in milliseconds: its first layout, and frames in which little changes. */
export async function run(): Promise<Record<string, number>> {
  const plain = fill((field, text) => (field.text = text));
  const rich = fill((field, text) => (field.html = `<font color='#ff0000'>${text}</font> ${text} <b>12</b>`));
  const times = {
    'first layout of 372 labels': once(() => read(plain)),
    'first layout of 372 rich texts': once(() => read(rich)),
    'frame with 372 labels, none changes': each(() => read(plain)),
    'frame with 372 labels, one changes': each(i => {
      // In the warm-up, field 0 last got the text 1860 (5 * 372), so timed frame 0, which writes
      // 0, is a real change.
      plain[i % labels].text = `${i}`;
      read(plain);
    }),
    'frame with 372 rich texts, one changes': each(i => {
      rich[i % labels].html = `<b>${i}</b> ${scripts[i % 10]} <font color='#00ff00'>${i}</font>`;
      read(rich);
    }),
    'all labels anew when a font arrives': once(() => {
      remeasure();
      read(plain);
    }),
  };
  stage.removeChildren();
  return times;
}

function fill(write: (field: TextField, text: string) => void): TextField[] {
  return Array.from({ length: labels }, (_, i) => {
    const field = stage.add(new TextField());
    field.setSize(180, 60);
    field.fontSize = 18 + (i % 4) * 2;
    field.wordWrap = i % 2 > 0;
    write(field, `${scripts[i % scripts.length]} ${i}`);
    return field;
  });
}

/** What a painter does with them. */
function read(fields: readonly TextField[]): number {
  return fields.reduce((count, field) => count + field.runs.length, 0);
}

function once(work: () => void): number {
  const start = performance.now();
  work();
  return performance.now() - start;
}

function each(frame: (index: number) => void): number {
  // An untimed round comes first, so that compiling and first-time work weigh less in the mean.
  for (let i = 0; i < frames; i++) frame(i);
  const start = performance.now();
  for (let i = 0; i < frames; i++) {
    clock.step(16);
    frame(i);
  }
  return (performance.now() - start) / frames;
}
