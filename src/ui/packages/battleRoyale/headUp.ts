import type { Components } from '../../../platform/kit/package';
import { thereAndBack } from '../parts';
import { itemRow } from '../places';

/** So far does the panel of the troops slide. */
const SLIDE = 150;

/** What tells the player of his troops, his task and the events of the map. */
export const headUpViews = {
  TaskCom: {
    size: [330, 78],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['title', 'rich', { x: 16, y: 6, w: 90, h: 28, size: 20 }],
      ['desc', 'rich', { x: 16, y: 44, w: 298, h: 28, size: 18 }],
      ['rewards', 'list', { x: 126, y: 6, w: 272, h: 40, scale: 0.75, item: 'CommonCom/IconItem3', flow: 'right', touchable: false }],
      ['gou', 'text', { right: 12, y: 40, w: 34, h: 34, size: 28, color: '#7dff6a', align: 'center', text: '✓' }],
      ['mark', 'shape', { right: -8, y: -8, w: 22, h: 22, skin: 'redPoint', alpha: 0 }],
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'mark', alpha: [0, 1], ms: 400 }) }]],
  },
  DownPanel: {
    size: [720, 150],
    opaque: false,
    children: [['down', 'PageBattleRoyale/TeamPanel', { x: 0, y: 0 }]],
    transitions: [
      ['downTween', { steps: [{ child: 'down', y: [0, SLIDE], ms: 200 }] }],
      ['upTween', { steps: [{ child: 'down', y: [SLIDE, 0], ms: 200 }] }],
    ],
  },
  TeamPanel: {
    size: [720, 150],
    opaque: false,
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['items', 'list', { x: 10, y: 10, right: 10, h: 130, item: 'PageBattleRoyale/TroopCom', flow: 'right', gap: 8 }],
      ['btnUpDown', 'shape', { x: 300, y: -44, w: 120, h: 44, skin: 'toast', touchable: true }],
      ['arrow', 'text', { x: 360, y: -22, w: 36, h: 36, size: 28, align: 'center', text: '›', pivot: [0.5, 0.5], anchored: true, touchable: false }],
    ],
  },
  TroopCom: {
    size: [312, 130],
    children: [
      ['box', 'shape', { fill: true, skin: 'row', touchable: true }],
      ['name', 'text', { x: 12, y: 4, w: 170, h: 28, skin: 'name', touchable: false }],
      ['state', 'text', { x: 12, y: 32, w: 170, h: 26, skin: 'gold', size: 18, touchable: false }],
      ['icon', 'AppPreload/Button', { right: 8, y: 8, w: 120, h: 48 }],
      ['gods', 'list', { x: 11, y: 66, w: 562, h: 106, ...itemRow, scale: 0.52, touchable: false }],
    ],
  },
  MiniScene: {
    size: [360, 240],
    children: [
      ['bg', 'shape', { x: -6, y: -6, right: -6, bottom: -6, skin: 'panel' }],
      ['picture', 'component', { fill: true }],
    ],
  },
  TopTip: {
    size: [506, 42],
    children: [
      ['bg', 'shape', { fill: true, skin: 'plate' }],
      ['content', 'rich', { x: 0, y: 0, w: 506, h: 42, size: 20, align: 'center', valign: 'middle' }],
    ],
  },
  /** A resource that grows or shrinks. */
  ResourceChangeCom: {
    size: [220, 120],
    opaque: false,
    children: [
      ['item1', 'PageBattleRoyale/ResourceNum', { x: 30, y: 30 }],
      ['item2', 'PageBattleRoyale/ResourceNum', { x: 30, y: 0 }],
    ],
    controllers: [['c1', 'gain', 'loss']],
    gears: [
      { on: 'c1', page: 0, child: 'item2', set: { visible: false } },
      { on: 'c1', page: 1, child: 'item1', set: { visible: false } },
    ],
    transitions: [
      ['t0', { steps: [{ child: 'item1', y: [30, 0], alpha: [1, 0], ms: 1400 }] }],
      ['t1', { steps: [{ child: 'item2', y: [0, 30], alpha: [1, 0], ms: 1400 }] }],
    ],
  },
  ResourceNum: {
    size: [160, 44],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 40, h: 40 }],
      ['num', 'text', { x: 46, y: 0, w: 114, h: 44, skin: 'big', size: 28 }],
    ],
  },
  /** An event that the log tells. */
  EventComShow: {
    size: [244, 40],
    opaque: false,
    children: [
      ['player', 'PageBattleRoyale/EventPlayers', { x: 0, y: 0 }],
      ['desc', 'PageBattleRoyale/EventDesc', { x: 0, y: 0 }],
    ],
    controllers: [['c1', 'fight', 'told']],
    gears: [
      { on: 'c1', page: 0, child: 'desc', set: { visible: false } },
      { on: 'c1', page: 1, child: 'player', set: { visible: false } },
    ],
  },
  EventPlayers: {
    size: [244, 40],
    children: [
      ['bg', 'shape', { x: 0, y: 0, right: 0, bottom: 4, skin: 'toast' }],
      ['head1', 'CommonCom/RoleHeadCom', { x: 6, y: 3, scale: 0.3 }],
      ['name1', 'text', { x: 40, y: 0, w: 68, h: 36, size: 16, color: '#7dff6a' }],
      ['vs', 'shape', { center: 'x', y: 8, w: 20, h: 20, skin: 'swords' }],
      ['name2', 'text', { x: 136, y: 0, w: 68, h: 36, size: 16, color: '#ff9a7a', align: 'right' }],
      ['head2', 'CommonCom/RoleHeadCom', { x: 208, y: 3, scale: 0.3 }],
    ],
  },
  EventDesc: {
    size: [360, 40],
    children: [
      ['bg', 'shape', { x: 0, y: 0, right: 0, bottom: 4, skin: 'toast' }],
      ['desc', 'rich', { x: 12, y: 6, w: 336, size: 18, wrap: true }],
    ],
  },
} as const satisfies Components;
