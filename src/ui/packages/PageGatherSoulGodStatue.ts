/*
 * Lays out a page on which heroes are joined, and a dialog that lists many such joinings at once.
 * From top to bottom the page holds a picture with details of the chosen card on both sides, two
 * buttons, a row of one material slot and three more behind a plus, a tab bar and a grid of cards.
 * The dialog repeats the idea in rows, where three icons lead by an arrow to a fourth that stands
 * apart on the right. The slots belong to PageGod, so that package is loaded here along with
 * AppPreload and CommonCom.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageGod';
import { alike } from './parts';
import { frame, oneButton, spot } from './places';

/**
 * The card grid is measured to the pixel: the list is 720 - 27 - 27 = 666 wide, and five cards of
 * 130 with four gaps of 4 need 650 + 16 = 666. A wider card or gap needs smaller margins or fewer
 * columns. The buttons end at y 578, just above the panel that starts at 590 and covers the last
 * 22 of the picture, which reaches 612. In DcmpItem the tick gou starts hidden and page 1 of c1
 * shows it; it is 40 wide at right 18 over a box of 44 at right 16, so both have one middle.
 */
export const PageGatherSoulGodStatue = definePackage('PageGatherSoulGodStatue', 'l3qk0r5a', {
  GatherSoulGodStatue: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { x: 0, y: 92, w: 720, h: 520, fit: 'cover' }],
      ['bg2', 'component', spot(0, 0)],
      ['top', 'PageGatherSoulGodStatue/StatueTop', { x: 0, y: 104, touchable: false }],
      ['panel', 'shape', { x: -6, y: 590, right: -6, bottom: -30, skin: 'panel' }],
      ['Bg2', 'loader', { x: 0, y: 600, w: 720, bottom: 0, fit: 'cover', alpha: 0.1, touchable: false }],
      ['godItem1', 'PageGod/MaterialSlot', { x: 24, y: 608 }],
      ['plus', 'shape', { x: 160, y: 650, w: 30, h: 30, skin: 'plus' }],
      ...alike('PageGod/MaterialSlot', ['godItem2', 'godItem3', 'godItem4'], { x: 196, y: 608 }, [134, 0]),
      ['btnHeCheng', 'AppPreload/Button', { right: 20, y: 514, w: 200, h: 64 }],
      ['oneKeyDcmp', 'AppPreload/Button', { x: 20, y: 514, w: 200, h: 64, skin: 'buttonBlue' }],
      ['tabUI', 'CommonCom/TabUICom', { x: 30, y: 790, right: 30 }],
      [
        'godCardsList',
        'list',
        { x: 27, y: 864, right: 27, bottom: 10, item: 'PageGatherSoulGodStatue/GatherSoulCardItem', columns: 5, gap: [4, 16], virtual: true },
      ],
      ['noText', 'text', { x: 60, y: 960, w: 600, h: 60, skin: 'soft', align: 'center' }],
    ],
  },
  /** Who the chosen card is, on both sides of its figure. */
  StatueTop: {
    size: [720, 200],
    opaque: false,
    children: [
      ['left', 'shape', { x: 14, y: 0, w: 240, h: 180, skin: 'label' }],
      ['right', 'shape', { x: 486, y: 0, w: 220, h: 128, skin: 'label' }],
      ['element', 'loader', { x: 24, y: 10, w: 36, h: 36 }],
      ['labelName', 'text', { x: 66, y: 10, w: 180, h: 36, skin: 'heading' }],
      ['rarity', 'CommonCom/GodRarity', { x: 26, y: 52 }],
      ['labelLevel', 'text', { x: 26, y: 84, w: 200, h: 28, skin: 'name' }],
      ['labelDesc', 'text', { x: 26, y: 116, w: 220, h: 56, size: 18, wrap: true }],
      ...alike('text', ['labelAttr1Pre', 'labelAttr2Pre', 'labelAttr3Pre'], { x: 498, y: 10, w: 104, h: 34, skin: 'soft' }, [0, 36]),
      ...alike('text', ['labelAttr1', 'labelAttr2', 'labelAttr3'], { x: 604, y: 10, w: 92, h: 34, skin: 'name', align: 'right' }, [0, 36]),
    ],
  },
  GatherSoulCardItem: {
    size: [130, 164],
    children: [
      ['cardItem', 'CommonCom/ItemIconCom', { center: 'x', y: 4 }],
      ['track', 'shape', { x: 12, y: 114, w: 106, h: 24, skin: 'track' }],
      ['progress', 'shape', { x: 14, y: 116, w: 102, h: 20, skin: 'barBlue', alpha: 0.35 }],
      ['labelCount', 'rich', { x: 12, y: 114, w: 106, h: 24, skin: 'number', align: 'center' }],
      ['name', 'rich', { x: 0, y: 140, w: 130, h: 24, size: 17, align: 'center' }],
    ],
  },
  /** Heroes that come together to one. */
  DcmpItem: {
    size: [660, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['godItem1', 'CommonCom/ItemIconCom', { right: 80, y: 12 }],
      ...alike('CommonCom/ItemIconCom', ['godItem2', 'godItem3', 'godItem4'], { x: 16, y: 12 }, [116, 0]),
      ['gouDi', 'shape', { right: 16, center: 'y', w: 44, h: 44, skin: 'check' }],
      ['gou', 'shape', { right: 18, center: 'y', w: 40, h: 40, skin: 'tick', visible: false }],
      ['equal', 'shape', { x: 400, center: 'y', w: 44, h: 44, skin: 'arrow' }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 1, child: 'gou', set: { visible: true } }],
  },
  OneKeyDcmpDlg: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 30, y: 100, right: 30, bottom: 156, item: 'PageGatherSoulGodStatue/DcmpItem', gap: 10, virtual: true }],
      ['usedUp', 'text', { x: 40, right: 40, bottom: 112, h: 34, skin: 'soft', align: 'center' }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
});

/**
 * Makes the package known to the type of the shared registry by declaration merging, with no
 * effect at run time.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Taken from the constant by typeof, so that the components are listed once, in the
     * definition, and cannot drift from this type.
     */
    PageGatherSoulGodStatue: typeof PageGatherSoulGodStatue;
  }
}
