/** Tables give shares, chances and factors in parts of this. */
export const WHOLE = 10_000;
