/*
 * Registers the page of the element draws, its tab and its preview dialog. The dynamic imports put
 * off loading each screen until its loader is called.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import { PageUIType } from '../../../framework/pageUIType';
import { registerDialog, registerPage, registerTabPage } from '../../framework/registry';

declare module '../../framework/screenArgs' {
  interface DialogArgs {
    [Type.ElementDrawPreview]: import('./drawPreview').DrawPreviewArgs;
  }
}

registerPage(PageUIType.elementStar, () => import('./pageElementStar').then(m => m.Page_ElementStar), {
  // Tab 1 is GodExchange in the page's list of tabs, and shows other currencies than the draws.
  moneys: tab => (tab === 1 ? [DIAMONDS, GOLD, -22] : [DIAMONDS, 1500500090]),
});
registerTabPage('YSZHPage', () => import('./yszhPage').then(m => m.YSZHPage));
registerDialog(Type.ElementDrawPreview, () => import('./drawPreview').then(m => m.ElementDrawPreview));
