import { loc, num, type Row, table, txt } from '../table';

/** `q_week` is "from,to", both included. */
const round = { q_id: num, q_version: num, q_week: txt } as const;
const month = { q_id: num, q_version: num, q_month: num } as const;
const task = {
  q_task_desp: loc,
  q_target_values: num,
  /** "item,count;item,count" */
  q_reward: txt,
  /** The function where it is done, 0 for none. */
  q_goto: num,
} as const;
const dayTask = { ...round, ...task, q_day: num, q_open_day: num } as const;
const typedTask = { ...dayTask, q_mission_type: num, q_task_type: num } as const;

export const q_inner_activity_cfg = table('q_inner_activity_cfg', { q_id: num, q_param: loc });

export const q_inneract_seven_target = table('q_inneract_seven_target', { ...typedTask, q_page: num });
export const q_inneract_seven_target_reach = table('q_inneract_seven_target_reach', {
  ...round,
  q_target_values: num,
  q_reward: txt,
  q_mission_type: num,
});

export const q_inneract_week_sprint_login = table('q_inneract_week_sprint_login', {
  ...round,
  q_open_day: num,
  q_task_desp: loc,
  q_reward: txt,
  /** What must be paid for it, 0 for nothing. */
  q_target_values: num,
});
export const q_inneract_week_sprint = table('q_inneract_week_sprint', dayTask);
export const q_inneract_week_sprint_draw = table('q_inneract_week_sprint_draw', {
  ...round,
  q_floor: num,
  q_reward: txt,
});

export const q_inneract_seven_bounty = table('q_inneract_seven_bounty', {
  ...round,
  ...task,
  q_open_day: num,
});
export const q_inneract_seven_bounty_reach = table('q_inneract_seven_bounty_reach', {
  ...round,
  q_day: num,
  q_reward: txt,
});

export const q_inneract_week_fervour = table('q_inneract_week_fervour', typedTask);
export const q_inneract_week_fervour_draw = table('q_inneract_week_fervour_draw', {
  ...round,
  /** Which draw of a cycle, from 1. */
  q_draw_cnt: num,
  q_reward: txt,
  q_mission_type: num,
});

export const q_inneract_week_gift_pack = table('q_inneract_week_gift_pack', {
  q_id: num,
  q_task_desp: loc,
  q_type: num,
  /** The next pack of the chain, 0 at its end. */
  q_next_id: num,
  q_recharge_id: num,
  q_recharge_type: num,
  q_reward: txt,
});
export const q_weekgift_link = table('q_weekgift_link', {
  /** A pack's `q_type`. */
  q_id: num,
  /** "item,item" */
  q_item_id: txt,
  /** Tenths of the full price. */
  q_discount: num,
});

export const q_month_act_cfg = table('q_month_act_cfg', { q_id: num, q_param: txt });
export const q_month_act_day = table('q_month_act_day', { ...month, ...task });
export const q_month_act_month = table('q_month_act_month', { ...month, ...task });
export const q_month_act_reach = table('q_month_act_reach', {
  ...month,
  /** The day from which it can be reached. */
  q_start: num,
  q_target_values: num,
  q_reward: txt,
});

export const q_inner_month_card_recharge = table('q_inner_month_card_recharge', {
  q_id: num,
  q_recharge_id: num,
  q_recharge_type: num,
});
export const q_inner_month_card_reward = table('q_inner_month_card_reward', {
  q_id: num,
  q_recharge_cnt: num,
  q_day: num,
  q_reward: txt,
});

/** What the task rows of all inner activities have. */
export type InnerTask = Pick<Row<typeof q_month_act_day>, 'q_id' | keyof typeof task>;
/** A task of the week target or the week passion. */
export type TypedInnerTask = Row<typeof q_inneract_week_fervour>;
