import { loc, num, numbered, type Row, table } from './table';

/** A robot that fills a list of opponents. */
const robot = {
  q_id: num,
  /** 0 takes one of the ten names by the last digit of the id. */
  q_name_id: num,
  /** The level that is shown. */
  q_botlv_att_id: num,
  /** The row for the level and stars of its gods; 0 takes that of `q_botlv`. */
  q_god_botlv_att_id: num,
  q_botlv: num,
  /** Of one god. */
  q_god_fightpower: num,
  /** The gods by place, 1 to 5. */
  q_god_bot_id: numbered(num),
  q_facade_id: num,
};
/** The arena's, by player id. */
export const q_arena_bot = table('q_arena_bot', robot);
/** The cross-server ladder's, by a number of their own. */
export const q_ladder_bot = table('q_ladder_bot', robot);
/** The extra rank's, by player id. */
export const q_super_bot = table('q_super_bot', {
  ...robot,
  /** Grade and points */
  q_levelId: num,
  q_points: num,
  q_rank: num,
  q_god_total_fightpower: num,
  q_stageId: num,
});
export type ExtraBot = Row<typeof q_super_bot>;
/** The voyage's, by player id. */
export const q_voyage_bot = table('q_voyage_bot', robot);
export type Bot = Row<typeof q_arena_bot>;

export const q_bot_base = table('q_bot_base', { q_id: num, q_modelId: num });
export const q_botlv_attbase = table('q_botlv_attbase', { q_id: num, q_show_lv: num, q_god_star: num });
export const q_bot_name = table('q_bot_name', { q_id: num, q_robot_name: loc });
export const q_bot_facade = table('q_bot_facade', {
  q_id: num,
  q_avatarId: num,
  q_avatarFrameId: num,
  q_gender: num,
  q_cloth: num,
  q_weapon: num,
  q_wing: num,
  q_fashion_cloth: num,
  q_fashion_weapon: num,
});

export const nameOfBot = ({ q_name_id, q_id }: Pick<Bot, 'q_name_id' | 'q_id'>): string =>
  q_bot_name.find(q_name_id || q_id % 10 || 10)?.q_robot_name ?? '';

/** Opponents that the game makes up where players are missing. */
export class BotProtoManager {
  static readonly Instance = new BotProtoManager();

  get ExtraBotProtoKeys(): number[] {
    return q_super_bot.keys();
  }
}
