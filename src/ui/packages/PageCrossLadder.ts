/*
 * Lays out a ladder of players and its dialogs for reports, champions and rewards. One row
 * component serves all ranks, and one reward dialog serves all its tabs; controllers pick the
 * page, and gears then move, hide or repaint children by name. A child without a gear for the
 * current page keeps the values of its own entry, so those entries are the look of the remaining
 * pages. Gears give pages by number, counted from zero in the order the controller lists them, so
 * a page put in the middle shifts the meaning of the numbers after it.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, listSheet, tab, titled } from './parts';
import { across, frame, itemRow, redPoint, spot, unseen } from './places';

/** A step at the side of the ladder, by its middle. */
const step = (page: readonly number[], x: number) =>
  [
    { on: 'index', page, child: 'n1', set: { x: x - 140, y: 238 } },
    { on: 'index', page, child: 'n11', set: { x: x - 130, y: 248 } },
    { on: 'index', page, child: 'figure', set: { x: x - 90, y: 46 } },
    { on: 'index', page, child: 'n9', set: { x: x - 20, y: 0 } },
    { on: 'index', page, child: ['n4', 'n7'], set: { x: x - 7 } },
  ] as const;

/**
 * Rows are 400 high with a gap of -120, so they repeat at 280; the line n0 runs from 250 to 550 in
 * its row and thus meets the next one, which begins at 530. The first place stands at 320 by
 * default, and step moves the others to 160 or 470: for 160 the plate, 280 wide, goes to 20 and
 * the figure, 180 wide, to 70. The figure's 46 + 192 = 238 is the plate's top, so the feet stay on
 * it. The anchor n8 has gears of its own because its places differ slightly from page to page.
 */
