/*
 * Connects the login part with the rest of the game: importing it registers its dialogs, and
 * calling offerLogin lets lower layers open the login screen without importing it.
 */
import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { services } from '../../framework/services';
import type { TransferRole } from '../../framework/utils/gameUtils';
import { registerDialog } from '../framework/registry';
import { LoginCmd } from './loginCmd';

/**
 * Adds the arguments of these dialogs to the shared list of types, so that the two must be kept in
 * step.
 */
declare module '../framework/screenArgs' {
  interface DialogArgs {
    [Type.TimeLimitDlg]: number;
    [Type.CharMoveSelectDlg]: [roles: readonly TransferRole[]];
    [Type.CharMoveCodeDlg]: string;
    /**
     * An import used as a type vanishes at run time, so the dialog's code still loads late.
     */
    [Type.CreateRoleDialog]: import('./createRoleDialog').RoleCallbacks | null;
  }
}

/** Fills the slot through which lower layers open the login screen. */
export function offerLogin(): void {
  services.loginScreen = {
    // A getter, because the instance comes and goes; a plain value would stay what it was when
    // offerLogin ran.
    get current() {
      return LoginCmd.Instance;
    },
    open: (switchAccount, autoLogin) => new LoginCmd(switchAccount, autoLogin).init(),
  };
}

// The function is handed over, not called, so the code of a dialog is fetched when it is asked
// for.
registerDialog(Type.AgeLimit, () => import('./ageLimit').then(m => m.AgeLimit));
registerDialog(Type.TimeLimitDlg, () => import('./timeLimitDlg').then(m => m.TimeLimitDlg));
registerDialog(Type.CharMoveDlg, () => import('./charMove').then(m => m.CharMove));
registerDialog(Type.CharMoveSelectDlg, () => import('./charMoveSelect').then(m => m.CharMoveSelect));
registerDialog(Type.CharMoveCodeDlg, () => import('./charMoveCode').then(m => m.CharMoveCode));
registerDialog(Type.CreateRoleDialog, () => import('./createRoleDialog').then(m => m.CreateRoleDialog));
registerDialog(Type.RealNameAuthDlg, () => import('./realNameAuthDlg').then(m => m.RealNameAuthDlg));
