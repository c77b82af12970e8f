/*
 * Ties the altar page, its three tabs and the summon dialogs to the names they are opened by, and
 * declares the arguments that some of them take. The registrations run when this module is
 * imported, so that has to happen before one of these screens is opened. The screens themselves
 * sit behind dynamic imports, and their code is loaded only when the registered function is
 * called.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import type { DrawKind } from '../../../data/config/holyLand/jiTanCostProtoManager';
import type { ProbabilityPreviewInfo } from '../../../data/nodes/activities/probabilityPreview';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import type { LuckyDrawRollItem } from '../../../protocol/luckyDraw';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

/**
 * Merges into the interfaces of screenArgs for the type checker alone and does nothing at run
 * time. An entry has to agree with what the dialog's `fill` takes: some are arrays of arguments,
 * while DragonSummonPreview gets a bare DrawKind.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.DrawResultDlg]: readonly LuckyDrawRollItem[];
    [Type.JiTanArmPre]: readonly [kind: DrawKind];
    [Type.DragonSummonPreview]: DrawKind;
    [Type.DrawGodSelDlg]: import('./dialogs/drawGodSelDlg').WishArgs;
    [Type.ProbabilityPreviewDlg]: readonly [info: ProbabilityPreviewInfo];
    /** An entry is "type,id,count,rate". */
    [Type.ActDrawPreview]: readonly [entries: readonly string[], gods: readonly number[]];
    [Type.BlackCardTip]: readonly [isBought: boolean];
  }
  interface PageArgs {
    /** The kind of draw that is brought into view. */
    [PageUIType.altar]: readonly [drawType: number];
  }
}

registerPage(PageUIType.altar, () => import('./pageJiTan').then(m => m.Page_JiTan), {
  changes: ['onChangeShop', 'onChangeJiTan'],
  // Picks the currencies to show for a tab. A negative index counts as the first tab; one beyond
  // the third gives undefined.
  moneys: tab =>
    [
      [DIAMONDS, 1500500080, 1500500070],
      [DIAMONDS, 1500500171, 1500500179],
      [DIAMONDS, 1500500220],
    ][Math.max(tab, 0)],
});
// These three names must equal the ones that `tabName` of Page_JiTan returns for the indices 0 to
// 2.
registerTabPage('JiTanMainCmd', () => import('./tabs/jiTanMainCmd').then(m => m.JiTanMainCmd));
registerTabPage('GodArmJitan', () => import('./tabs/godArmJitan').then(m => m.GodArmJitan));
registerTabPage('DragonSummon', () => import('./tabs/dragonSummon').then(m => m.DragonSummon));

/**
 * Two dialogs live in this module and share the loader; whichever is opened second gets the module
 * already loaded. `activityOdds` below works alike.
 */
const previews = () => import('./dialogs/previews');
registerDialog(Type.DrawResultDlg, () => import('./result/drawResultDlg').then(m => m.DrawResultDlg));
registerDialog(Type.JiTanArmPre, () => previews().then(m => m.JiTanArmPre));
registerDialog(Type.DragonSummonPreview, () => previews().then(m => m.DragonSummonPreview));
const activityOdds = () => import('./dialogs/activityOdds');
registerDialog(Type.ProbabilityPreviewDlg, () => activityOdds().then(m => m.ProbabilityPreviewDlg));
registerDialog(Type.ActDrawPreview, () => activityOdds().then(m => m.ActDrawPreview));
registerDialog(Type.DragonGiftPack, () => import('./dialogs/dragonGiftPack').then(m => m.DragonGiftPack));
registerDialog(Type.DrawGodSelDlg, () => import('./dialogs/drawGodSelDlg').then(m => m.DrawGodSelDlg));
registerDialog(Type.JiTanBuyItemDialog, () =>
  import('./dialogs/jiTanBuyItemDialog').then(m => m.JiTanBuyItemDialog),
);
registerDialog(Type.JiTanEnergyTip, () => import('./dialogs/jiTanEnergyTip').then(m => m.JiTanEnergyTip));
registerDialog(Type.BlackCardTip, () => import('./dialogs/blackCardTip').then(m => m.BlackCardTip));
