/*
 * Registers the office dialogs by type, each imported only when its loader is called, and declares
 * the argument of the two that take one. `GMPropertyWindow` is opened without any.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The mark's position. */
    [Type.EquipUpGradeLevelDlg]: number;
    /** The grade before; `others` is the new one. */
    [Type.GMLevelUpWindow]: number;
  }
}

registerDialog(Type.GMPropertyWindow, () => import('./gmPropertyWindow').then(m => m.GMPropertyWindow));
registerDialog(Type.EquipUpGradeLevelDlg, () =>
  import('./equipUpGradeLevelDlg').then(m => m.EquipUpGradeLevelDlg),
);
registerDialog(Type.GMLevelUpWindow, () => import('./gmLevelUpWindow').then(m => m.GMLevelUpWindow));
