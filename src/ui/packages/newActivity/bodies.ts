/*
 * Lays out the kinds of mission entry, from plain rows to a card, a wide button and rows with two
 * or three lists of items. Most are put together from the constants below, so that heading, corner
 * text, rewards and button keep their places from one kind to the next, and a body spreads a
 * constant and overrides what differs. Where an entry has states, its controller `c1` picks them:
 * in `body_9` and `body_43` page 1 swaps the button for the tick, and in `body_6` the even pages
 * show two lists with their captions and the odd pages one.
 */
import type { Components } from '../../../platform/kit/package';
import { itemRow } from '../places';

/**
 * Components are found by this string, so renaming the button means changing it here and wherever
 * else it is written out.
 */
const BUTTON = 'PageNewActivity/ActButton';
/**
 * The height follows from the parts: the heading ends at 48, the rewards run from 54 to 160, and
 * 10 stay free below. Taller bodies give their own size.
 */
const size = [692, 170] as const;
/**
 * A whole child, with name, kind and placement. It fills its parent, so the same one serves bodies
 * 130 and 340 high. It goes first, to lie behind the rest.
 */
const row = ['row', 'shape', { fill: true, skin: 'row' }] as const;
/**
 * Comes after the back in `children`, so that a picture loaded into it covers the back but not the
 * texts.
 */
const bg = ['bg', 'loader', { fill: true, fit: 'cover', skin: 'bare' }] as const;
/**
 * Ends at 480, just before the corner text at 486. `body_11` has no corner text and can widen it
 * to 640.
 */
const heading = { x: 20, y: 8, w: 460, h: 40, skin: 'name' } as const;
/**
 * Held at the right edge, it starts at 692 - 16 - 190 = 486; more than 196 wide, it would run into
 * the heading.
 */
const corner = { right: 16, y: 8, w: 190, h: 40, skin: 'gold', align: 'center' } as const;
/**
 * Later keys win, so a body changes the place after the spread. `body_6` stacks two lists this
 * way: the first runs from 82 to 188, the second from 222 to 328, with a caption between them.
 */
const rewards = { x: 18, y: 54, w: 460, h: 106, ...itemRow } as const;
/**
 * Measured from the lower right corner, so the button stays there in the 340 high `body_6` too.
 * There `button` and `buyBtn` share this spot, so one at a time should show.
 */
const take = { right: 22, bottom: 22 } as const;
/**
 * Starts hidden because it lies where the button is. The gears of `body_9` and `body_43` show it
 * by the name `got`, so that name must stay; the other bodies that hold it have no gear for it.
 */
const got = ['got', 'shape', { right: 80, bottom: 24, w: 60, h: 60, skin: 'tick', visible: false }] as const;
/**
 * Stands between two lists 225 wide: the first ends at 18 + 225 = 243, the arrow spans 250 to 288,
 * and the second list starts at 294. Its middle, 88 + 19 = 107, is also that of the lists, 54 +
 * 53.
 */
const arrow = (x: number) => ['arrow', 'shape', { x, y: 88, w: 38, h: 38, skin: 'arrow' }] as const;
/**
 * `body_3` and `body_15` are this same object, so a change meant for one alone needs a copy. `per`
 * has the full size of `track`, 176 wide, which is the length of a full bar, and comes after it to
 * lie on top.
 */
const withProgress = {
  size,
  children: [
    row,
    bg,
    ['tip_0', 'rich', heading],
    ['track', 'shape', { right: 22, y: 48, w: 176, h: 14, skin: 'track' }],
    ['per', 'shape', { right: 22, y: 48, w: 176, h: 14, skin: 'barGreen' }],
    ['tip_1', 'rich', corner],
    ['list', 'list', rewards],
    got,
    ['button', BUTTON, take],
  ],
} as const;

