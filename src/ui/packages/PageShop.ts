/*
 * Describes the shop page, its goods cell and its two dialogs as plain data, and hands the whole
 * to definePackage once, when the module loads. Components refer to one another by
 * 'Package/Component' strings: a list names the component that draws its items, and a child names
 * the component it is built from. States that change the look are controllers, and gears turn a
 * controller's page into property changes on named children. Prices, texts and reactions to clicks
 * are not set here. The bare imports run AppPreload and CommonCom first, because their components
 * are used as children.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { dialogWell, frame, leftButton, rightButton } from './places';

/**
 * Sizes here depend on one another. In Shop, listBuy is 720 - 18 - 18 = 684 wide, just what three
 * GoodsCell of 220 and two gaps of 12 take (660 + 24), so a wider cell or gap no longer fits three
 * columns. Gears pick a page by its index, counted from 0 in the order of the names: for buy, page
 * 1 is soldOut, and for purse, page 1 is short, so reordering the names changes what shows. In
 * TermButton, red lies at y 78 because price_1 starts at 60 and is 36 high, which puts its middle
 * at 60 + 18.
 */
export const PageShop = definePackage('PageShop', 'jvjy96hf', {
  Shop: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { x: 0, y: 92, w: 720, h: 190, fit: 'cover', skin: 'well' }],
      ['tab', 'CommonCom/TabCom', { x: 0, y: 290 }],
      ['listBuy', 'list', { x: 18, y: 364, right: 18, bottom: 200, item: 'PageShop/GoodsCell', columns: 3, gap: 12, virtual: true }],
      ['freshBg', 'shape', { x: 18, right: 18, bottom: 126, h: 190, skin: 'well', visible: false }],
      ['clock', 'shape', { x: 290, bottom: 226, w: 34, h: 34, skin: 'clock' }],
      ['freshBt', 'PageShop/FreshButton', { center: 'x', bottom: 150 }],
      ['FreshText', 'rich', { x: 40, right: 40, bottom: 266, h: 30, skin: 'soft', align: 'center' }],
      ['time', 'text', { x: 332, bottom: 228, w: 240, h: 30, color: '#ffd97a' }],
      ['refreshGold', 'CommonCom/IconItem3', { right: 40, bottom: 160 }],
    ],
  },
  FreshButton: {
    kind: 'button',
    size: [280, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n2', 'rich', { fill: true, skin: 'buttonText', align: 'center' }],
    ],
  },
  /** One thing on offer. */
  GoodsCell: {
    size: [220, 258],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 48 }],
      ['nameBg', 'shape', { x: 8, y: 10, right: 8, h: 32, skin: 'label' }], // some names are dark
      ['Name', 'rich', { x: 8, y: 10, right: 8, h: 32, skin: 'name', align: 'center' }],
      ['iconCheap', 'loader', { x: -6, y: 40, w: 74, h: 52, fit: 'stretch', skin: 'badge' }],
      ['n14', 'text', { x: -6, y: 40, w: 74, h: 52, size: 18, bold: true, align: 'center', valign: 'middle', wrap: true }], // discount
      ['priceBg', 'shape', { x: 14, bottom: 14, right: 14, h: 50, skin: 'button' }],
      ['CostKind', 'loader', { x: 30, bottom: 20, w: 38, h: 38 }],
      ['Price', 'text', { x: 74, bottom: 14, w: 124, h: 50, skin: 'buttonText' }],
      ['sellOut', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['lockTip', 'text', { x: 12, y: 160, right: 12, h: 34, size: 18, bold: true, align: 'center', valign: 'middle', wrap: true }],
      ['n15', 'shape', { center: 'x', y: 42, w: 118, h: 118, skin: 'glow', touchable: false, visible: false }],
    ],
    controllers: [
      ['buy', 'open', 'soldOut'],
      ['purse', 'enough', 'short'],
    ],
    gears: [
      { on: 'buy', page: 1, child: 'sellOut', set: { visible: true } },
      { on: 'purse', page: 1, child: 'priceBg', set: { skin: 'buttonGrey' } },
      { on: 'purse', page: 1, child: 'Price', set: { color: '#8e1020' } },
    ],
    transitions: [['flash', { steps: [{ child: 'n15', alpha: [1, 0], ms: 600 }] }]],
  },
  TermButton: {
    size: [640, 112],
    children: [
      ['card', 'shape', { fill: true, skin: 'card' }],
      ['bt', 'shape', { right: 16, y: 19, w: 196, h: 74, skin: 'button' }],
      ['sp_1', 'loader', { x: 104, y: 62, w: 32, h: 32 }],
      ['sp_2', 'loader', { right: 154, y: 34, w: 44, h: 44 }],
      ['day', 'text', { x: 104, y: 14, w: 310, h: 42, skin: 'heading', size: 24 }],
      ['sell', 'shape', { x: 8, y: 20, w: 84, h: 72, skin: 'badge' }],
      ['price_1', 'text', { x: 142, y: 60, w: 70, h: 36, skin: 'soft' }],
      ['price_2', 'text', { right: 26, y: 19, w: 122, h: 74, skin: 'buttonText', size: 28 }],
      ['red', 'shape', { x: 138, y: 78, w: 60, h: 2, skin: 'barRed' }], // crosses the old price out
      ['saved', 'text', { x: 8, y: 20, w: 84, h: 72, size: 22, bold: true, align: 'center' }],
    ],
  },
  ShopChoose: {
    size: [720, 760],
    children: [
      ['content', 'AppPreload/DialogDiCom', frame],
      ['iconBg', 'shape', { x: 40, y: 100, right: 40, h: 160, skin: 'well' }],
      ['Item', 'CommonCom/ItemIconCom', { x: 60, y: 127 }],
      ['list', 'list', { x: 40, y: 280, w: 640, bottom: 36, item: 'PageShop/TermButton', gap: 14 }],
      ['title', 'text', { center: 'x', y: 18, w: 340, h: 50, skin: 'title', align: 'center' }],
      ['name', 'rich', { x: 186, y: 116, w: 470, h: 36, skin: 'name' }],
      ['desp', 'rich', { x: 186, y: 152, w: 470, h: 100, size: 18, wrap: true }],
    ],
  },
  refresh: {
    size: [720, 440],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['n20', 'shape', dialogWell],
      ['sureBtn', 'AppPreload/Button', rightButton],
      ['QX', 'AppPreload/Button', leftButton],
      ['freeFresh', 'rich', { x: 60, y: 110, w: 600, h: 190, size: 24, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
});

/**
 * Extends the kit's own module rather than declaring a new one, which works because this file has
 * imports and so is a module itself. The path has to lead to the same module as the definePackage
 * import; if the kit moves, change both.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, so this adds an entry to Packages and leaves those of other
  // pages in place.
  interface Packages {
    /**
     * The key repeats the name passed to definePackage, and nothing in this block ties the two
     * together, so rename both, along with the 'PageShop/...' strings in the lists and children.
     * The type is taken from the constant, so a component added there needs no second entry here.
     */
    PageShop: typeof PageShop;
  }
}
