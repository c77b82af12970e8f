import type { Components } from '../../../platform/kit/package';
import { alike, titled } from '../parts';
import { unseen } from '../places';

/** Creators whom the player may support. */
export const sponsorship = {
  SIAMainList: {
    size: [720, 1036],
    children: [
      ['picture', 'loader', { x: 14, y: 4, right: 14, h: 200, fit: 'cover', skin: 'well' }],
      ['about', 'rich', { x: 34, y: 14, w: 250, h: 180, valign: 'middle', wrap: true }],
      ['n0', 'list', { x: 14, y: 216, w: 692, bottom: 104, item: 'PageNewActivity/CreatorRow', gap: 10, virtual: true }],
      ['n1', 'PageNewActivity/SIABtn', { center: 'x', bottom: 20, skin: 'buttonBlue' }],
    ],
  },
  SIABtn: { kind: 'button', size: [306, 66], children: titled('bg', 'txt') },
  SIABindPage: {
    size: [720, 1036],
    children: [
      ['n0', 'shape', { x: 14, y: 4, right: 14, h: 850, skin: 'card' }],
      ...alike('shape', ['n1', 'n9'], unseen),
      ['n2', 'loader', { x: 24, y: 14, w: 672, h: 270, fit: 'cover', skin: 'well' }],
      ['n3', 'button', { x: 44, y: 204, w: 190, h: 62, skin: 'buttonBlue' }],
      ['n4', 'PageNewActivity/CreatorRow', { x: 24, y: 540, w: 672 }],
      ['n5', 'shape', { x: 50, y: 446, w: 460, h: 66, skin: 'input' }],
      ['n6', 'shape', { x: 50, y: 446, w: 620, h: 66, skin: 'label' }],
      ['n7', 'button', { x: 524, y: 446, w: 146, h: 66, skin: 'buttonBlue' }],
      ['n8', 'PageNewActivity/SIABtn', { center: 'x', y: 756, skin: 'buttonRed' }],
      ['n10', 'text', { x: 50, y: 398, w: 620, h: 40, skin: 'heading' }],
      ['n11', 'input', { x: 66, y: 446, w: 428, h: 66, size: 22 }],
      ['n12', 'text', { x: 66, y: 446, w: 428, h: 66, skin: 'soft', touchable: false }],
      ['n13', 'text', { x: 66, y: 446, w: 588, h: 66, skin: 'gold', size: 26, align: 'center' }],
      ['n14', 'rich', { x: 50, y: 296, w: 620, h: 96, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['bind', 'none', 'bound']],
    gears: [
      { on: 'bind', page: 0, child: ['n4', 'n6', 'n13'], set: { visible: false } },
      { on: 'bind', page: 0, child: 'n8', set: { skin: 'button', y: 550 } },
      { on: 'bind', page: 0, child: 'n0', set: { h: 644 } },
      { on: 'bind', page: 1, child: ['n5', 'n7', 'n11', 'n12'], set: { visible: false } },
    ],
  },
  CreatorRow: {
    size: [692, 190],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'PageNewActivity/CreatorPicture', { x: 16, y: 25 }],
      ['n5', 'text', { x: 172, y: 14, w: 306, h: 38, skin: 'heading' }],
      ['n8', 'text', { x: 172, y: 54, w: 306, h: 56, size: 18, valign: 'middle', wrap: true }],
      ['code', 'shape', { x: 172, y: 118, w: 306, h: 52, skin: 'label' }],
      ['n6', 'text', { x: 188, y: 118, w: 120, h: 52, skin: 'soft' }],
      ['n7', 'text', { x: 300, y: 118, w: 164, h: 52, skin: 'gold', align: 'right' }],
      ['n3', 'button', { right: 16, y: 26, w: 160, h: 62, skin: 'buttonBlue' }],
      ['n4', 'PageNewActivity/SIABtn', { right: 16, y: 102, w: 160, h: 62 }],
    ],
  },
  CreatorPicture: {
    size: [140, 140],
    children: [
      ['frame', 'shape', { fill: true, skin: 'card' }],
      ['icon', 'loader', { x: 5, y: 5, w: 130, h: 130 }],
    ],
  },
} as const satisfies Components;
