import { num, table } from '../table';

export const q_arena = table('q_arena', {
  q_id: num,
  /** Challenges a day that cost nothing. */
  q_free: num,
  /** The VIP level from which, and the number of fights after which, a fight may be skipped. */
  q_break_fight_vip: num,
  q_break_fight_times: num,
});

/** The rules of the arena of the player's own server. */
export class ArenaProtoManager {
  static readonly Instance = new ArenaProtoManager();

  readonly getArena = q_arena.find;
}
