/*
 * Registers the dialogs of the idle fight, each behind a dynamic import, and declares that the
 * purchase dialog may be opened with a price, with null or with nothing.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The price in diamonds. */
    [Type.QuickFightBuy]: number | null | undefined;
  }
}

registerDialog(Type.QuickFightBuy, () => import('./quickFightBuy').then(m => m.QuickFightBuy));
registerDialog(Type.QuickFightDialog, () => import('./quickFightDialog').then(m => m.QuickFightDialog));
registerDialog(Type.OffLineExp, () => import('./offLineExp').then(m => m.OffLineExp));
