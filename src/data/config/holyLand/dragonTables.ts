import { loc, num, numbered, type Row, table, txt } from '../table';

// Prices are "item,count;item,count", attributes "attribute,value;attribute,value".

export { q_dragon_main, q_dragon_skill } from '../godLookTables';

/**
 * Rows 1 and 2: the stars from which a dragon's skills and its training are open. Row 3: what trainers add, in rising
 * steps of "stars,rarity,per cent;...".
 */
export const q_dragon_cfg = table('q_dragon_cfg', { q_id: num, q_param: txt });

export const q_dragon_feed = table('q_dragon_feed', { q_id: num, q_goods_id: num, q_exp: num });

/** Keyed by 1000 x dragon + level. */
export const q_dragon_level = table('q_dragon_level', {
  q_id: num,
  /** All the experience with which the level is complete. */
  q_exp: num,
  q_attrs: txt,
});

export const q_dragon_stars = table('q_dragon_stars', { q_id: num, q_minLv: num, q_maxLv: num });

/** Keyed by 100 x dragon + stars. A row with a model begins a period of growth. */
export const q_dragon_stars_up = table('q_dragon_stars_up', {
  q_id: num,
  q_dragon_id: num,
  q_stars: num,
  /** Of the next star. */
  q_cost: txt,
  /** What all its stars add to the level's attributes. */
  q_attrs: txt,
  q_name: loc,
  q_icon: txt,
  q_mod: txt,
  /** How it stands on its page: per cent, units of the scene, degrees. */
  q_scale: num,
  q_y: num,
  q_angle: num,
});
export type DragonPeriod = Row<typeof q_dragon_stars_up>;

/** Keyed by 100 x skill + level. `q_cost` leads to the next level. */
export const q_dragon_skill_up = table('q_dragon_skill_up', {
  q_id: num,
  q_skill: num,
  q_level: num,
  q_cost: txt,
});

/** Keyed by 100 x dragon + a skill's level. Columns are "skill|value,value": 1 the main skill, 2 to 5 the passives. */
export const q_dragon_skill_effect = table('q_dragon_skill_effect', {
  q_id: num,
  q_skill_des: numbered(txt),
});

/** The slots in which gods train dragons. */
export const q_dragon_train = table('q_dragon_train', {
  q_id: num,
  q_dragon: num,
  /** From 1. */
  q_pos: num,
  q_name: loc,
  q_attrs: txt,
  q_cost: txt,
});
export type DragonTrain = Row<typeof q_dragon_train>;
