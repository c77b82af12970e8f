/*
 * Lays out the windows for looking at, choosing, feeding, comparing and strengthening gear,
 * together with the small parts they are built from. Windows place parts such as Pane, Button and
 * Slot by string, and lists name theirs in item, so a size changed in one part shows up in several
 * windows. Variants are controller pages counted from 0: pages: { look: 1 } gives a Button its
 * blue skin, while page 0 has no gear and keeps the gold one. Some children share a place, such as
 * item1 and unknown in CompareDlg, and no gear picks between them, so the code behind the window
 * must.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { closeCorner, frame, itemRow, leftButton, oneButton, redPoint, rewardRow, rightButton, sheet, spot } from './places';

/** Headings, lines and paragraphs below one another. */
const textColumn = { item: 'PageGodGear/Line', gap: 0 } as const;
/**
 * Shared settings for a list of prices, without x, y or w, which each window adds. The height of
 * 40 is that of one Cost, so the row holds a single line. At 150 wide with gaps of 16, three costs
 * take 482 and fit the 640 of moneys, while four would take 648. StrengthDlg turns the row into a
 * column by giving h, flow, gap and align again. This works only because they come after the
 * spread, where the later key wins. Its h of 84 holds two costs, 40 + 2 + 40 = 82, but not a
 * third.
 */
const costRow = { h: 40, item: 'PageGodGear/Cost', flow: 'right', gap: 16, align: 'center' } as const;
/**
 * Shared settings for a row of body places, used by StrengthDlg and LevelsDlg, which add only y.
 * The numbers follow from Slot: four times its width of 152 is 608 with no gap, and 157 is its
 * height. If Slot changes size, both must change with it, and a fifth slot would not fit the
 * width. Centred in a window of 720, the row starts at x 56. In StrengthDlg it runs from y 88 to
 * 245, and desc begins at 246, so there is no room for a taller slot without moving what follows.
 */
const slotRow = { center: 'x', w: 608, h: 157, item: 'PageGodGear/Slot', flow: 'right', gap: 0, align: 'center' } as const;
/**
 * Gives the arrow that stands between a left and a right half. Centred in 720, its 36 cover x 342
 * to 378, which leaves 6 on either side between a pane ending at 40 + 296 = 336 and one starting
 * at 384. The argument is the top edge, so pass the wanted middle less 18: the panes of LevelsDlg
 * run from y 100 to 400, their middle is 250, and the call is between(232). When a pane changes
 * height or moves, its arrow has to be worked out anew, as nothing ties the two together.
 */
const between = (y: number) => ({ center: 'x', y, w: 36, h: 36, skin: 'arrow' }) as const;

