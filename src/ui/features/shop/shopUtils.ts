import { playSound, SoundType } from '../../../core/soundType';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import { type Goods, q_shop_rule } from '../../../data/config/shopProtoManager';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { batchHandleTips00, type ItemBatchHandleTipsArgs } from '../../framework/alerts';
import { openDialog } from '../../framework/openDialog';

// What the shop's screens and the configuration share.

const exchanges: readonly number[] = [3, 5, 6, 7, 9];

export const getShopRuleProto = q_shop_rule.find;
export const getGoodsProto = q_item.find;

/** Whether things are swapped there for what can't be bought. */
export const exChangeOrBuy = (shopType: number): boolean => exchanges.includes(shopType);

/** The text that suits how the shop is renewed: every day, every week, or never. */
export function getShopDesp(shopType: number, texts: unknown): string {
  const rule = getShopRuleProto(shopType);
  const kind = rule?.q_renew_type === 2 ? 2 : rule?.q_renew_type === 1 && rule.q_manual !== 1 ? 1 : 0;
  return (Array.isArray(texts) && texts[kind]) || '';
}

const most = 99;

export function showBought(goods: Goods, times: number): void {
  const bought = { itemModelId: goods.q_item_id, num: times * goods.q_num };
  openDialog(DialogWindowType.GetGiftTip, [bought], { others: 'shop' });
}

/** Asks how many the player wants of something, and buys them. */
export function batchHandleBuy(goods: Goods, bought: () => number, shopType: number): void {
  batchHandleTips00(() => offerOf(goods, bought(), shopType), { isModal: false });
}

function offerOf(goods: Goods, bought: number, shopType: number): ItemBatchHandleTipsArgs {
  const { q_buy_limit: limit, q_cost_id: cost, q_price: price, q_item_id: item } = goods;
  const held = (id: number) => ItemProtoManager.Instance.getBagNumByMid(id);
  // A shop that has just been refreshed may have other goods.
  const isSold = services.data.ShopNode.getShopInfo(shopType).shopDynItems.includes(goods);
  const left = limit > 0 ? limit - bought : most;
  const affordable = price > 0 ? Math.max(Math.floor(held(cost) / price), 1) : left;
  const [rule, rest] =
    limit > 0
      ? [getShopDesp(shopType, langList('106304')), `[color=#00FF00]${left}[/color]/${limit}`]
      : [limit === -1 ? lang('1104') : null, null];
  const buy = (count: number) =>
    services.data.ShopNode.reqBuyItem(shopType, goods.q_id, count, () => showBought(goods, count));
  return {
    itemRefID: item,
    itemNum: goods.q_num,
    maxNum: isSold ? Math.min(left, affordable) : 0,
    call: buy,
    title: lang('okbuyItem'),
    oneCount: price,
    costId: cost,
    subIconTitle: lang('372'),
    subDesc1: rule,
    subDesc2: rest,
    btnTitle: lang('buyItem'),
    defaultTimes: goods.q_default_times,
    content: lang('106305', held(item)),
  };
}

/** Asks for other goods, or for the right to buy the same ones again. */
export function ReqRefreshItemsMsg(shopType: number): void {
  playSound(SoundType.FRESH);
  const { ShopNode } = services.data;
  if (getShopRuleProto(shopType)?.q_dynamic_shop === 1) ShopNode.ReqRefreshItems(shopType);
  else ShopNode.ReqRefreshTimes(shopType);
}
