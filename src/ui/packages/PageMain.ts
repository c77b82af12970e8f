/*
 * Describes the main page and what appears over it, such as talks, banners, chat and dialogs, as
 * one data object for definePackage. Main is assembled from smaller components named by string,
 * and its type controller decides which of them stay: scene hides the top, the footer and the left
 * buttons, and both fight and scene hide the right column and left2. MainIcon, OtherButton,
 * PayButton and IconEffect are reused in several places, so a change to one shows in each of them.
 * The chat and fight components come from their own modules and are spread into the same object,
 * so they share its names.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { chat } from './main/chat';
import { fight } from './main/fight';
import { alike, thereAndBack, titled } from './parts';
import { closeCorner, frame, itemRow, oneButton, spot, titleTop, unseen } from './places';

/** Of the idle fight: its picture, and how much of it. */
const gainSign = { y: 7, w: 20, h: 20 } as const;
/**
 * Spread behind the x and w of the four amounts in GainsCom. The height equals the bar's own 34,
 * while the signs are 20 high at y 7, which leaves 7 above and below (7 + 20 + 7 = 34); a bar of
 * another height needs both constants changed. Sideways the pairs follow closely: the coin ends at
 * 84 + 20 = 104, its amount starts at 105 and ends at 163, and the star starts at 166. The last
 * amount ends at 339 + 39 = 378 of 380, so widening one means moving those after it.
 */
const gain = { y: 0, h: 34, skin: 'number', size: 16 } as const;

/** Under an icon. A long one takes two lines. */
const caption = { w: 106, h: 40, skin: 'iconName', align: 'center', pivot: [0.5, 0.5] } as const;

/**
 * Gears number pages from 0. RightButtons closes its gaps this way: page 0 keeps its parts at y 0,
 * 110 and 222; task (3) hides the reward icon, raises the task icon to 0 and the list to 110; none
 * (1) raises the list to 0; guide (2) hides all three. A controller without gears, such as bcard
 * in TopCom, moves nothing through this layout. The footer fits exactly: three icons of 98 from x
 * 2 end at 296, the centre button spans 298 to 422, and icon4 starts at 424. For equal keys the
 * later spread wins, so names in chat and fight must stay distinct.
 */
