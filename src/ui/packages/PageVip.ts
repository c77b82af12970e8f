import { definePackage } from '../../platform/kit/package';
import './CommonCom';
import { itemRow, redPoint } from './places';

export const PageVip = definePackage('PageVip', 'cju6cylr', {
  /** A gift pack on offer. */
  body: {
    size: [690, 190],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['list', 'list', { x: 20, y: 66, w: 470, h: 110, ...itemRow, gap: 10 }],
      ['button', 'PageVip/GiftButton', { right: 16, bottom: 30 }],
      ['got', 'shape', { right: 60, bottom: 36, w: 64, h: 64, skin: 'tick', visible: false }],
      ['tip', 'rich', { x: 20, y: 14, w: 640, h: 42, skin: 'name' }],
    ],
    controllers: [['c1', 'open', 'bought']],
    gears: [
      { on: 'c1', page: 1, child: 'button', set: { visible: false } },
      { on: 'c1', page: 1, child: 'got', set: { visible: true } },
    ],
  },
  GiftButton: {
    kind: 'button',
    size: [170, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'text', { fill: true, skin: 'buttonText', size: 22, align: 'center' }],
      ['redPoint', 'shape', redPoint],
    ],
  },
  VipTextItem: {
    size: [640, 44],
    children: [
      ['n0', 'shape', { x: 8, y: 16, w: 12, h: 12, skin: 'grip' }],
      ['n4', 'shape', { x: 0, y: 42, right: 0, h: 2, skin: 'line' }],
      ['n2', 'rich', { x: 32, y: 0, w: 600, h: 42 }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageVip: typeof PageVip;
  }
}
