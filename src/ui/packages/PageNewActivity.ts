import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageLuckyCat';
import { boards } from './newActivity/boards';
import { bodies } from './newActivity/bodies';
import { dialogs } from './newActivity/dialogs';
import { draws } from './newActivity/draws';
import { fairground } from './newActivity/fairground';
import { games } from './newActivity/games';
import { hub } from './newActivity/hub';
import { markets } from './newActivity/markets';
import { offers } from './newActivity/offers';
import { rows } from './newActivity/rows';
import { sevenDays } from './newActivity/sevenDays';
import { titles } from './newActivity/titles';
import { titled } from './parts';
import { unseen } from './places';

export const PageNewActivity = definePackage('PageNewActivity', '8vpacsbt', {
  ...hub,
  ...titles,
  ...bodies,
  ...dialogs,
  ...draws,
  ...fairground,
  ...markets,
  ...games,
  ...rows,
  ...boards,
  ...sevenDays,
  ...offers,

  iconItem: {
    size: [110, 130],
    children: [
      ['n17', 'shape', { x: 7, y: 1, w: 96, h: 84, skin: 'footChosen', visible: false }],
      ['icon', 'loader', { x: 17, y: 5, w: 76, h: 76, skin: 'slot' }],
      ['activityid', 'text', { x: 0, y: 84, w: 110, h: 40, skin: 'iconName', align: 'center', valign: 'middle', wrap: true }],
      ['orangeBtn', 'shape', { x: 7, y: 1, w: 96, h: 84, skin: 'selected', visible: false }],
      ['ResPoint', 'shape', { right: 10, y: 0, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  // Offers

  passCard: {
    size: [692, 960],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 240, fit: 'cover', skin: 'card' }],
      ['n1', 'list', { x: 10, y: 250, w: 672, h: 700, item: 'PageNewActivity/passCardItem', gap: 8, virtual: true }],
    ],
  },
  /** Creators whom the player may support. */
  SIAMainList: {
    size: [692, 980],
    children: [
      ['n0', 'list', { x: 10, y: 10, w: 672, h: 860, item: 'PageNewActivity/CreatorRow', gap: 8, virtual: true }],
      ['n1', 'PageNewActivity/SIABtn', { center: 'x', bottom: 16 }],
    ],
  },
  SIABtn: { kind: 'button', size: [306, 66], children: titled('bg', 'txt') },
  SIABindPage: {
    size: [692, 980],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'shape', { x: 20, y: 330, right: 20, h: 2, skin: 'goldLine' }],
      ['n2', 'loader', { x: 20, y: 20, w: 652, h: 290, fit: 'cover', skin: 'well' }],
      ['n3', 'button', { right: 30, y: 30, w: 66, h: 66, skin: 'help', text: '?' }],
      ['n4', 'PageNewActivity/CreatorRow', { x: 10, y: 350 }],
      ['n5', 'shape', { x: 60, y: 590, right: 200, h: 66, skin: 'input' }],
      ['n6', 'shape', { x: 60, y: 690, right: 60, h: 66, skin: 'label' }],
      ['n7', 'button', { right: 60, y: 590, w: 130, h: 66, skin: 'buttonBlue' }],
      ['n8', 'PageNewActivity/SIABtn', { center: 'x', bottom: 40 }],
      ['n9', 'shape', unseen],
      ['n10', 'text', { x: 60, y: 546, w: 572, h: 36, skin: 'heading' }],
      ['n11', 'input', { x: 76, y: 590, w: 400, h: 66, size: 22 }],
      ['n12', 'text', { x: 76, y: 690, w: 200, h: 66, skin: 'soft' }],
      ['n13', 'text', { x: 280, y: 690, w: 340, h: 66, skin: 'gold' }],
      ['n14', 'rich', { x: 60, y: 770, w: 572, h: 80, skin: 'soft', align: 'center', wrap: true }],
    ],
    controllers: [['bind', 'none', 'bound']],
    gears: [
      { on: 'bind', page: 0, child: ['n6', 'n12', 'n13', 'n4'], set: { visible: false } },
      { on: 'bind', page: 1, child: ['n5', 'n7', 'n10', 'n11'], set: { visible: false } },
    ],
  },
  /** Presents one activity of a new server. */
  NewServerGuide: {
    size: [720, 860],
    children: [
      ['panel', 'shape', { x: 10, y: 0, right: 10, bottom: 0, skin: 'panel' }],
      ['bg', 'loader', { x: 30, y: 84, right: 30, h: 490, fit: 'cover' }],
      ['rewards', 'list', { x: 60, y: 600, w: 600, h: 120, item: 'CommonCom/ItemIconCom', flow: 'right', gap: 14, align: 'center' }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 36, w: 306, h: 66 }],
      ['close', 'button', { right: 26, y: 14, w: 56, h: 56, skin: 'close', text: '×' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageNewActivity: typeof PageNewActivity;
  }
}
