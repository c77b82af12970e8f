import {
  BufferAttribute,
  BufferGeometry,
  InterleavedBuffer,
  InterleavedBufferAttribute,
  Sphere,
  Vector3,
} from 'three';
import { Resource } from '../scene/resource';
import { readMeshFile } from './meshReader';
import type { Model } from './model';
import { floatOffset, type VertexAttribute, type VertexDeclaration, VertexUsage } from './vertexMesh';

export interface VertexBuffer {
  declaration: VertexDeclaration;
  vertexCount: number;
  data: Uint8Array<ArrayBuffer>;
}

export interface SubMesh {
  _indexStart: number;
  _indexCount: number;
  /** The draws of the submesh when skinned: where each begins, its length, and the bones that its vertices number. */
  _subIndexBufferStart: Uint32Array;
  _subIndexBufferCount: Uint32Array;
  _boneIndicesList: Uint16Array[];
  _drawCnt: number;
}

/** So many vertices can be numbered in two bytes. */
const MOST_SHORT = 0x10000;

/** Where a bone was first used: submesh, draw part, slot in that part's bone list. */
export type SkinDataPathMark = [subMesh: number, part: number, slot: number];

/** The attributes under the names that the shaders know them by. */
const SHADER_NAMES: Record<VertexAttribute, string> = {
  POSITION: 'position',
  COLOR: 'color',
  UV: 'uv',
  NORMAL: 'normal',
  TANGENT: 'tangent',
  BLENDINDICES: 'skinIndex',
  BLENDWEIGHT: 'skinWeight',
  UV1: 'uv1',
};

/** A mesh as read from a file or made in code; `geometry` is what the GPU gets of it. */
export class Mesh extends Resource {
  /** The model that the mesh was read with. */
  mdl: Model | null = null;
  calcBoundFlag = false;
  /** Positions, held only while the bounding sphere is worked out. */
  _positions: Vector3[] = [];
  readonly boundingSphere = new Sphere();

  readonly _vertexBuffers: VertexBuffer[] = [];
  _vertexCount = 0;
  _indices: Uint16Array = new Uint16Array();
  readonly _subMeshes: SubMesh[] = [];

  _boneNames: string[] = [];
  _inverseBindPoses: Float32Array[] = [];
  /** The bones that the draw parts use, each once; their bone lists number the entries of this one. */
  readonly _bindPoseIndices: number[] = [];
  readonly _skinDataPathMarks: SkinDataPathMark[] = [];

  private _geometry: BufferGeometry | undefined;

  /** Reads a mesh file. Throws for one that is cut off or malformed. */
  static _parse(bytes: Uint8Array): Mesh {
    const mesh = new Mesh();
    readMeshFile(bytes, mesh);
    return mesh;
  }

  /** A mesh in one piece that code builds, as boxes and planes are. */
  static fromCode(declaration: VertexDeclaration, vertices: Float32Array<ArrayBuffer>, indices: Uint16Array) {
    const mesh = new Mesh();
    mesh.addVertexBuffer({
      declaration,
      vertexCount: vertices.byteLength / declaration.stride,
      data: new Uint8Array(vertices.buffer),
    });
    mesh._indices = indices;
    mesh._subMeshes.push({
      _indexStart: 0,
      _indexCount: indices.length,
      _subIndexBufferStart: Uint32Array.of(0),
      _subIndexBufferCount: Uint32Array.of(indices.length),
      _boneIndicesList: [],
      _drawCnt: 1,
    });
    return mesh;
  }

  addVertexBuffer(buffer: VertexBuffer) {
    this._vertexBuffers.push(buffer);
    this._vertexCount += buffer.vertexCount;
  }

  /** The floats of the first vertex buffer. */
  get vbBuf(): Float32Array | undefined {
    return this._vertexBuffers[0] && floatsOf(this._vertexBuffers[0]);
  }
  get ibBuf(): Uint16Array {
    return this._indices;
  }

  /** Bytes that the mesh takes, for the CPU and the GPU alike. */
  get memory() {
    return this._vertexBuffers.reduce((sum, vb) => sum + vb.data.length, 0) + this._indices.length * 2;
  }

