import { num, table } from '../table';

export const q_troy = table('q_troy', { q_id: num, q_break_fight_vip: num, q_break_fight_times: num });

const RULES = 1;

/** The rules of the arena of several servers. */
export class CrossArenaProtoManager {
  static readonly Instance = new CrossArenaProtoManager();

  /** The VIP level from which a fight may be skipped. */
  get skipVipLimitLv(): number {
    return q_troy.find(RULES)?.q_break_fight_vip ?? 0;
  }

  /** The number of fights after which one may be skipped. */
  get skipCntLimit(): number {
    return q_troy.find(RULES)?.q_break_fight_times ?? 0;
  }
}
