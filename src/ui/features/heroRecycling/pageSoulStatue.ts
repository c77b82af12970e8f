/*
 * A tabbed page whose name function ignores the index, so there is one tab, fed with the display
 * alone.
 */
import type { Composite } from '../../framework/composite';
import { oneOf, TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_GatherSoulGodStatue extends TabbedPage {
  protected tabName = () => 'GatherSoulGodStatue';
  protected override startTab = oneOf(1);
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}
