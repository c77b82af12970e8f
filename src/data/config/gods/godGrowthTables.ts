import { num, type Row, txt } from '../table';
import { godTable } from './reportedTables';

/** Universal pieces, of which the player makes a god of his choice, by their item. */
export const q_god_rdebris = godTable('q_god_rdebris', {
  q_id: num,
  q_needDebrisNum: num,
  /** 1 any god that meets the conditions, 2 those of `q_compondGodIds` */
  q_compondType: num,
  /** 1: only models that the player has owned */
  q_isOwn: num,
  /** "god,god" */
  q_compondGodIds: txt,
  /** The conditions: "element,element" (empty for all), and the stars that the god begins with (0 for all). */
  q_troopIds: txt,
  q_godstar: num,
});
export type UniversalDebris = Row<typeof q_god_rdebris>;

/** What a troop gains by having so many gods of an element. */
export const q_god_troop_light = godTable('q_god_troop_light', {
  q_id: num,
  /** 1 water, fire or wood, 2 light and dark */
  q_type: num,
  q_group: num,
  /** "text,text" */
  q_desc: txt,
  q_icon: txt,
  /** "attribute,value;attribute,value", and the same for the game's own troops. */
  q_godAttr: txt,
  q_godAttr1: txt,
});

export const q_god_troop_light_icon = godTable('q_god_troop_light_icon', {
  q_id: num,
  q_normal: num,
  q_light_dark: num,
  q_icon: txt,
});

/** What it costs to exchange a god of so many stars for another. */
export const q_godexchange = godTable('q_godexchange', { q_id: num, q_cost: txt });

/** A few words about a god, by its model. */
export const q_godbrief_desc = godTable('q_godbrief_desc', { q_id: num, q_describe: txt });

/** Where gods of an element and of so many stars are found. */
export const q_god_channel = godTable('q_god_channel', {
  q_id: num,
  q_troopId: num,
  q_star: num,
  q_channel: txt,
});

export const q_god_rune = godTable('q_god_rune', {
  q_id: num,
  /** The awakening star that offers it. A star's first rune is its default. */
  q_star: num,
  /** The row of its texts, where the two that follow are empty. */
  q_textID: num,
  q_runeName: txt,
  q_runeDesc: txt,
});
export type Rune = Row<typeof q_god_rune>;

/** What it costs to hand the growth of a god down to another. */
export const q_god_high_transfer = godTable('q_god_high_transfer', {
  q_id: num,
  q_godfire_lv: num,
  q_star: num,
  /** "item,count" */
  q_cost: txt,
  q_cost_god_num: num,
});
