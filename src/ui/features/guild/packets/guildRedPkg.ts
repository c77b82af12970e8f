/*
 * Lets the player choose a red packet on one of two tabs and send it, a bought one by paying
 * through SDKOperate and an earned one by a request to GuildNode. The choice lives in tabIndex,
 * proto and pkg: a tap sets one of them and then redraws, and the renderers mark the selected cell
 * from them. Displaying the dialog asks the server for the current packets, and
 * GUILD_REDPKG_UPDATE redraws the chosen page. The same message closes the dialog when it brings a
 * packet that the player has sent himself.
 */
import { ResPath } from '../../../../core/resPath';
import { SDKOperate } from '../../../../core/shell/sdkOperate';
import {
  GuildPkgManager,
  PAID_PACKET,
  type PacketModel,
  q_red_envelopes,
} from '../../../../data/config/guild/guildPkgManager';
import { itemIconUrl } from '../../../../data/config/itemProtoManager';
import { q_recharge } from '../../../../data/config/moneyTables';
import { GuildRedPoint } from '../../../../data/nodes/guild/guildDataModel';
import { PacketPrompt } from '../../../../data/nodes/guild/guildPackets';
import { type NoSendRedPacketInfo, UnsentState } from '../../../../data/nodes/guild/unsentPackets';
import { sendRedPkgBtnTxt } from '../../../../data/text/prices';
import { getSimpleItems } from '../../../../data/text/simpleItems';
import { Message } from '../../../../framework/message';
import { services } from '../../../../framework/services';
import { fullVerPath } from '../../../../framework/utils/fileAddress';
import { GlobalConst } from '../../../../framework/utils/globalConst';
import { lang, langList } from '../../../../framework/utils/lang';
import { removeLinksAndColors, UBB2HTML } from '../../../../framework/utils/markup';
import { GetNumArray, shortNumberByUnit, split } from '../../../../framework/utils/text';
import type { View } from '../../../../platform/kit/package';
import {
  ResGuildNoSendRedPacketMsg,
  ResGuildRedPacketMsg,
  ResGuildRedPacketNewMsg,
} from '../../../../protocol/guildHelp';
import type { SimpleItem } from '../../../../protocol/itemRecords';
import { dialog } from '../../../framework/dialog';
import { showItem } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { CommonCom } from '../../../packages/CommonCom';
import { drawAmount, greetingOf, leftOf, packetPicture } from './packetParts';

const Layout = layout(CommonCom, 'GuildRedPkgDlg', {
  frame: 'm_n0',
  free: 'm_n1',
  paid: 'm_n2',
  tabs: 'm_n3',
  page: 'm_page',
});
type PacketCell = View<(typeof CommonCom)['components']['redpkt']>;

/**
 * The values are the rows of the tab list and also the pages that updateUI selects, so all three
 * must keep the same order.
 */
const Tab = { paid: 0, free: 1 } as const;
const PAY_SOURCE = 50;

/** Sends a red packet to the guild: one that is bought, or one that was earned. */
export class GuildRedPkg extends dialog(Layout) {
  override readonly renewal = 'showsAnew';
  private readonly protos = GuildPkgManager.Instance.Protos.filter(model => model.q_type === PAID_PACKET);
  /**
   * Starts with the second paid model, or the first if there is no second. It must stay below
   * protos, because field initializers run in order.
   */
  private proto: PacketModel | undefined = this.protos[1] ?? this.protos[0];
  /**
   * The chosen earned packet. updateFree picks it from the current list, so it is undefined while
   * that list is empty.
   */
  private pkg: NoSendRedPacketInfo | undefined;
  private tabIndex: number = Tab.paid;
  /**
   * Limits askForRanks to one request for each display.
   */
  private hasAskedRanks = false;

