/*
 * Declares four full activity pages built around lists, together with the rows and parts those
 * lists are filled with. The link between them is the item path: title_20 draws GemKind rows,
 * title_32 draws LadderStep rows, and title_29 draws VoteQuestion, whose own list draws
 * VoteOption, which in turn holds a VoteRadio and a VoteBar. Renaming a key therefore means
 * changing the paths that name it too. State is held in controllers: isTick on an option decides
 * between the radio and the star, and c1 on the radio shows its dot.
 */
import type { Components } from '../../../platform/kit/package';
import { itemRow, redPoint, rewardRow, spot, unseen } from '../places';
import { BUTTON, backdrop, backdropRim, helpCorner, shade, timeLine, WHOLE_PAGE } from './gameParts';

/**
 * Placements here allow for an icon 106 square. GemKind puts it at y 14 in a row of 134, leaving
 * 14 below. In title_27 a portrait of 150 at x 120 holds its card at x 142, an inset of 22 on both
 * sides since 22 + 106 + 22 = 150; the second pair mirrors this from the right edge, so move a
 * portrait and its card together. The gods list fits six columns exactly: 6 * 106 + 5 * 6 = 666,
 * its width. An icon of another size would upset all of these.
 */
const ICON = 'CommonCom/ItemIconCom';
/**
 * Background of GemKind, VoteQuestion and LadderStep, listed first among their children and
 * filling whatever size the row has. The columns of LadderStep must stay in line with the headings
 * of title_32, whose list starts at x 14: freeRewards at 170 lands at 184, where title2 begins,
 * and rechargeRewards at 430 lands at 444, where title3 begins, with equal widths of 230 and 240.
 * In VoteOption the star and the radio share the centre 32, 30, so the star takes the radio's
 * place on page 2 of isTick, while page 1 just hides the radio.
 */
const row = ['bg', 'shape', { fill: true, skin: 'row' }] as const;

