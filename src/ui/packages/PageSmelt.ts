/*
 * Lays out three full-size compounding pages, the dialogs that go with them and the small parts
 * they are built from, all as data given to definePackage when the module loads. What the pages
 * have in common is written once as constants and spread into each, and a page that differs
 * overrides single properties after the spread. Larger components reach smaller ones through
 * 'PageSmelt/...' strings, so the order of the entries does not matter but their names do. Which
 * variant of a part shows is decided by its controller's page, through the gears. AppPreload and
 * CommonCom are imported for their effect, since their components are children here.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { dialogWell, frame, leftButton, oneButton, rightButton, unseen } from './places';

/** The stage on which things are put together, and the stock below it. */
const bench = [
  ['bg', 'shape', { x: 12, y: 104, right: 12, h: 406, skin: 'well', alpha: 0.85 }],
  ['stock', 'shape', { x: 12, y: 590, right: 12, bottom: 122, skin: 'well' }],
] as const;
/**
 * Fills the strip between the two wells of bench: the upper one ends at 104 + 406 = 510 and the
 * lower one starts at 590. PageSmelt and ArmCompound put this one child in as it stands, without a
 * spread, because it is a single entry and not a list of them. SkinCompound has no tabs and uses
 * the same strip for tipBack and tip. With as const the entry keeps its exact tuple type;
 * otherwise it would widen to an array of strings and objects.
 */
const tabRow = ['tabUI', 'CommonCom/TabUICom', { x: 14, y: 518, right: 14 }] as const;
/**
 * Base properties for the item list of all three pages. It lies 12 inside the stock well at each
 * side and is 720 - 24 - 24 = 672 wide; with six columns and five gaps of 7 that leaves (672 - 35)
 * / 6, about 106, for a cell. SkinCompound takes it unchanged, while the others spread it first
 * and then write their own gap, since the later key wins. The bottom of 250 ends the list at 1030,
 * just above costItems in ArmCompound, which starts at 1280 - 208 - 40 = 1032. PageSmelt raises it
 * to 370 to make room for the slider.
 */
const stock = { x: 24, y: 604, right: 24, bottom: 250, item: 'CommonCom/ItemIconCom', columns: 6, gap: [7, 32], virtual: true } as const;
/** Three positions, and above them what they become. */
const threeToOne = [
  ['glow', 'shape', { center: 'x', y: 96, w: 190, h: 190, skin: 'glow' }],
  ['socket', 'shape', { center: 'x', y: 136, w: 106, h: 106, skin: 'slot' }],
  ['arrow', 'shape', { center: 'x', y: 262, w: 40, h: 40, skin: 'arrowUp' }],
  ['positions', 'list', { x: 156, y: 320, w: 408, h: 116, item: 'PageSmelt/PageArmCompoundCom1', flow: 'right', gap: 30 }],
  ['noText', 'text', { x: 40, y: 720, w: 640, h: 40, skin: 'soft', align: 'center' }],
] as const;

/**
 * Several numbers must change together. The positions list is 408 wide because three
 * PageArmCompoundCom1 of 116 and two gaps of 30 make 348 + 60. ArmPacket is 644 wide like the list
 * that holds it, and its three arms start at 8, 118 and 228, which keeps them left of the arrow at
 * 342. Its rate and outcome share one rectangle with no gear between them, so the code that fills
 * the row has to show just one. In SmeltCom, jindu1 is inset by 3 on every side of jindu: 294 by
 * 24 within 300 by 30.
 */
