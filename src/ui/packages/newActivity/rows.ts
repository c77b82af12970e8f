import type { Components } from '../../../platform/kit/package';
import { itemRow } from '../places';

// In rows of missions and gifts: what there is, the button that takes it, and the tick when that is done.
const rewards = { x: 24, y: 52, w: 440, h: 106, ...itemRow } as const;
const take = { right: 16, bottom: 30, w: 170, h: 66 } as const;
const taken = { right: 64, bottom: 34, w: 60, h: 60, skin: 'tick', visible: false } as const;

/** The rows of activities: missions, gifts and rankings. */
export const rows = {
  OfferRow: {
    size: [672, 122],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['item', 'CommonCom/ItemIconCom', { x: 14, y: 8 }],
      ['name', 'rich', { x: 136, y: 14, w: 330, h: 40, skin: 'name' }],
      ['desc', 'rich', { x: 136, y: 56, w: 330, h: 56, size: 18, valign: 'middle', wrap: true }],
      ['button', 'AppPreload/Button', { right: 16, center: 'y', w: 160, h: 62 }],
    ],
  },
  /** A mission with its reward. */
  MissionRow: {
    size: [672, 166],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 0, y: 0, w: 10, h: 166, skin: 'goldLine' }],
      ['got', 'shape', taken],
      ['list', 'list', rewards],
      ['button', 'AppPreload/Button', take],
      ['title', 'rich', { x: 24, y: 8, w: 460, h: 40, skin: 'name' }],
      ['count', 'rich', { right: 16, y: 8, w: 170, h: 40, skin: 'gold', align: 'right' }],
    ],
    controllers: [['c1', 'open', 'done']],
    gears: [
      { on: 'c1', page: 1, child: 'button', set: { visible: false } },
      { on: 'c1', page: 1, child: 'got', set: { visible: true } },
    ],
  },
  passCardItem: {
    size: [672, 176],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 0, y: 0, w: 10, h: 176, skin: 'goldLine' }],
      ['n2', 'list', { x: 24, y: 58, w: 440, h: 106, ...itemRow }],
      ['n3', 'AppPreload/Button', take],
      ['n4', 'rich', { x: 24, y: 8, w: 400, h: 44, skin: 'name' }],
      ['n5', 'rich', { right: 16, y: 8, w: 200, h: 40, skin: 'soft', align: 'right' }],
      ['n6', 'rich', { right: 16, bottom: 30, w: 170, h: 66, skin: 'gold', align: 'center' }],
    ],
    controllers: [['c1', 'open', 'waiting']],
    gears: [
      { on: 'c1', page: 0, child: 'n6', set: { visible: false } },
      { on: 'c1', page: 1, child: 'n3', set: { visible: false } },
    ],
  },
  CreatorRow: {
    size: [672, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 16, y: 17, w: 96, h: 96, skin: 'portrait' }],
      ['name', 'text', { x: 128, y: 16, w: 350, h: 40, skin: 'name' }],
      ['desc', 'rich', { x: 128, y: 60, w: 350, h: 60, size: 18, valign: 'middle', wrap: true }],
      ['button', 'PageNewActivity/SIABtn', { right: 16, center: 'y', w: 160, h: 62 }],
    ],
  },
} as const satisfies Components;
