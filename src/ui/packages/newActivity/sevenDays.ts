/*
 * Declares the pages of the seven-day activities and the month's target, along with their rows,
 * tabs, cards and buttons. Pages are assembled from the small helpers at the top, which take a y
 * and return the fixed placing of a list, picture, clock or card board, so the pages share margins
 * of 14 and a width of 692. The helpers know nothing of one another: when one y changes, the parts
 * below must be moved by hand. Lists name their cells by item path, and the cells show their state
 * through controllers and gears.
 */
import type { Components } from '../../../platform/kit/package';
import { alike, vista } from '../parts';
import { itemRow, redPoint, spot, unseen } from '../places';

/** Below the frame's head. These pages have no foot. */
const page = { size: [720, 1180], opaque: false } as const;
/**
 * Takes its look from the controller named type, not c1 as in ActButton. The background is
 * declared grey, which holds on pages 0 and 3, where no gear acts; page 1 gives it the normal
 * skin, page 2 the blue one, and page 4 hides it and shows the tick. The page named unused keeps
 * done at index 4, so dropping it would shift the number the gears rely on.
 */
const BUTTON = 'PageNewActivity/TaskButton';
/**
 * Placed as a square of 106, or about 74 where scaled by 0.7: TargetDay centres it with 43 + 74 +
 * 43 = 160. SevenDaySpurt sets ten of them in a ring. The first five run right from x 51 in steps
 * of 128 up to 563; the next five start at 563 one row down and run back to 51. So reward_5 lies
 * under reward_4, and following the numbers goes round.
 */
const ICON = 'CommonCom/ItemIconCom';

/**
 * Has a top and a bottom but no height, so the list takes what the page leaves: tasks(480) on a
 * page of 1180 gives 1180 - 480 - 8 = 692, and it grows with the page. SevenDayBounty spreads this
 * and then sets its own item, an order that matters because the later key wins. SevenDaySpurt does
 * not use it and gives its list a fixed height.
 */
const tasks = (y: number) => ({ x: 14, y, w: 692, bottom: 8, item: 'PageNewActivity/sevenDayItem', gap: 8, virtual: true }) as const;
/**
 * Fits seven DayToggle cells exactly: 7 * 92 + 6 * 8 = 692. Pages with other cells spread this
 * first and then override h and item. Three StageTag cells take 3 * 225 + 2 * 8 = 691, so one
 * pixel is left; four TargetDay cells take 664 and are centred. A wider cell or gap would push the
 * last one past the edge.
 */
const days = (y: number) => ({ x: 14, y, w: 692, h: 92, item: 'PageNewActivity/DayToggle', flow: 'right', gap: 8 }) as const;
/**
 * Four TargetTab cells fill the width exactly: 4 * 167 + 3 * 8 = 692. On the four pages that use
 * it the task list begins 72 lower, which is the height of 62 and a space of 10, as with tabs(408)
 * and tasks(480). Keep that distance when moving either.
 */
const tabs = (y: number) => ({ x: 14, y, w: 692, h: 62, item: 'PageNewActivity/TargetTab', flow: 'right', gap: 8 }) as const;
/**
 * Backdrop at the top of a page, with other parts laid over it, so h must reach past the lowest of
 * them. In SevenDayPassion picture(8, 510) ends at 518, below the cost button, which ends at 438 +
 * 68 = 506, and the days follow at 528. With fit set to cover, an image of other proportions is
 * cropped rather than stretched.
 */
const picture = (y: number, h: number) => ({ x: 14, y, w: 692, h, fit: 'cover', skin: 'card' }) as const;
/**
 * Returns two children, the label and then the time written over it in the same box, so a page
 * must spread the result; without the spread the pair would count as one malformed child. The
 * names are parameters because pages call these children differently, 'n6' and 'n7' in one and
 * 'timeBg' and 'time' in another. The type parameters keep those names as literals in the page's
 * type instead of widening them to string.
 */
