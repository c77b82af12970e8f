import { gearTable, godTable } from './gods/reportedTables';
import { loc, num, numbered, type Row, table, txt } from './table';

// What icons show of gods' skins, gear and pieces. The managers of these things read the same tables.

/** Pieces of a god, by their item. */
export const q_god_debris = godTable('q_god_debris', {
  q_id: num,
  /** The god's element, 1 to 5. */
  q_troopId: num,
  q_quality: num,
  q_needDebrisNum: num,
  /** The god that they make, and its stars; 0 or less for one that is drawn by lot. */
  q_godId: num,
  q_godstar: num,
  /** "god,weight;god,weight" of the lot */
  q_proPreview: txt,
});

export const q_skin = table('q_skin', {
  q_id: num,
  /** The model of the god that it belongs to. */
  q_godId: num,
  q_name: loc,
  q_icon: txt,
  q_quality: num,
  /** Its place among the god's skins, and among the newest ones. */
  q_order: num,
  q_order_row: num,
  q_attrs: txt,
  /** 0 for a skin without a skill */
  q_skinSkill: num,
  q_skinSkill_desc: num,
  q_modelOut: txt,
  q_modelHigh: txt,
  /** "effect,effect" */
  q_effect1_Out: txt,
  q_effect1_scene: txt,
  q_showEff: txt,
  /** Which variants of its skills' effects it shows, 0 for none. */
  q_skillEffect: num,
});
export type Skin = Row<typeof q_skin>;

/** The arms that gods wear, by their item. */
export const q_godemblem = table('q_godemblem', {
  q_Id: num,
  /** 1 to 4 */
  q_type: num,
  q_level: num,
  q_levelDesc: txt,
  q_score: num,
  q_attrC: txt,
  q_troopId: num,
  q_skilldesc1: txt,
  q_skilldesc2: txt,
  q_skilldesc3: txt,
  /** The one skill of its kind that an arm of type 4 brings. */
  q_onlyskill: num,
  /** For an enchanted arm the arm that it was before, else 0. */
  q_related_emblem: num,
  q_enchant_lv: num,
  q_enchant_cost: txt,
  /** What a god needs to wear it: divine fire, and stars. */
  q_god_fire_lv: num,
  q_god_quality: num,
  q_dec: txt,
  q_display: num,
});
export type Arm = Row<typeof q_godemblem>;

export const q_magic_weapon = gearTable('q_magic_weapon', {
  q_id: num,
  q_nextId: num,
  q_name: loc,
  q_quality: num,
  q_star: num,
  /** The divine fire that a god needs to reach this weapon. */
  q_godfire_lv: num,
  /** "item,count;item,count": the prices of new affixes, and of the next level */
  q_change_cost: txt,
  q_upgrade_cost: txt,
  /** "item,count": what keeping the affixes adds to that, and the price of a reset */
  q_lock_cost: txt,
  q_reset_cost: txt,
  /** "item,count;item,count": what a reset gives back; empty where there is none */
  q_reset_material: txt,
});

export const q_secret_weapon_lv = gearTable('q_secret_weapon_lv', {
  q_id: num,
  q_quality: num,
  q_affix: txt,
  /** "item,count;item,count": the price of the next level, that of a reset, and what a reset gives back */
  q_upgrade_cost: txt,
  q_reset_cost: txt,
  q_reset_material: txt,
});

/** Secret weapons, by the number that their god's row carries. `q_name` and `q_desc` are numbers of texts. */
export const q_secret_weapon_skill = gearTable('q_secret_weapon_skill', {
  q_id: num,
  q_name: num,
  q_desc: num,
  q_icon: txt,
  /** The number of a text for each step of the skill. */
  q_skill_desc: numbered(num),
});

export const q_dragon_main = table('q_dragon_main', {
  q_id: num,
  q_name: loc,
  q_sub_name: loc,
  q_quality: num,
  /** "item,count;item,count": what unlocks it */
  q_compose: txt,
  /** The main skill. */
  q_active_skills: num,
  /** "skill,skill" */
  q_passive_skills: txt,
});

export const q_dragon_skill = table('q_dragon_skill', {
  q_id: num,
  /** 1 main skill, 0 passive */
  q_type: num,
  /** The skill in fights. */
  q_skill_id: num,
  q_skill_icon: txt,
  /** The level of the main skill that opens it. */
  q_open_lv: num,
  q_skill_desc: txt,
  /** "type,type" of the description's values: 1 number, 2 hundredths of a per cent */
  q_skill_param_type: txt,
});
