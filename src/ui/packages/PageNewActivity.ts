import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageLuckyCat';
import { alike, thereAndBack, titled } from './parts';
import { dialogWell, frame, itemRow, oneButton, redPoint, rewardRow, spot, unseen } from './places';

// In rows of missions and gifts: what there is, the button that takes it, and the tick when that is done.
const rewards = { x: 24, y: 52, w: 440, h: 106, ...itemRow } as const;
const take = { right: 16, bottom: 30, w: 170, h: 66 } as const;
const taken = { right: 64, bottom: 34, w: 60, h: 60, skin: 'tick', visible: false } as const;

export const PageNewActivity = definePackage('PageNewActivity', '8vpacsbt', {
  // Heads of activities: what it is about, until when, and its button

  title_0: {
    size: [692, 250],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['tip_0', 'rich', { x: 24, y: 20, w: 644, h: 50, skin: 'heading', align: 'center', valign: 'middle' }],
      ['tip_left', 'rich', { x: 24, bottom: 16, w: 210, h: 60, valign: 'middle', wrap: true }],
      ['tip_right', 'rich', { right: 24, bottom: 16, w: 210, h: 60, align: 'right', valign: 'middle', wrap: true }],
      ['tip_mid', 'rich', { center: 'x', bottom: 16, w: 210, h: 60, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['c1', '0', '1', '2']],
  },
  title_1: {
    size: [692, 250],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['button', 'AppPreload/Button', { right: 20, bottom: 20, w: 200, h: 66 }],
      ['tip_left', 'rich', { x: 24, bottom: 20, w: 430, h: 60, valign: 'middle', wrap: true }],
      ['tip_0', 'rich', { x: 24, y: 20, w: 644, h: 50, skin: 'heading', valign: 'middle' }],
    ],
    controllers: [['c1', '0', '1', '2']],
  },
  title_2: {
    size: [692, 270],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['bg_1', 'loader', { x: 20, bottom: 20, w: 320, h: 84, skin: 'label' }],
      ['bg_2', 'loader', { right: 20, bottom: 20, w: 320, h: 84, skin: 'label' }],
      ['tip_0', 'rich', { x: 24, y: 20, w: 644, h: 50, skin: 'heading', align: 'center', valign: 'middle' }],
      ['tip_1', 'rich', { x: 30, bottom: 20, w: 300, h: 84, align: 'center', valign: 'middle', wrap: true }],
      ['tip_2', 'rich', { right: 30, bottom: 20, w: 300, h: 84, align: 'center', valign: 'middle', wrap: true }],
      ['txt', 'rich', { x: 24, y: 80, w: 644, h: 50, align: 'center', valign: 'middle' }],
      ['n7', 'shape', { x: 40, y: 138, right: 40, h: 2, skin: 'goldLine' }],
    ],
    controllers: [['c1', '0', '1', '2']],
  },
  title_3: {
    size: [692, 250],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['bg_1', 'shape', { x: 40, bottom: 30, w: 400, h: 66, skin: 'input' }],
      ['input', 'input', { x: 56, bottom: 30, w: 368, h: 66, size: 24, valign: 'middle' }],
      ['button', 'AppPreload/Button', { right: 30, bottom: 30, w: 200, h: 66 }],
      ['tip', 'rich', { x: 40, y: 30, w: 612, h: 90, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['c1', '0', '1', '2']],
  },
  title_4: {
    size: [692, 300],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['tip_0', 'rich', { x: 24, y: 16, w: 644, h: 44, skin: 'heading', align: 'center', valign: 'middle' }],
      ['tip_1', 'rich', { x: 24, y: 64, w: 644, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 24, bottom: 20, w: 644, h: 140, item: 'PageNewActivity/CountCell', flow: 'right', gap: 14, align: 'center' }],
    ],
  },
  /** A thing and how many of it there are. */
  CountCell: {
    size: [110, 140],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 2, y: 0 }],
      ['count', 'text', { x: 0, bottom: 0, w: 110, h: 28, skin: 'number', align: 'center', valign: 'middle' }],
    ],
  },
  title_5: {
    size: [692, 760],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['tip_0', 'rich', { x: 24, y: 16, w: 644, h: 44, skin: 'heading', align: 'center', valign: 'middle' }],
      ['tip_1', 'rich', { x: 24, bottom: 90, w: 400, h: 60, skin: 'soft', valign: 'middle', wrap: true }],
      ['tip_3', 'rich', { x: 24, y: 64, w: 644, h: 40, align: 'center', valign: 'middle' }],
      ['numList', 'list', { center: 'x', y: 130, w: 540, h: 110, item: 'PageLuckyCat/RandomNum', flow: 'right', gap: 10 }],
      ['max', 'text', { x: 330, y: 262, w: 250, h: 44, skin: 'big', valign: 'middle' }],
      ['max_icon', 'shape', { x: 276, y: 262, w: 44, h: 44, skin: 'gem' }],
      ['pay', 'text', { x: 330, y: 332, w: 200, h: 40, skin: 'number', valign: 'middle' }],
      ['pay_icon', 'shape', { x: 282, y: 332, w: 38, h: 38, skin: 'gem' }],
      ['infoList', 'list', { x: 40, y: 480, w: 612, h: 110, item: 'PageNewActivity/playerGetItem', gap: 4, virtual: true }],
      ['vipPlus', 'loader', { right: 24, y: 20, w: 90, h: 40, skin: 'bare' }],
      ['button', 'AppPreload/Button', { center: 'x', y: 390, w: 306, h: 70 }],
    ],
  },
  playerGetItem: {
    size: [612, 34],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 34, h: 34 }],
      ['txt', 'rich', { x: 42, y: 0, w: 570, h: 34, valign: 'middle' }],
    ],
  },
  title_6: {
    size: [692, 250],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['bg2', 'loader', { x: 20, bottom: 20, right: 20, h: 90, skin: 'label' }],
      ['bg3', 'loader', unseen],
      ['tanhao', 'shape', { x: 36, bottom: 44, w: 40, h: 40, skin: 'tip' }],
      ['remainingTime', 'rich', { x: 90, bottom: 66, w: 570, h: 36, skin: 'gold', valign: 'middle' }],
      ['resetTime', 'rich', { x: 90, bottom: 28, w: 570, h: 36, skin: 'soft', valign: 'middle' }],
    ],
  },
  title_8: {
    size: [692, 330],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'shape', { x: 20, y: 130, right: 20, h: 2, skin: 'goldLine' }],
      ['n2', 'shape', unseen],
      ['n3', 'list', { x: 24, y: 146, w: 644, h: 110, ...rewardRow, gap: 12 }],
      ['n4', 'rich', { x: 24, y: 16, w: 644, h: 44, skin: 'title', align: 'center', valign: 'middle' }],
      ['n5', 'rich', { x: 24, y: 64, w: 644, h: 56, align: 'center', valign: 'middle', wrap: true }],
      ['n6', 'rich', { x: 24, bottom: 20, w: 400, h: 40, skin: 'gold', valign: 'middle' }],
      ['n7', 'AppPreload/Button', { right: 20, bottom: 14, w: 190, h: 60 }],
    ],
  },
  title_9: { size: [692, 60], children: [['time', 'rich', { fill: true, skin: 'gold', align: 'center', valign: 'middle' }]] },
  title_10: {
    size: [692, 120],
    children: [
      ['time', 'rich', { x: 20, y: 10, w: 652, h: 40, skin: 'gold', align: 'center', valign: 'middle' }],
      ['content', 'rich', { x: 20, y: 54, w: 652, h: 60, align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  title_11: {
    size: [692, 160],
    children: [
      ['checkRewards', 'AppPreload/Button', { right: 20, y: 48, w: 190, h: 62, skin: 'buttonBlue' }],
      ['time', 'rich', { x: 20, y: 14, w: 450, h: 40, skin: 'gold', valign: 'middle' }],
      ['content', 'rich', { x: 20, y: 60, w: 450, h: 90, valign: 'middle', wrap: true }],
    ],
  },
  title_13: {
    size: [692, 360],
    children: [
      ['tipIcon', 'shape', { x: 20, bottom: 20, w: 32, h: 32, skin: 'tip' }],
      ['list', 'list', { x: 20, y: 20, w: 652, h: 230, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 12], align: 'center' }],
      ['button', 'AppPreload/Button', { right: 20, bottom: 14, w: 200, h: 66 }],
      ['time', 'rich', { x: 60, bottom: 20, w: 380, h: 34, skin: 'gold', valign: 'middle' }],
      ['count', 'text', { right: 20, bottom: 84, w: 200, h: 28, skin: 'number', align: 'center', valign: 'middle' }],
      ['desc', 'rich', { x: 60, bottom: 54, w: 380, h: 34, skin: 'soft', valign: 'middle' }],
    ],
  },
  title_14: {
    size: [692, 130],
    children: [
      ['tipIcon', 'shape', { x: 20, y: 20, w: 32, h: 32, skin: 'tip' }],
      ['button', 'AppPreload/Button', { right: 20, center: 'y', w: 190, h: 62 }],
      ['time', 'rich', { x: 60, y: 16, w: 400, h: 40, skin: 'gold', valign: 'middle' }],
      ['desc', 'rich', { x: 60, y: 60, w: 400, h: 56, valign: 'middle', wrap: true }],
    ],
  },
  /** The ranking of flowers. */
  title_15: {
    size: [692, 960],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 240, fit: 'cover', skin: 'card' }],
      ['n1', 'PageNewActivity/DayToggle', { x: 20, y: 250 }],
      ['n2', 'PageNewActivity/DayToggle', { x: 240, y: 250 }],
      ['n3', 'list', { x: 10, y: 336, w: 672, h: 440, item: 'PageNewActivity/FlowerPlayer', gap: 8, virtual: true }],
      ['n4', 'list', { x: 10, y: 336, w: 672, h: 440, item: 'PageNewActivity/FlowerReward', gap: 8, virtual: true }],
      ['n5', 'PageNewActivity/FlowerPlayer', { x: 10, bottom: 24 }],
      ['n6', 'rich', { x: 24, y: 20, w: 644, h: 44, skin: 'heading', align: 'center', valign: 'middle' }],
      ['n7', 'rich', { x: 24, y: 180, w: 400, h: 40, skin: 'gold', valign: 'middle' }],
      ['n8', 'button', { right: 20, y: 250, w: 66, h: 66, skin: 'help', text: '?' }],
      ['n9', 'shape', { x: 10, bottom: 148, right: 10, h: 2, skin: 'goldLine' }],
      ['n10', 'rich', { x: 24, y: 70, w: 644, h: 90, align: 'center', wrap: true }],
    ],
    controllers: [['c1', 'ranking', 'rewards']],
    gears: [
      { on: 'c1', page: 0, child: 'n4', set: { visible: false } },
      { on: 'c1', page: 1, child: ['n3', 'n5'], set: { visible: false } },
    ],
  },
  FlowerPlayer: {
    size: [672, 116],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 16, y: 26, w: 64, h: 64, skin: 'crown', visible: false }],
      ['n2', 'text', { x: 8, y: 20, w: 80, h: 76, skin: 'title', align: 'center', valign: 'middle' }],
      ['n3', 'CommonCom/RoleHeadCom', { x: 100, y: 10 }],
      ['n4', 'text', { x: 210, y: 12, w: 220, h: 36, skin: 'name', valign: 'middle' }],
      ['n5', 'CommonCom/ServerLabelCom', { x: 210, y: 62 }],
      ['n6', 'loader', { x: 330, y: 62, w: 70, h: 34, skin: 'bare' }],
      ['n7', 'shape', { right: 140, y: 38, w: 40, h: 40, skin: 'heart' }],
      ['n8', 'text', { right: 16, y: 34, w: 120, h: 48, skin: 'gold', align: 'right', valign: 'middle' }],
      ['n9', 'text', { x: 210, y: 40, w: 300, h: 36, skin: 'soft', valign: 'middle', visible: false }],
      ['n10', 'loader', { x: 436, y: 12, w: 34, h: 34, skin: 'bare' }],
      ['n11', 'shape', unseen],
    ],
    controllers: [
      ['index', 'other', 'first', 'second', 'third', 'fourth'],
      ['type', 'player', 'own', 'empty'],
    ],
    gears: [
      { on: 'index', page: [1, 2, 3], child: 'n0', set: { skin: 'rowOwn' } },
      { on: 'type', page: 2, child: ['n3', 'n4', 'n5', 'n7', 'n8'], set: { visible: false } },
      { on: 'type', page: 2, child: 'n9', set: { visible: true } },
    ],
  },
  FlowerReward: {
    size: [672, 124],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'text', { x: 10, y: 0, w: 160, h: 124, skin: 'heading', align: 'center', valign: 'middle' }],
      ['n2', 'list', { x: 180, y: 9, w: 480, h: 106, ...itemRow }],
      ['n3', 'shape', { x: 174, y: 12, w: 2, h: 100, skin: 'line' }],
      ...alike('shape', ['n4', 'n5', 'n6', 'n7', 'n8'], unseen),
    ],
    controllers: [
      ['index', 'other', 'first', 'second', 'third', 'fourth'],
      ['c1', '0', '1'],
      ['c2', '0', '1'],
    ],
  },
  title_16: {
    size: [692, 320],
    children: [
      ['list', 'list', { x: 20, y: 20, w: 652, h: 220, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 8], align: 'center' }],
      ['button', 'AppPreload/Button', { right: 20, bottom: 10, w: 200, h: 62 }],
      ['time', 'rich', { x: 24, bottom: 14, w: 420, h: 50, skin: 'gold', valign: 'middle' }],
    ],
  },
  title_17: {
    size: [692, 760],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['help', 'button', { right: 20, y: 16, w: 62, h: 62, skin: 'help', text: '?' }],
      ['preview', 'button', { right: 20, y: 92, w: 62, h: 62, skin: 'magnifier' }],
      ['money', 'component', { x: 20, y: 20, w: 200, h: 48 }],
      ['money_icon', 'loader', { x: 26, y: 24, w: 40, h: 40 }],
      ['money_bg', 'shape', { x: 20, y: 20, w: 200, h: 48, skin: 'label' }],
      ['money_num', 'text', { x: 72, y: 20, w: 140, h: 48, skin: 'number', valign: 'middle' }],
      ['card', 'PageNewActivity/FlopCard', { center: 'x', y: 180 }],
      ['panel', 'component', { x: 46, y: 110, w: 600, h: 480 }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 80, w: 306, h: 68 }],
      ['title', 'rich', { x: 230, y: 20, w: 300, h: 48, skin: 'title', valign: 'middle' }],
      ['time', 'rich', { x: 24, bottom: 20, w: 330, h: 40, skin: 'gold', valign: 'middle' }],
      ['desc', 'rich', { right: 24, bottom: 20, w: 300, h: 40, skin: 'soft', align: 'right', valign: 'middle' }],
      ['desc2', 'rich', { x: 60, bottom: 156, w: 572, h: 40, align: 'center', valign: 'middle' }],
      ['effectNode', 'component', spot(346, 340)],
    ],
  },
  /** A card of the board, with its back over it. */
  FlopCard: {
    size: [150, 190],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 22, y: 40 }],
      ['fg', 'loader', { fill: true, skin: 'card' }],
    ],
  },
  /** A boss to challenge, with skills that may be swapped. */
  title_18: {
    size: [692, 820],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['bg2', 'loader', { x: 30, y: 90, w: 632, h: 380, skin: 'well' }],
      ...alike('shape', ['bg6', 'bg4', 'bg5', 'bgK0', 'bgK1', 'bgK2', 'bgK3'], unseen),
      ['bg3', 'loader', { x: 30, y: 486, w: 632, h: 110, skin: 'label' }],
      ['help', 'button', { right: 20, y: 16, w: 62, h: 62, skin: 'help', text: '?' }],
      ['challege', 'PageNewActivity/ChallengeButton', { right: 60, bottom: 24 }],
      ['swap', 'AppPreload/Button', { x: 60, bottom: 24, w: 236, h: 66, skin: 'buttonBlue' }],
      ['skills', 'list', { x: 50, y: 488, w: 592, h: 106, item: 'CommonCom/SkillIconCom', flow: 'right', gap: 14, align: 'center' }],
      ['items', 'list', { x: 50, y: 606, w: 592, h: 106, ...rewardRow }],
      ['cost', 'PageNewActivity/Price', { x: 96, bottom: 94 }],
      ['cost2', 'PageNewActivity/Price', { right: 96, bottom: 94 }],
      ['title', 'rich', { x: 24, y: 16, w: 500, h: 48, skin: 'title', valign: 'middle' }],
      ['time', 'rich', { x: 40, y: 100, w: 400, h: 36, skin: 'gold', valign: 'middle' }],
      ['desc', 'rich', { x: 40, y: 420, w: 600, h: 40, align: 'center', valign: 'middle' }],
    ],
    controllers: [['c1', 'free', 'price']],
    gears: [{ on: 'c1', page: 0, child: 'cost2', set: { visible: false } }],
  },
  ChallengeButton: { size: [236, 66], opaque: false, children: [['button', 'AppPreload/Button', { fill: true }]] },
  Price: {
    size: [150, 36],
    opaque: false,
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 36, h: 36 }],
      ['num', 'text', { x: 42, y: 0, w: 108, h: 36, skin: 'number', valign: 'middle' }],
    ],
  },
  /** The capsule machine. */
  title_19: {
    size: [692, 980],
    children: [
      ['bg1', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ...alike('shape', ['bg2', 'bg3'], unseen),
      ['bgCom', 'PageNewActivity/GashaponCom', { center: 'x', y: 70 }],
      ...alike('shape', ['n6', 'n7', 'n8', 'n9'], unseen),
      ['preview', 'button', { x: 20, y: 80, w: 66, h: 66, skin: 'magnifier' }],
      ['help', 'button', { right: 20, y: 80, w: 66, h: 66, skin: 'help', text: '?' }],
      ['tasks', 'list', { x: 10, bottom: 20, w: 672, h: 240, item: 'PageNewActivity/body_9', gap: 8 }],
      ['title', 'rich', { x: 24, y: 16, w: 644, h: 48, skin: 'title', align: 'center', valign: 'middle' }],
      ['time', 'rich', { x: 24, bottom: 268, w: 644, h: 36, skin: 'gold', align: 'center', valign: 'middle' }],
    ],
  },
  GashaponCom: {
    size: [460, 580],
    opaque: false,
    children: [['gashapon', 'PageNewActivity/Gashapon', { x: 0, y: 0 }]],
    transitions: [
      [
        't0',
        {
          steps: [
            { rotation: [-1.5, 1.5], ms: 80 },
            { at: 80, rotation: [1.5, -1.5], ms: 80 },
            { at: 160, rotation: [-1.5, 0], ms: 80 },
          ],
        },
      ],
    ],
  },
  /** Twenty-one eggs, the button that turns, and the exit. */
  Gashapon: {
    size: [460, 580],
    opaque: false,
    children: [
      ['bg', 'shape', { x: 30, y: 0, w: 400, h: 340, skin: 'well' }],
      ['egg_0', 'PageNewActivity/Egg', { x: 60, y: 250 }],
      ['egg_1', 'PageNewActivity/Egg', { x: 120, y: 256 }],
      ['egg_2', 'PageNewActivity/Egg', { x: 180, y: 250 }],
      ['egg_3', 'PageNewActivity/Egg', { x: 240, y: 256 }],
      ['egg_4', 'PageNewActivity/Egg', { x: 300, y: 250 }],
      ['egg_5', 'PageNewActivity/Egg', { x: 350, y: 244 }],
      ['egg_6', 'PageNewActivity/Egg', { x: 90, y: 200 }],
      ['egg_7', 'PageNewActivity/Egg', { x: 150, y: 204 }],
      ['egg_8', 'PageNewActivity/Egg', { x: 210, y: 198 }],
      ['egg_9', 'PageNewActivity/Egg', { x: 270, y: 204 }],
      ['egg_10', 'PageNewActivity/Egg', { x: 328, y: 196 }],
      ['egg_11', 'PageNewActivity/Egg', { x: 62, y: 150 }],
      ['egg_12', 'PageNewActivity/Egg', { x: 120, y: 152 }],
      ['egg_13', 'PageNewActivity/Egg', { x: 180, y: 148 }],
      ['egg_14', 'PageNewActivity/Egg', { x: 240, y: 152 }],
      ['egg_15', 'PageNewActivity/Egg', { x: 300, y: 148 }],
      ['egg_16', 'PageNewActivity/Egg', { x: 350, y: 146 }],
      ['egg_17', 'PageNewActivity/Egg', { x: 96, y: 100 }],
      ['egg_18', 'PageNewActivity/Egg', { x: 164, y: 98 }],
      ['egg_19', 'PageNewActivity/Egg', { x: 234, y: 100 }],
      ['egg_20', 'PageNewActivity/Egg', { x: 300, y: 98 }],
      ['base', 'shape', { x: 30, y: 340, w: 400, h: 230, skin: 'packet' }],
      ['count', 'text', { x: 60, y: 352, w: 340, h: 40, skin: 'number', align: 'center', valign: 'middle' }],
      ['button', 'button', { x: 60, y: 410, w: 120, h: 120, skin: 'roundGold' }],
      ['hole', 'shape', { x: 250, y: 410, w: 130, h: 130, skin: 'slot' }],
      ['eggExport', 'PageNewActivity/DrawGashapon', { x: 250, y: 410 }],
    ],
  },
  Egg: {
    size: [56, 64],
    opaque: false,
    children: [['egg', 'loader', { fill: true, skin: 'egg', pivot: [0.5, 0.5] }]],
    transitions: [
      [
        't0',
        {
          steps: [
            { child: 'egg', y: [0, -40], ms: 160, ease: 'quadOut' },
            { at: 160, child: 'egg', y: [-40, 0], ms: 300, ease: 'bounceOut' },
          ],
        },
      ],
    ],
  },
  DrawGashapon: {
    size: [130, 130],
    opaque: false,
    children: [['egg', 'PageNewActivity/Egg', { x: 37, y: 33 }]],
    transitions: [['t0', { steps: [{ child: 'egg', y: [-40, 33], alpha: [0, 1], ms: 300, ease: 'bounceOut' }] }]],
  },
  title_20: {
    size: [692, 420],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 692, h: 180, fit: 'cover', skin: 'card' }],
      ['rp', 'shape', { right: 10, y: 10, w: 22, h: 22, skin: 'redPoint', visible: false }],
      ['items', 'list', { x: 10, y: 190, w: 672, h: 220, item: 'PageNewActivity/OfferRow', gap: 8 }],
      ['title', 'rich', { x: 24, y: 16, w: 460, h: 50, skin: 'title', valign: 'middle' }],
      ['time', 'rich', { x: 24, y: 70, w: 460, h: 36, skin: 'gold', valign: 'middle' }],
      ['desc', 'rich', { x: 24, y: 110, w: 644, h: 60, valign: 'middle', wrap: true }],
    ],
  },
  OfferRow: {
    size: [672, 122],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['item', 'CommonCom/ItemIconCom', { x: 14, y: 8 }],
      ['name', 'rich', { x: 136, y: 14, w: 330, h: 40, skin: 'name', valign: 'middle' }],
      ['desc', 'rich', { x: 136, y: 56, w: 330, h: 56, size: 18, valign: 'middle', wrap: true }],
      ['button', 'AppPreload/Button', { right: 16, center: 'y', w: 160, h: 62 }],
    ],
  },
  title_23: {
    size: [692, 900],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 692, h: 300, fit: 'cover', skin: 'card' }],
      ['reward', 'AppPreload/Button', { right: 20, y: 220, w: 190, h: 62, skin: 'buttonBlue' }],
      ['n4', 'shape', { x: 0, y: 310, right: 0, h: 2, skin: 'goldLine' }],
      ['n5', 'shape', unseen],
      ['list', 'list', { x: 10, y: 392, w: 672, h: 420, item: 'PageNewActivity/GiftRow', gap: 8, virtual: true }],
      ['tag', 'list', { x: 10, y: 320, w: 672, h: 66, item: 'PageNewActivity/DayToggle', flow: 'right', gap: 8 }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 14, w: 306, h: 66 }],
      ['time', 'rich', { x: 24, y: 240, w: 440, h: 36, skin: 'gold', valign: 'middle' }],
      ['desc', 'rich', { x: 24, y: 20, w: 644, h: 70, skin: 'heading', align: 'center', wrap: true }],
      ['rewardDesc', 'rich', { x: 24, y: 100, w: 440, h: 100, wrap: true }],
    ],
  },
  GiftRow: {
    size: [672, 170],
    children: [
      ['titleBg2', 'shape', { fill: true, skin: 'row' }],
      ['titleTxt', 'rich', { x: 18, y: 8, w: 600, h: 40, skin: 'name', valign: 'middle' }],
      ['Items', 'list', { x: 18, y: 54, w: 440, h: 106, ...itemRow }],
      ['button', 'PageNewActivity/PriceButton', { right: 16, bottom: 22 }],
    ],
    controllers: [['c1', 'open', 'bought']],
  },
  /** A price, with the one it had before. */
  PriceButton: {
    kind: 'button',
    size: [180, 90],
    children: [
      ['bg', 'shape', { x: 0, y: 24, w: 180, h: 66, skin: 'button' }],
      ['currentPriceTxt', 'text', { x: 0, y: 24, w: 180, h: 66, skin: 'buttonText', align: 'center', valign: 'middle' }],
      ['origPriceTxt', 'text', { x: 0, y: 0, w: 180, h: 24, skin: 'soft', size: 16, align: 'center', valign: 'middle' }],
    ],
    controllers: [['c1', 'price', 'free']],
  },
  /** The best three on their podium, and the ranking. */
  title_24: {
    size: [692, 1080],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['modelNode', 'component', spot(346, 300)],
      ['icon', 'button', { x: 20, y: 20, w: 70, h: 70, skin: 'roundGold' }],
      ['help', 'button', { right: 20, y: 20, w: 66, h: 66, skin: 'help', text: '?' }],
      ['pm0', 'PageNewActivity/PodiumCom', { center: 'x', y: 250 }],
      ['pm1', 'PageNewActivity/PodiumCom', { x: 30, y: 290 }],
      ['pm2', 'PageNewActivity/PodiumCom', { right: 30, y: 290 }],
      ['praise0', 'PageNewActivity/PraiseButton', { center: 'x', y: 390 }],
      ['praise1', 'PageNewActivity/PraiseButton', { x: 60, y: 430 }],
      ['praise2', 'PageNewActivity/PraiseButton', { right: 60, y: 430 }],
      ['list', 'list', { x: 10, y: 560, w: 672, h: 330, item: 'PageNewActivity/RankRow', gap: 8, virtual: true }],
      ['myRank', 'PageNewActivity/RankRow', { x: 10, bottom: 60 }],
      ['time', 'rich', { x: 100, y: 20, w: 492, h: 40, skin: 'gold', align: 'center', valign: 'middle' }],
      ['desc', 'rich', { x: 100, y: 64, w: 492, h: 60, align: 'center', wrap: true }],
      ['rewardDesc', 'rich', { x: 20, bottom: 14, w: 652, h: 36, skin: 'soft', align: 'center', valign: 'middle' }],
      ['rank', 'text', { x: 20, y: 516, w: 120, h: 36, skin: 'heading', valign: 'middle' }],
      ['reward', 'text', { right: 20, y: 516, w: 200, h: 36, skin: 'heading', align: 'right', valign: 'middle' }],
      ['player', 'text', { x: 180, y: 516, w: 200, h: 36, skin: 'heading', valign: 'middle' }],
    ],
  },
  PodiumCom: {
    size: [190, 130],
    children: [
      ['bg', 'shape', { x: 0, y: 60, w: 190, h: 70, skin: 'plate' }],
      ['name', 'text', { x: 0, y: 60, w: 190, h: 40, skin: 'name', align: 'center', valign: 'middle' }],
      ['num', 'text', { x: 0, y: 96, w: 190, h: 30, skin: 'gold', align: 'center', valign: 'middle' }],
    ],
  },
  PraiseButton: {
    size: [130, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n1', 'text', { x: 6, y: 0, w: 70, h: 60, skin: 'buttonText', size: 20, align: 'center', valign: 'middle' }],
      ['n2', 'text', { x: 76, y: 0, w: 50, h: 60, skin: 'number', valign: 'middle' }],
    ],
    controllers: [['state', 'open', 'given']],
    gears: [{ on: 'state', page: 1, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  RankRow: {
    size: [672, 120],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['rank', 'text', { x: 8, y: 22, w: 70, h: 76, skin: 'title', align: 'center', valign: 'middle' }],
      ['role', 'CommonCom/RoleHeadCom', { x: 84, y: 12 }],
      ['server', 'CommonCom/ServerLabelCom', { x: 190, y: 62 }],
      ['name', 'text', { x: 190, y: 14, w: 170, h: 36, skin: 'name', valign: 'middle' }],
      ['target', 'shape', unseen],
      ['mapName', 'text', { x: 306, y: 62, w: 120, h: 30, skin: 'soft', valign: 'middle' }],
      ['power', 'CommonCom/PowerCom', { x: 306, y: 60, w: 150, h: 34, visible: false }],
      ['icon', 'loader', { x: 370, y: 16, w: 32, h: 32 }],
      ['num', 'text', { x: 408, y: 14, w: 90, h: 36, skin: 'number', valign: 'middle' }],
      ['gm', 'loader', { x: 400, y: 62, w: 60, h: 30, skin: 'bare' }],
      ['rewards', 'list', { right: 10, y: 20, w: 250, h: 106, scale: 0.74, ...itemRow, gap: 6 }],
      ['myRankTitle', 'text', { x: 8, y: 4, w: 90, h: 26, skin: 'soft', size: 14, valign: 'middle' }],
    ],
    controllers: [
      ['c2', '0', '1'],
      ['index', 'other', 'first', 'second', 'third'],
      ['isCross', 'no', 'yes'],
    ],
  },
  title_25: {
    size: [692, 760],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 692, h: 220, fit: 'cover', skin: 'card' }],
      ['list', 'list', { x: 10, y: 230, w: 672, h: 520, item: 'PageNewActivity/title25Item', gap: 8, virtual: true }],
      ['time', 'rich', { x: 24, y: 20, w: 644, h: 40, skin: 'gold', valign: 'middle' }],
      ['desc', 'rich', { x: 24, y: 66, w: 644, h: 130, wrap: true }],
    ],
  },
  title25Item: {
    size: [672, 180],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['bg2', 'shape', { x: 0, y: 0, w: 12, h: 180, skin: 'goldLine' }],
      ['rewards', 'list', { x: 24, y: 62, w: 440, h: 106, ...itemRow }],
      ['tBg', 'shape', unseen],
      ['button', 'AppPreload/Button', take],
      ['titile', 'rich', { x: 24, y: 10, w: 400, h: 44, skin: 'name', valign: 'middle' }],
      ['titile2', 'rich', { right: 16, y: 10, w: 220, h: 44, skin: 'gold', align: 'right', valign: 'middle' }],
    ],
  },
  /** Changes a hero or a skin into another one of its standing. */
  title_27: {
    size: [692, 1040],
    children: [
      ['bgCom', 'PageNewActivity/title27Bg', { x: 0, y: 0 }],
      ['effNode', 'component', spot(346, 190)],
      ['titleBg2', 'shape', { x: 10, y: 560, right: 10, h: 2, skin: 'goldLine' }],
      ['arrow', 'shape', { center: 'x', y: 150, w: 60, h: 60, skin: 'arrow' }],
      ['iconbg0', 'shape', { x: 96, y: 100, w: 160, h: 160, skin: 'portrait' }],
      ['iconbg1', 'shape', { right: 96, y: 100, w: 160, h: 160, skin: 'portrait' }],
      ['card0', 'CommonCom/ItemIconCom', { x: 123, y: 127 }],
      ['card1', 'CommonCom/ItemIconCom', { right: 123, y: 127 }],
      ['items', 'list', { x: 60, y: 300, w: 572, h: 106, ...rewardRow }],
      ['tabUI', 'CommonCom/TabUICom', { x: 66, y: 574 }],
      ['gods', 'list', { x: 10, y: 650, w: 672, h: 370, item: 'CommonCom/ItemIconCom', columns: 6, gap: [7, 14], virtual: true }],
      ['line', 'shape', unseen],
      ['help', 'button', { right: 16, y: 16, w: 62, h: 62, skin: 'help', text: '?' }],
      ['button', 'AppPreload/Button', { center: 'x', y: 470, w: 306, h: 68 }],
      ['descCount', 'rich', { x: 60, y: 430, w: 572, h: 34, align: 'center', valign: 'middle' }],
      ['desc', 'rich', { x: 24, y: 16, w: 560, h: 36, skin: 'soft', valign: 'middle' }],
      ['desc2', 'rich', { x: 24, y: 270, w: 644, h: 28, skin: 'soft', align: 'center', valign: 'middle' }],
      ['time', 'rich', { x: 24, y: 54, w: 560, h: 34, skin: 'gold', valign: 'middle' }],
    ],
  },
  title27Bg: { size: [692, 1040], children: [['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }]] },
  title_29: {
    size: [692, 760],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 692, h: 240, fit: 'cover', skin: 'card' }],
      ['list', 'list', { x: 10, y: 250, w: 672, h: 420, item: 'PageNewActivity/OfferRow', gap: 8, virtual: true }],
      ['button', 'AppPreload/Button', { center: 'x', bottom: 10, w: 306, h: 66 }],
      ['time', 'rich', { x: 24, y: 180, w: 644, h: 40, skin: 'gold', valign: 'middle' }],
      ['desc', 'rich', { x: 24, y: 20, w: 644, h: 140, wrap: true }],
    ],
  },
  /** Summons of the activity. */
  title_31: {
    size: [692, 960],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['mask', 'shape', unseen],
      ['probablityPre', 'button', { right: 20, y: 20, w: 66, h: 66, skin: 'help', text: '?' }],
      ['gift', 'button', { x: 20, y: 20, w: 80, h: 80, skin: 'gift' }],
      ['preview', 'button', { right: 20, y: 100, w: 66, h: 66, skin: 'magnifier' }],
      ['process', 'progress', { x: 60, y: 740, w: 572, h: 26 }],
      ['godName', 'rich', { x: 110, y: 20, w: 472, h: 50, skin: 'title', align: 'center', valign: 'middle' }],
      ['gods', 'list', { x: 24, y: 570, w: 644, h: 140, ...rewardRow }],
      ['one', 'PageNewActivity/DrawOne', { x: 90, bottom: 20 }],
      ['ten', 'PageNewActivity/DrawTen', { right: 90, bottom: 20 }],
      ['time', 'rich', { x: 110, y: 74, w: 472, h: 36, skin: 'gold', align: 'center', valign: 'middle' }],
    ],
  },
  DrawOne: {
    size: [220, 140],
    children: [
      ['n0', 'shape', { x: 0, bottom: 0, w: 220, h: 70, skin: 'buttonBlue' }],
      ['n1', 'text', { x: 0, bottom: 0, w: 220, h: 70, skin: 'buttonText', align: 'center', valign: 'middle', text: '× 1' }],
      ['icon', 'loader', { x: 40, y: 32, w: 36, h: 36 }],
      ['oneValueTxt', 'text', { x: 82, y: 32, w: 120, h: 36, skin: 'number', valign: 'middle' }],
      ['oneFreeTxt', 'text', { x: 0, y: 32, w: 220, h: 36, skin: 'good', align: 'center', valign: 'middle' }],
      ['cutTimeTxt', 'text', { x: 0, y: 0, w: 220, h: 30, skin: 'small', align: 'center', valign: 'middle' }],
      ['redpoint', 'shape', { right: -6, y: 64, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['c1', 'price', 'free'],
      ['c2', 'plain', 'countdown'],
    ],
    gears: [
      { on: 'c1', page: 0, child: 'oneFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['icon', 'oneValueTxt'], set: { visible: false } },
      { on: 'c2', page: 0, child: 'cutTimeTxt', set: { visible: false } },
    ],
  },
  DrawTen: {
    size: [220, 140],
    children: [
      ['n0', 'shape', { x: 0, bottom: 0, w: 220, h: 70, skin: 'button' }],
      ['n1', 'text', { x: 0, bottom: 0, w: 220, h: 70, skin: 'buttonText', align: 'center', valign: 'middle', text: '× 10' }],
      ['icon', 'loader', { x: 40, y: 32, w: 36, h: 36 }],
      ['tenValueTxt', 'text', { x: 82, y: 32, w: 120, h: 36, skin: 'number', valign: 'middle' }],
      ['tenFreeTxt', 'text', { x: 0, y: 32, w: 220, h: 36, skin: 'good', align: 'center', valign: 'middle' }],
      ['zhekouIcon', 'loader', { right: -10, y: 44, w: 80, h: 34, skin: 'badge', visible: false }],
      ['cutTimeTxt', 'text', { x: 0, y: 0, w: 220, h: 30, skin: 'small', align: 'center', valign: 'middle' }],
      ['redpoint', 'shape', { right: -6, y: 64, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [
      ['c1', 'price', 'free'],
      ['c2', 'plain', 'countdown'],
      ['type', '0', '1'],
    ],
    gears: [
      { on: 'c1', page: 0, child: 'tenFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['icon', 'tenValueTxt'], set: { visible: false } },
      { on: 'c2', page: 0, child: 'cutTimeTxt', set: { visible: false } },
    ],
  },
  // The game of dice

  title_33: {
    size: [692, 1060],
    children: [
      ['scene', 'PageNewActivity/DiceBoard', { x: 0, y: 60 }],
      ['bar', 'CommonCom/AllBoxCom', { x: 26, y: 0 }],
      ['rank', 'button', { x: 16, y: 140, w: 70, h: 70, skin: 'crown' }],
      ['task', 'button', { x: 16, y: 230, w: 70, h: 70, skin: 'flag' }],
      ['count', 'text', { center: 'x', bottom: 96, w: 300, h: 36, skin: 'number', align: 'center', valign: 'middle' }],
      ['btn', 'AppPreload/Button', { center: 'x', bottom: 16, w: 306, h: 72 }],
      ['isTenDice', 'shape', { x: 30, bottom: 40, w: 40, h: 40, skin: 'check' }],
      ['tenThrow', 'text', { x: 78, bottom: 40, w: 110, h: 40, size: 18, valign: 'middle' }],
      ['record', 'list', { right: 20, bottom: 20, w: 170, h: 80, item: 'CommonCom/TextLineCom' }],
      ['help', 'button', { right: 16, y: 140, w: 66, h: 66, skin: 'help', text: '?' }],
      ['time', 'rich', { center: 'x', y: 128, w: 300, h: 36, skin: 'gold', align: 'center', valign: 'middle' }],
    ],
  },
  /** The way of the pieces: its cells are added by the game. */
  DiceBoard: {
    size: [692, 820],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'well' }],
      ['grid', 'component', { x: 0, y: 0, w: 692, h: 820 }],
      ['dice', 'PageNewActivity/DiceClip', { center: 'x', y: 350 }],
    ],
  },
  /** The faces and turns of a die; one of them is shown. */
  DiceClip: {
    size: [120, 120],
    opaque: false,
    children: [
      ['1', 'shape', { fill: true, skin: 'dice' }],
      ...alike('shape', ['2', '3', '4', '5', '6', '7', '8', '9', '10', '11'], { fill: true, skin: 'dice', visible: false }),
      ...alike('shape', ['12', '13', '14', '15', '16', '17', '18', '19', '20', '21'], { fill: true, skin: 'dice', visible: false }),
    ],
  },
  DiceSelectDlg: {
    size: [720, 700],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', dialogWell],
      ...alike('shape', ['n2', 'n3', 'n4'], { x: 100, y: 190, w: 130, h: 130, skin: 'slot', touchable: false }, [195, 0]),
      ...alike('shape', ['n5', 'n6', 'n7'], { x: 100, y: 350, w: 130, h: 130, skin: 'slot', touchable: false }, [195, 0]),
      ...alike('PageNewActivity/DiceFace', ['select1', 'select2', 'select3'], { x: 100, y: 190 }, [195, 0]),
      ...alike('PageNewActivity/DiceFace', ['select4', 'select5', 'select6'], { x: 100, y: 350 }, [195, 0]),
      ['button', 'AppPreload/Button', oneButton],
      ['desc', 'rich', { x: 60, y: 110, w: 600, h: 60, align: 'center', valign: 'middle', wrap: true }],
    ],
    controllers: [['count', 'none', '1', '2', '3', '4', '5', '6']],
    gears: [
      { on: 'count', page: 1, child: 'select1', set: { skin: 'selected' } },
      { on: 'count', page: 2, child: 'select2', set: { skin: 'selected' } },
      { on: 'count', page: 3, child: 'select3', set: { skin: 'selected' } },
      { on: 'count', page: 4, child: 'select4', set: { skin: 'selected' } },
      { on: 'count', page: 5, child: 'select5', set: { skin: 'selected' } },
      { on: 'count', page: 6, child: 'select6', set: { skin: 'selected' } },
    ],
  },
  DiceFace: {
    size: [130, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'bare' }],
      ['num', 'text', { fill: true, skin: 'big', size: 64, align: 'center', valign: 'middle' }],
    ],
  },
  /** The wheel. */
  body_7: {
    size: [692, 960],
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 692, h: 800, fit: 'cover', skin: 'card' }],
      ['landi', 'PageNewActivity/Wheel', { center: 'x', y: 60 }],
      ['one', 'PageNewActivity/oneBtn', { x: 100, bottom: 100 }],
      ['ten', 'PageNewActivity/tenBtn', { right: 100, bottom: 100 }],
      ['down', 'PageNewActivity/WheelProgress', { x: 20, bottom: 10 }],
      ['fastMask', 'component', { fill: true, visible: false }],
      ['fastBtn', 'PageNewActivity/fastFinishBtn', { right: 16, y: 16 }],
      ['time', 'rich', { x: 20, y: 16, w: 400, h: 36, skin: 'gold', valign: 'middle' }],
      ['freeTxt', 'rich', { center: 'x', y: 650, w: 400, h: 32, skin: 'good', align: 'center', valign: 'middle' }],
      ['finishTxt', 'rich', { center: 'x', y: 610, w: 400, h: 32, skin: 'soft', align: 'center', valign: 'middle' }],
    ],
  },
  /** Its cells stand in a ring. */
  Wheel: {
    size: [560, 560],
    children: [
      ['ring', 'shape', { fill: true, skin: 'ring' }],
      ['plate', 'shape', { center: 'both', w: 300, h: 300, skin: 'portrait' }],
      ['cell_0', 'PageNewActivity/rotaryIconScaleAnimation', { x: 215, y: -4 }],
      ['cell_1', 'PageNewActivity/rotaryIconScaleAnimation', { x: 370, y: 60 }],
      ['cell_2', 'PageNewActivity/rotaryIconScaleAnimation', { x: 434, y: 215 }],
      ['cell_3', 'PageNewActivity/rotaryIconScaleAnimation', { x: 370, y: 370 }],
      ['cell_4', 'PageNewActivity/rotaryIconScaleAnimation', { x: 215, y: 434 }],
      ['cell_5', 'PageNewActivity/rotaryIconScaleAnimation', { x: 60, y: 370 }],
      ['cell_6', 'PageNewActivity/rotaryIconScaleAnimation', { x: -4, y: 215 }],
      ['cell_7', 'PageNewActivity/rotaryIconScaleAnimation', { x: 60, y: 60 }],
    ],
  },
  WheelProgress: {
    size: [652, 80],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['progress', 'progress', { x: 20, y: 28, w: 612, h: 24 }],
    ],
  },
  rotaryIconScaleAnimation: {
    size: [130, 130],
    opaque: false,
    children: [
      ['rotaryItem', 'PageNewActivity/rotaryIcon', { x: 10, y: 0, pivot: [0.5, 0.5] }],
      ['select', 'shape', { x: 6, y: -4, w: 118, h: 118, skin: 'selected', visible: false }],
    ],
    transitions: [
      ['t0', { steps: thereAndBack({ child: 'rotaryItem', scale: [1, 1.12], ms: 80 }, 80, 120) }],
      [
        't1',
        {
          steps: [
            { child: 'rotaryItem', scale: [1, 1.3], ms: 200, ease: 'backOut' },
            { at: 500, child: 'rotaryItem', scale: [1.3, 1], ms: 200 },
          ],
        },
      ],
    ],
  },
  rotaryIcon: {
    size: [110, 134],
    children: [
      ['IconBg', 'loader', { x: 0, y: 0, w: 110, h: 110, skin: 'slot' }],
      ['Icon', 'CommonCom/ItemIconCom', { x: 2, y: 2 }],
      ['Name', 'rich', { x: -10, y: 108, w: 130, h: 26, skin: 'iconName', align: 'center', valign: 'middle' }],
    ],
  },
  oneBtn: {
    size: [210, 110],
    children: [
      ['n4', 'shape', unseen],
      ['btnBg', 'loader', { x: 0, y: 42, w: 210, h: 68, skin: 'buttonBlue' }],
      ['n12', 'text', { x: 0, y: 42, w: 210, h: 68, skin: 'buttonText', align: 'center', valign: 'middle', text: '× 1' }],
      ['oneValueTxt', 'text', { x: 80, y: 2, w: 120, h: 36, skin: 'number', valign: 'middle' }],
      ['oneFreeTxt', 'text', { x: 0, y: 2, w: 210, h: 36, skin: 'good', align: 'center', valign: 'middle' }],
      ['icon', 'loader', { x: 38, y: 2, w: 36, h: 36 }],
      ['redpoint', 'shape', { right: -6, y: 36, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [['c1', 'price', 'free']],
    gears: [
      { on: 'c1', page: 0, child: 'oneFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['icon', 'oneValueTxt'], set: { visible: false } },
    ],
  },
  tenBtn: {
    size: [210, 110],
    children: [
      ['n10', 'shape', unseen],
      ['btnBg', 'loader', { x: 0, y: 42, w: 210, h: 68, skin: 'button' }],
      ['n14', 'text', { x: 0, y: 42, w: 210, h: 68, skin: 'buttonText', align: 'center', valign: 'middle', text: '× 10' }],
      ['icon', 'loader', { x: 38, y: 2, w: 36, h: 36 }],
      ['tenValueTxt', 'text', { x: 80, y: 2, w: 120, h: 36, skin: 'number', valign: 'middle' }],
      ['tenFreeTxt', 'text', { x: 0, y: 2, w: 210, h: 36, skin: 'good', align: 'center', valign: 'middle' }],
      ['redpoint', 'shape', { right: -6, y: 36, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [['c1', 'price', 'free']],
    gears: [
      { on: 'c1', page: 0, child: 'tenFreeTxt', set: { visible: false } },
      { on: 'c1', page: 1, child: ['icon', 'tenValueTxt'], set: { visible: false } },
    ],
  },
  fastFinishBtn: {
    size: [150, 62],
    children: [
      ['di', 'loader', { fill: true, skin: 'buttonBlue' }],
      ['skinIcon', 'shape', { x: 12, y: 16, w: 30, h: 30, skin: 'skip' }],
      ['btnTxt', 'text', { x: 44, y: 0, right: 6, h: 62, skin: 'buttonText', size: 18, align: 'center', valign: 'middle' }],
    ],
  },
  /** A mission with its reward. */
  body_9: {
    size: [672, 166],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 0, y: 0, w: 10, h: 166, skin: 'goldLine' }],
      ['got', 'shape', taken],
      ['list', 'list', rewards],
      ['button', 'AppPreload/Button', take],
      ['title', 'rich', { x: 24, y: 8, w: 460, h: 40, skin: 'name', valign: 'middle' }],
      ['count', 'rich', { right: 16, y: 8, w: 170, h: 40, skin: 'gold', align: 'right', valign: 'middle' }],
    ],
    controllers: [['c1', 'open', 'done']],
    gears: [
      { on: 'c1', page: 1, child: 'button', set: { visible: false } },
      { on: 'c1', page: 1, child: 'got', set: { visible: true } },
    ],
  },
  /** What an exchange takes. */
  ExchangeCostItemCom: {
    size: [110, 140],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 2, y: 0 }],
      ['count', 'rich', { x: 0, bottom: 0, w: 110, h: 28, align: 'center', valign: 'middle' }],
    ],
  },
  /** An activity group at the foot. */
  down: {
    size: [120, 100],
    children: [
      ['n8', 'shape', { fill: true, skin: 'footChosen', visible: false }],
      ['icon', 'loader', { center: 'x', y: 8, w: 76, h: 76 }],
      ['redPoint', 'shape', { right: 14, y: 8, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [['c1', 'up', 'down']],
    gears: [{ on: 'c1', page: 1, child: 'n8', set: { visible: true } }],
  },
  SelectItem: {
    size: [160, 190],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'CommonCom/ItemIconCom', { x: 27, y: 44 }],
      ['n2', 'text', { x: 0, y: 4, w: 160, h: 38, skin: 'name', align: 'center', valign: 'middle' }],
      ['n3', 'shape', { center: 'both', w: 64, h: 64, skin: 'tick', visible: false }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [
      ['c1', 'open', 'claimed'],
      ['line', '0', '1'],
    ],
    gears: [{ on: 'c1', page: 1, child: 'n3', set: { visible: true } }],
  },
  ExhangeEntrance: {
    size: [330, 110],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'loader', { x: 14, y: 15, w: 80, h: 80, skin: 'portrait' }],
      ['n2', 'text', { x: 108, y: 14, w: 210, h: 40, skin: 'name', valign: 'middle' }],
      ['n3', 'text', { x: 108, y: 58, w: 210, h: 36, skin: 'soft', valign: 'middle' }],
    ],
  },
  iconItem: {
    size: [110, 130],
    children: [
      ['icon', 'loader', { x: 15, y: 0, w: 80, h: 80, skin: 'slot' }],
      ['activityid', 'text', { x: 0, y: 84, w: 110, h: 40, skin: 'iconName', align: 'center', valign: 'middle', wrap: true }],
      ['orangeBtn', 'shape', { x: 5, y: -4, w: 100, h: 90, skin: 'selected', visible: false }],
      ['ResPoint', 'shape', { right: 10, y: 0, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  // Seven days

  DayToggle: {
    kind: 'button',
    size: [152, 66],
    children: [
      ['n0', 'shape', { fill: true, skin: 'tab' }],
      ['icon', 'loader', unseen],
      ['lock', 'shape', { right: 8, y: 18, w: 28, h: 28, skin: 'lock' }],
      ['rp', 'shape', redPoint],
      ['title', 'text', { fill: true, skin: 'name', align: 'center', valign: 'middle' }],
    ],
    controllers: [
      ['state', 'up', 'down'],
      ['unlock', 'locked', 'open'],
    ],
    gears: [
      { on: 'state', page: 1, child: 'n0', set: { skin: 'tabChosen' } },
      { on: 'unlock', page: 1, child: 'lock', set: { visible: false } },
    ],
  },
  SevenDayBounty: {
    size: [692, 980],
    children: [
      ['tasks', 'list', { x: 10, y: 180, w: 672, h: 740, item: 'PageNewActivity/body_9', gap: 8, virtual: true }],
      ['progress', 'PageNewActivity/RewardBox', { x: 10, y: 60 }],
      ['tipIcon', 'shape', { x: 20, bottom: 16, w: 32, h: 32, skin: 'tip' }],
      ['timeBg', 'shape', { x: 10, y: 4, right: 10, h: 44, skin: 'label' }],
      ['time', 'rich', { x: 20, y: 4, w: 652, h: 44, skin: 'gold', align: 'center', valign: 'middle' }],
      ['tip', 'rich', { x: 62, bottom: 12, w: 600, h: 40, skin: 'soft', valign: 'middle' }],
    ],
  },
  RewardBox: {
    size: [672, 110],
    children: [
      ['n37', 'shape', { x: 70, y: 42, w: 500, h: 30, skin: 'track' }],
      ['progressBar', 'loader', { x: 73, y: 45, w: 494, h: 24, skin: 'bar' }],
      ['guang', 'loader', { right: 0, y: 0, w: 110, h: 110, skin: 'glow', visible: false }],
      ['boxIcon', 'loader', { right: 12, y: 12, w: 86, h: 86, skin: 'chest' }],
      ['icon', 'loader', { x: 0, y: 22, w: 66, h: 66 }],
      ['barTxt', 'text', { x: 70, y: 42, w: 500, h: 30, skin: 'number', align: 'center', valign: 'middle' }],
    ],
    controllers: [['type', 'open', 'ready', 'done']],
    gears: [
      { on: 'type', page: 1, child: 'guang', set: { visible: true } },
      { on: 'type', page: 2, child: 'boxIcon', set: { alpha: 0.5 } },
    ],
  },
  SevenDayPassion: {
    size: [692, 1080],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 200, fit: 'cover', skin: 'card' }],
      ...alike('shape', ['n10', 'n11'], unseen),
      ['n1', 'shape', { x: 0, y: 280, right: 0, h: 2, skin: 'goldLine' }],
      ['n2', 'loader', unseen],
      ['n3', 'list', { x: 0, y: 208, w: 692, h: 66, item: 'PageNewActivity/DayToggle', flow: 'right', gap: 8 }],
      ['n4', 'shape', { x: 10, y: 292, right: 10, h: 340, skin: 'well' }],
      ['n5', 'PageNewActivity/CardBoard', { x: 46, y: 304 }],
      ['n6', 'PageNewActivity/CostButton', { center: 'x', y: 646 }],
      ['n7', 'list', { x: 10, y: 740, w: 672, h: 330, item: 'PageNewActivity/body_9', gap: 8, virtual: true }],
      ['n8', 'shape', unseen],
      ['n9', 'rich', { x: 20, y: 150, w: 652, h: 40, skin: 'gold', align: 'center', valign: 'middle' }],
    ],
  },
  /** Six cards, of which one may be turned. */
  CardBoard: {
    size: [600, 320],
    children: [
      ...alike('PageNewActivity/BoardCard', ['n0', 'n1', 'n2'], { x: 0, y: 0 }, [205, 0]),
      ...alike('PageNewActivity/BoardCard', ['n3', 'n4', 'n5'], { x: 0, y: 164 }, [205, 0]),
    ],
  },
  BoardCard: {
    size: [190, 150],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 42, y: 22 }],
      ['fg', 'loader', { fill: true, skin: 'card' }],
    ],
  },
  CostButton: {
    size: [306, 76],
    children: [
      ['n0', 'shape', { fill: true, skin: 'button' }],
      ['n1', 'CommonCom/IconItem3', { x: 70, y: 18 }],
      ['n2', 'shape', redPoint],
    ],
  },
  SevendayTarget: {
    size: [692, 1080],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 200, fit: 'cover', skin: 'card' }],
      ['n1', 'list', { x: 0, y: 208, w: 692, h: 66, item: 'PageNewActivity/DayToggle', flow: 'right', gap: 8 }],
      ['n2', 'shape', unseen],
      ['n3', 'PageNewActivity/TargetTabs', { x: 0, y: 410 }],
      ['n4', 'list', { x: 10, y: 490, w: 672, h: 580, item: 'PageNewActivity/sevenDayItem', gap: 8, virtual: true }],
      ['n5', 'PageNewActivity/SDTProgress', { x: 10, y: 284 }],
      ['n6', 'shape', unseen],
      ['n7', 'rich', { x: 20, y: 150, w: 652, h: 40, skin: 'gold', align: 'center', valign: 'middle' }],
    ],
  },
  TargetTabs: {
    size: [692, 72],
    children: [
      ['n0', 'shape', { fill: true, skin: 'label' }],
      ['n4', 'list', { x: 10, y: 3, w: 672, h: 66, item: 'PageNewActivity/DayToggle', flow: 'right', gap: 8 }],
    ],
    controllers: [['index', '0', '1', '2']],
  },
  /** The week's points, with rewards along the bar. */
  SDTProgress: {
    size: [672, 120],
    children: [
      ['n0', 'progress', { x: 70, y: 80, w: 580, h: 24 }],
      ['n1', 'shape', { x: 4, y: 64, w: 52, h: 52, skin: 'star' }],
      ['n2', 'component', { x: 70, y: 0, w: 580, h: 80 }],
      ['n3', 'text', { x: 0, y: 86, w: 62, h: 30, skin: 'number', align: 'center', valign: 'middle' }],
    ],
  },
  SDTReward: {
    size: [90, 100],
    opaque: false,
    children: [
      ['guang', 'loader', { x: -4, y: -10, w: 98, h: 98, skin: 'glow', visible: false }],
      ['n0', 'CommonCom/ItemIconCom', { x: 10, y: 0, scale: 0.66 }],
      ['n1', 'component', spot(45, 96)],
      ['n2', 'text', { x: 0, y: 72, w: 90, h: 26, skin: 'number', align: 'center', valign: 'middle' }],
    ],
    controllers: [['effect', 'no', 'yes']],
    gears: [{ on: 'effect', page: 1, child: 'guang', set: { visible: true } }],
  },
  sevenDayItem: {
    size: [672, 166],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'list', rewards],
      ['n2', 'AppPreload/Button', take],
      ['n3', 'shape', taken],
      ['n4', 'shape', { x: 0, y: 0, w: 10, h: 166, skin: 'goldLine' }],
      ['n5', 'shape', unseen],
      ['n6', 'rich', { x: 24, y: 8, w: 460, h: 40, skin: 'name', valign: 'middle' }],
      ['n7', 'rich', { right: 16, y: 8, w: 170, h: 40, skin: 'gold', align: 'right', valign: 'middle' }],
    ],
    controllers: [
      ['type', '0', '1'],
      ['new', '0', '1'],
    ],
  },
  SprintItem: {
    size: [672, 166],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['got', 'shape', taken],
      ['rewards', 'list', rewards],
      ['button', 'AppPreload/Button', take],
      ['title', 'rich', { x: 24, y: 8, w: 620, h: 40, skin: 'name', valign: 'middle' }],
    ],
    controllers: [['c1', 'open', 'claimed']],
    gears: [
      { on: 'c1', page: 1, child: 'button', set: { visible: false } },
      { on: 'c1', page: 1, child: 'got', set: { visible: true } },
    ],
  },
  RightButton: {
    size: [190, 110],
    children: [
      ['bg', 'shape', { x: 0, y: 42, w: 190, h: 68, skin: 'button' }],
      ['icon', 'loader', { x: 30, y: 2, w: 36, h: 36 }],
      ['oneValueTxt', 'text', { x: 72, y: 2, w: 110, h: 36, skin: 'number', valign: 'middle' }],
      ['title', 'text', { x: 0, y: 42, w: 190, h: 68, skin: 'buttonText', align: 'center', valign: 'middle' }],
      ['redpoint', 'shape', { right: -6, y: 36, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  // Offers

  RestrictedBuyGiftDlg: {
    size: [720, 1000],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg', 'loader', { x: 30, y: 96, right: 30, h: 150, fit: 'cover', skin: 'well' }],
      ['gifts', 'list', { x: 30, y: 260, right: 30, bottom: 30, item: 'PageNewActivity/RestrictedBuyGiftItem', gap: 10, virtual: true }],
    ],
  },
  RestrictedBuyGiftItem: {
    size: [660, 170],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['redBg', 'shape', { x: 0, y: 0, w: 200, h: 40, skin: 'badge' }],
      ['got', 'shape', taken],
      ['rewards', 'list', { x: 20, y: 54, w: 430, h: 106, ...itemRow }],
      ['button', 'AppPreload/Button', { right: 16, bottom: 18, w: 180, h: 66 }],
      ['cost', 'CommonCom/IconItem3', { right: 24, bottom: 88, w: 160 }],
      ['title', 'rich', { x: 10, y: 0, w: 190, h: 40, skin: 'name', valign: 'middle' }],
      ['num', 'rich', { right: 16, y: 4, w: 260, h: 38, skin: 'soft', align: 'right', valign: 'middle' }],
    ],
  },
  passCard: {
    size: [692, 960],
    children: [
      ['n0', 'loader', { x: 0, y: 0, w: 692, h: 240, fit: 'cover', skin: 'card' }],
      ['n1', 'list', { x: 10, y: 250, w: 672, h: 700, item: 'PageNewActivity/passCardItem', gap: 8, virtual: true }],
    ],
  },
  passCardItem: {
    size: [672, 176],
    children: [
      ['n0', 'shape', { fill: true, skin: 'row' }],
      ['n1', 'shape', { x: 0, y: 0, w: 10, h: 176, skin: 'goldLine' }],
      ['n2', 'list', { x: 24, y: 58, w: 440, h: 106, ...itemRow }],
      ['n3', 'AppPreload/Button', take],
      ['n4', 'rich', { x: 24, y: 8, w: 400, h: 44, skin: 'name', valign: 'middle' }],
      ['n5', 'rich', { right: 16, y: 8, w: 200, h: 40, skin: 'soft', align: 'right', valign: 'middle' }],
      ['n6', 'rich', { right: 16, bottom: 30, w: 170, h: 66, skin: 'gold', align: 'center', valign: 'middle' }],
    ],
    controllers: [['c1', 'open', 'waiting']],
    gears: [
      { on: 'c1', page: 0, child: 'n6', set: { visible: false } },
      { on: 'c1', page: 1, child: 'n3', set: { visible: false } },
    ],
  },
  /** Creators whom the player may support. */
  SIAMainList: {
    size: [692, 980],
    children: [
      ['n0', 'list', { x: 10, y: 10, w: 672, h: 860, item: 'PageNewActivity/CreatorRow', gap: 8, virtual: true }],
      ['n1', 'PageNewActivity/SIABtn', { center: 'x', bottom: 16 }],
    ],
  },
  CreatorRow: {
    size: [672, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 16, y: 17, w: 96, h: 96, skin: 'portrait' }],
      ['name', 'text', { x: 128, y: 16, w: 350, h: 40, skin: 'name', valign: 'middle' }],
      ['desc', 'rich', { x: 128, y: 60, w: 350, h: 60, size: 18, valign: 'middle', wrap: true }],
      ['button', 'PageNewActivity/SIABtn', { right: 16, center: 'y', w: 160, h: 62 }],
    ],
  },
  SIABtn: { kind: 'button', size: [306, 66], children: titled('bg', 'txt') },
  SIABindPage: {
    size: [692, 980],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'shape', { x: 20, y: 330, right: 20, h: 2, skin: 'goldLine' }],
      ['n2', 'loader', { x: 20, y: 20, w: 652, h: 290, fit: 'cover', skin: 'well' }],
      ['n3', 'button', { right: 30, y: 30, w: 66, h: 66, skin: 'help', text: '?' }],
      ['n4', 'PageNewActivity/CreatorRow', { x: 10, y: 350 }],
      ['n5', 'shape', { x: 60, y: 590, right: 200, h: 66, skin: 'input' }],
      ['n6', 'shape', { x: 60, y: 690, right: 60, h: 66, skin: 'label' }],
      ['n7', 'button', { right: 60, y: 590, w: 130, h: 66, skin: 'buttonBlue' }],
      ['n8', 'PageNewActivity/SIABtn', { center: 'x', bottom: 40 }],
      ['n9', 'shape', unseen],
      ['n10', 'text', { x: 60, y: 546, w: 572, h: 36, skin: 'heading', valign: 'middle' }],
      ['n11', 'input', { x: 76, y: 590, w: 400, h: 66, size: 22, valign: 'middle' }],
      ['n12', 'text', { x: 76, y: 690, w: 200, h: 66, skin: 'soft', valign: 'middle' }],
      ['n13', 'text', { x: 280, y: 690, w: 340, h: 66, skin: 'gold', valign: 'middle' }],
      ['n14', 'rich', { x: 60, y: 770, w: 572, h: 80, skin: 'soft', align: 'center', wrap: true }],
    ],
    controllers: [['bind', 'none', 'bound']],
    gears: [
      { on: 'bind', page: 0, child: ['n6', 'n12', 'n13', 'n4'], set: { visible: false } },
      { on: 'bind', page: 1, child: ['n5', 'n7', 'n10', 'n11'], set: { visible: false } },
    ],
  },
});
