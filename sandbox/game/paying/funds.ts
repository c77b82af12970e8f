/*
 * Pays out funds that a player has bought, row by row as he reaches them. Two run by days and two
 * by his level, and one class serves both kinds. Its state tells whether the product is bought and
 * what is claimed, due picks the open rows from that, and claim accepts just a row that is due.
 * Claimed rows are kept by product id, so the panels, claims and badges of a fund agree.
 */
import { q_fund_plan, q_high_fund_plan, q_return_gift } from '../../../src/data/config/giftPackProtoManager';
import { q_excellent_fund, q_luxury_fund } from '../../../src/data/config/moneyTables';
import * as wire from '../../../src/protocol/benefits';
import { offers } from '../../content/offers';
import { HIGH_INVESTMENT, welfare } from '../../content/welfare';
import { badge } from '../badges';
import { opensWhile } from '../functions';
import { on, type Turn } from '../handlers';
import { daysWith } from '../offers';
import { keep } from '../player';
import { award } from '../wallet';

/** The rows that are claimed, by the product that has bought them. */
const claims = keep('funds', () => ({}) as Record<number, number[]>);

/** Pays its rows as far as the player has come: in days since he bought it, or in levels. */
class Fund {
  constructor(
    readonly product: () => number,
    private readonly rows: typeof q_luxury_fund,
    private readonly counts: 'days' | 'levels',
  ) {}

  state(turn: Turn) {
    const day = daysWith(turn, this.product());
    return { isBuy: Number(day > 0), day, gotQids: claims(turn.player)[this.product()] ?? [] };
  }

  due(turn: Turn) {
    const { isBuy, day, gotQids } = this.state(turn);
    const reached = this.counts === 'days' ? day : turn.player.level;
    // For a fund by days q_level is a day: on day 3 the rows with q_level 1 to 3 are due, less
    // those claimed. Without a purchase isBuy is 0 and nothing is due, whatever the level.
    return this.rows.values().filter(row => isBuy && row.q_level <= reached && !gotQids.includes(row.q_id));
  }

  claim(turn: Turn, qid: number): void {
    const row = this.due(turn).find(one => one.q_id === qid);
    if (!row) return;
    // Builds a new list because gotQids may be the fallback for a product without claims, which
    // isn't in the store. Pushing to that one would lose the claim.
    claims(turn.player)[this.product()] = [...this.state(turn).gotQids, qid];
    award(turn, row.q_reward);
  }
}

// by the day

for (const [name, rows, Ask, Claim, Panel] of [
  [
    'luxuryFund',
    q_luxury_fund,
    wire.ReqLuxuryFundPanelMsg,
    wire.ReqLuxuryFundRewardMsg,
    wire.ResLuxuryFundPanelMsg,
  ],
  [
    'excellentFund',
    q_excellent_fund,
    wire.ReqExcellentFundPanelMsg,
    wire.ReqExcellentFundRewardMsg,
    wire.ResExcellentFundPanelMsg,
  ],
] as const) {
  const fund = new Fund(() => offers[name].id, rows, 'days');
  on<InstanceType<typeof Ask>>(Ask, turn => turn.send(new Panel(fund.state(turn))));
  on<InstanceType<typeof Claim>>(Claim, (turn, { qid }) => fund.claim(turn, qid));
  badge(welfare[name].id, turn => fund.due(turn).length);
}

// by the level

const plans = [q_return_gift, q_high_fund_plan].map(
  (rows, i) => new Fund(() => q_fund_plan.get(i + 1)!.q_recharge_id, rows, 'levels'),
);

on(wire.ReqInvestmentBenefitsMsg, (turn, { fundType }) => {
  // fundType counts from 1, so 1 is plans[0]. An unknown one is answered as not bought instead of
  // failing.
  const { isBuy = 0, gotQids = [] } = plans[fundType - 1]?.state(turn) ?? {};
  turn.send(new wire.ResInvestmentBenefitsMsg({ fundType, isBuy, purchaseCount: isBuy, gotQids }));
});
on(wire.ReqGetInvestmentBenefitsMsg, (turn, { fundType, qid }) => plans[fundType - 1]?.claim(turn, qid));

// Comparing counts is enough, as claim stores a qid once and takes it from this fund's own rows.
opensWhile(HIGH_INVESTMENT, turn => plans[0].state(turn).gotQids.length === q_return_gift.keys().length);
badge(welfare.investment.id, turn => plans.flatMap(plan => plan.due(turn)).length);
