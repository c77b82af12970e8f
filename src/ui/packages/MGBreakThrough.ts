/*
 * Lays out the screens and pieces of a run along a road, with its gates, foes, runners, result
 * dialogs and chapter map, as one table of data without game logic. Components nest through
 * 'package/name' strings: the play screen places the scene, the scene places the team, and the
 * team places its count badge. Looks that vary are picked by a controller page, which gears turn
 * into property changes. The table goes to definePackage when the module loads, and the
 * declaration at the end adds its type to the shared Packages interface. AppPreload is imported
 * only to be loaded, since the chapter map names a button from it.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import { alike, thereAndBack } from './parts';
import { unseen } from './places';

/**
 * Page numbers count from 0 after the controller's name, so in ['color', 'gold', 'blue'] page 1 is
 * blue; a page inserted earlier shifts the numbers used in gears and in pages settings. In the
 * success dialog the centred button covers 195 to 445 of 640, across exit at 50 to 300 and next at
 * 340 to 590, so c1 has to keep hiding one set or the other. The play screen's backdrop runs from
 * -1000 to 1720 and from -600 to 1880, leaving 1000 and 600 spare beyond the edges of 720 by 1280.
 * The mask repeats those bounds, so change both together.
 */
export const MGBreakThrough = definePackage('MGBreakThrough', '7g931c4d', {
  /** A run along a road that comes towards the player. */
  BreakThroughMain: {
    size: [720, 1280],
    children: [
      ['bg', 'loader', { x: -1000, y: -600, w: 2720, h: 2480, fit: 'stretch', skin: 'sky' }],
      ['scene', 'MGBreakThrough/BreakThroughScene', { x: 0, y: 0 }],
      ['guide', 'MGBreakThrough/BreakThroughGuide', { center: 'x', bottom: 420 }],
      ['start', 'MGBreakThrough/BreakThroughStart', { center: 'x', y: 460 }],
      ['mask', 'shape', { x: -1000, y: -600, w: 2720, h: 2480, skin: 'shade', visible: false }],
      ['add2', 'MGBreakThrough/BreakThroughAdd2', { center: 'x', y: 360, visible: false }],
      ['progress', 'MGBreakThrough/Progress', { center: 'x', y: 110 }],
      ['startClick', 'component', { fill: true }],
      ['n73', 'shape', { right: 20, y: 160, w: 150, h: 62, skin: 'label' }],
      ['skinTxt', 'text', { right: 60, y: 160, w: 106, h: 62, skin: 'name', align: 'center' }],
      ['n75', 'shape', { right: 28, y: 176, w: 30, h: 30, skin: 'skip', touchable: false }],
      ['skinBtn', 'button', { right: 20, y: 160, w: 150, h: 62, skin: 'bare' }],
    ],
  },
  BreakThroughScene: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['treeNode', 'component', { x: 0, y: 0, w: 1, h: 1 }],
      ...alike('shape', ['n0', 'n1'], unseen),
      ['roadNode', 'component', { x: 0, y: 0, w: 1, h: 1 }],
      ['eventNode', 'component', { x: 0, y: 0, w: 1, h: 1 }],
      ['team', 'MGBreakThrough/BreakThroughTeam', { x: 360, y: 1040, pivot: [0.5, 0.5], anchored: true }],
      ['effectNode', 'component', { x: 0, y: 0, w: 1, h: 1 }],
      ['bulletNode', 'component', { x: 0, y: 0, w: 1, h: 1 }],
      ['plate', 'shape', { x: 16, y: 160, w: 230, h: 84, skin: 'label' }],
      ['stage', 'text', { x: 30, y: 164, w: 206, h: 40, skin: 'title' }],
      ['difficulty', 'text', { x: 30, y: 204, w: 206, h: 34, skin: 'name' }],
    ],
  },
  BreakThroughStart: {
    size: [480, 130],
    opaque: false,
    children: [
      ['start', 'loader', { fill: true, pivot: [0.5, 0.5] }],
      ['words', 'text', { x: 40, y: 0, right: 40, bottom: 0, skin: 'big', align: 'center' }],
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'start', scale: [1, 1.08], ms: 500 }), auto: Infinity }]],
  },
  BreakThroughGuide: {
    size: [560, 220],
    opaque: false,
    children: [
      ['desc', 'loader', { x: 60, y: 0, w: 440, h: 90 }],
      ['words', 'text', { x: 80, y: 0, w: 400, h: 90, skin: 'name', align: 'center' }],
      ['n1', 'shape', { x: 60, y: 140, w: 440, h: 10, skin: 'track' }],
      ['n2', 'shape', { x: 20, y: 126, w: 40, h: 40, skin: 'arrowLeft' }],
      ['n3', 'shape', { right: 20, y: 126, w: 40, h: 40, skin: 'arrow' }],
      ['hand', 'shape', { x: 80, y: 130, w: 80, h: 80, skin: 'hand' }],
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'hand', x: [80, 400], ms: 900, ease: 'sineInOut' }), auto: Infinity }]],
  },
  Progress: {
    size: [480, 34],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['fg', 'loader', { x: 4, y: 4, w: 472, h: 26, skin: 'bar' }],
    ],
  },
  BreakThroughTree: {
    size: [280, 520],
    opaque: false,
    children: [['tree', 'loader', { fill: true }]],
    transitions: [['t0', { steps: [{ child: 'tree', alpha: [0, 1], ms: 200 }] }]],
  },
  /** One strip of the road; its two looks take turns. */
  BreakThroughRoad: {
    size: [884, 243],
    opaque: false,
    children: [
      ['road0', 'loader', { fill: true, fit: 'stretch', skin: 'runRoad' }],
      ['road1', 'loader', { fill: true, fit: 'stretch', skin: 'runRoad2' }],
    ],
  },
  BreakThroughEvent: {
    size: [720, 300],
    opaque: false,
    children: [['bg', 'loader', { x: 0, y: 0, w: 720, h: 300, skin: 'bare' }]],
  },
  /** A gate that adds to the troop. */
  BreakThroughAdd: {
    size: [300, 240],
    opaque: false,
    children: [
      ['bg0', 'loader', { fill: true, skin: 'gateGood' }],
      ['bg1', 'loader', { fill: true, skin: 'gateBad', visible: false }],
      ['icon', 'loader', { center: 'x', y: 20, w: 90, h: 90 }],
      ['count', 'text', { x: 0, y: 120, w: 300, h: 90, skin: 'big', size: 84, color: '#ffffff', align: 'center' }],
    ],
  },
  /** A needle over four gains. */
  BreakThroughAdd2: {
    size: [560, 420],
    opaque: false,
    children: [
      ['bg', 'loader', { fill: true }],
      ['num_0', 'text', { x: 90, y: 70, w: 110, h: 50, skin: 'big', size: 40, align: 'center' }],
      ['num_1', 'text', { x: 224, y: 40, w: 86, h: 50, skin: 'big', size: 34, align: 'center' }],
      ['num_2', 'text', { x: 314, y: 48, w: 76, h: 50, skin: 'big', size: 28, align: 'center' }],
      ['num_3', 'text', { x: 392, y: 84, w: 90, h: 50, skin: 'big', size: 34, align: 'center' }],
      ['arrow', 'shape', { x: 130, y: 110, w: 300, h: 300, skin: 'needle', pivot: [0.5, 1] }],
    ],
  },
  BreakThroughRoadblock: {
    size: [260, 160],
    opaque: false,
    children: [
      ['img', 'loader', { fill: true }],
      ['count', 'text', { x: 0, y: 40, w: 260, h: 80, skin: 'big', align: 'center' }],
    ],
  },
  BreakThroughMonster: {
    size: [320, 260],
    opaque: false,
    children: [
      ['round', 'shape', { x: 30, y: 170, w: 260, h: 70, skin: 'groundShadow' }],
      ['node', 'component', { x: 160, y: 200, w: 1, h: 1 }],
      ['count', 'MGBreakThrough/BreakThroughCount', { center: 'x', y: 0 }],
    ],
  },
  BreakThroughBOSS: {
    size: [480, 480],
    opaque: false,
    children: [
      ['round', 'shape', { x: 60, y: 380, w: 360, h: 90, skin: 'groundShadow' }],
      ['door', 'loader', { x: 40, y: 20, w: 400, h: 430, skin: 'bare' }],
      ['boss', 'MGBreakThrough/BossFigure', { x: 90, y: 90 }],
      ['di2', 'shape', { x: 80, y: 40, w: 320, h: 30, skin: 'track' }],
      ['bar2top', 'loader', { x: 84, y: 44, w: 312, h: 22, skin: 'barRed' }],
      ['name', 'text', { x: 80, y: 0, w: 320, h: 38, skin: 'name', align: 'center' }],
    ],
  },
  BossFigure: {
    size: [300, 350],
    opaque: false,
    children: [
      ['boss', 'loader', { fill: true }],
      ['shouji', 'clip', { fill: true, visible: false }],
    ],
  },
  MonsterFigure: {
    size: [130, 150],
    opaque: false,
    children: [
      ['monster', 'loader', { fill: true }],
      ['shouji', 'clip', { fill: true, visible: false }],
    ],
  },
  BreakThroughFinal: { size: [720, 240], opaque: false, children: [['bg', 'loader', { fill: true }]] },
  BreakThroughLvBu: {
    size: [300, 350],
    opaque: false,
    children: [
      ['lvbu', 'loader', { fill: true }],
      ['count', 'MGBreakThrough/BreakThroughCount', { center: 'x', y: -30 }],
      ['shouji', 'clip', { fill: true, visible: false }],
    ],
  },
  BreakThroughPlayer: {
    size: [188, 218],
    opaque: false,
    children: [
      ['player', 'loader', { fill: true }],
      ['cloud', 'clip', { x: 14, y: 160, w: 160, h: 60 }],
      ['cloudEffect', 'clip', { x: 14, y: 150, w: 160, h: 70 }],
      ['yun2', 'clip', { x: 14, y: 160, w: 160, h: 60 }],
      ['shouji', 'clip', { fill: true, visible: false }],
      ['shouji2', 'clip', { fill: true, visible: false }],
    ],
  },
  /** The runners, with their number above. */
  BreakThroughTeam: {
    size: [300, 300],
    opaque: false,
    children: [
      ['n7', 'shape', { x: 20, y: 220, w: 260, h: 70, skin: 'groundShadow' }],
      ['count', 'MGBreakThrough/BreakThroughCount', { center: 'x', y: -10 }],
      ['node', 'component', { x: 0, y: 0, w: 300, h: 300 }],
      ['kuo', 'clip', { fill: true, visible: false }],
    ],
  },
  BreakThroughCount: {
    size: [120, 50],
    opaque: false,
    children: [
      ['blue', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['red', 'shape', { fill: true, skin: 'barRed' }],
      ['count', 'text', { fill: true, skin: 'big', size: 36, color: '#ffffff', align: 'center' }],
    ],
    controllers: [['c1', 'own', 'foe']],
    gears: [
      { on: 'c1', page: 0, child: 'red', set: { visible: false } },
      { on: 'c1', page: 1, child: 'blue', set: { visible: false } },
    ],
  },
  BreakThroughHuoQiu: { size: [90, 90], opaque: false, children: [['n0', 'loader', { fill: true }]] },
  // Dialogs

  BreakThroughCloseDlg: {
    size: [640, 520],
    children: [
      ['bg', 'loader', { fill: true, skin: 'panel' }],
      ['title', 'text', { x: 40, y: 270, w: 560, h: 110, skin: 'title', align: 'center', valign: 'middle', wrap: true }],
      ['sure', 'MGBreakThrough/Button', { x: 50, bottom: 50, pages: { color: 1 } }],
      ['cancel', 'MGBreakThrough/Button', { right: 50, bottom: 50 }],
    ],
  },
  BreakThroughFailDlg: {
    size: [640, 520],
    children: [
      ['bg', 'loader', { fill: true, skin: 'panel' }],
      ['title', 'text', { x: 40, y: 270, w: 560, h: 110, skin: 'title', align: 'center', valign: 'middle', wrap: true }],
      ['close', 'MGBreakThrough/Button', { x: 50, bottom: 50, w: 250, h: 70, pages: { color: 1 } }],
      ['again', 'MGBreakThrough/Button', { right: 50, bottom: 50 }],
    ],
  },
  BreakThroughSuccessDlg: {
    size: [640, 520],
    children: [
      ['bg', 'loader', { fill: true, skin: 'panel' }],
      ['title', 'text', { x: 40, y: 270, w: 560, h: 110, skin: 'title', align: 'center', valign: 'middle', wrap: true }],
      ['button', 'MGBreakThrough/Button', { center: 'x', bottom: 50 }],
      ['exit', 'MGBreakThrough/Button', { x: 50, bottom: 50, pages: { color: 1 } }],
      ['next', 'MGBreakThrough/Button', { right: 50, bottom: 50 }],
    ],
    controllers: [['c1', 'review', 'usual']],
    gears: [
      { on: 'c1', page: 0, child: ['exit', 'next'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'button', set: { visible: false } },
    ],
  },
  Button: {
    kind: 'button',
    size: [250, 70],
    children: [
      ['button', 'shape', { fill: true, skin: 'button' }],
      ['btText', 'text', { fill: true, skin: 'buttonText', size: 22, align: 'center' }],
    ],
    controllers: [['color', 'gold', 'blue']],
    gears: [{ on: 'color', page: 1, child: 'button', set: { skin: 'buttonBlue' } }],
  },
  /** The chapters with their stages. */
  BreakThroughStage: {
    size: [720, 1280],
    children: [
      ['panel', 'MGBreakThrough/MapPanel', { fill: true }],
      ['stages', 'list', { x: 40, y: 200, right: 40, bottom: 200, item: 'MGBreakThrough/MapStageItem', gap: 20, virtual: true }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 60, w: 306, h: 70 }],
      ['plate', 'shape', { center: 'x', y: 98, w: 420, h: 76, skin: 'plate' }],
      ['title', 'text', { center: 'x', y: 98, w: 380, h: 76, skin: 'title', align: 'center' }],
      ['back', 'button', { x: 16, y: 104, w: 64, h: 64, skin: 'round' }],
      ['arrow', 'shape', { x: 32, y: 120, w: 32, h: 32, skin: 'back', touchable: false }],
    ],
  },
  MapPanel: { size: [720, 1280], children: [['bg', 'loader', { x: 0, y: -200, w: 720, bottom: -200, fit: 'cover', endless: true, skin: 'page' }]] },
  MapStageItem: {
    size: [640, 140],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['icon', 'MGBreakThrough/StageIcon', { x: 20, y: 15 }],
      ['name', 'text', { x: 150, y: 14, w: 410, h: 46, skin: 'title' }],
      ['stateTxt', 'text', { x: 150, y: 70, w: 470, h: 40, skin: 'soft' }],
      ['passed', 'shape', { right: 24, y: 16, w: 48, h: 48, skin: 'tick' }],
    ],
    controllers: [['state', 'open', 'locked', 'far']],
    gears: [{ on: 'state', page: [1, 2], child: 'name', set: { alpha: 0.6 } }],
  },
  StageIcon: {
    size: [110, 110],
    children: [
      ['icon', 'loader', { fill: true, skin: 'portrait' }],
      ['lock', 'shape', { center: 'both', w: 50, h: 50, skin: 'lock', visible: false }],
    ],
    controllers: [['state', 'open', 'locked']],
    gears: [{ on: 'state', page: 1, child: 'lock', set: { visible: true } }],
  },
});

/**
 * Because this file has imports of its own, the block extends the existing module instead of
 * declaring a new one. The path has to resolve to the same module that definePackage is imported
 * from, so a move of this file means changing both strings. The block exists for the type checker
 * alone and leaves nothing behind at run time: knowing the type of a package does not load it.
 * Code that needs the layouts present must still import this module so that the definePackage call
 * above runs, just as this file does with AppPreload.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, which lets each package module add its own member without a
  // central list to edit. This has to stay an interface, as a type alias cannot be merged. A
  // second member with the same name but a different type is a compile error, so a package name
  // can be claimed by one table only. The order in which modules are read makes no difference to
  // the merged result.
  interface Packages {
    /**
     * The type is read off the constant, so a component added to the table needs no second entry
     * here. The member name matches the first argument of definePackage and the prefix in paths
     * such as 'MGBreakThrough/BreakThroughCount'; a rename has to reach all three. The prefix also
     * keeps equal component names apart: the result dialogs use 'MGBreakThrough/Button', which has
     * a gold and a blue page, while the chapter map uses 'AppPreload/Button'.
     */
    MGBreakThrough: typeof MGBreakThrough;
  }
}
