/*
 * Describes the main page of a graded ranking together with its dialogs for matching, champions,
 * reports and rewards, all as plain data given to definePackage. Small components such as the
 * grade badge and the score label are defined once and placed by name in many parents, scaled
 * where the room is smaller, so a change to their size or inner offsets shows up in each of those
 * places. Controllers name a set of pages, and gears change children while a numbered page,
 * counted from 0, is shown. Several parts come from PageCrossLadder, which is therefore imported
 * before this package is defined.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageCrossLadder';
import { listSheet, tab } from './parts';
import { frame, itemRow, spot } from './places';

/**
 * Shared background of tiles for the main page and the match dialog. It takes no touches, so it
 * cannot scroll under a finger or catch a press meant for something else. MatchDlg spreads it
 * first and then sets y and bottom to -210, because later keys win; its list becomes 1280 + 210 +
 * 210 = 1700 high. Placed before the spread, those two values would be lost.
 */
const tiles = { x: 0, y: 0, w: 720, bottom: 0, item: 'PageCrossLadder/Di', flow: 'right', touchable: false } as const;

/**
 * Three podiums fill the top list: 3 * 220 + 2 * 10 = 680 of 692, so a wider Podium or gap breaks
 * the row. A Grade scaled by 0.74 is 148 high and ends at 230 + 148 = 378, where the podium's
 * score starts. In MatchDlg, n7 covers parts of both n4 and n5, so the gears show either the pair
 * (pages 0 and 2) or n7 (page 1). No gear touches n6, which stays hidden until code shows it.
 * MatchSide's card starts at 59 - 39 = 20 and ends at 700, which centres it although its parent is
 * offset.
 */
