import { JQ_Map } from '../../../framework/jqMap';
import { services } from '../../../framework/services';
import type { GodTalentBean } from '../../../protocol/godRecords';
import { attributePower } from '../../config/fightPower';
import { CostInfo, costsOf, held, holdsAll, sumCosts } from '../../config/gods/costs';
import { PotenProtoMgr, q_talent_potential, q_talent_skill } from '../../config/gods/potenProtoMgr';

// What can be done with the talent slots of the player's gods, and what they are worth.

export const ACTIVE = 1;
/** A reset gives back so many tenths of what went into a slot. */
const REFUNDED_TENTHS = 9;

/** 0 where no skill is active. */
export const activeSkillOf = (slot: GodTalentBean): number =>
  slot.skills.find(({ state }) => state === ACTIVE)?.modelId ?? 0;

const talentsOf = (godId: bigint) => services.data.GodData.getGodPicInfo(godId)?.talents ?? [];

/** A slot with the row of its level. */
function slotOf(godId: bigint, slotId: number) {
  const slot = talentsOf(godId).find(one => one.slotId === slotId);
  const row = slot && q_talent_potential.get(slot.level);
  return row && { slot, row };
}

function openSlotOf(godId: bigint, slotId: number) {
  const found = slotOf(godId, slotId);
  return found?.slot.lock ? undefined : found;
}

export function isExpMax(godId: bigint, slotId: number): boolean {
  const found = slotOf(godId, slotId);
  return !!found && found.slot.exp >= found.row.q_head;
}

export const isMaxLv = (_godId: bigint, level: number): boolean => !q_talent_potential.containsKey(level + 1);

export function isAttrMaxLimit(godId: bigint, slotId: number, attributeId: number): boolean {
  const found = slotOf(godId, slotId);
  if (!found) return false;
  const column = PotenProtoMgr.Instance.propertyId2attrKey(attributeId);
  const value = found.slot.attrs.find(({ mid }) => mid === attributeId)?.value ?? 0;
  return value >= ((column && found.row[column]) || 0);
}

export const getTalentPower = (godId: bigint): number =>
  Math.floor(
    talentsOf(godId)
      .flatMap(slot => slot.attrs)
      .reduce((sum, { mid, value }) => sum + attributePower(mid, value), 0),
  );

// red points

/** Whether one attribute can be charged, or without one all of them. */
export function hasCNRp(godId: bigint, slotId: number, attributeId = 0): boolean {
  const found = openSlotOf(godId, slotId);
  if (!found || isExpMax(godId, slotId)) return false;
  const charged = attributeId
    ? [attributeId]
    : PotenProtoMgr.Instance.energyPropertes.map(one => one.q_property_id);
  const costs = costsOf(attributeId ? found.row.q_charging2 : found.row.q_charging1);
  return charged.some(id => !isAttrMaxLimit(godId, slotId, id)) && costs.length > 0 && holdsAll(costs);
}

/** Whether the slot can break through to its next level. */
export function hasTPRp(godId: bigint, slotId: number): boolean {
  const found = openSlotOf(godId, slotId);
  if (!found || !isExpMax(godId, slotId) || isMaxLv(godId, found.slot.level)) return false;
  return holdsAll(costsOf(found.row.q_advance));
}

export const hasRp = (godId: bigint, slotId: number): boolean =>
  hasTPRp(godId, slotId) || hasCNRp(godId, slotId);

/** Whether a slot without a skill can have one: its free first one, or one whose book is in the bag. */
export function hasSkillRp(godId: bigint, slotId: number): boolean {
  const slot = openSlotOf(godId, slotId)?.slot;
  if (!slot || slot.skills.some(({ state }) => state === ACTIVE)) return false;
  return slot.skills.some(({ modelId }) => !slot.freeUse || held(bookOf(modelId)) > 0);
}

// refunds

export function getResetBackItem(godId: bigint, slotId: number): JQ_Map<number, number> {
  const slot = services.data.GodData.getGodInfo(godId)?.talents.find(one => one.slotId === slotId);
  return addRefunds(slot ? [slot] : [], new JQ_Map());
}

/** Adds what all slots of a god give back. Its short record is enough for that. */
export const getResetBackItemBy_JQMap = (godId: bigint, items: JQ_Map<number, number>) =>
  addRefunds(talentsOf(godId), items);

function addRefunds(slots: readonly GodTalentBean[], items: JQ_Map<number, number>): JQ_Map<number, number> {
  for (const { id, num } of slots.flatMap(refundsOf)) items.set(id, (items.get(id) ?? 0) + num);
  return items;
}

export const refundsOf = (slot: GodTalentBean): CostInfo[] =>
  spentOn(slot)
    .filter(({ id, num }) => id && num > 0)
    .map(({ id, num }) => new CostInfo(id, Math.ceil((num * REFUNDED_TENTHS) / 10)));

function spentOn({ level, exp, skills }: GodTalentBean): CostInfo[] {
  const spent: CostInfo[] = [];
  let counted = 0;
  for (const row of q_talent_potential.values().filter(({ q_id }) => q_id <= level)) {
    const charges = Math.min(row.q_head, exp) - counted;
    counted += charges;
    spent.push(...costsOf(row.q_charging1).map(({ id, num }) => new CostInfo(id, num * charges)));
    if (row.q_id < level) spent.push(...costsOf(row.q_advance));
  }
  for (const { modelId, state } of skills) if (state === ACTIVE) spent.push(new CostInfo(bookOf(modelId), 1));
  return sumCosts(spent);
}

const bookOf = (skillId: number) => q_talent_skill.get(skillId)?.q_book_id ?? 0;
