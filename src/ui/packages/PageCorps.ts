/*
 * Lays out a corps page and two dialogs, one for using items and one that shows attributes after a
 * rise in level. The main page puts a fixed front, 720 wide, in the middle of a background that
 * repeats in strips, so a wider screen shows more land and the front keeps its shape. On the
 * front, the present state stands on the left and the next on the right, and two controllers hide
 * what no longer applies. Soldiers are not part of the layout; it holds an empty node for them and
 * hidden shadows at set places.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame, oneButton, spot } from './places';

/** Lies under the feet of a soldier. */
const shadow = (x: number, y: number) => ({ x: x - 44, y: y - 12, w: 88, h: 26, skin: 'groundShadow', visible: false }) as const;
/**
 * Leaves out x, which each of the two lists adds for itself: 44 and 408, as far apart as the wells
 * behind them at 24 and 388. The height holds four rows of 36 with gaps of 2, which make 150 of
 * the 152.
 */
const bonusList = { y: 796, w: 280, h: 152, item: 'PageCorps/Bonus', gap: 2, touchable: false } as const;

/**
 * The controllers of Front are independent, so code has to set both. Page 1 of "max" hides the
 * right side with its arrow; page 1 of "fullLv" swaps the bar n3 and the line n4 for the text
 * "full", which lies where the bar was. A shadow is given by its middle: shadow(602, 435) becomes
 * a shape at 558, 423, and it stays hidden until shown. In CorpsUseItem, n6 lies over ItemBox and
 * not in it: its x of 186 is the box's 40 plus the 146 where the box's own texts begin.
 */
