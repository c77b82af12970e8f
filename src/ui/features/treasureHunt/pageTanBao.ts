/*
 * Switches between the wheels and the shop, and decides what each tab is told when it opens or is
 * shown again.
 */
import { ResPath } from '../../../core/resPath';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

const SHOP_TAB = 1;
const SHOP_TYPE = 11;

/** The wheels, and the shop for their points. */
export class Page_TanBao extends TabbedPage {
  protected tabName = (index: number) => (index === SHOP_TAB ? 'Shop' : 'TanBaoPanel');
  protected override background = (index: number) =>
    index === SHOP_TAB ? undefined : `${ResPath.UIPath}TB_bg.jpg`;

  protected override feed(
    tab: Composite & { tagIndex?: number },
    _args: PageArgsVO | null,
    index: number,
    opens: boolean,
  ): void {
    if (index !== SHOP_TAB) {
      // On opening, the wheels get no display value; later calls pass on the current one.
      tab.performDisplay(opens ? undefined : this.display);
      return;
    }
    const place = ModeTextProtoManager.Instance.get_shop_page_tag(SHOP_TYPE);
    // Opening starts at the configured tag. Later the tag the player is on is kept: with 2
    // configured and 4 chosen, 4 stays.
    if (place)
      tab.performDisplay(place.page, (opens ? undefined : tab.tagIndex) ?? place.tagIndex, place.tagIndex);
  }
}
