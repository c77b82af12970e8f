/** A number for a grid point that looks random and is always the same. */
export function hash(x: number, y: number): number {
  const value = Math.sin(x * 127.1 + y * 311.7) * 43758.5453;
  return value - Math.floor(value);
}

/** Smooth hills and hollows between 0 and 1. */
export function noise(x: number, y: number): number {
  const [left, top] = [Math.floor(x), Math.floor(y)];
  const ease = (t: number) => t * t * (3 - 2 * t);
  const [u, v] = [ease(x - left), ease(y - top)];
  const row = (at: number) => hash(left, at) * (1 - u) + hash(left + 1, at) * u;
  return row(top) * (1 - v) + row(top + 1) * v;
}

/** A value kept between 0 and 1. */
export const share = (value: number): number => Math.min(Math.max(value, 0), 1);
