import type { ActivityAd } from '../../../data/nodes/activities/activityPopUps';
import type { ActSimProbability } from '../../../data/nodes/activities/activityRecords';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerWidget } from '../../common/activities/activityComMgr';
import type { ExchangeEntry } from '../../common/activities/exchangeEntries';
import { PARCHMENT } from '../../framework/pages/frameRules';
import { registerDialog, registerPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ExchangeActivityWindow]: ExchangeEntry;
    [Type.ActivityAdWindow]: ActivityAd;
    [Type.ActItemPreviewDlg]: readonly [prizes: readonly import('./dialogs/previews').Prize[]];
    [Type.ActRewardPreDlg]: readonly [days: readonly import('./dialogs/previews').DayReward[]];
    [Type.ActGemExchangeDlg]: import('./dialogs/actGemExchangeDlg').GemExchangeArgs;
    /** The candidates are "item,count;item,count". */
    [Type.ActOptionalGift]: readonly [count: number, candidates: string];
    [Type.ActOptionalGift2]: readonly [count: number, candidates: readonly Pick<ActSimProbability, 'item'>[]];
    [Type.ActSelEquipDlg]: readonly [sets: readonly string[], callback: (set: string) => void];
  }
}

const hub = () => import('./newActivityMain');
registerPage(PageUIType.activities, () => hub().then(m => m.NewActivityMain), { background: PARCHMENT });
registerPage(PageUIType.moreActivities, () => hub().then(m => m.NewActivityMain), { background: PARCHMENT });
registerPage(PageUIType.serverActivities, () => hub().then(m => m.NewActivityMain), {
  background: PARCHMENT,
});

const choices = () => import('./dialogs/choices');
const previews = () => import('./dialogs/previews');
registerDialog(Type.ActOptionalGift, () => choices().then(m => m.ActOptionalDlg));
registerDialog(Type.ActOptionalGift2, () => choices().then(m => m.ActOptional2Dlg));
registerDialog(Type.ActSelEquipDlg, () => choices().then(m => m.ActSelEquipDlg));
registerDialog(Type.ActItemPreviewDlg, () => previews().then(m => m.ActItemPreviewDlg));
registerDialog(Type.ActRewardPreDlg, () => previews().then(m => m.ActRewardPreDlg));
registerDialog(Type.ActivityAdWindow, () =>
  import('./dialogs/activityAdWindow').then(m => m.ActivityAdWindow),
);
registerDialog(Type.ActGemExchangeDlg, () =>
  import('./dialogs/actGemExchangeDlg').then(m => m.ActGemExchangeDlg),
);
registerDialog(Type.ExchangeActivityWindow, () =>
  import('./dialogs/exchangeActivityWindow').then(m => m.ExchangeActivityWindow),
);

// A title serves the model type 1000 and its number. 1011, 1013 and 1015 are posters with one button, so the titles
// of those numbers stand a hundred higher.
const texts = () => import('./titles/textTitles');
const lists = () => import('./titles/listTitles');
const links = () => import('./titles/buttonTitles');
registerWidget(1000, () => texts().then(m => m.NewActivityTitle_0));
registerWidget(1001, () => texts().then(m => m.NewActivityTitle_1));
registerWidget(1002, () => links().then(m => m.NewActivityTitle_2));
registerWidget(1003, () => links().then(m => m.NewActivityTitle_3));
registerWidget(1004, () => lists().then(m => m.NewActivityTitle_4));
registerWidget(1006, () => texts().then(m => m.NewActivityTitle_6));
registerWidget(1007, () => lists().then(m => m.NewActivityTitle_7));
registerWidget(1008, () => lists().then(m => m.NewActivityTitle_8));
registerWidget([1009, 1011, 1013, 1015], () => texts().then(m => m.NewActivityTitle_9));
registerWidget(1010, () => texts().then(m => m.NewActivityTitle_10));
registerWidget(1111, () => texts().then(m => m.NewActivityTitle_11));
registerWidget(1113, () => lists().then(m => m.NewActivityTitle_13));
registerWidget(1014, () => links().then(m => m.NewActivityTitle_14));
registerWidget(1115, () => links().then(m => m.NewActivityTitle_15));
registerWidget(1016, () => links().then(m => m.NewActivityTitle_16));
registerWidget(1019, () => import('./titles/capsuleTitle').then(m => m.NewActivityTitle_19));
registerWidget(1023, () => import('./titles/packTitles').then(m => m.NewActivityTitle_23));
registerWidget(1025, () => import('./titles/packTitles').then(m => m.NewActivityTitle_25));

// A body serves 2000 and its number, where that has no other meaning.
const claims = () => import('./bodies/claimBodies');
const exchanges = () => import('./bodies/exchangeBodies');
const gifts = () => import('./bodies/giftBodies');
registerWidget(2001, () => claims().then(m => m.NewActivityBody_1));
registerWidget(2002, () => claims().then(m => m.NewActivityBody_2));
registerWidget(2003, () => claims().then(m => m.NewActivityBody_3));
registerWidget([2004, 2024], () => exchanges().then(m => m.NewActivityBody_4));
registerWidget(2005, () => claims().then(m => m.NewActivityBody_5));
registerWidget(2006, () => gifts().then(m => m.NewActivityBody_6));
registerWidget(2009, () => gifts().then(m => m.NewActivityBody_9));
registerWidget(2011, () => exchanges().then(m => m.NewActivityBody_11));
registerWidget(2015, () => import('./bodies/optionalBody').then(m => m.NewActivityBody_15));
registerWidget(2016, () => exchanges().then(m => m.NewActivityBody_16));
registerWidget(2018, () => claims().then(m => m.NewActivityBody_18));
registerWidget([2022, 2025], () => claims().then(m => m.NewActivityBody_19));
registerWidget(2043, () => claims().then(m => m.NewActivityBody_43));
// A section: it places itself.
registerWidget(10010, () => gifts().then(m => m.NewActivityBody_10));
