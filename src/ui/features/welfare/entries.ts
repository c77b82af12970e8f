/*
 * Builds and draws the entries of the hub. entriesOf narrows the function rows to one group and to
 * the keys open to the player, and turns a row that stands for activities into one entry for each
 * of them. drawEntry fills a list row from an entry, with lookOf choosing icon and name.
 */
import { ResPath } from '../../../core/resPath';
import { funcHasOpen, getFuncName } from '../../../data/config/qFuncopenProtoManger';
import { WelfareFuncInfo } from '../../../data/nodes/functions/welfare';
import { services } from '../../../framework/services';
import type { View } from '../../../platform/kit/package';
import type { ActivityInfo } from '../../../protocol/activities';
import type { PageNewActivity } from '../../packages/PageNewActivity';

export type EntryRow = View<(typeof PageNewActivity)['components']['iconItem']>;

/** A function of the hub, or one of the activities that run under a function. */
export type Entry = WelfareFuncInfo & { activity?: ActivityInfo };

export const INVESTMENT = 186;
const HIGH_INVESTMENT = 1864;

/** What the player may see of a group, in its order. */
export function entriesOf(group: number): Entry[] {
  const { FuncOpenNode, ActivityNode } = services.data;
  // Must be read before simplewelfareData below, since reading the keys renews the rows.
  const keys = FuncOpenNode.simplewelfareKeys;
  // Several activities can share one row, so each gets a copy. Written onto the row itself, the
  // last activity's id and icon would show for all of them.
  const ofActivity = (row: WelfareFuncInfo, activity: ActivityInfo): Entry =>
    Object.assign(new WelfareFuncInfo(), row, {
      activity,
      activityId: activity.activityId,
      funcIcon: activity.activityIcon,
    });
  return [...FuncOpenNode.simplewelfareData.values()]
    .filter(({ belong, funcId }) => belong === group && keys.includes(funcId))
    .flatMap(row => {
      if (!row.isActivity) return [row];
      // A function without activities gives no entry at all; one with three gives three, which
      // share its funcId.
      const activities = ActivityNode.GetActivitiesByPanel(row.funcId) ?? [];
      return activities.filter(Boolean).map(activity => ofActivity(row, activity));
    });
}

/** All rows, also of functions that are closed. */
export function welfareRows(): WelfareFuncInfo[] {
  const { FuncOpenNode } = services.data;
  // Reading the keys renews the rows.
  void FuncOpenNode.simplewelfareKeys;
  return [...FuncOpenNode.simplewelfareData.values()];
}

/** Rows past the entries stay empty. */
export function drawEntry(row: EntryRow, entry: Entry | undefined, isSelected: boolean): void {
  // Each part of the row is set even without an entry, so nothing remains of one drawn there
  // before.
  const { icon, title } = entry ? lookOf(entry) : { icon: '', title: '' };
  row.m_icon.visible = !!entry;
  row.m_icon.url = icon;
  row.m_activityid.text = title;
  // The mark goes by function, so activities under the same function show it together.
  row.m_ResPoint.visible = !!entry && services.data.RPData.hasRP(entry.funcId);
  row.m_n17.visible = row.m_orangeBtn.visible = isSelected;
}

function lookOf({ activity, funcId, funcIcon }: Entry): { icon: string; title: string } {
  if (activity) return { icon: activity.activityIcon, title: activity.displayName };
  // While the high investment is open, the normal entry takes on its icon and name. The entry
  // keeps its own funcId, so the mark in drawEntry still goes by 186.
  const isHigh = funcId === INVESTMENT && funcHasOpen(HIGH_INVESTMENT);
  return {
    icon: ResPath.getActivityIcon(isHigh ? 'GaoJiLiCai' : funcIcon),
    title: getFuncName(isHigh ? HIGH_INVESTMENT : funcId),
  };
}
