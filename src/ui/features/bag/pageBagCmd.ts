/*
 * Wraps the bag page as the only tab of a tabbed page, with fixed name, key and start.
 */
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { parchment, TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_BagCmd extends TabbedPage {
  protected tabName = () => 'BagPage';
  protected override tabKey = () => 0;
  protected override startTab = () => 0;
  protected override background = parchment;
  /**
   * Draws at once when the tab opens; a later feed waits for the next frame.
   */
  protected override feed(tab: Composite, _args: PageArgsVO | null, _index: number, opens: boolean): void {
    if (opens) tab.performDisplay();
    else this.nextFrame(() => tab.performDisplay());
  }
}
