/*
 * Makes the screens of this feature known to the registry by key, and adds the argument types of
 * its dialogs to the shared DialogArgs. Each entry holds a loader with a dynamic import, so a
 * screen's module is loaded when its loader is called and not when this one runs.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import type { GodInfo } from '../../../protocol/godRecords';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

/**
 * Merges into the interface of the other module and exists only for type checking. A dialog
 * registered below needs its entry here, and the tuple must fit what its fill takes apart.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.GodExtractPreview]: import('./godExtractPreview').ExtractPreviewArgs;
    [Type.GodResetDlg]: readonly [god: GodInfo];
    [Type.GodShiftBackDlg]: readonly [god: GodInfo];
    [Type.GodFireDlg]: readonly [god: GodInfo];
    [Type.GodFireSuccessDlg]: readonly [godId: bigint];
    [Type.GodFireCopyDlg]: readonly [godId: bigint];
    [Type.OneKeyDcmpDlg]: import('./statue/oneKeyDcmpDlg').OneKeyArgs;
  }
}

registerPage(PageUIType.soulStatue, () =>
  import('./statue/gatherSoulGodStatue').then(m => m.GatherSoulGodStatue),
);
registerPage(PageUIType.airship, () => import('./pageAirShip').then(m => m.Page_AirShip), {
  moneys: [DIAMONDS, GOLD, -12],
});
// Tab pages go by plain strings, so a name changed here must also be changed wherever the tab is
// asked for.
registerTabPage('GodExtract', () => import('./godExtract').then(m => m.GodExtract));
registerTabPage('GodReset', () => import('./godReset').then(m => m.GodReset));
// This tab and the next come from the same module, which is loaded only once.
registerTabPage('GodShiftPage', () => import('./shiftTabs').then(m => m.GodShiftPage));
registerTabPage('GodInheritPage', () => import('./shiftTabs').then(m => m.GodInheritPage));
registerTabPage('GodBackPage', () => import('./godBackPage').then(m => m.GodBackPage));
registerDialog(Type.GodExtractPreview, () => import('./godExtractPreview').then(m => m.GodExtractPreview));
registerDialog(Type.GodResetDlg, () => import('./godResetDlg').then(m => m.GodResetDlg));
registerDialog(Type.GodShiftBackDlg, () => import('./godShiftBackDlg').then(m => m.GodShiftBackDlg));

registerDialog(Type.OneKeyDcmpDlg, () => import('./statue/oneKeyDcmpDlg').then(m => m.OneKeyDcmpDlg));

registerDialog(Type.GodFireDlg, () => import('./fire/godFireDlg').then(m => m.GodFireDlg));
registerDialog(Type.GodFireSuccessDlg, () =>
  import('./fire/godFireSuccessDlg').then(m => m.GodFireSuccessDlg),
);
registerDialog(Type.GodFireCopyDlg, () => import('./fire/godFireCopyDlg').then(m => m.GodFireCopyDlg));
