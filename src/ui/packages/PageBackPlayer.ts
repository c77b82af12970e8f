import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { frame, itemRow, oneButton } from './places';

export const PageBackPlayer = definePackage('PageBackPlayer', 'backplr1', {
  /** Welcomes a player who was away for long. */
  BackPlayerCom: {
    size: [720, 1000],
    children: [
      ['bg', 'AppPreload/DialogDiCom', frame],
      ['head', 'loader', { x: 30, y: 96, right: 30, h: 210, fit: 'cover', skin: 'well' }],
      ['desc', 'rich', { x: 50, y: 110, w: 620, h: 180, size: 22, valign: 'middle', wrap: true }],
      ['list', 'list', { x: 30, y: 320, right: 30, bottom: 130, item: 'PageBackPlayer/BackPlayerItem', gap: 8, virtual: true }],
      ['button', 'AppPreload/Button', oneButton],
    ],
  },
  BackPlayerItem: {
    size: [660, 130],
    children: [
      ['bg', 'shape', { fill: true, skin: 'row' }],
      ['title', 'text', { x: 16, y: 0, w: 170, h: 130, skin: 'heading', valign: 'middle', wrap: true }],
      ['list', 'list', { x: 190, y: 12, w: 450, h: 106, ...itemRow }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    PageBackPlayer: typeof PageBackPlayer;
  }
}
