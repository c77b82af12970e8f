import { definePackage } from '../../platform/kit/package';
import './AppPreload';

export const PageCodeAward = definePackage('PageCodeAward', '5bsvg409', {
  Main: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['AdPicture', 'loader', { x: 14, y: 104, w: 692, h: 340, fit: 'cover', skin: 'card' }],
      ['GainBtn', 'AppPreload/Button', { center: 'x', y: 640, w: 306, h: 68 }],
      ['TipText', 'rich', { x: 60, y: 470, w: 600, h: 60, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['n2', 'shape', { x: 80, y: 546, right: 80, h: 70, skin: 'input' }],
      ['CodeIpt', 'input', { x: 100, y: 546, w: 520, h: 70, size: 26, align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageCodeAward: typeof PageCodeAward;
  }
}
