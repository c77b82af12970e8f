/*
 * Takes a strike, or a list of damage or heals, and passes it to the functions that work it out. A
 * strike first makes its target react, then shows its hit, and last deals its damage, as an attack
 * or as a skill. Lists go through one entry at a time. The fields lend the functions of the
 * neighbouring modules to callers that hold the class or its `Instance`.
 */
import { q_skill_atkevent, q_skill_bullet } from '../../../data/config/skillTables';
import type { Player3D } from '../../fighter/player3D';
import { fightOf, isGone } from '../util/people';
import { handleHpAt0, handlePeopleAfterInjure, handleRelive, handleValueStructStep2 } from './death';
import { showInjureText } from './fightTextUtil';
import { handleAddHpStructSingle } from './healing';
import {
  type FightMessageParam,
  NORMAL_ATTACK_ID,
  type ValueStruct,
  type ValueStructAddHp,
} from './hitRecords';
import { handleValueStructSingleLoseHp } from './hpCut';
import { handleTargetInjureAction, handleTargetMove, needPlayInjureEffect, showHit } from './reactions';
import { handleAttack, handleSkill } from './strikes';
import { handleBeInjureTogether, handleReboundInjure, handleValueStructSingle } from './valueDamage';

/** Turns strikes, damage and heals into their effects. It keeps nothing between calls. */
export class FightMessageHandler {
  static readonly Instance = new FightMessageHandler();

  static readonly handleReboundInjure = handleReboundInjure;
  static readonly handleBeInjureTogether = handleBeInjureTogether;
  static readonly handleValueStructStep2 = handleValueStructStep2;
  static readonly handlePeopleAfterInjure = handlePeopleAfterInjure;
  static readonly handleHpAt0 = handleHpAt0;
  static readonly showInjureText = showInjureText;

  readonly handleAttack = handleAttack;
  readonly handleSkill = handleSkill;
  readonly handleValueStructSingle = handleValueStructSingle;
  readonly handleValueStructSingleLoseHp = handleValueStructSingleLoseHp;
  readonly handleAddHpStructSingle = handleAddHpStructSingle;
  /**
   * The same function as `handleRelive`, so a change to one name has to cover the other.
   */
  readonly handleReliveMessage = handleRelive;
  readonly handleRelive = handleRelive;
  readonly needPlayInjureEffect = needPlayInjureEffect;
  readonly handleTargetMove = handleTargetMove;
  readonly handleTargetInjureAction = handleTargetInjureAction;

  /** One strike. It is only seen behind a fight's end, and in a replay, whose record has the reactions and the damage. */
  handleFightMessage({ usp: use, target, attackEvent }: FightMessageParam) {
    const caster = use?.self;
    if (!caster || !target || isGone(caster) || isGone(target)) return;
    const fight = fightOf(caster);
    if (!fight) return;
    const event = q_skill_atkevent.find(attackEvent?.getID());
    // False in a server fight and once the fight's end is noted: `showHit` still runs then, but
    // reactions and damage are left out.
    const counts = !fight.isServerFight && !fight.m_checkedFightOver;

    // An event id without a row leaves out the reactions, not the damage.
    if (event && counts && target.motion.stateMachineCanBeEnterAttack()) {
      handleTargetInjureAction(caster, target, event);
      // When the event shoots a bullet, the push comes from the bullet's row. A bullet without a
      // row pushes nobody.
      const mover = event.q_shootBulletID ? q_skill_bullet.find(event.q_shootBulletID) : event;
      if (mover) handleTargetMove(caster, target, mover.q_targetMoveEvent);
    }
    showHit(caster, target, event);
    if (!counts) return;
    // `handleAttack` answers whether the after-effects are due. On this path they follow normal
    // attacks only.
    if (!use.isNormalAttack) handleSkill(caster, target, use, event);
    else if (handleAttack(caster, target, use))
      handlePeopleAfterInjure(caster, target, false, NORMAL_ATTACK_ID);
  }

  /**
   * In list order, so a later value meets the target as the earlier ones left it.
   */
  handleValueStructList(values: readonly ValueStruct[], source: Player3D, target: Player3D) {
    for (const value of values) handleValueStructSingle(value, source, target);
  }

  handleAddHpStructList(heals: readonly ValueStructAddHp[], healer: Player3D, target: Player3D) {
    for (const heal of heals) handleAddHpStructSingle(heal, healer, target);
  }
}
