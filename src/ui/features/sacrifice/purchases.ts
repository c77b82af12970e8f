/*
 * Decides what happens when a button of the altar that costs something is tapped. Gods and
 * enchantings are described as an `Offer`, with a reason why not and an action, while exchange and
 * speeding up open a dialog themselves. The batch dialogs get their figures from a function and
 * hand the chosen count to a callback, which checks it again before a request goes to the server.
 * Spirit and purchase counts are read from `altar()` at the moment of use, since they can change
 * while a dialog is open.
 */
import { tutorial } from '../../../core/tutorial';
import { DIAMONDS } from '../../../data/config/currencies';
import { BEADS, SPIRIT } from '../../../data/config/holyLand/sacrificeProtoMgr';
import { ItemProtoManager, itemIconUrl } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { PromptProtoMgr } from '../../../data/config/promptProtoMgr';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { forToday } from '../../../data/text/forToday';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResSacrificeInfoMsg } from '../../../protocol/sacrifice';
import {
  BatchTips3Param,
  BatchTips4Param,
  batchHandleTips03,
  batchHandleTips04,
} from '../../framework/alerts';
import { type Offer, takeUp } from '../../framework/offers';
import { openDialog } from '../../framework/openDialog';
import { showVipLevelTip } from '../../framework/utils/openings';
import { showHappyGetDialog } from '../../framework/utils/rewardWindows';
import { altar, altarNode, countColor, Prompt, protos } from './sacrificeUtils';

// What the altar's buttons buy: gods, beads, enchantings and time.

const BUY_TAPPED = 200031;
const items = ItemProtoManager.Instance;

export const offeredGod = () => protos.getBestProfitCfg(altar().getMaxScarcificeGodLv());

/** An empty altar has nothing to speed up. */
export function _onSpeedUp(): void {
  // With no god on the altar the player gets a text instead of the dialog.
  if (altar().getSacrificeCount()) openDialog(DialogWindowType.SpeedUpDlg, null, { isModal: true });
  else PromptProtoMgr.ShowText(Prompt.altarEmpty);
}

/** The best god that the altar sells. */
export const nextGod = (): Offer => ({
  whyNot: altar().isFullSacrificeGods() && Prompt.desksFull,
  // The god is looked up at the tap, not when the offer is made, because a higher level reached
  // meanwhile can change which one is offered.
  does() {
    const god = offeredGod();
    if (!god) return;
    // Whoever has too little spirit is led to speeding up, which yields to the empty-altar text if
    // nobody stands there. An exact sum is enough: a price of 100 with 100 spirit goes to the
    // server.
    if (god.q_price > altar().getSacrificeNum()) _onSpeedUp();
    else altarNode().reqBuySacrificeGod(god.q_id);
  },
});

export function _onBuy(): void {
  tutorial.guide?.triggerGuideByCodeModel(BUY_TAPPED);
  takeUp(nextGod);
}

export function _onExchange(): void {
  const rules = protos.mainCfg;
  if (!rules) return;
  // Reaching `q_lv` exactly opens the exchange; below it the tip names the level that is needed.
  if (altar().getMaxScarcificeGodLv() < rules.q_lv) {
    services.floatTip(PromptProtoMgr.Instance.wrapText(Prompt.exchangeClosed, rules.q_lv));
    return;
  }
  const beads = q_item.get(BEADS);
  if (!beads) return;
  batchHandleTips04(() => {
    // The lesser of the configured limit and what the spirit pays for. With a `q_max` of 10 and
    // spirit for 4, `max` is 4 and the line below reads 4/10; without spirit it is 0.
    const max = Math.min(rules.q_max, protos.getExchangeMaxCount(altar().getSacrificeNum()));
    return {
      ...new BatchTips4Param(),
      curCount: 0,
      max,
      name: beads.q_name,
      quality: beads.q_quality,
      icon: itemIconUrl(BEADS),
      costId: SPIRIT,
      prices: [rules.q_exchange],
      subDesc1: lang('canbuy'),
      subDesc2: `[color=${countColor(max)}]${max}[/color]/${rules.q_max}`,
      subDesc3: lang('106305', items.getBagNumByMid(BEADS)),
      sureCb: _confirmExchange,
    };
  });
}

function _confirmExchange(count: number): void {
  // The spirit may have been spent since the dialog was drawn, so the count is measured against
  // what is held now. A count of 0 sends nothing.
  if (count > 0 && count <= protos.getExchangeMaxCount(altar().getSacrificeNum()))
    altarNode().reqSacrificeExchange(count, ({ items: gained }) => showHappyGetDialog(gained));
}

/**
 * What the VIP level allows less what was bought: 5 allowed and 2 bought leave 3. As long as
 * `info` is absent, nothing counts as bought.
 */
const enchantingsForSale = () => VipProtoManager.Instance.getSacrificeRecover() - (altar().info?.buyCnt ?? 0);

export const enchantings = (): Offer => ({
  told: ResSacrificeInfoMsg,
  whyNot: enchantingsForSale() <= 0 && lang('101005'),
  needsVip: true,
  does: _onBuyEnchantingCount,
});

/** The price rises with each that was bought today. */
function _onBuyEnchantingCount(): void {
  batchHandleTips03(() => ({
    ...new BatchTips3Param(),
    max: enchantingsForSale(),
    boughtCount: altar().info?.buyCnt ?? 0,
    prices: protos.getRecoverCostCountArr(),
    btnTitle: lang('buyItem'),
    costId: DIAMONDS,
    title: lang('123030'),
    subDesc: forToday(lang('102152', enchantingsForSale())),
    sureCb: _buyCb,
  }));
}

function _buyCb(count: number): void {
  // A count outside 1 to the number still for sale ends in the VIP tip, and no request is sent.
  if (count < 1 || count > enchantingsForSale()) showVipLevelTip(lang('101005'));
  else altarNode().reqSacrificeBuyCnt(count);
}
