import type { Size } from '../box';
import { characterStart } from './characters';
import { RunMeasureText, textMeasurer, useFont } from './measure';
import type { Align } from './plainText';
import type { TextRun, TextStyle } from './run';

/** No words are made smaller than this, in design units. */
export const smallestLetters = 16;
/** Numbers may get so small before they are cut: what is left of one would be another number. */
const smallestDigits = 12;
/** Such as "VIP15", "1.02M/80M", "80 млн/15000" or "4 д 11:59:52". */
const numeric = /^\D{0,3}\d+((\D{1,3}|\s\p{L}{3,4}\/)\d+)*(\D{0,2}|\s\p{L}{3,4})$/u;
export const smallestSize = (text: string) => (numeric.test(text) ? smallestDigits : smallestLetters);
const shrinkStep = 0.92;
/** So much smaller a line may get before it is broken: nobody notices. */
const slightly = 0.88;
const dots = '…';

/** Plain or rich text, as far as its layout goes. */
interface Content {
  width: number;
  wordWrap: boolean;
  align: Align;
  layOut(style: TextStyle): [width: number, height: number];
  render(y: number): TextRun[];
}

/** The size is that before scaling. */
export interface Squeezed extends Size {
  readonly scale: number;
  readonly cut: boolean;
}

export function asItStands(content: Content, style: TextStyle, scale = 1): Squeezed {
  const [width, height] = content.layOut(style);
  return { width, height, scale, cut: false };
}

/**
 * Lays a text out so that it stays in its field. A line that is too long is broken between words where the field is
 * high enough; then the letters get smaller, as long as they can be read; what is still too much is `cut`.
 */
export function squeeze(content: Content, style: TextStyle, field: Size, mayBreak: boolean): Squeezed {
  const wraps = content.wordWrap;
  const smallest = Math.min(1, smallestLetters / style.fontSize);
  const layOut = (scale: number, wordWrap: boolean) => {
    content.wordWrap = wordWrap;
    content.width = field.width / scale;
    return asItStands(content, style, scale);
  };
  const fits = ({ width, height, scale }: Squeezed) =>
    width * scale <= field.width + 0.01 && (!field.height || height * scale <= field.height);
  const wrapped = (downTo: number, longestWord = 0) => {
    for (let scale = 1; ; scale = Math.max(scale * shrinkStep, downTo)) {
      const laid = layOut(scale, true);
      if (fits(laid) && longestWord * scale < field.width) return laid;
      if (scale === downTo) return undefined;
    }
  };
  const cut = (wordWrap: boolean): Squeezed => {
    if (!wordWrap) content.align = 'left';
    const { height } = layOut(smallest, wordWrap);
    const room = wordWrap ? field.height / smallest : height;
    return { width: field.width / smallest, height: Math.min(height, room), scale: smallest, cut: true };
  };

  if (wraps) return wrapped(smallest) ?? cut(true);
  const line = layOut(1, false);
  if (line.width <= field.width) return line;
  const scale = field.width / line.width;
  if (mayBreak && field.height && scale < Math.max(slightly, smallest)) {
    const broken = wrapped(Math.max(scale, smallest), longestWord(content.render(0)));
    if (broken) return broken;
  }
  if (scale >= smallest) return layOut(scale, false);
  const text = content.render(0).map(run => run.text);
  return scale * style.fontSize >= smallestSize(text.join('')) ? layOut(scale, false) : cut(false);
}

/** Leaves out what lies beyond the right and lower edge. If anything does, the last line that stays ends in dots. */
export function endInDots(runs: readonly TextRun[], right: number, bottom: number): TextRun[] {
  const kept = runs.filter((run, i) => i === 0 || (run.y + run.height <= bottom + 1 && run.x < right));
  const end = kept[kept.length - 1];
  if (kept.length === runs.length && end && end.x + end.width <= right) return kept;
  for (let last = kept.pop(); last; last = kept.pop()) {
    const text = shortened(last, right - last.x);
    if (text) return [...kept, { ...last, text, width: widthOf(text, last.style) }];
  }
  return kept;
}

/** As much of a run's beginning as fits with dots behind it. However long the run is, this costs what fits. */
function shortened({ text, style }: TextRun, room: number): string {
  const beginning = text.trimEnd();
  const upTo = (length: number) => beginning.slice(0, characterStart(beginning, length)) + dots;
  const fits = (length: number) => widthOf(upTo(length), style, false) <= room;
  let fitting = 0;
  let tooLong = 1;
  while (tooLong <= beginning.length && fits(tooLong)) {
    fitting = tooLong;
    tooLong *= 2;
  }
  tooLong = Math.min(tooLong, beginning.length + 1);
  while (tooLong - fitting > 1) {
    const middle = (fitting + tooLong) >> 1;
    if (fits(middle)) fitting = middle;
    else tooLong = middle;
  }
  return characterStart(beginning, fitting) ? upTo(fitting) : '';
}

function longestWord(runs: readonly TextRun[]): number {
  let longest = 0;
  for (const { text, style } of runs)
    for (const word of text.split(/[^\S\u00a0]/)) longest = Math.max(longest, widthOf(word, style));
  return longest;
}

function widthOf(text: string, style: TextStyle, cached = true): number {
  const width = RunMeasureText.run(text, useFont(style), textMeasurer.context, cached);
  return width + style.letterSpacing * text.length;
}
