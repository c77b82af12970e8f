/*
 * A tabbed page that has each tab draw itself on the page's display, handing over the tab's index
 * when the tab opens and leaving it out otherwise.
 */
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_Pantheon extends TabbedPage {
  protected tabName = () => 'Pantheon';
  protected override feed(tab: Composite, _args: PageArgsVO | null, index: number, opens: boolean): void {
    if (opens) tab.performDisplay(this.display, index);
    else tab.performDisplay(this.display);
  }
}
