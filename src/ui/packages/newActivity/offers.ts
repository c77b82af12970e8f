/*
 * Declares the activity windows that open by themselves, with the rows, buttons and cells they are
 * made of. A window places its frame first and then its contents, and its lists name their cells
 * by item path. The level track is the deepest: HomerWindow holds HomerTrack, which scrolls as one
 * piece and stacks a list of row backs, the bar and a list of row contents. Cells such as
 * HomerReward and SelectItem carry their state in controllers, whose gears show the lock, the
 * tick, the shade or the red point.
 */
import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { closeCorner, frame, itemRow, oneButton, redPoint, rewardRow, unseen } from '../places';

/**
 * The button of 176 by 62 declared in hub.ts; the Homer windows use HomerButton and HomerBuy
 * instead. In RestrictedBuyGiftItem it stands 16 from the right, so its middle is 16 + 88 = 104
 * from that edge, and the got tick has the same middle, 74 + 30 = 104, to stand in the button's
 * place. The cost lies across the button and has touch switched off, so that a tap on the price is
 * not caught by it. Change the button's size and both need placing again.
 */
const BUTTON = 'PageNewActivity/ActButton';
/**
 * Cells are sized around an icon 106 square. HomerReward adds 4 on each side, 4 + 106 + 4 = 114,
 * which is the height of the reward lists in HomerRow; n5 there is 230 wide and so holds two cells
 * of 114. In SelectItem the icon sits at x 25, since 25 + 106 + 25 = 156, and the shade has the
 * same position and size so that it covers the icon exactly. The tick is centred on it as well: 77
 * + 32 and 56 + 53 are both 109. Four columns of these cells take 4 * 156 + 3 * 8 = 648 of the
 * list's 652.
 */
const ICON = 'CommonCom/ItemIconCom';
/**
 * Plain frame for ActivityGuideDlg, HomerRewardWindow and SevenDayLoginDlg; the other windows put
 * AppPreload/DialogDiCom in the same frame. The skin comes after the spread, so it wins over one
 * that frame might bring. In HomerTrack the two lists must keep the same place, row height and
 * gap, or contents drift off their backs: a row takes 126 + 8 = 134, so the third starts at 268 in
 * both. The bar starts at y 98, the lower edge of the first badge (28 + 70), and its middle, 43 +
 * 8 = 51, is that of the badges, 16 + 35.
 */
const panel = ['panel', 'shape', { ...frame, skin: 'panel' }] as const;

