import { numberPairs } from '../../framework/utils/text';
import { loc, num, type Row, table, txt } from './table';

/** What money buys. Prices of some currencies are in hundredths. */
export const q_recharge = table('q_recharge', {
  q_id: num,
  /** 54 stands for another product, 100 is for tests */
  q_type: num,
  q_name: loc,
  q_title: txt,
  q_visible: num,
  q_index: num,
  q_diamond: num,
  q_extra: num,
  /** "item,count" */
  q_reward: txt,
  q_display_id: num,
  q_daily: num,
  q_count: num,
  /** The product that a row of type 54 stands for. */
  q_recharge_id: num,
  // in hundredths
  q_cost: num,
  q_cost_dollar: num,
  q_cost_euro: num,
  q_cost_pln: num,
  q_cost_czk: num,
  // whole
  q_cost_idr: num,
  q_cost_vnd: num,
  q_cost_thb: num,
  q_cost_krw: num,
  q_cost_sur: num,
});
export type Recharge = Row<typeof q_recharge>;

export const q_subscribe = table('q_subscribe', {
  q_id: num,
  q_title: txt,
  q_text: txt,
  /** "value,value" for the text, with the one card and with the other */
  q_values_month: txt,
  q_values_month2: txt,
});

/** A gift pack: "item,count;item,count", and how often it may be bought. */
const pack = { q_id: num, q_reward: txt, q_count: num };
export const q_weekly_gift = table('q_weekly_gift', pack);
export const q_monthly_gift = table('q_monthly_gift', pack);
export const q_novice_gift = table('q_novice_gift', pack);
export const q_freegift = table('q_freegift', pack);

export const q_month_card = table('q_month_card', { q_id: num, q_cost_diamond: num });

export const q_speaker_gift = table(
  'q_speaker_gift',
  { q_id: num, q_open: num, q_type: num, q_recharge_id: num },
  { each: gift => gift.q_open === 1 },
);

/** Rouble prices by product, one column for each shop. Row -1 holds the currency signs. */
export const q_rub_recharge = table('q_rub_recharge', { q_id: num });

export const q_lifetime_card = table('q_lifetime_card', { q_id: num, q_reward: txt, q_recharge_id: txt });
/** By day. */
export const q_lifetime_card_exreward = table('q_lifetime_card_exreward', { q_id: num, q_reward: txt });

const privilege = {
  q_id: num,
  q_reward: txt,
  q_recharge_id: num,
  q_recharge_type: num,
  q_sub_recharge_id: num,
  q_sub_recharge_type: num,
};
export const q_month_angel_privilege = table('q_month_angel_privilege', privilege);
export const q_month_god_privilege = table('q_month_god_privilege', privilege);

const fundPlan = { q_id: num, q_type: num, q_recharge_id: num };
const fundLevel = { q_id: num, q_level: num, q_reward: txt };
export const q_luxury_fund_cfg = table('q_luxury_fund_cfg', fundPlan);
export const q_luxury_fund = table('q_luxury_fund', fundLevel);
export const q_excellent_fund_cfg = table('q_excellent_fund_cfg', fundPlan);
export const q_excellent_fund = table('q_excellent_fund', fundLevel);

const MONTH = 30;

/** What a card brings each day, and for how many. Nothing for what is handed over at once. */
export function termOf(product: number) {
  const daily = q_recharge.find(product)?.q_daily ?? 0;
  // Among the diamonds a card is listed with all that it brings.
  const listed: Partial<Recharge> | undefined = q_speaker_gift.find(product);
  const [[, whole = 0] = []] = numberPairs(listed?.q_reward);
  return daily > 0 ? { daily, days: Math.round(whole / daily) || MONTH } : undefined;
}
