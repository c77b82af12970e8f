import type { Matrix } from '../matrix';
import { isRightToLeft } from '../text/readingOrder';
import { BASELINE, cssFont, type TextRun, type TextStyle } from '../text/run';
import type { Ink, InkAtlas } from './inkAtlas';
import type { Look, QuadList } from './quadList';

/** A run's drawing, kept on the run itself. */
interface Raster {
  ink: Ink;
  scale: number;
}

/** What single glyphs can show without a gap or a join: counters, prices, clocks, damage. */
const numeric = /^[\d.,:+\-/%() ]+$/;

const keys = new WeakMap<TextStyle, string>();

function keyOf(style: TextStyle): string {
  let key = keys.get(style);
  if (!key) {
    const { font, fontSize, color, bold, italic, stroke, strokeColor, letterSpacing, underline } = style;
    key = [font, fontSize, color, +bold, +italic, stroke, strokeColor, letterSpacing, +underline].join();
    keys.set(style, key);
  }
  return key;
}

/**
 * Adds a run of text. Words are drawn whole, as joined scripts need it. Numbers are put together from
 * single digits, so that a running counter costs no new drawing.
 */
export function addText(
  quads: QuadList,
  atlas: InkAtlas,
  run: TextRun,
  m: Matrix,
  look: Look,
  canvasScale: number,
): void {
  if (!run.text.trim() && !run.style.underline) return;
  const scale = canvasScale * sharpness(Math.hypot(m.a, m.b) / canvasScale);
  if (numeric.test(run.text) && !run.style.underline) {
    addNumber(quads, atlas, run, m, look, scale);
    return;
  }
  let raster = run.raster as Raster | undefined;
  if (raster?.scale !== scale || !atlas.holds(raster.ink)) {
    const { text, width, style } = run;
    const ink = drawText(atlas, `${keyOf(style)}|${scale}|${text}`, text, width, style, scale, 'both');
    run.raster = raster = { ink, scale };
  }
  addInk(quads, raster.ink, run.x, run.y, run.width, run.style, m, look, scale);
}

/** Enlarged text is drawn larger, in few steps, so that a growing label isn't drawn anew each frame. */
function sharpness(enlarged: number): number {
  return enlarged <= 1.25 ? 1 : enlarged <= 2.5 ? 2 : 4;
}

/** Room around the letters for outlines, slanted ends and stacked accents. */
const side = (style: TextStyle) => style.stroke + style.fontSize * 0.2;
const above = (style: TextStyle) => style.stroke + style.fontSize * 0.35;

function drawText(
  atlas: InkAtlas,
  key: string,
  text: string,
  width: number,
  style: TextStyle,
  scale: number,
  part: 'both' | 'outline' | 'letters',
): Ink {
  const drawnWidth = (width + 2 * side(style)) * scale;
  const drawnHeight = (style.fontSize + 2 * above(style)) * scale;
  return atlas.get(key, drawnWidth, drawnHeight, context => {
    context.font = cssFont(style, scale);
    context.letterSpacing = `${style.letterSpacing * scale}px`;
    context.direction = isRightToLeft(text) ? 'rtl' : 'ltr';
    context.textAlign = 'left';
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

/** Letters that stand upright begin on whole pixels, or they would blur. */
function addInk(
  quads: QuadList,
  ink: Ink,
  x: number,
  y: number,
  width: number,
  style: TextStyle,
  m: Matrix,
  look: Look,
  scale: number,
): void {
  let left = x - side(style);
  let top = y - above(style);
  if (!m.b && !m.c) {
    left = (Math.round(m.a * left + m.tx) - m.tx) / m.a;
    top = (Math.round(m.d * top + m.ty) - m.ty) / m.d;
  }
  quads.brush(ink.texture, 0xffffff, look);
  const right = left + Math.ceil((width + 2 * side(style)) * scale) / scale;
  const bottom = top + Math.ceil((style.fontSize + 2 * above(style)) * scale) / scale;
  quads.add(m, left, top, right, bottom, ink.u0, ink.v0, ink.u1, ink.v1);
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

function addNumber(
  quads: QuadList,
  atlas: InkAtlas,
  { text, x, y, style }: TextRun,
  m: Matrix,
  look: Look,
  scale: number,
): void {
  // All outlines first: a digit's outline must not lie on its neighbour.
  for (const part of style.stroke ? (['outline', 'letters'] as const) : (['letters'] as const)) {
    let at = x;
    for (const character of text) {
      const advance = advanceOf(character, style);
      if (character !== ' ') {
        const key = `${keyOf(style)}|${scale}|${part}|${character}`;
        const ink = drawText(atlas, key, character, advance, style, scale, part);
        addInk(quads, ink, at, y, advance, style, m, look, scale);
      }
      at += advance + style.letterSpacing;
    }
  }
}
