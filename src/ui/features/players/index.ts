/*
 * Makes the dialogs about players known to the registry by their type, and adds the arguments they
 * are opened with to DialogArgs. The module of a dialog is imported only when its loader is
 * called. The imports inside the interface are types and load nothing.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  // Merged into the framework's interface, so the argument of each type listed is checked by the
  // compiler. DeleteAccountDlg is registered below without an entry here.
  interface DialogArgs {
    [Type.PlayerInfoDlg]: import('../../framework/utils/playerLookup').PlayerInfoParam;
    [Type.CheckDragonDlg]: readonly [
      param?: import('../../common/players/checkUtils').CheckDragonParam | null,
    ];
    [Type.ComplainPlayerDlg]: import('./complainPlayerDlg').Complaint;
    [Type.GuildJobChange]: import('./guildJobChange').GuildJobChangeArgs;
    [Type.BeaforeBreak]: import('./beaforeBreak').BeaforeBreakArgs;
  }
}

registerDialog(Type.PlayerInfoDlg, () => import('./playerInfoDlg').then(m => m.PlayerInfoDlg));
registerDialog(Type.CheckDragonDlg, () => import('./checkDragonDlg').then(m => m.CheckDragonDlg));
registerDialog(Type.ComplainPlayerDlg, () => import('./complainPlayerDlg').then(m => m.ComplainPlayerDlg));
registerDialog(Type.GuildJobChange, () => import('./guildJobChange').then(m => m.GuildJobChange));
registerDialog(Type.DeleteAccountDlg, () => import('./deleteAccountDlg').then(m => m.DeleteAccountDlg));
registerDialog(Type.BeaforeBreak, () => import('./beaforeBreak').then(m => m.BeaforeBreak));
