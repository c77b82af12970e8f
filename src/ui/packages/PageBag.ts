import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { titled } from './parts';
import { dialogWell, frame, leftButton, rightButton } from './places';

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
      ['empty', 'rich', { x: 24, y: 112, w: 360, skin: 'name', size: 24, wrap: true }],
    ],
    controllers: [['c1', 'plain', 'equipment', 'artifacts', 'arms']],
    gears: [
      { on: 'c1', page: [0, 2, 3], child: 'sellButton', set: { visible: false } },
      { on: 'c1', page: [0, 1, 3], child: ['sellButton2', 'godArtifactButton'], set: { visible: false } },
      { on: 'c1', page: [0, 1, 2], child: 'godArmBtn', set: { visible: false } },
    ],
  },
  /** An item, and how many of it the player uses, sells or buys. */
  ItemCountDlg: {
    size: [720, 700],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', dialogWell],
      ['item', 'CommonCom/ItemIconCom', { x: 66, y: 122 }],
      ['name', 'rich', { x: 194, y: 124, w: 450, h: 38, skin: 'name' }],
      ['held', 'rich', { x: 194, y: 166, w: 450, h: 30, skin: 'soft' }],
      ['rule', 'rich', { x: 194, y: 200, w: 450, h: 30, size: 20 }],
      ['about', 'rich', { x: 66, y: 252, w: 588, h: 120, size: 22, wrap: true }],
      ['count', 'CommonCom/CountSliderCom', { center: 'x', y: 426 }],
      ['cost', 'CommonCom/IconItem3', { x: 280, y: 510 }],
      ['left', 'AppPreload/Button', leftButton],
      ['right', 'AppPreload/Button', rightButton],
    ],
    controllers: [['buttons', 'both', 'right']],
    gears: [
      { on: 'buttons', page: 1, child: 'left', set: { visible: false } },
      { on: 'buttons', page: 1, child: 'right', set: { x: 242 } },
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
