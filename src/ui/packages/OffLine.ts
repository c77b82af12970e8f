import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { titled } from './parts';
import { dialogWell, oneButton } from './places';

export const OffLine = definePackage('OffLine', '6bn7kvkj', {
  /** What was gained while the player was away. */
  InCome: {
    size: [720, 900],
    children: [
      ['bg', 'OffLine/BG', { fill: true }],
      ['title', 'text', { x: 100, y: 20, w: 520, h: 46, skin: 'title', align: 'center' }],
      ['time', 'rich', { x: 60, y: 104, w: 600, h: 40, align: 'center' }],
      ['list', 'list', { x: 60, y: 160, w: 600, h: 560, item: 'OffLine/Reward', columns: 2, gap: 10 }],
      ['button', 'AppPreload/Button', oneButton],
    ],
  },
  /** Fights at once what hours would bring. */
  FastWar: {
    size: [720, 760],
    children: [
      ['bg', 'OffLine/BG', { fill: true }],
      ['title', 'text', { x: 100, y: 20, w: 520, h: 46, skin: 'title', align: 'center' }],
      ['content', 'rich', { x: 60, y: 110, w: 600, h: 120, align: 'center', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 60, y: 250, w: 600, h: 240, item: 'CommonCom/ItemIconCom', columns: 5, gap: 18, align: 'center' }],
      ['count', 'text', { x: 60, bottom: 130, w: 600, h: 34, skin: 'soft', align: 'center' }],
      ['free', 'OffLine/FastButton', { x: 86, bottom: 36 }],
      ['fight', 'OffLine/FightButton', { right: 86, bottom: 36 }],
    ],
  },
  BG: {
    size: [720, 900],
    children: [
      ['n0', 'AppPreload/DialogDiCom', { fill: true }],
      ['n1', 'shape', dialogWell],
    ],
  },
  Label: {
    kind: 'label',
    size: [290, 40],
    children: [
      ['icon', 'loader', { x: 0, y: 2, w: 36, h: 36 }],
      ['title', 'rich', { x: 44, y: 0, w: 246, h: 40 }],
    ],
  },
  Reward: {
    size: [295, 64],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['icon', 'loader', { x: 10, y: 8, w: 48, h: 48 }],
      ['num', 'text', { x: 68, y: 0, w: 216, h: 64, skin: 'number', size: 22 }],
    ],
  },
  FastButton: { kind: 'button', size: [236, 66], children: titled('bg', 'title', 'buttonBlue') },
  FightButton: {
    kind: 'button',
    size: [236, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['icon', 'loader', { x: 20, y: 14, w: 38, h: 38 }],
      ['title', 'text', { x: 40, y: 0, right: 10, h: 66, skin: 'buttonText', align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    OffLine: typeof OffLine;
  }
}
