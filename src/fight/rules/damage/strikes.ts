/*
 * Carries out a strike of one fighter on another, as a normal attack or as a skill. A normal
 * attack is worked out here from the miss test through critical hit, passive skills, sharing and
 * transfer to landAttack. A skill is merely checked here and then handed to
 * handleMainEffectAutoTarget, together with the additions that go along. The hooks called on the
 * way can delete a fighter, which is why that is tested again and again.
 */
import { WHOLE } from '../../../data/config/shares';
import { q_skills } from '../../../data/config/skillTables';
import { H5Console } from '../../../framework/h5Console';
import type { Player3D } from '../../fighter/player3D';
import { collectAdditionSkill, goesAlong, handleMainEffectAutoTarget } from '../control/skillEffects';
import type { AtkEventRow } from '../rows';
import { changeSkillToLevelSkill } from '../statuses/skillValues';
import { fightLog } from '../util/fightLog';
import { dragonEvents, feignsDeath, fightOf } from '../util/people';
import { attackAddSp, beAttackAddSp } from './anger';
import { FightCalculate, IMMUNE_TO_NORMAL_ATTACKS } from './fightCalculate';
import { FightTextUtil } from './fightTextUtil';
import { handlePlayerCritSuckBlood, handlePlayerSuckBlood } from './healing';
import {
  BeInjureType,
  NORMAL_ATTACK_ID,
  PreCalculateAttackParam,
  SkillParamEx,
  UseSkillEnum,
  type UseSkillParam,
} from './hitRecords';
import { handleInjureShare } from './sharing';
import {
  countDealt,
  handleTransferInjureNormalAttack,
  landAttack,
  prepareCut,
  tellOfCrit,
} from './valueDamage';

const eitherDeleted = (a: Player3D, b: Player3D) => a.isDeleted || b.isDeleted;

/** A normal attack. Tells whether it was applied; the caller then asks whether the target dies. */
export function handleAttack(attacker: Player3D, target: Player3D, use: UseSkillParam): boolean {
  const fight = fightOf(attacker);
  if (!fight || target.isDeleted || feignsDeath(target)) return false;

  const preCalculateAttackParam = new PreCalculateAttackParam();
  // The CPU may settle parts of the outcome in this parameter, which calInjureAttack reads below,
  // so the call has to come first.
  attacker.getCPU()?.onUseSpecifiedSkill(NORMAL_ATTACK_ID, target, preCalculateAttackParam);
  if (eitherDeleted(attacker, target) || misses(attacker, target)) return false;

  let damage = FightCalculate.calInjureAttack({
    self: attacker,
    target,
    useSkillEnum: use.useSkillEnum,
    enableLvRestrain: fight.rules.enableLvRestrain,
    enableAccountLvRestrain: fight.rules.enableAccountLvRestrain,
    preCalculateAttackParam,
  });
  // Immunity to normal attacks costs the damage but not the anger: both sides gain it, although
  // the attack counts as not applied.
  if (damage === IMMUNE_TO_NORMAL_ATTACKS) raiseAnger(attacker, target, use, false);
  if (damage < 0) return false;

  const isCrit = FightCalculate.isCrit(attacker, target, null);
  if (isCrit) {
    damage *= FightCalculate.calCritInjure(attacker, target);
    tellOfCrit(attacker, target, NORMAL_ATTACK_ID);
  }
  // The critical hooks above may have removed the target.
  if (target.isDeleted) return false;
  // Rounds down, but a result of 0 becomes 1: 0.6 damage still hits for 1. Passive skills can
  // lower it to nothing afterwards.
  const whole = Math.floor(damage * FightCalculate.calElementRestrain(attacker, target)) || 1;
  fightLog(attacker, () => `attacks ${target.getDebugName()} for ${whole}`);
  dragonEvents(attacker)?.onPeopleNormalAttack(attacker, target);
  if (eitherDeleted(attacker, target)) return false;

  damage = prepareCut(attacker, target, new SkillParamEx({ cutHp: whole, isNormalAttack: true, isCrit }));
  // Healing and the dealt counter use the damage before sharing and transfer, so the attacker is
  // credited with the whole hit.
  handlePlayerSuckBlood(attacker, damage);
  if (isCrit) handlePlayerCritSuckBlood(attacker, damage);
  countDealt(attacker, damage);
  if (damage <= 0) FightTextUtil.showMissText(target);

  const hit = {
    vs: null,
    isCrit,
    injureSource: attacker,
    mainTarget: target,
    beInjureType: BeInjureType.NormalAttack,
    cutHp: damage,
    lessPer: WHOLE,
  };
  // Sharing comes first, and the transfer then works on what it has left in hit.cutHp.
  hit.cutHp = handleInjureShare(hit).cutHp;
  // With 500 left after sharing and 7000 of 10000 staying, the target takes 350, while 500 goes
  // into the record.
  const kept = Math.floor((hit.cutHp * handleTransferInjureNormalAttack(hit).lessPer) / WHOLE);
  if (kept > 0) landAttack(attacker, target, kept, hit.cutHp, isCrit);
  raiseAnger(attacker, target, use, isCrit);
  // True even if nothing was kept, since passive skills, sharers or takers may have used up the
  // damage.
  return true;
}

/** A skill's hit. Always false: damage and death come of the values that its effects yield. */
export function handleSkill(
  caster: Player3D,
  target: Player3D,
  use: UseSkillParam,
  event?: AtkEventRow,
): false {
  if (eitherDeleted(caster, target)) return false;
  const settled = new PreCalculateAttackParam();
  // The same settled parameter goes on to the main effect and to the additions, so what the CPU
  // decides here holds for the whole strike.
  caster.getCPU()?.onUseSpecifiedSkill(use.spSkillBaseID, target, settled);
  if (eitherDeleted(caster, target)) return false;
  if (use.useSkillEnum === UseSkillEnum.Big) caster.getCPU()?.onUseBigSkillToTarget(target);

  const base = q_skills.find(use.spSkillBaseID);
  const skill = base && changeSkillToLevelSkill(caster, base);
  if (!skill) {
    // Tells apart a skill without any row and one whose row has no version for the caster's level.
    H5Console.log(`Skill ${use.spSkillBaseID} has no row${base ? " for its caster's level" : ''}`);
    return false;
  }
  // Skills on the caster's own side skip the miss test, and so do those marked noFixedTarget.
  if (!use.noFixedTarget && !FightCalculate.isNowSameTeam(caster, target) && misses(caster, target))
    return false;

  // A strike without an event uses index 0.
  const index = event?.q_skillIndex ?? 0;
  handleMainEffectAutoTarget(skill, caster, target, index, use.useSkillEnum, settled);
  for (const addition of collectAdditionSkill(skill.q_lowRank))
    if (goesAlong(addition))
      handleMainEffectAutoTarget(addition, caster, target, index, use.useSkillEnum, settled);
  return false;
}

/**
 * Besides answering, this informs both CPUs and shows the label, so it should be asked once per
 * strike.
 */
function misses(attacker: Player3D, target: Player3D): boolean {
  if (!FightCalculate.isMiss(attacker, target)) return false;
  target.getCPU()?.onMiss(attacker);
  attacker.getCPU()?.onBeMiss(target);
  fightLog(attacker, () => `misses ${target.getDebugName()}`);
  FightTextUtil.showMissText(target);
  return true;
}

function raiseAnger(attacker: Player3D, target: Player3D, use: UseSkillParam, isCrit: boolean) {
  attackAddSp(attacker, target, use);
  beAttackAddSp(attacker, target, use, isCrit);
}
