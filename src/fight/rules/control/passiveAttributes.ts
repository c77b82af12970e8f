/*
 * Moves the attributes of a status result into the additions in the fighter's data, and clears
 * them again. `ADDITIONS` is the one table for both directions, so an attribute entered there is
 * both added and removed. Values add up over calls, which is why learning anew needs
 * `clearPassiveAttr` first.
 */
import type { FightAdditions } from '../../fighter/fightAdditions';
import type { Player3D } from '../../fighter/player3D';
import type { StatusAttribute, StatusResult } from '../statuses/statusResult';

/** Where the fighter's data keeps each attribute of a status result. */
const ADDITIONS = {
  hpMax: 'addHpMax',
  hpMaxPer: 'addHpMaxPer',
  spMax: 'addSpMax',
  attack: 'addAttack',
  attackUpRate: 'addAttackPer',
  magicAttack: 'addMagicAttack',
  defence: 'addDefence',
  defenceUpRate: 'addDefenceUpRate',
  magicDefence: 'addMagicDefence',
  hit: 'addHitPer',
  dodge: 'addDodgePer',
  critRate: 'addCritRatePer',
  antiCritRate: 'addAniCritRatePer',
  forceCritRate: 'addForceCritRate',
  critInjureUpRate: 'critInjureUpRate',
  beCritIninjureDownRate: 'beCritIninjureDownRate',
  dmgAdd: 'addDmgAdd',
  dmgReduce: 'addDmgReduce',
  skillDmgAdd: 'addSkillDmgAdd',
  dynamicDmgAddValue: 'addDynamicDmgAdd',
  addNormalAttackInjureAddPer: 'addNormalAttackInjureAddPer',
  injurePlus: 'addInjureBigger',
  beInjurePlus: 'addBeInjurePlus',
  beContinuousInjurePlus: 'addBeContinuousInjurePlus',
  reduceInjureRate: 'addReduceInjureRate',
  reboundInjureRate: 'addReboundInjureRate',
  normalAttackIgnoreDefenceRate: 'addNormalAttackIgnoreDefenceReate',
  skillIgnoreDefenceRate: 'addSkillIgnoreDefenceReate',
  aniBuff: 'addAniBuff',
  negUP: 'addNegUpRate',
  aniSkillRate: 'addAniSkillRate',
  cureRecUpRate: 'addCureUpRate',
  beCureRecUpRate: 'addCureRecUpRate',
  beCureRecUpRateLevel1: 'addCureRecUpRateLevel1',
  suckBlood: 'addSuckBlood',
  critSuckBlood: 'addCritSuckBlood',
  skillSuckBlood: 'addSkillSuckBlood',
  spRecover: 'addSpAdd',
  allSpRecoverRate: 'addAllSpUpRate',
  cutSpReduce: 'addCutSpReduce',
  hitAngerUpRate: 'addHitAngerUpRate',
  attackAngerUpRate: 'addAttackAngerUpRate',
  moveSpeedUpRate: 'addMoveSpeedUpRate',
} as const satisfies Record<StatusAttribute | 'dynamicDmgAddValue', keyof FightAdditions>;

/**
 * Lets the loop pass over fields of a result that are no attributes, such as `immuneBuffTyps`, and
 * narrows the type for the lookup.
 */
const isAddition = (field: string): field is keyof typeof ADDITIONS => field in ADDITIONS;

/** Adds a result's attributes to a fighter for the rest of the fight. Its hit points grow with their maximum. */
export function applyPassiveAttr(result: StatusResult | null, fighter: Player3D) {
  if (!result) return;
  // A fighter at 0 hit points is left out, so that a higher maximum can't bring it back to life.
  const changesHpMax = !!(result.hpMax || result.hpMaxPer) && fighter.health.getHp() > 0;
  // Read before the additions change, to measure the growth below. If the maximum goes from 1000
  // to 1200, a fighter with 600 gets 800. If it falls, the difference counts as 0 and nothing is
  // taken off here.
  const hpMax = changesHpMax ? fighter.health.getHpMax() : 0;
  const { additions } = fighter.getFightData();
  // A missing value counts as 0; adding undefined would turn the sum into NaN for good.
  for (const field in result) if (isAddition(field)) additions[ADDITIONS[field]] += result[field] || 0;
  if (changesHpMax)
    fighter.health.setHp(fighter.health.getHp() + Math.max(0, fighter.health.getHpMax() - hpMax));
}

/** Takes away all that passive skills have added, so that it doesn't count twice when they are learned again. */
export function clearPassiveAttr(fighter: Player3D) {
  const { additions } = fighter.getFightData();
  additions.clearAddAttr();
  // Sets every field of the table to 0, whatever `clearAddAttr` covers. Hit points that came with
  // a higher maximum aren't taken back by this loop.
  for (const field of Object.values(ADDITIONS)) additions[field] = 0;
}
