/*
 * Decides where a god's gear gets a red mark. Most rules are wrapped in ownGodRule, so callers
 * pass a god's id while the rule itself reads the god's record. The mark of the equipment tag
 * joins the rules for equipment, artifact, both weapons and strengthening, whereas arms have marks
 * of their own. Nothing is kept here between calls: each answer is worked out anew from the god,
 * the bag and the config tables.
 */
import type { GodPictorialInfo } from '../../protocol/godRecords';
import { GlobalProto } from '../config/globalProto';
import type { Arm } from '../config/godLookTables';
import { costsOf, holdsAll } from '../config/gods/costs';
import { bagHasWearable } from '../config/gods/equipWearing';
import { q_godemblem_open } from '../config/gods/godArmProtoMgr';
import { GodEquipProtoManager } from '../config/gods/godEquipProtoManager';
import { ARTIFACTS, STRENGTHENING } from '../config/gods/godEquipTables';
import { ARTIFACT, q_item } from '../config/itemTables';
import { funcHasOpen } from '../config/qFuncopenProtoManger';
import { GodDataCtrl } from './godDataCtrl';
import { ownGodRule } from './ownGodRule';
import { armsFor, hasBetterArm } from './wearableArms';

// Where a mark calls the player to a god's gear. Marks wait until it is worth it: what a button can do, its rule says,
// as in wearableArms.ts.

const gear = GodEquipProtoManager.Instance;

const ARMS = 171;
/** Global values: the level and the stars from which a god wears arms. */
const ARMS_LEVEL = 1040011;
const ARMS_STAR = 1040014;

const globalValue = (id: number) => GlobalProto.Instance.getValueByNumber(id);

export const getGodEquipTagRedPoint = (godId: bigint): boolean =>
  getGodEquipOneKeyRedPoint(godId) ||
  getArtifactRp(godId) ||
  getMagicWeaponRp(godId) ||
  getSecretWeaponRp(godId) ||
  getGodEquipStengthRp(godId);

export const getGodEquipOneKeyRedPoint = ownGodRule(
  ({ equips, reincarnateLv }) => gear.hasGodEquipCanWearOrReplace(equips, reincarnateLv) > 0,
);

/**
 * A part that is already filled is marked only for a replacement, an empty one for anything
 * wearable.
 */
export const getGodEquipIconRedPoint = ownGodRule(({ equips, reincarnateLv }, part: number) => {
  const worn = equips.filter(id => gear.partOf(id) === part);
  return worn.length
    ? worn.some(id => gear.hasGodEquipReplace(id, reincarnateLv))
    : gear.hasGodEquipWear(part, reincarnateLv);
});

/**
 * Without a worn artifact, any wearable one in the bag is enough for the mark.
 */
export const getArtifactRp = ownGodRule(({ equips, reincarnateLv }) => {
  if (!funcHasOpen(ARTIFACTS)) return false;
  const worn = q_item.find(equips.find(id => gear.partOf(id) === ARTIFACT));
  return bagHasWearable(ARTIFACT, reincarnateLv, itemId => {
    const { q_quality, q_star } = q_item.drawn(itemId);
    // Stars decide only when the quality is equal. Quality 4 with 3 stars against 4 with 2 gives 0
    // || 1, a mark; quality 3 with 5 stars against 4 gives -1, no mark.
    return !worn || (q_quality - worn.q_quality || q_star - worn.q_star) > 0;
  });
});

/**
 * Model id 0 means that no weapon is attached yet, so the last question is then about attaching
 * instead of upgrading.
 */
export const getMagicWeaponRp = ownGodRule(god => {
  const weapon = god.magicweapon.modelId;
  return (
    gear.isShowMagicWeapon(god.modelId) &&
    !gear.magicWeaponIsFull(weapon) &&
    !gear.isLimitGodFireUpMagicWeapon(weapon, god.godId) &&
    (weapon ? gear.canUpMagicWeapon(weapon) : gear.canAtcMagicWeapon(god))
  );
});

export const getSecretWeaponRp = ownGodRule(({ modelId, secretweapon: { lvId }, reincarnateLv, starCnt }) => {
  if (!gear.isShowSecretWeapon(modelId)) return false;
  // canAtcSecretWeapon answers with a code, and 0 is the one that allows it.
  if (!lvId) return gear.canAtcSecretWeapon(reincarnateLv, starCnt) === 0;
  // No row for the next level means that the weapon is at its highest. The price of a step stands
  // in the row of the current level, not of the next.
  if (!gear.get_q_secret_weapon_lv(lvId + 1)) return false;
  return holdsAll(costsOf(gear.get_q_secret_weapon_lv(lvId)?.q_upgrade_cost));
});

export const getGodEquipStengthRp = (godId: bigint): boolean =>
  gear.getGodEquipSlots().some(slot => hasGodEquipSlotRp(godId, slot));

/**
 * The highest level is tested with the level really reached, the other limits and the cost with at
 * least 1. A slot at 0 is thus checked against the limits of level 2 and the cost at level 1.
 */
export const hasGodEquipSlotRp = ownGodRule(({ godId }, slot: number) => {
  const reached = GodDataCtrl.Instance.getEquipStrengthLv(godId, slot);
  if (!funcHasOpen(STRENGTHENING) || gear.isGodEquipStrenthMaxLv(reached, godId)) return false;
  // A slot that was never strengthened is judged as one of level 1.
  const level = Math.max(reached, 1);
  return (
    !gear.isLimitGodStar(level + 1, godId) &&
    !gear.isLimitGodFireStrengthLv(level + 1, godId) &&
    holdsAll(gear.getStrengthCost(slot, level, 1))
  );
});

/**
 * Tests the function and the god's level here, while the stars are tested in wearableArms. The
 * offered arms are gathered once and then tried at every position.
 */
export const hasArmTargetRP = ownGodRule(god => {
  if (!funcHasOpen(ARMS) || god.level < globalValue(ARMS_LEVEL)) return false;
  const offered = wearableArms(god);
  return q_godemblem_open.values().some(position => hasBetterArm(god, position.q_Id, offered));
});

/**
 * Answers for a single position and, unlike hasArmTargetRP, doesn't ask for the function or the
 * god's level itself.
 */
export const hasBestArmWear = ownGodRule((god, slot: number) => hasBetterArm(god, slot, wearableArms(god)));

/** The arms of the bag that a god may wear beside those that it has. */
function wearableArms(god: GodPictorialInfo): Arm[] {
  // Below the required stars nothing is offered; a god with exactly that many already qualifies.
  return god.starCnt < globalValue(ARMS_STAR) ? [] : armsFor(god, god.arms);
}
