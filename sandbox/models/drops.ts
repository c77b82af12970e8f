/*
 * Shapes drops from turned profiles and balls, then makes each list of parts into four files:
 * mesh, material, texture and scene. meshOf bakes light into the choice of palette colour, and the
 * files find each other by paths made from the drop's name.
 */
import { writeMesh } from '../../src/engine_ext/model/write';
import type { JsonObject } from '../../src/engine_ext/scene/kinds';
import { meshOf } from './body';
import { inPalette } from './material';
import { Palette } from './palette';
import type { Part, Point } from './shapes';

// What monsters leave on the ground.

const bone = 'Root';

/**
 * The profile is 0.3 high, so coins placed 0.3 apart in height lie on one another without a gap.
 */
const coin = (at: Point): Part => ({
  lathe: [
    [0, 0],
    [0.9, 0],
    [1, 0.15],
    [0.9, 0.3],
    [0.65, 0.3],
    [0, 0.24],
  ],
  at,
  color: '#ffd23c',
  glow: 0.4,
  bone,
});

/**
 * Size scales the profile but not the place: at 0.6 the widest ring is 0.42 out and the tip 1.5
 * up.
 */
const crystal = (at: Point, size: number): Part => ({
  lathe: [
    [0, 0],
    [0.7 * size, 1.1 * size],
    [0.6 * size, 1.6 * size],
    [0, 2.5 * size],
  ],
  at,
  color: '#6fd8ff',
  glow: 0.5,
  bone,
});

const chest = (wood: string, metal: string): Part[] => [
  {
    lathe: [
      [0, 0],
      [1.4, 0],
      [1.6, 0.7],
      [1.6, 1.4],
      [0, 1.4],
    ],
    at: [0, 0, 0],
    color: wood,
    bone,
  },
  { ball: [1.6, 1, 1.6], at: [0, 1.5, 0], color: wood, bone },
  { ball: [1.75, 0.22, 1.75], at: [0, 1.4, 0], color: metal, glow: 0.3, bone },
  { ball: [0.4, 0.5, 0.25], at: [0, 1.3, 1.7], color: metal, glow: 0.5, bone },
  { ball: [0.3, 0.3, 0.3], at: [0, 2.55, 0], color: metal, glow: 0.5, bone },
];

export const drops: Readonly<Record<string, readonly Part[]>> = {
  DropItem3DGold: [
    coin([0, 0, 0]),
    coin([0.1, 0.3, 0]),
    coin([-0.05, 0.6, 0.1]),
    coin([1.3, 0, 0.8]),
    coin([-1.2, 0, 0.9]),
  ],
  DropItem3DExp: [crystal([0, 0, 0], 1), crystal([0.9, 0, 0.4], 0.6), crystal([-0.8, 0, 0.5], 0.5)],
  DropItem3DBaoXiang1: chest('#b9773f', '#dfe6ee'),
  DropItem3DBaoXiang2: chest('#8a4fd8', '#ffd23c'),
};

export function dropFiles(name: string, parts: readonly Part[]): Record<string, Uint8Array | JsonObject> {
  const palette = new Palette();
  // The UVs point into this palette, so the picture must come from the same one. meshOf throws if
  // a part's bone isn't in the skeleton.
  const { vertices, indices } = meshOf(parts, { [bone]: ['', 0, 0, 0] }, palette);
  const [meshPath, material] = [`Assets/Modelanimation/${name}.lm`, `Assets/Materials/${name}.lmat`];
  const thing = { type: 'MeshSprite3D', props: { name: 'thing', meshPath, materials: [{ path: material }] } };
  // Normals and bone weights are left out, as the light is already in the colours and the single
  // bone stays at the origin.
  return {
    [meshPath]: writeMesh({ vertices: { POSITION: vertices.POSITION, UV: vertices.UV }, indices }),
    [material]: inPalette(`../Textures/${name}.png`),
    [`Assets/Textures/${name}.png`]: palette.png(),
    [`${name}.lh`]: { data: { type: 'Sprite3D', props: { name }, child: [thing] } },
  };
}
