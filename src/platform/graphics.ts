/** What the game may ask of the graphics card. The browser side fills it; without a screen there is none. */
export const graphics = {
  /** Names of the extensions that it knows, such as those for packed textures. */
  extensions: (): readonly string[] => [],
  /** Translates the shaders of a 3D object before it is first shown. */
  prepare: (_drawn: object): void => {},
};
