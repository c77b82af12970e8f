/*
 * Registers the treasure hunt's page, tab and dialogs, each with a loader that imports its module
 * only when called. The argument types are declared beside them.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { firstTabInReview } from '../../framework/pages/frameRules';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

/**
 * Merges into the shared interface, so the arguments of these two dialogs are checked by type.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** How many are missing. */
    [Type.TanBaoBuyDialog]: number | null;
    [Type.TanBaoReward]: import('./tanBaoReward').TanBaoRewardArgs | null;
  }
}

registerPage(PageUIType.treasureHunt, () => import('./pageTanBao').then(m => m.Page_TanBao), {
  // Tab 0 works on the hunt's data, and any other tab on the shop's; the moneys below are split
  // the same way.
  info: (data, tab) => (tab === 0 ? data.tanbaoData : data.ShopNode).getData(),
  changes: ['onChangeShop'],
  moneys: tab => (tab === 0 ? [DIAMONDS, 1500500120, 1500500110] : [DIAMONDS, -23]),
  tabNames: firstTabInReview,
});
registerTabPage('TanBaoPanel', () => import('./tanBaoPanel').then(m => m.TanBaoPanel));
registerDialog(Type.TanBaoBuyDialog, () => import('./tanBaoBuyDialog').then(m => m.TanBaoBuyDialog));
registerDialog(Type.TanBaoPreview, () => import('./tanBaoPreview').then(m => m.TanBaoPreview));
registerDialog(Type.TanBaoReward, () => import('./tanBaoReward').then(m => m.TanBaoReward));
