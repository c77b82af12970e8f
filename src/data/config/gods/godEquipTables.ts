import { num, numbered, type Row, txt } from '../table';
import { gearTable } from './reportedTables';

// Attribute lists are "attribute,value;attribute,value", prices "item,count;item,count".

/** Functions of the game, by which gods' gear opens. */
export const STRENGTHENING = 1606;
export const ARTIFACTS = 1607;

/** God equipment, by item. */
export const q_godequip = gearTable('q_godequip', {
  q_Id: num,
  /** The pieces below and above it in its chain of composition, 0 for none. */
  q_previous: num,
  q_nextId: num,
  /** "job|attributes" for job equipment, else empty */
  q_jobAttr: txt,
  q_quality: num,
  q_star: num,
  /** How good it is, to compare pieces of a part. */
  q_grade: num,
  q_attr: txt,
  q_suitId: num,
  q_desc_id: num,
  /** The pieces of itself and the gold that make one of the next. */
  q_alloy_costSelf: num,
  q_alloy_costGold: num,
  /** For job equipment: the chance, of 10000, that composing it succeeds. */
  q_alloy_rate: num,
  /** The divine fire that a god needs to wear it. */
  q_godfire_lv: num,
});
export type GodEquip = Row<typeof q_godequip>;

export const q_godequip_suit = gearTable('q_godequip_suit', {
  q_suitId: num,
  q_suitName: txt,
  /** For 2, 3 and 4 pieces. */
  q_suitAttr2: txt,
  q_suitAttr3: txt,
  q_suitAttr4: txt,
});

/** 1 to 4 equipment, 5 the artifact, 6 the magic weapon, 7 the secret weapon. */
export const q_godequip_part = gearTable('q_godequip_part', { q_id: num, q_name: txt });
export const q_godequip_desc = gearTable('q_godequip_desc', { q_id: num, q_describe: txt });

/** Artifacts, by item: each level is an item of its own. */
export const q_godartifact = gearTable('q_godartifact', {
  q_Id: num,
  q_nextId: num,
  /** The experience that the next level takes, and what it gives when another artifact eats it. */
  q_upExp: num,
  q_toExp: num,
  q_count: num,
  q_attr: txt,
  /** "element|attributes", or empty */
  q_troopAttr: txt,
  /** The row of its description. */
  q_describe: num,
  q_godfire_lv: num,
});
export type Artifact = Row<typeof q_godartifact>;

export const q_godartifact_desc = gearTable('q_godartifact_desc', { q_id: num, q_describe: txt });
export const q_godartifact_debris = gearTable('q_godartifact_debris', {
  q_id: num,
  q_needDebrisNum: num,
  /** What the pieces make; 0 for an artifact that is drawn by lot. */
  q_artifactId: num,
});

/** The affixes of magic weapons. */
export const q_affix = gearTable('q_affix', {
  q_id: num,
  q_nextId: num,
  /** 1: coming from the level below, the rolled values stay and `q_levelUp_affix` is added */
  q_random_attr: num,
  q_levelUp_affix: txt,
  q_affix_range: txt,
  /** 1 for a prized one: the player is asked before it is saved over */
  q_is_confirm: num,
});

/** Levels of strengthening, from 1. */
export const q_equip_streng = gearTable('q_equip_streng', {
  q_id: num,
  /** The price of reaching it, and what the god needs for that. */
  q_cost: txt,
  q_god_star: num,
  q_godfire_lv: num,
  /** What it gives each part. */
  q_attr: numbered(txt),
  /** What a reset gives back for all levels up to this one. */
  q_reset_material: txt,
});
export type StrengthLevel = Row<typeof q_equip_streng>;

/** Levels of resonance, from 1. */
export const q_streng_resonate = gearTable('q_streng_resonate', {
  q_id: num,
  q_attr: txt,
  /** The strengthening that every part needs for it. */
  q_lv1: num,
});

/** Row 1 holds the settings of secret weapons. */
export const q_secret_weapon_cfg = gearTable('q_secret_weapon_cfg', {
  q_id: num,
  /** What a god needs to activate one. */
  q_godfire_lv: num,
  q_god_star: num,
  /** "step,level;step,level": the steps of the skill, and the weapon's level for each */
  q_skill_steps: txt,
});
