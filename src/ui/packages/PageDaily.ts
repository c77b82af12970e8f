/*
 * Lays out the task dialog and the parts it is built from, as plain data handed to definePackage.
 * TaskDialogCom is the root: its "type" controller picks one of five views, and the gears hide,
 * show or move children to suit. Children point to other components by "Package/Component"
 * strings, so the bare imports above the definition load the modules for components named that
 * way. DailyVitalityItem fills both task lists, while ChapItem is the card over the list in the
 * chapter view. Rows and cards have controllers of their own, which no gear of the dialog sets.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { closeCorner, frame, itemRow, redPoint, rowButton } from './places';

/**
 * Both task lists spread this frame, so a change here moves the two together. The insets leave 720
 * - 24 - 24 = 672, the width of DailyVitalityItem, and the bottom edge at 321 + 652 = 973 stays 21
 * above pointsBg at 994. Four rows take 4 * 140 + 3 * 8 = 584, so part of a fifth shows. The
 * chapter view does not follow a change of y or h, as a gear gives list_out its own there. "as
 * const" keeps the item name a literal type instead of a plain string.
 */
const tasks = { x: 24, y: 321, right: 24, h: 652, item: 'PageDaily/DailyVitalityItem', gap: 8 } as const;

/**
 * Gear pages are indexes into the controller's page names, from 0, so inserting a name in the
 * middle shifts the gears after it. In the chapter view, page 4, n114 ends at 184 + 150 = 334 and
 * list_out starts at 346. The row's "type" has three pages against the dialog's five, so indexes 3
 * and 4 have no match in it. The rows' reward_list is scaled: 336 * 0.9 is about 302, which ends
 * left of "frequency" at 326, but on page 2 the width 530 gives 477 and reaches across that text.
 */
export const PageDaily = definePackage('PageDaily', 'xf42m9of', {
  /** Tasks by day and week, achievements and chapter tasks: the pages of "type". */
  TaskDialogCom: {
    size: [720, 1204],
    children: [
      ['n0', 'shape', { ...frame, skin: 'panel' }],
      ['header', 'loader', { x: 20, y: 10, right: 20, h: 164, fit: 'cover', skin: 'well' }],
      ['caption', 'text', { x: 44, y: 54, w: 400, h: 80, skin: 'big' }],
      ...alike('PageDaily/Toggle', ['tag_daily', 'tag_week', 'tag_achieve'], { x: 24, y: 190 }, [226, 0]),
      ['n45', 'text', { x: 30, y: 274, w: 300, h: 34, skin: 'heading' }],
      ['n36', 'rich', { right: 30, y: 274, w: 340, h: 34, skin: 'soft', align: 'right', valign: 'middle' }],
      ['n114', 'PageDaily/ChapItem', { x: 24, y: 184 }],
      ['list_top', 'list', { ...tasks, visible: false }],
      ['list_out', 'list', { ...tasks, virtual: true }],
      ['empty', 'text', { x: 60, y: 520, right: 60, h: 80, skin: 'soft', align: 'center', wrap: true, visible: false }],
      ['pointsBg', 'shape', { x: 24, y: 994, right: 24, h: 180, skin: 'well' }],
      ['down', 'PageDaily/ActivityBar', { x: 24, y: 1050 }],
      ['n25', 'loader', { x: 44, y: 1030, w: 68, h: 68 }],
      ['ActivityNum', 'text', { x: 30, y: 1104, w: 96, h: 40, skin: 'heading', align: 'center' }],
      ['closeBtn', 'button', closeCorner],
    ],
    controllers: [['type', 'daily', 'week', 'achieve', 'tasks', 'chapter']],
    gears: [
      { on: 'type', page: [0, 1, 2, 3], child: 'n114', set: { visible: false } },
      { on: 'type', page: [2, 3, 4], child: ['pointsBg', 'down', 'n25', 'ActivityNum', 'n36'], set: { visible: false } },
      { on: 'type', page: [3, 4], child: ['tag_daily', 'tag_week', 'tag_achieve', 'n45'], set: { visible: false } },
      { on: 'type', page: 3, child: 'empty', set: { visible: true } },
      { on: 'type', page: 4, child: 'list_out', set: { y: 346, h: 837 } },
    ],
  },
  /** Points of the day, with their boxes. */
  ActivityBar: { size: [672, 112], opaque: false, children: [['progress', 'progress', { x: 110, y: 50, w: 510, h: 16 }]] },
  Toggle: {
    kind: 'button',
    size: [220, 66],
    children: [
      ['n1', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 10, y: 11, w: 44, h: 44 }],
      ['title', 'text', { x: 56, y: 0, right: 8, bottom: 0, skin: 'name', align: 'center' }],
      ['RP', 'shape', redPoint],
    ],
    controllers: [['button', 'up', 'down']],
    gears: [{ on: 'button', page: 1, child: 'n1', set: { skin: 'tabChosen' } }],
  },
  DailyVitalityItem: {
    size: [672, 140],
    children: [
      ['n75', 'shape', { fill: true, skin: 'row' }],
      ['description', 'rich', { x: 18, y: 3, w: 480, h: 36, valign: 'middle' }],
      ['frequency', 'text', { x: 326, y: 44, w: 178, h: 90, size: 22, valign: 'middle', wrap: true }],
      ['reward_list', 'list', { x: 16, y: 39, w: 336, h: 108, scale: 0.9, ...itemRow }],
      ['yilingqu', 'shape', { right: 62, center: 'y', w: 56, h: 56, skin: 'tick', visible: false }],
      ['Button_Get', 'AppPreload/Button', rowButton],
      ['Button_Go', 'AppPreload/Button', { ...rowButton, skin: 'buttonBlue' }],
      ['Button_Limit', 'text', { ...rowButton, skin: 'soft', align: 'center', valign: 'middle', wrap: true, visible: false }],
    ],
    controllers: [
      ['type', 'daily', 'week', 'achieve'],
      ['top', 'no', 'pinned'],
    ],
    gears: [
      { on: 'top', page: 1, child: 'n75', set: { skin: 'rowOwn' } },
      // What is to be done each day stands beside the rewards.
      { on: 'type', page: 0, child: 'description', set: { color: '#bdb2e6' } },
      { on: 'type', page: 2, child: 'reward_list', set: { w: 530 } },
    ],
  },
  /** What the whole chapter gives. */
  ChapItem: {
    size: [672, 150],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'list', { x: 134, y: 46, w: 400, h: 108, scale: 0.9, ...itemRow }],
      ['n2', 'AppPreload/Button', { right: 16, y: 64, w: 150, h: 62 }],
      ['n3', 'text', { x: 18, y: 4, w: 470, h: 40, skin: 'heading' }],
      ['n4', 'text', { x: 18, y: 58, w: 110, h: 76, skin: 'soft', valign: 'middle', wrap: true }],
      ['n5', 'text', { right: 16, y: 14, w: 150, h: 36, skin: 'number', align: 'center' }],
      ['n6', 'shape', { right: 62, y: 66, w: 56, h: 56, skin: 'tick', visible: false }], // done
    ],
    controllers: [['state', 'open', 'taken']],
    gears: [
      { on: 'state', page: 1, child: 'n2', set: { visible: false } },
      { on: 'state', page: 1, child: 'n6', set: { visible: true } },
    ],
  },
});

/**
 * Merges this package into the shared Packages interface, for types alone; nothing here runs. With
 * "typeof", components added above show up in the type without an edit here. The path must resolve
 * to the same module as the import of definePackage, or the merge misses the interface.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageDaily: typeof PageDaily;
  }
}
