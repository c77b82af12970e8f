import { GetNumArray } from '../../../framework/utils/text';
import { loc, num, table, txt } from '../table';
import { bySort } from './rankRanges';

export const q_super_main = table('q_super_main', {
  q_id: num,
  /** "price,price": the extra tickets of a day, in the order of buying */
  q_buy_price: txt,
  q_rank_show_cnt: num,
  /** "least,most" seconds of matching */
  q_matchTime: txt,
  q_free_num: num,
});
/** The grades, each of the group `q_biglevel`. */
export const q_super_challenge_range = table('q_super_challenge_range', {
  q_id: num,
  q_name: loc,
  q_desc: txt,
  q_level: txt,
  q_biglevel: num,
});
/** The groups of grades. */
export const q_super_levelaward = table('q_super_levelaward', {
  q_id: num,
  q_sort: num,
  q_name: loc,
  q_icon: txt,
});

/** `q_range` is a grade. */
const gradeAward = { q_id: num, q_range: num, q_sort: num };
export const q_super_rank_day_award = table('q_super_rank_day_award', {
  ...gradeAward,
  q_rank_day_awards: txt,
});
export const q_super_rank_season_award = table('q_super_rank_season_award', {
  ...gradeAward,
  q_rank_season_awards: txt,
});

const RULES = 1;
const groups = q_super_levelaward.derive(bySort);
const ofGroup = <R extends { q_range: number; q_sort: number }>(rows: readonly R[], group: number) =>
  bySort(rows.filter(row => q_super_challenge_range.find(row.q_range)?.q_biglevel === group));

/** The rules of the extra rank. */
export class ExtraRankProtoMgr {
  static readonly Instance = new ExtraRankProtoMgr();

  get q_super_main() {
    return q_super_main.find(RULES);
  }
  get ticketCost(): number[] {
    return GetNumArray(this.q_super_main?.q_buy_price);
  }
  get superLevelawards() {
    return groups();
  }

  getDayRewards(group: number) {
    return ofGroup(q_super_rank_day_award.values(), group);
  }
  getSeasonRewards(group: number) {
    return ofGroup(q_super_rank_season_award.values(), group);
  }
}
