/*
 * Describes the heads and rows of event pages as plain data. An entry has a size and a list of
 * children, given as name, kind and place; some add controllers, whose pages are states, and
 * gears, which change a child on one page. A kind with a slash, such as PageNewActivity/GiftTag,
 * places another component, and a list names the component of its rows as `item`, so their sizes
 * belong together: GiftRow is 692 wide, as is the list of title_23. The constants above the table
 * hold places that recur, and changing one moves its children in several titles at once.
 */
import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { itemRow, rewardRow, unseen } from '../places';

/**
 * Package and component, parted by a slash; the tests of the packages split it there and look the
 * component up. Places such as that in title_3 give it no width or height, others stretch it, as
 * `wide` does.
 */
const BUTTON = 'PageNewActivity/ActButton';
/**
 * The edges at 14 leave 720 - 28 = 692, the width of GiftRow and title25Item, so that cards and
 * rows line up. It has a bottom instead of a height and thus grows with its title: 70 high in
 * title_9, which is 76, and 394 in title_13, which is 400.
 */
const card = { x: 14, y: 6, right: 14, bottom: 0, skin: 'card' } as const;
/**
 * The card under the name that title_7 and most of the later ones use. A name is how gears find a
 * child, so this one and `bg` can't be exchanged at will. In title_8 it follows three unseen
 * shapes; elsewhere it is the first child, with the others after it.
 */
const plate = ['plate', 'shape', card] as const;
/**
 * The same place under another name, for title_0 to title_4 and title_6. Both tuples share `card`,
 * so a change there moves both. The `as const` keeps each a tuple of name, kind and place; without
 * it, it would widen to an array that no longer fits a child.
 */
const bg = ['bg', 'shape', card] as const;
/**
 * One line of text, 36 from either side: 36 + 648 + 36 = 720, which is 22 within the card. It is
 * 40 high, so line(22) ends at 62 and leaves 10 before a story(72). It doesn't wrap, so longer
 * texts belong in `story`.
 */
const line = (y: number, skin = 'gold') => ({ x: 36, y, w: 648, h: 40, skin, align: 'center' }) as const;
/**
 * A text of several lines between the same edges as `line`. With the usual 64 it reaches from 72
 * to 136, which fits title_10 with its height of 150; in title_4 the list follows at 144. Whoever
 * raises the default must look at what stands below it in each title.
 */
const story = (y: number, h = 64) => ({ x: 36, y, w: 648, h, align: 'center', wrap: true }) as const;
/**
 * A column of title_0. With x at 36, 255 and 474 and a width of 210, the three end at 246, 465 and
 * 684: gaps of 9 between them, and the same outer edges as `line`. They end at 206 + 64 = 270,
 * just within the title's 280.
 */
const third = (x: number) => ({ x, y: 206, w: 210, h: 64, align: 'center', valign: 'middle', wrap: true }) as const;
/**
 * Hangs from the bottom, so its top follows from the title's height: 400 - 18 - 64 = 318 in
 * title_13, where the count above it ends at 310. A title made lower pulls the button up into its
 * texts.
 */
const wide = { center: 'x', bottom: 18, w: 280, h: 64 } as const;
/**
 * A small sign at the left edge that `line` has, too. It ends at 36 + 32 = 68, which leaves 10
 * before the text of `besideMark`.
 */
const mark = (y: number) => ({ x: 36, y, w: 32, h: 32, skin: 'tip' }) as const;
/**
 * Goes with a `mark` at the same y. It begins at 78, behind the sign, and ends at 78 + 606 = 684,
 * the right edge of the other texts. At 76 it ends at 140, while the button of title_14 begins at
 * 240 - 18 - 64 = 158.
 */
const besideMark = (y: number) => ({ x: 78, y, w: 606, h: 64, wrap: true }) as const;

