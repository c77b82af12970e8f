import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame, oneButton, rightButton, spot } from './places';

export const PageConstellation = definePackage('PageConstellation', '8fw5pvpw', {
  ConstellationPage: { size: [720, 1280], opaque: false, children: [['sphere', 'PageConstellation/Sphere', { x: 0, y: 0 }]] },
  /** The dial with the signs. */
  Sphere: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bgList', 'list', { x: 0, y: 0, w: 720, h: 1280, item: 'PageConstellation/Bg', touchable: false }],
      ['top', 'loader', { center: 'x', y: 92, w: 720, h: 200, skin: 'bare' }],
      ['light', 'loader', { center: 'x', y: 330, w: 600, h: 600, skin: 'glow' }],
      ['stars', 'component', { x: 0, y: 92, w: 720, h: 600, touchable: false }],
      ['table', 'PageConstellation/RotaryTable', { center: 'x', y: 420 }],
      ['scroll', 'PageConstellation/SignRing', { center: 'x', y: 420 }],
      ['effect', 'component', spot(360, 720)],
    ],
  },
  Bg: { size: [720, 1280], children: [['n0', 'loader', { fill: true, fit: 'cover', skin: 'page' }]] },
  /** Turns below the signs. */
  RotaryTable: { size: [640, 640], opaque: false, children: [['bg0', 'loader', { fill: true, skin: 'ring' }]] },
  /** The signs stand on a circle around its centre. */
  SignRing: { size: [640, 640], opaque: false, children: [['centre', 'component', spot(320, 320)]] },
  ConstellationItem: {
    size: [150, 170],
    children: [
      ['bg', 'loader', { x: 5, y: 0, w: 140, h: 140, skin: 'portrait' }],
      ['icon', 'loader', { x: 25, y: 20, w: 100, h: 100 }],
      ['god', 'CommonCom/ItemIconCom', { x: 40, y: 30, scale: 0.66, visible: false }],
      ['item', 'CommonCom/ItemIconCom', { x: 40, y: 30, scale: 0.66, visible: false }],
      ['title', 'text', { x: 0, y: 140, w: 150, h: 30, skin: 'iconName', align: 'center' }],
      ['rp', 'shape', { right: 10, y: 6, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  // Dialogs

  ConstellationLockDlg: {
    size: [720, 980],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['bg', 'shape', { x: 30, y: 96, right: 30, bottom: 180, skin: 'well' }],
      ['icon', 'loader', { center: 'x', y: 110, w: 130, h: 130, skin: 'portrait' }],
      ['tipsIcon', 'shape', { x: 56, bottom: 130, w: 30, h: 30, skin: 'tip' }],
      ['attrs', 'list', { x: 56, y: 330, w: 608, h: 130, item: 'PageConstellation/AttributeItem', columns: 2, gap: [8, 6] }],
      ['skill', 'CommonCom/SkillIconCom', { x: 56, y: 520 }],
      ['item', 'CommonCom/ItemIconCom', { x: 60, y: 660 }],
      ['button', 'AppPreload/Button', oneButton],
      ['lvTitle', 'text', { x: 60, y: 246, w: 600, h: 36, skin: 'title', align: 'center' }],
      ['attrTitle', 'text', { x: 56, y: 288, w: 300, h: 34, skin: 'heading' }],
      ['skillTitle', 'text', { x: 56, y: 476, w: 300, h: 34, skin: 'heading' }],
      ['unlockDesc', 'rich', { x: 186, y: 660, w: 470, h: 106, valign: 'middle', wrap: true }],
      ['effNode', 'component', spot(360, 175)],
      ['tips', 'rich', { x: 94, bottom: 126, w: 570, h: 38, skin: 'soft' }],
    ],
  },
  AttributeItem: {
    size: [300, 38],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 6, y: 4, w: 30, h: 30 }],
      ['name', 'text', { x: 42, y: 0, w: 140, h: 38, skin: 'soft' }],
      ['num', 'text', { right: 12, y: 0, w: 110, h: 38, align: 'right' }],
    ],
  },
  ConstellationBreakDlg: {
    size: [720, 760],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['titleBg2', 'shape', { x: 40, y: 96, right: 40, h: 2, skin: 'line' }],
      ['attrList', 'list', { x: 50, y: 116, w: 620, h: 150, item: 'PageConstellation/BreachGodAttrItem', gap: 8 }],
      ['skillIcon', 'CommonCom/SkillIconCom', { x: 60, y: 330 }],
      ['item', 'CommonCom/ItemIconCom', { center: 'x', y: 500 }],
      ['breachBtn', 'AppPreload/Button', oneButton],
      ['skillTxt', 'rich', { x: 186, y: 372, w: 470, h: 90, wrap: true }],
      ['skillName', 'text', { x: 186, y: 330, w: 470, h: 36, skin: 'name' }],
    ],
    controllers: [['c1', 'plain', 'skill']],
    gears: [{ on: 'c1', page: 0, child: ['skillIcon', 'skillTxt', 'skillName'], set: { visible: false } }],
  },
  BreachGodAttrItem: {
    size: [620, 44],
    children: [
      ['arrow', 'shape', { x: 420, y: 8, w: 28, h: 28, skin: 'arrow' }],
      ['icon', 'loader', { x: 10, y: 6, w: 32, h: 32 }],
      ['name', 'text', { x: 50, y: 0, w: 200, h: 44, skin: 'soft' }],
      ['num', 'text', { x: 260, y: 0, w: 140, h: 44, align: 'right' }],
      ['numPlus', 'text', { x: 470, y: 0, w: 140, h: 44, skin: 'good' }],
    ],
  },
  /** A skill that is new or has risen. */
  ConstellationSkillDlg: {
    size: [720, 760],
    opaque: false,
    children: [
      ['n0', 'shape', { x: 0, y: 130, right: 0, bottom: 60, skin: 'panel' }],
      ['n1', 'shape', { x: 40, y: 300, right: 40, h: 2, skin: 'goldLine' }],
      ['n2', 'shape', { x: 40, y: 600, right: 40, h: 2, skin: 'goldLine' }],
      ['kuang', 'loader', { x: 100, y: 70, w: 520, h: 120, skin: 'plate' }],
      ['n6', 'text', { x: 100, y: 82, w: 520, h: 90, skin: 'big', align: 'center' }],
      ['n7', 'text', { x: 60, y: 206, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['n8', 'loader', { center: 'x', y: 320, w: 160, h: 160, skin: 'glow' }],
      ['arrow', 'shape', { center: 'x', y: 520, w: 36, h: 36, skin: 'arrow' }],
      ['skillIcon', 'CommonCom/SkillIconCom', { center: 'x', y: 346 }],
      ['skills', 'list', { x: 60, y: 320, w: 600, h: 150, item: 'PageConstellation/skillItem', flow: 'right', gap: 20, align: 'center' }],
      ['closeTip', 'text', { x: 60, bottom: 20, w: 600, h: 34, skin: 'soft', align: 'center' }],
      ['skillName', 'text', { x: 60, y: 476, w: 600, h: 40, skin: 'name', align: 'center' }],
      ['lastLvl', 'text', { x: 150, y: 516, w: 180, h: 44, skin: 'number', align: 'right' }],
      ['curLvl', 'text', { x: 390, y: 516, w: 180, h: 44, skin: 'good' }],
      ['layer', 'component', spot(360, 400)],
    ],
    controllers: [['c1', 'new', 'risen']],
    gears: [{ on: 'c1', page: 0, child: ['arrow', 'lastLvl', 'curLvl'], set: { visible: false } }],
  },
  skillItem: {
    size: [120, 140],
    children: [
      ['skillIcon', 'CommonCom/SkillIconCom', { x: 7, y: 0 }],
      ['skillName', 'text', { x: 0, y: 110, w: 120, h: 30, skin: 'iconName', align: 'center' }],
    ],
  },
  /** Resets a sign and gives back what it took. */
  GodExtractPreview: {
    size: [720, 760],
    children: [
      ['n2', 'AppPreload/DialogDiCom', frame],
      ['n12', 'shape', { x: 40, y: 170, right: 40, bottom: 230, skin: 'well' }],
      ['btnExtract', 'AppPreload/Button', rightButton],
      ['n8', 'shape', { x: 60, bottom: 210, right: 60, h: 2, skin: 'line' }],
      ['itemList', 'list', { x: 60, y: 190, w: 600, h: 330, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16, align: 'center' }],
      ['labelDesc', 'rich', { x: 50, y: 100, w: 620, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['reset', 'PageConstellation/resetButton', { x: 86, bottom: 36 }],
    ],
  },
  resetButton: {
    kind: 'button',
    size: [236, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'buttonBlue' }],
      ['icon', 'loader', { x: 16, y: 14, w: 38, h: 38 }],
      ['title', 'text', { x: 56, y: 0, right: 10, h: 66, skin: 'buttonText', align: 'center' }],
    ],
  },
  ContractGod: {
    size: [130, 150],
    children: [
      ['god', 'CommonCom/ItemIconCom', { x: 12, y: 4 }],
      ['name', 'text', { x: 0, y: 114, w: 130, h: 32, skin: 'iconName', align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageConstellation: typeof PageConstellation;
  }
}
