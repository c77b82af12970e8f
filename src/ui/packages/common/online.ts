/*
 * Describes the windows that reward time spent online, and the smaller parts they are built from.
 * Three of them spread the same head first, so that its panel lies behind the rest, then add their
 * own content, button and close corner. A controller names the states of a window, its pages
 * counted from 0, and gears say what changes on which page. The daily window lists for its buttons
 * the pages on which they are hidden: the first shows on page 0, the pair with its captions on 1,
 * and the other two on 2 and 3. A new page must therefore be added to those lists, or buttons that
 * share a place would show together.
 */
import type { Components } from '../../../platform/kit/package';
import { tab } from '../parts';
import { closeCorner, leftButton, oneButton, rightButton } from '../places';

/** A window with a picture at its head, and its title on that. */
const headed = [
  ['back', 'shape', { x: 10, y: 0, right: 10, bottom: 0, skin: 'panel' }],
  ['n0', 'loader', { x: 30, y: 20, right: 30, h: 170, fit: 'cover', skin: 'well' }],
  ['title', 'text', { x: 54, y: 30, w: 460, h: 64, skin: 'big' }],
] as const;
/**
 * Moves the usual close corner inward so that it sits on the head picture, which starts 20 from
 * the top and 30 from the right. The two overrides must follow the spread, or the values of
 * closeCorner would win wherever it sets the same keys.
 */
const close = { ...closeCorner, right: 40, y: 30 } as const;
/**
 * Sits in the lower left of the head picture: it spans y 100 to 176, below the title, which ends
 * at 94, and above the picture's lower edge at 190. The ten-minute style of window and the daily
 * one both use it, so moving it shifts both.
 */
const emblem = { x: 60, y: 100, w: 76, h: 76 } as const;
/**
 * Has no width, only a distance from each side, so in a window 720 wide it spans 60 to 660. It
 * starts 20 below the head picture and ends at y 480; the texts under it start at 490 in the daily
 * window and at 496 in the gift window, which leaves little room for a taller well.
 */
const well = { x: 60, y: 210, right: 60, h: 270, skin: 'well' } as const;
/**
 * Must stay inside the well above: it spans x 100 to 620, 40 in from either side, and y 226 to
 * 466, which leaves 16 above and 14 below. The daily window uses it as it is, while the gift
 * window adds virtual to its own copy, so a change here reaches both lists but that flag stays
 * with one.
 */
const rewards = { x: 100, y: 226, w: 520, h: 240, item: 'CommonCom/ItemIconCom', columns: 4, gap: [30, 22] } as const;

/** Rewards for being online. */
export const online = {
  OnLineGift: {
    size: [720, 660],
    children: [
      ...headed,
      ['well', 'shape', well],
      ['n2', 'list', { ...rewards, virtual: true }],
      ['n4', 'rich', { x: 60, y: 496, w: 600, h: 44, size: 24, align: 'center' }],
      ['n3', 'AppPreload/Button', oneButton],
      ['n1', 'button', close],
    ],
  },
  TenOnline: {
    size: [720, 760],
    children: [
      ...headed,
      ['n1', 'loader', emblem],
      ['n4', 'CommonCom/TenCounter', { x: 60, y: 210 }],
      ['n5', 'CommonCom/TenChoice', { x: 60, y: 210 }],
      ['n2', 'CommonCom/WayTab', { x: 120, y: 480 }],
      ['n3', 'CommonCom/WayTab', { x: 400, y: 480 }],
      ['n8', 'rich', { x: 60, y: 596, w: 600, h: 44, align: 'center' }],
      ['n6', 'AppPreload/Button', oneButton],
      ['n7', 'button', close],
    ],
    controllers: [
      ['c1', 'counter', 'choice'],
      ['c2', 'free', 'paid'],
    ],
    gears: [
      { on: 'c1', page: 0, child: ['n5', 'n2', 'n3'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'n4', set: { visible: false } },
    ],
  },
  WayTab: tab([200, 62], ['chosen', 'no', 'yes']),
  TenCounter: {
    size: [600, 370],
    children: [
      ['well', 'shape', { fill: true, skin: 'well' }],
      ['n2', 'CommonCom/TenArc', { x: 200, y: 16 }],
      ['n3', 'rich', { x: 20, y: 270, w: 560, h: 40, align: 'center' }],
      ['n4', 'rich', { x: 20, y: 314, w: 560, h: 40, skin: 'name', align: 'center' }],
    ],
  },
  TenArc: {
    size: [200, 250],
    children: [
      ['n1', 'CommonCom/PotenArcCom', { x: 0, y: 0, scale: 200 / 130, touchable: false }],
      ['n0', 'CommonCom/ItemIconCom', { x: 47, y: 47 }],
      ['n2', 'text', { x: 0, y: 206, w: 200, h: 40, skin: 'heading', align: 'center' }],
    ],
  },
  TenChoice: {
    size: [600, 370],
    children: [
      ['well', 'shape', { fill: true, skin: 'well' }],
      ['n11', 'text', { x: 20, y: 24, w: 560, h: 70, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ['n6', 'CommonCom/ItemIconCom', { x: 107, y: 136 }],
      ['n7', 'CommonCom/ItemIconCom', { x: 387, y: 136 }],
    ],
  },
  DailyOnline: {
    size: [720, 720],
    children: [
      ...headed,
      ['n1', 'loader', emblem],
      ['well', 'shape', well],
      ['n4', 'list', rewards],
      ['n12', 'rich', { x: 60, y: 490, w: 600, h: 38, align: 'center' }],
      ['n13', 'rich', { x: 60, y: 530, w: 600, h: 38, size: 24, align: 'center' }],
      ['n5', 'AppPreload/Button', oneButton],
      ['n14', 'text', { x: 66, bottom: 106, w: 276, h: 36, skin: 'gold', align: 'center' }],
      ['n15', 'text', { x: 378, bottom: 106, w: 276, h: 36, skin: 'gold', align: 'center' }],
      ['n6', 'AppPreload/Button', leftButton],
      ['n7', 'AppPreload/Button', rightButton],
      ['n8', 'AppPreload/Button', oneButton],
      ['n9', 'AppPreload/Button', { ...oneButton, skin: 'buttonGrey', touchable: false }],
      ['n10', 'button', close],
    ],
    controllers: [['c1', 'open', 'cardsOffered', 'again', 'done']],
    gears: [
      { on: 'c1', page: [1, 2, 3], child: 'n5', set: { visible: false } },
      { on: 'c1', page: [0, 2, 3], child: ['n6', 'n7', 'n14', 'n15'], set: { visible: false } },
      { on: 'c1', page: [0, 1, 3], child: 'n8', set: { visible: false } },
      { on: 'c1', page: [0, 1, 2], child: 'n9', set: { visible: false } },
    ],
  },
  OnlineGuideDlg: {
    size: [640, 520],
    children: [
      ['back', 'shape', { fill: true, skin: 'panel' }],
      ['bg', 'loader', { x: 20, y: 20, right: 20, h: 370, fit: 'cover', skin: 'well' }],
      ['title', 'text', { x: 44, y: 30, w: 480, h: 64, skin: 'big' }],
      ['button', 'AppPreload/Button', oneButton],
      ['close', 'button', { ...closeCorner, right: 30, y: 30 }],
    ],
  },
} as const satisfies Components;
