/*
 * Asks for a devil's damage ranking and draws it as rows, with the player's own row drawn apart.
 * Filling the dialog sends the request and draws at once from whatever the node already holds;
 * each later update notice from the node draws again. The same notice is used to close the dialog
 * once the devil is gone.
 */
import { roleOfMember } from '../../../data/nodes/devil/hitMembers';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { RankMemberInfo } from '../../../protocol/devilBefall';
import { barWidth, drawDamageRow, HurtWindow, labelRanking } from '../../common/bosses/damageRow';
import { dialog } from '../../framework/dialog';
import { devils, isDevilGone } from './parts';

/** Who has hurt a devil most. */
export class DevilHitMemberDialog extends dialog(HurtWindow) {
  override initLogic() {
    this.title = lang('hurtRank');
    labelRanking(this.ui);
    this.closeWhenGone(devils().updateNotify);
    this.listen(devils().updateNotify, this.draw);
  }

  override hasGone() {
    return isDevilGone(this.args);
  }

  override fill(befallId: bigint) {
    devils().reqHitMember(befallId);
    this.draw();
  }

  private draw() {
    const { list, own, empty, noDamage } = this.ui;
    const members = [...devils().getHitMember(this.args)];
    const isKnown = devils().knowsHitMember(this.args);
    // Rank is the place in the list plus one, and the bar is measured against the first member, so
    // the list has to come with the greatest damage first. With damages of 200 and 50, the second
    // row gets rank 2 and `barWidth(50, 200)`.
    const line = (member: RankMemberInfo) => ({
      role: new RoleInfo(roleOfMember(member)),
      rank: members.indexOf(member) + 1,
      damage: member.dmgCnt,
      width: barWidth(Number(member.dmgCnt), Number(members[0].dmgCnt)),
      isLabelled: true,
    });
    list.itemRenderer = (index, row) => drawDamageRow(row, line(members[index]));
    list.numItems = members.length;
    // An empty list means "nobody" only once the ranking is known; before that neither notice
    // shows.
    empty.visible = isKnown && !members.length;
    const player = members.find(({ roleId }) => roleId === services.data.CharactorInfo.personId);
    if (player) drawDamageRow(own, line(player));
    own.visible = !!player;
    noDamage.visible = isKnown && !player;
  }
}
