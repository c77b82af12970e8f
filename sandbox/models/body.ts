import { Vector3 } from 'three';
import type { BoneContent, DrawPart, MeshContent } from '../../src/engine_ext/model/write';
import type { Palette } from './palette';
import { type Part, type Point, surfaceOf } from './shapes';

/** Bones by name: the parent's name and the place at rest. Parents stand before their children. */
export type Skeleton = Readonly<Record<string, readonly [parent: string, ...place: Point]>>;

/** Bones that the shaders bend one draw by. */
const MOST_BONES = 24;

const keyLight = new Vector3(0.35, 0.75, 0.6).normalize();
/** From behind: it draws a bright edge around a figure that is seen from the front. */
const rimLight = new Vector3(-0.7, 0.45, -0.55).normalize();

export function avatarOf(skeleton: Skeleton): BoneContent {
  const bones = Object.entries(skeleton);
  const build = (name: string, [, x, y, z]: Skeleton[string], [px, py, pz]: Point): BoneContent => ({
    name,
    position: [x - px, y - py, z - pz],
    children: bones
      .filter(([, bone]) => bone[0] === name)
      .map(([child, bone]) => build(child, bone, [x, y, z])),
  });
  return build(bones[0][0], bones[0][1], [0, 0, 0]);
}

/** Builds the parts into one mesh that the bones move, with light and soft shadows baked into its colours. */
export function meshOf(
  parts: readonly Part[],
  skeleton: Skeleton,
  palette: Palette,
  detail = 1,
): MeshContent {
  const boneNames = Object.keys(skeleton);
  const solids = parts
    .flatMap(part => (part.both ? [part, mirrored(part)] : [part]))
    .map(part => solidOf(part, detail));
  const position: number[] = [];
  const normal: number[] = [];
  const uv: number[] = [];
  const weights: number[] = [];
  const slots: number[] = [];
  const indices: number[] = [];
  const draws: (DrawPart & { bones: number[] })[] = [];

  for (const solid of solids) {
    const { part, points, normals, along, triangles } = solid;
    const others = solids.filter(other => other !== solid);
    const chain = [part.bone].flat().map(name => boneNames.indexOf(name));
    if (chain.includes(-1)) throw new Error(`no bone "${part.bone}"`);
    let draw = draws.at(-1);
    if (!draw || new Set([...draw.bones, ...chain]).size > MOST_BONES) {
      draw = { start: indices.length, count: 0, bones: [] };
      draws.push(draw);
    }
    for (const bone of chain) if (!draw.bones.includes(bone)) draw.bones.push(bone);

    const first = position.length / 3;
    points.forEach((point, i) => {
      position.push(...point.toArray());
      normal.push(...normals[i].toArray());
      uv.push(...palette.place(part.color, lightAt(point, normals[i], part.glow ?? 0, others)));
      const [a, b, share] = jointAt(chain, along[i]);
      weights.push(1 - share, share, 0, 0);
      slots.push(draw.bones.indexOf(a), draw.bones.indexOf(b), 0, 0);
    });
    for (const index of triangles) indices.push(first + index);
    draw.count = indices.length - draw.start;
  }

  return {
    vertices: {
      POSITION: position,
      NORMAL: normal,
      UV: uv,
      BLENDWEIGHT: weights,
      BLENDINDICES: slots,
    },
    indices,
    subMeshes: [{ start: 0, count: indices.length, parts: draws }],
    boneNames,
    // bones rest unturned, so the way from the mesh to a bone is a step back
    inverseBindPoses: Object.values(skeleton).map(([, x, y, z]) => [
      1,
      0,
      0,
      0,
      0,
      1,
      0,
      0,
      0,
      0,
      1,
      0,
      -x,
      -y,
      -z,
      1,
    ]),
  };
}

/** The two bones of a chain that hold a point, and the share of the second. */
function jointAt(chain: readonly number[], along: number): [number, number, number] {
  const place = Math.min(Math.max(along, 0), 1) * (chain.length - 1);
  const at = Math.min(Math.floor(place), Math.max(chain.length - 2, 0));
  const share = place - at;
  return [chain[at], chain[at + 1] ?? chain[at], share * share * (3 - 2 * share)];
}