/** The missions of activities. */
export const bodies = {
  body_1: {
    size,
    children: [
      row,
      bg,
      ['tip_0', 'rich', heading],
      ['tip_1', 'rich', corner],
      ['list', 'list', rewards],
      got,
      ['button', BUTTON, take],
      ['icon', 'loader', { right: 140, bottom: 35, w: 36, h: 36, skin: 'bare', touchable: false }],
      ['num', 'text', { right: 34, bottom: 22, w: 100, h: 62, skin: 'buttonText', touchable: false }],
    ],
  },
  body_2: {
    size,
    children: [row, bg, ['tip_0', 'rich', heading], ['list', 'list', rewards], ['button', 'PageNewActivity/BodySign', { right: 22, y: 30 }]],
  },
  BodySign: {
    size: [176, 120],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 80, h: 80, skin: 'bare' }],
      ['tip_0', 'rich', { x: 0, y: 84, w: 176, h: 36, skin: 'gold', align: 'center' }],
    ],
  },
  body_3: withProgress,
  body_4: {
    size: [325, 340],
    children: [
      ['card', 'shape', { fill: true, skin: 'card' }],
      bg,
      ['nameBg', 'shape', { x: 10, y: 12, right: 10, h: 36, skin: 'label' }],
      ['name', 'rich', { x: 10, y: 12, right: 10, h: 36, skin: 'name', align: 'center' }],
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 60 }],
      ['tip_0', 'rich', { x: 10, y: 174, right: 10, h: 34, align: 'center' }],
      ['tip_1', 'rich', { x: 10, y: 190, right: 10, h: 40, skin: 'soft', align: 'center' }],
      ['list', 'list', { x: 20, y: 212, right: 20, h: 40, item: 'PageNewActivity/ExchangeCostItemCom', flow: 'right', gap: 20, align: 'center' }],
      ['button', BUTTON, { center: 'x', bottom: 18, w: 200 }],
    ],
  },
  ExchangeCostItemCom: {
    size: [88, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36, skin: 'bare' }],
      ['count', 'text', { x: 38, y: 0, w: 50, h: 40, skin: 'number' }],
    ],
  },
  body_5: {
    size,
    children: [
      row,
      ['progress', 'rich', { ...heading, w: 360 }],
      ['max', 'text', { ...heading, w: 100 }],
      ['num', 'rich', corner],
      ['rewardList', 'list', rewards],
      ['button', BUTTON, take],
    ],
  },
  body_6: {
    size: [692, 340],
    children: [
      row,
      ['titleBg2', 'loader', { x: 14, y: 10, w: 36, h: 36, skin: 'bare' }],
      ['titleTxt', 'rich', { ...heading, x: 56, w: 420 }],
      ['surplus', 'rich', corner],
      ['Items', 'list', { ...rewards, y: 120 }],
      ['certainTxt', 'rich', { x: 20, y: 50, w: 460, h: 30, skin: 'soft' }],
      ['certainGetItemList', 'list', { ...rewards, y: 82 }],
      ['possibleTxt', 'rich', { x: 20, y: 190, w: 460, h: 30, skin: 'soft' }],
      ['possibleGetItemList', 'list', { ...rewards, y: 222 }],
      ['desc', 'rich', { right: 16, y: 56, w: 190, h: 80, align: 'center', valign: 'middle', wrap: true }],
      ['button', BUTTON, take],
      ['buyBtn', BUTTON, take],
    ],
    controllers: [['c1', 'twoLists', 'oneList', 'twoListsSoldOut', 'oneListSoldOut']],
    gears: [
      { on: 'c1', page: [0, 2], child: 'Items', set: { visible: false } },
      { on: 'c1', page: [1, 3], child: ['certainTxt', 'certainGetItemList', 'possibleTxt', 'possibleGetItemList'], set: { visible: false } },
    ],
  },
  body_9: {
    size,
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 0, y: 0, w: 10, h: 170, fit: 'stretch', skin: 'bare' }],
      got,
      ['list', 'list', rewards],
      ['button', BUTTON, take],
      ['title', 'rich', heading],
      ['count', 'rich', corner],
    ],
    controllers: [['c1', 'open', 'soldOut']],
    gears: [
      { on: 'c1', page: 1, child: 'button', set: { visible: false } },
      { on: 'c1', page: 1, child: 'got', set: { visible: true } },
    ],
  },
  body_10: {
    size: [720, 130],
    opaque: false,
    children: [
      ['count', 'rich', { x: 60, y: 0, w: 600, h: 40, skin: 'gold', align: 'center' }],
      ['button', BUTTON, { center: 'x', y: 50, w: 300, h: 72 }],
    ],
  },
  body_11: {
    size,
    children: [
      row,
      ['n5', 'rich', { ...heading, w: 640 }],
      ['n2', 'list', { ...rewards, w: 225, virtual: true }],
      arrow(250),
      ['n3', 'list', { ...rewards, x: 294, w: 225, virtual: true }],
      ['n4', BUTTON, { right: 12, bottom: 32, w: 150 }],
      ['costIcon', 'loader', { right: 114, bottom: 45, w: 36, h: 36, skin: 'bare', touchable: false }],
      ['cost', 'text', { right: 20, bottom: 32, w: 90, h: 62, skin: 'buttonText', touchable: false }],
    ],
  },
  body_15: withProgress,
  body_16: {
    size: [692, 190],
    children: [
      row,
      ['txt3', 'rich', heading],
      ['n2', 'list', { ...rewards, w: 225 }],
      arrow(250),
      ['n3', 'list', { ...rewards, x: 294, w: 225 }],
      ['icon1', 'loader', { x: 540, y: 20, w: 36, h: 36 }],
      ['txt1', 'rich', { x: 580, y: 20, w: 100, h: 36, skin: 'number' }],
      ['icon2', 'loader', { x: 540, y: 62, w: 36, h: 36 }],
      ['txt2', 'rich', { x: 580, y: 62, w: 100, h: 36, skin: 'number' }],
      got,
      ['n4', BUTTON, { right: 12, bottom: 18, w: 150 }],
    ],
  },
  body_19: {
    size: [692, 130],
    children: [row, ['get', 'rich', { x: 16, y: 0, w: 170, h: 130, skin: 'heading', align: 'center' }], ['items', 'list', { ...rewards, x: 200, y: 12 }]],
  },
  body_43: {
    size: [692, 330],
    children: [
      row,
      ['n1', 'loader', { fill: true, fit: 'cover', skin: 'bare', alpha: 0.25 }],
      ['title', 'rich', heading],
      ['count', 'rich', corner],
      ['desc', 'rich', { x: 20, y: 48, w: 650, h: 36, skin: 'soft' }],
      ['gods', 'list', { ...rewards, y: 92, w: 656 }],
      ['items', 'list', { ...rewards, y: 212 }],
      got,
      ['button', BUTTON, take],
    ],
    controllers: [['c1', 'open', 'claimed']],
    gears: [
      { on: 'c1', page: 1, child: 'button', set: { visible: false } },
      { on: 'c1', page: 1, child: 'got', set: { visible: true } },
    ],
  },
} as const satisfies Components;
