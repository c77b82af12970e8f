/*
 * Lays out the windows for office grades: the overview of grades and marks, the upgrade of a mark,
 * and the notice of a higher grade. Lists name the component for their rows by path, and the row
 * sizes fit the list's width, so the two have to change together. What depends on state goes
 * through controllers: Grade recolours its stage, and Upgrade swaps its right half. Gain serves
 * both the sums of the overview and the rights in a grade's row, so a change to it shows in both.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame, oneButton, spot } from './places';

/**
 * Three Gains with two gaps of 6 take 3 × 146 + 12 = 450 of the 460 in sums. In Grade the
 * connector runs from y 100 to 116 while the background ends at 102, so it bridges the space to
 * the next row; its middle, x 59, is also the icon's. Upgrade's columns at x 36 and 394 leave 68
 * between them for the arrow of 44. On page 1 of max the arrow, next, costs and button are hidden
 * and the note stands where next was; on page 0 only the note is hidden.
 */
export const PageOffice = definePackage('PageOffice', 'office01', {
  /** All grades, and the marks. */
  Overview: {
    size: [720, 1120],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['marksWell', 'shape', { x: 36, y: 96, right: 36, h: 330, skin: 'well' }],
      ['grade', 'loader', { x: 52, y: 106, w: 110, h: 110 }],
      ['markTotal', 'text', { x: 126, y: 180, w: 70, h: 34, skin: 'starText', size: 24 }],
      ['sumLabel', 'text', { x: 210, y: 106, w: 450, h: 34, skin: 'heading' }],
      ['sums', 'list', { x: 210, y: 146, w: 460, h: 84, item: 'PageOffice/Gain', flow: 'grid', columns: 3, gap: 6 }],
      ['marksLabel', 'text', { x: 56, y: 244, w: 600, h: 34, skin: 'heading' }],
      ['marks', 'list', { x: 46, y: 288, w: 628, h: 124, item: 'PageOffice/MarkSlot', flow: 'right', align: 'center' }],
      ['rightsLabel', 'text', { x: 56, y: 440, w: 400, h: 34, skin: 'heading' }],
      ['stageLabel', 'text', { right: 56, y: 440, w: 180, h: 34, skin: 'heading', align: 'right' }],
      ['grades', 'list', { x: 36, y: 482, right: 36, bottom: 36, item: 'PageOffice/Grade', virtual: true }],
    ],
  },
  /** An attribute's sign and a number. */
  Gain: {
    size: [146, 36],
    children: [
      ['icon', 'loader', { x: 0, y: 3, w: 30, h: 30 }],
      ['value', 'text', { x: 36, y: 0, right: 0, h: 36, size: 20 }],
    ],
  },
  MarkSlot: {
    size: [104, 120],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 4, y: 10, scale: 0.92 }],
      ['effect', 'component', spot(0, 0)],
    ],
  },
  Grade: {
    size: [648, 116],
    children: [
      ['connector', 'shape', { x: 56, y: 100, w: 6, h: 16, skin: 'goldLine' }],
      ['bg', 'shape', { x: 0, y: 0, right: 0, h: 102, skin: 'row' }],
      ['icon', 'loader', { x: 16, y: 8, w: 86, h: 86 }],
      ['name', 'text', { x: 120, y: 12, w: 360, h: 36, skin: 'name' }],
      ['rights', 'list', { x: 120, y: 54, w: 510, h: 36, item: 'PageOffice/Gain', flow: 'right' }],
      ['none', 'text', { x: 120, y: 54, w: 440, h: 36, skin: 'soft' }],
      ['stage', 'text', { right: 20, y: 12, w: 130, h: 36, skin: 'good', size: 22, align: 'right' }],
    ],
    controllers: [['color', 'reached', 'ahead']],
    gears: [{ on: 'color', page: 1, child: 'stage', set: { color: '#ff8a7a' } }],
  },
  Upgrade: {
    size: [720, 710],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['now', 'PageOffice/MarkLevel', { x: 36, y: 100 }],
      ['arrow', 'shape', { center: 'x', y: 250, w: 44, h: 44, skin: 'arrow' }],
      ['next', 'PageOffice/MarkLevel', { x: 394, y: 100 }],
      ['costs', 'list', { x: 60, y: 520, w: 600, h: 56, item: 'PageOffice/Cost', flow: 'right', align: 'center' }],
      ['note', 'text', { x: 400, y: 240, w: 280, h: 110, skin: 'heading', align: 'center', wrap: true }],
      ['upgrade', 'AppPreload/Button', oneButton],
      // Offsets of effects are measured from here, and this place counts twice.
      ['effects', 'component', spot(475, 301)],
    ],
    controllers: [['max', 'no', 'yes']],
    gears: [
      { on: 'max', page: 0, child: 'note', set: { visible: false } },
      { on: 'max', page: 1, child: ['arrow', 'next', 'costs', 'upgrade'], set: { visible: false } },
    ],
  },
  MarkLevel: {
    size: [290, 390],
    children: [
      ['bg', 'shape', { fill: true, skin: 'well' }],
      ['icon', 'CommonCom/ItemIconCom', { center: 'x', y: 18 }],
      ['name', 'text', { x: 10, y: 132, right: 10, h: 34, skin: 'name', align: 'center' }],
      ['label', 'text', { x: 10, y: 176, right: 10, h: 32, skin: 'heading', align: 'center' }],
      ['attributes', 'rich', { x: 20, y: 216, right: 20, bottom: 14, size: 22, align: 'center', wrap: true }],
    ],
  },
  Cost: {
    size: [200, 56],
    children: [
      ['icon', 'loader', { x: 10, y: 2, w: 52, h: 52 }],
      ['count', 'rich', { x: 68, y: 0, right: 0, h: 56, size: 22 }],
    ],
  },
  /** A higher grade. */
  Rise: {
    size: [720, 860],
    children: [
      ['panel', 'shape', { x: 40, y: 160, right: 40, bottom: 70, skin: 'panel', touchable: false }],
      ['head', 'CommonCom/HappyGetCom', { x: 0, y: 0, touchable: false }],
      ['icon', 'loader', { center: 'x', y: 230, w: 180, h: 180 }],
      ['label', 'text', { x: 80, y: 430, right: 80, h: 40, skin: 'heading', align: 'center' }],
      ['changes', 'list', { x: 100, y: 486, w: 520, h: 270, item: 'PageOffice/Change', gap: 6 }],
      ['goOn', 'text', { x: 60, bottom: 10, right: 60, h: 40, skin: 'soft', align: 'center' }],
    ],
  },
  Change: {
    size: [520, 48],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['name', 'rich', { x: 20, y: 0, w: 190, h: 48, size: 22 }],
      ['before', 'text', { x: 210, y: 0, w: 110, h: 48, size: 22, align: 'right' }],
      ['arrow', 'shape', { x: 336, y: 10, w: 28, h: 28, skin: 'arrow' }],
      ['after', 'text', { x: 380, y: 0, w: 130, h: 48, skin: 'good', size: 22 }],
    ],
  },
});

/**
 * Merges the package into the kit's Packages interface, for the type checker alone.
 */
declare module '../../platform/kit/package' {
  // An interface, unlike a type alias, can be declared again elsewhere, which is how these package
  // modules each add their own entry.
  interface Packages {
    /**
     * The type is taken from the constant, so whatever definePackage infers from the layouts comes
     * through without a second edit here.
     */
    PageOffice: typeof PageOffice;
  }
}
