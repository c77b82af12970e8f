/*
 * Describes the parts that pages share: head and footer, tabs, icons, bars, tips and the window of
 * what was won. Larger views are put together from smaller ones by name, as `PageFrame` is from
 * `HeadContent` and `Foot`, and lists name the view of their items. Further groups of views come
 * from `./common` and are spread into the same object, so they belong to this package like those
 * written here. The imports without a name run the modules of other packages, whose views are used
 * here too, such as 'AppPreload/Button'.
 */
import { definePackage } from '../../platform/kit/package';
import { guildChat } from './common/guildChat';
import './AppPreload';
import { cashBack } from './common/cashBack';
import { chat } from './common/chat';
import { guide } from './common/guide';
import { guilds } from './common/guilds';
import { heroes } from './common/heroes';
import { items } from './common/items';
import { offline } from './common/offline';
import { online } from './common/online';
import { platforms } from './common/platforms';
import { players } from './common/players';
import { questions } from './common/questions';
import { vip } from './common/vip';
import './Login';
import { iconName, redPoint, spot } from './places';

/** What the icons of things and of heroes begin with. */
const iconBack = [
  ['Bg', 'loader', { fill: true, skin: 'slot' }],
  ['Quality', 'loader', { fill: true, skin: 'bare' }],
  ['frame', 'CommonCom/FrameCom', { x: -6, y: -6, right: -6, bottom: -6, touchable: false }],
  ['Icon', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
] as const;

/**
 * In `ItemIconCom` two controllers work together. Take `other` on page 6, locked: `barred` and
 * `padlock` appear. For an item (`icon_type` 0) `barred` gets alpha 0, so the picture keeps its
 * colours and the padlock stays small in the corner; for a hero the shade shows and the padlock is
 * 48 wide at 29, the middle of 106. Page 8, claimed, shows `mask` and a tick and dims the moving
 * frame to 0.3. Pages count by position, so a name put in the middle of `other` would shift all
 * gears behind it. In the whole object, a later view replaces an earlier one of the same name.
 */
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
      ['leaveBg', 'loader', { x: 12, y: 16, w: 60, h: 60, skin: 'round' }],
      ['leave', 'loader', { x: 26, y: 30, w: 32, h: 32, skin: 'back' }],
      ['LeavePageBox', 'component', { x: 0, y: 0, w: 84, h: 92 }],
      ['Name', 'text', { x: 88, y: 22, w: 190, h: 48, skin: 'title' }],
      ['wenhao', 'shape', { x: 284, y: 32, w: 30, h: 30, skin: 'question' }],
      ['wenhaoBox', 'component', { x: 268, y: 16, w: 62, h: 62 }],
      ['HeadLeftCom', 'component', { x: 88, y: 0, w: 10, h: 10, touchable: false }],
      ['list_money', 'list', { x: 332, y: 24, right: 6, h: 44, item: 'CommonCom/Money', flow: 'right', gap: 4, align: 'right' }],
    ],
  },
  /** One money in the head. */
  Money: {
    kind: 'button',
    size: [168, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['icon', 'loader', { x: 2, y: 7, w: 26, h: 26 }],
      // Among three moneys "888.88K" must still fit.
      ['title', 'text', { x: 29, y: 0, right: 23, h: 40, align: 'center', skin: 'name' }],
      ['plus', 'text', { right: 6, y: 0, w: 14, h: 40, skin: 'name', size: 17, align: 'right', color: '#8cff8c', text: '+' }],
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
      ['menuName', 'text', { x: 10, bottom: 8, w: 124, h: 38, skin: 'name', align: 'center', valign: 'bottom' }],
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
    gears: [{ on: 'select', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  NameTabItem: {
    size: [150, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 6, center: 'y', w: 40, h: 40 }],
      ['title', 'text', { x: 46, y: 0, w: 98, h: 64, skin: 'name', align: 'center' }],
      ['rp', 'shape', { right: 4, y: 4, w: 18, h: 18, skin: 'redPoint', visible: false }],
    ],
    controllers: [['select', 'normal', 'selected']],
    gears: [{ on: 'select', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  TabCom: {
    size: [720, 64],
    opaque: false,
    children: [
      ['tabUI', 'CommonCom/TabUICom', { x: 150, y: 0, right: 10, h: 64 }],
      ['name', 'text', { x: 14, y: 0, w: 130, h: 64, skin: 'heading' }],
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
      // Below the marks: a fallen hero can be picked, too.
      ['god_dead_img', 'shape', { center: 'both', w: 56, h: 56, skin: 'skull', visible: false }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['mask2', 'loader', { center: 'both', w: 48, h: 48, skin: 'bare', visible: false }],
      // A prize ahead keeps its colours; a hero or a place that is locked is dark.
      ['barred', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['padlock', 'shape', { x: 2, y: 0, w: 36, h: 36, skin: 'padlock', touchable: false, visible: false }],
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
      ['n83', 'shape', { x: 4, y: 4, w: 60, h: 24, skin: 'badge', visible: false }],
      ['time', 'text', { x: 6, y: 4, w: 56, h: 24, size: 14, align: 'center' }],
      ['cz', 'loader', { x: 0, y: 0, w: 36, h: 36, skin: 'flag', visible: false }],
      ['ass', 'shape', { right: 2, y: 28, w: 28, h: 28, skin: 'heart', visible: false }],
      ['forbid', 'shape', { center: 'both', w: 56, h: 56, skin: 'cross', visible: false }],
      ['sel_frame', 'shape', { fill: true, skin: 'selected', visible: false }],
      ['name', 'rich', iconName],
      ['title', 'text', iconName],
      ['red_point', 'shape', redPoint],
    ],
    controllers: [
      ['icon_type', 'item', 'hero', 'empty'],
      ['other', 'plain', 'add', '2', '3', 'chosen', 'noHero', 'locked', 'inactive', 'claimed', 'lockedSlot', '10', '11', 'hidden'],
      ['c1', '0', '1'],
    ],
    gears: [
      { on: 'icon_type', page: [0, 1], child: 'nil_icon', set: { visible: false } },
      // The count of an item stands below.
      { on: 'icon_type', page: 0, child: 'stars', set: { y: 4 } },
      // And that of heroes above their stars.
      { on: 'icon_type', page: [1, 2], child: 'item_num', set: { y: 52 } },
      // Between a hero's level and his element.
      { on: 'icon_type', page: 1, child: 'red_point', set: { x: 50 } },
      { on: 'other', page: [2, 3, 4, 7, 8, 9, 12], child: 'mask', set: { visible: true } },
      { on: 'other', page: [1, 5], child: 'mask2', set: { visible: true, skin: 'plus' } },
      { on: 'other', page: [2, 4, 8], child: 'mask2', set: { visible: true, skin: 'tick' } },
      { on: 'other', page: 6, child: ['barred', 'padlock'], set: { visible: true } },
      { on: 'icon_type', page: 0, child: 'barred', set: { alpha: 0 } },
      { on: 'icon_type', page: [1, 2], child: 'padlock', set: { x: 29, y: 29, w: 48, h: 48 } },
      // What is behind the player no longer glows.
      { on: 'other', page: [3, 4, 8], child: 'effect_frame', set: { alpha: 0.3 } },
      { on: 'other', page: 9, child: 'mask2', set: { visible: true, skin: 'lock' } },
      { on: 'other', page: 12, child: 'mask2', set: { visible: true, skin: 'question' } },
    ],
  },
  /** The moving frame of rare icons; the clip is its innermost loader. */
  QualityEffect: { size: [118, 118], opaque: false, children: [['n0', 'CommonCom/FrameCom', { fill: true }]] },
  FrameCom: { size: [118, 118], opaque: false, children: [['n0', 'loader', { fill: true, skin: 'bare' }]] },
  CommIcon: {
    size: [106, 106],
    children: [
      ...iconBack,
      ['shou', 'loader', { x: 0, y: 0, w: 40, h: 40, skin: 'badge', visible: false }],
      ['stars', 'text', { x: 4, bottom: 4, w: 98, h: 24, skin: 'starText', align: 'center' }],
      ['Txt', 'text', { right: 8, bottom: 4, w: 90, h: 24, skin: 'number', align: 'right' }],
      ['Txt_1', 'text', iconName],
      ['troop', 'text', { right: 6, y: 4, w: 30, h: 24, skin: 'number', align: 'right' }],
      ['lock', 'loader', { center: 'both', w: 44, h: 44, skin: 'lock', visible: false }],
      ['mask', 'loader', { fill: true, skin: 'iconShade', visible: false }],
      ['level_num', 'text', { x: 8, y: 4, w: 56, h: 24, skin: 'number' }],
      ['n28', 'loader', { x: 0, y: 0, w: 36, h: 36, visible: false }],
      ['n25', 'loader', { right: 0, y: 0, w: 36, h: 36, visible: false }],
      ['LvText', 'text', { x: 8, y: 4, w: 56, h: 24, skin: 'number' }],
      ['selectIcon', 'loader', { right: 4, bottom: 4, w: 32, h: 32, skin: 'tick', visible: false }],
      ['quality', 'loader', { fill: true, skin: 'bare' }],
      ['selected', 'shape', { fill: true, skin: 'selected', visible: false }],
      ['redPoint', 'shape', redPoint],
      ['funLock', 'loader', { center: 'both', w: 44, h: 44, skin: 'lock', visible: false }],
    ],
  },
  GItem: {
    size: [106, 106],
    children: [
      ...iconBack,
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
      ['level', 'text', { x: -4, bottom: -4, w: 40, h: 26, size: 16, align: 'center' }],
      ['vip', 'text', { right: -6, y: -4, w: 64, h: 22, skin: 'starText', align: 'right' }],
      ['title', 'loader', { center: 'x', bottom: -24, w: 120, h: 30, skin: 'bare' }],
    ],
  },
  /** A picture with a text beside it: what something costs. */
  IconItem3: {
    size: [160, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36 }],
      ['txt', 'rich', { x: 42, y: 0, w: 118, h: 40 }],
    ],
  },
  GodRarity: {
    size: [120, 30],
    opaque: false,
    children: [
      ['name', 'text', { x: 0, y: 0, h: 30, skin: 'name' }],
      ['name2', 'text', { x: 0, y: 0, h: 30, skin: 'name', visible: false }],
      ['star', 'shape', { x: 90, y: -3, w: 28, h: 28, skin: 'star', visible: false }],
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
      ['icon', 'shape', { x: 6, center: 'y', w: 36, h: 36, skin: 'swords' }],
      ['Power', 'text', { x: 48, y: 0, right: 10, bottom: 0, skin: 'heading' }],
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
      ['goBtn', 'AppPreload/Button', { right: 14, center: 'y', w: 170, h: 58, skin: 'buttonBlue' }],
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
    controllers: [['type', '0', '1', '2']],
  },
  /** A count that the player chooses. */
  CountSliderCom: {
    size: [560, 64],
    opaque: false,
    children: [
      ['Reduce', 'button', { x: 0, y: 4, w: 56, h: 56, skin: 'round', text: '−' }],
      ['Slider', 'CommonCom/CountBarCom', { x: 72, y: 16, right: 72 }],
      ['Add', 'button', { right: 0, y: 4, w: 56, h: 56, skin: 'round', text: '+' }],
    ],
  },
  CountBarCom: {
    kind: 'slider',
    size: [416, 32],
    children: [
      ['bg', 'shape', { x: 0, y: 4, right: 0, h: 24, skin: 'track' }],
      ['bar', 'loader', { x: 2, y: 6, right: 2, h: 20, skin: 'bar' }],
      ['grip', 'CommonCom/CountGrip', { x: 0, y: -4 }],
    ],
  },
  /** Wears the count that it chooses. */
  CountGrip: {
    size: [72, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'grip' }],
      ['name', 'text', { fill: true, skin: 'grip', align: 'center', valign: 'middle' }],
    ],
  },
  /** A banner that tells what happens in a fight. */
  FightTipCom: {
    size: [720, 120],
    opaque: false,
    children: [
      ['BackGround', 'loader', { fill: true, skin: 'toast' }],
      ['TipImg', 'loader', { x: 60, y: 10, w: 600, h: 100 }],
      ['TipTxt', 'text', { x: 40, y: 0, w: 640, h: 120, skin: 'big', align: 'center' }],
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
      ['Num', 'text', { x: 76, y: 0, w: 200, h: 70, skin: 'big' }],
      ['ArrowIcon', 'loader', { right: 24, y: 15, w: 40, h: 40, skin: 'arrowUp' }],
    ],
  },
  /** What the player has got. The pages add who earned it while away, or the rank in the devils' attack. */
  GetGiftTip: {
    size: [720, 1280],
    children: [
      ['clickBg', 'shape', { x: -1400, y: -400, w: 3520, h: 2080, skin: 'shade' }], // it has no panel that would hide what lies below
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 180 }],
      ['n37', 'CommonCom/RoleHeadCom', { x: 90, y: 440, visible: false }],
      ['n39', 'text', { x: 210, y: 446, w: 60, h: 40, visible: false }],
      ['n47', 'loader', { x: 280, y: 440, w: 48, h: 48, visible: false }],
      ['n42', 'shape', { x: 210, y: 500, w: 420, h: 20, skin: 'track', visible: false }],
      ['n43', 'shape', { x: 212, y: 502, w: 416, h: 16, skin: 'bar', visible: false }],
      ['n44', 'text', { x: 340, y: 446, w: 290, h: 40, skin: 'name', align: 'right', visible: false }],
      ['n46', 'loader', { x: 586, y: 262, w: 120, h: 120, skin: 'bare', visible: false }],
      ['n25', 'text', { x: 90, y: 440, w: 250, h: 40, skin: 'name', align: 'right', visible: false }],
      ['Rank', 'text', { x: 350, y: 440, w: 250, h: 40, skin: 'heading', visible: false }],
      ['reward_1', 'CommonCom/GiftCoins', { x: 110, y: 484, visible: false }],
      ['reward_2', 'CommonCom/GiftCoins', { x: 110, y: 524, visible: false }],
      ['n30', 'text', { x: 110, y: 524, w: 230, h: 36, align: 'right', visible: false }],
      ['icon', 'loader', { x: 350, y: 524, w: 36, h: 36, visible: false }],
      ['rewardNum', 'text', { x: 394, y: 524, w: 200, h: 36, skin: 'name', visible: false }],
      ['tip', 'rich', { x: 60, y: 456, w: 600, h: 130, size: 22, align: 'center', valign: 'bottom', wrap: true }],
      ['Items', 'list', { x: 26, y: 610, w: 668, h: 420, item: 'CommonCom/RewardIconCom', flow: 'grid', columns: 5, align: 'center' }],
      ['tanhao', 'shape', { x: 60, y: 1030, w: 36, h: 36, skin: 'tip' }],
      ['hookTip', 'rich', { x: 106, y: 1020, w: 554, h: 60, skin: 'soft', valign: 'middle', wrap: true }],
      // Letters of the screen below would show between those of the hint.
      ['closeBack', 'shape', { center: 'x', y: 1092, w: 440, h: 50, skin: 'label', touchable: false }],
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
      ['desp', 'text', { x: 0, y: 0, w: 230, h: 36, align: 'right' }],
      ['icon', 'loader', { x: 240, y: 0, w: 36, h: 36 }],
      ['num', 'text', { x: 284, y: 0, w: 200, h: 36, skin: 'name' }],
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
      // Texts that wrap fit themselves into their place; others are made as narrow as the server's own frame.
      ['title', 'text', { center: 'x', y: 124, w: 400, h: 76, skin: 'title', size: 30, align: 'center', valign: 'middle', wrap: true }],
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

  ...questions,
  ...heroes,
  ...items,
  ...players,
  ...guilds,
  ...guildChat,
  ...guide,
  ...offline,
  ...online,
  ...platforms,
  ...vip,
  ...cashBack,
  ...chat,
});

/**
 * Makes this package known to the types of the kit's package module; it leaves no code behind at
 * run time. The path is relative to this file and must reach the same module as the import of
 * `definePackage`, or the entry would not join the others.
 */
declare module '../../platform/kit/package' {
  // Merges with the entries that other packages add to the same interface, `AppPreload` among
  // them. Each key can stand for one type only: a second declaration of `CommonCom` with another
  // type would be a compile error.
  interface Packages {
    /**
     * Follows the constant, including the groups spread in from `./common`: a view added to
     * `items` or `chat` needs no change here. Only a new name for the whole package does, and then
     * the child kinds that begin with 'CommonCom/' must change with it.
     */
    CommonCom: typeof CommonCom;
  }
}
