import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { PageUIType } from '../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.TanBaoReward]: import('./tanBaoReward').TanBaoRewardArgs | null;
  }
}

registerPage(PageUIType.treasureHunt, () => import('./pageTanBao').then(m => m.Page_TanBao));
registerTabPage('TanBaoPanel', () => import('./tanBaoPanel').then(m => m.TanBaoPanel));
registerDialog(Type.TanBaoBuyDialog, () => import('./tanBaoBuyDialog').then(m => m.TanBaoBuyDialog));
registerDialog(Type.TanBaoPreview, () => import('./tanBaoPreview').then(m => m.TanBaoPreview));
registerDialog(Type.TanBaoReward, () => import('./tanBaoReward').then(m => m.TanBaoReward));
