import type { TextRun, TextStyle } from './run';

/** What letters need against their ground, and against a rim, which sets them off more sharply. */
const needed = { ground: 4.5, rim: 3 } as const;
const rims = { dark: '#0c0620', pale: '#fff8e6' } as const;
/** Half of a rim lies outside of the letters. Darker than they are, it must be wide; letters would drown in a wide pale one. */
const rimWidths = { dark: 4, pale: 2 } as const;

/** The run in its own colour, with a rim that sets it off if it couldn't be read without one. Its place stays. */
export function legibleOn(ground: string, run: TextRun): TextRun {
  const { color, stroke, strokeColor } = run.style;
  const lost = isLostOn(ground, run.style);
  if (run.picture || !(lost || stroke)) return run;
  const ownRim = carries(rims.pale, color, ground) ? rims.pale : rims.dark;
  const rim = lost ? ownRim : strokeColor;
  const width = luminance(rim) < luminance(color) ? rimWidths.dark : rimWidths.pale;
  return { ...run, style: { ...run.style, stroke: Math.max(stroke, width), strokeColor: rim } };
}

/** Whether letters can't be read on a ground, with their rim if they have one. */
export function isLostOn(ground: string, { color, stroke, strokeColor }: TextStyle): boolean {
  if (!stroke) return contrast(color, ground) < needed.ground;
  const sharpens = Math.min(contrast(color, strokeColor), contrast(color, ground)) >= needed.rim;
  return !(sharpens || carries(strokeColor, color, ground));
}

/** Whether a rim stands out from both sides, so that letters can be read that are as dark as their ground. */
const carries = (rim: string, letters: string, ground: string) =>
  Math.min(contrast(rim, letters), contrast(rim, ground)) >= needed.rim;

/** Of two colours "#rrggbb": from 1 for equal ones to 21 for black and white. NaN for colours written otherwise. */
export function contrast(a: string, b: string): number {
  const [first, second] = [luminance(a) + 0.05, luminance(b) + 0.05];
  return Math.max(first, second) / Math.min(first, second);
}

function luminance(color: string): number {
  const linear = (at: number) => {
    const share = Number.parseInt(color.slice(at, at + 2), 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  };
  return 0.2126 * linear(1) + 0.7152 * linear(3) + 0.0722 * linear(5);
}
