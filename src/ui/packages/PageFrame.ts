/*
 * Gives the layouts of a 720 by 1280 page shell as plain data to definePackage. The Page itself is
 * not opaque and stacks a component that fills it, then the head at the top and the foot pinned to
 * the bottom edge. Money and the two tab items are separate components that the Page does not
 * place itself. Both tabs carry a select controller whose page 1 changes the skin of bg from tab
 * to button, while their red point starts hidden and has no gear to show it.
 */
import { definePackage } from '../../platform/kit/package';

/** The frame around every page but the main page and the main city. */
export const PageFrame = definePackage('PageFrame', 'pgfrm001', {
  Page: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['MShow', 'component', { fill: true }],
      ['Head', 'CommonCom/HeadContent', { x: 0, y: 0 }],
      ['Foot', 'CommonCom/Foot', { x: 0, bottom: 0 }],
    ],
  },
  /** One money in the head. */
  Money: {
    kind: 'button',
    size: [168, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['icon', 'loader', { x: 4, y: 4, w: 32, h: 32 }],
      ['title', 'text', { x: 36, y: 0, right: 20, h: 40, align: 'center', valign: 'middle', size: 20, color: '#fdf3dc' }],
      ['plus', 'text', { right: 0, y: 0, w: 20, h: 40, valign: 'middle', size: 26, color: '#8cff8c', text: '+' }],
    ],
  },
  TabItem: {
    size: [110, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { center: 'both', w: 48, h: 48 }],
      ['rp', 'shape', { right: 4, y: 4, w: 18, h: 18, skin: 'redPoint', visible: false }],
    ],
    controllers: [['select', 'normal', 'selected']],
    gears: [{ on: 'select', page: 1, child: 'bg', set: { skin: 'button' } }],
  },
  NameTabItem: {
    size: [150, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 6, center: 'y', w: 40, h: 40 }],
      ['title', 'text', { x: 46, y: 0, w: 98, h: 64, align: 'center', valign: 'middle', size: 20, color: '#fdf3dc' }],
      ['rp', 'shape', { right: 4, y: 4, w: 18, h: 18, skin: 'redPoint', visible: false }],
    ],
    controllers: [['select', 'normal', 'selected']],
    gears: [{ on: 'select', page: 1, child: 'bg', set: { skin: 'button' } }],
  },
});

/**
 * Merges the package into the shared Packages interface. This is a type declaration and is erased
 * at run time; the path must lead to the same module as the import above, or the two interfaces
 * would not merge.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Follows the constant by typeof, so a component added to or taken from the definition changes
     * this type without an edit here.
     */
    PageFrame: typeof PageFrame;
  }
}
