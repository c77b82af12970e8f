import { ResPath } from '../../../core/resPath';
import type { Difficulty } from '../../../data/config/copies/dailyCopies';
import { DropOutManager } from '../../../data/config/copies/dropOutManager';
import { currencyAmount, DIAMONDS } from '../../../data/config/currencies';
import { itemIconUrl } from '../../../data/config/itemProtoManager';
import { VipProtoManager } from '../../../data/config/vipProtoManager';
import { playerLevel } from '../../../data/nodes/player/playerLevel';
import { services } from '../../../framework/services';
import { lang, langList } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { rollRewards } from '../../framework/icons/rewardList';
import type { CopyView } from './parts';

/** The global value with the level from which everybody may sweep. */
const SWEEP_LEVEL = 1005009;

export const sweepLevel = () => Number(services.globalValue(SWEEP_LEVEL)) || 0;

/** The player may not sweep yet. */
export const isLimit = () => !VipProtoManager.Instance.canSweep_daily && playerLevel() < sweepLevel();

/** The last difficulty whose bracket of powers holds the player's; 0 for none. */
export function recommend(rows: readonly Difficulty[], power: number): number {
  const holds = (row: Difficulty, i: number) =>
    power >= row.q_limit_power && power < (rows[i + 1]?.q_limit_power ?? Infinity);
  return rows.findLast(holds)?.q_difficulty ?? 0;
}

/** Whether the player can go for a difficulty now. */
export function isWithinReach(zoneId: number, difficulty: number, recommended: number): boolean {
  const copies = services.data.dailyCopyNode;
  return difficulty <= Math.min(recommended, copies.getMaxDiff(zoneId) + 1) && !copies.isLimitEnter(zoneId);
}

export function drawDifficulty(
  view: CopyView<'CopyChildItem'>,
  row: Difficulty,
  zoneId: number,
  recommended: number,
): void {
  const copies = services.data.dailyCopyNode;
  const { m_n3: sweep, m_n8: fight } = view;
  const difficulty = row.q_difficulty;
  const isTooStrong = difficulty > recommended;

  const [name = '', background, color] = (langList('106009')[difficulty] ?? '').split('_');
  view.m_n5.text = name;
  if (color) view.m_n5.color = `#${color}`;
  view.m_n1.url = background ? `${ResPath.commUrl}yuanzheng_di_${background}.png` : '';
  view.m_n6.text = lang('106010');
  view.m_n6.visible = difficulty === Math.min(recommended, copies.getMaxDiff(zoneId) + 1);
  view.m_n4.m_Power.text = shortNumberByUnit(row.q_limit_power);
  view.m_n7.text = lang('funcopen_1');
  view.m_n4.visible = view.m_n7.visible = isTooStrong;

  const cost = isTooStrong ? 0 : copies.getFightCost(zoneId);
  const canSweep = !isTooStrong && copies.getMaxDiff(zoneId) >= difficulty && !isLimit();
  const isLive = isWithinReach(zoneId, difficulty, recommended) && currencyAmount(DIAMONDS) >= cost;
  view.m_canSweep.selectedIndex = Number(canSweep);
  sweep.m_n3.text = lang('quickatk');
  fight.m_n3.text = lang(isTooStrong ? 'funcopen_2' : 'atkfight_1');
  sweep.m_type.selectedPage = cost > 0 && !copies.isLimitEnter(zoneId) ? 'price' : 'plain';
  fight.m_type.selectedPage = cost > 0 ? 'price' : 'plain';
  sweep.m_color.selectedPage = isLive ? 'sweep' : 'grey';
  fight.m_color.selectedPage = isLive ? 'fight' : 'grey';
  for (const button of [sweep, fight]) {
    button.m_n1.url = itemIconUrl(DIAMONDS);
    button.m_n2.text = String(cost);
  }

  const drops = DropOutManager.Instance.getDropShow(row.q_win_id);
  rollRewards(view.m_n2, drops);
}
