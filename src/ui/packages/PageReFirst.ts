import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, titled } from './parts';
import { closeCorner, itemRow, oneButton, redPoint, rewardRow } from './places';

export const PageReFirst = definePackage('PageReFirst', 'bu30pnaz', {
  /** The gifts of the first recharge. */
  PageReFirst: {
    size: [720, 1000],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'text', { x: 40, y: 40, w: 640, h: 70, skin: 'big', align: 'center' }],
      ['n2', 'rich', { x: 60, y: 330, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['n12', 'rich', { x: 60, y: 112, w: 600, h: 60, align: 'center', wrap: true }],
      ...alike('PageReFirst/GiftButton', ['n3', 'n4', 'n10', 'n11'], { x: 36, y: 390 }, [166, 0]),
      ['n5', 'list', { x: 40, y: 480, w: 640, h: 380, item: 'PageReFirst/Reward', gap: 10 }],
      ['n6', 'AppPreload/Button', oneButton],
      ['n7', 'button', closeCorner],
      ['n8', 'text', { center: 'x', bottom: 36, w: 306, h: 66, skin: 'good', align: 'center', visible: false }],
      ['n9', 'shape', { right: 200, bottom: 20, w: 60, h: 60, skin: 'hand', visible: false, touchable: false }],
    ],
    controllers: [
      ['type', '0', '1', '2', '3'],
      ['m_channel', '0', '1', '2'],
    ],
  },
  GiftButton: {
    kind: 'button',
    size: [152, 70],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['title', 'text', { fill: true, skin: 'name', size: 18, align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['button', 'up', 'down']],
    gears: [{ on: 'button', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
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
    size: [720, 860],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'panel' }],
      ['n1', 'text', { x: 40, y: 30, w: 600, h: 70, skin: 'title' }],
      ['n2', 'list', { x: 60, y: 330, w: 600, h: 120, ...rewardRow, gap: 12 }],
      ['n3', 'list', { x: 60, y: 480, w: 600, h: 240, item: 'CommonCom/ItemIconCom', columns: 5, gap: 12, align: 'center' }],
      ['n4', 'PageReFirst/GiftBuyButton', { center: 'x', bottom: 40 }],
      ['n6', 'button', closeCorner],
    ],
  },
  GiftBuyButton: {
    kind: 'button',
    size: [306, 70],
    children: titled('bg', 'title'),
    controllers: [['c1', 'buy', 'bought']],
    gears: [{ on: 'c1', page: 1, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageReFirst: typeof PageReFirst;
  }
}
