/*
 * Lays out the sign-in calendar: Main puts a picture and a timer line over a five-column list of
 * SignInComp cells. A cell stacks its shade, marks and selection frame over the item icon, all
 * hidden at first, and its two transitions animate the tick and the frame.
 */
import { definePackage } from '../../platform/kit/package';
import './CommonCom';
import { thereAndBack } from './parts';

/**
 * Five cells of 130 with four gaps of 8 take 682 of the list's 692 - 8 = 684, so a wider cell or
 * gap would not fit five across. The transitions change scale and alpha but not "visible", so
 * DidSingIn and Select must be shown separately for t0 and t1 to be seen.
 */
export const PageDailySignIn = definePackage('PageDailySignIn', 'cued3vzt', {
  /** The month's days with their gifts. */
  Main: {
    size: [692, 920],
    children: [
      ['AdPicture', 'loader', { x: 0, y: 0, w: 692, h: 180, fit: 'cover', skin: 'card' }],
      ['SignInList', 'list', { x: 4, y: 234, right: 4, bottom: 6, item: 'PageDailySignIn/SignInComp', columns: 5, gap: [8, 10] }],
      ['timer', 'rich', { x: 0, y: 188, w: 692, h: 36, skin: 'gold', align: 'center' }],
    ],
  },
  SignInComp: {
    size: [130, 150],
    children: [
      ['n5', 'shape', { fill: true, skin: 'row' }],
      ['gitem', 'CommonCom/ItemIconCom', { x: 12, y: 8 }],
      ['n10', 'text', { x: 0, bottom: 4, w: 130, h: 30, skin: 'iconName', align: 'center' }],
      ['Green', 'shape', { fill: true, skin: 'iconShade', visible: false, touchable: false }],
      ['ReSignIn', 'shape', { right: 4, y: 4, w: 40, h: 40, skin: 'refresh', visible: false }],
      ['DidSingIn', 'shape', { center: 'both', w: 64, h: 64, skin: 'tick', visible: false }],
      ['Select', 'shape', { fill: true, skin: 'selected', visible: false, touchable: false }],
    ],
    transitions: [
      ['t0', { steps: [{ child: 'DidSingIn', scale: [2, 1], alpha: [0, 1], ms: 240, ease: 'backOut' }] }],
      ['t1', { steps: thereAndBack({ child: 'Select', alpha: [0.4, 1], ms: 600 }) }],
    ],
  },
});

/**
 * Type-level entry for this package; the merged interface takes its shape from the constant above.
 */
declare module '../../platform/kit/package' {
  interface Packages {
    PageDailySignIn: typeof PageDailySignIn;
  }
}
