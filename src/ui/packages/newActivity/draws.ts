/*
 * Describes the prize-drawing pages as plain data: each key is a component, and its children are
 * tuples of name, type and placement. Types such as 'PageNewActivity/oneBtn' point back by name to
 * keys of this same object, so renaming a key means changing those strings too. The draw buttons
 * put the price and the free text in one band, and controller c1 keeps them apart: page 0 hides
 * the free text, page 1 hides the icon and value. The ending "as const satisfies Components"
 * checks the shape yet keeps the literal types. Helpers such as purse and alike run once, when the
 * module loads.
 */
import type { Components } from '../../../platform/kit/package';
import { alike, thereAndBack } from '../parts';
import { frame, leftButton, pageBack, rewardRow, rightButton, spot, unseen } from '../places';
import { BUTTON, backdrop, backdropRim, oddsCorner, purse, shade, timeLine, WHOLE_PAGE } from './gameParts';

/**
 * Serves both as a child type and as a list item, and the numbers around it count on an icon of
 * 106 by 106. A reel of title_12 is 218 high, which is two icons and one gap: 106 + 6 + 106. The
 * list of ActGodSelDlg is 618 wide, which is five columns and four gaps: 5 × 106 + 4 × 22. In
 * title_31 the doubled icon takes 212 from x 254 to 466, which leaves 254 at both sides of the 720
 * page. An icon of another size would need all of these worked out again.
 */
const ICON = 'CommonCom/ItemIconCom';
/**
 * The names are bound by position, so they must keep the order in which purse returns them: plate,
 * icon, number. For (275, 142) the plate is 170 by 44 at that point, the icon lies at (283, 146)
 * and the number at (327, 142). The plate is centred, as 275 + 170 + 275 makes the 720 of the
 * page. It fits between the description of title_12, which ends at y 138, and the change button at
 * y 210. Its lower edge at 186 stays within the shade, which runs from y 12 to 192, so a lower
 * purse needs a taller shade.
 */
const [tokenPlate, tokenIcon, tokenCount] = purse(275, 142);

