/*
 * Describes two playable pages, a board of cards and a wall of balloons, with the dialog and small
 * parts that go with them. The pages fix the surroundings, while the panel of title_17 and the
 * balloons layer of DartsTarget are bare components, so no place of a single card or balloon is
 * written here. BalloonScore holds three pictures on one spot, all hidden at first; pages 1 to 3
 * of its controller c1 show one each, and page 0 shows none. That page order must stay in step
 * with the gears, which refer to pages by number.
 */
import type { Components } from '../../../platform/kit/package';
import { frame, itemRow, leftButton, rightButton, spot } from '../places';
import { BUTTON, backdrop, backdropRim, helpCorner, oddsCorner, purse, shade, timeLine, WHOLE_PAGE } from './gameParts';

/**
 * Placed on the assumption of a 106 by 106 icon. In FlopCard it starts at x 7, so 7 + 106 + 7
 * fills the width of 120. In title_21 the glow behind the reward is 130 wide from x 560, and the
 * icon from 572 to 678 leaves 12 at each side. LimitedPrize is as wide as the icon and starts its
 * number at y 108, just under it.
 */
const ICON = 'CommonCom/ItemIconCom';
/**
 * Gives a plate from x 510 to 680 and y 166 to 210, with the icon at (518, 170) and the number at
 * (562, 166). The description of title_17 ends at x 498, so 12 stay free before the plate. The
 * child named money repeats the plate's rectangle as literal numbers, so moving this purse means
 * changing that child as well, or the two come apart.
 */
const [moneyPlate, moneyIcon, moneyCount] = purse(510, 166);
/**
 * Sits between the two buttons of title_21: they cover x 60 to 250 and 470 to 660, and the plate
 * from 275 to 445 leaves 25 at both sides. The places hold no sinks value, so title_21 spreads
 * each into a new object and adds sinks: 1. All three need the same value, since plate, icon and
 * number must stay together.
 */
const [dartsPlate, dartsIcon, dartsCount] = purse(275, 852);

