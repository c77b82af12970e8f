import { num, type Row, table, txt } from './table';

/** The steps of the tutorial. Each names the one that follows it; the player's progress is kept by groups of steps. */
export const q_guide = table('q_guide', {
  q_guideId: num,
  q_groupId: num,
  /** 0 ends the run. */
  q_nextId: num,
  /** 0 for the steps that every new player goes through. */
  q_isMustGuide: num,
  /** 0 a talk, 1 a tip, 2 a place to press, 3 both. */
  q_guideType: num,
  /** The first line of a talk. */
  q_talkId: num,

  // when it begins, and what moves it on: see `TriggerType`
  q_triggerType: num,
  q_triggerOperate: num,
  /** Conditions as "type,argument,...;type,argument,...". */
  q_trigCond: txt,
  q_skipCond: txt,
  /** The step in place of this one: one for all conditions, or one for each. */
  q_skipId: txt,
  /** The player's level that starts it, 0 for none. */
  q_trigLv: num,
  /** From where the tutorial goes on after a lost connection; from the step itself without it. */
  q_linkReId: num,
  /** 1 for steps of a fight, which are not shown again after a lost connection. */
  q_isFight: num,

  // what happens with it
  /** "0,page", or "1,dialog" with up to two arguments. */
  q_openUI: txt,
  /** "1,dialog" lets that dialog open, though the tutorial holds its kind back. */
  q_onSpecificUI: txt,
  /** What is done before the step is shown and when it is left: "type,argument". */
  q_beforeBehavior: txt,
  q_afterBehavior: txt,
  q_audio: txt,
  q_isMark: num,
  /** Seconds after which the step goes on by itself. */
  q_countdown: txt,
  /** Which hero stands in which place of a list, so that the hand finds him: "choice,place". */
  q_godInPos: txt,
  q_warTeamGodInPos: txt,

  // where the hand points
  /** What is to be pressed, by names on the screen; see `findTarget`. The anchors below hold without it. */
  q_target: txt,
  q_xMatchYype: num,
  q_yMatchYype: num,
  /** "x,y" from the anchor; for a drag also where it begins and ends, and its two places. */
  q_clipPosition: txt,
  /** Width and height of the place that can be pressed. */
  q_clipShapeSize: txt,
  q_director: num,
  q_isTurn: num,
  /** How dark the rest of the screen is, 0 to 1. */
  q_mask: txt,
  q_arrowDelay: num,
  q_arrowAnim: num,
  /** Anchors, then the distance from them: "x,y;x,y". */
  q_prominentXY: txt,

  // who speaks, and what
  q_tipsPicture: txt,
  q_tipsDesc: txt,
  q_tipsOffset: txt,
});
export type GuideStep = Row<typeof q_guide>;

/** The lines that the tutorial and the campaign speak. */
export const q_guide_talk = table('q_guide_talk', {
  q_id: num,
  q_nextId: num,
  q_group_id: num,
  /** 0 on the left, 1 on the right. */
  q_talk_pos: num,
  /** 0 for the player himself. */
  q_is_hero: num,
  q_icon: txt,
  q_name: txt,
  q_desc: txt,
});

/** The lines that are spoken in adventures. Their texts stand in `q_advstory_desc`. */
export const q_advstory = table('q_advstory', {
  q_id: num,
  q_nextId: num,
  q_group: num,
  q_talk_pos: num,
  q_is_hero: num,
  q_iconid: txt,
  q_textID: num,
});
