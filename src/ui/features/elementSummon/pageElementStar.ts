/*
 * Hosts the element draws and the exchange as two tabs on a parchment background, and hands its
 * own display arguments on to the tab it feeds.
 */
import type { Composite } from '../../framework/composite';
import { PARCHMENT } from '../../framework/pages/frameRules';
import { oneOf, TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_ElementStar extends TabbedPage {
  protected tabName = (index: number) => ['YSZHPage', 'GodExchange'][index];
  protected override startTab = oneOf(2);
  protected override background = () => PARCHMENT;
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}
