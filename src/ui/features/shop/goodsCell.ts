/*
 * Draws one card of the shop with its item, badge, price and the reason why it is locked.
 * drawGoods sets these parts from the goods and from what the player has at that moment, so it
 * must run again when either changes. The lock comes from whyLocked, which can also be asked
 * without a card.
 */
import { ResPath } from '../../../core/resPath';
import { ItemProtoManager } from '../../../data/config/itemProtoManager';
import { q_item } from '../../../data/config/itemTables';
import type { Goods } from '../../../data/config/shopProtoManager';
import { cfg } from '../../../framework/cfg';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import { ItemClick } from '../../framework/icons/clicks';
import { showItem, textQuality } from '../../framework/icons/itemIcon';
import { discountText } from '../../framework/utils/itemTexts';
import { setTextScale } from '../../framework/utils/styling';
import type { PageShop } from '../../packages/PageShop';
import { getShopDesp } from './shopUtils';

export type GoodsCell = View<(typeof PageShop)['components']['GoodsCell']>;

/** Nearly the whole card: in less, the letters of long names would be too small to read. */
const nameWidth = 190;
/**
 * In q_Price2 this stands for goods that are free, where a number above 0 is a discount.
 */
const FREE = -1;

/** Shows something on offer. */
export function drawGoods(cell: GoodsCell, goods: Goods, shopType: number): void {
  const item = q_item.find(goods.q_item_id);
  showItem(cell.m_item, goods.q_item_id, goods.q_num, ItemClick.none);
  // An item missing from the table gives an empty name of quality 0 instead of an error.
  cell.m_Name.ubb = textQuality(item?.q_quality ?? 0, item?.q_name ?? '');
  setTextScale(cell.m_Name, nameWidth);
  drawBadge(cell, goods);
  const cost = ItemProtoManager.Instance.getProto(goods.q_cost_id);
  cell.m_CostKind.url = ResPath.getGoodsIcon(cost.q_icon_id);
  cell.m_Price.text = shortNumberByUnit(goods.q_price);
  // Compares with the price of a single piece: 250 in the bag is enough for 100 and too little for
  // 300. It only marks the price and does not lock the goods.
  const isTooDear = ItemProtoManager.Instance.getBagNumByMid(goods.q_cost_id) < goods.q_price;
  cell.m_purse.selectedIndex = isTooDear ? 1 : 0;

  const reason = whyLocked(goods, shopType);
  cell.m_buy.selectedIndex = reason === null ? 0 : 1;
  cell.m_lockTip.text = reason ?? '';
  const { isFresh } = services.data.ShopNode;
  cell.m_n15.visible = isFresh;
  if (isFresh) cell.m_flash.play();
  else cell.m_flash.stop();
}

/** Null for goods that can be had now. */
export function whyLocked({ q_id, q_buy_limit, q_vip_limit }: Goods, shopType: number): string | null {
  const { ShopNode, CharactorInfo } = services.data;
  // A limit of 0 means none. With a limit of 5, three bought leave the goods open and five lock
  // them. This comes before the VIP level, so it is the reason given when both apply.
  if (q_buy_limit > 0 && ShopNode.getBuyTimes(shopType, q_id) >= q_buy_limit) {
    return getShopDesp(shopType, langList('106303'));
  }
  return q_vip_limit > 0 && CharactorInfo.vipLv < q_vip_limit ? lang('106306', q_vip_limit) : null;
}

function drawBadge({ m_iconCheap: badge, m_n14: text }: GoodsCell, { q_Price2, q_icon }: Goods): void {
  // 8 shows a discount and -1 shows the word for free, while 0 hides both badge and text.
  badge.visible = text.visible = q_Price2 > 0 || q_Price2 === FREE;
  badge.url = badge.visible && q_icon ? `${ResPath.sysUrl}${q_icon}.png` : '';
  text.fontSize = cfg.language === 'pl' ? 16 : 18;
  text.text = q_Price2 === FREE ? lang('free') : discountText(q_Price2);
}
