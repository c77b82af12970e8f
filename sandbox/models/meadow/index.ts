import { Euler, MathUtils, Matrix4, Quaternion, Vector3 } from 'three';
import { type MeshContent, writeMesh } from '../../../src/engine_ext/model/write';
import type { JsonObject } from '../../../src/engine_ext/scene/kinds';
import { meshOf, type Skeleton } from '../body';
import { unlit } from '../material';
import { Palette } from '../palette';
import { field, noise, paintGround, trodden } from './ground';
import { paintSky, skyMesh } from './sky';
import { things } from './things';

/** Things are joined into one mesh for each square of the map of this size. */
const SQUARE = 40;

/** Seen from afar, things need fewer points than fighters. */
const DETAIL = 0.4;

/** The side of a cell of the block data. */
export const CELL = 2;

/** So far beyond the field the woods go on. */
const BEYOND = 36;

const TREES: readonly Thing['kind'][] = ['cherry', 'oak', 'pine'];

const noBones: Skeleton = { Root: ['', 0, 0, 0] };

export interface Thing {
  kind: keyof typeof things;
  x: number;
  z: number;
  turn: number;
  size: number;
}

/** The files of a battlefield: a scene with ground and everything that grows on it. */
export function meadowFiles(name: string, placed = plant()): Record<string, Uint8Array | JsonObject> {
  const palette = new Palette();
  const shapes = Object.fromEntries(
    Object.entries(things).map(([kind, { parts }]) => [kind, meshOf(parts, noBones, palette, DETAIL)]),
  );
  const files: Record<string, Uint8Array | JsonObject> = {
    [`Assets/Textures/${name}_ground.png`]: paintGround(
      placed.map(({ kind, x, z, size }) => ({ x, z, radius: things[kind].shadow * size })),
    ),
    [`Assets/Materials/${name}_ground.lmat`]: unlit(`../Textures/${name}_ground.png`),
    [`Assets/Textures/${name}_sky.png`]: paintSky(),
    [`Assets/Materials/${name}_sky.lmat`]: unlit(`../Textures/${name}_sky.png`),
    [`Assets/Modelanimation/${name}_sky.lm`]: writeMesh(skyMesh()),
    [`Assets/Materials/${name}.lmat`]: unlit(`../Textures/${name}.png`),
    [`Assets/Modelanimation/${name}_ground.lm`]: writeMesh(groundMesh()),
  };
  const child: JsonObject[] = [meshNode(`${name}_ground`, [0, 0, 0], `${name}_ground`)];
  for (const [square, members] of squaresOf(withWoodsBeyond(placed))) {
    const [x, z] = square.split(',').map(Number);
    const mesh = `${name}_${child.length}`;
    files[`Assets/Modelanimation/${mesh}.lm`] = writeMesh(joined(members, shapes, x, z));
    child.push(meshNode(mesh, [x, 0, z], name));
  }
  child.push(meshNode(`${name}_sky`, [0, 0, 0], `${name}_sky`));
  files[`Assets/Textures/${name}.png`] = palette.png();
  files[`${name}.ls`] = { data: { type: 'Scene3D', props: { name, ambientColor: [1, 1, 1] }, child } };
  return files;
}

/** The files that the game may free together with the scene. */
export function meadowDisposeList(name: string, placed = plant()): string {
  const squares = Array.from(squaresOf(withWoodsBeyond(placed)), (_, i) => `${name}_${i + 1}`);
  return [
    ...[...squares, `${name}_ground`, `${name}_sky`].map(mesh => `#4${mesh}.lm`),
    ...[name, `${name}_ground`, `${name}_sky`].flatMap(look => [`#2${look}.lmat`, `#3${look}.png`]),
  ].join(';');
}

