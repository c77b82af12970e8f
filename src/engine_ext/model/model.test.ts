/*
 * Exercises the mesh, avatar and model readers on bytes that the writers in write.ts produce, and
 * compares the result with the content that went in. Where the writers can't express a case, such
 * as a repeated clip or an unknown part, the test puts the bytes together with FormatBuffer. The
 * mesh and model tests share one small mesh whose two submeshes have a bone in common, so changing
 * it shifts many of the expected numbers.
 */
import { describe, expect, it } from 'vitest';
import { Avatar } from '../animator/avatar';
import { MeshSprite3D } from '../scene/meshSprite3D';
import { FormatBuffer } from './formatBuffer';
import { Mesh } from './mesh';
import { Model } from './model';
import { VertexMesh } from './vertexMesh';
import { type MeshContent, writeAvatar, writeClip, writeMesh, writeModel } from './write';

/** A strip of triangles over four vertices; vertex 2 moves with another bone in the second submesh. */
const bent: MeshContent = {
  vertices: {
    POSITION: [0, 0, 0, 1, 0, 0, 0, 1, 0, 1, 1, 0],
    NORMAL: [-1, 1, 0, 0, 0, 1, 0, 0, 1, 0, 0, 1],
    UV: [0, 0, 1, 0, 0, 1, 1, 1],
    BLENDWEIGHT: Array(4).fill([1, 0, 0, 0]).flat(),
    BLENDINDICES: Array(4).fill([1, 0, 0, 0]).flat(),
  },
  indices: [0, 1, 2, 1, 3, 2],
  subMeshes: [
    { start: 0, count: 3, parts: [{ start: 0, count: 3, bones: [5, 7] }] },
    { start: 3, count: 3, parts: [{ start: 3, count: 3, bones: [7, 9] }] },
  ],
  boneNames: Array.from({ length: 10 }, (_, i) => `bone${i}`),
  inverseBindPoses: Array(10).fill([1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1]),
};

describe('mesh files', () => {
  it('are decoded into floats, with the bones of all draw parts in one list', () => {
    const mesh = Mesh._parse(writeMesh(bent));
    const { declaration, vertexCount } = mesh._vertexBuffers[0];
    // Twelve bytes each for position and normal, 8 for UV, 16 for the weights and 4 for the
    // indices make 52.
    expect([declaration.stride, vertexCount, mesh._indices.length]).toEqual([52, 4, 6]);
    // A vertex is 52 / 4 = 13 floats long, so vertex 1 begins at float 13.
    expect([...mesh.vbBuf!.subarray(13, 16)], 'position of vertex 1').toEqual([1, 0, 0]);
    // These two ends of the range survive the packing into a byte exactly; a value like 0 would
    // not.
    expect(mesh.vbBuf!.subarray(3, 5), 'normal of vertex 0').toEqual(Float32Array.of(-1, 1));
    expect(mesh._bindPoseIndices).toEqual([5, 7, 9]);
    expect(mesh._subMeshes.map(sub => [...sub._boneIndicesList[0]])).toEqual([
      [0, 1],
      [1, 2],
    ]);
    // Submesh, part and slot of each bone's first use; bone 7 in the second submesh was known
    // already and adds no mark.
    expect(mesh._skinDataPathMarks).toEqual([
      [0, 0, 0],
      [0, 0, 1],
      [1, 0, 1],
    ]);
  });

  it('give the GPU one numbering of bones, with a double for a vertex that two parts number differently', () => {
    const { geometry } = Mesh._parse(writeMesh(bent));
    const bone = geometry.getAttribute('skinIndex');
    // Looked up through the index, so the test holds whatever numbers the doubles get.
    const drawn = Array.from(geometry.index!.array, vertex => [
      geometry.getAttribute('position').getX(vertex),
      bone.getX(vertex),
    ]);
    expect(drawn.slice(0, 3)).toEqual([
      [0, 1],
      [1, 1],
      [0, 1],
    ]);
    // Blend index 1 means bone 7 in the first submesh and bone 9 in the second, which are the
    // places 1 and 2. Vertices 1 and 2 are drawn by both, so they need doubles.
    expect(drawn.slice(3)).toEqual([
      [1, 2],
      [1, 2],
      [0, 2],
    ]);
    expect(geometry.groups.map(g => [g.start, g.count, g.materialIndex])).toEqual([
      [0, 3, 0],
      [3, 3, 1],
    ]);
  });

  it('may have more vertices with their doubles than two bytes can number', () => {
    const most = 0x10000;
    // Pads the lists with zeros up to 65536 vertices. POSITION has 12 / 4 = 3 numbers for a vertex
    // and gets 3 * 65532 more.
    const vertices = Object.fromEntries(
      Object.entries(bent.vertices).map(([name, values]) => [
        name,
        [...values, ...Array((values.length / 4) * (most - 4)).fill(0)],
      ]),
    );
    const { geometry } = Mesh._parse(writeMesh({ ...bent, vertices }));
    const position = geometry.getAttribute('position');
    expect(Array.from(geometry.index!.array, vertex => position.getX(vertex))).toEqual([0, 1, 0, 1, 1, 0]);
    // Doubles stand behind the 65536 stored vertices; cut to 16 bits, their numbers would wrap
    // round to the first ones.
    expect(Math.max(...geometry.index!.array)).toBeGreaterThanOrEqual(most);
  });

  it('that are cut off anywhere, or name what is not there, are refused', () => {
    const bytes = writeMesh(bent);
    // With a step of 7, cuts fall into the version text, the data area, the tables and the blocks.
    for (let length = 0; length < bytes.length; length += 7)
      expect(() => Mesh._parse(bytes.slice(0, length))).toThrow();
    // The second submesh ends too late here as well, but the index check runs first, and its
    // message is the one with this word.
    expect(() => Mesh._parse(writeMesh({ ...bent, indices: [0, 1, 99] }))).toThrow('index');
  });

  it('share one layout for each flag and form', () => {
    const compact = VertexMesh.getVertexDeclaration('POSITION,BLENDINDICES', false);
    // The very same object, not an equal one: layouts are cached by flag and form.
    expect(VertexMesh.getVertexDeclaration('POSITION,BLENDINDICES', false)).toBe(compact);
    expect(VertexMesh.getVertexDeclaration('POSITION,BLENDINDICES').stride).toBe(28);
  });
});

