import { type CostInfo, costsOf } from '../../../data/config/gods/costs';
import { type DrawKind, JiTanCostProtoManager } from '../../../data/config/holyLand/jiTanCostProtoManager';
import { inBag } from '../../../data/config/itemProtoManager';
import { services } from '../../../framework/services';
import type { LuckyDrawInfo } from '../../../protocol/luckyDraw';
import { showInsufficientTip } from '../../framework/utils/costs';

// What a draw costs, as the pages that offer it and the window with its results judge it.

export const TYPE_ONE = 1;
export const TYPE_TEN = 10;

/** What a draw costs, and what it costs somebody who lacks that. */
export interface Prices {
  first?: CostInfo;
  second?: CostInfo;
}

export function pricesOf(kind: DrawKind, count: number): Prices {
  const [first, second] =
    count === TYPE_TEN ? [kind.q_tencost1, kind.q_tencost2] : [kind.q_singlecost1, kind.q_singlecost2];
  return { first: costsOf(first)[0], second: isSoldOut(kind, count) ? undefined : costsOf(second)[0] };
}

/** Diamonds buy ten arms once a day. */
function isSoldOut({ q_type }: DrawKind, count: number): boolean {
  if (count !== TYPE_TEN || !JiTanCostProtoManager.Instance.isArmDraw(q_type)) return false;
  return (services.data.JiTanData.drawInfoOf(q_type)?.tenDiamonDraw ?? 1) > 0;
}

export const _isSummonEnough = (price?: CostInfo): boolean => !!price && inBag(price.id) >= price.num;

/** The price that a draw would take now. */
export const dueOf = ({ first, second }: Prices) => (_isSummonEnough(first) ? first : (second ?? first));

/** Whether one of the prices can be paid. If not, the player is told what is missing. */
export function checkPrices(prices: Prices, onLeave?: () => void): boolean {
  const due = dueOf(prices);
  if (_isSummonEnough(due)) return true;
  if (due) showInsufficientTip(due.id, onLeave);
  return false;
}

/** The free single draws that are left today, with those that a privilege adds. */
export const getFreeNum = (kind?: DrawKind, info?: LuckyDrawInfo): number =>
  kind && info ? Math.max(kind.q_freenum - info.hasCount, 0) + info.exFreeCnt : 0;
