/*
 * Lays out the ranking boards as plain data: two pages, a dialog, and the rows, tabs and podium
 * parts they are built from. Parents name their parts by `PageNewActivity/...` strings, so
 * `title_24` and `BoardRankDlg` both list `RankRow` and pin one more of it below the list, as
 * `title_15` does with `FlowerPlayer`. State is held as a controller's page, and gears change
 * children to match it: page 1 of `c1` in `RankTarget` hides the stage, the icon and the amount,
 * which leaves the power. Gears find children and controllers by name, so renaming one means
 * changing its gears too.
 */
import type { Components } from '../../../../platform/kit/package';
import { alike } from '../../parts';
import { frame, itemRow, spot } from '../../places';
import { help, PAGE } from './shared';

/**
 * A whole controller: the first word is its name, `index`, and the rest are its pages counted from
 * 0, so `other` is 0 and `fourth` is 4. The gears of `RankRow`, `FlowerPlayer` and `FlowerReward`
 * use these numbers, so a page put in or moved shifts the look of all three. For place 2,
 * `RankRow` gives the badge skin `place2` and a white number, `FlowerPlayer` writes '2' over a
 * plain badge, and `FlowerReward` changes its back. Pages 0 and 4 both hide the badge, yet
 * `FlowerPlayer` still writes '4' on page 4.
 */
const places = ['index', 'other', 'first', 'second', 'third', 'fourth'] as const;
/**
 * Keeps a place number in the middle of the badge in two rows of different height. Across, its
 * centre is 6 + 38 = 44, which matches the badge of `RankRow` (16 + 28) and that of `FlowerPlayer`
 * (14 + 30). Down, `center` follows the row: 48 of 96 in `RankRow` and 59 of 118 in
 * `FlowerPlayer`, where the badges have their centres as well. Moving a badge therefore means
 * moving this too. `FlowerPlayer` uses it for both `place` and `n6`, which lie on the same spot.
 */
const rankNumber = { x: 6, center: 'y', w: 76, h: 50, skin: 'title', align: 'center' } as const;
/**
 * The look shared by the column titles over the lists of `title_24` and `title_15`. It holds no
 * `x`, `y` or `w`, so each use has to add them, and the titles of one page must be given the same
 * `y` to stand in one line: 438 in `title_24`, 234 in `title_15`. The positions are the page's,
 * while those of a row count from the list's left edge at 30. The `rank` title has its centre at
 * 30 + 45 = 75, and the number in a row has its own at 30 + 44 = 74.
 */
const column = { h: 34, skin: 'gold', align: 'center' } as const;
/**
 * Shared by the long lists, whose rows are all 660 wide and so fill the width exactly, leaving 30
 * free on both sides of a 720 page. Each use adds `y`, `bottom` and `item`. Where a row is pinned
 * below, `bottom` must clear it: in `title_24` that row reaches 34 + 96 = 130 from the bottom and
 * the list stops at 136, while in `title_15` it reaches 14 + 118 = 132 and the list stops at 140.
 * The list of `title_24` is 924 - 470 - 136 = 318 high, about three rows at 96 + 6 each.
 */
const rows = { x: 30, w: 660, gap: 6, virtual: true } as const;

