import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { closeCorner, leftButton, oneButton, rewardRow, rightButton, unseen } from '../places';

/** A new VIP level, and the VIP gift that an office brings. */
export const vip = {
  VIPLevelUp: {
    size: [720, 800],
    children: [
      ['layer_back', 'shape', { x: 30, y: 110, right: 30, bottom: 0, skin: 'panel' }],
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 0, touchable: false }],
      ...alike('shape', ['layer_front', 'n0'], unseen),
      ['n1', 'shape', { center: 'x', y: 213, w: 40, h: 40, skin: 'arrow' }],
      ['n2', 'shape', { x: 70, y: 310, right: 70, h: 330, skin: 'well' }],
      ['n13', 'list', { x: 100, y: 324, w: 520, h: 302, item: 'CommonCom/VIPLvUpItem', columns: 1, gap: [20, 2], align: 'center' }],
      ['n14', 'shape', { x: 590, y: 203, w: 60, h: 60, skin: 'crown' }], // black
      ['n6', 'AppPreload/Button', oneButton],
      ['n8', 'text', { x: 130, y: 203, w: 190, h: 60, skin: 'big', align: 'center' }],
      ['n9', 'text', { x: 400, y: 203, w: 190, h: 60, skin: 'big', align: 'center' }],
      ['n10', 'text', { x: 60, y: 268, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['n11', 'text', { x: 60, bottom: 112, w: 600, h: 34, skin: 'soft', align: 'center' }],
      ['close', 'button', { ...closeCorner, right: 44, y: 124 }],
    ],
    controllers: [['c1', 'plain', 'black']],
    gears: [{ on: 'c1', page: 0, child: 'n14', set: { visible: false } }],
  },
  VIPLvUpItem: {
    size: [245, 44],
    children: [
      ['n0', 'shape', { x: 0, y: 4, w: 20, h: 20, skin: 'star' }],
      ['n2', 'rich', { x: 28, y: 0, w: 217, size: 20, wrap: true }],
    ],
  },
  FreeVipReward: {
    size: [720, 760],
    children: [
      ['back', 'shape', { x: 10, y: 0, right: 10, bottom: 0, skin: 'panel' }],
      ['n0', 'loader', { x: 30, y: 20, right: 30, h: 240, fit: 'cover', skin: 'well' }],
      ['n1', 'loader', { x: 270, y: 50, w: 180, h: 180 }],
      ['n2', 'loader', { x: 130, y: 100, w: 110, h: 110 }],
      ['n3', 'loader', { x: 480, y: 100, w: 110, h: 110 }],
      ['n8', 'text', { x: 60, y: 274, w: 600, h: 50, skin: 'title', align: 'center' }],
      ['n4', 'rich', { x: 60, y: 330, w: 600, h: 40, skin: 'gold', align: 'center' }],
      ['n5', 'list', { x: 60, y: 396, w: 600, h: 160, ...rewardRow, gap: 50 }],
      ['n7', 'rich', { x: 60, y: 570, w: 600, h: 64, align: 'center', valign: 'middle', wrap: true }],
      ['n10', 'AppPreload/Button', leftButton],
      ['n6', 'AppPreload/Button', rightButton],
      ['n9', 'shape', { x: 618, bottom: 86, w: 22, h: 22, skin: 'redPoint', touchable: false }],
      ['n11', 'button', { ...closeCorner, right: 40, y: 30 }],
    ],
  },
} as const satisfies Components;
