import { q_arena_entrance } from '../entranceTables';
import { num, type Row, table, txt } from '../table';
import { bySort, coversRank, rankRange } from './rankRanges';

export const q_arena = table('q_arena', {
  q_id: num,
  /** Challenges a day that cost nothing. */
  q_free: num,
  /** The VIP level from which, and the number of fights after which, a fight may be skipped. */
  q_break_fight_vip: num,
  q_break_fight_times: num,
  /** How many reports are shown. */
  q_report_max_cnt: num,
  /** Seconds that a fight may last. */
  q_sglzone_limit_time: num,
});
/** The one row of `q_arena`. */
export const ARENA_RULES = 1;

export const q_arena_rank_day_award = table('q_arena_rank_day_award', {
  ...rankRange,
  q_rank_day_awards: txt,
});
export const q_arena_rank_season_award = table('q_arena_rank_season_award', {
  ...rankRange,
  q_rank_season_awards: txt,
});
/** The week's boxes. The server counts them from 0, in the order of their ids. */
export const q_arena_season_box_award = table('q_arena_season_box_award', { q_id: num, q_activeValue: num });

export type Entrance = Row<typeof q_arena_entrance>;
const entrances = q_arena_entrance.derive(bySort);

/** The rules of the arena of the player's own server. */
export class ArenaProtoManager {
  static readonly Instance = new ArenaProtoManager();

  /** The daily reward of a rank. */
  getRewardByRank(rank: number): string {
    return q_arena_rank_day_award.values().find(row => coversRank(row, rank))?.q_rank_day_awards ?? '';
  }

  getRankSeasonAward() {
    return q_arena_rank_season_award.values();
  }

  getSeasonBoxList() {
    return q_arena_season_box_award.values();
  }

  get entrances(): readonly Entrance[] {
    return entrances();
  }
}
