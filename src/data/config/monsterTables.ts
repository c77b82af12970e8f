import { loc, num, table, txt } from './table';

/** Who stands in a group: "model,count;model,count". */
export const q_mgroup = table('q_mgroup', { q_id: num, q_monGroup: txt });

/** What is made of a level's attributes, of 10000. */
const ratios = {
  q_r_maxhp: num,
  q_r_attack: num,
  q_r_defence: num,
  q_r_hitRate: num,
  q_r_dodgeRate: num,
  q_r_critRate: num,
  q_r_antiCritRate: num,
  q_r_critdmgRate: num,
  q_r_dmgAddRate: num,
  q_r_dmgReduceRate: num,
  q_r_antiNegRate: num,
};

export const q_monster_model = table('q_monster_model', {
  q_id: num,
  q_name: loc,
  /** 3 for a boss */
  q_type: num,
  q_quality: num,
  q_ele: num,
  /** The god that the monster stands for, 0 for none. */
  q_addgod: num,
  q_featureid: txt,
  q_faceid: txt,
  q_body_r: num,
  /** Per cent. */
  q_scale: num,
  q_exp: num,
  ...ratios,
});

/** What monsters have by level. */
export const q_lvattr_base = table('q_lvattr_base', {
  q_id: num,
  q_maxhp: num,
  q_attack: num,
  q_defence: num,
  q_hitRate: num,
  q_dodgeRate: num,
  q_critRate: num,
  q_antiCritRate: num,
  q_critdmgRate: num,
  q_dmgAddRate: num,
  q_dmgReduceRate: num,
  q_antiNegRate: num,
  q_Star: num,
  q_defend_param: num,
  /** "level,level" by skill position */
  q_skilllv: txt,
});

/** How a zone changes its monsters. The shown ratios count for the fight power that players see. */
export const q_sglzone_mon_factor = table('q_sglzone_mon_factor', {
  q_id: num,
  ...ratios,
  q_r_maxhp_show: num,
  q_r_attack_show: num,
});

export const q_monster_pos_cfg = table('q_monster_pos_cfg', { q_id: num, q_pos_x: num, q_pos_y: num });

/** Waves of the idle hook, by stage. `q_mon_info` is "group,level,factor;..." by wave. */
export const q_hook_mon_build = table('q_hook_mon_build', { q_id: num, q_map: num, q_mon_info: txt });

/** Boss fights of the campaign, by stage. */
export const q_expedition_mon_build = table('q_expedition_mon_build', {
  q_id: num,
  q_troopNum: num,
  /** "group,level,factor;..." by round */
  q_mon_info: txt,
  q_level: num,
  /** "god,skill;god,skill", god 0 for every boss */
  q_skillid: txt,
  q_stopTime: txt,
  /** "minutes,minutes for VIPs" */
  q_levelTime: txt,
  q_show_lv: num,
  q_god_fire_lv: num,
});

export const q_stand_pos = table('q_stand_pos', { q_id: num, q_people_num: num });

/** The row of `q_mapbase` that stands for the main city. */
export const MAIN_CITY_MAP = 1001;

/** Battle maps. */
export const q_mapbase = table('q_mapbase', {
  q_id: num,
  modelId: txt,
  mapName: txt,
  /** "name" or "name,milliseconds" */
  music: txt,
  /** "x,z;x,z", the first where the player's troop enters */
  default: txt,
  magBlockData: txt,
});

/** What fighters say, by player level. */
export const q_guide_bubble = table('q_guide_bubble', {
  q_id: num,
  q_text: txt,
  q_showStart: num,
  q_showEnd: num,
});

export const q_model_effect_pos = table('q_model_effect_pos', {
  q_id: num,
  q_effect: txt,
  q_pos: txt,
  /** 1 for hidden until it is revealed */
  q_initType: num,
});

/** Effects of a god's own look: "effect,effect". */
export const q_god_default_skin = table('q_god_default_skin', {
  q_id: num,
  q_effect1_scene: txt,
  q_effect1_Out: txt,
});

/** What to load ahead: 1 a map, 2 a god. */
export const q_d3_preload = table('q_d3_preload', { q_id: num, q_res_type: num, q_res_id: num });

export const q_d3_wxcache_map = table('q_d3_wxcache_map', { q_id: num });
