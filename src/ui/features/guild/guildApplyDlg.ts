/*
 * Lists the players who have applied to the guild and lets each be accepted or refused, singly or
 * all together. The rows are not changed by the buttons themselves: these only send messages, and
 * the list is drawn again from the guild data when a change is announced. Each showing asks the
 * server for the applicants anew.
 */
import { hasTold } from '../../../core/orders';
import { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import {
  type GuildApplyInfo,
  ReqGuildAgreeAllApplyMsg,
  ReqGuildApplyPlayersMsg,
  ReqGuildDenyAllApplyMsg,
  ReqGuildProccessApplyMsg,
  ResGuildApplyPlayersMsg,
} from '../../../protocol/guild';
import { onTap } from '../../framework/buttonEffects';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { PageGuild } from '../../packages/PageGuild';
import { CardSource, drawPerson, drawRecruitButton, type GuildView, lookAt, recruit } from './parts';

const View = layout(PageGuild, 'ApproveList', {
  frame: 'm_n70',
  list: 'm_list_shen',
  call: 'm_bt_zhao',
  agreeAll: 'm_bt_agree',
  refuseAll: 'm_bt_refuse',
  tip: 'm_tip',
  kind: 'm_type',
});

/** Who wants to join the player's guild. */
export class GuildApplyDlg extends dialog(View) {
  override initLogic() {
    const { list, call, agreeAll, refuseAll } = this.ui;
    this.title = lang('514');
    // The captions from the fourth on: the first of them goes to the agree button, the next to the
    // refuse button.
    [agreeAll.title, refuseAll.title] = langList('501').slice(3);
    list.rows<GuildApplyInfo>(({ role }, row) => this.drawRow(new RoleInfo(role), row));
    this.click(call, recruit);
    this.click(agreeAll, () => this.MsgDispatcher.sendNetData(new ReqGuildAgreeAllApplyMsg()));
    this.click(refuseAll, () => this.MsgDispatcher.sendNetData(new ReqGuildDenyAllApplyMsg()));
    this.listen(services.data.onGuild, this.refresh);
    this.listen(Message.WORLD_CHAT_CD, () => drawRecruitButton(call));
  }

  override onDisplay() {
    drawRecruitButton(this.ui.call);
    this.MsgDispatcher.sendNetData(new ReqGuildApplyPlayersMsg());
  }

  override refresh() {
    const { list, kind, tip } = this.ui;
    list.items = services.data.GuildData.ApplyList;
    // Stays blank until the server has answered, so a list that has not come yet is not taken for
    // an empty one.
    tip.text = hasTold(ResGuildApplyPlayersMsg) ? lang('507') : '';
    // Read after the items are set, as it goes by the number of rows just given.
    kind.selectedPage = list.numItems ? 'some' : 'none';
  }

  private drawRow(role: RoleInfo, row: GuildView<'ApproveItem'>) {
    drawPerson(row, role);
    row.m_power.m_Power.text = String(role.fightPower);
    row.m_bg.touchable = true;
    onTap(row.m_bg, () => lookAt(role.id, CardSource.applicants));
    // The index doubles as the meaning: 0 is agree and 1 is refuse. It picks the look and the
    // caption, and is turned round for the message, so agreeing sends 1 and refusing sends 0.
    [row.m_agree_bt, row.m_refuse_bt].forEach((button, refuses) => {
      button.m_type.selectedIndex = refuses;
      button.m_text.text = langList('502')[refuses];
      this.click(button, () => this.onApplyRefuseClick(role.id, Number(!refuses)));
    });
  }

  private onApplyRefuseClick(userId: bigint, argee: number) {
    this.MsgDispatcher.sendNetData(new ReqGuildProccessApplyMsg({ userId, argee }));
  }
}
