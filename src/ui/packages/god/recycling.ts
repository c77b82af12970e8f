/*
 * Assembles large tabs and dialogs from shared pieces. Some pieces are property sets spread into
 * one child, others are runs of children spread into a whole list, and riteTab itself contains
 * shelf. They are constants evaluated from top to bottom, so a piece has to stand above the first
 * one that uses it. In a spread the later value wins, which is how GodExtract takes heroGrid but
 * replaces its item and its bottom distance.
 */
import { frame, itemRow, oneButton, rewardRow, spot, unseen } from '../places';

// The tabs and dialogs in which heroes are dismissed, reset, returned or turned into others.

const heroGrid = { x: 24, right: 24, bottom: 126, item: 'CommonCom/ItemIconCom', columns: 6, gap: [7, 14], virtual: true } as const;
/**
 * Text style for hints and empty-list messages, without a position, so each user adds x, y, w and
 * h. Some users want another skin and write it after the spread, as in { ...note, skin: 'name' },
 * which keeps the size 19 and the centring but replaces 'soft'. Written before the spread, the
 * skin would be overwritten again by the one here.
 */
const note = { skin: 'soft', size: 19, align: 'center', valign: 'middle', wrap: true } as const;

/** The lower part of a tab: the heroes to choose from. */
const shelf = [
  ['shelf', 'shape', { x: -6, y: 748, right: -6, bottom: 90, skin: 'panel' }],
  ['tabUI', 'CommonCom/TabUICom', { x: 30, y: 766, right: 30 }],
  ['noText', 'text', { x: 60, y: 950, w: 600, h: 60, ...note }],
] as const;

/**
 * Children common to GodBackPage and GodShiftPage, which append their own middle part at y 234.
 * That part is 420 high and ends at 654, the button fills 668 to 732 and the shelf begins at 748,
 * so a taller middle part would run into the button. The hero list starts at 844, below the tabs
 * of the shelf. The names here are shared by both pages, so an appended child needs a different
 * one.
 */
const riteTab = [
  ['effNode', 'component', spot(0, 0)],
  ...shelf,
  ['gods', 'list', { ...heroGrid, y: 844 }],
  ['button', 'AppPreload/Button', { center: 'x', y: 668, w: 260, h: 64 }],
  ['desc', 'text', { x: 40, y: 116, w: 640, h: 90, ...note, skin: 'name' }],
] as const;

/**
 * The two card backgrounds and the left icon shared by BackSide and ShiftSide. Within their width
 * of 640 the cards cover 90 to 240 and 400 to 550, so the space between them is centred on 320,
 * where each side puts its sign with center 'x'. The vertical middle is 95, which gives y 73 for
 * the plus of 44 and y 69 for the arrow of 52. The right icon is left out because the sides use
 * different components for card1.
 */
const fromAndTo = [
  ['iconbg0', 'shape', { x: 90, y: 0, w: 150, h: 190, skin: 'card' }],
  ['iconbg1', 'shape', { x: 400, y: 0, w: 150, h: 190, skin: 'card' }],
  ['card0', 'CommonCom/ItemIconCom', { x: 112, y: 42 }],
] as const;

/**
 * GodReset has two independent controllers: c1 tells whether there are heroes to list and c2
 * whether one is chosen, so the hint and the reset panel switch without touching noText.
 * GodShiftBackDlg puts shift and back at the same spot and has no gear, so the code that opens it
 * has to show one and hide the other. In GodExtract the grid stops 276 above the bottom, since the
 * switch line reaches up to 216 + 44 = 260. LeavingHero is 96 wide so that six with five gaps of 6
 * fill the 606 of their list.
 */
