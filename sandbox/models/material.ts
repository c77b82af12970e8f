import type { JsonObject } from '../../src/engine_ext/scene/kinds';

/** A picture of a material. It is not repeated beyond its edges. */
export const texture = (name: string, path: string): JsonObject => ({
  name,
  path,
  propertyParams: { wrapModeU: 1, wrapModeV: 1 },
});

/** Shows a picture as it is: the light is painted into it. */
export const unlit = (path: string): JsonObject => ({
  props: { type: 'Unlit', textures: [texture('albedoTexture', path)] },
});
