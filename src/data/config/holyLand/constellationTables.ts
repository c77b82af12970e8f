import { loc, num, numbered, type Row, table, txt } from '../table';

// Prices are "item,count". Numbered columns have one cell for each constellation.

export const q_sign_main = table('q_sign_main', {
  q_id: num,
  /** The stage from which a constellation has its skill. */
  q_openskill: num,
});

export const q_sign_type = table('q_sign_type', {
  q_id: num,
  q_name: loc,
  q_sign_icon: txt,
  q_unlock: txt,
  /** What its levels are paid with. */
  q_item_id: num,
  q_skill_name: loc,
  q_skill_icon: txt,
  q_skill_desc: loc,
});
export type Sign = Row<typeof q_sign_type>;

export const q_sign_lv = table('q_sign_lv', {
  q_id: num,
  /** How many of the constellation's item lead to the next level, and how many a reset gives back. */
  q_upgrade: num,
  q_reset: num,
  /** "attribute,value;attribute,value" */
  q_attrs: numbered(txt),
});

/** The stages of constellations. */
export const q_sign_break = table('q_sign_break', {
  q_id: num,
  q_maxLv: num,
  /** The price of the next stage. */
  q_costcnt: txt,
  /** What a reset gives back, and what it costs. */
  q_reset: txt,
  q_reset_consume: txt,
  /** The values of the skill in hundredths of a per cent, "value|value". */
  q_skill_attr: numbered(txt),
});

/** Empty for a constellation or a stage that doesn't exist. */
export const getSkillParams = (sign: number, stage: number): string =>
  q_sign_break.find(stage)?.[`q_skill_attr${sign}`] ?? '';
