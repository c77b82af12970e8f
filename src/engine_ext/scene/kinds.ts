import type { Material3D } from './render';
import type { CountedResource } from './resource';
import type { Sprite3D } from './sprite3D';
import type { Texture2D } from './texture2D';

export type Json = null | boolean | number | string | Json[] | { [key: string]: Json };
export type JsonObject = { [key: string]: Json };

export const objectIn = (value: Json | undefined): JsonObject | null =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? value : null;

export const objectsIn = (value: Json | undefined): JsonObject[] =>
  Array.isArray(value) ? value.map(objectIn).filter(item => item !== null) : [];

/** A loaded resource of the wanted kind at the address that a file names; none when it is missing or failed. */
export type FindResource = <T>(
  url: Json | undefined,
  kind: abstract new (...args: never[]) => T,
) => (T & CountedResource) | undefined;

export interface ParseContext {
  find: FindResource;
  /** The file holds a scene, shown as it is; a prefab is only a pattern, and its clones are shown. */
  isScene: boolean;
}

/**
 * The sprites that a hierarchy file can hold, by the `type` of its nodes. `_parse` fills a new sprite from
 * the node's `props`. Whoever adds a kind of sprite enters it here.
 */
export const spriteKinds = new Map<string, new () => Sprite3D>();

/** A material that can be made from a description, as model files and material files hold it. */
export type ReadableMaterial = Material3D & {
  /** `textures` holds what has loaded of the description's textures, by their `name`. */
  _parse(props: JsonObject, textures: ReadonlyMap<string, Texture2D>): void;
};

/** The materials by the `type` in their description: "BLINNPHONG", "Unlit" and so on. */
export const materialKinds = new Map<string, new () => ReadableMaterial>();
