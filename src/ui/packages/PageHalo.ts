import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import { alike } from './parts';
import { frame, unseen } from './places';

const element = { y: 104, w: 64, h: 64 } as const;

export const PageHalo = definePackage('PageHalo', 'o7bv2x2v', {
  /** The elements of a troop and which beats which, with the halos that they give. */
  HaloTips: {
    size: [720, 900],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['troopAN', 'loader', { ...element, x: 592, skin: 'dark' }],
      ['troopGUANG', 'loader', { ...element, x: 450, skin: 'light' }],
      ['troopHUO', 'loader', { ...element, x: 176, skin: 'fire' }],
      ['troopMU', 'loader', { ...element, x: 288, skin: 'wood' }],
      ['troopSHUI', 'loader', { ...element, x: 64, skin: 'water' }],
      ['tanhao', 'shape', { x: 40, y: 196, w: 30, h: 30, skin: 'tip' }],
      ...alike('shape', ['jiantou0', 'jiantou1'], { x: 136, y: 120, w: 32, h: 32, skin: 'arrow' }, [112, 0]),
      ['jiantou2', 'shape', { x: 522, y: 120, w: 32, h: 32, skin: 'arrowLeft' }],
      ['jiantou3', 'shape', { x: 552, y: 120, w: 32, h: 32, skin: 'arrow' }],
      ...alike('shape', ['jiantou4', 'n0'], unseen),
      ['tanhao_des', 'rich', { x: 80, y: 180, w: 600, h: 62, skin: 'soft', wrap: true, valign: 'middle' }],
      ['list', 'list', { x: 30, y: 254, right: 30, bottom: 28, item: 'PageHalo/HaloItemCombine', gap: 10 }],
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
      ['require', 'rich', { x: 116, y: 16, w: 530, h: 30, skin: 'heading', size: 20, wrap: true }],
      ['effect', 'rich', { x: 116, y: 56, w: 530, h: 30, wrap: true }],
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
