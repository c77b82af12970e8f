/*
 * Ties the hero screens to the page, tab and dialog keys that open them, and adds the arguments of
 * three dialogs to the shared DialogArgs interface. The registry is given import functions instead
 * of classes, so a screen's module is fetched by a dynamic import when its function is called. The
 * tab names have to match the strings that the tab page returns for its indexes.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import type { GodSkinParam } from '../../../data/gods/godSkinParam';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { USUAL_MONEYS } from '../../framework/pages/frameRules';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.GodSkinDlg]: [GodSkinParam];
    [Type.GodSkinTips]: [skinId: number];
    [Type.WearFashionTips]: import('./wearFashionTips').WearFashionTipsArgs;
  }
}

// Tabs 0 and 1 show USUAL_MONEYS; from tab 2 on the list with diamonds and gold replaces it.
registerPage(PageUIType.gods, () => import('./pageGodCmd').then(m => m.Page_GodCmd), {
  moneys: tab => (tab > 1 ? [DIAMONDS, GOLD, -12] : USUAL_MONEYS),
});
registerTabPage('GodCards', () => import('./godCards').then(m => m.GodCards));
registerTabPage('GodFate', () => import('./godFate').then(m => m.GodFate));
registerTabPage('SkinIntroduce', () => import('./skinIntroduce').then(m => m.SkinIntroduce));

registerDialog(Type.GodSkinDlg, () => import('./godSkinDlg').then(m => m.GodSkinDlg));
registerDialog(Type.GodSkinPicDlg, () => import('./godSkinPicDlg').then(m => m.GodSkinPicDlg));
registerDialog(Type.GodSkinTips, () => import('./godSkinTips').then(m => m.GodSkinTips));
registerDialog(Type.WearFashionTips, () => import('./wearFashionTips').then(m => m.WearFashionTips));
registerDialog(Type.GodTempleTipDlg, () => import('./godTempleTipDlg').then(m => m.GodTempleTipDlg));
