/*
 * Packs plain descriptions of meshes, skeletons, clips and whole models into the bytes that the
 * readers parse. writeModel puts the output of the other three into length-prefixed blocks within
 * numbered sections. writeMesh fills a data area and a run of blocks side by side and joins them
 * at the end, because the place of the blocks depends on the size of the tables before them.
 */
import { DataUtils } from 'three';
import { clamp } from '../../platform/clamp';
import { keyStride } from '../animator/animationClip';
import type { JsonObject } from '../scene/kinds';
import { FormatBuffer } from './formatBuffer';
import { MESH_VERSION } from './meshReader';
import { AnimationEntry, MODEL_HEADER, Section, SkinMeshPart } from './model';
import type { VertexAttribute } from './vertexMesh';

// The other side of the readers, for tools that make models and for tests. Lists of numbers are plain arrays.

/** Numbers of every vertex, one after another, for each attribute; the order of the keys is that of the file. */
export type VertexLists = Partial<Record<VertexAttribute, readonly number[]>>;

/**
 * Start and count are measured in indices from the beginning of the mesh's list, not of the
 * submesh.
 */
export interface DrawPart {
  start: number;
  count: number;
  /** Bones that the part's blend indices number; 24 at most. */
  bones: readonly number[];
}

export interface MeshContent {
  vertices: VertexLists;
  /**
   * Two bytes each in the file, so an index can't go beyond 65535.
   */
  indices: readonly number[];
  /** Without bones, one submesh over everything will do. */
  subMeshes?: readonly { start: number; count: number; parts: readonly DrawPart[] }[];
  boneNames?: readonly string[];
  /** Sixteen numbers for each bone: from the mesh to the bone at rest. */
  inverseBindPoses?: readonly (readonly number[])[];
}

export interface BoneContent {
  name: string;
  position: readonly [number, number, number];
  rotation?: readonly [number, number, number, number];
  scale?: readonly [number, number, number];
  children?: readonly BoneContent[];
}

export interface TrackContent {
  name: string;
  /**
   * The length written ahead of the keys is derived from this and not from the keys themselves, so
   * the two have to fit together.
   */
  type: number;
  /** Each key its time and its value. */
  keys: readonly (readonly number[])[];
  propertyOwner?: string;
  ownerPath?: readonly string[];
  propertys?: readonly string[];
}

export interface ClipContent {
  duration: number;
  looping: boolean;
  tracks: readonly TrackContent[];
}

export interface ModelContent {
  skinMeshes: readonly { name: string; materials: readonly JsonObject[]; mesh?: MeshContent }[];
  avatar?: BoneContent;
  /** By name; the first is the one that plays when none is named. */
  clips?: Readonly<Record<string, ClipContent>>;
}

const half = (file: FormatBuffer, value: number) => file.W2UB(DataUtils.toHalfFloat(value));
/**
 * Values outside 0 to 1 are clamped. 0.5 becomes 127.5, rounds to 128 and is read back as about
 * 0.502.
 */
const fraction = (file: FormatBuffer, value: number) => file.WUB(Math.round(clamp(value, 0, 1) * 255));

/**
 * Counterpart of STORED in the reader: the counts and byte widths have to match there. A normal's
 * -1 to 1 is first moved to 0 to 1, so -0.6 becomes 0.2 and is stored as 51.
 */
const STORE: Record<VertexAttribute, [size: number, write: (file: FormatBuffer, value: number) => void]> = {
  POSITION: [3, half],
  NORMAL: [3, (file, value) => fraction(file, (value + 1) / 2)],
  COLOR: [4, fraction],
  UV: [2, half],
  UV1: [2, half],
  BLENDWEIGHT: [4, fraction],
  BLENDINDICES: [4, (file, value) => file.WUB(value)],
  TANGENT: [4, fraction],
};