const clock = <const Back extends string, const Time extends string>(y: number, back: Back, time: Time) =>
  [
    [back, 'shape', { center: 'x', y, w: 360, h: 38, skin: 'label' }],
    [time, 'rich', { center: 'x', y, w: 360, h: 38, skin: 'gold', align: 'center' }],
  ] as const;

/** The effect of a card is placed for this distance between the board's origin and its first card. */
const FIRST_CARD = { x: 18, y: -234 } as const;
/**
 * Takes the y wanted for the first card and works back to the board's origin, so FIRST_CARD
 * cancels out and changing it moves the board but not the cards. For board(68) the origin is 119 -
 * 18 = 101 and 68 + 234 = 302, and the first card lands at 119, 68. Three cards in steps of 166
 * end at 119 + 332 + 150 = 601, leaving 119 on the right too. The second row is 184 lower and ends
 * at 68 + 184 + 170 = 422, 16 above the cost button.
 */
const board = (y: number) => ({ x: 119 - FIRST_CARD.x, y: y - FIRST_CARD.y }) as const;

/**
 * Spread into DayToggle and StageTag, which must therefore have children named n0 and lock. The
 * two controllers are independent: a day can be chosen while still locked, and the lock is hidden
 * on page 1 of unlock alone. TargetTab has no lock, so it picks entry 0 of both arrays; the state
 * controller and its gear have to stay first, or the tab would get a gear for a child it lacks.
 */
const toggle = {
  controllers: [
    ['state', 'up', 'down'],
    ['unlock', 'locked', 'open'],
  ],
  gears: [
    { on: 'state', page: 1, child: 'n0', set: { skin: 'tabChosen' } },
    { on: 'unlock', page: 1, child: 'lock', set: { visible: false } },
  ],
} as const;

