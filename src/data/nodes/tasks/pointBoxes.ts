import { services } from '../../../framework/services';
import { numberPairs, split } from '../../../framework/utils/text';
import { ActiveLevelRewardBean, ItemCountPairDA } from '../../../protocol/dailyActivity';
import type { PointBox } from '../../config/tasks/taskTables';

/** Of a daily task, and of a box for points. */
export const RewardState = { open: 1, claimable: 2, taken: 3 } as const;

/** The one type of activity that adds to the boxes, and its widget that says what. */
const ADDING_ACTIVITY = 'HomerEpic';
const ADDING_WIDGET = 9000;

export const itemPairs = (goods: string | undefined): ItemCountPairDA[] =>
  numberPairs(goods).map(([itemId, itemCount]) => new ItemCountPairDA({ itemId, itemCount }));

/** A box as it stands with so many points, unless its state is `known`. */
export function boxOf(row: PointBox, points: number, known: number | undefined): ActiveLevelRewardBean {
  return new ActiveLevelRewardBean({
    rewardId: row.q_id,
    activeLevelRequired: row.q_activeValue,
    rewardsState: known ?? (points >= row.q_activeValue ? RewardState.claimable : RewardState.open),
    rewards: [...itemPairs(row.q_rewards), ...split(row.q_activity_rewards, '|').flatMap(getPlugRewards)],
  });
}

/** What a running activity adds to a box, by "type;key". */
export function getPlugRewards(spec: string): ItemCountPairDA[] {
  const [type, key] = spec.split(';');
  if (type !== ADDING_ACTIVITY) return [];
  const widgets = services.data.ActivityNode.GetActivityInfoByType(type)?.activityWidgets ?? [];
  return widgets
    .filter(({ ctrlIndex }) => ctrlIndex === ADDING_WIDGET)
    .flatMap(({ params }) => split(params[0], '|'))
    .map(entry => entry.split(':'))
    .flatMap(([own, goods]) => (own === key ? itemPairs(goods) : []));
}
