/*
 * Describes a prize wheel page with eight cells, its score strip and log, and the dialogs for
 * buying tickets, viewing odds and showing the winnings. The positions of the cells are calculated
 * once, while this module loads, and from then on are plain numbers like the rest of the layout.
 * The disc and the arrow share one rectangle and one centred pivot, so they turn about the same
 * point. Pages of controllers switch what a button or the panel shows, and a parent can choose a
 * page for a child it places, as the second hunt button does.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, tab, titled } from './parts';
import { frame, leftButton, oneButton, redPoint, rightButton, spot } from './places';

/**
 * Makes a child turn and scale about its own centre; the disc, the arrow and each cell use it. In
 * the cell formula, 232 and 235 are the corner of a 76 by 70 cell centred in the 540 disc, since
 * 232 + 38 and 235 + 35 are both 270. The radius is 180 and the step an eighth of a turn: cell 0
 * gets (232, 55), cell 1 (359, 108), cell 2 (412, 235). Resizing WheelCell or Disc means changing
 * these offsets too.
 */
const middle = { pivot: [0.5, 0.5] } as const;
/**
 * One rectangle for disc and arrow, centred at x 90 + 270 = 360, the middle of the 720 wide panel,
 * and at y 460. Moving only one of the two would make the arrow turn about a point other than the
 * wheel's centre. The arrow lies over the whole disc, so it is made untouchable to leave presses
 * to the cells.
 */
const wheel = { x: 90, y: 190, w: 540, h: 540 } as const;
/** Cell 0 stands at the top, the others follow clockwise. */
const cell = (index: number) => ({
  x: Math.round(232 + 180 * Math.sin((index * Math.PI) / 4)),
  y: Math.round(235 - 180 * Math.cos((index * Math.PI) / 4)),
  ...middle,
});
/**
 * Two columns of 300 wide PreviewRows and the gap of 20 fill the 620 exactly, so neither the row
 * width nor the gap can grow alone. Six rows show at once: 6 * 28 + 5 * 6 = 198 of 200. The y is
 * left out because TanBaoPreview supplies it.
 */
const odds = { x: 50, w: 620, h: 200, item: 'PageTanBao/PreviewRow', flow: 'grid', columns: 2, gap: [20, 6] } as const;

/**
 * In WheelTabs the first red point overrides the shared right offset with 304, which puts it at
 * 600 - 304 = 296, the right edge of the first tab; the override must follow the spread. The log
 * list is 1280 - 986 - 154 = 140 high, four rows of 35, and lies 10 inside its backing picture on
 * each side. In RefreshButton the free label and the price occupy the same spot, so each page of
 * money hides the other one. The countdown and its picture are hidden while state is on page 0.
 */
