/*
 * Lays out a gift page and gives the package its type under the name PageQQGame. A picture with a
 * rim stands above a row of icons, and a virtual list below repeats GiftRow for the gifts. The
 * code that fills the page sets each row's c1 controller, and the gears then dim, hide or reveal
 * the row's parts. PageNewActivity is imported for its effect alone, because iconList names its
 * item by string and a string loads nothing.
 */
import { definePackage } from '../../platform/kit/package';
import './CommonCom';
import './PageNewActivity';
import { titled, vista } from './parts';
import { itemRow } from './places';

/**
 * Pages of c1 count from 0. Page 0 fades the button to 0.4, page 1 has no gear and so shows the
 * row as laid out, and page 2 swaps the button for the tick. Both share a middle: 692 - 16 - 170 /
 * 2 = 591 and 692 - 70 - 62 / 2 = 591, so moving one means moving the other.
 */
export const PageQQGame = definePackage('PageQQGame', 'qqgame01', {
  /** Gifts of a platform. */
  QQGamePageCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      vista('welfare'),
      ['bg', 'loader', { x: 14, y: 104, w: 692, h: 260, fit: 'cover', skin: 'card' }],
      ['rim', 'shape', { x: 12, y: 102, w: 696, h: 264, skin: 'rim' }],
      ['iconList', 'list', { x: 14, y: 378, w: 692, h: 132, item: 'PageNewActivity/iconItem', flow: 'right', gap: 8 }],
      ['bodyList', 'list', { x: 14, y: 520, w: 692, bottom: 14, item: 'PageQQGame/GiftRow', gap: 8, virtual: true }],
    ],
  },
  GiftRow: {
    size: [692, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['list', 'list', { x: 24, y: 54, w: 440, h: 106, ...itemRow }],
      ['button', 'PageQQGame/GiftButton', { right: 16, bottom: 24 }],
      ['tip_0', 'rich', { x: 20, y: 8, w: 440, h: 40 }],
      ['tip_1', 'text', { right: 16, y: 30, w: 170, h: 40, skin: 'gold', align: 'center' }],
      ['got', 'shape', { right: 70, bottom: 26, w: 62, h: 62, skin: 'tick', visible: false }],
    ],
    controllers: [['c1', 'open', 'ready', 'claimed']],
    gears: [
      { on: 'c1', page: 0, child: 'button', set: { alpha: 0.4 } },
      { on: 'c1', page: 2, child: 'list', set: { alpha: 0.5 } },
      { on: 'c1', page: 2, child: 'button', set: { visible: false } },
      { on: 'c1', page: 2, child: 'got', set: { visible: true } },
    ],
  },
  GiftButton: { kind: 'button', size: [170, 66], children: titled('bg', 'n2') },
});

/**
 * The path must lead to the same module as the import above, or the interface would not merge with
 * the kit's own Packages.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageQQGame: typeof PageQQGame;
  }
}
