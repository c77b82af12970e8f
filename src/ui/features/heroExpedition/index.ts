import { DIAMONDS } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.GodExpeditionEditorDialog]: import('./editorDialog').EditorArgs;
  }
}

registerPage(PageUIType.godExpedition, () => import('./page').then(m => m.Page_GodExpedition), {
  moneys: [DIAMONDS, -20, 1500500100],
});
registerTabPage('GodExpeditionMain', () => import('./godExpeditionMain').then(m => m.GodExpeditionMain));
registerDialog(Type.GodExpeditionEditorDialog, () =>
  import('./editorDialog').then(m => m.GodExpeditionEditorDialog),
);
