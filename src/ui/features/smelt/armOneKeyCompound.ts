/*
 * Turns the ticked packets of three arms into new arms with one request. The chosen types and
 * levels, and the choice to use the rate item, feed `pack`, which gets packets from
 * ArmCompoundParser and draws them with their costs. The main button sends the ticked packets, and
 * the reply moves the dialog into its outcome state. `outcomes` marks that state: while it is set,
 * a refresh leaves the list alone, and a changed filter, the back button or another press of the
 * main button clears it and packs again.
 */
import { ResPath } from '../../../core/resPath';
import { type CostInfo, held } from '../../../data/config/gods/costs';
import { q_godemblem_item } from '../../../data/config/gods/godArmProtoMgr';
import {
  ARMS_FOR_ONE,
  type ArmCompoundPacket,
  ArmCompoundParseResult,
  ArmCompoundParser,
} from '../../../data/gods/armCompoundParser';
import { getRate, parseCost } from '../../../data/gods/armUtils';
import type { JQ_Map } from '../../../framework/jqMap';
import { services } from '../../../framework/services';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { lang, langList } from '../../../framework/utils/lang';
import { inColor } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import { GodArmGroup } from '../../../protocol/godArms';
import { compGetRewardsDlg } from '../../common/gods/godDialogs';
import { dialog } from '../../framework/dialog';
import { ItemClick } from '../../framework/icons/clicks';
import { itemUI, showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { PageSmelt } from '../../packages/PageSmelt';
import { ARM_TYPES, armTypeIcons, drawCost, drawNextArm, percent, type SmeltView, tabOf } from './parts';

const Sheet = layout(PageSmelt, 'ArmOneKey', {
  frame: 'm_n0',
  about: 'm_desc',
  typeLabel: 'm_typeLabel',
  levelLabel: 'm_levelLabel',
  types: 'm_types',
  levels: 'm_levels',
  list: 'm_list',
  empty: 'm_empty',
  costs: 'm_costs',
  charm: 'm_useItem',
  charmBox: 'm_gouDi',
  charmTick: 'm_gouUseItem',
  sure: 'm_sure',
  back: 'm_return',
});

const LEVELS = [1, 2, 3];
const RATE_ITEM = 1500500175;
const SUCCESS = 1;
const USUAL_TITLE = -1;

/** Compounds all arms that the bag allows, and shows what came of each three. */
export class ArmOneKeyCompound extends dialog(Sheet) {
  private types = new Set(ARM_TYPES);
  private levels = new Set(LEVELS);
  private usesRateItem = false;
  /**
   * What the last `pack` computed. The totals, the price and the request are read from it, so
   * changed filters have no effect until it is replaced.
   */
  private result = new ArmCompoundParseResult();
  /** One for each line while outcomes are shown. */
  private outcomes: readonly number[] | undefined;

  override initLogic() {
    const { about, typeLabel, levelLabel, types, levels, list, empty, charmBox, sure, back } = this.ui;
    this.title = sure.title = lang('106031');
    back.title = lang('back');
    about.text = lang('114034');
    typeLabel.text = lang('106016');
    levelLabel.text = lang('quality');
    empty.m_noTips.text = lang('114039');
    empty.m_xiaoxiaohui.url = `${ResPath.UIPath}paihang_hbxhh.png`;
    this.offers(sure, () => ({ costs: this.price, does: () => this.confirm() }));
    this.click(back, () => this.begin());
    // Switching the item on names one of it as the cost and puts a question with the held count;
    // switching it off does neither.
    this.offers(charmBox, () => ({
      costs: this.usesRateItem ? [] : [{ id: RATE_ITEM, num: 1 }],
      question: !this.usesRateItem && lang('114032', rich(inColor(GlobalConst.DEEP_GREEN, held(RATE_ITEM)))),
      yes: lang('sure'),
      does: () => {
        this.usesRateItem = !this.usesRateItem;
        this.packAnew();
      },
    }));
    // Lines and outcomes pair up by index. While packing, `outcomes` is undefined, and so is the
    // outcome of each line.
    list.rows<ArmCompoundPacket>((packet, line, index) => drawLine(line, packet, this.outcomes?.[index]));
    types.rows<number>((type, button) => {
      button.name = `type${type}`;
      button.m_icon.url = tabOf(armTypeIcons[type]).url;
      button.m_select.selectedIndex = this.types.has(type) ? 1 : 0;
      this.click(button, () => this.toggle(this.types, type));
    });
    levels.rows<number>((level, box, index) => {
      box.name = `level${level}`;
      // The texts pair with LEVELS by position, not by value: level 1 takes the text at 0.
      box.m_title.text = langList('114035')[index];
      box.m_tick.visible = this.levels.has(level);
      this.click(box, () => this.toggle(this.levels, level));
    });
  }

  override fill(_args: readonly [afterEachResult: () => void]) {
    // The first fill resets the filters; later ones keep them, and keep outcomes that are on
    // screen.
    if (this.isFirstFill) this.begin();
    else this.refresh();
  }

  override refresh() {
    // Packing here would replace the lines that the outcomes belong to with packets from what is
    // left in the bag.
    if (!this.outcomes) this.pack();
  }

  /** Packs the bag anew, and shows what would be sent. */
  private pack() {
    const { types, levels, costs, charm, sure } = this.ui;
    this.result = ArmCompoundParser.getResult(true, [...this.levels], [...this.types]);
    const hasPackets = this.result.hasEnoughPacket();
    // This can turn the flag off but never on: the choice lapses once there are no packets or none
    // of the item is left.
    this.usesRateItem &&= hasPackets && held(RATE_ITEM) > 0;
    if (this.usesRateItem)
      ArmCompoundParser.addItemRate(
        this.result,
        RATE_ITEM,
        held(RATE_ITEM),
        q_godemblem_item.find(RATE_ITEM)?.q_rate ?? 0,
      );
    types.items = ARM_TYPES;
    levels.items = LEVELS;
    // Comes after the flag is settled and the item's rate is added, because the tick and the lines
    // show both.
    this.showLines(this.result.packetArr);
    showItem(charm, RATE_ITEM, held(RATE_ITEM), ItemClick.tipsAndWays);
    sure.visible = hasPackets;
    // Most of them may lie below the edge of the list.
    const count = ARMS_FOR_ONE * this.ticked.length;
    // The number counts the arms that go in, not the packets. With nothing ticked the plain title
    // returns.
    sure.title = count ? lang('combineArms', count) : lang('106031');

    const { totals } = this;
    const isAnyPaid = this.ticked.length > 0;
    // The total covers unticked packets too, so it can exceed what the player has although some
    // packets can be paid. Once one is ticked, the held amount is therefore coloured against 0
    // instead of the total.
    costs.rows<number>((id, row) => drawCost(row, id, totals.get(id) ?? 0, isAnyPaid ? 0 : totals.get(id)));
    costs.items = totals.keys();
  }

  private get ticked(): ArmCompoundPacket[] {
    return this.result.packetArr.filter(packet => packet.gou);
  }

  private get totals(): JQ_Map<number, number> {
    // Packets without a cost give an empty array, which `flatMap` drops, so no stray separators
    // get into the joined text.
    return parseCost(this.result.packetArr.flatMap(({ costCfg }) => costCfg?.q_synth || []).join(';'));
  }

  /** Those that are ticked can be paid for. */
  private get price(): CostInfo[] {
    const { totals } = this;
    // While outcomes are shown the button merely packs again, so it costs nothing. With nothing
    // ticked, the price is the total of the packets on show.
    if (this.outcomes || this.ticked.length) return [];
    return totals.keys().map(id => ({ id, num: totals.get(id) ?? 0 }));
  }

  private begin() {
    this.usesRateItem = false;
    this.types = new Set(ARM_TYPES);
    this.levels = new Set(LEVELS);
    this.packAnew();
  }

  private packAnew() {
    this.outcomes = undefined;
    this.refresh();
  }

  /**
   * Serves both states and tells them apart by `outcomes`, which must be set or cleared before the
   * call.
   */
  private showLines(packets: readonly ArmCompoundPacket[]) {
    const { list, empty, charm, charmBox, charmTick, back } = this.ui;
    list.items = packets;
    empty.visible = !packets.length;
    back.visible = !!this.outcomes;
    charm.visible = charmBox.visible = !this.outcomes && packets.length > 0;
    charmTick.visible = charm.visible && this.usesRateItem;
  }

  private toggle(chosen: Set<number>, value: number) {
    // `delete` tells whether the value was there, so one call flips it: from {1, 2, 3}, toggling 2
    // leaves {1, 3}, and toggling it again gives {1, 3, 2}.
    if (!chosen.delete(value)) chosen.add(value);
    this.packAnew();
  }

  private confirm() {
    // The packets that are shown have been used up: the player sees the next ones before they are sent.
    if (this.outcomes) {
      this.packAnew();
      return;
    }
    // Kept for the reply: a refresh may replace `result` while the request is under way, but the
    // statuses belong to these packets.
    const sent = this.ticked;
    if (!sent.length) return;
    const groups = sent.map(
      ({ items, addItemMID }) =>
        new GodArmGroup({ modelId: items.map(arm => arm.itemModelId), compoundModelId: addItemMID }),
    );
    const [afterResult] = this.args;
    services.data.GodArmData.reqOneKeyCompArm(groups, ({ items, status }) => {
      // For example, statuses 1, 0, 1 are told as 2 successes and 1 failure.
      const successes = status.filter(outcome => outcome === SUCCESS).length;
      afterResult();
      const outcome = lang('114043', successes, status.length - successes);
      if (items.length) compGetRewardsDlg(items, USUAL_TITLE, outcome);
      else services.floatTip(outcome);
      // The opener's callback and the rewards are due even if the dialog was closed in the
      // meantime; what follows touches its views.
      if (this.isDispose) return;
      this.outcomes = status;
      // Cut to the number of statuses, so that each line has an outcome: of five packets sent with
      // three statuses, the first three are shown.
      this.showLines(sent.slice(0, status.length));
      this.ui.sure.title = lang('106031');
      this.ui.costs.items = [];
    });
  }
}

function drawLine(
  line: SmeltView<'ArmPacket'>,
  packet: ArmCompoundPacket,
  outcome: number | undefined,
): void {
  const { type, level, items, addItemRate } = packet;
  // Relies on the packet having three items; a shorter one would fail at `itemModelId`.
  for (const [i, icon] of [line.m_arm0, line.m_arm1, line.m_arm2].entries())
    itemUI(icon, items[i].itemModelId, { click: ItemClick.none });
  drawNextArm(line.m_next, type, level);
  line.m_rateLabel.visible = line.m_rate.visible = outcome === undefined;
  line.m_rateLabel.text = lang('114014');
  // Both parts count in ten-thousandths: a base of 4500 and 1000 from the item show as 55%.
  line.m_rate.text = percent(getRate(level) + addItemRate);
  // Before there is an outcome, the text and colour below are set to those of a failure, but stay
  // hidden.
  line.m_outcome.visible = outcome !== undefined;
  line.m_outcome.text = lang(outcome === SUCCESS ? '114041' : '114042');
  line.m_outcome.color = outcome === SUCCESS ? GlobalConst.GREEN : GlobalConst.RED;
  line.m_baohudi.visible = addItemRate > 0;
  line.m_baohudi.text = lang('114040');
}
