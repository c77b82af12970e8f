import type { Player3D } from '../../fighter/player3D';
import { makers } from '../../registry';
import { idsOf, type SkillRow } from '../rows';
import type { BaseStatus } from '../statuses/baseStatus';
import { fightLog } from '../util/fightLog';

/** A fresh status of a skill's main effect. */
export function statusOf(skill: SkillRow, self: Player3D, target: Player3D | null): BaseStatus {
  const status = makers.makeStatus(skill.q_main_effect);
  status.setParam(self, target, skill);
  return status;
}

/** A passive skill that waits for its trigger. It keeps one status for the whole fight. */
export class PassiveSkill {
  /** Its `q_condition`, and the number that narrows it. */
  readonly code: number;
  readonly conditionTarget: number;
  /** The skills of which some conditions speak. */
  readonly conditionSkills: readonly number[];
  /** Milliseconds until a timed one fires; below 0 until its count has begun. */
  nextTriggerTime = -1;
  /** It is changing a hit right now. */
  isRunning = false;

  private readonly m_status: BaseStatus;
  private m_used_count = 0;
  private m_cdTime = 0;

  constructor(
    private readonly m_skills: SkillRow,
    player: Player3D,
  ) {
    this.code = Number(m_skills.q_condition);
    this.conditionTarget = Number(m_skills.q_condition_target);
    this.conditionSkills = idsOf(m_skills.q_conditionskill);
    this.m_status = statusOf(m_skills, player, null);
  }

  getSkills() {
    return this.m_skills;
  }

  getStatus() {
    return this.m_status;
  }

  setTParam(values: string) {
    this.m_status.setTemplateParam(values);
  }

  onUpdate(elapsed: number) {
    if (this.m_cdTime > 0) this.m_cdTime = Math.max(0, this.m_cdTime - elapsed);
  }

  enterCD() {
    if (this.m_skills.q_cd > 0) this.m_cdTime = this.m_skills.q_cd;
  }

  enterCDWithParam(time: number) {
    this.m_cdTime = time;
  }

  isCDIng(): boolean {
    return this.m_cdTime > 0;
  }

  getCount() {
    return this.m_used_count;
  }

  addCount() {
    this.m_used_count++;
  }

  setCount(count: number) {
    this.m_used_count = count;
  }

  hasCount(): boolean {
    const limit = Number(this.m_skills.q_limit);
    return !limit || this.m_used_count < limit;
  }

  /** Cool, and with uses left. */
  isReady(): boolean {
    return !this.isCDIng() && this.hasCount();
  }
}

type Raised =
  'attack' | 'critRate' | 'dodge' | 'defenceUpRate' | 'beCritIninjureDownRate' | 'dmgAdd' | 'dmgReduce';

/** A passive skill that is evaluated whenever an attribute is read, so that it follows the fight. */
export class DynamicPassiveSkill {
  private readonly m_status: BaseStatus;
  private isEvaluating = false;

  constructor(
    readonly m_skills: SkillRow,
    private readonly m_player: Player3D,
  ) {
    this.m_status = statusOf(m_skills, m_player, null);
  }

  getAttack() {
    return this.raise('attack');
  }
  getCritRate() {
    return this.raise('critRate');
  }
  getDodgeRate() {
    return this.raise('dodge');
  }
  getDefenceUpRate() {
    return this.raise('defenceUpRate');
  }
  getBeCritInjureDownRate() {
    return this.raise('beCritIninjureDownRate');
  }
  getDmgAdd() {
    return this.raise('dmgAdd');
  }
  getDmgReduce() {
    return this.raise('dmgReduce');
  }

  private raise(field: Raised): number {
    // its own formula may read the attribute that it raises
    if (this.isEvaluating) return 0;
    this.isEvaluating = true;
    try {
      this.m_status.extra();
    } finally {
      this.isEvaluating = false;
    }
    const amount = this.m_status.getResult()?.[field] || 0;
    if (amount) fightLog(this.m_player, () => `has ${amount} more ${field} by skill ${this.m_skills.q_id}`);
    return amount;
  }
}
