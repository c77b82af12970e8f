/*
 * Ties two dialog types to loaders that import the class only when called, and declares the gift
 * message as the argument of the first.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import type { ResBackGiftMsg } from '../../../protocol/benefits';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.BackPlayerCmd]: ResBackGiftMsg;
  }
}

registerDialog(Type.BackPlayerCmd, () => import('./backPlayerCmd').then(m => m.BackPlayerCmd));
registerDialog(Type.HookRewardTipDlg, () => import('./hookRewardTipDlg').then(m => m.HookRewardTipDlg));
