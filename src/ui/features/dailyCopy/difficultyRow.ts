/*
 * Draws one difficulty of a daily copy and works out which one suits the player. recommend looks
 * at his power alone, hardestInReach also limits the choice to one step beyond what he has passed,
 * and drawDifficulty uses both to mark the row, show the power still needed and allow the sweep.
 */
import { ResPath } from '../../../core/resPath';
import type { Difficulty } from '../../../data/config/copies/dailyCopies';
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { playerLevel } from '../../../data/nodes/player/playerLevel';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { rollRewards } from '../../framework/icons/rewardList';
import type { CopyView } from './parts';

/** The global value with the level from which everybody may sweep. */
const SWEEP_LEVEL = 1005009;

/**
 * Either the VIP right or the level suffices. A global value that is absent or not a number counts
 * as 0.
 */
const maySweep = () =>
  VipProtoManager.Instance.canSweep_daily ||
  playerLevel() >= (Number(services.globalValue(SWEEP_LEVEL)) || 0);

/** The last difficulty whose bracket of powers holds the player's; 0 for none. */
export function recommend(rows: readonly Difficulty[], power: number): number {
  // A bracket runs from its own limit up to, but not including, the next row's, so the rows must
  // ascend by power. With limits 100, 200 and 300, a power of 250 picks the second row, 90 picks
  // none, and anything from 300 up picks the last, whose bracket is open.
  const holds = (row: Difficulty, i: number) =>
    power >= row.q_limit_power && power < (rows[i + 1]?.q_limit_power ?? Infinity);
  return rows.findLast(holds)?.q_difficulty ?? 0;
}

/** The hardest difficulty that he is strong and far enough for. */
export const hardestInReach = (zoneId: number, recommended: number): number =>
  Math.min(recommended, services.data.dailyCopyNode.getMaxDiff(zoneId) + 1);

export function drawDifficulty(
  view: CopyView<'CopyChildItem'>,
  row: Difficulty,
  zoneId: number,
  recommended: number,
): void {
  const difficulty = row.q_difficulty;
  const isTooStrong = difficulty > recommended;
  const isPassed = difficulty <= services.data.dailyCopyNode.getMaxDiff(zoneId);

  // The text holds name, background and colour, joined by underscores. A difficulty without an
  // entry gets an empty name and no background.
  const [name = '', background, color] = (langList('106009')[difficulty] ?? '').split('_');
  view.m_n5.text = name;
  if (color) view.m_n5.color = `#${color}`;
  view.m_n1.url = background ? `${ResPath.commUrl}yuanzheng_di_${background}.png` : '';
  view.m_n6.text = lang('106010');
  // Marks a single step: with 5 recommended and 2 passed, the mark stands at 3; with 2 recommended
  // and 4 passed, it stands at 2.
  view.m_n6.visible = difficulty === hardestInReach(zoneId, recommended);
  view.m_n4.m_Power.text = shortNumberByUnit(row.q_limit_power);
  view.m_n7.text = lang('isNeeded');
  view.m_n4.visible = view.m_n7.visible = isTooStrong;
  // A sweep needs three things together: the difficulty has been passed, it is not above the
  // recommended one, and the player may sweep at all.
  view.m_canSweep.selectedPage = isPassed && !isTooStrong && maySweep() ? 'yes' : 'no';
  rollRewards(view.m_n2, DropOutManager.Instance.getDropShow(row.q_win_id));
}
