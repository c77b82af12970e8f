/*
 * Lays out the pass page, its ladder of levels and the dialogs for buying and for tasks. The
 * ladder stacks three layers in one scrolling component: lanes at the back, the progress bar, then
 * the levels. Both lists start at 0 and have rows 135 high without a gap, so row 2 begins at 270
 * in each; a changed height or gap in one list alone would pull rewards off their lanes. The bar's
 * middle, 33 + 9 = 42, matches the icon's, 14 + 28 = 42, and its top at 64 is the middle of the
 * first icon. The lists are given one row's height, so longer ladders need them enlarged at run
 * time.
 */
import type { Components } from '../../../../platform/kit/package';
import { alike } from '../../parts';
import { frame, itemRow, oneButton } from '../../places';
import { help, PAGE, TASK, task, taskBanner, taskList } from './shared';

/**
 * Common line of the three column titles; each adds its own x and w. It ends at 228 + 38 = 266,
 * just above the ladder at 270. The third title puts skin after the spread to replace 'gold' with
 * 'heading'; written before the spread, it would be overwritten again. That title covers 438 to
 * 638, inside the paid plate, which spans 386 to 690 like the advanced lane below it: 30 + 356 =
 * 386.
 */
const column = { y: 228, h: 38, skin: 'gold', align: 'center' } as const;
/**
 * Common size and height above the foot for the three buttons, which add x and, for two of them, a
 * page of c1. Their top edge lies 20 + 66 = 86 above the page's bottom, and the ladder stops at
 * 106, so 20 stay free between them; higher buttons need a larger bottom on the ladder.
 */
const footButton = { bottom: 20, w: 180, h: 66 } as const;

/** The pass: levels with a free and an advanced reward. */
export const pass = {
  title_30: {
    size: PAGE,
    children: [
      ['bg', 'loader', { x: 14, y: 4, right: 14, h: 210, fit: 'cover' }],
      ['sheet', 'shape', { x: 14, y: 220, right: 14, bottom: 0, skin: 'card' }],
      ['plate', 'shape', { x: 30, y: 60, w: 420, h: 140, skin: 'label' }],
      ['help', 'button', { ...help, right: 26 }],
      ['icon', 'loader', { x: 42, y: 70, w: 76, h: 76 }],
      ['levelTxt', 'text', { x: 130, y: 68, w: 130, h: 42, skin: 'soft' }],
      ['level', 'text', { x: 270, y: 68, w: 170, h: 42, skin: 'title' }],
      ['score', 'text', { x: 130, y: 112, w: 300, h: 36, skin: 'number' }],
      ['time', 'rich', { x: 44, y: 154, w: 396, h: 38, skin: 'gold' }],
      ['taskButton', 'PageNewActivity/ActButton', { right: 34, y: 134, pages: { c1: 1 } }],
      ['paidPlate', 'shape', { x: 386, y: 226, w: 304, h: 40, skin: 'plate' }],
      ...alike('shape', ['crown', 'crown2'], { x: 400, y: 230, w: 32, h: 32, skin: 'crown' }, [244, 0]),
      ['title1', 'text', { ...column, x: 30, w: 190 }],
      ['title2', 'text', { ...column, x: 220, w: 150 }],
      ['title3', 'text', { ...column, x: 438, w: 200, skin: 'heading', outline: '#2a1c4a' }],
      ['panel', 'PageNewActivity/Title30Ladder', { x: 30, y: 270, w: 660, bottom: 106 }],
      ['buyButton', 'PageNewActivity/ActButton', { ...footButton, x: 40 }],
      ['onekeyButton', 'PageNewActivity/ActButton', { ...footButton, x: 269, pages: { c1: 2 } }],
      ['buyScoreButton', 'PageNewActivity/ActButton', { ...footButton, x: 500, pages: { c1: 1 } }],
    ],
  },
  Title30Ladder: {
    size: [660, 548],
    scroll: 'down',
    children: [
      ['n0', 'list', { x: 0, y: 0, w: 660, h: 135, item: 'PageNewActivity/Title30Lane', gap: 0, touchable: false }],
      ['n1', 'PageNewActivity/Title30Bar', { x: 33, y: 64 }],
      ['n2', 'list', { x: 0, y: 0, w: 660, h: 135, item: 'PageNewActivity/Title30Level', gap: 0 }],
    ],
  },
  Title30Lane: {
    size: [660, 135],
    children: [
      ['bg', 'shape', { x: 0, y: 0, w: 350, h: 128, skin: 'row' }],
      ['advanced', 'shape', { x: 356, y: 0, w: 304, h: 128, skin: 'rowOwn' }],
    ],
  },
  Title30Bar: {
    kind: 'progress',
    size: [18, 135],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['bar_v', 'loader', { x: 3, y: 0, right: 3, bottom: 0, skin: 'barGreen' }],
    ],
  },
  Title30Level: {
    size: [660, 135],
    children: [
      ['icon', 'loader', { x: 14, y: 36, w: 56, h: 56 }],
      ['level', 'text', { x: 80, y: 26, w: 110, h: 40, skin: 'heading' }],
      ['score', 'text', { x: 80, y: 68, w: 110, h: 32, skin: 'soft' }],
      ['freeReward', 'CommonCom/ItemIconCom', { x: 212, y: 11 }],
      ['advancedRewards', 'list', { x: 366, y: 11, w: 284, h: 106, ...itemRow, gap: 14, align: 'center' }],
    ],
    controllers: [['get', 'ahead', 'reached']],
    gears: [{ on: 'get', page: 0, child: 'icon', set: { saturation: -100, alpha: 0.6 } }],
  },
  Title30BuyDlg: {
    size: [720, 660],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg', 'loader', { ...taskBanner, h: 200 }],
      ['tips', 'rich', { x: 50, y: 310, w: 620, h: 76, align: 'center', valign: 'middle', wrap: true }],
      ['rewards', 'list', { x: 50, y: 404, w: 620, h: 110, ...itemRow, gap: 14, align: 'center' }],
      ['button', 'PageNewActivity/ActButton', oneButton],
    ],
  },
  Title30TaskDlg: {
    size: [720, 1000],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg', 'loader', taskBanner],
      ['tasks', 'list', { ...taskList, bottom: 76, item: 'PageNewActivity/Title30Task' }],
      ['tips', 'rich', { x: 38, bottom: 28, w: 644, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
  Title30Task: {
    size: TASK,
    children: [
      ['bg', 'shape', task.back],
      ['desc', 'text', task.text],
      ['rewards', 'list', task.rewards],
      ['roundBar', 'PageNewActivity/RoundBar', task.ring],
      ['button', 'PageNewActivity/ActButton', task.button],
      ['got', 'shape', task.got],
    ],
  },
} as const satisfies Components;
