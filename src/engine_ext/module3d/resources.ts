/*
 * Gives the module's parsed data the shape of the scripts' meshes, models, avatars and clips. The
 * bytes go to the module together with an id, and meshes and clips are filled from the records
 * that come back. What the base classes keep is copied out of the module's memory, while the
 * buffer getters of a mesh look into it directly. The id is the link for later calls: animations
 * are created by it, and disposing of a resource deletes the module's data under it.
 */
import { AnimationClip } from '../animator/animationClip';
import { Avatar } from '../animator/avatar';
import { FormatBuffer } from '../model/formatBuffer';
import { Mesh } from '../model/mesh';
import { MODEL_HEADER, Model, Section } from '../model/model';
import { VertexMesh } from '../model/vertexMesh';
import type { DataModule } from './dataModule';
import type { ClipRecord, MeshRecord } from './records';

/** Bones that one draw part can have: each gets a row of as many in the mesh-wide numbering. */
export const BONES_OF_PART = 24;

/** The attribute names of a record's flag, lowest code first. */
export function vertexFlagNames(flag: number): string[] {
  const names: string[] = [];
  // `>>> 0` and `>>>=` keep the number unsigned, so a flag with the top bit set still runs down to
  // 0. 0x6521 yields the codes 1, 2, 5 and 6 in this order.
  for (let rest = flag >>> 0; rest; rest >>>= 4) names.push(Model.vertexFlag[rest & 15]);
  return names;
}

/** A mesh whose numbers lie in the module's memory. */
export class ModuleMesh extends Mesh {
  /**
   * While it is null the buffer getters fall back on the base class.
   */
  cbMesh: MeshRecord | null = null;

  static _parseBytes(module: DataModule, bytes: Uint8Array): ModuleMesh {
    const mesh = new ModuleMesh();
    // The mesh's own id goes along, so that `createAvatarAnim` can name the mesh later.
    mesh.fill(module.parseMesh(bytes, bytes.length, mesh.id));
    return mesh;
  }

  static of(record: MeshRecord): ModuleMesh {
    const mesh = new ModuleMesh();
    mesh.fill(record);
    return mesh;
  }

  override get vbBuf() {
    const { cbMesh } = this;
    // Looks the view up at each access, because growing memory detaches old ones. It covers the
    // first vertex buffer.
    return cbMesh ? cbMesh.module.current(cbMesh.vbBufArr[0]) : super.vbBuf;
  }
  override get ibBuf() {
    return this.cbMesh ? this.cbMesh.module.current(this.cbMesh.ibBuf) : super.ibBuf;
  }

  /**
   * Copies a record into the fields of the base class. All vertex buffers share the one
   * declaration made from the flag.
   */
  private fill(record: MeshRecord) {
    this.cbMesh = record;
    const flag = vertexFlagNames(record.vertexFlag).join(',');
    const declaration = VertexMesh.getVertexDeclaration(flag, false);
    for (const view of record.vbBufArr) {
      // `slice` comes first because `buffer` of the view itself would be the module's whole
      // memory. The copy also outlives any growth.
      const data = new Uint8Array(view.slice().buffer as ArrayBuffer);
      this.addVertexBuffer({ declaration, vertexCount: data.length / declaration.stride, data });
    }
    this._indices = record.ibBuf.slice();
    // Counts on across submeshes. With two parts in the first and one in the second, the rows
    // start at 0, 24 and 48, which is where `ModuleSkin` puts the matrices of these parts.
    let part = 0;
    for (const { ibStart, ibCount, poseIdxCnt, ibStartArr, ibCntArr } of record.subMeshArr) {
      const rows = Array.from({ length: poseIdxCnt }, () => part++ * BONES_OF_PART);
      this._subMeshes.push({
        _indexStart: ibStart,
        _indexCount: ibCount,
        _subIndexBufferStart: ibStartArr,
        _subIndexBufferCount: ibCntArr,
        _boneIndicesList: rows.map(row =>
          Uint16Array.from({ length: BONES_OF_PART }, (_, slot) => row + slot),
        ),
        _drawCnt: poseIdxCnt,
      });
    }
  }
}

