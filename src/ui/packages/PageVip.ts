/*
 * Lays out two full-size pages, one selling products and one showing what each level grants, along
 * with the gift pack lists and windows around them. Both pages spread the shared head array, so a
 * change to the head moves both; its position among the children matters, because later children
 * are drawn over earlier ones and the chest or award picture has to come after the head's card. In
 * the head, the bar sits 3 units inside its track on each side: 340 - 6 = 334 wide and 32 - 6 = 26
 * high. Smaller entries are nested by path or used as list items, and controllers switch between
 * their states.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { listSheet } from './parts';
import { itemRow, redPoint } from './places';

/** The head of both pages: the player's level, and his way to the next. */
const head = [
  ['head', 'shape', { x: 14, y: 104, w: 692, h: 170, skin: 'card' }],
  ['level', 'text', { x: 24, y: 190, w: 120, h: 64, skin: 'big', align: 'center' }],
  ['track', 'shape', { x: 152, y: 208, w: 340, h: 32, skin: 'track' }],
  ['bar', 'loader', { x: 155, y: 211, w: 334, h: 26, skin: 'bar' }],
  ['progress', 'text', { x: 152, y: 208, w: 340, h: 32, skin: 'number', align: 'center' }],
] as const;

/**
 * Sizes here depend on one another. Three Products of 224 with two gaps of 10 fill the 692 of
 * ChargeList exactly. In VipPage, info gets 1280 - 320 - 126 = 834 units of height, the size
 * VipMain is drawn at. Inside VipMain, month covers 341 to 473 above the bottom and black starts
 * at 481, so both can show at once. Page 1 of gift puts bought in the same box where buy stood and
 * takes away the former price with its cross, while price stays. The cross lies at 108 to 111,
 * through the middle of former, which spans 90 to 130.
 */
