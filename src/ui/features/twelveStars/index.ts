/*
 * Registers the tower's page and its six dialogs under their types, each with a loader that
 * imports the module when it is called, so registering loads none of them. The merged `DialogArgs`
 * entries tie a type to the argument its dialog takes.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Exists for the type checker only and leaves nothing at run time.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The level. */
    [Type.StarsInfoDialog]: number;
    [Type.NightMareTipCmd]: number;
    /** The zone. */
    [Type.RecoverHPWnd]: number;
    /** 1 begins a run. */
    [Type.AutoFightWnd]: number;
    /** Where the gods come from. `others` is one level; without it all are listed that wait for a choice. */
    [Type.AssisGodWnd]: string;
  }
}

registerPage(PageUIType.twelveStars, () => import('./twelveStars').then(m => m.TwelveStars), {
  background: null,
  info: () => null,
  moneys: [DIAMONDS, GOLD, -7],
});
registerDialog(Type.StarsInfoDialog, () => import('./starsInfoDialog').then(m => m.StarsInfoDialog));
registerDialog(Type.RecoverHPWnd, () => import('./recoverHPWnd').then(m => m.RecoverHPWnd));
registerDialog(Type.NightMareTipCmd, () => import('./harderModes').then(m => m.NightMareTipCmd));
// Shares its module with the tip above, so whichever opens second finds it loaded.
registerDialog(Type.SelectDifficultyDlg, () => import('./harderModes').then(m => m.SelectDifficulty));
registerDialog(Type.AssisGodWnd, () => import('./assisGodWnd').then(m => m.AssisGodWnd));
registerDialog(Type.AutoFightWnd, () => import('./autoFightWnd').then(m => m.AutoFightWnd));
