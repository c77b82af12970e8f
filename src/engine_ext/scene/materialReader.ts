import '../shader/shaderSet';
import { type Json, type JsonObject, materialKinds, objectIn } from './kinds';
import type { Material3D } from './render';
import type { Texture2D } from './texture2D';

export type FindTexture = (url: string) => Texture2D | undefined;

/** An entry of a description's `textures`. */
export interface TextureEntry {
  name: string;
  path: string;
  constructParams?: Json;
  propertyParams?: Json;
}

/** The textures that a material description names, as they stand in it: their paths may be rewritten. */
export function texturesOf(description: JsonObject): TextureEntry[] {
  const { textures } = propsOf(description);
  if (!Array.isArray(textures)) return [];
  return (textures as unknown as TextureEntry[]).filter(
    entry => typeof entry?.path === 'string' && entry.path,
  );
}

/** Makes the material of a description; throws when the description names no kind of material. */
export function readMaterial(description: JsonObject, findTexture: FindTexture): Material3D {
  const props = propsOf(description);
  const Kind = materialKinds.get(String(props.type));
  if (!Kind) throw new Error(`unknown material type "${props.type}"`);
  const textures = new Map<string, Texture2D>();
  for (const { name, path } of texturesOf(description)) {
    const texture = findTexture(path);
    if (texture) textures.set(name, texture);
  }
  const material = new Kind();
  if (typeof props.name === 'string') material.name = props.name;
  material._parse(props, textures);
  return material;
}

function propsOf(description: JsonObject): JsonObject {
  const props = objectIn(description?.props);
  if (!props) throw new Error('a material description has no props');
  return props;
}
