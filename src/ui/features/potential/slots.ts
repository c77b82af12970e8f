/*
 * Gathers the lookups and text helpers that the potential dialogs share. They read a slot's record
 * together with the config tables, and apart from `showCosts`, which fills a list, they change
 * nothing.
 */
import { PotenProtoMgr, q_talent_potential, q_talent_skill } from '../../../data/config/gods/potenProtoMgr';
import type { Property } from '../../../data/config/propertyTables';
import { getDigits, split } from '../../../framework/utils/text';
import type { View } from '../../../platform/kit/package';
import type { GodInfo, GodTalentBean } from '../../../protocol/godRecords';
import { onCostRender } from '../../common/gods/potenUtils';
import type { PagePotential } from '../../packages/PagePotential';

export type Views = (typeof PagePotential)['components'];

export const FIRST_SLOT = 1;
const BESIDE_A_COST = 30;

const protos = PotenProtoMgr.Instance;

export const slotOf = (god: GodInfo, slotId: number): GodTalentBean | undefined =>
  god.talents.find(slot => slot.slotId === slotId);

/** Some openers name the slot beside the god. */
export const slotIdIn = (others: unknown): number => (typeof others === 'number' ? others : FIRST_SLOT);

/** Nothing for a skill that the slot doesn't offer. */
export const stateOf = (slot: GodTalentBean, skillId: number): number | undefined =>
  slot.skills.find(({ modelId }) => modelId === skillId)?.state;

/** The skills that an automatic transform may wait for. */
export const autoTargetsOf = (slot: GodTalentBean): number[] =>
  slot.skills
    .filter(({ modelId, state }) => state === 0 && q_talent_skill.find(modelId)?.q_auto_tran === 1)
    .map(({ modelId }) => modelId);

/**
 * Gives 0 when the property has no column, the level has no row or the cell is empty, so callers
 * always get a number.
 */
export function capOf({ q_property_id }: Property, level: number): number {
  const column = protos.propertyId2attrKey(q_property_id);
  return (column && q_talent_potential.find(level)?.[column]) || 0;
}

export const amountText = ({ q_isPercent }: Property, value: number): string =>
  q_isPercent ? `${getDigits(value)}%` : String(value);

/** Lists a price, "item,count;item,count". */
export function showCosts(list: View<Views['Switch']>['m_costs'], price: string): void {
  // Empty parts are dropped: "70,10;71,5" gives two cells, while "70,10;" gives one and an empty
  // price none. The renderer holds this call's costs, so it is replaced together with the count.
  const costs = split(price, ';').filter(Boolean);
  list.itemRenderer = (index, cell) => onCostRender(costs, BESIDE_A_COST, index, cell);
  list.numItems = costs.length;
}
