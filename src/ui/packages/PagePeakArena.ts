/*
 * Lays out the peak arena: the page with its tabs, the guessing, the bracket, the player's own
 * matches, the hall of the best, and their dialogs. PeakPage_New shows either the season's Flag
 * with two buttons or HasMatch, whose four tabs share one anchor for the view of the chosen tab.
 * Smaller parts serve several views, so changes to them spread: GuessPlayerChild is the row of the
 * guess records, the own matches and the past guesses, and HeadCom_2 stands in both PageGuess and
 * GuessPlayer. States are controller pages, which gears address by index from zero.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, listSheet, tab, titled, vista } from './parts';
import { dialogWell, frame, itemRow, oneButton, redPoint, spot, unseen } from './places';

/**
 * In PeakPage_1 the winner of match m takes seat 8 + m: seats 4 and 5 play match 2, its winner
 * sits in seat 10, plays match 5 and goes on to seat 13. The right-hand LineCom_1 pieces are
 * turned by 180 degrees, which swaps their ends: state first there lights the branch at the lower
 * seat, such as head_5, not head_4. In GuessPlayerChild page 1 of link mirrors the bet's icon: 644
 * - 134 - 48 = 462. Children named n0, n1 and so on are numbered per component, so the same name
 * means different things in different components.
 */