export const PageTanBao = definePackage('PageTanBao', 'tanbao01', {
  /** The wheel of the treasure hunt. */
  TanBaoPanel: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['tab_bt', 'PageTanBao/WheelTabs', { x: 60, y: 106 }],
      ['n102', 'component', spot(9, 27)],
      ['disc', 'PageTanBao/Disc', { ...wheel, ...middle }],
      ['arrow', 'loader', { ...wheel, ...middle, touchable: false, visible: false }],
      ['treasure', 'PageTanBao/ScoreStrip', { x: 0, y: 672 }],
      ['btn_preview', 'PageTanBao/CornerButton', { x: 12, y: 184 }],
      ['btn_refresh', 'PageTanBao/RefreshButton', { right: 12, y: 184 }],
      ['img_mao', 'loader', { right: 118, y: 692, w: 28, h: 28 }],
      ['refreshTime', 'text', { right: 8, y: 690, w: 106, h: 32, skin: 'number', size: 20 }],
      ['btn_tanbao1', 'PageTanBao/HuntButton', { x: 70, y: 846 }],
      ['btn_tanbao15', 'PageTanBao/HuntButton', { right: 70, y: 846, pages: { many: 1 } }],
      ['n28', 'loader', { x: 40, y: 976, w: 640, bottom: 144, fit: 'stretch' }],
      ['ls_playergets', 'list', { x: 60, y: 986, w: 600, bottom: 154, item: 'PageTanBao/LogRow', virtual: true }],
      ['noPlayerTip', 'text', { x: 60, y: 1036, w: 600, h: 36, skin: 'soft', align: 'center' }],
      ['flag', 'CommonCom/TickButton', { x: 30, y: 690, visible: false }],
    ],
    controllers: [
      ['tab_type', 'ordinary', 'senior'],
      ['state', 'still', 'counting'],
    ],
    gears: [{ on: 'state', page: 0, child: ['img_mao', 'refreshTime'], set: { visible: false } }],
  },
  WheelTabs: {
    size: [600, 66],
    opaque: false,
    children: [
      ...alike('PageTanBao/WheelTab', ['n0', 'n1'], { x: 0, y: 0 }, [304, 0]),
      ['n8', 'shape', { ...redPoint, right: 304 }],
      ['n9', 'shape', redPoint],
    ],
  },
  WheelTab: tab([296, 66], ['chosen', 'no', 'yes']),
  Disc: {
    size: [540, 540],
    opaque: false,
    children: [
      ['bg', 'loader', { fill: true, touchable: false }],
      ['icon0', 'PageTanBao/WheelCell', cell(0)],
      ['icon1', 'PageTanBao/WheelCell', cell(1)],
      ['icon2', 'PageTanBao/WheelCell', cell(2)],
      ['icon3', 'PageTanBao/WheelCell', cell(3)],
      ['icon4', 'PageTanBao/WheelCell', cell(4)],
      ['icon5', 'PageTanBao/WheelCell', cell(5)],
      ['icon6', 'PageTanBao/WheelCell', cell(6)],
      ['icon7', 'PageTanBao/WheelCell', cell(7)],
    ],
  },
  WheelCell: {
    size: [76, 70],
    opaque: false,
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: -10, y: -13, scale: 0.9 }],
      ['n1', 'shape', { x: 6, y: 3, w: 64, h: 64, skin: 'tick', touchable: false, visible: false }],
      ['effect', 'component', spot(0, 0)],
    ],
  },
  CornerButton: {
    kind: 'button',
    size: [110, 98],
    children: [
      ['icon', 'shape', { x: 21, y: 0, w: 68, h: 68, skin: 'magnifier' }],
      ['title', 'text', { x: 0, y: 68, w: 110, h: 30, skin: 'iconName', align: 'center' }],
    ],
  },
  RefreshButton: {
    kind: 'button',
    size: [110, 106],
    children: [
      ['icon', 'shape', { x: 21, y: 0, w: 68, h: 68, skin: 'refresh' }],
      ['free', 'text', { x: 0, y: 68, w: 110, h: 30, skin: 'iconName', align: 'center' }],
      ['price', 'rich', { x: 0, y: 68, w: 110, h: 38, skin: 'number', align: 'center' }],
    ],
    controllers: [['money', 'free', 'price']],
    gears: [
      { on: 'money', page: 0, child: 'price', set: { visible: false } },
      { on: 'money', page: 1, child: 'free', set: { visible: false } },
    ],
  },
  HuntButton: {
    kind: 'button',
    size: [270, 116],
    children: [
      ['plate', 'shape', { x: 65, y: 0, w: 140, h: 38, skin: 'label' }],
      ['ticket', 'loader', { x: 88, y: 0, w: 38, h: 38 }],
      ['count', 'text', { x: 134, y: 0, w: 66, h: 38, skin: 'number' }],
      ['bg', 'shape', { x: 0, y: 44, w: 270, h: 72, skin: 'buttonBlue' }],
      ['title', 'text', { x: 0, y: 44, w: 270, h: 72, skin: 'buttonText', align: 'center' }],
    ],
    controllers: [['many', 'no', 'yes']],
    gears: [{ on: 'many', page: 1, child: 'bg', set: { skin: 'button' } }],
  },
  ScoreStrip: {
    size: [720, 170],
    opaque: false,
    children: [
      ['plate', 'shape', { x: 14, y: 62, w: 692, h: 104, skin: 'toast' }],
      ['caption', 'text', { x: 18, y: 76, w: 96, h: 30, skin: 'iconName', align: 'center' }],
      ['score', 'text', { x: 18, y: 106, w: 96, h: 40, skin: 'gold', align: 'center' }],
      ['track', 'shape', { x: 118, y: 104, w: 530, h: 18, skin: 'track' }],
      ['bar', 'shape', { x: 118, y: 104, w: 530, h: 18, skin: 'bar' }],
    ],
  },
  ScoreBox: {
    size: [72, 72],
    children: [
      ['guang', 'shape', { x: -24, y: -24, w: 120, h: 120, skin: 'glow', touchable: false }],
      ['icon', 'loader', { fill: true }],
      ['num', 'text', { x: 0, y: 70, w: 72, h: 28, skin: 'iconName', align: 'center' }],
    ],
  },
  LogRow: { size: [600, 35], children: [['text', 'rich', { fill: true, size: 22 }]] },
  TanBaoBuyDialog: {
    size: [720, 520],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n4', 'CommonCom/ItemIconCom', { center: 'x', y: 112 }],
      ['n5', 'rich', { x: 60, y: 226, w: 600, h: 40, align: 'center' }],
      ['count', 'CommonCom/CountSliderCom', { center: 'x', y: 310 }],
      ['n9', 'PageTanBao/BuyButton', oneButton],
    ],
  },
  BuyButton: {
    kind: 'button',
    size: [306, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['n2', 'rich', { fill: true, skin: 'buttonText', align: 'center', valign: 'middle' }],
    ],
  },
  TanBaoPreview: {
    size: [720, 720],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 30, y: 96, right: 30, bottom: 30, skin: 'well' }],
      ...alike('text', ['senior', 'ordinary'], { x: 50, y: 108, w: 620, h: 44, skin: 'heading', align: 'center' }),
      ...alike('list', ['ls_preview', 'ls_preview_1'], { ...odds, y: 158 }),
    ],
  },
  PreviewRow: {
    size: [300, 28],
    children: [
      ['name', 'rich', { x: 0, y: 0, w: 216, h: 28, size: 19 }],
      ['rate', 'text', { right: 0, y: 0, w: 82, h: 28, size: 19, align: 'right' }],
    ],
  },
  TanBaoReward: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 130 }],
      ['ls_item', 'list', { x: 26, y: 530, w: 668, h: 482, item: 'CommonCom/RewardIconCom', flow: 'grid', columns: 5, gap: 10, align: 'center' }],
      ['btn_ok', 'PageTanBao/RewardButton', { ...leftButton, bottom: 190 }],
      ['btn_more', 'AppPreload/Button', { ...rightButton, bottom: 190 }],
      ['closeTip', 'text', { x: 60, y: 1110, w: 600, h: 34, skin: 'soft', align: 'center' }],
    ],
  },
  RewardButton: { kind: 'button', size: [236, 66], children: titled('bg', 'title', 'buttonBlue') },
});

/**
 * Extends the Packages interface with this package at compile time and adds no code to the running
 * program.
 */
declare module '../../platform/kit/package' {
  // Merging requires the same interface name inside the same module, so a rename in the kit has to
  // be followed here, or a new, unrelated interface is declared.
  interface Packages {
    /**
     * Taking the type from the constant keeps the component names and their children in step with
     * the definition above, with no second description to maintain.
     */
    PageTanBao: typeof PageTanBao;
  }
}
