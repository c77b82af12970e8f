import { H5Console } from '../../../framework/h5Console';
import { type Id, loc, num, type Table, table, txt } from '../table';

// Rewards are written "item,count;item,count".

/** Gifts for being there at some hours of the day. */
export const q_dailylogin_gift = table('q_dailylogin_gift', {
  q_id: num,
  q_start: txt,
  q_close: txt,
  q_reward: txt,
});
/** `q_start` is the number of the day's name. */
export const q_weekend_gift = table('q_weekend_gift', { q_id: num, q_start: num, q_reward: txt });
/** Rewards that can be had back when they were missed. */
export const q_find_main = table('q_find_main', {
  q_id: num,
  q_name: loc,
  q_rank: num,
  /** For one time: "item,count" */
  q_cost: txt,
  /** The function that must be open. */
  q_fun_id: num,
});
/** By the player's new level. */
export const q_levelup_gift = table('q_levelup_gift', { q_id: num, q_reward: txt });
export const q_sign_wage = table('q_sign_wage', { q_id: num });

/** A look-up that logs a missing row. */
export const expecting =
  <R extends object>(rows: Table<number, R>, complaint: string) =>
  (id: Id): R | undefined => {
    const row = rows.find(id);
    if (!row) H5Console.error(`${complaint}${id}`);
    return row;
  };

export class DailyLoginProtoMgr {
  static readonly Instance = new DailyLoginProtoMgr();

  readonly getDailyLoginGfit = expecting(q_dailylogin_gift, '每日时段礼包表不存在id：');
  get dinnerGifts() {
    return q_dailylogin_gift.values();
  }
}

export class WeekendProtoMgr {
  static readonly Instance = new WeekendProtoMgr();

  readonly getWeekendGfit = expecting(q_weekend_gift, '周末礼包表不存在id：');
  get weekendGfits() {
    return q_weekend_gift.values();
  }
}

export class FindBackResMgr {
  static readonly Instance = new FindBackResMgr();

  readonly getFindBack = expecting(q_find_main, '资源找回表不存在id：');
  get findBackDatas() {
    return q_find_main.values();
  }
}
