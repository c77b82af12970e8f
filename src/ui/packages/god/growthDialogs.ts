/*
 * Lays out the windows for strengthening a hero, announcing results, choosing runes and buying
 * gold, together with their row cells. A few windows serve several cases through the controller
 * c1, whose gears hide or move children by page. EvolutionDialog shows two icons with their
 * rarities on page 1; its other pages keep one icon, moved to x 307. Page 0 shows advValue in the
 * line below, while pages 2 and 3 show two levels there. getGodSkillDialog shows one skill on
 * pages 0 and 1, with levels only on 1, and the list on page 2.
 */
import type { Components } from '../../../platform/kit/package';
import { alike } from '../parts';
import { frame, leftButton, oneButton, rewardRow, rightButton, unseen } from '../places';

/** The panel of a window that tells what was reached, under the frame of rewards. */
const celebration = <const Back extends string>(back: Back) =>
  [
    [back, 'shape', { x: 20, y: 160, right: 20, bottom: 0, skin: 'panel' }],
    ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
  ] as const;
/**
 * Placement of the closing hint in the three windows built on celebration; it places and styles a
 * text and handles no tap itself. It is tied to the bottom edge because those windows differ in
 * height: at 770 the line runs from 710 to 744, and at 580 from 520 to 554. It takes the lowest 60
 * units, so whatever stands above has to end before that. In EvolutionDialog the attribute list
 * ends at 450 + 250 = 700, which leaves 10, so a taller list there needs a taller window too. A
 * fixed y would fit only one of the two heights.
 */
const tapToClose = { x: 60, bottom: 26, w: 600, h: 34, skin: 'soft', align: 'center' } as const;

