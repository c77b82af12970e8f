/*
 * Lays out the small dialogs and the rows of their lists. Most start with the common dialog back
 * and name the row component their list repeats; `ExhangeEntrance` draws its own panel and close
 * button instead, and two dialogs take all their children from `listSheet`. Widths are matched by
 * hand: five `Candidate` of 124 fill a list of 620, so the gap between columns has to stay 0. In
 * `Candidate` and `EquipSet` the tick lies centred on its button and is not touchable, so that a
 * tap on it reaches the button.
 */
import type { Components } from '../../../platform/kit/package';
import { listSheet } from '../parts';
import { closeCorner, dialogWell, frame, itemRow, oneButton } from '../places';

/**
 * The dialogs place it with `oneButton`, while `GemExchangeRow` sets it in its lower right corner.
 * The child's own name differs from dialog to dialog (`button`, `sure`, `n1`), so look it up by
 * the name used there.
 */
const BUTTON = 'PageNewActivity/ActButton';
/**
 * The back of `EquipSet`, `DayReward` and `GemExchangeRow`. It fills its parent, so it fits both
 * 644 by 130 and 660 by 170. It must stay first among the children to lie behind them, and its
 * child name is `bg`, so these rows can't use that name for another part.
 */
const row = ['bg', 'shape', { fill: true, skin: 'row' }] as const;

/** The small dialogs of activities. */
export const dialogs = {
  ActOptionalDlg: {
    size: [720, 720],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', dialogWell],
      ['tip1', 'rich', { x: 60, y: 106, w: 600, h: 40, align: 'center' }],
      ['list', 'list', { x: 50, y: 156, w: 620, bottom: 132, item: 'PageNewActivity/Candidate', columns: 5, gap: [0, 10] }],
      ['button', BUTTON, oneButton],
    ],
  },
  Candidate: {
    size: [124, 216],
    opaque: false,
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 9, y: 4 }],
      ['gouBg', 'button', { center: 'x', bottom: 4, w: 56, h: 56, skin: 'slot' }],
      ['gou', 'shape', { center: 'x', bottom: 10, w: 44, h: 44, skin: 'tick', touchable: false }],
    ],
  },
  ActSelEquipDlg: {
    size: [720, 760],
    children: [
      ['n6', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 38, y: 104, w: 644, bottom: 126, item: 'PageNewActivity/EquipSet', gap: 8 }],
      ['sure', BUTTON, oneButton],
    ],
  },
  EquipSet: {
    size: [644, 130],
    children: [
      row,
      ['equips', 'list', { x: 16, y: 12, w: 520, h: 106, ...itemRow }],
      ['gouDi', 'button', { right: 24, center: 'y', w: 56, h: 56, skin: 'slot' }],
      ['gou', 'shape', { right: 30, center: 'y', w: 44, h: 44, skin: 'tick', touchable: false, visible: false }],
    ],
    controllers: [['c1', 'plain', 'chosen']],
    gears: [{ on: 'c1', page: 1, child: 'gou', set: { visible: true } }],
  },
  ActItemPreviewDlg: { size: [720, 760], children: listSheet('well', 'previews', 'PageNewActivity/PrizeRate') },
  PrizeRate: {
    size: [644, 56],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['name', 'rich', { x: 20, y: 0, w: 440, h: 56, skin: 'name' }],
      ['rate', 'text', { right: 20, y: 0, w: 150, h: 56, skin: 'number', align: 'right' }],
    ],
  },
  ActRewardPreDlg: { size: [720, 860], children: listSheet('well', 'rewards', 'PageNewActivity/DayReward') },
  DayReward: {
    size: [644, 130],
    children: [
      row,
      ['day', 'text', { x: 10, y: 0, w: 150, h: 130, skin: 'heading', align: 'center' }],
      ['items', 'list', { x: 170, y: 12, w: 460, h: 106, ...itemRow }],
    ],
  },
  /** The advert of an activity. */
  ExhangeEntrance: {
    size: [720, 510],
    children: [
      ['panel', 'shape', { ...frame, skin: 'panel' }],
      ['n0', 'loader', { x: 30, y: 84, right: 30, h: 170, fit: 'cover' }],
      ['n1', BUTTON, oneButton],
      ['n2', 'button', closeCorner],
      ['n3', 'rich', { x: 60, y: 280, w: 600, bottom: 120, size: 24, align: 'center', wrap: true }],
    ],
  },
  ActGemExchangeDlg: {
    size: [720, 900],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg', 'loader', { x: 30, y: 92, right: 30, h: 150, fit: 'cover' }],
      ['items', 'list', { x: 30, y: 252, w: 660, bottom: 90, item: 'PageNewActivity/GemExchangeRow', gap: 8 }],
      ['hasItems', 'list', { x: 40, bottom: 34, w: 640, h: 40, item: 'PageNewActivity/GemCount', flow: 'right', gap: 12, align: 'center' }],
    ],
  },
  GemExchangeRow: {
    size: [660, 170],
    children: [
      row,
      ['count', 'rich', { x: 20, y: 8, w: 400, h: 40, skin: 'name' }],
      ['items', 'list', { x: 18, y: 54, w: 410, h: 106, ...itemRow }],
      ['costs', 'list', { x: 644, y: 10, w: 206, h: 40, item: 'PageNewActivity/GemCount', flow: 'right', gap: 4, pivot: [1, 0], anchored: true }],
      ['button', BUTTON, { right: 31, bottom: 36 }],
    ],
  },
  GemCount: {
    size: [100, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36 }],
      ['num', 'text', { x: 40, y: 0, w: 60, h: 40, skin: 'number' }],
    ],
  },
} as const satisfies Components;
