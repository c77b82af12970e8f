import { definePackage } from '../../platform/kit/package';
import { banner, bannerTitle } from './places';

export const PageCorps = definePackage('PageCorps', 'qerai36v', {
  /** A strip of the corps' land. */
  BG: { size: [720, 1280], children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'sky' }]] },
  CorpsLvUp: {
    size: [720, 640],
    children: [
      ['n0', 'shape', { x: 0, y: 110, right: 0, bottom: 0, skin: 'panel' }],
      ['kuang', 'loader', banner],
      ['n3', 'text', bannerTitle],
      ['n4', 'list', { x: 48, y: 200, w: 624, h: 340, item: 'PageCorps/corpsAttrItem', gap: 8 }],
      ['n6', 'text', { x: 60, bottom: 30, w: 600, h: 36, skin: 'soft', align: 'center' }],
    ],
  },
  corpsAttrItem: {
    size: [624, 46],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'shape', { x: 400, y: 10, w: 26, h: 26, skin: 'arrow' }],
      ['n2', 'text', { x: 18, y: 0, w: 220, h: 46, skin: 'soft' }],
      ['n3', 'text', { x: 240, y: 0, w: 140, h: 46, align: 'right' }],
      ['n4', 'text', { x: 446, y: 0, w: 160, h: 46, skin: 'good' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageCorps: typeof PageCorps;
  }
}
