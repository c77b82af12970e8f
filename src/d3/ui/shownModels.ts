import type { Skin } from '../../data/config/godLookTables';
import type { DisplayNode } from '../../platform/node';
import type { UI3DScene } from './ui3DScene';

// What pages hand over when they ask for a model, and where the models of a group stand.

/** UI message 11 of type 0 carries it as its data. */
export type ShownGod = readonly [
  model: string,
  showPose: number,
  scene: UI3DScene,
  /** Takes the touches that turn the hero. */
  touchSprite: DisplayNode | null | undefined,
  godId: number,
  skin: Skin | null | undefined,
  /** Holds the bar that shows how far the model has loaded. */
  progressParent?: DisplayNode | null,
];

/** The request of UI message 11 for a boss in a scene of a page. */
export interface ShownBoss {
  monsterID: number;
  scene3D: UI3DScene;
  progressBarLayer?: DisplayNode | null;
  /** Filled by whoever shows the boss. */
  scale?: number;
}

export interface ShownGuildBoss {
  monsterID: number;
  scale: number;
  offsetY: number;
  angle_y: number;
}

/** A place in the pantheon: two zeros for an empty one. */
export type PantheonSlot = readonly [godId: number, skinId: number];

/** A hero of a ranking. */
export type RankedGod = readonly [godId: number, skin?: Skin | null];

/** A hero's place in a group: y is what it stands above its usual height. */
export interface Stand {
  x: number;
  y: number;
  z: number;
  scale: number;
}

const stands = (...rows: (readonly [x: number, y: number, z: number, scale: number])[]): Stand[] =>
  rows.map(([x, y, z, scale]) => ({ x, y, z, scale }));

export const pantheonStands = stands(
  [-4.7, 0.1, -10, 0.36],
  [-2.7, -0.2, -5, 0.5],
  [-0.2, -0.5, 0, 0.65],
  [2.5, -0.2, -5, 0.5],
  [4.7, 0.1, -10, 0.36],
);

export const newServerRankStands = stands([0, -0.5, 10, 0.75], [-3.8, -0.4, 0, 0.55], [3.8, -0.5, 0, 0.55]);

export const statueStands = stands(
  [0, 2.2, -15, 0.55],
  [-2.8, -1.2, 0, 0.55],
  [2.6, -1.2, 0, 0.55],
  [-3.5, -8.1, -10, 0.55],
  [0, -8.6, 0, 0.55],
  [3.5, -8.1, -10, 0.55],
);

/** The right edges of the pantheon's places, in design units. */
const pantheonEdges = [100, 240, 460, 580, 720];

/** The place of the pantheon at an x of the design area, -1 for none. */
export const pantheonSlotAt = (x: number): number =>
  x < 0 ? -1 : pantheonEdges.findIndex(edge => x <= edge);
