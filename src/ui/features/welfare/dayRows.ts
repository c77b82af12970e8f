/*
 * Sorts and draws the daily rewards of a card or a fund. claimableFirst settles the order and
 * drawDay fills one row, both going by the reward's state.
 */
import { InnerState } from '../../../data/nodes/activities/innerActivityInfo';
import { lang } from '../../../framework/utils/lang';
import { numberPairs } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import { rollRewards } from '../../framework/icons/rewardList';
import type { mutilActivity } from '../../packages/mutilActivity';

/** What a card or a fund pays on one of its days. */
export interface DayReward {
  id: number;
  day: number;
  /** See `InnerState`. */
  state: number;
  /** "item,count;item,count" */
  items: string;
}

/**
 * The position is the rank in the sort. A state missing here would get -1 from indexOf and come
 * before the ready ones.
 */
const ORDER: readonly number[] = [InnerState.ready, InnerState.notYet, InnerState.done];
const RowLook = { open: 1, claimed: 2 } as const;

/**
 * The day decides between equal states: ready 5, done 1, ready 2 become ready 2, ready 5, done 1.
 * The given array stays as it was.
 */
export const claimableFirst = (rewards: readonly DayReward[]): DayReward[] =>
  rewards.toSorted((a, b) => ORDER.indexOf(a.state) - ORDER.indexOf(b.state) || a.day - b.day);

export function drawDay(reward: DayReward, row: View<(typeof mutilActivity)['components']['Item']>): void {
  row.m_desp.text = lang('DayX', reward.day);
  rollRewards(row.m_list, numberPairs(reward.items));
  row.m_type.selectedIndex = reward.state === InnerState.done ? RowLook.claimed : RowLook.open;
  row.m_btn.title = lang('132');
  // The button shows only while the reward can be claimed. Its click isn't set here, so that is
  // left to the caller.
  row.m_btn.visible = row.m_btn.touchable = reward.state === InnerState.ready;
}
