/*
 * Ties the feature's page, tabs and dialogs to the keys by which the rest of the program opens
 * them. Each registration passes a function that imports its module when called, so importing this
 * one does not load the screens. The type declarations beside them fix which arguments three of
 * the dialogs take.
 */
import { DIAMONDS } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { firstTabInReview } from '../../framework/pages/frameRules';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

/**
 * Merged into the existing interface at compile time only. A dialog whose `fill` or `args` changes
 * type needs its entry here changed too.
 */
declare module '../../framework/screenArgs' {
  interface DialogArgs {
    /** The devil. */
    [Type.DevilBossRewardDialog]: bigint;
    [Type.DevilHitMemberDialog]: bigint;
    /**
     * Written as an import type, which is erased and so does not load the dialog early.
     */
    [Type.FriendDevilCallDialog]: import('./friendDevilCallDialog').FriendCall;
  }
}

registerPage(PageUIType.devil, () => import('./pageDevilComing').then(m => m.Page_DevilComing), {
  changes: ['onChangeShop'],
  moneys: [DIAMONDS, -18],
  tabNames: firstTabInReview,
});
// The names of both tabs must equal the strings that `tabName` in `Page_DevilComing` returns. Its
// third name, 'Shop', is not registered here.
registerTabPage('DevilComingPage', () => import('./devilComingPage').then(m => m.DevilComingPage));
registerTabPage('DevilComingShopPage', () =>
  import('./devilComingShopPage').then(m => m.DevilComingShopPage),
);
registerDialog(Type.DevilComingPopInfoDialog, () =>
  import('./devilComingPopInfoDialog').then(m => m.DevilComingPopInfoDialog),
);
registerDialog(Type.DevilComingWarriorsDialog, () =>
  import('./devilComingWarriorsDialog').then(m => m.DevilComingWarriorsDialog),
);
registerDialog(Type.FriendBossWindow, () => import('./friendBossWindow').then(m => m.FriendBossWindow));
registerDialog(Type.FriendDevilCallDialog, () =>
  import('./friendDevilCallDialog').then(m => m.FriendDevilCallDialog),
);
registerDialog(Type.DevilBossPreDlg, () => import('./devilBossPreDlg').then(m => m.DevilBossPreDlg));
registerDialog(Type.DevilBossRewardDialog, () =>
  import('./devilBossRewardDialog').then(m => m.DevilBossRewardDialog),
);
registerDialog(Type.DevilHopeEffectDlg, () => import('./devilHopeEffectDlg').then(m => m.DevilHopeEffectDlg));
registerDialog(Type.DevilHitMemberDialog, () =>
  import('./devilHitMemberDialog').then(m => m.DevilHitMemberDialog),
);