export function writeMesh(mesh: MeshContent): Uint8Array {
  const data = new FormatBuffer();
  const blocks = new FormatBuffer();
  const strings: string[] = [];
  const starts: number[] = [];

  const text = (value: string) => {
    const known = strings.indexOf(value);
    blocks.W2UB(known >= 0 ? known : strings.push(value) - 1);
  };
  /** Puts something bulky into the data area; the block keeps its place and a size. */
  const bulk = (write: () => void) => {
    // Counted from the start of the data area, as the reader's locate expects.
    blocks.WU4B(data.position);
    const start = data.position;
    write();
    return data.position - start;
  };

  starts.push(blocks.position);
  text('MESH');
  text('');
  const attributes = Object.keys(mesh.vertices) as VertexAttribute[];
  // Positions set the count, so the other lists need to cover as many vertices; without positions
  // there are none.
  const vertexCount = (mesh.vertices.POSITION?.length ?? 0) / 3;
  blocks.W2B(1);
  // The returned size is not needed here, since the reader works it out from the vertex count and
  // the flag.
  bulk(() => {
    for (let vertex = 0; vertex < vertexCount; vertex++) {
      for (const name of attributes) {
        const [size, store] = STORE[name];
        for (let i = 0; i < size; i++) store(data, mesh.vertices[name]![vertex * size + i]);
      }
    }
  });
  blocks.WU4B(vertexCount);
  text(attributes.join(','));
  // The argument runs first, so the offset lands in the block before the length in bytes.
  blocks.WU4B(bulk(() => mesh.indices.forEach(index => data.W2UB(index))));
  const boneNames = mesh.boneNames ?? [];
  blocks.W2UB(boneNames.length);
  boneNames.forEach(text);
  blocks.WU4B(bulk(() => mesh.inverseBindPoses?.forEach(pose => data.writeFloats(pose))));

  const whole = { start: 0, count: mesh.indices.length, parts: [] };
  for (const { start, count, parts } of mesh.subMeshes ?? [whole]) {
    starts.push(blocks.position);
    text('SUBMESH');
    blocks.W2B(0);
    blocks.WU4B(start);
    blocks.WU4B(count);
    blocks.W2UB(parts.length);
    for (const part of parts) {
      blocks.WU4B(part.start);
      blocks.WU4B(part.count);
      blocks.WU4B(bulk(() => part.bones.forEach(bone => data.W2UB(bone))));
    }
  }

  const file = new FormatBuffer();
  file.writeText(MESH_VERSION);
  file.writeBlock(data.bytes);
  file.W2UB(starts.length);
  // Built apart from the file because their length is needed before the block starts can be
  // written.
  const tables = new FormatBuffer();
  tables.W2UB(strings.length);
  for (const string of strings) tables.writeText(string);
  // The reader counts block starts from the first byte of the file. With the file at 900, three
  // starts and 200 bytes of tables, the blocks begin at 900 + 12 + 200 = 1112, and one at 150
  // among them is listed as 1262.
  const blocksStart = file.position + starts.length * 4 + tables.length;
  for (const start of starts) file.WU4B(blocksStart + start);
  file.writeBytes(tables.bytes);
  file.writeBytes(blocks.bytes);
  return file.bytes;
}

/** Without a root, the avatar has only an empty one. */
export function writeAvatar(root?: BoneContent): Uint8Array {
  const file = new FormatBuffer();
  file.W2UB(root ? 1 : 0);
  const write = ({
    name,
    position,
    rotation = [0, 0, 0, 1],
    scale = [1, 1, 1],
    children = [],
  }: BoneContent) => {
    file.writeText(name);
    file.writeFloats([...position, ...rotation, ...scale]);
    // The count comes before the children, whose whole subtrees follow one after another.
    file.W2UB(children.length);
    children.forEach(write);
  };
  if (root) write(root);
  return file.bytes;
}

export function writeClip({ duration, looping, tracks }: ClipContent): Uint8Array {
  const file = new FormatBuffer();
  const names = (list: readonly string[] = []) => {
    file.W2UB(list.length);
    for (const name of list) file.writeText(name);
  };
  file.W2UB(0);
  file.WF(duration);
  file.WUB(looping ? 1 : 0);
  file.W2UB(tracks.length);
  for (const { name, type, keys, propertyOwner = '', ownerPath, propertys } of tracks) {
    file.writeText(name);
    file.WUB(type);
    file.writeText(propertyOwner);
    names(ownerPath);
    names(propertys);
    file.WU4B(keys.length * keyStride(type));
    for (const key of keys) file.writeFloats(key);
  }
  return file.bytes;
}

export function writeModel({ skinMeshes, avatar, clips = {} }: ModelContent): Uint8Array {
  const file = new FormatBuffer();
  file.writeBytes(new Uint8Array(MODEL_HEADER));
  for (const { name, materials, mesh } of skinMeshes) {
    file.WUB(Section.skinMesh);
    file.writeText(name);
    // Materials and mesh are parts of one list, so a mesh adds one to the count.
    file.W2UB(materials.length + (mesh ? 1 : 0));
    for (const material of materials) {
      const description = JSON.stringify(material);
      file.WUB(SkinMeshPart.material);
      file.WU4B(description.length);
      file.writeCustomString(description);
    }
    if (mesh) {
      file.WUB(SkinMeshPart.mesh);
      file.writeBlock(writeMesh(mesh));
    }
  }
  // Clips share the section of the avatar, so without an avatar none are written.
  if (avatar) {
    file.WUB(Section.animation);
    file.W2UB(1 + Object.keys(clips).length);
    file.WUB(AnimationEntry.avatar);
    file.writeBlock(writeAvatar(avatar));
    // Object.entries puts names that look like whole numbers first, in rising order, and the
    // others as they were added; the first clip written becomes the reader's default.
    for (const [name, clip] of Object.entries(clips)) {
      file.WUB(AnimationEntry.clip);
      file.writeText(name);
      file.writeBlock(writeClip(clip));
    }
  }
  return file.bytes;
}
