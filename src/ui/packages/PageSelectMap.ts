import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { thereAndBack } from './parts';
import { closeCorner, frame, itemRow, oneButton, titleTop } from './places';

export const PageSelectMap = definePackage('PageSelectMap', 'sm7k2wqa', {
  /** The campaign's chapters, one picture for each, side by side. */
  Map: {
    size: [720, 1280],
    children: [
      ['n0', 'list', { fill: true, item: 'PageSelectMap/Chapter', flow: 'pages', columns: 1, virtual: true }],
      ['n1', 'shape', { center: 'x', y: 104, w: 420, h: 96, skin: 'toast' }],
      ['n2', 'text', { x: 20, bottom: 168, w: 200, h: 28, skin: 'soft' }],
      ['n3', 'text', { center: 'x', y: 108, w: 400, h: 46, skin: 'title', align: 'center' }],
      ['n4', 'rich', { center: 'x', y: 156, w: 400, h: 34, align: 'center' }], // progress
      ['n5', 'shape', { right: 10, y: 600, w: 64, h: 64, skin: 'arrow' }],
      ['n6', 'shape', { x: 10, y: 600, w: 64, h: 64, skin: 'arrowLeft' }],
      ['n7', 'text', { x: 20, bottom: 130, w: 300, h: 34, skin: 'name' }],
      ['n8', 'button', { right: 16, bottom: 130, w: 190, h: 58, skin: 'buttonBlue' }], // world level
      ['n9', 'PageSelectMap/SweepCom', { center: 'x', bottom: 200, visible: false }],
    ],
    controllers: [['state', 'browse', 'sweep', 'guide']],
    transitions: [['t0', { steps: thereAndBack({ alpha: [0, 1], ms: 300 }, 2200) }]],
  },
  Chapter: {
    size: [720, 1280],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['n1', 'component', { x: 0, y: 0, w: 720, h: 1280 }],
      ['n2', 'component', { x: 0, y: 0, w: 720, h: 1280 }],
    ],
  },
  SweepCom: {
    size: [260, 60],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'text', { fill: true, align: 'center' }],
    ],
  },
  /** A stage's flag on the map. */
  StageMark: {
    size: [64, 64],
    opaque: false,
    children: [
      ['n0', 'shape', { x: -26, y: -26, w: 52, h: 52, skin: 'portrait' }],
      ['n1', 'shape', { x: -13, y: -13, w: 26, h: 26, skin: 'flag' }],
      ['n2', 'text', { x: -50, y: 28, w: 100, h: 26, skin: 'iconName', align: 'center' }],
    ],
    controllers: [['state', 'ahead', 'passed', 'current', 'later', 'officeAhead', 'officeHere']],
    gears: [
      { on: 'state', page: 1, child: 'n1', set: { skin: 'tick' } },
      { on: 'state', page: [2, 5], child: 'n1', set: { skin: 'swords' } },
      { on: 'state', page: 3, child: 'n1', set: { skin: 'lock' } },
      { on: 'state', page: 4, child: 'n1', set: { skin: 'crown' } },
    ],
  },
  /** Who stands at a stage, and what it grants. */
  StageInfo: {
    size: [100, 100],
    opaque: false,
    children: [
      ['n2', 'component', { x: -60, y: -110, w: 120, h: 30, touchable: false }],
      ['n3', 'PageSelectMap/OtherHead', { x: 10, y: -96 }],
      ['n4', 'PageSelectMap/OwnHead', { x: -44, y: -130 }],
      ['n6', 'component', { x: -45, y: -45, w: 90, h: 90 }],
      ['n7', 'PageSelectMap/OfficeIcon', { x: 18, y: -20 }],
    ],
    controllers: [
      ['state', 'ahead', 'passed', 'current', 'later', 'officeAhead', 'officeHere'],
      ['click', 'ahead', 'aheadPlayers', 'passed', 'passedPlayers', 'here', 'herePlayers', 'office', 'officeHere'],
      ['num', '0', '1', '2', '3'],
    ],
    gears: [
      { on: 'state', page: [0, 1, 3, 4], child: 'n4', set: { visible: false } },
      { on: 'state', page: [0, 1, 2, 3], child: 'n7', set: { visible: false } },
      { on: 'num', page: 0, child: 'n3', set: { visible: false } },
    ],
  },
  OwnHead: {
    size: [88, 104],
    opaque: false,
    children: [
      ['n0', 'shape', { center: 'x', y: 78, w: 26, h: 26, skin: 'arrowDown' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 4, y: 0, scale: 0.83 }],
    ],
  },
  OtherHead: { size: [56, 56], opaque: false, children: [['n2', 'CommonCom/RoleHeadCom', { x: 0, y: 0, scale: 0.55 }]] },
  OfficeIcon: { size: [52, 52], children: [['n0', 'PageSelectMap/OfficePicture', { x: 0, y: 0 }]] },
  OfficePicture: {
    size: [52, 52],
    children: [
      ['n0', 'loader', { fill: true, skin: 'shield' }],
      ['n3', 'shape', { fill: true, skin: 'ring', visible: false }],
    ],
  },
  /** What a stage holds: its enemies, its drops and the players there. */
  StageWindow: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n4', 'loader', { x: 36, y: 92, w: 648, h: 150, fit: 'cover', skin: 'well' }],
      ['n5', 'shape', { x: 36, y: 180, w: 648, h: 62, skin: 'label' }],
      ['n10', 'text', { x: 50, y: 186, w: 620, h: 50, skin: 'title', align: 'center' }],
      ['n11', 'text', { x: 46, y: 254, w: 300, h: 32, skin: 'heading' }],
      ['n6', 'list', { x: 46, y: 292, w: 628, h: 128, item: 'PageSelectMap/StagePlayer', flow: 'right', gap: 10 }],
      ['n15', 'text', { x: 46, y: 292, w: 628, h: 120, skin: 'soft', align: 'center' }],
      ['n12', 'text', { x: 46, y: 430, w: 300, h: 32, skin: 'heading' }],
      ['n7', 'list', { x: 46, y: 468, w: 628, h: 110, ...itemRow, gap: 12 }],
      ['n13', 'text', { x: 46, y: 590, w: 300, h: 32, skin: 'heading' }],
      ['n14', 'text', { x: 350, y: 590, w: 324, h: 32, skin: 'soft', align: 'right' }],
      ['n8', 'list', { x: 46, y: 630, w: 628, h: 300, item: 'PageSelectMap/EnemyTeam', gap: 8 }],
      ['n9', 'AppPreload/Button', oneButton],
    ],
  },
  StagePlayer: {
    size: [116, 128],
    children: [
      ['n0', 'CommonCom/RoleHeadCom', { x: 10, y: 2 }],
      ['name', 'text', { x: 0, y: 102, w: 116, h: 26, size: 16, align: 'center' }],
    ],
  },
  EnemyTeam: {
    size: [628, 146],
    children: [
      ['line', 'shape', { fill: true, skin: 'row' }],
      ['team', 'text', { x: 12, y: 0, w: 60, h: 146, skin: 'name', valign: 'middle', wrap: true }],
      ['enemys', 'list', { x: 74, y: 20, w: 546, h: 110, ...itemRow, gap: 4 }],
    ],
  },
  WorldLevel: {
    size: [720, 340],
    children: [
      ['n0', 'shape', { ...frame, skin: 'panel' }],
      ['n1', 'button', closeCorner],
      ['n2', 'text', titleTop],
      ['n3', 'rich', { x: 60, y: 110, w: 600, bottom: 50, size: 24, wrap: true }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSelectMap: typeof PageSelectMap;
  }
}