  override initLogic() {
    const { free, paid, tabs } = this.ui;
    this.title = lang('107130');
    tabs.rows<string>((tag, tab, index) => {
      // A tag holds the title and the icon's file name, parted by a comma. Without an icon the url
      // is cleared.
      const [name, icon] = split(tag, ',');
      tab.m_title.text = name;
      tab.m_icon.url = icon ? ResPath.sysUrl + icon : '';
      tab.m_rp.visible = index === Tab.free && services.data.RPData.hasRP(GuildRedPoint.packets);
      // The comparison becomes 1 for the chosen tab and 0 for the other.
      tab.m_select.selectedIndex = Number(index === this.tabIndex);
      this.click(tab, () => this.tagClick(index));
    });

    free.m_n1.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    free.m_n4.text = lang('107192');
    free.m_n5.text = lang('107194');
    free.m_n2.title = lang('65');
    free.m_n0.rows<NoSendRedPacketInfo>((entry, cell) => this.onFreePkgRender(entry, cell));
    // Passed as a function, so that pkg is read when the offer is asked for and not here, where
    // none has been chosen yet. A missing pkg counts as not earned and gets the same prompt.
    this.offers(free.m_n2, () => ({
      whyNot: this.pkg?.state !== UnsentState.earned && PacketPrompt.notEarned,
      does: () => this.pkg && services.data.GuildNode.ReqGuildSendTaskRed(this.pkg),
    }));

    paid.m_n13.text = lang('107133');
    paid.m_n14.text = lang('107135');
    paid.m_n0.rows<PacketModel>((model, cell) => this.onRMBPkgRender(model, cell));
    paid.m_n9.rows<SimpleItem>(({ itemModelId, num }, icon) => {
      showItem(icon, itemModelId, num);
    });
    // Read on each call too, so the limit is that of the model chosen by then.
    this.offers(paid.m_n10, () => ({
      // Nobody shall pay for a packet that he may not send.
      whyNot: this.sendsLeft <= 0 && lang('noMoreToday'),
      does: () => this.proto && SDKOperate.pay(this.proto.q_productid, undefined, PAY_SOURCE),
    }));

    // How many he has sent today, and so whether he may pay for another.
    this.hideUntilTold(ResGuildRedPacketMsg, paid.m_n10, paid.m_left);
    // That he has none to send.
    this.hideUntilTold(ResGuildNoSendRedPacketMsg, free.m_n1, free.m_n4);

    // The dot on the tab is drawn by the row renderer, so it changes only when updateUI hands the
    // tabs their items again.
    this.listen(services.data.onRPDataChange, this.updateUI);
    this.listen(Message.GUILD_REDPKG_UPDATE, (message: unknown) => {
      // Another member's new packet must not close the dialog, hence the check of the sender's id.
      const isOut =
        message instanceof ResGuildRedPacketNewMsg &&
        message.redPacket.role.roleId === services.data.CharactorInfo.personId;
      if (isOut) this.onHideSelf();
      else this.updateUI();
    });
  }

  override onOpen() {
    // Opening begins with the paid tab, whichever was chosen before.
    this.tabIndex = Tab.paid;
  }

  override onDisplay() {
    // Has to come before askForRanks, which does nothing while the flag is set.
    this.hasAskedRanks = false;
    // The chat leads here too, perhaps before the guild's home has asked.
    services.data.GuildNode.ReqGuildNoSendRedPacket();
    // What the player may send today counts with those that are out.
    services.data.GuildNode.ReqGuildRedPacket();
    // Asks for nothing on the paid tab, and covers a display that begins with the earned one.
    this.askForRanks();
  }

  override refresh() {
    this.updateUI();
  }

  private tagClick(index: number) {
    // Set first, because both calls below read it.
    this.tabIndex = index;
    this.updateUI();
    this.askForRanks();
  }

  private askForRanks() {
    // The ranks wait until the earned tab is looked at. Switching back and forth afterwards sends
    // no second request.
    if (this.tabIndex !== Tab.free || this.hasAskedRanks) return;
    this.hasAskedRanks = true;
    services.data.GuildNode.ReqGuildRedRankInfo();
  }

  private updateUI() {
    this.ui.page.selectedIndex = this.tabIndex;
    // Handing over the items again also renews the selection and the dot of each tab.
    this.ui.tabs.items = langList('107131');
    if (this.tabIndex === Tab.paid) this.updatePaid();
    else this.updateFree();
  }

