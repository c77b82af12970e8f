/*
 * Shows who has taken shares of one guild red packet, together with its sender, its greeting and
 * the shares left. The packet is looked up in GuildNode by the dialog's own args on each refresh,
 * so the two receive messages merely trigger a redraw. The luckiest receiver is settled in refresh
 * before the list gets its items, because the row renderer compares each receiver with it.
 */
import { CutName } from '../../../../core/playerName';
import { q_red_envelopes } from '../../../../data/config/guild/guildPkgManager';
import { jobName } from '../../../../data/config/guild/guildRights';
import { RoleInfo } from '../../../../data/nodes/society/roleInfo';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { dayOfYear, formatTimes } from '../../../../framework/utils/times';
import type { View } from '../../../../platform/kit/package';
import {
  type ReceiverBean,
  ResGuildRedOtherReceiveMsg,
  ResGuildRedReceiveMsg,
} from '../../../../protocol/guildHelp';
import { drawRoleHead } from '../../../common/players/roleHead';
import { onTap } from '../../../framework/buttonEffects';
import { dialog } from '../../../framework/dialog';
import { setGMIcon } from '../../../framework/icons/portraits';
import { layout } from '../../../framework/layout';
import { CheckPlayer } from '../../../framework/utils/playerLookup';
import { CommonCom } from '../../../packages/CommonCom';
import { CardSource } from '../parts';
import { drawAmount, greetingOf, leftOf, senderLine } from './packetParts';

const Layout = layout(CommonCom, 'GuildPkgResultDlg', {
  close: 'm_n2',
  head: 'm_n3',
  receivers: 'm_n4',
  sender: 'm_n5',
  greeting: 'm_n6',
  shares: 'm_n7',
  time: 'm_n8',
  hint: 'm_n9',
});

const AMOUNT_X = 455;

/** Who has grabbed how much of a red packet. */
export class GuildPkgResult extends dialog(Layout) {
  /** Known once the packet is empty. */
  private luckiest: ReceiverBean | undefined;

  override initLogic() {
    this.closesAnywhere(this.ui.hint);
    this.ui.receivers.rows<ReceiverBean>((grab, row) => this.playerRender(grab, row));
    this.listen(ResGuildRedReceiveMsg, this.refresh);
    this.listen(ResGuildRedOtherReceiveMsg, this.refresh);
  }

  override fill(_redId: bigint) {
    const { receivers } = this.ui;
    // The first entry of others tells whether the list starts at its bottom. Without others it
    // starts at the top.
    const [toBottom] = (this.dataVO?.others ?? []) as boolean[];
    this.refresh();
    // Scrolling has to follow the refresh, since numItems must count this packet's receivers: with
    // 8 of them the bottom is index 7.
    receivers.scrollTo(toBottom ? receivers.numItems - 1 : 0);
  }

  override refresh() {
    const { head, receivers, sender, greeting, shares, time } = this.ui;
    const packet = services.data.GuildNode.GetPkg(this.args);
    if (!packet) return;
    const model = q_red_envelopes.get(packet.modelId);
    const grabs = packet.receivers;
    // Without a model the total counts as 0, so the checks of model below keep such a packet from
    // passing for an empty one.
    const left = (model?.q_num ?? 0) - grabs.length;
    // With no receivers this is -Infinity, which is not shown, as luckiest is then undefined and
    // the time stays blank.
    const taken = Math.max(...grabs.map(grab => Number(grab.time - packet.startTime)));
    // The sort works on a copy, so the rows keep the packet's order. Of equal amounts the one that
    // comes first in the list wins.
    this.luckiest = model && left <= 0 ? grabs.toSorted((a, b) => b.num - a.num)[0] : undefined;
    sender.text = senderLine(packet);
    greeting.ubb = greetingOf(model, packet.taskId);
    shares.ubb = model ? `${lang('107141')} ${leftOf(left)}/${model.q_num}` : '';
    // Whole seconds, rounded down but at least 1: 400 gives 1 and 65900 gives 65.
    time.text = this.luckiest ? lang('107137', Math.max(Math.floor(taken / 1000), 1)) : '';
    drawRoleHead(head, new RoleInfo(packet.role));
    receivers.items = grabs;
  }

  private playerRender(grab: ReceiverBean, row: View<(typeof CommonCom)['components']['PkgShareItem']>) {
    const role = new RoleInfo(grab.role);
    drawRoleHead(row.m_n1, role);
    // Comparing by identity works because sorting the copy keeps the same receiver objects.
    row.m_n2.visible = grab === this.luckiest;
    setGMIcon(row.m_n4, role.officeRank);
    row.m_n5.text = CutName(role.name);
    row.m_n7.text = jobName(role.guildJob);
    row.m_n8.text = `${dayOfYear(grab.time)} ${formatTimes(grab.time)}`;
    drawAmount(row.m_n3, row.m_n6, [grab.modelId, grab.num], AMOUNT_X);
    onTap(row.m_n1, () => {
      this.playBtnSound();
      // One's own head answers with the sound alone and opens no card.
      if (role.id !== services.data.CharactorInfo.personId) CheckPlayer(role.id, CardSource.redPacket);
    });
  }
}
