import type { PassiveSkill } from '../rules/control/passiveSkill';
import { SkillsConstant } from '../rules/control/skillsConstant';
import { SkillParamEx } from '../rules/damage/hitRecords';
import { buffsOf } from './buffReads';
import type { Player3D } from './player3D';

const decidesOnAttackers = (passive: PassiveSkill) =>
  Number(passive.getSkills().q_condition) === SkillsConstant.c_103;

/** Whom a fighter aims at, and who may aim at it. */
export class FighterTargets {
  private m_target: Player3D | null = null;
  private m_secondTarget: Player3D | null = null;
  private m_sp1Target: Player3D | null = null;
  private blowTarget: Player3D | null = null;

  constructor(private readonly fighter: Player3D) {}

  setTarget(target: Player3D | null) {
    this.m_target = target;
  }

  /** Chooses anew when the target has fallen. */
  getMainTarget(): Player3D | null {
    if (!this.m_target || this.m_target.isDeleted || this.m_target.isDie()) {
      this.m_target = this.fighter.getCPU()?.getTargetHandle().getAtkTarget() ?? null;
    }
    return this.m_target;
  }

  peekMainTarget(): Player3D | null {
    return this.m_target;
  }

  /** A normal attack strikes whom it began on, and never an enemy far away who was chosen in mid-swing. */
  beginBlow() {
    this.blowTarget = this.fighter._fight.isServerFight ? null : this.getMainTarget();
  }

  getBlowTarget(): Player3D | null {
    return this.blowTarget ?? this.getMainTarget();
  }

  getSecondTarget(): Player3D | null {
    return this.m_secondTarget;
  }

  setSecondTarget(target: Player3D | null) {
    this.m_secondTarget = target;
  }

  /** Special attack 1 goes for it as long as it lives. */
  setSp1Target(target: Player3D | null) {
    this.m_sp1Target = target;
  }

  getSp1Target(): Player3D | null {
    return ifAlive(this.m_sp1Target);
  }

  getSp2Target(): Player3D | null {
    return this.chargeTarget();
  }

  getSp3Target(): Player3D | null {
    return this.chargeTarget();
  }

  /** A lock ends with its target. */
  getLockTarget(): Player3D | null {
    const data = this.fighter.comPlayerData;
    const locked = data.m_lockAttackTarget;
    if (locked && (locked.isDeleted || locked.isDie())) this.setLockTarget(null);
    return data.m_lockAttackTarget;
  }

  setLockTarget(target: Player3D | null) {
    this.fighter.comPlayerData.m_lockAttackTarget = target;
  }

  /** At the main target when none is given. */
  lookAtTarget(target: Player3D | null, force = false) {
    const seen = target ?? this.m_target;
    if (seen) this.fighter.motion.lookAtPoint(seen.getX(), seen.getZ(), force);
  }

  getSelfCanBeTarget(): boolean {
    return this.fighter.comPlayerData.m_selfCanBeTarget && !this.fighter.isSaved;
  }

  /** A charm turns a fighter against its own team. */
  attacksTeammates(): boolean {
    const { fighter } = this;
    return fighter.getFightData().attackTeammate || !!fighter.fightDataGetter?.getIsBeCharm();
  }

  /** A misleading buff hides its giver from its carrier. */
  isMislead(other: Player3D): boolean {
    for (const buff of buffsOf(this.fighter))
      if (buff.totals._mislead && buff.getUser() === other) return true;
    return false;
  }

  /** Passive skills may turn attackers to others, as long as there are others. */
  canBeForMainTarget(_attacker: Player3D): boolean {
    const cpu = this.fighter.getCPU();
    if (!cpu?.getWaitStatusList().some(decidesOnAttackers)) return true;
    const record = new SkillParamEx();
    cpu.onSkillCanBeForMainTarget(record);
    return record.exchangeCanBeForMainTarget;
  }

  onDelete() {
    this.m_target = this.m_secondTarget = this.m_sp1Target = this.blowTarget = null;
    this.setLockTarget(null);
  }

  /** Whom a skill's script has aimed the fighter at. */
  private chargeTarget(): Player3D | null {
    const id = this.fighter.getFightData().moveStatusTargetPID;
    return ifAlive(id ? this.fighter._fight.field.getPlayerManager().getPlayer(id) : null);
  }
}

const ifAlive = (chosen: Player3D | null | undefined): Player3D | null =>
  chosen && !chosen.isDeleted && !chosen.isDie() ? chosen : null;
