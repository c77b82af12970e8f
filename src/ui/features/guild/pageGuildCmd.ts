import { ResPath } from '../../../core/resPath';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import type { Composite } from '../../framework/composite';
import { getPageArgsVO } from '../../framework/descriptors';
import type { PageArgsVO } from '../../framework/pageArgs';
import { TabbedPage } from '../../framework/pages/tabbedPage';
import { hasGuild } from '../../framework/utils/playerState';

const guildShop = 4;
const guildShopType = 3;

export class Page_GuildCmd extends TabbedPage {
  protected override readonly fillsAtOnce = true;
  protected tabName = (index: number) =>
    ['GuildPageCtrl', 'GuildBossPage', 'GuildSkills', 'GuildAssGods', 'Shop'][index] ?? 'GuildPageCtrl';
  protected override background = (index: number) =>
    index === 3 ? `${ResPath.CommonUIPath}zhanmeng_tu3.jpg` : '';

  /** Who has no guild any more comes to the list of guilds, from whichever tab. */
  override performDisplay(data?: unknown, handed?: unknown): void {
    if (this._currentIndex > 0 && !hasGuild()) this.changePage(0);
    else super.performDisplay(data, handed);
  }

  protected override feed(tab: Composite, args: PageArgsVO | null, index: number): void {
    if (index !== guildShop) {
      // The list of all guilds is told from the home by its tab, also on a page that was opened without arguments.
      tab.performDisplay(this.display, args ?? (index > guildShop ? getPageArgsVO(false, index) : null));
      return;
    }
    const place = ModeTextProtoManager.Instance.get_shop_page_tag(guildShopType);
    tab.performDisplay(place?.page, place?.tagIndex, place?.tagIndex);
  }
}
