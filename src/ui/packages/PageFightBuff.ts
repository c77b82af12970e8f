/*
 * Lays out the dialog that lists the buffs of both sides in a fight, and a small panel that
 * describes one buff. FightBuff has two mirrored columns of ComLine rows, each 320 wide with 30 to
 * the edge, and a ComLine holds one icon beside a grid of ComBuffIcon cells.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame } from './places';

/**
 * The grid in ComLine shows two rows of three: 3 × 56 + 2 × 14 = 196 of 200 across, and 50 + 2 +
 * 50 = 102 down, exactly its height. A larger ComBuffIcon therefore needs a taller ComLine too.
 */
export const PageFightBuff = definePackage('PageFightBuff', '4qwqxwx3', {
  /** The buffs of both sides. */
  FightBuff: {
    size: [720, 820],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['lineList1', 'list', { x: 30, y: 142, w: 320, bottom: 86, item: 'PageFightBuff/ComLine', gap: 8, virtual: true }],
      ['lineList2', 'list', { right: 30, y: 142, w: 320, bottom: 86, item: 'PageFightBuff/ComLine', gap: 8, virtual: true }],
      ['hint', 'text', { x: 40, bottom: 24, w: 640, h: 50, skin: 'soft', align: 'center' }],
      ['n1', 'shape', { x: 28, y: 98, w: 324, h: 38, skin: 'label' }],
      ['b2', 'shape', { right: 28, y: 98, w: 324, h: 38, skin: 'label' }],
      ['title1', 'text', { x: 28, y: 98, w: 324, h: 38, skin: 'heading', align: 'center' }],
      ['title2', 'text', { right: 28, y: 98, w: 324, h: 38, skin: 'heading', align: 'center' }],
    ],
  },
  ComLine: {
    size: [320, 112],
    children: [
      ['di', 'shape', { fill: true, skin: 'row' }],
      ['godItem', 'CommonCom/ItemIconCom', { x: 8, y: 8, scale: 0.9 }],
      ['iconList', 'list', { x: 112, y: 5, w: 200, h: 102, item: 'PageFightBuff/ComBuffIcon', columns: 3, gap: [14, 2], virtual: true }],
    ],
  },
  ComBuffIcon: {
    size: [56, 50],
    children: [
      ['buffIcon', 'loader', { x: 3, y: 0, w: 50, h: 50, skin: 'slot' }],
      ['overlap', 'text', { right: 0, bottom: 0, w: 44, h: 22, skin: 'number', size: 16, align: 'right' }],
      ['lessTime', 'text', { x: 0, y: 0, w: 44, h: 22, skin: 'number', size: 16 }],
    ],
  },
  FightBuffTips: {
    size: [600, 220],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'panel' }],
      ['titleBg1', 'shape', { x: 130, y: 62, right: 84, h: 2, skin: 'line' }],
      ['titleBg2', 'shape', { x: 20, y: 20, w: 90, h: 90, skin: 'slot' }],
      ['Close', 'button', { right: 14, y: 10, w: 60, h: 60, skin: 'close', text: '×' }],
      ['buffIcon', 'loader', { x: 25, y: 25, w: 80, h: 80 }],
      ['descName', 'text', { x: 130, y: 18, w: 380, h: 40, skin: 'heading' }],
      ['descTxt', 'rich', { x: 130, y: 74, w: 450, bottom: 16, wrap: true }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    /**
     * Takes the type of the constant above, so the entries are written down once.
     */
    PageFightBuff: typeof PageFightBuff;
  }
}
