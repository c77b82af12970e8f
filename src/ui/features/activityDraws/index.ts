/*
 * Registers the widgets, dialogs and page of these activities as soon as it is imported. Each
 * entry holds a loader, so a screen's module is imported when its loader is called and not at
 * start.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerWidget } from '../../common/activities/activityComMgr';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Adds the argument types of two dialogs to the shared interface by declaration merging. The
 * inline imports are types only and load nothing at run time.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ActGodSelDlg]: import('./reels/actGodSelDlg').GodChoiceArgs;
    [Type.ActItemSelDlg]: import('./cards/actItemSelDlg').PrizeChoiceArgs;
  }
}

// The number is the key of the widget. Here 1000 plus n goes with title n, as 1012 with title 12,
// while 2007 stands for body 7.
registerWidget(1005, () => import('./cat/catTitle').then(m => m.NewActivityTitle_5));
registerWidget(1012, () => import('./reels/reelsTitle').then(m => m.NewActivityTitle_12));
registerWidget(1017, () => import('./cards/cardsTitle').then(m => m.NewActivityTitle_17));
registerWidget(1020, () => import('./gemsTitle').then(m => m.NewActivityTitle_20));
registerWidget(1021, () => import('./darts/dartsTitle').then(m => m.NewActivityTitle_21));
registerWidget(1027, () => import('./transfers/godTransfer').then(m => m.NewActivityTitle_27));
registerWidget(1028, () => import('./transfers/skinTransfer').then(m => m.NewActivityTitle_28));
registerWidget(1029, () => import('./voteTitle').then(m => m.NewActivityTitle_29));
registerWidget(1032, () => import('./ladderTitle').then(m => m.NewActivityTitle_32));
registerWidget(2007, () => import('./wheel/wheelBody').then(m => m.NewActivityBody_7));

registerDialog(Type.ActGodSelDlg, () => import('./reels/actGodSelDlg').then(m => m.ActGodSelDlg));
registerDialog(Type.ActItemSelDlg, () => import('./cards/actItemSelDlg').then(m => m.ActItemSelDlg));

/**
 * Title 31 is registered as a page of its own, not under a widget number.
 */
const limited = () => import('./limited/limitDrawPage');
registerPage(PageUIType.limitDraw, () => limited().then(m => m.NewActivityTitle_31), {
  moneys: [DIAMONDS, 1500500060],
});
