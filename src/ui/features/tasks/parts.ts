import type { View as ViewOf } from '../../../platform/kit/package';
import { showItem } from '../../framework/icons/itemIcon';
import { layout } from '../../framework/layout';
import { RewardListRollCtrl } from '../../framework/widgets/rewardListRollCtrl';
import { PageDaily } from '../../packages/PageDaily';

type Components = (typeof PageDaily)['components'];
export type TaskPart<Name extends keyof Components> = ViewOf<Components[Name]>;
export type TaskRow = TaskPart<'DailyVitalityItem'>;

/** All three dialogs show it, each on its own pages of `form`. */
export const View = layout(PageDaily, 'TaskDialogCom', {
  form: 'm_type',
  closeButton: 'm_closeBtn',
  header: 'm_header',
  caption: 'm_caption',
  dailyTab: 'm_tag_daily',
  weekTab: 'm_tag_week',
  achieveTab: 'm_tag_achieve',
  listTitle: 'm_n45',
  countdown: 'm_n36',
  pinned: 'm_list_top',
  list: 'm_list_out',
  empty: 'm_empty',
  pointsIcon: 'm_n25',
  points: 'm_ActivityNum',
  pointsBar: 'm_down',
  chapter: 'm_n114',
});

export const Form = { daily: 0, weekly: 1, achievements: 2, tasks: 3, chapter: 4 } as const;
/** A burst of changes is drawn once, so long after the last. */
export const REDRAW_DELAY = 20;

export interface Reward {
  itemId: number;
  itemCount: number;
}

/** Those that don't fit roll by themselves. */
export function drawRewards(
  list: TaskRow['m_reward_list'],
  rewards: readonly Reward[],
  { owner, key }: { owner: object; key: number },
): void {
  list.itemRenderer = (index, icon) => {
    const { itemId, itemCount } = rewards[index];
    showItem(icon, itemId, itemCount);
  };
  list.numItems = rewards.length;
  RewardListRollCtrl.Inst.addList(owner, list, key);
}
