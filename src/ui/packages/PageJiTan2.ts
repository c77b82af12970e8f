/*
 * Describes the summoning screens, their rows, buttons and result views, and the dialogs around
 * them as one data object handed to definePackage. Components nest by name: a string such as
 * 'PageJiTan2/JiTanRow' points at a sibling key, while 'AppPreload/…' and 'CommonCom/…' point into
 * the two packages imported just for their effect, so those imports have to stay although no name
 * is taken from them. JiTanRow, ArmSummon and DragonSummon use the same oneBtn and tenBtn, so a
 * change to either button reaches three screens. The last two also spread the pieces of scoreBar
 * into their own children. Controllers name the states of a component, and gears say which child
 * properties differ in a state.
 */
import { ResPath } from '../../core/resPath';
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, tab, titled } from './parts';
import { closeCorner, frame, itemRow, leftButton, oneButton, rewardRow, rightButton, spot, unseen } from './places';

/** The picture of a price: screens scale it about its middle. */
const priceIcon = (x: number, y: number) => ({ x: x - 50, y: y - 50, w: 100, h: 100, touchable: false }) as const;

/** How far the next box of a score is. */
const scoreBar = (bottom: number) =>
  [
    ['scoreBack', 'shape', { x: 30, bottom, right: 30, h: 84, skin: 'toast' }],
    ['scoreName', 'text', { x: 52, bottom: bottom + 48, w: 330, h: 30, skin: 'name' }],
    ['progressDi', 'shape', { x: 50, bottom: bottom + 14, w: 520, h: 30, skin: 'track' }],
    ['progressBar', 'loader', { x: 53, bottom: bottom + 17, w: 514, h: 24, skin: 'barBlue' }],
    ['barTxt', 'rich', { x: 400, bottom: bottom + 48, w: 166, h: 30, skin: 'number', align: 'right' }],
    ['guang', 'loader', { right: 16, bottom: bottom - 22, w: 130, h: 130, skin: 'glow', touchable: false }],
    ['tianshenIcon', 'loader', { right: 38, bottom, w: 86, h: 86 }],
  ] as const;

/**
 * Gears give pages by number, counted from 0 after the controller's own name: for c1 of JiTanRow,
 * 1 is limited and 4 is miracle. A page name inserted earlier shifts the numbers behind it, so
 * append new ones. On those two pages the about text spans y 68 to 160 (68 + 92), which is why
 * clock and timeTxt move down from 124 and 122 to 160. On page 4 the clock fills x 270 to 294, so
 * timeTxt starts at 300. With scoreBar(278) the track sits at bottom 292 and its fill at 295,
 * inset by 3 on each side; resize them together.
 */
