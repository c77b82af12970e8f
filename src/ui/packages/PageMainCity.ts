import { definePackage } from '../../platform/kit/package';
import './Z_effec_pkg';
import { alike } from './parts';
import { spot } from './places';

export const PageMainCity = definePackage('PageMainCity', 'w527cink', {
  /** The town scrolls up and down behind the main page. */
  PortraitCityMain: {
    size: [720, 1280],
    scroll: 'down',
    children: [['n0', 'PageMainCity/DragObj', { x: 0, y: 0 }]],
  },
  /** Of two pictures of the land one fades into the other, so the sky lies below them all. */
  DragObj: {
    size: [720, 1920],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'sky' }],
      ['n7', 'loader', { fill: true, fit: 'cover' }],
      ['n1', 'loader', { center: 'x', y: 0, w: 2500, h: 1920, fit: 'cover', pivot: [0.5, 0] }],
      ['n8', 'loader', { center: 'x', y: 0, w: 2500, h: 1920, fit: 'cover', pivot: [0.5, 0] }],
      ['n2', 'list', { x: 0, y: 120, w: 720, h: 300, item: 'PageMainCity/Cloud_Back', flow: 'right', virtual: true, touchable: false }],
      ['effNode', 'component', spot(360, 400)],
      ['n3', 'PageMainCity/BuildObj', { x: 0, y: 0, pivot: [0.5, 0] }],
      ['n4', 'loader', { x: 0, y: 0, w: 720, h: 1920, skin: 'bare', touchable: false }],
      ['n5', 'loader', { x: 0, y: 0, w: 720, h: 1920, skin: 'bare', touchable: false }],
      ['n6', 'PageMainCity/effect_bird', { x: -200, y: 0, touchable: false }],
    ],
  },
  /** Three birds. */
  effect_bird: {
    size: [200, 160],
    opaque: false,
    children: [
      ['n0', 'Z_effec_pkg/MyMovieClip', { x: 60, y: 0, w: 66, h: 66 }],
      ['n1', 'Z_effec_pkg/MyMovieClip', { x: 0, y: 60, w: 66, h: 66 }],
      ['n2', 'Z_effec_pkg/MyMovieClip', { x: 130, y: 76, w: 66, h: 66 }],
    ],
  },
  Cloud_Back: { size: [900, 300], opaque: false, children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'bare' }]] },
  /**
   * The buildings. The layer grows to 1.4 about the middle of its upper edge while the player scrolls up, so the
   * upper row stands closer together. The farther ones come last: their name plates take the taps, and not the sky above
   * the next building.
   */
  BuildObj: {
    size: [720, 1920],
    opaque: false,
    children: [
      ['n1', 'loader', { x: 0, y: 0, w: 720, h: 1920, fit: 'cover', skin: 'bare', touchable: false }],
      ['n12', 'PageMainCity/BuildName', { x: 250, y: 1560 }],
      ['n7', 'PageMainCity/BuildName', { x: 96, y: 1400 }],
      ['n13', 'PageMainCity/BuildName', { x: 404, y: 1400 }],
      ['n14', 'PageMainCity/BuildName', { x: 250, y: 1220, scale: 1.1 }],
      ['n10', 'PageMainCity/BuildName', { x: 96, y: 1090 }],
      ['n11', 'PageMainCity/BuildName', { x: 404, y: 1090 }],
      ['n15', 'PageMainCity/BuildName', { x: 250, y: 960 }],
      ['n9', 'PageMainCity/BuildName', { x: 404, y: 870 }],
      ['n8', 'PageMainCity/BuildName', { x: 100, y: 850 }],
      ['top', 'PageMainCity/TopObj', { x: 0, y: 0 }],
    ],
  },
  /** With the town scrolled to its top, all of it stands between the head bar and the icons above the footer. */
  TopObj: {
    size: [720, 860],
    opaque: false,
    children: [
      ['n7', 'PageMainCity/BuildName', { x: 282, y: 596 }],
      ['n6', 'PageMainCity/BuildName', { x: 88, y: 596 }],
      ['n5', 'PageMainCity/BuildName', { x: 250, y: 400 }],
      ['n2', 'PageMainCity/BuildName', { x: 154, y: 240 }],
      ['n3', 'PageMainCity/BuildName', { x: 348, y: 240 }],
      ['n4', 'PageMainCity/BuildName', { x: 250, y: 90 }],
    ],
  },
  /** A building with its name plate and the films that belong to some of them. */
  BuildName: {
    size: [220, 210],
    children: [
      ['n0', 'component', { x: 0, y: 0, w: 220, h: 210 }],
      ['n23', 'Z_effec_pkg/MyMovieClip', { x: 82, y: -30, w: 56, h: 56, alpha: 0.35, touchable: false }],
      ['n9', 'component', spot(110, 90)],
      ...alike('loader', ['n1', 'n2', 'n3'], { x: 10, y: 0, w: 200, h: 170, skin: 'bare' }),
      ['n11', 'loader', { x: 10, y: 0, w: 140, h: 119, scale: 10 / 7, skin: 'bare' }], // its light shines at 70, 70
      ['n10', 'loader', { x: 10, y: 0, w: 200, h: 170, skin: 'bare' }],
      ['n4', 'PageMainCity/NameObj', { x: 25, y: 160 }],
      ['n5', 'component', spot(110, 90)],
      ['n22', 'Z_effec_pkg/MyMovieClip', { x: 192, y: 116, w: 24, h: 24, touchable: false }],
      ['n6', 'component', spot(110, 90)],
      ['n21', 'Z_effec_pkg/MyMovieClip', { x: 8, y: 108, w: 18, h: 18, touchable: false }],
      ['n7', 'component', spot(110, 90)],
      ['n24', 'Z_effec_pkg/MyMovieClip', { x: 40, y: -14, w: 40, h: 40, alpha: 0.25, touchable: false }],
      ['n8', 'component', spot(110, 90)],
      ['n27', 'Z_effec_pkg/MyMovieClip', { x: 148, y: 8, w: 16, h: 16, touchable: false }],
      ['n17', 'Z_effec_pkg/MyMovieClip', { x: 132, y: -24, w: 48, h: 48, alpha: 0.3, touchable: false }],
      ['n19', 'Z_effec_pkg/MyMovieClip', { x: 22, y: 36, w: 24, h: 24, touchable: false }],
      ['n20', 'Z_effec_pkg/MyMovieClip', { x: 176, y: 52, w: 20, h: 20, touchable: false }],
      ['n29', 'Z_effec_pkg/MyMovieClip', { x: 62, y: 4, w: 20, h: 20, touchable: false }],
    ],
    controllers: [
      ['name', '0', '1'],
      ['dir', '0', '1'],
    ],
    transitions: [
      ['t0', { steps: [{ child: 'n1', alpha: [1, 0.6], ms: 300 }] }],
      ['t1', { steps: [{ child: 'n1', alpha: [0.6, 1], ms: 300 }] }],
    ],
  },
  /** Stands before a building that isn't open yet. */
  LockSign: {
    size: [124, 42],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['lock', 'shape', { x: 12, y: 7, w: 28, h: 28, skin: 'lock' }],
      ['level', 'text', { x: 42, y: 0, w: 74, h: 42, skin: 'name', size: 18, align: 'center' }],
    ],
  },
  NameObj: {
    size: [170, 44],
    children: [
      ['n0', 'loader', { fill: true, fit: 'stretch', skin: 'toast' }],
      ['n5', 'PageMainCity/gvgCom', { center: 'x', y: -90, pivot: [0.5, 1], visible: false }],
      ['n1', 'shape', { x: 148, y: -8, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['n2', 'shape', { x: -8, y: 6, w: 30, h: 30, skin: 'lock', visible: false }],
      ['n3', 'text', { x: 12, y: 2, w: 146, h: 40, skin: 'name', align: 'center' }],
      ['n4', 'text', { x: 148, y: -7, size: 15, bold: true }],
    ],
    controllers: [
      ['name', '0', '1'],
      ['dir', '0', '1'],
    ],
  },
  /** The guild war: its last champion and how long the period lasts. */
  gvgCom: {
    size: [240, 86],
    children: [
      ['n4', 'shape', { fill: true, skin: 'toast' }],
      ['n0', 'loader', { x: 11, y: 30, w: 48, h: 48, skin: 'crown' }],
      ['winner', 'shape', { x: 14, y: -3, w: 42, h: 42, skin: 'crown' }],
      ['n1', 'shape', { x: 68, y: 35, right: 12, h: 1, skin: 'line' }],
      ['n2', 'text', { x: 70, y: 4, w: 162, h: 30, skin: 'name' }],
      ['n3', 'rich', { x: 70, y: 39, w: 162, size: 18 }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageMainCity: typeof PageMainCity;
  }
}
