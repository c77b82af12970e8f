import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_GodCmd extends TabbedPage {
  /** The first two are one class, which learns from the number what it is. */
  protected tabName = (index: number) =>
    ['GodCards', 'GodCards', 'GodFate', 'SkinIntroduce', 'GodEditor'][index];
  protected override feed(tab: Composite, args: PageArgsVO | null, index: number, opens: boolean): void {
    tab.performDisplay(this.display, index, opens ? args : null);
  }
}
