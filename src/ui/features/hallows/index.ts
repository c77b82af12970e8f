import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { PageUIType } from '../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The hallow. */
    [Type.UpGradeDialog]: number;
    /** The hallow; with `others` the skill of its next stage. */
    [Type.HolySkillDialog]: number;
    /** A halo of the hallow that is shown. */
    [Type.HaloLvUpDialog]: number;
    [Type.HolyInfoDialog]: import('./skillDialogs').HolyInfoArgs;
  }
}

registerPage(PageUIType.holyLand, () => import('./holyLandPage').then(m => m.Page_HolyLand));
registerTabPage('HallowsCmd', () => import('./hallowsCmd').then(m => m.HallowsCmd));
registerTabPage('HallowsInfo', () => import('./hallowsInfo').then(m => m.HallowsInfo));
registerDialog(Type.UpGradeDialog, () => import('./upGradeDialog').then(m => m.UpGradeDialog));
registerDialog(Type.HaloLvUpDialog, () => import('./haloLvUpDialog').then(m => m.HaloLvUpDialog));
registerDialog(Type.HolySkillDialog, () => import('./skillDialogs').then(m => m.HolySkillDialog));
registerDialog(Type.HolyPreviewDialog, () => import('./skillDialogs').then(m => m.HolyPreviewDialog));
registerDialog(Type.HolyInfoDialog, () => import('./skillDialogs').then(m => m.HolyInfoDialog));
