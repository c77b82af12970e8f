/*
 * Answers what a god could put on from the bag, and whether artifacts can be levelled or composed.
 * The wearing questions all end in `bagHasWearable`, which filters by part and divine fire and
 * lets the caller add a condition. Nothing here changes the bag; each answer is worked out anew
 * from its present content.
 */
import { services } from '../../../framework/services';
import { ARTIFACT, ItemType, q_item } from '../itemTables';
import type { Id } from '../table';
import { held } from './costs';
import { q_godartifact, q_godartifact_debris, q_godequip, q_godequip_part } from './godEquipTables';

// What the bag offers a god to wear.

/** What the one-key button finds. It wears on the positive ones, and takes off on the others. */
export const WearState = { nothingWorn: -1, bestWorn: 0, canReplace: 1, canWear: 2 } as const;

export const partOf = (itemId: Id): number | undefined => q_item.find(itemId)?.q_kind;

/**
 * An item in neither table needs no divine fire and gives 0.
 */
export const getEquipNeedGodFireLv = (itemId: Id): number =>
  (q_godequip.find(itemId) ?? q_godartifact.find(itemId))?.q_godfire_lv ?? 0;

export function bagHasWearable(part: number, fireLv: number, isWanted = (_itemId: number) => true): boolean {
  return services.data.BagPack.some(({ itemModelId }) => {
    const item = q_item.get(itemModelId);
    const fits = item?.q_type === ItemType.godEquipment && item.q_kind === part;
    return fits && getEquipNeedGodFireLv(itemModelId) <= fireLv && isWanted(itemModelId);
  });
}

export const hasGodEquipWear = (part: number, fireLv = 0): boolean => bagHasWearable(part, fireLv);

/** Whether the bag holds a better piece than this one. Artifacts are not compared. */
export function hasGodEquipReplace(wornId: Id, fireLv = 0): boolean {
  const part = partOf(wornId);
  const worn = q_godequip.find(wornId);
  if (part === undefined || part === ARTIFACT || !worn) return false;
  // The grade must be strictly higher: an equal piece is no replacement.
  return bagHasWearable(part, fireLv, id => (q_godequip.get(id)?.q_grade ?? 0) > worn.q_grade);
}

/** See `WearState`. */
export function hasGodEquipCanWearOrReplace(wornIds: readonly number[], fireLv = 0): -1 | 0 | 1 | 2 {
  // A better piece goes before an empty part: wearing 12 with 13 and 21 in the bag gives
  // `canReplace`, though part 2 is empty.
  if (wornIds.some(id => hasGodEquipReplace(id, fireLv))) return WearState.canReplace;
  // Artifacts count neither as worn nor as an empty part, so a god with nothing but an artifact on
  // can still get `nothingWorn`.
  const wornParts = wornIds.map(partOf).filter(part => part !== undefined && part !== ARTIFACT);
  const emptyParts = q_godequip_part.keys().filter(part => part !== ARTIFACT && !wornParts.includes(part));
  if (emptyParts.some(part => hasGodEquipWear(part, fireLv))) return WearState.canWear;
  return wornParts.length ? WearState.bestWorn : WearState.nothingWorn;
}

// artifacts

export const isGodArtifact = (itemId: Id): boolean => !!q_godartifact.find(itemId);
export const artifactIsMaxLevel = (itemId: Id): boolean => !q_godartifact.find(itemId)?.q_nextId;

/** Whether the other artifacts in the bag give enough experience for the next level. */
export function artifactCanUpLevel(itemId: Id, isWorn = true): boolean {
  const artifact = q_godartifact.find(itemId);
  if (!artifact?.q_nextId) return false;
  // An artifact in the bag is met by the loop below as well, so its own share is taken off first:
  // three of 10 each leave 20.
  let experience = isWorn ? 0 : -artifact.q_toExp;
  // The sum grows from entry to entry, and `some` stops as soon as it suffices.
  return services.data.BagPack.some(({ itemModelId, num }) => {
    const food = partOf(itemModelId) === ARTIFACT && q_godartifact.get(itemModelId);
    if (!food) return false;
    experience += food.q_toExp * num;
    return experience >= artifact.q_upExp;
  });
}

export function isCanCompositeArtifact(debrisId: Id): boolean {
  const debris = q_godartifact_debris.find(debrisId);
  return !!debris && held(debris.q_id) >= debris.q_needDebrisNum;
}
