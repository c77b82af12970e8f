import { openShopTab } from '../../../data/config/shopPages';
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';
import { numberIn } from '../../framework/screenArgs';

/** What the page asks of the shop: the tab inside it that is open. */
interface ShopTab {
  readonly shopPage?: number;
  readonly tagIndex?: number;
}

/** One shop serves every tab. The arguments carry the tab inside it. */
export class Page_ShopCmd extends TabbedPage {
  protected override readonly fillsAtOnce = true;
  protected tabName = () => 'Shop';
  protected override tabKey = () => 0;
  protected override background = () => undefined;

  override changePage(index: number, args: PageArgsVO | null = null): void {
    if (args && this._currentIndex >= 0 && this._currentIndex !== index) args.args = 0;
    super.changePage(index, args);
  }

  protected override feed(tab: Composite, args: PageArgsVO | null, index: number, opens: boolean): void {
    const wanted = numberIn(args?.args) ?? 0;
    const { tagIndex, shopPage } = tab as Composite & ShopTab;
    const page = opens ? index : this.startTab(args);
    const stays = !opens || (!tab.isFirstFill && shopPage === index);
    tab.performDisplay(page, (stays && tagIndex) || openShopTab(page, wanted), undefined, args);
  }
}
