import { GodIntroduceParam } from '../../../data/gods/godIntroduceParam';
import { openGodInfoPage, openGodInfoPanel } from '../../common/gods/godDialogs';
import type { PageArgsVO } from '../../framework/pageArgs';
import { PageComposite } from '../../framework/pages/pageComposite';
import { leavePage } from '../../framework/pages/pageLeaving';

/**
 * A hero's page is a dialog. A link that names it as a page, with one of its tabs, opens it over the page it came from; so
 * does the way back, which names the hero.
 */
export class Page_GodInfoCmd extends PageComposite {
  override performDisplay(_data?: unknown, args: PageArgsVO | null = null): void {
    this.nextFrame(() => {
      const [tab, hero] = [args?.openFootIndex, args?.args];
      leavePage(args);
      if (hero instanceof GodIntroduceParam) openGodInfoPanel(hero);
      else openGodInfoPage(tab);
    });
  }
}
