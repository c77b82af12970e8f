import type { AnimRecord, ClipRecord, MeshRecord } from './records';

/**
 * The module that reads models and moves their skeletons outside of the scripts, for a second build of the
 * engine. The client runs without it. An owner is known by the id of the sprite that bears the animator.
 */
export interface DataModule {
  /** One record for each skin mesh, in file order; skeleton and clips stay in the module. */
  parseMdl(bytes: Uint8Array, length: number, mdlId: number): MeshRecord[];
  parseMesh(bytes: Uint8Array, length: number, meshId: number): MeshRecord;
  parseAvatar(bytes: Uint8Array, length: number, avatarId: number): void;
  parseClip(bytes: Uint8Array, length: number, clipId: number): ClipRecord;
  deleteMdl(mdlId: number): void;
  deleteAvatar(avatarId: number): void;
  deleteClip(clipId: number): void;

  /** Animates a shown copy; entry i of the record belongs to the owner's child i. */
  createAnim(ownerId: number, mdlId: number): AnimRecord;
  createAvatarAnim(ownerId: number, avatarId: number, clipId: number, meshIds: readonly number[]): AnimRecord;
  playAnim(ownerId: number, clipName: string): void;
  /** Once a frame, after the animators have written their steps and before anything is drawn. */
  updateAnims(frame: number): void;
  /** Where a bone's matrix lies, 0 when there is no such bone. */
  getWorldMat(ownerId: number, nodeName: string): number;
  getMat4Ptr(place: number): Float32Array | null;
  deleteAnim(ownerId: number): void;
}
