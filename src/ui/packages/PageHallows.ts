/*
 * Describes the hallows screens: a main page with seven places, a page for a single hallow with
 * four sections, and windows for upgrades, previews and tips. Fragments at the top are spread into
 * several components, so that sections and lists which must line up take their position, backdrop
 * and settings from one place. On the single page a controller picks the section that shows, and
 * smaller parts such as GradeButton and HaloIcon carry controllers of their own for their look.
 * Lists name their item by string, and the item's fixed size decides how many fit, so the two
 * sizes belong together.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, tab, titled } from './parts';
import { frame, redPoint, spot, unseen } from './places';

/**
 * Position shared by the four sections of HallowInfo, which take turns in one spot. A section is
 * 430 high, so it starts at 1280 - 132 - 430 = 718, six units under the toggles, whose lower edge
 * is at 1280 - 568 = 712. At a width of 692 the margin of 14 is the same on the right. SpiritCom
 * overrides x with 0 because it is 720 wide and its pages span the whole screen; its own backdrop
 * is inset by 14 on both sides, so the panel still lands where the others do.
 */
const section = { x: 14, bottom: 132 } as const;
/**
 * First child of SkillCom, HaloCom and RefineCom, so that the panel lies behind what follows. The
 * same array stands in all three, and changing it in place would change each of them: as const
 * makes it readonly for the checker but does not freeze it. It also keeps the tuple with its
 * literal name and kind; without it the type would widen to an array of strings and objects.
 * SpiritCom writes its own backdrop, since that one must be inset rather than fill the component.
 */
const sectionBack = ['bg', 'shape', { fill: true, skin: 'panel' }] as const;
/**
 * Two columns of Property fill the 640-wide list of HaloCom exactly: 315 + 10 + 315. The first gap
 * is thus the one between columns and the second lies between rows, where three rows take 3 x 38 +
 * 2 x 6 = 126 of the 130 available. A change to Property's width or to the first gap upsets that
 * sum. RefineCom repeats the columns and gaps by hand because its item is Property_2, so a change
 * here does not reach it. SpiritItem uses Property too, but in a single column as wide as the
 * item.
 */
const properties = { item: 'PageHallows/Property', columns: 2, gap: [10, 6] } as const;
/**
 * One row of materials for SkillCom, RefineCom, HolaLvUpWindow and UpGradeWindow. Each list gives
 * its own position and width. The spread stands last in them, so an h or gap written before it
 * would be overridden; a list that needs another value has to set it after the spread. The height
 * of 80 leaves four units over the 76 of Cost. Width decides how many stand side by side: the 412
 * of SkillCom is exactly two, 200 + 12 + 200, while three need 624 and so exceed even the 600 of
 * the two windows.
 */
const costs = { h: 80, item: 'PageHallows/Cost', flow: 'right', gap: 12, align: 'center' } as const;

/**
 * In HallowInfo each gear lists the pages on which its section is hidden, so page 2 leaves just
 * n13 showing; a fifth page would have to join all four lists. UpGradeWindow shows both GradeComs
 * on page 3, at 80 and 380, with 80 free on either side. Alone, n7 on page 1 or n8 on page 2 moves
 * to 230, as 230 + 260 / 2 = 360 is the middle of the window. Toggle sets children after spreading
 * tab, so its own list wins. In Main the tightest column gap is 13: n4 ends at 677 + 240 = 917 and
 * n6 starts at 930.
 */