export const PageMain = definePackage('PageMain', '11i19zon', {
  // The main page

  Main: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['backdrop', 'loader', { fill: true, fit: 'cover', visible: false }],
      ['ChildCom', 'component', { x: 0, y: 0, w: 1, h: 1 }], // the city below it takes the taps
      ['n364', 'component', spot(0, 0)], // effects of the prompt icons
      ['officeCom', 'PageMain/OfficeCom', { x: 8, y: 130 }],
      ['rewardBox', 'PageMain/RewardBoxCom', { center: 'x', bottom: 226 }],
      ['bossButton', 'PageMain/BossButton', { center: 'x', bottom: 144 }],
      ['worldMap', 'PageMain/mapCom', { x: 6, bottom: 134 }],
      ['quickFightIcon', 'PageMain/QuickFightIcon', { x: 116, bottom: 134 }],
      ['leftButtons', 'PageMain/leftButtonCom', { x: 4, y: 216 }],
      ['left2', 'list', { x: 116, y: 310, w: 88, h: 400, item: 'PageMain/MainIcon', gap: 6 }],
      ['right', 'PageMain/RightButtons', { right: 8, y: 276 }],
      // Two in a row leave the name of the building beside them free.
      ['downs', 'list', { x: 464, bottom: 150, w: 146, h: 68, item: 'PageMain/PromptIcon', columns: 2, gap: 10, align: 'right' }],
      ['down_tops', 'list', { x: 464, bottom: 228, w: 146, h: 68, item: 'PageMain/PromptIcon', columns: 2, gap: 10, align: 'right' }],
      ['dialogueTips', 'PageMain/ChatTicker', { x: 100, bottom: 480, touchable: false }], // the city lies behind
      ['littleIcons', 'list', { right: 10, bottom: 140, w: 68, h: 340, item: 'PageMain/littleIcon', gap: 8 }],
      ['sendGM', 'PageMain/GMChat', { x: 6, bottom: 350 }],
      ['record', 'PageMain/rcdBtn', { x: 110, y: 250 }],
      ['BroadCast', 'PageMain/BroadCastCom', { center: 'x', y: 222 }],
      ['top', 'PageMain/TopCom', { x: 0, y: 0, right: 0 }],
      ['footerGroup', 'PageMain/footerGroup', { x: 0, bottom: 0, right: 0 }],
    ],
    controllers: [['type', 'city', 'hook', 'fight', 'scene']],
    gears: [
      { on: 'type', page: 3, child: ['top', 'footerGroup', 'leftButtons'], set: { visible: false } },
      { on: 'type', page: [2, 3], child: ['right', 'left2'], set: { visible: false } },
    ],
  },
  TopCom: {
    size: [720, 240],
    opaque: false,
    children: [
      ['leftTopCom', 'PageMain/LeftTopCom', { x: 0, y: 0, group: 'lefttop' }],
      ['leftTopIconListCom', 'PageMain/leftTopIconListCom', { x: 0, y: 208, touchable: false, group: 'lefttop' }],
      ['moneyCom', 'PageMain/MoneyCom', { right: 8, y: 10, group: 'righttop' }],
      ['lefttop', 'group', { x: 0, y: 0 }],
      ['mapCom', 'PageMain/GainsCom', { right: 14, y: 62, group: 'righttop' }],
      ['black_card', 'PageMain/PayButton', { right: 16, y: 137, group: 'righttop' }],
      ['vip', 'PageMain/PayButton', { right: 16, y: 137, group: 'righttop' }],
      ['serverTask', 'PageMain/PayButton', { right: 16, y: 241, group: 'righttop' }],
      ['expeditionCom', 'PageMain/expeditionIcon', { right: 130, y: 137, group: 'righttop' }],
      ['righttop', 'group', { x: 0, y: 0 }],
    ],
    controllers: [
      ['type_top', '0', '1'],
      ['bcard', 'none', 'held'],
    ],
  },
  /** The player: portrait, name, level and fight power; below them what the platform offers. */
  LeftTopCom: {
    size: [330, 206],
    opaque: false,
    children: [
      ['cap', 'shape', { x: 0, y: -120, w: 720, h: 210, skin: 'headCap', touchable: false }], // also behind a notch
      ['lefttop_Bg', 'shape', { x: 0, y: 90, w: 720, h: 46, skin: 'headFade', touchable: false }],
      ['plate', 'shape', { x: 50, y: 10, w: 268, h: 98, skin: 'toast' }],
      ['CharactorIcon', 'CommonCom/RoleHeadCom', { x: 8, y: 10 }],
      ['headRp', 'shape', { x: 88, y: 4, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['Name', 'text', { x: 114, y: 14, w: 146, h: 28, skin: 'name' }],
      ['vip', 'text', { x: 262, y: 14, w: 46, h: 28, skin: 'starText', align: 'right' }],
      ['LvText', 'text', { x: 114, y: 42, w: 70, h: 26, skin: 'number' }],
      ['expBar', 'progress', { x: 188, y: 47, w: 120, h: 16 }],
      ['blue', 'loader', { x: 282, y: 74, w: 26, h: 26, visible: false }], // members of the QQ game hall
      ['swords', 'shape', { x: 114, y: 72, w: 28, h: 28, skin: 'swords' }],
      ['Atk_Txt', 'text', { x: 148, y: 70, w: 160, h: 32, skin: 'heading' }],
      ['icons', 'list', { x: 8, y: 126, w: 700, h: 80, item: 'PageMain/OtherButton', flow: 'right', gap: 0 }],
    ],
  },
  MoneyCom: {
    size: [372, 44],
    opaque: false,
    children: [
      ['bg1', 'shape', { x: 14, y: 4, w: 164, h: 36, skin: 'toast' }],
      ['bg2', 'shape', { x: 202, y: 4, w: 164, h: 36, skin: 'toast' }],
      ['gem', 'loader', { x: 0, y: 2, w: 40, h: 40, skin: 'gem' }],
      ['coin', 'loader', { x: 188, y: 2, w: 40, h: 40, skin: 'coin' }],
      ['DiamondText', 'text', { x: 42, y: 4, w: 104, h: 36, size: 20, align: 'center' }],
      ['GoldText', 'text', { x: 230, y: 4, w: 104, h: 36, size: 20, align: 'center' }],
      ['DiaAdd', 'shape', { x: 148, y: 9, w: 26, h: 26, skin: 'plus' }],
      ['CoinAdd', 'shape', { x: 336, y: 9, w: 26, h: 26, skin: 'plus' }],
      ['DiamondClickItem', 'component', { x: 0, y: 0, w: 182, h: 44 }],
      ['CoinClickItem', 'component', { x: 188, y: 0, w: 182, h: 44 }],
      ['DiaRP', 'shape', { x: 164, y: 0, w: 18, h: 18, skin: 'redPoint', visible: false }],
      ['CoinRP', 'shape', { x: 352, y: 0, w: 18, h: 18, skin: 'redPoint', visible: false }],
    ],
  },
  /** Slides icons in below the player's head. */
  leftTopIconListCom: {
    size: [330, 90],
    opaque: false,
    children: [['list', 'list', { x: 8, y: 0, w: 320, h: 90, item: 'PageMain/OtherButton', flow: 'right', gap: 0 }]],
    transitions: [['t0', { steps: [{ child: 'list', x: [-330, 8], ms: 240, ease: 'quadOut' }] }]],
  },
  /** What the idle fight earns in a minute. */
  GainsCom: {
    size: [380, 34],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['period', 'text', { x: 5, y: 0, w: 77, h: 34, size: 16 }],
      ['coin', 'loader', { x: 84, ...gainSign, skin: 'coin' }],
      ['gold', 'text', { x: 105, w: 58, ...gain }],
      ['star', 'shape', { x: 166, ...gainSign, skin: 'star' }],
      ['exp', 'text', { x: 187, w: 46, ...gain }],
      ['crystal', 'loader', { x: 236, ...gainSign }],
      ['godExp', 'text', { x: 257, w: 58, ...gain }],
      ['scroll', 'loader', { x: 318, ...gainSign }],
      ['farWar', 'text', { x: 339, w: 39, ...gain }],
    ],
  },
  PayButton: {
    kind: 'button',
    size: [76, 92],
    children: [
      ['effectNode', 'PageMain/IconEffect', { x: -2, y: -8, visible: false }],
      ['bg', 'shape', { x: 4, y: 0, w: 68, h: 68, skin: 'portrait' }],
      ['ButtonIcon', 'loader', { x: 10, y: 6, w: 56, h: 56 }],
      ['ButtonName', 'text', { ...caption, x: -15, y: 62 }],
      ['RedPoint', 'shape', { right: 0, y: 0, w: 20, h: 20, skin: 'redPoint', visible: false }],
    ],
  },
  /** An entry of the main page's columns and rows. */
  MainIcon: {
    size: [84, 94],
    children: [
      ['eff', 'PageMain/IconEffect', { x: -2, y: -8, visible: false }],
      ['effectNode', 'PageMain/IconEffect', { x: -2, y: -8, visible: false }],
      ['bg', 'shape', { x: 8, y: 2, w: 68, h: 68, skin: 'portrait' }],
      ['item', 'CommonCom/ItemIconCom', { x: 7, y: 0, scale: 0.66, visible: false }],
      ['ButtonIcon', 'loader', { x: 10, y: 4, w: 64, h: 64 }],
      ['suo', 'shape', { x: 28, y: 22, w: 28, h: 28, skin: 'lock', visible: false }],
      ['n61', 'shape', { x: -9, y: 72, w: 102, h: 22, skin: 'label', visible: false }],
      ['cdTime', 'text', { x: -6, y: 72, w: 96, h: 22, size: 14, align: 'center' }],
      ['ButtonName', 'text', { ...caption, x: -11, y: 62 }],
      ['desc', 'text', { x: 0, y: 72, w: 84, size: 14, align: 'center', wrap: true }],
      ['RedPoint', 'shape', { right: 4, y: 0, w: 20, h: 20, skin: 'redPoint', visible: false }],
      ['rpNum', 'text', { right: 0, y: 0, w: 28, h: 20, size: 13, align: 'center' }],
    ],
    controllers: [
      ['type', 'plain', 'item'],
      ['bgType', 'plain', 'item'],
      ['progress', '0', '1'],
    ],
    gears: [
      { on: 'type', page: 1, child: 'item', set: { visible: true } },
      { on: 'bgType', page: 1, child: 'bg', set: { visible: false } },
    ],
  },
  leftButtonCom: {
    size: [108, 430],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 0, y: 0, right: 0, bottom: 18, skin: 'label', alpha: 0.7 }],
      ['LeftButton', 'list', { x: 0, y: 8, right: 0, bottom: 44, item: 'PageMain/MainIcon', align: 'center', gap: 4 }],
      ['arrow', 'shape', { center: 'x', bottom: 0, w: 40, h: 40, skin: 'arrowFold', pivot: [0.5, 0.5], touchable: true }],
      ['redPoint', 'shape', { right: 14, bottom: 24, w: 18, h: 18, skin: 'redPoint', visible: false }],
    ],
  },
  RightButtons: {
    size: [92, 330],
    opaque: false,
    children: [
      ['expedRewardIcon', 'PageMain/MainIcon', { x: 4, y: 0 }],
      ['chaterTaskIcon', 'PageMain/ChapterTaskIcon', { x: 4, y: 110 }],
      ['rightButton', 'list', { x: -8, y: 222, w: 108, h: 108, item: 'PageMain/MainIcon', align: 'center', gap: 4 }],
    ],
    controllers: [['c1', 'both', 'none', 'guide', 'task', 'reward']],
    gears: [
      { on: 'c1', page: [1, 2, 3], child: 'expedRewardIcon', set: { visible: false } },
      { on: 'c1', page: [1, 2, 4], child: 'chaterTaskIcon', set: { visible: false } },
      { on: 'c1', page: 3, child: 'chaterTaskIcon', set: { y: 0 } },
      { on: 'c1', page: 1, child: 'rightButton', set: { y: 0 } },
      { on: 'c1', page: [3, 4], child: 'rightButton', set: { y: 110 } },
      { on: 'c1', page: 2, child: 'rightButton', set: { visible: false } },
    ],
  },
  ChapterTaskIcon: {
    size: [84, 104],
    children: [
      ['quality', 'loader', { x: 6, y: 0, w: 72, h: 72, skin: 'slot' }],
      ['icon', 'loader', { x: 10, y: 4, w: 64, h: 64 }],
      ['process', 'progress', { x: 2, y: 78, w: 80, h: 22 }],
      ['processTxt', 'text', { x: 2, y: 78, w: 80, h: 22, skin: 'iconName', align: 'center' }],
      ['redPoint', 'shape', { right: 0, y: -4, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['redNum', 'text', { right: 0, y: -4, w: 22, h: 22, size: 13, align: 'center' }],
    ],
  },
  footerGroup: {
    size: [720, 128],
    opaque: false,
    children: [
      ['footGroupBg', 'loader', { x: 0, y: 22, right: 0, h: 106, skin: 'footer' }],
      ...alike('PageMain/FootIcon', ['icon1', 'icon2', 'icon3'], { x: 2, y: 18 }, [98, 0]),
      ...alike('PageMain/FootIcon', ['icon4', 'icon5', 'icon6'], { x: 424, y: 18 }, [98, 0]),
      ['n322', 'PageMain/CentreButton', { center: 'x', y: 0 }],
      ['footerGroup', 'group', { x: 0, y: 0 }],
    ],
    controllers: [['type', '0', '1', '2']],
  },
  FootIcon: {
    size: [98, 110],
    children: [
      ['n91', 'shape', { x: 7, y: 2, w: 84, h: 84, skin: 'ring', visible: false }],
      ['Icon', 'loader', { x: 12, y: 6, w: 74, h: 74 }],
      ['redpoint', 'shape', { right: 6, y: 4, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['Icon_Lock', 'shape', { x: 32, y: 26, w: 34, h: 34, skin: 'lock' }],
      ['Name', 'text', { x: 4, y: 78, w: 90, h: 28, skin: 'name', size: 18, align: 'center' }],
    ],
    controllers: [
      ['type', '0', '1'],
      ['open', 'locked', 'open'],
    ],
    gears: [
      { on: 'open', page: 1, child: 'Icon_Lock', set: { visible: false } },
      { on: 'open', page: 0, child: 'Icon', set: { saturation: -100 } },
    ],
    transitions: [['tweenScale', { steps: thereAndBack({ child: 'Icon', scale: [1, 1.15], ms: 140 }) }]],
  },
  /** Changes between the city and the fight. */
  CentreButton: {
    kind: 'button',
    size: [124, 124],
    children: [
      ['hint', 'PageMain/IconEffect', { x: 18, y: 12, visible: false }],
      ['n0', 'shape', { x: 6, y: 0, w: 112, h: 112, skin: 'roundGold' }],
      ['n1', 'loader', { x: 41, y: 8, w: 42, h: 42, skin: 'swordsDark' }],
      ['n2', 'text', { x: 10, y: 49, w: 104, h: 22, skin: 'iconName', align: 'center' }],
      ['way', 'text', { x: 24, y: 70, w: 76, h: 30, skin: 'name', size: 24, align: 'center' }],
    ],
    controllers: [['type', 'fight', 'city']],
    gears: [
      { on: 'type', page: 1, child: 'n0', set: { skin: 'round' } },
      { on: 'type', page: 1, child: 'n1', set: { skin: 'castleLight' } },
    ],
  },
  OfficeCom: {
    size: [230, 64],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['track', 'shape', { x: 66, y: 40, w: 150, h: 12, skin: 'track' }],
      ['n1', 'loader', { x: 66, y: 40, w: 150, h: 12, skin: 'bar' }],
      ['n2', 'loader', { x: 8, y: 6, w: 52, h: 52, skin: 'shield' }],
      ['caption', 'text', { x: 66, y: 8, w: 106, h: 28, size: 16 }],
      ['n3', 'text', { x: 168, y: 8, w: 48, h: 28, size: 17, align: 'right' }],
    ],
  },
  RewardBoxCom: {
    size: [110, 110],
    children: [
      ['hint', 'PageMain/IconEffect', { center: 'x', y: 11, visible: false }],
      ['glow', 'shape', { fill: true, skin: 'glow', visible: false }],
      ['box', 'loader', { x: 14, y: 14, w: 82, h: 82, skin: 'chest' }],
      ['time', 'progress', { x: 12, bottom: 0, w: 86, h: 12, visible: false }],
    ],
    controllers: [['type', 'empty', 'some', 'full']],
  },
  BossButton: {
    kind: 'button',
    size: [240, 70],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['hint', 'PageMain/IconEffect', { x: -8, y: -9, visible: false }],
      ['n1', 'shape', { x: 14, y: 13, w: 44, h: 44, skin: 'skull' }],
      ['title', 'text', { x: 62, y: 0, right: 10, h: 70, skin: 'buttonText', align: 'center' }],
    ],
    controllers: [['type', '0', '1', '2']],
  },
  /** Leads to the campaign map; shows the stage. It reaches above its place, which is low. */
  mapCom: {
    size: [104, 56],
    children: [
      ['n0', 'shape', { x: 16, y: -46, w: 72, h: 72, skin: 'portrait', touchable: true }],
      ['icon', 'shape', { x: 30, y: -32, w: 44, h: 44, skin: 'flag' }],
      ['n1', 'shape', { right: 8, y: -46, w: 28, h: 28, skin: 'crown', visible: false }],
      ['n2', 'text', { x: 0, y: 26, w: 104, h: 24, skin: 'iconName', align: 'center' }],
      ['n3', 'text', { x: 0, y: 26, w: 104, h: 24, skin: 'iconName', align: 'center', visible: false }],
    ],
    controllers: [['type', '0', '1', '2']],
  },
  QuickFightIcon: {
    size: [104, 56],
    children: [
      ['n0', 'shape', { x: 16, y: -46, w: 72, h: 72, skin: 'portrait', touchable: true }],
      ['icon', 'shape', { x: 30, y: -32, w: 44, h: 44, skin: 'clock' }],
      ['lock', 'shape', { x: 36, y: -26, w: 32, h: 32, skin: 'lock' }],
      ['n1', 'shape', { right: 12, y: -46, w: 20, h: 20, skin: 'redPoint', visible: false }],
      ['n2', 'text', { x: -14, y: 26, w: 132, h: 24, skin: 'iconName', align: 'center' }],
    ],
    controllers: [
      ['type', '0', '1', '2', '3'],
      ['open', 'locked', 'open'],
    ],
    gears: [
      { on: 'open', page: 1, child: 'lock', set: { visible: false } },
      { on: 'open', page: 0, child: 'icon', set: { saturation: -100 } },
    ],
  },
  expeditionIcon: {
    size: [76, 86],
    children: [
      ['n0', 'shape', { x: 4, y: 0, w: 68, h: 68, skin: 'portrait' }],
      ['n1', 'shape', { x: 20, y: 10, w: 36, h: 36, skin: 'swords' }],
      ['bar', 'progress', { x: -2, y: 48, w: 80, h: 22 }],
      ['n2', 'text', { ...caption, x: -25, y: 70, w: 126, h: 24 }],
      ['n4', 'text', { x: -2, y: 48, w: 80, h: 22, skin: 'iconName', align: 'center' }],
      ['n5', 'shape', { right: 0, y: 0, w: 20, h: 20, skin: 'redPoint', visible: false }],
    ],
  },
  /** Chat, mail, friends, rankings, notices. */
  littleIcon: {
    size: [68, 68],
    children: [
      ['bg', 'shape', { fill: true, skin: 'portrait' }],
      ['n0', 'loader', { x: 15, y: 15, w: 38, h: 38, skin: 'chat' }],
      ['n1', 'shape', { right: -2, y: 0, w: 26, h: 22, skin: 'redPoint', visible: false }],
      ['n2', 'text', { right: -2, y: 0, w: 26, h: 22, size: 13, align: 'center' }],
    ],
    controllers: [['type', 'chat', 'mail', 'friends', '3', '4', 'rankings', 'notices']],
    gears: [
      { on: 'type', page: 1, child: 'n0', set: { skin: 'mail' } },
      { on: 'type', page: 2, child: 'n0', set: { skin: 'friend' } },
      { on: 'type', page: 5, child: 'n0', set: { skin: 'crown' } },
      { on: 'type', page: 6, child: 'n0', set: { skin: 'tip' } },
    ],
  },
  /** Calls the player's attention to something that waits. */
  PromptIcon: {
    size: [68, 68],
    children: [
      ['bg', 'shape', { fill: true, skin: 'portrait' }],
      ['n0', 'loader', { x: 14, y: 14, w: 40, h: 40, skin: 'skull' }],
      ['n1', 'shape', { right: -2, y: 0, w: 26, h: 22, skin: 'redPoint', visible: false }],
      ['n2', 'text', { right: -2, y: 0, w: 26, h: 22, size: 13, align: 'center' }],
    ],
    controllers: [['type', 'devils', 'sharing', 'guildBoss', 'redPackets', 'bets', 'app', 'finals', 'appToo', 'battleRoyale']],
    gears: [
      { on: 'type', page: 1, child: 'n0', set: { skin: 'heart' } },
      { on: 'type', page: 2, child: 'n0', set: { skin: 'flag' } },
      { on: 'type', page: 3, child: 'n0', set: { skin: 'gift' } },
      { on: 'type', page: 4, child: 'n0', set: { skin: 'dice' } },
      { on: 'type', page: [5, 7], child: 'n0', set: { skin: 'arrowDown' } },
      { on: 'type', page: 6, child: 'n0', set: { skin: 'crown' } },
      { on: 'type', page: 8, child: 'n0', set: { skin: 'swords' } },
    ],
  },
  /** Lets the latest lines of the chat pass by. */
  ChatTicker: {
    size: [520, 108],
    opaque: false,
    scroll: 'down',
    children: [
      ['LittleText_1', 'PageMain/LittleText', { x: 0, y: 0 }],
      ['LittleText_2', 'PageMain/LittleText', { x: 0, y: 0 }], // its line stands a row lower
    ],
  },
  LittleText: { size: [520, 54], opaque: false, children: [['n0', 'PageMain/LittleTextNode', { x: 0, y: 0 }]] },
  LittleTextNode: {
    size: [520, 54],
    children: [
      ['n0', 'shape', { x: 24, y: 5, right: 0, h: 44, skin: 'label' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 2, y: 2, scale: 0.5 }],
      ['n2', 'rich', { x: 60, y: 5, right: 12, h: 44, size: 18 }],
    ],
    controllers: [['c1', 'normal', 'horn']],
    gears: [{ on: 'c1', page: 1, child: 'n0', set: { skin: 'barRed' } }],
  },
  GMChat: {
    size: [300, 48],
    children: [
      ['bg', 'shape', { x: 0, y: 0, w: 220, h: 48, skin: 'input' }],
      ['n1', 'input', { x: 12, y: 0, w: 200, h: 48, size: 18 }],
      ['n2', 'button', { x: 226, y: 0, w: 74, h: 48, text: 'GM' }],
    ],
  },
  rcdBtn: {
    kind: 'button',
    size: [80, 44],
    children: titled('bg', 'title', 'buttonRed'),
    controllers: [['state', 'idle', 'recording', 'ready']],
  },
  BroadCastCom: {
    size: [560, 44],
    children: [
      ['BroadCastTipBg', 'loader', { fill: true, skin: 'toast' }],
      ['RollTextTip', 'PageMain/RollTextTip', { x: 30, y: 4, right: 30 }],
    ],
  },
  RollTextTip: {
    size: [500, 36],
    opaque: false,
    children: [['Text', 'rich', { x: 0, y: 6, h: 30, size: 20 }]],
    transitions: [['fadeOut', { steps: [{ alpha: [1, 0], ms: 300 }] }]],
  },
  OtherButton: {
    size: [92, 80],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 52, h: 52, skin: 'portrait' }],
      ['title', 'text', { x: 0, y: 42, w: 92, h: 38, skin: 'iconName', size: 16, align: 'center' }],
      ['rp', 'shape', { right: 18, y: 0, w: 16, h: 16, skin: 'redPoint', visible: false }],
    ],
  },
  IconEffect: {
    size: [88, 88],
    opaque: false,
    children: [['n0', 'shape', { fill: true, skin: 'glow', pivot: [0.5, 0.5] }]],
    transitions: [['t0', { steps: [{ child: 'n0', rotation: [0, 360], ms: 4000 }], auto: Infinity }]],
  },

  // Chat

  ...chat,
  emojiPanel: {
    size: [560, 300],
    children: [
      ['n21', 'shape', { fill: true, skin: 'panel' }],
      ['emojiList', 'list', { x: 18, y: 18, right: 18, bottom: 18, item: 'PageMain/emojiItem', columns: 8, gap: 8 }],
    ],
  },
  emojiItem: { size: [56, 56], children: [['img', 'loader', { fill: true }]] },
  HornBroadCastCom: {
    size: [720, 130],
    children: [
      ['n0', 'shape', { x: 40, y: 20, right: 20, bottom: 10, skin: 'packet' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 12, y: 17 }],
      ['n2', 'PageMain/HornOfficeCom', { x: 122, y: 30 }],
      ['n3', 'shape', { right: 30, y: 30, w: 36, h: 30, skin: 'horn' }],
      ['n6', 'shape', { x: 120, y: 66, right: 40, h: 1, skin: 'line' }],
      ['n4', 'PageMain/HornText', { x: 124, y: 72 }],
      ['n5', 'text', { x: 170, y: 30, w: 200, h: 32, skin: 'name' }],
      ['n7', 'text', { right: 74, y: 30, w: 120, h: 32, skin: 'starText', align: 'right' }],
      ['n8', 'text', { x: 380, y: 30, w: 130, h: 32, size: 18 }],
    ],
  },
  HornText: { size: [556, 40], children: [['Text', 'rich', { x: 0, y: 0, w: 556, h: 40, size: 24 }]] },
  HornOfficeCom: { size: [40, 32], opaque: false, children: [['n0', 'loader', { fill: true }]] },

  // Talks

  talkDesCom: {
    size: [554, 206],
    opaque: false,
    children: [
      ['desBg', 'loader', { x: 0, y: 40, right: 0, bottom: 0, pivot: [0.5, 0.5], skin: 'bubble' }],
      ['nameBg', 'loader', { x: 160, y: 16, w: 220, h: 44, skin: 'plate' }],
      ['icon', 'PageMain/TalkHeadCom', { x: 6, y: 20 }],
      ['name', 'text', { x: 160, y: 16, w: 220, h: 44, skin: 'name', align: 'center' }],
      ['contentTxt', 'rich', { x: 166, y: 70, w: 364, h: 98, size: 22, skin: 'ink', wrap: true }],
      ['arrow', 'shape', { right: 20, bottom: 12, w: 26, h: 26, skin: 'arrowDown' }],
      ['timer', 'text', { right: 54, bottom: 10, w: 200, h: 28, size: 18, skin: 'ink', color: '#8a5a1c', align: 'right' }],
    ],
    controllers: [
      ['c1', '0', '1'],
      ['c2', 'left', 'right'],
    ],
    gears: [
      { on: 'c2', page: 1, child: 'icon', set: { x: 398 } },
      { on: 'c2', page: 1, child: ['nameBg', 'name'], set: { x: 174 } },
      { on: 'c2', page: 1, child: 'contentTxt', set: { x: 24 } },
      { on: 'c2', page: 1, child: 'arrow', set: { x: 356 } },
      { on: 'c2', page: 1, child: 'timer', set: { x: 148 } },
    ],
  },
  TalkHeadCom: {
    size: [150, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['Icon', 'loader', { x: 8, y: 8, right: 8, bottom: 8 }],
    ],
  },
  TalkCom: {
    size: [720, 1280],
    children: [
      ['diEmpty', 'shape', { fill: true, skin: 'shade', alpha: 0.4 }],
      ['talkCom0', 'PageMain/talkDesCom', { x: 16, y: 370, visible: false }],
      ['talkCom1', 'PageMain/talkDesCom', { x: 150, y: 590, visible: false }],
      ['n12', 'shape', unseen],
      ['skinTxt', 'text', { right: 24, y: 60, w: 130, h: 46, size: 20, align: 'center' }],
      ['n14', 'shape', { right: 20, y: 58, w: 140, h: 50, skin: 'label' }],
      ['skinBtn', 'component', { right: 14, y: 50, w: 150, h: 66 }],
    ],
  },

  // Dialogs and banners

  TopDropDown: {
    size: [720, 150],
    opaque: false,
    children: [['content', 'PageMain/TopDropContent', { x: 20, y: 10 }]],
    transitions: [['t0', { steps: [{ child: 'content', y: [-160, 10], ms: 300, ease: 'backOut' }] }]],
  },
  TopDropContent: {
    size: [680, 130],
    children: [
      ['bg', 'loader', { fill: true, skin: 'panel' }],
      ['goto', 'AppPreload/Button', { right: 20, center: 'y', w: 150 }],
      ['rewards', 'list', { x: 18, y: 12, w: 226, h: 106, ...itemRow, gap: 10 }],
      ['content', 'rich', { x: 258, y: 12, w: 240, h: 106, valign: 'middle', wrap: true }],
    ],
    controllers: [['form', 'rewards', 'plain']],
    gears: [
      { on: 'form', page: 1, child: 'rewards', set: { visible: false } },
      { on: 'form', page: 1, child: 'content', set: { x: 30, w: 460 } },
    ],
  },
  /** Presents a function that has just opened. */
  NewFuncOpen: {
    size: [720, 1280],
    children: [
      ['shade', 'shape', { x: -1400, y: -400, w: 3520, h: 2080, skin: 'shade', alpha: 0.7 }],
      ['n2', 'loader', { x: 170, y: 275, w: 380, h: 380 }],
      ['n0', 'loader', { x: 50, y: 385, w: 130, h: 160, fit: 'stretch' }],
      ['n1', 'loader', { x: 540, y: 385, w: 130, h: 160, fit: 'stretch' }],
      ['n5', 'component', spot(355, 300)],
      ['icon', 'loader', { x: 270, y: 375, w: 180, h: 180, pivot: [0.5, 0.5] }],
      ['n3', 'text', { x: 40, y: 210, w: 640, h: 60, skin: 'big', align: 'center' }],
      ['name', 'text', { x: 40, y: 660, w: 640, h: 50, skin: 'title', size: 34, align: 'center' }],
      ['desc', 'rich', { x: 80, y: 720, w: 560, h: 150, size: 24, align: 'center', wrap: true }],
      ['n4', 'text', { x: 40, y: 880, w: 640, h: 36, skin: 'soft', align: 'center' }],
    ],
  },
  GuildBossBuffDialog: {
    size: [720, 760],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['title', 'text', titleTop],
      ['list', 'list', { x: 40, y: 90, w: 640, bottom: 30, item: 'PageMain/GuildBossBuffItem', gap: 10 }],
      ['close', 'button', closeCorner],
    ],
  },
  GuildBossBuffItem: {
    size: [640, 150],
    children: [
      ['titleBg1', 'loader', { fill: true, skin: 'row' }],
      ['titleBg2', 'loader', { x: 120, y: 10, right: 12, h: 42, skin: 'label' }],
      ['buffIcon', 'loader', { x: 20, y: 30, w: 84, h: 84 }],
      ['buffIconBg', 'loader', { x: 16, y: 26, w: 92, h: 92, skin: 'ring' }],
      ['name', 'text', { x: 134, y: 10, w: 300, h: 42, skin: 'name' }],
      ['count', 'rich', { right: 26, y: 10, w: 170, h: 42, align: 'right' }],
      ['desc', 'rich', { x: 130, y: 62, w: 490, size: 18, wrap: true }],
    ],
  },
  HookTeamOpenDlg: {
    size: [720, 700],
    children: [
      ['panel', 'shape', { ...frame, skin: 'panel' }],
      ['bg', 'loader', { x: 40, y: 90, w: 640, h: 300 }],
      ['button', 'AppPreload/Button', oneButton],
      ['close', 'button', closeCorner],
      ['scroll', 'PageMain/ScrollTextCom', { center: 'x', y: 414 }],
      ['title', 'text', { ...titleTop, w: 460 }],
    ],
  },
  ScrollTextCom: {
    size: [490, 170],
    scroll: 'down',
    children: [['content', 'rich', { x: 10, y: 0, right: 10, wrap: true }]],
  },

  // The fight's screen

  ...fight,
});

/**
 * The relative path is resolved from this file's folder, so moving the file means changing it here
 * as well as in the import of definePackage.
 */
declare module '../../platform/kit/package' {
  // The order in which the compiler meets the packages does not matter for the merge, so each can
  // keep its entry beside its own layout.
  interface Packages {
    /**
     * Because the type comes from the finished constant, components spread in from the chat and
     * fight modules need no entry of their own here, as far as definePackage carries them into its
     * result. They are also addressed with the prefix 'PageMain/', not with the name of the module
     * they are written in.
     */
    PageMain: typeof PageMain;
  }
}
