/*
 * Joins the table of daily features with the server's data and the open functions into a sorted
 * list of what can be had back, and adds up the price of that list.
 */
import { asCost, type CostInfo, sumCosts } from '../../../data/config/gods/costs';
import type { FindBackResMgr } from '../../../data/config/welfare/smallWelfareTables';
import { services } from '../../../framework/services';
import { numberPairs } from '../../../framework/utils/text';
import { SimpleItem } from '../../../protocol/itemRecords';

/** Something that was missed and can be had back. */
export interface ResBackItemInfo {
  id: number;
  title: string;
  sort: number;
  cost: SimpleItem;
  rewards: readonly SimpleItem[];
  count: number;
}

export function getResBackInfos(rows: FindBackResMgr['findBackDatas']): ResBackItemInfo[] {
  const { FindBackResData, FuncOpenData } = services.data;
  const missed = FindBackResData.getData();
  return rows
    .filter(
      row => missed.hasItem(row.q_id) && !missed.isGot(row.q_id) && FuncOpenData.funcHasOpen(row.q_fun_id),
    )
    .map(({ q_id: id, q_name: title, q_rank: sort, q_cost }) => {
      // Only the first pair of the cost is read, as item id and price for one. Without a cost both
      // are 0, and getOneKeyCost leaves out costs that have no id.
      const [itemModelId = 0, each = 0] = numberPairs(q_cost)[0] ?? [];
      const count = missed.getItemCount(id);
      // At least one is charged: at 20 each, a count of 3 costs 60 and a count of 0 still costs
      // 20.
      const cost = new SimpleItem({ itemModelId, num: BigInt(each * Math.max(count, 1)) });
      return { id, title, sort, cost, rewards: missed.getItemRewards(id), count };
    })
    .sort((a, b) => a.sort - b.sort || a.id - b.id);
}

/** What all of them cost, in each money. */
export const getOneKeyCost = (infos: readonly ResBackItemInfo[]): CostInfo[] =>
  sumCosts(infos.map(({ cost }) => asCost(cost)).filter(({ id }) => id));
