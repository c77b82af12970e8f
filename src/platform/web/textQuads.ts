import type { Matrix } from '../matrix';
import { isRightToLeft } from '../text/readingOrder';
import { BASELINE, cssFont, type TextRun, type TextStyle } from '../text/run';
import type { Ink, InkAtlas } from './inkAtlas';
import type { Look, QuadList } from './quadList';

/** One piece of a run's drawing and where it stands in the run. */
interface Piece {
  readonly ink: Ink;
  readonly x: number;
  readonly width: number;
}

/** A run's drawing, kept on the run itself. */
interface Raster {
  readonly scale: number;
  readonly pieces: readonly Piece[];
}

type Part = 'both' | 'outline' | 'letters';

/** What single glyphs can show without a gap or a join: counters, prices, clocks, damage. */
const numeric = /^[\d.,:+\-/%() ]+$/;

/** Adds a run of text. */
export function addText(
  quads: QuadList,
  atlas: InkAtlas,
  run: TextRun,
  m: Matrix,
  look: Look,
  canvasScale: number,
): void {
  const enlarged = (m.b ? Math.hypot(m.a, m.b) : Math.abs(m.a)) / canvasScale;
  const scale = canvasScale * sharpness(enlarged);
  let raster = run.raster as Raster | undefined;
  if (raster?.scale !== scale || !allHeld(atlas, raster.pieces)) {
    run.raster = raster = { scale, pieces: piecesOf(atlas, run, scale) };
  }
  const { style } = run;
  const bottom = style.fontSize + 2 * above(style);
  for (const { ink, x, width } of raster.pieces) {
    let left = run.x + x - side(style);
    let top = run.y - above(style);
    if (!m.b && !m.c) {
      // Letters that stand upright begin on whole pixels, or they would blur.
      left = (Math.round(m.a * left + m.tx) - m.tx) / m.a;
      top = (Math.round(m.d * top + m.ty) - m.ty) / m.d;
    }
    const right = left + Math.ceil((width + 2 * side(style)) * scale) / scale;
    quads.brush(ink.texture, 0xffffff, look);
    quads.add(m, left, top, right, top + Math.ceil(bottom * scale) / scale, ink.u0, ink.v0, ink.u1, ink.v1);
  }
}

/** Enlarged text is drawn larger, in few steps, so that a growing label isn't drawn anew each frame. */
const sharpness = (enlarged: number) => (enlarged <= 1.25 ? 1 : enlarged <= 2.5 ? 2 : 4);

/** Room around the letters for outlines, slanted ends and stacked accents. */
const side = (style: TextStyle) => style.stroke + style.fontSize * 0.2;
const above = (style: TextStyle) => style.stroke + style.fontSize * 0.35;

function allHeld(atlas: InkAtlas, pieces: readonly Piece[]): boolean {
  for (const piece of pieces) if (!atlas.holds(piece.ink)) return false;
  return true;
}

/**
 * Words are drawn whole, as joined scripts need it. Numbers are put together from single digits, so
 * that a running counter costs no new drawing.
 */
function piecesOf(atlas: InkAtlas, { text, width, style }: TextRun, scale: number): Piece[] {
  if (style.underline || !numeric.test(text)) {
    return text.trim() || style.underline
      ? [{ ink: inkOf(atlas, text, width, style, scale, 'both'), x: 0, width }]
      : [];
  }
  const pieces: Piece[] = [];
  // All outlines first: a digit's outline must not lie on its neighbour.
  for (const part of style.stroke ? (['outline', 'letters'] as const) : (['letters'] as const)) {
    let x = 0;
    for (const character of text) {
      const advance = advanceOf(character, style);
      if (character !== ' ') {
        pieces.push({ ink: inkOf(atlas, character, advance, style, scale, part), x, width: advance });
      }
      x += advance + style.letterSpacing;
    }
  }
  return pieces;
}

const keys = new WeakMap<TextStyle, number>();
/** A number for each wording of a style: a running counter asks for its digits in every frame, and long keys are garbage. */
const numbers = new Map<string, number>();

function keyOf(style: TextStyle): number {
  let key = keys.get(style);
  if (key === undefined) {
    const wording = JSON.stringify(style);
    key = numbers.get(wording) ?? numbers.size;
    numbers.set(wording, key);
    keys.set(style, key);
  }
  return key;
}

function inkOf(
  atlas: InkAtlas,
  text: string,
  width: number,
  style: TextStyle,
  scale: number,
  part: Part,
): Ink {
  const drawnWidth = (width + 2 * side(style)) * scale;
  const drawnHeight = (style.fontSize + 2 * above(style)) * scale;
  return atlas.get(`${keyOf(style)} ${scale}${part}${text}`, drawnWidth, drawnHeight, context => {
    context.font = cssFont(style, scale);
    // Spaces and signs at the ends of Arabic pieces belong on their other side.
    context.direction = isRightToLeft(text) ? 'rtl' : 'ltr';
    context.textAlign = 'left';
    context.letterSpacing = `${style.letterSpacing * scale}px`;
    const x = side(style) * scale;
    const y = (above(style) + style.fontSize * BASELINE) * scale;
    if (style.stroke && part !== 'letters') {
      context.lineJoin = 'round';
      context.lineWidth = style.stroke * scale;
      context.strokeStyle = style.strokeColor;
      context.strokeText(text, x, y);
    }
    if (part === 'outline') return;
    context.fillStyle = style.color;
    context.fillText(text, x, y);
    const line = Math.max(1, style.fontSize * scale * 0.06);
    if (style.underline) context.fillRect(x, y + line * 1.5, width * scale, line);
  });
}

const advances = new Map<string, number>();
let ruler: CanvasRenderingContext2D | undefined;

function advanceOf(character: string, style: TextStyle): number {
  const font = cssFont(style);
  const key = font + character;
  let advance = advances.get(key);
  if (advance === undefined) {
    ruler ??= document.createElement('canvas').getContext('2d')!;
    ruler.font = font;
    advances.set(key, (advance = ruler.measureText(character).width));
  }
  return advance;
}

/** When a font has arrived, its digits have other widths. */
export function forgetAdvances(): void {
  advances.clear();
}
