/*
 * Decodes the bytes of a mesh file into a Mesh that the caller hands in. The constructor does the
 * whole job: it notes where the data area begins and ends, loads the string table, then jumps to
 * each block, which pulls its bulky parts out of the data area. Vertices are stored packed and are
 * widened to the layout that VertexMesh declares. The index check comes last, because it compares
 * indices, vertex buffers and submeshes with each other.
 */
import { DataUtils } from 'three';
import { FormatBuffer } from './formatBuffer';
import type { Mesh, SubMesh } from './mesh';
import { type VertexAttribute, VertexMesh, vertexAttributes } from './vertexMesh';

/** Opens every mesh file; another text means another vertex form, which nobody reads. */
export const MESH_VERSION = 'MESH:COMPRESSION_01';

interface Stored {
  /** Bytes of the attribute in the file. */
  bytes: number;
  /** Writes the decoded attribute at a place in the vertex buffer. */
  decode(from: DataView, at: number, to: DataView, offset: number): void;
}

const halves = (count: number): Stored => ({
  bytes: count * 2,
  decode(from, at, to, offset) {
    for (let i = 0; i < count; i++) {
      to.setFloat32(offset + i * 4, DataUtils.fromHalfFloat(from.getUint16(at + i * 2, true)), true);
    }
  },
});

/**
 * Spreads a byte evenly from low to low + range. With low -1 and range 2, byte 51 gives -1 + 102 /
 * 255 = -0.6.
 */
const fractions = (count: number, low: number, range: number): Stored => ({
  bytes: count,
  decode(from, at, to, offset) {
    for (let i = 0; i < count; i++)
      to.setFloat32(offset + i * 4, low + (from.getUint8(at + i) * range) / 255, true);
  },
});

/**
 * The count of numbers has to agree with the sizes in VertexMesh and with STORE on the writing
 * side. A tangent's four bytes are passed over, and its floats stay 0.
 */
export const STORED: Record<VertexAttribute, Stored> = {
  POSITION: halves(3),
  NORMAL: fractions(3, -1, 2),
  COLOR: fractions(4, 0, 1),
  UV: halves(2),
  UV1: halves(2),
  BLENDWEIGHT: fractions(4, 0, 1),
  BLENDINDICES: {
    bytes: 4,
    decode: (from, at, to, offset) => to.setUint32(offset, from.getUint32(at, true), true),
  },
  TANGENT: { bytes: 4, decode: () => {} },
};

/**
 * A mesh file is a version text, a data area for everything bulky, and blocks that point into it:
 * one for the mesh and one for each submesh.
 */
class MeshReader {
  private readonly file: FormatBuffer;
  private readonly view: DataView;
  /**
   * Offsets in the blocks count from here, while the block starts count from the beginning of the
   * file.
   */
  private readonly dataStart: number;
  private readonly dataEnd: number;
  private readonly strings: string[] = [];

  constructor(
    bytes: Uint8Array,
    private readonly mesh: Mesh,
  ) {
    const file = new FormatBuffer(bytes);
    this.file = file;
    this.view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);

    const version = file.readText();
    if (version !== MESH_VERSION) throw new Error(`mesh version "${version}" is not known`);
    const dataLength = file.RU4B();
    this.dataStart = file.position;
    file.readBytes(dataLength);
    this.dataEnd = file.position;

    const blocks = Array.from({ length: file.RU2B() }, () => file.RU4B());
    for (let count = file.RU2B(); count > 0; count--) this.strings.push(file.readText());

