/*
 * Lays out the player's own page and the dialogs around it: settings, a report form, account
 * removal, the choice of head, frame, title or card, and a wall of trophies. The larger pieces are
 * assembled from smaller ones in the same package, named by strings, so a row can serve in more
 * than one place, as the switch row does three times in the settings. Where several lists share
 * one area, a controller's page hides those not wanted; a gear may name one page or a list of
 * them. Helpers before the package keep choice marks and portrait grids alike.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { frame, itemRow, leftButton, oneButton, redPoint, rightButton, unseen } from './places';

/**
 * Each look pairs a box skin with a mark centred in the box. The 36 by 36 box starts at 0, 6, so
 * its centre is 18, 24; the tick gives 4 + 14 = 18 and 10 + 14 = 24, the dot 8 + 10 = 18 and 14 +
 * 10 = 24. Moving the box in choice means moving both marks. choice hides the mark on page 0, so
 * an empty frame means not chosen. The label gets the width less 46: 196 leaves 150, and three of
 * 196 with two gaps of 6 fill 600.
 */
const marks = {
  onOrOff: { frame: 'check', mark: { x: 4, y: 10, w: 28, h: 28, skin: 'tick' } },
  oneOfSeveral: { frame: 'radio', mark: { x: 8, y: 14, w: 20, h: 20, skin: 'radioDot' } },
} as const;

/** Something to choose, and its name. */
const choice = (width: number, look: (typeof marks)[keyof typeof marks]) =>
  ({
    size: [width, 48],
    children: [
      ['bg', 'shape', { x: 0, y: 6, w: 36, h: 36, skin: look.frame }],
      ['fg', 'shape', look.mark],
      ['desText', 'text', { x: 46, y: 0, w: width - 46, h: 48, size: 18 }],
    ],
    controllers: [['selected', '0', '1']],
    gears: [{ on: 'selected', page: 0, child: 'fg', set: { visible: false } }],
  }) as const;

/**
 * Shared by the three portrait lists of ChangeHeadCom, which add their own y and h after the
 * spread. Five cells of 100 with four gaps of 24 make 500 + 96 = 596, the width given, and (720 -
 * 596) / 2 = 62 centres them, so a change to the cell size, columns or gap changes w and x too.
 * Three rows with two gaps of 8 make 316, the height of each half list; the two halves, from 352
 * to 668 and 688 to 1004, cover the span of the single list, 352 + 652 = 1004.
 */
const portraitGrid = { x: 62, w: 596, item: 'PageSetting/HeadPickCom', flow: 'grid', columns: 5, gap: [24, 8], virtual: true } as const;

/**
 * Page 1 of showVipFlg hides vipItem and page 0 shows it. That row is the lowest, ending at 656 +
 * 60 = 716, the full height, so hiding it leaves no hole. CardFrameItem packs lock, worn and
 * selected into one controller by listing the pages where each is hidden: page 3 hides only the
 * lock and its mask, page 5 only the tick, page 4 all of them. A new page must join each list
 * whose children should be hidden on it. HeadCom's n5 starts at 222 beside the clock and moves to
 * 186, the clock's place, when page 0 hides it.
 */
