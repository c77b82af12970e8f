import { blocksUnder, CELL, plant, type Thing } from './index';
import { things } from './things';

// A court with a wall around it, for the modes in which a god walks about. It is wide enough for a fight.

export const RUINS = 'map_ruins';
/** The god walks within so many units of the middle. */
const COURT = { x: 20, z: 36 };
const WALL = { length: 4, thickness: 6 };

const across = (half: number, step: number) =>
  Array.from({ length: (2 * half) / step }, (_, i) => step * (i + 0.5) - half);
const isWithin = (margin: number, x: number, z: number) =>
  Math.abs(x) < COURT.x + margin && Math.abs(z) < COURT.z + margin;

export function ruins(): Thing[] {
  const walls = [-1, 1].flatMap(side => {
    const [x, z] = [side * (COURT.x + 1.5), side * (COURT.z + 1.5)];
    return [
      ...across(COURT.x, WALL.length).map(at => ({ kind: 'wall', x: at, z, turn: 0, size: 1 })),
      ...across(COURT.z, WALL.length).map(at => ({ kind: 'wall', x, z: at, turn: 90, size: 1 })),
      ...[-z, -z / 3, z / 3, z].map(at => ({ kind: 'pillar', x, z: at, turn: 0, size: 1.25 })),
    ];
  });
  return [
    ...plant().filter(({ kind, x, z }) => !things[kind].shadow || !isWithin(WALL.thickness, x, z)),
    ...walls,
  ];
}

export function ruinsBlocks() {
  const cells = across(COURT.z + WALL.thickness, CELL).flatMap(z =>
    across(COURT.x + WALL.thickness, CELL).map(x => ({ x, z })),
  );
  return blocksUnder(cells.filter(({ x, z }) => !isWithin(0, x, z)));
}
