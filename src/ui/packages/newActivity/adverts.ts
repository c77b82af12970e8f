/*
 * Lays out two full advert pages, a task dialog and the rows for their lists, and exports them as
 * one record of components. Rows are reached by strings such as 'PageNewActivity/AdTask', so the
 * record has to end up in the package of that name for the lists to find them. Both pages begin
 * with the same land and picture, which puts these behind the cards and lists that follow.
 * Controllers choose between children that share a place: in incentivead, n5 and n6 both stand at
 * y 496 with height 76, and c1 hides one of them on each page. AdTask's gears act on 'claimed'
 * only, so 'running' and 'claimable' differ in nothing set here.
 */
import type { Components } from '../../../platform/kit/package';
import { vista } from '../parts';
import { frame, itemRow, rewardRow, unseen } from '../places';

/** It reaches over the page's foot, down to the edge of the screen. */
const land = vista('adverts', -122);
/**
 * Shared by incentivead and passCard, so a change moves the picture on both. It is centred on the
 * 720 wide page, 14 + 692 + 14, and ends at 4 + 220 = 224, which leaves 10 above the card or list
 * that starts at 234; a taller picture needs those moved too. The const assertion keeps 'cover'
 * and 'card' as literal types, which would otherwise widen to string.
 */
const picture = { x: 14, y: 4, w: 692, h: 220, fit: 'cover', skin: 'card' } as const;

/** Rewards for watching adverts. */
export const adverts = {
  incentivead: {
    size: [720, 924],
    children: [
      land,
      ['n0', 'loader', picture],
      ['n1', 'shape', { x: 14, y: 234, w: 692, h: 370, skin: 'card' }],
      ['n2', 'text', { x: 40, y: 248, w: 640, h: 44, skin: 'heading', align: 'center' }],
      ['n3', 'list', { x: 40, y: 304, w: 640, h: 112, ...rewardRow }],
      ['n4', 'rich', { x: 40, y: 428, w: 640, h: 44, align: 'center' }],
      ['n5', 'AppPreload/Button', { center: 'x', y: 496, w: 340, h: 76 }],
      ['n6', 'rich', { x: 40, y: 496, w: 640, h: 76, skin: 'gold', align: 'center' }],
      ['n7', 'shape', { x: 14, y: 614, w: 692, h: 296, skin: 'card' }],
      ['n8', 'text', { x: 40, y: 626, w: 640, h: 44, skin: 'heading', align: 'center' }],
      ['n9', 'list', { x: 40, y: 682, w: 640, h: 112, ...rewardRow }],
      ['n10', 'AppPreload/Button', { x: 70, y: 818, w: 270, h: 68, skin: 'buttonBlue' }],
      ['n11', 'AppPreload/Button', { x: 380, y: 818, w: 270, h: 68, skin: 'buttonBlue' }],
    ],
    controllers: [['c1', 'open', 'usedUp']],
    gears: [
      { on: 'c1', page: 0, child: 'n6', set: { visible: false } },
      { on: 'c1', page: 1, child: 'n5', set: { visible: false } },
    ],
  },
  AdTasks: {
    size: [720, 860],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'list', { x: 36, y: 100, right: 36, bottom: 34, item: 'PageNewActivity/AdTask', gap: 8, virtual: true }],
    ],
  },
  AdTask: {
    size: [648, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n4', 'rich', { x: 20, y: 8, w: 600, h: 42, skin: 'name' }],
      ['n1', 'list', { x: 20, y: 54, w: 420, h: 106, ...itemRow }],
      ['n2', 'AppPreload/Button', { right: 16, bottom: 30, w: 170, h: 66 }],
      ['got', 'shape', { right: 70, bottom: 32, w: 62, h: 62, skin: 'tick', visible: false }],
    ],
    controllers: [['state', 'running', 'claimable', 'claimed']],
    gears: [
      { on: 'state', page: 2, child: 'n2', set: { visible: false } },
      { on: 'state', page: 2, child: 'got', set: { visible: true } },
    ],
  },
  passCard: {
    size: [720, 924],
    children: [
      land,
      ['n0', 'loader', picture],
      ['n1', 'list', { x: 24, y: 234, w: 672, bottom: 10, item: 'PageNewActivity/passCardItem', gap: 8, virtual: true }],
    ],
  },
  passCardItem: {
    size: [672, 176],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', unseen],
      ['n2', 'list', { x: 24, y: 58, w: 440, h: 106, ...itemRow }],
      ['n3', 'AppPreload/Button', { right: 16, y: 60, w: 170, h: 66 }],
      ['n4', 'text', { x: 24, y: 8, w: 400, h: 44, skin: 'name' }],
      ['n5', 'rich', { right: 16, y: 12, w: 170, h: 40, align: 'center' }],
      ['n6', 'rich', { right: 16, y: 130, w: 170, h: 38, skin: 'gold', align: 'center' }],
    ],
    controllers: [['c1', 'lasting', 'resetting']],
    gears: [{ on: 'c1', page: 0, child: 'n6', set: { visible: false } }],
  },
} as const satisfies Components;
