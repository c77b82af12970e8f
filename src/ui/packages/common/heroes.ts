/*
 * Holds the layouts of the hero and dragon dialogs and of the small parts they are built from, as
 * plain data with no behaviour. An entry gives a size and children written as name, kind and
 * settings; a kind such as 'CommonCom/ArmCellCom' points by string to another entry, so renaming a
 * key means changing those strings too. Where a component has several looks, a controller lists
 * its pages and gears change named children on a given page. Shared placements such as the frame
 * and the close corner come from '../places', so an edit there moves many dialogs at once.
 */
import type { Components } from '../../../platform/kit/package';
import { closeCorner, frame, leftButton, oneButton, rightButton, spot, titleTop, unseen } from '../places';

/** Heroes and dragons, and what they wear. */
/** With a shaft: a turned triangle doesn't show where it points. */
const pointer = { w: 76, h: 76, text: '→', skin: 'heading', size: 60, align: 'center', pivot: [0.5, 0.5] } as const;

/**
 * Gears name pages by position, counted from 0 after the controller's name: in ArmCellCom 'state',
 * locked is 0, so [1, 2, 3] hides the lock for open, empty and worn. A page put in the middle
 * shifts the numbers behind it. Sizes depend on each other: six ArmCellCom of 101 with gaps of 6
 * fill 636, and the loose cells at x 2, 109 and 216 keep that step of 107. The bar in PotenHalfCom
 * lies at -65 to 0, outside its 65 wide box, and its pivot is its right edge, so half a turn
 * brings it wholly into view.
 */
