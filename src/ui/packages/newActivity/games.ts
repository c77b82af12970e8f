import type { Components } from '../../../platform/kit/package';

/** Activities that are games: cards, eggs, dice and the wheel. */
export const games = {
  GashaponCom: {
    size: [460, 580],
    opaque: false,
    children: [['gashapon', 'PageNewActivity/Gashapon', { x: 0, y: 0 }]],
    transitions: [
      [
        't0',
        {
          steps: [
            { rotation: [-1.5, 1.5], ms: 80 },
            { at: 80, rotation: [1.5, -1.5], ms: 80 },
            { at: 160, rotation: [-1.5, 0], ms: 80 },
          ],
        },
      ],
    ],
  },
  /** Twenty-one eggs under glass, the knob that turns, and the exit. */
  Gashapon: {
    size: [460, 580],
    opaque: false,
    children: [
      ['lid', 'shape', { x: 150, y: -14, w: 160, h: 40, skin: 'machineGold' }],
      ['glass', 'shape', { x: 30, y: 10, w: 400, h: 370, skin: 'machineGlass' }],
      ['bg', 'loader', { x: 38, y: 18, w: 384, h: 330, skin: 'bare' }],
      ['egg_0', 'PageNewActivity/Egg', { x: 83, y: 293, rotation: 18, pivot: [0.5, 0.5] }],
      ['egg_1', 'PageNewActivity/Egg', { x: 144, y: 293, rotation: -12, pivot: [0.5, 0.5] }],
      ['egg_2', 'PageNewActivity/Egg', { x: 200, y: 292, rotation: 44, pivot: [0.5, 0.5] }],
      ['egg_3', 'PageNewActivity/Egg', { x: 252, y: 289, rotation: 18, pivot: [0.5, 0.5] }],
      ['egg_4', 'PageNewActivity/Egg', { x: 310, y: 292, rotation: 44, pivot: [0.5, 0.5] }],
      ['egg_5', 'PageNewActivity/Egg', { x: 56, y: 233, rotation: -38, pivot: [0.5, 0.5] }],
      ['egg_6', 'PageNewActivity/Egg', { x: 115, y: 235, rotation: -12, pivot: [0.5, 0.5] }],
      ['egg_7', 'PageNewActivity/Egg', { x: 173, y: 233, rotation: 8, pivot: [0.5, 0.5] }],
      ['egg_8', 'PageNewActivity/Egg', { x: 227, y: 232, rotation: 18, pivot: [0.5, 0.5] }],
      ['egg_9', 'PageNewActivity/Egg', { x: 284, y: 238, rotation: 30, pivot: [0.5, 0.5] }],
      ['egg_10', 'PageNewActivity/Egg', { x: 341, y: 244, rotation: -12, pivot: [0.5, 0.5] }],
      ['egg_11', 'PageNewActivity/Egg', { x: 82, y: 196, rotation: 8, pivot: [0.5, 0.5] }],
      ['egg_12', 'PageNewActivity/Egg', { x: 138, y: 186, rotation: 44, pivot: [0.5, 0.5] }],
      ['egg_13', 'PageNewActivity/Egg', { x: 199, y: 191, rotation: 18, pivot: [0.5, 0.5] }],
      ['egg_14', 'PageNewActivity/Egg', { x: 253, y: 184, rotation: -24, pivot: [0.5, 0.5] }],
      ['egg_15', 'PageNewActivity/Egg', { x: 309, y: 187, rotation: 44, pivot: [0.5, 0.5] }],
      ['egg_16', 'PageNewActivity/Egg', { x: 108, y: 140, rotation: 44, pivot: [0.5, 0.5] }],
      ['egg_17', 'PageNewActivity/Egg', { x: 165, y: 142, rotation: 44, pivot: [0.5, 0.5] }],
      ['egg_18', 'PageNewActivity/Egg', { x: 222, y: 146, rotation: -12, pivot: [0.5, 0.5] }],
      ['egg_19', 'PageNewActivity/Egg', { x: 283, y: 141, rotation: 30, pivot: [0.5, 0.5] }],
      ['egg_20', 'PageNewActivity/Egg', { x: 207, y: 101, rotation: -24, pivot: [0.5, 0.5] }],
      ['shine', 'shape', { x: 82, y: 58, w: 46, h: 150, rotation: 24, skin: 'machineShine' }],
      ['base', 'shape', { x: 20, y: 346, w: 420, h: 222, skin: 'machine' }],
      ['neck', 'shape', { x: 8, y: 330, w: 444, h: 34, skin: 'machineGold' }],
      ['foot', 'shape', { x: 0, y: 552, w: 460, h: 30, skin: 'machineGold' }],
      ['plate', 'shape', { x: 90, y: 372, w: 280, h: 38, skin: 'label' }],
      ['count', 'text', { x: 90, y: 372, w: 280, h: 38, skin: 'number', align: 'center' }],
      ['button', 'button', { x: 64, y: 420, w: 124, h: 124, skin: 'roundGold', pivot: [0.5, 0.5], text: '↻', size: 84 }],
      ['hole', 'shape', { x: 256, y: 416, w: 134, h: 126, skin: 'machineHole' }],
      ['eggExport', 'PageNewActivity/DrawGashapon', { x: 258, y: 414 }],
    ],
  },
  Egg: {
    size: [68, 68],
    opaque: false,
    children: [['egg', 'loader', { fill: true, skin: 'egg', pivot: [0.5, 0.5] }]],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'egg', y: [0, -40], ms: 160, ease: 'quadOut' },
            { at: 160, child: 'egg', y: [-40, 0], ms: 300, ease: 'bounceOut' },
          ],
        },
      ],
    ],
  },
  DrawGashapon: {
    size: [130, 130],
    opaque: false,
    children: [['egg', 'PageNewActivity/Egg', { x: 31, y: 38 }]],
    transitions: [['t0', { steps: [{ child: 'egg', y: [-40, 38], alpha: [0, 1], ms: 300, ease: 'bounceOut' }] }]],
  },
} as const satisfies Components;