    // Submeshes look their bones up among the names that the mesh block brings, so that block has
    // to stand before any submesh with bones.
    for (const start of blocks) {
      file.position = start;
      const name = this.readString();
      if (name === 'MESH') this.READ_MESH();
      else if (name === 'SUBMESH') this.READ_SUBMESH();
      else throw new Error(`unknown mesh block "${name}"`);
    }
    this.checkIndices();
  }

  READ_MESH() {
    const { file, mesh } = this;
    this.readString();
    for (let count = file.R2B(); count > 0; count--) this.readVertexBuffer();
    mesh._indices = this.data(file.RU4B(), file.RU4B(), Uint16Array);
    mesh._boneNames = Array.from({ length: file.RU2B() }, () => this.readString());
    const poses = this.data(file.RU4B(), file.RU4B(), Float32Array);
    // Numbers behind the last full matrix are dropped: 40 floats give two matrices.
    for (let at = 0; at + 16 <= poses.length; at += 16) mesh._inverseBindPoses.push(poses.slice(at, at + 16));
    return true;
  }

  READ_SUBMESH() {
    const { file, mesh } = this;
    file.R2B();
    const _indexStart = file.RU4B();
    const _indexCount = file.RU4B();
    const parts = file.RU2B();
    const sub: SubMesh = {
      _indexStart,
      _indexCount,
      _subIndexBufferStart: new Uint32Array(parts),
      _subIndexBufferCount: new Uint32Array(parts),
      _boneIndicesList: [],
      _drawCnt: parts,
    };
    for (let part = 0; part < parts; part++) {
      sub._subIndexBufferStart[part] = file.RU4B();
      sub._subIndexBufferCount[part] = file.RU4B();
      const bones = this.data(file.RU4B(), file.RU4B(), Uint16Array);
      sub._boneIndicesList.push(bones.map((bone, slot) => this.placeOfBone(bone, part, slot)));
    }
    // Added after its parts are read, because placeOfBone takes the length of this list as the
    // number of the current submesh.
    mesh._subMeshes.push(sub);
    return true;
  }

  /** Where the bone stands among those that the mesh uses; on its first use it is added. */
  private placeOfBone(bone: number, part: number, slot: number) {
    const {
      _bindPoseIndices: used,
      _skinDataPathMarks: marks,
      _subMeshes: subs,
      _boneNames: names,
    } = this.mesh;
    if (bone >= names.length) throw new RangeError(`bone ${bone} of ${names.length}`);
    const known = used.indexOf(bone);
    if (known >= 0) return known;
    // Marks and used bones grow together, so mark i tells where used bone i first turned up. Parts
    // with bones 5, 7 and then 7, 9 get the places 0, 1 and 1, 2, and bone 7 is marked once.
    marks.push([subs.length, part, slot]);
    return used.push(bone) - 1;
  }

  private readVertexBuffer() {
    const { file, view } = this;
    const offset = file.RU4B();
    const vertexCount = file.RU4B();
    const flag = this.readString();
    const declaration = VertexMesh.getVertexDeclaration(flag, false);
    // Follows the order of the declaration's elements, as both come from the same flag.
    const stored = vertexAttributes(flag).map(name => STORED[name]);
    const storedStride = stored.reduce((sum, { bytes }) => sum + bytes, 0);
    // The whole range is checked before memory is set aside, so a wild count throws here. A vertex
    // with position, normal, UV, weights and indices takes 6 + 3 + 4 + 4 + 4 = 21 bytes in the
    // file and 52 in memory.
    let at = this.locate(offset, vertexCount * storedStride);

    const data = new Uint8Array(vertexCount * declaration.stride);
    const to = new DataView(data.buffer);
    for (let vertex = 0; vertex < vertexCount; vertex++) {
      const start = vertex * declaration.stride;
      for (let i = 0; i < stored.length; i++) {
        stored[i].decode(view, at, to, start + declaration.elements[i].offset);
        at += stored[i].bytes;
      }
    }
    this.mesh.addVertexBuffer({ declaration, vertexCount, data });
  }

  private readString() {
    const index = this.file.RU2B();
    const text = this.strings[index];
    if (text === undefined) throw new RangeError(`string ${index} of ${this.strings.length}`);
    return text;
  }

  /** A copy, since the data area keeps no alignment. */
  private data<T>(
    offset: number,
    bytes: number,
    Kind: { new (buffer: ArrayBuffer): T; BYTES_PER_ELEMENT: number },
  ): T {
    // Typed arrays refuse a buffer with a broken last element, so the rest is cut: 7 bytes give
    // three 16-bit numbers.
    const whole = bytes - (bytes % Kind.BYTES_PER_ELEMENT);
    // The slice counts from the start of the underlying buffer, where the file's bytes may begin
    // later.
    const start = this.view.byteOffset + this.locate(offset, bytes);
    return new Kind(this.view.buffer.slice(start, start + whole) as ArrayBuffer);
  }

  private locate(offset: number, bytes: number) {
    const start = this.dataStart + offset;
    if (start + bytes > this.dataEnd)
      throw new RangeError(`${bytes} bytes at ${offset} end behind the data area`);
    return start;
  }

  /** A stray index would make the GPU drop the whole draw, or worse. */
  private checkIndices() {
    const { _indices: indices, _vertexBuffers: buffers, _subMeshes: subs } = this.mesh;
    // An index picks the same vertex from each buffer, so the shortest one sets the limit.
    const vertices = Math.min(...buffers.map(vb => vb.vertexCount));
    if (indices.some(index => index >= vertices)) throw new RangeError('an index names no vertex');
    const beyond = subs.some(
      sub =>
        sub._indexStart + sub._indexCount > indices.length ||
        sub._subIndexBufferStart.some((start, i) => start + sub._subIndexBufferCount[i] > indices.length),
    );
    if (beyond) throw new RangeError('a submesh ends behind the indices');
  }
}

/** Fills the mesh from the bytes of a file; throws for one that is cut off or malformed. */
export function readMeshFile(bytes: Uint8Array, mesh: Mesh) {
  // The constructor fills the mesh as it goes; after a throw, the mesh may be left half filled.
  new MeshReader(bytes, mesh);
}
