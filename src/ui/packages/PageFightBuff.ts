import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame } from './places';

export const PageFightBuff = definePackage('PageFightBuff', '4qwqxwx3', {
  /** The buffs of both sides. */
  FightBuff: {
    size: [720, 900],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['lineList1', 'list', { x: 30, y: 140, w: 320, h: 720, item: 'PageFightBuff/ComLine', gap: 8 }],
      ['lineList2', 'list', { right: 30, y: 140, w: 320, h: 720, item: 'PageFightBuff/ComLine', gap: 8 }],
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
      ['iconList', 'list', { x: 112, y: 8, w: 200, h: 96, item: 'PageFightBuff/ComBuffIcon', columns: 4, gap: 4 }],
    ],
  },
  ComBuffIcon: {
    size: [46, 46],
    children: [
      ['buffIcon', 'loader', { fill: true, skin: 'slot' }],
      ['overlap', 'text', { right: 2, bottom: 0, w: 30, h: 18, skin: 'number', size: 14, align: 'right' }],
      ['lessTime', 'text', { x: 2, y: 0, w: 30, h: 18, skin: 'number', size: 14 }],
    ],
  },
  FightBuffTips: {
    size: [600, 220],
    children: [
      ['Bg', 'shape', { fill: true, skin: 'panel' }],
      ['titleBg1', 'shape', { x: 130, y: 62, right: 20, h: 2, skin: 'line' }],
      ['titleBg2', 'shape', { x: 20, y: 20, w: 90, h: 90, skin: 'slot' }],
      ['Close', 'button', { right: 14, y: 10, w: 60, h: 60, skin: 'close', text: '×' }],
      ['buffIcon', 'loader', { x: 25, y: 25, w: 80, h: 80 }],
      ['descName', 'text', { x: 130, y: 18, w: 380, h: 40, skin: 'heading' }],
      ['descTxt', 'rich', { x: 130, y: 74, w: 450, h: 130, wrap: true }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageFightBuff: typeof PageFightBuff;
  }
}