export const recycling = {
  GodExtract: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { x: 0, y: 92, w: 720, h: 260, fit: 'cover', endless: true }],
      ['descBg', 'shape', { x: 20, y: 112, w: 400, h: 110, skin: 'label' }],
      ['labelDesc', 'text', { x: 34, y: 116, w: 372, h: 102, ...note, skin: 'name' }],
      ['btnShop', 'loader', { right: 30, y: 108, w: 76, h: 76, touchable: true }],
      ['btnShopLabel', 'text', { right: 8, y: 184, w: 120, h: 28, skin: 'iconName', align: 'center' }],
      ['shelf', 'shape', { x: -6, y: 330, right: -6, bottom: 90, skin: 'panel' }],
      ['tabUI', 'CommonCom/TabUICom', { x: 30, y: 350, right: 30 }],
      ['godCardsList', 'list', { ...heroGrid, y: 428, bottom: 276, item: 'PageGod/GodCardCell' }],
      ['noText', 'text', { x: 60, y: 660, w: 600, h: 60, ...note }],
      ['contrller', 'PageGod/AutoSwitch', { x: 24, bottom: 216 }],
      ['autoDecompose', 'text', { x: 78, bottom: 216, w: 430, h: 44, size: 19 }],
      ['count', 'text', { right: 24, bottom: 216, w: 180, h: 44, skin: 'name', align: 'right' }],
      ['btnOneKey', 'AppPreload/Button', { x: 20, bottom: 138, w: 170, h: 64, skin: 'buttonBlue' }],
      ['btnClear', 'AppPreload/Button', { x: 198, bottom: 138, w: 150, h: 64, skin: 'buttonBlue' }],
      ['btnPreview', 'AppPreload/Button', { x: 356, bottom: 138, w: 160, h: 64, skin: 'buttonBlue' }],
      ['btnExtract', 'AppPreload/Button', { x: 524, bottom: 138, w: 176, h: 64 }],
      ['effNode', 'component', spot(0, 0)],
    ],
  },
  AutoSwitch: {
    size: [44, 44],
    children: [
      ['box', 'shape', { fill: true, skin: 'check' }],
      ['tick', 'shape', { x: 2, y: 2, w: 40, h: 40, skin: 'tick', visible: false }],
    ],
    controllers: [['c1', 'off', 'on']],
    gears: [{ on: 'c1', page: 1, child: 'tick', set: { visible: true } }],
  },
  /** What dismissed heroes give back, or one that is reset. */
  GodExtractPreview: {
    size: [720, 800],
    children: [
      ['n2', 'AppPreload/DialogDiCom', frame],
      ['leaving', 'list', { x: 57, y: 160, w: 606, h: 300, item: 'PageGod/LeavingHero', columns: 6, gap: [6, 6], visible: false }],
      ['n12', 'shape', { x: 40, y: 160, right: 40, bottom: 150, skin: 'well' }],
      ['btnExtract', 'AppPreload/Button', oneButton],
      ['n8', 'text', { x: 40, bottom: 110, w: 640, h: 30, skin: 'soft', align: 'center' }],
      ['itemList', 'list', { x: 54, y: 174, w: 612, bottom: 166, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 20], virtual: true }],
      ['labelDesc', 'rich', { x: 60, y: 94, w: 600, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['reset', 'PageGod/resetButton', { center: 'x', bottom: 36 }],
      ['count', 'text', { x: 60, bottom: 110, w: 600, h: 30, skin: 'soft', align: 'center' }],
    ],
  },

  LeavingHero: { size: [96, 96], children: [['hero', 'CommonCom/ItemIconCom', { x: 0, y: 0, scale: 0.9 }]] },

  GodReset: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['talk', 'PageGod/xhh_talk', { x: 20, y: 108 }],
      ['hintBg', 'shape', { x: 110, y: 400, w: 500, h: 80, skin: 'label' }],
      ['notResetTxt', 'text', { x: 120, y: 400, w: 480, h: 80, ...note, skin: 'name' }],
      ['effectParent', 'component', spot(0, 0)],
      ['resetGodCom', 'PageGod/resetGodCom', { x: 20, y: 262 }],
      ['resetBtn', 'PageGod/resetButton', { center: 'x', y: 620 }],
      ['count', 'text', { x: 160, y: 696, w: 400, h: 34, skin: 'name', align: 'center' }],
      ...shelf,
      ['labelCanNumber', 'rich', { x: 30, y: 834, w: 660, h: 30, align: 'center' }],
      ['godCardsList', 'list', { ...heroGrid, y: 872 }],
    ],
    controllers: [
      ['c1', 'empty', 'gods'],
      ['c2', 'none', 'chosen'],
    ],
    gears: [
      { on: 'c1', page: 1, child: 'noText', set: { visible: false } },
      { on: 'c2', page: 0, child: ['resetGodCom', 'count', 'resetBtn'], set: { visible: false } },
      { on: 'c2', page: 1, child: ['hintBg', 'notResetTxt'], set: { visible: false } },
    ],
  },
  resetButton: {
    kind: 'button',
    size: [290, 66],
    children: [
      ['resetButton', 'shape', { fill: true, skin: 'button' }],
      ['icon', 'loader', { x: 40, y: 14, w: 38, h: 38 }],
      ['txt', 'text', { x: 80, y: 0, w: 180, h: 66, skin: 'buttonText', align: 'center' }],
      ['txt2', 'text', unseen],
    ],
    controllers: [['c1', '0', '1']],
  },
  resetGodCom: {
    size: [680, 330],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['bg0', 'shape', { x: 150, y: 16, w: 126, h: 126, skin: 'card' }],
      ['bg1', 'shape', { x: 404, y: 16, w: 126, h: 126, skin: 'card' }],
      ['arrow', 'shape', { center: 'x', y: 56, w: 44, h: 44, skin: 'arrow' }],
      ['icon0', 'CommonCom/ItemIconCom', { x: 160, y: 26 }],
      ['icon1', 'CommonCom/ItemIconCom', { x: 414, y: 26 }],
      ['itemList', 'list', { x: 20, y: 200, w: 640, h: 120, ...rewardRow }],
      ['resetRewardTxt', 'text', { x: 20, y: 158, w: 640, h: 32, skin: 'heading', align: 'center' }],
    ],
  },
  xhh_talk: {
    size: [680, 130],
    opaque: false,
    children: [
      ['xhh_icon', 'loader', { x: 0, y: 0, w: 130, h: 130 }],
      ['bg', 'shape', { x: 140, y: 10, right: 0, bottom: 10, skin: 'bubble' }],
      ['content', 'rich', { x: 160, y: 24, w: 500, h: 82, skin: 'ink', valign: 'middle', wrap: true }],
    ],
  },

  /** A hero, the price of its return, and what that gives. */
  BackSide: {
    size: [640, 420],
    opaque: false,
    children: [
      ...fromAndTo,
      ['plus', 'shape', { center: 'x', y: 73, w: 44, h: 44, skin: 'plus' }],
      ['card1', 'PageGod/MaterialSlot', { x: 410, y: 8 }],
      ['bg', 'shape', { x: 0, y: 216, w: 640, h: 190, skin: 'well' }],
      ['title1', 'text', { x: 20, y: 228, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['items', 'list', { x: 30, y: 276, w: 580, h: 116, ...itemRow, align: 'center' }],
    ],
  },
  /** A hero, the one that it is to become, and what that takes. */
  ShiftSide: {
    size: [640, 420],
    opaque: false,
    children: [
      ...fromAndTo,
      ['arrow', 'loader', { center: 'x', y: 69, w: 52, h: 52, skin: 'arrow' }],
      ['card1', 'CommonCom/ItemIconCom', { x: 422, y: 42 }],
      ['titleBg2', 'shape', { x: 0, y: 200, w: 640, h: 220, skin: 'well' }],
      ['desc2', 'text', { x: 20, y: 206, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['items', 'list', { x: 30, y: 240, w: 580, h: 172, item: 'PageGod/MaterialSlot', flow: 'right', gap: 30, align: 'center' }],
    ],
  },
  GodBackPage: { size: [720, 1280], opaque: false, children: [...riteTab, ['back', 'PageGod/BackSide', { x: 40, y: 234 }]] },
  GodShiftPage: {
    size: [720, 1280],
    opaque: false,
    children: [...riteTab, ['shift', 'PageGod/ShiftSide', { x: 40, y: 234 }], ['effNodeTop', 'component', spot(0, 0)]],
  },
  GodShiftBackDlg: {
    size: [720, 830],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg3', 'loader', { x: 260, y: 270, w: 200, h: 200, alpha: 0.5 }],
      ['tabUI', 'CommonCom/TabUICom', { x: 40, y: 96, right: 40 }],
      ['desc', 'text', { x: 50, y: 170, w: 620, h: 90, ...note }],
      ['shift', 'PageGod/ShiftSide', { x: 40, y: 276 }],
      ['back', 'PageGod/BackSide', { x: 40, y: 276 }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
} as const;
