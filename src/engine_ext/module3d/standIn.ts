/*
 * Plays the part of the data module in tests. Parsing keeps the scripts' own object under the
 * given id and writes a record of it into a WebAssembly memory, which is read back with the same
 * readers that serve a real module. Creating an animation builds a hidden animator and reserves
 * room for its matrices. `updateAnims` then moves these animators by the steps found in memory and
 * writes matrices and end flags back. An animation can be created only after its model, or its
 * avatar, clip and meshes, have been parsed.
 */
import { AnimationClip } from '../animator/animationClip';
import { type Mat4, matrix4x4MultiplyFFF } from '../animator/animationNode';
import { Animator } from '../animator/animator';
import { Avatar } from '../animator/avatar';
import { AnimatorControllerLayer, AnimatorState } from '../animator/controllerLayer';
import { Mesh } from '../model/mesh';
import { Model } from '../model/model';
import { Sprite3D } from '../scene/sprite3D';
import type { DataModule } from './dataModule';
import { WasmModule } from './loadWasm';
import { AnimRecord, MemoryCursor, readClipRecord, readMeshRecord } from './records';
import { BONES_OF_PART } from './resources';

/**
 * One animation: the hidden animator, its record in memory, the meshes in the record's order, and
 * the address of each bone's world matrix.
 */
interface Instance {
  animator: Animator;
  record: AnimRecord;
  meshes: Mesh[];
  bones: Map<string, number>;
}

/**
 * A data module for tests: it does its work with the scripts' own readers and animator, and leaves the
 * results in a memory as a real one would.
 */
export class StandInModule implements DataModule {
  /**
   * 64 pages are 4 MiB. Nothing here grows the memory, so writing past that throws.
   */
  readonly wasm = new WasmModule({
    instance: { exports: { memory: new WebAssembly.Memory({ initial: 64 }) } },
  });
  /**
   * Notes only `deleteMdl` and `playAnim`, so tests can compare the whole list.
   */
  readonly calls: string[] = [];
  /**
   * The next free address. It starts above 0 because 0 stands for "no such bone", and it only
   * moves upwards: deleting a resource doesn't give its room back.
   */
  private free = 16;
  private readonly models = new Map<number, Model>();
  private readonly meshes = new Map<number, Mesh>();
  private readonly avatars = new Map<number, Avatar>();
  private readonly clips = new Map<number, AnimationClip>();
  private readonly instances = new Map<number, Instance>();

  parseMdl(bytes: Uint8Array, _length: number, mdlId: number) {
    const model = Model._parse(bytes);
    this.models.set(mdlId, model);
    // A skin without a mesh gets an empty record, which keeps the later records in step with their
    // skins.
    const records = [...model._skinMeshs.values()].map(({ _mesh }) => this.writeMesh(_mesh ?? new Mesh()));
    const cursor = new MemoryCursor(this.wasm, this.write(new Uint32Array(records.flat())));
    // The records lie one behind another, six words each, and `readMeshRecord` leaves the cursor
    // at the next.
    return records.map(() => readMeshRecord(cursor));
  }

  parseMesh(bytes: Uint8Array, _length: number, meshId: number) {
    const mesh = Mesh._parse(bytes);
    this.meshes.set(meshId, mesh);
    return readMeshRecord(new MemoryCursor(this.wasm, this.write(new Uint32Array(this.writeMesh(mesh)))));
  }

  parseAvatar(bytes: Uint8Array, _length: number, avatarId: number) {
    this.avatars.set(avatarId, Avatar._parseBin(bytes));
  }

