/*
 * Follows a hit from the dodge through the critical strike, the damage and the knock-up to the
 * death, and runs the fitting passives at each stage. One `SkillParamEx` goes through the list in
 * order during the damage stages, so a passive reads the record as the earlier ones left it. The
 * status must have its target and conditions before the run, which `offerDamage` and
 * `handleOnPrepareToCutHp` see to for damage. Passives that answer this fighter's blows are
 * guarded by `isRunning`, because their own damage comes back to the same hook. The protected
 * helpers also serve `EventHooks`.
 */
import { D3Key } from '../../../d3/core/d3Key';
import { clock } from '../../../platform/clock';
import type { Player3D } from '../../fighter/player3D';
import { handlePlayerAddSp } from '../damage/anger';
import { FightTextUtil } from '../damage/fightTextUtil';
import { BeInjureType, type BouncingBullet, SkillParamEx, UseSkillEnum } from '../damage/hitRecords';
import type { SkillRow } from '../rows';
import { feignsDeath, fightOf, isSummoned } from '../util/people';
import { PassiveHost } from './passiveHost';
import type { PassiveSkill } from './passiveSkill';
import { collectAdditionSkill, handleMainEffectAutoTarget } from './skillEffects';
import { SkillsConstant as C } from './skillsConstant';

// the codes for the hits of one kind of use
const HURTING_WITH: Record<number, number> = {
  [UseSkillEnum.Sp1]: C.c_35,
  [UseSkillEnum.Sp2]: C.c_36,
  [UseSkillEnum.Sp3]: C.c_37,
  [UseSkillEnum.Big]: C.c_33,
};
/**
 * The same for the fighter who is hit. A use that isn't listed gives undefined, which
 * `onPrepareToCutHp` also reads as a sign that the hit came from none of these four skills.
 */
const HURT_BY: Record<number, number> = {
  [UseSkillEnum.Sp1]: C.c_75,
  [UseSkillEnum.Sp2]: C.c_76,
  [UseSkillEnum.Sp3]: C.c_77,
  [UseSkillEnum.Big]: C.c_32,
};

/** Whose death, kill or last hit point a passive means, by its `q_condition_target`. */
export const Whose = { Own: 1 } as const;
const Killed = { Teammate: 2 } as const;
/**
 * The numbers hold for one hook at a time. A 5 means the whole team here, this fighter included,
 * but in `Falling` it means the others of the team.
 */
const Dead = { Enemy: 4, Team: 5, Teammate: 6, Anyone: 8, RealEnemy: 9 } as const;
const Falling = { Teammate: 5, RealTeammate: 6, Team: 7 } as const;

/** The hooks around one hit, from the dodge to the death. `onSee...` hooks are raised on everybody. */
export class HitHooks extends PassiveHost {
  onMiss(attacker: Player3D) {
    this.fireAt(C.c_12, attacker);
  }

  onBeMiss(target: Player3D) {
    this.fireAt(C.c_14, target);
  }

  onCritTarget(target: Player3D, skillId: number) {
    for (const passive of this.m_waitStatusList) {
      // c_5 answers any critical hit, c_43 just those of the skills that the passive lists.
      const matches =
        passive.code === C.c_5 || (passive.code === C.c_43 && passive.conditionSkills.includes(skillId));
      if (!matches || passive.isCDIng()) continue;
      // The result is ignored: the passive cools down even if its effect came to nothing.
      this.runAt(passive, target);
      passive.enterCD();
    }
  }

  /** Runs what comes with a skill when it hits critically. */
  runCritAdditions(skill: SkillRow, target: Player3D, useSkillEnum: number) {
    // These additions run straight from the skill row and not as waiting passives, so no cool-down
    // or number of uses applies to them.
    for (const addition of collectAdditionSkill(skill.q_lowRank))
      if (Number(addition.q_condition) === C.c_5)
        handleMainEffectAutoTarget(addition, this._player, target, 1, useSkillEnum);
  }

  onBeCrit(attacker: Player3D) {
    this.fireAt(C.c_15, attacker);
  }

  onSeePeopleCritOther(_attacker: Player3D, victim: Player3D) {
    if (!this.isTeammate(victim)) return;
    for (const passive of this.m_waitStatusList) {
      // c_39 also covers a critical hit on this fighter, while c_38 leaves it out.
      const matches = passive.code === C.c_39 || (passive.code === C.c_38 && victim !== this._player);
      if (matches && passive.isReady() && this.runAt(passive, victim)) this.settle(passive, 'ULC', victim);
    }
  }

