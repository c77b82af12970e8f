import { loc, num, numbered, type Row, table, txt } from '../table';

// Prices are "item,count;item,count", attributes "attribute,value;attribute,value".

export const q_holyrelic = table('q_holyrelic', {
  q_id: num,
  q_name: loc,
  /** This and `q_skill_name` are rows of `q_holyrelic_desc`. */
  q_desc: num,
  q_img: txt,
  q_icon: txt,
  /** The effect that shows it, on its page and in fights. */
  q_mod: txt,
  q_main_ui_effect: txt,
  q_order: num,
  /** "1,chapter" of the adventure, or "kind,panel" */
  q_getway: txt,
  /** The key of a text. */
  q_getway_desc: txt,
  /** "halo,halo" */
  q_halo_id: txt,
  q_skill_tag: num,
  q_skill_icon: txt,
  q_skill_name: num,
  /** Milliseconds. */
  q_skill_cd: num,
});
export type Hallow = Row<typeof q_holyrelic>;

export const q_holyrelic_halo = table('q_holyrelic_halo', {
  q_id: num,
  q_halo_id: num,
  q_halo_level: num,
  q_halo_attrs: txt,
  q_halo_power: num,
  /** Of the next level; "" at the top. */
  q_cost: txt,
});

export const q_holyrelic_haloinfo = table('q_holyrelic_haloinfo', {
  q_id: num,
  q_halo_name: loc,
  q_halo_icon: txt,
  /** A row of `q_holyrelic_halo_desc`. */
  q_halo_desc: num,
  q_next_id: num,
});

/** `q_cost` leads to the next level, and is "" at the top. */
export const q_holyrelic_level = table('q_holyrelic_level', { q_id: num, q_cost: txt, q_power: num });

/** By stage. */
export const q_holyrelic_break = table('q_holyrelic_break', {
  q_id: num,
  q_maxLv: num,
  /** Of the next stage. */
  q_cost: txt,
  q_power: num,
  /** The part of the skill and the place of the halo that come with this stage, from 1; 0 for none. */
  q_unlock_skill: num,
  q_unlock_halo: num,
});

export const q_holyrelic_skill = table('q_holyrelic_skill', {
  q_id: num,
  /** "text|value,value": four parts, and a fifth that says it in short */
  q_skill_des: numbered(txt),
  /** The row of `q_skills` that it fills, 0 for none. */
  q_skill_template_id: num,
  /** "value|value" */
  q_skill_p1: txt,
});
export type HallowSkill = Row<typeof q_holyrelic_skill>;

/** The key of `q_holyrelic_skill`. A hallow that the player lacks shows the skill of level 1. */
export const getSkillId = (tag: number, stage: number, level: number): number =>
  100_000 * tag + 1000 * stage + Math.max(level, 1);

/** Row 1 tells what one refine costs and gives. */
export const q_refine_cost = table('q_refine_cost', {
  q_id: num,
  q_cost_item: txt,
  q_atrrs: txt,
  q_power: num,
});

/** How often a hallow can be refined, by the level from which that holds. */
export const q_refine_level = table('q_refine_level', { q_id: num, q_lv_limit: num });

export const q_holyspirit = table('q_holyspirit', {
  q_id: num,
  q_pic: txt,
  /** What it takes: the hallow's level, the sum of its halos' levels, its refines. */
  q_skill_lv: num,
  q_halo_lv: num,
  q_refine_lv: num,
  /** What this level adds to those below. */
  q_atrrs: txt,
  /** Of all levels up to this one. */
  q_power: num,
});

export const q_holyrelic_cfg = table('q_holyrelic_cfg', { q_id: num, q_param: txt });
