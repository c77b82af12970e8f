/*
 * Describes two card windows as plain data: a pair of equal cards above a tip line, and a
 * subscription window with a list of terms. Components nest by package and component path, so Main
 * places CardCom, which in turn places barCom and labCom, and the buttons come from AppPreload.
 * What changes with state goes through controllers, whose pages the gears use to hide children.
 * Renaming a component or child therefore means changing the paths and gears that name it as well.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { headButton, itemRow, unseen } from './places';

/**
 * Main fills its width exactly: two cards of 340 with a gap of 12 make 692, so a new card width
 * must also move the right card from x 352. In CardCom the button and labCom share one place, both
 * centred 74 above the lower edge (40 + 68 / 2 and 34 + 80 / 2); the activation gears hide lab on
 * page 0 and the button on page 1, so the two don't cover each other. In barCom the 294 by 26
 * picture leaves a rim of 3 on each side of the track.
 */
export const PageMonthCard = definePackage('PageMonthCard', 'sftwrn9h', {
  Main: {
    size: [692, 920],
    children: [
      ['left', 'PageMonthCard/CardCom', { x: 0, y: 0 }],
      ['right', 'PageMonthCard/CardCom', { x: 352, y: 0 }],
      ['tipBack', 'shape', { x: 0, y: 792, w: 692, h: 90, skin: 'row' }],
      ['tipIcon', 'shape', { x: 18, y: 821, w: 32, h: 32, skin: 'tip' }],
      ['tipText', 'rich', { x: 64, y: 792, w: 612, h: 90, valign: 'middle', wrap: true }],
    ],
  },
  /** A card with its daily diamonds. */
  CardCom: {
    size: [340, 780],
    children: [
      ['back', 'shape', { fill: true, skin: 'row' }],
      ['bg', 'loader', { x: 40, y: 40, w: 260, h: 260 }],
      ['bar', 'PageMonthCard/barCom', { x: 20, y: 600 }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 40, w: 270, h: 68 }],
      ['lab', 'PageMonthCard/labCom', { x: 20, bottom: 34 }],
      ['got', 'shape', unseen],
      ['desc_1', 'rich', { x: 20, y: 330, w: 300, h: 70, skin: 'heading', align: 'center', wrap: true }],
      ['desc_2', 'rich', { x: 20, y: 410, w: 300, h: 70, align: 'center', wrap: true }],
      ['desc_3', 'rich', { x: 20, y: 520, w: 300, h: 70, skin: 'gold', align: 'center', valign: 'bottom', wrap: true }],
    ],
    controllers: [['activation', 'none', 'active']],
    gears: [
      { on: 'activation', page: 0, child: 'lab', set: { visible: false } },
      { on: 'activation', page: 1, child: 'button', set: { visible: false } },
    ],
  },
  barCom: {
    size: [300, 32],
    opaque: false,
    children: [
      ['n51', 'shape', { fill: true, skin: 'track' }],
      ['n52', 'shape', unseen],
      ['bar', 'loader', { x: 3, y: 3, w: 294, h: 26, skin: 'barBlue' }],
      ['num', 'rich', { fill: true, skin: 'number', align: 'center' }],
    ],
  },
  labCom: {
    size: [300, 80],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n0', 'text', { x: 0, y: 4, w: 300, h: 32, align: 'center' }],
      ['n1', 'text', { x: 40, y: 38, w: 104, h: 36, skin: 'good', size: 28, align: 'right' }],
      ['n2', 'text', { x: 150, y: 38, w: 110, h: 36 }],
    ],
  },
  /** The subscription card. */
  RssMain: {
    size: [692, 920],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 220, fit: 'cover', skin: 'card' }],
      ['n1', 'AppPreload/Button', { ...headButton, x: 160 }],
      ['n2', 'list', { x: 24, y: 96, w: 120, h: 110, ...itemRow }],
      ['n4', 'rich', { x: 24, y: 20, w: 400, h: 60, skin: 'name', wrap: true }],
      ['well', 'shape', { x: 0, y: 280, w: 692, h: 500, skin: 'row' }],
      ['n5', 'list', { x: 24, y: 296, w: 644, bottom: 112, item: 'PageMonthCard/Term', gap: 16 }],
      ['n6', 'AppPreload/Button', { x: 76, bottom: 14, w: 250, h: 62, skin: 'buttonBlue' }],
      ['n7', 'AppPreload/Button', { right: 76, bottom: 14, w: 250, h: 62, skin: 'buttonBlue' }],
      ['n9', 'rich', { x: 0, y: 230, w: 692, h: 40, size: 24, align: 'center' }],
    ],
    controllers: [['state', 'none', 'running']],
    gears: [{ on: 'state', page: 0, child: 'n9', set: { visible: false } }],
  },
  Term: {
    size: [644, 80],
    children: [
      ['n0', 'text', { x: 0, y: 0, w: 644, h: 38, skin: 'heading' }],
      ['n1', 'rich', { x: 0, y: 42, w: 644, wrap: true }],
    ],
  },
});

/**
 * Types only: merges this package into the kit's Packages interface under the name passed to
 * definePackage.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageMonthCard: typeof PageMonthCard;
  }
}
