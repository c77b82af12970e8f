/*
 * Lists the damage done to one boss, with the player's own line apart from the list. `fill` asks
 * for the ranking, and `show` draws both the placeholder and the answer.
 */
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ReqDamageRankingWorldBossMsg, ResDamageRankingWorldBossMsg } from '../../../protocol/worldBoss';
import { barWidth, drawDamageRow, HurtWindow, labelRanking } from '../../common/bosses/damageRow';
import { dialog } from '../../framework/dialog';

/** Who has hurt a boss of the world most since he last came. */
export class WorldBossHurtRank extends dialog(HurtWindow) {
  override initLogic() {
    this.title = lang('hurtRank');
    labelRanking(this.ui);
  }

  override fill(qid: number) {
    // An empty message clears the layout until the answer comes; `hasHeard` keeps the "nobody" and
    // "no damage" notes hidden meanwhile.
    if (this.isFirstFill) this.show(new ResDamageRankingWorldBossMsg());
    this.request(
      new ReqDamageRankingWorldBossMsg({ qid }),
      ResDamageRankingWorldBossMsg,
      reply => this.show(reply),
      reply => reply.qid === qid,
    );
  }

  private show({ rankInfos, myDmg, myRank }: ResDamageRankingWorldBossMsg) {
    const { list, own, empty, noDamage } = this.ui;
    const line = (role: RoleInfo, rank: number, damage: bigint) => {
      // The first entry's damage is the measure for all bars, or the player's own if the list is
      // empty. Turning it into a number may lose precision, which touches only the width.
      const width = barWidth(Number(damage), Number(rankInfos[0]?.damage ?? damage));
      return { role, rank, damage, width, isLabelled: true };
    };
    list.itemRenderer = (i, row) =>
      drawDamageRow(row, line(new RoleInfo(rankInfos[i].role), i + 1, rankInfos[i].damage));
    list.numItems = rankInfos.length;
    empty.visible = this.hasHeard(ResDamageRankingWorldBossMsg) && !rankInfos.length;
    drawDamageRow(own, line(new RoleInfo(services.data.CharactorInfo), myRank, myDmg));
    own.visible = myDmg > 0;
    noDamage.visible = this.hasHeard(ResDamageRankingWorldBossMsg) && !own.visible;
  }
}
