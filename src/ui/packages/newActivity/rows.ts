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
} as const satisfies Components;
