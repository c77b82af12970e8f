import type { Part } from './shapes';

const bone = 'Root';

/** The pawn that hops over the campaign's map. It is turned every way, so it has no face. */
export const sweepFigure: readonly Part[] = [
  {
    lathe: [
      [0, 0],
      [0.45, 0],
      [0.42, 0.15],
      [0.2, 0.8],
      [0, 0.8],
    ],
    at: [0, 0, 0],
    color: '#4f8ff0',
    glow: 0.3,
    bone,
  },
  { ring: [0.24, 0.09], at: [0, 0.78, 0], color: '#ffd23c', glow: 0.4, bone },
  { ball: [0.34, 0.34, 0.34], at: [0, 1.12, 0], color: '#fff6e6', glow: 0.5, bone },
];
