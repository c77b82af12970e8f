/*
 * Ties each potential dialog's type to the arguments it takes and to the class that runs it. The
 * first part is for the compiler alone; the second registers functions that import a dialog's
 * module when called, so loading this module doesn't load the dialogs. It has to run before one of
 * them can be found in the registry.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { registerDialog } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** These three take the god, and its slot as `others`. */
    [Type.PotenMainDlg]: bigint;
    [Type.PotenReset]: bigint;
    [Type.PotenSwitchSelect]: bigint;
    /**
     * An `import()` in a type is gone after compiling, so it loads nothing.
     */
    [Type.PotenLvUp]: import('./potenLvUp').PotenLvUpArgs;
    [Type.PotenDecomp]: import('./potenDecomp').PotenDecompArgs;
    /** The skill. */
    [Type.PotenSkillActivate]: number;
    /** Whether it rolls by itself. */
    [Type.PotenSwitchDlg]: boolean;
  }
}

registerDialog(Type.PotenMainDlg, () => import('./potenMainDlg').then(m => m.PotenMainDlg));
registerDialog(Type.PotenLvUp, () => import('./potenLvUp').then(m => m.PotenLvUp));
registerDialog(Type.PotenSkillActivate, () => import('./potenSkillActivate').then(m => m.PotenSkillActivate));
registerDialog(Type.PotenReset, () => import('./potenReset').then(m => m.PotenReset));
registerDialog(Type.PotenDecomp, () => import('./potenDecomp').then(m => m.PotenDecomp));
registerDialog(Type.PotenSwitchSelect, () => import('./potenSwitchSelect').then(m => m.PotenSwitchSelect));
registerDialog(Type.PotenSwitchDlg, () => import('./potenSwitchDlg').then(m => m.PotenSwitchDlg));
