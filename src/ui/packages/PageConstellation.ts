/*
 * Builds a round sky of signs and the dialogs that open for a sign. The dial is computed, not
 * drawn by hand: helpers turn an angle and a radius into a place, and the layers of stars, table
 * pieces and signs are generated from them around one shared hub above the screen. Since the three
 * layers hang from the same point, each can turn about it without drifting from the others. The
 * dialogs are plain layouts; the locked and the upgrade dialog start from the same list of
 * children, so an edit there changes both.
 */
import { type ChildSource, definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame, oneButton, redPoint, rightButton, spot, unseen } from './places';

/** The dial hangs from a point above the screen. */
const hub = { x: 360, y: -340 } as const;
/**
 * Makes x and y name the middle of a child instead of its corner, and makes it turn about that
 * middle. The points from onDial are meant as middles, so a sign or table piece without this would
 * sit off its ray. Example: 10 degrees at radius 1200 gives x 208, y 1182 and a rotation of -10;
 * with the hub at 360, -340 the middle lands at 568, 842 on the screen. The negative rotation
 * tilts the top of the child back towards the hub.
 */
const hanging = { pivot: [0.5, 0.5], anchored: true } as const;

/** A place on the dial, by degrees to the right of straight down. */
const onDial = (degrees: number, radius: number) => ({
  x: Math.round(radius * Math.sin((degrees * Math.PI) / 180)),
  y: Math.round(radius * Math.cos((degrees * Math.PI) / 180)),
  rotation: -degrees,
});
/**
 * Calls child with 0 up to count - 1, so generated names count from zero: 36 table pieces are bg0
 * to bg35. The number also decides the place, so a changed count adds or drops children at the end
 * and leaves the others where they were. For stars the place comes from fixed fractions, not from
 * chance, and the sky is the same on each start: xing1_1, with shift 0, gets 0.618 * 130 - 65 =
 * 15.34 degrees and a radius of 480 + 0.377 * 1050, about 876. The layer below is 1 by 1 because
 * it serves as an origin, with its children far outside it.
 */
const many = (count: number, child: (i: number) => ChildSource) => Array.from({ length: count }, (_, i) => child(i));
const layer = (children: readonly ChildSource[]) => ({ size: [1, 1], opaque: false, children }) as const;
/** Strews stars evenly, and without a pattern that the eye would find. */
const star = (name: string, size: number, shift: number) => (i: number) =>
  [`${name}${i}`, 'loader', { ...onDial(((i * 0.618 + shift) % 1) * 130 - 65, 480 + ((i * 0.377 + shift) % 1) * 1050), w: size, h: size }] as const;

/** What the dialogs of a locked and of an unlocked sign have in common. */
const signSheet = [
  ['bgCom', 'AppPreload/DialogDiCom', frame],
  ['bg', 'loader', { x: 30, y: 96, w: 660, h: 310, fit: 'cover' }],
  ['icon', 'loader', { center: 'x', y: 110, w: 240, h: 240 }],
  ['tipsIcon', 'shape', { x: 44, y: 742, w: 30, h: 30, skin: 'tip' }],
  ['attrs', 'list', { x: 50, y: 464, w: 620, h: 90, item: 'PageConstellation/AttributeItem', columns: 2, gap: [10, 6] }],
  ['skill', 'CommonCom/SkillIconCom', { x: 50, y: 606 }],
  ['item', 'CommonCom/IconItem3', { x: 290, bottom: 112 }],
  ['button', 'AppPreload/Button', oneButton],
  ['lvTitle', 'text', { x: 260, y: 352, w: 200, h: 46, skin: 'title', align: 'center' }],
  ['attrTitle', 'text', { x: 50, y: 420, w: 300, h: 34, skin: 'heading' }],
  ['skillTitle', 'text', { x: 50, y: 562, w: 300, h: 34, skin: 'heading' }],
  ['unlockDesc', 'rich', { x: 176, y: 606, w: 490, h: 106, valign: 'middle', wrap: true }],
  // Effects stand 130 to the right and 820 below, and this place counts twice.
  ['effNode', 'component', spot(115, -295)],
  ['tips', 'rich', { x: 84, y: 744, w: 590, skin: 'soft', size: 20, wrap: true }],
] as const;

