/*
 * Draws a cash-back activity on two tabs: packets that are opened to add to a balance, and gears
 * by which it is paid out. State lives in the chosen tab, the chosen gear and the activity that
 * refresh reads anew through the details. Taps on tabs and gears go through choose, which redraws;
 * taps on a packet or the action button go through perform, which sends a request. The activity
 * messages then lead back to refresh, so the view follows the server's data.
 */
import { ResPath } from '../../../core/resPath';
import { paramsAt, widgetAt } from '../../../data/nodes/activities/widgetParams';
import { Message } from '../../../framework/message';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang } from '../../../framework/utils/lang';
import { warpColorStr } from '../../../framework/utils/markup';
import { plain, toNumber } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import type { View as ViewOf } from '../../../platform/kit/package';
import type { ActivityMissionInfo, WidgetInfo } from '../../../protocol/activities';
import { PartDetails } from '../../common/activities/partDetails';
import { fillList, isKnownKind, showItemOrHero, wholeEntries } from '../../common/activities/rewardIcons';
import { dialog } from '../../framework/dialog';
import { layout } from '../../framework/layout';
import { showHelpDialog } from '../../framework/utils/confirmations';
import { setObjPos } from '../../framework/utils/placing';
import { CommonCom } from '../../packages/CommonCom';
import {
  buttonState,
  type CashBack,
  Gear,
  GearState,
  isGearDue,
  isPacketDue,
  Login,
  Packet,
  PacketState,
  readCashBack,
} from './cashBack';
import { art } from './parts';

type Cell<Name extends 'CashPacket' | 'CashGear'> = ViewOf<(typeof CommonCom)['components'][Name]>;

const View = layout(CommonCom, 'RedPacketRewardCom', {
  picture: 'm_n0',
  packetEmblem: 'm_n1',
  gearEmblem: 'm_n2',
  packetSign: 'm_n3',
  gearSign: 'm_n4',
  help: 'm_n5',
  close: 'm_n6',
  packetTab: 'm_n7',
  gearTab: 'm_n8',
  action: 'm_n9',
  packets: 'm_n10',
  gears: 'm_n11',
  rewards: 'm_n12',
  firstBack: 'm_n15',
  firstLabel: 'm_n17',
  firstNeed: 'm_n18',
  firstUnit: 'm_n19',
  secondBack: 'm_n16',
  secondLabel: 'm_n20',
  secondName: 'm_n21',
  secondNeedLabel: 'm_n22',
  secondNeed: 'm_n23',
  secondUnit: 'm_n24',
  secondProgress: 'm_n25',
  money: 'm_n26',
  time: 'm_n27',
  days: 'm_n28',
  shown: 'm_type',
});

const Tab = { packets: 0, gears: 1 } as const;
const HELP = [1041, 1042];
const FIRST_PACKETS = 4;

const green = (text: string) => warpColorStr(GlobalConst.DEEP_GREEN, plain(text));

/** Red packets that add money to a balance, and the gears in which it is withdrawn. */
export class RedPacketReward extends dialog(View) {
  private tab: number = Tab.gears;
  private gearIndex = 0;
  /**
   * Unset until the first refresh. The gear getter, perform and showTime read it without a check,
   * so refresh has to run before them.
   */
  private activity!: CashBack;
  private readonly details = new PartDetails();

  /**
   * Undefined when the list of gears is empty or shorter than the chosen index. The drawing then
   * takes an empty list of widgets, and perform sends nothing.
   */
  private get gear(): ActivityMissionInfo | undefined {
    return this.activity.gears[this.gearIndex];
  }

  override initLogic() {
    const { ui } = this;
    ui.picture.url = art('qqpkt/hb_bg.png');
    ui.packetEmblem.url = art('qqpkt/hb_b_zi2.png');
    ui.gearEmblem.url = art('qqpkt/hb_b_zi1.png');
    ui.packetSign.url = art('qqpkt/hb_zi2.png');
    ui.gearSign.url = art('qqpkt/hb_zi1.png');
    ui.packetTab.title = lang('qd0023');
    ui.gearTab.title = lang('qd0024');
    ui.firstLabel.text = lang('qd0033');
    ui.firstUnit.text = ui.secondUnit.text = lang('qd0039');
    ui.secondLabel.text = lang('qd0034');
    ui.secondNeedLabel.text = lang('qd0040');
    // The gear's index is passed on unchanged, so coming back from the packets shows the same
    // gear.
    this.click(ui.packetTab, () => this.choose(Tab.packets, this.gearIndex));
    this.click(ui.gearTab, () => this.choose(Tab.gears, this.gearIndex));
    this.click(ui.help, () => showHelpDialog(HELP[this.tab]));
    // One button serves both tabs, so the mission is looked up at the tap and not when the handler
    // is set.
    this.click(ui.action, () =>
      this.tab === Tab.packets
        ? this.perform(this.activity.login, Login.button)
        : this.perform(this.gear, Gear.button),
    );
    this.listen(Message.NewActivity_Refresh, this.refresh);
    this.listen(Message.NewActivity_RedPoint, this.refresh);
    // After a lost connection the list of activities comes anew, and their details are gone.
    this.listen(Message.NewActivity_AddActivity, this.refresh);
    this.every(1000, this.showTime);
  }

