/*
 * Registers the three task dialogs by window type, each with a loader that imports its module only
 * when called, and declares the argument that the daily dialog takes.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The tab. */
    [Type.Daily]: number | null;
  }
}

registerDialog(Type.Daily, () => import('./daily').then(m => m.Daily));
registerDialog(Type.ChapterTaskDialog, () => import('./chapterTaskDialog').then(m => m.ChapterTaskDialog));
registerDialog(Type.TaskDialogCmd, () => import('./taskDialogCmd').then(m => m.TaskDialogCmd));
