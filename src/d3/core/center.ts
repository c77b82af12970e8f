import { fights } from '../../core/fights';
import type { Scene3D } from '../../engine_ext/scene/scene3D';
import type { DisplayNode } from '../../platform/node';
import type { IFight } from '../types';

/**
 * What the 3D side and the fights of the client share: the layers that `D3Engine` builds, and where the camera
 * stands. The fights' own `GameCenter` goes on from here.
 */
export const center = {
  /** A hidden scene in which 3D objects wait to be used again. */
  layerPool: null as Scene3D | null,
  /** The same for 2D pieces. */
  layerPool2D: null as DisplayNode | null,

  // from back to front
  layerHUDLow: null as DisplayNode | null,
  layerGame: null as DisplayNode | null,
  layerHUDTop: null as DisplayNode | null,
  layerOperation: null as DisplayNode | null,
  layerGuide: null as DisplayNode | null,
  layerBigSkill: null as DisplayNode | null,

  /** The fight on screen. The fights enter it in `fights.center`. */
  get displayFight(): IFight | null {
    return (fights.center?.displayFight as IFight | null | undefined) ?? null;
  },

  /** The camera's height over the point that it looks at, and its distance behind it. */
  cameraOffsetY: 53,
  cameraOffsetZ: 61,
};
