/*
 * Lays out two dialogs, one for running a fast fight and one for confirming its purchase, together
 * with the buttons the first one uses. Frames, plain buttons and item icons are named by strings
 * from AppPreload and CommonCom, so those two modules are imported just to be loaded.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import './CommonCom';
import { titled } from './parts';
import { dialogWell, frame, leftButton, oneButton, rightButton } from './places';

/**
 * The blocks of FastWar are stacked by hand within a height of 880: the picture ends at 324, the
 * text at 424, the well spans 436 to 706, the count 724 to 760 and the fight button 778 to 844.
 * Making one taller means moving its neighbours too.
 */
export const OffLine = definePackage('OffLine', '6bn7kvkj', {
  /** Fights at once what hours would bring. */
  FastWar: {
    size: [720, 880],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['picture', 'loader', { x: 36, y: 94, w: 648, h: 230, fit: 'cover' }],
      ['content', 'rich', { x: 60, y: 334, w: 600, h: 90, size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['well', 'shape', { x: 36, y: 436, w: 648, h: 270, skin: 'well' }],
      ['list', 'list', { x: 62, y: 456, w: 596, h: 234, item: 'CommonCom/ItemIconCom', columns: 5, gap: 16, align: 'center' }],
      ['count', 'text', { x: 60, bottom: 120, w: 600, h: 36, skin: 'soft', align: 'center' }],
      ['free', 'OffLine/FastButton', oneButton],
      ['fight', 'OffLine/FightButton', { center: 'x', bottom: 36 }],
    ],
  },
  /** Asks whether one is worth its price. */
  FastWarBuy: {
    size: [720, 400],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', dialogWell],
      ['question', 'rich', { x: 70, y: 106, w: 580, h: 162, size: 24, align: 'center', valign: 'middle', wrap: true }],
      ['cancel', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
    ],
  },
  FastButton: { kind: 'button', size: [236, 66], children: titled('bg', 'title') },
  FightButton: {
    kind: 'button',
    size: [236, 66],
    children: [
      ['bg', 'shape', { fill: true, skin: 'button' }],
      ['icon', 'loader', { x: 62, y: 12, w: 40, h: 40 }],
      ['title', 'text', { x: 40, y: 0, right: 10, h: 66, skin: 'buttonText', align: 'center' }],
    ],
  },
});

declare module '../../platform/kit/package' {
  interface Packages {
    OffLine: typeof OffLine;
  }
}
