/*
 * Runs a fighter's attack state. Entering it tries to strike at once; after that, each time the
 * decision period is over, it looks for a target in reach and either strikes again through the
 * same entry code or sends the machine back to idle. The selected skill decides between the big
 * skill and an attack, and the trigger bits in the fight data pick the attack from a table. The
 * player must be set through init before the first update.
 */
import { WSTimer } from '../../../d3/core/wsTimer';
import { buffCanAllSkill, buffCanBigSkill } from '../../rules/util/buffQueries';
import { StateMachineHelper } from '../animation/stateMachineHelper';
import type { Player3D } from '../player3D';
import { chooseTarget, isFeignDeath, isOutOfReach } from './aiming';
import { FSMAction, FSMState } from './fsm';

const { enterAttack, enterSpAttack, enterSp1, enterSp2, enterSp3 } = StateMachineHelper;

const DECISION_PERIOD = 80;

/** A table by bit set in which the highest bit wins. */
const byHighestBit = <T>(none: T, ...bits: T[]): T[] => [
  none,
  ...bits.flatMap((entry, bit) => Array<T>(2 ** bit).fill(entry)),
];

const reachOf = (self: Player3D) => self.motion.getPeopleColliderRange() + self.mind.getAttackRange();

/** Decides, a few times a second, whether the fighter strikes and with what. */
export class AttackAction extends FSMAction {
  /**
   * Index 1 gives enterSp1, 2 and 3 give enterSp2, 4 to 7 give enterSp3. A value of 5 has bits 4
   * and 1, and the 4 wins.
   */
  static readonly smFuncOnceDic = byHighestBit(enterAttack, enterSp1, enterSp2, enterSp3);
  /**
   * With enterSpAttack on the lowest bit, each special sits one bit higher than in the table
   * above: 2 and 3 give enterSp1.
   */
  static readonly smFuncContinueDic = byHighestBit(enterAttack, enterSpAttack, enterSp1, enterSp2, enterSp3);

  readonly isFeignDeath = isFeignDeath;
  private _creature!: Player3D;
  private _duration = 0;
  private _elapsed = 0;

  init(player: Player3D): this {
    this._creature = player;
    // Worked out once: a resetSpeed of 2 gives 40, and a later change of speed doesn't alter it.
    this._duration = DECISION_PERIOD / WSTimer.resetSpeed;
    return this;
  }

  onUpdate(delta: number) {
    this._elapsed += delta;
    if (this._elapsed < this._duration) return;
    // Surplus time is dropped: with a period of 80, updates of 30 decide at 90 and count from 0
    // again.
    this._elapsed = 0;
    if (this._creature.isDie() || this._creature.isDeleted) return;
    if (this.decideToAttack()) this.onEnter();
    else this.getOwner()?.sendEvent(FSMState.TO_IDLE);
  }

  decideToAttack(): boolean {
    const self = this._creature;
    if (!self.mind.canAttack()) return false;
    const target = chooseTarget(self, reachOf(self));
    return target !== null && !this.isOutAtkRange(self, target);
  }

  isOutAtkRange(self: Player3D, target: Player3D): boolean {
    return isOutOfReach(self, target, reachOf(self));
  }

  /** Strikes. */
  onEnter() {
    // Neither reach nor canAttack is checked here, so whoever leads into this state must have done
    // it.
    const self = this._creature;
    self.targets.lookAtTarget(null);
    const skill = self.skills.getSkillSelector().peek();
    if (!skill) return;
    if (skill.isNormalAttack) this.attack(self);
    else this.useBigSkill(self);
  }

  private attack(self: Player3D) {
    if (self.mind.inActionInterval() && !self.mind.isContinuousAttack()) return;
    // The bits are only read here; enterBlow takes a special's bit out of triggerBitOnce as its
    // action begins. While buffs forbid skills the bit stays set, and the other table serves.
    const { triggerBitOnce, triggerBitContinue } = self.getFightData();
    const enter =
      triggerBitOnce > 0 && buffCanAllSkill(self)
        ? AttackAction.smFuncOnceDic[triggerBitOnce]
        : AttackAction.smFuncContinueDic[triggerBitContinue];
    enter(self.motion.getStateMachine());
  }

  private useBigSkill(self: Player3D) {
    if (self.getFightData().thanatosis || !buffCanAllSkill(self) || !buffCanBigSkill(self)) return;
    const fight = self.getFight();
    if ((self.teamID === 1 && fight.bigSkillLock.isLockEnergyBigSkill()) || !fight.rules.canUseBigSkill)
      return;
    StateMachineHelper.enterSkill(self.motion.getStateMachine(), null);
  }
}
