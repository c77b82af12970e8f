/*
 * Lays out an investment page: a header card with a button, and below it a scrolling list of rows
 * that hold a title, some items and a button. The rows and the header are components of the same
 * package, named by string from the page.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { headButton, itemRow, rowButton } from './places';

/**
 * The header is 204 high and the list starts at 214, so the space below the header equals the gap
 * of 10 between rows; a new header height has to move the list too. The investNow button and the
 * yilingqu tick start hidden and need code to show them. The scale_normal transition shrinks a row
 * from 1.1 to its full size while it fades in, within 160 ms.
 */
export const PageCarnival = definePackage('PageCarnival', 'hggcbeao', {
  Investment: {
    size: [692, 920],
    children: [
      ['listGet', 'list', { x: 0, y: 214, right: 0, bottom: 6, item: 'PageCarnival/List_Normal', gap: 10, virtual: true }],
      ['n1', 'PageCarnival/Investment_countdown', { x: 0, y: 0 }],
    ],
  },
  /** Invites to invest. */
  Investment_countdown: {
    size: [692, 204],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['n11', 'rich', { x: 24, y: 20, w: 400, h: 164, skin: 'name', wrap: true }],
      ['investNow', 'AppPreload/Button', { ...headButton, y: 118, visible: false }],
    ],
  },
  List_Normal: {
    size: [692, 140],
    children: [
      ['n51', 'shape', { fill: true, skin: 'row' }],
      ['List_In', 'list', { x: 180, y: 16, w: 330, h: 108, ...itemRow }],
      ['title', 'rich', { x: 16, y: 0, w: 156, h: 140, skin: 'heading', size: 20, valign: 'middle', wrap: true }],
      ['yilingqu', 'shape', { right: 60, center: 'y', w: 60, h: 60, skin: 'tick', visible: false }],
      ['btn', 'AppPreload/Button', rowButton],
    ],
    transitions: [['scale_normal', { steps: [{ scale: [1.1, 1], alpha: [0, 1], ms: 160 }] }]],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageCarnival: typeof PageCarnival;
  }
}
