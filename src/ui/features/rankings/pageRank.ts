/*
 * Wraps the rankings in a page whose tabs share one screen. The tab key is the same for each
 * index, so a change of tab feeds that screen again.
 */
import type { Composite } from '../../framework/composite';
import { getPageArgsVO } from '../../framework/descriptors';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

/** One ranking serves every tab; it is told by the arguments which. */
export class Page_Rank extends TabbedPage {
  protected tabName = () => 'RankPage';
  protected override tabKey = () => 0;
  protected override opensAnew = () => true;
  protected override startTab = (args: PageArgsVO | null) => args?.openFootIndex ?? 0;
  protected override feed(tab: Composite, args: PageArgsVO | null, index: number, opens: boolean): void {
    const own = args ?? getPageArgsVO(false, Math.max(index, 0));
    // Only an opening stores the index, and it must do so before `performDisplay` reads the
    // arguments.
    if (opens) own.openFootIndex = index;
    tab.performDisplay(own);
  }
}
