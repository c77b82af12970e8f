import type { Box } from '../box';
import type { Matrix } from '../matrix';
import type { QuadList } from './quadList';

/** A part of a texture, with its natural size in design units. */
export interface Source {
  readonly u0: number;
  readonly v0: number;
  readonly u1: number;
  readonly v1: number;
  readonly width: number;
  readonly height: number;
}

/** Left, top, right, bottom. */
export type Margins = readonly [number, number, number, number];

/** Fills an area so that the margins keep their size and only what lies between is stretched. */
export function addSliced(
  quads: QuadList,
  m: Matrix,
  area: Box,
  source: Source,
  margins: Margins,
  cut?: Box,
): void {
  setStops(columns, area.left, area.right, source.u0, source.u1, source.width, margins[0], margins[2]);
  setStops(rows, area.top, area.bottom, source.v0, source.v1, source.height, margins[1], margins[3]);
  for (let row = 0; row < 6; row += 2) {
    const top = rows[row];
    const v0 = rows[row + 1];
    const bottom = rows[row + 2];
    const v1 = rows[row + 3];
    if (bottom <= top) continue;
    for (let column = 0; column < 6; column += 2) {
      const left = columns[column];
      const u0 = columns[column + 1];
      const right = columns[column + 2];
      const u1 = columns[column + 3];
      if (right <= left) continue;
      if (cut) addCut(quads, m, { left, top, right, bottom }, u0, v0, u1, v1, cut);
      else quads.add(m, left, top, right, bottom, u0, v0, u1, v1);
    }
  }
}

/** One quad without what lies outside of `cut`. */
export function addCut(
  quads: QuadList,
  m: Matrix,
  { left, top, right, bottom }: Box,
  u0: number,
  v0: number,
  u1: number,
  v1: number,
  cut: Box,
): void {
  const x0 = Math.max(left, cut.left);
  const x1 = Math.min(right, cut.right);
  const y0 = Math.max(top, cut.top);
  const y1 = Math.min(bottom, cut.bottom);
  if (x0 >= x1 || y0 >= y1) return;
  const perX = (u1 - u0) / (right - left);
  const perY = (v1 - v0) / (bottom - top);
  quads.add(
    m,
    x0,
    y0,
    x1,
    y1,
    u0 + (x0 - left) * perX,
    v0 + (y0 - top) * perY,
    u1 - (right - x1) * perX,
    v1 - (bottom - y1) * perY,
  );
}

// Where the three parts of one direction begin and end: four pairs of a place and a texture's place.
// Filled again for each area.
const columns = new Float64Array(8);
const rows = new Float64Array(8);

/** Margins that don't fit are squeezed evenly. */
function setStops(
  stops: Float64Array,
  from: number,
  to: number,
  t0: number,
  t1: number,
  natural: number,
  first: number,
  last: number,
): void {
  const squeeze = Math.min(1, (to - from) / (first + last || 1));
  const perUnit = (t1 - t0) / natural;
  stops[0] = from;
  stops[1] = t0;
  stops[2] = from + first * squeeze;
  stops[3] = t0 + first * perUnit;
  stops[4] = to - last * squeeze;
  stops[5] = t1 - last * perUnit;
  stops[6] = to;
  stops[7] = t1;
}
