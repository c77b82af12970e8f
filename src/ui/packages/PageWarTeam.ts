/*
 * Lays out the screen where a troop is put together before a fight, the dialog-framed list
 * HallowSelect, and a second screen on which several troops face a boss. WarTeamMainZ stacks its
 * areas from top to bottom: the enemy, the strip between the sides, the own troop, the heroes or
 * presets to choose from, and the foot buttons. Heroes and presets share one area and are gathered
 * in two groups, selectGodGr and troopsGr, so that each set can be handled as a whole. The order
 * of the children is the drawing order, which is why team and singleCard come last. Four
 * controllers adapt the screen to the kind of fight.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { frame, itemRow, unseen } from './places';

/**
 * In teamCom, place i owns icon i, its card bg(2i) and its highlight bg(2i + 1), so the numbering
 * must hold: icon3 at 301, 34 goes with bg6 and bg7 at 296, 29, each 5 units wider on every side.
 * enemyCom turns the troop round: x becomes 602 - x, so 163 becomes 439, and the front pair gets
 * the lower row, nearer the middle of the screen. On page 1 of c1 the boss moves to 6, 96 and ends
 * at 96 + 118 = 214, just above the godTip of devil at 96 + 122 = 218. BossTeamRows is 158 + 2 *
 * 168 = 494 high.
 */
