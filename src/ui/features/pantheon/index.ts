/*
 * Registers the pantheon page and its dialogs with loaders that import their modules on demand, so
 * importing this module for its side effects is enough to make them known without loading their
 * code.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  // Merges the argument types into the shared interface. The imports stand in type positions and
  // vanish when compiled, so they don't defeat the loading on demand.
  interface DialogArgs {
    [Type.AddGodDialog]: import('./addGodDialog').AddGodArgs;
    [Type.WSDRemoveGodDialog]: import('./levelDialogs').RemoveGodArgs;
    [Type.WSDGodUpLevel]: import('./levelDialogs').GodUpLevelArgs;
  }
}

registerPage(PageUIType.pantheon, () => import('./pantheon').then(m => m.Pantheon), {
  moneys: [DIAMONDS, -26],
});
registerDialog(Type.AddGodDialog, () => import('./addGodDialog').then(m => m.AddGodDialog));
registerDialog(Type.WSDRemoveGodDialog, () => import('./levelDialogs').then(m => m.WSDRemoveGodDialog));
registerDialog(Type.WSDGodUpLevel, () => import('./levelDialogs').then(m => m.WSDGodUpLevel));
registerDialog(Type.PantheonUplevelDlg, () => import('./resonanceDialogs').then(m => m.PantheonUplevelDlg));
registerDialog(Type.PantheonBreachDlg, () => import('./resonanceDialogs').then(m => m.PantheonBreachDlg));
