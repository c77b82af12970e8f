/*
 * A tabbed page that starts on tab 0, names its tab 'ArenaMain' and hands the page's arguments on
 * through `performDisplay`.
 */
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_ArenaCmd extends TabbedPage {
  protected tabName = () => 'ArenaMain';
  protected override startTab = () => 0;
  protected override background = () => undefined;
  protected override feed(tab: Composite, args: PageArgsVO | null): void {
    tab.performDisplay(args);
  }
}
