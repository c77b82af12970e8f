/*
 * Describes dialogs, floating messages, backgrounds and common buttons as plain data. A view has a
 * size and a list of children, each with its name, its kind or another view as "package/view", and
 * its place. Controllers name the pages a view can be on; gears tell what a child changes on a
 * page, and transitions move children over time. Most dialogs are built alike: `DialogDiCom` comes
 * first as the frame, then a well or lines, then texts and `Button`s. Places shared by several
 * dialogs come from `./places`, so a change there moves them all.
 */
import { definePackage } from '../../platform/kit/package';
import { dialogWell, frame, leftButton, oneButton, rightButton } from './places';

/**
 * One description used for both `moveTag` and `opTag`, so a change here alters both. The icon and
 * the title each fill the whole 120 by 34, with the title after the icon so that it lies on top.
 * `as const` keeps words such as 'label' and 'loader' as literal types; without it they would
 * widen to string, and the pairs in `children` to loose arrays.
 */
const tag = {
  kind: 'label',
  size: [120, 34],
  children: [
    ['icon', 'loader', { fill: true, skin: 'label' }],
    ['title', 'text', { fill: true, size: 18, align: 'center' }],
  ],
} as const;

/**
 * Gears name pages by number, counted from 0 in the controller's list. For `Button`, color 1 is
 * blue, 3 and 5 are grey and 4 is red; 0 and 2 have no gear and keep the gold skin, so a new color
 * belongs at the end. Times are in milliseconds: `RiseTextTip` rises 40 in 180, rests until 2400,
 * then leaves by 2940. In `CharMoveSelectWind` the marks stand 4 outside the `CharCom`s: 66 is 70
 * - 4 and 278 is 270 + 8, so they must follow when that view changes its size or place.
 */
