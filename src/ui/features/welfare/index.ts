import { PageUIType } from '../../framework/pageUIType';
import { registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface PageArgs {
    [PageUIType.welfare]: import('./simplewelfare').WelfareArgs;
  }
}

registerTabPage('simplewelfare', () => import('./simplewelfare').then(m => m.simplewelfare));

// The hub's panels. It finds each by the page type that its function names.
registerPage(PageUIType.commonGift, () => import('./commonGiftPage').then(m => m.CommonGiftPage));
registerPage(PageUIType.dinnerGift, () => import('./timedGifts').then(m => m.DinnerGift));
registerPage(PageUIType.weekendGift, () => import('./timedGifts').then(m => m.WeekendGift));
registerPage(PageUIType.resourcesBack, () => import('./resBackPage').then(m => m.ResBackPage));
registerPage(PageUIType.lifeCard, () => import('./lifeCardPage').then(m => m.LifeCardPage));
