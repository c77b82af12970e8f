/*
 * Lays out two activity pages, a challenge page and a road of stages, with the dialog for a single
 * stage. In title_18 the gear on c1 hides both prices together on page 0 'free'. In title_26 the
 * road comes before the mask, picture and texts, so the head lies over the stages that scroll
 * beneath it. Title26Road has no children of its own: its Title26Item parts have to be added at
 * run time. In Title26Stage, pass and lock share the corner at 116, 60 and no gear picks one, so
 * the code that fills a stage has to set their visibility.
 */
import type { Components } from '../../../../platform/kit/package';
import { alike } from '../../parts';
import { closeCorner, oneButton, rewardRow, titleTop, unseen } from '../../places';
import { art, help, PAGE } from './shared';

/**
 * Holds what the two headings of Title26StageDlg share and leaves out y, which each one adds: 290
 * and 472. Each list starts 48 below its heading, at 338 and 520, so 8 stay free under the 40 high
 * text; moving a heading means moving its list as well. The width centres it in the dialog, 60 +
 * 600 + 60 = 720. The chain in Title26Item is placed by similar sums: on 'left' it runs from 150
 * to 320, so 34 lie under the 184 wide stage. On 'right' it runs from -136 to 34, again with 34
 * inside, and takes the other picture.
 */
const heading = { x: 60, w: 600, h: 40, skin: 'heading', align: 'center' } as const;

/** The boss of an activity, and the ladder of stages. */
export const challenges = {
  title_18: {
    size: PAGE,
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', endless: true }],
      ['bg2', 'loader', { fill: true, fit: 'cover', touchable: false }],
      ...alike('shape', ['bg6', 'bg4', 'bg5', 'bgK0', 'bgK1', 'bgK2', 'bgK3'], unseen),
      ['bg3', 'loader', { x: 20, bottom: 8, right: 20, h: 434, fit: 'cover', skin: 'card' }],
      ['help', 'button', help],
      ['challege', 'PageNewActivity/ChallengeButton', { right: 86, bottom: 20 }],
      ['swap', 'PageNewActivity/ActButton', { x: 86, bottom: 20, w: 236, h: 66 }],
      ['skills', 'list', { x: 40, bottom: 322, w: 640, h: 106, item: 'CommonCom/SkillIconCom', flow: 'right', gap: 14, align: 'center' }],
      ['items', 'list', { x: 40, bottom: 160, w: 640, h: 152, ...rewardRow }],
      ['cost', 'PageNewActivity/Price', { x: 160, bottom: 88 }],
      ['cost2', 'PageNewActivity/Price', { x: 472, bottom: 88 }],
      ['plate', 'shape', { x: 160, y: 10, w: 400, h: 96, skin: 'label' }],
      ['title', 'text', { x: 170, y: 14, w: 380, h: 48, skin: 'title', align: 'center' }],
      ['time', 'rich', { x: 170, y: 64, w: 380, h: 36, skin: 'gold', align: 'center' }],
      ['desc', 'rich', { x: 40, bottom: 124, w: 640, h: 36, align: 'center' }],
    ],
    controllers: [['c1', 'free', 'price']],
    gears: [{ on: 'c1', page: 0, child: ['cost', 'cost2'], set: { visible: false } }],
  },
  ChallengeButton: { kind: 'button', size: [236, 66], children: [['button', 'PageNewActivity/ActButton', { fill: true }]] },

  title_26: {
    size: PAGE,
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', endless: true }],
      ['panel', 'PageNewActivity/Title26Road', { fill: true }],
      ['mask', 'shape', { x: 0, y: 0, w: 720, h: 146, skin: 'headShade' }],
      ['bg2', 'loader', { x: 20, y: 8, w: 680, h: 128, fit: 'cover', skin: 'card' }],
      ['desc', 'rich', { x: 40, y: 16, w: 640, h: 70, align: 'center', valign: 'middle', wrap: true }],
      ['time', 'rich', { x: 40, y: 90, w: 640, h: 36, skin: 'gold', align: 'center' }],
    ],
  },
  Title26Road: { size: PAGE, scroll: 'down', children: [] },
  Title26Item: {
    size: [184, 160],
    opaque: false,
    children: [
      ['chain', 'loader', { x: 150, y: 66, w: 170, h: 130, url: art('chainRight'), touchable: false }],
      ['stage', 'PageNewActivity/Title26Stage', { x: 0, y: 0 }],
    ],
    controllers: [
      ['pos', 'left', 'right'],
      ['has', 'last', 'chained'],
    ],
    gears: [
      { on: 'pos', page: 1, child: 'chain', set: { x: -136, url: art('chainLeft') } },
      { on: 'has', page: 0, child: 'chain', set: { visible: false } },
    ],
  },
  Title26Stage: {
    size: [184, 152],
    children: [
      ['card', 'CommonCom/ItemIconCom', { x: 39, y: 0 }],
      ['name', 'PageNewActivity/Title26Name', { x: 0, y: 110 }],
      ['pass', 'shape', { x: 116, y: 60, w: 50, h: 50, skin: 'tick' }],
      ['lock', 'shape', { x: 116, y: 60, w: 46, h: 46, skin: 'lock' }],
    ],
  },
  Title26Name: {
    size: [184, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'plate' }],
      ['title', 'text', { x: 6, y: 0, right: 6, bottom: 0, skin: 'name', align: 'center' }],
    ],
  },
  Title26StageDlg: {
    size: [720, 780],
    children: [
      ['panel', 'shape', { x: 10, y: 0, right: 10, bottom: 0, skin: 'panel' }],
      ['bg', 'loader', { x: 30, y: 84, right: 30, h: 190, fit: 'cover' }],
      ['name', 'text', { ...titleTop, w: 540 }],
      ['close', 'button', closeCorner],
      ['power', 'PageNewActivity/Title26Power', { center: 'x', y: 220 }],
      ['title1', 'text', { ...heading, y: 290 }],
      ['enemys', 'list', { x: 50, y: 338, w: 620, h: 110, ...rewardRow }],
      ['title2', 'text', { ...heading, y: 472 }],
      ['rewards', 'list', { x: 50, y: 520, w: 620, h: 110, ...rewardRow }],
      ['button', 'PageNewActivity/ActButton', oneButton],
    ],
  },
  Title26Power: {
    size: [220, 44],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 6, y: 4, w: 36, h: 36, skin: 'swords' }],
      ['num', 'text', { x: 48, y: 0, right: 10, h: 44, skin: 'heading' }],
    ],
  },
} as const satisfies Components;
