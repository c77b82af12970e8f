import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './Login';
import { alike, thereAndBack, titled } from './parts';
import {
  banner,
  bannerTitle,
  closeCorner,
  dialogWell,
  frame,
  itemRow,
  leftButton,
  oneButton,
  panelClose,
  redPoint,
  rewardRow,
  rightButton,
  rowButton,
  spot,
  titleTop,
  unseen,
} from './places';

/** Two arms side by side: before and after a change. */
const armPair = [
  ['buttonInfo', 'CommonCom/CostButtonCom', { center: 'x', bottom: 30 }],
  ['Back1', 'loader', { x: 50, y: 104, w: 286, h: 570, skin: 'card' }],
  ['Back2', 'loader', { x: 384, y: 104, w: 286, h: 570, skin: 'card' }],
  ['item0', 'CommonCom/ArmCardCom', { x: 58, y: 112 }],
  ['item1', 'CommonCom/ArmCardCom', { x: 392, y: 112 }],
  ['arrow', 'loader', { center: 'x', y: 360, w: 44, h: 44, skin: 'arrow' }],
  ['unknown', 'CommonCom/unKnow', { x: 392, y: 112 }],
  ['save', 'AppPreload/Button', { x: 427, bottom: 190, w: 200, h: 60, skin: 'buttonBlue' }],
] as const;
const armEffects = alike('component', ['effect0', 'effect1'], spot(193, 380), [334, 0]);
/** Until there is a result to keep, a question mark stands in its place. */
const armResult = {
  controllers: [
    ['c1', 'result', 'none'],
    ['c2', 'none', 'result'],
  ],
  gears: [
    { on: 'c1', page: 0, child: 'unknown', set: { visible: false } },
    { on: 'c1', page: 1, child: 'item1', set: { visible: false } },
    { on: 'c2', page: 0, child: 'save', set: { visible: false } },
  ],
} as const;

