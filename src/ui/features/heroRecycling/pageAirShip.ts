/*
 * Builds a page of five tabs in which one index picks both the tab's name and its background
 * picture. The feed hands that index to the tab's view on opening; later feeds pass the display
 * alone.
 */
import { ResPath } from '../../../core/resPath';
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

export class Page_AirShip extends TabbedPage {
  protected tabName = (index: number) =>
    ['GodExtract', 'GodReset', 'GodShiftPage', 'GodInheritPage', 'GodBackPage'][index];

  protected override background(index: number): string {
    const common = ResPath.CommonUIPath;
    const pictures = ['', 'reset_bg.png', `${common}zy_bg.jpg`, `${common}cc_bg.jpg`, `${common}ht_bg.jpg`];
    // An index beyond the list gives an empty string instead of undefined.
    return pictures[index] ?? '';
  }

  protected override feed(tab: Composite, _args: PageArgsVO | null, index: number, opens: boolean): void {
    if (opens) tab.performDisplay(this.display, index);
    else tab.performDisplay(this.display);
  }
}
