import type { Matrix } from './matrix';

export interface Size {
  width: number;
  height: number;
}

/** A rectangle by its corner and size. */
export interface Area extends Size {
  x: number;
  y: number;
}

/** A rectangle by its edges, with y down. */
export interface Box {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

export const misses = (a: Box, b: Box) =>
  a.right <= b.left || a.left >= b.right || a.bottom <= b.top || a.top >= b.bottom;

export const shared = (a: Box, b: Box): Box => ({
  left: Math.max(a.left, b.left),
  top: Math.max(a.top, b.top),
  right: Math.min(a.right, b.right),
  bottom: Math.min(a.bottom, b.bottom),
});

/** The upright rectangle around another one that was moved by `m`; a new one, unless `into` is to take it. */
export function boxOf(
  m: Matrix,
  { left, top, right, bottom }: Box,
  into: Box = { left, top, right, bottom },
): Box {
  into.left = Math.min(m.a * left, m.a * right) + Math.min(m.c * top, m.c * bottom) + m.tx;
  into.right = Math.max(m.a * left, m.a * right) + Math.max(m.c * top, m.c * bottom) + m.tx;
  into.top = Math.min(m.b * left, m.b * right) + Math.min(m.d * top, m.d * bottom) + m.ty;
  into.bottom = Math.max(m.b * left, m.b * right) + Math.max(m.d * top, m.d * bottom) + m.ty;
  return into;
}

/** Whether a box covers the middle of every pixel of another. */
export const fills = (a: Box, b: Box) =>
  a.left < b.left + 0.5 && a.top < b.top + 0.5 && a.right > b.right - 0.5 && a.bottom > b.bottom - 0.5;