  override onOpen() {
    // An instance that is opened again starts on the gears with the first one chosen, whatever was
    // left open before.
    this.tab = Tab.gears;
    this.gearIndex = 0;
  }

  override onDisplay() {
    const { ActivityNode, RPData } = services.data;
    if (!ActivityNode.notOpenPkg) return;
    // Cleared before the dispatch, so that listeners who read the flag already find it false.
    // Later displays return above until it is set again.
    ActivityNode.notOpenPkg = false;
    RPData.updateNotify.dispatch();
  }

  override onRemove() {
    this.details.end();
  }

  override refresh() {
    const { shown, packetTab, gearTab, action } = this.ui;
    const isOnPackets = this.tab === Tab.packets;
    // Comes first, as everything below draws from this one reading, including the gear getter.
    this.activity = readCashBack(this.details);
    shown.selectedIndex = this.tab;
    packetTab.m_chosen.selectedIndex = Number(isOnPackets);
    gearTab.m_chosen.selectedIndex = Number(!isOnPackets);
    // A tab shows its mark only while the other one is open; on the open tab the due cells can be
    // seen themselves.
    packetTab.m_n3.visible = !isOnPackets && this.activity.packets.some(isPacketDue);
    gearTab.m_n3.visible = isOnPackets && this.activity.gears.some(isGearDue);
    action.visible = this.activity.isTold;
    // Mark and title go back to their defaults before a tab is drawn. Otherwise a gear without a
    // button widget would keep those of the one drawn before.
    action.m_rp.visible = false;
    action.title = lang('qd0030');
    if (isOnPackets) this.drawPackets();
    else this.drawGears();
    // The packets have no conditions, and the empty list hides both groups.
    this.showConditions(isOnPackets ? [] : (this.gear?.widgets ?? []));
    this.showTime();
  }

  private choose(tab: number, gearIndex: number) {
    // A tap on what is already chosen ends here, without a redraw.
    if (tab === this.tab && gearIndex === this.gearIndex) return;
    this.tab = tab;
    this.gearIndex = gearIndex;
    this.refresh();
  }

  private perform(mission: ActivityMissionInfo | undefined, ctrlIndex: number) {
    const { id } = this.activity;
    // Without an activity id or a mission nothing is sent, for example when the list of gears is
    // empty.
    if (id && mission) services.data.ActivityNode.ReqMissionDo(id, mission.index, ctrlIndex);
  }

  private showTime() {
    const { isTold, endTime } = this.activity;
    // Whole seconds, never below zero: 90,500 ms left give 90, and an end time already past gives
    // 0.
    const seconds = Math.max(Math.floor((endTime - GameUtils.ServerTime) / 1000), 0);
    this.ui.time.html = isTold ? lang('lefttime') + green(toDateTime(seconds)) : '';
  }

  // the packets

  private drawPackets() {
    const { id, isTold, packets, balance, days } = this.activity;
    const { ui } = this;
    // A due packet is marked at the packet, so the button carries the activity's red point only
    // when no packet accounts for it.
    ui.action.m_rp.visible = services.data.ActivityNode.GetRedPoint(id) > 0 && !packets.some(isPacketDue);
    ui.money.ubb = isTold ? lang('qd0029', balance) : '';
    ui.days.ubb = isTold ? lang('qd0025', days) : '';
    fillList(ui.packets, packets, (cell, packet, index) => this.drawPacket(cell, packet, index));
  }