/** The titles that show texts, lists and buttons. */
export const titles = {
  title_0: {
    size: [720, 280],
    children: [
      bg,
      ['tip_0', 'rich', line(158, 'heading')],
      ['tip_left', 'rich', third(36)],
      ['tip_right', 'rich', third(474)],
      ['tip_mid', 'rich', third(255)],
      ['sign', 'shape', { center: 'x', y: 30, w: 110, h: 110, skin: 'gift' }],
    ],
    controllers: [['c1', '0', '1']],
  },
  title_1: {
    size: [720, 150],
    children: [bg, ['button', BUTTON, unseen], ['tip_left', 'rich', story(72)], ['tip_0', 'rich', line(22)]],
    controllers: [['c1', '0', '1']],
  },
  title_2: {
    size: [720, 330],
    children: [
      bg,
      ...alike('shape', ['bg_1', 'bg_2'], unseen),
      ['tip_0', 'rich', line(22)],
      ['tip_1', 'rich', line(140, 'name')],
      ['tip_2', 'rich', line(184, 'soft')],
      ['txt', 'rich', story(72)],
      ['n7', BUTTON, wide],
    ],
    controllers: [['c1', '0', '1']],
  },
  title_3: {
    size: [720, 210],
    children: [
      bg,
      ['bg_1', 'shape', { x: 40, y: 120, w: 440, h: 62, skin: 'input' }],
      ['input', 'rich', { x: 56, y: 120, w: 408, h: 62, size: 24 }],
      ['button', BUTTON, { right: 40, y: 120 }],
      ['tip', 'rich', story(30, 70)],
    ],
    controllers: [['c1', '0', '1']],
  },
  title_4: {
    size: [720, 200],
    children: [
      bg,
      ['tip_0', 'rich', line(22)],
      ['tip_1', 'rich', story(72)],
      ['list', 'list', { x: 36, y: 144, w: 648, h: 40, item: 'PageNewActivity/CountCell', flow: 'right', gap: 14, align: 'center' }],
    ],
  },
  title_6: {
    size: [720, 140],
    children: [
      bg,
      ['bg2', 'loader', { x: 34, y: 26, w: 90, h: 90, skin: 'bare' }],
      ['bg3', 'loader', { right: 34, y: 26, w: 90, h: 90, skin: 'bare' }],
      ['tanhao', 'shape', mark(80)],
      ['remainingTime', 'rich', line(26)],
      ['resetTime', 'rich', { x: 78, y: 78, w: 440, h: 36, skin: 'soft' }],
    ],
  },
  title_7: {
    size: [720, 410],
    children: [
      plate,
      ['name', 'text', { x: 110, y: 22, w: 500, h: 46, skin: 'title', align: 'center' }],
      ['help', 'button', { right: 32, y: 22, w: 56, h: 56, skin: 'help', text: '?' }],
      ['cd', 'rich', line(80)],
      ['rewardTitle', 'rich', line(122, 'heading')],
      ['list', 'list', { x: 36, y: 170, w: 648, h: 154, ...rewardRow }],
      ['n2', 'shape', mark(334)],
      ['tips', 'rich', { x: 78, y: 334, w: 430, h: 60, wrap: true }],
      ['icon2', 'loader', { x: 530, y: 332, w: 36, h: 36 }],
      ['cost', 'text', { x: 572, y: 330, w: 112, h: 40, skin: 'number' }],
    ],
  },
  title_8: {
    size: [720, 360],
    children: [
      ...alike('shape', ['n0', 'n1', 'n2'], unseen),
      plate,
      ['n3', 'list', { x: 36, y: 122, w: 648, h: 106, ...rewardRow }],
      ['n4', 'rich', { center: 'x', y: 236, w: 400, h: 36, skin: 'name', align: 'center' }],
      ['n5', 'rich', line(70, 'heading')],
      ['n6', 'rich', story(284)],
      ['n7', 'rich', { x: 36, y: 22, w: 648, h: 40, skin: 'gold' }],
    ],
  },
  title_9: { size: [720, 76], children: [plate, ['time', 'rich', line(20)]] },
  title_10: { size: [720, 150], children: [plate, ['time', 'rich', line(22)], ['content', 'rich', story(72)]] },
  title_11: {
    size: [720, 160],
    children: [
      plate,
      ['checkRewards', BUTTON, { right: 36, y: 52, pages: { c1: 1 } }],
      ['time', 'rich', { x: 36, y: 22, w: 450, h: 40, skin: 'gold' }],
      ['content', 'rich', { x: 36, y: 72, w: 450, h: 64, wrap: true }],
    ],
  },
  title_13: {
    size: [720, 400],
    children: [
      plate,
      ['tipIcon', 'shape', mark(76)],
      ['list', 'list', { x: 36, y: 152, w: 648, h: 106, ...rewardRow, virtual: true }],
      ['button', BUTTON, wide],
      ['time', 'rich', line(22)],
      ['count', 'rich', line(270, 'soft')],
      ['desc', 'rich', besideMark(76)],
    ],
  },
  title_14: {
    size: [720, 240],
    children: [plate, ['tipIcon', 'shape', mark(76)], ['button', BUTTON, wide], ['time', 'rich', line(22)], ['desc', 'rich', besideMark(76)]],
  },
  title_16: {
    size: [720, 300],
    children: [plate, ['list', 'list', { x: 36, y: 82, w: 648, h: 106, ...rewardRow }], ['button', BUTTON, wide], ['time', 'rich', line(22)]],
  },
  title_19: {
    size: [720, 924],
    children: [
      ['bg3', 'loader', { center: 'x', bottom: -122, w: 2880, h: 720, skin: 'bare', alpha: 0.7, touchable: false }],
      ['bg1', 'loader', { x: 24, y: 220, w: 130, h: 470, skin: 'bare' }],
      ['bg2', 'loader', { right: 24, y: 220, w: 130, h: 470, skin: 'bare' }],
      ...alike('shape', ['n6', 'n7', 'n8', 'n9'], unseen),
      ['bgCom', 'PageNewActivity/GashaponCom', { center: 'x', y: 120 }],
      ['preview', 'button', { x: 30, y: 20, w: 66, h: 66, skin: 'magnifier' }],
      ['help', 'button', { right: 30, y: 20, w: 66, h: 66, skin: 'help', text: '?' }],
      ['tasks', 'list', { x: 36, y: 710, w: 648, bottom: 16, item: 'PageNewActivity/CapsuleTask', gap: 6 }],
      ['title', 'rich', { x: 130, y: 12, w: 460, h: 48, skin: 'title', align: 'center' }],
      ['time', 'rich', { x: 130, y: 62, w: 460, h: 36, skin: 'gold', outline: '#1c1238', align: 'center' }],
    ],
  },
  CapsuleTask: {
    size: [648, 56],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['content', 'rich', { x: 20, y: 0, w: 550, h: 56 }],
      ['done', 'shape', { right: 16, y: 8, w: 40, h: 40, skin: 'tick' }],
    ],
  },
  title_23: {
    size: [720, 924],
    children: [
      ['bg', 'shape', { x: 14, y: 6, right: 14, h: 180, skin: 'card' }],
      ['reward', 'CommonCom/ItemIconCom', { x: 547, y: 24 }],
      ...alike('shape', ['n4', 'n5'], unseen),
      ['list', 'list', { x: 14, y: 194, w: 692, bottom: 110, item: 'PageNewActivity/GiftRow', gap: 6, virtual: true }],
      ['tag', 'PageNewActivity/GiftTag', { x: 14, bottom: 6 }],
      ['button', BUTTON, { right: 30, bottom: 22, w: 220, h: 64 }],
      ['time', 'rich', { x: 36, y: 22, w: 440, h: 40, skin: 'gold' }],
      ['desc', 'rich', { x: 36, y: 72, w: 440, h: 96, wrap: true }],
      ['rewardDesc', 'text', { x: 510, y: 138, w: 180, h: 32, skin: 'name', align: 'center' }],
    ],
  },
  GiftTag: {
    size: [692, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['desc', 'rich', { x: 130, y: 8, w: 310, h: 80, valign: 'middle', wrap: true }],
      ['tag', 'PageNewActivity/GiftBadge', { x: 14, y: 28 }],
    ],
  },
  GiftBadge: {
    size: [104, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'badge' }],
      ['title', 'text', { fill: true, bold: true, align: 'center' }],
    ],
    controllers: [['c1', 'red', 'dark']],
    gears: [{ on: 'c1', page: 1, child: 'bg', set: { skin: 'label' } }],
  },
  GiftRow: {
    size: [692, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['titleBg2', 'loader', { x: 14, y: 10, w: 36, h: 36, skin: 'bare' }],
      ['titleTxt', 'rich', { x: 56, y: 8, w: 430, h: 40, skin: 'name' }],
      ['Items', 'list', { x: 18, y: 54, w: 460, h: 106, ...itemRow }],
      ['button', BUTTON, { right: 16, bottom: 26 }],
    ],
    controllers: [['c1', 'open', 'bought']],
    gears: [{ on: 'c1', page: 1, child: 'Items', set: { alpha: 0.5 } }],
  },
  title_25: {
    size: [720, 1181],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 14, y: 6, right: 14, h: 140, skin: 'card' }],
      ['list', 'list', { x: 14, y: 154, w: 692, h: 1027, item: 'PageNewActivity/title25Item', gap: 6, virtual: true }],
      ['time', 'rich', line(22)],
      ['desc', 'rich', story(72)],
    ],
  },
  title25Item: {
    size: [692, 170],
    children: [
      ['row', 'shape', { fill: true, skin: 'row' }],
      ['bg', 'loader', { x: 12, y: 50, w: 472, h: 114, fit: 'stretch', skin: 'bare' }],
      ['bg2', 'shape', unseen],
      ['rewards', 'list', { x: 18, y: 54, w: 460, h: 106, ...itemRow }],
      ['tBg', 'loader', { x: 14, y: 10, w: 36, h: 36, skin: 'bare' }],
      ['button', BUTTON, { right: 16, bottom: 26 }],
      ['titile', 'rich', { x: 56, y: 8, w: 400, h: 40, skin: 'name' }],
      ['titile2', 'rich', { right: 16, y: 8, w: 200, h: 40, skin: 'gold', align: 'right' }],
    ],
  },
} as const satisfies Components;
