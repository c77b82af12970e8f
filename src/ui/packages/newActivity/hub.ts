/*
 * Declares the layouts of the activity hub as plain data: two tabbed pages, a bare panel and the
 * small components placed in them. The iconList and downs lists fetch their cells by an item path
 * such as PageNewActivity/down, which ends in the key of the component. A controller lists its
 * name and then its pages, counted from 0, so page 1 of c1 in down is 'down' and page 3 in
 * ActButton is 'off'. A gear changes a child while its controller is on that page.
 */
import type { Components } from '../../../platform/kit/package';
import { across, redPoint, unseen } from '../places';

/**
 * Shared by NewActivityMain and ActivityPanel, so both hold a child of this name in the same
 * place, and moving it here moves both. It starts 9 below iconList, which ends at 98 + 130 = 228,
 * and ends at 237 + 900 = 1137, clear of the foot, whose top is at 1280 - 116 = 1164. The const
 * assertion keeps it a tuple with literal names instead of a loose array.
 */
const bodyList = ['bodyList', 'list', { x: 0, y: 237, w: 720, h: 900 }] as const;

/** The pages that show activities, and the button of their widgets. */
export const hub = {
  NewActivityMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      bodyList,
      ['iconList', 'list', { x: 10, y: 98, w: 700, h: 130, item: 'PageNewActivity/iconItem', flow: 'right', gap: 6, virtual: true }],
      ['foot', 'shape', { ...across, bottom: 0, h: 116, skin: 'footer', visible: false }],
      ['downs', 'list', { x: 4, bottom: 4, w: 500, h: 108, item: 'PageNewActivity/down', flow: 'right', gap: 10 }],
    ],
  },
  /** Its pages are 720 by 924, and grow with the screen. */
  InnerActivityMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['panel', 'component', { x: 0, y: 230, w: 720, h: 924 }],
      ['iconList', 'list', { x: 10, y: 98, w: 700, h: 130, item: 'PageNewActivity/iconItem', flow: 'right', gap: 6 }],
    ],
  },
  ActivityPanel: { size: [720, 1280], opaque: false, children: [bodyList, ['downs', 'shape', unseen]] },
  /** A group of activities at the foot. */
  down: {
    size: [160, 108],
    children: [
      ['n8', 'shape', { fill: true, skin: 'footChosen', visible: false }],
      ['icon', 'loader', { center: 'x', y: 4, w: 70, h: 70 }],
      ['title', 'text', { x: 0, y: 74, w: 160, h: 30, skin: 'iconName', align: 'center' }],
      ['redPoint', 'shape', { ...redPoint, right: 34, y: 6 }],
    ],
    controllers: [['c1', 'up', 'down']],
    gears: [{ on: 'c1', page: 1, child: 'n8', set: { visible: true } }],
  },
  /** Its title may be a price; the full price then stands above it. */
  ActButton: {
    kind: 'button',
    size: [176, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'text', { x: 10, y: 0, right: 10, bottom: 0, skin: 'buttonText', align: 'center' }],
      ['origPriceTxt', 'text', { x: 0, y: -28, right: 0, h: 26, skin: 'soft', align: 'center' }],
      ['line', 'shape', { center: 'x', y: -16, w: 80, h: 3, skin: 'barRed', visible: false }],
      ['redPoint', 'shape', { ...redPoint, right: -6, y: -6 }],
    ],
    controllers: [['c1', 'gold', 'blue', 'unused', 'off']],
    gears: [
      { on: 'c1', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'c1', page: 3, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
  /** An item's icon and an amount of it. */
  CountCell: {
    size: [150, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36 }],
      ['count', 'text', { x: 40, y: 0, w: 110, h: 40, skin: 'number' }],
    ],
  },
} as const satisfies Components;
