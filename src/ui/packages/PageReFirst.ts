/*
 * Lays out two dialogs of gifts. The larger one has four tab buttons, a list whose rows are Reward
 * components, and a button below; the smaller one shows a single row of rewards between two lines.
 * Reward pairs a label with its items and a tick that begins hidden, and no gear here shows that
 * tick, so the code that fills the row has to. AppPreload is imported for its effect, since its
 * Button is named here by string.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { closeCorner, itemRow, oneButton, redPoint, rewardRow } from './places';

/**
 * The four tabs step by 162, at x 30, 192, 354 and 516, so the last ends at 668 inside the 700.
 * The reward list is 386 high, which is exactly three rows of 122 with two gaps of 10; a change to
 * the height of Reward should be matched there. Both close buttons spread closeCorner first, so
 * that their own right and y win over its values. The hand takes no touches, so it can't catch a
 * tap meant for what lies beneath it.
 */
export const PageReFirst = definePackage('PageReFirst', 'bu30pnaz', {
  /** The gifts of the first recharge. */
  PageReFirst: {
    size: [700, 1040],
    children: [
      ['back', 'shape', { fill: true, skin: 'panel' }],
      ['n0', 'loader', { x: 20, y: 20, w: 660, h: 370, fit: 'cover', skin: 'well' }],
      ['n1', 'loader', { x: 50, y: 110, w: 120, h: 120 }],
      ['n2', 'loader', { x: 70, y: 244, w: 120, h: 120 }],
      ['n12', 'loader', { x: 50, y: 120, w: 160, h: 160 }],
      ...alike('PageReFirst/GiftButton', ['n3', 'n4', 'n10', 'n11'], { x: 30, y: 404, pivot: [0.5, 0.5] }, [162, 0]),
      ['n5', 'list', { x: 30, y: 488, w: 640, h: 386, item: 'PageReFirst/Reward', gap: 10 }],
      ['n6', 'AppPreload/Button', oneButton],
      ['n7', 'button', { ...closeCorner, right: 30, y: 30 }],
      ['n8', 'text', { x: 30, y: 884, w: 640, h: 40, skin: 'gold', align: 'center' }],
      ['n9', 'shape', { right: 170, bottom: 10, w: 60, h: 60, skin: 'hand', visible: false, touchable: false }],
      ['title', 'text', { x: 44, y: 30, w: 520, h: 64, skin: 'big' }],
    ],
    controllers: [
      ['type', '0', '1', '2', '3'],
      ['m_channel', '0', '1', '2'],
    ],
    gears: [
      { on: 'type', page: 0, child: 'n3', set: { skin: 'tabChosen' } },
      { on: 'type', page: 1, child: 'n4', set: { skin: 'tabChosen' } },
    ],
  },
  GiftButton: {
    kind: 'button',
    size: [152, 70],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['title', 'text', { fill: true, skin: 'name', size: 22, align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
  },
  /** The gifts of a day. */
  Reward: {
    size: [640, 122],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n0', 'list', { x: 150, y: 8, w: 390, h: 108, ...itemRow }],
      ['n3', 'shape', { right: 20, center: 'y', w: 56, h: 56, skin: 'tick', visible: false }],
      ['n4', 'text', { x: 10, y: 0, w: 130, h: 122, skin: 'heading', align: 'center' }],
    ],
  },
  NewReFirst: {
    size: [680, 620],
    children: [
      ['back', 'shape', { fill: true, skin: 'panel' }],
      ['n0', 'loader', { x: 20, y: 20, w: 640, h: 280, fit: 'cover', skin: 'well' }],
      ['n1', 'loader', { x: 40, y: 320, w: 600, h: 4, skin: 'bare' }],
      ['n2', 'loader', { x: 40, y: 470, w: 600, h: 4, skin: 'bare' }],
      ['title', 'text', { x: 44, y: 34, w: 520, h: 70, skin: 'big' }],
      ['n3', 'list', { x: 40, y: 342, w: 600, h: 110, ...rewardRow }],
      ['n4', 'AppPreload/Button', oneButton],
      ['n6', 'button', { ...closeCorner, right: 30, y: 30 }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Taken from the constant, so a component added to the definition appears in the type without
     * a second edit.
     */
    PageReFirst: typeof PageReFirst;
  }
}
