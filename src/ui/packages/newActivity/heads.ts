import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { rewardRow, spot, unseen } from '../places';

/** What an activity is about, until when, and its button. */
export const heads = {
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
      ['n6', 'rich', { x: 24, y: 20, w: 644, h: 44, skin: 'heading', align: 'center' }],
      ['n7', 'rich', { x: 24, y: 180, w: 400, h: 40, skin: 'gold' }],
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
      ['title', 'rich', { x: 24, y: 16, w: 500, h: 48, skin: 'title' }],
      ['time', 'rich', { x: 40, y: 100, w: 400, h: 36, skin: 'gold' }],
      ['desc', 'rich', { x: 40, y: 420, w: 600, h: 40, align: 'center' }],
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
      ['num', 'text', { x: 42, y: 0, w: 108, h: 36, skin: 'number' }],
    ],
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
      ['time', 'rich', { x: 100, y: 20, w: 492, h: 40, skin: 'gold', align: 'center' }],
      ['desc', 'rich', { x: 100, y: 64, w: 492, h: 60, align: 'center', wrap: true }],
      ['rewardDesc', 'rich', { x: 20, bottom: 14, w: 652, h: 36, skin: 'soft', align: 'center' }],
      ['rank', 'text', { x: 20, y: 516, w: 120, h: 36, skin: 'heading' }],
      ['reward', 'text', { right: 20, y: 516, w: 200, h: 36, skin: 'heading', align: 'right' }],
      ['player', 'text', { x: 180, y: 516, w: 200, h: 36, skin: 'heading' }],
    ],
  },
  PodiumCom: {
    size: [190, 130],
    children: [
      ['bg', 'shape', { x: 0, y: 60, w: 190, h: 70, skin: 'plate' }],
      ['name', 'text', { x: 0, y: 60, w: 190, h: 40, skin: 'name', align: 'center' }],
      ['num', 'text', { x: 0, y: 96, w: 190, h: 30, skin: 'gold', align: 'center' }],
    ],
  },
  PraiseButton: {
    size: [130, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['n1', 'text', { x: 6, y: 0, w: 70, h: 60, skin: 'buttonText', size: 20, align: 'center' }],
      ['n2', 'text', { x: 76, y: 0, w: 50, h: 60, skin: 'number' }],
    ],
    controllers: [['state', 'open', 'given']],
    gears: [{ on: 'state', page: 1, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
} as const satisfies Components;