  onPrepareToCutTargetHp(victim: Player3D, hit: SkillParamEx) {
    for (const passive of this.m_waitStatusList) {
      const { code } = passive;
      // A hit can suit several codes. One with Sp2 that isn't a normal attack runs the passives of
      // c_22 and of c_36.
      if (
        code === C.c_22 ||
        (code === C.c_28 && hit.isNormalAttack) ||
        code === HURTING_WITH[hit.useSkillEnum]
      )
        this.handleToCutTargetHp(passive, victim, hit);
    }
    if (hit.useSkillEnum === UseSkillEnum.Big) this.triggerBuffs(C.c_33);
  }

  onPrepareToCutHp(attacker: Player3D, hit: SkillParamEx) {
    // Has to come first, since `handleOnPrepareToCutHp` gives the attacker to the status as a
    // condition and would otherwise fall back on this fighter.
    hit.attacker = attacker;
    const byUse = HURT_BY[hit.useSkillEnum];
    for (const passive of this.m_waitStatusList) {
      if (!passive.isReady()) continue;
      passive.getStatus().setTarget(attacker);
      const { code } = passive;
      // c_81 takes a hit by any of the four listed skills, unless the damage comes from a buff.
      const matches =
        code === C.c_21 ||
        code === byUse ||
        (code === C.c_27 && hit.isNormalAttack) ||
        (code === C.c_81 && !hit.isBuffInjure && byUse !== undefined);
      if (matches && this.handleOnPrepareToCutHp(passive, attacker, hit))
        this.settle(passive, 'LCU', attacker, hit);
    }
    // Comes after the passives, so that the buffs are given the damage as the passives have left
    // it.
    this.triggerBuffs(C.c_21, hit.cutHp);
  }

  onSeePeoplePrepareToCutTargetHp(attacker: Player3D, victim: Player3D, hit: SkillParamEx) {
    hit.attacker = attacker;
    const byTeam = this.isTeammate(attacker);
    // A pet counts as this fighter's own if its control source is this fighter's `pID`.
    const byOwnPet = attacker.isPetBB() && attacker.getFightData().controlSourcePID === this._player.pID;
    for (const passive of this.m_waitStatusList) {
      const { code } = passive;
      // c_87 is aimed at the teammate who strikes; the codes below it are aimed at the victim.
      if (code === C.c_87 && byTeam) this.handleToCutTargetHp(passive, attacker, hit);
      else if (
        (code === C.c_98 && this.isTeammate(victim)) ||
        (code === C.c_90 && byTeam) ||
        (byOwnPet && (code === C.c_91 || (code === C.c_94 && hit.isNormalAttack)))
      )
        this.handleToCutTargetHp(passive, victim, hit);
    }
  }

