/*
 * Shows the season's damage ranking of guilds or members in the shared two-tab table. Each call of
 * showTab picks the ranking's key, empties the list and asks the server; the reply then sets the
 * renderer and the count.
 */
import { CutName } from '../../../core/playerName';
import { guildOfUnit, roleOfUnit } from '../../../data/nodes/activities/crossRankInfo';
import { LAST_RANK } from '../../../data/nodes/arenas/rankKind';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { ReqCrossRankingInfoMsg, ResCrossRankingInfoMsg } from '../../../protocol/rankings';
import { drawPlace, SeasonTable } from './seasonTabs';

/** The guilds and their members by all the damage of the season. */
export class SeasonRankDlg extends SeasonTable {
  override initLogic() {
    super.initLogic();
    this.title = lang('zm109');
  }

  protected showTab(isPersonal: boolean) {
    const { list } = this.ui;
    const { playerRankKey, guildRankKey } = services.data.GuildBossNode.getData();
    const rankKey = isPersonal ? playerRankKey : guildRankKey;
    const show = ({ units }: ResCrossRankingInfoMsg) => {
      list.itemRenderer = (index, row) => {
        const unit = units[index];
        drawPlace(row, unit.rank);
        row.m_who.text = CutName(isPersonal ? roleOfUnit(unit)?.name : guildOfUnit(unit)?.guildName);
        row.m_damage.text = shortNumberByUnit(unit.points);
      };
      list.numItems = units.length;
    };
    // The old rows go before the request, so the other tab's ranking isn't seen under the new one
    // while the reply is awaited.
    list.numItems = 0;
    const request = new ReqCrossRankingInfoMsg({ rankKey, cnt: LAST_RANK });
    // If the player changes tabs quickly, two requests may be under way; comparing the key keeps
    // the first tab's reply out of the second.
    this.request(request, ResCrossRankingInfoMsg, show, reply => reply.rankKey === rankKey);
  }
}