/** Activities of lists: gems, transfers, the vote and the ladder of rewards. */
export const markets = {
  /** The list is drawn 227 too long, which fitting it to the screen takes off. */
  title_20: {
    size: WHOLE_PAGE,
    opaque: false,
    children: [
      ['plate', 'shape', { x: 14, y: 6, right: 14, h: 220, skin: 'card' }],
      ['halo', 'shape', { right: 26, y: 14, w: 204, h: 204, skin: 'glow' }],
      ['icon', 'loader', { right: 58, y: 26, w: 140, h: 140 }],
      ['rp', 'shape', { ...redPoint, right: 56, y: 28 }],
      ['items', 'list', { x: 14, y: 234, w: 692, h: 917, item: 'PageNewActivity/GemKind', gap: 6 }],
      ['title', 'rich', { right: 28, y: 172, w: 200, h: 40, skin: 'heading', align: 'center', touchable: true }],
      ['time', 'rich', { x: 36, y: 24, w: 440, h: 40, skin: 'gold' }],
      ['desc', 'rich', { x: 36, y: 76, w: 440, h: 130, wrap: true }],
    ],
  },
  GemKind: {
    size: [692, 134],
    children: [
      row,
      ['item', ICON, { x: 16, y: 14 }],
      ['name', 'text', { x: 138, y: 14, w: 350, h: 38, skin: 'name' }],
      ['desc', 'rich', { x: 138, y: 56, w: 350, h: 64, wrap: true }],
      ['button', BUTTON, { right: 16, y: 36, pages: { c1: 1 } }],
    ],
  },
  /** Changes a hero or a skin into another one of its standing. The list is drawn 249 too long. */
  title_27: {
    size: WHOLE_PAGE,
    opaque: false,
    children: [
      ['bgCom', 'PageNewActivity/title27Bg', { x: 14, y: 6 }],
      ['effNode', 'component', spot(0, 0)],
      ['titleBg2', 'shape', { x: 40, y: 322, w: 290, h: 164, skin: 'label' }],
      ['arrow', 'shape', { center: 'x', y: 195, w: 60, h: 60, skin: 'arrow' }],
      ['iconbg0', 'shape', { x: 120, y: 150, w: 150, h: 150, skin: 'portrait' }],
      ['iconbg1', 'shape', { right: 120, y: 150, w: 150, h: 150, skin: 'portrait' }],
      ['card0', ICON, { x: 142, y: 172 }],
      ['card1', ICON, { right: 142, y: 172 }],
      ['items', 'list', { x: 190, y: 336, w: 120, h: 140, ...rewardRow, item: 'PageNewActivity/LimitedPrize' }],
      ['well', 'shape', { x: 14, y: 508, right: 14, bottom: 0, skin: 'well' }],
      ['tabUI', 'CommonCom/TabUICom', { center: 'x', y: 518 }],
      ['gods', 'list', { x: 27, y: 594, w: 666, h: 569, item: ICON, columns: 6, gap: [6, 10], virtual: true }],
      ['line', 'shape', unseen],
      shade(126),
      ['help', 'button', helpCorner],
      ['button', BUTTON, { right: 60, y: 402, w: 280, h: 68 }],
      ['countBg', 'shape', { right: 50, y: 342, w: 300, h: 44, skin: 'label' }],
      ['descCount', 'rich', { right: 50, y: 342, w: 300, h: 44, align: 'center' }],
      ['desc', 'rich', { x: 40, y: 62, w: 580, h: 70, align: 'center', wrap: true }],
      ['desc2', 'rich', { x: 50, y: 384, w: 130, h: 40, skin: 'heading', align: 'center' }],
      ['time', 'rich', timeLine],
    ],
  },
  title27Bg: { size: [692, 494], children: [['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }]] },
  title_29: {
    size: WHOLE_PAGE,
    children: [
      ['bg', 'loader', backdrop],
      backdropRim,
      ['list', 'list', { x: 24, y: 148, w: 672, bottom: 100, item: 'PageNewActivity/VoteQuestion', gap: 8, virtual: true }],
      ['button', BUTTON, { center: 'x', y: 840, w: 306, h: 66 }],
      shade(126),
      ['time', 'rich', timeLine],
      ['desc', 'rich', { x: 40, y: 62, w: 640, h: 70, align: 'center', wrap: true }],
    ],
  },
  VoteQuestion: {
    size: [672, 200],
    children: [
      row,
      ['desc', 'text', { x: 20, y: 14, w: 632, skin: 'heading', wrap: true }],
      ['options', 'list', { x: 16, y: 60, w: 640, h: 120, item: 'PageNewActivity/VoteOption', gap: 4 }],
    ],
  },
  VoteOption: {
    size: [640, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['select', 'PageNewActivity/VoteRadio', { x: 12, y: 10 }],
      ['voted', 'shape', { x: 18, y: 16, w: 28, h: 28, skin: 'star', visible: false }],
      ['desc', 'text', { x: 64, y: 0, w: 320, h: 60 }],
      ['progress', 'PageNewActivity/VoteBar', { x: 396, y: 20 }],
      ['percent', 'text', { right: 10, y: 0, w: 70, h: 60, skin: 'number', align: 'right' }],
      ['click', 'component', { fill: true }],
    ],
    controllers: [['isTick', 'open', 'over', 'own']],
    gears: [
      { on: 'isTick', page: 1, child: 'select', set: { visible: false } },
      { on: 'isTick', page: 2, child: 'select', set: { visible: false } },
      { on: 'isTick', page: 2, child: 'voted', set: { visible: true } },
    ],
  },
  VoteRadio: {
    size: [40, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'radio' }],
      ['dot', 'shape', { center: 'both', w: 24, h: 24, skin: 'radioDot', visible: false }],
    ],
    controllers: [['c1', 'off', 'on']],
    gears: [{ on: 'c1', page: 1, child: 'dot', set: { visible: true } }],
  },
  VoteBar: {
    size: [160, 20],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['fg', 'loader', { fill: true, skin: 'bar' }],
    ],
  },
  title_32: {
    size: WHOLE_PAGE,
    children: [
      ['plate', 'shape', { x: 14, y: 6, right: 14, h: 176, skin: 'card' }],
      ['time', 'rich', timeLine],
      ['desc', 'rich', { x: 40, y: 62, w: 640, h: 70, align: 'center', wrap: true }],
      ['process', 'progress', { x: 60, y: 142, w: 600, h: 22 }],
      ['heads', 'shape', { x: 14, y: 190, right: 14, h: 44, skin: 'label' }],
      ['title1', 'text', { x: 24, y: 190, w: 150, h: 44, skin: 'heading', align: 'center' }],
      ['title2', 'text', { x: 184, y: 190, w: 230, h: 44, skin: 'heading', align: 'center' }],
      ['title3', 'text', { x: 444, y: 190, w: 240, h: 44, skin: 'heading', align: 'center' }],
      ['panel', 'list', { x: 14, y: 240, w: 692, bottom: 0, item: 'PageNewActivity/LadderStep', gap: 6, virtual: true }],
    ],
  },
  LadderStep: {
    size: [692, 208],
    children: [
      row,
      ['god', ICON, { x: 32, y: 14 }],
      ['desc', 'rich', { x: 10, y: 128, w: 150, h: 68, align: 'center', valign: 'middle', wrap: true }],
      ['freeRewards', 'list', { x: 170, y: 14, w: 230, h: 106, ...itemRow, align: 'center' }],
      ['freeButton', BUTTON, { x: 197, y: 132 }],
      ['line', 'shape', { x: 414, y: 14, w: 2, h: 180, skin: 'line' }],
      ['rechargeRewards', 'list', { x: 430, y: 14, w: 240, h: 106, ...itemRow, align: 'center' }],
      ['rechargeButton', BUTTON, { x: 462, y: 132 }],
    ],
  },
} as const satisfies Components;
