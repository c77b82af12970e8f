import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageLuckyCat';
import { bodies } from './newActivity/bodies';
import { dialogs } from './newActivity/dialogs';
import { games } from './newActivity/games';
import { heads } from './newActivity/heads';
import { hub } from './newActivity/hub';
import { rows } from './newActivity/rows';
import { titles } from './newActivity/titles';
import { alike, titled } from './parts';
import { frame, redPoint, spot, unseen } from './places';

export const PageNewActivity = definePackage('PageNewActivity', '8vpacsbt', {
  ...hub,
  ...titles,
  ...bodies,
  ...dialogs,
  ...heads,
  ...games,
  ...rows,

  SelectItem: {
    size: [160, 190],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'CommonCom/ItemIconCom', { x: 27, y: 44 }],
      ['n2', 'text', { x: 0, y: 4, w: 160, h: 38, skin: 'name', align: 'center' }],
      ['n3', 'shape', { center: 'both', w: 64, h: 64, skin: 'tick', visible: false }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [
      ['c1', 'open', 'claimed'],
      ['line', '0', '1'],
    ],
    gears: [{ on: 'c1', page: 1, child: 'n3', set: { visible: true } }],
  },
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
  // Seven days

  DayToggle: {
    kind: 'button',
    size: [152, 66],
    children: [
      ['n0', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', unseen],
      ['lock', 'shape', { right: 8, y: 18, w: 28, h: 28, skin: 'lock' }],
      ['rp', 'shape', redPoint],
      ['title', 'text', { fill: true, skin: 'name', align: 'center' }],
    ],
    controllers: [
      ['state', 'up', 'down'],
      ['unlock', 'locked', 'open'],
    ],
    gears: [
      { on: 'state', page: 1, child: 'n0', set: { skin: 'tabChosen' } },
      { on: 'unlock', page: 1, child: 'lock', set: { visible: false } },
    ],
  },
  SevenDayBounty: {
    size: [692, 980],
    children: [
      ['tasks', 'list', { x: 10, y: 180, w: 672, h: 740, item: 'PageNewActivity/MissionRow', gap: 8, virtual: true }],
      ['progress', 'PageNewActivity/RewardBox', { x: 10, y: 60 }],
      ['tipIcon', 'shape', { x: 20, bottom: 16, w: 32, h: 32, skin: 'tip' }],
      ['timeBg', 'shape', { x: 10, y: 4, right: 10, h: 44, skin: 'label' }],
      ['time', 'rich', { x: 20, y: 4, w: 652, h: 44, skin: 'gold', align: 'center' }],
      ['tip', 'rich', { x: 62, bottom: 12, w: 600, h: 40, skin: 'soft' }],
    ],
  },
  RewardBox: {
    size: [672, 110],
    children: [
      ['n37', 'shape', { x: 70, y: 42, w: 500, h: 30, skin: 'track' }],
      ['progressBar', 'loader', { x: 73, y: 45, w: 494, h: 24, skin: 'bar' }],
      ['guang', 'loader', { right: 0, y: 0, w: 110, h: 110, skin: 'glow', visible: false }],
      ['boxIcon', 'loader', { right: 12, y: 12, w: 86, h: 86, skin: 'chest' }],
      ['icon', 'loader', { x: 0, y: 22, w: 66, h: 66 }],
      ['barTxt', 'text', { x: 70, y: 42, w: 500, h: 30, skin: 'number', align: 'center' }],
    ],
    controllers: [['type', 'open', 'ready', 'done']],
    gears: [
      { on: 'type', page: 1, child: 'guang', set: { visible: true } },
      { on: 'type', page: 2, child: 'boxIcon', set: { alpha: 0.5 } },
    ],
  },
  SevenDayPassion: {
    size: [692, 1080],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 200, fit: 'cover', skin: 'card' }],
      ...alike('shape', ['n10', 'n11'], unseen),
      ['n1', 'shape', { x: 0, y: 280, right: 0, h: 2, skin: 'goldLine' }],
      ['n2', 'loader', unseen],
      ['n3', 'list', { x: 0, y: 208, w: 692, h: 66, item: 'PageNewActivity/DayToggle', flow: 'right', gap: 8 }],
      ['n4', 'shape', { x: 10, y: 292, right: 10, h: 340, skin: 'well' }],
      ['n5', 'PageNewActivity/CardBoard', { x: 46, y: 304 }],
      ['n6', 'PageNewActivity/CostButton', { center: 'x', y: 646 }],
      ['n7', 'list', { x: 10, y: 740, w: 672, h: 330, item: 'PageNewActivity/MissionRow', gap: 8, virtual: true }],
      ['n8', 'shape', unseen],
      ['n9', 'rich', { x: 20, y: 150, w: 652, h: 40, skin: 'gold', align: 'center' }],
    ],
  },
  /** Six cards, of which one may be turned. */
  CardBoard: {
    size: [600, 320],
    children: [
      ...alike('PageNewActivity/BoardCard', ['n0', 'n1', 'n2'], { x: 0, y: 0 }, [205, 0]),
      ...alike('PageNewActivity/BoardCard', ['n3', 'n4', 'n5'], { x: 0, y: 164 }, [205, 0]),
    ],
  },
  BoardCard: {
    size: [190, 150],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 42, y: 22 }],
      ['fg', 'loader', { fill: true, skin: 'card' }],
    ],
  },
  CostButton: {
    size: [306, 76],
    children: [
      ['n0', 'shape', { fill: true, skin: 'button' }],
      ['n1', 'CommonCom/IconItem3', { x: 70, y: 18 }],
      ['n2', 'shape', redPoint],
    ],
  },
  SevendayTarget: {
    size: [692, 1080],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 200, fit: 'cover', skin: 'card' }],
      ['n1', 'list', { x: 0, y: 208, w: 692, h: 66, item: 'PageNewActivity/DayToggle', flow: 'right', gap: 8 }],
      ['n2', 'shape', unseen],
      ['n3', 'PageNewActivity/TargetTabs', { x: 0, y: 410 }],
      ['n4', 'list', { x: 10, y: 490, w: 672, h: 580, item: 'PageNewActivity/sevenDayItem', gap: 8, virtual: true }],
      ['n5', 'PageNewActivity/SDTProgress', { x: 10, y: 284 }],
      ['n6', 'shape', unseen],
      ['n7', 'rich', { x: 20, y: 150, w: 652, h: 40, skin: 'gold', align: 'center' }],
    ],
  },
  TargetTabs: {
    size: [692, 72],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n4', 'list', { x: 10, y: 3, w: 672, h: 66, item: 'PageNewActivity/DayToggle', flow: 'right', gap: 8 }],
    ],
    controllers: [['index', '0', '1', '2']],
  },
  /** The week's points, with rewards along the bar. */
  SDTProgress: {
    size: [672, 120],
    children: [
      ['n0', 'progress', { x: 70, y: 80, w: 580, h: 24 }],
      ['n1', 'shape', { x: 4, y: 64, w: 52, h: 52, skin: 'star' }],
      ['n2', 'component', { x: 70, y: 0, w: 580, h: 80 }],
      ['n3', 'text', { x: 0, y: 86, w: 62, h: 30, skin: 'number', align: 'center' }],
    ],
  },
  SDTReward: {
    size: [90, 100],
    opaque: false,
    children: [
      ['guang', 'loader', { x: -4, y: -10, w: 98, h: 98, skin: 'glow', visible: false }],
      ['n0', 'CommonCom/ItemIconCom', { x: 10, y: 0, scale: 0.66 }],
      ['n1', 'component', spot(45, 96)],
      ['n2', 'text', { x: 0, y: 72, w: 90, h: 26, skin: 'number', align: 'center' }],
    ],
    controllers: [['effect', 'no', 'yes']],
    gears: [{ on: 'effect', page: 1, child: 'guang', set: { visible: true } }],
  },
  RightButton: {
    size: [190, 110],
    children: [
      ['bg', 'shape', { x: 0, y: 42, w: 190, h: 68, skin: 'button' }],
      ['icon', 'loader', { x: 30, y: 2, w: 36, h: 36 }],
      ['oneValueTxt', 'text', { x: 72, y: 2, w: 110, h: 36, skin: 'number' }],
      ['title', 'text', { x: 0, y: 42, w: 190, h: 68, skin: 'buttonText', align: 'center' }],
      ['redpoint', 'shape', { right: -6, y: 36, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  // Offers

  RestrictedBuyGiftDlg: {
    size: [720, 1000],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg', 'loader', { x: 30, y: 96, right: 30, h: 150, fit: 'cover', skin: 'well' }],
      ['gifts', 'list', { x: 30, y: 260, right: 30, bottom: 30, item: 'PageNewActivity/RestrictedBuyGiftItem', gap: 10, virtual: true }],
    ],
  },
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
