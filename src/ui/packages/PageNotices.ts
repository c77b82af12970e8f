/*
 * Lays out two notice windows as data, taking recurring places such as the frame and the buttons
 * from the places module so that they sit alike. In GodTempleTip the text starts 24 below the
 * picture, which ends at 86 + 280 = 366, and stretches to 130 above the lower edge, so a taller
 * window gives it more room.
 */
import { definePackage } from '../../platform/kit/package';
import './AppPreload';
import { closeCorner, dialogWell, frame, leftButton, oneButton, rightButton, titleTop } from './places';

/** Small windows with a picture, a text and an answer. */
export const PageNotices = definePackage('PageNotices', 'pgnotice', {
  GodTempleTip: {
    size: [720, 640],
    children: [
      ['bg', 'shape', { ...frame, skin: 'panel' }],
      ['n0', 'loader', { x: 36, y: 86, w: 648, h: 280, fit: 'cover', skin: 'well' }],
      ['n1', 'AppPreload/Button', oneButton],
      ['n2', 'button', closeCorner],
      ['n3', 'text', titleTop],
      ['n4', 'rich', { x: 60, y: 390, w: 600, bottom: 130, align: 'center', wrap: true }],
    ],
  },
  ExpedSweep: {
    size: [720, 420],
    children: [
      ['frame', 'AppPreload/DialogDiCom', frame],
      ['well', 'shape', dialogWell],
      ['picture', 'loader', { x: 56, y: 116, w: 160, h: 160 }],
      ['text', 'rich', { x: 230, y: 110, w: 430, h: 174, size: 22, valign: 'middle', wrap: true }],
      ['cancel', 'AppPreload/Button', leftButton],
      ['sure', 'AppPreload/Button', rightButton],
    ],
  },
});

/**
 * Adds the package to the kit's typed table; the key repeats the name given to definePackage.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageNotices: typeof PageNotices;
  }
}
