/*
 * Gathers what one investment plan offers from the config tables, so that a view reads a single
 * object with picture, payment and rewards by level. The server's message about the plan is only
 * kept in data beside this and takes no part in building it.
 */
import { ResPath } from '../../../core/resPath';
import { q_fund_plan, q_high_fund_plan, q_return_gift } from '../../../data/config/giftPackProtoManager';
import { getSimpleItems } from '../../../data/text/simpleItems';
import type { ResInvestmentBenefitsMsg } from '../../../protocol/benefits';
import type { SimpleItem } from '../../../protocol/itemRecords';

export const PlanType = { normal: 1, high: 2 } as const;

export interface InvestmentLevelItem {
  id: number;
  level: number;
  rewards: SimpleItem[];
}

const PLANS = new Map([
  [PlanType.normal as number, { picture: 'Investment.jpg', levels: q_return_gift }],
  [PlanType.high, { picture: 'hd_lcjh_gj_pic.jpg', levels: q_high_fund_plan }],
]);

/** Rewards by level that one payment buys. */
export class InvestmentPlan {
  readonly bgUrl: string = '';
  readonly payId?: number;
  readonly payType?: number;
  readonly items: readonly InvestmentLevelItem[] = [];
  data?: ResInvestmentBenefitsMsg;

  constructor(readonly type: number) {
    const plan = PLANS.get(type);
    // A type that PLANS lacks gives a plan with empty picture, no payment and no items instead of
    // an error.
    if (!plan) return;
    const payment = q_fund_plan.find(type);
    this.bgUrl = ResPath.UIPath + plan.picture;
    this.payId = payment?.q_recharge_id;
    this.payType = payment?.q_type;
    // The table's own order is not relied on: rows of levels 30, 10 and 20 come out as 10, 20, 30.
    this.items = plan.levels
      .values()
      .map(row => ({ id: row.q_id, level: row.q_level, rewards: getSimpleItems(row.q_reward) }))
      .sort((a, b) => a.level - b.level);
  }

  isHigh(): boolean {
    return this.type === PlanType.high;
  }

  setData(data: ResInvestmentBenefitsMsg): void {
    this.data = data;
  }
}
