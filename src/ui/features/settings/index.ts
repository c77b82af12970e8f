/*
 * Makes the settings page and its dialogs known to the UI registry, each with a loader that
 * imports its module when the loader is called. The arguments of two of the dialogs are typed here
 * as well. These calls run when the module is loaded, so it has to be imported before one of the
 * dialogs can be opened by its type.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { openDialog } from '../../framework/openDialog';
import { registerDialog, registerPage } from '../../framework/registry';
import { serverPanels } from '../../framework/serverPanels';
import { NAMING_PANEL } from './names/namingPanel';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ChangeName]: import('./names/changeName').ChangeNameArgs;
    /** Whose wall; the player's own without it. */
    [Type.EgoWall]: { roleId: bigint } | null;
  }
}

registerPage(PageUIType.settings, () => import('./setPage').then(m => m.SetPage), {
  info: data => data.SetInfoData,
  changes: ['onChangeSet', 'onChangeVip'],
});
registerDialog(Type.SystemSettingDlg, () => import('./systemSettingDlg').then(m => m.SystemSettingDlg));
registerDialog(Type.ChangeHead, () => import('./look/changeHead').then(m => m.ChangeHead));
registerDialog(Type.ChangeName, () => import('./names/changeName').then(m => m.ChangeName));
registerDialog(Type.CharChangeName, () => import('./names/charChangeName').then(m => m.CharChangeName));
registerDialog(Type.EgoWall, () => import('./egoWall').then(m => m.EgoWall));
registerDialog(Type.FAQ, () => import('./faq').then(m => m.FAQ));
registerDialog(Type.BecomeStrongerWindow, () =>
  import('./growthGuide/becomeStrongerWindow').then(m => m.BecomeStrongerWindow),
);

// Stored under the same id that the naming dialog reports with reqPanelOpened. A second opening
// would replace what is being typed with a fresh suggestion.
serverPanels.set(NAMING_PANEL, () => {
  // Who is asked once more goes on writing.
  if (!services.uiSystem.hasDialogOpening(Type.CharChangeName))
    openDialog(Type.CharChangeName, null, { isModal: true });
});
