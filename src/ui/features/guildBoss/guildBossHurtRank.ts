/*
 * Clears the list when it is filled, asks for the damage ranking of the given boss and draws the
 * reply. The sorted rows and the greatest damage stay in fields, since the row renderer reads them
 * whenever the list draws a row, so both must be set before the list gets its count.
 */
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { lang } from '../../../framework/utils/lang';
import {
  type GuildBossDamageBean,
  ReqGuildBossHurtTopsMsg,
  ResGuildBossHurtTopsMsg,
} from '../../../protocol/guildBoss';
import {
  barWidth,
  drawDamageRow,
  FULL_BAR,
  HurtWindow,
  placeCloseButton,
} from '../../common/bosses/damageRow';
import { dialog } from '../../framework/dialog';

/** What the members have done to the boss that their guild has opened. */
export class GuildBossHurtRank extends dialog(HurtWindow) {
  private _topsRank: readonly GuildBossDamageBean[] = [];
  private _maxDamage = 0;

  override initLogic() {
    const { frame, list, ownLabel, empty, noDamage } = this.ui;
    this.title = lang('hurtRank');
    ownLabel.text = lang('jswdpm');
    empty.text = lang('107104');
    noDamage.text = lang('1401');
    placeCloseButton(frame);
    list.itemRenderer = (index, row) => drawDamageRow(row, this.lineOf(this._topsRank[index], index === 0));
  }

  override fill({ bossId }: { bossId?: number }) {
    const { list, own, empty, noDamage } = this.ui;
    list.numItems = 0;
    own.visible = empty.visible = noDamage.visible = false;
    // Without an id, or with 0, nothing is asked and the window stays empty. The last function
    // compares ids, so that a late reply about another boss isn't taken for this one.
    if (bossId)
      this.request(
        new ReqGuildBossHurtTopsMsg({ qid: bossId }),
        ResGuildBossHurtTopsMsg,
        reply => this.show(reply),
        reply => reply.qid === bossId,
      );
  }

  getWidth(damage: number): number {
    if (!this._topsRank.length) return FULL_BAR;
    return this._maxDamage ? barWidth(damage, this._maxDamage) : 0;
  }

  private show({ tops, mine }: ResGuildBossHurtTopsMsg) {
    const { list, own, empty, noDamage, type } = this.ui;
    this._topsRank = tops.toSorted((a, b) => a.rank - b.rank);
    // The leading 0 gives an empty ranking a maximum of 0, where Math.max without arguments would
    // give -Infinity.
    this._maxDamage = Math.max(0, ...tops.map(({ damage }) => Number(damage)));
    own.visible = mine.damage > 0;
    if (own.visible) drawDamageRow(own, this.lineOf(mine, true));
    noDamage.visible = !own.visible;
    // Index 1 goes with the player's own row, 0 with the note that he has done no damage.
    type.selectedIndex = Number(own.visible);
    list.numItems = tops.length;
    empty.visible = !tops.length;
  }

  private lineOf({ role, rank, damage }: GuildBossDamageBean, isLabelled: boolean) {
    return { role: new RoleInfo(role), rank, damage, width: this.getWidth(Number(damage)), isLabelled };
  }
}
