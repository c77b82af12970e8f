/*
 * Fills the shared table with the prizes for guilds or members, taken from the config tables and
 * ordered by id; the base class calls showTab on refresh and on a change of tab.
 */
import { q_season_guild, q_season_person } from '../../../data/config/guild/guildBossProtoMgr';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { rollRewards } from '../../framework/icons/rewardList';
import { drawPlace, SeasonTable } from './seasonTabs';

/** What each place brings at the end of a season. */
export class GuildBossRewardDlg extends SeasonTable {
  override initLogic() {
    super.initLogic();
    this.title = lang('zm108');
  }

  protected showTab(isPersonal: boolean) {
    const rows = (isPersonal ? q_season_person : q_season_guild).values().toSorted((a, b) => a.q_id - b.q_id);
    this.ui.list.itemRenderer = (index, row) => {
      if (!rows[index]) return;
      // A rank of 4 and 10 gives the places 4 to 10, while a single 2 is both first and last.
      const places = GetNumArray(rows[index].q_rank);
      drawPlace(row, places[0], places.at(-1));
      rollRewards(row.m_items, numberPairs(rows[index].q_reward));
    };
    this.ui.list.numItems = rows.length;
  }
}
