/*
 * Builds the package of the hero screens from two sources. Six groups of components come from the
 * files under god and are spread in first; the collection, fate and troop pages and several
 * dialogs are written out here after them. All end up as keys of one object, so they share one set
 * of names and can refer to each other as 'PageGod/...'. One component, attrItem, is read from
 * PageDragon while this module loads, so PageDragon has to be defined by then and must not itself
 * need PageGod during loading.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import './PageGodGear';
import './Z_effec_pkg';
import { detailPage } from './god/detailPage';
import { divineFire } from './god/divineFire';
import { gearTabs } from './god/gearTabs';
import { growthDialogs } from './god/growthDialogs';
import { infoPanels } from './god/infoPanels';
import { recycling } from './god/recycling';
import { PageDragon } from './PageDragon';
import { alike, titled, vista } from './parts';
import { itemRow, redPoint, spot, unseen } from './places';

/** Over two icons of a hero: as it was, and as it is now. */
const risen = [
  ['layer_back', 'component', spot(360, 200)],
  ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
  ['layer_front', 'component', spot(360, 200)],
  ['arrow', 'shape', { center: 'x', y: 330, w: 44, h: 44, skin: 'arrow' }],
] as const;

/**
 * Keys share one object: a component written below replaces one of the same name from a spread
 * group, and a later group replaces an earlier one, without an error at run time. In FateGroup the
 * flashes are laid over the icons by numbers. The list is 610 wide with five columns and gaps of
 * 20, so a cell is 106 and the first has its middle at 37 + 53 = 90; effect0 is 160 wide at x 10,
 * which is 90 too. The steps, 126 across and 120 down, are the cell plus its gaps of 20 and 14, so
 * a change there must move the flashes.
 */
