import type { Point } from './draw';
import { chance } from './scenery';

/** The size of a chapter's map. */
export const MAP = { width: 720, height: 1280 } as const;

const [TOP, BOTTOM] = [210, 1090];
const TURNS = 1.6;

/** Where the stages of a chapter lie: on a road that winds up its map. The map is drawn around it. */
export function roadPlaces(chapter: number, stages: number): Point[] {
  const next = chance(chapter + 11);
  const [phase, reach] = [next() * 2, 170 + next() * 40];
  return Array.from({ length: stages }, (_, i) => {
    const way = i / (stages - 1);
    const x = MAP.width / 2 + reach * Math.sin(Math.PI * (TURNS * 2 * way + phase));
    return [Math.round(x), Math.round(BOTTOM + (TOP - BOTTOM) * way)];
  });
}
