import type { Components } from '../../../platform/kit/package';
import { alike, titled } from '../parts';
import { unseen } from '../places';

/** Creators whom the player may support. */
export const sponsorship = {
  SIAMainList: {
    size: [720, 924],
    children: [
      ['n0', 'list', { x: 24, y: 6, w: 672, bottom: 100, item: 'PageNewActivity/CreatorRow', gap: 8, virtual: true }],
      ['n1', 'PageNewActivity/SIABtn', { center: 'x', bottom: 16, skin: 'buttonBlue' }],
    ],
  },
  SIABtn: { kind: 'button', size: [306, 66], children: titled('bg', 'txt') },
  SIABindPage: {
    size: [720, 924],
    children: [
      ['n0', 'shape', { x: 14, y: 4, right: 14, bottom: 10, skin: 'card' }],
      ...alike('shape', ['n1', 'n9'], unseen),
      ['n2', 'loader', { x: 34, y: 24, w: 652, h: 260, fit: 'cover', skin: 'well' }],
      ['n3', 'button', { x: 50, y: 206, w: 190, h: 62, skin: 'buttonBlue' }],
      ['n4', 'PageNewActivity/CreatorRow', { x: 24, y: 560 }],
      ['n5', 'shape', { x: 60, y: 464, w: 450, h: 66, skin: 'input' }],
      ['n6', 'shape', { x: 60, y: 464, w: 600, h: 66, skin: 'label' }],
      ['n7', 'button', { x: 520, y: 464, w: 140, h: 66, skin: 'buttonBlue' }],
      ['n8', 'PageNewActivity/SIABtn', { center: 'x', y: 790, skin: 'buttonRed' }],
      ['n10', 'text', { x: 60, y: 416, w: 600, h: 40, skin: 'heading' }],
      ['n11', 'input', { x: 76, y: 464, w: 420, h: 66, size: 22 }],
      ['n12', 'text', { x: 76, y: 464, w: 420, h: 66, skin: 'soft', touchable: false }],
      ['n13', 'text', { x: 76, y: 464, w: 568, h: 66, skin: 'gold', align: 'center' }],
      ['n14', 'rich', { x: 60, y: 300, w: 600, h: 100, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['bind', 'none', 'bound']],
    gears: [
      { on: 'bind', page: 0, child: ['n4', 'n6', 'n13'], set: { visible: false } },
      { on: 'bind', page: 0, child: 'n8', set: { skin: 'button' } },
      { on: 'bind', page: 1, child: ['n5', 'n7', 'n11', 'n12'], set: { visible: false } },
    ],
  },
  CreatorRow: {
    size: [672, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'PageNewActivity/CreatorPicture', { x: 16, y: 25 }],
      ['n5', 'text', { x: 152, y: 14, w: 330, h: 42, skin: 'name' }],
      ['n6', 'text', { x: 152, y: 60, w: 110, h: 38, skin: 'soft' }],
      ['n7', 'text', { x: 266, y: 60, w: 216, h: 38, skin: 'gold' }],
      ['n8', 'text', { x: 152, y: 100, w: 330, h: 60, size: 18, valign: 'middle', wrap: true }],
      ['n3', 'button', { right: 16, y: 18, w: 160, h: 60, skin: 'buttonBlue' }],
      ['n4', 'PageNewActivity/SIABtn', { right: 16, y: 92, w: 160, h: 60 }],
    ],
  },
  CreatorPicture: { size: [120, 120], children: [['icon', 'loader', { fill: true, skin: 'slot' }]] },
} as const satisfies Components;