export const PageSetting = definePackage('PageSetting', 'rocl8l6v', {
  ComplainPlayerDlg: {
    size: [720, 760],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n7', 'loader', { x: 50, y: 100, w: 70, h: 70 }],
      ['n17', 'text', { x: 136, y: 115, w: 540, h: 40, size: 24 }],
      ['n8', 'CommonCom/ServerLabelCom', { x: 136, y: 120, w: 70 }],
      ['n1', 'shape', { x: 40, y: 186, right: 40, h: 230, skin: 'well' }],
      ...alike('PageSetting/Reason', ['n9', 'n10', 'n11'], { x: 64, y: 204 }, [0, 68]),
      ...alike('PageSetting/Reason', ['n12', 'n13', 'n14'], { x: 370, y: 204 }, [0, 68]),
      ['n2', 'shape', { x: 40, y: 434, right: 40, h: 190, skin: 'input' }],
      ['n19', 'input', { x: 60, y: 448, w: 600, h: 162, size: 22, wrap: true }],
      ['n18', 'text', { x: 60, y: 448, w: 600, h: 32, skin: 'soft', touchable: false }],
      ['n15', 'AppPreload/Button', leftButton],
      ['n16', 'AppPreload/Button', rightButton],
    ],
  },
  Reason: {
    size: [290, 58],
    children: [
      ['box', 'shape', { x: 0, y: 9, w: 40, h: 40, skin: 'check' }],
      ['tick', 'shape', { x: 4, y: 13, w: 32, h: 32, skin: 'tick' }],
      ['title', 'text', { x: 52, y: 0, right: 0, h: 58, size: 22 }],
    ],
    controllers: [['button', 'up', 'down']],
    gears: [{ on: 'button', page: 0, child: 'tick', set: { visible: false } }],
  },
  DeleteAccountDlg: {
    size: [720, 700],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 90, y: 440, right: 90, h: 64, skin: 'input' }],
      ['n2', 'AppPreload/Button', leftButton],
      ['n3', 'AppPreload/Button', { ...rightButton, skin: 'buttonRed' }],
      ['n4', 'rich', { x: 60, y: 104, w: 600, h: 260, size: 26, valign: 'middle', wrap: true }],
      ['n5', 'text', { x: 60, y: 386, w: 600, h: 40, skin: 'heading', align: 'center' }], // to be typed below
      ['n6', 'input', { x: 110, y: 440, w: 500, h: 64, size: 24 }],
    ],
  },
  /** The player's own page. */
  SetPage: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 14, y: 100, right: 14, h: 264, skin: 'card' }],
      ['n5', 'CommonCom/RoleHeadCom', { x: 40, y: 122, scale: 1.35 }],
      ['n0', 'CommonCom/ServerLabelCom', { x: 200, y: 118 }],
      ['sex', 'loader', { x: 322, y: 118, w: 30, h: 30 }],
      ['blue', 'loader', { x: 358, y: 118, w: 30, h: 30, skin: 'bare' }],
      ['n21', 'text', { x: 200, y: 154, w: 320, h: 36, skin: 'name', size: 24 }],
      ['n22', 'text', { x: 200, y: 194, w: 90, h: 30 }],
      ['n9', 'progress', { x: 290, y: 196, w: 230, h: 24 }],
      ['n23', 'text', { x: 290, y: 193, w: 230, h: 30, skin: 'number', align: 'center' }],
      ['n24', 'text', { x: 200, y: 234, w: 84, h: 30, skin: 'soft' }],
      ['n25', 'text', { x: 290, y: 232, w: 230, h: 30 }],
      ['n26', 'text', { x: 200, y: 274, w: 84, h: 30, skin: 'soft' }],
      ['n27', 'text', { x: 290, y: 272, w: 230, h: 30 }],
      ['n33', 'text', { x: 36, y: 324, w: 340, h: 30, skin: 'soft' }],
      ['n4', 'PageSetting/OfficeButton', { right: 34, y: 112 }],
      ['n6', 'PageSetting/StyleButton', { x: 30, y: 268 }],
      ['n7', 'button', { right: 34, y: 168, w: 140, h: 46, skin: 'buttonBlue' }],
      ['n11', 'button', { right: 34, y: 220, w: 140, h: 46, skin: 'buttonBlue' }],
      ['n31', 'button', { right: 34, y: 312, w: 140, h: 46 }],
      ['n32', 'text', { right: 186, y: 312, w: 160, h: 46, skin: 'soft', align: 'right' }],
      ['sia', 'PageSetting/FenSiTuan', { right: 34, y: 272 }],
      ['playerCom', 'PageSetting/PlayerInfo', { x: 14, y: 374 }],
      ['n34', 'list', { x: 25, bottom: 36, w: 670, h: 70, item: 'AppPreload/Button', flow: 'grid', columns: 3, gap: 14 }],
    ],
    controllers: [['dragon', 'none', 'some']],
  },
  StyleButton: {
    kind: 'button',
    size: [150, 46],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['title', 'text', { fill: true, skin: 'buttonText', size: 20, align: 'center' }],
      ['n6', 'text', { fill: true, skin: 'buttonText', size: 15, align: 'center', valign: 'middle', wrap: true }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['type', 'one line', 'two lines']],
    gears: [
      { on: 'type', page: 0, child: 'n6', set: { visible: false } },
      { on: 'type', page: 1, child: 'title', set: { visible: false } },
    ],
  },
  /** The player's office, which leads to all offices. */
  OfficeButton: {
    kind: 'button',
    size: [140, 50],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 8, y: 3, w: 44, h: 44 }],
      ['title', 'text', { x: 56, y: 0, right: 6, h: 50, skin: 'starText' }],
      ['rp', 'shape', redPoint],
    ],
  },
  FenSiTuan: {
    size: [140, 36],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'button', { fill: true, skin: 'buttonBlue' }],
    ],
  },
  /** How the player stands among others, and who fights for him. */
  PlayerInfo: {
    size: [692, 570],
    opaque: false,
    children: [
      ['honourCom', 'PageSetting/HonourBox', { x: 0, y: 0 }],
      ['troopCom', 'PageSetting/TroopBox', { x: 0, y: 194 }],
      ['dragonCom', 'PageSetting/DragonBox', { x: 0, y: 388 }],
    ],
  },
  HonourBox: {
    size: [692, 184],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n5', 'text', { x: 18, y: 10, w: 300, h: 34, skin: 'heading' }],
      ['n1', 'button', { right: 14, y: 8, w: 150, h: 40, skin: 'buttonBlue' }],
      ['rp', 'shape', { right: 8, y: 2, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['n3', 'list', { x: 14, y: 54, right: 14, h: 122, item: 'CommonCom/HonourItemCom', flow: 'right', gap: 13 }],
    ],
  },
  TroopBox: {
    size: [692, 184],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n6', 'text', { x: 18, y: 10, w: 170, h: 34, skin: 'heading' }],
      ['n9', 'text', { x: 190, y: 2, w: 270, h: 50, skin: 'soft', size: 18, valign: 'middle', wrap: true }],
      ['n7', 'text', { right: 190, y: 10, w: 40, h: 34, skin: 'soft', align: 'right' }],
      ['n3', 'CommonCom/PowerNumCom', { right: 14, y: 7, w: 170 }],
      ['n4', 'list', { x: 14, y: 56, right: 14, h: 120, item: 'PageSetting/TroopSlot', flow: 'right', gap: 8, align: 'center' }],
    ],
  },
  TroopSlot: { size: [120, 116], children: [['god', 'CommonCom/ItemIconCom', { center: 'both' }]] },
  DragonBox: {
    size: [692, 178],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 18, y: 10, w: 300, h: 34, skin: 'heading' }],
      ['power', 'CommonCom/PowerNumCom', { right: 14, y: 7, w: 170 }],
      ['dragonList', 'list', { x: 14, y: 56, right: 14, h: 112, item: 'CommonCom/DragonHeadCom', flow: 'right', gap: 12, align: 'center' }],
      ['none', 'text', { x: 14, y: 56, right: 14, h: 100, skin: 'soft', align: 'center' }],
    ],
  },
  HeadCom: {
    size: [640, 170],
    children: [
      ['n0', 'shape', { fill: true, skin: 'well' }],
      ['n2', 'CommonCom/RoleHeadCom', { x: 34, y: 16, scale: 1.2 }],
      ['n3', 'text', { x: 186, y: 14, w: 430, h: 36, skin: 'name' }],
      ['n4', 'rich', { x: 186, y: 56, w: 430, h: 64, size: 19, wrap: true }],
      ['clock', 'shape', { x: 186, y: 126, w: 28, h: 28, skin: 'clock' }],
      ['n5', 'text', { x: 222, y: 126, w: 394, h: 28, size: 18, color: '#ffd97a' }],
    ],
    controllers: [['c1', 'hint', 'time']],
    gears: [
      { on: 'c1', page: 0, child: 'clock', set: { visible: false } },
      { on: 'c1', page: 0, child: 'n5', set: { x: 186 } },
    ],
  },
  Slider1: {
    kind: 'slider',
    size: [420, 40],
    children: [
      ['n0', 'shape', { x: 0, y: 8, right: 0, h: 24, skin: 'track' }],
      ['bar', 'loader', { x: 2, y: 10, right: 2, h: 20, skin: 'bar' }],
      ['grip', 'shape', { x: 0, y: 0, w: 40, h: 40, skin: 'grip' }],
      ['title', 'text', { right: -70, y: 4, w: 60, h: 32 }],
    ],
  },
  Slider1_grip: { kind: 'button', size: [40, 40], children: [['bg', 'shape', { fill: true, skin: 'grip' }]] },
  SoundCtrlItem: {
    size: [640, 190],
    children: [
      ['line', 'shape', unseen],
      ['Bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 20, y: 12, w: 400, h: 36, skin: 'heading' }],
      ['n4', 'text', { x: 20, y: 72, w: 120, h: 40 }],
      ['n5', 'text', { x: 20, y: 130, w: 120, h: 40 }],
      ['bgmSlider', 'PageSetting/Slider1', { x: 140, y: 72 }],
      ['seSlider', 'PageSetting/Slider1', { x: 140, y: 130 }],
    ],
  },
  SystemSetting: {
    size: [720, 846],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'PageSetting/cacheBox', { x: 40, y: 96 }],
    ],
  },
  TitleItem: {
    size: [640, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'loader', { x: 16, y: 30, w: 190, h: 60 }],
      ['lock', 'shape', unseen],
      ['gou', 'shape', { right: 20, y: 20, w: 46, h: 46, skin: 'tick' }],
      ['icon', 'loader', { x: 220, y: 46, w: 28, h: 28 }],
      ['attr', 'text', { x: 256, y: 44, w: 200, h: 32, skin: 'good' }],
      ['lockTxt', 'shape', unseen],
      ['desc', 'text', { x: 220, y: 77, w: 400, h: 36, skin: 'soft', size: 18 }],
      ['name', 'text', { x: 220, y: 10, w: 340, h: 32, skin: 'name' }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', alpha: 0.6 }],
      ['selected', 'shape', { fill: true, skin: 'selected' }],
    ],
    controllers: [['select', '0', '1']],
    gears: [{ on: 'select', page: 0, child: 'selected', set: { visible: false } }],
  },
  CardFrameItem: {
    size: [640, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 16, y: 20, w: 190, h: 80 }],
      ['name', 'text', { x: 220, y: 10, w: 340, h: 32, skin: 'name' }],
      ['desc', 'text', { x: 220, y: 43, w: 350, h: 36, skin: 'soft', size: 18 }],
      ['time', 'rich', { x: 220, y: 80, w: 350, h: 30, size: 18, color: '#ffd97a' }],
      ['worn', 'shape', { right: 20, y: 37, w: 46, h: 46, skin: 'tick' }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', alpha: 0.6 }],
      ['lock', 'shape', { right: 20, y: 37, w: 46, h: 46, skin: 'lock' }],
      ['selected', 'shape', { fill: true, skin: 'selected' }],
    ],
    controllers: [['type', 'locked', 'worn', 'selected', 'worn and selected', 'owned', 'locked and selected']],
    gears: [
      { on: 'type', page: [0, 2, 4, 5], child: 'worn', set: { visible: false } },
      { on: 'type', page: [1, 2, 3, 4], child: ['mask', 'lock'], set: { visible: false } },
      { on: 'type', page: [0, 1, 4], child: 'selected', set: { visible: false } },
    ],
  },
  cacheBox: {
    size: [640, 716],
    opaque: false,
    children: [
      ['soundCtrl', 'PageSetting/SoundCtrlItem', { x: 0, y: 0 }],
      ['langItem', 'PageSetting/setItem2', { x: 0, y: 200 }],
      ['fluentItem', 'PageSetting/setItem', { x: 0, y: 380 }],
      ['vipItem', 'PageSetting/setItem3', { x: 0, y: 656 }],
      ['shakeItem', 'PageSetting/setItem3', { x: 0, y: 516 }],
      ['rollBgItem', 'PageSetting/setItem3', { x: 0, y: 586 }],
    ],
    controllers: [['showVipFlg', '0', '1']],
    gears: [{ on: 'showVipFlg', page: 1, child: 'vipItem', set: { visible: false } }],
  },
  selectItem: choice(196, marks.oneOfSeveral),
  selectItem2: choice(210, marks.onOrOff),
  setItem: {
    size: [640, 126],
    children: [
      ['line', 'shape', unseen],
      ['Bg', 'shape', { fill: true, skin: 'row' }],
      ['selectList', 'list', { x: 20, y: 66, w: 600, h: 50, item: 'PageSetting/selectItem', flow: 'right', gap: 6 }],
      ...alike('shape', ['selectBg0', 'selectFgGou'], unseen),
      ['title', 'text', { x: 20, y: 12, w: 400, h: 36, skin: 'heading' }],
      ['desText', 'text', { x: 240, y: 12, right: 20, h: 36, skin: 'soft', align: 'right' }],
    ],
  },
  setItem2: {
    size: [640, 170],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'row' }],
      ['line', 'shape', unseen],
      ['selectList', 'list', { x: 20, y: 56, w: 600, h: 104, item: 'PageSetting/selectItem', flow: 'grid', columns: 3, gap: 6, valign: 'middle' }],
      ['title', 'text', { x: 20, y: 12, w: 400, h: 36, skin: 'heading' }],
    ],
  },
  setItem3: {
    size: [640, 60],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'row' }],
      ['line', 'shape', unseen],
      ['select', 'PageSetting/selectItem2', { right: 16, y: 6 }],
      ['title', 'text', { x: 20, y: 0, w: 380, h: 60, skin: 'heading' }],
    ],
  },
  /** Another head, frame, title or card. */
  ChangeHeadCom: {
    size: [720, 1130],
    children: [
      ['n13', 'AppPreload/DialogDiCom', frame],
      ['tabCom', 'CommonCom/TabCom', { x: 26, y: 94, right: 26 }],
      ['n24', 'PageSetting/HeadCom', { x: 40, y: 168 }],
      ['cardFrame', 'PageSetting/CardPreview', { x: 60, y: 168, visible: false }],
      ['avatars', 'list', { ...portraitGrid, y: 352, h: 316 }],
      ['line', 'shape', { x: 40, y: 677, right: 40, h: 2, skin: 'line' }],
      ['qavatars', 'list', { ...portraitGrid, y: 688, h: 316 }],
      ['Heads', 'list', { ...portraitGrid, y: 352, h: 652 }],
      ['titles', 'list', { x: 40, y: 352, w: 640, h: 652, item: 'PageSetting/TitleItem', gap: 8, virtual: true }],
      ['cardFrames', 'list', { x: 40, y: 352, w: 640, h: 652, item: 'PageSetting/CardFrameItem', gap: 8, virtual: true }],
      ['change_bt', 'AppPreload/Button', oneButton],
    ],
    controllers: [['c1', 'heads', 'frames', 'cartoons', 'titles', 'cards']],
    gears: [
      { on: 'c1', page: [1, 2, 3, 4], child: ['avatars', 'line', 'qavatars'], set: { visible: false } },
      { on: 'c1', page: [0, 2, 3, 4], child: 'Heads', set: { visible: false } },
      { on: 'c1', page: [0, 1, 2, 4], child: 'titles', set: { visible: false } },
      { on: 'c1', page: [0, 1, 2, 3], child: 'cardFrames', set: { visible: false } },
      { on: 'c1', page: 4, child: 'n24', set: { visible: false } },
      { on: 'c1', page: 4, child: 'cardFrame', set: { visible: true } },
    ],
  },
  HeadPickCom: {
    size: [100, 100],
    children: [
      ['bg', 'shape', { fill: true, skin: 'slot' }],
      ['n0', 'shape', { x: 6, y: 6, right: 6, bottom: 6, skin: 'card' }],
      ['n6', 'loader', { x: 8, y: 8, right: 8, bottom: 8 }],
      ['n1', 'loader', { fill: true, skin: 'bare' }],
      ['n3', 'shape', { fill: true, skin: 'iconShade' }],
      ['n5', 'shape', { right: 4, bottom: 4, w: 36, h: 36, skin: 'tick' }],
      ['n2', 'shape', { fill: true, skin: 'selected' }],
    ],
    controllers: [['c1', 'head', 'frame']],
    gears: [
      { on: 'c1', page: 0, child: 'n1', set: { visible: false } },
      { on: 'c1', page: 1, child: 'n6', set: { visible: false } },
    ],
  },
  CardPreview: {
    size: [600, 170],
    children: [
      ['frame', 'loader', { fill: true, skin: 'card', fit: 'cover' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 34, y: 26 }],
      ['gm', 'PageSetting/OfficeButton', { x: 160, y: 84, touchable: false }],
      ['name', 'text', { x: 160, y: 34, w: 400, h: 36, skin: 'name' }],
      ['mapName', 'text', { x: 320, y: 92, w: 200, h: 34, skin: 'name' }],
    ],
  },
  /** All trophies of a player, and what they have earned him. */
  EgoWall: {
    size: [720, 1000],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['head', 'shape', { x: 36, y: 96, right: 36, h: 150, skin: 'well' }],
      ['count', 'rich', { x: 56, y: 110, w: 290, h: 36, size: 22 }],
      ['bar', 'progress', { x: 56, y: 186, w: 290, h: 26 }],
      ['exp', 'text', { x: 56, y: 150, w: 290, h: 30, skin: 'soft' }],
      ['rewards', 'list', { ...itemRow, x: 380, y: 120, w: 110, h: 110 }],
      ['claim', 'AppPreload/Button', { right: 52, y: 140, w: 160 }],
      ['groups', 'list', { x: 36, y: 260, right: 36, bottom: 36, item: 'PageSetting/TrophyShelf', gap: 10 }],
    ],
  },
  TrophyShelf: {
    size: [648, 230],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 18, y: 8, w: 500, h: 36, skin: 'heading' }],
      ['cups', 'list', { x: 14, y: 50, w: 620, h: 170, item: 'PageSetting/Trophy', flow: 'grid', columns: 3, gap: 10 }],
    ],
  },
  Trophy: {
    size: [200, 160],
    children: [
      ['icon', 'loader', { center: 'x', y: 4, w: 116, h: 116 }],
      ['name', 'text', { x: 0, y: 124, w: 200, h: 32, size: 19, align: 'center' }],
    ],
    controllers: [['won', 'no', 'yes']],
    gears: [{ on: 'won', page: 0, child: ['icon', 'name'], set: { saturation: -100, alpha: 0.55 } }],
  },
});

/**
 * Enters the package's type under its name in Packages, by merging and without any effect at run
 * time. typeof reads the type of the constant above, which is inferred through choice and
 * portraitGrid as well; their as const keeps strings such as 'radio' and 'grid' literal instead of
 * widening them to string, and dropping it would loosen the types passed on from there. The path
 * must resolve to the same module as the import at the top, or the property would land in a
 * different module's interface.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageSetting: typeof PageSetting;
  }
}
