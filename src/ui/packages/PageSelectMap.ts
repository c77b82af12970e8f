/*
 * Lays out a campaign map paged chapter by chapter, and windows about stages, offices and the
 * world level. A page holds a picture under two full-size layers, the lower of which takes no
 * touches. A stage's small pieces are drawn around their own zero point, so placing the flag at a
 * point centres it there. The flag and the piece with the heads use the same six state pages in
 * the same order, and their gears go by those numbers, so a change to one list must be made in the
 * other.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { listSheet, thereAndBack } from './parts';
import { closeCorner, frame, itemRow, oneButton, titleTop } from './places';

/**
 * A stage's flag spans -32 to 32. Around it, other heads end at -88 + 56 = -32 on the left, the
 * office mark starts at 34 on the right, and the player's own head ends at -124 + 104 = -20, its
 * arrow over the flag. Own head shows on state pages 2 and 5, the office mark on 4 and 5, so page
 * 5 shows both. The sweep hint sits at bottom 200, right above the sweep button, which reaches 138
 * + 62 = 200. Where a shared layout is spread, keys written after it win.
 */
export const PageSelectMap = definePackage('PageSelectMap', 'sm7k2wqa', {
  /** The campaign's chapters, one picture for each, side by side. */
  Map: {
    size: [720, 1280],
    children: [
      ['back', 'shape', { fill: true, skin: 'page' }],
      // In a wide window the map of the chapter in view goes on beside the list.
      ['land', 'loader', { x: 0, y: 0, w: 720, h: 1280, endless: true }],
      ['n0', 'list', { fill: true, item: 'PageSelectMap/Chapter', flow: 'pages', columns: 1, virtual: true }],
      ['n1', 'shape', { x: 12, bottom: 14, w: 696, h: 112, skin: 'panel' }],
      ['n3', 'text', { x: 36, bottom: 68, w: 440, h: 44, skin: 'title', size: 26 }],
      ['n4', 'rich', { x: 36, bottom: 32, w: 440, h: 34 }], // progress
      ['n5', 'shape', { right: 8, y: 600, w: 72, h: 72, skin: 'arrow' }],
      ['n6', 'shape', { x: 8, y: 600, w: 72, h: 72, skin: 'arrowLeft' }],
      ['here', 'shape', { x: 12, y: 102, w: 300, h: 66, skin: 'toast', touchable: false }],
      ['n2', 'text', { x: 28, y: 106, w: 270, h: 26, skin: 'soft' }],
      ['n7', 'text', { x: 28, y: 132, w: 272, h: 30, skin: 'name', size: 18 }],
      ['n8', 'AppPreload/Button', { right: 32, bottom: 40, w: 190, h: 60, skin: 'buttonBlue' }], // world level
      ['sweep', 'AppPreload/Button', { right: 16, bottom: 138, w: 230, h: 62 }],
      ['n9', 'PageSelectMap/SweepCom', { center: 'x', bottom: 200, visible: false }],
    ],
    controllers: [['state', 'browse', 'sweep', 'guide']],
    transitions: [['t0', { steps: thereAndBack({ alpha: [0, 1], ms: 300 }, 2200) }]],
  },
  Chapter: {
    size: [720, 1280],
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['n1', 'component', { x: 0, y: 0, w: 720, h: 1280, touchable: false }],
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
      ['n0', 'shape', { x: -32, y: -32, w: 64, h: 64, skin: 'portrait' }],
      ['n1', 'shape', { x: -18, y: -18, w: 36, h: 36, skin: 'flag' }],
      ['n2', 'text', { x: -50, y: 32, w: 100, h: 30, skin: 'iconName', size: 24, align: 'center' }],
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
      ['n3', 'PageSelectMap/OtherHead', { x: -88, y: -44, touchable: false }],
      ['n4', 'PageSelectMap/OwnHead', { x: -44, y: -124, touchable: false }],
      ['n6', 'component', { x: -80, y: -45, w: 125, h: 90 }],
      ['n7', 'PageSelectMap/OfficeIcon', { x: 34, y: -26 }],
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
      ['n1', 'CommonCom/RoleHeadCom', { x: -4, y: -14 }],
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
      ['n11', 'text', titleTop],
      ['n13', 'text', { x: 46, y: 254, w: 600, h: 32, skin: 'heading' }],
      ['n6', 'list', { x: 46, y: 292, w: 628, h: 128, item: 'PageSelectMap/StagePlayer', flow: 'right', gap: 10 }],
      ['n15', 'text', { x: 46, y: 292, w: 628, h: 120, skin: 'soft', align: 'center' }],
      ['n12', 'text', { x: 46, y: 430, w: 300, h: 32, skin: 'heading' }],
      ['n7', 'list', { x: 46, y: 468, w: 628, h: 110, ...itemRow, gap: 12 }],
      ['n14', 'text', { x: 46, y: 590, w: 600, h: 32, skin: 'heading' }],
      ['n8', 'list', { x: 46, y: 626, w: 628, h: 316, item: 'PageSelectMap/EnemyTeam' }],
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
    size: [628, 158],
    children: [
      ['line', 'shape', { x: 0, y: 155, w: 628, h: 2, skin: 'line' }],
      ['team', 'text', { x: 8, y: 2, w: 400, h: 34, skin: 'name' }],
      ['enemys', 'list', { x: 4, y: 40, w: 622, h: 110, item: 'PageSelectMap/EnemyCell', flow: 'right', gap: 0 }],
    ],
  },
  EnemyCell: { size: [120, 110], children: [['icon', 'CommonCom/ItemIconCom', { x: 4, y: 0 }]] },
  OfficeRanks: { size: [720, 760], children: listSheet('well', 'list', 'PageSelectMap/OfficeRank') },
  OfficeRank: {
    size: [644, 100],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 14, y: 10, w: 80, h: 80 }],
      ['name', 'text', { x: 110, y: 12, w: 440, h: 40, skin: 'heading' }],
      ['stage', 'text', { x: 110, y: 54, w: 440, h: 32, skin: 'soft' }],
      ['reached', 'shape', { right: 24, y: 28, w: 44, h: 44, skin: 'tick' }],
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

/**
 * Adds this package to the shared Packages interface for the type checker alone; the block leaves
 * nothing behind at run time, so the file still has to be imported for definePackage to run. The
 * key is written by hand: keep it equal to the first argument of definePackage and to the prefix
 * in strings such as 'PageSelectMap/Chapter'. The rest comes from typeof and follows what
 * definePackage returns. If another block gave this key a different type, the compiler would
 * refuse it.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageSelectMap: typeof PageSelectMap;
  }
}