/** The windows in which a hero grows, and those that tell how it has grown. */
export const growthDialogs = {
  BreachDialog: {
    size: [720, 640],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['titleBg2', 'shape', { x: 40, y: 98, right: 40, h: 230, skin: 'well' }],
      ['breachBtn', 'AppPreload/Button', oneButton],
      ['attrList', 'list', { x: 56, y: 112, w: 608, h: 206, item: 'PageGod/BreachGodAttrItem', gap: 6 }],
      ['goldIcon', 'loader', { x: 130, bottom: 120, w: 40, h: 40 }],
      ['crystalIcon', 'loader', { x: 400, bottom: 120, w: 40, h: 40 }],
      ['skillBg', 'shape', { x: 40, y: 340, right: 40, h: 120, skin: 'well' }],
      ['skillIcon', 'PageGod/SkillCell', { x: 56, y: 352 }],
      ['goldNum', 'rich', { x: 176, bottom: 120, w: 200, h: 40 }],
      ['crystalNum', 'rich', { x: 446, bottom: 120, w: 200, h: 40 }],
      ['skillTxt', 'text', { x: 176, y: 362, w: 480, h: 34, skin: 'heading' }],
      ['skillName', 'text', { x: 176, y: 402, w: 480, h: 34, skin: 'name' }],
    ],
    controllers: [['c1', 'plain', 'skill']],
    gears: [{ on: 'c1', page: 0, child: ['skillBg', 'skillIcon', 'skillTxt', 'skillName'], set: { visible: false } }],
  },
  BreachGodAttrItem: {
    size: [608, 46],
    children: [
      ['arrow', 'shape', { x: 400, y: 9, w: 28, h: 28, skin: 'arrow' }],
      ['icon', 'loader', { x: 8, y: 6, w: 34, h: 34, pivot: [0.5, 0.5] }],
      ['name', 'text', { x: 52, y: 0, w: 200, h: 46, size: 22, color: '#bdb2e6' }],
      ['num', 'text', { x: 256, y: 0, w: 120, h: 46, size: 22, align: 'right' }],
      ['numPlus', 'text', { x: 450, y: 0, w: 150, h: 46, skin: 'good', size: 22 }],
    ],
  },
  GodUpToMaxLvDlg: {
    size: [720, 560],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { x: 40, y: 98, right: 40, h: 146, skin: 'well' }],
      ['god', 'CommonCom/ItemIconCom', { x: 110, y: 118 }],
      ['lv', 'text', { x: 260, y: 146, w: 120, h: 50, skin: 'title', align: 'right' }],
      ['arrow', 'shape', { x: 404, y: 153, w: 36, h: 36, skin: 'arrow' }],
      ['maxLv', 'text', { x: 464, y: 146, w: 150, h: 50, skin: 'good', size: 28, bold: true }],
      ['costs', 'list', { x: 220, y: 268, w: 320, h: 160, item: 'PageGod/CostLine', gap: 10 }],
      ['cancel', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
    ],
  },
  CostLine: {
    size: [320, 44],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 40, h: 40 }],
      ['txt', 'rich', { x: 54, y: 0, w: 266, h: 44, size: 22 }],
    ],
  },

  // Results

  EvolutionDialog: {
    size: [720, 770],
    children: [
      ...celebration('layer_back'),
      ['layer_front', 'shape', unseen],
      ['desc', 'text', { x: 60, y: 216, w: 600, h: 36, skin: 'soft', align: 'center' }],
      ['godIcon_0', 'CommonCom/ItemIconCom', { x: 160, y: 268 }],
      ['arrow', 'shape', { center: 'x', y: 298, w: 48, h: 48, skin: 'arrow' }],
      ['godIcon_1', 'CommonCom/ItemIconCom', { x: 454, y: 268 }],
      ['lastRarity', 'CommonCom/GodRarity', { x: 160, y: 390 }],
      ['curRarity', 'CommonCom/GodRarity', { x: 454, y: 390 }],
      ['advValue', 'rich', { x: 160, y: 388, w: 400, h: 36, skin: 'heading', align: 'center' }],
      ['level0', 'text', { x: 170, y: 388, w: 150, h: 36, skin: 'heading', align: 'right' }],
      ['arrow2', 'shape', { center: 'x', y: 391, w: 30, h: 30, skin: 'arrow' }],
      ['level1', 'text', { x: 400, y: 388, w: 150, h: 36, skin: 'good', size: 22, bold: true }],
      ['attrList', 'list', { x: 60, y: 450, w: 600, h: 250, item: 'PageGod/attrItem', gap: 8 }],
      ['tip', 'text', tapToClose],
    ],
    controllers: [['c1', 'breach', 'star', 'pantheon', 'top']],
    gears: [
      { on: 'c1', page: [0, 2, 3], child: ['arrow', 'godIcon_1', 'lastRarity', 'curRarity'], set: { visible: false } },
      { on: 'c1', page: [0, 1], child: ['level0', 'level1', 'arrow2'], set: { visible: false } },
      { on: 'c1', page: [1, 2, 3], child: 'advValue', set: { visible: false } },
      { on: 'c1', page: [0, 1, 3], child: 'desc', set: { visible: false } },
      { on: 'c1', page: [0, 2, 3], child: 'godIcon_0', set: { x: 307 } },
    ],
  },
  getGodSkillDialog: {
    size: [720, 580],
    children: [
      ...celebration('n0'),
      ...alike('shape', ['n1', 'n2', 'n6', 'n7', 'n8', 'layer'], unseen),
      ['skillIcon', 'PageGod/SkillCell', { center: 'x', y: 256 }],
      ['skillName', 'text', { x: 60, y: 370, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['lastLvl', 'text', { x: 180, y: 424, w: 146, h: 36, size: 24, align: 'right' }],
      ['arrow', 'shape', { center: 'x', y: 427, w: 30, h: 30, skin: 'arrow' }],
      ['curLvl', 'text', { x: 394, y: 424, w: 146, h: 36, skin: 'good', size: 24 }],
      ['skills', 'list', { x: 50, y: 270, w: 620, h: 170, item: 'PageGod/skillItem', flow: 'right', gap: 30, align: 'center' }],
      ['closeTip', 'text', tapToClose],
    ],
    controllers: [['c1', 'activated', 'levelled', 'several']],
    gears: [
      { on: 'c1', page: [0, 2], child: ['arrow', 'lastLvl', 'curLvl'], set: { visible: false } },
      { on: 'c1', page: 2, child: ['skillIcon', 'skillName'], set: { visible: false } },
      { on: 'c1', page: [0, 1], child: 'skills', set: { visible: false } },
    ],
  },
  GetGodRuneDlg: {
    size: [720, 580],
    children: [
      ...celebration('n0'),
      ...alike('shape', ['n1', 'n2', 'n6', 'n7', 'n8', 'layer'], unseen),
      ['runes', 'list', { x: 60, y: 250, w: 600, h: 144, ...rewardRow }],
      ['desc', 'rich', { x: 70, y: 400, w: 580, h: 90, align: 'center', wrap: true }],
      ['closeTip', 'text', tapToClose],
    ],
  },

  // Runes

  GodRuneChangeDlg: {
    size: [720, 1160],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['items', 'list', { x: 36, y: 94, w: 648, h: 780, item: 'PageGod/RuneStarRow', gap: 6 }],
      ['well', 'shape', { x: 36, y: 884, right: 36, h: 160, skin: 'well' }],
      ...alike('loader', ['bg0', 'bg1'], { x: 40, y: 888, w: 24, h: 24 }, [616, 0]),
      ...alike('loader', ['bg2', 'bg3'], { x: 40, y: 1016, w: 24, h: 24 }, [616, 0]),
      ['rune', 'PageGod/BareRune', { x: 66, y: 911 }],
      ['name', 'text', { x: 192, y: 896, w: 460, h: 34, skin: 'heading' }],
      ['desc', 'PageGod/RuneText', { x: 192, y: 934 }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  RuneStarRow: {
    size: [648, 150],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['star', 'shape', { x: 22, center: 'y', w: 84, h: 84, skin: 'star' }],
      ['num', 'text', { x: 22, y: 52, w: 84, h: 54, skin: 'buttonText', align: 'center' }],
      ['runes', 'list', { x: 124, y: 10, w: 510, h: 136, ...rewardRow, gap: 50 }],
    ],
  },
  /** A rune beside its name. */
  BareRune: {
    size: [106, 106],
    children: [
      ['bg', 'shape', { fill: true, skin: 'slot' }],
      ['icon', 'loader', { x: 7, y: 7, right: 7, bottom: 7 }],
    ],
  },
  RuneText: { size: [460, 100], scroll: 'down', children: [['desc', 'rich', { x: 0, y: 0, w: 460, wrap: true }]] },
  GodRuneSelDlg: {
    size: [720, 600],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['tipTxt', 'text', { x: 40, y: 96, w: 640, h: 36, skin: 'soft', align: 'center' }],
      ['runes', 'list', { x: 50, y: 150, w: 620, h: 144, ...rewardRow, gap: 60 }],
      ['well', 'shape', { x: 90, y: 310, right: 90, h: 164, skin: 'well' }],
      ['name', 'text', { x: 130, y: 322, w: 460, h: 34, skin: 'heading' }],
      ['desc', 'PageGod/RuneText', { x: 130, y: 362 }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },

  GoldExchange: {
    size: [720, 620],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['tip', 'text', { x: 40, y: 96, w: 640, h: 40, skin: 'soft', align: 'center' }],
      ['offers', 'list', { x: 36, y: 146, w: 648, h: 440, item: 'PageGod/GoldOffer', gap: 10 }],
    ],
  },
  GoldOffer: {
    size: [648, 136],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['item', 'CommonCom/ItemIconCom', { x: 16, center: 'y' }],
      ['gold', 'text', { x: 144, y: 24, w: 280, h: 44, skin: 'title' }],
      ['left', 'text', { x: 144, y: 74, w: 280, h: 32, skin: 'soft' }],
      ['price', 'CommonCom/IconItem3', { x: 500, y: 12, w: 130 }],
      ['buy', 'AppPreload/Button', { right: 16, y: 58, w: 190, h: 62 }],
    ],
  },
} as const satisfies Components;
