/*
 * Lays out the page of the tower and the dialog of its tasks. `TowerBuildCom` fills the page with
 * a list of `TowerFloorItem`, without gaps so that the floors join, and lays the notes, side
 * buttons and building panel over it. A floor shows `n1` on the ground page and `n2` on the upper
 * one; `n1` is 491 high in a row of 282, so it reaches 209 below its own row. `TowerTaskCom` takes
 * its banner and list from the shared measures, and its rows have no ring, so their rewards widen
 * from 340 to 448 and end at 458, just before the button at 464.
 */
import type { Components } from '../../../../platform/kit/package';
import { alike, thereAndBack } from '../../parts';
import { frame } from '../../places';
import { PAGE, TASK, task, taskBanner, taskList } from './shared';

/**
 * One stroke of the hammer in `TowerFloorItem`, from 30 to -40 degrees, turning about its pivot at
 * (96, 108) of its 120 square. The transition `t0` starts it at 0, 280 and 560, and `thereAndBack`
 * gets `at + swing.ms` as the time of the way back: 140, 420 and 700. The starts are written out
 * as twice `ms` apart, so a slower stroke needs them changed too: with 200 they would be 0, 400
 * and 800, or a stroke would begin before the last had returned. `n9` is hidden on page 0 of
 * `build`, so the strokes are seen on page 1.
 */
const swing = { child: 'n9', rotation: [30, -40], ms: 140 } as const;

/** The tower that all players build. */
export const tower = {
  TowerBuildCom: {
    size: PAGE,
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover' }],
      ['n1', 'list', { x: 0, y: 7, w: 720, h: 917, item: 'PageNewActivity/TowerFloorItem', gap: 0, virtual: true }],
      ['n3', 'PageNewActivity/TowerNote', { center: 'x', y: 56 }],
      ['plate', 'shape', { x: 170, y: 10, w: 380, h: 40, skin: 'label' }],
      ['n8', 'rich', { x: 170, y: 10, w: 380, h: 40, skin: 'gold', align: 'center' }],
      ...alike('PageNewActivity/SideButton', ['n4', 'n5', 'n6'], { x: 604, y: 14 }, [0, 116]),
      ['n9', 'button', { x: 24, y: 14, w: 66, h: 66, skin: 'magnifier' }],
      ['n7', 'PageNewActivity/DownBuildCom', { x: 20, bottom: 4 }],
    ],
  },
  TowerNote: {
    size: [440, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['title', 'rich', { x: 8, y: 0, right: 8, bottom: 0, size: 20, align: 'center' }],
    ],
  },
  DownBuildCom: {
    size: [680, 134],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'PageNewActivity/TowerNote', { center: 'x', y: 10, w: 640 }],
      ['n2', 'list', { x: 40, y: 70, w: 330, h: 44, item: 'PageNewActivity/TowerCost', flow: 'right', gap: 10 }],
      ['n4', 'rich', { x: 40, y: 70, w: 330, h: 44 }],
      ['n3', 'PageNewActivity/ActButton', { right: 30, y: 58, w: 236, h: 66 }],
    ],
  },
  TowerCost: {
    size: [110, 44],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 100, h: 100, scale: 0.42 }],
      ['count', 'text', { x: 43, y: 14, w: 66, h: 28, skin: 'number' }],
    ],
  },
  TowerFloorItem: {
    size: [720, 282],
    children: [
      ['n1', 'loader', { x: 60, y: 0, w: 600, h: 491 }],
      ['n2', 'loader', { x: 120, y: 0, w: 480, h: 282 }],
      ...alike('loader', ['n5', 'n6'], { x: 140, y: 60, w: 44, h: 76 }, [396, 0]),
      ...alike('loader', ['n7', 'n8'], { x: 140, y: 160, w: 44, h: 76 }, [396, 0]),
      ['plate', 'shape', { center: 'x', y: 40, w: 110, h: 50, skin: 'plate' }],
      ['n10', 'text', { center: 'x', y: 40, w: 110, h: 50, skin: 'title', align: 'center' }],
      ['n4', 'PageNewActivity/TowerHolder', { center: 'x', y: 108 }],
      ['n9', 'shape', { x: 440, y: 0, w: 120, h: 120, skin: 'hammer', pivot: [0.8, 0.9] }],
    ],
    controllers: [
      ['floor', 'ground', 'upper'],
      ['build', 'still', 'building'],
    ],
    gears: [
      { on: 'floor', page: 0, child: 'n2', set: { visible: false } },
      { on: 'floor', page: 1, child: 'n1', set: { visible: false } },
      { on: 'build', page: 0, child: 'n9', set: { visible: false } },
    ],
    transitions: [['t0', { steps: [0, 280, 560].flatMap(at => thereAndBack({ ...swing, at }, at + swing.ms)) }]],
  },
  TowerHolder: {
    size: [336, 136],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['n0', 'CommonCom/RoleHeadCom', { x: 16, y: 16 }],
      ['n4', 'text', { x: 128, y: 10, w: 200, h: 36, skin: 'name' }],
      ['n1', 'CommonCom/ServerLabelCom', { x: 128, y: 52, w: 76 }],
      ['n3', 'PageNewActivity/OfficeSign', { x: 214, y: 50 }],
      ['n2', 'PageNewActivity/TowerGuild', { x: 128, y: 90 }],
    ],
  },
  TowerGuild: {
    size: [200, 36],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 36, h: 36 }],
      ['n1', 'text', { x: 40, y: 0, w: 160, h: 36, skin: 'soft' }],
    ],
  },
  TowerTaskCom: {
    size: [720, 1000],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'loader', taskBanner],
      ['n2', 'list', { ...taskList, item: 'PageNewActivity/TowerTaskItem' }],
      ['n4', 'shape', { x: 44, y: 194, w: 300, h: 42, skin: 'label' }],
      ['n8', 'rich', { x: 44, y: 194, w: 300, h: 42, align: 'center' }],
    ],
  },
  TowerTaskItem: {
    size: TASK,
    children: [
      ['n0', 'shape', task.back],
      ['n1', 'list', { ...task.rewards, x: 10, w: 448 }],
      ['n2', 'PageNewActivity/TaskButton', { ...task.button, right: 10 }],
      ['n3', 'rich', task.text],
    ],
  },
} as const satisfies Components;
