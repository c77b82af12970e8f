import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike, tab, titled } from './parts';
import { frame, itemRow, redPoint, spot } from './places';

const cost = {
  size: [150, 76],
  children: [
    ['icon', 'CommonCom/ItemIconCom', { x: 0, y: 0, scale: 0.7 }],
    ['num', 'text', { x: 80, y: 0, w: 70, h: 76, skin: 'number' }],
  ],
} as const;

export const PageHallows = definePackage('PageHallows', 'mgpn6mwu', {
  /** The seven hallows. */
  Main: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n7', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['n0', 'PageHallows/Hallow', { x: 80, y: 104 }],
      ['n1', 'PageHallows/Hallow', { x: 390, y: 190 }],
      ['n2', 'PageHallows/Hallow', { x: 80, y: 362 }],
      ['n3', 'PageHallows/Hallow', { x: 390, y: 448 }],
      ['n4', 'PageHallows/Hallow', { x: 80, y: 620 }],
      ['n5', 'PageHallows/Hallow', { x: 390, y: 706 }],
      ['n6', 'PageHallows/Hallow', { x: 80, y: 878 }],
    ],
  },
  Hallow: {
    kind: 'label',
    size: [250, 240],
    children: [
      ['n0', 'loader', { fill: true, skin: 'card' }],
      ['icon', 'loader', { center: 'x', y: 14, w: 140, h: 140 }],
      ['n1', 'shape', redPoint],
      ['n2', 'shape', { center: 'x', y: 60, w: 56, h: 56, skin: 'lock', visible: false }],
      ['n3', 'shape', { x: 10, y: 152, right: 10, h: 2, skin: 'goldLine' }],
      ['n4', 'shape', { x: 10, y: 196, right: 10, h: 34, skin: 'label' }],
      ['n5', 'text', { x: 10, y: 158, w: 230, h: 36, skin: 'name', align: 'center' }], // its name
      ['title', 'rich', { x: 10, y: 196, w: 230, h: 34, size: 18, align: 'center' }],
    ],
    controllers: [
      ['lock', 'open', 'locked'],
      ['type', '0', '1'],
    ],
    gears: [
      { on: 'lock', page: 1, child: 'n2', set: { visible: true } },
      { on: 'lock', page: 1, child: 'icon', set: { alpha: 0.5 } },
    ],
  },
  /** One hallow; "type" is the section that is shown. */
  HallowInfo: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['n0', 'loader', { fill: true, fit: 'cover', skin: 'page' }],
      ['n1', 'component', spot(360, 400)], // its model
      ['n2', 'text', { x: 110, y: 106, w: 500, h: 48, skin: 'title', align: 'center' }],
      ['n3', 'rich', { x: 110, y: 156, w: 500, h: 60, skin: 'soft', align: 'center', wrap: true }],
      ['n4', 'CommonCom/PowerCom', { center: 'x', y: 560 }],
      ['n5', 'AppPreload/Button', { center: 'x', bottom: 150, w: 306, h: 68 }], // gets it
      ['n6', 'button', { right: 16, y: 110, w: 64, h: 64, skin: 'roundGold' }], // resets it
      ...alike('PageHallows/Toggle', ['n7', 'n8', 'n9', 'n10'], { x: 14, y: 630 }, [175, 0]),
      ['n11', 'PageHallows/SkillCom', { x: 14, y: 712 }],
      ['n12', 'PageHallows/HaloCom', { x: 14, y: 712 }],
      ['n13', 'PageHallows/RefineCom', { x: 14, y: 712 }],
      ['n14', 'PageHallows/SpiritCom', { x: 14, y: 712 }],
      ['n15', 'component', spot(360, 400)], // effects
      ['n16', 'button', { x: 16, y: 110, w: 64, h: 64, skin: 'help', text: '?' }],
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
  Toggle: { ...tab([168, 66], ['button', 'up', 'down']), children: [...titled('bg', 'title', 'tab'), ['rp', 'shape', redPoint]] },
  /** Level and skill. */
  SkillCom: {
    size: [692, 430],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['skill', 'CommonCom/SkillIconCom', { x: 24, y: 60 }],
      ['skillTitle', 'text', { x: 24, y: 14, w: 200, h: 34, skin: 'heading' }],
      ['skillName', 'text', { x: 146, y: 60, w: 300, h: 34, skin: 'name' }],
      ['skillDesc', 'rich', { x: 146, y: 98, w: 520, h: 90, wrap: true }],
      ['level', 'text', { x: 24, y: 200, w: 640, h: 36, skin: 'title', align: 'center' }],
      ['costs', 'list', { x: 24, y: 246, w: 644, h: 80, item: 'PageHallows/Cost', flow: 'right', gap: 16, align: 'center' }],
      ['button', 'PageHallows/GradeButton', { center: 'x', bottom: 16 }],
    ],
  },
  /** Its halos. */
  HaloCom: {
    size: [692, 430],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['attrTitle', 'text', { x: 24, y: 14, w: 400, h: 34, skin: 'heading' }],
      ['attrs', 'list', { x: 24, y: 52, w: 644, h: 130, item: 'PageHallows/Property', columns: 2, gap: [10, 6] }],
      ['haloTitle', 'text', { x: 24, y: 196, w: 400, h: 34, skin: 'heading' }],
      ['halos', 'list', { x: 24, y: 240, w: 644, h: 140, item: 'PageHallows/HaloIcon', flow: 'right', gap: 18, align: 'center' }],
    ],
  },
  RefineCom: {
    size: [692, 430],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['before', 'loader', { x: 100, y: 20, w: 130, h: 130, skin: 'slot' }],
      ['arrow', 'shape', { center: 'x', y: 64, w: 44, h: 44, skin: 'arrow' }],
      ['after', 'loader', { right: 100, y: 20, w: 130, h: 130, skin: 'slot' }],
      ['attrs', 'list', { x: 24, y: 166, w: 644, h: 90, item: 'PageHallows/Property_2', columns: 2, gap: [10, 6] }],
      ['costs', 'list', { x: 24, y: 264, w: 420, h: 106, ...itemRow, gap: 12 }],
      ['button', 'PageHallows/GradeButton', { right: 24, bottom: 40 }],
    ],
  },
  SpiritCom: {
    size: [692, 430],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['spirits', 'list', { x: 46, y: 10, w: 600, h: 410, item: 'PageHallows/SpiritItem', flow: 'pages', virtual: true }],
      ['left', 'button', { x: 2, y: 180, w: 60, h: 60, skin: 'arrowLeft' }],
      ['right', 'button', { right: 2, y: 180, w: 60, h: 60, skin: 'arrow' }],
    ],
  },
  SpiritItem: {
    size: [600, 410],
    children: [
      ['bg', 'loader', { fill: true, fit: 'cover', skin: 'card' }],
      ['icon', 'loader', { x: 30, y: 60, w: 130, h: 130, skin: 'slot' }],
      ['title', 'text', { x: 20, y: 12, w: 560, h: 36, skin: 'heading', align: 'center' }],
      ['attrs', 'list', { x: 180, y: 60, w: 400, h: 140, item: 'PageHallows/Property', gap: 4 }],
      ['need', 'rich', { x: 20, y: 226, w: 560, h: 60, align: 'center', valign: 'middle', wrap: true }],
      ['button', 'PageHallows/GradeButton', { center: 'x', bottom: 30 }],
      ['effect', 'component', spot(95, 125)],
    ],
  },
  /** Its colour tells whether it leads on. */
  GradeButton: {
    kind: 'button',
    size: [260, 66],
    children: [...titled('bg', 'title'), ['rp', 'shape', redPoint]],
    controllers: [['type', 'first', 'second', 'gold', 'grey']],
    gears: [
      { on: 'type', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'type', page: 3, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
  HaloIcon: {
    size: [110, 132],
    children: [
      ['icon', 'loader', { x: 5, y: 0, w: 100, h: 100, skin: 'portrait' }],
      ['mask', 'shape', { x: 5, y: 0, w: 100, h: 100, skin: 'lock', visible: false }],
      ['level', 'text', { x: 0, y: 104, w: 110, h: 28, skin: 'number', align: 'center' }],
      ['rp', 'shape', { right: 6, y: 4, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
  },
  Property: {
    size: [315, 38],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 6, y: 4, w: 30, h: 30 }],
      ['name', 'text', { x: 42, y: 0, w: 150, h: 38, skin: 'soft' }],
      ['value', 'text', { right: 12, y: 0, w: 120, h: 38, align: 'right' }],
    ],
  },
  Property_2: {
    size: [315, 38],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['name', 'text', { x: 12, y: 0, w: 120, h: 38, skin: 'soft' }],
      ['value', 'text', { x: 134, y: 0, w: 80, h: 38 }],
      ['next', 'text', { right: 12, y: 0, w: 90, h: 38, skin: 'good', align: 'right' }],
    ],
  },
  Cost: cost,
  HaloCost: cost,
  /** A halo's next level. */
  HolaLvUpWindow: {
    size: [720, 720],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 40, y: 96, right: 40, bottom: 250, skin: 'well' }],
      ['n2', 'loader', { x: 60, y: 116, w: 100, h: 100, skin: 'portrait' }],
      ['n3', 'text', { x: 180, y: 120, w: 470, h: 40, skin: 'heading' }],
      ['n4', 'text', { x: 180, y: 168, w: 470, h: 36 }],
      ['n5', 'shape', { x: 60, y: 232, right: 60, h: 2, skin: 'line' }],
      ['n6', 'list', { x: 56, y: 244, w: 608, h: 200, item: 'PageHallows/Property_2', gap: 6 }],
      ['n7', 'list', { x: 60, bottom: 130, w: 600, h: 80, item: 'PageHallows/HaloCost', flow: 'right', gap: 16, align: 'center' }],
      ['n8', 'text', { x: 60, bottom: 216, w: 600, h: 30, skin: 'soft', align: 'center' }],
      ['n9', 'PageHallows/GradeButton', { center: 'x', bottom: 40 }],
      ['n10', 'text', { center: 'x', bottom: 40, w: 300, h: 66, skin: 'good', align: 'center', visible: false }], // highest level
      ['n11', 'component', spot(110, 166)],
    ],
  },
  /** Everything a hallow gives in the end. */
  PreviewWindow: {
    size: [720, 980],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n2', 'shape', { x: 30, y: 96, right: 30, h: 250, skin: 'well' }],
      ['n3', 'shape', { x: 30, y: 356, right: 30, h: 280, skin: 'well' }],
      ['n4', 'shape', { x: 30, y: 646, right: 30, bottom: 30, skin: 'well' }],
      ['n5', 'text', { x: 50, y: 104, w: 400, h: 36, skin: 'heading' }],
      ['n6', 'CommonCom/SkillIconCom', { x: 50, y: 150 }],
      ['n7', 'text', { x: 176, y: 150, w: 460, h: 36, skin: 'name' }],
      ['n8', 'rich', { x: 176, y: 190, w: 490, h: 146, wrap: true }],
      ['n9', 'text', { x: 50, y: 364, w: 400, h: 36, skin: 'heading' }],
      ['n10', 'list', { x: 50, y: 408, w: 620, h: 210, item: 'PageHallows/Property', columns: 2, gap: [-10, 8] }],
      ['n12', 'text', { x: 50, y: 654, w: 400, h: 36, skin: 'heading' }],
      ['n13', 'list', { x: 50, y: 698, w: 620, h: 230, item: 'PageHallows/Property', columns: 2, gap: [-10, 8] }],
      ['n14', 'shape', { x: 50, y: 142, right: 50, h: 2, skin: 'line' }],
      ['n15', 'shape', { x: 50, y: 402, right: 50, h: 2, skin: 'line' }],
      ['n16', 'shape', { x: 50, y: 692, right: 50, h: 2, skin: 'line' }],
    ],
  },
  /** A stage's end: what the next one opens. */
  UpGradeWindow: {
    size: [720, 680],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'shape', { x: 40, y: 96, right: 40, bottom: 220, skin: 'well' }],
      ['n2', 'text', { x: 60, y: 112, w: 600, h: 40, skin: 'heading', align: 'center' }],
      ['n3', 'text', { x: 120, y: 158, w: 180, h: 50, skin: 'big', align: 'center' }],
      ['n4', 'shape', { center: 'x', y: 166, w: 36, h: 36, skin: 'arrow' }],
      ['n5', 'text', { right: 120, y: 158, w: 180, h: 50, skin: 'big', align: 'center' }],
      ['n6', 'shape', { x: 60, y: 224, right: 60, h: 2, skin: 'line' }],
      ['n7', 'CommonCom/SkillIconCom', { x: 120, y: 244 }],
      ['n8', 'PageHallows/HaloIcon', { right: 120, y: 240 }],
      ['n13', 'list', { x: 60, bottom: 120, w: 600, h: 80, item: 'PageHallows/Cost', flow: 'right', gap: 16, align: 'center' }],
      ['n14', 'PageHallows/GradeButton', { center: 'x', bottom: 36 }],
      ['n15', 'text', { x: 60, y: 380, w: 600, h: 50, skin: 'soft', align: 'center' }],
    ],
    controllers: [['type', 'plain', 'skill', 'halo', 'both']],
    gears: [
      { on: 'type', page: [0, 2], child: 'n7', set: { visible: false } },
      { on: 'type', page: [0, 1], child: 'n8', set: { visible: false } },
    ],
  },
  /** A skill's four grades. */
  SkillInfoPanel: {
    size: [720, 860],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'CommonCom/SkillIconCom', { x: 40, y: 104 }],
      ['n2', 'text', { x: 166, y: 104, w: 500, h: 40, skin: 'title' }],
      ['n3', 'text', { x: 166, y: 150, w: 500, h: 34, skin: 'soft' }],
      ...alike('rich', ['n4', 'n5', 'n6', 'n7'], { x: 60, y: 240, w: 600, h: 130, wrap: true }, [0, 146]),
      ...alike('shape', ['n8', 'n9', 'n10', 'n11'], { x: 40, y: 230, right: 40, h: 2, skin: 'line' }, [0, 146]),
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageHallows: typeof PageHallows;
  }
}