describe('avatars', () => {
  it('keep a scale only where it is meant', () => {
    const bytes = writeAvatar({
      name: 'root',
      position: [0, 0, 0],
      children: [
        { name: 'near', position: [0, 1, 0], scale: [1.1, 1, 0.9] },
        { name: 'big', position: [0, 1, 0], scale: [1.2, 1, 1] },
      ],
    });
    const [near, big] = Avatar._parseBin(bytes)._rootNode.children;
    expect([near.noScale, near.localScale.x]).toEqual([true, 1]);
    expect([big.noScale, big.localScale.x]).toEqual([false, Math.fround(1.2)]);
    expect(Avatar._parseBin(writeAvatar())._rootNode).toMatchObject({ name: '', children: [] });
  });
});

describe('model files', () => {
  const clip = (duration: number) => ({ duration, looping: false, tracks: [] });

  it('hold meshes, descriptions, skeleton and clips; a repeated clip replaces the first of its name', () => {
    const file = new FormatBuffer();
    file.append(
      writeModel({ skinMeshes: [{ name: 'body', materials: [{ props: { name: 'Götter' } }], mesh: bent }] }),
    );
    file.position = file.length;
    file.WUB(2);
    file.W2UB(3);
    for (const [name, duration] of [
      ['A', 1],
      ['B', 2],
      ['A', 3],
    ] as const) {
      file.WUB(4);
      file.writeText(name);
      file.writeBlock(writeClip(clip(duration)));
    }
    const model = Model._parse(file.bytes);
    const body = model._skinMeshs.get('body')!;
    expect(body._matsjson).toEqual([{ props: { name: 'Götter' } }]);
    expect(body._mesh!.mdl).toBe(model);
    expect(model.defClipName).toBe('A');
    // A Map keeps a key's first place when its value is replaced, so A stays ahead of B but has
    // the duration of the third clip.
    expect([...model._clips].map(([name, { duration, mdlType }]) => [name, duration, mdlType])).toEqual([
      ['A', 3, 1],
      ['B', 2, 1],
    ]);
  });

  it('skip unknown parts and end at unknown entries and sections', () => {
    const empty = Model._parse(new Uint8Array(12));
    expect([empty._skinMeshs.size, empty._avatar, empty._clips.size, empty.defClipName]).toEqual([
      0,
      null,
      0,
      null,
    ]);

    const file = new FormatBuffer();
    file.writeBytes(new Uint8Array(12));
    file.WUB(1);
    file.writeText('body');
    file.W2UB(2);
    // An unknown part still carries its length, so the reader can step over it to the mesh.
    file.WUB(77);
    file.writeBlock(new Uint8Array(5));
    file.WUB(2);
    file.writeBlock(writeMesh(bent));
    file.WUB(2); // an animation section whose only entry is of an unknown kind
    // Nine entries are announced, but the reader leaves the section at the first kind that it
    // doesn't know.
    file.W2UB(9);
    file.WUB(8);
    file.WUB(55); // read as a section again, and unknown
    file.writeText('anything');
    const model = Model._parse(file.bytes);
    expect(model._skinMeshs.get('body')!._mesh).not.toBeNull();
    expect(model._clips.size).toBe(0);
  });

  it('live as long as a sprite shows one of their meshes', () => {
    const model = Model._parse(writeModel({ skinMeshes: [{ name: 'body', materials: [], mesh: bent }] }));
    const sprite = new MeshSprite3D();
    sprite.meshFilter.sharedMesh = model._skinMeshs.get('body')!._mesh;
    const copy = sprite.clone();
    expect(model.referenceCount).toBe(2);
    copy.destroy();
    sprite.meshFilter.sharedMesh = Mesh._parse(
      writeMesh({ vertices: { POSITION: [0, 0, 0], COLOR: [1, 1, 1, 1] }, indices: [] }),
    );
    // Destroying the clone gave back one reference, and showing another mesh gave back the
    // sprite's own.
    expect(model.referenceCount).toBe(0);
    expect(sprite.meshRenderer.shaderValues.u_HasVertexColor).toBe(true);
  });
});
