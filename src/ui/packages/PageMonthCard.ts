import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { rewardRow } from './places';

export const PageMonthCard = definePackage('PageMonthCard', 'sftwrn9h', {
  Main: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['left', 'PageMonthCard/CardCom', { x: 14, y: 130 }],
      ['right', 'PageMonthCard/CardCom', { x: 366, y: 130 }],
      ['tipIcon', 'shape', { x: 30, y: 1014, w: 32, h: 32, skin: 'tip' }],
      ['tipText', 'rich', { x: 72, y: 1010, w: 610, h: 90, skin: 'soft', wrap: true }],
    ],
  },
  /** A card with its daily diamonds. */
  CardCom: {
    size: [340, 860],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['bar', 'PageMonthCard/barCom', { x: 20, y: 560 }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 30, w: 270, h: 68 }],
      ['lab', 'PageMonthCard/labCom', { x: 20, y: 470 }],
      ['got', 'shape', { center: 'x', bottom: 30, w: 64, h: 64, skin: 'tick', visible: false }],
      ['desc_1', 'rich', { x: 20, y: 330, w: 300, h: 40, align: 'center' }],
      ['desc_2', 'rich', { x: 20, y: 376, w: 300, h: 40, align: 'center' }],
      ['desc_3', 'rich', { x: 20, y: 422, w: 300, h: 40, skin: 'gold', align: 'center' }],
    ],
    controllers: [['activation', 'none', 'active']],
  },
  barCom: {
    size: [300, 60],
    opaque: false,
    children: [
      ['n51', 'shape', { x: 0, y: 30, right: 0, h: 26, skin: 'track' }],
      ['n52', 'text', { x: 0, y: 0, w: 300, h: 28, skin: 'soft', align: 'center' }],
      ['bar', 'loader', { x: 3, y: 33, right: 3, h: 20, skin: 'bar' }],
      ['num', 'text', { x: 0, y: 30, w: 300, h: 26, skin: 'number', align: 'center' }],
    ],
  },
  labCom: {
    size: [300, 80],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n0', 'text', { x: 0, y: 4, w: 300, h: 72, skin: 'good', align: 'center', valign: 'middle', wrap: true }],
      ['n1', 'text', { x: 0, y: 4, w: 300, h: 36, align: 'center' }],
      ['n2', 'text', { x: 0, y: 40, w: 300, h: 36, align: 'center' }],
    ],
  },
  /** The subscription card. */
  RssMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'loader', { x: 20, y: 110, w: 680, h: 420, fit: 'cover', skin: 'card' }],
      ['n1', 'AppPreload/Button', { center: 'x', bottom: 250, w: 330, h: 72 }],
      ['n2', 'list', { x: 40, y: 560, w: 640, h: 130, ...rewardRow, gap: 12 }],
      ['n4', 'rich', { x: 40, y: 710, w: 640, h: 60, align: 'center', wrap: true }],
      ['n5', 'list', { x: 40, y: 780, w: 640, h: 210, item: 'CommonCom/TextLineCom', gap: 4 }],
      ['n6', 'AppPreload/Button', { x: 90, bottom: 150, w: 250, h: 62, skin: 'buttonBlue' }],
      ['n7', 'AppPreload/Button', { right: 90, bottom: 150, w: 250, h: 62, skin: 'buttonBlue' }],
      ['n9', 'text', { x: 40, bottom: 330, w: 640, h: 34, skin: 'gold', align: 'center' }],
    ],
    controllers: [['state', 'none', 'running']],
    gears: [{ on: 'state', page: 0, child: 'n9', set: { visible: false } }],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageMonthCard: typeof PageMonthCard;
  }
}
