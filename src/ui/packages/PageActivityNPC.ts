/*
 * A page of cards is described here as data: the list leaves 14 on either side of 720, which gives
 * the 692 of an Item. The title shares the plate's rectangle, so move both together.
 */
import { definePackage } from '../../platform/kit/package';
import { redPoint } from './places';

export const PageActivityNPC = definePackage('PageActivityNPC', 'zgqcrs5o', {
  UIMain: {
    size: [720, 1280],
    opaque: false,
    children: [['n0', 'list', { x: 14, y: 104, right: 14, bottom: 14, item: 'PageActivityNPC/Item', gap: 14 }]],
  },
  Item: {
    size: [692, 220],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['plate', 'shape', { x: 16, bottom: 14, w: 300, h: 56, skin: 'plate' }],
      ['title', 'text', { x: 16, bottom: 14, w: 300, h: 56, skin: 'title', align: 'center' }],
      ['n1', 'shape', redPoint],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageActivityNPC: typeof PageActivityNPC;
  }
}
