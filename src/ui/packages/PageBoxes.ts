/*
 * Declares the layouts of several pop-up boxes as plain data: a gift picker with ticks, rewards
 * above a progress bar, a wheel of prizes and a dialog with a list of privileges. Boxes name their
 * parts by "Package/Component" strings, so a key and the strings that point to it must change
 * together. The bare imports run first the packages that some of those strings lead to. Places
 * also depend on each other: the five stops start at 75 in steps of 127 and are 120 wide, so their
 * middles run from 135 to 643, just the span of the 508-wide bar.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { alike } from './parts';
import { closeCorner, dialogWell, frame, oneButton, sheet, titleTop } from './places';

/**
 * OptionalGift and RssTip share this entry, so a change moves the frame of both; ProRewardPreview
 * has its own, set 40 in from the sides. "as const" keeps the tuple and its literal strings, which
 * would otherwise widen to a loose array. The slot name below serves the wheel: slots 130 wide in
 * steps of 170 run clockwise from the upper left, with item4 to item6 stepping back from 465 to
 * 125, and leave 295, 310 for the free one.
 */
const dialogFrame = ['n0', 'AppPreload/DialogDiCom', frame] as const;
const slot = 'PageBoxes/WheelSlot';

/** Boxes that ask the player something before they open, and what tells of rewards to come. */
export const PageBoxes = definePackage('PageBoxes', 'bx7q2mwd', {
  OptionalGift: {
    size: [720, 780],
    children: [
      dialogFrame,
      ['well', 'shape', dialogWell],
      ['tip1', 'text', { x: 60, y: 102, w: 600, h: 68, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 50, y: 176, w: 620, bottom: 132, item: 'PageBoxes/Option', columns: 5, gap: [0, 10] }],
      ['button', 'AppPreload/Button', oneButton],
    ],
  },
  Option: {
    size: [124, 214],
    opaque: false,
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 9, y: 4 }],
      ['gouBg', 'shape', { x: 36, y: 158, w: 52, h: 52, skin: 'check' }],
      ['gou', 'shape', { x: 42, y: 164, w: 40, h: 40, skin: 'tick', touchable: false }],
    ],
  },
  ProRewardPreview: {
    size: [780, 470],
    children: [
      ['n0', 'AppPreload/DialogDiCom', { x: 40, y: 0, right: 40, bottom: 0 }],
      ['well', 'shape', { ...sheet, x: 60, right: 60 }],
      ['progress', 'PageBoxes/Progress', { x: 135, y: 252 }],
      ...alike('PageBoxes/Stop', ['prgs1', 'prgs2', 'prgs3', 'prgs4', 'prgs5'], { x: 75, y: 126 }, [127, 0]),
      ['tipIcon', 'shape', { x: 84, y: 356, w: 32, h: 32, skin: 'tip' }],
      ['desc', 'rich', { x: 126, y: 330, w: 570, h: 84, valign: 'middle', wrap: true }],
    ],
  },
  Progress: {
    size: [508, 24],
    children: [
      ['track', 'shape', { fill: true, skin: 'track' }],
      ['bar', 'loader', { x: 2, y: 2, right: 2, h: 20, skin: 'bar' }],
    ],
  },
  Stop: {
    size: [120, 190],
    opaque: false,
    children: [
      ['item', 'CommonCom/ItemIconCom', { x: 7, y: 0 }],
      ['mark', 'shape', { center: 'x', y: 122, w: 32, h: 32, skin: 'grip' }],
      ['num', 'text', { x: 0, y: 158, w: 120, h: 30, skin: 'number', align: 'center' }],
    ],
  },
  /** The free reward in the middle, the others around it. */
  RotateRewardBox: {
    size: [720, 860],
    children: [
      ['panel', 'shape', { ...frame, skin: 'panel' }],
      ['bg', 'loader', { x: 30, y: 90, right: 30, h: 570, fit: 'cover', skin: 'well' }],
      ['title', 'text', titleTop],
      ['close', 'button', closeCorner],
      ...alike(slot, ['item0', 'item1', 'item2'], { x: 125, y: 140 }, [170, 0]),
      ['item3', slot, { x: 465, y: 310 }],
      ...alike(slot, ['item4', 'item5', 'item6'], { x: 465, y: 480 }, [-170, 0]),
      ['item7', slot, { x: 125, y: 310 }],
      ['free', slot, { x: 295, y: 310 }],
      ['tips', 'rich', { x: 60, y: 674, w: 600, h: 80, align: 'center', wrap: true }],
      ['freeButton', 'AppPreload/Button', oneButton],
      ['button', 'CommonCom/CostButton', oneButton],
    ],
    controllers: [['c1', 'free', 'paid']],
    gears: [
      { on: 'c1', page: 0, child: 'button', set: { visible: false } },
      { on: 'c1', page: 1, child: 'freeButton', set: { visible: false } },
    ],
  },
  WheelSlot: {
    size: [130, 130],
    children: [
      ['plate', 'shape', { fill: true, skin: 'plate' }],
      ['item', 'CommonCom/ItemIconCom', { x: 12, y: 12 }],
      ['select', 'shape', { x: -4, y: -4, right: -4, bottom: -4, skin: 'selected', visible: false, touchable: false }],
    ],
  },
  RssTip: {
    size: [720, 700],
    children: [
      dialogFrame,
      ['well', 'shape', dialogWell],
      ['n8', 'loader', { x: 50, y: 106, w: 620, h: 180, fit: 'cover' }],
      ['n1', 'list', { x: 60, y: 300, w: 600, bottom: 132, item: 'PageBoxes/Privilege', gap: 14 }],
      ['n4', 'AppPreload/Button', oneButton],
    ],
  },
  Privilege: {
    size: [600, 80],
    children: [
      ['n0', 'text', { x: 0, y: 0, w: 600, h: 34, skin: 'heading' }],
      ['n1', 'rich', { x: 0, y: 38, w: 600, wrap: true }],
    ],
  },
});

/**
 * Merges into an interface that the kit declares; it is for the type checker and leaves nothing
 * behind at run time. The path must lead to the same module as the import at the top, or the entry
 * would not reach the shared interface.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * The key is spelled like the name given to definePackage above, and typeof follows whatever
     * that call returns, so there is no second description to keep in step.
     */
    PageBoxes: typeof PageBoxes;
  }
}
