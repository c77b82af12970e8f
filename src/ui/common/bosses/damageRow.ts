/*
 * Fills the window and the rows of a damage ranking. A caller works out a line's width with
 * `barWidth`, puts it into a `DamageLine` and has `drawDamageRow` write that into a row. Nothing
 * is kept between calls, so a row can be drawn again for another line.
 */
import { GameConfig } from '../../../core/gameConfig';
import { CutName } from '../../../core/playerName';
import { AchieveProtoManager } from '../../../data/config/achieveProtoManager';
import type { RoleInfo } from '../../../data/nodes/society/roleInfo';
import { lang } from '../../../framework/utils/lang';
import { shortNumberByUnit } from '../../../framework/utils/text';
import { clamp } from '../../../platform/clamp';
import type { Component } from '../../../platform/kit/component';
import type { View } from '../../../platform/kit/package';
import { layout } from '../../framework/layout';
import { PageBoss } from '../../packages/PageBoss';
import { drawRoleHead } from '../players/roleHead';

// What the damage rankings of all bosses share.

export type BossView<Name extends keyof (typeof PageBoss)['components']> = View<
  (typeof PageBoss)['components'][Name]
>;

export const HurtWindow = layout(PageBoss, 'hurtWindow', {
  frame: 'm_n0',
  list: 'm_hurtRank',
  own: 'm_my_rank',
  ownLabel: 'm_n7',
  empty: 'm_noText',
  noDamage: 'm_noData',
  type: 'm_type',
});

/** Labels the window for a ranking with the player's own line below it. */
export function labelRanking(ui: ReturnType<typeof HurtWindow.parts>): void {
  ui.ownLabel.text = lang('jswdpm');
  ui.empty.text = lang('107104');
  ui.noDamage.text = lang('1401');
  ui.type.selectedPage = 'ranked';
}

export const FULL_BAR = 390;
/**
 * The least width of a bar, above zero but too thin to be shown.
 */
const HAIR = 0.001;

/**
 * Damage 50 of a highest 200 gives 390 * 50 / 200 = 97.5. When both are 0 the division gives NaN,
 * which `|| 0` turns into 0 and the clamp into a hair. Damage above the highest stops at the full
 * width.
 */
export const barWidth = (damage: number, highest: number, full = FULL_BAR): number =>
  clamp((full * damage) / highest || 0, HAIR, full);

/**
 * The damage is a bigint while `barWidth` takes numbers, so the width has to be worked out
 * beforehand.
 */
export interface DamageLine {
  role: RoleInfo;
  rank: number;
  damage: bigint;
  width: number;
  /** The word "damage" stands before the number. */
  isLabelled: boolean;
}

export function drawDamageRow(
  row: BossView<'item'>,
  { role, rank, damage, width, isLabelled }: DamageLine,
): void {
  drawRoleHead(row.m_head, role);
  row.m_level.text = CutName(role.name);
  // The name stands in `m_level`; this field is emptied.
  row.m_name.text = '';
  row.m_idRank.url = AchieveProtoManager.Instance.getIconUrl(role.officeRank) ?? '';
  row.m_sortNum.text = String(rank);
  row.m_hurtNum.text = shortNumberByUnit(damage);
  row.m_n3.text = isLabelled ? lang('101010') : '';
  row.m_sp.width = width;
  // Bars below one unit, a hair among them, are hidden.
  row.m_sp.visible = width >= 1;
}

/** A mini game has its host's buttons in the right corner. */
export function placeCloseButton(frame: Component): void {
  const close = frame.child('closeBtn');
  if (close && GameConfig.ADAPT_MINI_GAME) close.x = 0;
}
