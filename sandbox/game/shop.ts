/*
 * Sells goods from the shop table and remembers per player what each shop shows and what was
 * bought there. Reading or changing a shop goes through `visit`, which starts it anew on a new
 * day. `layOut` chooses the goods, at random in a shop that changes them, and a refresh calls it
 * again. Buying looks among the goods laid out, takes the payment, and only then books and hands
 * over.
 */
import { type Goods, q_shop, q_shop_rule } from '../../src/data/config/shopProtoManager';
import { DAY } from '../../src/framework/utils/durations';
import {
  ReqBuyItemMsg,
  ReqRefreshItemsMsg,
  ReqRefreshTimesMsg,
  ReqShopInfoMsg,
  ResBuySuccessMsg,
  ResShopInfoMsg,
  ShopDynItemInfo,
  ShopExInfo,
  ShopItemInfo,
} from '../../src/protocol/shop';
import { DIAMONDS } from '../content/items';
import { countItems, isKeptForGood, keepFor } from './bag';
import { on, type Turn } from './handlers';
import { keep } from './player';
import { refuse } from './refuse';
import { give, pay } from './wallet';

const FREE_REFRESHES = 2;
const REFRESH_PRICE = 20;
/** So many goods does a shop show that changes them. */
const SHOWN = 4;

interface Shop {
  /** The day for which it was laid out. */
  day: number;
  /**
   * Ids of table rows. For goods sold by term these differ from the ids the buyer sends, which
   * `onOffer` makes from them.
   */
  shown: number[];
  /** How often each of the goods was bought. */
  bought: Record<number, number>;
  /**
   * Free and paid ones together, since the shop was laid out for the day.
   */
  refreshes: number;
}

const shops = keep('shops', () => ({}) as Record<number, Shop>);

const goodsOf = (shop: number) => q_shop.values().filter(goods => goods.q_type === shop);
const isDynamic = (shop: number) => q_shop_rule.get(shop)?.q_dynamic_shop === 1;
/** Where nothing ever sells out, a new day changes nothing. */
const isRestocked = (shop: number) => isDynamic(shop) || goodsOf(shop).some(goods => goods.q_buy_limit > 0);

/** The shop as it stands today. */
function visit({ player, world }: Turn, id: number): Shop {
  const { day } = world;
  const all = shops(player);
  // A new day clears the refreshes as well as the purchases.
  if (all[id]?.day !== day) all[id] = { day, shown: [], bought: {}, refreshes: 0 };
  if (!all[id].shown.length) layOut(all[id], id, world);
  return all[id];
}

function layOut(shop: Shop, id: number, world: Turn['world']): void {
  const goods = goodsOf(id).map(one => one.q_id);
  // In a shop of seven goods three have to go: the rolls are over 6, 5 and 4, and the added 1
  // keeps them off the first place. With four goods or fewer none is removed.
  const spare = isDynamic(id) ? goods.length - SHOWN : 0;
  // The first is always there: the tutorial has it bought, with little gold.
  for (let i = 0; i < spare; i++) goods.splice(1 + world.roll(goods.length - 1), 1);
  shop.shown = goods;
  // Purchases start from nothing, so a refresh also lifts the limits that were reached.
  shop.bought = {};
}

function infoOf(turn: Turn, id: number): ResShopInfoMsg {
  // After three refreshes none of the two free ones is left, one counts as paid, and the next
  // costs 20.
  const { shown, bought, refreshes, day } = visit(turn, id);
  return new ResShopInfoMsg({
    shopModelId: id,
    shopItems: Object.entries(bought).map(
      ([shopId, times]) => new ShopItemInfo({ shopId: Number(shopId), times }),
    ),
    shopDynItems: isDynamic(id) ? shown.map(shopId => new ShopDynItemInfo({ shopId })) : [],
    refreshCost: refreshes < FREE_REFRESHES ? 0 : REFRESH_PRICE,
    refreshTime: BigInt(isRestocked(id) ? turn.world.beginOf(day + 1) : 0),
    shopExInfos: new ShopExInfo({
      freeCount: FREE_REFRESHES,
      leftFreeCount: Math.max(FREE_REFRESHES - refreshes, 0),
      useBuyCount: Math.max(refreshes - FREE_REFRESHES, 0),
    }),
  });
}

on(ReqShopInfoMsg, (turn, { shopModelId }) => turn.send(infoOf(turn, shopModelId)));

interface Offer extends Goods {
  /** How long the buyer keeps it, where that isn't for ever. */
  term?: number;
}

/** Goods as they are sold for each of their terms. */
const byTerm = (goods: Goods): Offer[] => [
  { ...goods, q_id: goods.q_buy_7id, q_price: goods.q_now_7cost, term: 7 * DAY },
  { ...goods, q_id: goods.q_buy_30id, q_price: goods.q_now_30cost, term: 30 * DAY },
  { ...goods, q_id: goods.q_buy_foreverid, q_price: goods.q_now_forevercost },
];

const onOffer = ({ shown }: Shop): Offer[] =>
  shown.map(id => q_shop.get(id)!).flatMap(goods => (goods.q_term_select ? byTerm(goods) : [goods]));

on(ReqBuyItemMsg, (turn, { shopModelId, shopId, num }) => {
  const shop = visit(turn, shopModelId);
  const goods = onOffer(shop).find(({ q_id }) => q_id === shopId);
  const times = (shop.bought[shopId] ?? 0) + num;
  // A limit of 0 means that the goods don't sell out. `times` includes this purchase, so a limit
  // of 3 allows exactly three.
  const isSoldOut = !!goods && goods.q_buy_limit > 0 && times > goods.q_buy_limit;
  const isByTerm = !!goods?.q_term_select;
  // By term only one can be bought at a time, and nothing more once the item is kept for good.
  const isUseless = isByTerm && (num > 1 || isKeptForGood(turn.player, goods.q_item_id));
  if (!goods || num < 1 || isSoldOut || isUseless) return refuse(turn);
  if (!pay(turn, `${goods.q_cost_id},${goods.q_price}`, num)) return;
  // Booked only after the payment went through, so a failed one uses up no part of the limit.
  shop.bought[shopId] = times;
  // Who has it for a term gets no second one: his own stays longer.
  if (!isByTerm || !countItems(turn.player, goods.q_item_id))
    give(turn, `${goods.q_item_id},${goods.q_num}`, { shownBy: ResBuySuccessMsg }, num);
  // Follows the check for an item already in the bag, so a first purchase is given and then gets
  // its term. An offer without a term is one for good.
  if (isByTerm) keepFor(turn, goods.q_item_id, goods.term);
  turn.send(new ResBuySuccessMsg({ itemId: BigInt(goods.q_item_id) }));
});

function refresh(turn: Turn, id: number): void {
  const shop = visit(turn, id);
  // A missing row or a limit of 0 means no limit. The limit is on top of the free ones: with 5,
  // the eighth refresh is refused.
  const most = q_shop_rule.get(id)?.q_refresh_limit || Infinity;
  if (shop.refreshes >= FREE_REFRESHES + most) refuse(turn);
  else if (shop.refreshes < FREE_REFRESHES || pay(turn, `${DIAMONDS},${REFRESH_PRICE}`)) {
    // Reached only when the refresh was free or has been paid for.
    shop.refreshes++;
    layOut(shop, id, turn.world);
  }
  // Sent after a refusal too, with the shop unchanged.
  turn.send(infoOf(turn, id));
}

on(ReqRefreshItemsMsg, (turn, { shopModelId }) => refresh(turn, shopModelId));
on(ReqRefreshTimesMsg, (turn, { shopModelId }) => refresh(turn, shopModelId));