export const PageGod = definePackage('PageGod', 'mk8oiova', {
  ...detailPage,
  ...gearTabs,
  ...growthDialogs,
  ...infoPanels,
  ...recycling,
  ...divineFire,

  /** A button with a red point, whose style pages 1 and 2 are live and 3 is not. */
  StyleButton: {
    kind: 'button',
    size: [236, 64],
    children: [...titled('bg', 'title'), ['n6', 'text', { fill: true, skin: 'buttonText', align: 'center' }], ['redPoint', 'shape', redPoint]],
    controllers: [
      ['c1', 'gold', 'gold2', 'blue', 'disabled'],
      ['type', 'short', 'long'],
    ],
    gears: [
      { on: 'c1', page: 2, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'c1', page: 3, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
  ArmAttrItem: {
    size: [326, 34],
    children: [
      ['icon', 'loader', { x: 4, y: 2, w: 30, h: 30, skin: 'bare' }],
      ['content1', 'rich', { x: 40, y: 0, w: 150, h: 34, size: 18 }],
      ['line', 'shape', { x: 0, y: 33, right: 0, h: 1, skin: 'line' }],
      ['content2', 'rich', { right: 8, y: 0, w: 130, h: 34, size: 18, align: 'right' }],
    ],
  },

  // Collections

  GodCards: {
    size: [720, 1280],
    opaque: false,
    children: [
      vista('heroes', 100),
      ['ground', 'shape', { x: 12, y: 242, right: 12, bottom: 192, skin: 'well', touchable: false }],
      ['tabUI', 'CommonCom/TabUICom', { x: 14, y: 104, right: 14 }],
      ['topList', 'component', spot(0, 0)],
      ['line', 'shape', { x: 16, y: 176, right: 16, h: 2, skin: 'line' }],
      ['numClick', 'component', { x: 16, y: 186, w: 220, h: 50, group: 'NumGr' }],
      ['numBg', 'shape', { x: 16, y: 190, w: 210, h: 42, skin: 'toast', touchable: false, group: 'NumGr' }],
      ['numPlus', 'shape', { x: 190, y: 198, w: 26, h: 26, skin: 'plus', touchable: false, group: 'NumGr' }],
      ['numTxt', 'text', { x: 24, y: 190, w: 160, h: 42, align: 'center', touchable: false, group: 'NumGr' }],
      ['icon', 'loader', { x: 290, y: 186, w: 50, h: 50, skin: 'crown' }],
      ['godCardsList', 'list', { x: 24, y: 250, right: 24, bottom: 196, item: 'PageGod/GodCardCell', columns: 6, gap: [7, 36], virtual: true }],
      ['sortCom', 'PageGod/sortCom', { right: 16, y: 186 }],
      ['NumGr', 'group', { x: 0, y: 0 }],
      ['activitynum', 'rich', { x: 24, y: 190, w: 240, h: 42 }],
      ['pantheon', 'AppPreload/Button', { x: 230, bottom: 128, w: 260, h: 58, skin: 'buttonBlue' }],
      ['iconTxt', 'text', { x: 346, y: 190, w: 160, h: 42, size: 18 }],
      ['empty', 'text', { x: 100, y: 600, w: 520, skin: 'soft', align: 'center', wrap: true }],
    ],
    controllers: [['c1', 'own', 'book']],
    gears: [
      { on: 'c1', page: 1, child: ['NumGr', 'sortCom'], set: { visible: false } },
      { on: 'c1', page: 0, child: 'activitynum', set: { visible: false } },
    ],
  },
  GodCardCell: {
    size: [106, 106],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['lock', 'shape', { right: 4, y: 30, w: 28, h: 28, skin: 'lock', visible: false }],
      ['fightsGround', 'shape', { x: 3, y: 31, w: 32, h: 32, skin: 'iconShade', visible: false, group: 'fights' }],
      ['fightsSign', 'shape', { x: 5, y: 33, w: 28, h: 28, skin: 'swordsGold', visible: false, group: 'fights' }],
      ['fights', 'group'],
    ],
  },
  sortCom: {
    size: [180, 50],
    opaque: false,
    children: [
      ['selectClick', 'component', { fill: true, group: 'SelectGr' }],
      ['selectBg', 'shape', { fill: true, skin: 'buttonBlue', touchable: false, group: 'SelectGr' }],
      ['selectArrow', 'shape', { right: 12, y: 14, w: 22, h: 22, skin: 'arrowDown', touchable: false, pivot: [0.5, 0.5], group: 'SelectGr' }],
      ['selectTxt', 'text', { x: 10, y: 0, w: 130, h: 50, skin: 'buttonText', align: 'center', touchable: false, group: 'SelectGr' }],
      ['sortSelectCom', 'PageGod/sortSelectCom', { x: -20, y: 54, visible: false }],
      ['SelectGr', 'group', { x: 0, y: 0 }],
    ],
    controllers: [['c1', 'closed', 'open']],
    gears: [{ on: 'c1', page: 1, child: 'sortSelectCom', set: { visible: true } }],
  },
  sortSelectCom: {
    size: [200, 200],
    opaque: false,
    children: [
      ['bgOnClick', 'component', { x: -720, y: -300, w: 1000, h: 1600, skin: 'bare' }],
      ['Bg', 'shape', { fill: true, skin: 'panel' }],
      ['n19', 'component', spot(0, 0)],
      ['selectList', 'list', { x: 12, y: 12, right: 12, bottom: 12, item: 'PageGod/selectSortItem', gap: 4 }],
    ],
  },
  selectSortItem: {
    size: [176, 54],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { fill: true, align: 'center' }],
    ],
    controllers: [['c1', '0', '1']],
    gears: [{ on: 'c1', page: 1, child: 'bg', set: { skin: 'rowOwn' } }],
  },
  GodFate: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['fates', 'list', { x: 18, y: 110, right: 18, bottom: 180, item: 'PageGod/FateGroup', gap: 14, virtual: true }],
      ['tipIcon', 'shape', { x: 24, bottom: 134, w: 28, h: 28, skin: 'tip' }],
      ['tip1', 'text', { x: 60, bottom: 130, w: 630, h: 36, skin: 'soft' }],
      ['tips', 'component', spot(0, 0)],
    ],
  },
  /** As high as its banner, or as all that it holds. */
  FateGroup: {
    size: [684, 150],
    children: [
      ['bg1', 'shape', { fill: true, skin: 'row' }],
      ['bg0', 'loader', { x: 0, y: 0, w: 684, h: 150, fit: 'cover', skin: 'plate', touchable: true }],
      ['gods', 'list', { x: 37, y: 164, w: 610, h: 106, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 14] }],
      ['attrs', 'list', { x: 16, y: 284, w: 652, h: 100, item: 'PageGod/fateItem_1', gap: 6 }],
      ...alike('PageGod/FateFlash', ['effect0', 'effect1', 'effect2', 'effect3', 'effect4'], { x: 10, y: 137, touchable: false }, [126, 0]),
      ...alike('PageGod/FateFlash', ['effect5', 'effect6', 'effect7', 'effect8', 'effect9'], { x: 10, y: 257, touchable: false }, [126, 0]),
      ['redpoint', 'shape', redPoint],
    ],
  },
  FateFlash: {
    size: [160, 160],
    opaque: false,
    children: [['light', 'shape', { fill: true, skin: 'glow', pivot: [0.5, 0.5] }]],
    transitions: [['t0', { steps: [{ child: 'light', scale: [0.6, 1.4], alpha: [1, 0.2], ms: 300 }] }]],
  },
  fateItem_1: {
    size: [652, 100],
    children: [
      ['ItemBg', 'shape', { fill: true, skin: 'label' }],
      ...alike('shape', ['n14', 'n15'], unseen),
      ['acted', 'shape', { right: 64, y: 28, w: 44, h: 44, skin: 'tick' }],
      ['rewards', 'list', { x: 284, y: 3, w: 224, h: 106, scale: 0.9, ...itemRow, flow: 'grid', columns: 2, align: 'right' }],
      ['collectTxt', 'rich', { x: 16, y: 8, w: 266, h: 32 }],
      ['attrTxt', 'rich', { x: 16, y: 42, w: 266, size: 18, wrap: true }],
      ['actBtn', 'PageGod/StyleButton', { right: 12, y: 22, w: 144, h: 56 }],
    ],
    controllers: [['c1', 'open', 'activated']],
    gears: [
      { on: 'c1', page: 0, child: 'acted', set: { visible: false } },
      { on: 'c1', page: 1, child: 'actBtn', set: { visible: false } },
    ],
  },
  GodEditor: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['troops', 'list', { x: 18, y: 110, right: 18, bottom: 180, item: 'PageGod/troop', gap: 10, virtual: true }],
      ['tip', 'text', { x: 60, bottom: 130, w: 630, h: 36, skin: 'soft' }],
      ['icon', 'shape', { x: 24, bottom: 134, w: 28, h: 28, skin: 'tip' }],
      ['tips', 'component', spot(0, 0)],
    ],
  },
  troop: {
    size: [684, 240],
    children: [
      ['bg', 'loader', { fill: true, skin: 'row' }],
      ['name', 'text', { x: 16, y: 10, w: 240, h: 36, skin: 'name' }],
      ['n8', 'shape', { x: 10, y: 50, right: 10, h: 1, skin: 'line' }],
      ['power', 'component', spot(0, 0)],
      ['powerInfo', 'PageGod/TroopPower', { x: 300, y: 8 }],
      ['gods', 'list', { x: 16, y: 60, right: 16, h: 110, ...itemRow, gap: 16 }],
      ['changeName', 'button', { x: 260, bottom: 12, w: 170, h: 48, skin: 'buttonBlue' }],
      ['top', 'button', { right: 16, bottom: 12, w: 170, h: 48 }],
      ['delete', 'button', { x: 16, bottom: 12, w: 170, h: 48, skin: 'buttonRed' }],
    ],
  },
  TroopPower: {
    size: [300, 40],
    children: [
      ['icon', 'shape', { x: 0, y: 4, w: 32, h: 32, skin: 'swords' }],
      ['power', 'text', { x: 40, y: 0, w: 250, h: 40, skin: 'heading' }],
    ],
  },

  // Dialogs

  LevelSkillIcon: {
    size: [106, 106],
    children: [
      ['bg', 'shape', { fill: true, skin: 'slot' }],
      ['icon', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['lvldi', 'shape', { right: 2, bottom: 2, w: 40, h: 26, skin: 'badge' }],
      ['level', 'text', { right: 2, bottom: 2, w: 40, h: 26, size: 16, align: 'center' }],
    ],
  },
  attrItem: PageDragon.components.UpStarAttrItem,
  GetSkillTipDlg: {
    size: [720, 620],
    opaque: false,
    children: [
      ['n0', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
      ['n1', 'PageGod/skillItem', { center: 'x', y: 290 }],
    ],
  },
  skillItem: {
    size: [130, 150],
    children: [
      ['skillIcon', 'PageGod/SkillCell', { center: 'x', y: 0 }],
      ['skillName', 'text', { x: -10, y: 112, w: 150, h: 32, size: 18, align: 'center' }],
    ],
  },
  AttrTextItem: { size: [295, 32], children: [['attrTxt', 'rich', { fill: true, size: 18 }]] },
  GodFireSuccessDlg: {
    size: [720, 760],
    opaque: false,
    children: [
      ['back', 'shape', { x: 40, y: 240, right: 40, h: 440, skin: 'panel' }],
      ...risen,
      ['godIcon_0', 'CommonCom/ItemIconCom', { x: 160, y: 290 }],
      ['godIcon_1', 'CommonCom/ItemIconCom', { x: 454, y: 290 }],
      ['attrList', 'list', { x: 60, y: 470, w: 600, h: 150, item: 'PageGod/attrItem', gap: 6 }],
      ['note', 'text', { x: 60, y: 626, w: 600, h: 46, wrap: true, align: 'center' }],
      ['lastRarity', 'CommonCom/GodRarity', { x: 180, y: 424 }],
      ['curRarity', 'CommonCom/GodRarity', { x: 474, y: 424 }],
      ['tip', 'text', { x: 60, bottom: 20, w: 600, h: 34, skin: 'soft', align: 'center' }],
    ],
  },
  /** A line that tells a gained attribute. */
  AttriItem: {
    size: [300, 40],
    opaque: false,
    children: [
      ['attriBg', 'shape', { fill: true, skin: 'label' }],
      ['attriTxt', 'rich', { fill: true, size: 22, color: '#8cff8c', align: 'center' }],
    ],
  },
});

/**
 * Merges into the same Packages interface as the other package files. It is a matter of types
 * alone; the layouts, those of the spread groups included, are built when this module is loaded.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * As typeof takes the type of the finished constant, the components spread in from the god
     * files count as well as those written above. A key removed from or renamed in one of those
     * files therefore changes this type too, though no line here is touched.
     */
    PageGod: typeof PageGod;
  }
}