export const PageHallows = definePackage('PageHallows', 'mgpn6mwu', {
  /** The seven hallows. Each stands where the effect of its place plays. */
  Main: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n7', 'loader', { fill: true, fit: 'cover', touchable: false }],
      ['n0', 'PageHallows/Hallow', { x: 66, y: 96 }],
      ['n1', 'PageHallows/Hallow', { x: 361, y: 187 }],
      ['n2', 'PageHallows/Hallow', { x: 66, y: 387 }],
      ['n3', 'PageHallows/Hallow', { x: 361, y: 497 }],
      ['n4', 'PageHallows/Hallow', { x: 66, y: 677 }],
      ['n5', 'PageHallows/Hallow', { x: 361, y: 759 }],
      ['n6', 'PageHallows/Hallow', { x: 66, y: 930 }],
    ],
  },
  Hallow: {
    kind: 'label',
    size: [280, 240],
    children: [
      ['n0', 'loader', { center: 'x', y: 84, w: 240, h: 130 }],
      ['icon', 'loader', { center: 'x', y: 0, w: 130, h: 130 }],
      ['n1', 'shape', { ...redPoint, right: 64, y: 8 }],
      ['n2', 'shape', { center: 'x', y: 44, w: 52, h: 52, skin: 'lock', visible: false }],
      ['n3', 'shape', { x: 20, y: 156, right: 20, h: 42, skin: 'plate' }],
      ['n4', 'shape', { x: 0, y: 202, right: 0, h: 32, skin: 'label' }],
      ['n5', 'text', { x: 30, y: 156, w: 220, h: 42, skin: 'name', align: 'center' }], // its name
      ['title', 'rich', { x: 8, y: 206, w: 264, size: 18, align: 'center', wrap: true }],
    ],
    controllers: [
      ['lock', 'open', 'locked'],
      ['type', '0', '1'],
    ],
    gears: [
      { on: 'lock', page: 1, child: 'n2', set: { visible: true } },
      { on: 'lock', page: 1, child: 'icon', set: { saturation: -80 } },
    ],
  },
  /** One hallow; "type" is the section that is shown. */
  HallowInfo: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'loader', { x: 272, y: 270, w: 240, h: 240, touchable: false }], // its picture
      ['n1', 'component', spot(0, 0)], // its model
      ['n2', 'text', { x: 110, y: 106, w: 500, h: 48, skin: 'title', align: 'center' }],
      ['n3', 'rich', { x: 110, y: 156, w: 500, h: 60, skin: 'name', align: 'center', wrap: true }],
      ['n4', 'CommonCom/PowerCom', { center: 'x', bottom: 650 }],
      ['n5', 'AppPreload/Button', { center: 'x', bottom: 646, w: 260, h: 66 }], // gets it
      ['n6', 'PageHallows/RoundButton', { right: 16, y: 110 }], // resets it
      ...alike('PageHallows/Toggle', ['n7', 'n8', 'n9', 'n10'], { x: 14, bottom: 568 }),
      ['n11', 'PageHallows/SkillCom', section],
      ['n12', 'PageHallows/HaloCom', section],
      ['n13', 'PageHallows/RefineCom', section],
      ['n14', 'PageHallows/SpiritCom', { ...section, x: 0 }],
      ['n15', 'component', spot(0, 0)], // effects
      ['n16', 'PageHallows/RoundButton', { x: 16, y: 110, pages: { sign: 1 } }], // its preview
    ],
    controllers: [
      ['type', 'level', 'halo', 'refine', 'spirit'],
      ['maxRf', 'open', 'full'],
    ],
    gears: [
      { on: 'type', page: [1, 2, 3], child: 'n11', set: { visible: false } },
      { on: 'type', page: [0, 2, 3], child: 'n12', set: { visible: false } },
      { on: 'type', page: [0, 1, 3], child: 'n13', set: { visible: false } },
      { on: 'type', page: [0, 1, 2], child: 'n14', set: { visible: false } },
    ],
  },
  RoundButton: {
    kind: 'button',
    size: [72, 72],
    children: [
      ['bg', 'shape', { fill: true, skin: 'round' }],
      ['icon', 'shape', { center: 'both', w: 40, h: 40, skin: 'refresh' }],
    ],
    controllers: [['sign', 'reset', 'preview']],
    gears: [{ on: 'sign', page: 1, child: 'icon', set: { skin: 'magnifier' } }],
  },
  Toggle: { ...tab([168, 66], ['chosen', 'no', 'yes']), children: [...titled('bg', 'title', 'tab'), ['rp', 'shape', redPoint]] },
  /** Level and skill. */
  SkillCom: {
    size: [692, 430],
    children: [
      sectionBack,
      ['skillTitle', 'text', { x: 30, y: 18, w: 300, h: 34, skin: 'heading' }],
      ['well', 'shape', { x: 24, y: 56, right: 24, h: 130, skin: 'well' }],
      ['skill', 'CommonCom/SkillIconCom', { x: 36, y: 68 }],
      ['skillName', 'text', { x: 160, y: 78, w: 480, h: 40, skin: 'name' }],
      ['skillKind', 'text', { x: 160, y: 124, w: 480, h: 34, skin: 'soft' }],
      ['stageTitle', 'text', { x: 30, y: 200, w: 160, h: 40, skin: 'soft' }],
      ['stage', 'text', { x: 190, y: 200, w: 150, h: 40, skin: 'heading' }],
      ['caption', 'text', { x: 350, y: 200, w: 170, h: 40, skin: 'soft' }],
      ['level', 'rich', { x: 520, y: 200, w: 140, h: 40, skin: 'heading', align: 'right' }],
      ['costs', 'list', { x: 140, y: 250, w: 412, ...costs }],
      ['button', 'PageHallows/GradeButton', { center: 'x', bottom: 22 }],
    ],
  },
  /** Its halos. */
  HaloCom: {
    size: [692, 430],
    children: [
      sectionBack,
      ['attrTitle', 'text', { x: 30, y: 18, w: 400, h: 34, skin: 'heading' }],
      ['attrs', 'list', { x: 26, y: 62, w: 640, h: 130, ...properties }],
      ['haloTitle', 'text', { x: 30, y: 196, w: 400, h: 34, skin: 'heading' }],
      ['halos', 'list', { x: 24, y: 250, w: 644, h: 140, item: 'PageHallows/HaloIcon', flow: 'right', gap: 36, align: 'center' }],
    ],
  },
  RefineCom: {
    size: [692, 430],
    children: [
      sectionBack,
      ['before', 'loader', { x: 150, y: 24, w: 130, h: 130, skin: 'slot' }],
      ['arrow', 'shape', { center: 'x', y: 68, w: 44, h: 44, skin: 'arrow' }],
      ['after', 'loader', { right: 150, y: 24, w: 130, h: 130, skin: 'slot' }],
      ['count', 'text', { x: 150, y: 156, w: 130, h: 34, skin: 'heading', align: 'center' }],
      ['nextCount', 'text', { right: 150, y: 156, w: 130, h: 34, skin: 'good', align: 'center' }],
      ['attrs', 'list', { x: 26, y: 204, w: 640, h: 86, item: 'PageHallows/Property_2', columns: 2, gap: [10, 6] }],
      ['costs', 'list', { x: 24, y: 312, w: 380, ...costs }],
      ['button', 'PageHallows/GradeButton', { right: 26, y: 318 }],
    ],
  },
  SpiritCom: {
    size: [720, 430],
    children: [
      ['bg', 'shape', { x: 14, y: 0, right: 14, bottom: 0, skin: 'panel' }],
      ['spirits', 'list', { fill: true, item: 'PageHallows/SpiritItem', flow: 'pages', virtual: true }],
      ['left', 'button', { x: 24, y: 130, w: 56, h: 56, skin: 'arrowLeft' }],
      ['right', 'button', { right: 24, y: 130, w: 56, h: 56, skin: 'arrow' }],
    ],
  },
  SpiritItem: {
    size: [720, 430],
    children: [
      ['bg', 'loader', { x: 90, y: 70, w: 200, h: 200 }],
      ['icon', 'loader', { x: 130, y: 110, w: 120, h: 120 }],
      ['title', 'text', { x: 240, y: 20, skin: 'heading' }],
      ['level', 'text', { x: 380, y: 20, skin: 'heading' }],
      ['attrs', 'list', { x: 310, y: 122, w: 315, h: 140, item: 'PageHallows/Property', gap: 8 }],
      ['need', 'rich', { x: 40, y: 280, w: 640, h: 50, align: 'center' }],
      ['button', 'PageHallows/GradeButton', { center: 'x', bottom: 22 }],
      ['effect', 'component', spot(0, 0)],
    ],
  },
  /** Its colour tells whether it leads on. */
  GradeButton: {
    kind: 'button',
    size: [260, 66],
    children: [...titled('bg', 'title'), ['rp', 'shape', redPoint]],
    controllers: [['type', 'breach', 'levelUp', 'gold', 'grey']],
    gears: [{ on: 'type', page: 3, child: 'bg', set: { skin: 'buttonGrey' } }],
  },
  HaloIcon: {
    size: [110, 132],
    children: [
      ['icon', 'loader', { x: 5, y: 0, w: 100, h: 100, skin: 'slot' }],
      ['mask', 'shape', { x: 5, y: 0, w: 100, h: 100, skin: 'iconShade' }],
      ['lock', 'shape', { x: 33, y: 28, w: 44, h: 44, skin: 'lock' }],
      ['level', 'text', { x: 0, y: 104, w: 110, h: 28, skin: 'number', align: 'center' }],
      ['rp', 'shape', redPoint],
    ],
    controllers: [['state', 'open', 'locked']],
    gears: [{ on: 'state', page: 0, child: ['mask', 'lock'], set: { visible: false } }],
  },
  Property: {
    size: [315, 38],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 6, y: 4, w: 30, h: 30 }],
      ['name', 'text', { x: 42, y: 0, w: 160, h: 38, skin: 'soft' }],
      ['value', 'text', { right: 12, y: 0, w: 100, h: 38, align: 'right' }],
    ],
  },
  Property_2: {
    size: [315, 38],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['name', 'text', { x: 12, y: 0, w: 110, h: 38, skin: 'soft' }],
      ['value', 'text', { x: 122, y: 0, w: 90, h: 38 }],
      ['next', 'text', { right: 12, y: 0, w: 90, h: 38, skin: 'good', align: 'right' }],
    ],
  },
  Cost: {
    size: [200, 76],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 0, y: 0, scale: 0.7 }],
      ['num', 'rich', { x: 82, y: 0, w: 118, h: 76, skin: 'number' }],
    ],
  },
  /** A halo's next level. */
  HolaLvUpWindow: {
    size: [720, 504],
    children: [
      ['n0', 'shape', { ...frame, skin: 'panel' }],
      ['n1', 'button', { right: 26, y: 14, w: 56, h: 56, skin: 'close', text: '×' }],
      ['n2', 'loader', { x: 60, y: 40, w: 100, h: 100, skin: 'slot' }],
      ['n3', 'text', { x: 180, y: 46, w: 440, h: 40, skin: 'heading' }],
      ['n4', 'text', { x: 180, y: 94, w: 440, h: 36, skin: 'soft' }],
      ['n5', 'shape', { x: 60, y: 158, right: 60, h: 2, skin: 'line' }],
      ['n6', 'rich', { x: 60, y: 180, w: 600, wrap: true }],
      ['n7', 'list', { x: 60, y: 300, w: 600, ...costs }],
      ['n8', 'rich', { x: 60, y: 240, w: 600, wrap: true }],
      ['n9', 'PageHallows/GradeButton', { center: 'x', y: 400 }],
      ['n10', 'shape', unseen],
      ['n11', 'component', spot(0, 0)],
    ],
  },
  /** Everything a hallow gives in the end. */
  PreviewWindow: {
    size: [720, 920],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', { x: 30, y: 96, right: 30, h: 340, skin: 'well' }],
      ['n3', 'shape', { x: 30, y: 446, right: 30, h: 230, skin: 'well' }],
      ['n4', 'shape', { x: 30, y: 686, right: 30, bottom: 28, skin: 'well' }],
      ['n5', 'text', { x: 50, y: 104, w: 400, h: 36, skin: 'heading' }],
      ['n6', 'CommonCom/SkillIconCom', { x: 50, y: 150 }],
      ['n7', 'text', { x: 176, y: 150, w: 480, h: 36, skin: 'name' }],
      ['n8', 'rich', { x: 176, y: 232, w: 490, wrap: true }],
      ['n9', 'text', { x: 50, y: 454, w: 600, h: 36, skin: 'heading' }],
      ['n10', 'list', { x: 40, y: 498, w: 640, h: 170, item: 'PageHallows/PropertyLine' }],
      ['n12', 'text', { x: 50, y: 694, w: 600, h: 36, skin: 'heading' }],
      ['n13', 'list', { x: 40, y: 738, w: 640, h: 148, item: 'PageHallows/PropertyLine' }],
      ...alike('shape', ['n14', 'n15', 'n16'], unseen),
      ['n11', 'text', { x: 176, y: 188, w: 480, h: 34, skin: 'soft' }],
    ],
  },
  PropertyLine: {
    size: [640, 42],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 12, y: 6, w: 30, h: 30 }],
      ['name', 'text', { x: 54, y: 0, w: 380, h: 42, skin: 'soft' }],
      ['value', 'text', { right: 16, y: 0, w: 160, h: 42, align: 'right' }],
    ],
  },
  /** A stage's end: what the next one opens. */
  UpGradeWindow: {
    size: [720, 700],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 40, y: 96, right: 40, bottom: 220, skin: 'well' }],
      ['n2', 'text', { x: 60, y: 112, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['n3', 'text', { x: 140, y: 154, w: 180, h: 64, skin: 'big', align: 'center' }],
      ['n4', 'shape', { center: 'x', y: 168, w: 36, h: 36, skin: 'arrow' }],
      ['n5', 'text', { right: 140, y: 154, w: 180, h: 64, skin: 'big', align: 'center' }],
      ['n6', 'shape', { x: 60, y: 232, right: 60, h: 2, skin: 'line' }],
      ['n7', 'PageHallows/GradeCom', { x: 80, y: 254 }],
      ['n8', 'PageHallows/GradeCom', { x: 380, y: 254 }],
      ['n13', 'list', { x: 60, bottom: 120, w: 600, ...costs }],
      ['n14', 'PageHallows/GradeButton', { center: 'x', bottom: 36 }],
      ['n15', 'shape', unseen],
    ],
    controllers: [['type', 'plain', 'skill', 'halo', 'both']],
    gears: [
      { on: 'type', page: [0, 2], child: 'n7', set: { visible: false } },
      { on: 'type', page: [0, 1], child: 'n8', set: { visible: false } },
      { on: 'type', page: 1, child: 'n7', set: { x: 230 } },
      { on: 'type', page: 2, child: 'n8', set: { x: 230 } },
    ],
  },
  /** What a break unlocks. */
  GradeCom: {
    size: [260, 200],
    children: [
      ['caption', 'text', { x: 0, y: 0, w: 260, h: 36, skin: 'good', align: 'center' }],
      ['skill', 'CommonCom/SkillIconCom', { center: 'x', y: 44 }],
      ['name', 'text', { x: 0, y: 158, w: 260, h: 36, skin: 'name', align: 'center' }],
    ],
  },
  /** A skill's four grades. */
  SkillInfoPanel: {
    size: [720, 600],
    children: [
      ['n0', 'shape', { ...frame, skin: 'panel' }],
      ['n1', 'CommonCom/SkillIconCom', { x: 56, y: 36 }],
      ['n2', 'text', { x: 182, y: 44, w: 440, h: 44, skin: 'heading' }],
      ['n3', 'text', { x: 182, y: 94, w: 440, h: 34, skin: 'soft' }],
      ['n4', 'button', { right: 26, y: 14, w: 56, h: 56, skin: 'close', text: '×' }],
      ['n5', 'shape', { x: 56, y: 160, right: 56, h: 2, skin: 'line' }],
      ...alike('shape', ['n6', 'n7'], unseen),
      ...alike('rich', ['n8', 'n9', 'n10', 'n11'], { x: 60, y: 184, w: 600, wrap: true }, [0, 90]),
    ],
  },
  /** Anybody's hallow, in short. */
  HolyTip: {
    size: [720, 320],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['icon', 'loader', { x: 56, y: 36, w: 106, h: 106, skin: 'slot' }],
      ['name', 'text', { x: 182, y: 44, w: 440, h: 44, skin: 'heading' }],
      ['level', 'text', { x: 182, y: 94, w: 440, h: 34, skin: 'soft' }],
      ['close', 'button', { right: 26, y: 14, w: 56, h: 56, skin: 'close', text: '×' }],
      ['line', 'shape', { x: 56, y: 160, right: 56, h: 2, skin: 'line' }],
      ['desc', 'rich', { x: 60, y: 184, w: 600, wrap: true }],
    ],
  },
});

/**
 * Lets code that looks up package types through Packages know this one. The path is relative to
 * this file, so moving the file means changing it here as well as in the import.
 */
declare module '../../platform/kit/package' {
  // Has to be spelled exactly like the interface it extends. Under another name it would become a
  // separate interface beside it, and Packages would gain nothing.
  interface Packages {
    /**
     * Refers to the constant of this file, which is in scope inside the block. In a type position
     * typeof reads no value, so the entry does not depend on when the definition runs.
     */
    PageHallows: typeof PageHallows;
  }
}
