/*
 * Answers the events of one fighter's skills, thresholds, heals, buffs, phantoms and pets by
 * running the waiting passives whose code fits. A hook goes through `m_waitStatusList`, passes
 * over passives that are cooling down or have no uses left, puts the event's facts into the
 * passive's status, and runs it. Those facts have to be in place before the run, since the run
 * takes no other account of the event than its status, its target and the record. Settlement
 * follows success in some hooks, while `fireAndCool` starts the cool-down regardless. The private
 * helpers at the end hold the sequences that several hooks share.
 */
import { D3Key } from '../../../d3/core/d3Key';
import type { Player3D } from '../../fighter/player3D';
import type { FightBuff } from '../buffs/fightBuff';
import { type PreCalculateAttackParam, SkillParamEx } from '../damage/hitRecords';
import { ParamMap901Key } from '../statuses/scriptKeys';
import type { Status901 } from '../statuses/status901';
import { StatusId } from '../statuses/statusId';
import { fightLog } from '../util/fightLog';
import { HitHooks, Whose } from './hitHooks';
import type { PassiveSkill } from './passiveSkill';
import { SkillsConstant as C } from './skillsConstant';

/** The codes for each share of the hit points that is lost, of 10000, and for each amount of anger that is gained. */
const HP_LOST: Record<number, number> = {
  500: C.c_73,
  1000: C.c_66,
  2500: C.c_67,
  3000: C.c_92,
  4000: C.c_68,
  5000: C.c_93,
};
const ANGER_GAINED: Record<number, number> = { 100: C.c_49, 1000: C.c_50, 2000: C.c_51, 3000: C.c_52 };

/**
 * The hooks for skills, anger, healing, buffs and companions. `Settlement` explains their letters. Which of them heed a limit
 * of uses (`isReady`), and which only the cool-down, is agreed with the tables of skills.
 */
export class EventHooks extends HitHooks {
  // skills

