/*
 * Describes the views of the cross arena as plain data: sizes, children, controllers and gears.
 * Views nest by name: the ranks list in Main takes RankRow, which holds a Player and a Badge, so
 * renaming a key means changing the 'PageArena/...' strings that point to it. A controller's first
 * word is its name and the rest are its pages, numbered from 0; a gear changes children on the
 * pages it lists. Of the geared children in Main, page 0 leaves header, ranks, fight and time,
 * page 1 leaves records, and pages 2 and 3 leave time and the reward parts.
 */
import type { Components } from '../../../platform/kit/package';
import { alike, thereAndBack } from '../parts';
import { frame, itemRow, leftButton, panelClose, redPoint, rightButton, spot } from '../places';

/**
 * RankRow and ScoreRow share this controller, so both number their pages alike: other is 0, first
 * 1, second 2, third 3 and fourth 4. The gears name pages by number, so a page put in ahead of
 * these would move the highlight to the wrong places; a new one belongs at the end. Pages 1 to 3
 * change bg to 'rowOwn', while fourth, at 4, has no gear and keeps 'row' just as other does. The
 * const assertion keeps the exact words in the type; without it they would widen to string[] and
 * the satisfies check would see no names.
 */
const rankLooks = ['rank', 'other', 'first', 'second', 'third', 'fourth'] as const;
/**
 * Spread into button options, where the last key wins. In Opponents it comes after rightButton, so
 * this skin holds even if rightButton brings one, and w: 270 likewise replaces any width from
 * there. It carries a skin and nothing else, so place, size and text stay with each button, both
 * for 'AppPreload/Button' children and for the plain see and setFirst buttons of TroopRow. In
 * FightTeam, back and edit take it and fight does not. A change here reaches Header, Opponents,
 * FightTeam and TroopRow together.
 */
const blue = { skin: 'buttonBlue' } as const;