export const PageWarTeam = definePackage('PageWarTeam', '7ivh89m0', {
  /** Who fights: the own troop against the enemy's, and the heroes to choose from. */
  WarTeamMainZ: {
    size: [720, 1280],
    children: [
      ['pageBg', 'loader', { fill: true, fit: 'cover', endless: true, skin: 'page' }],
      ['headBg', 'shape', { x: 0, y: 0, right: 0, h: 92, skin: 'header' }],
      ['leaveBg', 'shape', { x: 12, y: 16, w: 60, h: 60, skin: 'round' }],
      ['leave', 'shape', { x: 26, y: 30, w: 32, h: 32, skin: 'back' }],
      ['LeavePageBox', 'component', { x: 0, y: 0, w: 84, h: 92 }],
      ['Name', 'text', { x: 88, y: 22, w: 330, h: 48, skin: 'title' }],
      ['wenhao', 'shape', { x: 430, y: 32, w: 30, h: 30, skin: 'question' }],
      ['wenhaoBox', 'component', { x: 414, y: 16, w: 62, h: 62 }],
      // Enemy
      ['bigIcon', 'loader', { center: 'x', y: 108, w: 220, h: 220 }],
      ['unknown', 'shape', { x: 412, y: 262, w: 56, h: 56, skin: 'unknown' }],
      ['boss', 'PageWarTeam/BossCom', { x: 115, y: 128 }],
      ['team2', 'PageWarTeam/enemyCom', { x: 0, y: 108 }],
      ['element2', 'loader', { x: 22, y: 266, w: 64, h: 64 }],
      ['thallow', 'loader', { x: 110, y: 266, w: 64, h: 64, skin: 'slot' }],
      ['enemyDragon', 'PageWarTeam/DragonCom', { x: 198, y: 271 }],
      ['enemyPower', 'CommonCom/PowerNumCom', { right: 14, y: 284 }],
      ['unknowGr', 'shape', { right: 22, y: 289, w: 30, h: 30, skin: 'unknown' }],
      ['devil', 'PageWarTeam/DevilCom', { x: 0, y: 96 }],
      // Between the sides
      ['vsdi', 'loader', { x: 0, y: 340, w: 720, h: 56 }],
      ['vs', 'shape', { center: 'x', y: 336, w: 64, h: 64, skin: 'swords' }],
      ['rarity0', 'PageWarTeam/rarity', { x: 22, y: 348 }],
      ['rarity1', 'PageWarTeam/rarity', { x: 116, y: 348, pages: { quality: 1 } }],
      ['rarity2', 'PageWarTeam/rarity', { x: 210, y: 348, pages: { quality: 2 } }],
      ['advplus', 'text', { right: 22, y: 348, w: 200, h: 40, skin: 'good', align: 'right' }],
      // Own troop
      ['element1', 'loader', { x: 22, y: 570, w: 64, h: 64 }],
      ['hallowBt', 'PageWarTeam/hallowBtn', { x: 110, y: 570 }],
      ['mhallow', 'loader', { x: 110, y: 570, w: 64, h: 64, skin: 'slot' }],
      ['myDragon', 'PageWarTeam/DragonCom', { x: 198, y: 575 }],
      ['myPower', 'CommonCom/PowerNumCom', { right: 14, y: 582 }],
      ['selectTeam', 'list', { x: 22, y: 644, w: 470, h: 56, item: 'PageWarTeam/topItem', flow: 'right', gap: 8 }],
      ['switch', 'PageWarTeam/SkipSwitch', { right: 14, y: 650 }],
      // Heroes to choose from
      ['well', 'shape', { x: 10, y: 644, right: 10, bottom: 156, skin: 'well' }],
      ['selectGodGr', 'group', { x: 0, y: 0 }],
      ['tabUI', 'CommonCom/TabUICom', { x: 20, y: 652, right: 20, group: 'selectGodGr' }],
      ['gods', 'list', { x: 24, y: 726, right: 24, bottom: 206, item: 'PageWarTeam/BagGod', columns: 6, gap: [7, 4], virtual: true, group: 'selectGodGr' }],
      ['tips', 'text', { x: 22, bottom: 160, w: 676, h: 26, skin: 'soft', size: 18, align: 'center', group: 'selectGodGr' }],
      // Preset troops, in their place
      ['troopsGr', 'group', { x: 0, y: 0 }],
      ['troopTitle', 'text', { x: 22, y: 652, w: 676, h: 40, skin: 'heading', align: 'center', group: 'troopsGr' }],
      ['troops', 'list', { x: 22, y: 698, right: 22, bottom: 166, item: 'PageWarTeam/troop', gap: 8, virtual: true, group: 'troopsGr' }],
      ['xiaohuihui', 'CommonCom/XiaoHuiHuiCom', { center: 'x', y: 790, visible: false }],
      ['tip1', 'text', { x: 14, bottom: 118, w: 692, h: 32, align: 'center' }],
      // Buttons
      ['footBg', 'shape', { x: 0, right: 0, bottom: 0, h: 112, skin: 'footer' }],
      ['editorGr', 'PageWarTeam/PresetToggle', { x: 10, bottom: 14 }],
      ['saveGr', 'PageWarTeam/FootButton', { x: 112, bottom: 14 }],
      ['resetGr', 'PageWarTeam/FootButton', { right: 40, bottom: 14, pages: { type: 1 } }],
      ['fight', 'AppPreload/Button', { center: 'x', bottom: 20, w: 270, h: 74 }],
      // A god who is dragged passes over everything else.
      ['team', 'PageWarTeam/teamCom', { x: 0, y: 412 }],
      ['singleCard', 'CommonCom/ItemIconCom', { center: 'x', y: 430, visible: false }],
    ],
    controllers: [
      ['c1', 'plain', 'devil'],
      ['c2', 'one', 'several'],
      ['c3', 'plain', 'souls'],
      ['c4', 'plain', 'dungeon'],
    ],
    gears: [
      { on: 'c1', page: 1, child: 'boss', set: { x: 6, y: 96 } },
      { on: 'c2', page: 0, child: 'selectTeam', set: { visible: false } },
      { on: 'c3', page: 0, child: 'rarity0', set: { visible: false } },
      { on: 'c3', page: 0, child: 'rarity1', set: { visible: false } },
      { on: 'c3', page: 0, child: 'rarity2', set: { visible: false } },
      { on: 'c3', page: 0, child: 'advplus', set: { visible: false } },
      { on: 'c4', page: 1, child: 'team', set: { visible: false } },
      { on: 'c4', page: 1, child: 'singleCard', set: { visible: true } },
    ],
  },
  /** The five places of a troop, as they stand in a fight: the first two in front. */
  teamCom: {
    size: [720, 150],
    opaque: false,
    children: [
      ['bg0', 'loader', { x: 158, y: -5, w: 116, h: 116, skin: 'card' }],
      ['bg1', 'loader', { x: 158, y: -5, w: 116, h: 116, skin: 'selected', visible: false }],
      ['bg2', 'loader', { x: 434, y: -5, w: 116, h: 116, skin: 'card' }],
      ['bg3', 'loader', { x: 434, y: -5, w: 116, h: 116, skin: 'selected', visible: false }],
      ['bg4', 'loader', { x: 20, y: 29, w: 116, h: 116, skin: 'card' }],
      ['bg5', 'loader', { x: 20, y: 29, w: 116, h: 116, skin: 'selected', visible: false }],
      ['bg6', 'loader', { x: 296, y: 29, w: 116, h: 116, skin: 'card' }],
      ['bg7', 'loader', { x: 296, y: 29, w: 116, h: 116, skin: 'selected', visible: false }],
      ['bg8', 'loader', { x: 572, y: 29, w: 116, h: 116, skin: 'card' }],
      ['bg9', 'loader', { x: 572, y: 29, w: 116, h: 116, skin: 'selected', visible: false }],
      ['icon0', 'CommonCom/ItemIconCom', { x: 163, y: 0 }],
      ['icon1', 'CommonCom/ItemIconCom', { x: 439, y: 0 }],
      ['icon2', 'CommonCom/ItemIconCom', { x: 25, y: 34 }],
      ['icon3', 'CommonCom/ItemIconCom', { x: 301, y: 34 }],
      ['icon4', 'CommonCom/ItemIconCom', { x: 577, y: 34 }],
    ],
  },
  enemyCom: {
    size: [720, 144],
    opaque: false,
    children: [
      ['icon20', 'PageWarTeam/EnemySlot', { x: 439, y: 34 }],
      ['icon21', 'PageWarTeam/EnemySlot', { x: 163, y: 34 }],
      ['icon22', 'PageWarTeam/EnemySlot', { x: 577, y: 0 }],
      ['icon23', 'PageWarTeam/EnemySlot', { x: 301, y: 0 }],
      ['icon24', 'PageWarTeam/EnemySlot', { x: 25, y: 0 }],
    ],
  },
  EnemySlot: { size: [106, 106], children: [['item', 'CommonCom/ItemIconCom', { x: 0, y: 0 }]] },
  BossCom: {
    size: [476, 118],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['bossItem', 'CommonCom/ItemIconCom', { x: 6, y: 6 }],
      ['bossName', 'text', { x: 126, y: 16, w: 240, h: 36, skin: 'name' }],
      ['level', 'text', { right: 16, y: 16, w: 90, h: 36, align: 'right' }],
      ['di', 'shape', { x: 126, y: 64, w: 334, h: 30, skin: 'track' }],
      ['barJInDu', 'loader', { x: 129, y: 67, w: 328, h: 24, skin: 'barRed' }],
      ['barText', 'text', { x: 126, y: 64, w: 334, h: 30, skin: 'number', align: 'center' }],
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
      ['godTip', 'PageWarTeam/GodTip', { x: 6, y: 122 }],
      ['ticket', 'PageWarTeam/Ticket', { right: 14, y: 12 }],
      ['time_s', 'PageWarTeam/Time_S', { right: 34, y: 62 }],
      ['callFriend', 'button', { right: 14, y: 112, w: 190, h: 58, skin: 'buttonBlue' }],
    ],
  },
  SkipSwitch: {
    size: [190, 44],
    children: [
      ['n0', 'shape', { x: 0, y: 2, w: 40, h: 40, skin: 'check' }],
      ['n1', 'shape', { x: 5, y: 7, w: 30, h: 30, skin: 'tick' }],
      ['n3', 'text', { x: 50, y: 0, w: 140, h: 44, size: 18 }],
    ],
    controllers: [['switch', 'off', 'on', 'locked']],
    gears: [
      { on: 'switch', page: 0, child: 'n1', set: { visible: false } },
      { on: 'switch', page: 2, child: 'n1', set: { skin: 'lock' } },
    ],
  },
  BagGod: {
    size: [106, 130],
    children: [
      ['n0', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['hp', 'CommonCom/HP', { x: 5, y: 106 }],
      ['iconTxt', 'PageWarTeam/Energy', { x: 8, y: 106 }],
      ['trial', 'text', { x: 4, y: 30, w: 98, h: 24, skin: 'number', color: '#8cff8c', align: 'center' }],
      ['onGuard', 'text', { x: 4, y: 30, w: 98, h: 24, skin: 'number', color: '#ff6464', align: 'center' }],
    ],
  },
  Energy: {
    size: [90, 24],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 24, h: 24 }],
      ['txt', 'rich', { x: 28, y: 0, w: 62, h: 24, size: 18 }],
    ],
  },
  /** Leads to the presets, and back. */
  PresetToggle: {
    size: [100, 84],
    children: [
      ['editor', 'shape', { center: 'x', y: 2, w: 50, h: 50, skin: 'flag' }],
      ['editor2', 'shape', { center: 'x', y: 2, w: 50, h: 50, skin: 'arrowLeft' }],
      ['editorTxt', 'text', { x: 0, y: 54, w: 100, h: 28, skin: 'iconName', align: 'center' }],
    ],
  },
  /** A picture over a word: reset, or save. */
  FootButton: {
    kind: 'button',
    size: [100, 84],
    children: [
      ['icon', 'shape', { center: 'x', y: 2, w: 50, h: 50, skin: 'heart' }],
      ['title', 'text', { x: -20, y: 54, w: 140, h: 28, skin: 'iconName', align: 'center' }],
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
      ['n2', 'list', { x: 40, y: 100, w: 640, bottom: 30, item: 'PageWarTeam/HallowCom', gap: 10 }],
      ['n1', 'shape', unseen],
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
      ['done', 'text', { right: 14, y: 14, w: 140, h: 32, skin: 'good', align: 'center' }],
    ],
    controllers: [['select', '0', '1']],
    gears: [
      { on: 'select', page: 0, child: 'done', set: { visible: false } },
      { on: 'select', page: 1, child: 'n0', set: { skin: 'rowOwn' } },
    ],
  },
  topItem: {
    size: [84, 56],
    children: [
      ['pic2', 'shape', { fill: true, skin: 'tab' }],
      ['pic1', 'shape', { fill: true, skin: 'tabChosen', visible: false }],
      ['txt', 'text', { fill: true, skin: 'name', align: 'center' }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 1, child: 'pic1', set: { visible: true } }],
  },
  hallowBtn: {
    kind: 'button',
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
      ['powerInfo', 'shape', unseen],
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
    size: [476, 118],
    children: [
      ['bg', 'loader', { fill: true, skin: 'toast' }],
      ['n1', 'shape', { x: 126, y: 42, w: 340, h: 1, skin: 'line' }],
      ['name', 'text', { x: 126, y: 8, w: 340, h: 32, skin: 'heading' }],
      ['n3', 'shape', unseen],
      ['god', 'CommonCom/ItemIconCom', { x: 6, y: 6 }],
      ['tip_1', 'PageWarTeam/addTip', { x: 126, y: 46 }],
      ['tip_2', 'PageWarTeam/addTip', { x: 126, y: 80 }],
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
  /** The souls of a rarity that help the troop. Their flame is that of the button to all souls. */
  rarity: {
    size: [80, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 6, y: 6, w: 28, h: 28, skin: 'fire' }],
      ['num', 'text', { x: 38, y: 0, w: 40, h: 40, skin: 'number' }],
    ],
    controllers: [['quality', 'good', 'rare', 'best']],
    gears: [
      { on: 'quality', page: 0, child: 'num', set: { color: '#8cff8c' } },
      { on: 'quality', page: 1, child: 'num', set: { color: '#8cc8ff' } },
      { on: 'quality', page: 2, child: 'num', set: { color: '#ffb400' } },
    ],
  },

  /** Before a boss who takes several troops: his teams above, the player's below. */
  HookBossTeam: {
    size: [720, 1260],
    children: [
      ['bg', 'shape', { x: 10, y: 0, right: 10, bottom: 0, skin: 'panel' }],
      ['n2', 'PageWarTeam/SideCom', { x: 30, y: 18 }],
      ['n4', 'list', { x: 30, y: 124, w: 660, h: 330, item: 'PageWarTeam/BossTeamRow', gap: 10 }],
      ['n0', 'loader', { x: 14, y: 462, right: 14, h: 48 }],
      ['vs', 'shape', { center: 'x', y: 456, w: 60, h: 60, skin: 'swords' }],
      ['n3', 'PageWarTeam/SideCom', { x: 30, y: 518 }],
      ['n5', 'PageWarTeam/BossTeamRows', { x: 30, y: 624 }],
      ['tip', 'text', { x: 30, y: 1122, w: 660, h: 32, skin: 'soft', align: 'center' }],
      ['n6', 'AppPreload/Button', { x: 36, bottom: 28, w: 190, h: 68, pages: { color: 1 } }],
      ['n7', 'AppPreload/Button', { x: 242, bottom: 28, w: 210, h: 68, pages: { color: 1 } }],
      ['n8', 'AppPreload/Button', { x: 468, bottom: 28, w: 216, h: 68 }],
    ],
  },
  SideCom: {
    size: [660, 96],
    children: [
      ['n1', 'CommonCom/RoleHeadCom', { x: 6, y: 0 }],
      ['name', 'text', { x: 124, y: 10, w: 320, h: 38, skin: 'name' }],
      ['level', 'text', { x: 124, y: 52, w: 110, h: 34, skin: 'soft' }],
      ['guild', 'CommonCom/IconItem3', { x: 240, y: 50, w: 280 }],
      ['office', 'loader', { right: 10, y: 16, w: 64, h: 64 }],
    ],
  },
  BossTeamRow: {
    size: [660, 158],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 26, y: 4, w: 240, h: 38, skin: 'name' }],
      ['power', 'CommonCom/PowerNumCom', { right: 26, y: 4, h: 36 }],
      ['gods', 'list', { x: 20, y: 44, w: 620, h: 108, item: 'PageWarTeam/BossTeamGod', flow: 'right' }],
      ['held', 'shape', { fill: true, skin: 'selected', visible: false, touchable: false }],
    ],
  },
  /** Three troops that can be dragged on one another. */
  BossTeamRows: { size: [660, 494], children: alike('PageWarTeam/BossTeamRow', ['troop0', 'troop1', 'troop2'], { x: 0, y: 0 }, [0, 168]) },
  BossTeamGod: { size: [120, 106], children: [['icon', 'CommonCom/ItemIconCom', { center: 'x', y: 0 }]] },
});

/**
 * Runs nothing: the block is erased when the code is built, and the exported const is the value
 * that remains. It may stand before or after that const, since types are not bound to the order of
 * statements. Moving the kit module means changing this path together with the import at the top,
 * because both have to lead to the same file.
 */
declare module '../../platform/kit/package' {
  // Merges with the members that other package modules add to the same interface, and the order in
  // which those modules are loaded makes no difference to the result. Only the members written
  // here are added; the ones declared elsewhere stay as they are.
  interface Packages {
    /**
     * The typeof reads the type inferred for the const, so entries such as teamCom or BossTeamRow
     * need no description by hand. How much of their names and children survives in it depends on
     * what definePackage returns. Giving the const a broader annotation would widen this member as
     * well.
     */
    PageWarTeam: typeof PageWarTeam;
  }
}