export const heroes = {
  /** All about a hero. */
  GodInfoDialog: {
    size: [720, 790],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n14', 'shape', { x: 170, y: 102, w: 506, h: 48, skin: 'label' }],
      ['n25', 'loader', { x: 41, y: 99, w: 116, h: 116 }],
      ['n1', 'CommonCom/ItemIconCom', { x: 46, y: 104 }],
      ['n9', 'rich', { x: 186, y: 102, w: 330, h: 48, skin: 'name' }],
      ['n3', 'text', { x: 520, y: 102, w: 140, h: 48, align: 'right' }], // job
      ['n2', 'CommonCom/PowerNumCom', { x: 170, y: 166 }],
      ['n10', 'text', { x: 400, y: 166, w: 180, h: 40, skin: 'soft', align: 'right' }],
      ['n20', 'text', { x: 590, y: 166, w: 86, h: 40 }], // breakthrough
      ['n6', 'group', { x: 0, y: 0 }], // basics
      ['n11', 'text', { x: 46, y: 226, w: 400, h: 36, skin: 'heading', group: 'n6' }],
      ['n18', 'button', { right: 44, y: 220, w: 44, h: 44, skin: 'help', text: '?', group: 'n6' }],
      ['n19', 'list', { x: 44, y: 270, w: 632, h: 78, item: 'CommonCom/IconLineCom', columns: 2, gap: [12, 6], group: 'n6' }],
      ['n12', 'text', { x: 46, y: 358, w: 400, h: 36, skin: 'heading', group: 'n6' }],
      ['n16', 'list', { x: 44, y: 398, w: 632, h: 110, item: 'CommonCom/SkillIconCom', flow: 'right', gap: 24, group: 'n6' }],
      ['n13', 'text', { x: 46, y: 518, w: 400, h: 36, skin: 'heading', group: 'n6' }],
      ['n17', 'list', { x: 44, y: 558, w: 632, h: 112, item: 'CommonCom/WornCellCom', flow: 'right', gap: 8, group: 'n6' }],
      ['n33', 'CommonCom/ArmTalentCom', { x: 40, y: 222, visible: false }],
      ['n4', 'button', { center: 'x', bottom: 32, w: 306, h: 62 }], // arms and talents
      ['n5', 'text', { center: 'x', bottom: 32, w: 290, h: 62, skin: 'buttonText', align: 'center', touchable: false }],
      ['n23', 'CommonCom/ReturnCom', { right: 40, bottom: 32, visible: false }],
      ['n15', 'shape', unseen],
    ],
    controllers: [['state', 'attributes', 'arms']],
    gears: [
      { on: 'state', page: 1, child: 'n6', set: { visible: false } },
      { on: 'state', page: 1, child: 'n33', set: { visible: true } },
    ],
  },
  IconLineCom: {
    size: [310, 36],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 6, y: 3, w: 30, h: 30 }],
      ['txt', 'rich', { x: 44, y: 0, right: 6, h: 36 }],
    ],
  },
  /** A place for equipment, with its level of strengthening, or one for a special piece. */
  WornCellCom: {
    size: [106, 106],
    children: [
      ['bg', 'shape', { fill: true, skin: 'slot' }],
      ['item', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['strength', 'text', { right: 8, bottom: 4, w: 70, h: 24, skin: 'number', align: 'right', touchable: false }],
    ],
    controllers: [['c1', 'ordinary', 'special']],
    gears: [{ on: 'c1', page: 1, child: 'strength', set: { visible: false } }],
  },
  /** A slot of a hero's potential. */
  PotenSlotCom: {
    size: [130, 164],
    children: [
      ['bg', 'shape', { x: 0, y: 0, w: 130, h: 130, skin: 'portrait' }],
      ['n1', 'CommonCom/PotenArcCom', { x: 0, y: 0, touchable: false }],
      ['n2', 'loader', { x: 15, y: 15, w: 100, h: 100 }],
      ['padlock', 'shape', { x: 39, y: 39, w: 52, h: 52, skin: 'lock' }],
      ['n5', 'text', { x: 15, y: 88, w: 100, h: 28, skin: 'iconName', align: 'center' }],
      ['n7', 'text', { x: 0, y: 134, w: 130, h: 28, skin: 'iconName', align: 'center' }],
      ['n8', 'shape', { right: 6, y: 6, w: 22, h: 22, skin: 'redPoint', visible: false }],
    ],
    controllers: [['lock', 'open', 'locked']],
    gears: [
      { on: 'lock', page: 0, child: 'padlock', set: { visible: false } },
      { on: 'lock', page: 1, child: 'n2', set: { alpha: 0.3 } },
    ],
  },
  PotenArcCom: {
    size: [130, 130],
    children: [
      ['arc1', 'CommonCom/PotenHalfCom', { x: 65, y: 0 }],
      ['arc2', 'CommonCom/PotenHalfCom', { x: 0, y: 0, pivot: [0.5, 0.5], rotation: 180 }],
    ],
  },
  /** Cuts off its half of the ring until that turns into it. */
  PotenHalfCom: { size: [65, 130], scroll: 'down', children: [['bar', 'loader', { x: -65, y: 0, w: 65, h: 130, pivot: [1, 0.5] }]] },
  SkillIconCom: {
    size: [106, 106],
    children: [
      ['bg', 'loader', { fill: true, skin: 'slot' }],
      ['icon', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['mask', 'shape', { fill: true, skin: 'iconShade', visible: false }],
      ['lock', 'loader', { center: 'both', w: 40, h: 40, skin: 'lock', visible: false }],
      ['level', 'text', { right: 8, bottom: 4, w: 90, h: 24, skin: 'number', align: 'right' }],
    ],
  },
  ArmTalentCom: {
    size: [640, 610],
    children: [
      ['n7', 'text', { x: 6, y: 4, w: 400, h: 36, skin: 'heading' }],
      ['n2', 'list', { x: 2, y: 44, w: 636, bottom: 350, item: 'CommonCom/ArmCellCom', columns: 6, gap: [6, 8] }],
      ['n3', 'CommonCom/ArmCellCom', { x: 2, bottom: 241 }],
      ['n4', 'CommonCom/ArmCellCom', { x: 109, bottom: 241 }],
      ['n5', 'CommonCom/ArmCellCom', { x: 216, bottom: 241 }],
      ['n8', 'text', { x: 6, bottom: 188, w: 400, h: 36, skin: 'heading' }],
      ['n6', 'list', { x: 8, bottom: 10, w: 624, h: 170, item: 'CommonCom/PotenSlotCom', flow: 'right', gap: 50, align: 'center' }],
    ],
  },
  ArmCellCom: {
    size: [101, 101],
    children: [
      ['bg', 'loader', { fill: true, skin: 'slot' }],
      ['color', 'shape', { x: 14, bottom: 2, right: 14, h: 6, skin: 'barBlue' }],
      ['icon', 'loader', { x: 10, y: 10, right: 10, bottom: 10 }],
      ['level', 'text', { right: 8, bottom: 8, w: 86, h: 24, skin: 'number', align: 'right' }],
      ['lock', 'shape', { center: 'x', y: 8, w: 32, h: 32, skin: 'lock' }],
      ['open', 'text', { x: 2, y: 42, w: 97, h: 50, size: 18, align: 'center', wrap: true }],
    ],
    controllers: [
      ['state', 'locked', 'open', 'empty', 'worn'],
      ['quality', 'blue', 'yellow', 'red', 'special'],
    ],
    gears: [
      { on: 'state', page: [1, 2, 3], child: ['lock', 'open'], set: { visible: false } },
      { on: 'quality', page: 1, child: 'color', set: { skin: 'bar' } },
      { on: 'quality', page: 2, child: 'color', set: { skin: 'barRed' } },
      { on: 'quality', page: 3, child: 'color', set: { skin: 'barGreen' } },
    ],
  },
  ReturnCom: {
    size: [640, 62],
    children: [
      ['n1', 'text', { x: 0, y: 0, w: 440, h: 62, skin: 'gold' }],
      ['n0', 'AppPreload/Button', { right: 0, y: 0, w: 190, skin: 'buttonBlue' }],
    ],
  },
  GodSkinTips: {
    size: [720, 640],
    children: [
      ['Back', 'loader', { ...frame, skin: 'panel' }],
      ['EquiptQualityBg', 'loader', { x: 30, y: 80, w: 660, h: 130, skin: 'well' }],
      ['close', 'button', closeCorner],
      ['icon', 'CommonCom/ItemIconCom', { x: 46, y: 92 }],
      ['skill', 'CommonCom/SkillIconCom', { x: 46, bottom: 30 }],
      ['line', 'shape', { x: 40, bottom: 188, right: 40, h: 2, skin: 'line' }],
      ['attr', 'rich', { x: 46, y: 334, w: 628, h: 110, wrap: true, grows: true }],
      ['name', 'rich', { x: 170, y: 104, w: 480, h: 36, skin: 'name' }],
      ['PartText', 'rich', { x: 170, y: 148, w: 480, h: 30 }],
      ['baseTitle', 'text', { x: 46, y: 294, w: 400, h: 32, skin: 'heading' }],
      ['skillTitle', 'text', { x: 46, bottom: 146, w: 400, h: 32, skin: 'heading' }],
      ['skillName', 'text', { x: 170, bottom: 68, w: 480, h: 32, skin: 'name' }],
      ['desc2', 'rich', { x: 46, y: 224, w: 628, h: 64, skin: 'soft', wrap: true }],
    ],
    controllers: [['c1', 'plain', 'skill']],
    gears: [{ on: 'c1', page: 0, child: ['skill', 'line', 'skillTitle', 'skillName'], set: { visible: false } }],
  },
  GodSuitExtrAttrTips: {
    size: [720, 640],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['attrList', 'list', { x: 46, y: 100, w: 628, bottom: 30, item: 'CommonCom/AttrIconLine', gap: 8 }],
    ],
  },
  AttrIconLine: {
    size: [628, 40],
    children: [
      ['icon', 'loader', { x: 6, y: 4, w: 32, h: 32 }],
      ['txt', 'rich', { x: 48, y: 0, right: 0, h: 40 }],
    ],
  },
  GodRuneDescDlg: {
    size: [560, 220],
    children: [
      ['bg', 'shape', { fill: true, skin: 'panel' }],
      ['close', 'button', { right: 14, y: 12, w: 60, h: 60, skin: 'close', text: '×' }],
      ['rune', 'CommonCom/ItemIconCom', { x: 24, y: 40 }],
      ['name', 'text', { x: 150, y: 24, w: 320, h: 40, skin: 'heading' }],
      ['desc', 'rich', { x: 150, y: 76, w: 390, h: 130, wrap: true }],
    ],
  },
  ImprintUpGrade: {
    size: [720, 760],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['n1', 'CommonCom/ImprintItem', { x: 40, y: 100 }],
      ['n2', 'CommonCom/ImprintItem', { x: 390, y: 100 }],
      ['n3', 'shape', { center: 'x', y: 280, w: 44, h: 44, skin: 'arrow' }],
      ['n4', 'list', { x: 60, y: 530, w: 600, h: 80, item: 'CommonCom/ImprintCost', flow: 'right', gap: 20, align: 'center' }],
      ['n5', 'AppPreload/Button', oneButton],
      ['n6', 'shape', { x: 40, y: 518, right: 40, h: 2, skin: 'line' }],
      ['n7', 'component', spot(0, 0)],
      ['n8', 'component', spot(0, 0)],
      ['n9', 'text', { x: 60, bottom: 50, w: 600, h: 40, skin: 'heading', align: 'center', visible: false }],
      ['n10', 'component', spot(360, 300)], // effects
    ],
    controllers: [
      ['type', '0', '1'],
      ['max', '0', '1'],
    ],
    gears: [
      { on: 'max', page: 1, child: ['n4', 'n5'], set: { visible: false } },
      { on: 'max', page: 1, child: 'n9', set: { visible: true } },
    ],
  },
  ImprintItem: {
    size: [290, 400],
    children: [
      ['n0', 'shape', { fill: true, skin: 'card' }],
      ['n1', 'loader', { x: 8, y: 8, right: 8, h: 50, skin: 'plate' }],
      ['n2', 'CommonCom/ItemIconCom', { center: 'x', y: 72 }],
      ['n3', 'text', { x: 8, y: 8, right: 8, h: 50, skin: 'name', align: 'center' }],
      ['n4', 'text', { x: 16, y: 196, w: 258, h: 30, skin: 'heading' }],
      ['n5', 'rich', { x: 16, y: 230, w: 258, h: 160, size: 18, wrap: true }],
    ],
  },
  ImprintCost: {
    size: [180, 70],
    children: [
      ['n0', 'CommonCom/ItemIconCom', { x: 0, y: 0, scale: 0.66 }],
      ['n1', 'rich', { x: 80, y: 0, w: 100, h: 70 }],
    ],
  },
  /** A book of pictures with tabs. */
  GodArtifactPicDialog: {
    size: [720, 1060],
    children: [
      ['n0', 'shape', { ...frame, skin: 'panel' }],
      ['n2', 'shape', { center: 'x', y: 14, w: 400, h: 58, skin: 'plate' }],
      ['ChooseList', 'list', { x: 36, y: 96, w: 648, h: 64, item: 'CommonCom/TabItem', flow: 'right', gap: 4 }],
      ['linetop', 'shape', { x: 30, y: 168, right: 30, h: 2, skin: 'line' }],
      ['close', 'button', closeCorner],
      ['items', 'list', { x: 40, y: 184, w: 640, bottom: 26, item: 'CommonCom/ItemIconCom', columns: 5, gap: [27, 40], virtual: true }],
      ['title', 'text', titleTop],
    ],
  },
  /** Which element beats which. */
  GodEleRestraintDlg: {
    size: [720, 520],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['close', 'button', closeCorner],
      ['water', 'shape', { x: 305, y: 100, w: 110, h: 110, skin: 'water' }],
      ['fire', 'shape', { x: 460, y: 300, w: 110, h: 110, skin: 'fire' }],
      ['wood', 'shape', { x: 150, y: 300, w: 110, h: 110, skin: 'wood' }],
      ['arrow_0', 'text', { ...pointer, x: 402, y: 214, rotation: 55 }],
      ['arrow_1', 'text', { ...pointer, x: 322, y: 322, rotation: 180 }],
      ['arrow_2', 'text', { ...pointer, x: 242, y: 214, rotation: -55 }],
      ['dark', 'shape', { x: 150, y: 200, w: 130, h: 130, skin: 'dark' }],
      ['light', 'shape', { x: 440, y: 200, w: 130, h: 130, skin: 'light' }],
      ['arrow_3', 'text', { ...pointer, x: 322, y: 190, rotation: 0 }],
      ['arrow_4', 'text', { ...pointer, x: 322, y: 268, rotation: 180 }],
      ['title', 'text', titleTop],
      ['relation', 'text', { x: 60, y: 440, w: 600, h: 40, skin: 'heading', align: 'center' }],
    ],
    controllers: [['c1', 'cycle', 'pair']],
    gears: [
      { on: 'c1', page: 1, child: ['water', 'fire', 'wood', 'arrow_0', 'arrow_1', 'arrow_2'], set: { visible: false } },
      { on: 'c1', page: 0, child: ['dark', 'light', 'arrow_3', 'arrow_4'], set: { visible: false } },
    ],
  },
  SelectGodDialogCom: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['godList', 'list', { x: 50, y: 104, w: 620, bottom: 136, item: 'CommonCom/ItemIconCom', columns: 5, gap: [22, 40], virtual: true }],
      ['sure', 'AppPreload/Button', oneButton],
    ],
  },
  UpStarSelectGodsDialog: {
    size: [720, 960],
    children: [
      ['bgCom', 'AppPreload/DialogDiCom', frame],
      ['titleBg2', 'loader', { x: 40, y: 92, w: 640, h: 70, skin: 'well' }],
      ['tipIcon', 'shape', { x: 56, y: 112, w: 30, h: 30, skin: 'tip' }],
      ['godList', 'list', { x: 50, y: 180, w: 620, bottom: 180, item: 'CommonCom/GodPickCom', columns: 5, gap: [22, 36], virtual: true }],
      ['oneKey', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
      ['tipTxt', 'rich', { x: 98, y: 92, w: 570, h: 70, valign: 'middle', wrap: true }],
      ['selected', 'text', { x: 50, bottom: 112, w: 620, h: 32, align: 'center' }],
    ],
    controllers: [['c1', '0', '1']],
  },
  /** A hero or item to choose. */
  GodPickCom: {
    size: [106, 106],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 0, y: 0 }],
      ['lock', 'shape', { right: 4, y: 4, w: 30, h: 30, skin: 'lock', visible: false }],
    ],
  },
  CheckDragonDlg: {
    size: [720, 860],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['dragonIcon', 'CommonCom/DragonHeadCom', { x: 48, y: 104 }],
      ['quality', 'loader', { x: 43, y: 99, w: 122, h: 122, touchable: false }],
      ['n2', 'shape', { x: 40, y: 254, right: 40, h: 2, skin: 'line' }],
      ['n3', 'shape', { x: 40, y: 400, right: 40, h: 2, skin: 'line' }],
      ['star', 'text', { x: 520, y: 168, w: 150, h: 30, skin: 'starText' }],
      ['power', 'CommonCom/PowerNumCom', { x: 176, y: 208 }],
      ['attrs', 'list', { x: 48, y: 302, w: 624, h: 84, item: 'CommonCom/CheckDragonAttr', columns: 2, gap: [10, 4] }],
      ['skills', 'list', { x: 48, y: 452, w: 624, h: 120, item: 'CommonCom/CheckDragonSkill', flow: 'right', gap: 12 }],
      ['gods', 'list', { x: 48, y: 626, w: 624, h: 200, item: 'CommonCom/CheckDragonTrainer', columns: 4, gap: 8 }],
      ['level', 'text', { x: 176, y: 168, w: 200, h: 30 }],
      ['name', 'text', { x: 176, y: 104, w: 490, h: 50, skin: 'name', size: 28 }],
      ['starText', 'text', { x: 330, y: 168, w: 180, h: 30, skin: 'soft', align: 'right' }],
      ['attrText', 'text', { x: 48, y: 264, w: 300, h: 32, skin: 'heading' }],
      ['skillText', 'text', { x: 48, y: 410, w: 300, h: 32, skin: 'heading' }],
      ['trainText', 'text', { x: 48, y: 584, w: 300, h: 32, skin: 'heading' }],
    ],
  },
  CheckDragonAttr: {
    size: [305, 36],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'loader', { x: 8, y: 4, w: 28, h: 28 }],
      ['text', 'rich', { x: 44, y: 0, right: 8, h: 36 }],
    ],
  },
  CheckDragonSkill: {
    size: [104, 104],
    children: [
      ['bg', 'shape', { fill: true, skin: 'slot' }],
      ['icon', 'loader', { x: 8, y: 8, right: 8, bottom: 8 }],
      ['lvldi', 'shape', { right: 0, bottom: 0, w: 36, h: 28, skin: 'plate' }],
      ['level', 'text', { right: 0, bottom: 0, w: 36, h: 28, size: 18, align: 'center' }],
      ['lock', 'shape', { center: 'both', w: 44, h: 44, skin: 'lock' }],
    ],
  },
  CheckDragonTrainer: {
    size: [150, 170],
    children: [
      ['god', 'CommonCom/ItemIconCom', { center: 'x', y: 30 }],
      ['name', 'rich', { x: 0, y: 0, w: 150, h: 28, size: 18 }],
      ['count', 'text', { x: 0, y: 140, w: 150, h: 28, align: 'center' }],
    ],
  },
  DragonHeadCom: {
    size: [112, 112],
    children: [
      ['n0', 'loader', { fill: true, skin: 'slot' }],
      ['n1', 'loader', { x: 5, y: 5, right: 5, bottom: 5 }],
      ['n2', 'text', { x: 8, y: 4, w: 60, h: 24, skin: 'number' }],
      ['n3', 'text', { x: 4, bottom: 4, w: 104, h: 24, skin: 'starText', align: 'center' }],
    ],
  },
  PowerNumCom: {
    size: [220, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['icon', 'shape', { x: 6, y: 4, w: 32, h: 32, skin: 'swords' }],
      ['num', 'text', { x: 46, y: 0, right: 8, h: 40, skin: 'heading' }],
    ],
  },
  AttrLineCom: {
    size: [305, 36],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['name', 'text', { x: 12, y: 0, w: 160, h: 36, skin: 'soft' }],
      ['value', 'text', { right: 12, y: 0, w: 120, h: 36, align: 'right' }],
    ],
  },
} as const satisfies Components;
