/*
 * Names the four tabs by their index, gives a background picture to the one at index 1 alone, and
 * displays a tab with the page's own `display`.
 */
import { ResPath } from '../../../core/resPath';
import type { Composite } from '../../framework/composite';
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_DailyCopyCmd extends TabbedPage {
  protected tabName = (index: number) => ['DailyCopyCmd', 'MainMine', 'SacrificeMain', 'CorpsMain'][index];
  protected override background = (index: number) => (index === 1 ? ResPath.getBgUrlByName('ck_bg') : '');
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}
