import { definePackage } from '../../platform/kit/package';

export const PageDragon = definePackage('PageDragon', 'hwwa4kdx', {
  /** An attribute as it was, and as it is now. */
  UpStarAttrItem: {
    size: [600, 46],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['arrow', 'shape', { x: 390, y: 9, w: 28, h: 28, skin: 'arrow' }],
      ['attrName', 'text', { x: 20, y: 0, w: 200, h: 46, skin: 'soft' }],
      ['lastValue', 'text', { x: 226, y: 0, w: 150, h: 46, align: 'right' }],
      ['curValue', 'text', { x: 440, y: 0, w: 150, h: 46, skin: 'good' }],
    ],
  },
  UpStarTips: {
    size: [300, 50],
    opaque: false,
    children: [
      ['arrow', 'shape', { x: 0, y: 9, w: 32, h: 32, skin: 'arrowUp' }],
      ['star', 'text', { x: 44, y: 0, w: 256, h: 50, skin: 'starText', size: 28 }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageDragon: typeof PageDragon;
  }
}
