import { definePackage } from '../../platform/kit/package';
import { attributeRise } from './parts';

export const PageDragon = definePackage('PageDragon', 'hwwa4kdx', {
  UpStarAttrItem: attributeRise,
  UpStarTips: {
    size: [300, 50],
    opaque: false,
    children: [
      ['arrow', 'shape', { x: 0, y: 9, w: 32, h: 32, skin: 'arrowUp' }],
      ['star', 'text', { x: 44, y: 0, w: 256, h: 50, skin: 'starText', size: 28 }],
    ],
  },
});