/** Where nobody can walk: the cells under trunks and stones, row by row. */
export function meadowBlocks() {
  return blocksUnder(plant().filter(({ kind, x, z }) => things[kind].shadow > 0 && !isArena(x, z)));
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

const meshNode = (mesh: string, position: number[], material: string): JsonObject => ({
  type: 'MeshSprite3D',
  props: {
    name: mesh,
    isStatic: true,
    position,
    meshPath: `Assets/Modelanimation/${mesh}.lm`,
    materials: [{ path: `Assets/Materials/${material}.lmat` }],
  },
});

/** Woods around, ruins at the edge of the place, grass and flowers where nobody walks. */
export function plant(): Thing[] {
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
    placed.every(thing => Math.hypot(thing.x - x, thing.z - z) > room + things[thing.kind].shadow * 0.6);
  for (let tries = 0; tries < 700; tries++) {
    const x = (random() - 0.5) * (field.width - 8);
    const z = (random() - 0.5) * (field.depth - 8);
    if (trodden(x, z) > 0.05) continue;
    const far = Math.hypot(x, z * 0.8);
    const wood = noise(x / 16 + 50, z / 16);
    if (far > 36 && wood > 0.35 && isFree(x, z, 4.2)) {
      add(wood > 0.72 ? 'cherry' : wood > 0.5 ? 'oak' : 'pine', x, z, 0.9 + random() * 0.5);
    } else if (far < 70 && isFree(x, z, 1)) {
      add((['grass', 'flowers', 'grass', 'bush', 'grass'] as const)[tries % 5], x, z);
    }
  }
  return placed.filter(thing => !isInTheWay(thing));
}

/** A duel opens with the camera close to the ground, behind the player's troop. */
const isInTheWay = ({ kind, x, z }: Thing) => TREES.includes(kind) && z > 0 && Math.abs(x + 4) < 17;

/** The ground goes on as its own mirror image, and so do the trees whose shadows it shows. */
function withWoodsBeyond(placed: readonly Thing[]): Thing[] {
  const images = (at: number, size: number) =>
    Math.abs(at) > size / 2 - BEYOND ? [at, Math.sign(at) * size - at] : [at];
  return placed.flatMap(thing =>
    TREES.includes(thing.kind)
      ? images(thing.x, field.width).flatMap(x => images(thing.z, field.depth).map(z => ({ ...thing, x, z })))
      : [thing],
  );
}

function squaresOf(placed: readonly Thing[]): Map<string, Thing[]> {
  const squares = new Map<string, Thing[]>();
  for (const thing of placed) {
    const key = [thing.x, thing.z].map(at => Math.round(at / SQUARE) * SQUARE).join();
    squares.set(key, [...(squares.get(key) ?? []), thing]);
  }
  return squares;
}

/** One mesh of many things, around the middle of their square: near it, the file's short numbers are exact enough. */
function joined(
  members: readonly Thing[],
  shapes: Record<string, MeshContent>,
  atX: number,
  atZ: number,
): MeshContent {
  const POSITION: number[] = [];
  const NORMAL: number[] = [];
  const UV: number[] = [];
  const indices: number[] = [];
  const point = new Vector3();
  for (const { kind, x, z, turn, size } of members) {
    const { vertices, indices: own } = shapes[kind];
    const rotation = new Quaternion().setFromEuler(new Euler(0, MathUtils.degToRad(turn), 0));
    const place = new Matrix4().compose(
      new Vector3(x - atX, 0, z - atZ),
      rotation,
      new Vector3(size, size, size),
    );
    const first = POSITION.length / 3;
    for (let i = 0; i < vertices.POSITION!.length; i += 3) {
      POSITION.push(...point.fromArray(vertices.POSITION!, i).applyMatrix4(place));
      NORMAL.push(...point.fromArray(vertices.NORMAL!, i).applyQuaternion(rotation));
    }
    UV.push(...vertices.UV!);
    for (const index of own) indices.push(first + index);
  }
  return { vertices: { POSITION, NORMAL, UV }, indices };
}

/** The field, with mirror images around it, so that no camera sees its end. */
function groundMesh(): MeshContent {
  const lines = [-5, -3, -1, 1, 3, 5];
  const points = lines.flatMap((_, row) => lines.map((_, column) => [column, row]));
  const next = lines.length;
  return {
    vertices: {
      POSITION: points.flatMap(([i, k]) => [(lines[i] * field.width) / 2, 0, (lines[k] * field.depth) / 2]),
      NORMAL: points.flatMap(() => [0, 1, 0]),
      UV: points.flatMap(([i, k]) => [i % 2, k % 2]),
    },
    indices: points.flatMap(([i, k], at) =>
      Math.max(i, k) < next - 1 ? [at, at + next, at + 1, at + 1, at + next, at + next + 1] : [],
    ),
  };
}
