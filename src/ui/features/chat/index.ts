/*
 * Registers the chat's tab page and dialogs by loaders, whose dynamic imports wait until a loader
 * is called, and types the arguments that ShareDlg takes.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ShareDlg]: import('./shareDlg').ShareArgs;
  }
}

registerTabPage('ChatCmd', () => import('./chatCmd').then(m => m.ChatCmd));
registerDialog(Type.HornChatDlg, () => import('./hornChatDlg').then(m => m.HornChatDlg));
registerDialog(Type.ShareDlg, () => import('./shareDlg').then(m => m.ShareDlg));