export const PagePeakArena = definePackage('PagePeakArena', 'ay6l9enr', {
  // The page and its tabs

  PeakPage_New: {
    size: [720, 1280],
    opaque: false,
    children: [
      vista('arena'),
      ['n0', 'PagePeakArena/Flag', { x: 0, y: 92, sinks: 0.5 }],
      ['n1', 'AppPreload/Button', { x: 76, y: 1050, w: 236, h: 66, skin: 'buttonBlue', sinks: 0.5 }],
      ['n2', 'PagePeakArena/ActionBtn', { x: 378, y: 1050, w: 266, h: 66, sinks: 0.5 }],
      ['n3', 'PagePeakArena/HasMatch', { x: 0, y: 92 }],
    ],
    controllers: [['state', 'waiting', 'matches']],
    gears: [
      { on: 'state', page: 0, child: 'n3', set: { visible: false } },
      { on: 'state', page: 1, child: ['n0', 'n1', 'n2'], set: { visible: false } },
    ],
  },
  /** The season, as long as no matches run. */
  Flag: {
    size: [720, 940],
    opaque: false,
    children: [
      ['n0', 'loader', { center: 'x', y: 30, w: 520, h: 700 }],
      ['n1', 'shape', { center: 'x', y: 750, w: 640, h: 180, skin: 'toast' }],
      ['n2', 'shape', { center: 'x', y: 110, w: 150, h: 150, skin: 'cup' }],
      ...alike('shape', ['n3', 'n5', 'n6', 'n12'], unseen),
      ['n4', 'text', { center: 'x', y: 280, w: 420, h: 56, skin: 'title', size: 38, align: 'center' }],
      ['n7', 'text', { center: 'x', y: 380, w: 420, h: 44, skin: 'heading', align: 'center' }],
      ['n8', 'text', { center: 'x', y: 430, w: 420, h: 90, skin: 'big', align: 'center' }],
      ['n9', 'text', { center: 'x', y: 764, w: 600, h: 100, align: 'center', valign: 'middle', wrap: true }],
      ['n10', 'shape', { center: 'x', y: 356, w: 320, h: 2, skin: 'goldLine' }],
      ['n11', 'rich', { center: 'x', y: 870, w: 600, h: 44, align: 'center' }],
    ],
    controllers: [['state', '0', '1']],
  },
  HasMatch: {
    size: [720, 1060],
    opaque: false,
    children: [
      ['n0', 'shape', { center: 'x', y: 8, w: 420, h: 48, skin: 'plate' }],
      ...alike('PagePeakArena/NewTagBtn', ['n1', 'n2', 'n3', 'n4'], { x: 14, y: 62 }, [175, 0]),
      ['n5', 'text', { center: 'x', y: 10, w: 400, h: 44, skin: 'title', align: 'center' }],
      ['n6', 'component', spot(0, 136)], // where the tab's view stands
      ['n7', 'component', { x: 0, y: 300, w: 720, h: 330, touchable: false }], // flying comments
    ],
    controllers: [['c1', 'guess', 'groups', 'final', 'own']],
  },
  NewTagBtn: { ...tab([168, 66], ['state', 'up', 'down']), children: [...titled('bg', 'title', 'tab'), ['rp', 'shape', redPoint]] },
  TagBtn: tab([82, 62], ['state', 'up', 'down']),
  /** The countdown of a stage. */
  PeriodTime: {
    kind: 'label',
    size: [330, 44],
    children: [
      ['n0', 'loader', { fill: true, fit: 'stretch' }],
      ['icon', 'shape', { x: 8, y: 7, w: 30, h: 30, skin: 'clock' }],
      ['n1', 'text', { x: 44, y: 0, w: 130, h: 44 }],
      ['title', 'text', { right: 12, y: 0, w: 140, h: 44, skin: 'gold', align: 'right' }],
    ],
    controllers: [['c1', 'prepare', 'bet', 'fight']],
  },
  PeriodTip: {
    size: [720, 1280],
    children: [
      ['n0', 'component', spot(0, 0)],
      ['n1', 'PagePeakArena/PeriodTipFont', { x: 0, right: 0, center: 'y' }],
    ],
    controllers: [['c1', 'prepare', 'bet', 'fight']],
  },
  PeriodTipFont: {
    size: [720, 140],
    children: [
      ['bg', 'loader', { fill: true, fit: 'stretch' }],
      ['title', 'text', { x: 100, y: 20, w: 520, h: 100, skin: 'big', align: 'center' }],
    ],
  },
  // Guessing

  PageGuess: {
    size: [720, 920],
    opaque: false,
    children: [
      ['n0', 'PagePeakArena/GuessTop', { x: 20, y: 0 }],
      ['n1', 'shape', { x: 20, y: 120, w: 680, h: 440, skin: 'panel' }],
      ['n16', 'loader', { x: 290, y: 196, w: 140, h: 24 }],
      ['n17', 'loader', { x: 290, y: 476, w: 140, h: 24 }],
      ['n5', 'loader', { x: 40, y: 130, w: 170, h: 52, skin: 'bare' }],
      ['n8', 'PagePeakArena/PeriodTime', { x: 350, y: 134 }],
      ['n12', 'PagePeakArena/HeadCom_2', { x: 40, y: 190 }],
      ['n13', 'PagePeakArena/HeadCom_2', { x: 450, y: 190 }],
      ['n6', 'loader', { x: 290, y: 240, w: 140, h: 140, skin: 'bare' }],
      ['n4', 'text', { x: 290, y: 270, w: 140, h: 80, skin: 'big', align: 'center', text: 'VS' }],
      ['n3', 'shape', { x: 305, y: 255, w: 110, h: 110, skin: 'swords' }],
      ['n2', 'PagePeakArena/VideoBtn', { x: 280, y: 396 }],
      ['n19', 'text', { x: 40, y: 516, w: 640, h: 36, skin: 'gold', align: 'center' }],
      ['n18', 'rich', { x: 40, y: 516, w: 640, h: 36, align: 'center' }],
      ['n14', 'PagePeakArena/GuessDown', { x: 20, y: 570 }],
      ['n9', 'AppPreload/Button', { x: 20, y: 850, w: 160, h: 64, skin: 'buttonBlue' }],
      ['n7', 'AppPreload/Button', { x: 188, y: 850, w: 160, h: 64, skin: 'buttonBlue' }],
      ['n10', 'AppPreload/Button', { x: 356, y: 850, w: 170, h: 64, skin: 'buttonBlue' }],
      ['n11', 'PagePeakArena/BulletSwitch', { x: 534, y: 850 }],
      ['n15', 'shape', unseen],
    ],
    controllers: [['centre', 'versus', 'fighting', 'replay']],
    gears: [
      { on: 'centre', page: 0, child: ['n2', 'n3'], set: { visible: false } },
      { on: 'centre', page: 1, child: 'n4', set: { visible: false } },
      { on: 'centre', page: 2, child: ['n3', 'n4', 'n6'], set: { visible: false } },
      { on: 'centre', page: 2, child: 'n2', set: { y: 310 } },
    ],
  },
  /** The free chips, and what chips are worth. */
  GuessTop: {
    size: [680, 112],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'CommonCom/ItemIconCom', { x: 12, y: 8, scale: 0.9 }],
      ['n2', 'rich', { x: 124, y: 12, w: 470, h: 42 }],
      ['n3', 'rich', { x: 124, y: 58, w: 470, h: 42 }],
      ['n4', 'button', { right: 14, y: 26, w: 60, h: 60, skin: 'help', text: '?' }],
    ],
  },
  ActionBtn: {
    kind: 'button',
    size: [266, 66],
    children: [...titled('bg', 'title'), ['redPoint', 'shape', redPoint]],
    controllers: [['look', 'gold', 'grey']],
    gears: [{ on: 'look', page: 1, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  VideoBtn: {
    kind: 'button',
    size: [160, 62],
    children: titled('bg', 'title'),
    controllers: [['type', '0', 'replay', '2', '3', 'fighting']],
  },
  BulletSwitch: {
    kind: 'button',
    size: [166, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['icon', 'loader', { x: 14, y: 12, w: 38, h: 38 }],
      ['title', 'text', { x: 54, y: 0, w: 104, h: 64, skin: 'buttonText', align: 'center' }],
    ],
  },
  /** One of the two on whom the player may bet. */
  HeadCom_2: {
    size: [230, 320],
    children: [
      ['n0', 'shape', { fill: true, skin: 'well' }],
      ['n7', 'shape', { x: 8, y: 6, w: 52, h: 52, skin: 'crown', visible: false }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 67, y: 30 }],
      ['n2', 'text', { x: 6, y: 150, w: 218, h: 36, skin: 'name', align: 'center' }],
      ['n3', 'CommonCom/ServerLabelCom', { x: 60, y: 190 }],
      ['n5', 'CommonCom/zhanmengCom', { x: 24, y: 228, w: 200 }],
      ['n4', 'loader', { right: 8, y: 8, w: 48, h: 48, visible: false }],
      ['n6', 'loader', { x: 56, y: 270, w: 38, h: 38, skin: 'bare' }],
      ['n8', 'text', { x: 100, y: 270, w: 120, h: 38, skin: 'number' }],
    ],
    controllers: [
      ['empty', 'match', 'none'],
      ['coin', 'none', 'bet'],
      ['win', 'open', 'won', 'lost'],
    ],
    gears: [
      { on: 'empty', page: 1, child: ['n2', 'n3', 'n5', 'n6', 'n8'], set: { visible: false } },
      { on: 'coin', page: 1, child: 'n4', set: { visible: true } },
      { on: 'win', page: 1, child: 'n7', set: { visible: true } },
      { on: 'win', page: 2, child: 'n1', set: { saturation: -100 } },
    ],
  },
  /** The bets: shares, names, odds, and the buttons to bet. */
  GuessDown: {
    size: [680, 270],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['n0', 'PagePeakArena/Progress', { x: 20, y: 94 }],
      ['n1', 'PagePeakArena/GuessBtn', { x: 20, y: 184 }],
      ['n2', 'PagePeakArena/GuessBtn', { right: 20, y: 184, pages: { color: 1 } }],
      ['n3', 'text', { center: 'x', y: 12, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['n4', 'text', { x: 26, y: 54, w: 300, h: 36, skin: 'name' }],
      ['n5', 'text', { right: 26, y: 54, w: 300, h: 36, skin: 'name', align: 'right' }],
      ['n6', 'text', { x: 26, y: 140, w: 240, h: 36, skin: 'gold' }],
      ['n7', 'text', { right: 26, y: 140, w: 240, h: 36, skin: 'gold', align: 'right' }],
      ['n8', 'shape', { x: 266, y: 193, w: 48, h: 48, skin: 'tick', visible: false }],
      ['n9', 'shape', { right: 266, y: 193, w: 48, h: 48, skin: 'tick', visible: false }],
    ],
    controllers: [['flag', 'none', 'first', 'second']],
    gears: [
      { on: 'flag', page: 1, child: 'n8', set: { visible: true } },
      { on: 'flag', page: 2, child: 'n9', set: { visible: true } },
    ],
  },
  GuessBtn: {
    kind: 'button',
    size: [240, 66],
    children: [...titled('n0', 'title'), ['icon', 'loader', unseen], ['n1', 'shape', redPoint]],
    controllers: [
      ['color', 'first', 'second', 'grey'],
      ['rpdIR', 'left', 'right'],
    ],
    gears: [{ on: 'color', page: 2, child: 'n0', set: { skin: 'buttonGrey' } }],
  },
  Progress: {
    size: [640, 40],
    children: [
      ['n0', 'shape', { fill: true, skin: 'track' }],
      ['n1', 'shape', unseen],
      ['n2', 'PagePeakArena/ProgressBar', { x: 4, y: 4 }],
      ['n3', 'PagePeakArena/ProgressBar', { x: 4, y: 4, rotation: 180, pivot: [0.5, 0.5], pages: { color: 1 } }],
    ],
  },
  ProgressBar: {
    kind: 'progress',
    size: [632, 32],
    children: [['bar', 'loader', { fill: true, skin: 'barRed' }]],
    controllers: [['color', 'red', 'blue']],
    gears: [{ on: 'color', page: 1, child: 'bar', set: { skin: 'barBlue' } }],
  },
  /** A comment that flies across the page. */
  BulletTalk: {
    size: [420, 44],
    opaque: false,
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'text', { x: 16, y: 0, right: 16, h: 44, size: 24 }],
    ],
    controllers: [['kuang', 'other', 'own']],
    gears: [{ on: 'kuang', page: 1, child: 'n0', set: { skin: 'rowOwn' } }],
  },
  GambleBetDlg: {
    size: [720, 720],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', dialogWell],
      ['n2', 'CommonCom/RoleHeadCom', { x: 90, y: 120 }],
      ['n3', 'text', { x: 210, y: 120, w: 420, h: 40, skin: 'name' }],
      ['n4', 'CommonCom/ServerLabelCom', { x: 210, y: 176 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 336, y: 175 }],
      ['office', 'loader', { x: 590, y: 124, w: 56, h: 56, skin: 'bare' }],
      ['n5', 'shape', { x: 60, y: 250, right: 60, h: 2, skin: 'line' }],
      ['n6', 'CommonCom/CountSliderCom', { center: 'x', y: 360 }],
      ['n7', 'rich', { x: 60, y: 266, w: 600, h: 44, align: 'center' }],
      ['n8', 'rich', { x: 60, y: 450, w: 600, h: 120, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['n9', 'AppPreload/Button', oneButton],
    ],
  },
  SendBulletDlg: {
    size: [720, 460],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 50, y: 110, right: 50, h: 90, skin: 'input' }],
      ['n2', 'input', { x: 70, y: 110, w: 580, h: 90, size: 24 }],
      ['n3', 'text', { x: 70, y: 110, w: 580, h: 90, skin: 'soft', touchable: false }],
      ['n4', 'PagePeakArena/ActionBtn', oneButton],
      ['n5', 'loader', { x: 300, y: 256, w: 40, h: 40 }],
      ['n6', 'text', { x: 348, y: 256, w: 200, h: 40, skin: 'number' }],
    ],
  },
  GuessRecordDlg: {
    size: [720, 1060],
    children: [...listSheet('n1', 'n2', 'PagePeakArena/GuessPlayerChild'), ['n3', 'CommonCom/XiaoHuiHuiCom', { center: 'x', y: 360 }]],
    controllers: [['empty', 'some', 'none']],
    gears: [{ on: 'empty', page: 0, child: 'n3', set: { visible: false } }],
  },
  // The bracket

  PageMatch: {
    size: [720, 900],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 0, y: 0, w: 720, h: 920, skin: 'toast' }],
      ['n1', 'list', { x: 20, y: 64, w: 680, h: 62, item: 'PagePeakArena/TagBtn', flow: 'right', gap: 3, virtual: true }],
      ['n3', 'PagePeakArena/PeriodTime', { x: 10, y: 10 }],
      ['n5', 'loader', { x: 344, y: 6, w: 150, h: 50, skin: 'bare' }],
      ['n2', 'PagePeakArena/PeakPage_1', { x: 0, y: 140 }],
      ['n4', 'PagePeakArena/ZoneSelector', { x: 500, y: 6 }],
    ],
    controllers: [['c1', 'groups', 'final']],
    gears: [{ on: 'c1', page: 1, child: 'n1', set: { visible: false } }],
  },
  ZoneSelector: {
    size: [210, 52],
    opaque: false,
    children: [
      ['drop', 'PagePeakArena/ZoneDrop', { x: 0, y: 52, visible: false }],
      ['toggle', 'PagePeakArena/ZoneToggle', { x: 0, y: 0 }],
    ],
    controllers: [['show', 'closed', 'open']],
  },
  ZoneToggle: {
    kind: 'button',
    size: [210, 52],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['title', 'text', { x: 14, y: 0, w: 156, h: 52, skin: 'name' }],
      ['arrow', 'shape', { right: 12, y: 14, w: 24, h: 24, skin: 'arrowDown' }],
    ],
  },
  /** Cuts the panel, which slides in from above. */
  ZoneDrop: { size: [210, 120], scroll: 'down', children: [['panel', 'PagePeakArena/ZonePanel', { x: 0, y: 0 }]] },
  ZonePanel: {
    size: [210, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['zones', 'list', { fill: true, item: 'PagePeakArena/ZoneSelect', gap: 0 }],
    ],
  },
  ZoneSelect: {
    size: [210, 60],
    children: [
      ['line', 'shape', { x: 10, bottom: 0, right: 10, h: 2, skin: 'line' }],
      ['name', 'text', { x: 14, y: 0, w: 156, h: 60, skin: 'name' }],
      ['own', 'shape', { right: 10, y: 16, w: 28, h: 28, skin: 'flag' }],
    ],
  },
  /** Fifteen seats: eight, four, two, and the winner. Seats 2m and 2m+1 play match m. */
  PeakPage_1: {
    size: [720, 775],
    opaque: false,
    children: [
      ['n5', 'PagePeakArena/LineCom_1', { x: 114, y: 48 }],
      ['n6', 'PagePeakArena/LineCom_1', { x: 114, y: 448 }],
      ['n7', 'PagePeakArena/LineCom_1', { x: 566, y: 48, rotation: 180, pivot: [0.5, 0.5] }],
      ['n8', 'PagePeakArena/LineCom_1', { x: 566, y: 448, rotation: 180, pivot: [0.5, 0.5] }],
      ['n9', 'PagePeakArena/LineCom_2', { x: 193, y: 280 }],
      ['n10', 'PagePeakArena/LineCom_2', { x: 523, y: 280, pages: { c1: 1 } }],
      ['n11', 'PagePeakArena/LineCom_3', { x: 298, y: 200 }],
      ['head_0', 'PagePeakArena/HeadCom_1', { x: 4, y: 0 }],
      ['head_1', 'PagePeakArena/HeadCom_1', { x: 4, y: 190 }],
      ['head_2', 'PagePeakArena/HeadCom_1', { x: 4, y: 400 }],
      ['head_3', 'PagePeakArena/HeadCom_1', { x: 4, y: 590 }],
      ['head_4', 'PagePeakArena/HeadCom_1', { x: 606, y: 0 }],
      ['head_5', 'PagePeakArena/HeadCom_1', { x: 606, y: 190 }],
      ['head_6', 'PagePeakArena/HeadCom_1', { x: 606, y: 400 }],
      ['head_7', 'PagePeakArena/HeadCom_1', { x: 606, y: 590 }],
      ['head_8', 'PagePeakArena/HeadCom_1', { x: 150, y: 95 }],
      ['head_9', 'PagePeakArena/HeadCom_1', { x: 150, y: 495 }],
      ['head_10', 'PagePeakArena/HeadCom_1', { x: 460, y: 95 }],
      ['head_11', 'PagePeakArena/HeadCom_1', { x: 460, y: 495 }],
      ['head_12', 'PagePeakArena/HeadCom_1', { x: 245, y: 295 }],
      ['head_13', 'PagePeakArena/HeadCom_1', { x: 365, y: 295 }],
      ['head_14', 'PagePeakArena/HeadCom_1', { x: 305, y: 10 }],
      ['state_0', 'PagePeakArena/StateCom', { x: 164, y: 36 }],
      ['state_1', 'PagePeakArena/StateCom', { x: 164, y: 684 }],
      ['state_2', 'PagePeakArena/StateCom', { x: 474, y: 36 }],
      ['state_3', 'PagePeakArena/StateCom', { x: 474, y: 684 }],
      ['state_4', 'PagePeakArena/StateCom', { x: 154, y: 400 }],
      ['state_5', 'PagePeakArena/StateCom', { x: 484, y: 400 }],
      ['state_6', 'PagePeakArena/StateCom', { x: 319, y: 484 }],
      ['title', 'PagePeakArena/TagBtn', { x: 276, y: 126, w: 168, h: 52, touchable: false }],
    ],
  },
  HeadCom_1: {
    size: [110, 180],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 7, y: 0, w: 96, h: 96, skin: 'slot' }],
      ['n8', 'shape', unseen],
      ['n1', 'CommonCom/RoleHeadCom', { x: 7, y: 0 }],
      ['n2', 'CommonCom/ServerLabelCom', { x: 0, y: 126 }],
      ['n3', 'shape', { x: 80, y: 66, w: 32, h: 32, skin: 'cup', touchable: false }],
      ['n4', 'PagePeakArena/SmallGuild', { x: 0, y: 157 }],
      ['n5', 'text', { x: -2, y: 100, w: 114, h: 26, skin: 'name', size: 18, align: 'center' }],
      ['n6', 'text', { x: 9, y: 0, w: 92, h: 96, skin: 'soft', size: 18, align: 'center', valign: 'middle', wrap: true }],
      ['n7', 'loader', { x: -4, y: -8, w: 40, h: 40, visible: false, touchable: false }],
    ],
    controllers: [
      ['state', 'empty', 'seated'],
      ['detail', 'compact', 'full'],
      ['grey', 'plain', 'out'],
    ],
    gears: [
      { on: 'state', page: 0, child: ['n1', 'n5'], set: { visible: false } },
      { on: 'detail', page: 0, child: 'n2', set: { visible: false } },
      { on: 'grey', page: 1, child: 'n1', set: { saturation: -100 } },
    ],
  },
  SmallGuild: {
    size: [110, 24],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 24, h: 24 }],
      ['title', 'text', { x: 26, y: 0, right: -2, h: 24, size: 17 }],
    ],
  },
  /** A match: waiting, its score, or swords while it is fought. */
  StateCom: {
    kind: 'button',
    size: [82, 48],
    children: [
      ['n0', 'shape', { center: 'x', y: 6, w: 36, h: 36, skin: 'clock', visible: false }],
      ['n1', 'shape', { fill: true, skin: 'buttonBlue', visible: false }],
      ['n2', 'text', { fill: true, skin: 'buttonText', align: 'center', visible: false }],
      ['n3', 'shape', { x: 16, y: 0, w: 50, h: 50, skin: 'swords', visible: false }],
    ],
    controllers: [
      ['state', 'none', 'waiting', 'played', 'fighting'],
      ['swordPos', 'middle', 'between', '2', 'above', 'below'],
    ],
    gears: [
      { on: 'state', page: 1, child: 'n0', set: { visible: true } },
      { on: 'state', page: 2, child: ['n1', 'n2'], set: { visible: true } },
      { on: 'state', page: 3, child: 'n3', set: { visible: true } },
      { on: 'swordPos', page: 3, child: 'n3', set: { y: -4 } },
      { on: 'swordPos', page: 4, child: 'n3', set: { y: 4 } },
    ],
  },
  /** Joins two seats; the way of the winner shines. */
  LineCom_1: {
    size: [40, 190],
    opaque: false,
    children: [
      ['n1', 'shape', { x: 0, y: 0, w: 20, h: 4, skin: 'line' }], // from the first
      ['n2', 'shape', { x: 18, y: 0, w: 4, h: 95, skin: 'line' }],
      ['n5', 'shape', { x: 0, y: 186, w: 20, h: 4, skin: 'line' }], // from the second
      ['n4', 'shape', { x: 18, y: 95, w: 4, h: 95, skin: 'line' }],
      ['n6', 'shape', { x: 18, y: 93, w: 22, h: 4, skin: 'line' }], // on from there
      ['n7', 'shape', unseen],
    ],
    controllers: [
      ['state', 'none', 'open', 'first', 'second'],
      ['c1', '0', '1'],
    ],
    gears: [
      { on: 'state', page: [1, 2], child: ['n1', 'n2'], set: { skin: 'goldLine' } },
      { on: 'state', page: [1, 3], child: ['n5', 'n4'], set: { skin: 'goldLine' } },
      { on: 'state', page: [2, 3], child: 'n6', set: { skin: 'goldLine' } },
    ],
  },
  LineCom_2: {
    size: [4, 210],
    opaque: false,
    children: [
      ['n8', 'shape', { x: 0, y: 0, w: 4, h: 63, skin: 'line' }], // from the first
      ['n1', 'shape', { x: 0, y: 63, w: 4, h: 147, skin: 'line' }], // from the second
      ['n9', 'shape', { x: 0, y: 61, w: 56, h: 4, skin: 'line' }], // on from there
      ...alike('shape', ['n0', 'n2', 'n3', 'n4', 'n5', 'n7', 'n10'], unseen),
    ],
    controllers: [
      ['state', 'none', 'open', 'first', 'second'],
      ['c1', 'left', 'right'],
    ],
    gears: [
      { on: 'state', page: [1, 2], child: ['n8'], set: { skin: 'goldLine' } },
      { on: 'state', page: [1, 3], child: ['n1'], set: { skin: 'goldLine' } },
      { on: 'state', page: [2, 3], child: 'n9', set: { skin: 'goldLine' } },
      { on: 'c1', page: 1, child: 'n9', set: { x: -52 } },
    ],
  },
  LineCom_3: {
    size: [124, 92],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 0, y: 60, w: 62, h: 4, skin: 'line' }],
      ['n1', 'shape', { x: 62, y: 60, w: 62, h: 4, skin: 'line' }],
      ['n2', 'shape', { x: 60, y: 0, w: 4, h: 60, skin: 'line' }],
      ['first1', 'shape', { x: 0, y: 60, w: 4, h: 32, skin: 'line' }],
      ['second1', 'shape', { x: 120, y: 60, w: 4, h: 32, skin: 'line' }],
    ],
    controllers: [['state', 'none', 'open', 'first', 'second']],
    gears: [
      { on: 'state', page: [1, 2], child: ['n0', 'first1'], set: { skin: 'goldLine' } },
      { on: 'state', page: [1, 3], child: ['n1', 'second1'], set: { skin: 'goldLine' } },
      { on: 'state', page: [2, 3], child: 'n2', set: { skin: 'goldLine' } },
    ],
  },
  // The player's own matches

  PageMine: {
    // It gets the height of the screen, though it stands below the tabs.
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 20, y: 0, w: 680, bottom: 450, skin: 'panel' }],
      ...alike('shape', ['n1', 'n4', 'n5', 'n6', 'n8', 'n13', 'n14'], unseen),
      ['n2', 'text', { x: 44, y: 20, w: 300, h: 44, skin: 'heading' }],
      ['n3', 'PagePeakArena/PeriodTime', { x: 350, y: 20 }],
      ['n7', 'shape', { x: 40, y: 78, w: 640, h: 2, skin: 'goldLine' }],
      ['n9', 'list', { x: 38, y: 92, w: 644, bottom: 472, item: 'PagePeakArena/GuessPlayerChild', gap: 8, virtual: true }],
      ['n10', 'CommonCom/XiaoHuiHuiCom', { center: 'x', y: 260 }],
      ['n11', 'PagePeakArena/ActionBtn', { x: 378, bottom: 364, w: 266, h: 66 }],
      ['n12', 'AppPreload/Button', { x: 76, bottom: 364, w: 236, h: 66, skin: 'buttonBlue' }],
    ],
    controllers: [['flag', '0', '1']],
  },
  TeamWind: {
    size: [720, 960],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['troops', 'list', { x: 38, y: 100, w: 644, bottom: 220, item: 'PagePeakArena/MyItem', gap: 8 }],
      ['note', 'text', { x: 50, bottom: 118, w: 620, h: 96, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['save', 'AppPreload/Button', oneButton],
    ],
  },
  /** One of the player's troops. */
  MyItem: {
    size: [644, 206],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 20, y: 16, w: 220, h: 48, skin: 'heading' }],
      ['hide', 'PagePeakArena/Gou', { x: 290, y: 16 }],
      ['edit', 'AppPreload/Button', { right: 16, y: 12, w: 150, h: 58, skin: 'buttonBlue' }],
      ['gods', 'list', { x: 24, y: 84, w: 600, h: 110, ...itemRow, gap: 16 }],
    ],
  },
  Gou: {
    size: [170, 48],
    children: [
      ['box', 'shape', { x: 0, y: 4, w: 40, h: 40, skin: 'check' }],
      ['tick', 'shape', { x: 2, y: 6, w: 36, h: 36, skin: 'tick' }],
      ['title', 'text', { x: 50, y: 0, w: 120, h: 48 }],
    ],
  },
  // The hall of the season's best

  PeakPage_0: {
    size: [720, 1280],
    opaque: false,
    children: [
      vista('arena'),
      ['n0', 'PagePeakArena/HeadCom_0', { x: 250, y: 160 }],
      ['n1', 'PagePeakArena/HeadCom_0', { x: 20, y: 210 }],
      ['n2', 'PagePeakArena/HeadCom_0', { x: 480, y: 210 }],
      ['n3', 'PagePeakArena/HeadCom_0', { x: 20, y: 496, sinks: 0.25 }],
      ['n4', 'PagePeakArena/HeadCom_0', { x: 250, y: 496, sinks: 0.25 }],
      ['n5', 'PagePeakArena/HeadCom_0', { x: 480, y: 496, sinks: 0.25 }],
      ['n6', 'PagePeakArena/HeadCom_0', { x: 130, y: 782, sinks: 0.5 }],
      ['n7', 'PagePeakArena/HeadCom_0', { x: 370, y: 782, sinks: 0.5 }],
      ['n14', 'text', { x: 240, y: 104, w: 240, h: 48, skin: 'title', align: 'center' }],
      ['n15', 'shape', { x: 484, y: 104, w: 226, h: 76, skin: 'toast' }],
      ['n8', 'rich', { x: 488, y: 104, w: 218, h: 76, size: 20, align: 'center', valign: 'middle', wrap: true }],
      ['n10', 'text', { x: 40, y: 1052, w: 640, h: 32, skin: 'name', size: 20, align: 'center', sinks: 0.75 }],
      ['n9', 'AppPreload/Button', { center: 'x', y: 1086, w: 306, h: 66, sinks: 0.75 }],
      ['n13', 'shape', { x: 498, y: 1080, w: 22, h: 22, skin: 'redPoint', visible: false, sinks: 0.75 }],
      ['n11', 'PagePeakArena/RightBtns', { x: 616, y: 790, sinks: 0.5 }],
      ['n12', 'PagePeakArena/ZoneSelector', { x: 14, y: 104 }],
    ],
  },
  HeadCom_0: {
    size: [220, 280],
    opaque: false,
    children: [
      ['n0', 'loader', { x: 4, y: 8, w: 212, h: 250, fit: 'stretch' }],
      ['n1', 'shape', { center: 'x', y: -6, w: 52, h: 52, skin: 'crown' }],
      ['n2', 'CommonCom/RoleHeadCom', { center: 'x', y: 44 }],
      ['n3', 'text', { x: 10, y: 142, w: 200, h: 30, skin: 'name', align: 'center' }],
      ['n9', 'CommonCom/ServerLabelCom', { center: 'x', y: 172 }],
      ['n4', 'text', { x: 16, y: 14, w: 70, h: 30, skin: 'gold' }],
      ['n5', 'loader', { x: 166, y: 16, w: 40, h: 40, skin: 'bare' }],
      ['n11', 'PagePeakArena/LikeBtn', { center: 'x', y: 238 }],
      ['n10', 'shape', unseen],
      ['n6', 'CommonCom/zhanmengCom', { x: 30, y: 204, w: 180 }],
      ['n7', 'text', { x: 10, y: 160, w: 200, h: 36, skin: 'soft', align: 'center' }],
      ['n8', 'shape', { center: 'x', y: 56, w: 84, h: 84, skin: 'person', alpha: 0.5 }],
    ],
    controllers: [
      ['NO1', 'other', 'first'],
      ['Like', 'no', 'yes'],
    ],
    gears: [
      { on: 'NO1', page: 0, child: 'n1', set: { visible: false } },
      { on: 'Like', page: 0, child: 'n11', set: { visible: false } },
    ],
  },
  LikeBtn: {
    kind: 'button',
    size: [120, 46],
    children: [
      ['n2', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'shape', { x: 10, y: 6, w: 34, h: 34, skin: 'heart' }],
      ['title', 'text', { x: 50, y: 0, w: 66, h: 46, skin: 'number' }],
    ],
    controllers: [['state', 'given', 'open']],
    gears: [{ on: 'state', page: 0, child: 'icon', set: { alpha: 0.5 } }],
  },
  RightBtns: {
    size: [96, 270],
    opaque: false,
    children: alike('PagePeakArena/IconBtn', ['n0', 'n1', 'n2'], { x: 0, y: 0 }, [0, 88]),
  },
  IconBtn: {
    kind: 'button',
    size: [96, 84],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 64, h: 64 }],
      ['title', 'text', { x: 0, y: 58, w: 96, h: 26, skin: 'name', size: 18, align: 'center' }],
    ],
  },
  /** The guesses: this match, and those of the past. */
  GuessCompWind: {
    size: [720, 1000],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'list', { x: 30, y: 96, w: 660, h: 66, item: 'PagePeakArena/IconTab', flow: 'right', gap: 8 }],
      ['n3', 'shape', { x: 30, y: 176, right: 30, bottom: 30, skin: 'well' }],
      ['n4', 'loader', { x: 50, y: 190, w: 170, h: 52, skin: 'bare' }],
      ['n5', 'shape', { x: 260, y: 194, w: 410, h: 44, skin: 'label' }],
      ['n6', 'rich', { x: 266, y: 194, w: 398, h: 44, align: 'center' }],
      ['n7', 'text', { x: 60, y: 870, w: 600, h: 80, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['n8', 'shape', { x: 300, y: 530, w: 120, h: 3, skin: 'goldLine' }],
      ['n9', 'shape', { x: 300, y: 716, w: 120, h: 3, skin: 'goldLine' }],
      ...alike('shape', ['n10', 'n11', 'n12', 'n13', 'n19', 'n20'], unseen),
      ['n14', 'PagePeakArena/GuessPlayer', { x: 44, y: 290 }],
      ['n15', 'PagePeakArena/GuessPlayer', { right: 44, y: 290 }],
      ['n16', 'text', { x: 60, y: 760, w: 600, h: 60, skin: 'soft', size: 24, align: 'center' }],
      ['n18', 'loader', { x: 287, y: 552, w: 140, h: 140, skin: 'bare' }],
      ['n1', 'list', { x: 38, y: 184, right: 38, bottom: 38, item: 'PagePeakArena/GuessPlayerChild', gap: 8, virtual: true }],
    ],
    controllers: [['ui', 'current', 'past']],
    gears: [
      { on: 'ui', page: 0, child: 'n1', set: { visible: false } },
      { on: 'ui', page: 1, child: ['n4', 'n6', 'n7'], set: { visible: false } },
    ],
  },
  IconTab: {
    ...tab([240, 66], ['state', 'up', 'down']),
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 14, y: 11, w: 44, h: 44 }],
      ['title', 'text', { x: 60, y: 0, w: 170, h: 66, skin: 'name', align: 'center' }],
    ],
  },
  GuessPlayer: {
    size: [240, 540],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'PagePeakArena/HeadCom_2', { x: 5, y: 10, h: 280 }],
      ['n2', 'text', { x: 10, y: 316, w: 220, h: 50, skin: 'title', align: 'center' }],
      ['n3', 'rich', { x: 10, y: 390, w: 220, h: 50, align: 'center' }],
      ['n4', 'AppPreload/Button', { center: 'x', bottom: 24, w: 200, h: 66 }],
    ],
    controllers: [
      ['state', 'open', 'guessed', 'opponent'],
      ['ui', '0', '1'],
    ],
    gears: [{ on: 'state', page: [1, 2], child: ['n3', 'n4'], set: { visible: false } }],
  },
  /** A match in a list: of a bet, or of the player's own. */
  GuessPlayerChild: {
    size: [644, 220],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n16', 'shape', { x: 16, y: 44, right: 16, h: 2, skin: 'line' }],
      ['n17', 'shape', unseen],
      ['n1', 'loader', { right: 16, y: 8, w: 32, h: 32 }],
      ['n2', 'CommonCom/RoleHeadCom', { x: 22, y: 66 }],
      ['n3', 'CommonCom/RoleHeadCom', { right: 22, y: 66 }],
      ['n4', 'CommonCom/ServerLabelCom', { x: 15, y: 178 }],
      ['n5', 'CommonCom/ServerLabelCom', { right: 15, y: 178 }],
      ['n6', 'PagePeakArena/SmallGuild', { x: 134, y: 106, w: 140 }],
      ['n7', 'PagePeakArena/SmallGuild', { right: 134, y: 106, w: 140 }],
      ['n8', 'text', { x: 134, y: 66, w: 180, h: 32, skin: 'name' }],
      ['n9', 'text', { right: 134, y: 66, w: 180, h: 32, skin: 'name', align: 'right' }],
      ['n10', 'loader', { x: 134, y: 150, w: 48, h: 48 }],
      ['n11', 'AppPreload/Button', { center: 'x', bottom: 16, w: 170, h: 60, skin: 'buttonBlue' }],
      ['n12', 'text', { x: 16, y: 6, w: 400, h: 34, skin: 'heading' }],
      ['n13', 'text', { right: 54, y: 6, w: 160, h: 34, skin: 'number', align: 'right' }],
      ['n14', 'shape', { x: 8, y: 46, w: 44, h: 44, skin: 'crown', touchable: false }],
      ['n15', 'shape', { x: 514, y: 54, w: 32, h: 32, skin: 'cross', touchable: false }],
    ],
    controllers: [
      ['link', 'first', 'second'],
      ['win', 'first', 'second'],
    ],
    gears: [
      { on: 'link', page: 1, child: 'n10', set: { x: 462 } },
      { on: 'win', page: 1, child: 'n14', set: { x: 510 } },
      { on: 'win', page: 1, child: 'n15', set: { x: 12 } },
    ],
  },
  FightDetailWind: { size: [720, 1154], children: listSheet('n2', 'n1', 'PagePeakArena/FightDetailChild') },
  FightDetailChild: {
    size: [644, 500],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 16, y: 22 }],
      ['n2', 'CommonCom/RoleHeadCom', { x: 16, y: 386 }],
      ['n3', 'PagePeakArena/SmallGuild', { x: 128, y: 64, w: 200 }],
      ['n4', 'PagePeakArena/SmallGuild', { x: 128, y: 434, w: 200 }],
      ['n5', 'text', { x: 128, y: 22, w: 180, h: 34, skin: 'name' }],
      ['n6', 'text', { x: 128, y: 392, w: 180, h: 34, skin: 'name' }],
      ['n7', 'list', { x: 10, y: 126, w: 624, h: 120, item: 'PagePeakArena/GodSlot', flow: 'right', gap: 0 }],
      ['n8', 'list', { x: 10, y: 250, w: 624, h: 120, item: 'PagePeakArena/GodSlot', flow: 'right', gap: 0 }],
      ['n10', 'AppPreload/Button', { right: 16, y: 412, w: 180, h: 62 }],
      ['n11', 'shape', { x: 4, y: 2, w: 44, h: 44, skin: 'crown', touchable: false }],
      ['n12', 'shape', unseen],
      ['n13', 'shape', { x: 16, y: 247, right: 16, h: 2, skin: 'goldLine' }],
    ],
    controllers: [
      ['win', 'first', 'second'],
      ['state', 'open', 'done'],
    ],
    gears: [{ on: 'win', page: 1, child: 'n11', set: { y: 366 } }],
  },
  GodSlot: { size: [120, 120], children: [['icon', 'CommonCom/ItemIconCom', { x: 6, y: 7 }]] },
  HurtRecordWind: {
    size: [720, 1120],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['left', 'shape', { x: 40, y: 126, w: 70, h: 3, skin: 'goldLine' }],
      ['right', 'shape', { right: 40, y: 126, w: 70, h: 3, skin: 'goldLine' }],
      ['fights', 'list', { x: 100, y: 94, w: 520, h: 66, item: 'PagePeakArena/NewTagBtn', flow: 'right', gap: 6 }],
      ['captions', 'list', { x: 160, y: 166, w: 516, h: 34, item: 'PagePeakArena/HurtCaption', flow: 'right', gap: 0 }],
      ['teams', 'list', { x: 38, y: 204, right: 38, bottom: 30, item: 'PagePeakArena/HurtTeam', gap: 8 }],
    ],
  },
  HurtCaption: { kind: 'label', size: [172, 34], children: [['title', 'text', { fill: true, skin: 'gold', size: 20, align: 'center' }]] },
  HurtTeam: {
    size: [644, 690],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 18, y: 14 }],
      ['office', 'loader', { x: 130, y: 16, w: 40, h: 40, skin: 'bare', leads: 'name' }],
      ['name', 'text', { x: 178, y: 16, w: 340, h: 40, skin: 'name' }],
      ['guild', 'CommonCom/zhanmengCom', { x: 134, y: 64 }],
      ['outcome', 'loader', { right: 18, y: 12, w: 76, h: 76, skin: 'bare' }],
      ['gods', 'list', { x: 6, y: 124, w: 634, h: 560, item: 'PagePeakArena/HurtGod', gap: 0 }],
    ],
  },
  HurtGod: {
    size: [634, 112],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 6, y: 2 }],
      ...alike('PagePeakArena/HurtBar', ['injure', 'bearInjure', 'cure'], { x: 120, y: 24 }, [172, 0]),
    ],
  },
  HurtBar: {
    size: [164, 56],
    children: [
      ['track', 'shape', { x: 0, y: 34, w: 164, h: 16, skin: 'track' }],
      ['bar', 'shape', { x: 0, y: 34, w: 164, h: 16, skin: 'barRed' }],
      ['amount', 'text', { x: 0, y: 0, w: 164, h: 32, skin: 'number', align: 'center' }],
    ],
    controllers: [['color', 'red', 'blue', 'green']],
    gears: [
      { on: 'color', page: 1, child: 'bar', set: { skin: 'barBlue' } },
      { on: 'color', page: 2, child: 'bar', set: { skin: 'barGreen' } },
    ],
  },
  FlowPathDlg: {
    size: [720, 1040],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['steps', 'list', { x: 38, y: 100, w: 644, h: 820, item: 'PagePeakArena/FlowStep', gap: 8 }],
      ['countdown', 'rich', { x: 60, y: 930, w: 600, h: 80, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  FlowStep: {
    size: [644, 198],
    children: [
      ['picture', 'loader', { fill: true, fit: 'stretch' }],
      ['title', 'text', { x: 190, y: 14, w: 430, h: 42, skin: 'heading' }],
      ['when', 'text', { x: 190, y: 56, w: 430, h: 32, skin: 'gold' }],
      ['about', 'text', { x: 190, y: 94, w: 430, h: 96, size: 20, wrap: true }],
    ],
  },
  PeriodResult: {
    size: [720, 560],
    children: [
      ['bg', 'shape', { x: 40, y: 50, right: 40, h: 440, skin: 'panel' }],
      ['badge', 'loader', { center: 'x', y: 0, w: 340, h: 104, skin: 'bare' }],
      ['about', 'text', { x: 80, y: 130, w: 560, h: 100, size: 28, align: 'center', valign: 'middle', wrap: true }],
      ['own', 'text', { x: 80, y: 240, w: 560, h: 110, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ['go', 'AppPreload/Button', { center: 'x', y: 386, w: 306, h: 66 }],
      ['hint', 'text', { x: 60, y: 510, w: 600, h: 40, skin: 'soft', align: 'center' }],
    ],
    controllers: [['c1', 'watched', 'fought']],
    gears: [
      { on: 'c1', page: 0, child: 'own', set: { visible: false } },
      { on: 'c1', page: 0, child: 'about', set: { y: 190 } },
    ],
  },
  PeakRewardDlg: {
    size: [720, 1080],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'list', { x: 38, y: 140, right: 38, bottom: 180, item: 'PagePeakArena/RewardItem', gap: 8, virtual: true }],
      ['n2', 'PagePeakArena/RewardItem', { x: 38, bottom: 34 }],
      ['n3', 'text', { x: 48, y: 94, w: 170, h: 40, skin: 'heading', align: 'center' }],
      ['n4', 'text', { x: 236, y: 94, w: 330, h: 40, skin: 'heading' }],
    ],
  },
  RewardItem: {
    size: [644, 134],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 186, y: 12, w: 2, h: 110, skin: 'line' }],
      ['n2', 'list', { x: 194, y: 14, w: 336, h: 108, ...itemRow }],
      ['n3', 'loader', { right: 12, y: 14, w: 106, h: 106, skin: 'bare' }],
      ['n4', 'text', { x: 10, y: 0, w: 170, h: 134, skin: 'heading', align: 'center', valign: 'middle', wrap: true }],
      ['n5', 'text', { x: 10, y: 8, w: 170, h: 30, skin: 'soft', align: 'center' }],
      ['n6', 'text', { x: 10, y: 38, w: 170, h: 44, skin: 'title', align: 'center' }],
      ['n7', 'text', { x: 10, y: 84, w: 170, h: 44, skin: 'soft', size: 18, align: 'center', wrap: true }],
    ],
    controllers: [
      ['me', 'row', 'own'],
      ['frame', 'none', 'frame'],
    ],
    gears: [
      { on: 'me', page: 0, child: ['n5', 'n6', 'n7'], set: { visible: false } },
      { on: 'me', page: 1, child: 'n0', set: { skin: 'rowOwn' } },
      { on: 'me', page: 1, child: 'n4', set: { visible: false } },
    ],
  },
});

/**
 * Without this block the package would still be defined at run time, but the kit's Packages type
 * would have no entry for it. The block relies on the file being a module, and its path must keep
 * pointing at the module that definePackage is imported from.
 */
declare module '../../platform/kit/package' {
  // Declaration merging adds the entry to those from the other package files. It can only add: a
  // member that is already there cannot be given another type from here.
  interface Packages {
    /**
     * The key repeats the name passed to definePackage and the prefix of the item and child paths
     * above, such as PagePeakArena/HeadCom_1. The paths are plain strings, so renaming the
     * constant with an editor's rename command leaves them as they were; name, paths and key have
     * to be changed together.
     */
    PagePeakArena: typeof PagePeakArena;
  }
}
