/*
 * Describes the pantheon page and its dialogs as data. Each component has a size and placed
 * children; a controller lists named pages, and a gear changes a child's properties while its
 * controller stands on the page with the given index, counted from zero. Components are joined by
 * paths of package and name: Pantheon holds PantheonDown, which holds the cells and two footers of
 * which each state hides one. Nothing here selects a page, so the code that shows a component has
 * to set its controllers. The talk bubbles are taken from D3 and listed here under this package's
 * name.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { D3 } from './D3';
import { across, dialogWell, frame, leftButton, oneButton, redPoint, rightButton, spot } from './places';

/**
 * Shared by the cost lists of ButtonCom, PantheonBreachDlg and PantheonUpLevelDlg, so a change
 * here reaches all three. It is spread after the position, which means that a key added here would
 * override an earlier one of the same name, while the dialogs put their own align after it and
 * keep it. A Cost is 200 wide, so two with the gap take 200 + 6 + 200 = 406 and fit the 410 of
 * ButtonCom. The const assertion keeps the literal types; without it flow would widen to string.
 */
const costRow = { item: 'PagePantheon/Cost', flow: 'right', gap: 6 } as const;

/**
 * Gears name pages by index, so reordering a controller's pages changes what they show. In Cell,
 * page 1 keeps the plus, 2 turns it into a clock, 3 and 4 into a lock, and 4 also dims the god;
 * page 0 hides the sign. Heights depend on each other: 1280 - 700 - 16 gives PantheonDown its 564,
 * and 564 - 88 gives the cells 476, clear of the 74-high footers. Five cells of 112 fill the
 * list's 560 exactly, leaving no room for a gap between columns. D3.components is read while this
 * module loads, so D3 must be ready by then.
 */
