import { CutName } from '../../../core/playerName';
import { LAST_RANK } from '../../../data/nodes/arenas/rankKind';
import { GuildInfo } from '../../../data/nodes/guild/guildInfo';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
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
        const { rank, points, unitContent, guildContent } = units[index];
        drawPlace(row, rank);
        row.m_who.text = CutName(
          isPersonal ? new RoleInfo(unitContent[0]).name : new GuildInfo(guildContent[0]).guildName,
        );
        row.m_damage.text = shortNumberByUnit(points);
      };
      list.numItems = units.length;
    };
    list.numItems = 0;
    const request = new ReqCrossRankingInfoMsg({ rankKey, cnt: LAST_RANK });
    this.request(request, ResCrossRankingInfoMsg, show, reply => reply.rankKey === rankKey);
  }
}
