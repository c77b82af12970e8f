/*
 * Describes the item dialogs and their smaller parts as data: looking at an item, using it,
 * composing pieces, choosing a count and previewing rewards. UseItemChild, UseItemCom and
 * DebrisCompose start from the same card rows and append their own, so a change to the card
 * reaches all three. Larger blocks are entries of their own, nested by a 'CommonCom/' string:
 * UseItemShow holds UseItemChild, UseItemCom holds UseCountCom, and DebrisCompose holds
 * DebrisWorkCom. The latter two blocks sit at y 300 of their dialogs, so the positions inside them
 * count from there. Controllers and gears hide the children that a plain form doesn't need.
 */
import { alike } from '../parts';
import { closeCorner, dialogWell, frame, leftButton, oneButton, rightButton, sheet } from '../places';

/** What every card about an item has. Its dialog puts the blocks below one another. */
const card = [
  ['MainBg', 'shape', { ...frame, skin: 'panel' }],
  ['headBg', 'shape', { x: 24, y: 12, right: 92, h: 118, skin: 'well' }],
  ['Item', 'CommonCom/ItemIconCom', { x: 36, y: 18 }],
  ['Quality', 'loader', { x: 36, y: 18, w: 106, h: 106, skin: 'bare' }],
  ['ItemName', 'rich', { x: 160, y: 28, h: 38, skin: 'name' }],
  ['preview', 'CommonCom/AfterName', { x: 500, y: 22 }],
  ['itemType', 'text', { x: 160, y: 78, h: 30, skin: 'soft' }],
  ['topDesc', 'text', { x: 240, y: 78, h: 30 }],
  ['MUse', 'text', { x: 48, y: 141, h: 32, skin: 'heading' }],
  ['MUse2', 'text', { x: 48, y: 177, h: 30, wrap: true }],
  ['Des', 'rich', { x: 48, y: 215, w: 624, skin: 'soft', wrap: true }],
  ['GetWayDes', 'text', { x: 48, y: 520, w: 624, h: 32, skin: 'heading' }],
  ['getWayList', 'list', { x: 40, y: 560, w: 640, h: 100, item: 'CommonCom/GetWayItemCom', gap: 10 }],
] as const;

/**
 * A whole child row, name and kind included, so the dialogs put it in their children as it is,
 * without spreading it. BatchCount, BatchItem, IconPreview and GroupPreview each have it first,
 * which gives all four a child called 'bg'; another child of theirs needs a different name.
 * Without "as const" it would widen from a fixed triple to an ordinary array, and the exact name
 * and kind would be lost to the type checker.
 */
const titledFrame = ['bg', 'AppPreload/DialogDiCom', frame] as const;
/**
 * Only settings, not a row: it has to be spread into a list's own settings, which supply the place
 * and the gap. In preItems it stands before the gap, and as later keys win in a spread, a key
 * written after it overrides the one here. Five columns must fit the list's width: at 624 with
 * four gaps of 22, (624 - 88) / 5 leaves 107.2 for each, so a wider gap or a sixth column needs a
 * wider list.
 */
const iconGrid = { item: 'CommonCom/ItemIconCom', columns: 5, virtual: true } as const;

