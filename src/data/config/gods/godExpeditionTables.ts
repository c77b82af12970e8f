import { num, table, txt } from '../table';

/** What the gods of a mission must have. */
export const q_godexped_cond = table('q_godexped_cond', {
  q_id: num,
  /** The difficulty, 1 to 6. */
  q_quality: num,
  /** One of them must have so many stars. */
  q_star: num,
  /** "element;element": each must be among them */
  q_need_element: txt,
});

/** By quality. */
export const q_godexped_cost = table('q_godexped_cost', {
  q_id: num,
  /** "item,count" */
  q_cost: txt,
  /** Seconds. */
  q_time: num,
});

export const q_godexped_reward = table('q_godexped_reward', {
  q_id: num,
  q_name: txt,
  /** "item,count;item,count" */
  q_reward: txt,
});

/** It has one row. */
export const q_godexped_main = table('q_godexped_main', {
  q_id: num,
  /** Diamonds for each hour that has begun. */
  q_speedup: num,
  q_free_refresh: num,
  /** "item,count", and the diamonds of a player who lacks that */
  q_refresh_cost: txt,
  q_refresh_diamond: num,
  /** So many missions can be out, or wait to be collected, at a time. */
  q_max_tasks: num,
});

export const MissionState = { offered: 0, running: 1, done: 2 } as const;
/** The most gods that go on one mission. */
export const MISSION_GODS = 3;
/** The functions that lead to them: the building in the city, and the button in the campaign's header. */
export const EXPEDITION_BUTTONS = [604, 331];
