import type { TextRun } from './run';

/** What letters need against their ground, and against an outline, which sets them off more sharply. */
const needed = { ground: 4.5, outline: 3 } as const;
const rims = ['#0c0620', '#fff8e6'] as const;
/** Half of a rim lies outside of the letters. Light ones bear a wide rim; dim and dark ones would drown in it. */
const rimWidths = { wide: 4, thin: 2 } as const;
const lightLuminance = 0.4;

/** The run in its own colour, with an outline of the opposite kind if it couldn't be read without one. Its place stays. */
export function legibleOn(ground: string, run: TextRun): TextRun {
  const { color, stroke, strokeColor } = run.style;
  const isLost = stroke
    ? contrast(color, strokeColor) < needed.outline
    : contrast(color, ground) < needed.ground;
  if (run.picture || !(isLost || stroke)) return run;
  const opposite = contrast(color, rims[0]) >= needed.ground ? rims[0] : rims[1];
  const rim = isLost ? opposite : strokeColor;
  const width = luminance(color) > lightLuminance ? rimWidths.wide : rimWidths.thin;
  return { ...run, style: { ...run.style, stroke: Math.max(stroke, width), strokeColor: rim } };
}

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