  private updatePaid() {
    const { m_n0: packets, m_n8: about, m_n9: rewards, m_n10: pay, m_left: sendsLeft } = this.ui.paid;
    const { proto } = this;
    // Assigned on each choice as well, so that the cells are drawn again and the mark moves to the
    // new proto.
    packets.items = this.protos;
    pay.visible = !!proto;
    // Without a paid model the button is hidden and the details below are left alone.
    if (!proto) return;
    const product = q_recharge.get(proto.q_productid);
    // The first number is the item in the packet, the second its amount.
    const [item, amount] = GetNumArray(proto.q_red_envelopes);
    // These are matched with the titles of text 107134 by index, so their order must follow that
    // text.
    const facts = [
      `[img=42,42,0,middle]${fullVerPath(itemIconUrl(item))}[/img]${shortNumberByUnit(amount)}`,
      proto.q_num,
      proto.q_desc,
    ];
    about.html = langList('107134')
      .map((title, i) => UBB2HTML(`[color=${GlobalConst.BLUE_GRAY2}]${title}[/color]\u3000 ${facts[i]}`))
      .join('<br>');
    rewards.items = getSimpleItems(proto.q_reward);
    // A q_sent_num of 0 means that there is no daily limit, so no count is shown.
    sendsLeft.ubb = proto.q_sent_num > 0 ? lang('107132') + leftOf(this.sendsLeft) : '';
    // Without an entry in q_recharge the title stays blank.
    pay.title = product ? sendRedPkgBtnTxt(product) : '';
  }

  /** How often the chosen packet may still be sent today. */
  private get sendsLeft(): number {
    // With no proto both values are 0, which leads to Infinity below.
    const { q_id = 0, q_sent_num = 0 } = this.proto ?? {};
    // A limit of 3 with 1 sent leaves 2, and with 4 sent it leaves 0 rather than -1. Infinity
    // stands for no limit, so the offer's test for 0 or less does not refuse it.
    return q_sent_num > 0 ? Math.max(q_sent_num - services.data.GuildNode.GetSendCount(q_id), 0) : Infinity;
  }

  private onRMBPkgRender(model: PacketModel, cell: PacketCell) {
    cell.m_select.selectedIndex = Number(model === this.proto);
    cell.m_n0.url = packetPicture(true);
    cell.m_n7.text = model.q_name;
    drawAmount(cell.m_n1, cell.m_n6, GetNumArray(model.q_red_envelopes), cell.width / 2);
    // Redraws the paid page alone, as a choice here changes nothing on the tabs.
    this.click(cell, () => {
      this.proto = model;
      this.updatePaid();
    });
  }

  private updateFree() {
    const { m_n0: packets, m_pkgCnt: count } = this.ui.free;
    const pkgs = services.data.GuildNode.noSendReds;
    // An update may bring new objects, so the former choice is found again by taskId and redId
    // together. If it is no longer listed, the first packet takes its place. This must happen
    // before the items are assigned, since onFreePkgRender compares each entry with pkg.
    this.pkg =
      pkgs.find(({ taskId, redId }) => taskId === this.pkg?.taskId && redId === this.pkg.redId) ?? pkgs[0];
    packets.items = pkgs;
    count.selectedPage = pkgs.length ? 'some' : 'none';
  }

  private onFreePkgRender(entry: NoSendRedPacketInfo, cell: PacketCell) {
    // An earned packet names its task, and the model is found through that.
    const model = q_red_envelopes.get(GuildPkgManager.Instance.taskId2ModelId(entry.taskId));
    // Identity is enough here, because updateFree has taken pkg from the very list that is drawn.
    cell.m_select.selectedIndex = Number(entry === this.pkg);
    cell.m_n0.url = packetPicture(false);
    cell.m_n7.text = lang(entry.state === UnsentState.earned ? '107193' : '108207');
    // The greeting may hold markup, which this field would show as plain characters.
    cell.m_n5.text = removeLinksAndColors(greetingOf(model, entry.taskId));
    drawAmount(cell.m_n1, cell.m_n6, GetNumArray(model?.q_red_envelopes), cell.width / 2);
    // Redraws the earned page, where updateFree finds the entry again by its ids and keeps it
    // chosen.
    this.click(cell, () => {
      this.pkg = entry;
      this.updateFree();
    });
  }
}
