/*
 * Defines the benefits page as plain layout data: a picture on top and, below it, a virtual list
 * whose item path names the BenefitRow component of the same package.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { itemRow, rowButton } from './places';

/**
 * The list starts at 230, ten below the end of the 220-high picture. In a row the title ends at 16
 * + 170 = 186, so the inner list can begin at 190.
 */
export const PageOnlineBenefits = definePackage('PageOnlineBenefits', 'onlben01', {
  OnlineBenefits: {
    size: [692, 920],
    children: [
      ['nav', 'loader', { x: 0, y: 0, w: 692, h: 220, fit: 'cover', skin: 'card' }],
      ['largeList', 'list', { x: 0, y: 230, w: 692, bottom: 6, item: 'PageOnlineBenefits/BenefitRow', gap: 8, virtual: true }],
    ],
  },
  BenefitRow: {
    size: [692, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 16, y: 0, w: 170, h: 130, skin: 'heading', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 190, y: 12, w: 320, h: 106, ...itemRow }],
      ['button', 'AppPreload/Button', rowButton],
    ],
    transitions: [['tween', { steps: [{ alpha: [0.4, 1], ms: 200 }] }]],
  },
});

/**
 * Merges this package's type into the kit's registry; it adds nothing at run time.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageOnlineBenefits: typeof PageOnlineBenefits;
  }
}
