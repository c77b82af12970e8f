/*
 * Describes daily activities and the rewards for reaching an activity level. 188102 brings full
 * records with texts and reward lists; 188107 brings short ones that match them by `activityId` or
 * `rewardId`. 188101 and 188103 update the level or one activity's progress.
 */
import { claim, i8, i32, list, msg, rec, str } from './wire';

export class ItemCountPairDA extends rec({ itemId: i32, itemCount: i32 }) {}
export class ActiveLevelRewardBean extends rec({
  rewardId: i32,
  activeLevelRequired: i32,
  rewardsState: i8,
  rewards: list(ItemCountPairDA),
}) {}
export class ActivityStateBean extends rec({ state: i32 }) {}
export class ProgressBean extends rec({ value: i32, maxValue: i32 }) {}
export class ActivityBean extends rec({
  activityId: i32,
  displayName: str,
  introduction: str,
  activityState: ActivityStateBean,
  rewards: list(ItemCountPairDA),
  activeLevelIncrease: i32,
  progress: ProgressBean,
  rewardsState: i8,
}) {}
export class ResDailyActivityInfoMsg extends msg(188102, {
  activeLevel: i32,
  activeLevelRewardList: list(ActiveLevelRewardBean),
  activityList: list(ActivityBean),
}) {}
/**
 * `rewardsState` is i32 in the short records and i8 in the full ones. The values can be merged by
 * `rewardId`, but the record types are not interchangeable.
 */
export class ActiveLevelRewardSimpleBean extends rec({ rewardId: i32, rewardsState: i32 }) {}
export class ActivitySimpleBean extends rec({ activityId: i32, progress: ProgressBean, rewardsState: i32 }) {}
export class ReqDailyActivitySimpleInfoMsg extends msg(188207, {}) {}
export class ResDailyActivitySimpleInfoMsg extends msg(188107, {
  activeLevel: i32,
  activeLevelRewardSimpleList: list(ActiveLevelRewardSimpleBean),
  activitySimpleList: list(ActivitySimpleBean),
}) {}
export class ResActiveLevelUpdatedMsg extends msg(188101, { newActiveLevel: i32 }) {}
/**
 * Carries a complete `ProgressBean`, so it replaces both `value` and `maxValue` of the activity;
 * it is not an increment.
 */
export class ResActiveProgressUpdatedMsg extends msg(188103, {
  activityId: i32,
  newProgress: ProgressBean,
}) {}
export class ReqReceiveActiveLevelRewardsMsg extends claim(188204, { rewardId: i32 }) {}
export class ResReceiveActiveLevelRewardsMsg extends msg(188104, { rewardId: i32, result: i32 }) {}
