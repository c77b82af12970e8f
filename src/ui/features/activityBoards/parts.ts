/*
 * Small stateless helpers that build a picture's path or draw rewards and round bars straight into
 * the view they are given.
 */
import { RewardType } from '../../../data/nodes/activities/activityKinds';
import type { ActItem } from '../../../data/nodes/activities/activityRecords';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { inColor } from '../../../framework/utils/markup';
import type { List } from '../../../platform/kit/list';
import type { ActivityView } from '../../common/activities/activityView';
import { fillList, showHero } from '../../common/activities/rewardIcons';
import { showItem } from '../../framework/icons/itemIcon';
import { ArcBarCtrl } from '../../framework/widgets/arcBarCtrl';

export const sidePicture = (thing: string): string => `res/ui/activity/icon_${thing}.png`;

export function fillItemsAndHeroes(list: List, rewards: readonly ActItem[], click?: number): void {
  fillList(list, rewards, (icon, { type, itemModelId, num }) => {
    // Whatever is not an item is drawn as a hero, and then neither the number nor `click` is used.
    if (type === RewardType.item) showItem(icon, itemModelId, num, click);
    else showHero(icon, itemModelId);
  });
}

export function drawRoundBar(bar: ActivityView<'RoundBar'>, progress: number, target: number): void {
  const hasBegun = progress > 0;
  // 3 of 4 gives 0.75. A target of 0 gives an empty bar instead of a division by zero.
  new ArcBarCtrl(bar).progress = target > 0 ? progress / target : 0;
  // At no progress both arcs are hidden and the number below turns from green to red.
  bar.m_arc1.visible = bar.m_arc2.visible = hasBegun;
  bar.m_title.ubb = `${inColor(hasBegun ? GlobalConst.DEEP_GREEN : GlobalConst.DEEP_RED, progress)}/${target}`;
}