export const PageVip = definePackage('PageVip', 'cju6cylr', {
  ReczhargePage: {
    size: [720, 1280],
    opaque: false,
    children: [
      ...head,
      ['chest', 'loader', { x: 46, y: 116, w: 76, h: 76 }],
      ['next', 'text', { x: 500, y: 200, w: 80, h: 48, skin: 'heading' }],
      ['need', 'rich', { x: 152, y: 150, w: 380, h: 48, skin: 'name', size: 22 }],
      ['fullLv', 'text', { x: 152, y: 150, w: 380, h: 48, skin: 'name', size: 22 }],
      ['n18', 'AppPreload/Button', { right: 28, y: 126, w: 150, h: 62, skin: 'buttonBlue' }],
      ['n38', 'text', { x: 14, y: 280, w: 692, h: 34, align: 'center' }],
      ['ChargeList', 'list', { x: 14, y: 320, w: 692, bottom: 126, item: 'PageVip/Product', columns: 3, gap: [10, 10], virtual: true }],
      ['blue', 'PageVip/BlueBar', { x: 14, bottom: 126 }],
    ],
    controllers: [['state', 'rising', 'top']],
    gears: [
      { on: 'state', page: 0, child: 'fullLv', set: { visible: false } },
      { on: 'state', page: 1, child: 'need', set: { visible: false } },
    ],
  },
  /** Offers the membership of the game hall. */
  BlueBar: {
    size: [692, 90],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['open', 'AppPreload/Button', { right: 16, center: 'y', w: 200, h: 62 }],
      ['continue', 'AppPreload/Button', { right: 16, center: 'y', w: 200, h: 62 }],
    ],
  },
  Product: {
    size: [224, 310],
    children: [
      ['back', 'shape', { fill: true, skin: 'row' }],
      ['bg', 'loader', { x: 22, y: 30, w: 180, h: 180, skin: 'bare', touchable: false }],
      ['picture', 'loader', { x: 47, y: 50, w: 130, h: 130, touchable: true }],
      ['icon', 'loader', { x: 52, y: 186, w: 38, h: 38 }],
      ['amount', 'text', { x: 96, y: 184, w: 110, h: 42, skin: 'heading' }],
      ['speaker', 'loader', { right: 12, y: 50, w: 48, h: 48 }],
      ['n57', 'rich', { x: 8, y: 4, w: 208, h: 50, skin: 'good', size: 20, align: 'center', valign: 'middle', wrap: true }],
      ['n65', 'shape', { x: 6, y: 50, w: 78, h: 32, skin: 'badge', touchable: false }],
      ['n64', 'text', { x: 6, y: 50, w: 78, h: 32, skin: 'number', align: 'center' }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 14, w: 190, h: 62 }],
    ],
  },
  VipPage: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['mask', 'loader', { x: 14, y: 320, w: 186, bottom: 126, fit: 'cover', skin: 'well' }],
      ...head,
      ['award', 'loader', { x: 46, y: 116, w: 76, h: 76 }],
      ['tip', 'PageVip/NextLevel', { x: 152, y: 146 }],
      ['awardWord', 'loader', { x: 506, y: 198, w: 52, h: 52 }],
      ['btn_pay', 'AppPreload/Button', { right: 28, y: 126, w: 150, h: 62, skin: 'buttonBlue' }],
      ['n33', 'text', { x: 14, y: 280, w: 692, h: 34, align: 'center' }],
      ['textList', 'list', { x: 18, y: 324, w: 178, bottom: 130, item: 'PageVip/Level', gap: 6 }],
      ['info', 'PageVip/VipMain', { x: 208, y: 320, w: 498, bottom: 126 }],
    ],
  },
  NextLevel: {
    size: [330, 52],
    children: [
      ['word1', 'loader', { x: 0, y: 6, w: 40, h: 40 }],
      ['diamond', 'loader', { x: 48, y: 6, w: 40, h: 40 }],
      ['need', 'text', { x: 92, y: 0, w: 96, h: 52, skin: 'heading' }],
      ['word2', 'loader', { x: 190, y: 8, w: 36, h: 36 }],
      ['next', 'text', { x: 238, y: 0, w: 90, h: 52, skin: 'heading' }],
    ],
  },
  Level: {
    size: [178, 92],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['name', 'text', { x: 0, y: 8, w: 178, h: 40, skin: 'name', size: 26, align: 'center' }],
      ['desc', 'text', { x: 6, y: 50, w: 166, h: 32, skin: 'name', size: 18, align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['c1', 'up', 'chosen']],
    gears: [{ on: 'c1', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  /** What a level grants. */
  VipMain: {
    size: [498, 834],
    children: [
      ['back', 'shape', { fill: true, skin: 'row' }],
      ['bg', 'loader', { x: 8, y: 8, w: 482, h: 76, fit: 'cover', skin: 'well' }],
      ['title', 'text', { x: 24, y: 8, w: 450, h: 76, skin: 'title' }],
      ['rights', 'list', { x: 14, y: 94, w: 469, bottom: 341, item: 'PageVip/VipTextItem', gap: 4 }],
      ['black', 'PageVip/BlackCard', { x: 14, bottom: 481 }],
      ['month', 'PageVip/MonthExtras', { x: 14, bottom: 341 }],
      ['well', 'shape', { x: 14, bottom: 14, w: 470, h: 310, skin: 'well' }],
      ['giftLabel', 'text', { x: 28, bottom: 272, w: 440, h: 44, skin: 'heading' }],
      ['gifts', 'list', { x: 28, bottom: 156, w: 442, h: 108, ...itemRow }],
      ['formerLabel', 'text', { x: 28, bottom: 90, w: 90, h: 40, skin: 'soft' }],
      ['former', 'rich', { x: 120, bottom: 90, w: 140, h: 40, skin: 'soft', align: 'center' }],
      ['cross', 'shape', { x: 130, bottom: 108, w: 120, h: 3, skin: 'barRed' }],
      ['priceLabel', 'text', { x: 28, bottom: 38, w: 90, h: 44 }],
      ['price', 'rich', { x: 120, bottom: 38, w: 140, h: 44, skin: 'heading', align: 'center' }],
      ['buy', 'AppPreload/Button', { right: 28, bottom: 42, w: 190, h: 66 }],
      ['bought', 'text', { right: 28, bottom: 42, w: 190, h: 66, skin: 'good', size: 26, align: 'center' }],
    ],
    controllers: [
      ['gift', 'offered', 'bought'],
      ['c1', 'plain', 'black'],
      ['card', 'plain', 'extras'],
    ],
    gears: [
      { on: 'gift', page: 0, child: 'bought', set: { visible: false } },
      { on: 'gift', page: 1, child: ['buy', 'formerLabel', 'former', 'cross'], set: { visible: false } },
      { on: 'c1', page: 0, child: 'black', set: { visible: false } },
      { on: 'card', page: 0, child: 'month', set: { visible: false } },
    ],
  },
  BlackCard: {
    size: [470, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['picture', 'loader', { x: 12, y: 10, w: 76, h: 76 }],
      ['about', 'rich', { x: 100, y: 4, w: 360, h: 88, skin: 'gold', size: 20, valign: 'middle', wrap: true }],
    ],
  },
  MonthExtras: {
    size: [470, 132],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['extras', 'list', { x: 12, y: 12, w: 226, h: 108, ...itemRow }],
      ['n3', 'text', { x: 240, y: 8, w: 222, h: 54, size: 18, align: 'center', valign: 'middle', wrap: true }],
      ['n2', 'PageVip/CardButton', { right: 34, bottom: 10 }],
    ],
  },
  CardButton: {
    kind: 'button',
    size: [170, 56],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['title', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
      ['tick', 'shape', { center: 'both', w: 52, h: 52, skin: 'tick', visible: false }],
    ],
    controllers: [['c1', '0', 'offered', '2', '3', 'active']],
    gears: [
      { on: 'c1', page: 4, child: 'bg', set: { visible: false } },
      { on: 'c1', page: 4, child: 'tick', set: { visible: true } },
    ],
  },
  /** The packs of the week or of the month. */
  GiftPackage: {
    size: [692, 920],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 692, h: 200, fit: 'cover', skin: 'card' }],
      ['time', 'rich', { x: 24, y: 16, w: 400, h: 44, skin: 'name' }],
      ['giftList', 'list', { x: 0, y: 210, w: 692, bottom: 6, item: 'PageVip/body', gap: 8, virtual: true }],
    ],
  },
  GiftPackWindow: {
    size: [720, 780],
    children: [...listSheet('well', 'packs', 'PageVip/TimedPack'), ['none', 'text', { center: 'both', w: 560, h: 60, skin: 'soft', align: 'center' }]],
  },
  TimedPack: {
    size: [644, 200],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['name', 'text', { x: 20, y: 14, w: 390, h: 48, skin: 'heading' }],
      ['time', 'rich', { right: 16, y: 18, w: 210, h: 40, align: 'right' }],
      ['list', 'list', { x: 20, y: 76, w: 420, h: 110, ...itemRow }],
      ['left', 'text', { right: 16, y: 74, w: 176, h: 36, skin: 'soft', align: 'center' }],
      ['button', 'AppPreload/Button', { right: 16, bottom: 18, w: 176, h: 66 }],
    ],
  },
  /** A gift pack on offer. */
  body: {
    size: [690, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['list', 'list', { x: 20, y: 22, w: 460, h: 110, ...itemRow, gap: 10 }],
      ['button', 'PageVip/GiftButton', { right: 16, bottom: 24 }],
      ['got', 'shape', { right: 68, bottom: 24, w: 64, h: 64, skin: 'tick', visible: false }],
      ['tip', 'rich', { right: 6, y: 14, w: 190, h: 40, align: 'center' }],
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
    size: [469, 34],
    children: [
      ['n0', 'shape', { x: 4, y: 4, w: 20, h: 20, skin: 'star' }],
      ['n2', 'rich', { x: 32, y: 0, w: 437, size: 20, wrap: true }],
    ],
  },
});

/**
 * Type information alone, visible throughout the compilation even to files that do not import this
 * one. The package object itself exists at run time only once this module has been evaluated, so a
 * lookup that compiles does not show that the module was loaded. Some import still has to bring it
 * in.
 */
declare module '../../platform/kit/package' {
  // Needs no export keyword, since declarations inside an augmentation belong to the exports of
  // the module they extend. It has to stay an interface with this exact name: another name would
  // declare a separate type, and the members known through Packages would lack this package.
  interface Packages {
    /**
     * The key, the const and the first argument of definePackage are spelled alike, but nothing in
     * this block ties the key to that string. A rename therefore has to touch each of them, along
     * with the 'PageVip/...' paths in the entries above. Declaring the same key elsewhere with a
     * different type is a compile error.
     */
    PageVip: typeof PageVip;
  }
}
