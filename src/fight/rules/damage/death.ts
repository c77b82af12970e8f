/*
 * Takes a fighter from zero hit points to its death, or lets a passive skill save it. The check
 * after an injury asks the listeners first, then either plays a feigned death or runs the real one
 * and tells of the kill. The kill by a dragon is a shorter route that empties the hit points
 * itself. Listeners can cause further hits, so two weak sets mark who may still be saved and whose
 * death has begun.
 */
import { H5Console } from '../../../framework/h5Console';
import { TEAM_ENEMY } from '../../constants';
import { StateMachineHelper } from '../../fighter/animation/stateMachineHelper';
import type { Player3D } from '../../fighter/player3D';
import { fightLog } from '../util/fightLog';
import { dragonEvents, feignsDeath, fightOf, tellEveryone } from '../util/people';
import { BeInjureType, type ValueStruct } from './hitRecords';

/**
 * Stands for the skill id when the damage value has no skill row.
 */
export const NO_SKILL = -1;

/** What follows the cut of a damage value. */
export function handleValueStructStep2(
  value: ValueStruct,
  source: Player3D,
  target: Player3D,
  amount: number,
  _isCrit = false,
) {
  fightOf(target)?.onPeopleBeInjure(target, amount);
  const isSkill = value.beInjureType === BeInjureType.Skill;
  handlePeopleAfterInjure(source, target, isSkill, value.skills?.q_id ?? NO_SKILL, value.isHolyInjure);
}

/** Lets a fighter without hit points die, unless a passive skill saves it. */
export function handlePeopleAfterInjure(
  source: Player3D,
  target: Player3D,
  isSkill: boolean,
  skillId: number,
  noKillHook = false,
) {
  if (target.health.getHp() > 0 || hasDied(target)) return;
  // The mark must cover both rounds below, as `canStillBeSaved` is true only while it is set.
  falling.add(target);
  tellEveryone(target, cpu => cpu.onSeePeoplePrepareToHp0(target));
  // Starts after everybody has heard the first round, so these listeners see what that round
  // healed.
  tellEveryone(target, cpu => cpu.onSeePeoplePrepareToHp0Level2(target));
  falling.delete(target);
  // Asked again, because a listener may have healed the target, or a nested hit may have killed
  // it.
  if (target.health.getHp() > 0 || hasDied(target)) return;
  if (feignsDeath(target)) playDead(target);
  else handleHpAt0(source, target, isSkill, skillId, noKillHook);
}

export function handleHpAt0(
  killer: Player3D,
  dead: Player3D,
  isSkill: boolean,
  skillId: number,
  noKillHook = false,
) {
  // Set before anybody is told: a hit from a listener then finds `hasDied` true and can't start a
  // second death.
  dying.add(dead);
  tellEveryone(dead, cpu => cpu.onSeePeopleDiePre(dead));
  die(dead);
  if (killer.isDeleted || dead.isDeleted) return;
  // `noKillHook` silences just the killer's own hook; the others still hear of the death.
  if (!noKillHook) killer.getCPU()?.onKillOtherWithSkill(skillId, dead);
  tellOfDeath(killer, dead, isSkill);
}

/** Kills at once, whatever the victim's hit points and shields. */
export function dragonKill(killer: Player3D, victim: Player3D) {
  if (hasDied(victim)) return;
  if (fightOf(victim)?.rules.team2IgnoreDragonKill && victim.teamID === TEAM_ENEMY) {
    H5Console.log('Team 2 is immune to the kill of dragons');
    return;
  }
  H5Console.log(`A dragon kills ${victim.getDebugName()}`);
  victim.health.setHp(0);
  // Hit points aren't read again after this, so a heal from a listener doesn't stop the death, but
  // feigning does.
  tellEveryone(victim, cpu => cpu.onSeePeoplePrepareToHp0ForDragon(victim));
  if (feignsDeath(victim)) playDead(victim);
  else if (!hasDied(victim)) handleHpAt0ForDragonKill(killer, victim);
}

export function handleHpAt0ForDragonKill(killer: Player3D, victim: Player3D) {
  dying.add(victim);
  die(victim);
  if (!killer.isDeleted && !victim.isDeleted) tellOfDeath(killer, victim, false);
}

export function handleRelive(_source: unknown, fighter: Player3D, _skill?: unknown) {
  if (fighter.isDeleted) return;
  // Filled before `relive`, so whatever that sets off finds full hit points.
  fighter.health.setHp(fighter.health.getHpMax());
  fighter.relive();
  StateMachineHelper.enterIdle(fighter.motion.getStateMachine());
}

/** Those without hit points whom a passive skill may yet save: a heal still reaches them. */
const falling = new WeakSet<object>();
export const canStillBeSaved = (fighter: object) => falling.has(fighter);

/** Those whose death has begun and isn't shown yet. */
const dying = new WeakSet<Player3D>();

/** Hits nest: an inner one may have killed the target of the outer, which must not die a second time. */
export const hasDied = (fighter: Player3D) => fighter.isDeleted || fighter.m_dieState || dying.has(fighter);

/**
 * Shows the death only: no `onDie`, no buff trigger, and the fight isn't told.
 */
function playDead(fighter: Player3D) {
  StateMachineHelper.forceEnterIdle(fighter.motion.getStateMachine());
  StateMachineHelper.enterDie(fighter.motion.getStateMachine());
}

function die(fighter: Player3D) {
  const fight = fightOf(fighter);
  // The trigger runs while the dying mark is still set. The mark goes before the early return, so
  // a deleted fighter doesn't keep it.
  fighter.getBuffManager()?.onBuffTriggerPlayerDie();
  dying.delete(fighter);
  if (!fight || fighter.isDeleted) return;
  StateMachineHelper.enterIdle(fighter.motion.getStateMachine());
  StateMachineHelper.enterDie(fighter.motion.getStateMachine());
  fighter.onDie();
  fightLog(fighter, () => 'dies');
  fighter.getPhantomManager()?.clear();
  if (!fight.isDeleted) fight.onPeopleDie(fighter);
}

function tellOfDeath(killer: Player3D, dead: Player3D, isSkill: boolean) {
  // Looked up before the listeners run, and tested after them, as they may end the fight.
  const fight = fightOf(dead);
  tellEveryone(dead, cpu => {
    cpu.onSeePeopleDie(dead);
    cpu.onSeePeopleKillPeople(killer, dead, isSkill);
  });
  if (!fight || fight.isDeleted) return;
  dragonEvents(dead)?.onPeopleDie(dead);
  if (dead.isPhantom())
    fight.field
      .getPlayerManager()
      .getPlayer(dead.getFightData().controlSourcePID)
      ?.getCPU()
      ?.onPhantomBeKill(killer);
}
