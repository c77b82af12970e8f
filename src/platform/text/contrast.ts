import type { TextRun, TextStyle } from './run';

/** How many times brighter or darker letters must be than their ground, and than a rim that sets them off. */
const needed = { ground: 4.5, rim: 3 } as const;
/** Half of a rim lies outside of the letters: a thin dark one can't be seen. */
const DARK_RIM = 4;
/** How much white a pure green gets on a dark ground: it would outshine everything else on the screen. */
const MILD = 0.55;

/**
 * The run as it can be read on a ground. The colours of names, prices and notes are the same on every panel:
 * one that would be lost gets lighter on a dark ground, and darker on a light one.
 */
export function legibleOn(ground: string, run: TextRun): TextRun {
  if (run.picture) return run;
  const style = { ...run.style, color: milder(run.style.color, ground) };
  const isRimmed = hasDarkRim(style);
  const isSetOff = isRimmed && contrast(style.strokeColor, ground) >= needed.rim;
  const color = isSetOff ? style.color : readable(style.color, ground);
  const stroke = isRimmed ? Math.max(style.stroke, DARK_RIM) : style.stroke;
  const isAsStated = color === run.style.color && stroke === style.stroke;
  return isAsStated ? run : { ...run, style: { ...style, color, stroke } };
}

/** Whether letters are too like their ground. In a dark rim it is enough that they or the rim stand out from it. */
export function isLostOn(ground: string, style: TextStyle): boolean {
  const own = contrast(style.color, ground);
  if (hasDarkRim(style)) return Math.max(own, contrast(style.strokeColor, ground)) < needed.rim;
  return own < needed.ground;
}

/** Pale rims don't count: on a small screen they are as thick as the letters, and blur them. */
const hasDarkRim = ({ color, stroke, strokeColor }: TextStyle) =>
  stroke > 0 && luminance(strokeColor) < luminance(color) && contrast(strokeColor, color) >= needed.rim;

function milder(color: string, ground: string): string {
  const [red, green, blue] = channels(color);
  const isPure = green > 240 && Math.max(red, blue) < 50;
  return isPure && isDark(ground) ? mix(color, 255, MILD) : color;
}

/** The colour, mixed with as much white or black as it needs on a ground. */
function readable(color: string, ground: string): string {
  const end = isDark(ground) ? 255 : 0;
  let mixed = color;
  for (let share = 0.05; share <= 1 && contrast(mixed, ground) < needed.ground; share += 0.05)
    mixed = mix(color, end, share);
  return mixed;
}

const isDark = (ground: string) => contrast('#ffffff', ground) > contrast('#000000', ground);

const mix = (color: string, end: number, share: number) =>
  `#${channels(color)
    .map(value => Math.round(value + (end - value) * share))
    .map(value => value.toString(16).padStart(2, '0'))
    .join('')}`;

/** Of two colours "#rrggbb": from 1 for equal ones to 21 for black and white. NaN for colours written otherwise. */
export function contrast(a: string, b: string): number {
  const [first, second] = [luminance(a) + 0.05, luminance(b) + 0.05];
  return Math.max(first, second) / Math.min(first, second);
}

/** Of the colours that have been asked for: a game has few, and each label asks. */
const luminances = new Map<string, number>();

function luminance(color: string): number {
  let known = luminances.get(color);
  if (known === undefined) {
    const [red, green, blue] = channels(color).map(value =>
      value <= 10 ? value / 255 / 12.92 : ((value / 255 + 0.055) / 1.055) ** 2.4,
    );
    luminances.set(color, (known = 0.2126 * red + 0.7152 * green + 0.0722 * blue));
  }
  return known;
}

const channels = (color: string) => [1, 3, 5].map(at => Number.parseInt(color.slice(at, at + 2), 16));
