import { loc, num, table, txt } from '../table';

/** The ships of the soul ferry by their type, from 1 on: the higher, the better. */
export const q_ferry_ship = table('q_ferry_ship', {
  q_id: num,
  q_name: loc,
  q_texture: txt,
  /** The drop that a grab can win. */
  q_reward: num,
  /** Diamonds for the next type, once the free upgrades are used. */
  q_pay_up_dia: num,
});

/** What a day of the soul ferry allows. */
export const q_ferry_zone = table('q_ferry_zone', {
  q_id: num,
  q_ferry_cnt: num,
  /** Diamonds for a ferry. */
  q_ferry_dia: num,
  q_free_up_cnt: num,
  /** -1 for no limit */
  q_pay_up_cnt: num,
  q_rob_cnt: num,
  q_free_fresh_cnt: num,
  /** "count,price;count,price": gold for a refresh, while fewer than so many were paid for. */
  q_pay_fresh: txt,
});
