/*
 * Tells the shop node what a server would answer and then reads its getters: the goods on offer,
 * the price of other goods and the counts of what was bought. The tests share four goods and two
 * shop rules. Shop 10 has no rule, so its goods come from the table by q_type.
 */
import { expect, it } from 'vitest';
import { given } from '../../../../test/given';
import { givenPlayer } from '../../../../test/givenPlayer';
import { ResChangePlayerSexToClientMsg } from '../../../protocol/player';
import {
  ReqShopInfoMsg,
  ResourceBuyInfo,
  ResResourceInfoMsg,
  ResShopInfoMsg,
  ShopDynItemInfo,
  ShopExInfo,
  ShopItemInfo,
} from '../../../protocol/shop';
import { q_shop, q_shop_rule } from '../../config/shopProtoManager';
import type { ShopInfo } from './shopDataNode';

function givenShops() {
  const player = givenPlayer({ job: 2, sex: 1 });
  // A row without q_job or q_sex suits everyone. For job 2 and sex 1 that leaves 1 and 2, which
  // q_order turns into [2, 1].
  given(q_shop, [
    { q_id: 1, q_type: 10, q_order: 3 },
    { q_id: 2, q_type: 10, q_order: 1, q_job: 2 },
    { q_id: 3, q_type: 10, q_order: 2, q_job: 1 },
    { q_id: 4, q_type: 10, q_order: 4, q_sex: 2 },
  ]);
  // Free refreshes count only where q_renew_type is 0 and the limit is above 0: in shop 11, not in
  // 12.
  given(q_shop_rule, [
    { q_id: 11, q_dynamic_shop: 1, q_refresh_limit: 3 },
    { q_id: 12, q_renew_type: 1, q_refresh_limit: 3 },
  ]);
  return player;
}
const goods = (shop: ShopInfo) => shop.shopDynItems.map(({ q_id }) => q_id);

it('a shop sells what its table holds for the player', () => {
  const { data, tell } = givenShops();
  const { ShopNode } = data;
  expect(ShopNode.getShopInfo(10)).toMatchObject({ shopDynItems: [], refreshCost: 0, refreshTime: 0n });
  const answers: number[][] = [];
  ShopNode.ReqRefreshItems(10);
  ShopNode.reqShopInfo(10, shop => answers.push(goods(shop)));
  // Asking for the shop takes back the mark that ReqRefreshItems has just set.
  expect(ShopNode.isFresh).toBe(false);
  tell(new ResShopInfoMsg({ shopModelId: 10, shopItems: [new ShopItemInfo({ shopId: 2, times: 3 })] }));
  expect(answers).toEqual([[2, 1]]);
  expect([1, 2].map(id => ShopNode.getBuyTimes(10, id))).toEqual([0, 3]);
});

it('a player who has just chosen who to be is offered what is for her', () => {
  const { data, tell } = givenShops();
  tell(
    new ResChangePlayerSexToClientMsg({ playerId: 1n, result: 1, sex: 2, job: 1 }),
    new ResShopInfoMsg({ shopModelId: 10 }),
  );
  // Job 1 and sex 2 now let 3 and 4 in and keep 2 out; the orders 2, 3 and 4 give this row.
  expect(goods(data.ShopNode.getShopInfo(10))).toEqual([3, 1, 4]);
});

it('other shops sell what the server chose, and may change it for free', () => {
  const { data, tell, asked } = givenShops();
  // Number 99 has no row in q_shop, so it drops out of the goods.
  const told = (shopModelId: number, leftFreeCount: number) =>
    tell(
      new ResShopInfoMsg({
        shopModelId,
        shopDynItems: [1, 2, 99].map(shopId => new ShopDynItemInfo({ shopId })),
        refreshCost: 50,
        shopExInfos: new ShopExInfo({ leftFreeCount }),
      }),
    );
  const costs = [1, 0].map(left => {
    told(11, left);
    return data.ShopNode.getRefreshCost(11);
  });
  told(12, 1);
  expect([goods(data.ShopNode.getShopInfo(11)), costs, data.ShopNode.getRefreshCost(12)]).toEqual([
    [2, 1],
    [0, 50],
    50,
  ]);
  expect(asked(ReqShopInfoMsg)).toEqual([]);
});

it('resources remember how often they were bought', () => {
  const { data, tell } = givenShops();
  tell(new ResResourceInfoMsg({ resInfos: [new ResourceBuyInfo({ qid: 4, times: 2 })] }));
  expect([4, 5].map(id => data.ShopNode.getTime(id))).toEqual([2, 0]);
});
