/*
 * Registers the page, tabs and dialogs of hallows when it is imported. Each loader is a dynamic
 * import, so a screen's module is loaded when its loader is called.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { q_funcopen_ProtoManger } from '../../../data/config/qFuncopenProtoManger';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { titleOfTab, USUAL_MONEYS } from '../../framework/pages/frameRules';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

/**
 * Merged into the framework's DialogArgs. HolyPreviewDialog has no entry, for it reads the hallow
 * from the node.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The hallow. */
    [Type.UpGradeDialog]: number;
    /** The hallow; with `others` the skill of its next stage. */
    [Type.HolySkillDialog]: number;
    /** A halo of the hallow that is shown. */
    [Type.HaloLvUpDialog]: number;
    /**
     * A type import is erased on compiling, so it does not load the dialogs early.
     */
    [Type.HolyInfoDialog]: import('./skillDialogs').HolyInfoArgs;
  }
}

registerPage(PageUIType.holyLand, () => import('./holyLandPage').then(m => m.Page_HolyLand), {
  // The page of one hallow belongs to the first tab.
  functionOf: args =>
    q_funcopen_ProtoManger.Instance.getKeybyType(PageUIType.holyLand, Math.max(args?.openFootIndex ?? 0, 0)),
  // Tab -1 becomes 0 here, as it does in `functionOf`, so a single hallow has the title of the
  // first tab.
  title: tab => titleOfTab(PageUIType.holyLand, Math.max(tab, 0)),
  // Tabs -1 and 0 both fall to the second list.
  moneys: tab => (tab === 1 || tab === 2 ? USUAL_MONEYS : [DIAMONDS, GOLD, 1500500161]),
});
registerTabPage('HallowsCmd', () => import('./hallowsCmd').then(m => m.HallowsCmd));
registerTabPage('HallowsInfo', () => import('./hallowsInfo').then(m => m.HallowsInfo));
registerDialog(Type.UpGradeDialog, () => import('./upGradeDialog').then(m => m.UpGradeDialog));
registerDialog(Type.HaloLvUpDialog, () => import('./haloLvUpDialog').then(m => m.HaloLvUpDialog));
// The three dialogs of skillDialogs share one module, which is evaluated once.
registerDialog(Type.HolySkillDialog, () => import('./skillDialogs').then(m => m.HolySkillDialog));
registerDialog(Type.HolyPreviewDialog, () => import('./skillDialogs').then(m => m.HolyPreviewDialog));
registerDialog(Type.HolyInfoDialog, () => import('./skillDialogs').then(m => m.HolyInfoDialog));