export const PageSuperDan = definePackage('PageSuperDan', 'superdan', {
  /** The best three of the extra ranking, and the player's grade. */
  ExtraRankMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n10', 'list', tiles],
      ['n12', 'loader', { fill: true, fit: 'cover', endless: true, skin: 'page' }],
      ['n9', 'loader', { x: 644, y: 100, w: 60, h: 60, skin: 'bare', touchable: false }],
      ['n0', 'list', { x: 14, y: 170, w: 692, h: 430, item: 'PageSuperDan/Podium', flow: 'right', gap: 10, align: 'center' }],
      ['n1', 'PageSuperDan/GradeBlock', { x: 20, y: 630 }],
      ['n2', 'PageCrossLadder/Time', { x: 14, y: 104 }],
      ['n3', 'PageCrossLadder/RightBtns', { right: 8, y: 600 }],
      ['n4', 'PageSuperDan/CountBlock', { x: 150, bottom: 240 }],
      ['n5', 'AppPreload/Button', { x: 40, bottom: 130, w: 300, h: 70, skin: 'buttonBlue' }],
      ['n6', 'AppPreload/Button', { right: 40, bottom: 130, w: 300, h: 70 }],
      ['n11', 'AppPreload/Button', { x: 440, y: 100, w: 190, h: 56, skin: 'buttonBlue' }],
    ],
    controllers: [['bg', '0', '1']],
  },
  /** The name of the group stands below, for those who show it. */
  Grade: {
    kind: 'label',
    size: [150, 200],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 5, y: 10, w: 140, h: 140 }],
      ['n1', 'text', { x: 27, y: 116, w: 100, h: 44, skin: 'ink', size: 34, bold: true, align: 'center', visible: false }],
      ['n2', 'text', { x: 25, y: 114, w: 100, h: 44, skin: 'starText', size: 34, align: 'center' }],
      ['title', 'text', { x: -15, y: 160, w: 180, h: 36, skin: 'heading', align: 'center' }],
    ],
  },
  Podium: {
    size: [220, 420],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 0, y: 200, w: 220, h: 220, skin: 'plate' }],
      ['n0', 'loader', { x: 80, y: 0, w: 60, h: 50, skin: 'bare' }],
      ['n3', 'CommonCom/RoleHeadCom', { x: 62, y: 56 }],
      ['n4', 'CommonCom/ServerLabelCom', { x: 55, y: 164 }],
      ['n5', 'PageSuperDan/Grade', { x: 54, y: 230, scale: 0.74 }],
      ['n6', 'PageSuperDan/ScoreCom', { x: 104, y: 378, w: 110 }],
      ['n7', 'PageCrossLadder/LikeBtn', { x: 160, y: 84 }],
      ['n8', 'text', { x: 6, y: 206, w: 208, h: 32, skin: 'name', align: 'center' }],
      ['n9', 'text', { x: 10, y: 378, w: 88, h: 34, skin: 'soft', align: 'right' }],
    ],
    controllers: [
      ['index', 'first', 'second', 'third'],
      ['has', 'none', 'player'],
    ],
    gears: [
      { on: 'has', page: 0, child: ['n4', 'n5', 'n6', 'n7', 'n8'], set: { visible: false } },
      { on: 'index', page: 0, child: 'bg', set: { skin: 'rowOwn' } },
    ],
  },
  ScoreCom: {
    size: [130, 34],
    children: [
      ['icon', 'shape', { x: 0, y: 2, w: 30, h: 30, skin: 'star' }],
      ['n1', 'text', { x: 34, y: 0, right: 0, h: 34, skin: 'gold' }],
    ],
  },
  GradeBlock: {
    size: [576, 230],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['n0', 'PageSuperDan/Grade', { x: 24, y: 14 }],
      ['n1', 'PageSuperDan/ScoreBar', { x: 200, y: 110 }],
      ['n2', 'text', { x: 200, y: 20, w: 350, h: 40, skin: 'heading' }],
      ['n3', 'text', { x: 200, y: 148, w: 120, h: 34, skin: 'number' }],
      ['n4', 'text', { x: 430, y: 148, w: 120, h: 34, skin: 'number', align: 'right' }],
      ['n5', 'text', { x: 200, y: 66, w: 170, h: 38, skin: 'name' }],
      ['n6', 'text', { x: 380, y: 66, w: 170, h: 38, skin: 'name', align: 'right' }],
    ],
  },
  ScoreBar: {
    kind: 'progress',
    size: [350, 32],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'shape', { x: 0, y: 0, w: 350, h: 32, skin: 'bar' }],
      ['title', 'text', { fill: true, size: 20, bold: true, outline: '#2a1c44', align: 'center' }],
    ],
  },
  CountBlock: {
    size: [320, 56],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['n2', 'text', { x: 18, y: 0, w: 170, h: 56, skin: 'soft' }],
      ['n3', 'rich', { x: 190, y: 0, w: 80, h: 56 }],
      ['more', 'shape', { right: 10, y: 10, w: 36, h: 36, skin: 'plus' }],
    ],
  },

  // Dialogs

  MatchDlg: {
    size: [720, 1280],
    children: [
      // As high as the tallest phones
      ['n0', 'list', { ...tiles, y: -210, bottom: -210 }],
      ['n1', 'PageSuperDan/Versus', { x: 0, y: 432 }],
      ['n2', 'PageSuperDan/MatchSide', { x: 59, y: 10 }],
      ['n3', 'PageSuperDan/MatchSide', { x: 59, y: 600 }],
      ['n4', 'AppPreload/Button', { x: 60, y: 1110, w: 270, h: 70, skin: 'buttonBlue' }],
      ['n5', 'AppPreload/Button', { x: 390, y: 1110, w: 270, h: 70 }],
      ['n6', 'AppPreload/Button', { x: 260, y: 1190, w: 200, h: 60, skin: 'buttonBlue', visible: false }],
      ['n7', 'AppPreload/Button', { x: 225, y: 1110, w: 270, h: 70, skin: 'buttonBlue' }],
      ['n8', 'component', spot(0, 0)], // effects
    ],
    controllers: [['button', 'waiting', 'matching', 'idle']],
    gears: [
      { on: 'button', page: 1, child: ['n4', 'n5'], set: { visible: false } },
      { on: 'button', page: [0, 2], child: 'n7', set: { visible: false } },
    ],
  },
  Versus: {
    size: [720, 200],
    children: [
      ['n0', 'loader', { x: 20, y: 52, w: 270, h: 6, fit: 'cover', skin: 'bare' }],
      ['n1', 'loader', { x: 430, y: 52, w: 270, h: 6, fit: 'cover', skin: 'bare' }],
      ['n2', 'loader', { x: 305, y: 0, w: 110, h: 110, skin: 'bare' }],
      ['n4', 'text', { x: 60, y: 145, w: 600, h: 46, skin: 'heading', size: 28, align: 'center' }],
    ],
  },
  /** Its corner lies where the effects of a match are measured from, and not on that of its card. */
  MatchSide: {
    size: [602, 407],
    opaque: false,
    children: [
      ['bg', 'shape', { x: -39, y: 57, w: 680, h: 350, skin: 'card' }],
      ['n3', 'list', { x: 4, y: 81, w: 600, h: 110, ...itemRow, gap: 15 }],
      ['n4', 'PageSuperDan/HeadBlock', { x: -15, y: 206 }],
      ['n2', 'CommonCom/PowerCom', { x: -5, y: 346 }],
      ['n1', 'PageSuperDan/Grade', { x: 461, y: 198 }],
    ],
  },
  HeadBlock: {
    size: [440, 120],
    children: [
      ['n0', 'loader', { x: 124, y: 108, w: 300, h: 4, fit: 'cover', skin: 'bare' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 12, y: 12 }],
      ['n2', 'CommonCom/ServerLabelCom', { x: 128, y: 16, w: 80 }],
      ['n3', 'text', { x: 128, y: 56, w: 300, h: 44, skin: 'heading' }],
    ],
  },
  ChampionDlg: { size: [720, 980], children: listSheet('well', 'n1', 'PageSuperDan/Champion') },
  Champion: {
    size: [644, 140],
    children: [
      ['n0', 'shape', { fill: true, skin: 'rowOwn' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 18, y: 20 }],
      ['n2', 'CommonCom/ServerLabelCom', { x: 132, y: 12, w: 70 }],
      ['n3', 'CommonCom/PowerCom', { x: 132, y: 50, w: 200, h: 38 }],
      ['n4', 'PageSuperDan/ScoreCom', { x: 350, y: 52 }],
      ['n5', 'loader', { x: 410, y: 10, w: 70, h: 34, skin: 'bare' }],
      ['n6', 'PageSuperDan/Grade', { x: 530, y: 0, scale: 0.6 }],
      ['n7', 'CommonCom/zhanmengCom', { x: 132, y: 98 }],
      ['n8', 'text', { x: 210, y: 12, w: 196, h: 30, skin: 'name' }],
      ['n9', 'text', { right: 16, y: 100, w: 230, h: 30, skin: 'soft', align: 'right' }],
    ],
  },
  ReportDlg: { size: [720, 1000], children: listSheet('well', 'n1', 'PageSuperDan/Report') },
  Report: {
    size: [644, 140],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 10, y: 10, w: 44, h: 44, skin: 'swords' }],
      ['n2', 'PageSuperDan/ScoreCom', { x: 270, y: 95 }],
      ['n3', 'CommonCom/RoleHeadCom', { x: 64, y: 22 }],
      ['n4', 'CommonCom/ServerLabelCom', { x: 180, y: 12, w: 70 }],
      ['n5', 'CommonCom/PowerCom', { x: 180, y: 48, w: 200, h: 36 }],
      ['n6', 'loader', { x: 386, y: 48, w: 60, h: 34, skin: 'bare' }],
      ['n7', 'PageSuperDan/Grade', { x: 490, y: 36, scale: 0.5 }],
      ['n8', 'button', { right: 12, bottom: 10, w: 60, h: 60, skin: 'round', text: '▶' }],
      ['n9', 'text', { right: 12, y: 4, w: 180, h: 36, skin: 'heading', size: 22, align: 'right' }],
      ['n10', 'text', { x: 180, y: 96, w: 86, h: 32, skin: 'soft' }],
      ['n11', 'text', { x: 256, y: 12, w: 190, h: 30, skin: 'name' }],
      ['n12', 'text', { right: 80, bottom: 0, w: 160, h: 26, skin: 'soft', size: 18, align: 'right' }],
    ],
  },
  RewardDlg: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'list', { x: 36, y: 96, w: 650, h: 68, item: 'PageCrossLadder/Tab', flow: 'right', gap: 8 }],
      ['n2', 'list', { x: 36, y: 174, w: 650, h: 56, item: 'PageSuperDan/GroupTab', flow: 'right', gap: 8 }],
      ['n3', 'shape', { x: 30, y: 242, right: 30, bottom: 110, skin: 'well' }],
      ['n4', 'list', { x: 38, y: 250, right: 38, bottom: 118, item: 'PageSuperDan/Reward', gap: 8 }],
      ['n6', 'text', { x: 40, bottom: 30, w: 640, h: 70, skin: 'soft', align: 'center', wrap: true }],
    ],
  },
  GroupTab: tab([156, 54], ['state', 'other', 'chosen']),
  Reward: {
    size: [644, 136],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['grade', 'PageSuperDan/Grade', { x: 14, y: 8, scale: 0.72 }],
      ['name', 'text', { x: 136, y: 24, w: 240, h: 40, skin: 'heading' }],
      ['desc', 'text', { x: 136, y: 70, w: 240, h: 34, skin: 'soft' }],
      ['items', 'list', { x: 400, y: 14, w: 230, h: 108, ...itemRow }],
    ],
  },
});

/**
 * Adds the package to the Packages interface through declaration merging, for type checking only.
 * This works as an augmentation because the file has imports and exports of its own; without them
 * the block would declare a separate ambient module instead.
 */
declare module '../../platform/kit/package' {
  // Interfaces of one name merge across files, so each package can add its own entry without a
  // central list. A type alias could not be extended like this.
  interface Packages {
    /**
     * The key repeats the name given to definePackage and has to be kept equal to it by hand. The
     * type is taken from the constant, so components added or renamed above are reflected here
     * without further edits.
     */
    PageSuperDan: typeof PageSuperDan;
  }
}
