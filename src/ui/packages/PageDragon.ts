/*
 * Describes the dragon screens as plain layout data: cards, the page of one dragon with its
 * panels, and the dialogs. An entry gives a size and child tuples of name, kind and settings. A
 * kind such as 'PageDragon/SkillIcon' points by string to another entry, here or in a package that
 * the bare imports load, so a renamed entry needs its strings changed too. The constants hold
 * settings that entries spread and complete with a place of their own. Controllers list the states
 * of an entry, and gears change children by state.
 */
import { ResPath } from '../../core/resPath';
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, titled } from './parts';
import { frame, oneButton, redPoint, spot } from './places';

/**
 * One whole child tuple, so dialogs list it as it is, without the spread that `panel` needs. It
 * comes first, ahead of what lies over it. UpStarSuccessDlg does without it and has its own panel
 * shape.
 */
const dialogFrame = ['bgCom', 'AppPreload/DialogDiCom', frame] as const;
/**
 * Carries no y, so each user adds one. The margins are equal in a dialog 720 wide: 46 + 628 = 674,
 * which leaves 46. SkillPreDlg and FightDragonDlg also add `align` to get a centred heading.
 */
const heading = { x: 46, w: 628, h: 36, skin: 'heading' } as const;
/**
 * Gives both side distances and no width, so the text follows its parent: 640 in a panel of 700,
 * 660 in a dialog of 720. Users must add the vertical place, either `bottom` as in the panels and
 * AllAttrsDlg, or `y` as in GrowPreDlg and FightDragonDlg.
 */
const tips = { x: 30, right: 30, h: 50, skin: 'soft', size: 20, align: 'center', valign: 'middle', wrap: true } as const;
/**
 * For star1 and star2 of UpLevel, which add x. At x 250 star1 is centred in the panel (250 + 100 =
 * 350). On page 2 of c1 a gear moves it to x 100, and the two texts then have their centres at 200
 * and 500, each 150 from the arrow at 350. A new width here needs new x values in both texts and
 * in that gear.
 */
const stars = { y: 20, w: 200, h: 40, skin: 'starText', size: 32, align: 'center' } as const;
/**
 * Its two users differ in width, so they give the place and size. A Cost is 176 wide: the 370 of
 * UpLevel holds two (176 + 10 + 176 = 362), the 600 of SkillUpLvDlg three (548). In UpLevel the
 * list ends at 400, just left of upStarBtn at 410.
 */
const costs = { item: 'PageDragon/Cost', flow: 'right', gap: 10, align: 'center' } as const;
/**
 * The gap is tied to the number texts of SkillPreDlg. Three icons of 104 take 392 of the 620 wide
 * list, so the first starts at 50 + 114 = 164 with its centre at 216, as has num0 (186 + 30). The
 * texts step by 144, which is 104 + 40. They line up only with three icons in the list, and a new
 * gap or icon size needs a new step and start.
 */
const skills = { item: 'PageDragon/SkillIcon', flow: 'right', gap: 40, align: 'center' } as const;
/**
 * Holds three cards in a row: 3 × 162 + 2 × 30 = 546 of 640, while four would need 738. What
 * stands below depends on the height: in GrowPreDlg the list ends at 780 + 252 = 1032, and tipTxt
 * starts at 1038.
 */
const cards = { x: 40, w: 640, h: 252, item: 'PageDragon/DragonItem', flow: 'right', gap: 30, align: 'center' } as const;
/**
 * A pair is as wide as the list, so pairs stack. Users add y and h: 84 shows two rows (38 + 6 + 38
 * = 82), 190 shows four (170). Within a pair the second Attr starts at 320, its width of 310 plus
 * 10, the spacing that TrainSelDlg gets from a list of single Attr cells.
 */
const attrPairs = { x: 45, w: 630, item: 'PageDragon/AttrPair', gap: 6 } as const;
/**
 * Unlike `heading` it includes its y, and it is measured for a panel 700 wide, with 30 left on
 * both sides. It ends at 64, above the well that Skill starts at 80.
 */
