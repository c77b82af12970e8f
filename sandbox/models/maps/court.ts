/*
 * Lays out the things of a walled court and the cells that nobody can enter around it. Both start
 * from COURT, so the wall that is seen and the ring that blocks shift together when its size
 * changes.
 */
import { COURT } from './floors';
import { blocksUnder, CELL, plant, shadows, type Thing } from './layout';

// A court with a wall around it, for the modes in which a god walks about. It is wide enough for a fight.

const WALL = { length: 4, thickness: 6 };

/**
 * Middles of steps laid end to end from -half to half: across(20, 4) gives -18, -14 and so on up
 * to 18.
 */
const across = (half: number, step: number) =>
  Array.from({ length: (2 * half) / step }, (_, i) => step * (i + 0.5) - half);
const isWithin = (margin: number, x: number, z: number) =>
  Math.abs(x) < COURT.x + margin && Math.abs(z) < COURT.z + margin;

export function court(): Thing[] {
  const walls = [-1, 1].flatMap((side): Thing[] => {
    const [x, z] = [side * (COURT.x + 1.5), side * (COURT.z + 1.5)];
    return [
      ...across(COURT.x, WALL.length).map((at): Thing => ({ kind: 'wall', x: at, z, turn: 0, size: 1 })),
      ...across(COURT.z, WALL.length).map((at): Thing => ({ kind: 'wall', x, z: at, turn: 90, size: 1 })),
      ...[-z, -z / 3, z / 3, z].map((at): Thing => ({ kind: 'pillar', x, z: at, turn: 0, size: 1.25 })),
    ];
  });
  // Tufts and specks have no shadow, so they stay even inside the court.
  return [...plant().filter(({ kind, x, z }) => !shadows[kind] || !isWithin(WALL.thickness, x, z)), ...walls];
}

export function courtBlocks() {
  const cells = across(COURT.z + WALL.thickness, CELL).flatMap(z =>
    across(COURT.x + WALL.thickness, CELL).map(x => ({ x, z })),
  );
  // What is left is a ring three cells deep, 6 / CELL.
  return blocksUnder(cells.filter(({ x, z }) => !isWithin(0, x, z)));
}
