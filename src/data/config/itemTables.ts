import { loc, num, type Row, table, txt } from './table';

/** What an item is, as its `q_type` says. */
export const ItemType = {
  equipment: 1,
  /** Adds to what the idle fight brings, for some time. */
  idleIncome: 7,
  gem: 10,
  godPiece: 15,
  godEquipment: 17,
  artifactPiece: 18,
  rewardChoice: 20,
  randomGift: 21,
  arm: 22,
  skinPiece: 23,
  dragon: 24,
  /** Its prizes are drawn one by one. A player has one open at most. */
  turntable: 25,
  godChoice: 26,
} as const;
/** Items of which the player makes something when he has enough of them. */
export const pieceTypes: readonly number[] = [ItemType.godPiece, ItemType.artifactPiece, ItemType.skinPiece];
/** The part of god equipment, its `q_kind`, that is ordered by quality, and sold apart. */
export const ARTIFACT = 5;

/** Row -99 stands for an item that the table lacks. */
export const q_item = table('q_item', {
  q_id: num,
  q_name: loc,
  /** See `ItemType`. */
  q_type: num,
  /** The part of equipment. */
  q_kind: num,
  /** 0 for every class */
  q_job: num,
  q_sex: num,
  q_quality: num,
  q_star: num,
  /** "kind,kind" */
  q_gem_kind: txt,
  q_icon_id: txt,
  /** "way,way": where the item comes from */
  q_dropid: txt,
  q_sell_price: num,
  q_manualsell: num,
  q_gift: num,
  /** Seconds that the item lasts. */
  q_get_term: num,
  q_descid: num,
  q_use_descid: num,
  q_useButton: num,
  /** A function to open, or "rolerename", "guildrename", "usehorn", "godequip". */
  q_useways: txt,
  /** "attribute,attribute" */
  q_relation_pro: txt,
  /** The values of those, each in the column that its attribute names as `q_property_goodskey`. */
  q_attack: num,
  q_maxhp: num,
  q_defense: num,
  /** "id,flag;id,flag" for type 7; the frame of a portrait */
  q_property: txt,
});
export type Item = Row<typeof q_item>;

export const q_gift = table('q_gift', {
  q_id: num,
  /** "item,count" */
  q_gift_data: txt,
});

export const q_drop_item = table('q_drop_item', {
  q_id: num,
  /** "item,count;item,count" */
  q_reward: txt,
  q_select_num: num,
});

export const q_random_item = table('q_random_item', {
  q_id: num,
  /** "weight,item,count;weight,item,count" */
  q_reward: txt,
});

export const q_turntable_box_item = table('q_turntable_box_item', { q_id: num, q_bg: txt });

export const q_god_item = table('q_god_item', {
  q_id: num,
  /** "god,god" */
  q_reward: txt,
  q_select_num: num,
  q_init_star: num,
  q_init_godfire: num,
});
