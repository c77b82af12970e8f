import { D3Key } from '../../../d3/core/d3Key';
import type { Player3D } from '../../fighter/player3D';
import type { SkillParamEx } from '../damage/hitRecords';
import type { SkillRow } from '../rows';
import { reportOnce } from '../statuses/reportOnce';
import { fightLog } from '../util/fightLog';
import { fightOf, isFightOver } from '../util/people';
import { type PassiveSkill, statusOf } from './passiveSkill';
import { collectAdditionSkill, handleStatusResultAutoTarget } from './skillEffects';
import { SkillsConstant } from './skillsConstant';

/**
 * What follows a passive's success, in the order of the letters: T spends a use of the team's limit, L runs the
 * skills that come with it, C begins its cool-down, U counts a use. The order shows when L raises the hook again.
 */
export type Settlement = 'TL' | 'TLC' | 'TLCU' | 'LC' | 'LCU' | 'ULC';

/** Passives and buffs answer one another before any of them cools down. A chain so deep would never end. */
const DEEPEST_CHAIN = 32;
const chain = { depth: 0, isCut: false };

/** Lets a skill or buff answer an event, unless that is one link too many. Tells whether it succeeded. */
function answer(kind: string, id: number, act: () => boolean): boolean {
  if (chain.depth >= DEEPEST_CHAIN) {
    chain.isCut = true;
    reportOnce(`${kind} ${id} is set off without end`);
  }
  if (chain.isCut) return false;
  chain.depth++;
  try {
    return act();
  } finally {
    if (--chain.depth === 0) chain.isCut = false;
  }
}

/** How a controller fires the passive skills that wait in it. Its hooks say when. */
export class PassiveHost {
  isDeleted = false;
  protected _player!: Player3D;
  /** In the order in which they were learned, which is the order in which every hook tries them. */
  protected readonly m_waitStatusList: PassiveSkill[] = [];

  /**
   * Evaluates the passive's status, with the target that it has, and applies its result. Tells whether it succeeded:
   * none does behind a fight's end, where nobody is summoned or revived.
   */
  protected run(
    passive: PassiveSkill,
    given: Player3D | null = null,
    hit: SkillParamEx | null = null,
  ): boolean {
    if (isFightOver(this._player)) return false;
    const status = passive.getStatus();
    return answer('Passive skill', passive.getSkills().q_id, () => {
      status.extra();
      // read at once: applying the result may raise a hook that evaluates the same status
      const succeeded = status.statusSucceed;
      handleStatusResultAutoTarget(status, this._player, given, hit);
      return succeeded;
    });
  }

  /** The same, aimed at a fighter. */
  protected runAt(passive: PassiveSkill, target: Player3D | null, hit: SkillParamEx | null = null): boolean {
    passive.getStatus().setTarget(target);
    return this.run(passive, target, hit);
  }

  protected settle(
    passive: PassiveSkill,
    steps: Settlement,
    other: Player3D | null = null,
    hit: SkillParamEx | null = null,
  ) {
    for (const step of steps) {
      if (step === 'T')
        fightOf(this._player)?.skillLimits.cutTeamSkillLimit(this._player.teamID, passive.getSkills().q_id);
      else if (step === 'L') this._handleSkillLow(passive.getSkills(), other, hit);
      else if (step === 'C') passive.enterCD();
      else passive.addCount();
    }
  }

  /** Triggers the fighter's buffs that wait for this code. */
  protected triggerBuffs(code: number, cutHp?: number) {
    this._player
      .getBuffManager()
      ?.getBuffList()
      .forEach(buff => {
        const { q_trigger, q_id } = buff.getBuffs();
        if (Number(q_trigger) !== code) return;
        answer('Buff', q_id, () => {
          if (cutHp !== undefined) buff.addCalculateValueParam(D3Key.CALCULATE_PARAM_KEY_CUTHP, cutHp);
          buff.onTrigger();
          return true;
        });
      });
  }

  /** Lets the passive's status read and change the record of its event. */
  protected offer(passive: PassiveSkill, event: SkillParamEx) {
    passive.getStatus().addStatusParam(D3Key.STATUS_PARAM_KEY_PARAMEX, event);
  }

  protected isTeamLimitSpent(passive: PassiveSkill): boolean {
    const { q_id } = passive.getSkills();
    const spent = !!fightOf(this._player)?.skillLimits.hasTeamLimitSkill(this._player.teamID, q_id);
    if (spent) fightLog(this._player, () => `can't use skill ${q_id}: its team has used it up`);
    return spent;
  }

  protected isTeammate(other: Player3D): boolean {
    return other.teamID === this._player.teamID;
  }

  /** Runs the skills that fire together with this one. They have no limits, and nothing fires with them in turn. */
  protected _handleSkillLow(skill: SkillRow, other: Player3D | null, hit: SkillParamEx | null = null) {
    if (!skill.q_lowRank) return;
    for (const addition of collectAdditionSkill(skill.q_lowRank)) {
      if (Number(addition.q_condition) !== SkillsConstant.c_16) continue;
      const status = statusOf(addition, this._player, other);
      if (hit) {
        status.addStatusParam(D3Key.STATUS_PARAM_KEY_PARAMEX, hit);
        status.addCalculateValueParam(D3Key.CALCULATE_PARAM_KEY_CUTHP, hit.cutHp);
        status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_CUTHP, hit.cutHp);
      }
      status.addConditionOwner(D3Key.CONDITION_OWNER_KEY_ATTACKER, other);
      status.extra();
      handleStatusResultAutoTarget(status, this._player, other);
    }
  }
}
