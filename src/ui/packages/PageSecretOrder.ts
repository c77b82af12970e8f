import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { tab } from './parts';
import { itemRow } from './places';

export const PageSecretOrder = definePackage('PageSecretOrder', 'secordr1', {
  /** A track of rewards, a free one and a paid one. */
  SecretOrderCom: {
    size: [692, 1060],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 300, fit: 'cover', skin: 'card' }],
      ['n2', 'button', { right: 16, y: 16, w: 66, h: 66, skin: 'help', text: '?' }],
      ['n4', 'loader', { x: 20, y: 200, w: 60, h: 60 }],
      ['n6', 'list', { x: 0, y: 306, w: 692, h: 66, item: 'PageSecretOrder/OrderTab', flow: 'right', gap: 6, align: 'center' }],
      ['n7', 'shape', { x: 0, y: 380, w: 692, h: 40, skin: 'label' }],
      ['n8', 'PageSecretOrder/OrderLevels', { x: 0, y: 426 }],
      ['n10', 'AppPreload/Button', { right: 20, bottom: 16, w: 300, h: 70 }],
      ['n11', 'AppPreload/Button', { x: 20, bottom: 16, w: 300, h: 70, skin: 'buttonBlue' }],
      ['n14', 'text', { x: 20, y: 380, w: 150, h: 40, skin: 'heading', align: 'center' }],
      ['n15', 'text', { x: 180, y: 380, w: 200, h: 40, skin: 'heading', align: 'center' }],
      ['n17', 'text', { x: 90, y: 240, w: 400, h: 40, skin: 'gold' }],
      ['n19', 'text', { x: 400, y: 380, w: 270, h: 40, skin: 'heading', align: 'center' }],
      ['n20', 'text', { x: 20, y: 160, w: 480, h: 34, skin: 'soft' }],
      ['n1', 'shape', { x: 60, y: 244, w: 30, h: 30, skin: 'clock' }],
      ['n21', 'shape', { x: 500, y: 244, w: 30, h: 30, skin: 'tip', visible: false }],
    ],
    controllers: [['type', 'one', 'pages']],
  },
  OrderTab: tab([150, 66], ['button', 'up', 'down']),
  OrderLevels: {
    size: [692, 540],
    scroll: 'down',
    children: [
      ['n0', 'list', { x: 0, y: 0, w: 692, h: 540, item: 'PageSecretOrder/LevelBack' }],
      ['n1', 'shape', { x: 94, y: 60, w: 12, h: 10, skin: 'track' }],
      ['n2', 'list', { x: 0, y: 0, w: 692, h: 540, item: 'PageSecretOrder/OrderLevel' }],
    ],
  },
  LevelBack: { size: [692, 135], children: [['bg', 'shape', { x: 0, y: 4, w: 692, h: 127, skin: 'row' }]] },
  OrderLevel: {
    size: [692, 135],
    children: [
      ['n2', 'loader', { x: 20, y: 36, w: 60, h: 60, skin: 'portrait' }],
      ['n6', 'text', { x: 4, y: 8, w: 120, h: 28, skin: 'small', align: 'center' }],
      ['n7', 'text', { x: 4, y: 98, w: 120, h: 30, skin: 'number', align: 'center' }],
      ['n4', 'CommonCom/ItemIconCom', { x: 200, y: 14 }],
      ['n5', 'list', { x: 390, y: 14, w: 280, h: 106, ...itemRow }],
    ],
    controllers: [
      ['get', 'ahead', 'reached'],
      ['type', '0', '1', '2'],
    ],
    gears: [{ on: 'get', page: 0, child: 'n2', set: { alpha: 0.5 } }],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSecretOrder: typeof PageSecretOrder;
  }
}
