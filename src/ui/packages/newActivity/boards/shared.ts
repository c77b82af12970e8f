/*
 * Holds the measures, placements and small components that the other boards build on. Boards
 * spread a placement and then override single keys, so a change here moves each board that has not
 * set that key itself.
 */
import type { Components } from '../../../../platform/kit/package';
import { itemRow, redPoint } from '../../places';

export const PAGE = [720, 924] as const;
/**
 * Pinned to the right edge, so a board moves it by giving `right` after the spread, as `title_15`
 * does with 24.
 */
export const help = { right: 16, y: 12, w: 62, h: 62, skin: 'help', text: '?' } as const;
export const art = (name: string) => `res/ui/activity/board_${name}.png`;

/** The parts of a task's row, which is `TASK` large. */
export const TASK = [644, 166] as const;
/**
 * `got` lies over the button, with centres at 546 and 545 of 644, so it starts hidden and the two
 * should take turns.
 */
export const task = {
  back: { fill: true, skin: 'row' },
  text: { x: 20, y: 8, w: 600, h: 40, skin: 'name' },
  rewards: { x: 20, y: 52, w: 340, h: 106, ...itemRow },
  ring: { x: 368, y: 64 },
  button: { right: 14, y: 74, w: 170, h: 62 },
  got: { right: 68, y: 74, w: 60, h: 60, skin: 'tick', visible: false },
} as const;
/** The picture over the tasks of a dialog, and their list. */
export const taskBanner = { x: 30, y: 96, right: 30, h: 150, fit: 'cover', skin: 'well' } as const;
/**
 * Starts 12 below the banner, which ends at 96 + 150 = 246. In a 720 dialog it is 720 - 76 = 644
 * wide, the width of `TASK`.
 */
export const taskList = { x: 38, y: 258, right: 38, bottom: 34, gap: 8, virtual: true } as const;

/**
 * In `RoundBar`, each bar starts outside its half and turns in about the ring's centre: 90 degrees
 * fills a quarter, 180 the half.
 */
export const shared = {
  /** A picture with its name, at the side of a page. */
  SideButton: {
    kind: 'button',
    size: [110, 104],
    children: [
      ['bg', 'shape', { center: 'x', y: 0, w: 76, h: 76, skin: 'slot' }],
      ['icon', 'loader', { center: 'x', y: 6, w: 64, h: 64 }],
      ['title', 'text', { x: 0, y: 76, w: 110, h: 28, skin: 'iconName', align: 'center' }],
      ['rp', 'shape', { ...redPoint, right: 10, y: -4 }],
    ],
  },
  RoundBar: {
    size: [84, 84],
    children: [
      ['track', 'loader', { fill: true, url: art('ring') }],
      ['arc1', 'PageNewActivity/RoundBarHalf', { x: 42, y: 0 }],
      ['arc2', 'PageNewActivity/RoundBarHalf', { x: 0, y: 0, pivot: [0.5, 0.5], rotation: 180 }],
      ['title', 'text', { x: 2, y: 0, right: 2, bottom: 0, size: 18, align: 'center' }],
    ],
  },
  /** Cuts off its half of the ring until that turns into it. */
  RoundBarHalf: {
    size: [42, 84],
    scroll: 'down',
    children: [['bar', 'loader', { x: -42, y: 0, w: 42, h: 84, pivot: [1, 0.5], url: art('halfRing') }]],
  },
  OfficeSign: {
    size: [76, 34],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 34, h: 34, skin: 'bare' }],
      ['title', 'text', { x: 36, y: 0, w: 40, h: 34, skin: 'number' }],
    ],
  },
  Price: {
    size: [150, 36],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 36, h: 36 }],
      ['num', 'text', { x: 42, y: 0, w: 108, h: 36, skin: 'number' }],
    ],
  },
} as const satisfies Components;