  parseClip(bytes: Uint8Array, _length: number, clipId: number) {
    const clip = AnimationClip._parse(bytes, true);
    this.clips.set(clipId, clip);
    const texts = (list: string[]) => this.table(list.map(text => [text.length, this.writeText(text)]));
    // Seven words for each node: length and address of the name, count and address of the paths,
    // the same for the properties, and the address of a block with type, number of floats and key
    // frames.
    const nodes = clip._nodes.map(({ name, ownerPath, propertys, type, keyFrames }) => [
      name.length,
      this.writeText(name),
      ownerPath.length,
      texts(ownerPath),
      propertys.length,
      texts(propertys),
      this.write(Uint32Array.of(type, keyFrames.length, this.write(keyFrames))),
    ]);
    const head = new Uint32Array(3);
    new Float32Array(head.buffer)[0] = clip.duration;
    // Offset 2 counts 16-bit numbers, so the loop mark and the node count fill bytes 4 to 7,
    // between the duration and the table's address.
    new Int16Array(head.buffer).set([clip.islooping ? 1 : 0, nodes.length], 2);
    head[2] = this.table(nodes);
    return readClipRecord(this.wasm, this.write(head));
  }

  deleteMdl(mdlId: number) {
    this.calls.push(`deleteMdl ${mdlId}`);
    // An animation that is already running goes on, since its instance holds what it needs.
    this.models.delete(mdlId);
  }
  deleteAvatar(avatarId: number) {
    this.avatars.delete(avatarId);
  }
  deleteClip(clipId: number) {
    this.clips.delete(clipId);
  }

  createAnim(ownerId: number, mdlId: number) {
    const model = this.models.get(mdlId)!;
    const meshes = [...model._skinMeshs.values()].flatMap(({ _mesh }) => _mesh ?? []);
    return this.animate(ownerId, model._avatar!, model._clips, meshes);
  }

  createAvatarAnim(ownerId: number, avatarId: number, clipId: number, meshIds: readonly number[]) {
    // The single clip gets an empty name and, being the first state, becomes the default.
    const clips = new Map([['', this.clips.get(clipId)!]]);
    return this.animate(
      ownerId,
      this.avatars.get(avatarId)!,
      clips,
      meshIds.map(id => this.meshes.get(id)!),
    );
  }

  playAnim(ownerId: number, clipName: string) {
    // Noted even if the owner has no animation.
    this.calls.push(`playAnim ${clipName}`);
    this.instances.get(ownerId)?.animator.play(clipName);
  }

  /**
   * The step isn't cleared after use, so a second call without a new `playTime` moves the
   * animation on by the same amount again.
   */
  updateAnims() {
    for (const { animator, record, meshes, bones } of this.instances.values()) {
      animator.update(this.wasm.HEAPF32[record._memLoc >> 2]);
      // The flag lies 4 bytes into the record, behind the float that holds the step.
      this.wasm.HEAPU16[(record._memLoc + 4) >> 1] = Number(animator.getCurrentAnimatorPlayState()!._finish);
      // Written at the address that `getWorldMat` gave out, so linked sprites follow without
      // asking again.
      for (const [name, place] of bones)
        this.wasm.HEAPF32.set(animator.findNode(name)!.getWorldMatrix(), place >> 2);
      meshes.forEach((mesh, i) => {
        mesh._subMeshes.forEach((sub, k) => {
          sub._boneIndicesList.forEach((list, part) => {
            this.writeBones(animator, mesh, list, this.wasm.current(record.skinMeshArr[i][k][part]));
          });
        });
      });
    }
  }

  getWorldMat(ownerId: number, nodeName: string) {
    return this.instances.get(ownerId)?.bones.get(nodeName) ?? 0;
  }
  getMat4Ptr(place: number) {
    // A view and not a copy. Addresses count bytes and `HEAPF32` counts floats, so address 64
    // gives floats 16 to 31.
    return place ? this.wasm.HEAPF32.subarray(place >> 2, (place >> 2) + 16) : null;
  }
  deleteAnim(ownerId: number) {
    this.instances.delete(ownerId);
  }

