/*
 * Makes the friends' pages and dialogs known to the framework when it is imported. Each is loaded
 * through a dynamic import, so its code is fetched only when it is needed.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';
import { societyRules } from './frameRules';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.DeleteFriendTips]: import('./deleteFriendTips').DeleteFriendArgs;
  }
}

registerPage(PageUIType.society, () => import('./pageSocityCmd').then(m => m.Page_SocityCmd), societyRules);
// The name must match the one that `Page_SocityCmd` gives for its first tab.
registerTabPage('PageSoci', () => import('./pageSoci').then(m => m.PageSoci));
registerDialog(Type.DeleteFriendTips, () => import('./deleteFriendTips').then(m => m.DeleteFriendTips));
registerDialog(Type.SearchDialog, () => import('./searchDialog').then(m => m.SearchDialog));
