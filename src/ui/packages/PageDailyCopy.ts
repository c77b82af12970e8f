/*
 * Lays out two groups of screens as data for definePackage: the copies with their difficulties,
 * and the statue challenge with its dialogs. NewMain lists CopyItem cards and OtherCopy lists
 * CopyChildItem rows; GrabStatueMain places six GbsStatue parts directly, and the Gbs dialogs nest
 * their own sections and rows. Small parts are shared, so an edit shows in several places: BuyDesp
 * sits in CopyItem and OtherCopy, and GbsAttr fills lists in GbsStatue and ChallengeDown.
 * Controllers hold the state of a component, and their gears turn a page number into visibility,
 * colour, skin or size.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, tab, titled } from './parts';
import { frame, itemRow, oneButton, rewardRow, unseen } from './places';

/**
 * Sizes and positions depend on one another by hand. GbsChallengeDlg stacks its sections 12 apart:
 * top ends at 96 + 154 = 250, playerInfo runs from 262 to 740, down from 752 to 872, tip starts at
 * 884; a taller section means moving those below. In CopyChildItem, n3 stands at right 176 because
 * n8 takes 14 + 154 and 8 is the gap. CopyButton's price page cuts the caption to height 44,
 * making room for the icon and number at y 42. The rays are anchored at their middle, so x 360 is
 * the centre they turn around, once in 16 seconds.
 */