/** The page of the cross arena and its dialogs. */
export const crossArena = {
  Main: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['backdrop', 'loader', { x: 0, bottom: 0, right: 0, h: 168, skin: 'footer', fit: 'cover', endless: true }],
      ['header', 'PageArena/Header', { x: 14, y: 100 }],
      ['time', 'rich', { x: 20, bottom: 94, w: 400, h: 64, size: 20 }],
      ['ranks', 'list', { x: 14, y: 516, w: 692, bottom: 174, item: 'PageArena/RankRow', gap: 8 }],
      ['records', 'list', { x: 14, y: 104, w: 692, bottom: 174, item: 'PageArena/RecordRow', gap: 8, virtual: true }],
      ['own', 'PageArena/OwnReward', { x: 14, y: 104 }],
      ['placeTitle', 'text', { x: 34, y: 268, w: 220, h: 40, skin: 'heading' }],
      ['rewardTitle', 'text', { x: 370, y: 268, w: 300, h: 40, skin: 'heading' }],
      ['rewards', 'list', { x: 14, y: 312, w: 692, bottom: 174, item: 'PageArena/RewardRow', gap: 8 }],
      ['empty', 'text', { x: 60, y: 500, w: 600, h: 50, skin: 'soft', align: 'center' }],
      ['fight', 'AppPreload/Button', { right: 20, bottom: 92, w: 250, h: 68 }],
      ['tabs', 'CommonCom/TabCom', { x: 0, bottom: 16 }],
    ],
    controllers: [['type', 'pk', 'record', 'integral', 'grade']],
    gears: [
      { on: 'type', page: [1, 2, 3], child: ['header', 'ranks', 'fight'], set: { visible: false } },
      { on: 'type', page: [0, 2, 3], child: 'records', set: { visible: false } },
      { on: 'type', page: [0, 1], child: ['own', 'placeTitle', 'rewardTitle', 'rewards'], set: { visible: false } },
      { on: 'type', page: 1, child: 'time', set: { visible: false } },
    ],
  },
  Header: {
    size: [692, 406],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['badge', 'PageArena/Badge', { x: 30, y: 16, scale: 1.4 }],
      ['gradeName', 'text', { x: 10, y: 148, w: 166, h: 36, skin: 'heading', align: 'center' }],
      ['rankLabel', 'text', { x: 200, y: 14, w: 110, h: 46, skin: 'soft' }],
      ['rank', 'text', { x: 310, y: 14, w: 180, h: 46, skin: 'big', size: 36 }],
      ['noRank', 'text', { x: 310, y: 14, w: 180, h: 46, skin: 'heading' }],
      ['power', 'CommonCom/PowerCom', { x: 200, y: 66 }],
      ['forceRate', 'CommonCom/IconItem3', { x: 200, y: 120, w: 280 }],
      ['scoreRate', 'PageArena/Rate', { x: 200, y: 164 }],
      ['scoreRank', 'text', { x: 200, y: 206, w: 300, h: 32, skin: 'soft' }],
      ['box', 'PageArena/ForceBox', { x: 530, y: 20 }],
      ['boxAmount', 'rich', { x: 520, y: 158, w: 160, h: 34, align: 'center' }],
      ['ticket', 'PageArena/Ticket', { x: 530, y: 198 }],
      ['team', 'AppPreload/Button', { x: 16, y: 260, w: 212, h: 60, ...blue }],
      ['peak', 'AppPreload/Button', { x: 240, y: 260, w: 212, h: 60, ...blue }],
      ['best', 'AppPreload/Button', { x: 464, y: 260, w: 212, h: 60, ...blue }],
      ['shop', 'AppPreload/Button', { x: 16, y: 330, w: 212, h: 60, ...blue }],
      ['secret', 'AppPreload/Button', { x: 240, y: 330, w: 212, h: 60, ...blue }],
    ],
    controllers: [['score', 'none', 'some']],
    gears: [{ on: 'score', page: 0, child: ['scoreRate', 'scoreRank'], set: { visible: false } }],
  },
  Rate: {
    size: [300, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36 }],
      ['txt', 'rich', { x: 42, y: 0, w: 258, h: 40 }],
    ],
  },
  Ticket: {
    size: [140, 46],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 6, y: 3, w: 40, h: 40 }],
      ['count', 'rich', { x: 48, y: 0, w: 52, h: 46, align: 'center' }],
      ['more', 'shape', { right: 6, y: 8, w: 30, h: 30, skin: 'plus' }],
    ],
  },
  ForceBox: {
    size: [140, 136],
    children: [
      ['chest', 'loader', { x: 5, y: 6, w: 130, h: 130, skin: 'chest' }],
      ['rp', 'shape', { ...redPoint, right: 14, w: 14, h: 14 }],
    ],
    transitions: [['t0', { steps: thereAndBack({ child: 'chest', y: [6, -4], ms: 500 }) }]],
  },
  /** A grade: its level, or above the last level its stars. */
  Badge: {
    size: [90, 90],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 3, y: 0, w: 84, h: 84 }],
      ['level', 'text', { x: 0, y: 62, w: 90, h: 28, skin: 'starText', size: 22, align: 'center' }],
      ['stars', 'text', { x: 0, y: 62, w: 90, h: 28, skin: 'starText', size: 22, align: 'center' }],
    ],
  },
  Player: {
    size: [400, 104],
    children: [
      ['head', 'CommonCom/RoleHeadCom', { x: 6, y: 4 }],
      ['server', 'CommonCom/ServerLabelCom', { x: 116, y: 10, w: 64 }],
      ['name', 'text', { x: 186, y: 8, w: 184, h: 34, skin: 'name' }],
      ['blue', 'loader', { x: 372, y: 10, w: 28, h: 28, skin: 'bare' }],
      ['power', 'CommonCom/PowerCom', { x: 116, y: 54, w: 200 }],
      ['office', 'loader', { x: 324, y: 56, w: 60, h: 38, skin: 'bare' }],
    ],
  },
  RankRow: {
    size: [692, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['place', 'text', { x: 10, y: 0, w: 90, h: 120, skin: 'big', size: 34, align: 'center' }],
      ['player', 'PageArena/Player', { x: 110, y: 8 }],
      ['badge', 'PageArena/Badge', { right: 30, y: 14 }],
    ],
    controllers: [rankLooks],
    gears: [{ on: 'rank', page: [1, 2, 3], child: 'bg', set: { skin: 'rowOwn' } }],
  },
  ScoreRow: {
    size: [644, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['place', 'text', { x: 6, y: 0, w: 76, h: 120, skin: 'big', size: 34, align: 'center' }],
      ['player', 'PageArena/Player', { x: 84, y: 8 }],
      ['score', 'CommonCom/IconItem3', { x: 484, y: 66 }],
      ['qualified', 'button', { x: 540, y: 10, w: 52, h: 52, skin: 'cup' }],
    ],
    controllers: [rankLooks],
    gears: [{ on: 'rank', page: [1, 2, 3], child: 'bg', set: { skin: 'rowOwn' } }],
  },
  RecordRow: {
    size: [692, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['kind', 'shape', { x: 16, y: 6, w: 30, h: 30, skin: 'swords' }],
      ['result', 'text', { x: 54, y: 4, w: 300, h: 34, skin: 'heading', size: 22 }],
      ['age', 'text', { right: 18, y: 4, w: 240, h: 34, skin: 'soft', align: 'right' }],
      ['player', 'PageArena/Player', { x: 14, y: 40 }],
      ['badge', 'PageArena/Badge', { x: 460, y: 46 }],
      ['replay', 'button', { right: 24, y: 56, w: 70, h: 70, skin: 'round', text: '▶' }],
    ],
    controllers: [['state', 'attackWon', 'defenceLost', 'defenceWon', 'attackLost']],
    gears: [{ on: 'state', page: [1, 2], child: 'kind', set: { skin: 'shield' } }],
  },
  RewardRow: {
    size: [692, 128],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['mine', 'shape', { fill: true, skin: 'rowOwn' }],
      ['tint', 'loader', { x: 4, y: 20, w: 6, h: 88, skin: 'bare', fit: 'cover' }],
      ['rightTint', 'loader', { right: 4, y: 20, w: 6, h: 88, skin: 'bare', fit: 'cover' }],
      ['placePicture', 'loader', { x: 60, y: 22, w: 84, h: 84, skin: 'bare' }],
      ['range', 'text', { x: 14, y: 0, w: 176, h: 128, skin: 'heading', size: 28, align: 'center' }],
      ['badge', 'PageArena/Badge', { x: 24, y: 18 }],
      ['name', 'text', { x: 124, y: 0, w: 170, h: 128, skin: 'heading' }],
      ['frameBacking', 'shape', { x: 200, y: 22, w: 84, h: 84, skin: 'slot' }],
      ['frame', 'loader', { x: 200, y: 22, w: 84, h: 84, skin: 'bare' }],
      ['items', 'list', { x: 300, y: 10, w: 338, h: 108, ...itemRow }],
    ],
    controllers: [['type', 'place', 'grade']],
    gears: [
      { on: 'type', page: 0, child: ['badge', 'name'], set: { visible: false } },
      { on: 'type', page: 1, child: ['placePicture', 'range'], set: { visible: false } },
    ],
  },
  OwnReward: {
    size: [692, 156],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['label', 'text', { x: 14, y: 8, w: 280, h: 34, skin: 'soft', align: 'center' }],
      ['place', 'text', { x: 14, y: 50, w: 180, h: 90, skin: 'big', align: 'center' }],
      ['badge', 'PageArena/Badge', { x: 24, y: 50 }],
      ['name', 'text', { x: 124, y: 50, w: 170, h: 90, skin: 'heading' }],
      ['frameBacking', 'shape', { x: 200, y: 52, w: 84, h: 84, skin: 'slot' }],
      ['frame', 'loader', { x: 200, y: 52, w: 84, h: 84, skin: 'bare' }],
      ['items', 'list', { x: 300, y: 24, w: 338, h: 108, ...itemRow }],
    ],
  },

  // Dialogs

  Opponents: {
    size: [720, 720],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['list', 'list', { x: 30, y: 100, w: 660, h: 480, item: 'PageArena/OpponentRow', gap: 8 }],
      ['left', 'rich', { x: 40, bottom: 36, w: 340, h: 66 }],
      ['refresh', 'AppPreload/Button', { ...rightButton, w: 270, ...blue }],
    ],
  },
  OpponentRow: {
    size: [660, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['player', 'PageArena/Player', { x: 10, y: 22 }],
      ['badge', 'PageArena/Badge', { x: 404, y: 28 }],
      ['challenge', 'AppPreload/Button', { right: 12, y: 44, w: 150, h: 62 }],
    ],
  },
  FightTeam: {
    size: [720, 1280],
    children: [
      // It stands in the middle of a taller screen, and its ground goes on above and below.
      ['bg', 'shape', { x: 0, y: -200, right: 0, bottom: -200, skin: 'page' }],
      ['enemy', 'PageArena/SideHead', { x: 14, y: 2 }],
      ['enemyTroops', 'list', { x: 14, y: 112, w: 692, h: 460, item: 'PageArena/TroopRow', gap: 10 }],
      ['backdrop', 'loader', { x: 500, y: 578, w: 56, h: 56, skin: 'bare' }],
      ['self', 'PageArena/SideHead', { x: 14, y: 584 }],
      ['rows', 'PageArena/TroopRows', { x: 14, y: 696 }],
      ['hint', 'text', { x: 20, y: 1158, w: 680, h: 34, skin: 'soft', align: 'center' }],
      ['back', 'AppPreload/Button', { x: 20, y: 1196, w: 210, h: 66, ...blue }],
      ['edit', 'AppPreload/Button', { x: 255, y: 1196, w: 210, h: 66, ...blue }],
      ['fight', 'AppPreload/Button', { x: 490, y: 1196, w: 210, h: 66 }],
    ],
  },
  SideHead: {
    size: [692, 108],
    children: [
      ['head', 'CommonCom/RoleHeadCom', { x: 10, y: 6 }],
      ['name', 'text', { x: 124, y: 8, w: 230, h: 40, skin: 'heading' }],
      ['office', 'loader', { x: 360, y: 10, w: 60, h: 38, skin: 'bare' }],
      ['force', 'CommonCom/IconItem3', { x: 124, y: 58 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 300, y: 62 }],
      ['badge', 'PageArena/Badge', { right: 14, y: 8 }],
    ],
  },
  TroopRow: {
    size: [692, 146],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 14, y: 2, w: 160, h: 32, skin: 'heading', size: 22 }],
      ['power', 'text', { x: 420, y: 2, w: 196, h: 32, skin: 'gold', align: 'right' }],
      ['hidden', 'shape', { x: 636, y: 66, w: 40, h: 40, skin: 'lock', visible: false }],
      ['see', 'button', { x: 592, y: 56, w: 94, h: 64, ...blue, size: 18, visible: false }],
      ['setFirst', 'button', { x: 180, y: 2, w: 60, h: 32, ...blue, text: '▲', visible: false }],
      ['gods', 'list', { x: 4, y: 34, w: 620, h: 110, item: 'PageArena/Slot', flow: 'right', gap: -6 }],
      ['held', 'shape', { fill: true, skin: 'selected', visible: false, touchable: false }],
    ],
    controllers: [['state', 'hidden', 'shown']],
  },
  /** Three troops that can be dragged on one another. */
  TroopRows: { size: [692, 458], children: alike('PageArena/TroopRow', ['troop0', 'troop1', 'troop2'], { x: 0, y: 0 }, [0, 156]) },
  Slot: { size: [120, 108], opaque: false, children: [['icon', 'CommonCom/ItemIconCom', { x: 4, y: 0 }]] },
  DefenceTeam: {
    size: [720, 720],
    children: [
      ['frame', 'AppPreload/DialogDiCom', { fill: true }],
      ['rows', 'PageArena/TroopRows', { x: 14, y: 100 }],
      ['hint', 'text', { x: 20, y: 566, w: 680, h: 40, skin: 'soft', align: 'center' }],
      ['edit', 'AppPreload/Button', leftButton],
      ['confirm', 'AppPreload/Button', rightButton],
    ],
  },
  FlipCards: {
    size: [720, 1280],
    children: [
      ...alike('PageArena/Card', ['card0', 'card1', 'card2'], { x: 30, y: 450, pivot: [0.5, 0.5] }, [226, 0]),
      ['hint', 'text', { x: 30, y: 360, w: 660, h: 60, skin: 'title', align: 'center' }],
      ['closeHint', 'text', { x: 30, y: 820, w: 660, h: 44, align: 'center' }],
    ],
  },
  Card: {
    size: [208, 320],
    children: [
      ['bg', 'shape', { fill: true, skin: 'plate' }],
      ['unknown', 'shape', { x: 49, y: 105, w: 110, h: 110, skin: 'question' }],
      ['reward', 'CommonCom/ItemIconCom', { x: 51, y: 44 }],
      ['price', 'CommonCom/IconItem3', { x: 60, y: 176, w: 140 }],
      ['buy', 'AppPreload/Button', { x: 24, y: 234, w: 160, h: 62 }],
      ['taken', 'shape', { x: 69, y: 200, w: 70, h: 70, skin: 'tick' }],
    ],
    controllers: [['flip', 'down', 'forSale', 'taken']],
    gears: [
      { on: 'flip', page: [1, 2], child: 'unknown', set: { visible: false } },
      { on: 'flip', page: 0, child: 'reward', set: { visible: false } },
      { on: 'flip', page: [0, 2], child: ['price', 'buy'], set: { visible: false } },
      { on: 'flip', page: [0, 1], child: 'taken', set: { visible: false } },
      { on: 'flip', page: 1, child: 'bg', set: { skin: 'card' } },
      { on: 'flip', page: 2, child: 'bg', set: { skin: 'rowOwn' } },
    ],
  },
  Top3: {
    size: [720, 860],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['heading', 'text', { x: 100, y: 24, w: 520, h: 60, skin: 'title', align: 'center' }],
      // Its left edge counts twice for the fireworks, which then spread evenly around it.
      ['podium', 'loader', { x: 237, y: 96, w: 246, h: 120, skin: 'bare' }],
      ['effects', 'component', spot(0, 0)],
      ['places', 'component', { x: 30, y: 226, w: 660, h: 490 }],
      ['date', 'rich', { x: 30, y: 730, w: 660, h: 44, align: 'center' }],
      ['note', 'text', { x: 30, y: 780, w: 660, h: 44, skin: 'soft', align: 'center' }],
      ['close', 'button', { ...panelClose, right: 26 }],
    ],
  },
  TopPlace: {
    size: [220, 400],
    children: [
      ['bg', 'shape', { x: 6, y: 0, w: 208, h: 400, skin: 'card' }],
      ['backing', 'loader', { x: 80, y: 8, w: 60, h: 56, skin: 'bare' }],
      ['title', 'text', { x: 10, y: 66, w: 200, h: 36, skin: 'heading', align: 'center' }],
      ['head', 'CommonCom/RoleHeadCom', { x: 62, y: 112 }],
      ['server', 'CommonCom/ServerLabelCom', { x: 55, y: 226 }],
      ['name', 'text', { x: 10, y: 262, w: 200, h: 36, skin: 'name', align: 'center' }],
      ['score', 'CommonCom/IconItem3', { x: 54, y: 304 }],
      ['guild', 'CommonCom/zhanmengCom', { x: 20, y: 352, w: 190 }],
    ],
    controllers: [
      ['index', 'first', 'second', 'third'],
      ['c1', 'empty', 'player'],
    ],
    gears: [
      { on: 'c1', page: 0, child: ['server', 'score', 'guild'], set: { visible: false } },
      { on: 'index', page: 0, child: 'bg', set: { skin: 'rowOwn' } },
    ],
  },
  ForceDesc: {
    size: [720, 440],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['icon', 'loader', { x: 50, y: 34, w: 100, h: 100 }],
      ['name', 'text', { x: 170, y: 34, w: 420, h: 100, skin: 'title' }],
      ['rateLabel', 'text', { x: 50, y: 160, w: 420, h: 100, wrap: true, valign: 'middle' }],
      ['rate', 'rich', { x: 500, y: 160, w: 180, h: 100, size: 28 }],
      ['boxLabel', 'text', { x: 50, y: 280, w: 420, h: 100, wrap: true, valign: 'middle' }],
      ['amount', 'rich', { x: 500, y: 280, w: 180, h: 100, size: 28 }],
      ['close', 'button', { ...panelClose, right: 26 }],
    ],
  },
  InPeak: {
    size: [720, 1120],
    children: [
      ['frame', 'AppPreload/DialogDiCom', { fill: true }],
      ['time', 'rich', { x: 30, y: 88, w: 660, h: 40, align: 'center' }],
      ['placeTitle', 'text', { x: 44, y: 130, w: 220, h: 40, skin: 'heading' }],
      ['rewardTitle', 'text', { x: 370, y: 130, w: 300, h: 40, skin: 'heading' }],
      ['ranks', 'list', { x: 38, y: 174, w: 644, h: 780, item: 'PageArena/ScoreRow', gap: 8, virtual: true }],
      ['rewards', 'list', { x: 14, y: 174, w: 692, h: 616, item: 'PageArena/RewardRow', gap: 8 }],
      ['own', 'PageArena/OwnReward', { x: 14, y: 800 }],
      ['tip', 'rich', { x: 30, y: 966, w: 660, h: 54, skin: 'soft', align: 'center', wrap: true }],
      ['tabs', 'CommonCom/TabCom', { x: 10, y: 1032, w: 700 }],
    ],
    controllers: [['type', 'ranking', 'rewards']],
    gears: [
      { on: 'type', page: 0, child: ['rewards', 'own', 'rewardTitle'], set: { visible: false } },
      { on: 'type', page: 1, child: 'ranks', set: { visible: false } },
    ],
  },
} as const satisfies Components;
