/*
 * Two dialogs that only show what they are given, each taking a tuple with one list. The first
 * shows the prizes of a draw with their rates, sorted in a copy so that the caller's array keeps
 * its order; the second shows rewards day by day in the order received. Both set the title and
 * then fill one row per entry.
 */
import { q_item } from '../../../../data/config/itemTables';
import { getGodProto } from '../../../../data/gods/godRules';
import { RewardType } from '../../../../data/nodes/activities/activityKinds';
import { lang } from '../../../../framework/utils/lang';
import { fillItems, fillList } from '../../../common/activities/rewardIcons';
import { dialog } from '../../../framework/dialog';
import { textGodQuality } from '../../../framework/icons/heroIcon';
import { textQuality } from '../../../framework/icons/itemIcon';
import { layout } from '../../../framework/layout';
import { PageNewActivity } from '../../../packages/PageNewActivity';

/** Type, id, count, and the rate in hundredths of a percent. */
export type Prize = readonly number[];

export interface DayReward {
  day: number;
  /** "type,item,count" */
  items: readonly string[];
}

const itemOf = (id: number) => q_item.find(id);

/** Heroes first, as they come; then the better items. */
function prizeOrder([typeA, a]: Prize, [typeB, b]: Prize): number {
  // Prizes of different types go by the higher type number. Two of the same type that are not
  // items give 0, and the stable sort leaves them in place.
  if (typeA !== RewardType.item || typeB !== RewardType.item) return typeB - typeA;
  // With qualities 5 for a and 3 for b this gives 3 - 5 = -2, so a comes first. Equal qualities
  // fall back to the lower id, and an id without a table row counts as quality 0.
  return (itemOf(b)?.q_quality ?? 0) - (itemOf(a)?.q_quality ?? 0) || a - b;
}

function nameOf([type, id, count]: Prize): string {
  const times = count > 1 ? ` ×${count}` : '';
  if (type === RewardType.item)
    return textQuality(itemOf(id)?.q_quality ?? 0, (itemOf(id)?.q_name ?? '') + times);
  // A hero is named without a count.
  const hero = getGodProto(id);
  return hero ? textGodQuality(hero.q_initStar, hero.q_name) : '';
}

/** The prizes of a draw with their odds. */
export class ActItemPreviewDlg extends dialog(
  layout(PageNewActivity, 'ActItemPreviewDlg', { frame: 'm_n0', list: 'm_previews' }),
) {
  override fill([prizes]: readonly [prizes: readonly Prize[]]) {
    this.title = lang('2801');
    fillList(this.ui.list, prizes.toSorted(prizeOrder), (row, prize) => {
      row.m_name.ubb = nameOf(prize);
      // A rate of 1250 reads 12.50%, and 5 reads 0.05%.
      row.m_rate.text = `${((prize[3] ?? 0) / 100).toFixed(2)}%`;
    });
  }
}

/** What each day of an activity brings. */
export class ActRewardPreDlg extends dialog(
  layout(PageNewActivity, 'ActRewardPreDlg', { frame: 'm_n0', list: 'm_rewards' }),
) {
  override fill([days]: readonly [days: readonly DayReward[]]) {
    this.title = lang('showreward');
    fillList(this.ui.list, days, (row, { day, items }) => {
      row.m_day.text = lang('DayX', day);
      fillItems(row.m_items, items);
    });
  }
}
