import { services } from '../../../framework/services';
import { split } from '../../../framework/utils/text';
import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { q_god } from '../godTables';
import { type CostInfo, costsOf, holdsAll, sumCosts } from './costs';
import { q_equip_streng, type StrengthLevel } from './godEquipTables';
import { maxima } from './godLevels';

// Strengthening belongs to a god's slots, whatever is worn in them. All slots pay the same prices.

const SLOTS = [1, 2, 3, 4] as const;

const godOf = (godId: bigint) => services.data.GodData.getGodPicInfo(godId);

export const getGodEquipSlots = (): readonly number[] => SLOTS;

/** "attribute,value" for each attribute that a level gives a slot. */
export const getSlotStrengthAttr = (part: number, level: StrengthLevel): string[] =>
  split(level[`q_attr${part}`], ';').filter(Boolean);

export const getStrengthNeedGodStar = (level: number): number => q_equip_streng.get(level)?.q_god_star ?? 0;
export const getStrengthNeedGodFireLv = (level: number): number =>
  q_equip_streng.get(level)?.q_godfire_lv ?? 0;

export const isLimitGodStar = (level: number, godId: bigint): boolean =>
  (godOf(godId)?.starCnt ?? 0) < getStrengthNeedGodStar(level);

export const isLimitGodFireStrengthLv = (level: number, godId: bigint): boolean =>
  (godOf(godId)?.reincarnateLv ?? 0) < getStrengthNeedGodFireLv(level);

/** Offered to every god that can reach the first level some day. */
export const canEquipStrength = (godId: bigint): boolean =>
  !!godOf(godId) && !isGodEquipStrenthMaxLv(0, godId);

/** Whether the level after this one is out of the god's reach for good. */
export function isGodEquipStrenthMaxLv(level: number, godId: bigint): boolean {
  const next = q_equip_streng.get(level + 1);
  if (!next) return true;
  const model = q_god.find(godOf(godId)?.modelId);
  if (!model) return false;
  return next.q_god_star > model.q_star_max || (next.q_godfire_lv > 0 && maxima.star() > model.q_star_max);
}

/** The price of the step-th strengthening above a level. */
export const getStrengthCost = (_part: number, level: number, step: number): CostInfo[] =>
  costsOf(q_equip_streng.get(level + step)?.q_cost);

/**
 * As many of the wanted levels as the player can pay. Where he can't even pay the first, it is the price of them all,
 * so that he sees what is missing.
 */
export function getStengthCostByCount(part: number, level: number, wanted: number, godId: bigint) {
  const plan = { enough: true, count: 0, costs: [] as CostInfo[] };
  const limits = [isLimitGodStar, isLimitGodFireStrengthLv].filter(limit => !limit(level + 1, godId));
  for (let step = 1; step <= wanted; step++) {
    if (isGodEquipStrenthMaxLv(level + step - 1, godId)) break;
    if (limits.some(limit => limit(level + step, godId))) break;
    const costs = sumCosts([...plan.costs, ...getStrengthCost(part, level, step)]);
    if (plan.enough && !holdsAll(costs)) {
      if (step > 1) break;
      plan.enough = false;
    }
    plan.count = step;
    plan.costs = costs;
  }
  return plan;
}

export const getResetStrengthRewards = (_part: number, level: number): CostInfo[] =>
  refund(costsOf(q_equip_streng.get(level)?.q_reset_material));

export const getResetRewardsByGodPicInfo = (god: Pick<GodPictorialInfo, 'slots'>): CostInfo[] =>
  refund(god.slots.flatMap(({ slotId, level }) => getResetStrengthRewards(slotId, level)));

const refund = (lines: readonly CostInfo[]) =>
  sumCosts(lines.filter(({ num }) => num > 0)).sort((a, b) => a.id - b.id);