export const CommonCom = definePackage('CommonCom', 'gxup4415', {
  // Head and footer of every page

  /** The frame around every page but the main page and the main city. */
  PageFrame: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['MShow', 'component', { fill: true }],
      ['Head', 'CommonCom/HeadContent', { x: 0, y: 0 }],
      ['Foot', 'CommonCom/Foot', { x: 0, bottom: 0 }],
    ],
  },
  HeadContent: {
    size: [720, 92],
    children: [
      ['backBg', 'loader', { fill: true, skin: 'header' }],
      ['leaveBg', 'loader', { x: 12, y: 16, w: 60, h: 60, skin: 'roundGold' }],
      ['leave', 'loader', { x: 26, y: 30, w: 32, h: 32, skin: 'back' }],
      ['LeavePageBox', 'component', { x: 0, y: 0, w: 84, h: 92 }],
      ['Name', 'text', { x: 88, y: 22, w: 190, h: 48, skin: 'title', valign: 'middle' }],
      ['wenhao', 'shape', { x: 284, y: 32, w: 30, h: 30, skin: 'question' }],
      ['wenhaoBox', 'component', { x: 268, y: 16, w: 62, h: 62 }],
      ['HeadLeftCom', 'component', { x: 88, y: 0, w: 10, h: 10, touchable: false }],
      ['list_money', 'list', { x: 332, y: 24, right: 12, h: 44, item: 'CommonCom/Money', flow: 'right', gap: 4, align: 'right' }],
    ],
  },
  /** One money in the head. */
  Money: {
    kind: 'button',
    size: [168, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['icon', 'loader', { x: 4, y: 4, w: 32, h: 32 }],
      ['title', 'text', { x: 36, y: 0, right: 20, h: 40, align: 'center', valign: 'middle', size: 20, color: '#fdf3dc' }],
      ['plus', 'text', { right: 0, y: 0, w: 20, h: 40, valign: 'middle', size: 26, color: '#8cff8c', text: '+' }],
    ],
  },
  Foot: {
    size: [720, 112],
    children: [
      ['Bg', 'loader', { fill: true, skin: 'footer' }],
      ['FootItems', 'list', { x: 0, y: 0, right: 0, bottom: 0, item: 'CommonCom/IconFoot', flow: 'right' }],
    ],
  },
  IconFoot: {
    size: [144, 112],
    children: [
      ['Choose', 'shape', { x: 4, y: 4, right: 4, bottom: 4, skin: 'footChosen', visible: false }],
      ['icon', 'loader', { center: 'x', y: 8, w: 68, h: 68 }],
      ['lock', 'loader', { center: 'x', y: 26, w: 36, h: 36, skin: 'lock', visible: false }],
      ['RP', 'shape', { right: 12, y: 8, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['menuName', 'text', { x: 4, bottom: 6, w: 136, h: 28, skin: 'name', align: 'center', valign: 'middle' }],
    ],
  },

  // Tabs

  /** A row of tabs; alone, or with the chosen tab's name in `TabCom`. */
  TabUICom: {
    size: [560, 64],
    opaque: false,
    children: [['tabs', 'list', { fill: true, item: 'CommonCom/TabItem', flow: 'right', gap: 4 }]],
  },
  TabItem: {
    size: [110, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { center: 'both', w: 48, h: 48 }],
      ['rp', 'shape', { right: 4, y: 4, w: 18, h: 18, skin: 'redPoint', visible: false }],
    ],
    controllers: [['select', 'normal', 'selected']],
    gears: [{ on: 'select', page: 1, child: 'bg', set: { skin: 'button' } }],
  },
  NameTabItem: {
    size: [150, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 6, center: 'y', w: 40, h: 40 }],
      ['title', 'text', { x: 46, y: 0, w: 98, h: 64, align: 'center', valign: 'middle', size: 20, color: '#fdf3dc' }],
      ['rp', 'shape', { right: 4, y: 4, w: 18, h: 18, skin: 'redPoint', visible: false }],
    ],
    controllers: [['select', 'normal', 'selected']],
    gears: [{ on: 'select', page: 1, child: 'bg', set: { skin: 'button' } }],
  },
  TabCom: {
    size: [720, 64],
    opaque: false,
    children: [
      ['tabUI', 'CommonCom/TabUICom', { x: 150, y: 0, right: 10, h: 64 }],
      ['name', 'text', { x: 14, y: 0, w: 130, h: 64, skin: 'heading', valign: 'middle' }],
    ],
  },

  // Icons

  /** The icon of items and heroes. */
  ItemIconCom: {
    size: [106, 106],
    children: [
      ['quality_frame', 'loader', { fill: true, skin: 'slot' }],
      ['nil_icon', 'loader', { center: 'both', w: 70, h: 70, alpha: 0.5 }],
      ['icon', 'loader', { x: 7, y: 7, right: 7, bottom: 7 }],
      ['effect_frame', 'CommonCom/QualityEffect', { x: -6, y: -6, right: -6, bottom: -6, touchable: false }],
      ['god_eff_frame', 'component', { fill: true, skin: 'limited', touchable: false, visible: false }],
      ['god_angle', 'loader', { x: 0, y: 0, w: 40, h: 40, visible: false }],
      ['god_angle2', 'loader', { right: 0, y: 0, w: 40, h: 40, visible: false }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['mask2', 'loader', { center: 'both', w: 48, h: 48, skin: 'bare', visible: false }],
      ['process_di', 'loader', { x: 6, bottom: 3, right: 6, h: 14, skin: 'track', visible: false }],
      ['process_red', 'loader', { x: 8, bottom: 9, right: 8, h: 6, skin: 'barRed', visible: false }],
      ['process_green', 'loader', { x: 8, bottom: 9, right: 8, h: 6, skin: 'barGreen', visible: false }],
      ['process_orange', 'loader', { x: 8, bottom: 5, right: 8, h: 3, skin: 'bar', visible: false }],
      ['ele', 'text', { right: 6, y: 4, w: 30, h: 24, skin: 'number', align: 'right' }],
      ['level', 'text', { x: 8, y: 4, w: 56, h: 24, skin: 'number' }],
      ['level2', 'text', { x: 8, y: 4, w: 56, h: 24, skin: 'number' }],
      ['stars', 'text', { x: 4, bottom: 9, w: 98, h: 24, skin: 'starText', align: 'center' }],
      ['item_num', 'text', { right: 8, bottom: 4, w: 90, h: 24, skin: 'number', align: 'right' }],
      ['num', 'text', { right: 8, bottom: 4, w: 90, h: 24, skin: 'number', align: 'right' }],
      ['n83', 'shape', { x: 4, bottom: 4, w: 60, h: 24, skin: 'badge', visible: false }],
      ['time', 'text', { x: 6, bottom: 4, w: 56, h: 24, size: 14, align: 'center', valign: 'middle' }],
      ['cz', 'loader', { x: 0, y: 0, w: 36, h: 36, skin: 'flag', visible: false }],
      ['ass', 'shape', { right: 2, y: 28, w: 28, h: 28, skin: 'heart', visible: false }],
      ['forbid', 'shape', { center: 'both', w: 56, h: 56, skin: 'cross', visible: false }],
      ['god_dead_img', 'shape', { center: 'both', w: 56, h: 56, skin: 'skull', visible: false }],
      ['sel_frame', 'shape', { x: -4, y: -4, right: -4, bottom: -4, skin: 'selected', visible: false }],
      ['name', 'rich', { center: 'x', y: 108, w: 106, h: 24, size: 18, align: 'center' }],
      ['title', 'text', { center: 'x', y: 108, w: 106, h: 24, size: 18, align: 'center' }],
      ['red_point', 'shape', redPoint],
    ],
    controllers: [
      ['icon_type', 'item', 'hero', 'empty'],
      ['other', 'plain', 'add', '2', '3', 'chosen', 'noHero', 'locked', 'inactive', 'unavailable', 'lockedSlot', '10', '11', 'hidden'],
      ['c1', '0', '1'],
    ],
    gears: [
      { on: 'icon_type', page: [0, 1], child: 'nil_icon', set: { visible: false } },
      // The count of an item stands below.
      { on: 'icon_type', page: 0, child: 'stars', set: { y: 4 } },
      { on: 'other', page: [2, 3, 4, 6, 7, 8, 9, 12], child: 'mask', set: { visible: true } },
      { on: 'other', page: [1, 5], child: 'mask2', set: { visible: true, skin: 'plus' } },
      { on: 'other', page: [2, 4], child: 'mask2', set: { visible: true, skin: 'tick' } },
      { on: 'other', page: [6, 9], child: 'mask2', set: { visible: true, skin: 'lock' } },
      { on: 'other', page: 12, child: 'mask2', set: { visible: true, skin: 'question' } },
    ],
  },
  /** The moving frame of rare icons; the clip is its innermost loader. */
  QualityEffect: { size: [118, 118], opaque: false, children: [['n0', 'CommonCom/FrameCom', { fill: true }]] },
  FrameCom: { size: [118, 118], opaque: false, children: [['n0', 'loader', { fill: true, skin: 'bare' }]] },
  CommIcon: {
    size: [106, 106],
    children: [
      ['Bg', 'loader', { fill: true, skin: 'slot' }],
      ['Quality', 'loader', { fill: true, skin: 'bare' }],
      ['frame', 'CommonCom/FrameCom', { x: -6, y: -6, right: -6, bottom: -6, touchable: false }],
      ['Icon', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['shou', 'loader', { x: 0, y: 0, w: 40, h: 40, skin: 'badge', visible: false }],
      ['stars', 'text', { x: 4, bottom: 4, w: 98, h: 24, skin: 'starText', align: 'center' }],
      ['Txt', 'text', { right: 8, bottom: 4, w: 90, h: 24, skin: 'number', align: 'right' }],
      ['Txt_1', 'text', { center: 'x', y: 108, w: 106, h: 24, size: 18, align: 'center' }],
      ['troop', 'text', { right: 6, y: 4, w: 30, h: 24, skin: 'number', align: 'right' }],
      ['lock', 'loader', { center: 'both', w: 44, h: 44, skin: 'lock', visible: false }],
      ['mask', 'loader', { fill: true, skin: 'iconShade', visible: false }],
      ['level_num', 'text', { x: 8, y: 4, w: 56, h: 24, skin: 'number' }],
      ['n28', 'loader', { x: 0, y: 0, w: 36, h: 36, visible: false }],
      ['n25', 'loader', { right: 0, y: 0, w: 36, h: 36, visible: false }],
      ['LvText', 'text', { x: 8, y: 4, w: 56, h: 24, skin: 'number' }],
      ['selectIcon', 'loader', { right: 4, bottom: 4, w: 32, h: 32, skin: 'tick', visible: false }],
      ['quality', 'loader', { fill: true, skin: 'bare' }],
      ['selected', 'shape', { x: -4, y: -4, right: -4, bottom: -4, skin: 'selected', visible: false }],
      ['redPoint', 'shape', redPoint],
      ['funLock', 'loader', { center: 'both', w: 44, h: 44, skin: 'lock', visible: false }],
    ],
  },
  GItem: {
    size: [106, 106],
    children: [
      ['Bg', 'loader', { fill: true, skin: 'slot' }],
      ['Quality', 'loader', { fill: true, skin: 'bare' }],
      ['frame', 'CommonCom/FrameCom', { x: -6, y: -6, right: -6, bottom: -6, touchable: false }],
      ['Icon', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['troop', 'text', { right: 6, y: 4, w: 30, h: 24, skin: 'number', align: 'right' }],
      ['quality', 'loader', { fill: true, skin: 'bare' }],
      ['Job', 'loader', { x: 4, y: 4, w: 30, h: 30 }],
      ['Num', 'text', { right: 8, bottom: 4, w: 90, h: 24, skin: 'number', align: 'right' }],
      ['RedPoint', 'shape', redPoint],
      ['CheckBg', 'loader', { fill: true, skin: 'iconShade', visible: false }],
      ['Check', 'shape', { center: 'both', w: 48, h: 48, skin: 'tick', visible: false }],
    ],
  },
  /** A player's portrait. */
  RoleHeadCom: {
    size: [96, 96],
    children: [
      ['bg', 'loader', { fill: true, skin: 'card' }],
      ['icon', 'loader', { x: 8, y: 8, right: 8, bottom: 8 }],
      ['frame', 'loader', { x: -6, y: -6, right: -6, bottom: -6, skin: 'bare' }],
      ['levelBg', 'shape', { x: -4, bottom: -4, w: 40, h: 26, skin: 'plate' }],
      ['level', 'text', { x: -4, bottom: -4, w: 40, h: 26, size: 16, align: 'center', valign: 'middle' }],
      ['vip', 'text', { right: -6, y: -4, w: 50, h: 22, skin: 'starText', align: 'right' }],
      ['title', 'loader', { center: 'x', bottom: -24, w: 120, h: 30, skin: 'bare' }],
    ],
  },
  /** A picture with a text beside it: what something costs. */
  IconItem3: {
    size: [160, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36 }],
      ['txt', 'rich', { x: 42, y: 0, w: 118, h: 40, valign: 'middle' }],
    ],
  },
  GodRarity: {
    size: [120, 30],
    opaque: false,
    children: [
      ['name', 'text', { x: 0, y: 0, h: 30, skin: 'name' }],
      ['name2', 'text', { x: 0, y: 0, h: 30, skin: 'name', visible: false }],
      ['star', 'shape', { x: 90, y: 0, w: 28, h: 28, skin: 'star', visible: false }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [
      { on: 'c1', page: 1, child: 'name', set: { visible: false } },
      { on: 'c1', page: 1, child: ['name2', 'star'], set: { visible: true } },
    ],
  },
  /** Fight power. */
  PowerCom: {
    size: [220, 44],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 6, y: 4, w: 36, h: 36, skin: 'swords' }],
      ['Power', 'text', { x: 48, y: 0, right: 10, h: 44, skin: 'heading', valign: 'middle' }],
    ],
  },
  HP: {
    size: [96, 22],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 0, y: 0, right: 0, h: 12, skin: 'track' }],
      ['n2', 'shape', { x: 0, y: 12, right: 0, h: 10, skin: 'track' }],
      ['process_di0', 'loader', { x: 2, y: 2, right: 2, h: 8, skin: 'bare' }],
      ['process_di1', 'loader', { x: 2, y: 14, right: 2, h: 6, skin: 'bare' }],
      ['process_green', 'loader', { x: 2, y: 2, right: 2, h: 8, skin: 'barGreen' }],
      ['process_red', 'loader', { x: 2, y: 2, right: 2, h: 8, skin: 'barRed' }],
      ['process_orange', 'loader', { x: 2, y: 14, right: 2, h: 6, skin: 'bar' }],
    ],
  },

  // Small parts

  /** Stands where a list is empty. */
  XiaoHuiHuiCom: {
    size: [360, 300],
    opaque: false,
    children: [
      ['xiaoxiaohui', 'loader', { center: 'x', y: 0, w: 200, h: 200 }],
      ['noTips', 'text', { x: 0, y: 214, w: 360, skin: 'soft', align: 'center', wrap: true }],
    ],
  },
  GetWayCom: {
    size: [640, 330],
    children: [
      ['getWayList', 'list', { x: 0, y: 44, right: 0, bottom: 0, item: 'CommonCom/GetWayItemCom', gap: 6 }],
      ['getWayTitle', 'text', { x: 0, y: 0, w: 640, h: 36, skin: 'heading', align: 'center' }],
    ],
  },
  GetWayItemCom: {
    size: [640, 90],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'CommonCom/ItemIconCom', { x: 12, y: 10, scale: 0.66 }],
      ['title', 'text', { x: 96, y: 0, w: 350, h: 90, valign: 'middle', wrap: true }],
      ['goBtn', 'AppPreload/Button', { right: 14, center: 'y', w: 170, h: 58 }],
    ],
  },
  /** A bar with reward boxes on it. */
  AllBoxCom: {
    size: [640, 120],
    opaque: false,
    children: [
      ['progress', 'progress', { x: 5, y: 66, w: 598, h: 22 }],
      ['0', 'text', { x: 0, y: 92, w: 40, size: 18 }],
    ],
  },
  ProgressBoxItemCom: {
    size: [80, 112],
    children: [
      ['guang', 'loader', { x: -6, y: -6, w: 92, h: 92, skin: 'glow', visible: false }],
      ['box', 'loader', { x: 8, y: 8, w: 64, h: 64, skin: 'chest' }],
      ['num', 'text', { x: 0, y: 86, w: 80, h: 26, skin: 'number', align: 'center' }],
    ],
    controllers: [['type', '0', '1', '2']],
  },
  GuildBox: {
    size: [80, 112],
    children: [
      ['guang', 'loader', { x: -6, y: -6, w: 92, h: 92, skin: 'glow', visible: false }],
      ['box', 'loader', { x: 8, y: 8, w: 64, h: 64, skin: 'chest' }],
      ['n86', 'shape', { center: 'x', y: 76, w: 12, h: 12, skin: 'grip' }],
      ['num', 'text', { x: 0, y: 88, w: 80, h: 24, skin: 'number', align: 'center' }],
    ],
    controllers: [['type', 'closed', 'ready', 'open']],
    gears: [
      { on: 'type', page: 1, child: 'guang', set: { visible: true } },
      { on: 'type', page: 2, child: 'box', set: { alpha: 0.5 } },
    ],
  },
  /** A count that the player chooses. */
  CountSliderCom: {
    size: [560, 64],
    opaque: false,
    children: [
      ['Reduce', 'button', { x: 0, y: 4, w: 56, h: 56, skin: 'roundGold', text: '−' }],
      ['Slider', 'CommonCom/CountBarCom', { x: 72, y: 16, right: 72 }],
      ['Add', 'button', { right: 0, y: 4, w: 56, h: 56, skin: 'roundGold', text: '+' }],
    ],
  },
  CountBarCom: {
    kind: 'slider',
    size: [416, 32],
    children: [
      ['bg', 'shape', { x: 0, y: 4, right: 0, h: 24, skin: 'track' }],
      ['bar', 'loader', { x: 2, y: 6, right: 2, h: 20, skin: 'bar' }],
      ['grip', 'shape', { x: 0, y: -4, w: 40, h: 40, skin: 'grip' }],
      ['name', 'text', { center: 'x', y: -40, w: 200, h: 32, skin: 'name', align: 'center' }],
    ],
  },
  /** A banner that tells what happens in a fight. */
  FightTipCom: {
    size: [720, 120],
    opaque: false,
    children: [
      ['BackGround', 'loader', { fill: true, skin: 'toast' }],
      ['TipImg', 'loader', { x: 60, y: 10, w: 600, h: 100 }],
      ['TipTxt', 'text', { x: 40, y: 0, w: 640, h: 120, skin: 'big', align: 'center', valign: 'middle' }],
    ],
  },
  /** What the player has got, in a line that floats up. */
  GetItemTipCom: {
    size: [320, 52],
    opaque: false,
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['icon', 'loader', { x: 14, y: 4, w: 44, h: 44 }],
      ['name', 'text', { x: 68, y: 14, h: 24, skin: 'name' }],
    ],
  },
  /** The change of fight power. */
  AttackTipCom: {
    size: [360, 70],
    opaque: false,
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['icon', 'shape', { x: 20, y: 12, w: 46, h: 46, skin: 'swords' }],
      ['Num', 'text', { x: 76, y: 0, w: 200, h: 70, skin: 'big', valign: 'middle' }],
      ['ArrowIcon', 'loader', { right: 24, y: 15, w: 40, h: 40, skin: 'arrowUp' }],
    ],
  },
  /** What the player has got. The pages add who earned it while away, or the rank in the devils' attack. */
  GetGiftTip: {
    size: [720, 1280],
    children: [
      ['clickBg', 'shape', { x: -600, y: -400, w: 1920, h: 2080, skin: 'bare' }],
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 180 }],
      ['n37', 'CommonCom/RoleHeadCom', { x: 90, y: 440, visible: false }],
      ['n39', 'text', { x: 210, y: 446, w: 60, h: 40, visible: false }],
      ['n47', 'loader', { x: 280, y: 440, w: 48, h: 48, visible: false }],
      ['n42', 'shape', { x: 210, y: 500, w: 420, h: 20, skin: 'track', visible: false }],
      ['n43', 'shape', { x: 212, y: 502, w: 416, h: 16, skin: 'bar', visible: false }],
      ['n44', 'text', { x: 340, y: 446, w: 290, h: 40, skin: 'name', align: 'right', valign: 'middle', visible: false }],
      ['n46', 'loader', { x: 560, y: 330, w: 120, h: 120, skin: 'bare', visible: false }],
      ['n25', 'text', { x: 90, y: 440, w: 250, h: 40, skin: 'name', align: 'right', valign: 'middle', visible: false }],
      ['Rank', 'text', { x: 350, y: 440, w: 250, h: 40, skin: 'heading', valign: 'middle', visible: false }],
      ['reward_1', 'CommonCom/GiftCoins', { x: 110, y: 484, visible: false }],
      ['reward_2', 'CommonCom/GiftCoins', { x: 110, y: 524, visible: false }],
      ['n30', 'text', { x: 110, y: 524, w: 230, h: 36, align: 'right', valign: 'middle', visible: false }],
      ['icon', 'loader', { x: 350, y: 524, w: 36, h: 36, visible: false }],
      ['rewardNum', 'text', { x: 394, y: 524, w: 200, h: 36, skin: 'name', valign: 'middle', visible: false }],
      ['tip', 'rich', { x: 60, y: 560, w: 600, h: 40, size: 22, align: 'center', valign: 'middle' }],
      ['Items', 'list', { x: 26, y: 610, w: 668, h: 400, item: 'CommonCom/RewardIconCom', flow: 'grid', columns: 5, align: 'center' }],
      ['tanhao', 'shape', { x: 60, y: 1030, w: 36, h: 36, skin: 'tip' }],
      ['hookTip', 'rich', { x: 106, y: 1020, w: 554, h: 60, skin: 'soft', valign: 'middle', wrap: true }],
      ['closeTip', 'text', { x: 60, y: 1100, w: 600, h: 34, skin: 'soft', align: 'center' }],
    ],
    controllers: [['c1', 'plain', 'idle', 'devils']],
    gears: [
      ...['n37', 'n39', 'n47', 'n42', 'n43', 'n44', 'n46'].map(child => ({ on: 'c1', page: 1, child, set: { visible: true } })),
      ...['reward_1', 'n30', 'icon', 'rewardNum'].map(child => ({ on: 'c1', page: 2, child, set: { visible: true } })),
    ],
  },
  GiftCoins: {
    size: [500, 36],
    opaque: false,
    children: [
      ['desp', 'text', { x: 0, y: 0, w: 230, h: 36, align: 'right', valign: 'middle' }],
      ['icon', 'loader', { x: 240, y: 0, w: 36, h: 36 }],
      ['num', 'text', { x: 284, y: 0, w: 200, h: 36, skin: 'name', valign: 'middle' }],
    ],
  },
  /** An icon with room for its name, and the mark of pieces that are enough for a hero. */
  RewardIconCom: {
    size: [124, 150],
    opaque: false,
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 9, y: 9 }],
      ['lucky', 'shape', { right: 4, y: 4, w: 40, h: 40, skin: 'flag', visible: false }],
    ],
  },
  /** The ribbon and the light over everything that was won. */
  HappyGetCom: {
    kind: 'label',
    size: [720, 260],
    opaque: false,
    children: [
      // Their effects stand 330 to the right and below, and their own place counts twice.
      ['layer1', 'component', spot(15, -85)],
      ['bg', 'shape', { x: 140, y: 124, right: 140, h: 76, skin: 'plate' }],
      ['n0', 'loader', { x: 170, y: 60, w: 130, h: 60, skin: 'bare' }],
      ['n1', 'loader', { x: 420, y: 60, w: 130, h: 60, skin: 'bare' }],
      ['crown', 'shape', { center: 'x', y: 40, w: 90, h: 90, skin: 'crown' }],
      ['title', 'text', { center: 'x', y: 124, w: 400, h: 76, skin: 'title', align: 'center', valign: 'middle' }],
      ['layer2', 'component', spot(15, -85)],
    ],
    controllers: [['new', '0', '1']],
  },
  HoverTipCom: {
    size: [360, 120],
    opaque: false,
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['title', 'text', { x: 13, y: 10, w: 324, h: 30, skin: 'heading' }],
      ['content', 'rich', { x: 13, y: 42, w: 324, size: 18, wrap: true }],
    ],
  },
  TalkBubbleCom: {
    size: [260, 100],
    opaque: false,
    children: [
      ['bubble', 'shape', { fill: true, skin: 'bubble' }],
      ['word', 'rich', { x: 16, y: 14, w: 228, skin: 'ink', wrap: true }],
    ],
  },

  // Dialogs

  BuyBox: {
    size: [720, 480],
    children: [
      ['n32', 'AppPreload/DialogDiCom', frame],
      ['n22', 'shape', dialogWell],
      ['sureBtn', 'AppPreload/Button', oneButton],
      ['contentTxt', 'rich', { x: 60, y: 110, w: 600, h: 150, size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['descTxt', 'rich', { x: 60, y: 280, w: 600, h: 70, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 0, child: 'descTxt', set: { visible: false } }],
  },
  BuyChallenge: {
    size: [720, 470],
    children: [
      ['n37', 'AppPreload/DialogDiCom', frame],
      ['n0', 'shape', dialogWell],
      ['Reduce', 'button', { x: 80, y: 232, w: 56, h: 56, skin: 'roundGold', text: '−' }],
      ['Add', 'button', { right: 80, y: 232, w: 56, h: 56, skin: 'roundGold', text: '+' }],
      ['Slider', 'CommonCom/CountBarCom', { x: 152, y: 244 }],
      ['sure', 'AppPreload/Button', oneButton],
      ['tip', 'rich', { x: 60, y: 110, w: 600, h: 80, size: 22, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  ChangeName: {
    size: [720, 420],
    children: [
      ['n12', 'AppPreload/DialogDiCom', frame],
      ['n0', 'shape', { x: 90, y: 160, right: 90, h: 70, skin: 'input' }],
      ['NewName', 'input', { x: 112, y: 164, w: 496, h: 62, size: 26, valign: 'middle' }],
      ['prompt', 'text', { x: 112, y: 164, w: 496, h: 62, skin: 'soft', valign: 'middle', touchable: false }],
      ['QD', 'AppPreload/Button', oneButton],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  ChangeNameDlg: {
    size: [720, 760],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', dialogWell],
      ['n2', 'CommonCom/ChangeNameBg', { x: 60, y: 240 }],
      ['logo', 'loader', { center: 'x', y: 100, w: 260, h: 60, skin: 'bare' }],
      ['name', 'Login/inputCom', { x: 90, y: 166 }],
      ['icon_man', 'loader', { x: 110, y: 290, w: 200, h: 240 }],
      ['icon_women', 'loader', { x: 410, y: 290, w: 200, h: 240 }],
      ['selectIcon_man', 'button', { x: 90, y: 270, w: 240, h: 290, skin: 'bare' }],
      ['selectIcon_women', 'button', { x: 390, y: 270, w: 240, h: 290, skin: 'bare' }],
      ['gou_man', 'shape', { x: 270, y: 500, w: 48, h: 48, skin: 'tick' }],
      ['gou_women', 'shape', { x: 570, y: 500, w: 48, h: 48, skin: 'tick', visible: false }],
      ['button', 'AppPreload/Button', oneButton],
      ['sexTitle', 'text', { x: 60, y: 574, w: 600, h: 32, skin: 'heading', align: 'center' }],
    ],
    controllers: [['sex', '0', '1']],
    gears: [
      { on: 'sex', page: 1, child: 'gou_man', set: { visible: false } },
      { on: 'sex', page: 1, child: 'gou_women', set: { visible: true } },
    ],
  },
  ChangeNameBg: {
    size: [600, 330],
    children: [
      ['n0', 'loader', { x: 10, y: 20, w: 280, h: 310, skin: 'card' }],
      ['n1', 'loader', { x: 310, y: 20, w: 280, h: 310, skin: 'card' }],
      ['n2', 'loader', { x: 30, y: 40, w: 240, h: 270, skin: 'bare' }],
      ['n3', 'loader', { x: 330, y: 40, w: 240, h: 270, skin: 'bare' }],
    ],
  },
  /** A question that the player needn't be asked again. */
  CheckConfirmDialogCom: {
    size: [720, 500],
    children: [
      ['n43', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 40, y: 92, right: 40, bottom: 180, skin: 'well' }],
      ['n47', 'rich', { x: 60, y: 104, w: 600, h: 206, size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['CheckBox1', 'shape', { x: 210, bottom: 124, w: 40, h: 40, skin: 'check' }],
      ['Check', 'shape', { x: 214, bottom: 128, w: 32, h: 32, skin: 'tick', touchable: false }],
      ['n32', 'text', { x: 262, bottom: 124, w: 300, h: 40, valign: 'middle' }],
      ['QX', 'AppPreload/Button', leftButton],
      ['QD', 'AppPreload/Button', rightButton],
    ],
    controllers: [['type', 'item', 'diamonds']],
  },
  /** A box to tick, with its words. */
  TickButton: {
    kind: 'button',
    size: [320, 40],
    children: [
      ['gou', 'shape', { x: 4, y: 4, w: 32, h: 32, skin: 'tick' }],
      ['title', 'text', { x: 52, y: 0, right: 0, h: 40, valign: 'middle' }],
    ],
    controllers: [['button', 'up', 'down']],
    gears: [{ on: 'button', page: 0, child: 'gou', set: { visible: false } }],
  },
  CheckDragonDlg: {
    size: [720, 1000],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['dragonIcon', 'CommonCom/DragonHeadCom', { x: 48, y: 104 }],
      ['quality', 'loader', { x: 176, y: 104, w: 496, h: 50, skin: 'row' }],
      ['n2', 'shape', { x: 40, y: 254, right: 40, h: 2, skin: 'line' }],
      ['n3', 'shape', { x: 40, y: 480, right: 40, h: 2, skin: 'line' }],
      ['star', 'text', { x: 560, y: 172, w: 110, h: 30, skin: 'starText' }],
      ['power', 'CommonCom/PowerNumCom', { x: 176, y: 208 }],
      ['attrs', 'list', { x: 48, y: 302, w: 624, h: 168, item: 'CommonCom/AttrLineCom', columns: 2, gap: [10, 4] }],
      ['skills', 'list', { x: 48, y: 536, w: 624, h: 120, ...itemRow, gap: 12 }],
      ['gods', 'list', { x: 48, y: 714, w: 624, h: 250, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16 }],
      ['level', 'text', { x: 176, y: 168, w: 200, h: 30 }],
      ['name', 'text', { x: 192, y: 104, w: 460, h: 50, skin: 'name', valign: 'middle' }],
      ['starText', 'text', { x: 440, y: 168, w: 110, h: 30, skin: 'soft' }],
      ['attrText', 'text', { x: 48, y: 264, w: 300, h: 32, skin: 'heading' }],
      ['skillText', 'text', { x: 48, y: 494, w: 300, h: 32, skin: 'heading' }],
      ['trainText', 'text', { x: 48, y: 672, w: 300, h: 32, skin: 'heading' }],
    ],
  },
  DragonHeadCom: {
    size: [112, 112],
    children: [
      ['n0', 'loader', { fill: true, skin: 'slot' }],
      ['n1', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['n2', 'text', { x: 8, y: 4, w: 60, h: 24, skin: 'number' }],
      ['n3', 'text', { x: 4, bottom: 4, w: 104, h: 24, skin: 'starText', align: 'center' }],
    ],
  },
  PowerNumCom: {
    size: [220, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 6, y: 4, w: 32, h: 32, skin: 'swords' }],
      ['num', 'text', { x: 46, y: 0, right: 8, h: 40, skin: 'heading', valign: 'middle' }],
    ],
  },
  AttrLineCom: {
    size: [305, 36],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['name', 'text', { x: 12, y: 0, w: 160, h: 36, skin: 'soft', valign: 'middle' }],
      ['value', 'text', { right: 12, y: 0, w: 120, h: 36, align: 'right', valign: 'middle' }],
    ],
  },
  /** Another player's card. */
  CheckPlayerWindow: {
    size: [720, 1060],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['guild', 'CommonCom/zhanmengCom', { x: 164, y: 188 }],
      ['n52', 'text', { x: 430, y: 190, w: 240, h: 30, skin: 'soft' }], // campaign stage
      ['photo', 'CommonCom/RoleHeadCom', { x: 48, y: 112 }],
      ['sex', 'loader', { x: 164, y: 112, w: 30, h: 30 }],
      ['list_bt', 'list', { x: 40, bottom: 28, w: 640, h: 138, item: 'AppPreload/Button', columns: 3, gap: 12, align: 'center' }],
      ['n43', 'loader', { x: 440, y: 106, w: 80, h: 40 }], // office
      ['blue', 'loader', { x: 530, y: 106, w: 40, h: 40 }],
      ['n59', 'CommonCom/ServerLabelCom', { x: 430, y: 150 }],
      ['n60', 'CommonCom/PlayerTroopsCom', { x: 40, y: 252 }],
      ['n61', 'CommonCom/TroyGain', { x: 164, y: 222 }],
      ['name', 'text', { x: 200, y: 110, w: 230, h: 34, skin: 'name' }],
      ['lv', 'text', { x: 164, y: 150, w: 200, h: 30 }],
      ['cardFrame', 'AppPreload/CardFrameCom', { x: 600, y: 100, w: 80, h: 96 }],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['troy', '0', '1'],
      ['tab', '0', '1'],
    ],
    gears: [{ on: 'troy', page: 0, child: 'n61', set: { visible: false } }],
  },
  zhanmengCom: {
    size: [250, 32],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 32, h: 32, skin: 'shield' }],
      ['title', 'text', { x: 40, y: 0, w: 210, h: 32, valign: 'middle' }],
    ],
  },
  ServerLabelCom: {
    size: [110, 30],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'text', { fill: true, size: 18, align: 'center', valign: 'middle' }],
    ],
  },
  TroyGain: {
    size: [400, 32],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 32, h: 32 }],
      ['n1', 'loader', { x: 200, y: 0, w: 32, h: 32 }],
      ['n2', 'text', { x: 40, y: 0, w: 150, h: 32, valign: 'middle' }],
      ['n3', 'text', { x: 240, y: 0, w: 150, h: 32, valign: 'middle' }],
    ],
  },
  PlayerTroopsCom: {
    size: [640, 630],
    children: [
      ['n0', 'shape', { x: 0, y: 60, right: 0, bottom: 0, skin: 'well' }],
      ['n5', 'button', { x: 10, y: 4, w: 200, h: 56, skin: 'tab' }],
      ['n6', 'button', { x: 220, y: 4, w: 200, h: 56, skin: 'tab' }],
      ['n1', 'CommonCom/BestTroopCom', { x: 10, y: 70 }],
      ['n2', 'list', { x: 10, y: 70, w: 620, h: 550, item: 'CommonCom/TroopLineCom', gap: 8 }],
    ],
    controllers: [['tab', '0', '1']],
    gears: [
      { on: 'tab', page: 0, child: 'n2', set: { visible: false } },
      { on: 'tab', page: 1, child: 'n1', set: { visible: false } },
    ],
  },
  BestTroopCom: {
    size: [620, 550],
    children: [
      ['n1', 'CommonCom/TroopLineCom', { x: 0, y: 0 }],
      ['n2', 'CommonCom/DragonLineCom', { x: 0, y: 190 }],
      ['n3', 'CommonCom/HonourLineCom', { x: 0, y: 370 }],
    ],
  },
  TroopLineCom: {
    size: [620, 180],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n5', 'text', { x: 14, y: 8, w: 200, h: 32, skin: 'heading' }],
      ['n9', 'text', { x: 220, y: 8, w: 160, h: 32, skin: 'soft', align: 'right' }],
      ['n3', 'CommonCom/PowerNumCom', { right: 10, y: 6 }],
      ['n2', 'list', { x: 14, y: 52, right: 14, h: 116, ...itemRow, gap: 12 }],
    ],
  },
  DragonLineCom: {
    size: [620, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 14, y: 8, w: 300, h: 32, skin: 'heading' }],
      ['power', 'CommonCom/PowerNumCom', { right: 10, y: 6 }],
      ['dragonList', 'list', { x: 14, y: 48, right: 14, h: 112, item: 'CommonCom/DragonHeadCom', flow: 'right', gap: 12 }],
      ['none', 'text', { x: 14, y: 48, right: 14, h: 100, skin: 'soft', align: 'center', valign: 'middle' }],
    ],
  },
  HonourLineCom: {
    size: [620, 180],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n4', 'text', { x: 14, y: 8, w: 300, h: 32, skin: 'heading' }],
      ['n1', 'list', { x: 14, y: 46, right: 14, h: 124, item: 'CommonCom/HonourItemCom', flow: 'right', gap: 0 }],
    ],
  },
  /** A place among others, a grade, or how many trophies the player has. */
  HonourItemCom: {
    size: [98, 122],
    children: [
      ['n0', 'shape', { fill: true, skin: 'slot' }],
      ['n1', 'loader', { center: 'x', y: 8, w: 52, h: 52, skin: 'starEmpty' }],
      ['n4', 'text', { x: 2, y: 64, right: 2, h: 26, skin: 'name', align: 'center', valign: 'middle' }],
      ['n5', 'text', { x: 2, y: 64, right: 2, h: 26, size: 15, align: 'center', valign: 'middle' }],
      ['n7', 'rich', { x: 2, y: 64, right: 2, h: 26, size: 17, align: 'center', valign: 'middle' }],
      ['n6', 'text', { x: 2, y: 92, right: 2, h: 24, skin: 'soft', size: 14, align: 'center', valign: 'middle' }],
      ['n8', 'shape', redPoint],
      ['n9', 'shape', { right: 4, y: 4, w: 22, h: 22, skin: 'magnifier' }],
      ['n10', 'loader', { center: 'x', y: 8, w: 52, h: 52 }],
    ],
    controllers: [
      ['rank', 'lower', '1', '2', '3', '4'],
      ['type', 'medal', 'place', 'none', 'arena grade', 'trophies', 'league grade'],
    ],
    gears: [
      { on: 'type', page: 0, child: 'n1', set: { skin: 'crown' } },
      { on: 'type', page: 1, child: 'n1', set: { skin: 'star' } },
      { on: 'type', page: 4, child: 'n1', set: { skin: 'cup' } },
      { on: 'type', page: [3, 5], child: 'n1', set: { visible: false } },
      { on: 'type', page: [0, 1, 2, 4], child: 'n10', set: { visible: false } },
      { on: 'type', page: [2, 3, 4, 5], child: 'n4', set: { visible: false } },
      { on: 'type', page: [0, 1, 4], child: 'n5', set: { visible: false } },
      { on: 'type', page: [0, 1, 2, 3, 5], child: 'n7', set: { visible: false } },
    ],
  },
  /** Two sides that meet, announced over the screen. */
  ComSVSTip: {
    size: [720, 280],
    children: [
      ['bg1', 'loader', { x: 0, y: 40, w: 360, h: 200, skin: 'barBlue' }],
      ['bg2', 'loader', { x: 360, y: 40, w: 360, h: 200, skin: 'barRed' }],
      ['word', 'text', { x: 60, y: 0, w: 600, h: 40, skin: 'title', align: 'center' }],
      ['n3', 'shape', { x: 0, y: 38, right: 0, h: 4, skin: 'goldLine' }],
      ['n4', 'shape', { x: 0, y: 238, right: 0, h: 4, skin: 'goldLine' }],
      ['head1', 'CommonCom/RoleHeadCom', { x: 110, y: 70 }],
      ['head2', 'CommonCom/RoleHeadCom', { x: 514, y: 70 }],
      ['campIcon1', 'loader', { x: 30, y: 86, w: 64, h: 64, skin: 'flag' }],
      ['campIcon2', 'loader', { x: 626, y: 86, w: 64, h: 64, skin: 'flag' }],
      ['n9', 'shape', { center: 'x', y: 90, w: 100, h: 100, skin: 'swords' }],
      ['name1', 'text', { x: 40, y: 186, w: 240, h: 34, skin: 'name', align: 'center' }],
      ['name2', 'text', { x: 440, y: 186, w: 240, h: 34, skin: 'name', align: 'center' }],
    ],
  },
  ComingBG: {
    size: [720, 1280],
    children: [
      ['n0', 'shape', { fill: true, skin: 'shade' }],
      ['n1', 'shape', { x: 0, y: 600, right: 0, h: 80, skin: 'toast' }],
      ['list_top', 'list', { x: 0, y: 380, w: 720, h: 200, ...rewardRow, gap: 20 }],
      ['list_down', 'list', { x: 0, y: 700, w: 720, h: 200, ...rewardRow, gap: 20 }],
    ],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'list_top', x: [-720, 0], ms: 400, ease: 'cubicOut' },
            { child: 'list_down', x: [720, 0], ms: 400, ease: 'cubicOut' },
            { at: 1600, alpha: [1, 0], ms: 300 },
          ],
        },
      ],
    ],
  },
  FunctionNotOpenWindow: {
    size: [720, 420],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['title', 'text', titleTop],
      ['n1', 'loader', { center: 'x', y: 104, w: 110, h: 110 }],
      ['need', 'text', { x: 60, y: 226, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['text_1', 'rich', { x: 60, y: 272, w: 600, h: 34, align: 'center' }],
      ['text_2', 'rich', { x: 60, y: 316, w: 600, h: 34, align: 'center' }],
    ],
  },
  /** The guild war's cheers. */
  GVGCheerDlg: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 40, y: 92, w: 640, h: 240, skin: 'well' }],
      ['n2', 'shape', { x: 40, y: 630, right: 40, bottom: 36, skin: 'well' }],
      ['n3', 'shape', { x: 40, y: 346, right: 40, h: 2, skin: 'line' }],
      ['n16', 'loader', { x: 64, y: 116, w: 110, h: 110 }],
      ['n4', 'text', { x: 190, y: 116, w: 460, h: 34, skin: 'heading' }],
      ['n5', 'rich', { x: 190, y: 156, w: 460, h: 90, wrap: true }],
      ['n6', 'loader', { x: 190, y: 262, w: 44, h: 44 }],
      ['n7', 'text', { x: 244, y: 262, w: 200, h: 44, valign: 'middle' }],
      ['n14', 'loader', { center: 'x', y: 700, w: 160, h: 160 }],
      ['n8', 'list', { x: 40, y: 360, w: 640, h: 240, gap: 10 }], // offers
      ['n9', 'list', { x: 50, y: 676, w: 620, h: 330, gap: 6 }], // log
      ['n10', 'component', spot(0, 0)],
      ['n11', 'component', spot(0, 0)],
      ['n12', 'text', { x: 60, y: 638, w: 600, h: 32, skin: 'heading' }],
      ['n15', 'text', { x: 60, y: 880, w: 600, h: 32, skin: 'soft', align: 'center' }],
      ['n17', 'text', { x: 450, y: 262, w: 200, h: 44, skin: 'soft', valign: 'middle' }],
      ['n18', 'text', { x: 64, y: 232, w: 110, h: 30, skin: 'number', align: 'center' }],
      ['n13', 'component', spot(0, 0)],
    ],
    controllers: [['hasLog', '0', '1']],
    gears: [
      { on: 'hasLog', page: 0, child: 'n9', set: { visible: false } },
      { on: 'hasLog', page: 1, child: ['n14', 'n15'], set: { visible: false } },
    ],
  },
  GetRewards: {
    size: [720, 500],
    children: [
      ['n12', 'AppPreload/DialogDiCom', frame],
      ['n11', 'shape', { x: 40, y: 146, right: 40, h: 146, skin: 'well' }],
      ['list', 'list', { x: 56, y: 166, w: 608, h: 106, ...rewardRow }],
      ['sureBtn', 'AppPreload/Button', oneButton],
      ['n13', 'shape', { x: 160, y: 312, right: 160, h: 2, skin: 'line' }],
      ['despTxt', 'rich', { x: 50, y: 92, w: 620, h: 48, size: 22, align: 'center', valign: 'middle', wrap: true }],
      ['tipsTxt', 'rich', { x: 60, y: 330, w: 600, skin: 'soft', align: 'center', wrap: true }],
    ],
    controllers: [['c1', 'button', 'tip']],
    gears: [
      { on: 'c1', page: 0, child: 'n13', set: { visible: false } },
      { on: 'c1', page: 0, child: 'tipsTxt', set: { y: 306 } },
      { on: 'c1', page: 1, child: 'sureBtn', set: { visible: false } },
    ],
  },
  /** Items with their names, which close by themselves. */
  AlertItemList1: {
    size: [720, 400],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 40, y: 166, right: 40, bottom: 40, skin: 'well' }],
      ['tipsTxt', 'rich', { x: 50, y: 96, w: 620, h: 60, size: 22, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 56, y: 190, w: 608, h: 144, ...rewardRow, gap: 20 }],
    ],
  },
  /** Items to be confirmed. */
  AlertItemList2: {
    size: [720, 470],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 40, y: 166, right: 40, h: 150, skin: 'well' }],
      ['subTitleTxt', 'rich', { x: 50, y: 96, w: 620, h: 60, size: 22, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 56, y: 188, w: 608, h: 106, ...rewardRow }],
      ['sureBtn', 'AppPreload/Button', oneButton],
    ],
  },
  GodArmBaptize: {
    size: [720, 860],
    children: [
      ['n2', 'AppPreload/DialogDiCom', frame],
      ['n3', 'shape', { x: 40, y: 92, right: 40, bottom: 160, skin: 'well' }],
      ['close', 'button', { ...closeCorner, visible: false }],
      ...armPair,
      ['title', 'text', { ...titleTop, visible: false }],
      ...armEffects,
    ],
    ...armResult,
  },
  GodArmEnchant2Dlg: {
    size: [720, 860],
    children: [['n2', 'AppPreload/DialogDiCom', frame], ...armPair, ...armEffects],
    ...armResult,
  },
  /** A button under what it costs. */
  CostButtonCom: {
    size: [480, 120],
    opaque: false,
    children: [
      ['moneys', 'list', { x: 0, y: 0, w: 480, h: 44, item: 'CommonCom/IconItem3', flow: 'right', gap: 16, align: 'center' }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 0, w: 260, h: 66 }],
    ],
    controllers: [['c1', '0', '1', '2']],
  },
  /** An arm with all that it gives. */
  ArmCardCom: {
    size: [270, 554],
    children: [
      ['EquiptQualityBg', 'loader', { x: 0, y: 0, right: 0, h: 44, skin: 'plate' }],
      ['EquiptCom', 'CommonCom/ItemIconCom', { center: 'x', y: 56 }],
      ['EquiptName', 'text', { x: 0, y: 0, right: 0, h: 44, skin: 'name', align: 'center', valign: 'middle' }],
      ['typeTxt', 'text', { x: 0, y: 172, w: 270, h: 26, skin: 'soft', align: 'center' }],
      ['scoreTxt', 'rich', { x: 0, y: 202, w: 270, h: 26, align: 'center' }],
      ['baseTitle', 'text', { x: 10, y: 238, w: 250, h: 30, skin: 'heading' }],
      ['attr', 'rich', { x: 10, y: 274, w: 250, h: 200, size: 18, wrap: true }],
    ],
  },
  unKnow: {
    size: [270, 554],
    children: [
      ['icon', 'shape', { center: 'x', y: 190, w: 100, h: 100, skin: 'question' }],
      ['txt', 'text', { x: 10, y: 310, w: 250, h: 80, skin: 'soft', align: 'center', wrap: true }],
    ],
  },
  /** A book of pictures with tabs. */
  GodArtifactPicDialog: {
    size: [720, 1060],
    children: [
      ['n0', 'shape', { ...frame, skin: 'panel' }],
      ['n2', 'shape', { center: 'x', y: 14, w: 400, h: 58, skin: 'plate' }],
      ['ChooseList', 'list', { x: 36, y: 96, w: 648, h: 64, item: 'CommonCom/TabItem', flow: 'right', gap: 4 }],
      ['linetop', 'shape', { x: 30, y: 168, right: 30, h: 2, skin: 'line' }],
      ['close', 'button', closeCorner],
      ['items', 'list', { x: 40, y: 184, w: 640, h: 850, item: 'CommonCom/ItemIconCom', columns: 5, gap: [27, 40], virtual: true }],
      ['title', 'text', titleTop],
    ],
  },
  /** Which element beats which. */
  GodEleRestraintDlg: {
    size: [720, 520],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['close', 'button', closeCorner],
      ['water', 'shape', { x: 305, y: 100, w: 110, h: 110, skin: 'water' }],
      ['fire', 'shape', { x: 460, y: 300, w: 110, h: 110, skin: 'fire' }],
      ['wood', 'shape', { x: 150, y: 300, w: 110, h: 110, skin: 'wood' }],
      ['arrow_0', 'shape', { x: 440, y: 230, w: 50, h: 50, skin: 'arrow', pivot: [0.5, 0.5], rotation: 55 }],
      ['arrow_1', 'shape', { x: 335, y: 330, w: 50, h: 50, skin: 'arrowLeft' }],
      ['arrow_2', 'shape', { x: 230, y: 230, w: 50, h: 50, skin: 'arrow', pivot: [0.5, 0.5], rotation: -55 }],
      ['dark', 'shape', { x: 150, y: 200, w: 130, h: 130, skin: 'dark' }],
      ['light', 'shape', { x: 440, y: 200, w: 130, h: 130, skin: 'light' }],
      ['arrow_3', 'shape', { x: 335, y: 205, w: 50, h: 50, skin: 'arrow' }],
      ['arrow_4', 'shape', { x: 335, y: 275, w: 50, h: 50, skin: 'arrowLeft' }],
      ['title', 'text', titleTop],
      ['relation', 'text', { x: 60, y: 440, w: 600, h: 40, skin: 'heading', align: 'center' }],
    ],
    controllers: [['c1', 'cycle', 'pair']],
    gears: [
      { on: 'c1', page: 1, child: ['water', 'fire', 'wood', 'arrow_0', 'arrow_1', 'arrow_2'], set: { visible: false } },
      { on: 'c1', page: 0, child: ['dark', 'light', 'arrow_3', 'arrow_4'], set: { visible: false } },
    ],
  },
  /** All about a hero. */
  GodInfoDialog: {
    size: [720, 1120],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n4', 'button', { right: 40, y: 320, w: 150, h: 50, skin: 'buttonBlue' }], // arms and talents
      ['n25', 'loader', { x: 180, y: 104, w: 490, h: 50, skin: 'row' }],
      ['n14', 'shape', { x: 40, y: 376, right: 40, h: 2, skin: 'line' }],
      ['n15', 'shape', { x: 40, y: 640, right: 40, h: 2, skin: 'line' }],
      ['n1', 'CommonCom/ItemIconCom', { x: 52, y: 104 }],
      ['n2', 'CommonCom/PowerNumCom', { x: 180, y: 206 }],
      ['n18', 'button', { x: 300, y: 322, w: 44, h: 44, skin: 'help', text: '?' }], // attribute detail
      ['n19', 'list', { x: 48, y: 390, w: 624, h: 240, item: 'CommonCom/AttrLineCom', columns: 2, gap: [10, 6] }],
      ['n16', 'list', { x: 48, y: 694, w: 624, h: 120, item: 'CommonCom/SkillIconCom', flow: 'right', gap: 12 }],
      ['n17', 'list', { x: 48, y: 870, w: 624, h: 230, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 12] }],
      ['n6', 'shape', { x: 40, y: 824, right: 40, h: 2, skin: 'line' }],
      ['n33', 'CommonCom/ArmTalentCom', { x: 40, y: 380, visible: false }],
      ['n23', 'CommonCom/ReturnCom', { x: 40, bottom: 20, visible: false }],
      ['n3', 'text', { x: 180, y: 164, w: 150, h: 30 }], // job
      ['n5', 'text', { x: 340, y: 164, w: 110, h: 30, skin: 'soft' }],
      ['n9', 'rich', { x: 196, y: 112, w: 460, h: 36, skin: 'name' }],
      ['n10', 'text', { x: 52, y: 262, w: 120, h: 30, skin: 'soft' }],
      ['n20', 'rich', { x: 180, y: 262, w: 480, h: 30 }], // breakthrough
      ['n11', 'text', { x: 48, y: 328, w: 250, h: 32, skin: 'heading' }],
      ['n12', 'text', { x: 48, y: 652, w: 300, h: 32, skin: 'heading' }],
      ['n13', 'text', { x: 48, y: 834, w: 300, h: 32, skin: 'heading' }],
    ],
    controllers: [['state', 'attributes', 'arms']],
    gears: [
      { on: 'state', page: 1, child: ['n19', 'n16', 'n17', 'n15', 'n6', 'n11', 'n12', 'n13', 'n18'], set: { visible: false } },
      { on: 'state', page: 1, child: 'n33', set: { visible: true } },
    ],
  },
  SkillIconCom: {
    size: [106, 106],
    children: [
      ['bg', 'loader', { fill: true, skin: 'slot' }],
      ['icon', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['lock', 'loader', { center: 'both', w: 40, h: 40, skin: 'lock', visible: false }],
      ['level', 'text', { right: 8, bottom: 4, w: 90, h: 24, skin: 'number', align: 'right' }],
    ],
  },
  ArmTalentCom: {
    size: [640, 700],
    children: [
      ['n7', 'text', { x: 8, y: 6, w: 300, h: 32, skin: 'heading' }],
      ['n2', 'list', { x: 8, y: 44, w: 624, h: 250, item: 'CommonCom/ArmCellCom', columns: 5, gap: [20, 12] }],
      ...alike('CommonCom/ArmCellCom', ['n3', 'n4', 'n5'], { x: 133, y: 306 }, [134, 0]),
      ['n8', 'text', { x: 8, y: 430, w: 300, h: 32, skin: 'heading' }],
      ['n6', 'list', { x: 8, y: 468, w: 624, h: 230, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 12] }],
    ],
  },
  ArmCellCom: {
    size: [106, 106],
    children: [
      ['bg', 'loader', { fill: true, skin: 'slot' }],
      ['icon', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['level', 'text', { right: 8, bottom: 4, w: 90, h: 24, skin: 'number', align: 'right' }],
      ['lock', 'shape', { center: 'x', y: 10, w: 36, h: 36, skin: 'lock' }],
      ['open', 'text', { x: 2, y: 50, w: 102, h: 50, size: 15, align: 'center', wrap: true }],
    ],
    controllers: [['state', 'locked', 'open', 'empty', 'worn']],
    gears: [{ on: 'state', page: [1, 2, 3], child: ['lock', 'open'], set: { visible: false } }],
  },
  ReturnCom: { size: [640, 80], children: [['n0', 'AppPreload/Button', { center: 'both', w: 260 }]] },
  /** A hero's own weapon. */
  GodSecretWeaponDlg: {
    size: [720, 820],
    children: [
      ['n0', 'loader', { ...frame, skin: 'panel' }],
      ['n1', 'loader', { x: 36, y: 90, w: 648, h: 130, skin: 'plate' }],
      ['n2', 'CommonCom/WeaponIconCom', { x: 52, y: 102 }],
      ['n3', 'list', { x: 48, y: 420, w: 624, h: 160, item: 'CommonCom/TextLineCom', gap: 4 }],
      ['n4', 'component', { x: 48, y: 590, w: 624, h: 110 }],
      ['n5', 'AppPreload/Button', rightButton],
      ['n6', 'AppPreload/Button', leftButton],
      ['n7', 'button', closeCorner],
      ['n8', 'rich', { x: 176, y: 108, w: 480, h: 36, skin: 'name' }],
      ['n9', 'text', { x: 176, y: 152, w: 110, h: 30, skin: 'soft' }],
      ['n10', 'text', { x: 290, y: 152, w: 300, h: 30 }],
      ['n11', 'text', { x: 48, y: 234, w: 400, h: 32, skin: 'heading' }],
      ['n12', 'rich', { x: 48, y: 272, w: 624, h: 100, wrap: true }],
      ['n13', 'text', { x: 48, y: 382, w: 400, h: 32, skin: 'heading' }],
      ['n14', 'rich', { x: 48, y: 600, w: 624, h: 90, skin: 'soft', wrap: true }],
    ],
    controllers: [['c1', 'buttons', 'view']],
    gears: [{ on: 'c1', page: 1, child: ['n5', 'n6'], set: { visible: false } }],
  },
  WeaponIconCom: {
    size: [106, 106],
    children: [
      ['bg', 'loader', { fill: true, skin: 'slot' }],
      ['icon', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['level', 'text', { x: 8, y: 4, w: 90, h: 24, skin: 'number' }],
    ],
  },
  TextLineCom: { size: [624, 34], children: [['n0', 'rich', { fill: true }]] },
  GodSkinTips: {
    size: [720, 640],
    children: [
      ['Back', 'loader', { ...frame, skin: 'panel' }],
      ['EquiptQualityBg', 'loader', { x: 30, y: 80, w: 660, h: 130, skin: 'plate' }],
      ['close', 'button', closeCorner],
      ['icon', 'CommonCom/ItemIconCom', { x: 46, y: 92 }],
      ['skill', 'CommonCom/SkillIconCom', { x: 46, y: 440 }],
      ['line', 'shape', { x: 40, y: 390, right: 40, h: 2, skin: 'line' }],
      ['attr', 'rich', { x: 46, y: 264, w: 628, h: 116, wrap: true }],
      ['name', 'rich', { x: 170, y: 104, w: 480, h: 36, skin: 'name' }],
      ['PartText', 'text', { x: 170, y: 148, w: 480, h: 30, skin: 'soft' }],
      ['baseTitle', 'text', { x: 46, y: 224, w: 400, h: 32, skin: 'heading' }],
      ['skillTitle', 'text', { x: 46, y: 400, w: 400, h: 32, skin: 'heading' }],
      ['skillName', 'text', { x: 170, y: 444, w: 480, h: 32, skin: 'name' }],
      ['desc2', 'rich', { x: 170, y: 482, w: 490, h: 110, size: 18, wrap: true }],
    ],
    controllers: [['c1', 'plain', 'skill']],
    gears: [{ on: 'c1', page: 0, child: ['skill', 'line', 'skillTitle', 'skillName', 'desc2'], set: { visible: false } }],
  },
  GodSuitExtrAttrTips: {
    size: [720, 640],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['attrList', 'list', { x: 46, y: 100, w: 628, h: 510, gap: 8 }],
    ],
  },
  GrabResult: {
    size: [720, 760],
    children: [
      ['bg', 'loader', { x: 0, y: 80, right: 0, bottom: 0, skin: 'panel' }],
      ['n31', 'shape', { x: 40, y: 180, right: 40, bottom: 130, skin: 'well' }],
      ['topdi', 'loader', { x: 60, y: 20, w: 600, h: 140, skin: 'plate' }],
      ['n32', 'shape', { center: 'x', y: 0, w: 90, h: 90, skin: 'swords' }],
      ['list_item', 'list', { x: 60, y: 200, w: 600, h: 410, item: 'CommonCom/ItemIconCom', columns: 5, gap: [17, 40], align: 'center' }],
      ['list_fail', 'list', { x: 60, y: 200, w: 600, h: 410, item: 'CommonCom/GetWayItemCom', gap: 8 }],
      ['bt', 'AppPreload/Button', oneButton],
      ['title_win', 'text', { x: 60, y: 80, w: 600, h: 64, skin: 'big', align: 'center', valign: 'middle', text: 'Victory' }],
      ['title_fail', 'text', { x: 60, y: 80, w: 600, h: 64, skin: 'big', color: '#c9c2e6', align: 'center', valign: 'middle', text: 'Defeat' }],
    ],
    controllers: [['type', 'loss', 'win']],
    gears: [
      { on: 'type', page: 0, child: ['list_item', 'title_win'], set: { visible: false } },
      { on: 'type', page: 1, child: ['list_fail', 'title_fail'], set: { visible: false } },
    ],
  },
  /** The tutorial's cover: four blockers around the place to press, the hand that points at it, and the narrator. */
  GuideCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n1', 'shape', { x: 0, y: 0, w: 720, h: 400, skin: 'shade', touchable: true }],
      ['n2', 'shape', { x: 0, y: 400, w: 200, h: 200, skin: 'shade', touchable: true }],
      ['n3', 'shape', { x: 400, y: 400, w: 320, h: 200, skin: 'shade', touchable: true }],
      ['n4', 'shape', { x: 0, y: 600, w: 720, h: 680, skin: 'shade', touchable: true }],
      ['n6', 'component', { fill: true, visible: false }], // while the hand is on its way
      ['n7', 'component', { fill: true, visible: false }], // a press anywhere
      ['n11', 'shape', { x: 300, y: 500, w: 200, h: 10, pivot: [0, 0.5], anchored: true, skin: 'goldLine', visible: false }],
      ['n10', 'CommonCom/GuideHand', { x: 300, y: 500, touchable: false, visible: false }],
      ['n0', 'CommonCom/GuideHand', { x: 300, y: 500, touchable: false }],
      ['n8', 'shape', { center: 'x', y: 136, w: 150, h: 44, skin: 'toast' }],
      ['skinTxt', 'text', { center: 'x', y: 136, w: 150, h: 44, skin: 'soft', align: 'center', valign: 'middle' }],
      ['n9', 'component', spot(0, 0)],
      ['skinBtn', 'component', { center: 'x', y: 126, w: 170, h: 64 }],
      ['desCom', 'CommonCom/GuideTalkCom', { x: 40, y: 700, touchable: false }],
      ['prominent', 'shape', { x: 0, y: 0, w: 10, h: 10, skin: 'selected', visible: false }],
    ],
  },
  /** Its finger is at 0, 0. `n1` is there while it rests. */
  GuideHand: {
    size: [1, 1],
    opaque: false,
    children: [
      ['n1', 'CommonCom/GuideRing', { x: 0, y: 0, anchored: true, pivot: [0.5, 0.5] }],
      ['n0', 'shape', { x: -38, y: 0, w: 110, h: 110, skin: 'hand' }],
    ],
    transitions: [['t0', { auto: Infinity, steps: thereAndBack({ child: 'n0', y: [0, 18], ms: 420, ease: 'sineInOut' }) }]],
  },
  GuideRing: {
    size: [90, 90],
    opaque: false,
    children: [['n0', 'shape', { fill: true, pivot: [0.5, 0.5], skin: 'ring' }]],
    transitions: [
      [
        't0',
        {
          auto: Infinity,
          steps: [{ child: 'n0', scale: [0.5, 1.4], alpha: [1, 0], ms: 840, ease: 'quadOut' }],
        },
      ],
    ],
  },
  /** Runs together where the player shall look. */
  GuideFocus: {
    size: [400, 400],
    opaque: false,
    children: [['n0', 'shape', { x: 140, y: 140, w: 120, h: 120, pivot: [0.5, 0.5], skin: 'ring' }]],
    transitions: [['t0', { steps: [{ child: 'n0', scale: [3, 0.8], alpha: [0.2, 1], ms: 400, ease: 'quadOut' }] }]],
  },
  GuideTalkCom: {
    size: [640, 190],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 90, y: 30, right: 0, bottom: 0, skin: 'bubble' }],
      ['desHeadIcon', 'loader', { x: 0, y: 0, w: 180, h: 190 }],
      ['contentTxt', 'rich', { x: 200, y: 54, w: 416, h: 120, skin: 'ink', size: 24, wrap: true }],
    ],
  },
  GuideGodShowDlg: {
    size: [720, 1280],
    children: [['god', 'loader', { center: 'both', w: 720, h: 900 }]],
    transitions: [['t0', { steps: thereAndBack({ child: 'god', alpha: [0, 1], ms: 400 }, 1800) }]],
  },
  GuildRedPkgDlg: {
    size: [720, 1000],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'CommonCom/FreePacketsCom', { x: 40, y: 170 }],
      ['n2', 'CommonCom/PaidPacketsCom', { x: 40, y: 170 }],
      ['n3', 'CommonCom/TabCom', { x: 10, y: 96, right: 10 }],
      ['n4', 'shape', { x: 30, y: 164, right: 30, h: 2, skin: 'line' }],
    ],
    controllers: [
      ['page', 'paid', 'free'],
      ['pkgCnt', '0', '1'],
    ],
    gears: [
      { on: 'page', page: 0, child: 'n1', set: { visible: false } },
      { on: 'page', page: 1, child: 'n2', set: { visible: false } },
    ],
  },
  FreePacketsCom: {
    size: [640, 800],
    children: [
      ['n0', 'list', { x: 0, y: 0, w: 640, h: 660, item: 'CommonCom/redpkt', columns: 3, gap: 20 }],
      ['n1', 'loader', { center: 'x', y: 160, w: 260, h: 260, skin: 'gift' }],
      ['n2', 'AppPreload/Button', { center: 'x', bottom: 20, w: 300, h: 66 }],
      ['n4', 'text', { x: 0, y: 430, w: 640, h: 32, skin: 'soft', align: 'center' }],
      ['n5', 'text', { x: 0, y: 670, w: 640, h: 30, align: 'center' }],
    ],
    controllers: [['pkgCnt', 'none', 'some']],
    gears: [
      { on: 'pkgCnt', page: 0, child: 'n0', set: { visible: false } },
      { on: 'pkgCnt', page: 1, child: ['n1', 'n4'], set: { visible: false } },
    ],
  },
  PaidPacketsCom: {
    size: [640, 800],
    children: [['n0', 'list', { x: 0, y: 0, w: 640, h: 780, item: 'CommonCom/redpkt', columns: 3, gap: 20 }]],
  },
  redpkt: {
    size: [200, 260],
    children: [
      ['n0', 'loader', { fill: true, skin: 'packet' }],
      ['n1', 'loader', { center: 'x', y: 50, w: 80, h: 80 }],
      ['n4', 'text', { x: 10, bottom: 14, w: 180, h: 34, skin: 'buttonText', align: 'center' }],
      ['n5', 'text', { x: 10, y: 170, w: 180, h: 26, size: 16, align: 'center' }],
      ['n6', 'text', { x: 10, y: 134, w: 180, h: 32, skin: 'heading', align: 'center' }],
      ['n7', 'text', { x: 10, y: 12, w: 180, h: 30, skin: 'name', align: 'center' }],
    ],
    controllers: [
      ['c1', 'free', 'paid'],
      ['select', '0', '1'],
    ],
  },
  ImprintUpGrade: {
    size: [720, 760],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'CommonCom/ImprintItem', { x: 40, y: 100 }],
      ['n2', 'CommonCom/ImprintItem', { x: 390, y: 100 }],
      ['n3', 'shape', { center: 'x', y: 280, w: 44, h: 44, skin: 'arrow' }],
      ['n4', 'list', { x: 60, y: 530, w: 600, h: 80, item: 'CommonCom/ImprintCost', flow: 'right', gap: 20, align: 'center' }],
      ['n5', 'AppPreload/Button', oneButton],
      ['n6', 'shape', { x: 40, y: 518, right: 40, h: 2, skin: 'line' }],
      ['n7', 'component', spot(0, 0)],
      ['n8', 'component', spot(0, 0)],
      ['n9', 'text', { x: 60, bottom: 50, w: 600, h: 40, skin: 'heading', align: 'center', visible: false }],
      ['n10', 'component', spot(360, 300)], // effects
    ],
    controllers: [
      ['type', '0', '1'],
      ['max', '0', '1'],
    ],
    gears: [
      { on: 'max', page: 1, child: ['n4', 'n5'], set: { visible: false } },
      { on: 'max', page: 1, child: 'n9', set: { visible: true } },
    ],
  },
  ImprintItem: {
    size: [290, 400],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'loader', { x: 8, y: 8, right: 8, h: 50, skin: 'plate' }],
      ['n2', 'CommonCom/ItemIconCom', { center: 'x', y: 72 }],
      ['n3', 'text', { x: 8, y: 8, right: 8, h: 50, skin: 'name', align: 'center', valign: 'middle' }],
      ['n4', 'text', { x: 16, y: 196, w: 258, h: 30, skin: 'heading' }],
      ['n5', 'rich', { x: 16, y: 230, w: 258, h: 160, size: 18, wrap: true }],
    ],
  },
  ImprintCost: {
    size: [180, 70],
    children: [
      ['n0', 'CommonCom/ItemIconCom', { x: 0, y: 0, scale: 0.66 }],
      ['n1', 'rich', { x: 80, y: 0, w: 100, h: 70, valign: 'middle' }],
    ],
  },
  InsufficientWindow: {
    size: [720, 840],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', { x: 26, y: 90, right: 26, bottom: 24, skin: 'well' }],
      ['list', 'list', { x: 40, y: 190, w: 640, h: 400, item: 'CommonCom/InsufficientItem', gap: 10 }],
      ['rewardCom', 'CommonCom/InsufficientRewards', { x: 40, bottom: 36 }],
      ['desp', 'rich', { x: 45, y: 104, w: 700, h: 40, size: 25, outline: '#1c1238', scale: 0.9, align: 'center', wrap: true }],
    ],
    controllers: [['c1', 'plain', 'offer']],
    gears: [{ on: 'c1', page: 0, child: 'rewardCom', set: { visible: false } }],
  },
  /** A place where something can be found. */
  InsufficientItem: {
    size: [640, 56],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 14, y: 5, w: 46, h: 46 }],
      ['desp', 'text', { x: 76, y: 0, right: 70, h: 56, size: 22, valign: 'middle' }],
      ['arrow', 'shape', { right: 20, y: 16, w: 24, h: 24, skin: 'arrow' }],
    ],
  },
  InsufficientRewards: {
    size: [640, 190],
    children: [
      ['bg', 'shape', { fill: true, skin: 'rowOwn' }],
      ['title', 'text', { x: 16, y: 14, w: 420, h: 34, skin: 'heading' }],
      ['tag', 'CommonCom/DiscountCom', { right: 44, y: 14 }],
      ['rewards', 'list', { x: 16, y: 64, w: 420, h: 110, ...itemRow, gap: 10 }],
      ['button', 'AppPreload/Button', { right: 14, bottom: 20, w: 170 }],
    ],
  },
  DiscountCom: {
    size: [110, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'badge' }],
      ['title', 'text', { fill: true, size: 20, bold: true, align: 'center', valign: 'middle' }],
    ],
  },
  LevelUpWindowCom: {
    size: [720, 760],
    children: [
      ['n0', 'shape', { x: 0, y: 150, right: 0, bottom: 0, skin: 'panel' }],
      ['kuang', 'loader', { x: 60, y: 60, w: 600, h: 140, skin: 'plate' }],
      ['title_1', 'text', { x: 60, y: 90, w: 600, h: 80, skin: 'big', align: 'center', valign: 'middle' }],
      ['oldlv', 'text', { x: 130, y: 220, w: 180, h: 60, skin: 'big', align: 'center' }],
      ['arrow', 'shape', { center: 'x', y: 232, w: 40, h: 40, skin: 'arrow' }],
      ['newlv', 'text', { x: 410, y: 220, w: 180, h: 60, skin: 'big', align: 'center' }],
      ['list', 'list', { x: 48, y: 300, w: 624, h: 200, item: 'CommonCom/AttrLineCom', columns: 2, gap: [10, 6] }],
      ['funCom', 'CommonCom/FunctionNotOpenWindow', { x: 0, y: 300, visible: false }],
      ['tip', 'text', { x: 60, bottom: 30, w: 600, h: 36, skin: 'soft', align: 'center' }],
    ],
    controllers: [['c1', 'plain', 'function']],
  },
  OptionalGiftDialogCom: {
    size: [720, 700],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['tip1', 'rich', { x: 60, y: 100, w: 600, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 50, y: 176, w: 620, h: 490, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 40] }],
    ],
  },
  PreviewDialogCom: {
    size: [720, 900],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['gods', 'list', { x: 50, y: 104, w: 620, h: 770, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 40], virtual: true }],
    ],
  },
  SelectGodDialogCom: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['godList', 'list', { x: 50, y: 104, w: 620, h: 660, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 40], virtual: true }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  SelectListDialogCom: {
    size: [720, 800],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['desc', 'text', { x: 50, y: 100, w: 620, h: 32, skin: 'heading' }],
      ['list', 'list', { x: 50, y: 140, w: 620, h: 240, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 12] }],
      ['desc1', 'text', { x: 50, y: 396, w: 620, h: 32, skin: 'heading' }],
      ['list1', 'list', { x: 50, y: 436, w: 620, h: 230, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 12] }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
    controllers: [['c1', '0', '1']],
  },
  UpStarSelectGodsDialog: {
    size: [720, 960],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['titleBg2', 'loader', { x: 40, y: 92, w: 640, h: 70, skin: 'well' }],
      ['tipIcon', 'shape', { x: 56, y: 112, w: 30, h: 30, skin: 'tip' }],
      ['godList', 'list', { x: 50, y: 180, w: 620, h: 600, item: 'CommonCom/GodPickCom', columns: 5, gap: [22, 36], virtual: true }],
      ['oneKey', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
      ['tipTxt', 'rich', { x: 98, y: 92, w: 570, h: 70, valign: 'middle', wrap: true }],
      ['selected', 'text', { x: 50, bottom: 112, w: 620, h: 32, align: 'center' }],
    ],
    controllers: [['c1', '0', '1']],
  },
  /** A hero or item to choose. */
  GodPickCom: {
    size: [106, 106],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['lock', 'shape', { right: 4, y: 4, w: 30, h: 30, skin: 'lock', visible: false }],
    ],
  },
  UseItemShow: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['Part', 'CommonCom/UseItemChild', { center: 'both' }],
      ['Close', 'component', { x: 0, y: 0, w: 10, h: 10 }],
    ],
    transitions: [['Close_2', { steps: [{ child: 'Part', alpha: [1, 0], scale: [1, 0.9], ms: 160 }] }]],
  },
  /** What an item is, does and where to get it. */
  UseItemChild: {
    size: [680, 760],
    children: [
      ['MainBg', 'loader', { fill: true, skin: 'panel' }],
      ['Quality', 'loader', { x: 14, y: 14, right: 14, h: 130, skin: 'plate' }],
      ['Item', 'CommonCom/ItemIconCom', { x: 28, y: 26 }],
      ['ItemName', 'rich', { x: 150, y: 30, w: 440, h: 36, skin: 'name' }],
      ['itemType', 'text', { x: 150, y: 70, w: 250, h: 28, skin: 'soft' }],
      ['topDesc', 'rich', { x: 150, y: 102, w: 490, h: 30, size: 18 }],
      ['Basic', 'component', { x: 24, y: 156, w: 632, h: 90 }],
      ['basicText', 'rich', { x: 28, y: 160, w: 624, h: 80, wrap: true }],
      ['Des', 'component', { x: 24, y: 256, w: 632, h: 110 }],
      ['Describ', 'rich', { x: 28, y: 260, w: 624, h: 104, wrap: true }],
      ['preGroup', 'group', { x: 0, y: 0 }],
      ['preText', 'text', { x: 28, y: 372, w: 400, h: 30, skin: 'heading', group: 'preGroup' }],
      ['preItems', 'list', { x: 28, y: 406, w: 624, h: 112, ...itemRow, gap: 12, group: 'preGroup' }],
      ['GetWayDes', 'text', { x: 28, y: 526, w: 400, h: 30, skin: 'heading' }],
      ['getWayList', 'list', { x: 20, y: 560, w: 640, h: 110, item: 'CommonCom/GetWayItemCom', gap: 6 }],
      ['way', 'component', { x: 20, y: 560, w: 10, h: 10, touchable: false }],
      ['getWay', 'CommonCom/GetWayCom', { x: 20, y: 526, visible: false }],
      ['MUse', 'AppPreload/Button', { x: 66, bottom: 20, w: 236, h: 66, skin: 'buttonBlue' }],
      ['MUse2', 'AppPreload/Button', { x: 66, bottom: 20, w: 236, h: 66, skin: 'buttonBlue', visible: false }],
      ['preview', 'AppPreload/Button', { x: 66, bottom: 20, w: 236, h: 66, skin: 'buttonBlue', visible: false }],
      ['QD', 'AppPreload/Button', { x: 378, bottom: 20, w: 236, h: 66 }],
    ],
  },
  VIPLevelUp: {
    size: [720, 860],
    children: [
      ['layer_back', 'component', spot(360, 200)],
      ['kuang', 'loader', { x: 0, y: 140, right: 0, bottom: 0, skin: 'panel' }],
      ['layer_front', 'component', spot(360, 200)],
      ['n0', 'loader', { x: 60, y: 50, w: 600, h: 150, skin: 'plate' }],
      ['n1', 'shape', { center: 'x', y: 0, w: 100, h: 100, skin: 'crown' }],
      ['n2', 'shape', { x: 48, y: 320, right: 48, bottom: 130, skin: 'well' }],
      ['n13', 'list', { x: 60, y: 336, w: 600, h: 370, item: 'CommonCom/VIPLvUpItem', gap: 6 }],
      ['n14', 'text', { x: 60, y: 100, w: 600, h: 80, skin: 'big', align: 'center', valign: 'middle' }],
      ['n6', 'AppPreload/Button', oneButton],
      ['n8', 'text', { x: 130, y: 230, w: 180, h: 60, skin: 'big', align: 'center' }],
      ['n9', 'text', { x: 410, y: 230, w: 180, h: 60, skin: 'big', align: 'center' }],
      ['n10', 'shape', { center: 'x', y: 240, w: 40, h: 40, skin: 'arrow' }],
      ['n11', 'text', { x: 60, bottom: 108, w: 600, h: 28, skin: 'soft', align: 'center' }],
    ],
    controllers: [['c1', 'plain', 'black']],
  },
  VIPLvUpItem: {
    size: [600, 44],
    children: [
      ['n0', 'shape', { x: 6, y: 10, w: 24, h: 24, skin: 'star' }],
      ['n1', 'rich', { x: 42, y: 0, w: 550, h: 44, valign: 'middle' }],
    ],
  },
  /** A trophy of the honour wall. */
  WallCupDlg: {
    size: [720, 860],
    children: [
      ['n0', 'shape', { ...frame, skin: 'panel' }],
      ['n1', 'shape', { x: 36, y: 90, right: 36, h: 230, skin: 'well' }],
      ['n2', 'shape', { x: 36, y: 470, right: 36, bottom: 120, skin: 'well' }],
      ['n3', 'loader', { x: 60, y: 110, w: 190, h: 190 }], // trophy
      ['n4', 'shape', { center: 'x', y: 14, w: 400, h: 58, skin: 'plate' }],
      ['n5', 'AppPreload/Button', oneButton], // share
      ['n6', 'shape', { x: 36, y: 456, right: 36, h: 2, skin: 'line' }],
      ['n7', 'list', { x: 40, y: 520, w: 640, h: 210, item: 'CommonCom/GetWayItemCom', gap: 6 }],
      ['n8', 'text', titleTop],
      ['n9', 'text', { x: 270, y: 120, w: 390, h: 36, skin: 'name' }],
      ['n10', 'text', { x: 270, y: 260, w: 390, h: 30, skin: 'soft' }], // date
      ['n11', 'text', { x: 270, y: 164, w: 390, h: 30, color: '#ffd97a' }],
      ['n12', 'text', { x: 48, y: 332, w: 400, h: 32, skin: 'heading' }],
      ['n13', 'rich', { x: 48, y: 370, w: 624, h: 80, wrap: true }],
      ['n14', 'text', { x: 48, y: 482, w: 400, h: 32, skin: 'heading' }],
      ['n15', 'text', { x: 48, y: 560, w: 624, h: 32, skin: 'soft', align: 'center' }],
      ['n16', 'button', closeCorner],
    ],
    controllers: [
      ['c1', 'own', 'other'],
      ['c2', 'ways', 'none'],
    ],
    gears: [
      { on: 'c1', page: 1, child: ['n10', 'n5'], set: { visible: false } },
      { on: 'c2', page: 0, child: 'n15', set: { visible: false } },
      { on: 'c2', page: 1, child: 'n7', set: { visible: false } },
    ],
  },
  weaponInfo: {
    size: [300, 420],
    children: [
      ['qualityBg', 'loader', { x: 0, y: 0, right: 0, h: 50, skin: 'plate' }],
      ['best', 'shape', { x: 6, y: 56, w: 70, h: 30, skin: 'badge' }],
      ['weapon', 'CommonCom/ItemIconCom', { center: 'x', y: 66 }],
      ['attr', 'rich', { x: 12, y: 224, w: 276, h: 190, size: 18, wrap: true }],
      ['EquiptName', 'rich', { x: 0, y: 0, right: 0, h: 50, skin: 'name', align: 'center', valign: 'middle' }],
      ['baseTitle', 'text', { x: 12, y: 188, w: 276, h: 30, skin: 'heading' }],
    ],
  },
  /** A text of any length, with a button or without. */
  NorTips: {
    size: [640, 400],
    children: [
      ['bg', 'shape', { x: 0, y: 0, w: 640, h: 400, skin: 'panel' }],
      ['contentTxt', 'rich', { x: 50, y: 70, w: 540, h: 60, size: 22, wrap: true }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 30, w: 260, h: 62 }],
      ['Esc', 'button', { right: 12, y: 10, w: 52, h: 52, skin: 'close', text: '×' }],
    ],
    controllers: [['c1', 'gold', 'blue', 'green', 'grey']],
    gears: [
      { on: 'c1', page: 1, child: 'button', set: { skin: 'buttonBlue' } },
      { on: 'c1', page: 2, child: 'button', set: { skin: 'buttonGreen' } },
      { on: 'c1', page: 3, child: 'button', set: { skin: 'buttonGrey' } },
    ],
  },
  /** An event with a picture and two ways to go on. */
  BigEventDialog: {
    size: [680, 820],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['picture', 'loader', { center: 'x', y: 40, w: 600, h: 420, pivot: [0.5, 0.5] }],
      ['content', 'rich', { x: 50, y: 490, w: 580, h: 190, size: 24, align: 'center', wrap: true }],
      ['first', 'AppPreload/Button', { x: 66, bottom: 40, w: 240, h: 66, skin: 'buttonBlue' }],
      ['second', 'AppPreload/Button', { x: 374, bottom: 40, w: 240, h: 66 }],
    ],
  },

  // Platforms, gifts and other single dialogs

  HelpPop: {
    size: [720, 980],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 36, y: 100, right: 36, bottom: 34, item: 'CommonCom/HelpText', gap: 14, virtual: true }],
    ],
  },
  HelpText: {
    size: [648, 110],
    children: [
      ['title', 'rich', { x: 0, y: 0, w: 648, h: 34, skin: 'heading' }],
      ['content', 'rich', { x: 0, y: 38, w: 648, wrap: true }],
    ],
  },
  HookRewardTip: {
    size: [720, 520],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', dialogWell],
      ['n3', 'loader', { center: 'x', y: 110, w: 300, h: 60, skin: 'bare' }],
      ['n4', 'AppPreload/Button', oneButton],
      ['n5', 'rich', { x: 70, y: 180, w: 580, h: 190, size: 22, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  FreeVipReward: {
    size: [720, 880],
    children: [
      ['n0', 'loader', { fill: true, skin: 'panel' }],
      ['n1', 'loader', { x: 30, y: 30, right: 30, h: 240, fit: 'cover', skin: 'well' }],
      ...alike('loader', ['n2', 'n3'], unseen),
      ['n4', 'rich', { x: 60, y: 290, w: 600, h: 50, skin: 'heading', align: 'center', valign: 'middle' }],
      ['n5', 'list', { x: 60, y: 360, w: 600, h: 240, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16, align: 'center' }],
      ['n6', 'AppPreload/Button', oneButton],
      ['n7', 'rich', { x: 60, y: 620, w: 600, h: 40, align: 'center', valign: 'middle' }],
      ['n8', 'rich', { x: 60, y: 664, w: 600, h: 40, skin: 'soft', align: 'center', valign: 'middle' }],
      ['n9', 'shape', { center: 'x', bottom: 30, w: 70, h: 70, skin: 'tick', visible: false }],
      ['n10', 'rich', { x: 60, y: 710, w: 600, h: 36, skin: 'gold', align: 'center', valign: 'middle' }],
      ['n11', 'button', closeCorner],
    ],
  },
  GMLevelUp: {
    size: [720, 640],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 0, y: 110, right: 0, bottom: 0, skin: 'panel' }],
      ['kuang', 'loader', banner],
      ['n7', 'text', bannerTitle],
      ['n10', 'loader', { center: 'x', y: 200, w: 180, h: 100 }],
      ['n16', 'list', { x: 48, y: 320, w: 624, h: 200, item: 'CommonCom/AttrLineCom', columns: 2, gap: [14, 6] }],
      ['n18', 'text', { x: 60, bottom: 30, w: 600, h: 36, skin: 'soft', align: 'center' }],
    ],
  },
  GuildJobChangeDialog: {
    size: [720, 640],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n3', 'shape', { x: 40, y: 96, right: 40, bottom: 36, skin: 'well' }],
      ['n1', 'list', { x: 90, y: 120, w: 540, h: 460, item: 'AppPreload/Button', gap: 18, align: 'center' }],
    ],
  },
  GuildPkgResultDlg: {
    size: [720, 900],
    children: [
      ['n0', 'shape', { fill: true, skin: 'packet' }],
      ['n1', 'shape', { x: 40, y: 330, right: 40, bottom: 40, skin: 'well' }],
      ['n2', 'button', closeCorner],
      ['n3', 'CommonCom/RoleHeadCom', { center: 'x', y: 40 }],
      ['n4', 'list', { x: 56, y: 390, w: 608, h: 430, item: 'CommonCom/PkgShareItem', gap: 6, virtual: true }],
      ['n5', 'text', { x: 60, y: 150, w: 600, h: 50, skin: 'title', align: 'center', valign: 'middle' }],
      ['n6', 'rich', { x: 60, y: 204, w: 600, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['n7', 'text', { x: 56, y: 344, w: 300, h: 36, skin: 'gold', valign: 'middle' }],
      ['n8', 'text', { right: 56, y: 344, w: 300, h: 36, skin: 'soft', align: 'right', valign: 'middle' }],
      ['n9', 'text', { x: 60, y: 276, w: 600, h: 36, skin: 'heading', align: 'center', valign: 'middle' }],
    ],
  },
  PkgShareItem: {
    size: [608, 84],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['name', 'text', { x: 20, y: 0, w: 300, h: 84, skin: 'name', valign: 'middle' }],
      ['icon', 'loader', { right: 190, y: 22, w: 40, h: 40, skin: 'gem' }],
      ['num', 'text', { right: 20, y: 0, w: 160, h: 84, skin: 'gold', align: 'right', valign: 'middle' }],
    ],
  },
  GodRuneDescDlg: {
    size: [560, 220],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['close', 'button', { right: 14, y: 12, w: 60, h: 60, skin: 'close', text: '×' }],
      ['rune', 'CommonCom/ItemIconCom', { x: 24, y: 40 }],
      ['name', 'text', { x: 150, y: 24, w: 320, h: 40, skin: 'heading', valign: 'middle' }],
      ['desc', 'rich', { x: 150, y: 76, w: 390, h: 130, wrap: true }],
    ],
  },
  VIPInvitationDlg: {
    size: [640, 900],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'component', { x: 60, bottom: 170, w: 520, h: 70 }],
      ['n2', 'AppPreload/Button', { center: 'x', bottom: 50, w: 306, h: 70 }],
      ['n3', 'button', panelClose],
      ['n4', 'text', { x: 60, bottom: 170, w: 520, h: 70, skin: 'gold', size: 24, align: 'center', valign: 'middle' }],
    ],
  },
  WXLogin: {
    size: [640, 760],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'list', { x: 40, bottom: 160, w: 560, h: 120, ...rewardRow }],
      ['n2', 'AppPreload/Button', { center: 'x', bottom: 50, w: 306, h: 70 }],
      ['n3', 'button', panelClose],
    ],
  },
  WXShare: {
    size: [720, 980],
    children: [
      ['n1', 'CommonCom/ShareFrame', { x: 10, y: 0 }],
      ['n2', 'button', closeCorner],
      ['n3', 'list', { x: 36, y: 290, right: 36, bottom: 110, item: 'CommonCom/ShareTier', gap: 8 }],
      ['n5', 'text', { x: 60, y: 30, w: 540, h: 50, skin: 'title', valign: 'middle' }],
      ['n6', 'rich', { x: 60, y: 90, w: 600, h: 60, valign: 'middle', wrap: true }],
      ['n7', 'rich', { x: 60, bottom: 56, w: 600, h: 36, skin: 'gold', align: 'center', valign: 'middle' }],
      ['n8', 'rich', { x: 60, bottom: 20, w: 600, h: 34, skin: 'soft', align: 'center', valign: 'middle' }],
    ],
  },
  FBShareCom: {
    size: [720, 900],
    children: [
      ['n1', 'CommonCom/ShareFrame', { x: 10, y: 0 }],
      ['n2', 'list', { x: 36, y: 290, right: 36, bottom: 40, item: 'CommonCom/ShareTier', gap: 8 }],
      ['n3', 'button', closeCorner],
    ],
  },
  /** The frame of sharing dialogs, with its picture. */
  ShareFrame: {
    size: [700, 980],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['n0', 'loader', { x: 20, y: 20, right: 20, h: 250, fit: 'cover', skin: 'well' }],
    ],
  },
  ShareTier: {
    size: [648, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', { x: 200, y: 12, w: 270, h: 106, ...itemRow }],
      ['n2', 'AppPreload/Button', rowButton],
      ['n3', 'shape', { right: 60, center: 'y', w: 60, h: 60, skin: 'tick', visible: false }],
      ['n4', 'rich', { x: 16, y: 0, w: 176, h: 130, skin: 'heading', size: 20, valign: 'middle', wrap: true }],
    ],
  },
  QQGetPacket: {
    size: [640, 420],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'text', { x: 40, y: 40, w: 560, h: 50, skin: 'title', align: 'center', valign: 'middle' }],
      ['n2', 'rich', { x: 50, y: 110, w: 540, h: 260, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  QQMiniReward: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 30, y: 96, right: 30, h: 200, fit: 'cover', skin: 'well' }],
      ['n2', 'loader', unseen],
      ['n3', 'list', { x: 60, y: 320, w: 600, h: 120, ...rewardRow }],
      ['n6', 'list', { x: 40, y: 480, w: 640, h: 180, item: 'CommonCom/StepCell', flow: 'right', gap: 10, align: 'center' }],
      ['n7', 'AppPreload/Button', oneButton],
      ['n8', 'shape', { x: 60, y: 460, w: 30, h: 30, skin: 'arrowDown' }],
      ['n9', 'rich', { x: 50, y: 670, w: 620, h: 40, align: 'center', valign: 'middle' }],
      ['n10', 'rich', { x: 50, y: 712, w: 620, h: 36, skin: 'soft', align: 'center', valign: 'middle' }],
      ['n11', 'shape', { center: 'x', bottom: 30, w: 70, h: 70, skin: 'tick', visible: false }],
    ],
  },
  StepCell: {
    size: [150, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['n2', 'loader', { center: 'x', y: 16, w: 90, h: 90 }],
      ['n3', 'rich', { x: 6, y: 110, w: 138, h: 54, size: 16, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  /** Gifts for another way to play: the transfer window, and the download. */
  AppDownloadCom: {
    size: [720, 900],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'button', closeCorner],
      ['n2', 'list', { x: 60, y: 420, w: 600, h: 120, ...rewardRow }],
      ['n3', 'CommonCom/CopyValueCom', { x: 90, y: 570 }],
      ['n4', 'CommonCom/CopyValueCom', { x: 90, y: 640 }],
      ['n5', 'text', { x: 90, y: 710, w: 540, h: 40, skin: 'soft', align: 'center', valign: 'middle' }],
      ['n6', 'AppPreload/Button', oneButton],
      ['n7', 'rich', { x: 60, y: 320, w: 600, h: 90, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['size', 'transfer', 'download']],
    gears: [{ on: 'size', page: 1, child: ['n3', 'n4', 'n5'], set: { visible: false } }],
  },
  CopyValueCom: {
    size: [540, 58],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n0', 'text', { x: 16, y: 0, w: 160, h: 58, skin: 'soft', valign: 'middle' }],
      ['n1', 'text', { x: 180, y: 0, w: 280, h: 58, skin: 'gold', valign: 'middle' }],
      ['icon', 'button', { right: 4, y: 0, w: 58, h: 58, skin: 'plus' }],
    ],
  },
  SaveDeskGuideCom: {
    size: [640, 820],
    children: [
      ['bg1', 'loader', { fill: true, skin: 'panel' }],
      ['bg2', 'loader', { x: 30, y: 110, right: 30, h: 320, fit: 'cover', skin: 'well' }],
      ['title', 'text', { x: 60, y: 30, w: 480, h: 60, skin: 'title', align: 'center', valign: 'middle' }],
      ['desc', 'rich', { x: 50, y: 446, w: 540, h: 80, align: 'center', valign: 'middle', wrap: true }],
      ['close', 'button', panelClose],
      ['rewards', 'list', { x: 40, y: 540, w: 560, h: 120, ...rewardRow }],
      ['button', 'CommonCom/LookButton', { center: 'x', bottom: 40 }],
    ],
  },
  LookButton: {
    kind: 'button',
    size: [306, 70],
    children: titled('bg', 'title'),
    controllers: [['c1', 'gold', 'blue', '2', 'grey']],
    gears: [
      { on: 'c1', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'c1', page: 3, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
  JumpPageCom: {
    size: [600, 160],
    opaque: false,
    children: [
      ['img', 'loader', { fill: true, skin: 'toast' }],
      ['tip', 'rich', { x: 30, y: 0, w: 540, h: 160, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  BigPlayer360Com: {
    size: [640, 760],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['close', 'button', panelClose],
      ['rewards', 'list', { x: 40, bottom: 160, w: 560, h: 120, ...rewardRow }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 50, w: 306, h: 70 }],
    ],
  },
  ZandroTipCom: {
    size: [640, 760],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'shape', { x: 40, y: 390, right: 40, h: 2, skin: 'goldLine' }],
      ['n2', 'shape', unseen],
      ['n3', 'list', { x: 40, y: 420, w: 560, h: 120, ...rewardRow }],
      ['n4', 'AppPreload/Button', { x: 50, bottom: 50, w: 250, h: 70, skin: 'buttonBlue' }],
      ['n5', 'AppPreload/Button', { right: 50, bottom: 50, w: 250, h: 70 }],
      ['n6', 'button', panelClose],
    ],
    controllers: [['type', '0', '1', '2']],
  },
});