  private animate(ownerId: number, avatar: Avatar, clips: Map<string, AnimationClip>, meshes: Mesh[]) {
    const animator = new Animator(new Sprite3D());
    // Each animation poses a skeleton of its own, so copies of one model don't disturb each other.
    animator.avatar = avatar.clone();
    const layer = new AnimatorControllerLayer('');
    for (const [name, clip] of clips) layer.addState(new AnimatorState(name, clip));
    // Maps keep the order of insertion, so the first clip of the file plays until `playAnim` names
    // another.
    layer.defaultState = layer.states.values().next().value ?? null;
    animator.addControllerLayer(layer);
    animator.play();

    const bones = new Map<string, number>();
    const note = ({ name, children }: Avatar['_rootNode']) => {
      // The matrix is all zeros until the first `updateAnims`.
      bones.set(name, this.write(new Float32Array(16)));
      children.forEach(note);
    };
    note(avatar._rootNode);
    // Room for 24 matrices of 64 bytes, 1536 bytes for each draw part, however few bones it uses.
    const size = BONES_OF_PART * 64;
    const parts = (list: Uint16Array[]) =>
      this.table(list.map(() => [size, this.write(new Uint8Array(size))]));
    // Nested tables of count and address, for meshes, submeshes and parts, as the `AnimRecord`
    // constructor follows them.
    const table = meshes.map(({ _subMeshes: subs }) => [
      subs.length,
      this.table(subs.map(({ _boneIndicesList: lists }) => [lists.length, parts(lists)])),
    ]);
    // The second word holds two 16-bit fields, low half first: the end flag is 0 and `_enable` is
    // 1.
    const record = new AnimRecord(
      this.wasm,
      this.write(Uint32Array.of(0, 1 << 16, meshes.length, this.table(table))),
    );
    this.instances.set(ownerId, { animator, record, meshes, bones });
    return record;
  }

  private writeBones(animator: Animator, mesh: Mesh, list: Uint16Array, target: Float32Array) {
    const matrix: Mat4 = new Float32Array(16);
    // A slot leads through `_bindPoseIndices` to the bone, whose world matrix is multiplied by its
    // inverse bind pose. The target holds 24 matrices, so a longer list would throw.
    list.forEach((used, slot) => {
      const bone = mesh._bindPoseIndices[used];
      const node = animator.findNode(mesh._boneNames[bone])!;
      matrix4x4MultiplyFFF(node.getWorldMatrix(), mesh._inverseBindPoses[bone], matrix);
      target.set(matrix, slot * 16);
    });
  }

  /** The numbers of a mesh record; what they point at is in the memory. */
  private writeMesh(mesh: Mesh): number[] {
    const attributes = mesh._vertexBuffers[0]?.declaration.elements.map(({ name }) => name) ?? [];
    // The reverse of `vertexFlagNames`: codes 1, 2, 5 and 6 add up to 0x6521. Adding instead of
    // using `|` keeps the sum positive with eight attributes.
    const flag = attributes.reduce((sum, name, i) => sum + Model.vertexFlag.indexOf(name) * 16 ** i, 0);
    const subs = mesh._subMeshes.map(sub => [
      sub._indexStart,
      sub._indexCount,
      sub._drawCnt,
      this.write(sub._subIndexBufferStart),
      this.write(sub._subIndexBufferCount),
    ]);
    // The second word packs two counts: one vertex buffer and one submesh give 65537. The third is
    // the size of the indices in bytes, two for each.
    return [
      flag,
      mesh._vertexBuffers.length + subs.length * 2 ** 16,
      mesh._indices.length * 2,
      this.write(mesh._indices),
      this.table(mesh._vertexBuffers.map(({ data }) => [data.length, this.write(data)])),
      this.table(subs),
    ];
  }

  private table(rows: number[][]) {
    return this.write(new Uint32Array(rows.flat()));
  }

  private writeText(text: string) {
    const address = this.write(new Uint8Array(text.length + 1));
    this.wasm.writeAscii(address, text);
    return address;
  }

  private write(data: Uint8Array | Uint16Array | Uint32Array | Float32Array): number {
    const address = this.free;
    // Offset and length are passed on so that a view on part of a larger buffer writes just its
    // own bytes.
    this.wasm.HEAPU8.set(new Uint8Array(data.buffer, data.byteOffset, data.byteLength), address);
    // Rounded up to a multiple of 4, because 32-bit views can only start there: 10 bytes at 16
    // make 28 the next address. Empty data takes no room, so its address may be handed out again.
    this.free = Math.ceil((address + data.byteLength) / 4) * 4;
    return address;
  }
}