/** A model of which the module keeps skeleton and clips, under the id of the file's name. */
export class ModuleModel extends Model {
  /**
   * Static, so the ids hold for all modules together, and a name keeps its id even after its model
   * is destroyed.
   */
  private static readonly _urlToId = new Map<string, number>();
  private static _idSeed = 0;

  private constructor(
    private readonly module: DataModule,
    readonly mdlId: number,
  ) {
    super();
  }

  /** The id of the address's model; every version of it in any folder has the same. */
  static makeUrlToId(url: string): number {
    const name = _cutUrl(url);
    const known = ModuleModel._urlToId.get(name);
    if (known !== undefined) return known;
    // Raised before use, so the first id is 1.
    ModuleModel._urlToId.set(name, ++ModuleModel._idSeed);
    return ModuleModel._idSeed;
  }

  static getId(url: string): number | undefined {
    return ModuleModel._urlToId.get(_cutUrl(url));
  }

  /**
   * The module reads the whole file, and the scripts then read just the skin meshes from the same
   * bytes. The model's `_avatar` therefore stays null.
   */
  static _parseBytes(module: DataModule, mdlId: number, bytes: Uint8Array): ModuleModel {
    const model = new ModuleModel(module, mdlId);
    const records = module.parseMdl(bytes, bytes.length, mdlId);
    const file = new FormatBuffer(bytes);
    // Keeps the position inside a file that is shorter than the header, so the loop then doesn't
    // start.
    file.position = Math.min(MODEL_HEADER, bytes.length);
    // Ends at the first section of another kind, so skin meshes are taken only from the front of
    // the file.
    while (file.bytesLeft > 0 && file.RUB() === Section.skinMesh) model.readSkinMesh(file, () => null);
    // Records and skins are matched by their order in the file. A skin without a record keeps the
    // mesh that the scripts have read.
    [...model._skinMeshs.values()].forEach((skin, i) => {
      if (!records[i]) return;
      skin._mesh = ModuleMesh.of(records[i]);
      skin._mesh.mdl = model;
    });
    return model;
  }

  protected override _disposeResource() {
    super._disposeResource();
    this.module.deleteMdl(this.mdlId);
  }
}

/** File name without folder, ending and version. */
function _cutUrl(url: string): string {
  // `res/da/Assets/M_a-0123456789.mdl` becomes `M_a`. The ending is cut only behind a slash, and
  // only the last dash counts: `a-b-1` becomes `a-b`.
  const slash = url.lastIndexOf('/');
  const name = slash >= 0 ? url.slice(slash + 1).replace('.mdl', '') : url;
  return name.includes('-') ? name.slice(0, name.lastIndexOf('-')) : name;
}

export class ModuleAvatar extends Avatar {
  constructor(private readonly module: DataModule) {
    super();
  }

  static _parseBytes(module: DataModule, bytes: Uint8Array): ModuleAvatar {
    const avatar = new ModuleAvatar(module);
    // The nodes stay in the module, and this object carries the id by which it finds them.
    module.parseAvatar(bytes, bytes.length, avatar.id);
    return avatar;
  }

  /** The module keeps the one skeleton for all. */
  override cloneTo(_target: Avatar) {}

  protected override _disposeResource() {
    this.module.deleteAvatar(this.id);
    super._disposeResource();
  }
}

export class ModuleClip extends AnimationClip {
  /**
   * The record as the module left it; its key frames are still views on the module's memory.
   */
  cbClip!: ClipRecord;

  constructor(private readonly module: DataModule) {
    super();
  }

  static _parseBytes(module: DataModule, bytes: Uint8Array): ModuleClip {
    const clip = new ModuleClip(module);
    const record = module.parseClip(bytes, bytes.length, clip.id);
    clip.cbClip = record;
    clip.duration = record.duration;
    clip.islooping = record.looping;
    for (const { owner, paths, props, type, keyFrames } of record.nodes) {
      const track = { name: owner, type, propertyOwner: '', ownerPath: paths, propertys: props };
      // The key frames are copied, so the node stays readable after the memory has grown.
      clip.addNode({ ...track, keyFrames: keyFrames.slice() });
    }
    return clip;
  }

  protected override _disposeResource() {
    this.module.deleteClip(this.id);
    super._disposeResource();
  }
}
