/*
 * Declares the ladder's tables and reads them for ticket prices, tasks and rewards by rank. The
 * settings come from one row of the main table. Day and season rewards come from lists sorted by
 * first rank, while the lucky reward is sought straight in its table.
 */
import { GetNumArray } from '../../../framework/utils/text';
import { num, table, txt } from '../table';
import { byFirstRank, coversRank, rankRange } from './rankRanges';

export const q_ladder_main = table('q_ladder_main', {
  q_id: num,
  /** "price,price": the extra challenges of a day, in the order of buying */
  q_buy_price: txt,
  q_free_num: num,
  /** Seconds */
  q_refreshCd: num,
});
export const q_ladder_challenge_range = table('q_ladder_challenge_range', { q_id: num });
export const q_ladder_rank_day_award = table('q_ladder_rank_day_award', {
  ...rankRange,
  q_rank_day_awards: txt,
});
export const q_ladder_rank_season_award = table('q_ladder_rank_season_award', {
  ...rankRange,
  q_rank_season_awards: txt,
});
export const q_ladder_lucky_rank = table('q_ladder_lucky_rank', { ...rankRange, q_award: txt });
/** Rewards for `q_num` challenges. The description takes that number. */
export const q_ladder_task = table('q_ladder_task', { q_id: num, q_num: num, q_desc: txt, q_award: txt });

const RULES = 1;
const daily = q_ladder_rank_day_award.derive(byFirstRank);
const season = q_ladder_rank_season_award.derive(byFirstRank);

/** The rules of the ladder between servers. */
export class LadderProtoMgr {
  static readonly Instance = new LadderProtoMgr();

  get q_ladder_main() {
    return q_ladder_main.find(RULES);
  }
  get ticketCost(): number[] {
    return GetNumArray(this.q_ladder_main?.q_buy_price);
  }
  get dailyProtos() {
    return daily();
  }
  get seasonProtos() {
    return season();
  }
  get taskProtos() {
    return q_ladder_task.values();
  }

  /**
   * The first row in table order that covers the rank wins, and a rank that no row covers gives an
   * empty string. A row from 5 to 0 covers rank 5 alone, since `coversRank` then takes the
   * beginning for the end.
   */
  getLuckyReward(rank: number): string {
    return q_ladder_lucky_rank.values().find(row => coversRank(row, rank))?.q_award ?? '';
  }
}
