/*
 * Lays out a page that shows a number as a row of separate digit cells, with a button, the time
 * left and the texts about the award around it. The nesting runs from numList in Main to
 * RandomNum, and from its rollNum list to Label, each step naming the next component by string. A
 * cell holds both that list and a single Num text, and its transition t1 shrinks Num from 1.4 to
 * normal size in 240 ms. AppPreload is imported for its effect because the button is named by
 * string, too.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import { pageBack } from './places';

/**
 * The sizes depend on one another. Label and RandomNum are both 100 by 110, so one label fills the
 * cell exactly; change one and the other must follow, or parts of neighbouring labels would show.
 * numList is 110 high for the same reason, and its width of 560 takes five cells: 5 × 100 + 4 × 10
 * = 540. A sixth would need 650, so a longer number calls for a wider list or smaller cells. The
 * texts and gems below are placed at fixed heights and do not move when the row grows.
 */
export const PageLuckyCat = definePackage('PageLuckyCat', 'wggptbng', {
  Main: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['background', 'loader', pageBack],
      ['bg', 'loader', { x: 40, y: 130, w: 640, h: 360, fit: 'cover', skin: 'card' }],
      ['remainTime', 'text', { x: 40, y: 510, w: 640, h: 32, skin: 'gold', align: 'center' }],
      ['remainder', 'rich', { x: 40, y: 760, w: 640, h: 32, align: 'center' }],
      ['maxAward', 'text', { x: 300, y: 700, w: 300, h: 40, skin: 'big' }],
      ['needDiamond', 'text', { x: 340, y: 832, w: 200, h: 36, skin: 'number' }],
      ['act', 'text', { x: 40, y: 1010, w: 640, h: 32, skin: 'heading', align: 'center' }],
      ['actIntroduce', 'rich', { x: 60, y: 1046, w: 600, h: 90, skin: 'soft', align: 'center', wrap: true }],
      ['numList', 'list', { center: 'x', y: 570, w: 560, h: 110, item: 'PageLuckyCat/RandomNum', flow: 'right', gap: 10 }],
      ['btn', 'AppPreload/Button', { center: 'x', y: 880, w: 306, h: 72 }],
      ['zuanshi1', 'shape', { x: 250, y: 700, w: 40, h: 40, skin: 'gem' }],
      ['zuanshi2', 'shape', { x: 296, y: 832, w: 36, h: 36, skin: 'gem' }],
      ['n86', 'shape', { x: 60, y: 1000, right: 60, h: 2, skin: 'line' }],
    ],
  },
  /** A digit that rolls into its place. */
  RandomNum: {
    size: [100, 110],
    children: [
      ['bg', 'shape', { fill: true, skin: 'bubble' }],
      ['rollNum', 'list', { fill: true, item: 'PageLuckyCat/Label', touchable: false }],
      ['Num', 'text', { x: 0, y: -60, w: 100, h: 132, pivot: [0.5, 0.5], skin: 'big', size: 64, align: 'center' }],
    ],
    transitions: [['t1', { steps: [{ child: 'Num', scale: [1.4, 1], ms: 240, ease: 'backOut' }] }]],
  },
  Label: {
    kind: 'label',
    size: [100, 110],
    children: [['label', 'text', { fill: true, skin: 'big', size: 64, align: 'center' }]],
  },
  Award: {
    size: [400, 36],
    children: [
      ['icon', 'loader', { x: 0, y: 0, w: 36, h: 36, skin: 'gem' }],
      ['txt', 'rich', { x: 44, y: 0, w: 356, h: 36 }],
    ],
  },
});

/**
 * A block like this extends an existing module only when the file around it is a module itself;
 * the imports and the export above make it one. Without them it would declare a separate ambient
 * module instead.
 */
declare module '../../platform/kit/package' {
  // Merging adds to what other packages declare under this name and does not replace it, so this
  // entry can be written without knowing the others.
  interface Packages {
    /**
     * The key matches the name given to definePackage and the prefix in 'PageLuckyCat/RandomNum'
     * and 'PageLuckyCat/Label', which have to be renamed along with it.
     */
    PageLuckyCat: typeof PageLuckyCat;
  }
}