export const PagePantheon = definePackage('PagePantheon', 'v0am2d5r', {
  /** Five gods on their places, and who gives them strength. */
  Pantheon: {
    size: [720, 1280],
    opaque: false,
    children: [
      // As high as the highest stage: the gods have fixed places, so their pedestals don't grow with the page.
      ['bg', 'loader', { x: 0, y: 0, w: 720, h: 1680, fit: 'cover', endless: true, skin: 'page' }],
      ['godModel', 'component', { x: 0, y: 0, w: 1, h: 1 }],
      ['level0', 'PagePantheon/Place', { x: 4, y: 556 }],
      ['level1', 'PagePantheon/Place', { x: 132, y: 578 }],
      ['level2', 'PagePantheon/Place', { x: 292, y: 598 }],
      ['level3', 'PagePantheon/Place', { x: 465, y: 578 }],
      ['level4', 'PagePantheon/Place', { x: 606, y: 556 }],
      ['leftTalk', 'PagePantheon/PlayerTalk', { x: 20, y: 200, visible: false }],
      ['rightTalk', 'PagePantheon/PlayerTalkRight', { x: 440, y: 200, visible: false }],
      ['cellNum', 'PagePantheon/cellNum', { x: 20, y: 110 }],
      ['line', 'shape', { ...across, y: 698, h: 2, skin: 'goldLine' }],
      ['down', 'PagePantheon/PantheonDown', { x: 0, y: 700, bottom: 16 }],
      ['progress', 'PagePantheon/Progress', { x: 6, y: 634 }],
    ],
    controllers: [['type', 'plain', 'resonance']],
    gears: [{ on: 'type', page: 0, child: 'progress', set: { visible: false } }],
  },
  /** A god's level, below his model. */
  Place: {
    size: [110, 34],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['level', 'text', { fill: true, skin: 'number', align: 'center' }],
      ['fireLevel', 'text', { x: 30, y: 0, w: 80, h: 34, skin: 'number', align: 'center' }],
      ['fire', 'PagePantheon/FireMark', { x: 0, y: 1 }],
    ],
    controllers: [['c1', 'plain', 'fire']],
    gears: [
      { on: 'c1', page: 0, child: ['fireLevel', 'fire'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'level', set: { visible: false } },
    ],
  },
  FireMark: { size: [32, 32], children: [['icon', 'loader', { fill: true, skin: 'bare' }]] },
  cellNum: {
    size: [190, 48],
    children: [
      ['numBg', 'shape', { fill: true, skin: 'toast' }],
      ['numPlus', 'shape', { right: 8, y: 8, w: 32, h: 32, skin: 'plus' }],
      ['people', 'shape', { x: 10, y: 8, w: 32, h: 32, skin: 'person' }],
      ['numTxt', 'text', { x: 48, y: 0, w: 100, h: 48, skin: 'number' }],
    ],
  },
  Progress: {
    size: [708, 56],
    opaque: false,
    children: [
      ['bg1', 'shape', { x: 0, y: 18, right: 0, h: 42, skin: 'toast' }],
      ['bg2', 'shape', { x: 139, y: 26, w: 430, h: 26, skin: 'track' }],
      ['fg', 'loader', { x: 142, y: 29, w: 424, h: 20, skin: 'bar' }],
      ['curLv', 'text', { x: 570, y: 26, w: 72, h: 26, skin: 'number', align: 'right' }],
      ['maxLv', 'text', { x: 642, y: 26, w: 62, h: 26, skin: 'number' }],
      ['title', 'text', { x: 6, y: 24, w: 130, h: 30, skin: 'soft', align: 'center' }],
      ['num', 'text', { x: 142, y: 26, w: 424, h: 26, skin: 'number', align: 'center' }],
      // With the effect's offset, this is the height of the bar.
      ['effectPos', 'component', spot(26, 97)],
    ],
  },
  PantheonDown: {
    size: [720, 564],
    children: [
      ['cells', 'PagePantheon/PantheonCellCom', { x: 0, y: 0, bottom: 88 }],
      ['active', 'PagePantheon/Activation', { x: 0, bottom: 8 }],
      ['buttonCom', 'PagePantheon/ButtonCom', { x: 0, bottom: 8 }],
    ],
    controllers: [['type', 'open', 'active']],
    gears: [
      { on: 'type', page: 0, child: 'buttonCom', set: { visible: false } },
      { on: 'type', page: 1, child: 'active', set: { visible: false } },
    ],
  },
  Activation: {
    size: [720, 74],
    opaque: false,
    children: [
      ['about', 'text', { x: 24, y: 0, w: 400, h: 74, skin: 'soft', valign: 'middle', wrap: true }],
      ['activate', 'AppPreload/Button', { right: 24, y: 4, w: 250, h: 66 }],
    ],
  },
  ButtonCom: {
    size: [720, 74],
    opaque: false,
    children: [
      ['costs', 'list', { x: 24, y: 17, w: 410, h: 40, ...costRow }],
      ['resonate', 'AppPreload/Button', { right: 24, y: 4, w: 250, h: 66 }],
    ],
  },
  Cost: {
    size: [200, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36 }],
      ['txt', 'rich', { x: 42, y: 0, w: 158, h: 40, valign: 'middle' }],
    ],
  },
  PantheonCellCom: {
    size: [720, 476],
    children: [
      ['fireGods', 'list', { x: 584, y: 12, w: 118, bottom: 0, item: 'PagePantheon/Cell', gap: 4 }],
      ['godCardsList', 'list', { x: 10, y: 12, w: 560, bottom: 0, item: 'PagePantheon/Cell', columns: 5, gap: [0, 4], virtual: true }],
      ['fireMark', 'shape', { x: 566, y: 4, w: 30, h: 30, skin: 'fire', touchable: false }],
    ],
  },
  Cell: {
    size: [112, 114],
    children: [
      ['god', 'CommonCom/ItemIconCom', { x: 3, y: 4, touchable: false }],
      ['sign', 'shape', { center: 'both', w: 44, h: 44, skin: 'plus' }],
      ['time', 'text', { x: 0, bottom: 8, w: 112, h: 24, skin: 'number', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['state', 'god', 'free', 'cooling', 'next', 'locked']],
    gears: [
      { on: 'state', page: 0, child: 'sign', set: { visible: false } },
      { on: 'state', page: 2, child: 'sign', set: { skin: 'clock' } },
      { on: 'state', page: [3, 4], child: 'sign', set: { skin: 'lock' } },
      { on: 'state', page: 4, child: ['god', 'sign'], set: { alpha: 0.45 } },
    ],
  },
  AddGodDialog: {
    size: [720, 900],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', dialogWell],
      ['gods', 'list', { x: 63, y: 110, right: 55, bottom: 134, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16, virtual: true }],
      ['empty', 'text', { x: 100, y: 360, w: 520, h: 140, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  GodUpLevel: {
    size: [720, 540],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', dialogWell],
      ['god', 'CommonCom/ItemIconCom', { center: 'x', y: 120 }],
      ['lastLv', 'text', { x: 150, y: 250, w: 170, h: 50, skin: 'heading', align: 'right' }],
      ['arrow', 'shape', { center: 'x', y: 257, w: 36, h: 36, skin: 'arrow' }],
      ['curLv', 'text', { right: 150, y: 250, w: 170, h: 50, skin: 'heading' }],
      ['decs', 'text', { x: 60, y: 320, w: 600, h: 70, skin: 'soft', align: 'center', wrap: true }],
      ['cancel', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
    ],
  },
  AttrRow: {
    size: [560, 64],
    children: [
      ['icon', 'loader', { x: 20, y: 8, w: 60, h: 60, skin: 'bare' }],
      ['attrName', 'text', { x: 84, y: 12, w: 190, h: 40, skin: 'name' }],
      ['curNum', 'text', { x: 280, y: 12, w: 80, h: 40, skin: 'heading', align: 'right' }],
      ['arrow', 'shape', { x: 384, y: 16, w: 32, h: 32, skin: 'arrow' }],
      ['nextNum', 'text', { x: 440, y: 12, w: 80, h: 40, skin: 'good', size: 28 }],
    ],
  },
  fgCom: { size: [106, 106], children: [['god', 'CommonCom/ItemIconCom', { fill: true }]] },
  PantheonBreachDlg: {
    size: [720, 440],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['titleBg2', 'shape', dialogWell],
      ['button', 'AppPreload/Button', oneButton],
      ['attrList', 'list', { x: 80, y: 130, w: 560, h: 70, item: 'PagePantheon/AttrRow' }],
      ['costs', 'list', { x: 60, y: 246, w: 600, h: 40, ...costRow, align: 'center' }],
    ],
  },
  PantheonUpLevelDlg: {
    size: [720, 460],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['titleBg2', 'shape', dialogWell],
      ['arrow', 'shape', { center: 'x', y: 146, w: 44, h: 44, skin: 'arrow' }],
      ['xing', 'shape', { center: 'x', y: 200, w: 40, h: 40, skin: 'star' }],
      ['sure', 'AppPreload/Button', oneButton],
      ['costs', 'list', { x: 60, y: 270, w: 600, h: 40, ...costRow, align: 'center' }],
      ['curLv', 'text', { x: 110, y: 130, w: 180, h: 70, skin: 'big', align: 'center' }],
      ['nextLv', 'text', { right: 110, y: 130, w: 180, h: 70, skin: 'big', align: 'center' }],
    ],
  },
  RemoveGodDialog: {
    size: [720, 560],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n41', 'shape', dialogWell],
      ['arrow', 'shape', { center: 'x', y: 166, w: 44, h: 44, skin: 'arrow' }],
      ['cancel', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
      ['god0', 'CommonCom/ItemIconCom', { x: 170, y: 130 }],
      ['god1', 'CommonCom/ItemIconCom', { right: 170, y: 130 }],
      ['decs', 'rich', { x: 60, y: 290, w: 600, h: 110, align: 'center', valign: 'middle', wrap: true }],
      ['arrowTxt', 'text', { center: 'x', y: 216, w: 140, h: 30, skin: 'soft', align: 'center' }],
    ],
  },
  PlayerTalk: D3.components.PlayerTalk,
  PlayerTalkRight: D3.components.PlayerTalkRight,
});

/**
 * This extends the kit's module instead of declaring a new one, which works because the file has
 * imports and is therefore a module itself. The path has to resolve to the same module as the
 * import of definePackage above; if the kit moves, both must change together.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, so each package file can add its own entry without a
  // central list to edit. A key may be repeated only with the identical type; two packages that
  // claimed one key with different types would fail the type check.
  interface Packages {
    /**
     * The type is taken from the constant itself, so renaming a component or child above changes
     * the registered type with no second list to maintain. The entry exists only for the type
     * checker: the definition itself is there at run time only once this module has been loaded.
     */
    PagePantheon: typeof PagePantheon;
  }
}
