import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { frame, itemRow, spot, unseen } from './places';

export const PageWarTeam = definePackage('PageWarTeam', '7ivh89m0', {
  /** Who fights: the own troop against the enemy's, and the heroes to choose from. */
  WarTeamMainZ: {
    size: [720, 1280],
    children: [
      ['pageBg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['headBg', 'shape', { x: 0, y: 0, right: 0, h: 92, skin: 'header' }],
      ['leaveBg', 'shape', { x: 12, y: 16, w: 60, h: 60, skin: 'roundGold' }],
      ['leave', 'shape', { x: 26, y: 30, w: 32, h: 32, skin: 'back' }],
      ['LeavePageBox', 'component', { x: 0, y: 0, w: 84, h: 92 }],
      ['Name', 'text', { x: 88, y: 22, w: 330, h: 48, skin: 'title' }],
      ['wenhao', 'shape', { x: 430, y: 32, w: 30, h: 30, skin: 'question' }],
      ['wenhaoBox', 'component', { x: 414, y: 16, w: 62, h: 62 }],
      // Enemy
      ['bigIcon', 'loader', { center: 'x', y: 110, w: 300, h: 200 }],
      ['boss', 'PageWarTeam/BossCom', { center: 'x', y: 120 }],
      ['team2', 'PageWarTeam/enemyCom', { x: 0, y: 112 }],
      ['enemyPower', 'CommonCom/PowerNumCom', { right: 14, y: 290 }],
      ['unknown', 'shape', { center: 'x', y: 170, w: 90, h: 90, skin: 'question' }],
      ['unknowGr', 'shape', { center: 'x', y: 170, w: 90, h: 90, skin: 'question' }],
      ['thallow', 'loader', { right: 14, y: 102, w: 56, h: 56 }],
      ['enemyDragon', 'PageWarTeam/DragonCom', { x: 14, y: 286 }],
      ['element2', 'loader', { x: 14, y: 102, w: 56, h: 56 }],
      ['devil', 'PageWarTeam/DevilCom', { x: 0, y: 96 }],
      // Own troop
      ['vsdi', 'loader', { x: 0, y: 340, w: 720, h: 56, skin: 'footer' }],
      ['vs', 'shape', { center: 'x', y: 336, w: 64, h: 64, skin: 'swords' }],
      ['myPower', 'CommonCom/PowerNumCom', { x: 14, y: 348 }],
      ['element1', 'loader', { x: 246, y: 344, w: 48, h: 48 }],
      ['team', 'PageWarTeam/teamCom', { x: 0, y: 412 }],
      ['myDragon', 'PageWarTeam/DragonCom', { x: 14, y: 572 }],
      ['hallowBt', 'PageWarTeam/hallowBtn', { right: 14, y: 564 }],
      ['mhallow', 'loader', { right: 14, y: 564, w: 64, h: 64 }],
      ['selectTeam', 'list', { x: 210, y: 576, w: 410, h: 56, item: 'PageWarTeam/topItem', flow: 'right', gap: 6, align: 'center' }],
      ['switch', 'PageWarTeam/SkipSwitch', { right: 90, y: 580 }],
      // Element counts that no mode shows
      ...alike('shape', ['xiaokuang11', 'xiaokuang12', 'xiaokuang21', 'xiaokuang22'], unseen),
      ...alike('text', ['element11', 'element12', 'element21', 'element22'], unseen),
      // Heroes to choose from
      ['selectGodGr', 'group', { x: 0, y: 0 }],
      ['well', 'shape', { x: 10, y: 644, right: 10, bottom: 120, skin: 'well' }],
      ['tabUI', 'CommonCom/TabUICom', { x: 20, y: 654, right: 20, group: 'selectGodGr' }],
      ['gods', 'list', { x: 22, y: 728, right: 22, bottom: 158, item: 'PageWarTeam/BagGod', columns: 6, gap: [7, 14], virtual: true, group: 'selectGodGr' }],
      ['tips', 'text', { x: 22, bottom: 126, w: 676, h: 28, skin: 'soft', align: 'center', group: 'selectGodGr' }],
      ['singleCard', 'PageWarTeam/BagGod', { center: 'x', y: 760, visible: false }],
      ['xiaohuihui', 'CommonCom/XiaoHuiHuiCom', { center: 'x', y: 760, visible: false }],
      ['tip1', 'text', { x: 22, bottom: 126, w: 676, h: 28, skin: 'soft', align: 'center' }],
      ...alike('PageWarTeam/rarity', ['rarity0', 'rarity1', 'rarity2'], { x: 110, y: 588 }, [90, 0]),
      ['advplus', 'text', { x: 390, y: 588, w: 160, h: 40, skin: 'good' }],
      // Preset troops
      ['troopsGr', 'PageWarTeam/TroopsPanel', { x: 10, y: 644, right: 10, bottom: 120, visible: false }],
      ['troopTitle', 'text', { x: 30, y: 652, w: 400, h: 36, skin: 'heading', visible: false }],
      ['troops', 'list', { x: 22, y: 696, right: 22, bottom: 130, item: 'PageWarTeam/troop', gap: 8, virtual: true, visible: false }],
      // Buttons
      ['footBg', 'shape', { x: 0, right: 0, bottom: 0, h: 112, skin: 'footer' }],
      ['editorGr', 'component', { x: 14, bottom: 14, w: 130, h: 84 }],
      ['editor', 'shape', { x: 52, bottom: 44, w: 52, h: 52, skin: 'flag', touchable: false }],
      ['editor2', 'shape', { x: 52, bottom: 44, w: 52, h: 52, skin: 'arrowLeft', touchable: false, visible: false }],
      ['editorTxt', 'text', { x: 8, bottom: 14, w: 140, h: 28, skin: 'iconName', align: 'center', touchable: false }],
      ['resetGr', 'PageWarTeam/FootButton', { right: 150, bottom: 14, pages: { type: 1 } }],
      ['saveGr', 'PageWarTeam/FootButton', { right: 14, bottom: 14 }],
      ['fight', 'AppPreload/Button', { center: 'x', bottom: 20, w: 270, h: 74 }],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', 'one', 'several'],
      ['c3', 'plain', 'other'],
      ['c4', 'plain', 'dungeon'],
    ],
    gears: [{ on: 'c2', page: 0, child: 'selectTeam', set: { visible: false } }],
  },
  /** The five places of a troop. */
  teamCom: {
    size: [720, 150],
    opaque: false,
    children: [
      ['bg0', 'loader', { x: 20, y: -5, w: 116, h: 116, skin: 'card' }],
      ['bg1', 'loader', { x: 20, y: -5, w: 116, h: 116, skin: 'selected', visible: false }],
      ['bg2', 'loader', { x: 158, y: 29, w: 116, h: 116, skin: 'card' }],
      ['bg3', 'loader', { x: 158, y: 29, w: 116, h: 116, skin: 'selected', visible: false }],
      ['bg4', 'loader', { x: 296, y: -5, w: 116, h: 116, skin: 'card' }],
      ['bg5', 'loader', { x: 296, y: -5, w: 116, h: 116, skin: 'selected', visible: false }],
      ['bg6', 'loader', { x: 434, y: 29, w: 116, h: 116, skin: 'card' }],
      ['bg7', 'loader', { x: 434, y: 29, w: 116, h: 116, skin: 'selected', visible: false }],
      ['bg8', 'loader', { x: 572, y: -5, w: 116, h: 116, skin: 'card' }],
      ['bg9', 'loader', { x: 572, y: -5, w: 116, h: 116, skin: 'selected', visible: false }],
      ['icon0', 'CommonCom/ItemIconCom', { x: 25, y: 0 }],
      ['icon1', 'CommonCom/ItemIconCom', { x: 163, y: 34 }],
      ['icon2', 'CommonCom/ItemIconCom', { x: 301, y: 0 }],
      ['icon3', 'CommonCom/ItemIconCom', { x: 439, y: 34 }],
      ['icon4', 'CommonCom/ItemIconCom', { x: 577, y: 0 }],
    ],
  },
  enemyCom: {
    size: [720, 170],
    opaque: false,
    children: [
      ['icon20', 'PageWarTeam/EnemySlot', { x: 25, y: 34 }],
      ['icon21', 'PageWarTeam/EnemySlot', { x: 163, y: 0 }],
      ['icon22', 'PageWarTeam/EnemySlot', { x: 301, y: 34 }],
      ['icon23', 'PageWarTeam/EnemySlot', { x: 439, y: 0 }],
      ['icon24', 'PageWarTeam/EnemySlot', { x: 577, y: 34 }],
    ],
  },
  EnemySlot: {
    size: [106, 136],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['icon2', 'loader', { fill: true, skin: 'bare', touchable: false }],
      ['power', 'text', { x: 0, y: 108, w: 106, h: 26, skin: 'small', align: 'center' }],
    ],
  },
  BossCom: {
    size: [520, 160],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['bossItem', 'CommonCom/ItemIconCom', { x: 22, y: 26 }],
      ['bossName', 'text', { x: 146, y: 24, w: 280, h: 36, skin: 'name' }],
      ['level', 'text', { right: 20, y: 24, w: 90, h: 36, align: 'right' }],
      ['di', 'shape', { x: 146, y: 84, w: 352, h: 30, skin: 'track' }],
      ['barJInDu', 'loader', { x: 149, y: 87, w: 346, h: 24, skin: 'barRed' }],
      ['barText', 'text', { x: 146, y: 84, w: 352, h: 30, skin: 'number', align: 'center' }],
    ],
    controllers: [['c1', 'known', 'unknown']],
  },
  DragonCom: {
    size: [180, 56],
    children: [
      ...alike('loader', ['skill_0', 'skill_1', 'skill_2'], { x: 0, y: 0, w: 54, h: 54, skin: 'portrait' }, [60, 0]),
      ...alike('shape', ['plus_0', 'plus_1', 'plus_2'], { x: 16, y: 16, w: 22, h: 22, skin: 'plus', visible: false }, [60, 0]),
      ['rp', 'shape', { right: 0, y: -4, w: 20, h: 20, skin: 'redPoint', visible: false }],
    ],
    controllers: [['type', '0', '1', '2']],
  },
  DevilCom: {
    size: [720, 240],
    opaque: false,
    children: [
      ['godTip', 'PageWarTeam/GodTip', { x: 10, y: 10 }],
      ['ticket', 'PageWarTeam/Ticket', { right: 14, y: 20 }],
      ['time_s', 'PageWarTeam/Time_S', { right: 14, y: 66 }],
      ['callFriend', 'button', { right: 14, y: 110, w: 150, h: 54, skin: 'buttonBlue' }],
    ],
  },
  SkipSwitch: {
    size: [190, 44],
    children: [
      ['n0', 'shape', { x: 0, y: 2, w: 40, h: 40, skin: 'check' }],
      ['n1', 'shape', { x: 5, y: 7, w: 30, h: 30, skin: 'tick' }],
      ['n3', 'text', { x: 50, y: 0, w: 140, h: 44, size: 18 }],
    ],
    controllers: [['switch', 'off', 'on']],
    gears: [{ on: 'switch', page: 0, child: 'n1', set: { visible: false } }],
  },
  BagGod: {
    size: [106, 130],
    children: [
      ['n0', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['hp', 'CommonCom/HP', { x: 5, y: 108 }],
      ['iconTxt', 'text', { x: 0, y: 106, w: 106, h: 24, size: 15, align: 'center' }],
    ],
  },
  TroopsPanel: { size: [700, 500], children: [['bg', 'shape', { fill: true, skin: 'panel' }]] },
  /** A picture over a word: reset, or save. */
  FootButton: {
    size: [120, 84],
    children: [
      ['icon', 'shape', { center: 'x', y: 2, w: 50, h: 50, skin: 'heart' }],
      ['title', 'text', { x: -10, y: 54, w: 140, h: 28, skin: 'iconName', align: 'center' }],
    ],
    controllers: [['type', 'save', 'reset']],
    gears: [{ on: 'type', page: 1, child: 'icon', set: { skin: 'refresh' } }],
  },
  ScrollText_V: {
    size: [380, 90],
    scroll: 'down',
    children: [['n0', 'rich', { x: 0, y: 0, right: 0, size: 18, wrap: true }]],
  },
  HallowSelect: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'list', { x: 40, y: 100, w: 640, h: 770, item: 'PageWarTeam/HallowCom', gap: 10 }],
      ['n1', 'component', spot(0, 0)],
    ],
  },
  HallowCom: {
    size: [640, 160],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 16, y: 26, w: 108, h: 108, skin: 'slot' }],
      ['n2', 'AppPreload/Button', { right: 14, center: 'y', w: 140, h: 56 }],
      ['n3', 'text', { x: 380, y: 14, w: 90, h: 32, skin: 'number', align: 'right' }],
      ['n4', 'text', { x: 140, y: 12, w: 240, h: 34, skin: 'name' }],
      ['n5', 'PageWarTeam/ScrollText_V', { x: 140, y: 54, w: 336 }],
    ],
    controllers: [['select', '0', '1']],
    gears: [{ on: 'select', page: 1, child: 'n0', set: { skin: 'rowOwn' } }],
  },
  topItem: {
    size: [56, 56],
    children: [
      ['pic2', 'shape', { fill: true, skin: 'tab' }],
      ['pic1', 'shape', { fill: true, skin: 'tabChosen', visible: false }],
      ['txt', 'text', { fill: true, skin: 'name', align: 'center' }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 1, child: 'pic1', set: { visible: true } }],
  },
  hallowBtn: {
    size: [64, 64],
    children: [
      ['hallowBt', 'shape', { fill: true, skin: 'addSlot' }],
      ['rp', 'shape', { right: -4, y: -4, w: 20, h: 20, skin: 'redPoint', visible: false }],
    ],
  },
  troop: {
    size: [676, 170],
    children: [
      ['bg', 'loader', { fill: true, skin: 'row' }],
      ['name', 'text', { x: 16, y: 8, w: 260, h: 34, skin: 'name' }],
      ['n8', 'shape', { x: 300, y: 10, w: 30, h: 30, skin: 'swords' }],
      ['power', 'text', { x: 338, y: 8, w: 180, h: 34, skin: 'heading' }],
      ['powerInfo', 'component', { x: 300, y: 4, w: 220, h: 42 }],
      ['gods', 'list', { x: 16, y: 50, w: 590, h: 110, ...itemRow, gap: 10 }],
      ['selectBg0', 'shape', { right: 14, y: 62, w: 44, h: 44, skin: 'check' }],
      ['selectFgGou', 'shape', { right: 20, y: 68, w: 32, h: 32, skin: 'tick' }],
    ],
  },
  addTip: {
    size: [330, 30],
    opaque: false,
    children: [
      ['n1', 'shape', { x: 0, y: 3, w: 24, h: 24, skin: 'arrowUp' }],
      ['n0', 'shape', { x: 30, y: 29, w: 290, h: 1, skin: 'line' }],
      ['desp', 'text', { x: 32, y: 0, w: 296, h: 30, size: 18, color: '#8cff8c' }],
    ],
  },
  GodTip: {
    size: [480, 126],
    children: [
      ['bg', 'loader', { fill: true, skin: 'toast' }],
      ['n1', 'shape', { x: 126, y: 42, w: 340, h: 1, skin: 'line' }],
      ['name', 'text', { x: 126, y: 8, w: 340, h: 32, skin: 'heading' }],
      ['n3', 'shape', unseen],
      ['god', 'CommonCom/ItemIconCom', { x: 10, y: 10 }],
      ['tip_1', 'PageWarTeam/addTip', { x: 126, y: 50 }],
      ['tip_2', 'PageWarTeam/addTip', { x: 126, y: 86 }],
    ],
  },
  Ticket: {
    size: [190, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['icon', 'loader', { x: 4, y: 2, w: 36, h: 36 }],
      ['num', 'rich', { x: 46, y: 0, w: 110, h: 40, align: 'center' }],
      ['add', 'shape', { right: 6, y: 8, w: 24, h: 24, skin: 'plus' }],
    ],
  },
  Time_S: {
    size: [150, 34],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 6, y: 5, w: 24, h: 24, skin: 'clock' }],
      ['title', 'text', { x: 36, y: 0, w: 110, h: 34, size: 18 }],
    ],
  },
  rarity: {
    size: [80, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 6, y: 6, w: 28, h: 28, skin: 'gem' }],
      ['num', 'text', { x: 38, y: 0, w: 40, h: 40, skin: 'number' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageWarTeam: typeof PageWarTeam;
  }
}