const panelTitle = { x: 30, y: 24, w: 640, h: 40, skin: 'heading', align: 'center' } as const;
/**
 * Spread as the first children of UpLevel, Skill and Train. The tips take y 360 to 410 of the 420,
 * so a panel's own content belongs above them; the attrs list of Train ends at 354. The three
 * panels have the size of the `panels` component in DragonMain, which stands 8 above tabUI (86
 * against 14 + 64), so a change of size touches all four.
 */
const panel = [
  ['bg', 'shape', { fill: true, skin: 'panel' }],
  ['tips', 'text', { ...tips, bottom: 10 }],
] as const;
/**
 * The common left part of AttrNot, AttrHas and TrainAttr. It ends at 256 + 140 = 396, and
 * additions must start after that: the arrow of AttrHas at 420, `best` of TrainAttr at 640 - 16 -
 * 220 = 404. LevelAttrs lays an AttrHas and an AttrNot on the same spot in each row, and these
 * shared places keep icon, name and number aligned between them.
 */
const attrLine = [
  ['bg', 'shape', { fill: true, skin: 'label' }],
  ['icon', 'loader', { x: 12, y: 5, w: 30, h: 30 }],
  ['name', 'text', { x: 52, y: 0, w: 200, h: 40, skin: 'soft' }],
  ['num', 'text', { x: 256, y: 0, w: 140, h: 40, align: 'right' }],
] as const;

/**
 * Gears name pages by their index in the controller, so a state inserted in the middle shifts the
 * meaning of later numbers. In DragonItem, `type` hides mask, piece and process on pages 0 to 3;
 * on page 4 they stay, and the star text moves up to y 120, clear of the bar at 204. Page 0 of
 * `qualityCtrl` keeps the child's own url, getGodRarityBg(3), and pages 1 to 3 pass 4 to 6.
 * UpLevel works by exclusion: `max` is hidden on 0, 1, 2 and 4, so it shows on 3, and a page added
 * to c1 must be listed in these gears too.
 */
