import { Euler, MathUtils, Matrix4, Quaternion, Vector3 } from 'three';
import { type MeshContent, writeMesh } from '../../../src/engine_ext/model/write';
import type { JsonObject } from '../../../src/engine_ext/scene/kinds';
import { meshOf, type Skeleton } from '../body';
import { unlit } from '../material';
import { Palette } from '../palette';
import { court } from './court';
import { paintGround } from './ground';
import { type LandName, lands, modelOf } from './lands';
import { field, type Kind, plant, shadows, type Thing, withWoodsBeyond } from './layout';
import { paintSky, skyMesh } from './sky';

/** Things are joined into one mesh for each square of the map of this size. */
const SQUARE = 40;

/** Seen from afar, things need fewer points than fighters. */
const DETAIL = 0.4;

/** Things may stand on the frayed edge of a floor. */
const FLOOR_BEGINS = 0.2;

const noBones: Skeleton = { Root: ['', 0, 0, 0] };

/** The files of a battlefield: a scene with ground and everything that grows on it. */
export function mapFiles(land: LandName): Record<string, Uint8Array | JsonObject> {
  const [name, look, placed] = [modelOf(land), lands[land], thingsOf(land)];
  const palette = new Palette();
  const shapes = Object.fromEntries(
    Object.entries(look.things).map(([kind, parts]) => [kind, meshOf(parts, noBones, palette, DETAIL)]),
  );
  const files: Record<string, Uint8Array | JsonObject> = {
    [`Assets/Textures/${name}_ground.png`]: paintGround(
      look,
      placed.map(({ kind, x, z, size }) => ({ x, z, radius: shadows[kind] * size })),
    ),
    [`Assets/Materials/${name}_ground.lmat`]: unlit(`../Textures/${name}_ground.png`),
    [`Assets/Textures/${name}_sky.png`]: paintSky(look.sky),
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
export function mapDisposeList(land: LandName): string {
  const [name, placed] = [modelOf(land), thingsOf(land)];
  const squares = Array.from(squaresOf(withWoodsBeyond(placed)), (_, i) => `${name}_${i + 1}`);
  return [
    ...[...squares, `${name}_ground`, `${name}_sky`].map(mesh => `#4${mesh}.lm`),
    ...[name, `${name}_ground`, `${name}_sky`].flatMap(look => [`#2${look}.lmat`, `#3${look}.png`]),
  ].join(';');
}

/** What the land has of the things that are laid out. Its floor is kept clear. */
function thingsOf(land: LandName): Thing[] {
  const { things, place, isCourt } = lands[land];
  const isOfWall = (kind: Kind) => isCourt && (kind === 'wall' || kind === 'pillar');
  return (isCourt ? court() : plant()).filter(
    ({ kind, x, z }) => things[kind] && (isOfWall(kind) || place(x, z) < FLOOR_BEGINS),
  );
}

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
