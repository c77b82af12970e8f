/*
 * Registers one page and one dialog with loaders that import their modules dynamically, so neither
 * is fetched before its loader runs. The declaration ties the dialog's type to the arguments its
 * editor takes, for the compiler to check.
 */
import { ResPath } from '../../../core/resPath';
import { DIAMONDS } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.GodExpeditionEditorDialog]: import('./editorDialog').EditorArgs;
  }
}

registerPage(PageUIType.godExpedition, () => import('./godExpeditionMain').then(m => m.GodExpeditionMain), {
  background: `${ResPath.CommonUIPath}yuanzheng_bg1.jpg`,
  moneys: [DIAMONDS, -20, 1500500100],
});
registerDialog(Type.GodExpeditionEditorDialog, () =>
  import('./editorDialog').then(m => m.GodExpeditionEditorDialog),
);
