import { num, numbered, type Row, table, txt } from '../table';

/** The settings in `q_battleroyale_main`. */
export const Setting = {
  weekdays: 1,
  timeOfDay: 2,
  /** Seconds between two tolls of the storm. */
  stormPeriod: 5,
  bigGridSize: 101,
  mapSize: 102,
  outPrompt: 310,
  openingTexts: 319,
  guidedSeasons: 501,
  fightTime: 502,
  maxMineLv: 503,
} as const;

/** The settings that hold the rectangles of the areas, and the areas' ids. Area 1 is the outermost. */
export const areaOfSetting: ReadonlyMap<number, number> = new Map([
  [201, 1],
  [202, 2],
  [203, 3],
  [204, 4],
]);

export const q_battleroyale_main = table('q_battleroyale_main', { q_id: num, q_value: txt });

export const q_battleroyale_stage = table('q_battleroyale_stage', {
  q_id: num,
  q_main_stage: num,
  /** How many seconds the stage lasts. */
  q_startTime: num,
  q_log: num,
  /** "condition,prompt": 0 for everybody, 1 for those whose castle stands. */
  q_tips: txt,
  q_description: txt,
});
export type StageRow = Row<typeof q_battleroyale_stage>;

/** A row of big cells: the layout of each. */
export const q_battleroyale_map = table('q_battleroyale_map', { q_id: num, q_grid: numbered(num) });
/** By 1000 × layout + row of tiles: what stands on each tile. */
export const q_battleroyale_grid = table('q_battleroyale_grid', { q_id: num, q_block: numbered(num) });

/** Each "model,level,power;model,level,power". */
const troops = { q_troops1: txt, q_troops2: txt, q_troops3: txt };

export const q_battleroyale_mine = table('q_battleroyale_mine', {
  q_id: num,
  q_lv: num,
  q_collect: num,
  ...troops,
  q_mine_icon: txt,
  q_info_yoffset: num,
});

export const q_battleroyale_reflash_enemies = table('q_battleroyale_reflash_enemies', { q_id: num });

/** Rogues guard the buff of their own id. */
export const q_battleroyale_buff_enemies = table('q_battleroyale_buff_enemies', {
  q_id: num,
  ...troops,
  q_enemies_building: txt,
  q_enemies_icon: txt,
  q_icon_yoffset: num,
});

export const q_battleroyale_buffs = table('q_battleroyale_buffs', {
  q_id: num,
  /** "kind,scope": kind 1 stacks; scope 0 is the player, 1 his guild. */
  q_addType: txt,
  /** "step,cap" */
  q_param: txt,
  q_buffType: num,
  q_icon: txt,
  q_describe: num,
  q_value_describe: num,
  q_collect: num,
});
export type BuffRow = Row<typeof q_battleroyale_buffs>;

export const q_battleroyale_log = table('q_battleroyale_log', { q_id: num });
export const q_battleroyale_tips = table('q_battleroyale_tips', { q_id: num });
export const q_battleroyale_mail = table('q_battleroyale_mail', { q_id: num });

/** `q_rank` is "first,last". */
const rankAward = { q_id: num, q_rank: txt, q_awards: txt };
export const q_battleroyal_single_rank_award = table('q_battleroyal_single_rank_award', rankAward);
export const q_battleroyal_lengio_rank_award = table('q_battleroyal_lengio_rank_award', rankAward);
export type RankAward = Row<typeof q_battleroyal_single_rank_award>;

/** By the area that a castle leaves. */
export const q_battleroyal_transfer = table('q_battleroyal_transfer', {
  q_id: num,
  q_need_resources: num,
  q_progress_bar: num,
  /** "area;area" */
  q_optional_area: txt,
});

export const q_battleroyal_flowsheet = table('q_battleroyal_flowsheet', {
  q_id: num,
  q_flowsheet_img: txt,
  q_flowsheet_desc: num,
});

export const q_battleroyal_condition = table('q_battleroyal_condition', { q_id: num });
export const q_battleroyal_designation = table('q_battleroyal_designation', { q_id: num });

export const q_battleroyal_warning = table('q_battleroyal_warning', {
  q_id: num,
  q_deduct_res: num,
  q_desc: num,
  /** "moment,lead" in seconds: when the storm comes, and how long before that it is announced. */
  q_time_difference: txt,
  q_player_area: txt,
});

export const q_battleroyal_adornlist = table('q_battleroyal_adornlist', {
  q_id: num,
  q_adorn_size: txt,
  q_adorn_icon: txt,
  q_adorn_layer: num,
});

export const q_battleroyal_blockadorn = table('q_battleroyal_blockadorn', {
  q_id: num,
  q_block_id: num,
  q_adorn_id: num,
  q_adorn_position: txt,
  q_adorn_scale: num,
  q_adorn_alpha: num,
});

export const q_battleroyal_mapblock = table('q_battleroyal_mapblock', {
  q_block_id: num,
  q_block_position: txt,
  q_block_size: txt,
});

export const q_battleroyal_bot = table('q_battleroyal_bot', { q_id: num });

export const q_battleroyal_guide = table('q_battleroyal_guide', {
  q_id: num,
  q_groupId: num,
  /** Of a group's first step. */
  q_trigEventId: num,
  /** `TASK_LESSON`, or 0 for one that starts by itself. */
  q_type: num,
  q_clickEventId: num,
  q_layer: num,
  q_isUntouchable: num,
  q_guideUIType: num,
  q_guideXY: txt,
  q_fitXY: txt,
  q_clipShapeSize: txt,
  q_flip: num,
  q_rotation: num,
  q_descXY: txt,
  q_descId: num,
});
export type GuideRow = Row<typeof q_battleroyal_guide>;
export const TASK_LESSON = 1;

export const q_battleroyal_task = table('q_battleroyal_task', {
  q_id: num,
  q_type: num,
  q_num: num,
  q_awards: txt,
  /** The group of its lesson. */
  q_guide: num,
});
export type TaskRow = Row<typeof q_battleroyal_task>;

/** The `q_type` of a task: which of the castle's statistics it counts. */
export const TaskGoal = { mined: 2051, kills: 2052, plundered: 2053 } as const;
