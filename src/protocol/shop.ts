/*
 * Declares the messages for viewing a shop, buying from it and refreshing it. shopModelId names
 * the shop and shopId an entry in it, so a purchase sends both, with the number wanted.
 */
import { amount, i32, i64, list, msg, payment, rec } from './wire';

export class ShopItemInfo extends rec({ shopId: i32, times: i32 }) {}
export class ShopDynItemInfo extends rec({ shopId: i32 }) {}
export class ShopExInfo extends rec({
  freeCount: i32,
  leftFreeCount: i32,
  useBuyCount: i32,
  refreshAddTimeTick: i64,
}) {}
export class ReqShopInfoMsg extends msg(105201, { shopModelId: i32 }) {}
/**
 * shopExInfos is a single record despite its plural name, so read shopExInfos.freeCount directly
 * and don't loop over it.
 */
export class ResShopInfoMsg extends msg(105101, {
  shopModelId: i32,
  shopItems: list(ShopItemInfo),
  shopDynItems: list(ShopDynItemInfo),
  refreshCost: i32,
  refreshTime: i64,
  shopExInfos: ShopExInfo,
}) {}
export class ReqBuyItemMsg extends payment(105202, { shopModelId: i32, shopId: i32, num: amount }) {}
/**
 * Brings an itemId but neither shopId nor num, so code that needs those has to keep them from the
 * request. The id is 105103, although the purchase goes out as 105202.
 */
export class ResBuySuccessMsg extends msg(105103, { itemId: i64 }) {}
export class ReqRefreshItemsMsg extends payment(105204, { shopModelId: i32 }) {}
export class ReqRefreshTimesMsg extends payment(105205, { shopModelId: i32 }) {}
export class ResourceBuyInfo extends rec({ qid: i32, times: i32 }) {}
export class ResResourceInfoMsg extends msg(105106, { resInfos: list(ResourceBuyInfo) }) {}