  private drawPacket(cell: Cell<'CashPacket'>, packet: ActivityMissionInfo, index: number) {
    const state = buttonState(paramsAt(packet.widgets, Packet.button));
    const mark = paramsAt(packet.widgets, Packet.mark)[0] === '1' ? lang('qd0028') : '';
    // Cells 0 to 3 use the first page of this controller, those from index 4 on the second.
    cell.m_c1.selectedIndex = Number(index >= FIRST_PACKETS);
    cell.m_c2.selectedIndex = Number(state === PacketState.opened);
    cell.m_n0.url = `${ResPath.CommonUIPath}zhanmeng_hb1.jpg`;
    cell.m_n1.text = lang('qd0023');
    // The text for a packet that opens later takes precedence over the mark.
    cell.m_n2.text = state === PacketState.later ? lang('qd0027') : mark;
    // Cuts out each coloured span with its content and leaves two spaces, since the amount is
    // shown in a field of its own. "Get [color=red]5[/color] now" keeps "Get" and "now". The lazy
    // match stops at the nearest closing tag, so text between two spans survives.
    cell.m_n3.text = lang('qd0026').replace(/\[color=.*?\[\/color\]/g, '  ');
    cell.m_n4.text = paramsAt(packet.widgets, Packet.amount)[0] ?? '';
    // Only an opened packet refuses taps. One that opens later still sends its request, and the
    // answer is up to the server.
    cell.touchable = state !== PacketState.opened;
    this.click(cell, () => this.perform(packet, Packet.button));
  }

  // the gears

  private drawGears() {
    const { gears, rewards, money } = this.ui;
    fillList(gears, this.activity.gears, (cell, gear, index) => this.drawGearTab(cell, gear, index));
    // Rewards and money are emptied first, because drawWidget writes only what the gear's widgets
    // bring. A gear without a payout would otherwise show the amount of the gear before.
    rewards.numItems = 0;
    money.html = '';
    for (const widget of this.gear?.widgets ?? []) this.drawWidget(widget);
  }

  private drawGearTab(cell: Cell<'CashGear'>, gear: ActivityMissionInfo, index: number) {
    cell.m_button.selectedIndex = Number(index === this.gearIndex);
    cell.m_title.text = lang('qd0039');
    cell.m_n1.text = paramsAt(gear.widgets, Gear.amount)[0] ?? '';
    setObjPos([cell.m_n1, cell.m_title], cell.m_n0.width / 2, 6);
    cell.m_n3.visible = isGearDue(gear);
    this.click(cell, () => this.choose(Tab.gears, index));
  }

  private drawWidget({ ctrlIndex, params }: WidgetInfo) {
    const { ui } = this;
    // The meaning of a position depends on the widget. Missing parameters become empty text or 0,
    // so a short list draws blanks and doesn't throw.
    const [first = '', second = '', have = '0', need = '0'] = params;
    switch (ctrlIndex) {
      case Gear.amount:
        ui.secondNeed.text = first;
        break;
      case Gear.rewards:
        fillList(ui.rewards, wholeEntries(params).filter(isKnownKind), showItemOrHero);
        break;
      case Gear.firstCondition:
        ui.firstNeed.text = first;
        break;
      case Gear.secondCondition: {
        // Compared as numbers, because as texts "9" would come after "10" and count as enough.
        // With 9 of 10 the 9 is red, with 10 of 10 green.
        const color = toNumber(have) < toNumber(need) ? GlobalConst.DEEP_RED : GlobalConst.DEEP_GREEN;
        ui.secondName.text = second;
        ui.secondNeed.text = need;
        ui.secondProgress.html = `(${warpColorStr(color, plain(have))}/${plain(need)})`;
        break;
      }
      case Gear.payout:
        ui.money.html = lang('qd0035') + green(second);
        break;
      case Gear.button: {
        const state = buttonState(params);
        const titles = [lang('qd0037'), lang('qd0030'), lang('136'), lang('qd0038')];
        // States count from 1, so state 2 takes the second title. A state outside 1 to 4 finds
        // none and keeps the title that refresh has set.
        ui.action.title = titles[state - 1] ?? ui.action.title;
        ui.action.m_rp.visible = state === GearState.due || state === GearState.toExchange;
        break;
      }
    }
  }

  /**
   * The labels and values of a condition appear or vanish together, depending on whether the gear
   * has a widget for it. This way texts left from another gear can't be seen.
   */
  private showConditions(widgets: readonly WidgetInfo[]) {
    const { ui } = this;
    for (const part of [ui.firstBack, ui.firstLabel, ui.firstNeed, ui.firstUnit])
      part.visible = !!widgetAt(widgets, Gear.firstCondition);
    for (const part of [
      ui.secondBack,
      ui.secondLabel,
      ui.secondName,
      ui.secondNeedLabel,
      ui.secondNeed,
      ui.secondUnit,
      ui.secondProgress,
    ])
      part.visible = !!widgetAt(widgets, Gear.secondCondition);
  }
}
