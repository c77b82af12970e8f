import { type CostInfo, costsOf } from '../../../data/config/gods/costs';
import { type DrawKind, JiTanCostProtoManager } from '../../../data/config/holyLand/jiTanCostProtoManager';
import { inBag } from '../../../data/config/itemProtoManager';
import { getRichIcon } from '../../../data/text/icons';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { UBB2HTML } from '../../../framework/utils/markup';
import { rich } from '../../../framework/utils/text';
import type { LuckyDrawInfo } from '../../../protocol/luckyDraw';
import { inPicture, type Offer } from '../../framework/offers';
import { spendDiamondConfirm } from '../../framework/utils/confirmations';

// What a draw costs, and what is asked before: one rule for the altar and for activities.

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

interface Draw {
  /** How many cost nothing now. */
  free?: number;
  prices: Prices;
  /** Tells it from other draws, by the number of its kind or of its activity. */
  id: number | bigint;
  /** In place of the usual words for who lacks the first price. */
  secondQuestion?: string;
  does: () => void;
}

/**
 * A draw is free as long as any are, and then takes its tickets. When these run out, the price turns into diamonds under the
 * finger of a player who draws on: so they are asked for, until he wants no more questions about this draw.
 */
export function offerOfDraw({ free = 0, prices, id, secondQuestion, does }: Draw) {
  const due = free > 0 ? undefined : dueOf(prices);
  const { first } = prices;
  return {
    costs: due ? [due] : [],
    question(yes: (last?: false) => void) {
      // In a lesson he couldn't answer.
      if (!due || !first || due === first || services.isGuiding()) return yes(false);
      const usual = () => UBB2HTML(lang('payInstead', rich(getRichIcon(first.id)), rich(inPicture(due))));
      spendDiamondConfirm(due.num, `draw ${id}`, yes, secondQuestion ?? usual());
    },
    does,
  } satisfies Offer;
}

/** The free single draws that are left today, with those that a privilege adds. */
export const getFreeNum = (kind?: DrawKind, info?: LuckyDrawInfo): number =>
  kind && info ? Math.max(kind.q_freenum - info.hasCount, 0) + info.exFreeCnt : 0;
