import { AnimationClip } from '../animator/animationClip';
import { Avatar } from '../animator/avatar';
import type { JsonObject } from '../scene/kinds';
import { type FindTexture, readMaterial } from '../scene/materialReader';
import type { Material3D } from '../scene/render';
import { Resource } from '../scene/resource';
import { FormatBuffer } from './formatBuffer';
import { Mesh } from './mesh';

/** What a model holds for one skinned sprite, by the sprite's name. */
export interface SkinMesh {
  _mesh: Mesh | null;
  /** Descriptions in file order, until the materials are made of them. */
  _matsjson: JsonObject[];
  _materials: Material3D[];
}

export const MODEL_HEADER = 12;
export const Section = { skinMesh: 1, animation: 2 } as const;
export const SkinMeshPart = { material: 1, mesh: 2 } as const;
export const AnimationEntry = { avatar: 3, clip: 4 } as const;

/** Names of the attributes by the code that the data module packs four bits each. */
const VERTEX_FLAGS = [
  '',
  'POSITION',
  'UV',
  'BLENDWEIGHT',
  'BLENDINDICES',
  'NORMAL',
  'UV1',
  'COLOR',
  'TANGENT',
];

/** A fighter in one file: meshes with their materials, the skeleton and its clips. */
export class Model extends Resource {
  static readonly vertexFlag: readonly string[] = VERTEX_FLAGS;

  _skinMeshs = new Map<string, SkinMesh>();
  _avatar: Avatar | null = null;
  readonly _clips = new Map<string, AnimationClip>();
  /** The file's first clip, which a layer plays when no other is named. */
  defClipName: string | null = null;

  /** Reads a model file. Throws for one that is cut off or malformed; the materials are not made yet. */
  static _parse(bytes: Uint8Array): Model {
    const model = new Model();
    const file = new FormatBuffer(bytes);
    file.position = Math.min(MODEL_HEADER, bytes.length);
    while (file.bytesLeft > 0) {
      const section = file.RUB();
      if (section === Section.skinMesh) model.readSkinMesh(file);
      else if (section === Section.animation) model.readAnimation(file);
      else break;
    }
    return model;
  }

  /** Makes the materials, once the textures that the descriptions name have loaded. */
  static _parse2(model: Model, findTexture: FindTexture): Model {
    for (const skin of model._skinMeshs.values()) {
      skin._materials = skin._matsjson.map(description => readMaterial(description, findTexture));
      skin._matsjson = [];
    }
    return model;
  }

  protected readSkinMesh(file: FormatBuffer, readMesh: (bytes: Uint8Array) => Mesh | null = Mesh._parse) {
    const skin: SkinMesh = { _mesh: null, _matsjson: [], _materials: [] };
    this._skinMeshs.set(file.readText(), skin);
    for (let parts = file.RU2B(); parts > 0; parts--) {
      const kind = file.RUB();
      if (kind === SkinMeshPart.material) {
        skin._matsjson.push(JSON.parse(file.readCustomString(file.RU4B())));
        continue;
      }
      const body = file.readBlock();
      if (kind !== SkinMeshPart.mesh) continue;
      skin._mesh = readMesh(body);
      if (skin._mesh) skin._mesh.mdl = this;
    }
  }

  private readAnimation(file: FormatBuffer) {
    for (let entries = file.RU2B(); entries > 0; entries--) {
      const kind = file.RUB();
      if (kind === AnimationEntry.avatar) {
        this._avatar = Avatar._parseBin(file.readBlock());
      } else if (kind === AnimationEntry.clip) {
        const name = file.readText();
        this.defClipName ??= name;
        this._clips.set(name, AnimationClip._parse(file.readBlock(), true));
      } else {
        return;
      }
    }
  }

  protected override _disposeResource() {
    for (const { _materials, _mesh } of this._skinMeshs.values()) {
      for (const material of _materials) material.destroy();
      _mesh?.destroy();
    }
    this._skinMeshs.clear();
    this._avatar?.destroy();
    for (const clip of this._clips.values()) clip.destroy();
    this._clips.clear();
    this.defClipName = null;
  }
}
