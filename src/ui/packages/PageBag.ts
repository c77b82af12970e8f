/*
 * Declares the bag page, its dialog for selling in bulk and a two-coloured button as view data.
 * The bag's c1 controller follows the kind of goods on show and decides which action buttons
 * remain under the grid. The colour of BagButton hangs on a separate controller, also called c1,
 * that belongs to each button.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { titled } from './parts';
import { dialogWell, frame, oneButton } from './places';

/**
 * The Bag gears hide buttons where they don't belong: page 0 leaves none, 1 leaves sellButton, 2
 * leaves sellButton2 and godArtifactButton, and 3 leaves godArmBtn. Because the buttons are
 * visible by default and share the same corners, a page added to c1 must be listed in all three
 * gears, or they would overlap. The buttons come after Items in the list since they stand over its
 * lower rows: the grid runs down to 336 + 912 = 1248, while the buttons begin at 1280 - 74 - 62 =
 * 1144.
 */
export const PageBag = definePackage('PageBag', 'bg5n8xte', {
  Bag: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['HeadBg', 'loader', { x: 0, y: 92, w: 720, h: 150, fit: 'cover', skin: 'well' }],
      ['tabUI', 'CommonCom/TabUICom', { x: 14, y: 250, right: 14 }],
      ['well', 'shape', { x: 12, y: 322, right: 12, bottom: 24, skin: 'well' }],
      ['Items', 'list', { x: 24, y: 336, w: 672, h: 912, item: 'CommonCom/ItemIconCom', columns: 6, gap: [7, 12], virtual: true }],
      ['numTxt', 'rich', { x: 24, y: 200, w: 300, h: 34, skin: 'name' }],
      ['sellButton', 'AppPreload/Button', { right: 24, bottom: 74, w: 236, h: 62 }],
      ['sellButton2', 'PageBag/BagButton', { right: 24, bottom: 74 }],
      ['godArtifactButton', 'PageBag/BagButton', { x: 24, bottom: 74 }],
      ['godArmBtn', 'AppPreload/Button', { x: 24, bottom: 74, w: 250, h: 62, skin: 'buttonBlue' }],
      ['empty', 'rich', { x: 60, y: 600, w: 600, skin: 'name', size: 24, align: 'center', wrap: true, touchable: false }],
    ],
    controllers: [['c1', 'plain', 'equipment', 'artifacts', 'arms']],
    gears: [
      { on: 'c1', page: [0, 2, 3], child: 'sellButton', set: { visible: false } },
      { on: 'c1', page: [0, 1, 3], child: ['sellButton2', 'godArtifactButton'], set: { visible: false } },
      { on: 'c1', page: [0, 1, 2], child: 'godArmBtn', set: { visible: false } },
    ],
  },
  BatchSell: {
    size: [720, 760],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', dialogWell],
      ['tip', 'text', { x: 60, y: 108, w: 600, h: 36, align: 'center' }],
      ['qualities', 'list', { x: 60, y: 152, w: 600, h: 52, item: 'CommonCom/TickCom', flow: 'right' }],
      ['sold', 'list', { x: 60, y: 220, w: 600, bottom: 190, item: 'CommonCom/ItemIconCom', columns: 5, gap: [17, 12], virtual: true }],
      ['gain', 'CommonCom/IconItem3', { x: 300, bottom: 136 }],
      ['sell', 'AppPreload/Button', oneButton],
    ],
  },
  /** Gold or blue. */
  BagButton: {
    kind: 'button',
    size: [250, 62],
    children: titled('bg', 'title'),
    controllers: [['c1', 'gold', 'blue']],
    gears: [{ on: 'c1', page: 1, child: 'bg', set: { skin: 'buttonBlue' } }],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageBag: typeof PageBag;
  }
}
