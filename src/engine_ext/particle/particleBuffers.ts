import {
  BufferAttribute,
  type BufferGeometry,
  type InterleavedBuffer,
  InterleavedBufferAttribute,
} from 'three';
import type { Mesh } from '../model/mesh';
import { floatOffset, VertexUsage } from '../model/vertexMesh';

type Layout = readonly (readonly [name: string, floats: number])[];

/** A start record as the shader takes it, value by value. */
export const RECORD: Layout = [
  ['a_ShapePositionStartLifeTime', 4],
  ['a_DirectionTime', 4],
  ['a_StartColor', 4],
  ['a_StartSize', 3],
  ['a_StartRotation0', 3],
  ['a_StartSpeed', 1],
  ['a_SimulationUV', 4],
  ['a_SimulationWorldPostion', 3],
  ['a_SimulationWorldRotation', 4],
];

/** Corner x and y, then the texture's u and v. */
export const CORNER: Layout = [['a_CornerTextureCoordinate', 4]];

export const VertexShurikenParticleMesh: Layout = [
  ['a_MeshPosition', 3],
  ['a_MeshColor', 4],
  ['a_MeshTextureCoordinate', 2],
];

export const floatsOf = (layout: Layout) => layout.reduce((sum, [, floats]) => sum + floats, 0);

export function addAttributes(geometry: BufferGeometry, buffer: InterleavedBuffer, layout: Layout) {
  let offset = 0;
  for (const [name, floats] of layout) {
    geometry.setAttribute(name, new InterleavedBufferAttribute(buffer, floats, offset));
    offset += floats;
  }
}

export const QUAD = {
  vertices: Float32Array.of(
    ...[-0.5, -0.5, 0, 1],
    ...[0.5, -0.5, 1, 1],
    ...[0.5, 0.5, 1, 0],
    ...[-0.5, 0.5, 0, 0],
  ),
  indices: Uint16Array.of(0, 2, 1, 0, 3, 2),
};

/** Copies a mesh's vertices in the form of particles: white and at the texture's corner where it has no more. */
export function _initMeshVertex(out: Float32Array, mesh: Mesh) {
  const { declaration, vertexCount } = mesh._vertexBuffers[0];
  const floats = mesh.vbBuf!;
  const step = declaration.stride / 4;
  const position = floatOffset(declaration, VertexUsage.POSITION) ?? 0;
  const color = floatOffset(declaration, VertexUsage.COLOR);
  const uv = floatOffset(declaration, VertexUsage.UV);
  const size = floatsOf(VertexShurikenParticleMesh);
  for (let i = 0; i < vertexCount; i++) {
    const from = i * step;
    const to = i * size;
    out.set(floats.subarray(from + position, from + position + 3), to);
    if (color === undefined) out.fill(1, to + 3, to + 7);
    else out.set(floats.subarray(from + color, from + color + 4), to + 3);
    if (uv !== undefined) out.set(floats.subarray(from + uv, from + uv + 2), to + 7);
  }
}

/** The triangles of one particle, once for each of `copies` particles that lie one after another. */
export function repeatIndices(indices: Uint16Array, vertexCount: number, copies: number): BufferAttribute {
  const all = new Uint16Array(indices.length * copies);
  for (let copy = 0, at = 0; copy < copies; copy++) {
    for (const index of indices) all[at++] = index + copy * vertexCount;
  }
  return new BufferAttribute(all, 1);
}
