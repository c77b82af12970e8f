import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { itemRow, unseen } from '../places';

// In rows of missions and gifts: what there is, the button that takes it, and the tick when that is done.
const rewards = { x: 24, y: 52, w: 440, h: 106, ...itemRow } as const;
const take = { right: 16, bottom: 30, w: 170, h: 66 } as const;
const taken = { right: 64, bottom: 34, w: 60, h: 60, skin: 'tick', visible: false } as const;

/** The rows of activities: missions, gifts and rankings. */
export const rows = {
  FlowerPlayer: {
    size: [672, 116],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 16, y: 26, w: 64, h: 64, skin: 'crown', visible: false }],
      ['n2', 'text', { x: 8, y: 20, w: 80, h: 76, skin: 'title', align: 'center' }],
      ['n3', 'CommonCom/RoleHeadCom', { x: 100, y: 10 }],
      ['n4', 'text', { x: 210, y: 12, w: 220, h: 36, skin: 'name' }],
      ['n5', 'CommonCom/ServerLabelCom', { x: 210, y: 62 }],
      ['n6', 'loader', { x: 330, y: 62, w: 70, h: 34, skin: 'bare' }],
      ['n7', 'shape', { right: 140, y: 38, w: 40, h: 40, skin: 'heart' }],
      ['n8', 'text', { right: 16, y: 34, w: 120, h: 48, skin: 'gold', align: 'right' }],
      ['n9', 'text', { x: 210, y: 40, w: 300, h: 36, skin: 'soft', visible: false }],
      ['n10', 'loader', { x: 436, y: 12, w: 34, h: 34, skin: 'bare' }],
      ['n11', 'shape', unseen],
    ],
    controllers: [
      ['index', 'other', 'first', 'second', 'third', 'fourth'],
      ['type', 'player', 'own', 'empty'],
    ],
    gears: [
      { on: 'index', page: [1, 2, 3], child: 'n0', set: { skin: 'rowOwn' } },
      { on: 'type', page: 2, child: ['n3', 'n4', 'n5', 'n7', 'n8'], set: { visible: false } },
      { on: 'type', page: 2, child: 'n9', set: { visible: true } },
    ],
  },
  FlowerReward: {
    size: [672, 124],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'text', { x: 10, y: 0, w: 160, h: 124, skin: 'heading', align: 'center' }],
      ['n2', 'list', { x: 180, y: 9, w: 480, h: 106, ...itemRow }],
      ['n3', 'shape', { x: 174, y: 12, w: 2, h: 100, skin: 'line' }],
      ...alike('shape', ['n4', 'n5', 'n6', 'n7', 'n8'], unseen),
    ],
    controllers: [
      ['index', 'other', 'first', 'second', 'third', 'fourth'],
      ['c1', '0', '1'],
      ['c2', '0', '1'],
    ],
  },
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
  RankRow: {
    size: [672, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['rank', 'text', { x: 8, y: 22, w: 70, h: 76, skin: 'title', align: 'center' }],
      ['role', 'CommonCom/RoleHeadCom', { x: 84, y: 12 }],
      ['server', 'CommonCom/ServerLabelCom', { x: 190, y: 62 }],
      ['name', 'text', { x: 190, y: 14, w: 170, h: 36, skin: 'name' }],
      ['target', 'shape', unseen],
      ['mapName', 'text', { x: 306, y: 62, w: 120, h: 30, skin: 'soft' }],
      ['power', 'CommonCom/PowerCom', { x: 306, y: 60, w: 150, h: 34, visible: false }],
      ['icon', 'loader', { x: 370, y: 16, w: 32, h: 32 }],
      ['num', 'text', { x: 408, y: 14, w: 90, h: 36, skin: 'number' }],
      ['gm', 'loader', { x: 400, y: 62, w: 60, h: 30, skin: 'bare' }],
      ['rewards', 'list', { right: 10, y: 20, w: 250, h: 106, scale: 0.74, ...itemRow, gap: 6 }],
      ['myRankTitle', 'text', { x: 8, y: 4, w: 90, h: 26, skin: 'soft', size: 14 }],
    ],
    controllers: [
      ['c2', '0', '1'],
      ['index', 'other', 'first', 'second', 'third'],
      ['isCross', 'no', 'yes'],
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
