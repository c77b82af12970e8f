import { loc, num, type Row, table, txt } from '../table';
import { soulColumns } from './soulColumns';

/** The chapters of the adventure. */
export const q_advmain = table('q_advmain', {
  q_key: num,
  /** Its row of `q_advmain_desc`. */
  q_textID: num,
  /** Its title. */
  q_text1: loc,
  q_chapter_bg: txt,
  q_bigbox_num: num,
  q_smallbox_num: num,
  /** The stage of the campaign that must be passed. */
  q_needStageId: num,
  /** How much of the chapter before must be done, of 10000. */
  q_needRate: num,
  q_power: num,
});
export type AdvChapter = Row<typeof q_advmain>;

/** Row 1 holds for the whole adventure. */
export const q_advmajor = table('q_advmajor', {
  q_id: num,
  /** The level from which gods may go. */
  q_godLv: num,
  /** Seconds of a fight. */
  q_limit_time: num,
});

export const q_advscene = table('q_advscene', {
  /** 100 × chapter + scene */
  q_key: num,
  q_mapId: num,
  q_mapName: loc,
  /** "x,z" */
  q_born_pos: txt,
  /** "column,row" on the little map, from 1 on. */
  q_small_pos: txt,
  /** Of the scenes in one place the little map shows the highest. */
  q_priority: num,
  q_enter_story: num,
  /** "scene;x,z", where a key leads. */
  q_portalup: txt,
  q_portaldown: txt,
});
export type AdvSceneRow = Row<typeof q_advscene>;

/** The events: things as they stand in a scene. */
export const q_adventure = table('q_adventure', {
  /** 100 × the scene's key + a number */
  q_key: num,
  q_things: num,
  /** "x,z" */
  q_pos: txt,
  /** Of a door: "scene;x,z". */
  q_things_param: txt,
  /** The keys of the events that come first. */
  q_things_relation: txt,
  /** 1 hides it until those are done. */
  q_hide: num,
  /** "kind,story", see `StoryKind`. */
  q_story: txt,
});
export type AdvEvent = Row<typeof q_adventure>;

export const q_advthings = table('q_advthings', {
  q_id: num,
  /** A `ThingType`. */
  q_type: num,
  /** A troop's "group,level,factor", a box's drop, "hallow;drop", a totem's skill, or the extra info that counts an item. */
  q_param: txt,
  /** The god who leads a troop, or a totem's skill list. */
  q_param2: num,
  q_textID: num,
  /** "a1,a2;B": effects and models, and those for when its relation is finished. */
  q_res: txt,
  /** In percent. */
  q_scale: num,
  /** "r,g,b" */
  q_resColor: txt,
  q_icon: txt,
  q_itemicon: txt,
  q_bufficon: txt,
});
export type AdvThing = Row<typeof q_advthings>;

export const q_god_adventure = table('q_god_adventure', {
  ...soulColumns,
  /** 1 makes blessings stronger. */
  q_advSkills: num,
});

export const ThingType = {
  door: 1,
  gate: 2,
  smallBox: 3,
  bigBox: 4,
  troop: 5,
  guardian: 6,
  soul: 7,
  helper: 8,
  blessing: 9,
  afterglow: 10,
  item: 11,
  obstacle: 12,
  hallow: 13,
  devil: 14,
  passage: 15,
  bigTotem: 16,
  effect: 17,
  smallTotem: 18,
  totemPiece: 19,
  upKey: 21,
  downKey: 22,
  poison: 23,
} as const;

const among =
  (...types: number[]) =>
  (thing: AdvThing | undefined) =>
    !!thing && types.includes(thing.q_type);

export const isDoor = among(ThingType.door, ThingType.gate, ThingType.passage);
export const isBox = among(ThingType.smallBox, ThingType.bigBox, ThingType.hallow);
export const isTroop = among(ThingType.troop, ThingType.guardian);
export const isItem = among(ThingType.item, ThingType.upKey, ThingType.downKey, ThingType.poison);

/** When the story of an event is told. */
export const StoryKind = { after: 1, before: 2 } as const;
