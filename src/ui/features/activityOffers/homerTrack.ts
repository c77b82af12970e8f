/*
 * Turns the missions and widget parameters of the level track into values ready to draw: states
 * with labels, rewards, levels, the share of the bar and the countdown. The functions keep no
 * state and work from their arguments. `levelsOf` builds on `rewardEntries`, and the targets it
 * finds are what `trackShare` is meant to take.
 */
import { RewardType } from '../../../data/nodes/activities/activityKinds';
import { bodySort } from '../../../data/nodes/activities/activityRecords';
import { paramsAt } from '../../../data/nodes/activities/widgetParams';
import { warpWords } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import { clamp } from '../../../platform/clamp';
import type { ActivityDetailInfo, ActivityMissionInfo } from '../../../protocol/activities';

// What the activity of the level track says.

/** By `missionType`. */
export const HomerMission = { unlock: 1, mainButton: 2, offer: 3, level: 4 } as const;

export interface Column {
  /** Type, id and count. */
  rewards: readonly number[][];
  state: number;
  ctrlIndex: number;
}

export interface Level {
  index: number;
  level: string;
  target: number;
  columns: readonly [Column, Column];
}

export const missionOf = (detail: ActivityDetailInfo, type: number): ActivityMissionInfo | undefined =>
  detail.missions.find(({ missionType }) => missionType === type);

/** The state is also the position of its label, "state_label". */
export function stateAndLabel(params: readonly string[] = []): { state: number; label: string } {
  // ['2', '1_Go', '2_Done'] gives state 2 and, from position 2, the label "Done". State 0, or a
  // state without an entry, gives an empty label.
  const state = Number(params[0] ?? 0);
  return { state, label: (state > 0 && params[state]?.replace(`${state}_`, '')) || '' };
}

export const rewardEntries = (params: readonly string[]): number[][] =>
  params.map(text => {
    // "1,5,20" becomes [1, 5, 20]. In ",5" the type is empty and the count absent, which gives
    // [RewardType.item, 5, 0].
    const [type, id, count] = text.split(',');
    return [type ? Number(type) : RewardType.item, Number(id) || 0, Number(count) || 0];
  });

export function levelsOf({ missions }: ActivityDetailInfo): Level[] {
  const shown = missions.filter(({ missionType, show }) => missionType === HomerMission.level && show);
  // `filter` has made a new array, so sorting in place leaves the missions of the detail in their
  // order.
  return shown.sort(bodySort).map(({ index, widgets }) => {
    // "A|300" gives the level "A" and the target 300; without a number after the bar the target is
    // 0.
    const [level = '', target] = paramsAt(widgets, 0)[0]?.split('|') ?? [];
    const column = (rewardsAt: number, ctrlIndex: number): Column => ({
      rewards: rewardEntries(paramsAt(widgets, rewardsAt)),
      state: Number(paramsAt(widgets, ctrlIndex)[0]),
      ctrlIndex,
    });
    // Widgets 1 and 3 hold the rewards, 2 and 4 the states. The position of the state is kept as
    // `ctrlIndex`, because a claim has to name it.
    return { index, level, target: Number(target) || 0, columns: [column(1, 2), column(3, 4)] };
  });
}

/** How far the points have come from the smallest target to the largest, 0 to 1. */
export function trackShare(points: number, targets: readonly number[]): number {
  // Targets 100, 200 and 500 with 300 points give 200 / 400 = 0.5. Without targets these are
  // Infinity and -Infinity, so the comparison below fails and the share is 0; the same check keeps
  // equal targets from dividing by zero.
  const [least, most] = [Math.min(...targets), Math.max(...targets)];
  return most > least ? clamp((points - least) / (most - least), 0, 1) : 0;
}

/** For the `ubb` of a field. */
export const countdownText = ([format = '', seconds = '0']: readonly string[]): string =>
  warpWords(format.replaceAll('&nbsp;', ' '), toDateTime(Number(seconds)));