/** Activities that the player plays by hand: cards and darts. */
export const fairground = {
  title_17: {
    size: WHOLE_PAGE,
    children: [
      ['bg', 'loader', backdrop],
      backdropRim,
      shade(216),
      ['time', 'rich', timeLine],
      ['title', 'rich', { x: 110, y: 56, w: 500, h: 46, skin: 'title', align: 'center' }],
      ['preview', 'button', oddsCorner],
      ['help', 'button', helpCorner],
      ['card', ICON, { x: 40, y: 108 }],
      ['desc', 'rich', { x: 162, y: 108, w: 336, h: 106, valign: 'middle', wrap: true }],
      ['money_bg', 'shape', moneyPlate],
      ['money_icon', 'loader', moneyIcon],
      ['money_num', 'text', moneyCount],
      ['money', 'component', { x: 510, y: 166, w: 170, h: 44 }],
      ['table', 'shape', { x: 76, y: 240, w: 568, h: 590, skin: 'well', sinks: 0.5 }],
      ['panel', 'component', { x: 81, y: 230, w: 558, h: 600, sinks: 0.5 }],
      ['button', BUTTON, { center: 'x', bottom: 14, w: 306, h: 68 }],
      ['desc2', 'PageNewActivity/FlopHint', { x: 40, bottom: 18 }],
      ['effectNode', 'component', { ...spot(0, 0), sinks: 0.5 }],
    ],
  },
  FlopHint: {
    size: [640, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['text', 'rich', { fill: true, align: 'center' }],
    ],
  },
  /** A card of the board, with its back over it. */
  FlopCard: {
    size: [120, 133],
    children: [
      ['face', 'shape', { fill: true, skin: 'card' }],
      ['item', ICON, { x: 7, y: 13, touchable: false }],
      ['gate', 'shape', { x: 15, y: 21, w: 90, h: 90, skin: 'arrowUp', visible: false }],
      ['fg', 'loader', { fill: true, fit: 'stretch', url: 'res/ui/activity/cardBack.png' }],
    ],
  },
  ActItemSelDlg: {
    size: [720, 860],
    children: [
      ['n6', 'AppPreload/DialogDiCom', frame],
      ['item', ICON, { x: 60, y: 112 }],
      ['desc', 'rich', { x: 190, y: 108, w: 480, h: 114, valign: 'middle', wrap: true }],
      ['desc2', 'rich', { x: 50, y: 238, w: 620, h: 40, skin: 'heading', align: 'center' }],
      ['well', 'shape', { x: 36, y: 288, right: 36, bottom: 122, skin: 'well' }],
      ['list', 'list', { x: 51, y: 302, w: 618, bottom: 134, item: 'PageNewActivity/LimitedPrize', columns: 5, gap: [22, 12] }],
      ['sure', BUTTON, rightButton],
      ['cancel', BUTTON, { ...leftButton, pages: { c1: 1 } }],
    ],
  },
  LimitedPrize: {
    size: [106, 138],
    children: [
      ['item', ICON, { x: 0, y: 0 }],
      ['num', 'rich', { x: 0, y: 108, w: 106, h: 30, skin: 'number', align: 'center' }],
    ],
  },
  title_21: {
    size: WHOLE_PAGE,
    children: [
      ['bg', 'loader', backdrop],
      backdropRim,
      shade(300),
      ['time', 'rich', timeLine],
      ['help', 'button', helpCorner],
      ['rewardTitle', 'rich', { x: 40, y: 56, w: 560, h: 36, skin: 'soft' }],
      ['items', 'list', { x: 40, y: 94, w: 640, h: 106, ...itemRow, gap: 30 }],
      ['title', 'text', { x: 40, y: 212, w: 500, h: 42, skin: 'heading' }],
      ['processBg', 'shape', { x: 40, y: 262, w: 510, h: 32, skin: 'track' }],
      ['processFg', 'loader', { x: 43, y: 265, w: 504, h: 26, skin: 'barBlue' }],
      ['processText', 'rich', { x: 40, y: 262, w: 510, h: 32, skin: 'number', align: 'center' }],
      ['guang', 'loader', { x: 560, y: 190, w: 130, h: 130, skin: 'glow', visible: false }],
      ['reward', ICON, { x: 572, y: 202 }],
      ['targetCom', 'PageNewActivity/DartsTarget', { x: 60, y: 324, sinks: 0.5 }],
      ['scoresBg', 'shape', { x: 60, y: 736, w: 600, h: 52, skin: 'label', sinks: 0.5 }],
      ['scores', 'list', { x: 70, y: 740, w: 580, h: 44, item: 'PageNewActivity/BalloonScore', flow: 'right', gap: 10, align: 'center', sinks: 0.5 }],
      ['left', 'PageNewActivity/RightButton', { x: 60, bottom: 16, skin: 'buttonBlue' }],
      ['right', 'PageNewActivity/RightButton', { right: 60, bottom: 16 }],
      ['costBg', 'shape', { ...dartsPlate, sinks: 1 }],
      ['costIcon', 'loader', { ...dartsIcon, sinks: 1 }],
      ['costNum', 'text', { ...dartsCount, sinks: 1 }],
    ],
  },
  /** The wall of balloons; the shadow shows where a dart would land. */
  DartsTarget: {
    size: [600, 404],
    children: [
      ['wall', 'loader', { fill: true, fit: 'stretch', url: 'res/ui/activity/dartsWall.png' }],
      ['balloons', 'component', { fill: true }],
      ['shadow', 'loader', { x: 300, y: 200, w: 64, h: 64, pivot: [0.5, 0.5], anchored: true, url: 'res/ui/activity/dartsAim.png' }],
      ['darts', 'loader', { x: 300, y: 470, w: 130, h: 130, pivot: [0.5, 0.5], anchored: true, visible: false, url: 'res/ui/activity/dart.png' }],
    ],
  },
  Balloon: { size: [100, 120], children: [['picture', 'loader', { fill: true }]] },
  BalloonScore: {
    size: [180, 44],
    children: [
      ['blue', 'loader', { x: 0, y: 0, w: 40, h: 44, visible: false, url: 'res/ui/activity/balloon_1.png' }],
      ['red', 'loader', { x: 0, y: 0, w: 40, h: 44, visible: false, url: 'res/ui/activity/balloon_2.png' }],
      ['orange', 'loader', { x: 0, y: 0, w: 40, h: 44, visible: false, url: 'res/ui/activity/balloon_3.png' }],
      ['num', 'text', { x: 46, y: 0, w: 134, h: 44, skin: 'number' }],
    ],
    controllers: [['c1', 'none', 'blue', 'red', 'orange']],
    gears: [
      { on: 'c1', page: 1, child: 'blue', set: { visible: true } },
      { on: 'c1', page: 2, child: 'red', set: { visible: true } },
      { on: 'c1', page: 3, child: 'orange', set: { visible: true } },
    ],
  },
  RightButton: {
    kind: 'button',
    size: [190, 110],
    children: [
      ['bg', 'shape', { x: 0, y: 42, w: 190, h: 68, skin: 'button' }],
      ['icon', 'loader', { x: 56, y: 2, w: 36, h: 36 }],
      ['oneValueTxt', 'text', { x: 98, y: 2, w: 90, h: 36, skin: 'number' }],
      ['title', 'text', { x: 0, y: 42, w: 190, h: 68, skin: 'buttonText', align: 'center' }],
      ['redpoint', 'shape', { right: -6, y: 36, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
} as const satisfies Components;
