import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The help page. */
    [Type.FullScreenHelpCmd]: number | null;
    [Type.EgoCup]: import('./egoCup').EgoCupArgs;
    [Type.CommonBuffDlg]: [import('./commonBuffDlg').CommonBuffParam];
    /** The kind of the chest, 0 to 3. */
    [Type.DevilBoxAnim]: number | null;
  }
}

registerDialog(Type.FullScreenHelpCmd, () => import('./fullScreenHelpCmd').then(m => m.FullScreenHelpCmd));
registerDialog(Type.EgoCup, () => import('./egoCup').then(m => m.EgoCup));
registerDialog(Type.CommonBuffDlg, () => import('./commonBuffDlg').then(m => m.CommonBuffDlg));
registerDialog(Type.DevilBoxAnim, () => import('./devilBoxAnim').then(m => m.DevilBoxAnim));
registerDialog(Type.ExpedSweepDlg, () => import('./expedSweepDlg').then(m => m.ExpedSweepDlg));
