/*
 * Registers the shop's page, its tab and its two dialogs, and declares what arguments they take.
 * Importing it is enough, since the calls run as the module loads; the code of each screen is
 * fetched only when its function is called.
 */
import type { Goods } from '../../../data/config/shopProtoManager';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';
import { shopRules } from './frameRules';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.FreshPage]: import('./freshPage').FreshPageArgs;
    [Type.ShopBuyChoose]: Goods;
  }
  interface PageArgs {
    /** The tab inside the shop. */
    [PageUIType.shop]: number;
  }
}

// shopRules is imported directly, so the rules are at hand before the page itself is loaded.
registerPage(PageUIType.shop, () => import('./pageShopCmd').then(m => m.Page_ShopCmd), shopRules);
registerTabPage('Shop', () => import('./shop').then(m => m.Shop));
registerDialog(Type.FreshPage, () => import('./freshPage').then(m => m.FreshPage));
registerDialog(Type.ShopBuyChoose, () => import('./shopBuyChoose').then(m => m.ShopBuyChoose));
