import { definePackage } from '../../platform/kit/package';

export const PageDragon = definePackage('PageDragon', 'hwwa4kdx', {
  UpStarAttrItem: {
    children: [
      ['bg', 'image'],
      ['arrow', 'loader'],
      ['attrName', 'text'],
      ['lastValue', 'text'],
      ['curValue', 'text'],
    ],
  },
  UpStarTips: {
    children: [
      ['arrow', 'loader'],
      ['star', 'text'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageDragon: typeof PageDragon;
  }
}
