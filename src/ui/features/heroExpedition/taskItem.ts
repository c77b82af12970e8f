/*
 * Fills a mission's row from the task and the config rows that its condition and reward ids point
 * to. drawTask sets everything once and ends with drawCountdown, which can also be called alone to
 * renew the time, the bar and the speed-up price. A missing config row leaves its texts empty.
 */
import { ResPath } from '../../../core/resPath';
import { DIAMONDS } from '../../../data/config/currencies';
import { GodExpeditionProtoManager } from '../../../data/config/gods/godExpeditionProtoManager';
import {
  MissionState,
  q_godexped_cond,
  q_godexped_reward,
} from '../../../data/config/gods/godExpeditionTables';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';
import { toDateTime } from '../../../framework/utils/times';
import type { View } from '../../../platform/kit/package';
import type { GodExpedTask } from '../../../protocol/godExpedition';
import { rollRewards } from '../../framework/icons/rewardList';
import { SetProcessRect } from '../../framework/utils/styling';
import type { PageGodExpedition } from '../../packages/PageGodExpedition';

export type TaskItem = View<(typeof PageGodExpedition)['components']['TaskItem']>;

const protos = GodExpeditionProtoManager.Instance;
/** Picture and text, by quality from 1. */
const DIFFICULTIES = [
  ['bai', '701'],
  ['lv', '702'],
  ['lan', '703'],
  ['zi', '704'],
  ['cheng', '705'],
  ['hong', '706'],
] as const;

/** What a mission costs to start; nothing where its row doesn't say. */
export function dispatchCost(task: GodExpedTask): [item: number, count: number] | undefined {
  // The cost counts only if it parses to exactly two numbers, so a missing row or a longer list
  // gives undefined.
  const parts = GetNumArray(protos.condId2GetCost(task.conditionId)?.q_cost);
  return parts.length === 2 ? [parts[0], parts[1]] : undefined;
}

export function drawTask(row: TaskItem, task: GodExpedTask): void {
  // Quality 3 reads index 2, so 'lan' and '703'. A missing row gives 0 - 1 = -1, which finds
  // nothing: the picture falls back to 'bai' and the difficulty stays empty.
  const [color = 'bai', name] =
    DIFFICULTIES[(q_godexped_cond.get(task.conditionId)?.q_quality ?? 0) - 1] ?? [];
  const reward = q_godexped_reward.get(task.rewardId);
  row.m_qualityBg.url = `${ResPath.CommonUIPath}yuanzheng_di_${color}.png`;
  row.m_difficulty.text = name ? lang(name) : '';
  row.m_name.text = reward?.q_name ?? '';
  rollRewards(row.m_ItemList, numberPairs(reward?.q_reward));
  row.m_c1.selectedIndex = task.state;

  const cost = dispatchCost(task);
  // Without a cost, icon and number are emptied, or a row drawn earlier for another task would
  // keep that one's price.
  row.m_expedButton.m_icon.url = cost ? itemIconUrl(cost[0]) : '';
  row.m_expedButton.m_num.text = cost ? String(cost[1]) : '';
  row.m_expedButton.m_expedButton.title = lang('716');
  row.m_speedUpButton.m_icon.url = itemIconUrl(DIAMONDS);
  row.m_getButton.title = lang('132');
  drawCountdown(row, task);
}

export function drawCountdown({ m_speedUpButton: view }: TaskItem, task: GodExpedTask): void {
  // In the other states the speed-up button keeps what it last showed.
  if (task.state !== MissionState.running) return;
  // The table's time has to be multiplied by 1000 to match what remains: with a q_time of 3600 and
  // 1800000 remaining, the bar gets 1800000 of 3600000 and the clock gets 1800.
  const whole = protos.condId2GetCost(task.conditionId)?.q_time ?? 0;
  const remaining = services.data.GodExpeditionDataNode.getRemainTime(task.taskId);
  view.m_timeTxt.text = toDateTime(remaining / 1000);
  SetProcessRect(view.m_progressFg, remaining, whole * 1000);
  view.m_txt.text = `${protos.speedUpPrice(remaining)} ${lang('720')}`;
}
