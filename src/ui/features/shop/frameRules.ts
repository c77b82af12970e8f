/*
 * Tells the frame around the shop whether a tab may open, what its title and help are, and which
 * moneys the head shows. Title and function key follow from the arguments, whereas the moneys
 * follow from ShopNode.CurrentShopId, which must already name the right shop.
 */
import { DIAMONDS, GOLD } from '../../../data/config/currencies';
import { ModeTextProtoManager } from '../../../data/config/modeTextProtoManager';
import { q_shop_rule } from '../../../data/config/shopProtoManager';
import { services } from '../../../framework/services';
import type { PageArgsVO } from '../../framework/pageArgs';
import type { FrameRules } from '../../framework/pages/frameRules';
import { numberIn } from '../../framework/screenArgs';

const shops = ModeTextProtoManager.Instance;

/** The shop that the arguments name by its tag on one of the foot's tabs. */
function namedShop(tab: number, args: PageArgsVO | null) {
  const tag = numberIn(args?.args);
  // A tab below 0 counts as the first. Arguments without a number name no shop.
  return tag === undefined ? undefined : shops.get_shop_data(Math.max(tab, 0), tag);
}

export const shopRules: FrameRules = {
  functionOf: args => namedShop(args?.openFootIndex ?? 0, args)?.funcKey,
  info: data => data.ShopNode.getData(),
  changes: ['onChangeShop', 'onChangeDailyCopy'],
  changesRedraw: ['foot', 'title'],

  title(tab, args) {
    const shop = namedShop(tab, args);
    return shop && { title: shop.name, helpkey: shop.helpKey };
  },
  moneys() {
    const { ShopNode } = services.data;
    const money = q_shop_rule.get(ShopNode.CurrentShopId)?.q_money_show ?? GOLD;
    const goods = ShopNode.getOpenGoods(ShopNode.CurrentShopId);
    const costs = goods.flatMap(({ q_price, q_cost_id }) => (q_price > 0 ? q_cost_id : []));
    // The Set keeps the first place of each money. If the rule names diamonds, gold takes the
    // second place.
    return [...new Set([DIAMONDS, money === DIAMONDS ? GOLD : money, ...costs])];
  },

  describeTab: index => ({ isOpen: shops.isShopOpen(index), hasRP: shops.shopHasRP(index) }),
  // Undefined means open, so a closed tab without a key has to give 0.
  closedBy: ({ index }) => (shops.isShopOpen(index) ? undefined : (shops.getShopKey(index) ?? 0)),
};
