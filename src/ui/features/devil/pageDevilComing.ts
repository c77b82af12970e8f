/*
 * Hosts the tab of the devils and a shop tab that has two forms. Which form applies depends on the
 * activities, so a change to the shop waits until the server has told them. `tabKey` then turns
 * the index into a key, from which the tab's name follows, and `feed` hands the plain shop its own
 * arguments.
 */
import { ResPath } from '../../../core/resPath';
import { onceTold } from '../../../core/whenTold';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { services } from '../../../framework/services';
import { ResActivitiesInfoMsg } from '../../../protocol/activities';
import type { Composite } from '../../framework/composite';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';

/** `plainShop` stands in for the shop's tab while the event sells nothing. */
const Tab = { devils: 0, shop: 1, plainShop: 10 } as const;
const DEVIL_SHOP = 8;

/** The devils, and what their coins buy. */
export class Page_DevilComing extends TabbedPage {
  private endWait = () => {};

  /** Which shop it is, the server tells with the activities. */
  override changePage(index: number, args: PageArgsVO | null = null): void {
    const show = () => super.changePage(index, args);
    // Drops a wait that is still open, so that a late answer cannot pull the player back to the
    // shop after another tab was chosen.
    this.endWait();
    if (index === Tab.shop) this.endWait = onceTold(ResActivitiesInfoMsg, show);
    else show();
  }

  override onRemove(): void {
    this.endWait();
    super.onRemove();
  }

  protected tabName(index: number): string {
    const key = this.tabKey(index);
    if (key === Tab.plainShop) return 'Shop';
    return key === Tab.shop ? 'DevilComingShopPage' : 'DevilComingPage';
  }

  protected override tabKey(index: number): number {
    // Without a shop activity index 1 becomes key 10, so the two shops count as different tabs;
    // other indexes stay as they are.
    return index === Tab.shop && !services.data.DevilNode.beHaveShopActivity() ? Tab.plainShop : index;
  }

  protected override background(index: number): string {
    const isEvent = index === Tab.devils && !!services.data.DevilNode.getActivityInfo();
    return `${ResPath.UIPath}shendeng_bg${isEvent ? 5 : 1}${ResPath.FileType[1]}`;
  }

  protected override rolls = (index: number) => index === Tab.devils;

  protected override feed(
    tab: Composite & { tagIndex?: number },
    args: PageArgsVO | null,
    _index: number,
    opens: boolean,
  ) {
    // The other tabs are displayed only when they open, the plain shop at each feed.
    if (tab !== this._pages.get(Tab.plainShop)) {
      if (opens) tab.performDisplay(this.display, args);
      return;
    }
    const place = ModeTextProtoManager.Instance.get_shop_page_tag(DEVIL_SHOP);
    // A shop that is already open keeps its current tag: with tag 3 it stays at 3. On opening, or
    // when that tag is 0 or unset, the table's tag is used.
    tab.performDisplay(place?.page, (!opens && tab.tagIndex) || place?.tagIndex, place?.tagIndex);
  }
}
