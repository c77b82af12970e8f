// What things are made of, if they aren't of their own colour.

export const WOOD = '#b0713c';
export const GOLD = '#f5b93b';
export const STEEL = '#b9c6de';
export const CREAM = '#fff1d0';
export const LEAF = '#79b84a';
export const RED = '#e2574a';

/** Draws a thing in a field of 100 by 100, in the colour that makes it this potion and not that one. */
export type Thing = (color: string) => string;

/** Things by their name, with the colour that each has by itself. */
export type Things = Readonly<Record<string, { color: string; draw: Thing }>>;
