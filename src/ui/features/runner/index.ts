/*
 * Registers the runner's dialogs with loaders, so that a dialog's module is imported only when its
 * loader is called; the three end dialogs share one module, which is loaded once.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

registerDialog(Type.BreakThroughStage, () => import('./breakThroughStage').then(m => m.BreakThroughStage));
registerDialog(Type.BreakThroughMain, () => import('./breakThroughMain').then(m => m.BreakThroughMain));
registerDialog(Type.BreakThroughSuccessDlg, () => import('./endDialogs').then(m => m.BreakThroughSuccessDlg));
registerDialog(Type.BreakThroughFailDlg, () => import('./endDialogs').then(m => m.BreakThroughFailDlg));
registerDialog(Type.BreakThroughCloseDlg, () => import('./endDialogs').then(m => m.BreakThroughCloseDlg));
