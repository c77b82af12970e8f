/*
 * Chooses between two subpages, the player's own guild and the list of guilds, and shows the
 * chosen one. Each call of performDisplay works out the index anew, swaps the views only if it
 * differs from the current one, and then passes data and args on to the page shown. Pages are
 * created once through getPage and kept in _pages, so going back to one reuses it.
 */
import { ResPath } from '../../../core/resPath';
import { GuildConfigManager } from '../../../data/config/guild/guildRights';
import { UIMsgType } from '../../../framework/uiMsgType';
import type { Composite } from '../../framework/composite';
import { PageArgsVO } from '../../framework/pageArgs';
import { createPage, PageComposite } from '../../framework/pages/pageComposite';
import { hasGuild } from '../../framework/utils/playerState';
import { openCreatGuildDlg } from '../../framework/utils/uiOpeners';
import { GuildListPage } from './guildListPage';
import { MyGuildInfoPage } from './myGuildInfoPage';

const Sub = { list: 0, home: 1 } as const;
/** What the link of a guild's name tag asks for. */
const RENAME = 'rename';

/** The first tab of the guild's page, and its last: the player's guild, or the list of all. */
export class GuildPageCtrl extends PageComposite {
  static get inGuild(): boolean {
    return hasGuild();
  }

  override performDisplay(data?: unknown, args?: unknown): void {
    if (args instanceof PageArgsVO && Array.isArray(args.args) && args.args[0] === RENAME) {
      // Who comes back to the page has had his question.
      args.args = null;
      if (GuildPageCtrl.inGuild) openCreatGuildDlg(1);
    }
    // Missing args and a negative index count as the first tab. Only the last tab leads a guild
    // member to the list: with five tabs, foot 4 gives list and 0 to 3 give home. Without a guild
    // it is list whatever the tab.
    const foot = args instanceof PageArgsVO ? Math.max(args.openFootIndex, 0) : 0;
    const index =
      GuildPageCtrl.inGuild && foot !== GuildConfigManager.Instance.pageCount - 1 ? Sub.home : Sub.list;
    if (index !== this._currentIndex) {
      const picture = index === Sub.home ? `${ResPath.CommonUIPath}zhanmeng_bg4.jpg` : '';
      this._currentIndex = index;
      this.sendUIMsg(UIMsgType.background, picture, { AniBg: true, ignoreAnim: true });
      this._currentPage?.View?.removeSelf();
      this._currentPage = this._pages.get(index) ?? this.getPage(index);
      this._pages.set(index, this._currentPage);
    }
    const shown = this._currentPage!;
    if (!shown.hasParent) this.View!.add(shown.View!);
    shown.performDisplay(data, args);
  }

  override getPage(index: number): Composite {
    return createPage(index === Sub.list ? GuildListPage : MyGuildInfoPage);
  }
}
