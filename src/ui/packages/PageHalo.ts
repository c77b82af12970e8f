import { definePackage } from '../../platform/kit/package';
import { alike } from './parts';

const haloLine = { y: 10, h: 34, size: 18 } as const;

export const PageHalo = definePackage('PageHalo', 'o7bv2x2v', {
  /** The elements of a troop in a ring, with the halos that they give. */
  HaloTips: {
    size: [720, 900],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['troopAN', 'loader', { x: 110, y: 60, w: 84, h: 84, skin: 'dark' }],
      ['troopGUANG', 'loader', { x: 526, y: 60, w: 84, h: 84, skin: 'light' }],
      ['troopHUO', 'loader', { x: 318, y: 40, w: 84, h: 84, skin: 'fire' }],
      ['troopMU', 'loader', { x: 214, y: 210, w: 84, h: 84, skin: 'wood' }],
      ['troopSHUI', 'loader', { x: 422, y: 210, w: 84, h: 84, skin: 'water' }],
      ['tanhao', 'shape', { x: 40, y: 318, w: 30, h: 30, skin: 'tip' }],
      ['jiantou0', 'shape', { x: 218, y: 76, w: 32, h: 32, skin: 'arrowLeft' }],
      ['jiantou1', 'shape', { x: 470, y: 76, w: 32, h: 32, skin: 'arrow' }],
      ['jiantou2', 'shape', { x: 268, y: 152, w: 32, h: 32, skin: 'arrowDown' }],
      ['jiantou3', 'shape', { x: 344, y: 236, w: 32, h: 32, skin: 'arrow' }],
      ['jiantou4', 'shape', { x: 420, y: 152, w: 32, h: 32, skin: 'arrowUp' }],
      ['tanhao_des', 'rich', { x: 80, y: 312, w: 600, h: 44, skin: 'soft' }],
      ['list', 'list', { x: 20, y: 370, right: 20, bottom: 24, item: 'PageHalo/HaloItemCombine', gap: 10, virtual: true }],
      ['n0', 'shape', { x: 20, y: 360, right: 20, h: 2, skin: 'line' }],
    ],
  },
  HaloItemCombine: {
    size: [680, 120],
    children: [
      ['item1', 'PageHalo/HaloItem1', { x: 0, y: 0 }],
      ['item2', 'PageHalo/HaloItem2', { x: 0, y: 0, visible: false }],
    ],
  },
  HaloItem1: {
    size: [680, 120],
    children: [
      ['n16', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'PageHalo/HaloIcon', { x: 16, y: 12 }],
      ['topBgLine1', 'shape', { x: 126, y: 58, right: 16, h: 2, skin: 'line' }],
      ['require', 'rich', { x: 126, y: 12, w: 540, h: 42, skin: 'heading', size: 20 }],
      ['effect', 'rich', { x: 126, y: 64, w: 540, h: 48 }],
    ],
  },
  HaloItem2: {
    size: [680, 200],
    children: [
      ['n16', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'PageHalo/HaloIcon', { x: 16, y: 52 }],
      ['topBgLine1', 'shape', { x: 290, y: 12, w: 2, h: 176, skin: 'line' }],
      ['require', 'text', { x: 126, y: 4, w: 160, h: 4, visible: false }],
      ...alike('rich', ['requireA1', 'requireA2', 'requireA3', 'requireA4', 'requireA5'], { ...haloLine, x: 126, w: 160, skin: 'heading' }, [0, 36]),
      ...alike('rich', ['effectA1', 'effectA2', 'effectA3', 'effectA4', 'effectA5'], { ...haloLine, x: 304, w: 360 }, [0, 36]),
    ],
  },
  HaloIcon: { size: [96, 96], children: [['fg', 'loader', { fill: true, skin: 'portrait' }]] },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageHalo: typeof PageHalo;
  }
}
