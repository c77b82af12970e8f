/*
 * Lists the shapes that make up one small figure, in the order body first, then head, hair and the
 * upper ring. Each entry ends by spreading `part`, so the bone and glow set there win over
 * anything an entry says itself.
 */
import type { Part } from './shapes';

const part = { bone: 'Root', glow: 0.35 };
const coat = '#4f8ff0';
const gold = '#ffd23c';
const skin = '#ffdcb8';
const hair = '#8a4b2a';
/**
 * The skin ball spreads this and the eye patch names it in `on`, so a change here moves or resizes
 * both together.
 */
const head = { ball: [0.4, 0.37, 0.38], at: [0, 1.08, 0] } as const;

/** The little traveller who hops over the campaign's map. */
export const sweepFigure: readonly Part[] = [
  { ball: [0.13, 0.11, 0.19], at: [-0.16, 0.1, 0.05], color: '#6a3f2a', both: true, ...part },
  {
    lathe: [
      [0, 0.14],
      [0.36, 0.14],
      [0.3, 0.36],
      [0.18, 0.76],
      [0, 0.78],
    ],
    at: [0, 0, 0],
    color: coat,
    ...part,
  },
  { ring: [0.28, 0.05], at: [0, 0.42, 0], color: gold, ...part },
  { ball: [0.36, 0.36, 0.1], at: [0, 0.5, -0.24], turn: [16, 0, 0], color: '#e2483f', ...part },
  {
    tube: [
      [-0.16, 0.7, 0, 0.08],
      [-0.4, 0.46, 0.1, 0.1],
    ],
    color: coat,
    both: true,
    ...part,
  },
  { ball: [0.1, 0.1, 0.1], at: [-0.43, 0.4, 0.12], color: skin, both: true, ...part },

  { ...head, color: skin, ...part },
  { patch: [-20, -6, 7, 12], on: head, color: '#3a2230', both: true, ...part },
  { ball: [0.43, 0.36, 0.4], at: [0, 1.2, -0.08], color: hair, ...part },
  { ring: [0.4, 0.05], at: [0, 1.24, -0.05], color: gold, ...part },
];