export const PageDailyCopy = definePackage('PageDailyCopy', 'l7fsnru6', {
  // Daily copies

  NewMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bosses', 'AppPreload/Button', { x: 14, y: 104, right: 14, h: 66, skin: 'buttonBlue' }],
      ['n0', 'list', { x: 14, y: 182, right: 14, bottom: 124, item: 'PageDailyCopy/CopyItem', gap: 12, virtual: true }],
      ['n1', 'shape', { center: 'x', y: 184, w: 44, h: 30, skin: 'arrowFold' }],
      ['n2', 'shape', { center: 'x', bottom: 126, w: 44, h: 30, skin: 'arrowDown' }],
    ],
  },
  /** One kind of copy. */
  CopyItem: {
    size: [692, 190],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ...alike('shape', ['n1', 'n4', 'n6', 'n10'], unseen),
      ['n2', 'shape', { x: 20, y: 118, w: 320, h: 48, skin: 'label' }],
      ['n3', 'loader', unseen],
      ['n5', 'text', { x: 28, y: 22, w: 420, h: 50, skin: 'title' }],
      ['n7', 'PageDailyCopy/BuyDesp', { right: 16, y: 22 }],
      ['n8', 'AppPreload/Button', { right: 16, bottom: 24, w: 170, h: 66 }],
      ['n9', 'text', { x: 40, y: 118, w: 420, h: 48, size: 20 }],
      ['n14', 'shape', { right: 10, bottom: 82, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['lock_2', 'PageDailyCopy/LockLabel', { x: 0, y: 0 }],
    ],
    controllers: [['lock', 'open', 'locked']],
    gears: [{ on: 'lock', page: 0, child: 'lock_2', set: { visible: false } }],
  },
  LockLabel: {
    size: [692, 190],
    children: [
      ['n0', 'shape', { fill: true, skin: 'iconShade' }],
      ['n1', 'shape', { right: 100, y: 14, w: 56, h: 56, skin: 'lock' }],
      ['n2', 'rich', { right: 8, y: 74, w: 240, h: 40, size: 20, align: 'center' }],
    ],
  },
  /** Entries that are left; a tap buys more. */
  BuyDesp: {
    size: [180, 40],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'rich', { x: 8, y: 0, right: 8, h: 40, size: 18, align: 'center' }],
    ],
  },
  // Difficulties of a copy

  OtherCopy: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'PageDailyCopy/CopyHeader', { x: 20, y: 92 }],
      ['n2', 'shape', { x: 20, y: 270, right: 20, h: 2, skin: 'line' }],
      ['n3', 'PageDailyCopy/BuyDesp', { right: 36, y: 216 }],
      ['n4', 'list', { x: 24, y: 286, right: 24, bottom: 120, item: 'PageDailyCopy/CopyChildItem', gap: 10, virtual: true }],
      ['n5', 'text', { x: 44, y: 108, w: 460, h: 44, skin: 'title' }],
      ['n6', 'rich', { x: 44, y: 160, w: 400, h: 90, size: 20, wrap: true }],
      ['n7', 'shape', { x: 20, bottom: 110, right: 20, h: 2, skin: 'line' }],
      ['n8', 'PageDailyCopy/Power', { x: 36, bottom: 36 }],
      ['n9', 'PageDailyCopy/SweepButton', { right: 36, bottom: 32 }],
    ],
    controllers: [['onekey', 'none', 'offered']],
    gears: [{ on: 'onekey', page: 0, child: 'n9', set: { visible: false } }],
  },
  CopyHeader: { size: [680, 174], children: [['bg', 'loader', { fill: true, fit: 'cover', skin: 'well' }]] },
  Power: {
    size: [340, 48],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n3', 'text', { x: 14, y: 0, w: 102, h: 48, skin: 'soft' }],
      ['n2', 'CommonCom/PowerCom', { x: 120, y: 2 }],
    ],
  },
  SweepButton: {
    kind: 'button',
    size: [220, 66],
    children: titled('bg', 'title', 'buttonBlue'),
  },
  CopyChildItem: {
    size: [672, 172],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { fill: true, fit: 'cover', skin: 'bare' }],
      ['n2', 'list', { x: 16, y: 56, w: 320, h: 108, ...itemRow, gap: 6 }],
      ['n3', 'PageDailyCopy/CopyButton', { right: 176, bottom: 14 }],
      ['n8', 'PageDailyCopy/CopyButton', { right: 14, bottom: 14 }],
      ['n4', 'CommonCom/PowerCom', { x: 230, y: 12, w: 160, h: 38 }],
      ['n5', 'text', { x: 18, y: 12, w: 200, h: 38, skin: 'name', size: 22 }],
      ['n6', 'text', { x: 230, y: 12, w: 200, h: 38, skin: 'gold' }],
      ['n7', 'text', { x: 400, y: 12, w: 130, h: 38, skin: 'soft' }],
    ],
    controllers: [['canSweep', 'no', 'yes']],
    gears: [{ on: 'canSweep', page: 0, child: 'n3', set: { visible: false } }],
  },
  CopyButton: {
    kind: 'button',
    size: [154, 76],
    children: [
      ['n0', 'shape', { fill: true, skin: 'buttonGrey' }],
      ['n1', 'loader', { x: 22, y: 42, w: 28, h: 28 }],
      ['n2', 'text', { x: 56, y: 42, w: 90, h: 28, skin: 'number' }],
      ['n3', 'text', { x: 0, y: 0, w: 154, h: 76, skin: 'buttonText', size: 22, align: 'center' }],
    ],
    controllers: [
      ['type', 'plain', 'price'],
      ['color', 'grey', 'sweep', 'fight'],
    ],
    gears: [
      { on: 'type', page: 0, child: ['n1', 'n2'], set: { visible: false } },
      { on: 'type', page: 1, child: 'n3', set: { h: 44 } },
      { on: 'color', page: 1, child: 'n0', set: { skin: 'buttonBlue' } },
      { on: 'color', page: 2, child: 'n0', set: { skin: 'button' } },
    ],
  },
  /** What the server gives besides the rewards of a fight. */
  ExteaRewards: {
    size: [720, 580],
    children: [
      ['n9', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 40, y: 100, right: 40, h: 350, skin: 'well' }],
      ['shine', 'loader', { center: 'x', y: 90, w: 320, h: 320 }],
      ['rays', 'shape', { x: 360, y: 250, w: 230, h: 230, skin: 'glow', pivot: [0.5, 0.5], anchored: true, alpha: 0.55 }],
      ['star1', 'shape', { x: 150, y: 190, w: 44, h: 44, skin: 'star' }],
      ['star2', 'shape', { x: 526, y: 190, w: 44, h: 44, skin: 'star' }],
      ['star3', 'shape', { x: 190, y: 300, w: 28, h: 28, skin: 'star' }],
      ['star4', 'shape', { x: 502, y: 300, w: 28, h: 28, skin: 'star' }],
      ['item', 'CommonCom/ItemIconCom', { x: 285, y: 175, scale: 1.4 }],
      ['text', 'rich', { x: 60, y: 386, w: 600, h: 50, size: 24, align: 'center', valign: 'middle' }],
      ['sureBtn', 'AppPreload/Button', oneButton],
    ],
    transitions: [['t0', { steps: [{ child: 'rays', rotation: [0, 360], ms: 16_000 }], auto: Infinity }]],
  },
  // Statue challenge

  GrabStatueMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'PageDailyCopy/GbsStatue', { x: 12, y: 910 }],
      ['n1', 'PageDailyCopy/GbsStatue', { x: 248, y: 910 }],
      ['n2', 'PageDailyCopy/GbsStatue', { x: 484, y: 910 }],
      ['n3', 'PageDailyCopy/GbsStatue', { x: 70, y: 540 }],
      ['n4', 'PageDailyCopy/GbsStatue', { x: 426, y: 540 }],
      ['n5', 'PageDailyCopy/GbsStatue', { x: 248, y: 170 }],
      ['godModel', 'component', { fill: true, touchable: false }],
      ['ticket', 'PageDailyCopy/GbsTicket', { x: 16, y: 112 }],
      ['time', 'PageDailyCopy/GbsTime', { x: 16, y: 174 }],
      ['task', 'AppPreload/Button', { right: 16, y: 108, w: 180, h: 62 }],
      ['taskPoint', 'shape', { right: 12, y: 104, w: 22, h: 22, skin: 'redPoint', touchable: false }],
    ],
  },
  GbsStatue: {
    size: [224, 320],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 224, h: 230, skin: 'bare' }],
      ['model', 'component', { x: 12, y: 36, w: 200, h: 150, touchable: false }],
      ['plate', 'shape', { x: 0, y: 214, w: 224, h: 104, skin: 'label' }],
      ['title', 'text', { x: 4, y: 216, w: 216, h: 34, skin: 'gold', align: 'center' }],
      ['holder', 'text', { x: 4, y: 248, w: 216, h: 32, size: 20, align: 'center' }],
      ['attrs', 'list', { x: 4, y: 282, w: 216, h: 32, item: 'PageDailyCopy/GbsAttr', flow: 'right', align: 'center', touchable: false }],
    ],
  },
  GbsAttr: {
    size: [106, 32],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 4, y: 2, w: 28, h: 28 }],
      ['num', 'text', { x: 34, y: 0, w: 72, h: 32, size: 18 }],
    ],
    controllers: [['c1', 'plain', 'epic', 'legend', 'god']],
    gears: [
      { on: 'c1', page: 1, child: 'num', set: { color: '#d9b3ff' } },
      { on: 'c1', page: 2, child: 'num', set: { color: '#ffd76a' } },
      { on: 'c1', page: 3, child: 'num', set: { color: '#ff9a7a' } },
    ],
  },
  GbsTicket: {
    size: [200, 54],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 8, y: 7, w: 40, h: 40, skin: 'swords' }],
      ['num', 'text', { x: 56, y: 0, w: 88, h: 54, skin: 'heading' }],
      ['add', 'button', { right: 2, y: 2, w: 50, h: 50, skin: 'round', text: '+' }],
    ],
  },
  GbsTime: {
    size: [220, 44],
    children: [
      ['n5', 'shape', { fill: true, skin: 'label' }],
      ['title', 'text', { x: 12, y: 0, w: 110, h: 44, skin: 'soft' }],
      ['clock', 'text', { right: 12, y: 0, w: 86, h: 44, align: 'right' }],
    ],
  },
  GbsChallengeDlg: {
    size: [720, 1040],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['top', 'PageDailyCopy/ChallengeTop', { x: 30, y: 96 }],
      ['playerInfo', 'PageDailyCopy/GbsPlayerInfo', { x: 30, y: 262 }],
      ['down', 'PageDailyCopy/ChallengeDown', { x: 30, y: 752 }],
      ['tip', 'text', { x: 40, y: 884, w: 640, h: 40, skin: 'soft', align: 'center' }],
      ['one', 'AppPreload/Button', oneButton],
      ['one_num', 'text', { x: 524, bottom: 36, w: 170, h: 66, size: 20 }],
    ],
  },
  ChallengeTop: {
    size: [660, 154],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 26 }],
      ['name', 'text', { x: 130, y: 14, w: 230, h: 36, skin: 'name' }],
      ['gm', 'loader', { x: 364, y: 14, w: 36, h: 36, skin: 'bare' }],
      ['power', 'CommonCom/PowerCom', { x: 130, y: 56, w: 200, h: 38 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 130, y: 104 }],
      ['nobody', 'text', { x: 30, y: 50, w: 400, h: 54, skin: 'heading' }],
      ['title', 'loader', { right: 110, y: 27, w: 100, h: 100, skin: 'bare' }],
      ['video', 'button', { right: 20, y: 44, w: 66, h: 66, skin: 'round', text: '▶' }],
    ],
    controllers: [['c1', 'nobody', 'held']],
    gears: [
      { on: 'c1', page: 0, child: ['head', 'name', 'power'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'nobody', set: { visible: false } },
    ],
  },
  ChallengeDown: {
    size: [660, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['property', 'text', { x: 18, y: 10, w: 280, h: 44, skin: 'heading' }],
      ['propertyList', 'list', { x: 310, y: 16, w: 330, h: 32, item: 'PageDailyCopy/GbsAttr', flow: 'right' }],
      ['desc', 'text', { x: 18, y: 60, w: 624, h: 44, skin: 'soft' }],
    ],
  },
  GbsPlayerInfo: {
    size: [660, 478],
    children: [
      ['bg', 'shape', { x: 0, y: 62, right: 0, bottom: 0, skin: 'well' }],
      ['tab1', 'PageDailyCopy/GbsTab', { x: 0, y: 0 }],
      ['tab2', 'PageDailyCopy/GbsTab', { x: 228, y: 0 }],
      ['bestTitle', 'text', { x: 18, y: 74, w: 300, h: 40, skin: 'heading' }],
      ['bestPower', 'CommonCom/PowerCom', { right: 18, y: 74, w: 200, h: 38 }],
      ['best', 'list', { x: 18, y: 126, w: 624, h: 110, ...rewardRow }],
      ['bestTip', 'text', { x: 18, y: 242, w: 624, h: 36, skin: 'soft', align: 'center' }],
      ['dragonTitle', 'text', { x: 18, y: 296, w: 300, h: 40, skin: 'heading' }],
      ['dragons', 'list', { x: 18, y: 344, w: 624, h: 116, item: 'CommonCom/DragonHeadCom', flow: 'right', gap: 10, align: 'center' }],
      ['teams', 'list', { x: 10, y: 72, right: 10, bottom: 10, item: 'PageDailyCopy/GbsTeam', gap: 8 }],
    ],
    controllers: [['state', 'troop', 'withDragons', 'teams']],
    gears: [
      { on: 'state', page: 0, child: ['dragonTitle', 'dragons', 'teams'], set: { visible: false } },
      { on: 'state', page: 1, child: 'teams', set: { visible: false } },
      { on: 'state', page: 2, child: ['bestTitle', 'bestPower', 'best', 'bestTip', 'dragonTitle', 'dragons'], set: { visible: false } },
    ],
  },
  GbsTab: tab([220, 56], ['c1', 'plain', 'chosen']),
  GbsTeam: {
    size: [640, 180],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 18, y: 10, w: 300, h: 40, skin: 'heading' }],
      ['power', 'CommonCom/PowerCom', { right: 18, y: 10, w: 200, h: 38 }],
      ['slots', 'list', { x: 10, y: 60, w: 620, h: 110, ...rewardRow }],
    ],
  },

  GbsRewardDlg: {
    size: [720, 960],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['bg1', 'loader', { x: 30, y: 92, right: 30, h: 112, fit: 'cover', skin: 'well' }],
      ['listReward', 'list', { x: 40, y: 216, right: 40, bottom: 40, item: 'PageDailyCopy/RewardItem', gap: 8, virtual: true }],
      ['title', 'text', { x: 54, y: 124, w: 400, h: 48, skin: 'title' }],
    ],
  },
  /** A task and its reward. */
  RewardItem: {
    size: [640, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['labelDesc', 'rich', { x: 18, y: 10, w: 600, h: 36 }],
      ['listReward', 'list', { x: 18, y: 52, w: 430, h: 106, ...itemRow }],
      ['btnGet', 'AppPreload/Button', { right: 16, bottom: 38, w: 150, h: 62 }],
      ['gou', 'shape', { right: 60, bottom: 44, w: 56, h: 56, skin: 'tick', visible: false }],
    ],
    controllers: [['c1', 'ready', 'ahead', 'done']],
    gears: [
      { on: 'c1', page: 1, child: 'btnGet', set: { skin: 'buttonGrey' } },
      { on: 'c1', page: 2, child: 'btnGet', set: { visible: false } },
      { on: 'c1', page: 2, child: 'gou', set: { visible: true } },
    ],
  },
  GbsRecordDlg: {
    size: [720, 960],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['pic', 'loader', { center: 'x', y: 340, w: 260, h: 260, skin: 'bare' }],
      ['items', 'list', { x: 30, y: 100, right: 30, bottom: 30, item: 'PageDailyCopy/RecordItem', gap: 8, virtual: true }],
      ['text', 'text', { x: 60, y: 620, w: 600, h: 40, skin: 'soft', align: 'center' }],
    ],
    controllers: [['type', 'none', 'some']],
    gears: [{ on: 'type', page: 1, child: ['pic', 'text'], set: { visible: false } }],
  },
  RecordItem: {
    size: [660, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['guild', 'CommonCom/zhanmengCom', { x: 130, y: 92 }],
      ['atkIcon', 'shape', { right: 190, y: 18, w: 40, h: 40, skin: 'swords' }],
      ['power', 'CommonCom/PowerCom', { x: 130, y: 48, w: 200, h: 38 }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 20 }],
      ['gm', 'loader', { x: 384, y: 10, w: 36, h: 36, skin: 'bare' }],
      ['video', 'button', { right: 16, bottom: 16, w: 60, h: 60, skin: 'round', text: '▶' }],
      ['atkText', 'text', { right: 16, y: 16, w: 170, h: 40, skin: 'heading', align: 'right' }],
      ['name', 'text', { x: 130, y: 10, w: 250, h: 34, skin: 'name' }],
      ['breach', 'text', { x: 340, y: 52, w: 220, h: 38, skin: 'soft' }],
      ['time', 'text', { right: 90, bottom: 18, w: 170, h: 28, skin: 'soft', align: 'right' }],
    ],
  },
});

/**
 * Adds the package's type to Packages by declaration merging, next to the entries other modules
 * declare, with no effect at run time. The block counts as an addition to an existing module
 * because this file has top-level imports; without any import or export it would declare a module
 * instead. Renaming the constant means changing the name after "typeof", while the key on the left
 * is what typed lookups see. The component names and controller pages written above reach users of
 * the interface through this entry, as far as definePackage keeps them in its result.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageDailyCopy: typeof PageDailyCopy;
  }
}
