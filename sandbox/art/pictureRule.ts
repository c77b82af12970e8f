/** Makes an SVG drawing from a picture's name, without folder and ending, and a number that goes with that name. */
export type Draw = (name: string, seed: number) => string;

/**
 * Draws the pictures whose path below "res/" fits. A feature exports its own as `pictures` from a file in `features/`;
 * they are tried before the general ones.
 */
export type PictureRule = readonly [path: RegExp, draw: Draw];

/** The last number in a picture's name; 0 without one. */
export const lastNumber = (name: string): number => Number(/(\d+)\D*$/.exec(name)?.[1] ?? 0);