/** The rankings of activities. */
export const rankings = {
  /** The best three on their podium, and the ranking. */
  title_24: {
    size: PAGE,
    children: [
      ['bg', 'loader', { x: 14, y: 438, right: 14, bottom: 0, skin: 'card' }],
      ['modelNode', 'component', spot(0, 0)],
      ['icon', 'button', { x: 16, y: 12, w: 66, h: 66, skin: 'round', text: '➜' }],
      ['help', 'button', help],
      ['step0', 'shape', { center: 'x', y: 310, w: 212, h: 90, skin: 'card' }],
      ...alike('shape', ['step1', 'step2'], { x: 18, y: 310, w: 212, h: 90, skin: 'card' }, [472, 0]),
      ['pm0', 'PageNewActivity/PodiumCom', { center: 'x', y: 280 }],
      ['pm1', 'PageNewActivity/PodiumCom', { x: 24, y: 280 }],
      ['pm2', 'PageNewActivity/PodiumCom', { right: 24, y: 280 }],
      ['praise0', 'PageNewActivity/PraiseButton', { center: 'x', y: 344 }],
      ['praise1', 'PageNewActivity/PraiseButton', { x: 54, y: 344 }],
      ['praise2', 'PageNewActivity/PraiseButton', { right: 54, y: 344 }],
      ['list', 'list', { ...rows, y: 470, bottom: 136, item: 'PageNewActivity/RankRow' }],
      ['myRank', 'PageNewActivity/RankRow', { x: 30, bottom: 34 }],
      ['plate', 'shape', { x: 14, y: 392, right: 14, h: 44, skin: 'label' }],
      ['timePlate', 'shape', { x: 90, y: 27, w: 204, h: 36, skin: 'label' }],
      ['time', 'rich', { x: 94, y: 27, w: 196, h: 36, skin: 'gold', size: 18, align: 'center' }],
      ['desc', 'rich', { x: 24, y: 392, w: 672, h: 44, size: 20, align: 'center', valign: 'middle', wrap: true }],
      ['rewardDesc', 'text', { x: 30, bottom: 4, w: 660, h: 28, skin: 'soft', align: 'center' }],
      ['rank', 'text', { ...column, x: 30, y: 438, w: 90 }],
      ['reward', 'text', { ...column, x: 500, y: 438, w: 180 }],
      ['player', 'text', { ...column, x: 200, y: 438, w: 200 }],
    ],
  },
  PodiumCom: {
    size: [200, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'plate' }],
      ['place', 'text', { x: 4, y: 0, w: 36, h: 62, skin: 'title', align: 'center' }],
      ['name', 'text', { x: 42, y: 1, w: 152, h: 32, skin: 'name' }],
      ['target', 'PageNewActivity/RankTarget', { x: 42, y: 28 }],
    ],
  },
  PraiseButton: {
    kind: 'button',
    size: [140, 44],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['heart', 'shape', { x: 12, y: 7, w: 28, h: 28, skin: 'heart' }],
      ['n1', 'text', { x: 44, y: 0, w: 56, h: 42, skin: 'buttonText', size: 20, align: 'center' }],
      ['n2', 'text', { x: 100, y: 0, w: 34, h: 42, skin: 'number', text: '+1' }],
    ],
    controllers: [['state', 'open', 'given']],
    gears: [{ on: 'state', page: 1, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  RankRow: {
    size: [660, 96],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['badge', 'shape', { x: 16, y: 20, w: 56, h: 56, skin: 'slot' }],
      ['rank', 'text', rankNumber],
      ['myRankTitle', 'text', { x: 4, y: 0, w: 90, h: 22, skin: 'soft', size: 16, align: 'center' }],
      ['role', 'CommonCom/RoleHeadCom', { x: 96, y: 8, scale: 0.8 }],
      ['name', 'text', { x: 188, y: 10, w: 186, h: 36, skin: 'name' }],
      ['gm', 'PageNewActivity/OfficeSign', { x: 376, y: 10 }],
      ['target', 'PageNewActivity/RankTarget', { x: 188, y: 50 }],
      ['server', 'CommonCom/ServerLabelCom', { x: 380, y: 52, w: 66 }],
      ['rewards', 'list', { x: 470, y: 6, w: 220, h: 106, scale: 0.8, ...itemRow }],
    ],
    controllers: [['c2', 'other', 'own'], places, ['isCross', 'no', 'yes']],
    gears: [
      { on: 'c2', page: 1, child: 'bg', set: { skin: 'rowOwn' } },
      { on: 'index', page: [0, 4], child: 'badge', set: { visible: false } },
      { on: 'index', page: 1, child: 'badge', set: { skin: 'place1' } },
      { on: 'index', page: 2, child: 'badge', set: { skin: 'place2' } },
      { on: 'index', page: 3, child: 'badge', set: { skin: 'place3' } },
      { on: 'index', page: [1, 2, 3], child: 'rank', set: { color: '#ffffff' } },
      { on: 'isCross', page: 0, child: 'server', set: { visible: false } },
    ],
  },
  /** What is ranked: a stage, a fight power or an amount. */
  RankTarget: {
    size: [154, 34],
    children: [
      ['mapName', 'PageNewActivity/RankStage', { x: 0, y: 0 }],
      ['power', 'PageNewActivity/RankPower', { x: 0, y: 0 }],
      ['icon', 'loader', { x: 0, y: 1, w: 32, h: 32 }],
      ['num', 'text', { x: 36, y: 0, w: 118, h: 34, skin: 'number' }],
    ],
    controllers: [['c1', 'stage', 'power', 'amount']],
    gears: [
      { on: 'c1', page: [1, 2], child: 'mapName', set: { visible: false } },
      { on: 'c1', page: [0, 2], child: 'power', set: { visible: false } },
      { on: 'c1', page: [0, 1], child: ['icon', 'num'], set: { visible: false } },
    ],
  },
  RankStage: { size: [154, 34], children: [['n1', 'text', { fill: true, skin: 'number' }]] },
  RankPower: {
    size: [154, 34],
    children: [
      ['icon', 'shape', { x: 0, y: 1, w: 32, h: 32, skin: 'swords' }],
      ['Power', 'text', { x: 36, y: 0, w: 118, h: 34, skin: 'number' }],
    ],
  },
  BoardRankDlg: {
    size: [720, 980],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { ...rows, y: 100, bottom: 138, item: 'PageNewActivity/RankRow' }],
      ['myRank', 'PageNewActivity/RankRow', { x: 30, bottom: 32 }],
    ],
  },

  /** A ranking whose places need so many points. */
  title_15: {
    size: PAGE,
    children: [
      ['head', 'shape', { x: 14, y: 4, right: 14, h: 140, skin: 'label' }],
      ['n0', 'button', { ...help, right: 24 }],
      ['n1', 'list', { x: 30, y: 156, w: 660, h: 66, item: 'PageNewActivity/FlowerTab', flow: 'right', gap: 10 }],
      ['n2', 'shape', { x: 14, y: 226, right: 14, bottom: 0, skin: 'card' }],
      ['n3', 'list', { ...rows, y: 276, bottom: 14, item: 'PageNewActivity/FlowerReward' }],
      ['n4', 'list', { ...rows, y: 276, bottom: 140, item: 'PageNewActivity/FlowerPlayer' }],
      ['n5', 'PageNewActivity/FlowerPlayer', { x: 30, bottom: 14 }],
      ['n6', 'rich', { x: 36, y: 14, w: 580, h: 40, skin: 'gold' }],
      ['n7', 'rich', { x: 36, y: 58, w: 580, h: 76, wrap: true }],
      ['n8', 'text', { ...column, x: 30, y: 234, w: 110 }],
      ['n9', 'text', { ...column, x: 200, y: 234, w: 200 }],
      ['n10', 'text', { ...column, x: 500, y: 234, w: 190 }],
    ],
    controllers: [['c1', 'ranking', 'rewards']],
    gears: [
      { on: 'c1', page: 0, child: 'n3', set: { visible: false } },
      { on: 'c1', page: 1, child: ['n4', 'n5'], set: { visible: false } },
    ],
  },
  FlowerTab: {
    size: [220, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 16, y: 11, w: 44, h: 44 }],
      ['title', 'text', { x: 64, y: 0, right: 10, bottom: 0, skin: 'name', align: 'center' }],
    ],
    controllers: [['select', 'no', 'yes']],
    gears: [{ on: 'select', page: 1, child: 'bg', set: { skin: 'tabChosen' } }],
  },
  FlowerPlayer: {
    size: [660, 118],
    children: [
      ['n0', 'shape', { fill: true, skin: 'rowOwn' }],
      ['n1', 'shape', { fill: true, skin: 'row' }],
      ['n2', 'CommonCom/RoleHeadCom', { x: 92, y: 11 }],
      ['n3', 'CommonCom/ServerLabelCom', { x: 196, y: 62, w: 76 }],
      ['n4', 'PageNewActivity/OfficeSign', { x: 390, y: 14 }],
      ['n5', 'loader', { x: 500, y: 20, w: 40, h: 40 }],
      ['badge', 'shape', { x: 14, y: 29, w: 60, h: 60, skin: 'slot' }],
      ['place', 'text', rankNumber],
      ['n6', 'text', rankNumber],
      ['n7', 'text', { x: 4, y: 2, w: 90, h: 24, skin: 'soft', size: 16, align: 'center' }],
      ['n8', 'text', { x: 284, y: 62, w: 366, h: 32, skin: 'good', size: 18 }],
      ['n9', 'text', { x: 196, y: 14, w: 190, h: 36, skin: 'name' }],
      ['n10', 'text', { x: 546, y: 20, w: 106, h: 40, skin: 'number' }],
      ['n11', 'text', { x: 196, center: 'y', w: 290, h: 36, skin: 'soft', visible: false }],
    ],
    controllers: [places, ['type', 'player', 'own', 'empty']],
    gears: [
      { on: 'index', page: [0, 4], child: 'badge', set: { visible: false } },
      { on: 'index', page: 1, child: 'place', set: { text: '1' } },
      { on: 'index', page: 2, child: 'place', set: { text: '2' } },
      { on: 'index', page: 3, child: 'place', set: { text: '3' } },
      { on: 'index', page: 4, child: 'place', set: { text: '4' } },
      { on: 'type', page: [0, 2], child: 'n0', set: { visible: false } },
      { on: 'type', page: 2, child: ['n3', 'n5'], set: { visible: false } },
      { on: 'type', page: 2, child: 'n11', set: { visible: true } },
    ],
  },
  FlowerReward: {
    size: [660, 124],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n4', 'text', { x: 6, y: 0, w: 100, h: 124, skin: 'title', align: 'center' }],
      ['n2', 'list', { x: 116, y: 9, w: 350, h: 106, ...itemRow }],
      ['n6', 'text', { x: 476, y: 18, w: 176, h: 34, skin: 'soft', align: 'center' }],
      ['n3', 'loader', { x: 500, y: 58, w: 40, h: 40 }],
      ['n5', 'text', { x: 546, y: 58, w: 106, h: 40, skin: 'number' }],
    ],
    controllers: [places],
    gears: [{ on: 'index', page: [1, 2, 3], child: 'n0', set: { skin: 'rowOwn' } }],
  },
} as const satisfies Components;
