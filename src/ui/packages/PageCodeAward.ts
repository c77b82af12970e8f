/*
 * Lays out a page on which a code is typed in, with a picture above and a button below.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';

/**
 * The input has its painted field as a separate shape: n2 runs from 80 to 612, and CodeIpt lies on
 * it from 100 to 592, both 70 high at y 370. Move the two together.
 */
export const PageCodeAward = definePackage('PageCodeAward', '5bsvg409', {
  Main: {
    size: [692, 920],
    children: [
      ['AdPicture', 'loader', { x: 0, y: 0, w: 692, h: 240, fit: 'cover', skin: 'card' }],
      ['GainBtn', 'AppPreload/Button', { center: 'x', y: 480, w: 306, h: 68 }],
      ['TipText', 'rich', { x: 46, y: 280, w: 600, h: 60, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['n2', 'shape', { x: 80, y: 370, right: 80, h: 70, skin: 'input' }],
      ['CodeIpt', 'input', { x: 100, y: 370, w: 492, h: 70, size: 26, align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageCodeAward: typeof PageCodeAward;
  }
}
