import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { dialogWell, frame, leftButton, rightButton } from './places';

export const PageSmelt = definePackage('PageSmelt', 'h9coe4kz', {
  /** Compounds god equipment. */
  PageSmelt: {
    size: [720, 1280],
    opaque: false,
    children: [
      ['bg', 'loader', { x: 0, y: 92, w: 720, h: 420, fit: 'cover', skin: 'well' }],
      ['com', 'PageSmelt/SmeltCom', { center: 'x', y: 110 }],
      ['tabUI', 'CommonCom/TabUICom', { x: 14, y: 520, right: 14 }],
      ['Items', 'list', { x: 24, y: 600, right: 24, bottom: 270, item: 'CommonCom/ItemIconCom', columns: 6, gap: [7, 12], virtual: true }],
      ['linetop', 'shape', { x: 14, y: 590, right: 14, h: 2, skin: 'line' }],
      ['slider', 'CommonCom/CountSliderCom', { center: 'x', bottom: 200 }],
      ['count', 'text', { center: 'x', bottom: 262, w: 300, h: 30, skin: 'number', align: 'center', visible: false }],
      ['actEntrance', 'PageSmelt/SmeltActivityEntranceItem', { right: 16, y: 112 }],
      ['amulet', 'CommonCom/ItemIconCom', { x: 24, y: 112 }],
      ['rate', 'PageSmelt/SmeltRate', { x: 200, y: 460 }],
      ['oneKeyCompose', 'AppPreload/Button', { x: 40, bottom: 126, w: 240, h: 66, skin: 'buttonBlue' }],
      ['composieBtn', 'PageSmelt/composeButton', { right: 40, bottom: 122 }],
      ['occupationComp', 'PageSmelt/composeButton', { center: 'x', bottom: 122 }],
    ],
    controllers: [['c1', 'plain', 'occupation']],
    gears: [
      { on: 'c1', page: 0, child: 'occupationComp', set: { visible: false } },
      { on: 'c1', page: 1, child: ['composieBtn', 'oneKeyCompose'], set: { visible: false } },
    ],
  },
  /** What goes in, what comes out, and how far it is. */
  SmeltCom: {
    size: [420, 340],
    opaque: false,
    children: [
      ['glow', 'shape', { center: 'x', y: 0, w: 250, h: 250, skin: 'glow' }],
      ['icon1', 'CommonCom/ItemIconCom', { center: 'x', y: 72 }],
      ['icon0', 'CommonCom/ItemIconCom', { x: 0, y: 160 }],
      ['jindu', 'shape', { x: 110, y: 262, w: 300, h: 26, skin: 'track' }],
      ['jindu1', 'loader', { x: 113, y: 265, w: 294, h: 20, skin: 'bar' }],
      ['jinduNum', 'text', { x: 110, y: 262, w: 300, h: 26, skin: 'number', align: 'center' }],
    ],
  },
  SmeltRate: {
    size: [320, 40],
    children: [
      ['bg', 'shape', { fill: true, skin: 'label' }],
      ['content', 'rich', { fill: true, align: 'center' }],
    ],
  },
  composeButton: {
    size: [306, 100],
    opaque: false,
    children: [
      ['cost', 'CommonCom/IconItem3', { center: 'x', y: 0, w: 200 }],
      ['button', 'AppPreload/Button', { x: 0, bottom: 0, w: 306, h: 62 }],
    ],
  },
  SmeltActivityEntranceItem: {
    size: [110, 130],
    children: [
      ['icon', 'loader', { center: 'x', y: 0, w: 84, h: 84, skin: 'gift' }],
      ['name', 'text', { x: 0, y: 82, w: 110, h: 24, skin: 'iconName', align: 'center' }],
      ['time', 'PageSmelt/Time_S', { x: 0, y: 106 }],
    ],
  },
  Time_S: { size: [110, 24], children: [['title', 'text', { fill: true, skin: 'small', align: 'center' }]] },
  PageArmCompoundCom1: {
    size: [116, 116],
    children: [
      ['icon', 'CommonCom/ItemIconCom', { x: 5, y: 5 }],
      ['select', 'shape', { fill: true, skin: 'selected', visible: false }],
      ['level2', 'text', { x: 14, y: 8, w: 60, h: 26, skin: 'number' }],
    ],
    controllers: [['c1', 'empty', 'filled']],
    gears: [{ on: 'c1', page: 0, child: 'level2', set: { visible: false } }],
  },
  SmeltTips: {
    size: [720, 640],
    children: [
      ['n0', 'AppPreload/DialogDiCom', frame],
      ['bg', 'shape', dialogWell],
      ['cancelButton', 'AppPreload/Button', leftButton],
      ['sureButton', 'AppPreload/Button', rightButton],
      ['list', 'list', { x: 60, y: 200, w: 600, h: 300, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16, align: 'center' }],
      ['icon', 'loader', { x: 170, y: 120, w: 40, h: 40, skin: 'coin', visible: false }],
      ['title1', 'rich', { x: 60, y: 116, w: 600, h: 48, size: 22, align: 'center' }],
      ['title2', 'rich', { x: 60, y: 160, w: 600, h: 32, skin: 'soft', align: 'center' }],
      ['num', 'text', { x: 60, y: 480, w: 600, h: 30, skin: 'number', align: 'center', visible: false }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageSmelt: typeof PageSmelt;
  }
}