export const PageJiTan2 = definePackage('PageJiTan2', '9o069efn', {
  // The summon altar

  JiTanMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['jitanList', 'list', { x: 14, y: 220, right: 14, bottom: 126, item: 'PageJiTan2/JiTanRow', gap: 12 }],
      ['n12', 'shape', { x: 14, y: 104, right: 14, h: 104, skin: 'toast' }],
      ['progressDi', 'shape', { x: 40, y: 158, w: 404, h: 32, skin: 'track' }],
      ['progressBar', 'loader', { x: 43, y: 161, w: 398, h: 26, skin: 'barBlue' }],
      ['n13', 'text', { x: 40, y: 114, w: 520, h: 34, skin: 'name' }], // power name
      ['n14', 'shape', unseen],
      ['tianshenIcon', 'loader', { x: 569, y: 108, w: 96, h: 96 }],
      ['clickObj', 'component', { x: 14, y: 104, right: 14, h: 104 }],
      ['rp', 'shape', { x: 652, y: 110, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['barTxt', 'rich', { x: 456, y: 158, w: 120, h: 32, skin: 'number' }],
    ],
  },
  /** One kind of summon with its buttons. */
  JiTanRow: {
    size: [692, 296],
    children: [
      ['itemBg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['name', 'text', { x: 270, y: 16, w: 340, h: 46, skin: 'title' }],
      ['about', 'text', { x: 270, y: 64, w: 400, h: 54, size: 19, wrap: true }],
      ['god', 'PageJiTan2/ActGodItem', { x: 54, y: 52, scale: 1.4, visible: false }],
      ['gods', 'list', { x: 20, y: 66, w: 230, h: 110, ...itemRow, visible: false }],
      ['yuLanBtn', 'button', { right: 16, y: 14, w: 52, h: 52, skin: 'help', text: '?' }],
      ['rewardBox', 'PageJiTan2/MiracleBox', { x: 14, y: 190, visible: false }],
      ['clock', 'loader', { x: 270, y: 124, w: 24, h: 24, url: ResPath.clockPicture, visible: false }],
      ['timeTxt', 'rich', { x: 270, y: 122, w: 400, h: 28, size: 19 }],
      ['fpPoint', 'PageJiTan2/Money', { x: 16, y: 14, visible: false }],
      ['ticketBtn', 'button', { x: 16, y: 14, w: 52, h: 52, skin: 'round', text: '+' }],
      ['act_num', 'rich', { x: 47, y: 204, w: 160, h: 34, skin: 'number', align: 'center' }],
      ['n39', 'text', { x: 44, y: 196, w: 190, h: 28, size: 19 }], // owner of a black card
      ['n40', 'text', { x: 44, y: 166, w: 92, h: 28, size: 18, color: '#ffd75a' }],
      ['n41', 'text', { x: 138, y: 166, w: 92, h: 28, size: 18, color: '#ffd75a' }],
      ['oneBtn', 'PageJiTan2/oneBtn', { x: 262, bottom: 16 }],
      ['tenBtn', 'PageJiTan2/tenBtn', { x: 474, bottom: 16 }],
    ],
    controllers: [
      ['c1', 'permanent', 'limited', 'friendship', 'unused', 'miracle', 'doubled'],
      ['c2', 'both', 'one', 'ten'],
    ],
    gears: [
      // What activities give, and what their count is for, takes more lines.
      { on: 'c1', page: [1, 4], child: 'about', set: { y: 68, w: 410, h: 92 } },
      { on: 'c1', page: [1, 4], child: ['clock', 'timeTxt'], set: { y: 160 } },
      // Its countdown has no words.
      { on: 'c1', page: 4, child: 'clock', set: { visible: true } },
      { on: 'c1', page: 4, child: 'timeTxt', set: { x: 300 } },
    ],
  },
  oneBtn: {
    kind: 'button',
    size: [202, 88],
    children: [
      ['n4', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n9', 'text', { x: 0, y: 6, w: 202, h: 36, skin: 'buttonText', align: 'center' }], // title
      ...alike('shape', ['n12', 'n22'], unseen),
      ['oneValueTxt', 'text', { x: 100, y: 44, w: 90, h: 32, skin: 'number', size: 24 }],
      ['oneFreeTxt', 'text', { x: 6, y: 44, w: 190, h: 32, skin: 'number', size: 24, color: '#b8ffb0', align: 'center' }],
      ['icon', 'loader', priceIcon(72, 60)],
      ['n20', 'shape', { x: 0, y: -34, w: 202, h: 30, skin: 'label' }],
      ['cutTimeTxt', 'rich', { x: 0, y: -34, w: 202, h: 30, skin: 'text', size: 18, align: 'center' }],
      ['redpoint', 'shape', { right: -4, y: -4, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['c1', 'price', 'free'],
      ['c2', 'plain', 'countdown'],
    ],
    gears: [
      { on: 'c1', page: 0, child: 'oneFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['oneValueTxt', 'icon'], set: { visible: false } },
      { on: 'c2', page: 0, child: ['n20', 'cutTimeTxt'], set: { visible: false } },
    ],
  },
  tenBtn: {
    kind: 'button',
    size: [202, 88],
    children: [
      ['n10', 'shape', { fill: true, skin: 'button' }],
      ['n11', 'text', { x: 0, y: 6, w: 202, h: 36, skin: 'buttonText', align: 'center' }], // title
      ['n14', 'shape', { x: 0, y: -34, w: 202, h: 30, skin: 'label' }],
      ...alike('shape', ['zhekouIcon', 'n26', 'n27', 'cutTimeTxt'], unseen),
      ['icon', 'loader', priceIcon(72, 60)],
      ['tenValueTxt', 'text', { x: 100, y: 44, w: 90, h: 32, skin: 'number', size: 24 }],
      ['tenFreeTxt', 'text', { x: 0, y: -34, w: 202, h: 30, skin: 'text', size: 18, color: '#ffe08a', align: 'center' }],
      ['redpoint', 'shape', { right: -4, y: -4, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['c1', 'plain', 'label'],
      ['c2', 'pair', 'alone'],
      ['type', '0', '1'],
    ],
    gears: [{ on: 'c1', page: 0, child: ['n14', 'tenFreeTxt'], set: { visible: false } }],
  },
  ActGodItem: {
    size: [126, 120],
    children: [
      ['god', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['arrow', 'shape', { right: 0, y: 40, w: 26, h: 26, skin: 'arrow' }],
    ],
  },
  RewardBox: {
    size: [80, 80],
    children: [
      ['guang', 'loader', { fill: true, skin: 'glow', visible: false }],
      ['box', 'loader', { x: 10, y: 10, w: 60, h: 60, skin: 'chest' }],
      ['num', 'text', { x: -10, y: 60, w: 100, h: 24, skin: 'number', align: 'center' }],
    ],
    controllers: [['type', '0', '1', '2']],
  },
  /** The way to the next reward of the miracle draw. */
  MiracleBox: {
    size: [236, 90],
    children: [
      ['track', 'shape', { x: 0, y: 32, w: 152, h: 28, skin: 'track' }],
      ['progressBar', 'loader', { x: 2, y: 34, w: 148, h: 24, skin: 'barBlue' }],
      ['barTxt', 'rich', { x: 0, y: 32, w: 152, h: 28, skin: 'number', align: 'center' }],
      ['guang', 'loader', { x: 149, y: 3, w: 84, h: 84, skin: 'glow', pivot: [0.5, 0.5] }],
      ['item', 'CommonCom/ItemIconCom', { x: 151, y: 5, scale: 0.76 }],
      ['rp', 'shape', { right: 0, y: 0, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['type', 'ahead', 'ready'],
      ['c1', 'box', 'item'],
    ],
    gears: [
      { on: 'type', page: 0, child: 'guang', set: { alpha: 0.3 } },
      { on: 'type', page: 1, child: 'rp', set: { visible: true } },
    ],
  },
  Money: {
    size: [140, 36],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 4, y: 2, w: 32, h: 32 }],
      ['num', 'text', { x: 42, y: 0, w: 94, h: 36 }],
    ],
  },
  /** The altar of arms. */
  ArmSummon: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['commonClick', 'PageJiTan2/KindButton', { x: 60, y: 116 }],
      ['highClick', 'PageJiTan2/KindButton', { right: 60, y: 116 }],
      ['commonRp', 'shape', { x: 322, y: 112, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['highRp', 'shape', { right: 56, y: 112, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['about', 'text', { x: 100, y: 206, w: 520, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['preview', 'button', { right: 30, y: 208, w: 56, h: 56, skin: 'help', text: '?' }],
      ['boxDi', 'PageJiTan2/BoxLine', { x: 16, bottom: 380 }],
      ...alike('PageJiTan2/RewardBox', ['box0', 'box1', 'box2', 'box3', 'box4'], { x: 0, bottom: 390, visible: false }),
      ...scoreBar(278),
      ['one', 'PageJiTan2/oneBtn', { x: 130, bottom: 142 }],
      ['ten', 'PageJiTan2/tenBtn', { right: 130, bottom: 142 }],
    ],
  },
  KindButton: tab([280, 70], ['c1', '0', '1']),
  BoxLine: {
    size: [680, 60],
    opaque: false,
    children: [
      ['progress', 'progress', { x: 44, y: 4, w: 604, h: 14 }],
      ['0', 'text', { x: 14, y: 30, w: 60, h: 24, skin: 'number', align: 'center', text: '0' }],
    ],
  },
  DragonSummon: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['imgBg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['btnOne', 'PageJiTan2/oneBtn', { x: 130, bottom: 142 }],
      ['btnTen', 'PageJiTan2/tenBtn', { right: 130, bottom: 142 }],
      ['n11', 'shape', unseen],
      ['n5', 'text', { x: 170, y: 120, w: 440, h: 60, align: 'center', valign: 'middle', wrap: true }], // about
      ...scoreBar(278),
      ['btnPreview', 'button', { right: 30, y: 120, w: 56, h: 56, skin: 'help', text: '?' }],
      ['icon', 'loader', { x: 10, y: 215, w: 100, h: 100, skin: 'gift' }], // where its glow is
      ['name', 'text', { x: 0, y: 315, w: 120, h: 44, skin: 'iconName', align: 'center', valign: 'top' }],
    ],
  },

  // What came out

  /** The results of a draw; each hero is shown first. */
  SummonResult: {
    size: [720, 1280],
    children: [
      ['bottomBg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['bg', 'component', spot(0, 0)],
      ['scene', 'component', { fill: true }],
      ['effect', 'component', spot(0, 0)],
      ['Items', 'list', { x: 33, bottom: 204, w: 654, h: 304, item: 'CommonCom/ItemIconCom', columns: 5, gap: [31, 46], align: 'center' }],
      ['skillList', 'list', { right: 16, y: 250, w: 106, h: 520, item: 'CommonCom/SkillIconCom', gap: 10 }],
      ['lights', 'component', spot(0, 0)],
      ['godInfo', 'PageJiTan2/JiTanGodInfo', { x: 0, y: 50 }],
      ['jitanTargetItem', 'PageJiTan2/JiTanTargetItem', { x: 86, y: 440 }],
      ['descTxt', 'rich', { x: 40, bottom: 150, w: 640, h: 54, size: 19, align: 'center', valign: 'middle', wrap: true }],
      ['summonsIcon', 'loader', { x: 436, bottom: 76, w: 100, h: 100, touchable: false }],
      ['numTxt', 'rich', { x: 516, bottom: 106, w: 190, h: 38, size: 24 }],
      ['freeTxt', 'text', { x: 398, bottom: 106, w: 236, h: 38, size: 24, skin: 'good', align: 'center' }],
      ['sureBtn', 'AppPreload/Button', leftButton],
      ['keepBtn', 'AppPreload/Button', oneButton],
      ['buyBtn', 'AppPreload/Button', rightButton],
      ['goonBtn', 'AppPreload/Button', oneButton],
      ['skipBtn', 'PageJiTan2/SkipButton', { x: 574, y: 70 }],
      ['whiteAlpha', 'shape', { fill: true, skin: 'white', alpha: 0, touchable: false }],
    ],
    controllers: [['c1', 'between', 'again', 'done', 'revealing', 'more']],
    transitions: [['t0', { steps: [{ child: 'whiteAlpha', alpha: [1, 0], ms: 700, ease: 'quadIn' }] }]],
  },
  SkipButton: { kind: 'button', size: [130, 50], children: titled('bg', 'n30', 'buttonBlue') },
  JiTanGodInfo: {
    size: [720, 170],
    opaque: false,
    children: [
      ['JiTanGodInfoLeft', 'PageJiTan2/JiTanGodInfoLeft', { x: 0, y: 0 }],
      ['JiTanGodInfoRight', 'PageJiTan2/JiTanGodInfoRight', { x: 420, y: 0, visible: false }],
    ],
    transitions: [
      ['t0', { steps: [{ child: 'JiTanGodInfoLeft', x: [-540, 0], ms: 300, ease: 'cubicOut' }] }],
      ['t1', { steps: [{ child: 'JiTanGodInfoRight', x: [720, 420], ms: 300, ease: 'cubicOut' }] }],
    ],
  },
  JiTanGodInfoLeft: {
    size: [540, 170],
    children: [
      ['smallBgImg', 'loader', { fill: true, fit: 'cover' }],
      ['n1', 'CommonCom/GodRarity', { x: 300, y: 116 }],
      ['godNameLabel', 'text', { x: 114, y: 72, w: 400, h: 34, size: 22 }],
      ['n2', 'text', { x: 114, y: 14, w: 380, h: 58, skin: 'big' }],
      ['targetLabel', 'text', { x: 4, y: 112, w: 108, h: 34, skin: 'soft', align: 'center' }],
      ['troop', 'text', unseen],
      ['godClassLabel', 'text', { x: 114, y: 110, w: 180, h: 42, skin: 'starText', size: 30 }],
      ['quality', 'loader', { x: 22, y: 24, w: 76, h: 76 }],
    ],
  },
  JiTanGodInfoRight: {
    size: [300, 130],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 20, y: 26, right: 0, h: 78, skin: 'toast' }],
      ['stars', 'text', { x: 30, y: 26, w: 260, h: 78, skin: 'starText', align: 'center' }],
    ],
  },
  JiTanTargetItem: {
    size: [548, 250],
    opaque: false,
    children: [
      ['plate', 'shape', { x: 0, y: 160, w: 548, h: 90, skin: 'toast' }],
      ['descTxt', 'rich', { x: 24, y: 164, w: 500, h: 82, size: 20, align: 'center', valign: 'middle', wrap: true }],
      ['FragmentNum2', 'rich', { x: 74, y: 126, w: 400, h: 34, skin: 'name', align: 'center' }],
      ['Kinds2', 'loader', { x: 150, y: 126, w: 32, h: 32, skin: 'bare' }],
      ['newTargetNameBox', 'shape', unseen],
      ['newTargetName', 'rich', { x: 74, y: 126, w: 400, h: 34, skin: 'name', align: 'center' }],
      ['quality', 'loader', unseen],
      ['targetItem', 'CommonCom/ItemIconCom', { center: 'x', y: 8 }],
      ['n50', 'list', { x: 0, y: 8, w: 548, h: 144, ...rewardRow, gap: 40 }],
    ],
    controllers: [['c1', 'item', 'hero']],
  },

  // Dialogs

  JiTanYuLan: {
    size: [720, 1000],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['yuLanList', 'list', { x: 36, y: 98, w: 648, bottom: 22, item: 'PageJiTan2/JiTanYuLanItem', gap: 8 }],
      ['goodsList', 'list', { x: 36, y: 98, w: 648, bottom: 22, item: 'CommonCom/ItemIconCom', columns: 5, gap: [8, 38], align: 'center', visible: false }],
      ['n0', 'component', spot(0, 0)],
    ],
  },
  JiTanYuLanItem: {
    size: [648, 210],
    opaque: false,
    children: [
      ['godIconList', 'list', { x: 10, y: 50, w: 628, h: 144, item: 'CommonCom/ItemIconCom', columns: 5, gap: [24, 38] }],
      ['sFont', 'component', spot(0, 0)],
      ['gailvTxt', 'text', { right: 16, y: 6, w: 140, h: 34, skin: 'heading', align: 'right' }],
      ['line', 'shape', { x: 10, bottom: 0, right: 10, h: 2, skin: 'line' }],
      ['rarity', 'CommonCom/GodRarity', { x: 16, y: 8 }],
      ['n27', 'component', spot(0, 0)],
      ['n28', 'text', { right: 160, y: 6, w: 200, h: 34, skin: 'soft', align: 'right' }],
    ],
  },
  DrawGodSelDlg: {
    size: [720, 1060],
    children: [
      ['n6', 'AppPreload/DialogDiCom', frame],
      ['bg1', 'loader', { x: 36, y: 92, w: 648, h: 150, fit: 'cover' }],
      ['bg2', 'loader', { x: 36, y: 326, w: 648, bottom: 134, fit: 'cover' }],
      ['god', 'CommonCom/ItemIconCom', { center: 'x', y: 112 }],
      ['topList', 'list', { x: 44, y: 252, w: 632, h: 64, item: 'PageJiTan2/ElementTab', flow: 'right', gap: 4, align: 'center' }],
      ['n16', 'component', spot(0, 0)],
      ['list', 'list', { x: 51, y: 340, w: 618, bottom: 150, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 38], virtual: true }],
      ['sure', 'AppPreload/Button', rightButton],
      ['cancel', 'AppPreload/Button', leftButton],
      ['xinText', 'PageJiTan2/XinTextCom', { x: 50, y: 100 }],
      ['n1', 'component', spot(0, 0)],
    ],
  },
  ElementTab: {
    size: [96, 64],
    children: [
      ['bg', 'loader', { fill: true }],
      ['typeIcon', 'loader', { center: 'both', w: 48, h: 48 }],
    ],
  },
  BlackCardTip: {
    size: [720, 700],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['n0', 'loader', { x: 80, y: 90, w: 560, h: 340 }],
      ['n6', 'text', { x: 120, y: 290, w: 180, h: 46, size: 36, color: '#ffd75a' }],
      ['n7', 'text', { x: 310, y: 290, w: 180, h: 46, size: 36, color: '#ffd75a' }],
      ['n4', 'text', { x: 120, y: 356, w: 400, h: 40, size: 28 }],
      ['n5', 'text', { x: 70, y: 450, w: 580, h: 120, size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['n2', 'AppPreload/Button', oneButton],
      ['n3', 'button', closeCorner],
    ],
  },
  XinTextCom: {
    size: [230, 130],
    opaque: false,
    children: [['desc', 'rich', { fill: true, size: 18, valign: 'middle', wrap: true }]],
  },
  DragonGiftPack: {
    size: [720, 700],
    children: [
      ['bg', 'loader', { ...frame, fit: 'cover', skin: 'panel' }],
      ['bg1', 'loader', { x: 50, y: 20, w: 90, h: 70 }],
      ['bg2', 'loader', { right: 90, y: 20, w: 90, h: 70 }],
      ['rewards', 'list', { x: 51, y: 400, w: 618, h: 150, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 38], align: 'center' }],
      ['button', 'PageJiTan2/PackButton', oneButton],
      ['close', 'button', closeCorner],
      ['desc', 'rich', { x: 70, y: 290, w: 580, h: 96, size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['name', 'text', { center: 'x', y: 24, w: 440, h: 60, skin: 'big', align: 'center' }],
    ],
  },
  PackButton: {
    kind: 'button',
    size: [306, 66],
    children: titled('bg', 'title'),
    controllers: [['c1', 'offered', '1', '2', 'bought']],
    gears: [{ on: 'c1', page: 3, child: 'bg', set: { skin: 'label' } }],
  },
  BuyItemWindow: {
    size: [720, 640],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'PageJiTan2/BuyItemCom', { x: 40, y: 100 }],
      ['n3', 'PageJiTan2/BuyItemCom', { x: 40, y: 360 }],
    ],
  },
  BuyItemCom: {
    size: [640, 244],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 24, y: 24, w: 106, h: 106 }],
      ['n2', 'CommonCom/ItemIconCom', { x: 24, y: 24 }],
      ['n7', 'text', { x: 150, y: 20, w: 460, h: 34, skin: 'name' }],
      ['n4', 'button', { x: 150, y: 96, w: 52, h: 52, skin: 'round', text: '−' }],
      ['n3', 'CommonCom/CountBarCom', { x: 212, y: 106, w: 340 }],
      ['n5', 'button', { x: 564, y: 96, w: 52, h: 52, skin: 'round', text: '+' }],
      ['n6', 'PageJiTan2/BuyButton', { center: 'x', bottom: 14 }],
    ],
  },
  BuyButton: {
    kind: 'button',
    size: [250, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['n2', 'rich', { fill: true, skin: 'buttonText', align: 'center' }],
    ],
  },
  useEnergyWindow: {
    size: [720, 580],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['eles', 'list', { x: 40, y: 190, w: 640, h: 270, item: 'PageJiTan2/EleItem', flow: 'right', gap: 14, align: 'center' }],
      ['n3', 'text', { x: 60, y: 106, w: 600, h: 70, align: 'center', valign: 'middle', wrap: true }],
      ['n4', 'text', { x: 60, bottom: 50, w: 600, h: 60, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  EleItem: {
    size: [148, 260],
    children: [
      ['n13', 'shape', { fill: true, skin: 'card' }],
      ['ele', 'loader', { x: 24, y: 20, w: 100, h: 100 }],
      ['n14', 'component', spot(0, 0)],
      ['eleTxt', 'text', { x: 0, y: 134, w: 148, h: 36, skin: 'name', align: 'center' }],
      ['call', 'AppPreload/Button', { x: 8, bottom: 12, w: 132, h: 58 }],
    ],
  },
});

/**
 * The path has to resolve to the same module as the kit import at the top, otherwise the entry
 * would not join that module's types. The block is for the type checker and emits no code, so it
 * loads nothing: code that needs the layout at run time still has to import this module.
 */
declare module '../../platform/kit/package' {
  // An interface declared here merges with declarations of the same name in that module, which
  // lets a package add its entry without editing the kit. A key that is declared twice with
  // different types is a compile error.
  interface Packages {
    /**
     * The type is derived from the constant, so there is no second list of components to keep in
     * step with the layout. The key has the same spelling as the name passed to definePackage and
     * as the prefix of references such as 'PageJiTan2/MiracleBox'; a rename has to change all of
     * them together, and the strings among them are easy to miss.
     */
    PageJiTan2: typeof PageJiTan2;
  }
}
