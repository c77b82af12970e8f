import type { Components } from '../../../../platform/kit/package';
import { redPoint, spot } from '../../places';
import { help, TASK, task } from './shared';

/** Task activities that open day by day, under one great reward. */
export const targets = {
  title_GodHeart: {
    size: [720, 1160],
    opaque: false,
    children: [
      ['n0', 'loader', { x: 0, y: 92, right: 0, bottom: 0, fit: 'cover' }],
      ['head', 'shape', { x: 20, y: 110, w: 680, h: 250, skin: 'card' }],
      ['n1', 'button', { ...help, right: 34, y: 120 }],
      ['n6', 'loader', { x: 40, y: 226, w: 110, h: 110 }],
      ['track', 'shape', { x: 164, y: 282, w: 390, h: 30, skin: 'track' }],
      ['n5', 'loader', { x: 167, y: 285, w: 384, h: 24, skin: 'bar' }],
      ['n19', 'text', { x: 164, y: 282, w: 390, h: 30, skin: 'number', align: 'center' }],
      ['n7', 'CommonCom/ItemIconCom', { x: 572, y: 230 }],
      ['n3', 'component', spot(550, 256)], // for its effect this counts twice
      ['n17', 'rich', { x: 40, y: 126, w: 570, h: 40, skin: 'gold' }],
      ['n18', 'rich', { x: 40, y: 170, w: 570, h: 60, wrap: true }],
      ['n20', 'PageNewActivity/GodHeartTabs', { x: 20, y: 368 }],
      ['sheet', 'shape', { x: 20, y: 606, right: 20, bottom: 4, skin: 'card' }],
      ['n21', 'PageNewActivity/GodHeartSubTabs', { x: 38, y: 542 }],
      ['n15', 'list', { x: 38, y: 620, w: 644, bottom: 16, item: 'PageNewActivity/GodHeartTask', gap: 8, virtual: true }],
    ],
  },
  GodHeartTabs: {
    size: [680, 166],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['tabUI', 'PageNewActivity/GodHeartTabRow', { x: 10, y: 8 }],
      ['name', 'text', { x: 10, y: 120, w: 660, h: 40, skin: 'heading', align: 'center' }],
    ],
  },
  GodHeartTabRow: {
    size: [660, 110],
    children: [['tabs', 'list', { fill: true, item: 'PageNewActivity/GodHeartTab', flow: 'right', gap: 10, align: 'center' }]],
  },
  GodHeartTab: {
    size: [110, 110],
    children: [
      ['bg', 'shape', { x: 4, y: 4, right: 4, bottom: 4, skin: 'slot' }],
      ['icon', 'loader', { x: 55, y: 55, w: 160, h: 160, pivot: [0.5, 0.5], anchored: true, scale: 0.51 }],
      ['frame', 'shape', { fill: true, skin: 'selected' }],
      ['padlock', 'shape', { x: 4, bottom: 6, w: 40, h: 40, skin: 'lock' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [
      ['lock', 'open', 'locked'],
      ['select', 'no', 'yes'],
    ],
    gears: [
      { on: 'lock', page: 0, child: 'padlock', set: { visible: false } },
      { on: 'lock', page: 1, child: 'icon', set: { saturation: 0 } },
      { on: 'select', page: 0, child: 'frame', set: { visible: false } },
    ],
  },
  GodHeartSubTabs: {
    size: [644, 62],
    children: [['n4', 'list', { fill: true, item: 'PageNewActivity/GodHeartSubTab', flow: 'right', gap: 8 }]],
    controllers: [['index', '0', '1', '2', '3', '4', '5']],
  },
  GodHeartSubTab: {
    size: [190, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['title', 'text', { fill: true, skin: 'name', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['select', 'no', 'yes']],
    gears: [{ on: 'select', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  GodHeartTask: {
    size: TASK,
    children: [
      ['n0', 'shape', task.back],
      ['n1', 'list', task.rewards],
      ['n2', 'PageNewActivity/TaskButton', task.button],
      ['n3', 'rich', task.text],
      ['n4', 'PageNewActivity/RoundBar', task.ring],
    ],
  },
} as const satisfies Components;
