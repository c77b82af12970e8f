/*
 * Shows the member with the greatest damage to one boss and the rewards tied to it. Filling the
 * window hides its parts and asks for the rewards; their reply is stored and sets off the request
 * for the ranking, whose reply draws everything. The boss id kept in the window links these steps,
 * and replies with another id are dropped.
 */
import { CutName } from '../../../core/playerName';
import { GOLD } from '../../../data/config/currencies';
import { GUILD_CONTRIBUTION } from '../../../data/config/guild/guildTables';
import { q_guild_zone } from '../../../data/config/zoneTables';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import * as wire from '../../../protocol/guildBoss';
import { drawRoleHead } from '../../common/players/roleHead';
import { dialog } from '../../framework/dialog';
import { itemUIType, showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageBoss } from '../../packages/PageBoss';

const View = layout(PageBoss, 'TopPlayerReward', {
  frame: 'm_bg',
  ok: 'm_btn_ok',
  rewards: 'm_ls_reward',
  head: 'm_playerHead',
  name: 'm_tf_name',
  damage: 'm_tf_hurt',
  tips: 'm_tf_tips',
});

const Colour = { name: '#9198a8', label: '#8db8e0' } as const;

/** The member who has hurt the guild's boss most, and what that brings to all who fought. */
export class TopPlayerReward extends dialog(View) {
  /**
   * It is 0 while the window has no boss.
   */
  private _bossId = 0;
  private _rewards: (readonly [id: number, count: number])[] = [];

  override initLogic() {
    this.title = lang('107113');
    this.ui.ok.title = lang('sure');
    this.click(this.ui.ok, () => this.onHideSelf());
    this.ui.rewards.rows<readonly [id: number, count: number]>(([id, count], icon) => {
      showItem(icon, id, count);
      itemUIType(icon);
    });
    // Another boss's may still come after its window was closed.
    this.listen(wire.ResGuildBossHurtTopsMsg, reply => {
      if (reply.qid === this._bossId) this.showTop(reply);
    });
    // The rewards are stored before the ranking is asked for, so they are at hand when its reply
    // calls showTop.
    this.listen(wire.ResGuildBossFirstHurtPlayerMsg, ({ qid, contribution, gold }) => {
      if (qid !== this._bossId) return;
      const rewards = [[GUILD_CONTRIBUTION, contribution] as const, [GOLD, gold] as const];
      // A reward of 0 gets no icon: a contribution of 50 with gold 0 leaves one entry.
      this._rewards = rewards.filter(([, count]) => count > 0);
      this.MsgDispatcher.sendNetData(new wire.ReqGuildBossHurtTopsMsg({ qid: this._bossId }));
    });
  }

  /**
   * The new id and the empty rewards are set before the request, so nothing of the previous boss
   * can be drawn with this one.
   */
  override fill({ bossId }: { bossId?: number }) {
    this.reveal(false);
    this._bossId = bossId ?? 0;
    // A ranking that was asked for before may come first.
    this._rewards = [];
    if (!bossId) return;
    this.MsgDispatcher.sendNetData(new wire.ReqGuildBossFirstHurtPlayerMsg({ qid: bossId }));
  }

  /** Until the reply has come, the window would show the player of another day. */
  private reveal(isKnown: boolean) {
    const { head, name, damage, tips, rewards } = this.ui;
    for (const part of [head, name, damage, tips, rewards]) part.visible = isKnown;
  }

  private showTop({ tops, mine }: wire.ResGuildBossHurtTopsMsg) {
    const { head, name, damage, tips, rewards } = this.ui;
    this.reveal(true);
    // Of members with equal damage the last in the list is taken: 9, 9, 4 gives the second. An
    // empty ranking gives undefined, and the lines below then show a substitute text and 0.
    const top = tops.findLast(one => tops.every(other => other.damage <= one.damage));
    // The player counts as having fought only if his role is in the ranking itself; his own entry
    // in the reply is not enough.
    const tookPart = tops.some(({ role }) => role.roleId === mine.role.roleId);
    const boss = q_guild_zone.find(this._bossId)?.q_name ?? '';
    const role = new RoleInfo(top?.role);
    drawRoleHead(head, role);
    name.html = warpColorStr(Colour.name, top ? CutName(role.name) : lang('107114'));
    damage.html = `${warpColorStr(Colour.label, lang('107115'))} ${top?.damage ?? 0}`;
    // One of three texts: for a player who took part, for one who didn't though others fought, and
    // for a boss that nobody has fought. Only the first goes with rewards.
    tips.ubb = tookPart ? lang('107107', CutName(role.name), boss) : lang(top ? '107106' : '107105', boss);
    rewards.items = tookPart ? this._rewards : [];
  }
}
