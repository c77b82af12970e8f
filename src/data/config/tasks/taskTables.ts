import { GetNumArray, split } from '../../../framework/utils/text';
import { type Id, loc, num, type Row, table, txt } from '../table';

/** The kinds of goals: the key of the text, the place among others, and where "go" leads. */
export const q_tasktype = table('q_tasktype', { q_id: num, q_descrption: num, q_sort: num, q_link: txt });

export const q_daily_task = table('q_daily_task', {
  q_id: num,
  /** How often it must be done. */
  q_task_param: num,
  q_task_sort: num,
  q_need_minLv: num,
  q_activeValue: num,
  q_task_name: loc,
  q_task_desc: num,
  /** Where "go" leads. */
  q_uitype: num,
  /** "item,count;item,count" */
  q_reward: txt,
});
export type DailyTask = Row<typeof q_daily_task>;

export const q_weekly_task = table('q_weekly_task', {
  q_id: num,
  /** 999 hides it. */
  q_limteLv: num,
  q_sort: num,
  q_taskDesc: num,
  /** Its kind of goal, and how far that must come. */
  q_tasktype: num,
  q_fianlValue: num,
  q_activeValue: num,
  q_reward: txt,
});
export type WeeklyTask = Row<typeof q_weekly_task>;

/** A box for the points of a day or a week. */
const pointBox = {
  q_id: num,
  q_activeValue: num,
  /** "item,count;item,count" */
  q_rewards: txt,
  /** "type;key|type;key": what running activities add. */
  q_activity_rewards: txt,
};
export const q_weekly_reward = table('q_weekly_reward', pointBox);
export const q_daily_reward = table('q_daily_reward', pointBox);
export type PointBox = Row<typeof q_daily_reward>;

/** The tasks of a chapter, and what the main page shows of their reward. */
export const q_chaptertarget = table('q_chaptertarget', {
  q_id: num,
  q_questid: txt,
  q_title: loc,
  q_title_pic: txt,
  /** "id,kind": an item (0) or a god (1) */
  q_entrance_pic: txt,
  q_reward: txt,
});
export type ChapterTarget = Row<typeof q_chaptertarget>;

export const q_chaptertask = table('q_chaptertask', {
  id: num,
  q_activetype: num,
  q_value: txt,
  /** "item,count;item,count,job" */
  q_reward: txt,
  /** "god,god" */
  q_reward_god: txt,
  q_chapter: num,
});
export type ChapterTask = Row<typeof q_chaptertask>;

export class TaskProtoManager {
  static readonly Instance = new TaskProtoManager();

  get q_daily_reward_keys(): number[] {
    return pointsOf(q_daily_reward.values());
  }
  get_q_daily_reward_Proto(points: number): PointBox | undefined {
    return q_daily_reward.values().findLast(box => box.q_activeValue === points);
  }

  get q_weekly_reward_keys(): number[] {
    return pointsOf(q_weekly_reward.values());
  }
  get_q_weekly_reward_Proto(points: number): PointBox | undefined {
    return q_weekly_reward.values().findLast(box => box.q_activeValue === points);
  }

  /** In the chapter's order. */
  get_q_chaptertasks(chapterId: Id): ChapterTask[] {
    return GetNumArray(q_chaptertarget.find(chapterId)?.q_questid).flatMap(
      id => q_chaptertask.find(id) ?? [],
    );
  }

  /** The types of the activities that add to a box. */
  get activityTypesArray(): string[] {
    const boxes = [...q_weekly_reward.values(), ...q_daily_reward.values()];
    const specs = boxes.flatMap(box => split(box.q_activity_rewards, '|')).filter(Boolean);
    return [...new Set(specs.map(spec => spec.split(';')[0]))];
  }
}

const pointsOf = (boxes: readonly PointBox[]) => boxes.map(box => box.q_activeValue).sort((a, b) => a - b);
