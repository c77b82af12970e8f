import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

registerTabPage('SetPage', () => import('./setPage').then(m => m.SetPage));
registerDialog(Type.SystemSettingDlg, () => import('./systemSettingDlg').then(m => m.SystemSettingDlg));
