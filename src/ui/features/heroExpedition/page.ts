/*
 * A tabbed page with a single named tab, which it fills by handing over its own display and the
 * tab's index; an index above 0 has no name.
 */
import { ResPath } from '../../../core/resPath';
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_GodExpedition extends TabbedPage {
  protected tabName = (index: number) => ['GodExpeditionMain'][index];
  protected override background = () => `${ResPath.CommonUIPath}yuanzheng_bg1.jpg`;

  protected override feed(tab: Composite, _args: PageArgsVO | null, index: number): void {
    tab.performDisplay(this.display, index);
  }
}
