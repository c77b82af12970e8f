import { DialogWindowType as Type } from '../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.DeleteFriendTips]: import('./deleteFriendTips').DeleteFriendArgs;
  }
}

registerTabPage('PageSoci', () => import('./pageSoci').then(m => m.PageSoci));
registerDialog(Type.DeleteFriendTips, () => import('./deleteFriendTips').then(m => m.DeleteFriendTips));
registerDialog(Type.SearchDialog, () => import('./searchDialog').then(m => m.SearchDialog));
