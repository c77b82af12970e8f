import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { dialogWell, frame, oneButton } from '../places';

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
      ['bg', 'shape', { x: 30, y: 0, w: 400, h: 340, skin: 'well' }],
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
      ['button', 'button', { x: 60, y: 410, w: 120, h: 120, skin: 'roundGold', pivot: [0.5, 0.5], text: '━' }],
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
  title_33: {
    size: [692, 1060],
    children: [
      ['scene', 'PageNewActivity/DiceBoard', { x: 0, y: 60 }],
      ['bar', 'CommonCom/AllBoxCom', { x: 26, y: 0 }],
      ['rank', 'button', { x: 16, y: 140, w: 70, h: 70, skin: 'crown' }],
      ['task', 'button', { x: 16, y: 230, w: 70, h: 70, skin: 'flag' }],
      ['count', 'text', { center: 'x', bottom: 96, w: 300, h: 36, skin: 'number', align: 'center' }],
      ['btn', 'AppPreload/Button', { center: 'x', bottom: 16, w: 306, h: 72 }],
      ['isTenDice', 'shape', { x: 30, bottom: 40, w: 40, h: 40, skin: 'check' }],
      ['tenThrow', 'text', { x: 78, bottom: 40, w: 110, h: 40, size: 18 }],
      ['record', 'list', { right: 20, bottom: 20, w: 170, h: 80, item: 'CommonCom/TextLineCom' }],
      ['help', 'button', { right: 16, y: 140, w: 66, h: 66, skin: 'help', text: '?' }],
      ['time', 'rich', { center: 'x', y: 128, w: 300, h: 36, skin: 'gold', align: 'center' }],
    ],
  },
  /** The way of the pieces: its cells are added by the game. */
  DiceBoard: {
    size: [692, 820],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'well' }],
      ['grid', 'component', { x: 0, y: 0, w: 692, h: 820 }],
      ['dice', 'PageNewActivity/DiceClip', { center: 'x', y: 350 }],
    ],
  },
  /** The faces and turns of a die; one of them is shown. */
  DiceClip: {
    size: [120, 120],
    opaque: false,
    children: [
      ['1', 'shape', { fill: true, skin: 'dice' }],
      ...alike('shape', ['2', '3', '4', '5', '6', '7', '8', '9', '10', '11'], { fill: true, skin: 'dice', visible: false }),
      ...alike('shape', ['12', '13', '14', '15', '16', '17', '18', '19', '20', '21'], { fill: true, skin: 'dice', visible: false }),
    ],
  },
  DiceSelectDlg: {
    size: [720, 700],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', dialogWell],
      ...alike('shape', ['n2', 'n3', 'n4'], { x: 100, y: 190, w: 130, h: 130, skin: 'slot', touchable: false }, [195, 0]),
      ...alike('shape', ['n5', 'n6', 'n7'], { x: 100, y: 350, w: 130, h: 130, skin: 'slot', touchable: false }, [195, 0]),
      ...alike('PageNewActivity/DiceFace', ['select1', 'select2', 'select3'], { x: 100, y: 190 }, [195, 0]),
      ...alike('PageNewActivity/DiceFace', ['select4', 'select5', 'select6'], { x: 100, y: 350 }, [195, 0]),
      ['button', 'AppPreload/Button', oneButton],
      ['desc', 'rich', { x: 60, y: 110, w: 600, h: 60, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['count', 'none', '1', '2', '3', '4', '5', '6']],
    gears: [
      { on: 'count', page: 1, child: 'select1', set: { skin: 'selected' } },
      { on: 'count', page: 2, child: 'select2', set: { skin: 'selected' } },
      { on: 'count', page: 3, child: 'select3', set: { skin: 'selected' } },
      { on: 'count', page: 4, child: 'select4', set: { skin: 'selected' } },
      { on: 'count', page: 5, child: 'select5', set: { skin: 'selected' } },
      { on: 'count', page: 6, child: 'select6', set: { skin: 'selected' } },
    ],
  },
  DiceFace: {
    size: [130, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'bare' }],
      ['num', 'text', { fill: true, skin: 'big', size: 64, align: 'center' }],
    ],
  },
} as const satisfies Components;