  onPeoplePrepareToBeBuffCutHp(receiver: Player3D, hit: SkillParamEx) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_69) continue;
      const status = passive.getStatus();
      // Fills the status by hand, as the run below is given no other fighter. Neither cool-down
      // nor uses are checked, and nothing is settled.
      this.offer(passive, hit);
      status.addCalculateValueParam(D3Key.CALCULATE_PARAM_KEY_CUTHP, hit.cutHp);
      status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_ISCRIT, hit.isCrit);
      status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_BUFFBTYPE, hit.buffBType);
      status.setTarget(receiver);
      this.run(passive, null, hit);
    }
  }

  onStep2ToCutHp(hit: SkillParamEx) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_83 || !passive.isReady()) continue;
      // Offered afresh for each passive. If the first lowers `cutHp` from 800 to 500, the second
      // reckons with 500.
      this.offerDamage(passive, hit);
      if (this.run(passive, null, hit)) this.settle(passive, 'LCU', null, hit);
    }
  }

  /** Answers a tick later, so that a counter-attack never runs inside the blow that it answers. */
  onBeInjurePassiveSkill(attacker: Player3D | null, injureType: number) {
    // Without a passive for this kind of injury no timer is set. Being ready doesn't count yet.
    if (!this.m_waitStatusList.some(passive => this._checkBeInjurePassiveSkill(passive, injureType))) return;
    // Cool-down and uses are checked when the tick comes, because they may have changed since the
    // blow. The list is read anew as well.
    clock.once(1, this, () => {
      for (const passive of this.m_waitStatusList) {
        if (
          this._checkBeInjurePassiveSkill(passive, injureType) &&
          passive.isReady() &&
          this.runAt(passive, attacker)
        )
          this.settle(passive, 'ULC');
      }
    });
  }

  onSeePeopleBeInjure(injured: Player3D) {
    if (!this.isTeammate(injured)) return;
    for (const passive of this.m_waitStatusList)
      if (passive.code === C.c_47 && passive.isReady() && this.runAt(passive, injured))
        this.settle(passive, 'ULC');
  }

  onBounceBulletHit(bullet: BouncingBullet, target: Player3D) {
    for (const passive of this.m_waitStatusList) {
      if (!this.aimsReady(passive, target, C.c_86)) continue;
      // Gives the script the bullet itself to work on, in a record made for this passive alone.
      this.offer(passive, new SkillParamEx({ bullet }));
      if (this.run(passive, target)) this.settle(passive, 'LCU', target);
    }
  }

  onPrepareBeStrike(attacker: Player3D, knock: SkillParamEx) {
    this.fireWithRecord(C.c_29, attacker, knock);
  }

  onStrikeUpOther(victim: Player3D) {
    for (const passive of this.m_waitStatusList)
      if (passive.code === C.c_70 && !passive.isCDIng() && this.run(passive, victim))
        this.settle(passive, 'LC', victim);
  }

  onSeePeopleBeStrikeUp(victim: Player3D) {
    // Just fighters outside the team count; a teammate who is struck up sets off nothing.
    if (this.isTeammate(victim)) return;
    for (const passive of this.m_waitStatusList)
      if (passive.code === C.c_95 && !passive.isCDIng() && this.runAt(passive, victim))
        this.settle(passive, 'LC', victim);
  }

  onSeePeoplePrepareToHp0(victim: Player3D) {
    const isOwn = victim === this._player;
    for (const passive of this.m_waitStatusList) {
      // Asked again for each passive. Once one of them has brought the victim back above 0 hit
      // points, the rest are passed over and keep their uses.
      if (!this.canSave(passive, victim)) continue;
      const { code, conditionTarget: whose } = passive;
      if (whose === Whose.Own) {
        if (isOwn && (code === C.c_23 || code === C.c_63)) this.runCounted(passive);
      } else if (code === C.c_23 && this.isTeammate(victim)) {
        // For a summoned teammate, 5 gives true and 6 gives false, so the second passive is
        // skipped. With 7 the next line lets everyone on the team through, this fighter too.
        const other = whose === Falling.Teammate || (whose === Falling.RealTeammate && !isSummoned(victim));
        if (whose !== Falling.Team && (isOwn || !other)) continue;
        passive.getStatus().setTarget(victim);
        this.run(passive);
        // Saving somebody else costs one use whether or not it works, and isn't settled, unlike
        // the saving of oneself through `runCounted`.
        passive.addCount();
      }
    }
  }

  onSeePeoplePrepareToHp0Level2(victim: Player3D) {
    this.saveSelf(C.c_53, victim);
  }

  onSeePeoplePrepareToHp0ForDragon(victim: Player3D) {
    this.saveSelf(C.c_63, victim);
  }

  onSeePeopleDiePre(dead: Player3D) {
    // Leaves the deaths of real enemies, the one kind that this hook answers.
    if (this.isTeammate(dead) || isSummoned(dead)) return;
    for (const passive of this.m_waitStatusList) {
      const matches = passive.code === C.c_96 && passive.conditionTarget === Dead.RealEnemy;
      if (matches && passive.isReady() && this.runAt(passive, dead)) this.settle(passive, 'ULC');
    }
  }

  onSeePeopleDie(dead: Player3D) {
    for (const passive of this.m_waitStatusList) {
      // c_10 goes by the side of the dead, c_42 by whether it was this fighter's current main
      // target.
      const matches =
        passive.code === C.c_10
          ? this.meansDeath(passive.conditionTarget, dead)
          : passive.code === C.c_42 && dead === this._player.targets.peekMainTarget();
      if (matches && passive.isReady()) this.handleStatus(passive, dead);
    }
  }

  onSeePeopleKillPeople(killer: Player3D, dead: Player3D, _isSkill = false) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_11 || !passive.isReady()) continue;
      // For its own kill the passive is aimed at the dead. When a teammate is killed, it is aimed
      // at the killer, who is also given as the attacker.
      if (passive.conditionTarget === Whose.Own && killer === this._player) this.handleStatus(passive, dead);
      else if (passive.conditionTarget === Killed.Teammate && this.isTeammate(dead) && !isSummoned(dead)) {
        passive.getStatus().addConditionOwner(D3Key.CONDITION_OWNER_KEY_ATTACKER, killer);
        this.handleStatus(passive, killer);
      }
    }
    // Anger for a kill comes after the passives, and a summoned victim gives none.
    if (killer === this._player && !isSummoned(dead)) this.gainKillAnger();
  }

  onKillOtherWithSkill(skillId: number, dead: Player3D) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code === C.c_19 && passive.conditionSkills.includes(skillId) && passive.isReady())
        this.handleStatus(passive, dead);
    }
  }

  /** The plain hook: every ready passive of the code runs, aimed at a fighter. */
  protected fireAt(code: number, other: Player3D | null) {
    for (const passive of this.m_waitStatusList)
      if (passive.code === code && passive.isReady()) this.handleStatus(passive, other);
  }

  /** For the hooks that aim every ready passive, also those that don't match. */
  protected aimsReady(passive: PassiveSkill, target: Player3D, code: number): boolean {
    if (!passive.isReady()) return false;
    passive.getStatus().setTarget(target);
    return passive.code === code;
  }

  protected fireWithRecord(code: number, other: Player3D, event: SkillParamEx) {
    for (const passive of this.m_waitStatusList) {
      if (!this.aimsReady(passive, other, code)) continue;
      this.offer(passive, event);
      if (this.run(passive, other, event)) this.settle(passive, 'LCU', other, event);
    }
  }

  /** A try costs a use, and a success another. */
  protected runCounted(passive: PassiveSkill) {
    const succeeded = this.run(passive);
    passive.addCount();
    if (succeeded) this.settle(passive, 'LCU', this._player);
  }

  private handleStatus(passive: PassiveSkill, other: Player3D | null) {
    if (this.runAt(passive, other)) this.settle(passive, 'ULC', other);
  }

  private offerDamage(passive: PassiveSkill, hit: SkillParamEx) {
    this.offer(passive, hit);
    // The damage goes in twice: as a number to calculate with and as a value that conditions can
    // test.
    passive.getStatus().addCalculateValueParam(D3Key.CALCULATE_PARAM_KEY_CUTHP, hit.cutHp);
    passive.getStatus().addConditionOwner(D3Key.CONDITION_OWNER_KEY_CUTHP, hit.cutHp);
  }

  private handleOnPrepareToCutHp(passive: PassiveSkill, other: Player3D, hit: SkillParamEx): boolean {
    const status = passive.getStatus();
    this.offerDamage(passive, hit);
    // `onPrepareToCutTargetHp` doesn't set an attacker, since this fighter is the one who strikes;
    // the fallback covers that case.
    status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_ATTACKER, hit.attacker ?? this._player);
    status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_ISCRIT, hit.isCrit);
    status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_ISREBOUNDINJURE, hit.isReboundInjure);
    return this.runAt(passive, other, hit);
  }

  /** Damage that such a passive deals raises its hook again, and must not set it off again. */
  private handleToCutTargetHp(passive: PassiveSkill, other: Player3D, hit: SkillParamEx) {
    // The mark belongs to the passive and not to the fighter, so other passives may still answer
    // the damage that this one deals.
    if (!passive.isReady() || passive.isRunning) return;
    passive.isRunning = true;
    try {
      if (this.handleOnPrepareToCutHp(passive, other, hit)) this.settle(passive, 'LCU', other, hit);
    } finally {
      // Cleared even after an exception, or the passive would stay silent from then on.
      passive.isRunning = false;
    }
  }

  private _checkBeInjurePassiveSkill({ code }: PassiveSkill, injureType: number): boolean {
    // c_6 takes any injury, c_2 normal attacks, and c_3 every other type.
    return code === C.c_6 || code === (injureType === BeInjureType.NormalAttack ? C.c_2 : C.c_3);
  }

  private canSave(passive: PassiveSkill, victim: Player3D): boolean {
    // Uses count here but the cool-down doesn't. A fighter who feigns death isn't saved, though
    // its hit points are at 0.
    return passive.hasCount() && victim.health.getHp() <= 0 && !feignsDeath(victim);
  }

  private saveSelf(code: number, victim: Player3D) {
    if (victim !== this._player) return;
    for (const passive of this.m_waitStatusList) {
      if (passive.code === code && passive.conditionTarget === Whose.Own && this.canSave(passive, victim))
        this.runCounted(passive);
    }
  }

  private meansDeath(whose: number, dead: Player3D): boolean {
    if (whose === Whose.Own) return dead === this._player;
    if (whose === Dead.Enemy) return !this.isTeammate(dead);
    if (whose === Dead.Team) return this.isTeammate(dead);
    if (whose === Dead.Teammate) return this.isTeammate(dead) && dead !== this._player;
    // Any number not handled above gives false. That includes `RealEnemy`, which is dealt with in
    // `onSeePeopleDiePre`.
    return whose === Dead.Anyone;
  }

  private gainKillAnger() {
    const player = this._player;
    // Without a fight, without the rule, or for a fighter that has no anger, nothing is gained.
    if (!fightOf(player)?.rules.enableKillAddSp || !player.getFightData().hasSp) return;
    const anger = player.fightDataGetter?.getKillAngle() ?? 0;
    // The text shows what `handlePlayerAddSp` returns, not the amount that was asked for, and
    // stays away if that is 0.
    const gained = anger > 0 ? handlePlayerAddSp(player, anger) : 0;
    if (gained > 0) FightTextUtil.showKillSpText(player.teamID, player, gained);
  }
}