export const PageDragon = definePackage('PageDragon', 'hwwa4kdx', {
  /** An attribute as it was, and as it is now. */
  UpStarAttrItem: {
    size: [600, 46],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['arrow', 'shape', { x: 390, y: 9, w: 28, h: 28, skin: 'arrow' }],
      ['attrName', 'text', { x: 20, y: 0, w: 200, h: 46, skin: 'soft' }],
      ['lastValue', 'text', { x: 226, y: 0, w: 150, h: 46, align: 'right' }],
      ['curValue', 'text', { x: 440, y: 0, w: 150, h: 46, skin: 'good' }],
    ],
  },
  UpStarTips: {
    size: [300, 50],
    opaque: false,
    children: [
      ['arrow', 'shape', { x: 0, y: 9, w: 32, h: 32, skin: 'arrowUp' }],
      ['star', 'text', { x: 44, y: 0, w: 256, h: 50, skin: 'starText', size: 28 }],
    ],
  },

  // Parts

  DragonItem: {
    size: [162, 250],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['quality', 'loader', { x: 8, y: 8, w: 146, h: 146, url: ResPath.getGodRarityBg(3) }],
      ['icon', 'loader', { x: 16, y: 16, w: 130, h: 130 }],
      ['mask', 'shape', { x: 8, y: 8, w: 146, h: 146, skin: 'iconShade' }],
      ['lv', 'text', { x: 16, y: 12, w: 60, h: 28, skin: 'number' }],
      ['name', 'text', { x: 4, y: 160, w: 154, h: 36, skin: 'name', align: 'center' }],
      ['star', 'text', { x: 4, y: 202, w: 154, h: 32, skin: 'starText', size: 24, align: 'center' }],
      ['piece', 'PageDragon/Piece', { x: 6, y: 198 }],
      ['process', 'PageDragon/PieceBar', { x: 46, y: 204 }],
      ['chosen', 'shape', { fill: true, skin: 'selected', visible: false }],
      ['redPoint', 'shape', redPoint],
    ],
    controllers: [
      ['type', 'normal', '1', '2', 'selected', 'notOwned'],
      ['qualityCtrl', '0', '1', '2', '3'],
    ],
    gears: [
      { on: 'type', page: [0, 1, 2, 3], child: ['mask', 'piece', 'process'], set: { visible: false } },
      { on: 'type', page: 3, child: 'chosen', set: { visible: true } },
      { on: 'type', page: 4, child: 'star', set: { y: 120 } },
      ...[1, 2, 3].map(page => ({ on: 'qualityCtrl', page, child: 'quality', set: { url: ResPath.getGodRarityBg(3 + page) } })),
    ],
  },
  Piece: { size: [38, 38], children: [['piece', 'loader', { fill: true }]] },
  PieceBar: {
    size: [108, 26],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'shape', { fill: true, skin: 'barGreen' }],
      ['title', 'text', { fill: true, skin: 'number', size: 18, align: 'center' }],
    ],
  },
  SkillIcon: {
    size: [104, 104],
    children: [
      ['bg', 'shape', { fill: true, skin: 'slot' }],
      ['icon', 'loader', { x: 6, y: 6, right: 6, bottom: 6 }],
      ['lvldi', 'shape', { right: 0, bottom: 0, w: 36, h: 28, skin: 'plate' }],
      ['level', 'text', { right: 0, bottom: 0, w: 36, h: 28, size: 18, align: 'center' }],
      ['lock', 'shape', { center: 'both', w: 48, h: 48, skin: 'lock', visible: false }],
      ['redPoint', 'shape', redPoint],
    ],
  },
  Cost: {
    size: [176, 112],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 48, y: 0, scale: 0.75 }],
      ['num', 'rich', { x: 0, y: 82, w: 176, h: 30, size: 18, align: 'center' }],
    ],
  },
  ActionButton: {
    kind: 'button',
    size: [220, 62],
    children: [...titled('bg', 'title'), ['n6', 'text', { fill: true, skin: 'buttonText', size: 20, align: 'center' }], ['redPoint', 'shape', redPoint]],
    controllers: [['type', 'short', 'long']],
    gears: [
      { on: 'type', page: 0, child: 'n6', set: { visible: false } },
      { on: 'type', page: 1, child: 'title', set: { visible: false } },
    ],
  },
  Attr: {
    size: [310, 38],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 4, y: 5, w: 28, h: 28 }],
      ['value', 'rich', { x: 38, y: 7 }],
    ],
  },
  AttrPair: {
    size: [630, 38],
    children: alike('PageDragon/Attr', ['attr1', 'attr2'], { x: 0, y: 0 }, [320, 0]),
  },

  // The tab of the holy land

  DragonEnter: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bgList', 'list', { x: 0, y: 0, w: 720, bottom: 0, item: 'PageDragon/Bg', flow: 'right', touchable: false }],
      ['cards', 'PageDragon/Cards', { x: 0, y: 602, pivot: [0, 0.5], anchored: true }],
      ['preview', 'PageDragon/SideButton', { right: 16, y: 1040 }],
    ],
  },
  Bg: { size: [720, 1280], children: [['bg', 'loader', { x: 0, y: -80, w: 720, h: 1760, fit: 'stretch' }]] },
  Cards: {
    size: [720, 900],
    children: [
      ['bg1', 'loader', { fill: true }],
      ...alike('PageDragon/DragonItem', ['n0', 'n1', 'n2'], { x: 69, y: 40 }, [210, 0]),
      ...alike('PageDragon/DragonItem', ['n3', 'n4', 'n5'], { x: 69, y: 335 }, [210, 0]),
      ...alike('PageDragon/DragonItem', ['n6', 'n7'], { x: 174, y: 630 }, [210, 0]),
    ],
  },
  SideButton: {
    kind: 'button',
    size: [120, 104],
    children: [
      ['bg', 'shape', { center: 'x', y: 0, w: 72, h: 72, skin: 'round' }],
      ['icon', 'shape', { center: 'x', y: 16, w: 40, h: 40, skin: 'magnifier' }],
      ['title', 'text', { x: 0, y: 74, w: 120, h: 30, skin: 'iconName', align: 'center' }],
    ],
  },

  // The page of one dragon

  DragonMain: {
    size: [720, 1280],
    children: [
      // The dragon has a fixed place on the stage, so its rock doesn't grow with the page.
      ['bg', 'loader', { x: 0, y: 0, w: 720, h: 1280, fit: 'cover', endless: true }],
      ['modelNode', 'component', spot(0, 92)],
      ['plate', 'shape', { center: 'x', y: 106, w: 340, h: 56, skin: 'plate' }],
      ['name', 'text', { center: 'x', y: 106, w: 320, h: 56, skin: 'title', align: 'center' }],
      ['kind', 'rich', { center: 'x', y: 166, w: 420, h: 34, skin: 'name', align: 'center' }],
      ['power', 'CommonCom/PowerCom', { center: 'x', y: 206 }],
      ['leftArrow', 'button', { x: 14, y: 480, w: 64, h: 64, skin: 'arrowLeft' }],
      ['rightArrow', 'button', { right: 14, y: 480, w: 64, h: 64, skin: 'arrow' }],
      ['growPre', 'PageDragon/SideButton', { right: 8, y: 106 }],
      ['panels', 'component', { x: 10, bottom: 86, w: 700, h: 420 }],
      ['tabUI', 'CommonCom/TabUICom', { x: 10, right: 10, bottom: 14, h: 64 }],
      ['head', 'CommonCom/HeadContent', { x: 0, y: 0 }],
    ],
  },
  UpLevel: {
    size: [700, 420],
    children: [
      ...panel,
      ['lv1', 'text', { x: 30, y: 22, w: 90, h: 36, skin: 'heading' }],
      ['progress', 'PageDragon/ExpBar', { x: 126, y: 25 }],
      ['lv2', 'text', { right: 30, y: 22, w: 90, h: 36, skin: 'good', align: 'right' }],
      ['star1', 'text', { ...stars, x: 250 }],
      ['arrow', 'shape', { center: 'x', y: 24, w: 32, h: 32, skin: 'arrow' }],
      ['star2', 'text', { ...stars, x: 400 }],
      ['attr', 'PageDragon/LevelAttrs', { x: 30, y: 72 }],
      ['title', 'text', { x: 30, y: 170, w: 640, h: 36, skin: 'heading', align: 'center' }],
      ['upLvCosts', 'list', { x: 30, y: 186, w: 640, h: 176, item: 'PageDragon/Food', flow: 'right', gap: 24, align: 'center' }],
      ['starCosts', 'list', { x: 30, y: 226, w: 370, h: 116, ...costs }],
      ['upStarBtn', 'PageDragon/ActionButton', { x: 410, y: 240 }],
      ['max', 'text', { x: 30, y: 230, w: 640, h: 60, skin: 'title', align: 'center' }],
    ],
    controllers: [['c1', 'no', 'level', 'star', 'max', 'preview']],
    gears: [
      { on: 'c1', page: [0, 2, 3, 4], child: ['lv1', 'progress', 'lv2', 'upLvCosts'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'star1', set: { visible: false } },
      { on: 'c1', page: 2, child: 'star1', set: { x: 100 } },
      { on: 'c1', page: [0, 1, 3, 4], child: ['arrow', 'star2'], set: { visible: false } },
      { on: 'c1', page: [1, 3, 4], child: ['title', 'starCosts', 'upStarBtn'], set: { visible: false } },
      { on: 'c1', page: [0, 1, 2, 4], child: 'max', set: { visible: false } },
    ],
  },
  ExpBar: {
    size: [448, 30],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['fg', 'shape', { fill: true, skin: 'barGreen' }],
      ['process', 'text', { fill: true, skin: 'number', align: 'center' }],
    ],
  },
  LevelAttrs: {
    size: [640, 88],
    children: [
      ...alike('PageDragon/AttrHas', ['attr_has_1', 'attr_has_2'], { x: 0, y: 0 }, [0, 46]),
      ...alike('PageDragon/AttrNot', ['attr_not_1', 'attr_not_2'], { x: 0, y: 0 }, [0, 46]),
    ],
  },
  AttrNot: { size: [640, 40], children: attrLine },
  AttrHas: {
    size: [640, 40],
    children: [...attrLine, ['arrow', 'shape', { x: 420, y: 7, w: 26, h: 26, skin: 'arrow' }], ['num2', 'text', { x: 470, y: 0, w: 150, h: 40, skin: 'good' }]],
  },
  Food: {
    size: [180, 172],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 44, y: 4, scale: 0.86 }],
      ['item_num', 'text', { x: 40, y: 66, w: 88, h: 26, skin: 'number', align: 'right' }],
      ['button', 'PageDragon/ActionButton', { x: 10, y: 106, w: 160, h: 60 }],
    ],
  },
  Skill: {
    size: [700, 420],
    children: [
      ...panel,
      ['title', 'text', panelTitle],
      ['well', 'shape', { x: 30, y: 80, right: 30, h: 250, skin: 'well' }],
      ['skills', 'list', { x: 40, y: 150, w: 620, h: 110, ...skills }],
    ],
  },
  Train: {
    size: [700, 420],
    children: [
      ...panel,
      ['slots', 'list', { x: 20, y: 20, w: 660, h: 190, item: 'PageDragon/TrainSlot', flow: 'right', gap: 20, align: 'center' }],
      ['attrs', 'list', { x: 30, y: 218, w: 640, h: 136, item: 'PageDragon/TrainAttr', gap: 6 }],
    ],
  },
  TrainSlot: {
    size: [180, 184],
    children: [
      ['name', 'text', { x: 0, y: 0, w: 180, h: 34, skin: 'heading', align: 'center' }],
      ['god', 'CommonCom/ItemIconCom', { center: 'x', y: 40, touchable: false }],
      ['plus', 'text', { x: 0, y: 150, w: 180, h: 32, skin: 'good', align: 'center' }],
      ['rp', 'shape', { ...redPoint, right: 28, y: 32 }],
    ],
  },
  TrainAttr: { size: [640, 40], children: [...attrLine, ['best', 'text', { right: 16, y: 0, w: 220, h: 40, skin: 'soft', align: 'right' }]] },

  // Dialogs

  UpStarSuccessDlg: {
    size: [720, 900],
    children: [
      ['bg', 'shape', { x: 10, y: 160, right: 10, bottom: 56, skin: 'panel' }],
      ['kuang', 'CommonCom/HappyGetCom', { x: 0, y: 0 }],
      ['godIcon_0', 'CommonCom/ItemIconCom', { x: 150, y: 250 }],
      ['arrow', 'shape', { center: 'x', y: 280, w: 46, h: 46, skin: 'arrow' }],
      ['godIcon_1', 'CommonCom/ItemIconCom', { x: 464, y: 250 }],
      ['rarity1', 'text', { x: 73, y: 386, w: 260, h: 36, skin: 'starText', size: 26, align: 'center' }],
      ['rarity2', 'text', { x: 387, y: 386, w: 260, h: 36, skin: 'starText', size: 26, align: 'center' }],
      ['attrList', 'list', { x: 60, y: 440, w: 600, h: 220, item: 'PageDragon/UpStarAttrItem', gap: 8 }],
      ['funcIcon', 'loader', { center: 'x', y: 670, w: 96, h: 96 }],
      ['funcTitle', 'text', { x: 60, y: 774, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['tip', 'text', { x: 60, bottom: 8, w: 600, h: 34, skin: 'soft', align: 'center' }],
    ],
  },
  SkillUpLvDlg: {
    size: [720, 700],
    children: [
      dialogFrame,
      ['well', 'shape', { x: 36, y: 96, right: 36, h: 350, skin: 'well' }],
      ['skill', 'PageDragon/SkillIcon', { x: 56, y: 114 }],
      ['level', 'text', { x: 180, y: 122, w: 480, h: 40, skin: 'heading' }],
      ['kind', 'text', { x: 180, y: 170, w: 480, h: 34, skin: 'soft' }],
      ['current', 'rich', { x: 56, y: 238, w: 608, h: 90, wrap: true }],
      ['next', 'rich', { x: 56, y: 340, w: 608, h: 96, skin: 'soft', wrap: true }],
      ['costs', 'list', { x: 60, y: 464, w: 600, h: 116, ...costs }],
      ['button', 'AppPreload/Button', oneButton],
      ['note', 'text', { x: 40, y: 466, w: 640, h: 44, skin: 'gold', align: 'center' }],
    ],
  },
  TrainSelDlg: {
    size: [720, 1020],
    children: [
      dialogFrame,
      ['title1', 'text', { ...heading, y: 96 }],
      ['attrs', 'list', { x: 45, y: 138, w: 630, h: 44, item: 'PageDragon/Attr', flow: 'right', gap: 10 }],
      ['raritys', 'list', { x: 30, y: 196, w: 660, h: 66, item: 'PageDragon/RarityStep', flow: 'right', align: 'center' }],
      ['title2', 'text', { ...heading, y: 274 }],
      ['well', 'shape', { x: 36, y: 316, right: 36, bottom: 124, skin: 'well' }],
      ['gods', 'list', { x: 51, y: 330, w: 620, bottom: 138, item: 'CommonCom/GodPickCom', columns: 5, gap: [22, 30], virtual: true }],
      ['tips', 'text', { x: 60, y: 520, sinks: 0.5, w: 600, skin: 'soft', align: 'center', wrap: true, visible: false }],
      ['button', 'AppPreload/Button', oneButton],
    ],
  },
  RarityStep: {
    size: [90, 64],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 32, h: 32 }],
      ['title', 'text', { x: 0, y: 34, w: 90, h: 30, align: 'center' }],
    ],
  },
  AllAttrsDlg: {
    size: [720, 1080],
    children: [
      dialogFrame,
      ['title1', 'text', { ...heading, y: 96 }],
      ['attrs1', 'list', { y: 138, h: 84, ...attrPairs }],
      ['title2', 'text', { ...heading, y: 230 }],
      ['well', 'shape', { x: 36, y: 270, right: 36, h: 470, skin: 'well' }],
      ['skills', 'list', { x: 46, y: 280, w: 628, h: 450, item: 'PageDragon/SkillLine', gap: 8 }],
      ['xhh1', 'CommonCom/XiaoHuiHuiCom', { x: 180, y: 360 }],
      ['title3', 'text', { ...heading, y: 752 }],
      ['attrs2', 'list', { y: 794, h: 190, ...attrPairs }],
      ['xhh2', 'CommonCom/XiaoHuiHuiCom', { x: 198, y: 776, scale: 0.9 }],
      ['tips', 'text', { ...tips, bottom: 24 }],
    ],
  },
  SkillLine: {
    size: [628, 104],
    children: [
      ['skill', 'PageDragon/SkillIcon', { x: 0, y: 0 }],
      ['desc', 'rich', { x: 122, y: 0, w: 500, h: 104, valign: 'middle', wrap: true, grows: true }],
    ],
  },
  GrowPreDlg: {
    size: [720, 1100],
    children: [
      dialogFrame,
      ['bg', 'PageDragon/Lair', { x: 30, y: 96, w: 660, h: 676 }],
      ['modelNode', 'component', spot(0, 0)],
      ['dragons', 'list', { ...cards, y: 780 }],
      ['tipTxt', 'text', { ...tips, y: 1038 }],
    ],
  },
  /** So much of the picture that the dragon stands on its crag. */
  Lair: { size: [660, 676], children: [['bg', 'loader', { x: 0, y: -64, w: 660, h: 1174, fit: 'cover' }]] },
  SkillPreDlg: {
    size: [720, 620],
    children: [
      dialogFrame,
      ['items', 'list', { ...cards, y: 104 }],
      ['title1', 'text', { ...heading, y: 376, align: 'center' }],
      ['skills', 'list', { x: 50, y: 426, w: 620, h: 110, ...skills }],
      ...alike('text', ['num0', 'num1', 'num2'], { x: 186, y: 540, w: 60, h: 36, skin: 'heading', align: 'center' }, [144, 0]),
    ],
  },
  FightDragonDlg: {
    size: [720, 960],
    children: [
      dialogFrame,
      ['title1', 'text', { ...heading, y: 94, align: 'center' }],
      ['skills', 'list', { x: 50, y: 138, w: 620, h: 110, ...skills }],
      ['dragons', 'list', { x: 27, y: 266, w: 668, h: 512, item: 'PageDragon/DragonItem', columns: 4, gap: [6, 10] }],
      ['tips', 'text', { ...tips, y: 790 }],
      ['button', 'AppPreload/Button', oneButton],
    ],
  },
});

/**
 * This file has imports, so the block extends the kit's module instead of declaring a new one. The
 * path must lead to the same module as the definePackage import.
 */
declare module '../../platform/kit/package' {
  // Merges with the interface of the same name, to which the other packages add their own member
  // in the same way.
  interface Packages {
    /**
     * The key equals the name given to definePackage and the prefix in strings such as
     * 'PageDragon/Cost'. `typeof` follows the definition, so a changed child needs no second edit
     * here.
     */
    PageDragon: typeof PageDragon;
  }
}
