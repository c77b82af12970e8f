import { MathUtils } from 'three';
import { trodden } from './floors';
import { noise } from './noise';

// Where things stand. That is the same in every land, so how a land looks never changes a fight.

/** The field of a fight lies around the middle; the rest is there to be looked at. */
export const field = { width: 120, depth: 180 };

/** The side of a cell of the block data. */
export const CELL = 2;

/** So far beyond the field the woods go on. */
const BEYOND = 36;

/** The kinds of things, and how far the shadow of each reaches. What has none is in nobody's way. */
export const shadows = {
  broadTree: 3.6,
  rareTree: 3.6,
  slimTree: 2.8,
  bush: 1.7,
  stone: 1.9,
  pillar: 1.8,
  wall: 2.8,
  tuft: 0,
  speck: 0,
};
export type Kind = keyof typeof shadows;

const TREES: readonly Kind[] = ['rareTree', 'broadTree', 'slimTree'];

export interface Thing {
  kind: Kind;
  x: number;
  z: number;
  turn: number;
  size: number;
}

/** Where nobody can walk: the cells under trunks and stones, row by row. */
export function fieldBlocks() {
  return blocksUnder(plant().filter(({ kind, x, z }) => shadows[kind] > 0 && !isArena(x, z)));
}

export function blocksUnder(solid: readonly Pick<Thing, 'x' | 'z'>[]) {
  const [w, h] = [field.width / CELL, field.depth / CELL];
  const g = [
    ...new Set(solid.map(({ x, z }) => Math.floor(z / CELL + h / 2) * w + Math.floor(x / CELL + w / 2))),
  ];
  return { w, h, ox: field.width / 2, oy: -field.depth / 2, csize: CELL, gcnt: g.length, g };
}

/** Where troops line up, nothing may be in their way. */
const isArena = (x: number, z: number) => Math.abs(x) < 20 && Math.abs(z) < 48;

let planted: readonly Thing[] | undefined;

/** Woods around, ruins at the edge of the place, small things where nobody walks. */
export const plant = (): readonly Thing[] => (planted ??= scatter());

function scatter(): Thing[] {
  const placed: Thing[] = [];
  let seed = 1;
  const random = () => {
    seed = (seed * 16807) % 2147483647;
    return seed / 2147483647;
  };
  const add = (kind: Thing['kind'], x: number, z: number, size = 0.85 + random() * 0.4) =>
    placed.push({ kind, x, z, size, turn: random() * 360 });

  for (let angle = 20; angle < 360; angle += 40) {
    const [x, z] = [Math.sin(MathUtils.degToRad(angle)) * 29, Math.cos(MathUtils.degToRad(angle)) * 34];
    if (trodden(x, z) < 0.2) add(angle % 80 === 20 ? 'pillar' : 'stone', x, z);
  }
  const isFree = (x: number, z: number, room: number) =>
    placed.every(thing => Math.hypot(thing.x - x, thing.z - z) > room + shadows[thing.kind] * 0.6);
  for (let tries = 0; tries < 700; tries++) {
    const x = (random() - 0.5) * (field.width - 8);
    const z = (random() - 0.5) * (field.depth - 8);
    if (trodden(x, z) > 0.05) continue;
    const far = Math.hypot(x, z * 0.8);
    const wood = noise(x / 16 + 50, z / 16);
    if (far > 36 && wood > 0.35 && isFree(x, z, 4.2)) {
      add(wood > 0.72 ? 'rareTree' : wood > 0.5 ? 'broadTree' : 'slimTree', x, z, 0.9 + random() * 0.5);
    } else if (far < 70 && isFree(x, z, 1)) {
      add((['tuft', 'speck', 'tuft', 'bush', 'tuft'] as const)[tries % 5], x, z);
    }
  }
  return placed.filter(thing => !isInTheWay(thing));
}

/** A duel opens with the camera close to the ground, behind the player's troop. */
const isInTheWay = ({ kind, x, z }: Thing) => TREES.includes(kind) && z > 0 && Math.abs(x + 4) < 17;

/** The ground goes on as its own mirror image, and so do the trees whose shadows it shows. */
export function withWoodsBeyond(placed: readonly Thing[]): Thing[] {
  const images = (at: number, size: number) =>
    Math.abs(at) > size / 2 - BEYOND ? [at, Math.sign(at) * size - at] : [at];
  return placed.flatMap(thing =>
    TREES.includes(thing.kind)
      ? images(thing.x, field.width).flatMap(x => images(thing.z, field.depth).map(z => ({ ...thing, x, z })))
      : [thing],
  );
}