/** The pages of the seven-day activities and of the month's target. */
export const sevenDays = {
  SevendayTarget: {
    ...page,
    children: [
      vista('goals', -8),
      ['n0', 'loader', picture(8, 286)],
      ['n1', 'list', days(306)],
      ['n2', 'shape', unseen],
      ['n3', 'list', tabs(408)],
      ['n4', 'list', tasks(480)],
      ['n5', 'PageNewActivity/SDTProgress', { x: 14, y: 90 }],
      ...clock(20, 'n6', 'n7'),
    ],
  },
  /** The week's points, with rewards along the bar. */
  SDTProgress: {
    size: [692, 180],
    opaque: false,
    children: [
      ['n0', 'progress', { x: 90, y: 136, w: 540, h: 24 }],
      ['n1', 'shape', { x: 16, y: 76, w: 60, h: 60, skin: 'star' }],
      ['n3', 'text', { x: 6, y: 132, w: 80, h: 32, skin: 'number', size: 22, align: 'center' }],
    ],
  },
  SDTReward: {
    size: [90, 104],
    children: [
      ['guang', 'loader', { x: -14, y: -22, w: 118, h: 118, skin: 'glow', visible: false }],
      ['n0', ICON, { x: 8, y: 0, scale: 0.7, touchable: false }],
      ['count', 'text', { x: 8, y: 50, w: 70, h: 24, skin: 'iconName', align: 'right' }],
      ['n1', 'component', spot(45, 100)],
      ['n2', 'text', { x: 0, y: 76, w: 90, h: 26, skin: 'number', align: 'center' }],
    ],
    controllers: [['effect', 'no', 'yes']],
    gears: [{ on: 'effect', page: 1, child: 'guang', set: { visible: true } }],
  },
  SevenDayTargetPage: {
    ...page,
    children: [
      ['well', 'shape', { x: 14, y: 8, w: 692, h: 200, skin: 'well' }],
      ...clock(16, 'timeBg', 'time'),
      ['n4', 'PageNewActivity/DayBoxes', { x: 14, y: 94 }],
      ['n1', 'list', { ...days(218), h: 120, item: 'PageNewActivity/TargetDay', align: 'center' }],
      ['n2', 'list', { ...days(344), h: 120, item: 'PageNewActivity/TargetDay', align: 'center' }],
      ['n5', 'list', tabs(476)],
      ['n6', 'list', tasks(548)],
    ],
  },
  DayBoxes: {
    size: [692, 110],
    opaque: false,
    children: [
      ['progress', 'progress', { x: 70, y: 80, w: 560, h: 24 }],
      ['0', 'text', { x: 6, y: 76, w: 60, h: 32, skin: 'number', size: 22, align: 'center', visible: false }],
    ],
  },
  TargetDay: {
    size: [160, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'tab' }],
      ['n0', ICON, { x: 43, y: 8, scale: 0.7, touchable: false }],
      ['name', 'text', { x: 0, y: 84, w: 160, h: 30, skin: 'name', align: 'center' }],
      ['n1', 'shape', { fill: true, skin: 'selected' }],
      ['rp', 'shape', redPoint],
    ],
  },
  SevenDayPassion: {
    ...page,
    children: [
      ['n0', 'loader', picture(8, 510)],
      ...alike('shape', ['n10', 'n11', 'n1', 'n4'], unseen),
      ['n2', 'loader', { x: 100, y: 58, w: 520, h: 374, alpha: 0.6 }],
      ['n3', 'list', days(528)],
      ['n5', 'PageNewActivity/CardBoard', board(68)],
      ['n6', 'PageNewActivity/CostButton', { center: 'x', y: 438, skin: 'buttonBlue' }],
      ['n7', 'list', tasks(630)],
      ...clock(16, 'n8', 'n9'),
    ],
  },
  ServerTarget: {
    ...page,
    children: [
      ['n2', 'list', { ...days(8), h: 76, item: 'PageNewActivity/StageTag' }],
      ['n8', 'loader', picture(92, 510)],
      ['n1', 'loader', { x: 100, y: 142, w: 520, h: 374, alpha: 0.6 }],
      ...clock(100, 'timeBg', 'time'),
      ['n4', 'PageNewActivity/CardBoard', board(152)],
      ['n5', 'PageNewActivity/CostButton', { center: 'x', y: 522, skin: 'buttonBlue' }],
      ['n6', 'list', tabs(612)],
      ['n7', 'list', tasks(684)],
    ],
  },
  /** Six cards, of which one may be turned. */
  CardBoard: {
    size: [500, 120],
    opaque: false,
    children: [
      ...alike('PageNewActivity/BoardCard', ['n0', 'n1', 'n2'], { ...FIRST_CARD, pivot: [0.5, 0.5] }, [166, 0]),
      ...alike('PageNewActivity/BoardCard', ['n3', 'n4', 'n5'], { ...FIRST_CARD, y: FIRST_CARD.y + 184, pivot: [0.5, 0.5] }, [166, 0]),
    ],
  },
  BoardCard: {
    size: [150, 170],
    children: [
      ['n0', 'PageNewActivity/CardFront', { x: 0, y: 0, pivot: [0.5, 0.5], visible: false }],
      ['n1', 'PageNewActivity/CardBack', { x: 0, y: 0, pivot: [0.5, 0.5] }],
    ],
    controllers: [['c1', 'back', 'front']],
    gears: [
      { on: 'c1', page: 1, child: 'n0', set: { visible: true } },
      { on: 'c1', page: 1, child: 'n1', set: { visible: false } },
    ],
  },
  CardFront: {
    size: [150, 170],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', ICON, { x: 22, y: 32, touchable: false }],
    ],
  },
  CardBack: {
    size: [150, 170],
    children: [
      ['n0', 'shape', { fill: true, skin: 'packet' }],
      ['n1', 'shape', { center: 'both', w: 80, h: 80, skin: 'star' }],
    ],
  },
  CostButton: {
    kind: 'button',
    size: [306, 68],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['icon', 'loader', { x: 24, y: 12, w: 44, h: 44 }],
      ['cost', 'text', { x: 70, y: 0, w: 76, h: 68, skin: 'buttonText' }],
      ['title', 'text', { x: 140, y: 0, w: 156, h: 68, skin: 'buttonText', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
  },
  SevenDaySpurt: {
    ...page,
    children: [
      ['loginBg', 'shape', { x: 14, y: 8, w: 692, h: 126, skin: 'rowOwn' }],
      ['title', 'rich', { x: 36, y: 18, w: 520, h: 60, skin: 'heading', valign: 'middle', wrap: true }],
      ['time', 'rich', { x: 36, y: 84, w: 360, h: 38, skin: 'gold' }],
      ['login', ICON, { x: 584, y: 18 }],
      ['rp', 'shape', { ...redPoint, right: 10, y: 4 }],
      ['well', 'shape', { x: 14, y: 142, w: 692, h: 338, skin: 'well' }],
      // The highlight goes round.
      ...alike(ICON, ['reward_0', 'reward_1', 'reward_2', 'reward_3', 'reward_4'], { x: 51, y: 158 }, [128, 0]),
      ...alike(ICON, ['reward_5', 'reward_6', 'reward_7', 'reward_8', 'reward_9'], { x: 563, y: 278 }, [-128, 0]),
      ['button', 'PageNewActivity/CostButton', { center: 'x', y: 398, skin: 'buttonBlue' }],
      ['days', 'list', days(490)],
      ['tasks', 'list', { x: 14, y: 592, w: 692, h: 620, item: 'PageNewActivity/SprintItem', gap: 8, virtual: true }],
    ],
  },
  SevenDayBounty: {
    ...page,
    children: [
      ['tasks', 'list', { ...tasks(244), item: 'PageNewActivity/BountyRow' }],
      ['well', 'shape', { x: 14, y: 8, w: 692, h: 226, skin: 'well' }],
      ['progress', 'PageNewActivity/RewardBox', { x: 24, y: 56 }],
      ['tipIcon', 'shape', unseen],
      ...clock(16, 'timeBg', 'time'),
      ['tip', 'rich', { x: 34, y: 172, w: 652, h: 54, skin: 'soft', align: 'center', wrap: true }],
    ],
  },
  RewardBox: {
    size: [672, 110],
    children: [
      ['n37', 'shape', { x: 70, y: 42, w: 490, h: 30, skin: 'track' }],
      ['progressBar', 'loader', { x: 73, y: 45, w: 484, h: 24, skin: 'bar' }],
      ['guang', 'loader', { right: 0, y: 0, w: 110, h: 110, skin: 'glow', visible: false }],
      ['boxIcon', 'loader', { right: 12, y: 12, w: 86, h: 86, skin: 'chest' }],
      ['icon', 'loader', { x: 0, y: 22, w: 66, h: 66 }],
      ['barTxt', 'rich', { x: 70, y: 42, w: 490, h: 30, skin: 'number', align: 'center' }],
    ],
    controllers: [['type', 'open', 'ready', 'done']],
    gears: [
      { on: 'type', page: 1, child: 'guang', set: { visible: true } },
      { on: 'type', page: 2, child: 'boxIcon', set: { alpha: 0.5 } },
    ],
  },
  BountyRow: {
    size: [692, 264],
    children: [...alike('PageNewActivity/BountyTask', ['left', 'right'], { x: 0, y: 0 }, [350, 0])],
  },
  BountyTask: {
    size: [342, 264],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['desc', 'rich', { x: 16, y: 8, w: 310, h: 62, skin: 'name', align: 'center', valign: 'middle', wrap: true }],
      ['rewards', 'list', { x: 16, y: 74, w: 310, h: 106, ...itemRow, align: 'center' }],
      ['button', BUTTON, { center: 'x', bottom: 12 }],
    ],
  },
  MonthlyTarget: {
    size: [720, 1042],
    opaque: false,
    children: [
      ['bg', 'loader', picture(0, 250)],
      ...clock(10, 'timeBg', 'time'),
      ['tips', 'rich', { x: 34, y: 56, w: 652, h: 54, skin: 'name', align: 'center', wrap: true }],
      ['boxProgress', 'CommonCom/AllBoxCom', { x: 96, y: 142, scale: 0.94 }],
      ['icon', 'loader', { x: 30, y: 146, w: 56, h: 56 }],
      ['value', 'text', { x: 18, y: 202, w: 80, h: 30, skin: 'number', size: 22, align: 'center' }],
      ['tab', 'list', tabs(260)],
      ['tasks', 'list', tasks(332)],
    ],
  },

  DayToggle: {
    kind: 'button',
    size: [92, 92],
    children: [
      ['n0', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { center: 'x', y: 8, w: 46, h: 46, skin: 'gift' }],
      ['lock', 'shape', { right: 6, bottom: 10, w: 24, h: 24, skin: 'lock' }],
      ['rp', 'shape', redPoint],
      ['title', 'text', { x: 0, y: 54, w: 92, h: 34, skin: 'name', size: 24, align: 'center' }],
    ],
    ...toggle,
  },
  StageTag: {
    size: [225, 76],
    children: [
      ['n0', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', { x: 10, y: 10, w: 56, h: 56 }],
      ['lock', 'shape', { x: 42, y: 42, w: 26, h: 26, skin: 'lock' }],
      ['title', 'text', { x: 70, y: 0, w: 148, h: 76, skin: 'name', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    ...toggle,
  },
  TargetTab: {
    size: [167, 62],
    children: [
      ['n0', 'shape', { fill: true, skin: 'tab' }],
      ['title', 'text', { fill: true, skin: 'name', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [toggle.controllers[0]],
    gears: [toggle.gears[0]],
  },
  /** A task, or something to buy: how many are left, and the price. */
  sevenDayItem: {
    size: [692, 166],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'rich', { x: 20, y: 8, w: 470, h: 40, skin: 'name' }],
      ['n2', 'rich', { right: 16, y: 40, w: 176, h: 36, skin: 'number', size: 20, align: 'center' }], // progress
      ['n3', 'rich', { right: 16, y: 40, w: 176, h: 36, skin: 'soft', size: 18 }],
      ['n4', 'rich', { right: 16, y: 40, w: 176, h: 36, skin: 'number', size: 18 }],
      ['n5', 'shape', unseen],
      ['n6', 'list', { x: 20, y: 52, w: 456, h: 106, ...itemRow }],
      ['n7', BUTTON, { right: 16, bottom: 22 }],
    ],
    controllers: [
      ['type', 'done', 'task', 'offer'],
      ['new', 'no', 'yes'],
    ],
    gears: [
      { on: 'type', page: [0, 2], child: 'n2', set: { visible: false } },
      { on: 'type', page: [0, 1], child: ['n3', 'n4'], set: { visible: false } },
    ],
  },
  SprintItem: {
    size: [692, 166],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['got', 'shape', { right: 74, bottom: 23, w: 60, h: 60, skin: 'tick' }],
      ['rewards', 'list', { x: 20, y: 52, w: 456, h: 106, ...itemRow }],
      ['button', BUTTON, { right: 16, bottom: 22 }],
      ['title', 'rich', { x: 20, y: 8, w: 650, h: 40, skin: 'name' }],
    ],
    controllers: [['c1', 'open', 'claimed']],
    gears: [
      { on: 'c1', page: 0, child: 'got', set: { visible: false } },
      { on: 'c1', page: 1, child: 'button', set: { visible: false } },
    ],
  },
  TaskButton: {
    kind: 'button',
    size: [176, 62],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonGrey' }],
      ['title', 'rich', { x: 6, y: 0, right: 6, h: 62, skin: 'buttonText', align: 'center' }],
      ['done', 'shape', { center: 'both', w: 60, h: 60, skin: 'tick', visible: false }],
    ],
    controllers: [['type', 'off', 'claim', 'go', 'unused', 'done']],
    gears: [
      { on: 'type', page: 1, child: 'bg', set: { skin: 'button' } },
      { on: 'type', page: 2, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'type', page: 4, child: 'bg', set: { visible: false } },
      { on: 'type', page: 4, child: 'done', set: { visible: true } },
    ],
  },
} as const satisfies Components;
