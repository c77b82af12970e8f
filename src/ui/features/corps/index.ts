import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The row of the goods. */
    [Type.CorpsUseItem]: number;
    /** The old level; the new one comes as `others`. */
    [Type.CorpsLevelUp]: number;
  }
}

registerTabPage('CorpsMain', () => import('./corpsMain').then(m => m.CorpsMain));
registerDialog(Type.CorpsUseItem, () => import('./corpsUseItem').then(m => m.CorpsUseItem));
registerDialog(Type.CorpsLevelUp, () => import('./corpsLevelUp').then(m => m.CorpsLevelUp));