export const PageCorps = definePackage('PageCorps', 'qerai36v', {
  /** As wide as the screen, with the front in its middle. */
  CorpsMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'list', { fill: true, item: 'PageCorps/BG', flow: 'right', virtual: true, touchable: false }],
      ['front', 'PageCorps/Front', { center: 'x', y: 0, bottom: 0 }],
    ],
  },
  /** The soldiers have fixed places on the stage; the shadows lie to suit them. */
  Front: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n20', 'shape', shadow(602, 435)],
      ['n21', 'shape', shadow(507, 392)],
      ['n22', 'shape', shadow(455, 466)],
      ['n23', 'shape', shadow(405, 367)],
      ['n24', 'shape', shadow(348, 435)],
      ['n25', 'shape', shadow(295, 495)],
      ['n26', 'shape', shadow(300, 340)],
      ['n27', 'shape', shadow(244, 405)],
      ['n28', 'shape', shadow(185, 474)],
      ['n29', 'shape', shadow(115, 545)],
      ['n1', 'component', spot(0, 0)],
      ['n2', 'shape', { x: 0, y: 590, w: 720, bottom: 0, skin: 'panel' }],
      ['wellNow', 'shape', { x: 24, y: 744, w: 308, h: 212, skin: 'well' }],
      ['wellNext', 'shape', { x: 388, y: 744, w: 308, h: 212, skin: 'well' }],
      ['n10', 'shape', { x: 342, y: 832, w: 36, h: 36, skin: 'arrow' }],
      ['n3', 'PageCorps/ExpBar', { x: 150, y: 682 }],
      ['n5', 'list', { x: 44, ...bonusList }],
      ['n6', 'list', { x: 408, ...bonusList }],
      ['n7', 'list', { x: 18, y: 1012, w: 684, h: 138, item: 'PageCorps/Goods', flow: 'right', gap: 8, align: 'center' }],
      ['n8', 'text', { center: 'x', y: 608, w: 400, h: 52, skin: 'title', align: 'center' }],
      ['n9', 'text', { x: 34, y: 676, w: 108, h: 44, skin: 'heading' }],
      ['n12', 'text', { x: 44, y: 752, w: 160, h: 38, skin: 'soft' }],
      ['n11', 'text', { x: 212, y: 752, w: 100, h: 38, skin: 'number', align: 'right' }],
      ['n14', 'text', { x: 408, y: 752, w: 160, h: 38, skin: 'soft' }],
      ['n13', 'text', { x: 576, y: 752, w: 100, h: 38, skin: 'number', align: 'right' }],
      ['n4', 'rich', { x: 30, y: 966, w: 660, h: 38, align: 'center', valign: 'middle' }],
      ['full', 'text', { x: 150, y: 676, w: 420, h: 44, skin: 'gold', align: 'center' }],
    ],
    controllers: [
      ['max', 'no', 'yes'],
      ['fullLv', 'no', 'yes'],
    ],
    gears: [
      { on: 'max', page: 1, child: ['wellNext', 'n6', 'n10', 'n13', 'n14'], set: { visible: false } },
      { on: 'fullLv', page: 0, child: 'full', set: { visible: false } },
      { on: 'fullLv', page: 1, child: ['n3', 'n4'], set: { visible: false } },
    ],
  },
  ExpBar: {
    kind: 'progress',
    size: [540, 32],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'loader', { x: 2, y: 2, right: 2, h: 28, skin: 'barGreen' }],
      ['count', 'text', { fill: true, skin: 'iconName', align: 'center' }],
    ],
  },
  Bonus: {
    size: [280, 36],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 32, h: 32 }],
      ['value', 'rich', { x: 44, y: 0, w: 230, h: 36, valign: 'middle' }],
    ],
  },
  Goods: {
    size: [106, 138],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 0, y: 0, touchable: false }],
      ['count', 'text', { x: 0, y: 108, w: 106, h: 30, skin: 'number', align: 'center' }],
    ],
  },
  CorpsUseItem: {
    size: [720, 560],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'PageCorps/ItemBox', { x: 40, y: 100 }],
      ['n3', 'CommonCom/CountSliderCom', { center: 'x', y: 320 }],
      ['n4', 'AppPreload/Button', oneButton],
      ['n5', 'rich', { x: 60, y: 396, w: 600, h: 40, skin: 'good', align: 'center', valign: 'middle' }],
      ['n6', 'rich', { x: 186, y: 196, w: 470, h: 34, skin: 'soft', valign: 'middle' }],
    ],
  },
  ItemBox: {
    size: [640, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['icon', 'CommonCom/ItemIconCom', { x: 22, y: 22 }],
      ['name', 'text', { x: 146, y: 18, w: 470, h: 40, skin: 'name' }],
      ['worth', 'rich', { x: 146, y: 60, w: 470, h: 34, valign: 'middle' }],
    ],
  },
  /** A strip of the corps' land. */
  BG: { size: [720, 1280], children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'sky' }]] },
  CorpsLvUp: {
    size: [720, 640],
    children: [
      ['n0', 'shape', { x: 10, y: 160, right: 10, bottom: 50, skin: 'panel' }],
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
      ['n3', 'shape', { x: 36, y: 228, right: 36, bottom: 78, skin: 'well' }],
      ['n4', 'list', { x: 48, y: 240, w: 624, h: 310, item: 'PageCorps/corpsAttrItem', gap: 8, touchable: false }],
      ['n6', 'text', { x: 60, bottom: 0, w: 600, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
  corpsAttrItem: {
    size: [624, 46],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'shape', { x: 400, y: 10, w: 26, h: 26, skin: 'arrow' }],
      ['n2', 'rich', { x: 18, y: 0, w: 240, h: 46, skin: 'soft', valign: 'middle' }],
      ['n3', 'text', { x: 260, y: 0, w: 120, h: 46, align: 'right' }],
      ['n4', 'text', { x: 446, y: 0, w: 160, h: 46, skin: 'good' }],
    ],
  },
});

/**
 * Extends the kit's module for the type checker. Since the block is erased, the package itself
 * exists at run time only once this file has been imported.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * A second entry under the same key with another type would be a compile error, so package
     * names have to be unique across the program.
     */
    PageCorps: typeof PageCorps;
  }
}