export const PageCrossLadder = definePackage('PageCrossLadder', 'rp1j3g3z', {
  /** A ladder of players, the best above. */
  LadderMain: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n10', 'list', { x: 0, y: 0, w: 720, bottom: 0, item: 'PageCrossLadder/Di', flow: 'right', touchable: false }],
      ['n0', 'list', { x: 0, y: 160, w: 720, bottom: 110, item: 'PageCrossLadder/Player', gap: -120 }],
      ['n1', 'component', spot(0, 92)], // models
      ['top', 'shape', { ...across, y: -4, h: 164, skin: 'footer' }],
      ['n2', 'PageCrossLadder/RightBtns', { right: 4, y: 170 }],
      ['n3', 'loader', { x: 0, bottom: 0, right: 0, h: 110, skin: 'footer', fit: 'cover', endless: true }],
      ['n4', 'shape', { ...across, bottom: 110, h: 2, skin: 'goldLine' }],
      ['n5', 'AppPreload/Button', { x: 20, bottom: 22, w: 210, h: 64, skin: 'buttonBlue' }],
      ['n6', 'AppPreload/Button', { right: 20, bottom: 22, w: 210, h: 64 }],
      ['n7', 'PageCrossLadder/Time', { x: 14, y: 104 }],
      ['n8', 'PageCrossLadder/Count', { center: 'x', bottom: 28 }],
      ['n9', 'AppPreload/Button', { x: 370, y: 98, w: 200, h: 56, skin: 'buttonBlue' }],
    ],
  },
  Di: { size: [720, 1700], children: [['n0', 'loader', { fill: true, pivot: [0.5, 0.5], fit: 'cover', skin: 'page' }]] },
  /** A step of the ladder; "index" says where it stands. */
  Player: {
    size: [720, 400],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 316, y: 250, w: 8, h: 300, skin: 'goldLine', alpha: 0.5, touchable: false }],
      ['n1', 'shape', { x: 180, y: 292, w: 280, h: 118, skin: 'plate' }],
      ['n2', 'shape', { x: 316, y: 0, w: 1, h: 1, visible: false }],
      ...alike('shape', ['n3', 'n5', 'n6'], unseen),
      ['n4', 'shape', { x: 153, y: 0, w: 1, h: 1, visible: false }],
      ['n7', 'shape', { x: 153, y: 0, w: 1, h: 1, visible: false }],
      ['n8', 'component', spot(260, 132)], // the figure's anchor, whose place counts twice
      ['n9', 'shape', { x: 300, y: 50, w: 40, h: 40, skin: 'arrowDown', visible: false }],
      ['n10', 'PageCrossLadder/PlayerCom', { x: 190, y: 340 }],
      ['n11', 'text', { x: 190, y: 304, w: 260, h: 34, skin: 'starText', size: 26, align: 'center', touchable: false }],
      ['figure', 'button', { x: 230, y: 100, w: 180, h: 192, skin: 'bare' }],
    ],
    controllers: [
      ['index', 'first', 'second', 'third', 'odd', 'even'],
      ['like', 'none', 'given', 'open'],
    ],
    gears: [
      ...step([1, 3], 160),
      ...step([2, 4], 470),
      { on: 'index', page: 1, child: 'n8', set: { x: 103, y: 74 } },
      { on: 'index', page: 2, child: 'n8', set: { x: 430, y: 73 } },
      { on: 'index', page: 3, child: 'n8', set: { x: 97, y: 73 } },
      { on: 'index', page: 4, child: 'n8', set: { x: 425, y: 73 } },
    ],
  },
  PlayerCom: {
    size: [260, 60],
    opaque: false,
    children: [
      ['n0', 'CommonCom/ServerLabelCom', { x: 0, y: 0, w: 70 }],
      ['n1', 'CommonCom/PowerCom', { x: 30, y: 30, w: 200, h: 30 }],
      ['n2', 'PageCrossLadder/LikeBtn', { right: -10, y: -116 }],
      ['n3', 'text', { x: 76, y: 0, w: 180, h: 30, skin: 'name' }],
    ],
    controllers: [['like', 'none', 'given', 'open']],
    gears: [
      { on: 'like', page: 0, child: 'n2', set: { visible: false } },
      { on: 'like', page: 1, child: 'n2', set: { alpha: 0.5 } },
    ],
  },
  LikeBtn: {
    kind: 'button',
    size: [64, 64],
    children: [
      ['icon', 'shape', { x: 6, y: 0, w: 52, h: 46, skin: 'heart' }],
      ['title', 'text', { x: 0, y: 42, w: 64, h: 22, skin: 'iconName', align: 'center' }],
    ],
  },
  RightBtns: {
    size: [104, 470],
    opaque: false,
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ...alike('shape', ['n1', 'n2', 'n3', 'n4'], { x: 14, y: 94, right: 14, h: 2, skin: 'line' }, [0, 92]),
      ...alike('PageCrossLadder/IconBtn', ['n5', 'n6', 'n7', 'n8', 'n9'], { x: 4, y: 6 }, [0, 92]),
    ],
  },
  IconBtn: {
    kind: 'button',
    size: [96, 86],
    children: [
      ['icon', 'loader', { x: 18, y: 0, w: 60, h: 60 }],
      ['title', 'text', { x: 0, y: 60, w: 96, h: 24, skin: 'iconName', size: 17, align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
  },
  Tab: {
    ...tab([156, 66], ['state', 'other', 'chosen']),
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 6, y: 15, w: 36, h: 36, skin: 'bare' }],
      ['title', 'text', { x: 42, y: 0, right: 4, h: 66, skin: 'name', align: 'center' }],
      ['n2', 'shape', redPoint],
    ],
  },
  Time: {
    size: [340, 44],
    children: [
      ['n0', 'shape', { fill: true, skin: 'toast' }],
      ['n1', 'rich', { fill: true, size: 18, align: 'center' }],
    ],
  },
  Count: {
    size: [220, 52],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n1', 'rich', { fill: true, align: 'center' }],
    ],
  },
  // Dialogs

  ReportDlg: { size: [720, 1000], children: listSheet('n1', 'n2', 'PageCrossLadder/Report') },
  Report: {
    size: [644, 140],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 10, y: 10, w: 44, h: 44, skin: 'swords' }],
      ['n2', 'shape', { x: 180, y: 88, w: 290, h: 2, skin: 'line' }],
      ['n3', 'CommonCom/RoleHeadCom', { x: 64, y: 22 }],
      ['n14', 'CommonCom/ServerLabelCom', { x: 180, y: 12, w: 70 }],
      ['n4', 'CommonCom/PowerCom', { x: 180, y: 48, w: 200, h: 36 }],
      ['n5', 'loader', { x: 386, y: 48, w: 60, h: 34, skin: 'bare' }],
      ['n6', 'button', { right: 12, bottom: 10, w: 60, h: 60, skin: 'round', text: '▶' }],
      ['n7', 'text', { right: 12, y: 8, w: 180, h: 40, skin: 'heading', size: 22, align: 'right' }],
      ['n8', 'text', { x: 180, y: 96, w: 90, h: 32, skin: 'soft' }],
      ['n9', 'text', { x: 340, y: 96, w: 60, h: 32, skin: 'good' }],
      ['n10', 'text', { x: 270, y: 96, w: 50, h: 32 }],
      ['n11', 'text', { x: 256, y: 12, w: 190, h: 30, skin: 'name' }],
      ['n12', 'text', { right: 80, bottom: 12, w: 160, h: 28, skin: 'soft', align: 'right' }],
      ['sign', 'shape', { x: 314, y: 101, w: 22, h: 22, skin: 'arrowUp' }],
      ['n13', 'text', { x: 340, y: 96, w: 60, h: 32, skin: 'bad', visible: false }],
    ],
    controllers: [['arrow', 'up', 'down', 'same']],
    gears: [
      { on: 'arrow', page: [1, 2], child: 'n9', set: { visible: false } },
      { on: 'arrow', page: 1, child: 'n13', set: { visible: true } },
      { on: 'arrow', page: 1, child: 'sign', set: { skin: 'arrowDown' } },
      { on: 'arrow', page: 2, child: 'sign', set: { visible: false } },
    ],
  },
  ChampionDlg: { size: [720, 980], children: listSheet('n1', 'n2', 'PageCrossLadder/Champion') },
  Champion: {
    size: [644, 120],
    children: [
      ['n0', 'shape', { fill: true, skin: 'rowOwn' }],
      ['n1', 'CommonCom/RoleHeadCom', { x: 18, y: 12 }],
      ['n2', 'CommonCom/ServerLabelCom', { x: 132, y: 14, w: 70 }],
      ['n3', 'CommonCom/PowerCom', { x: 132, y: 66, w: 200, h: 38 }],
      ['n4', 'loader', { x: 400, y: 14, w: 70, h: 34, skin: 'bare' }],
      ['n5', 'CommonCom/zhanmengCom', { x: 344, y: 70 }],
      ['n6', 'text', { x: 210, y: 14, w: 190, h: 30, skin: 'name' }],
      ['n7', 'text', { right: 16, y: 14, w: 170, h: 30, skin: 'soft', align: 'right' }],
    ],
  },
  RewardDlg: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 30, y: 176, right: 30, bottom: 110, skin: 'well' }],
      ['n1', 'list', { x: 38, y: 226, w: 644, h: 716, item: 'PageCrossLadder/Reward1', gap: 8 }],
      ['n2', 'list', { x: 36, y: 96, w: 650, h: 68, item: 'PageCrossLadder/Tab', flow: 'right', gap: 8 }],
      ...alike('shape', ['n3', 'n4', 'n6', 'n7', 'n8', 'n14'], unseen),
      ['n5', 'text', { x: 40, bottom: 30, w: 640, h: 70, skin: 'soft', align: 'center', wrap: true }],
      ['n9', 'button', { x: 60, y: 876, w: 290, h: 62, skin: 'tab' }],
      ['n10', 'button', { right: 60, y: 876, w: 290, h: 62, skin: 'tab' }],
      ['n11', 'text', { x: 52, y: 182, w: 168, h: 40, skin: 'heading', align: 'center' }],
      ['n12', 'text', { right: 52, y: 182, w: 150, h: 40, skin: 'heading', align: 'right' }],
      ['n13', 'text', { x: 236, y: 182, w: 260, h: 40, skin: 'heading' }],
    ],
    controllers: [
      ['c1', 'daily', 'season', 'lucky', 'tasks'],
      ['c2', 'today', 'yesterday'],
    ],
    gears: [
      { on: 'c1', page: [0, 1, 3], child: ['n9', 'n10', 'n12'], set: { visible: false } },
      { on: 'c1', page: [1, 3], child: 'n5', set: { visible: false } },
      { on: 'c1', page: 3, child: ['n11', 'n13'], set: { visible: false } },
      { on: 'c1', page: 2, child: 'n1', set: { h: 640 } },
      { on: 'c1', page: 3, child: 'n1', set: { y: 186, h: 756 } },
      { on: 'c2', page: 0, child: 'n9', set: { alpha: 0.55 } },
      { on: 'c2', page: 1, child: 'n10', set: { alpha: 0.55 } },
    ],
  },
  Reward1: {
    size: [644, 122],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 20, y: 38, w: 46, h: 46, skin: 'crown', visible: false }],
      ['n2', 'list', { x: 190, y: 8, w: 440, h: 108, ...itemRow }],
      ['n3', 'text', { x: 14, y: 0, w: 168, h: 122, skin: 'heading', align: 'center' }],
    ],
    controllers: [['index', 'other', 'first', 'second', 'third']],
    gears: [
      { on: 'index', page: [1, 2, 3], child: 'n0', set: { skin: 'rowOwn' } },
      { on: 'index', page: [1, 2, 3], child: 'n1', set: { visible: true } },
    ],
  },
  Reward2: {
    size: [644, 122],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', { x: 190, y: 8, w: 300, h: 108, ...itemRow }],
      ['n2', 'text', { x: 14, y: 0, w: 168, h: 122, skin: 'heading', align: 'center' }],
      ['n3', 'text', { right: 14, y: 0, w: 150, h: 122, skin: 'name', align: 'right' }],
    ],
  },
  Reward3: {
    size: [644, 172],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', { x: 16, y: 54, w: 480, h: 106, ...itemRow }],
      ['n2', 'PageCrossLadder/ClaimButton', { right: 14, bottom: 20 }],
      ['n3', 'rich', { x: 16, y: 10, w: 610, h: 40 }],
    ],
  },
  ClaimButton: {
    kind: 'button',
    size: [150, 62],
    children: [...titled('n0', 'n2'), ['taken', 'shape', { x: 50, y: 6, w: 50, h: 50, skin: 'tick', visible: false }]],
    controllers: [['type', 'plain', 'claim', 'go', 'grey', 'taken']],
    gears: [
      { on: 'type', page: 2, child: 'n0', set: { skin: 'buttonBlue' } },
      { on: 'type', page: [3, 4], child: 'n0', set: { skin: 'buttonGrey' } },
      { on: 'type', page: 4, child: 'taken', set: { visible: true } },
    ],
  },
});

/**
 * Registers the package type with the kit. The controllers declared above are part of what users
 * of the package rely on, and some pages work by what they leave alone. In Report, page 0 shows n9
 * with the arrow up, page 1 shows n13 in the same spot with the arrow down, and page 2 shows
 * neither number nor arrow. In ClaimButton, pages 0 and 1 have no gears and look alike, 3 and 4
 * are grey, and 4 adds the tick.
 */
declare module '../../platform/kit/package' {
  // Interfaces of the same name merge, which a type alias could not do; that lets each package
  // file add its own entry without a central list.
  interface Packages {
    /**
     * RewardDlg is the part where a change needs the most sums. Its list n1 runs from 226 to 942.
     * On page 2 of c1 it is cut to 640 and ends at 866, which leaves 10 above the buttons n9 and
     * n10 at 876. On page 3 the headings go away, so it starts at 186 and, 756 high, still ends at
     * 942. The list names Reward1 as its row; Reward2 and Reward3 are also 644 wide and fit it as
     * well. Controller c2 dims one of the two buttons, n9 on page 0 and n10 on page 1.
     */
    PageCrossLadder: typeof PageCrossLadder;
  }
}