export const PageSmelt = definePackage('PageSmelt', 'h9coe4kz', {
  /** Compounds god equipment. */
  PageSmelt: {
    size: [720, 1280],
    opaque: false,
    children: [
      ...bench,
      ['com', 'PageSmelt/SmeltCom', { center: 'x', y: 120 }],
      tabRow,
      ['Items', 'list', { ...stock, bottom: 370, gap: [7, 12] }],
      ['linetop', 'shape', unseen],
      ['slider', 'CommonCom/CountSliderCom', { center: 'x', bottom: 264 }],
      ['count', 'shape', unseen],
      ['actEntrance', 'PageSmelt/SmeltActivityEntranceItem', { right: 24, y: 116 }],
      ['amulet', 'CommonCom/ItemIconCom', { x: 30, y: 388 }],
      ['rate', 'PageSmelt/SmeltRate', { x: 200, y: 454 }],
      ['oneKeyCompose', 'AppPreload/Button', { x: 40, bottom: 142, w: 306, h: 62, skin: 'buttonBlue' }],
      ['composieBtn', 'PageSmelt/composeButton', { right: 40, bottom: 142 }],
      ['occupationComp', 'PageSmelt/composeButton', { center: 'x', bottom: 142 }],
    ],
    controllers: [['c1', 'plain', 'occupation']],
    gears: [
      { on: 'c1', page: 0, child: ['occupationComp', 'amulet', 'rate'], set: { visible: false } },
      { on: 'c1', page: 1, child: 'composieBtn', set: { visible: false } },
    ],
  },
  ArmCompound: {
    size: [720, 1280],
    opaque: false,
    children: [
      ...bench,
      ...threeToOne,
      ['bigArm', 'CommonCom/ItemIconCom', { center: 'x', y: 136 }],
      ['rate', 'PageSmelt/SmeltRate', { x: 200, y: 454 }],
      ['useItem', 'CommonCom/ItemIconCom', { x: 570, y: 136 }],
      ['useItemName', 'text', { x: 553, y: 246, w: 140, h: 28, skin: 'soft', align: 'center' }],
      tabRow,
      ['Items', 'list', { ...stock, gap: [7, 12] }],
      ['costItems', 'list', { x: 40, right: 40, bottom: 208, h: 40, item: 'PageSmelt/Cost', flow: 'right', align: 'right' }],
      ['btnOneKey', 'AppPreload/Button', { x: 40, bottom: 142, w: 306, h: 62, skin: 'buttonBlue' }],
      ['btnCompound', 'AppPreload/Button', { right: 40, bottom: 142, w: 306, h: 62 }],
    ],
  },
  SkinCompound: {
    size: [720, 1280],
    opaque: false,
    children: [
      ...bench,
      ...threeToOne,
      ['outcome', 'CommonCom/ItemIconCom', { center: 'x', y: 136 }],
      ['tipBack', 'shape', { x: 12, y: 522, right: 12, h: 56, skin: 'label' }],
      ['tip', 'text', { x: 24, y: 522, right: 24, h: 56, align: 'center' }],
      ['Items', 'list', stock],
      ['btnCompound', 'AppPreload/Button', { center: 'x', bottom: 142, w: 306, h: 62 }],
    ],
  },
  Cost: {
    size: [230, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36 }],
      ['txt', 'rich', { x: 42, y: 0, w: 188, h: 40 }],
    ],
  },
  PutInTips: {
    size: [720, 720],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['head', 'shape', { x: 36, y: 94, right: 36, h: 126, skin: 'well' }],
      ['item', 'CommonCom/ItemIconCom', { x: 48, y: 104 }],
      ['quality', 'loader', { x: 40, y: 96, w: 122, h: 122, skin: 'bare' }],
      ['name', 'rich', { x: 174, y: 106, w: 490, h: 38, skin: 'name' }],
      ...alike('rich', ['part', 'score'], { x: 174, y: 146, w: 490, h: 30 }, [0, 32]),
      ['body', 'rich', { x: 52, y: 238, w: 616, wrap: true }],
      ['extra', 'PageSmelt/PutInExtra', { x: 40, y: 330 }],
      ['desc2', 'text', { x: 52, y: 341, w: 616, skin: 'soft', wrap: true }],
      ['asking', 'PageSmelt/PutInCount', { x: 0, y: 420 }],
    ],
  },
  /** The enchantment of an arm, or the skill of a skin. */
  PutInExtra: {
    size: [640, 110],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 14, y: 6, w: 500, h: 34, skin: 'heading' }],
      ['text', 'rich', { x: 14, y: 44, w: 500, h: 60, wrap: true }],
      ['icon', 'loader', { right: 12, y: 10, w: 90, h: 90 }],
    ],
    controllers: [['kind', 'shining', 'blazing', 'glimmering']],
    gears: [
      { on: 'kind', page: 1, child: 'bg', set: { skin: 'rowOwn' } },
      { on: 'kind', page: 2, child: 'bg', set: { skin: 'well' } },
    ],
  },
  PutInCount: {
    size: [720, 220],
    opaque: false,
    children: [
      ['count', 'CommonCom/CountSliderCom', { x: 80, y: 36 }],
      ['line', 'rich', { x: 152, y: 100, w: 416, h: 34, align: 'center' }],
      ['button', 'AppPreload/Button', { ...oneButton, bottom: 0 }],
    ],
  },
  ArmOneKey: {
    size: [720, 1060],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['desc', 'text', { x: 40, y: 92, w: 640, h: 36, skin: 'soft', align: 'center' }],
      ['typeLabel', 'text', { x: 44, y: 134, w: 130, h: 64, skin: 'heading' }],
      ['types', 'list', { x: 184, y: 134, w: 480, h: 64, item: 'CommonCom/TabItem', flow: 'right', gap: 10 }],
      ['levelLabel', 'text', { x: 44, y: 206, w: 130, h: 52, skin: 'heading' }],
      ['levels', 'list', { x: 184, y: 206, w: 490, h: 52, item: 'CommonCom/TickCom', flow: 'right', gap: 14 }],
      ['well', 'shape', { x: 30, y: 268, right: 30, h: 560, skin: 'well' }],
      ['list', 'list', { x: 38, y: 276, w: 644, h: 544, item: 'PageSmelt/ArmPacket', gap: 6, virtual: true }],
      ['empty', 'CommonCom/XiaoHuiHuiCom', { center: 'x', y: 400 }],
      ['useItem', 'CommonCom/ItemIconCom', { x: 44, y: 838 }],
      ['gouDi', 'shape', { x: 162, y: 866, w: 52, h: 52, skin: 'check' }],
      ['gouUseItem', 'shape', { x: 168, y: 872, w: 40, h: 40, skin: 'tick', touchable: false }],
      ['costs', 'list', { x: 398, y: 868, w: 280, h: 80, item: 'PageSmelt/Cost' }],
      ['return', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
    ],
  },
  ArmPacket: {
    size: [644, 122],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ...alike('CommonCom/ItemIconCom', ['arm0', 'arm1', 'arm2'], { x: 8, y: 8 }, [110, 0]),
      ['arrow', 'shape', { x: 342, center: 'y', w: 32, h: 32, skin: 'arrow' }],
      ['next', 'CommonCom/ItemIconCom', { x: 380, y: 8 }],
      ['rateLabel', 'text', { x: 492, y: 10, w: 146, h: 30, skin: 'soft', align: 'center' }],
      ['rate', 'text', { x: 492, y: 42, w: 146, h: 38, skin: 'name', align: 'center' }],
      ['outcome', 'text', { x: 492, y: 42, w: 146, h: 38, skin: 'name', align: 'center' }],
      ['baohudi', 'text', { x: 492, y: 84, w: 146, h: 28, skin: 'good', align: 'center' }],
    ],
  },
  /** What goes in, what comes out, and how far it is. */
  SmeltCom: {
    size: [420, 340],
    opaque: false,
    children: [
      ['glow', 'shape', { x: 222, y: 8, w: 250, h: 250, skin: 'glow' }],
      ['icon0', 'CommonCom/ItemIconCom', { x: 20, y: 80 }],
      ['hammer', 'shape', { center: 'x', y: 50, w: 70, h: 70, skin: 'hammer' }],
      ['arrow', 'shape', { center: 'x', y: 124, w: 44, h: 44, skin: 'arrow' }],
      ['icon1', 'CommonCom/ItemIconCom', { x: 294, y: 80 }],
      ['jindu', 'shape', { x: 60, y: 262, w: 300, h: 30, skin: 'track' }],
      ['jindu1', 'loader', { x: 63, y: 265, w: 294, h: 24, skin: 'bar' }],
      ['jinduNum', 'text', { x: 60, y: 262, w: 300, h: 30, skin: 'number', align: 'center' }],
    ],
  },
  SmeltRate: {
    size: [320, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['content', 'rich', { fill: true, align: 'center' }],
    ],
  },
  composeButton: {
    size: [306, 100],
    opaque: false,
    children: [
      ['cost', 'CommonCom/IconItem3', { center: 'x', y: 0, w: 200 }],
      ['button', 'AppPreload/Button', { x: 0, bottom: 0, w: 306, h: 62 }],
    ],
  },
  SmeltActivityEntranceItem: {
    size: [110, 130],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 84, h: 84, skin: 'gift' }],
      ['name', 'text', { x: 0, y: 82, w: 110, h: 24, skin: 'iconName', align: 'center' }],
      ['time', 'PageSmelt/Time_S', { x: 0, y: 106 }],
    ],
  },
  Time_S: {
    size: [110, 24],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['title', 'text', { fill: true, skin: 'small', align: 'center' }],
    ],
  },
  PageArmCompoundCom1: {
    size: [116, 116],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 5, y: 5 }],
      ['select', 'shape', { fill: true, skin: 'selected', visible: false }],
      ['level2', 'text', unseen],
    ],
    controllers: [['c1', '0', '1']],
  },
  SmeltTips: {
    size: [720, 640],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['bg', 'shape', dialogWell],
      ['cancelButton', 'AppPreload/Button', leftButton],
      ['sureButton', 'AppPreload/Button', rightButton],
      ['list', 'list', { x: 60, y: 200, w: 600, bottom: 140, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16, align: 'center' }],
      ['icon', 'shape', unseen],
      ['title1', 'rich', { x: 60, y: 116, w: 600, h: 48, size: 22, align: 'center' }],
      ...alike('shape', ['title2', 'num'], unseen),
    ],
  },
});

/**
 * This block holds types only and leaves nothing behind at run time. Knowing the type of PageSmelt
 * is therefore not enough to have the package: the module must also be imported somewhere, so that
 * the definePackage call is run.
 */
declare module '../../platform/kit/package' {
  // It has to stay an interface, because a type alias of the same name could not be merged with
  // the entries that other pages add.
  interface Packages {
    /**
     * One of the components is called PageSmelt too, but typeof refers to the exported constant,
     * so this entry stands for the whole package and not for that one page. A second entry under
     * the same key with another type would be a compile error.
     */
    PageSmelt: typeof PageSmelt;
  }
}
