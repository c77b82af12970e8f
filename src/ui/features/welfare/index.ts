/*
 * Registers the welfare hub, its panels and its dialogs for online gifts. Each entry ties a type
 * to a function that imports the module and picks the class from it, so a screen's code is fetched
 * only when that function is called. The registering is a side effect of importing this module,
 * which therefore has to happen before one of these types is opened.
 */
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { PARCHMENT } from '../../framework/pages/frameRules';
import { registerDialog, registerPage } from '../../framework/registry';

/**
 * Adds the hub's arguments to the shared PageArgs, which ties them to its page type. The import
 * inside is only a type and loads nothing at run time.
 */
declare module '../../framework/screenArgs' {
  interface PageArgs {
    [PageUIType.welfare]: import('./simplewelfare').WelfareArgs;
  }
}

registerPage(PageUIType.welfare, () => import('./simplewelfare').then(m => m.simplewelfare), {
  background: PARCHMENT,
});

// The hub's panels. It finds each by the page type that its function names.
registerPage(PageUIType.commonGift, () => import('./commonGiftPage').then(m => m.CommonGiftPage));
// Both timed gifts live in one module. Whichever opens first loads it, and the other import gets
// the same loaded module.
registerPage(PageUIType.dinnerGift, () => import('./timedGifts').then(m => m.DinnerGift));
registerPage(PageUIType.weekendGift, () => import('./timedGifts').then(m => m.WeekendGift));
registerPage(PageUIType.resourcesBack, () => import('./resBackPage').then(m => m.ResBackPage));
registerPage(PageUIType.lifeCard, () => import('./lifeCardPage').then(m => m.LifeCardPage));
// The name of a type and that of its class can differ, as here, so a screen is best traced from
// its type through this list.
registerPage(PageUIType.weeklyGift, () => import('./devEveryWeekPage').then(m => m.DevEveryWeekPage));
registerPage(PageUIType.onlineBenefits, () =>
  import('./onlineBenefitActivityPanel').then(m => m.onlineBenefitActivityPanel),
);
registerPage(PageUIType.investment, () => import('./investment').then(m => m.Investment), { sells: true });
registerPage(PageUIType.luxuryFund, () => import('./luxuryFund').then(m => m.LuxuryFund));
registerPage(PageUIType.giftCodes, () => import('./codeAwardPanel').then(m => m.CodeAwardPanel));
registerPage(PageUIType.dailySignIn, () => import('./dailySignInPanel').then(m => m.DailySignInPanel));
// The cards sit in a folder of their own. A class that moves needs its path changed here, as the
// import is given relative to this module.
registerPage(PageUIType.monthCard, () => import('./cards/monthCardPanel').then(m => m.MonthCardPanel));
registerPage(PageUIType.gloryMonthCard, () =>
  import('./cards/gloryMonthCardMain').then(m => m.GloryMonthCardMain),
);
registerPage(PageUIType.resourceCard, () => import('./cards/rssCardPanel').then(m => m.RssCardPanel));
registerPage(PageUIType.subscription, () => import('./cards/subscribePage').then(m => m.SubscribePage));
registerPage(PageUIType.privilegeCard, () =>
  import('./cards/privilegeCardCmd').then(m => m.PrivilegeCardCmd),
);

// Dialogs are registered under a type enum of their own, apart from the pages, so a page type
// never leads to one of these.
registerDialog(Type.OnLineGift, () => import('./online/onLineGift').then(m => m.OnLineGift));
registerDialog(Type.TenOnline, () => import('./online/tenOnline').then(m => m.TenOnline));
registerDialog(Type.DailyOnline, () => import('./online/dailyOnline').then(m => m.DailyOnline));
registerDialog(Type.OnlineGuideDlg, () => import('./online/onlineGuideDlg').then(m => m.OnlineGuideDlg));
