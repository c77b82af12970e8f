/*
 * Declares the arguments for dialogs of this folder and registers a loader for each, so that
 * importing this module does not yet load the dialogs themselves.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** "title|content|left button|right button"; a button is "caption,link". */
    [Type.ServerPushDialog]: string;
    /**
     * An import in a type leaves nothing in the running code, so naming the arguments here does
     * not load the dialog.
     */
    [Type.ReminderDialog]: import('./reminderDialog').ReminderArgs;
    /** The function. */
    [Type.FuncOpenTip]: number;
    [Type.NewServerGuideDlg]: readonly [activityId: bigint];
  }
}

registerDialog(Type.ServerPushDialog, () => import('./serverPushDialog').then(m => m.ServerPushDialog));
registerDialog(Type.ReminderDialog, () => import('./reminderDialog').then(m => m.ReminderDialog));
registerDialog(Type.FuncOpenTip, () => import('./funcOpenTip').then(m => m.FuncOpenTip));
registerDialog(Type.NewServerGuideDlg, () => import('./newServerGuideDlg').then(m => m.NewServerGuideDlg));
registerDialog(Type.CharWelcomTip, () => import('./charWelcomTip').then(m => m.CharWelcomTip));