const otherSide = (name: string) => name.replace(/R(?=\d?$)/, 'L');

function mirrored(part: Part): Part & { mirror: true } {
  return { ...part, bone: [part.bone].flat().map(otherSide), both: undefined, mirror: true };
}

interface Solid {
  part: Part;
  points: Vector3[];
  normals: Vector3[];
  along: number[];
  triangles: number[];
  center: Vector3;
  /** Of a ball of about the same bulk. */
  radius: number;
}

function solidOf(part: Part & { mirror?: boolean }, detail: number): Solid {
  const rows = surfaceOf(part, detail);
  const columns = rows[0].length;
  const side = part.mirror ? -1 : 1;
  const points = rows.flat().map(({ point }) => new Vector3(point.x * side, point.y, point.z));
  const triangles: number[] = [];
  for (let row = 0; row + 1 < rows.length; row++) {
    for (let column = 0; column < columns; column++) {
      const a = row * columns + column;
      const b = row * columns + ((column + 1) % columns);
      const quad = [a, a + columns, b, b, a + columns, b + columns];
      triangles.push(...(part.mirror ? quad.reverse() : quad));
    }
  }
  const kept = withoutSlivers(points, triangles);
  const center = points.reduce((sum, p) => sum.add(p), new Vector3()).divideScalar(points.length);
  const spread = points.map(p => p.distanceTo(center)).sort((a, b) => a - b);
  return {
    part,
    points,
    normals: normalsOf(points, kept),
    along: rows.flat().map(({ along }) => along),
    triangles: kept,
    center,
    radius: spread[Math.floor(spread.length / 3)],
  };
}

function withoutSlivers(points: Vector3[], triangles: number[]): number[] {
  const kept: number[] = [];
  const ab = new Vector3();
  const ac = new Vector3();
  for (let i = 0; i < triangles.length; i += 3) {
    const [a, b, c] = triangles.slice(i, i + 3);
    ab.subVectors(points[b], points[a]);
    ac.subVectors(points[c], points[a]);
    if (ab.cross(ac).lengthSq() > 1e-10) kept.push(a, b, c);
  }
  return kept;
}

/** One number for all points at the same place, to the 256th part of a unit. */
const placeOf = (p: Vector3) =>
  [p.x, p.y, p.z].reduce((sum, value) => sum * 2 ** 17 + Math.round((value + 200) * 256), 0);

/** Smooth over the whole part: points at the same place share their normal. */
function normalsOf(points: Vector3[], triangles: number[]): Vector3[] {
  const byPlace = new Map<number, Vector3>();
  const normals = points.map(point => {
    const place = placeOf(point);
    if (!byPlace.has(place)) byPlace.set(place, new Vector3());
    return byPlace.get(place)!;
  });
  const ab = new Vector3();
  const ac = new Vector3();
  for (let i = 0; i < triangles.length; i += 3) {
    const [a, b, c] = [triangles[i], triangles[i + 1], triangles[i + 2]];
    ab.subVectors(points[b], points[a]).cross(ac.subVectors(points[c], points[a]));
    for (const corner of [a, b, c]) normals[corner].add(ab);
  }
  for (const normal of byPlace.values()) normal.normalize();
  return normals;
}

/** Sky and sun on a point, less what the other parts keep from it. Each of them counts as a ball. */
function lightAt(point: Vector3, normal: Vector3, glow: number, others: readonly Solid[]): number {
  const sky = 0.5 + 0.5 * normal.y;
  const sun = Math.max(0, 0.35 + 0.65 * normal.dot(keyLight));
  let open = 1;
  const way = new Vector3();
  for (const { center, radius } of others) {
    way.subVectors(center, point);
    const distance = Math.max(way.length(), 0.01);
    const facing = way.dot(normal) / distance;
    if (facing > 0) open *= 1 - Math.min(0.75, facing * (radius / Math.max(distance, radius)) ** 2 * 0.6);
  }
  const ground = 0.85 + 0.15 * Math.min(point.y / 2, 1);
  const rim = 0.45 * Math.max(0, normal.dot(rimLight)) ** 2;
  const light = (0.3 * sky + 0.62 * sun + rim + 0.1) * (0.35 + 0.65 * open) * ground;
  return light + (1 - light) * glow;
}