/** Activities that draw prizes: the wheel, the reels, the cat and the limited draw. */
export const draws = {
  /** The wheel; its cells are put around the middle plate. */
  body_7: {
    size: [720, 914],
    children: [
      ['bg', 'loader', backdrop],
      backdropRim,
      ['landi', 'shape', { x: 200, y: 160, w: 320, h: 424, skin: 'well', sinks: 0.5 }],
      ['one', 'PageNewActivity/oneBtn', { x: 28, y: 310, w: 164, sinks: 0.5 }],
      ['ten', 'PageNewActivity/tenBtn', { x: 528, y: 310, w: 164, sinks: 0.5 }],
      ['down', 'PageNewActivity/WheelProgress', { x: 24, y: 790, sinks: 0.5 }],
      ['sign', 'shape', { center: 'x', y: 186, w: 130, h: 130, skin: 'gift', sinks: 0.5 }],
      ['fastMask', 'component', { fill: true, visible: false }],
      ['fastBtn', 'PageNewActivity/fastFinishBtn', { center: 'x', y: 496, visible: false, sinks: 0.5 }],
      ['time', 'rich', { x: 210, y: 330, w: 300, h: 40, skin: 'gold', align: 'center', sinks: 0.5 }],
      ['freeTxt', 'rich', { x: 210, y: 380, w: 300, h: 40, skin: 'good', align: 'center', sinks: 0.5 }],
      ['finishTxt', 'rich', { x: 210, y: 426, w: 300, h: 40, align: 'center', sinks: 0.5 }],
    ],
  },
  WheelProgress: {
    size: [672, 110],
    opaque: false,
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['progress', 'PageNewActivity/WheelBar', { x: 30, y: 14 }],
    ],
  },
  WheelBar: {
    kind: 'progress',
    size: [590, 24],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'loader', { fill: true, skin: 'bar' }],
    ],
  },
  rotaryIconScaleAnimation: {
    size: [164, 148],
    children: [
      ['rotaryItem', 'PageNewActivity/rotaryIcon', { x: 2, y: 2, pivot: [0.5, 0.5] }],
      ['select', 'shape', { fill: true, skin: 'selected', visible: false }],
    ],
    transitions: [
      ['t0', { steps: thereAndBack({ child: 'rotaryItem', scale: [1, 1.06], ms: 60 }) }],
      ['t1', { steps: thereAndBack({ child: 'rotaryItem', scale: [1, 1.18], ms: 200 }, 500) }],
    ],
  },
  rotaryIcon: {
    size: [160, 144],
    children: [
      ['IconBg', 'loader', { fill: true, fit: 'stretch' }],
      ['Icon', 'PageNewActivity/WheelPrize', { x: 34, y: 8 }],
      ['Name', 'text', { x: 6, y: 100, w: 148, h: 42, skin: 'iconName', align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  WheelPrize: {
    size: [92, 92],
    children: [
      ['Quality', 'loader', { fill: true }],
      ['Icon', 'loader', { x: 8, y: 8, w: 76, h: 76 }],
      ['Txt', 'text', { x: 2, bottom: 2, w: 84, h: 26, skin: 'number', align: 'right' }],
    ],
  },
  /** Five reels, of which two rows are seen. */
  title_12: {
    size: WHOLE_PAGE,
    children: [
      ['bg', 'loader', backdrop],
      backdropRim,
      shade(180),
      ['time', 'rich', timeLine],
      ['desc', 'rich', { x: 110, y: 58, w: 500, h: 80, align: 'center', wrap: true }],
      ['check', 'button', oddsCorner],
      ['tokens', 'shape', tokenPlate],
      ['costIcon0', 'loader', tokenIcon],
      ['num0', 'text', tokenCount],
      ['case', 'shape', { x: 56, y: 294, w: 602, h: 266, skin: 'packet' }],
      ['window', 'shape', { x: 72, y: 310, w: 570, h: 234, skin: 'well' }],
      ...alike('list', ['items_0', 'items_1', 'items_2', 'items_3', 'items_4'], { x: 80, y: 318, w: 106, h: 218, item: ICON, gap: 6 }, [112, 0]),
      ['change', BUTTON, { center: 'x', y: 210, w: 260, h: 62 }],
      ['one', 'PageNewActivity/oneBtn', { x: 110, y: 574 }],
      ['ten', 'PageNewActivity/tenBtn', { right: 110, y: 574 }],
      ['wins', 'shape', { x: 40, y: 712, right: 40, bottom: 16, skin: 'label' }],
      ['getItems', 'list', { x: 54, y: 722, w: 612, bottom: 24, item: 'PageNewActivity/ReelWin', gap: 2, virtual: true }],
      ['guide', 'shape', { x: 270, y: 650, w: 56, h: 56, skin: 'hand', touchable: false }],
      ['origin', 'component', spot(0, 0)],
    ],
  },
  ReelWin: {
    size: [612, 34],
    children: [
      ['txt', 'rich', { x: 0, y: 0, w: 450, h: 34 }],
      ['icon', 'loader', { x: 456, y: 0, w: 34, h: 34 }],
      ['num', 'text', { x: 496, y: 0, w: 110, h: 34, skin: 'number' }],
    ],
  },
  ActGodSelDlg: {
    size: [720, 960],
    children: [
      ['n6', 'AppPreload/DialogDiCom', frame],
      ['bg1', 'loader', { x: 36, y: 92, w: 648, h: 190, fit: 'cover' }],
      ['bg2', 'loader', { x: 36, y: 366, w: 648, bottom: 124, fit: 'cover' }],
      ['god', ICON, { x: 70, y: 132 }],
      ['desc', 'rich', { x: 200, y: 112, w: 460, h: 100, valign: 'middle', wrap: true }],
      ['n17', 'group'],
      ['time', 'rich', { x: 200, y: 220, w: 460, h: 40, skin: 'gold', group: 'n17' }],
      ['topList', 'list', { x: 44, y: 292, w: 632, h: 64, item: 'PageNewActivity/TroopTab', flow: 'right', gap: 4, align: 'center' }],
      ['list', 'list', { x: 51, y: 380, w: 618, bottom: 140, item: ICON, columns: 5, gap: [22, 22], virtual: true }],
      ['sure', BUTTON, rightButton],
      ['cancel', BUTTON, { ...leftButton, pages: { c1: 1 } }],
    ],
  },
  TroopTab: {
    size: [96, 64],
    children: [
      ['bg', 'loader', { fill: true }],
      ['typeIcon', 'loader', { center: 'both', w: 48, h: 48 }],
    ],
  },
  /** The lucky cat. */
  title_5: {
    size: WHOLE_PAGE,
    children: [
      ['plate', 'shape', backdrop],
      ['bg', 'loader', { center: 'x', y: 66, w: 240, h: 220, url: 'res/ui/activity/luckyCat.png' }],
      ['tip_0', 'rich', timeLine],
      ['vipPlus', 'button', { right: 34, y: 80, w: 120, h: 56, skin: 'buttonBlue', text: 'VIP +' }],
      ['case', 'shape', { center: 'x', y: 290, w: 580, h: 150, skin: 'packet' }],
      ...alike('shape', ['n0', 'n1', 'n2', 'n3', 'n4'], { x: 90, y: 310, w: 100, h: 110, skin: 'slot' }, [110, 0]),
      ...alike('shape', ['n5', 'n6', 'n7', 'n8', 'n9'], { x: 112, y: 337, w: 56, h: 56, skin: 'star' }, [110, 0]),
      ['numList', 'list', { center: 'x', y: 310, w: 540, h: 110, item: 'PageLuckyCat/RandomNum', flow: 'right', gap: 10 }],
      ['tip_3', 'rich', { x: 40, y: 456, w: 330, h: 48, skin: 'heading', align: 'right' }],
      ['max_icon', 'loader', { x: 384, y: 458, w: 44, h: 44 }],
      ['max', 'text', { x: 436, y: 456, w: 240, h: 48, skin: 'big' }],
      ['pay_icon', 'loader', { x: 300, y: 520, w: 38, h: 38 }],
      ['pay', 'text', { x: 346, y: 520, w: 200, h: 40, skin: 'number' }],
      ['button', BUTTON, { center: 'x', y: 566, w: 306, h: 70 }],
      ['tip_1', 'rich', { x: 40, y: 646, w: 640, h: 56, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['wins', 'shape', { x: 40, y: 712, right: 40, bottom: 16, skin: 'label' }],
      ['infoList', 'list', { x: 54, y: 722, w: 612, bottom: 24, item: 'PageNewActivity/playerGetItem', gap: 2 }],
    ],
  },
  /** The icon is set 30 before the gap in the text, and keeps that much free at both sides. */
  playerGetItem: {
    size: [612, 34],
    children: [
      ['icon', 'loader', { x: 0, y: 3, w: 88, h: 28 }],
      ['txt', 'rich', { x: 0, y: 0, w: 612, h: 34 }],
    ],
  },
  /** The page of the limited draw. */
  title_31: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { ...pageBack, bottom: 0 }],
      ['mask', 'shape', { x: 20, y: 640, right: 20, h: 320, skin: 'label', sinks: 0.7 }],
      ['probablityPre', 'button', { right: 30, y: 132, w: 66, h: 66, skin: 'magnifier' }],
      ['gift', 'button', { x: 26, y: 126, w: 80, h: 80, skin: 'gift' }],
      ['halo', 'shape', { center: 'x', y: 250, w: 360, h: 360, skin: 'glow', sinks: 0.4 }],
      ['preview', ICON, { x: 254, y: 324, scale: 2, sinks: 0.4 }],
      ['process', 'progress', { x: 74, y: 900, w: 572, h: 26, sinks: 0.7 }],
      ['head', 'shape', { x: 120, y: 116, w: 480, h: 106, skin: 'label' }],
      ['godName', 'rich', { x: 130, y: 122, w: 460, h: 52, skin: 'title', align: 'center' }],
      ['gods', 'list', { x: 40, y: 712, w: 640, h: 106, ...rewardRow, sinks: 0.7 }],
      ['one', 'PageNewActivity/DrawOne', { x: 90, y: 1000, sinks: 1 }],
      ['ten', 'PageNewActivity/DrawTen', { right: 90, y: 1000, sinks: 1 }],
      ['time', 'rich', { x: 130, y: 176, w: 460, h: 38, skin: 'gold', align: 'center' }],
      ['hint', 'rich', { x: 40, y: 654, w: 640, h: 40, skin: 'heading', align: 'center', sinks: 0.7 }],
      ['odds', 'text', { x: 40, y: 824, w: 640, h: 30, size: 19, align: 'center', sinks: 0.7 }],
      ['processTxt', 'rich', { x: 40, y: 858, w: 640, h: 34, align: 'center', sinks: 0.7 }],
    ],
  },
  oneBtn: {
    kind: 'button',
    size: [210, 110],
    children: [
      ['n4', 'shape', unseen],
      ['btnBg', 'loader', { x: 0, y: 42, right: 0, h: 68, skin: 'buttonBlue' }],
      ['n12', 'text', { x: 0, y: 42, right: 0, h: 68, skin: 'buttonText', align: 'center', text: '× 1' }],
      ['oneValueTxt', 'text', { x: 80, y: 2, right: 0, h: 36, skin: 'number' }],
      ['oneFreeTxt', 'text', { x: 0, y: 2, right: 0, h: 36, skin: 'good', align: 'center' }],
      ['icon', 'loader', { x: 38, y: 2, w: 36, h: 36 }],
      ['redpoint', 'shape', { right: -6, y: 36, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [['c1', 'price', 'free']],
    gears: [
      { on: 'c1', page: 0, child: 'oneFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['icon', 'oneValueTxt'], set: { visible: false } },
    ],
  },
  tenBtn: {
    kind: 'button',
    size: [210, 110],
    children: [
      ['n10', 'shape', unseen],
      ['btnBg', 'loader', { x: 0, y: 42, right: 0, h: 68, skin: 'button' }],
      ['n14', 'text', { x: 0, y: 42, right: 0, h: 68, skin: 'buttonText', align: 'center', text: '× 10' }],
      ['icon', 'loader', { x: 38, y: 2, w: 36, h: 36 }],
      ['tenValueTxt', 'text', { x: 80, y: 2, right: 0, h: 36, skin: 'number' }],
      ['tenFreeTxt', 'text', { x: 0, y: 2, right: 0, h: 36, skin: 'good', align: 'center' }],
      ['redpoint', 'shape', { right: -6, y: 36, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [['c1', 'price', 'free']],
    gears: [
      { on: 'c1', page: 0, child: 'tenFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['icon', 'tenValueTxt'], set: { visible: false } },
    ],
  },
  fastFinishBtn: {
    kind: 'button',
    size: [150, 62],
    children: [
      ['di', 'loader', { fill: true, skin: 'buttonBlue' }],
      ['skinIcon', 'shape', { x: 12, y: 16, w: 30, h: 30, skin: 'skip' }],
      ['btnTxt', 'text', { x: 44, y: 0, right: 6, h: 62, skin: 'buttonText', size: 18, align: 'center' }],
    ],
  },
  DrawOne: {
    kind: 'button',
    size: [220, 140],
    children: [
      ['n0', 'shape', { x: 0, bottom: 0, w: 220, h: 70, skin: 'buttonBlue' }],
      ['n1', 'text', { x: 0, bottom: 0, w: 220, h: 70, skin: 'buttonText', align: 'center', text: '× 1' }],
      ['icon', 'loader', { x: 40, y: 32, w: 36, h: 36 }],
      ['oneValueTxt', 'text', { x: 82, y: 32, w: 120, h: 36, skin: 'number' }],
      ['oneFreeTxt', 'text', { x: 0, y: 32, w: 220, h: 36, skin: 'good', align: 'center' }],
      ['cutTimeTxt', 'text', { x: 0, y: 0, w: 220, h: 30, skin: 'small', align: 'center' }],
      ['redpoint', 'shape', { right: -6, y: 64, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['c1', 'price', 'free'],
      ['c2', 'plain', 'countdown'],
    ],
    gears: [
      { on: 'c1', page: 0, child: 'oneFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['icon', 'oneValueTxt'], set: { visible: false } },
      { on: 'c2', page: 0, child: 'cutTimeTxt', set: { visible: false } },
    ],
  },
  DrawTen: {
    kind: 'button',
    size: [220, 140],
    children: [
      ['n0', 'shape', { x: 0, bottom: 0, w: 220, h: 70, skin: 'button' }],
      ['n1', 'text', { x: 0, bottom: 0, w: 220, h: 70, skin: 'buttonText', align: 'center', text: '× 10' }],
      ['icon', 'loader', { x: 40, y: 32, w: 36, h: 36 }],
      ['tenValueTxt', 'text', { x: 82, y: 32, w: 120, h: 36, skin: 'number' }],
      ['tenFreeTxt', 'text', { x: 0, y: 32, w: 220, h: 36, skin: 'good', align: 'center' }],
      ['zhekouIcon', 'loader', { right: -10, y: 44, w: 80, h: 34, skin: 'badge', visible: false }],
      ['cutTimeTxt', 'text', { x: 0, y: 0, w: 220, h: 30, skin: 'small', align: 'center' }],
      ['redpoint', 'shape', { right: -6, y: 64, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['c1', 'price', 'free'],
      ['c2', 'plain', 'countdown'],
      ['type', '0', '1'],
    ],
    gears: [
      { on: 'c1', page: 0, child: 'tenFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['icon', 'tenValueTxt'], set: { visible: false } },
      { on: 'c2', page: 0, child: 'cutTimeTxt', set: { visible: false } },
    ],
  },
} as const satisfies Components;
