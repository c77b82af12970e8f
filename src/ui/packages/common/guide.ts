import type { Components } from '../../../platform/kit/package';
import { thereAndBack } from '../parts';
import { spot } from '../places';

/** The tutorial. */
export const guide = {
  /** The tutorial's cover: four blockers around the place to press, the hand that points at it, and the narrator. */
  GuideCom: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n1', 'shape', { x: 0, y: 0, w: 720, h: 400, skin: 'shade', touchable: true }],
      ['n2', 'shape', { x: 0, y: 400, w: 200, h: 200, skin: 'shade', touchable: true }],
      ['n3', 'shape', { x: 400, y: 400, w: 320, h: 200, skin: 'shade', touchable: true }],
      ['n4', 'shape', { x: 0, y: 600, w: 720, h: 680, skin: 'shade', touchable: true }],
      ['n6', 'component', { fill: true, visible: false }], // while the hand is on its way
      ['n7', 'component', { fill: true, visible: false }], // a press anywhere
      ['n11', 'shape', { x: 300, y: 500, w: 200, h: 10, pivot: [0, 0.5], anchored: true, skin: 'goldLine', visible: false }],
      ['n10', 'CommonCom/GuideHand', { x: 300, y: 500, touchable: false, visible: false }],
      ['n0', 'CommonCom/GuideHand', { x: 300, y: 500, touchable: false }],
      ['desCom', 'CommonCom/GuideTalkCom', { x: 40, y: 700, touchable: false }],
      ['n8', 'shape', { center: 'x', y: 136, w: 150, h: 44, skin: 'toast' }],
      ['skinTxt', 'text', { center: 'x', y: 136, w: 150, h: 44, skin: 'soft', align: 'center' }],
      ['n9', 'component', spot(0, 0)],
      ['skinBtn', 'component', { center: 'x', y: 126, w: 170, h: 64 }],
      ['prominent', 'shape', { x: 0, y: 0, w: 10, h: 10, skin: 'selected', visible: false }],
    ],
  },
  /** Its finger is at 0, 0. `n1` is there while it rests. */
  GuideHand: {
    size: [1, 1],
    opaque: false,
    children: [
      ['n1', 'CommonCom/GuideRing', { x: 0, y: 0, anchored: true, pivot: [0.5, 0.5] }],
      ['n0', 'shape', { x: -38, y: 0, w: 110, h: 110, skin: 'hand' }],
    ],
    transitions: [['t0', { auto: Infinity, steps: thereAndBack({ child: 'n0', y: [0, 18], ms: 420, ease: 'sineInOut' }) }]],
  },
  GuideRing: {
    size: [90, 90],
    opaque: false,
    children: [['n0', 'shape', { fill: true, pivot: [0.5, 0.5], skin: 'ring' }]],
    transitions: [
      [
        't0',
        {
          auto: Infinity,
          steps: [{ child: 'n0', scale: [0.5, 1.4], alpha: [1, 0], ms: 840, ease: 'quadOut' }],
        },
      ],
    ],
  },
  /** Runs together where the player shall look. */
  GuideFocus: {
    size: [400, 400],
    opaque: false,
    children: [['n0', 'shape', { x: 140, y: 140, w: 120, h: 120, pivot: [0.5, 0.5], skin: 'ring' }]],
    transitions: [['t0', { steps: [{ child: 'n0', scale: [3, 0.8], alpha: [0.2, 1], ms: 400, ease: 'quadOut' }] }]],
  },
  GuideTalkCom: {
    size: [640, 190],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 90, y: 30, right: 0, bottom: 0, skin: 'bubble' }],
      ['desHeadIcon', 'loader', { x: 0, y: 0, w: 180, h: 190 }],
      ['contentTxt', 'rich', { x: 200, y: 36, w: 416, h: 148, skin: 'ink', size: 24, valign: 'middle', wrap: true }],
    ],
  },
  GuideGodShowDlg: {
    size: [720, 1280],
    children: [['god', 'loader', { center: 'both', w: 720, h: 900 }]],
    transitions: [['t0', { steps: thereAndBack({ child: 'god', alpha: [0, 1], ms: 400 }, 1800) }]],
  },
} as const satisfies Components;