export const AppPreload = definePackage('AppPreload', '0blj7ssa', {
  AlertOKDialog2: {
    size: [720, 460],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n41', 'shape', dialogWell],
      ['numBg', 'loader', { center: 'x', bottom: 134, w: 300, h: 48, skin: 'label' }],
      ['QX', 'AppPreload/Button', leftButton],
      ['QD', 'AppPreload/Button', rightButton],
      ['icon', 'loader', { x: 300, bottom: 138, w: 40, h: 40 }],
      ['contentTxt', 'rich', { x: 60, y: 104, w: 600, bottom: 190, size: 26, align: 'center', valign: 'middle', wrap: true }],
      ['curTxt', 'text', { x: 216, bottom: 144, w: 130, h: 28, size: 20 }],
      ['curNum', 'text', { x: 402, bottom: 144, w: 100, h: 28, size: 20, color: '#ffd97a' }],
    ],
  },
  NameAuthenDialog: {
    size: [720, 620],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 50, y: 92, right: 50, h: 200, skin: 'well' }],
      ['n2', 'shape', { x: 50, y: 312, right: 50, h: 2, skin: 'line' }],
      ['n3', 'shape', { x: 50, y: 472, right: 50, h: 2, skin: 'line' }],
      ['n4', 'AppPreload/inputCom', { x: 90, y: 328, w: 540 }],
      ['n5', 'AppPreload/inputCom', { x: 90, y: 400, w: 540 }],
      ['n6', 'AppPreload/Button', { center: 'x', bottom: 40, w: 300, h: 66 }],
      ['n7', 'rich', { x: 70, y: 108, w: 580, h: 170, wrap: true }],
    ],
  },
  inputCom: {
    size: [540, 58],
    children: [
      ['n0', 'shape', { fill: true, skin: 'input' }],
      ['n1', 'input', { x: 20, y: 4, right: 20, bottom: 4, size: 24 }],
    ],
  },
  AlertOKDialog4: {
    size: [720, 480],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['line', 'shape', dialogWell],
      ['sure', 'AppPreload/Button', rightButton],
      ['cancel', 'AppPreload/Button', leftButton],
      ['contentTxt', 'rich', { x: 60, y: 104, w: 600, bottom: 134, size: 26, valign: 'middle', wrap: true }],
    ],
  },
  /** Shows a player's transfer code. */
  CharMoveCodeWind: {
    size: [720, 860],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 50, y: 92, w: 620, h: 300, fit: 'cover', skin: 'well' }],
      ['n2', 'AppPreload/Button', { center: 'x', bottom: 40, w: 300, h: 66 }],
      ['n3', 'text', { x: 60, y: 404, w: 600, h: 34, skin: 'heading', align: 'center' }],
      ['n4', 'rich', { x: 60, y: 446, w: 600, h: 140, wrap: true }],
      ['n5', 'text', { x: 60, y: 600, w: 600, h: 30, skin: 'soft', align: 'center' }],
      ['n6', 'rich', { x: 60, y: 712, w: 600, h: 28, align: 'center' }], // link
      ['n7', 'shape', { center: 'x', y: 636, w: 420, h: 66, skin: 'input' }],
      ['n8', 'text', { center: 'x', y: 636, w: 420, h: 66, skin: 'big', align: 'center' }], // code
    ],
  },
  moveTag: tag,
  RiseTextTipBg: {
    size: [600, 56],
    children: [
      ['tipsBg1', 'loader', { fill: true, skin: 'toast' }],
      ['tipsBg2', 'loader', { fill: true, skin: 'toast', visible: false }],
    ],
  },
  CardFrameCom: {
    size: [300, 96],
    opaque: false,
    children: [
      ['bg', 'loader', { fill: true, skin: 'card' }],
      ['frame1', 'loader', { x: 0, y: 0, w: 60, bottom: 0 }],
      ['frame2', 'loader', { right: 0, y: 0, w: 60, h: 96 }],
      ['title', 'text', { fill: true, skin: 'name', align: 'center' }],
    ],
  },
  RiseTextTipChild: {
    size: [720, 44],
    opaque: false,
    children: [
      ['tipsBg1', 'loader', { x: 60, y: 0, right: 60, bottom: 0, skin: 'toast' }],
      ['Text', 'rich', { x: 84, y: 0, right: 84, bottom: 0, size: 24, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  /** Takes a transfer code from another game. */
  CharMoveWindow: {
    size: [720, 620],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 50, y: 92, right: 50, h: 230, skin: 'well' }],
      ['n2', 'shape', { x: 90, y: 390, w: 540, h: 66, skin: 'input' }],
      ['n3', 'rich', { x: 70, y: 108, w: 580, h: 200, wrap: true }],
      ['n4', 'rich', { x: 70, y: 336, w: 580, h: 30, align: 'center' }], // link
      ['n5', 'input', { x: 110, y: 394, w: 500, h: 58, size: 26 }],
      ['n6', 'text', { x: 110, y: 394, w: 500, h: 58, skin: 'soft', touchable: false }], // hint
      ['n7', 'AppPreload/Button', { center: 'x', bottom: 40, w: 300, h: 66 }],
      ['n8', 'shape', { x: 50, y: 476, right: 50, h: 2, skin: 'line' }],
    ],
  },
  /** Lets the player choose which of two roles stays. */
  CharMoveSelectWind: {
    size: [720, 720],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 50, y: 92, right: 50, h: 120, skin: 'well' }],
      ['n2', 'AppPreload/CharCom', { x: 70, y: 264 }],
      ['n3', 'AppPreload/CharCom', { x: 380, y: 264 }],
      ['n4', 'shape', { x: 66, y: 260, w: 278, h: 208, skin: 'selected' }],
      ['n5', 'shape', { x: 376, y: 260, w: 278, h: 208, skin: 'selected', visible: false }],
      ['n6', 'AppPreload/Button', { center: 'x', bottom: 40, w: 300, h: 66 }],
      ['n7', 'rich', { x: 70, y: 104, w: 580, h: 100, wrap: true }],
      ['n8', 'text', { x: 60, y: 222, w: 600, h: 30, skin: 'heading', align: 'center' }],
      ['n9', 'text', { x: 60, y: 480, w: 600, h: 28, skin: 'bad', align: 'center' }],
      ['n10', 'text', { x: 60, y: 512, w: 600, h: 28, skin: 'bad', align: 'center' }], // server of the one who goes
      ['n11', 'rich', { x: 60, y: 556, w: 600, h: 28, align: 'center' }], // link
    ],
    controllers: [['select', '0', '1']],
    gears: [
      { on: 'select', page: 1, child: 'n4', set: { visible: false } },
      { on: 'select', page: 1, child: 'n5', set: { visible: true } },
    ],
  },
  CharCom: {
    size: [270, 200],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'loader', { center: 'x', y: 16, w: 96, h: 96, skin: 'portrait' }],
      ['n2', 'text', { x: 10, y: 118, right: 10, h: 30, align: 'center', color: '#ffd97a' }], // level
      ['n3', 'text', { x: 10, y: 150, right: 10, h: 34, skin: 'name', align: 'center' }],
      ['person', 'shape', { center: 'x', y: 32, w: 64, h: 64, skin: 'person' }],
    ],
    controllers: [['select', '0', '1']],
    gears: [{ on: 'select', page: 1, child: 'n0', set: { skin: 'rowOwn' } }],
  },
  WhiteWindow: {
    size: [720, 1280],
    children: [['n0', 'shape', { fill: true, skin: 'white', alpha: 0 }]],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'n0', alpha: [0, 1], ms: 260, ease: 'quadOut' },
            { at: 400, child: 'n0', alpha: [1, 0], ms: 400 },
          ],
        },
      ],
    ],
  },
  /** The frame that dialogs stand in. */
  DialogDiCom: {
    size: [700, 480],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['line0', 'shape', { x: 40, y: 42, w: 120, h: 3, skin: 'goldLine' }],
      ['line1', 'shape', { right: 92, y: 42, w: 68, h: 3, skin: 'goldLine' }],
      ['bg1', 'shape', { center: 'x', y: 14, w: 360, h: 58, skin: 'plate' }],
      ['line', 'shape', { x: 24, y: 82, right: 24, h: 2, skin: 'line' }],
      ['closeBtn', 'button', { right: 16, y: 14, w: 56, h: 56, skin: 'close', text: '×' }],
      ['title', 'text', { center: 'x', y: 18, w: 324, h: 50, skin: 'title', align: 'center' }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 1, child: 'bg1', set: { visible: false } }],
  },
  CloseBig: { kind: 'button', size: [64, 64], children: [['icon', 'loader', { fill: true, skin: 'cross' }]] },
  /** The floating message. */
  RiseTextTip: {
    size: [720, 44],
    opaque: false,
    children: [['n0', 'AppPreload/RiseTextTipChild', { x: 0, y: 0 }]],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'n0', y: [40, 0], alpha: [0, 1], ms: 180, ease: 'quadOut' },
            { at: 2400, child: 'n0', y: [0, -60], alpha: [1, 0], ms: 540, ease: 'quadIn' },
          ],
          labels: { alpha: 2400 },
        },
      ],
    ],
  },
  DialogTopCom: { size: [700, 84], children: [['n0', 'shape', { fill: true, skin: 'plate' }]] },
  DialogMask: {
    size: [720, 1280],
    children: [
      ['mask', 'loader', { fill: true, skin: 'shade' }],
      ['bg', 'loader', { fill: true }],
    ],
  },
  /** Stands behind pages. */
  Windows: {
    size: [720, 1280],
    children: [
      ['mask', 'loader', { fill: true, skin: 'page' }],
      ['bg01', 'loader', { fill: true, fit: 'cover', skin: 'page', group: 'BgCom' }],
      ['bg02', 'loader', { fill: true, fit: 'cover', group: 'BgCom' }],
      ['BgCom', 'group', { x: 0, y: 0 }],
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['bg_activity', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
    ],
  },
  TxtNode: {
    size: [300, 30],
    children: [
      ['n0', 'text', { x: 0, y: 0, w: 150, h: 30, skin: 'soft' }],
      ['n1', 'text', { x: 150, y: 0, w: 150, h: 30 }],
    ],
  },
  AlertOKDialog: {
    size: [720, 460],
    children: [
      ['n43', 'AppPreload/DialogDiCom', frame],
      ['n41', 'shape', dialogWell],
      ['contentTxt', 'rich', { x: 60, y: 104, w: 600, bottom: 134, size: 26, align: 'center', valign: 'middle', wrap: true }],
      ['QD', 'AppPreload/Button', oneButton],
    ],
  },
  ConfirmDialog: {
    size: [720, 480],
    children: [
      ['n43', 'AppPreload/DialogDiCom', frame],
      ['n41', 'shape', dialogWell],
      ['n0', 'shape', { x: 40, bottom: 122, right: 40, h: 56, skin: 'label', visible: false }],
      ['QX', 'AppPreload/Button', leftButton],
      ['QD', 'AppPreload/Button', rightButton],
      ['contentTxt', 'rich', { x: 60, y: 110, w: 600, bottom: 140, size: 26, align: 'center', valign: 'middle', wrap: true }],
      ['tip', 'rich', { x: 60, bottom: 122, w: 600, h: 56, skin: 'soft', align: 'center', visible: false }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 1, child: ['n0', 'tip'], set: { visible: true } }],
  },
  /** The common button: colours are gold, blue, grey and red. */
  Button: {
    kind: 'button',
    size: [200, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'text', { x: 14, y: 4, right: 14, bottom: 4, skin: 'buttonText', align: 'center' }],
      ['n1', 'text', { x: 14, y: 4, right: 14, bottom: 4, skin: 'buttonText', align: 'center' }],
      ['rp', 'shape', { right: -6, y: -6, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['color', 'gold', 'blue', 'gold2', 'grey', 'red', 'disabled'],
      ['type', 'short', 'long'],
    ],
    gears: [
      { on: 'color', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'color', page: [3, 5], child: 'bg', set: { skin: 'buttonGrey' } },
      { on: 'color', page: 4, child: 'bg', set: { skin: 'buttonRed' } },
      { on: 'type', page: 0, child: 'n1', set: { visible: false } },
      { on: 'type', page: 1, child: 'title', set: { visible: false } },
    ],
  },
  YellowButton: {
    kind: 'button',
    size: [200, 62],
    children: [
      ['icon', 'loader', { fill: true, skin: 'button' }],
      ['title', 'text', { x: 14, y: 0, right: 14, bottom: 0, skin: 'buttonText', align: 'center' }],
    ],
  },
  AlertOKDialog3: {
    size: [720, 480],
    children: [
      ['n43', 'AppPreload/DialogDiCom', frame],
      ['n41', 'shape', dialogWell],
      ['contentTxt', 'rich', { x: 60, y: 104, w: 600, bottom: 196, size: 26, align: 'center', valign: 'middle', wrap: true }],
      ['tip', 'rich', { x: 60, bottom: 130, w: 600, h: 50, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['QD', 'AppPreload/Button', oneButton],
    ],
  },
  WidgetLine: {
    size: [600, 4],
    children: [
      ['n0', 'shape', { x: 0, y: 1, right: 0, h: 2, skin: 'line' }],
      ['n1', 'shape', { center: 'x', y: 0, w: 80, h: 4, skin: 'goldLine' }],
    ],
  },
  opTag: tag,
});

/**
 * Adds to the types of the module that `definePackage` comes from and does nothing at run time.
 * The path must lead to the same module as the import at the top. Because the file has imports and
 * exports, this extends that module's types instead of declaring a new one.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, so each package can add its own entry from its own file.
  // Under another name this would be a separate interface, and the entry would be missing from
  // `Packages`.
  interface Packages {
    /**
     * The type is taken from the constant itself, so a view that is added, renamed or removed
     * above changes here by itself. The key is written by hand and has to match the name given to
     * `definePackage` and the part before the slash in child kinds such as 'AppPreload/Button'.
     */
    AppPreload: typeof AppPreload;
  }
}
