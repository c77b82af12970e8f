import { type MeshContent, writeMesh } from '../../../src/engine_ext/model/write';
import type { JsonObject } from '../../../src/engine_ext/scene/kinds';
import { meshOf, type Skeleton } from '../body';
import { inPalette, unlit } from '../material';
import { Palette } from '../palette';
import { court } from './court';
import { paintGround } from './ground';
import { type LandName, lands, modelOf } from './lands';
import { field, type Kind, plant, shadows, type Thing, withWoodsBeyond } from './layout';
import { paintSky, skyMesh } from './sky';

/** The game draws neighbours on the scene's list in one go, so things stand there strip by strip. */
const STRIP = 12;

/** Seen from afar, things need fewer points than fighters. */
const DETAIL = 0.4;

/** Things may stand on the frayed edge of a floor. */
const FLOOR_BEGINS = 0.2;

const noBones: Skeleton = { Root: ['', 0, 0, 0] };

/** The files of a battlefield: a scene with ground and everything that grows on it. */
export function mapFiles(land: LandName): Record<string, Uint8Array | JsonObject> {
  const [name, look, placed] = [modelOf(land), lands[land], thingsOf(land)];
  const palette = new Palette();
  const files: Record<string, Uint8Array | JsonObject> = {
    [`Assets/Textures/${name}_ground.png`]: paintGround(
      look,
      placed.map(({ kind, x, z, size }) => ({ x, z, radius: shadows[kind] * size })),
    ),
    [`Assets/Materials/${name}_ground.lmat`]: unlit(`../Textures/${name}_ground.png`),
    [`Assets/Textures/${name}_sky.png`]: paintSky(look.sky),
    [`Assets/Materials/${name}_sky.lmat`]: unlit(`../Textures/${name}_sky.png`),
    [`Assets/Modelanimation/${name}_sky.lm`]: writeMesh(skyMesh()),
    [`Assets/Materials/${name}.lmat`]: inPalette(`../Textures/${name}.png`),
    [`Assets/Modelanimation/${name}_ground.lm`]: writeMesh(groundMesh()),
  };
  for (const [kind, parts] of Object.entries(look.things)) {
    const { vertices, indices } = meshOf(parts, noBones, palette, DETAIL);
    const { POSITION, UV } = vertices;
    files[`Assets/Modelanimation/${name}_${kind}.lm`] = writeMesh({ vertices: { POSITION, UV }, indices });
  }
  const things = withWoodsBeyond(placed).sort((a, b) => stripOf(a) - stripOf(b) || a.x - b.x);
  const child = [
    meshNode(`${name}_ground`, `${name}_ground`),
    ...things.map(thing => meshNode(`${name}_${thing.kind}`, name, thing)),
    meshNode(`${name}_sky`, `${name}_sky`),
  ];
  files[`Assets/Textures/${name}.png`] = palette.png();
  files[`${name}.ls`] = { data: { type: 'Scene3D', props: { name, ambientColor: [1, 1, 1] }, child } };
  return files;
}

/** The files that the game may free together with the scene. */
export function mapDisposeList(land: LandName): string {
  const name = modelOf(land);
  return [
    ...[...Object.keys(lands[land].things), 'ground', 'sky'].map(mesh => `#4${name}_${mesh}.lm`),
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

const stripOf = ({ z }: Thing) => Math.round(z / STRIP);

function meshNode(
  mesh: string,
  material: string,
  { x, z, turn, size }: Omit<Thing, 'kind'> = { x: 0, z: 0, turn: 0, size: 1 },
): JsonObject {
  const half = (turn * Math.PI) / 360;
  return {
    type: 'MeshSprite3D',
    props: {
      name: mesh,
      isStatic: true,
      position: [x, 0, z],
      rotation: [0, Math.sin(half), 0, Math.cos(half)],
      scale: [size, size, size],
      meshPath: `Assets/Modelanimation/${mesh}.lm`,
      materials: [{ path: `Assets/Materials/${material}.lmat` }],
    },
  };
}

/** The field, with mirror images around it, so that no camera sees its end. */
function groundMesh(): MeshContent {
  const lines = [-5, -3, -1, 1, 3, 5];
  const points = lines.flatMap((_, row) => lines.map((_, column) => [column, row]));
  const next = lines.length;
  return {
    vertices: {
      POSITION: points.flatMap(([i, k]) => [(lines[i] * field.width) / 2, 0, (lines[k] * field.depth) / 2]),
      UV: points.flatMap(([i, k]) => [i % 2, k % 2]),
    },
    indices: points.flatMap(([i, k], at) =>
      Math.max(i, k) < next - 1 ? [at, at + next, at + 1, at + 1, at + next, at + next + 1] : [],
    ),
  };
}
