import type { ResBackGiftMsg } from '../../../protocol/benefits';
import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.BackPlayerCmd]: ResBackGiftMsg;
  }
}

registerDialog(Type.BackPlayerCmd, () => import('./backPlayerCmd').then(m => m.BackPlayerCmd));
registerDialog(Type.HookRewardTipDlg, () => import('./hookRewardTipDlg').then(m => m.HookRewardTipDlg));
