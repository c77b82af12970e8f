/*
 * Registers the cross arena's page and dialogs with the UI registry. Each entry hands over a
 * loader with a dynamic import, so a screen's module is fetched when its loader first runs and not
 * when this module is evaluated. The registrations are side effects of importing the module: until
 * that import has run, the registry knows none of these screens.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Merged into the shared interface for the type checker alone; it leaves nothing at run time.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The opponent's id; `others` is his server, which a robot lacks. */
    [Type.ArenaFightTeamDialog]: bigint;
  }
}

registerPage(PageUIType.crossArena, () => import('./arenaCrossMain').then(m => m.ArenaCrossMain), {
  background: null,
  moneys: [DIAMONDS, GOLD, -30],
});
registerDialog(Type.CrossOpponentsDlg, () => import('./crossOpponentsDlg').then(m => m.CrossOpponentsDlg));
registerDialog(Type.ArenaFightTeamDialog, () =>
  import('./arenaFightTeamDialog').then(m => m.ArenaFightTeamDialog),
);
registerDialog(Type.ArenaTeamWindow, () => import('./arenaTeamWindow').then(m => m.ArenaTeamWindow));
registerDialog(Type.ArenaCrossFlipCardDlg, () => import('./flipCardDlg').then(m => m.ArenaCrossFlipCardDlg));
registerDialog(Type.CrossTop3RankTip, () => import('./crossTop3RankTip').then(m => m.CrossTop3RankTip));
registerDialog(Type.ForceDescWindow, () => import('./forceDescWindow').then(m => m.ForceDescWindow));
registerDialog(Type.InPeakGameDlg, () => import('./inPeakGameDlg').then(m => m.InPeakGameDlg));
