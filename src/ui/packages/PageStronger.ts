/*
 * Lays out, purely as data, a tabbed window over rows for ways, resources and troops, and passes
 * it to definePackage under one package name. Components refer to each other by
 * 'Package/Component' strings, so renaming one means changing each string that mentions it. The
 * window holds a list and a troop panel. The resource and troop rows carry a nested content
 * component below their header. The bare imports run the modules of the shared packages before
 * this one is defined, and names such as 'AppPreload/Button' point into them.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { frame, itemRow } from './places';

/**
 * Way and Resource both spread these after their header, so the icon and name sit on top of it.
 * Neither takes touches, which leaves those on a Resource row to its touchable header. The icon
 * ends at 20 + 84 = 104, 16 short of the texts at 120. The const assertion keeps each entry a
 * tuple of literals instead of a widened array.
 */
const head = [
  ['icon', 'loader', { x: 20, y: 18, w: 84, h: 84, touchable: false }],
  ['name', 'text', { x: 120, y: 10, w: 360, h: 36, skin: 'name', touchable: false }],
] as const;
/**
 * The centred pivot lets the arrow be turned without leaving its place. In a 76 high Troop row it
 * is centred vertically, 24 + 28 + 24; the 120 high Resource row uses the same offset from the
 * top.
 */
const arrow = ['n5', 'shape', { right: 24, y: 24, w: 28, h: 28, skin: 'arrow', pivot: [0.5, 0.5], touchable: false }] as const;

/**
 * In Window the list is 720 - 36 - 36 = 648 wide, the width of Way, Resource and Troop, so these
 * sizes change together. It ends at 866, and the troop panel starts at 1160 - 32 - 246 = 882. The
 * content of Resource and Troop begins exactly at the row's declared height, 120 and 76, so that
 * height covers the header alone and an opened row needs more room. In Score a full bar is 272
 * wide, 2 inside the track at either end; a partial fill is a share of 272, not of 276.
 */
export const PageStronger = definePackage('PageStronger', 'stronger', {
  Window: {
    size: [720, 1160],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', { x: 36, y: 10, w: 68, h: 68 }],
      ...alike('PageStronger/Tab', ['n2', 'n3', 'n4', 'n5'], { x: 36, y: 94 }, [164, 0]),
      ['n8', 'list', { x: 36, y: 206, right: 36, h: 660, item: 'PageStronger/Way', gap: 8 }],
      ['n7', 'PageStronger/TroopPanel', { x: 36, bottom: 32 }],
    ],
    controllers: [['page', 'ways', 'resources', 'troops']],
  },
  Tab: {
    kind: 'button',
    size: [156, 100],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { center: 'x', y: 6, w: 54, h: 54 }],
      ['title', 'text', { x: 4, y: 62, right: 4, h: 32, skin: 'name', size: 19, align: 'center' }],
    ],
    controllers: [['state', 'off', 'on']],
    gears: [{ on: 'state', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  Score: {
    size: [360, 30],
    children: [
      ['label', 'text', { x: 0, y: 0, w: 80, h: 30, skin: 'soft' }],
      ['track', 'shape', { x: 84, y: 3, w: 276, h: 24, skin: 'track' }],
      ['bar', 'shape', { x: 86, y: 5, w: 272, h: 20, skin: 'bar' }],
      ['numbers', 'text', { x: 84, y: 0, w: 276, h: 30, skin: 'number', align: 'center' }],
    ],
  },
  Way: {
    size: [648, 124],
    children: [
      ['header', 'shape', { fill: true, skin: 'row' }],
      ['frame', 'loader', { x: 14, y: 12, w: 96, h: 96 }],
      ...head,
      ['about', 'text', { x: 120, y: 45, w: 390, h: 36, skin: 'soft', size: 18 }],
      ['score', 'PageStronger/Score', { x: 120, y: 82 }],
      ['go', 'AppPreload/Button', { right: 14, y: 32, w: 116 }],
    ],
  },
  Resource: {
    size: [648, 120],
    children: [
      ['header', 'shape', { x: 0, y: 0, right: 0, h: 120, skin: 'row', touchable: true }],
      ...head,
      ['about', 'text', { x: 120, y: 50, w: 460, h: 56, skin: 'soft', wrap: true, touchable: false }],
      arrow,
      ['content', 'PageStronger/Sources', { x: 0, y: 120 }],
    ],
  },
  Sources: { size: [648, 98], children: [['body', 'list', { x: 30, y: 0, w: 618, h: 98, item: 'PageStronger/Source', gap: 4 }]] },
  Source: {
    size: [618, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['icon', 'loader', { x: 16, y: 14, w: 68, h: 68 }],
      ['name', 'text', { x: 100, y: 12, w: 370, h: 34, skin: 'name' }],
      ['about', 'text', { x: 100, y: 47, w: 380, h: 36, skin: 'soft', size: 18 }],
      ['go', 'AppPreload/Button', { right: 14, y: 17, w: 116 }],
    ],
  },
  Troop: {
    size: [648, 76],
    children: [
      ['header', 'shape', { x: 0, y: 0, right: 0, h: 76, skin: 'row', touchable: true }],
      ['name', 'text', { x: 24, y: 0, w: 540, h: 76, skin: 'heading', touchable: false }],
      arrow,
      ['content', 'PageStronger/TroopContent', { x: 0, y: 76 }],
    ],
  },
  TroopContent: { size: [648, 250], children: [['body', 'PageStronger/TroopBody', { x: 0, y: 0 }]] },
  TroopBody: {
    size: [648, 250],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['gods', 'list', { ...itemRow, x: 14, y: 14, w: 620, h: 116, align: 'center' }],
      ['coreLabel', 'text', { x: 20, y: 138, w: 110, h: 30, skin: 'soft' }],
      ['core', 'text', { x: 136, y: 138, w: 496, h: 30, color: '#ffd97a' }],
      ['aboutLabel', 'text', { x: 20, y: 176, w: 110, h: 30, skin: 'soft' }],
      ['about', 'text', { x: 136, y: 180, w: 496, h: 60, size: 18, wrap: true }],
    ],
  },
  TroopPanel: {
    size: [648, 246],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['title', 'text', { x: 18, y: 10, w: 240, h: 36, skin: 'heading' }],
      ['n4', 'text', { x: 260, y: 10, right: 18, h: 36, align: 'right' }],
      ['n3', 'list', { ...itemRow, x: 14, y: 60, w: 620, h: 120, align: 'center' }],
      ['n7', 'PageStronger/Score', { center: 'x', y: 196 }],
    ],
  },
});

/**
 * Merges this package's exact type into the shared Packages interface. It exists for the compiler
 * alone and leaves nothing at run time. The path has to resolve to the same module as the import
 * at the top, or the entry lands in another interface.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageStronger: typeof PageStronger;
  }
}
