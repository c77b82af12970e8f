import { godTable } from './gods/reportedTables';
import { loc, num, type Row, txt } from './table';

/** God models. Attribute lists are "attribute,value;attribute,value". */
export const q_god = godTable('q_god', {
  q_id: num,
  q_name: loc,
  q_title: txt,
  q_icon: txt,
  /** 1 man, 2 woman */
  q_sex: num,
  q_job: num,
  /** The element, 1 to 5. */
  q_troopId: num,
  q_initStar: num,
  q_star_max: num,
  q_initQuality: num,
  q_rare: num,
  /** "skill,..;skill,..": the first number of entry n is the skill at position n */
  q_skillId: txt,
  /** "star,god;star,god": the model that a rise from that star asks for by name; star 0 stands for every star */
  q_specified_god: txt,
  q_attrs: txt,
  /** Factors of 10000; rates are added instead. */
  q_attr_factor: txt,
  q_godAttrId: txt,
  q_startAnger: num,
  q_maxAnger: num,
  q_angerSpeed: num,
  /** The anger of a blow dealt and of one taken. A god has them in his abilities; monsters read them here. */
  q_attAnger: num,
  q_hitAnger: num,
  /** Per cent. */
  q_attAnger_target: num,
  /** 1 for gods that may take divine fire */
  q_is_godfire: num,
  q_fire_fb: num,
  q_secret_weapon: num,
  q_channel: txt,
  q_definition: txt,
  q_strategy_des: num,
  /** 1 for gods that no card list shows */
  q_lock: num,
  q_display: num,
  q_isFairy: num,
  q_isLimited: num,
  q_isFallback: num,
  q_isRdebris: num,
  q_modelOut: txt,
  q_body_r: num,
  q_ui_model_offset: num,
  q_showPose: num,
  q_showEff: txt,
  /** "sound|language,sound|language,sound" */
  q_showVoice: txt,
  // places in lists
  q_t1: num,
  q_newOrder: num,
  q_tierOrder: num,
});
export type God = Row<typeof q_god>;

export const q_god_lv = godTable('q_god_lv', {
  q_id: num,
  q_attrs: txt,
  q_attrs_factor1: txt,
  /** "item,count;item,count": gold and crystal for the next level; the second under divine fire, unless it is empty */
  q_cost: txt,
  q_godfire_cost: txt,
  /** The level of the pantheon that the next level needs. */
  q_pantheon_lv: num,
  /** "item,count;item,count": what all levels up to this one give back */
  q_refine: txt,
  /** "item,count" */
  q_reset_cost: txt,
  /** "divine fire,K;divine fire,K" */
  q_defend_param: txt,
});

export const q_god_star = godTable('q_god_star', {
  q_id: num,
  q_maxLv: num,
  q_breakcnt: num,
  q_attrs_factor: txt,
  q_quality_name: loc,
  q_random_icon: txt,
  q_needlv: num,
  q_needworldlv: num,
  /** "level,level" by skill position, 0 for one that isn't open yet */
  q_skill_lv: txt,
  /** The gods that the next star uses up: "type,star,count;..." (see `CostType`) */
  q_cost_gods: txt,
  /** "item,count": the price of the next star, and an item that stands among its materials */
  q_cost: txt,
  q_cost2: txt,
  /** "item,count;item,count" */
  q_refine: txt,
  q_returnCost: txt,
  q_returnItem: txt,
  q_returnItem1: num,
  /** "god,star,count;..." by element */
  q_returnItem21: txt,
  q_returnItem22: txt,
  q_returnItem23: txt,
  q_returnItem24: txt,
  q_returnItem25: txt,
  q_transferCost1: num,
  /** "item,count" */
  q_transferCost2: txt,
});

export const q_god_break = godTable('q_god_break', {
  q_id: num,
  q_attrs: txt,
  /** The level at which the next breach is due. */
  q_maxLv: num,
  /** "gold,count;item,count": the price of the next breach */
  q_cost: txt,
  /** "item,count;item,count": what all breaches up to this one give back */
  q_refine: txt,
  /** "position" or "position,position", positions from 1 */
  q_skillunlock: txt,
});

/** What divine fire adds, by its level. */
export const q_god_fire = godTable('q_god_fire', {
  q_id: num,
  q_godfire_attrs: txt,
  /** "item,count;item,count" */
  q_godfire_cost: txt,
  q_godfire_defence: num,
});

/** How stars count under divine fire. */
export const q_god_fire_star = godTable('q_god_fire_star', {
  q_id: num,
  /** The level of divine fire. */
  q_godfire_lv: num,
  q_star: num,
  q_attrs_factor1: txt,
});

export function godFireStar(fireLv: number, star: number) {
  return q_god_fire_star.values().find(row => row.q_godfire_lv === fireLv && row.q_star === star);
}

/** The "element" of a filter that lets all heroes through. */
export const ALL_ELEMENTS = 0;
