import { type Id, loc, num, type Row, table, txt } from '../table';

/** The levels of the twelve stars. Their ids rise up the tower. */
export const q_starzone = table('q_starzone', {
  q_id: num,
  /** A `LevelType`. */
  q_lv_type: num,
  q_name: loc,
  q_name_icon: txt,
  /** The drop of the fight, and the seconds of idle gold that come with it. */
  q_reward: num,
  q_reward_gold: num,
  /** The same of the level's box, if it has one. */
  q_box_reward: num,
  q_box_reward_gold: num,
  /** Whether a god may be chosen there who assists. */
  q_support_robot: num,
});
export type StarLevel = Row<typeof q_starzone>;

export const q_starzone_cfg = table('q_starzone_cfg', { q_id: num, q_value: txt });
export const q_starzone_level = table('q_starzone_level', { q_id: num });

export const LevelType = {
  normal: 0,
  nightmare: 1,
  normalBox: 2,
  nightmareBox: 3,
  hell: 4,
  hellBox: 5,
} as const;

export const StarSetting = {
  resetHour: 1005,
  /** "VIP level,level" */
  sweepNeeds: 1014,
  autoFightVip: 1021,
  autoFightLevel: 1022,
} as const;

/** One of them gives all gods their hit points and anger back. */
export const RECOVERY_ITEM = 1500500170;

const idsOf = (...types: number[]) =>
  q_starzone
    .values()
    .filter(({ q_lv_type }) => types.includes(q_lv_type))
    .map(({ q_id }) => q_id)
    .sort((a, b) => a - b);

export class TwelveStarProtoManger {
  static readonly Instance = new TwelveStarProtoManger();

  get_q_star_cfg(setting: Id): { readonly q_value: string } {
    return q_starzone_cfg.find(setting) ?? { q_value: '0' };
  }

  get_q_starzones(levelType: number): StarLevel[] {
    return q_starzone.values().filter(({ q_lv_type }) => q_lv_type === levelType);
  }

  get q_star_zone_keys_normal(): number[] {
    return idsOf(LevelType.normal, LevelType.normalBox);
  }
  get q_star_zone_keys_nightmare(): number[] {
    return idsOf(LevelType.nightmare, LevelType.nightmareBox);
  }
  get q_star_zone_keys_hell(): number[] {
    return idsOf(LevelType.hell, LevelType.hellBox);
  }
  get maxZoneId(): number {
    return idsOf(...Object.values(LevelType)).at(-1) ?? 0;
  }
}
