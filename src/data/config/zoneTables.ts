import { loc, num, type Row, table, txt } from './table';

const expected = { missing: (table: string) => `json表目录不存在${table}` };

/** Every place where a fight happens. */
export const q_sglzone_cfg = table(
  'q_sglzone_cfg',
  {
    q_zoneid: num,
    q_zone_name: loc,
    /** 1 for a daily copy, 4 for the statue entry */
    q_zonetype: num,
    q_limit_level: num,
    q_limit_power: num,
    /** 0 for a fight against monsters */
    q_is_pvp: num,
    /** The zone's name in `CopyTypeName`. */
    q_clientFlag: txt,
    q_desc_id: num,
    q_fightmap: num,
    /** Seconds, negative for never. */
    q_auto_relive_time: num,
    q_enter_num: num,
    /** "price;price" */
    q_buycost: txt,
    q_bgUI: txt,
    /** Zones with a higher place come first in the list of daily copies. */
    q_order: num,
  },
  expected,
);

/** A difficulty of a daily copy. */
const difficulty = {
  q_id: num,
  q_difficulty: num,
  q_limit_power: num,
  q_des: txt,
  /** The drop shown as reward. */
  q_win_id: num,
  /** "group,level,factor" */
  q_mon_info: txt,
  q_mon_pos: num,
  /** Seconds. */
  q_limit_time: num,
  q_max_wave: num,
};
export const q_evolution_sglzone = table('q_evolution_sglzone', difficulty, expected);
export const q_wing_sglzone = table('q_wing_sglzone', difficulty, expected);
export const q_gold_sglzone = table('q_gold_sglzone', difficulty, expected);
export const q_exp_sglzone = table('q_exp_sglzone', difficulty, expected);
export const q_arm_sglzone = table('q_arm_sglzone', difficulty, expected);

export const q_guild_zone = table(
  'q_guild_zone',
  {
    q_id: num,
    q_name: loc,
    /** "group,level,factor" */
    q_boss: txt,
    q_mon_pos: num,
    q_limit_time: num,
    q_buff_icon: txt,
    q_scale: num,
    q_offsetY: num,
    q_angleY: num,
  },
  expected,
);

export const q_guild_buff = table(
  'q_guild_buff',
  {
    q_id: num,
    /** The guild zone. */
    q_type: num,
    q_boss_hurted: num,
    /** "buff,buff" */
    q_buff: txt,
  },
  expected,
);

export const q_guild_boss_reward = table(
  'q_guild_boss_reward',
  {
    q_id: num,
    /** The guild zone. */
    q_type: num,
    q_boss_hurted: num,
    q_rank: num,
    /** 999999 for an open end */
    q_rank_end: num,
    q_rank_reward: num,
    q_reward_icon: txt,
    q_box: num,
  },
  expected,
);

export const q_story_sglzone = table(
  'q_story_sglzone',
  {
    q_id: num,
    /** "group,level,factor" */
    q_mon_info: txt,
    q_mon_pos: num,
    /** 0 or less for the map of the idle hook */
    q_map: num,
    q_limit_time: num,
    /** "slot,anger;slot,anger", slots from 0 */
    q_rage: txt,
    q_show_lv: num,
    q_show_godfire: num,
  },
  expected,
);

/** Troops with rules of their own. */
export const q_special_troop = table(
  'q_special_troop',
  {
    q_id: num,
    q_name: txt,
    q_god_min_lv: num,
    q_god_max_lv: num,
    q_god_min_cnt: num,
    q_god_max_cnt: num,
    /** "element,element", or "" or "0" for all */
    q_god_element: txt,
    q_fight_tip: num,
  },
  expected,
);

export const q_capability_gold = table('q_capability_gold', { q_id: num }, expected);

export type StorySglzone = Row<typeof q_story_sglzone>;