  onUseSpecifiedSkill(skillId: number, target: Player3D, settled: PreCalculateAttackParam | null) {
    // Passives that answer any skill come first, then those that name this skill.
    this.onUseAnySkill(skillId, target, settled);
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_9 || passive.isCDIng()) continue;
      // The cool-down is checked once per passive, before this loop, so an id that stands twice in
      // `conditionSkills` calls the handler twice.
      for (const id of passive.conditionSkills) {
        if (id !== skillId) continue;
        passive.getStatus().addConditionOwner(D3Key.CONDITION_OWNER_KEY_TARGET, target);
        this._handleStatusOnUseSkill(passive, target, settled);
      }
    }
  }

  onUseSPSkillPre(smallSkill: number) {
    for (const passive of this.m_waitStatusList) {
      // For this code `conditionTarget` holds the number of a small skill, not a kind of fighter
      // as in the hooks for deaths. A passive with 2 answers a call with 2 and ignores one with 1.
      const matches = passive.code === C.c_17 && passive.conditionTarget === smallSkill;
      if (matches && !passive.isCDIng() && this.run(passive)) this.settle(passive, 'LC');
    }
  }

  /** At each attack event of the big skill. */
  onUseBigSkill(mainTarget: Player3D | null) {
    // The fighter's passives run before the buffs that wait for the same code, so the buffs meet
    // whatever the passives have changed.
    this.fireOwnBigSkill(C.c_8, mainTarget);
    this.triggerBuffs(C.c_8);
  }

  /**
   * Has a code of its own, apart from the hook for each attack event, and triggers no buffs.
   */
  onUseBigSkillOnlyOnce(mainTarget: Player3D | null) {
    this.fireOwnBigSkill(C.c_31, mainTarget);
  }

  onSeePeopleUseBigSkill(user: Player3D) {
    // The user's side picks the code: c_99 for a teammate's big skill, c_88 for anybody else's.
    const code = this.isTeammate(user) ? C.c_99 : C.c_88;
    for (const passive of this.m_waitStatusList)
      if (passive.code === code && !passive.isCDIng()) this._handleStatusOnUseSkill(passive, user);
  }

  onUseBigSkillToTarget(target: Player3D) {
    for (const passive of this.m_waitStatusList)
      if (passive.code === C.c_65 && !passive.isCDIng()) this._handleStatusOnUseSkill(passive, target);
  }

  onSkillCanBeForMainTarget(event: SkillParamEx) {
    // The run is aimed at this fighter itself; whatever is to be known of the skill travels in the
    // event.
    this.fireAndCool(C.c_103, this._player, event);
  }

  // hit points and anger

  onCutHpPerEvent(threshold: number) {
    this.fireThreshold(HP_LOST[threshold]);
  }

  onAddSpEvent(threshold: number) {
    this.fireThreshold(ANGER_GAINED[threshold]);
  }

  onPrepareAddSpFromAttack(target: Player3D, gain: SkillParamEx) {
    this.fireWithRecord(C.c_72, target, gain);
  }

  /**
   * Doesn't read the anger itself. The caller has to raise it at the right moment, and the
   * cool-down is all that holds back a repeat.
   */
  onSelfSpLessOrEqual1() {
    for (const passive of this.m_waitStatusList)
      if (passive.code === C.c_71 && !passive.isCDIng() && this.run(passive)) this.settle(passive, 'LC');
  }

  onSeePeopleBeAddSp(fighter: Player3D, gain: SkillParamEx) {
    this.fireAndCool(C.c_102, fighter, gain);
  }

  onSeePeopleBeCure(healed: Player3D, heal: SkillParamEx) {
    this.fireAndCool(C.c_101, healed, heal);
  }

  onSeePeopleCureToInjure(healed: Player3D, cureToInjure: number) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_82 || passive.isCDIng()) continue;
      // Each passive gets a record of its own, so nothing that one writes into it reaches the next
      // passive or the caller.
      this.offer(passive, new SkillParamEx({ cureToInjure }));
      if (this.run(passive, healed)) this.settle(passive, 'LC', healed);
    }
  }

  onCureOther(healed: Player3D) {
    // a heal that such a passive gives sets none off
    if (this.isCuring) return;
    this.isCuring = true;
    try {
      this.fireAt(C.c_18, healed);
    } finally {
      // Reset even if a passive throws; otherwise this fighter's later heals would set off
      // nothing.
      this.isCuring = false;
    }
  }
  /**
   * True just while the c_18 passives run. It covers heals given within that call; one that is put
   * off to a later tick finds it false again.
   */
  private isCuring = false;

  onCureOtherOverflow(skillId: number, overflow: number, healed: Player3D) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_26) continue;
      for (const id of passive.conditionSkills) {
        if (id !== skillId) continue;
        // The healed fighter and the amount over the top go in before the run. This hook asks for
        // neither cool-down nor uses and settles nothing, so each heal by a listed skill comes
        // through.
        passive.getStatus().setTarget(healed);
        passive.getStatus().addCalculateValueParam(D3Key.CALCULATE_PARAM_KEY_CUREOVERFLOW, overflow);
        this.run(passive);
      }
    }
  }

  onReliveEvent(_reviver: Player3D, revived: Player3D) {
    // The side of the revived fighter decides, and the passive is aimed at that fighter; the
    // reviver plays no part.
    if (this.isTeammate(revived)) this.fireAt(C.c_44, revived);
  }

  // buffs

  onUseBuffToTarget(target: Player3D, buff: SkillParamEx) {
    this.fireAndCool(C.c_100, target, buff);
  }

  onPrepareBeAddBuff(adder: Player3D, buff: SkillParamEx) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_7 || !passive.isReady()) continue;
      // Offers the buff's id and two types as conditions, but not the debuff flag, which
      // `runForAddedBuff` adds for the other buff hooks.
      this.offerBuff(passive, buff);
      if (this.runAt(passive, adder, buff)) this.settle(passive, 'LCU', adder, buff);
    }
  }

  /**
   * Aimed at the fighter about to receive the buff and held back by the cool-down alone, whereas
   * `onAlreadyBeAddBuff` aims at the one who gave it and also heeds uses.
   */
  onPrepareToAddBuff(target: Player3D, buff: SkillParamEx) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code === C.c_34 && !passive.isCDIng() && this.runForAddedBuff(passive, target, buff))
        this.settle(passive, 'LC', target, buff);
    }
  }

  onAlreadyBeAddBuff(adder: Player3D, buff: SkillParamEx) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code === C.c_80 && passive.isReady() && this.runForAddedBuff(passive, adder, buff))
        this.settle(passive, 'LCU', adder, buff);
    }
  }

  /** A buff of this fighter's has taken hold: a script may spread it from here. */
  onBuffStarted(buff: FightBuff) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_60 || !passive.isReady()) continue;
      const { q_id: buffID, q_type: buffType, q_typeB: buffBType, q_is_debuff: isDebuff } = buff.getBuffs();
      const carrier = buff.getTarget();
      // Carries the running buff and both ends of it, this fighter and the carrier, beside the
      // plain ids. It is built anew for each passive, so they can't alter each other's record.
      const event = new SkillParamEx({
        buffID,
        buffType,
        buffBType,
        isDebuff,
        buffUser60: this._player,
        buffTarget60: carrier,
        buff60: buff,
      });
      if (this.runForAddedBuff(passive, carrier, event)) this.settle(passive, 'LCU', carrier, event);
    }
  }

  onBeDispelOneBuffPre(buff: FightBuff) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_74 || !passive.hasCount()) continue;
      // The cast to `Status901` rests on this test. Passives with another main effect still run,
      // but without the buff in hand.
      if (passive.getSkills().q_main_effect === StatusId.Script)
        (passive.getStatus() as Status901).add901ParamMapValue(ParamMap901Key.buffFightBuff, buff);
      this.runCounted(passive);
    }
  }

  onDispelOneBuff() {
    fightLog(this._player, () => 'dispels a buff');
    for (const passive of this.m_waitStatusList)
      if (passive.code === C.c_64 && passive.hasCount()) this.runCounted(passive);
  }

  // phantoms and pets

  onPrepareToMakePhantomLearnGodSkill(event: SkillParamEx) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== C.c_97 || !passive.isReady()) continue;
      this.offer(passive, event);
      if (this.run(passive)) this.settle(passive, 'ULC');
    }
  }

  /**
   * Hands the phantom over as the target, so a passive acts on it and not on this fighter.
   */
  onControlPhantom(phantom: Player3D) {
    this.fireForPhantom(C.c_85, phantom);
  }

  onPhantomDiePre(phantom: Player3D) {
    this.fireForPhantom(C.c_78, phantom);
  }

  /**
   * Aimed at the killer; the phantom itself isn't passed on.
   */
  onPhantomBeKill(killer: Player3D) {
    this.fireAt(C.c_20, killer);
  }

  /**
   * Without a pet the passives still run, with null as their target.
   */
  onPetBBBirth(pet: Player3D | null = null) {
    this.fireAt(C.c_30, pet);
  }

  onPetBBDie(pet: Player3D | null = null) {
    this.fireAt(C.c_40, pet);
  }

  private onUseAnySkill(_skillId: number, target: Player3D, settled: PreCalculateAttackParam | null) {
    for (const passive of this.m_waitStatusList)
      if (passive.code === C.c_24 && !passive.isCDIng())
        this._handleStatusOnUseSkill(passive, target, settled);
  }

  private _handleStatusOnUseSkill(
    passive: PassiveSkill,
    target: Player3D | null,
    settled: PreCalculateAttackParam | null = null,
  ) {
    // Big-skill hooks have no pre-calculated attack to pass, and then the parameter is simply not
    // added.
    if (settled) passive.getStatus().addStatusParam(D3Key.STATUS_PARAM_KEY_PRECALCULATEATTACKPARAM, settled);
    if (this.runAt(passive, target)) this.settle(passive, 'TLC', target);
  }

  private fireOwnBigSkill(code: number, mainTarget: Player3D | null) {
    for (const passive of this.m_waitStatusList) {
      if (passive.code !== code || passive.conditionTarget !== Whose.Own || passive.isCDIng()) continue;
      // Checked before the run, so a passive whose team limit is spent neither runs nor is
      // settled.
      if (!this.isTeamLimitSpent(passive)) this._handleStatusOnUseSkill(passive, mainTarget);
    }
  }

  /**
   * A threshold that the tables don't list arrives as undefined and equals no numeric code, so
   * nothing runs. A loss of 2500, a quarter of the hit points, looks for c_67; a gain of 2000
   * anger looks for c_51.
   */
  private fireThreshold(code: number | undefined) {
    for (const passive of this.m_waitStatusList)
      if (passive.code === code && passive.isReady() && this.runAt(passive, null))
        this.settle(passive, 'TLCU');
  }

  /** The passive cools down whatever came of it. */
  private fireAndCool(code: number, target: Player3D, event: SkillParamEx) {
    for (const passive of this.m_waitStatusList) {
      // Uses aren't looked at here: the cool-down is the one brake on these passives.
      if (passive.code !== code || passive.isCDIng()) continue;
      this.offer(passive, event);
      this.runAt(passive, target);
      passive.enterCD();
    }
  }

  private fireForPhantom(code: number, phantom: Player3D) {
    for (const passive of this.m_waitStatusList)
      if (this.aimsReady(passive, phantom, code) && this.run(passive, phantom))
        this.settle(passive, 'LCU', phantom);
  }

  private offerBuff(passive: PassiveSkill, buff: SkillParamEx) {
    const status = passive.getStatus();
    this.offer(passive, buff);
    status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_BUFFID, buff.buffID);
    status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_BUFFTYPE, buff.buffType);
    status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_BUFFBTYPE, buff.buffBType);
  }

  /**
   * Adds the debuff flag to what `offerBuff` has put in, then runs. The caller settles, because
   * the hooks differ in whether a success costs a use.
   */
  private runForAddedBuff(passive: PassiveSkill, other: Player3D, buff: SkillParamEx): boolean {
    this.offerBuff(passive, buff);
    passive.getStatus().addConditionOwner(D3Key.CONDITION_OWNER_KEY_BUFFISDEBUFF, buff.isDebuff);
    return this.runAt(passive, other, buff);
  }
}
