import { definePackage } from '../../platform/kit/package';

export const MGBreakThrough = definePackage('MGBreakThrough', '7g931c4d', {
  BreakThroughHuoQiu: {
    children: [['n0', 'component']],
  },
  BreakThroughRoadblock: {
    children: [
      ['img', 'loader'],
      ['count', 'text'],
    ],
  },
  Button: {
    children: [
      ['button', 'button'],
      ['btText', 'text'],
    ],
    controllers: [['color', '0', '1']],
  },
  BreakThroughSuccessDlg: {
    children: [
      ['bg', 'image'],
      ['title', 'text'],
      ['button', 'button'],
      ['exit', 'button'],
      ['next', 'button'],
    ],
    controllers: [['c1', '0', '1']],
  },
  BreakThroughFailDlg: {
    children: [
      ['bg', 'image'],
      ['title', 'text'],
      ['close', 'button'],
      ['again', 'button'],
    ],
  },
  BreakThroughCloseDlg: {
    children: [
      ['bg', 'image'],
      ['title', 'text'],
      ['sure', 'button'],
      ['cancel', 'button'],
    ],
  },
  BreakThroughMain: {
    children: [
      ['bg', 'image'],
      ['scene', 'MGBreakThrough/BreakThroughScene'],
      ['guide', 'component'],
      ['start', 'component'],
      ['add2', 'component'],
      ['mask', 'image'],
      ['progress', 'progress'],
      ['startClick', 'component'],
      ['n73', 'component'],
      ['skinTxt', 'text'],
      ['n75', 'component'],
      ['skinBtn', 'button'],
    ],
  },
  BreakThroughTeam: {
    children: [
      ['n7', 'component'],
      ['count', 'text'],
      ['node', 'component'],
      ['kuo', 'clip'],
    ],
  },
  BreakThroughEvent: {
    children: [['bg', 'image']],
  },
  BreakThroughScene: {
    children: [
      ['treeNode', 'component'],
      ['n0', 'component'],
      ['n1', 'component'],
      ['roadNode', 'component'],
      ['eventNode', 'component'],
      ['team', 'component'],
      ['effectNode', 'component'],
      ['bulletNode', 'component'],
      ['stage', 'text'],
      ['difficulty', 'image'],
    ],
  },
  BreakThroughPlayer: {
    children: [
      ['player', 'component'],
      ['cloud', 'component'],
      ['cloudEffect', 'component'],
      ['yun2', 'component'],
      ['shouji', 'component'],
      ['shouji2', 'component'],
    ],
  },
  BreakThroughBOSS: {
    children: [
      ['round', 'component'],
      ['door', 'component'],
      ['boss', 'component'],
      ['di2', 'image'],
      ['bar2top', 'progress'],
      ['name', 'text'],
    ],
  },
  BreakThroughFinal: {
    children: [['bg', 'image']],
  },
  BreakThroughAdd2: {
    children: [
      ['bg', 'image'],
      ['num_0', 'text'],
      ['num_1', 'text'],
      ['num_2', 'text'],
      ['num_3', 'text'],
      ['arrow', 'loader'],
    ],
  },
  BreakThroughGuide: {
    children: [
      ['desc', 'loader'],
      ['n1', 'component'],
      ['n2', 'component'],
      ['n3', 'component'],
      ['hand', 'component'],
    ],
    transitions: [['t0']],
  },
  BreakThroughAdd: {
    children: [
      ['bg0', 'image'],
      ['bg1', 'image'],
      ['icon', 'image'],
      ['count', 'text'],
    ],
  },
  BreakThroughRoad: {
    children: [
      ['road0', 'component'],
      ['road1', 'component'],
    ],
  },
  BreakThroughStart: {
    children: [['start', 'loader']],
    transitions: [['t0']],
  },
  BreakThroughTree: {
    children: [['tree', 'loader']],
    transitions: [['t0']],
  },
  BreakThroughMonster: {
    children: [
      ['round', 'component'],
      ['node', 'component'],
      ['count', 'text'],
    ],
  },
  BreakThroughLvBu: {
    children: [
      ['lvbu', 'component'],
      ['shouji', 'component'],
    ],
  },
  Progress: {
    children: [
      ['bg', 'image'],
      ['fg', 'component'],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    MGBreakThrough: typeof MGBreakThrough;
  }
}
