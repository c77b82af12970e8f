import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { closeCorner, itemRow, redPoint, rowButton } from './places';

export const PageDaily = definePackage('PageDaily', 'xf42m9of', {
  /** Tasks by day and week, achievements and chapter tasks: the pages of "type". */
  TaskDialogCom: {
    size: [720, 1180],
    children: [
      ['n0', 'shape', { fill: true, skin: 'panel' }],
      ['header', 'loader', { x: 14, y: 14, right: 14, h: 170, fit: 'cover', skin: 'well' }],
      ...alike('PageDaily/Toggle', ['tag_daily', 'tag_week', 'tag_achieve'], { x: 24, y: 196 }, [226, 0]),
      ['down', 'PageDaily/ActivityBar', { x: 24, y: 272 }],
      ['n25', 'loader', { x: 34, y: 284, w: 56, h: 56, skin: 'star' }],
      ['ActivityNum', 'text', { x: 22, y: 340, w: 80, h: 34, skin: 'number', align: 'center' }],
      ['n45', 'text', { x: 30, y: 396, w: 380, h: 34, skin: 'heading' }],
      ['n36', 'text', { right: 30, y: 396, w: 280, h: 34, skin: 'soft', align: 'right' }],
      ['n114', 'PageDaily/ChapItem', { x: 24, y: 272 }],
      ['list_top', 'list', { x: 24, y: 436, right: 24, h: 126, item: 'PageDaily/DailyVitalityItem', gap: 8 }],
      ['list_out', 'list', { x: 24, y: 436, right: 24, bottom: 30, item: 'PageDaily/DailyVitalityItem', gap: 8, virtual: true }],
      ['closeBtn', 'button', closeCorner],
    ],
    controllers: [['type', 'daily', 'week', 'achieve', 'tasks', 'chapter']],
    gears: [
      { on: 'type', page: [0, 1, 2, 3], child: 'n114', set: { visible: false } },
      { on: 'type', page: [2, 3, 4], child: ['down', 'n25', 'ActivityNum'], set: { visible: false } },
      { on: 'type', page: [3, 4], child: ['tag_daily', 'tag_week', 'tag_achieve'], set: { visible: false } },
    ],
  },
  /** Points of the day, with their boxes. */
  ActivityBar: {
    size: [672, 112],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['progress', 'progress', { x: 90, y: 66, w: 560, h: 22 }],
    ],
  },
  Toggle: {
    kind: 'button',
    size: [220, 66],
    children: [
      ['n1', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 10, y: 6, right: 10, bottom: 6 }],
      ['RP', 'shape', redPoint],
    ],
    controllers: [['button', 'up', 'down']],
    gears: [{ on: 'button', page: 1, child: 'n1', set: { skin: 'tabChosen' } }],
  },
  DailyVitalityItem: {
    size: [672, 126],
    children: [
      ['n75', 'shape', { fill: true, skin: 'row' }],
      ['description', 'rich', { x: 18, y: 8, w: 330, h: 36, size: 20 }],
      ['frequency', 'rich', { x: 352, y: 8, w: 130, h: 36, color: '#8cff8c', align: 'right' }],
      ['reward_list', 'list', { x: 18, y: 46, w: 680, h: 106, scale: 0.68, ...itemRow }],
      ['yilingqu', 'shape', { right: 62, center: 'y', w: 56, h: 56, skin: 'tick', visible: false }],
      ['Button_Get', 'AppPreload/Button', rowButton],
      ['Button_Go', 'AppPreload/Button', { ...rowButton, skin: 'buttonBlue' }],
      ['Button_Limit', 'text', { right: 16, center: 'y', w: 150, h: 62, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [
      ['type', 'daily', 'week', 'achieve'],
      ['top', '0', 'pinned'],
    ],
    gears: [{ on: 'top', page: 1, child: 'n75', set: { skin: 'rowOwn' } }],
  },
  /** What the whole chapter gives. */
  ChapItem: {
    size: [672, 120],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'CommonCom/ItemIconCom', { x: 16, y: 7 }],
      ['n2', 'text', { x: 136, y: 10, w: 340, h: 34, skin: 'heading' }],
      ['n3', 'progress', { x: 136, y: 58, w: 330, h: 24 }],
      ['n4', 'text', { x: 136, y: 86, w: 330, h: 26, skin: 'soft' }],
      ['n5', 'AppPreload/Button', rowButton],
      ['n6', 'shape', { right: 10, y: 20, w: 22, h: 22, skin: 'redPoint' }],
    ],
    controllers: [['state', 'open', 'ready']],
    gears: [{ on: 'state', page: 0, child: 'n6', set: { visible: false } }],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageDaily: typeof PageDaily;
  }
}
