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
  /** Twenty-one eggs, the button that turns, and the exit. */
  Gashapon: {
    size: [460, 580],
    opaque: false,
    children: [
      ['bg', 'loader', { x: 30, y: 0, w: 400, h: 340, skin: 'well' }],
      ['egg_0', 'PageNewActivity/Egg', { x: 60, y: 250 }],
      ['egg_1', 'PageNewActivity/Egg', { x: 120, y: 256 }],
      ['egg_2', 'PageNewActivity/Egg', { x: 180, y: 250 }],
      ['egg_3', 'PageNewActivity/Egg', { x: 240, y: 256 }],
      ['egg_4', 'PageNewActivity/Egg', { x: 300, y: 250 }],
      ['egg_5', 'PageNewActivity/Egg', { x: 350, y: 244 }],
      ['egg_6', 'PageNewActivity/Egg', { x: 90, y: 200 }],
      ['egg_7', 'PageNewActivity/Egg', { x: 150, y: 204 }],
      ['egg_8', 'PageNewActivity/Egg', { x: 210, y: 198 }],
      ['egg_9', 'PageNewActivity/Egg', { x: 270, y: 204 }],
      ['egg_10', 'PageNewActivity/Egg', { x: 328, y: 196 }],
      ['egg_11', 'PageNewActivity/Egg', { x: 62, y: 150 }],
      ['egg_12', 'PageNewActivity/Egg', { x: 120, y: 152 }],
      ['egg_13', 'PageNewActivity/Egg', { x: 180, y: 148 }],
      ['egg_14', 'PageNewActivity/Egg', { x: 240, y: 152 }],
      ['egg_15', 'PageNewActivity/Egg', { x: 300, y: 148 }],
      ['egg_16', 'PageNewActivity/Egg', { x: 350, y: 146 }],
      ['egg_17', 'PageNewActivity/Egg', { x: 96, y: 100 }],
      ['egg_18', 'PageNewActivity/Egg', { x: 164, y: 98 }],
      ['egg_19', 'PageNewActivity/Egg', { x: 234, y: 100 }],
      ['egg_20', 'PageNewActivity/Egg', { x: 300, y: 98 }],
      ['base', 'shape', { x: 30, y: 340, w: 400, h: 230, skin: 'packet' }],
      ['count', 'text', { x: 60, y: 352, w: 340, h: 40, skin: 'number', align: 'center' }],
      ['button', 'button', { x: 60, y: 410, w: 120, h: 120, skin: 'roundGold', pivot: [0.5, 0.5], text: '↻', size: 72 }],
      ['hole', 'shape', { x: 250, y: 410, w: 130, h: 130, skin: 'slot' }],
      ['eggExport', 'PageNewActivity/DrawGashapon', { x: 250, y: 410 }],
    ],
  },
  Egg: {
    size: [56, 64],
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
    children: [['egg', 'PageNewActivity/Egg', { x: 37, y: 33 }]],
    transitions: [['t0', { steps: [{ child: 'egg', y: [-40, 33], alpha: [0, 1], ms: 300, ease: 'bounceOut' }] }]],
  },
} as const satisfies Components;
