/*
 * Shows a single tab, SetPage, from index 0 on, with no background, and performs its display when
 * it is fed.
 */
import type { Composite } from '../../framework/composite';
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_SetCmd extends TabbedPage {
  protected tabName = () => 'SetPage';
  protected override startTab = () => 0;
  protected override background = () => null;
  protected override feed(tab: Composite): void {
    tab.performDisplay(this.display);
  }
}