/** The dialogs about items: what they are, what they may hold, how many of them. */
export const items = {
  UseItemShow: {
    size: [720, 760],
    children: [
      ['Part', 'CommonCom/UseItemChild', { fill: true }],
      ['Close', 'button', closeCorner],
    ],
    transitions: [['Close_2', { steps: [{ child: 'Part', alpha: [1, 0], ms: 200 }] }]],
  },
  /** Stands right behind an item's name, and leaves some room between them. */
  AfterName: {
    kind: 'button',
    size: [60, 50],
    children: [['icon', 'shape', { right: 0, y: 0, w: 50, h: 50, skin: 'magnifier' }]],
  },
  /** What an item is, does and where to get it. */
  UseItemChild: {
    size: [720, 760],
    children: [
      ...card,
      ['Basic', 'shape', { x: 36, y: 144, w: 648, h: 90, skin: 'well' }],
      ['basicText', 'rich', { x: 52, y: 180, w: 616, wrap: true }],
      ['QD', 'AppPreload/Button', { x: 207, y: 300, w: 306, h: 66 }],
      ['preText', 'text', { x: 48, y: 300, w: 624, h: 32, skin: 'heading' }],
      ['preItems', 'list', { x: 48, y: 340, w: 624, h: 240, ...iconGrid, gap: [22, 12] }],
    ],
  },
  UseItemCom: {
    size: [720, 760],
    children: [
      ...card,
      ['Close', 'button', closeCorner],
      ['n62', 'list', { x: 60, y: 300, w: 600, h: 100, item: 'CommonCom/IconItem3', columns: 3, gap: [50, 8] }],
      ['SliderPart', 'CommonCom/UseCountCom', { x: 0, y: 300 }],
    ],
    controllers: [['type', 'plain', 'income']],
    gears: [{ on: 'type', page: 0, child: 'n62', set: { visible: false } }],
  },
  UseCountCom: {
    size: [720, 200],
    opaque: false,
    children: [
      ['NumT', 'text', { x: 48, y: 12, w: 200, h: 32, skin: 'heading' }],
      ['count', 'CommonCom/CountSliderCom', { x: 80, y: 46 }],
      ['QD', 'AppPreload/Button', { ...oneButton, bottom: 0 }],
    ],
  },
  DebrisCompose: {
    size: [720, 900],
    children: [...card, ['Close', 'button', closeCorner], ['work', 'CommonCom/DebrisWorkCom', { x: 0, y: 300 }]],
  },
  /** The pieces, what they become, and how many of that. */
  DebrisWorkCom: {
    size: [720, 420],
    opaque: false,
    children: [
      ['well', 'shape', { x: 36, y: 0, right: 36, h: 336, skin: 'well' }],
      ['title', 'text', { x: 52, y: 8, w: 220, h: 34, skin: 'heading' }],
      ['need', 'text', { x: 280, y: 8, w: 388, h: 34, skin: 'soft', align: 'right' }],
      ...alike('CommonCom/ItemIconCom', ['debris', 'target'], { x: 190, y: 50 }, [234, 0]),
      ['arrow', 'shape', { center: 'x', y: 83, w: 40, h: 40, skin: 'arrow' }],
      ...alike('text', ['left', 'made'], { x: 143, y: 158, w: 200, h: 28, skin: 'number', align: 'center' }, [234, 0]),
      ['hint', 'text', { x: 52, y: 188, w: 616, h: 28, skin: 'soft', align: 'center' }],
      ['count', 'CommonCom/CountSliderCom', { x: 80, y: 240 }],
      ['total', 'text', { x: 152, y: 298, w: 416, h: 30, align: 'center' }],
      ['sell', 'AppPreload/Button', { ...leftButton, bottom: 0 }],
      ['compose', 'AppPreload/Button', { ...rightButton, bottom: 0 }],
    ],
    controllers: [['c1', 'plain', 'sellable']],
    gears: [
      { on: 'c1', page: 0, child: 'sell', set: { visible: false } },
      { on: 'c1', page: 0, child: 'compose', set: { x: 242 } },
    ],
  },

  BatchCount: {
    size: [720, 460],
    children: [
      titledFrame,
      ['well', 'shape', dialogWell],
      ['count', 'CommonCom/CountSliderCom', { x: 80, y: 160 }],
      ['subDesc', 'rich', { x: 60, y: 236, w: 600, h: 90, align: 'center', valign: 'middle', wrap: true }],
      ['button', 'CommonCom/CostButton', oneButton],
    ],
  },
  /** A box to tick, with what it stands for. */
  TickCom: {
    size: [150, 52],
    children: [
      ['box', 'shape', { x: 0, y: 6, w: 40, h: 40, skin: 'check' }],
      ['tick', 'shape', { x: 4, y: 10, w: 32, h: 32, skin: 'tick' }],
      ['title', 'rich', { x: 48, y: 0, right: 0, h: 52 }],
    ],
  },
  /** With a title alone, or with what it costs. */
  CostButton: {
    kind: 'button',
    size: [306, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'text', { x: 14, y: 0, right: 14, bottom: 0, skin: 'buttonText', align: 'center' }],
      ['costTitle', 'text', { x: 14, y: 0, w: 126, bottom: 0, skin: 'buttonText', align: 'right' }],
      ['costIcon', 'loader', { x: 148, center: 'y', w: 38, h: 38 }],
      ['num', 'text', { x: 190, y: 0, w: 106, bottom: 0, skin: 'buttonText', align: 'left' }],
    ],
    controllers: [['form', 'plain', 'cost']],
    gears: [{ on: 'form', page: 0, child: ['costTitle', 'costIcon', 'num'], set: { visible: false } }],
  },
  /** Its title has the picture of a money in it. */
  MoneyButton: {
    kind: 'button',
    size: [306, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'text', { fill: true, skin: 'buttonText', align: 'center' }],
      ['icon', 'loader', { x: 0, center: 'y', w: 36, h: 36 }],
    ],
  },
  BatchItem: {
    size: [720, 680],
    children: [
      titledFrame,
      ['well', 'shape', dialogWell],
      ['item', 'CommonCom/ItemIconCom', { x: 64, y: 118 }],
      ['barBg', 'loader', { x: 56, y: 110, w: 122, h: 122, skin: 'bare' }],
      ['itemName', 'rich', { x: 190, y: 120, w: 460, h: 38, skin: 'name' }],
      ['subDesc1', 'rich', { x: 190, y: 162, w: 460, h: 32 }],
      ['subDesc2', 'rich', { x: 190, y: 200, w: 466, h: 134, skin: 'soft', wrap: true }],
      ['n98', 'shape', { x: 64, y: 342, w: 28, h: 28, skin: 'clock' }],
      ['n99', 'rich', { x: 100, y: 340, w: 556, h: 32 }],
      ['count', 'CommonCom/CountSliderCom', { x: 80, y: 420 }],
      ['subIconTitle', 'text', { x: 120, y: 500, w: 210, h: 40, align: 'right' }],
      ['subIcon', 'loader', { x: 340, y: 500, w: 40, h: 40 }],
      ['subIconData', 'rich', { x: 388, y: 500, w: 240, h: 40, skin: 'name' }],
      ['QD', 'AppPreload/Button', oneButton],
      ['n101', 'CommonCom/RichButton', oneButton],
    ],
    controllers: [['c1', 'plain', 'thirdLine']],
    gears: [{ on: 'c1', page: 0, child: 'n99', set: { visible: false } }],
  },
  RichButton: {
    kind: 'button',
    size: [306, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['n2', 'rich', { fill: true, skin: 'buttonText', align: 'center' }],
    ],
  },

  IconPreview: {
    size: [720, 500],
    children: [
      titledFrame,
      ['well', 'shape', sheet],
      ['gods', 'list', { x: 50, y: 114, w: 620, bottom: 44, item: 'CommonCom/NamedIconCom', columns: 5, gap: [0, 6], virtual: true }],
    ],
  },
  NamedIconCom: { size: [124, 154], opaque: false, children: [['item', 'CommonCom/ItemIconCom', { x: 9, y: 4 }]] },
  GroupPreview: {
    size: [720, 820],
    children: [
      titledFrame,
      ['well', 'shape', sheet],
      ['rewards', 'list', { x: 40, y: 106, w: 640, bottom: 40, item: 'CommonCom/RewardGroupCom', gap: 8, virtual: true }],
    ],
  },
  RewardGroupCom: {
    size: [640, 166],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['day', 'text', { x: 16, y: 6, w: 608, h: 36, skin: 'heading' }],
      ['items', 'list', { x: 16, y: 48, w: 608, h: 108, item: 'CommonCom/ItemIconCom', flow: 'right', gap: 12 }],
    ],
  },
} as const;
