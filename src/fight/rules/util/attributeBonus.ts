/*
 * Adds attribute bonuses to a fighter's data by attribute id. One handler writes into the record
 * of the bonus's source, the other into the fight's additions; both look the field up in FIELDS
 * and finish in takeEffect, which lets life and starting anger count at once. Values are added up,
 * so applying a bonus twice counts it twice. An id without fields changes nothing.
 */
import type { GodInfo } from '../../../protocol/godRecords';
import type { FightAdditions } from '../../fighter/fightAdditions';
import type { GEField } from '../../fighter/fightData';
import type { Player3D } from '../../fighter/player3D';

/** Where a bonus comes from. Each source has a record of its own in the fighter's data. */
export enum AttrBonusGroup {
  /**
   * The numbers are places in BONUS_RECORDS, counted from 1, so the two must keep the same order.
   */
  TroopElement = 1,
  Hallow = 2,
  Office = 3,
  Statue = 4,
  Normal = 5,
}

/**
 * Read at group - 1: Office is 3 and finds index 2, geAchieveAttr.
 */
export const BONUS_RECORDS = [
  'geAttr',
  'geHolyAttr',
  'geAchieveAttr',
  'geStatueAttr',
  'geNormalAttr',
] as const;

/**
 * These ids have names because the code below treats them specially, besides adding the value.
 */
const HP_MAX = 2;
const HP_MAX_PER = 102;
const DAMAGE_REDUCTION = 115;
const START_ANGER = 182;

/** By attribute id: its field in a bonus record, and among the fight's additions. */
const FIELDS = {
  [HP_MAX]: ['ge_addHpMax', 'addHpMax'],
  10: ['ge_addAttack', 'addAttack'],
  11: ['ge_addMagicAttack', 'addMagicAttack'],
  12: ['ge_addDefence', 'addDefence'],
  13: ['ge_addMagicDefence', 'addMagicDefence'],
  [HP_MAX_PER]: ['ge_addHpMaxPer', 'addHpMaxPer'],
  110: ['ge_addAttackPer', 'addAttackPer'],
  111: ['ge_addMagicAttackPer', 'addMagicAttackPer'],
  112: ['ge_addDefenceUpRate', 'addDefenceUpRate'],
  113: ['ge_addMagicDefencePer', 'addMagicDefencePer'],
  114: ['ge_addDmgAdd', 'addDmgAdd'],
  [DAMAGE_REDUCTION]: ['ge_addDmgReduce', 'addDmgReduce'],
  120: ['ge_addDodgePer', 'addDodgePer'],
  121: ['ge_addHitPer', 'addHitPer'],
  122: ['ge_addCritRatePer', 'addCritRatePer'],
  123: ['ge_addAniCritRatePer', 'addAniCritRatePer'],
  124: ['ge_critInjureUpRate', 'critInjureUpRate'],
  125: ['ge_beCritIninjureDownRate', 'beCritIninjureDownRate'],
  126: ['ge_addCureUpRate', 'addCureUpRate'],
  127: ['ge_addCureRecUpRate', 'addCureRecUpRate'],
  150: ['ge_addAniBuff', 'addAniBuff'],
  151: ['ge_addNegUpRate', 'addNegUpRate'],
  [START_ANGER]: ['ge_initAngle', 'addInitAngle'],
  183: ['ge_killAngle', 'addKillAngle'],
} as const satisfies Record<number, readonly [GEField, keyof FightAdditions]>;

/**
 * The check comes before the cast, so an id that is not listed gives null instead of an undefined
 * pair.
 */
const fieldsOf = (id: number) => (id in FIELDS ? FIELDS[id as keyof typeof FIELDS] : null);

export function handleGodElementAddAttr(
  fighter: Player3D,
  id: number,
  value: number,
  group: AttrBonusGroup | number,
) {
  // A group outside 1 to 5 has no record, and the call then leaves the fighter untouched.
  const record = BONUS_RECORDS[group - 1];
  const fields = fieldsOf(id);
  if (!record || !fields) return;
  fighter.getFightData()[record][fields[0]] += value;
  // It counts as more life, which he has from the start.
  if (id === DAMAGE_REDUCTION) fighter.health.addHp(fighter.health.getHpMax(), true);
  // Comes after the value is stored, so that a maximum which depends on it is read with the bonus
  // included.
  takeEffect(fighter, id, value);
}

/**
 * Unlike the handler above, it does nothing more for damage reduction than store it.
 */
export function handleNormalAddAttr(fighter: Player3D, id: number, value: number) {
  const fields = fieldsOf(id);
  if (!fields) return;
  fighter.getFightData().additions[fields[1]] += value;
  takeEffect(fighter, id, value);
}

function takeEffect(fighter: Player3D, id: number, value: number) {
  // Life is raised by the whole maximum, not by the bonus, whereas anger gets just the value
  // itself.
  if (id === HP_MAX || id === HP_MAX_PER) fighter.health.addHp(fighter.health.getHpMax(), true);
  else if (id === START_ANGER) fighter.anger.addSp(value);
}

/** A god's attributes for this kind of fight. Records of other players may come without those against the game. */
export const getAbility = (god: GodInfo, isPVE: boolean) =>
  isPVE && god.abilityInfoPve?.maxHp ? god.abilityInfoPve : god.abilityInfo;

/**
 * Takes numbers as text or bigint too. Number is exact for whole values up to 2 to the power of
 * 53; larger ones are rounded.
 */
export function setPlayerHpSp(fighter: Player3D, hp: number | string | bigint, sp: number | string | bigint) {
  fighter.health.setHp(Number(hp));
  fighter.anger.setSp(Number(sp));
}
