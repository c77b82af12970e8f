/*
 * Defines five products and the tables that say what each one gives. The offers go into q_recharge
 * as purchasable rows, and the card, favour and fund tables then point back to them by id. Taking
 * those ids from `offers` keeps price and reward tied together when a number changes.
 */
import {
  q_excellent_fund,
  q_excellent_fund_cfg,
  q_lifetime_card,
  q_lifetime_card_exreward,
  q_luxury_fund,
  q_luxury_fund_cfg,
  q_month_angel_privilege,
  q_month_god_privilege,
  q_recharge,
} from '../../src/data/config/moneyTables';
import { rows } from './content';
import { say } from './say';

/** Products that stand on pages of their own, with their price in cents. */
export const offers = {
  lifeCard: { id: 101, name: say('Card for life', 'Вечная карта'), cents: 1999 },
  angel: { id: 102, name: say("Angel's favour", 'Милость ангела'), cents: 499 },
  god: { id: 103, name: say("God's favour", 'Милость бога'), cents: 999 },
  luxuryFund: { id: 104, name: say('Oak fund', 'Дубовый фонд'), cents: 999 },
  excellentFund: { id: 105, name: say('Cedar fund', 'Кедровый фонд'), cents: 1999 },
} as const;

// The same number of cents goes into all three cost columns; nothing is converted.
rows(
  q_recharge,
  Object.values(offers).map(({ id, name, cents }) => ({
    q_id: id,
    q_type: 2,
    q_name: name,
    q_title: name,
    q_cost: cents,
    q_cost_dollar: cents,
    q_cost_euro: cents,
  })),
);

rows(q_lifetime_card, [{ q_id: 1, q_reward: '-2,100;-1,10000', q_recharge_id: String(offers.lifeCard.id) }]);
// Seven rows rising from 10 to 70, together 280.
rows(
  q_lifetime_card_exreward,
  Array.from({ length: 7 }, (_, i) => ({ q_id: i + 1, q_reward: `-2,${10 * (i + 1)}` })),
);

/**
 * Each favour table gets a single row, so q_id is fixed at 1.
 */
const privilege = (id: number, q_reward: string) => ({
  q_id: 1,
  q_reward,
  q_recharge_id: id,
  q_recharge_type: 2,
  q_sub_recharge_id: id,
  q_sub_recharge_type: 2,
});
rows(q_month_angel_privilege, [privilege(offers.angel.id, '-2,60;1500450201,1')]);
rows(q_month_god_privilege, [privilege(offers.god.id, '-2,120;1500450201,2;1500450202,1')]);

const DAYS = 7;
/**
 * Day n gives n times the base: 100 up to 700 for the oak fund, 2800 in all, and twice that for
 * the cedar fund.
 */
const fund = (diamonds: number) =>
  Array.from({ length: DAYS }, (_, i) => ({
    q_id: i + 1,
    q_level: i + 1,
    q_reward: `-2,${diamonds * (i + 1)}`,
  }));
rows(q_luxury_fund_cfg, [{ q_id: 1, q_type: 2, q_recharge_id: offers.luxuryFund.id }]);
rows(q_luxury_fund, fund(100));
rows(q_excellent_fund_cfg, [{ q_id: 1, q_type: 2, q_recharge_id: offers.excellentFund.id }]);
rows(q_excellent_fund, fund(200));
