/*
 * Registers the arena page and its dialogs and declares the types of their opening arguments. Each
 * entry carries a function that imports its module, so the code of a dialog is loaded when that
 * function is called and not at the start. The declarations extend the shared argument interfaces
 * and leave nothing behind at run time.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import type { PeakFightVideos } from '../../../data/replays/resultData';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import type { OpenPeakPageArgs } from '../../common/notices/reminders';
import { MATCHES_TAB } from '../../common/peakArena/peakVideos';
import { USUAL_MONEYS } from '../../framework/pages/frameRules';
import { registerDialog, registerPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /**
     * 1 means the first player of the match; GuessBetDlg takes any other number as the second.
     */
    [Type.GuessBetDlg]: readonly [side: number];
    /**
     * The view from which the records are opened. It is handed on to the reports that are opened
     * from there.
     */
    [Type.GuessRecordDlg]: readonly [from: number];
    [Type.PeriodResultDlg]: readonly [period: number];
    /** The report's id. The view from which it is opened goes in `others`. */
    [Type.PeakFightDetail]: string;
    [Type.PeakHurtRecord]: { othersData: PeakFightVideos };
  }
  interface PageArgs {
    /** 1 lets the honour hall's way to the matches lead back to the hall of the arenas. */
    [PageUIType.peakArena]: OpenPeakPageArgs | number;
  }
}

registerPage(PageUIType.peakArena, () => import('./pagePeakArena').then(m => m.Page_PeakArena), {
  aim(args) {
    // Changes the arguments in place before the page uses them: an opening on the first tab goes
    // to the matches once these have started. An opening that names another tab is left alone.
    if (args.openFootIndex === 0 && services.data.topArena.hasMatchStarted) args.openFootIndex = MATCHES_TAB;
  },
  markedAs: { 1705: 1706 },
  // The matches tab has its own set of currencies; the other tabs keep the usual ones.
  moneys: tab => (tab === MATCHES_TAB ? [DIAMONDS, GOLD, -45] : USUAL_MONEYS),
});
// The key must be the same one under which the arguments are declared above, since that links the
// types to the dialog.
registerDialog(Type.GuessBetDlg, () => import('./guessBetDlg').then(m => m.GuessBetDlg));
registerDialog(Type.GuessRecordDlg, () => import('./guessRecordDlg').then(m => m.GuessRecordDlg));
registerDialog(Type.SendBulletDlg, () => import('./sendBulletDlg').then(m => m.SendBulletDlg));
registerDialog(Type.PeakGuessComp, () => import('./peakGuessComp').then(m => m.PeakGuessComp));
registerDialog(Type.PeakFlowPathDlg, () => import('./peakFlowPathDlg').then(m => m.PeakFlowPathDlg));
registerDialog(Type.PeriodResultDlg, () => import('./periodResultDlg').then(m => m.PeriodResultDlg));
registerDialog(Type.PeakRewardDlg, () => import('./peakRewardDlg').then(m => m.PeakRewardDlg));
registerDialog(Type.PeakFightDetail, () => import('./peakFightDetail').then(m => m.PeakFightDetail));
registerDialog(Type.PeakHurtRecord, () => import('./peakHurtRecord').then(m => m.PeakHurtRecord));
registerDialog(Type.PeakTeamWind, () => import('./peakTeamWind').then(m => m.PeakTeamWind));