/**
 * The 36 table pieces stand 10 degrees apart and close the circle; at radius 970 and 920 high they
 * reach from 510 to 1430, where 10 degrees are about 250 wide, their own width. The 15 signs cover
 * -70 to 70 degrees, with item_7 straight down. Odd ones lie at 765, even ones at 1200, so
 * neighbours on the inner circle are 20 degrees or some 266 apart and signs 230 wide do not touch.
 * In the sign dialogs effNode is worked out backwards: 2 * 115 + 130 = 360 and 2 * -295 + 820 =
 * 230, the middle of the icon.
 */
export const PageConstellation = definePackage('PageConstellation', '8fw5pvpw', {
  ConstellationPage: { size: [720, 1280], opaque: false, children: [['sphere', 'PageConstellation/Sphere', { fill: true }]] },
  /** The dial with the signs. */
  Sphere: {
    size: [720, 1280],
    children: [
      ['bgList', 'list', { x: 0, y: 0, w: 720, bottom: 0, item: 'PageConstellation/Bg', flow: 'right', touchable: false }],
      ['light', 'loader', { x: 0, y: 92, w: 720, h: 720 }],
      ['stars', 'PageConstellation/StarPanel', { ...hub, touchable: false }],
      ['table', 'PageConstellation/RotaryTable', { ...hub, touchable: false }],
      ['top', 'loader', { x: 0, y: 80, w: 720, h: 130 }],
      ['effect', 'component', spot(0, 0)],
      ['scroll', 'PageConstellation/SignRing', hub],
    ],
  },
  Bg: { size: [720, 1280], children: [['n0', 'loader', { x: 0, y: -80, w: 720, h: 1760, fit: 'stretch' }]] },
  StarPanel: layer([...many(46, star('xing1_', 14, 0)), ...many(27, star('xing2_', 30, 0.31))]),
  /** Turns below the signs. */
  RotaryTable: layer(many(36, i => [`bg${i}`, 'loader', { ...onDial(10 * i, 970), w: 250, h: 920, ...hanging }])),
  /** The signs take turns between two circles. */
  SignRing: layer(many(15, i => [`item_${i}`, 'PageConstellation/ConstellationItem', { ...onDial(10 * (i - 7), i % 2 ? 765 : 1200), ...hanging }])),
  ConstellationItem: {
    size: [230, 392],
    opaque: false,
    children: [
      ['bg', 'loader', { x: 0, y: 0, w: 230, h: 230 }],
      ['icon', 'loader', { x: 25, y: 25, w: 180, h: 180 }],
      ['god', 'CommonCom/ItemIconCom', { x: 67, y: 255, scale: 0.9, visible: false }],
      ['item', 'CommonCom/IconItem3', { x: 56, y: 276 }],
      ['title', 'text', { x: 0, y: 224, w: 230, h: 54, skin: 'name', align: 'center', wrap: true }],
      ['rp', 'shape', { ...redPoint, right: 30, y: 26 }],
    ],
  },

  // Dialogs

  ConstellationLockDlg: { size: [720, 980], children: signSheet },
  ConstellationUpLvDlg: {
    size: [720, 980],
    children: [
      ...signSheet,
      ['breakTitle', 'text', { x: 50, y: 200, w: 170, h: 36, skin: 'name', align: 'center' }],
      ['breakCaption', 'text', { x: 70, y: 238, w: 70, h: 44, skin: 'heading', align: 'right' }],
      ['breakCount', 'text', { x: 144, y: 238, w: 60, h: 44, skin: 'heading' }],
      ['contract', 'PageConstellation/ContractGod', { x: 505, y: 160 }],
      ['contractNode', 'component', spot(229, -61)],
      ['upLvTitle', 'text', { x: 100, bottom: 112, w: 176, h: 40, skin: 'soft', align: 'right' }],
      ['breakNote', 'text', { x: 40, bottom: 112, w: 640, h: 40, skin: 'gold', align: 'center' }],
      ['reset', 'button', { x: 44, y: 108, w: 56, h: 56, skin: 'refresh', visible: false }],
    ],
  },
  /** A sign's skill, now and after the next break. */
  SkillTip: {
    size: [720, 420],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['icon', 'CommonCom/SkillIconCom', { x: 56, y: 36 }],
      ['name', 'text', { x: 182, y: 44, w: 440, h: 44, skin: 'heading' }],
      ['kind', 'rich', { x: 182, y: 94, w: 440, h: 34 }],
      ['close', 'button', { right: 26, y: 14, w: 56, h: 56, skin: 'close', text: '×' }],
      ['line', 'shape', { x: 56, y: 160, right: 56, h: 2, skin: 'line' }],
      ['current', 'rich', { x: 60, y: 184, w: 600, wrap: true }],
      ['next', 'rich', { x: 60, y: 270, w: 600, wrap: true }],
    ],
  },
  AttributeItem: {
    size: [305, 38],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 6, y: 4, w: 30, h: 30 }],
      ['text', 'rich', { x: 44, y: 0, right: 8, h: 38 }],
    ],
  },
  ConstellationBreakDlg: {
    size: [720, 560],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['titleBg2', 'shape', { x: 40, y: 100, right: 40, h: 270, skin: 'well' }],
      ['attrList', 'list', { x: 50, y: 126, w: 620, h: 60, item: 'PageConstellation/BreachGodAttrItem', gap: 8 }],
      ['skillIcon', 'CommonCom/SkillIconCom', { x: 150, y: 220 }],
      ['item', 'CommonCom/IconItem3', { x: 296, bottom: 122 }],
      ['breachBtn', 'AppPreload/Button', oneButton],
      ['skillTxt', 'text', { x: 280, y: 228, w: 380, h: 40, skin: 'good' }],
      ['skillName', 'text', { x: 280, y: 274, w: 380, h: 40, skin: 'name' }],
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
      ['n0', 'shape', { x: 10, y: 130, right: 10, bottom: 60, skin: 'panel' }],
      ['n1', 'shape', { x: 40, y: 300, right: 40, h: 2, skin: 'goldLine' }],
      ['n2', 'shape', { x: 40, y: 600, right: 40, h: 2, skin: 'goldLine' }],
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
      ['n6', 'text', unseen],
      ['n7', 'text', unseen],
      ['n8', 'loader', { center: 'x', y: 320, w: 160, h: 160, skin: 'glow' }],
      ['arrow', 'shape', { center: 'x', y: 520, w: 36, h: 36, skin: 'arrow' }],
      ['skillIcon', 'CommonCom/SkillIconCom', { center: 'x', y: 346 }],
      ['skills', 'list', { ...unseen, item: 'PageConstellation/skillItem' }],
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
      ['itemList', 'list', { x: 60, y: 190, w: 600, bottom: 240, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16, align: 'center' }],
      ['labelDesc', 'rich', { x: 50, y: 100, w: 620, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['reset', 'PageConstellation/resetButton', { center: 'x', bottom: 36 }],
    ],
  },
  resetButton: {
    kind: 'button',
    size: [236, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['icon', 'loader', { x: 16, y: 14, w: 38, h: 38 }],
      ['title', 'text', { x: 56, y: 0, right: 10, h: 66, skin: 'buttonText', align: 'center' }],
    ],
  },
  ContractGod: {
    size: [160, 200],
    children: [
      ['bg', 'loader', { x: -10, y: -10, w: 180, h: 180 }],
      ['god', 'CommonCom/ItemIconCom', { x: 27, y: 27 }],
      ['name', 'text', { x: 0, y: 166, w: 160, h: 32, skin: 'name', align: 'center' }],
      ['rp', 'shape', { ...redPoint, right: 18, y: 18 }],
    ],
  },
});

/**
 * Adds this package to the kit's list of package types. It counts as an addition to that module
 * because this file has imports and exports of its own; in a plain script the same words would
 * declare a new module.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Component keys are case-sensitive, and this package mixes both styles: skillItem and
     * resetButton begin in lower case, ContractGod and AttributeItem do not. The strings that name
     * them, such as "PageConstellation/skillItem", have to match to the letter.
     */
    PageConstellation: typeof PageConstellation;
  }
}
