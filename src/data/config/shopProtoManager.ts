import { services } from '../../framework/services';
import { GlobalProto } from './globalProto';
import { FuncKey2ShopType } from './shopOfFunction';
import { groupBy, num, type Row, table, txt } from './table';

/** Goods. Prices for a term are those of items that last 7 days, 30 days or for ever. */
export const q_shop = table('q_shop', {
  q_id: num,
  /** The shop. */
  q_type: num,
  q_item_id: num,
  q_num: num,
  q_cost_id: num,
  q_price: num,
  /** Above 0 tenths of the full price, -1 a mark for what is free */
  q_Price2: num,
  q_icon: txt,
  /** -1 and 0 for no limit */
  q_buy_limit: num,
  q_vip_limit: num,
  q_need_level: num,
  q_end_level: num,
  q_classify: num,
  q_order: num,
  /** 0 for every class */
  q_job: num,
  q_sex: num,
  q_default_times: num,
  q_term_select: txt,
  q_buy_7id: num,
  q_buy_30id: num,
  q_buy_foreverid: num,
  q_original_7cost: num,
  q_original_30cost: num,
  q_original_forevercost: num,
  q_now_7cost: num,
  q_now_30cost: num,
  q_now_forevercost: num,
});
export type Goods = Row<typeof q_shop>;

export const q_shop_rule = table('q_shop_rule', {
  q_id: num,
  q_dynamic_shop: num,
  q_renew_type: num,
  /** "text,text" */
  q_renew_desc: txt,
  q_confirm_desc: txt,
  q_refresh_limit: num,
  q_manual: num,
  q_manual_confirm: num,
  q_cost_id: num,
  q_money_show: num,
});

export type ShopRule = Row<typeof q_shop_rule>;

/** How many levels ahead a shop tells of goods. */
const LEVELS_AHEAD = 1024002;
/** Goods that no level ever opens. */
const NEVER = 999;

export class ShopProtoManager {
  static readonly Instance = new ShopProtoManager();

  getShopIndexArr(shop: number): readonly Goods[] {
    return goodsByShop().get(shop) ?? [];
  }

  /** How many levels the player lacks for the next goods of a shop; 0 when none are near. */
  getNextOpenLvDiff(shop: number): number {
    const { FuncOpenData, CharactorInfo } = services.data;
    if (FuncOpenData.isZRShield && FuncOpenData.zandroShieldIds.some(id => FuncKey2ShopType(id, -1) === shop))
      return 0;
    const ahead = GlobalProto.Instance.getValueByNumber(LEVELS_AHEAD);
    const missing = (goodsByLevel().get(shop) ?? []).map(
      goods => goods.q_need_level - (CharactorInfo?.level ?? 0),
    );
    return missing.find(levels => levels > 0 && levels <= ahead) ?? 0;
  }
}

const goodsByShop = q_shop.derive(all => groupBy(all, goods => goods.q_type));
const goodsByLevel = q_shop.derive(all => {
  const opening = all.filter(goods => goods.q_need_level > 1 && goods.q_need_level < NEVER);
  return groupBy(
    opening.sort((a, b) => a.q_need_level - b.q_need_level),
    goods => goods.q_type,
  );
});