  _generateBoundingObject() {
    for (const buffer of this._vertexBuffers) {
      const start = floatOffset(buffer.declaration, VertexUsage.POSITION);
      if (start === undefined) continue;
      const floats = floatsOf(buffer);
      const step = buffer.declaration.stride / 4;
      for (let at = start; at < floats.length; at += step) {
        this._positions.push(new Vector3().fromArray(floats, at));
      }
    }
    this.boundingSphere.setFromPoints(this._positions);
    this._positions = [];
    this.calcBoundFlag = true;
  }

  get geometry(): BufferGeometry {
    this._geometry ??= buildGeometry(this);
    return this._geometry;
  }

  protected override _disposeResource() {
    this._geometry?.dispose();
    this._geometry = undefined;
  }
}

const floatsOf = ({ data }: VertexBuffer) =>
  new Float32Array(data.buffer, data.byteOffset, data.byteLength / 4);

/** One group for each submesh, so that each is drawn with the material of its place. */
function buildGeometry(mesh: Mesh): BufferGeometry {
  const geometry = new BufferGeometry();
  const { indices, sources, skinIndex } = numberBonesThroughout(mesh);
  for (const buffer of mesh._vertexBuffers) {
    const step = buffer.declaration.stride / 4;
    const floats = withCopies(floatsOf(buffer), step, sources);
    const interleaved = new InterleavedBuffer(floats, step);
    for (const { name, size, offset } of buffer.declaration.elements) {
      if (name === 'BLENDINDICES') continue;
      geometry.setAttribute(
        SHADER_NAMES[name],
        new InterleavedBufferAttribute(interleaved, size, offset / 4),
      );
    }
  }
  if (skinIndex) geometry.setAttribute('skinIndex', new BufferAttribute(skinIndex, 4));
  geometry.setIndex(new BufferAttribute(indices, 1));
  mesh._subMeshes.forEach((sub, i) => {
    geometry.addGroup(sub._indexStart, sub._indexCount, i);
  });
  return geometry;
}

/** The vertices followed by copies of those in `sources`. */
function withCopies(floats: Float32Array<ArrayBuffer>, step: number, sources: number[]) {
  if (!sources.length) return floats;
  const all = new Float32Array(floats.length + sources.length * step);
  all.set(floats);
  sources.forEach((vertex, i) => {
    all.set(floats.subarray(vertex * step, (vertex + 1) * step), floats.length + i * step);
  });
  return all;
}

/**
 * In the file each draw part numbers its own few bones. The GPU gets all bones at once, so the numbers
 * become those of the whole mesh; a vertex that two parts number differently is doubled.
 */
function numberBonesThroughout(mesh: Mesh) {
  const buffer = mesh._vertexBuffers.find(vb => vb.declaration.elements.some(e => e.name === 'BLENDINDICES'));
  const sources: number[] = [];
  if (!buffer) return { indices: mesh._indices, sources, skinIndex: undefined };

  const { stride, elements } = buffer.declaration;
  const offset = elements.find(e => e.name === 'BLENDINDICES')!.offset;
  const slots = (vertex: number) =>
    buffer.data.subarray(vertex * stride + offset, vertex * stride + offset + 4);
  const bones: number[][] = [];
  const doubles = new Map<string, number>();
  const indices = Uint32Array.from(mesh._indices);

  for (const sub of mesh._subMeshes) {
    sub._boneIndicesList.forEach((list, part) => {
      const start = sub._subIndexBufferStart[part];
      for (let i = start; i < start + sub._subIndexBufferCount[part]; i++) {
        const vertex = mesh._indices[i];
        const own = Array.from(slots(vertex), slot => list[slot] ?? 0);
        if (!bones[vertex]) bones[vertex] = own;
        if (own.every((bone, k) => bone === bones[vertex][k])) continue;
        const key = `${vertex}:${own}`;
        let double = doubles.get(key);
        if (double === undefined) {
          double = buffer.vertexCount + sources.length;
          doubles.set(key, double);
          sources.push(vertex);
          bones[double] = own;
        }
        indices[i] = double;
      }
    });
  }

  const vertexCount = buffer.vertexCount + sources.length;
  const skinIndex = new Uint16Array(vertexCount * 4);
  bones.forEach((own, vertex) => {
    skinIndex.set(own, vertex * 4);
  });
  return { indices: vertexCount > MOST_SHORT ? indices : Uint16Array.from(indices), sources, skinIndex };
}
