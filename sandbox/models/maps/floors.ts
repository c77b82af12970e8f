import { hash, noise, share } from './noise';

/** How much of a point of the ground something covers, from 0 to 1. */
export type Cover = (x: number, z: number) => number;

// The shapes of the place where troops meet

/** The enemy lines up further from the origin than the player's troop. */
const MIDDLE_Z = -3;

/** The distance from the middle of a long place with blunt ends, where the back rows of both troops have room. */
const fromMiddle = (x: number, z: number, squeeze = 0.6) =>
  Math.cbrt(Math.abs(x) ** 3 + Math.abs((z - MIDDLE_Z) * squeeze) ** 3);

const raggedness = (x: number, z: number) => noise(x / 4, z / 4) * 3 + noise(x / 1.3, z / 1.3);

/** Where nothing is planted: a round place in the middle, and a way that winds through it. */
export const trodden: Cover = (x, z) => {
  const ragged = raggedness(x, z);
  const place = 19 + ragged - Math.hypot(x, z * 0.85);
  const way = 3.5 + ragged - Math.abs(x - Math.sin(z / 22) * 9 * Math.min(Math.abs(z) / 40, 1));
  return share(Math.max(place, way) / 2.5);
};

/** The trodden place, worn as far as the troops stand. */
export const clearing: Cover = (x, z) =>
  Math.max(trodden(x, z), share((18 + raggedness(x, z) - fromMiddle(x, z, 0.5)) / 2.5));

const OVAL = 24;

/** A built floor with a clean edge. */
export const oval: Cover = (x, z) => share((OVAL - fromMiddle(x, z)) * 3);

/** Within the walls of a court, in which a god walks so many units from the middle. */
export const COURT = { x: 20, z: 36 };
export const walled: Cover = (x, z) => share(Math.min(COURT.x - Math.abs(x), COURT.z - Math.abs(z)) + 2);

// What is drawn on the place

/** A line of a width, by the distance from its middle. */
const stroke = (distance: number, width: number) => share((width / 2 - Math.abs(distance)) * 4 + 0.5);
/** The distance from the nearest of lines that lie a step apart. */
const fromLines = (at: number, step: number) => at - Math.round(at / step) * step;

/** The ground split into uneven cells: the one that a point lies in, and how far it is from that one's edge. */
function cellAt(x: number, z: number, size: number) {
  const [column, row] = [Math.floor(x / size), Math.floor(z / size)];
  const cell = { i: 0, k: 0, fromEdge: 0 };
  let [nearest, next] = [9, 9];
  for (let i = column - 1; i <= column + 1; i++) {
    for (let k = row - 1; k <= row + 1; k++) {
      const distance = Math.hypot(
        i + 0.2 + hash(i, k) * 0.6 - x / size,
        k + 0.2 + hash(k, i + 9) * 0.6 - z / size,
      );
      if (distance < nearest) [nearest, next, cell.i, cell.k] = [distance, nearest, i, k];
      else if (distance < next) next = distance;
    }
  }
  cell.fromEdge = next - nearest;
  return cell;
}

/** Old paving around the middle: flat stones, some of them gone. */
export const cobbles: Cover = (x, z) => {
  const size = 4.2;
  if (Math.hypot(x, z) > 22) return 0;
  const { i, k, fromEdge } = cellAt(x, z, size);
  const isThere = hash(i + 3, k) * 17 > Math.hypot(i, k) * size - 4;
  return isThere ? share((fromEdge - 0.07) * 9) * 0.7 : 0;
};

export const cracks: Cover = (x, z) =>
  share(1 - cellAt(x + noise(x, z), z, 7).fromEdge * 11) * share(noise(x / 9 + 7, z / 9) * 2.2 - 0.35);

export const patches: Cover = (x, z) =>
  share((noise(x / 3.5 + 20, z / 3) + noise(x, z) * 0.2 - 0.74) * 9) * 0.8;

export const ripples: Cover = (x, z) =>
  stroke(fromLines(z + noise(x / 6, z / 9) * 6 + x * 0.25, 3.2), 0.6) * noise(x / 5 + 9, z / 5);

/** The joints between square stones, some of which are darker. */
export const slabs: Cover = (x, z) => {
  const size = 4;
  const joint = Math.max(stroke(fromLines(x, size), 0.3), stroke(fromLines(z, size), 0.3));
  return Math.max(joint * 0.8, hash(Math.floor(x / size), Math.floor(z / size)) * 0.3);
};

export const planks: Cover = (x, z) => {
  const [width, length] = [2.4, 14];
  const plank = Math.floor(x / width);
  const along = z + hash(plank, 1) * length;
  const joint = Math.max(stroke(fromLines(x, width), 0.25), stroke(fromLines(along, length), 0.25));
  return Math.max(joint * 0.7, hash(plank, Math.floor(along / length)) * 0.25, rim(x, z));
};

const rim: Cover = (x, z) => stroke(fromMiddle(x, z) - OVAL + 0.8, 1.6);

/** The marks of a fighting ground: a sun within rings. */
export const sunRings: Cover = (x, z) => {
  const radius = Math.hypot(x, z);
  const ray = Math.abs(fromLines(Math.atan2(x, z), Math.PI / 4));
  const sun = share((8.5 - ray * 12 - radius) * 3) * share((radius - 2.4) * 3);
  return Math.max(Math.max(sun, stroke(radius - 10, 0.7), stroke(radius - 17, 0.4)) * 0.55, rim(x, z));
};

/** Stones laid in rings. */
export const roundSlabs: Cover = (x, z) => {
  const [radius, step] = [Math.hypot(x, z), 4.5];
  const ring = Math.floor(radius / step);
  const stone = (2 * Math.PI) / (6 * ring || 1);
  const angle = Math.atan2(x, z);
  const across = ring ? stroke(fromLines(angle, stone) * radius, 0.3) : 0;
  const joint = Math.max(stroke(fromLines(radius, step), 0.3), across);
  return Math.max(joint * 0.7, hash(ring, Math.floor(angle / stone)) * 0.22, rim(x, z));
};

/** A chart of the sky: twelve houses between two rings, and stars. */
export const starChart: Cover = (x, z) => {
  const radius = Math.hypot(x, z);
  const spoke = stroke(fromLines(Math.atan2(x, z), Math.PI / 6) * radius, 0.25) * stroke(radius - 13, 6);
  const rings = Math.max(...[4, 10, 16].map(at => stroke(radius - at, 0.3)));
  return Math.max(Math.max(spoke, rings) * 0.55, starlight(x, z), rim(x, z));
};

function starlight(x: number, z: number): number {
  const size = 3.5;
  const [i, k] = [Math.floor(x / size), Math.floor(z / size)];
  const distance = Math.hypot(
    x - (i + 0.2 + hash(i, k) * 0.6) * size,
    z - (k + 0.2 + hash(k, i) * 0.6) * size,
  );
  return share((hash(i + 5, k) * 0.7 - 0.2 - distance) * 5);
}