/** The windows of activities that stand by themselves: pop-ups, the level track and the seven-day login. */
export const offers = {
  ActivityGuideDlg: {
    size: [720, 760],
    children: [
      panel,
      ['bg', 'loader', { x: 30, y: 84, right: 30, h: 440, fit: 'cover', skin: 'well' }],
      ['tipIcon', 'shape', { x: 44, y: 544, w: 32, h: 32, skin: 'tip' }],
      ['tipTxt', 'rich', { x: 88, y: 546, w: 588, h: 90, size: 22, wrap: true }],
      ['button', BUTTON, oneButton],
      ['close', 'button', closeCorner],
    ],
  },
  GreatGiftPack: {
    size: [720, 760],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['bg', 'loader', { x: 30, y: 96, right: 30, h: 330, fit: 'cover', skin: 'well' }],
      ['time', 'rich', { x: 60, y: 440, w: 600, h: 40, skin: 'gold', align: 'center' }],
      ['rewards', 'list', { x: 60, y: 504, w: 600, h: 110, ...rewardRow }],
      ['button', BUTTON, oneButton],
    ],
  },
  RestrictedBuyGiftDlg: {
    size: [720, 1000],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg', 'loader', { x: 30, y: 96, right: 30, h: 150, fit: 'cover', skin: 'well' }],
      ['gifts', 'list', { x: 30, y: 260, right: 30, bottom: 30, item: 'PageNewActivity/RestrictedBuyGiftItem', gap: 10, virtual: true }],
    ],
  },
  RestrictedBuyGiftItem: {
    size: [660, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['redBg', 'shape', unseen],
      ['got', 'shape', { right: 74, bottom: 34, w: 60, h: 60, skin: 'tick' }],
      ['rewards', 'list', { x: 20, y: 54, w: 430, h: 106, ...itemRow }],
      ['button', BUTTON, { right: 16, bottom: 30 }],
      ['cost', 'CommonCom/IconItem3', { right: 26, bottom: 41, w: 120, touchable: false }],
      ['title', 'rich', { x: 20, y: 8, w: 400, h: 40, skin: 'name' }],
      ['num', 'rich', { right: 16, y: 8, w: 200, h: 40, skin: 'soft', align: 'right' }],
    ],
  },

  HomerWindow: {
    size: [720, 1080],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n24', 'loader', { x: 30, y: 92, right: 30, h: 170, fit: 'cover', skin: 'well' }],
      ['n3', 'loader', { x: 44, y: 112, w: 130, h: 130 }],
      ['n12', 'rich', { x: 190, y: 104, w: 420, h: 50, skin: 'title' }],
      ['n5', 'PageNewActivity/HomerPoints', { x: 190, y: 158 }],
      ['n14', 'rich', { x: 190, y: 214, w: 480, h: 40, skin: 'name' }],
      ['n6', 'button', { right: 44, y: 104, w: 56, h: 56, skin: 'help', text: '?' }],
      ['n13', 'rich', { x: 40, y: 268, w: 640, h: 60, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['n9', 'PageNewActivity/HomerTrack', { x: 34, y: 334 }],
      ['n11', 'PageNewActivity/HomerButton', oneButton],
    ],
  },
  HomerPoints: {
    size: [280, 50],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'loader', { x: 6, y: 3, w: 44, h: 44 }],
      ['n3', 'rich', { x: 54, y: 0, w: 180, h: 50, skin: 'name', align: 'center' }],
      ['plus', 'shape', { right: 10, y: 9, w: 32, h: 32, skin: 'plus' }],
    ],
  },
  HomerButton: {
    kind: 'button',
    size: [306, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['n2', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
      ['n3', 'shape', redPoint],
    ],
    controllers: [['color', 'plain', 'unlocked', 'unused', 'locked']],
  },
  HomerTrack: {
    size: [652, 630],
    scroll: 'down',
    children: [
      ['n0', 'list', { x: 0, y: 0, w: 652, h: 630, item: 'PageNewActivity/HomerRowBack', gap: 8 }],
      ['n1', 'PageNewActivity/HomerBar', { x: 43, y: 98 }],
      ['n2', 'list', { x: 0, y: 0, w: 652, h: 630, item: 'PageNewActivity/HomerRow', gap: 8 }],
    ],
  },
  HomerBar: {
    size: [16, 100],
    children: [
      ['n0', 'shape', { fill: true, skin: 'track' }],
      ['n1', 'shape', { fill: true, skin: 'bar' }],
    ],
  },
  HomerRowBack: {
    size: [652, 126],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['paid', 'shape', { x: 378, y: 0, right: 0, bottom: 0, skin: 'rowOwn' }],
    ],
  },
  HomerRow: {
    size: [652, 126],
    children: [
      ['badge', 'shape', { x: 16, y: 28, w: 70, h: 70, skin: 'portrait' }],
      ['n6', 'text', { x: 16, y: 28, w: 70, h: 70, skin: 'title', align: 'center' }],
      ['n7', 'text', { x: 96, y: 43, w: 110, h: 40, skin: 'number', size: 22, align: 'center' }],
      ['n4', 'list', { x: 226, y: 6, w: 124, h: 114, item: 'PageNewActivity/HomerReward', flow: 'right' }],
      ['n5', 'list', { x: 400, y: 6, w: 230, h: 114, item: 'PageNewActivity/HomerReward', flow: 'right' }],
    ],
    controllers: [['get', 'ahead', 'reached']],
    gears: [{ on: 'get', page: 1, child: 'badge', set: { skin: 'roundGold' } }],
  },
  /** With room for the icon's selection frame, which a list would cut off. */
  HomerReward: {
    size: [114, 114],
    children: [
      ['n0', ICON, { x: 4, y: 4, touchable: false }],
      ['lock', 'shape', { x: 6, y: 6, w: 28, h: 28, skin: 'padlock', visible: false }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['state', 'ready', 'plain', 'locked']],
    gears: [
      { on: 'state', page: 0, child: 'rp', set: { visible: true } },
      { on: 'state', page: 2, child: 'lock', set: { visible: true } },
    ],
  },
  HomerRewardWindow: {
    size: [720, 640],
    children: [
      panel,
      ['n0', 'loader', { x: 30, y: 22, right: 30, h: 210, fit: 'cover', skin: 'well' }],
      ['n3', 'rich', { x: 50, y: 244, w: 620, h: 90, size: 22, align: 'center', valign: 'middle', wrap: true }],
      ['n1', 'list', { x: 40, y: 350, w: 640, h: 110, ...rewardRow }],
      ['n4', 'rich', { x: 50, y: 476, w: 620, h: 40, skin: 'gold', align: 'center' }],
      ['n2', 'PageNewActivity/HomerBuy', oneButton],
    ],
  },
  HomerBuy: {
    kind: 'button',
    size: [306, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ...alike('text', ['n0', 'n1'], { x: 0, y: 0, w: 140, h: 66, skin: 'buttonText', align: 'center' }),
    ],
  },

  SevenDayLoginDlg: {
    size: [720, 1010],
    children: [
      panel,
      ['n0', 'loader', { x: 30, y: 22, right: 30, h: 170, fit: 'cover', skin: 'well' }],
      ['n8', 'loader', { x: 44, y: 42, w: 130, h: 130 }],
      ['name', 'text', { x: 190, y: 56, w: 420, h: 56, skin: 'big' }],
      ['time', 'rich', { x: 190, y: 122, w: 460, h: 40, skin: 'name' }],
      ...alike('PageNewActivity/TargetTab', ['n1', 'n2'], { x: 130, y: 206, w: 224, h: 62 }, [236, 0]),
      ['n3', 'list', { x: 34, y: 282, w: 652, h: 384, item: 'PageNewActivity/SelectItem', columns: 4, gap: [8, 8], align: 'center' }],
      ['well', 'shape', { x: 34, y: 676, w: 652, h: 210, skin: 'well' }],
      ['n7', 'text', { x: 50, y: 690, w: 620, h: 44, skin: 'heading', align: 'center' }],
      ['n4', 'list', { x: 50, y: 752, w: 620, h: 110, ...rewardRow }],
      ['n5', BUTTON, oneButton],
      ['n6', 'button', closeCorner],
    ],
  },
  SelectItem: {
    size: [156, 186],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['n0', ICON, { x: 25, y: 56, touchable: false }],
      ['n1', 'text', { x: 0, y: 8, w: 156, h: 38, skin: 'name', align: 'center' }], // day
      ['shade', 'shape', { x: 25, y: 56, w: 106, h: 106, skin: 'iconShade', visible: false }],
      ['tick', 'shape', { center: 'x', y: 77, w: 64, h: 64, skin: 'tick', visible: false }],
      ['n2', 'shape', { fill: true, skin: 'selected' }],
      ['n3', 'component', { fill: true }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [
      ['c1', 'open', 'claimed'],
      ['line', '0', '1', '2', '3'],
    ],
    gears: [
      { on: 'c1', page: 1, child: ['shade', 'tick'], set: { visible: true } },
      { on: 'line', page: [1, 3], child: 'bg', set: { skin: 'rowOwn' } },
    ],
  },
} as const satisfies Components;
