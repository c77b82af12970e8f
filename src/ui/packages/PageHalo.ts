/*
 * Lays out a tips dialog that pairs a small diagram of the elements with a list of halos. The
 * diagram has fixed places at the top and the list takes the height that is left. Each list entry
 * holds a short and a long form at the same place.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import { alike } from './parts';
import { frame, unseen } from './places';

const element = { w: 56, h: 56 } as const;
/**
 * The centre pivot keeps a turned arrow in its own box. jiantou3 at x 525 is turned by 180
 * degrees; about its corner it would land at 477 to 525 and run into the light icon, which ends at
 * 506.
 */
const arrow = { w: 48, h: 38, text: '→', skin: 'heading', size: 30, align: 'center', pivot: [0.5, 0.5] } as const;

/**
 * The arrows run from water to fire, to wood and back to water, and both ways between light and
 * dark. No controller switches item1 and item2, so showing item2 means hiding item1 and making
 * room for 236 instead of 120. The lines of HaloItem2 start at 52 and step by 35, so the fifth
 * ends at 226.
 */
export const PageHalo = definePackage('PageHalo', 'o7bv2x2v', {
  /** The elements of a troop and which beats which, with the halos that they give. */
  HaloTips: {
    size: [720, 900],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['troopAN', 'loader', { ...element, x: 592, y: 120, skin: 'dark' }],
      ['troopGUANG', 'loader', { ...element, x: 450, y: 120, skin: 'light' }],
      ['troopHUO', 'loader', { ...element, x: 200, y: 92, skin: 'fire' }],
      ['troopMU', 'loader', { ...element, x: 324, y: 144, skin: 'wood' }],
      ['troopSHUI', 'loader', { ...element, x: 76, y: 144, skin: 'water' }],
      ['tanhao', 'shape', { x: 40, y: 224, w: 30, h: 30, skin: 'tip' }],
      ['jiantou0', 'text', { ...arrow, x: 140, y: 121, rotation: -30 }],
      ['jiantou1', 'text', { ...arrow, x: 268, y: 121, rotation: 30 }],
      ['jiantou2', 'text', { ...arrow, x: 525, y: 110 }],
      ['jiantou3', 'text', { ...arrow, x: 525, y: 149, rotation: 180 }],
      ['jiantou4', 'text', { ...arrow, x: 204, y: 155, rotation: 180 }],
      ['n0', 'shape', unseen],
      ['tanhao_des', 'rich', { x: 80, y: 208, w: 600, h: 62, skin: 'soft', wrap: true, valign: 'middle' }],
      ['list', 'list', { x: 30, y: 280, right: 30, bottom: 28, item: 'PageHalo/HaloItemCombine', gap: 10 }],
    ],
  },
  HaloItemCombine: {
    size: [660, 120],
    children: [
      ['item1', 'PageHalo/HaloItem1', { x: 0, y: 0 }],
      ['item2', 'PageHalo/HaloItem2', { x: 0, y: 0, visible: false }],
    ],
  },
  HaloItem1: {
    size: [660, 120],
    children: [
      ['n16', 'shape', { fill: true, skin: 'well' }],
      ['icon', 'PageHalo/HaloIcon', { x: 14, y: 10 }],
      ['topBgLine1', 'shape', { x: 116, y: 50, right: 14, h: 2, skin: 'line' }],
      ['require', 'rich', { x: 116, y: 16, w: 530, skin: 'heading', size: 20, wrap: true }],
      ['effect', 'rich', { x: 116, y: 56, w: 530, wrap: true }],
    ],
  },
  HaloItem2: {
    size: [660, 236],
    children: [
      ['n16', 'shape', { fill: true, skin: 'well' }],
      ['icon', 'PageHalo/HaloIcon', { x: 14, y: 10 }],
      ['topBgLine1', 'shape', { x: 116, y: 48, right: 14, h: 2, skin: 'line' }],
      ['require', 'rich', { x: 116, y: 12, w: 530, h: 36, skin: 'heading', size: 20 }],
      ...alike('rich', ['requireA1', 'requireA2', 'requireA3', 'requireA4', 'requireA5'], { x: 116, y: 52, w: 530, h: 34, size: 18 }, [0, 35]),
      ...alike('rich', ['effectA1', 'effectA2', 'effectA3', 'effectA4', 'effectA5'], unseen),
    ],
  },
  HaloIcon: { size: [86, 86], children: [['fg', 'loader', { fill: true, skin: 'portrait' }]] },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageHalo: typeof PageHalo;
  }
}
