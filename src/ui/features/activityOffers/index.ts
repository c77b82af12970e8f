/*
 * Registers the dialogs of this folder and one page, each under its type with a loader that
 * imports the module only when called. Importing this code therefore has its effect through the
 * registrations alone and loads none of those windows. The declaration adds the arguments that
 * some of the dialogs take, for the type checker.
 */
import { ResPath } from '../../../core/resPath';
import type { ActivityGuideParam } from '../../../data/nodes/activities/activityGuideData';
import type { RestrictedBuyGiftInfo, RewardChoice } from '../../../data/nodes/activities/optionalReward';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage } from '../../framework/registry';

// What activities show outside their hub: pop-ups, windows of their own, and the cards of the festival square.

declare module '../../framework/screenArgs' {
  // Merged into the interface of `screenArgs` and gone at run time; the imports inside it are
  // types and load nothing. An entry has to agree with what `fill` of the dialog takes, as
  // `PackArgs` does for both pack dialogs.
  interface DialogArgs {
    [Type.ActGiftPack]: import('./pushedPackDialogs').PackArgs | null;
    [Type.DailyPushPackDlg]: import('./pushedPackDialogs').PackArgs | null;
    [Type.ActivityGuideDlg]: readonly [ActivityGuideParam];
    [Type.GreatGiftPackDlg]: readonly [activityId: bigint];
    [Type.RestrictedBuyGiftDlg]: readonly [info: RestrictedBuyGiftInfo, onChoice: RewardChoice];
  }
}

/**
 * Shared by two dialogs. A module is evaluated once, so the second dialog finds it already loaded.
 */
const packs = () => import('./pushedPackDialogs');
registerDialog(Type.ActGiftPack, () => packs().then(m => m.ActGiftPack));
registerDialog(Type.DailyPushPackDlg, () => packs().then(m => m.DailyPushPackDlg));
registerDialog(Type.ActivityGuideDlg, () => import('./activityGuideDlg').then(m => m.ActivityGuideDlg));
registerDialog(Type.GreatGiftPackDlg, () => import('./greatGiftPackDlg').then(m => m.GreatGiftPackDlg));
registerDialog(Type.RestrictedBuyGiftDlg, () =>
  import('./restrictedBuyGiftDlg').then(m => m.RestrictedBuyGiftDlg),
);
registerDialog(Type.HomerWindow, () => import('./homerWindow').then(m => m.HomerWindow));
registerDialog(Type.HomerRewardWindow, () => import('./homerRewardWindow').then(m => m.HomerRewardWindow));
registerDialog(Type.SevenDayLoginDlg, () => import('./sevenDayLoginDlg').then(m => m.SevenDayLoginDlg));
// Background and moneys are given here and not in the page's module, so they are known before that
// module has loaded.
registerPage(PageUIType.activityNpc, () => import('./activityNpc').then(m => m.ActivityNPC), {
  background: `${ResPath.CommonUIPath}hd_rk_pic.jpg`,
  moneys: [],
});
