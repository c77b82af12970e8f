import type { JsonObject } from '../../src/engine_ext/scene/kinds';
import type { TextureParams } from '../../src/engine_ext/scene/texture2D';

/** A picture of a material. It is not repeated beyond its edges. */
export const texture = (name: string, path: string, params?: TextureParams): JsonObject => ({
  name,
  path,
  propertyParams: { wrapModeU: 1, wrapModeV: 1, ...params },
});

/** Shows a picture as it is: the light is painted into it. */
export const unlit = (path: string): JsonObject => ({
  props: { type: 'Unlit', textures: [texture('albedoTexture', path)] },
});

/** Shows colours of a palette. They lie side by side, so a smoothed picture would mix them where a shape is small. */
export const inPalette = (path: string): JsonObject => ({
  props: { type: 'Unlit', textures: [texture('albedoTexture', path, { filterMode: 0 })] },
});