/** The windows about what heroes wear. */
export const PageGodGear = definePackage('PageGodGear', 'ge4rw1nd', {
  // Small parts

  Button: {
    kind: 'button',
    size: [236, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['title', 'rich', { x: 3, y: 0, right: 3, bottom: 0, skin: 'buttonText', align: 'center' }],
      ['redPoint', 'shape', { ...redPoint, right: -6, y: -6 }],
    ],
    controllers: [['look', 'gold', 'blue', 'grey']],
    gears: [
      { on: 'look', page: 1, child: 'bg', set: { skin: 'buttonBlue' } },
      { on: 'look', page: 2, child: 'bg', set: { skin: 'buttonGrey' } },
    ],
  },
  CheckBox: {
    size: [420, 48],
    children: [
      ['box', 'shape', { x: 0, y: 4, w: 40, h: 40, skin: 'check' }],
      ['tick', 'shape', { x: 6, y: 10, w: 28, h: 28, skin: 'tick' }],
      ['txt', 'text', { x: 52, y: 0, right: 0, h: 48, size: 22 }],
      ['price', 'rich', { x: 52, y: 0, w: 120, h: 48, size: 22 }],
    ],
  },
  Heading: { size: [620, 28], children: [['txt', 'rich', { fill: true, skin: 'heading' }]] },
  Line: { size: [620, 26], children: [['txt', 'rich', { fill: true, size: 20 }]] },
  Paragraph: { size: [620, 26], children: [['txt', 'rich', { x: 0, y: 0, w: 620, size: 20, wrap: true }]] },
  Gap: { size: [10, 10], children: [] },
  /** An enchantment, on the colour of its grade. */
  Enchantment: {
    size: [620, 60],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['mark', 'shape', { x: 0, y: 0, w: 10, bottom: 0, skin: 'bar' }],
      ['txt', 'rich', { x: 22, y: 12, w: 586, size: 20, wrap: true }],
    ],
    controllers: [['bgColor', 'orange', 'red', 'blue', 'none']],
    gears: [
      { on: 'bgColor', page: 1, child: 'mark', set: { skin: 'barRed' } },
      { on: 'bgColor', page: 2, child: 'mark', set: { skin: 'barBlue' } },
      { on: 'bgColor', page: 3, child: 'mark', set: { visible: false } },
    ],
  },
  Attribute: {
    size: [210, 30],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 26, h: 26, leads: 'name' }],
      ['name', 'text', { x: 32, y: 3, size: 20, color: '#8db8e0' }],
      ['value', 'text', { x: 120, y: 3, size: 20 }],
    ],
  },
  Cost: {
    size: [150, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36 }],
      ['txt', 'rich', { x: 42, y: 8, size: 20 }],
    ],
  },
  Strength: {
    kind: 'label',
    size: [52, 26],
    children: [
      ['bg', 'shape', { fill: true, skin: 'toast' }],
      ['title', 'text', { fill: true, size: 18, color: '#8cff8c', align: 'center' }],
    ],
  },
  /** A place on a hero's body. */
  Slot: {
    size: [152, 157],
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 23, y: 19 }],
      ['select', 'shape', { x: 21, y: 17, w: 110, h: 110, skin: 'selected', visible: false }],
      ['part', 'text', { x: 1, y: 129, w: 150, h: 26, skin: 'soft', align: 'center' }],
      ['strength', 'PageGodGear/Strength', { x: 75, y: 97, visible: false }],
    ],
  },

  // One thing

  /** Tells about one piece of gear. What stands below its head is placed by the screen. */
  Card: {
    size: [720, 600],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['close', 'button', closeCorner],
      ['icon', 'CommonCom/ItemIconCom', { x: 54, y: 40 }],
      ['quality', 'loader', { x: 46, y: 32, w: 122, h: 122, touchable: false }],
      ['name', 'rich', { x: 190, y: 34, w: 430, h: 42, size: 28, bold: true }],
      ['part', 'rich', { x: 190, y: 84, w: 340, h: 30, size: 20 }],
      ['score', 'rich', { x: 190, y: 116, w: 340, h: 30, size: 20 }],
      ['god', 'CommonCom/ItemIconCom', { x: 540, y: 60, scale: 0.9 }],
      ['line', 'shape', { x: 40, y: 170, right: 40, h: 2, skin: 'line' }],
      ['texts', 'list', { ...textColumn, x: 50, y: 176, w: 620, h: 100 }],
      ['counter', 'PageGodGear/Counter', { x: 80, y: 300 }],
      ['gain', 'PageGodGear/Gain', { x: 80, y: 420 }],
      ...alike('PageGodGear/Button', ['button0', 'button1', 'button2'], { x: 50, y: 500 }),
      ['ways', 'CommonCom/GetWayCom', { x: 40, y: 580 }],
    ],
  },
  Counter: {
    size: [560, 104],
    opaque: false,
    children: [
      ['sellNumTxt', 'rich', { x: 0, y: 0, w: 560, h: 34, size: 22, align: 'center' }],
      ['slider', 'CommonCom/CountSliderCom', { x: 0, y: 40 }],
    ],
  },
  Gain: {
    size: [560, 44],
    children: [
      ['title', 'text', { x: 0, y: 0, w: 262, h: 44, size: 22, align: 'right' }],
      ['icon', 'loader', { x: 273, y: 2, w: 40, h: 40 }],
      ['num', 'text', { x: 322, y: 0, w: 230, h: 44, skin: 'heading' }],
    ],
  },

  // Choosing

  ChoiceDlg: {
    size: [720, 1060],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', { ...sheet, bottom: 110 }],
      ['list', 'list', { x: 38, y: 104, right: 38, bottom: 118, item: 'PageGodGear/Choice', gap: 8, virtual: true }],
      ['none', 'text', { x: 60, y: 480, w: 600, h: 40, skin: 'soft', size: 22, align: 'center' }],
      ['strength', 'PageGodGear/Button', { ...oneButton, bottom: 28, pages: { look: 1 } }],
    ],
  },
  Choice: {
    size: [644, 188],
    children: [
      ['bg', 'loader', { fill: true, fit: 'stretch' }],
      ['icon', 'CommonCom/ItemIconCom', { x: 14, y: 20 }],
      ['name', 'rich', { x: 134, y: 10, w: 388, h: 32, size: 22, bold: true }],
      ['score', 'rich', { x: 134, y: 44, w: 380, h: 28, size: 20 }],
      ...alike('PageGodGear/Attribute', ['attrItem0', 'attrItem1'], { x: 134, y: 74 }, [200, 0]),
      ['bonus', 'text', { x: 134, y: 104, w: 350, h: 28, skin: 'gold' }],
      ...alike('PageGodGear/Attribute', ['attrItem2', 'attrItem3', 'attrItem4'], { x: 134, y: 132, scale: 0.88 }),
      ['about', 'rich', { x: 134, y: 46, w: 356, h: 136, size: 18, wrap: true }],
      ['god', 'CommonCom/ItemIconCom', { x: 536, y: 8, scale: 0.66 }],
      ['wearer', 'text', { x: 510, y: 80, w: 122, h: 24, skin: 'soft', align: 'center' }],
      ['wearButton', 'PageGodGear/Button', { right: 12, bottom: 12, w: 126, h: 56 }],
    ],
  },
  /** Gear grows by using up other gear: the places for it, and below them the bag. */
  FeedDlg: {
    size: [720, 1120],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['curIcon', 'CommonCom/ItemIconCom', { x: 150, y: 104 }],
      ['arrow', 'shape', between(140)],
      ['nextIcon', 'CommonCom/ItemIconCom', { x: 464, y: 104 }],
      ...alike('shape', ['curWell', 'nextWell'], { x: 53, y: 210, w: 300, h: 110, skin: 'well' }, [314, 0]), // some names are dark
      ...alike('rich', ['curText', 'nextText'], { x: 53, y: 216, w: 300, h: 110, size: 20, align: 'center', wrap: true }, [314, 0]),
      ['progressTitle', 'text', { x: 50, y: 330, w: 170, h: 32, skin: 'heading' }],
      ['progress', 'PageGodGear/Progress', { x: 226, y: 330 }],
      ['costTitle', 'rich', { x: 50, y: 378, w: 620, h: 32, skin: 'heading' }],
      ['costs', 'list', { ...itemRow, x: 50, y: 418, w: 620, h: 112, gap: 20, align: 'center' }],
      ['tabBg', 'loader', { x: 44, y: 538, w: 58, h: 45 }],
      ['tabIcon', 'loader', { x: 55, y: 542, w: 36, h: 36 }],
      ['tabName', 'text', { x: 112, y: 540, w: 400, h: 40, skin: 'heading' }],
      ['well', 'shape', { x: 36, y: 586, right: 36, h: 368, skin: 'well' }],
      ['bag', 'list', { x: 55, y: 598, w: 610, h: 344, item: 'CommonCom/ItemIconCom', columns: 5, gap: [20, 12], virtual: true }],
      ['none', 'text', { x: 60, y: 750, w: 600, h: 40, skin: 'soft', size: 22, align: 'center' }],
      ['price', 'list', { ...costRow, x: 50, y: 966, w: 620 }],
      ['onekeyInput', 'PageGodGear/Button', { ...leftButton, pages: { look: 1 } }],
      ['upLevelButton', 'PageGodGear/Button', rightButton],
    ],
  },
  Progress: {
    kind: 'progress',
    size: [444, 32],
    children: [
      ['bg', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'shape', { x: 3, y: 3, right: 3, h: 26, skin: 'barGreen' }],
      ['amount', 'text', { fill: true, skin: 'number', align: 'center' }],
    ],
  },

  // Before and after

  Pane: {
    size: [296, 500],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['icon', 'CommonCom/ItemIconCom', { center: 'x', y: 22 }],
      ['quality', 'loader', { center: 'x', y: 14, w: 122, h: 122, touchable: false }],
      ['strength', 'PageGodGear/Strength', { x: 146, y: 100, visible: false }],
      ['best', 'shape', { x: 16, y: 14, w: 56, h: 56, skin: 'crown', visible: false }],
      ['preview', 'button', { right: 14, y: 14, w: 52, h: 52, skin: 'help', text: '?', visible: false }],
      ['name', 'rich', { x: 8, y: 140, right: 8, h: 32, size: 22, bold: true, align: 'center' }],
      ['texts', 'list', { ...textColumn, x: 18, y: 172, w: 260, bottom: 12 }],
    ],
  },
  Unknown: {
    size: [296, 500],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['mark', 'shape', { center: 'x', y: 130, w: 110, h: 110, skin: 'question' }],
      ['txt', 'text', { x: 20, y: 264, right: 20, h: 120, skin: 'soft', size: 20, align: 'center', wrap: true }],
    ],
  },
  /** A weapon or an arm beside what a price makes of it. */
  CompareDlg: {
    size: [720, 860],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['item0', 'PageGodGear/Pane', { x: 40, y: 100 }],
      ['arrow', 'shape', between(330)],
      ['item1', 'PageGodGear/Pane', { x: 384, y: 100 }],
      ['unknown', 'PageGodGear/Unknown', { x: 384, y: 100 }],
      ['tips', 'text', { x: 50, y: 612, w: 620, h: 70, skin: 'soft', size: 20, align: 'center', valign: 'middle', wrap: true }],
      ['lock', 'PageGodGear/CheckBox', { x: 190, y: 624 }],
      ['otherWay', 'PageGodGear/Button', { x: 200, y: 618, w: 320, h: 60 }],
      ['moneys', 'list', { ...costRow, x: 40, y: 700, w: 640 }],
      ['button', 'PageGodGear/Button', { x: 242, bottom: 36, h: 66 }],
      ['save', 'PageGodGear/Button', rightButton],
      ['effect1', 'component', spot(436, 123)], // with their offsets, effects meet the result
    ],
  },
  StrengthDlg: {
    size: [720, 1010],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['equips', 'list', { ...slotRow, y: 88 }],
      ['desc', 'text', { x: 50, y: 246, w: 620, h: 56, skin: 'soft', align: 'center', valign: 'middle', wrap: true }],
      ['cur', 'PageGodGear/Pane', { x: 40, y: 310, h: 330 }],
      ['arrow', 'shape', between(456)],
      ['next', 'PageGodGear/Pane', { x: 384, y: 310, h: 330 }],
      ['oneCosts', 'list', { ...costRow, x: 90, y: 660, w: 230, h: 84, flow: 'down', gap: 2, align: 'left' }],
      ['fiveCosts', 'list', { ...costRow, x: 410, y: 660, w: 230, h: 84, flow: 'down', gap: 2, align: 'left' }],
      ['one', 'PageGodGear/Button', { x: 70, y: 756, pages: { look: 1 } }],
      ['five', 'PageGodGear/Button', { x: 414, y: 756 }],
      ['line', 'shape', { x: 40, y: 866, right: 40, h: 2, skin: 'line' }],
      ['resonance', 'PageGodGear/Button', { x: 70, bottom: 40, pages: { look: 1 } }],
      ['reset', 'PageGodGear/Button', { x: 414, bottom: 40, pages: { look: 1 } }],
      ['effNode', 'component', spot(445, 441)],
    ],
  },
  /** What a level grants. */
  LevelPane: {
    size: [296, 300],
    children: [
      ['bg', 'shape', { fill: true, skin: 'card' }],
      ['title', 'rich', { x: 8, y: 12, right: 8, h: 32, skin: 'heading', align: 'center' }],
      ['level', 'text', { x: 8, y: 50, right: 8, h: 56, skin: 'big', align: 'center' }],
      ['attrs', 'list', { x: 24, y: 120, right: 12, bottom: 12, item: 'PageGodGear/Attribute', gap: 6 }],
      ['maxLv', 'text', { x: 16, y: 120, right: 16, h: 80, skin: 'gold', align: 'center', valign: 'middle', wrap: true }],
    ],
  },
  LevelsDlg: {
    size: [720, 660],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['cur', 'PageGodGear/LevelPane', { x: 40, y: 100 }],
      ['arrow', 'shape', between(232)],
      ['next', 'PageGodGear/LevelPane', { x: 384, y: 100 }],
      ['tipsIcon', 'shape', { x: 46, y: 428, w: 28, h: 28, skin: 'tip' }],
      ['tipsText', 'text', { x: 84, y: 414, w: 590, h: 56, skin: 'soft', size: 20, valign: 'middle', wrap: true }],
      ['equips', 'list', { ...slotRow, y: 472 }],
    ],
  },

  // Lists

  RefundDlg: {
    size: [720, 520],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['labelDesc', 'rich', { x: 60, y: 96, w: 600, h: 120, size: 23, align: 'center', valign: 'middle', wrap: true }],
      ['well', 'shape', { x: 40, y: 226, right: 40, h: 150, skin: 'well' }],
      ['itemList', 'list', { ...rewardRow, x: 54, y: 248, w: 612, h: 112 }],
      ['reset', 'PageGodGear/Button', oneButton],
    ],
  },
  EnchantPreDlg: {
    size: [720, 620],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', sheet],
      ['items', 'list', { x: 38, y: 104, right: 38, bottom: 38, item: 'PageGodGear/EnchantText', gap: 8, virtual: true }],
    ],
  },
  EnchantText: {
    size: [644, 110],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 16, y: 19, w: 72, h: 72 }],
      ['desc', 'rich', { x: 104, y: 12, w: 524, h: 86, size: 22, valign: 'middle', wrap: true, grows: true }],
    ],
  },
});

/**
 * Types only: this block tells the compiler about the package, while the components themselves
 * come from the definePackage call above, which runs when the file is imported. Code that needs
 * the windows at run time therefore has to import this file for real, since a type-only import is
 * erased and would not run that call.
 */
declare module '../../platform/kit/package' {
  // Opens the existing interface again rather than declaring a new one, so the name has to stay
  // exactly Packages. A different spelling would compile as a separate interface and leave this
  // package out of the one the kit knows.
  interface Packages {
    /**
     * Follows whatever type definePackage gives back for the table, so a new window or part needs
     * no change here. The constant must stay at the top level of the file for typeof to reach it.
     * The key is the same word that opens strings such as 'PageGodGear/Pane', so it has to change
     * along with them.
     */
    PageGodGear: typeof PageGodGear;
  }
}
