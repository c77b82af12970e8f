/*
 * Keeps the passive skills a fighter has learned, fires those that hang on the start of the fight
 * or on time, and sends attack events to the skill handle. The player has to be set first, since
 * the timers, targets and skill values are read from it. At each update cool-downs advance first,
 * then the two timed kinds of passive skill count down and run. Learning and the choice of the
 * next skill are empty here and left to subclasses, while the way from an event to a hit is
 * shared.
 */
import { DelayCore, GameDelayTaskOri } from '../../../d3/core/delayCore';
import type { PointXZ } from '../../../d3/core/pointXZ';
import { WSTimer } from '../../../d3/core/wsTimer';
import { q_godskill, q_skill_atkevent, q_skills } from '../../../data/config/skillTables';
import type { Row } from '../../../data/config/table';
import type { AttackEvent } from '../../../framework/gamelib/machineEvents';
import { clock } from '../../../platform/clock';
import type { Player3D } from '../../fighter/player3D';
import type { SkillInfoD3 } from '../../fighter/skillInfoD3';
import type { SkillHandle } from '../../missiles/skillHandle';
import { makers } from '../../registry';
import type { UseSkillParam } from '../damage/hitRecords';
import { changeSkillToLevelSkill, getSkillsRatio } from '../statuses/skillValues';
import { TargetHandle } from '../targets/targetHandle';
import { fightOf, isFightOver } from '../util/people';
import { EventHooks } from './eventHooks';
import { type DynamicPassiveSkill, type PassiveSkill, statusOf } from './passiveSkill';
import { handleStatusResultAutoTarget } from './skillEffects';
import { SkillsConstant as C } from './skillsConstant';

/** Of an attack and of the big skill, where a model's rows give none. */
export const DEFAULT_USE_RANGE = 9;

/**
 * These two kinds count an interval down from frame to frame; the check spares fighters without
 * them the further passes in `onUpdate`.
 */
const isTimed = ({ code }: PassiveSkill) => code === C.c_25 || code === C.c_45;

export class NextSkillParam {
  /** The player has pressed the fighter's button. */
  constructor(public fromOperate = false) {}
}

/** A fighter's controller: it keeps its passive skills, hears of every event, and turns actions into skills. */
export class BaseCPU extends EventHooks {
  /**
   * Set by a subclass and undefined when the model has no row, so readers use optional access.
   */
  protected m_godSkillCfg: Row<typeof q_godskill> | undefined;
  private readonly continuousPassives: DynamicPassiveSkill[] = [];
  private readonly targetHandle = new TargetHandle();
  private m_skillHandle: SkillHandle | null = null;
  private commandMovePoint: PointXZ | null = null;

  /**
   * The target handle must work for the same fighter, so both are set together.
   */
  setPlayer(player: Player3D): this {
    this._player = player;
    this.targetHandle.setPlayer(player);
    return this;
  }

  onDelete() {
    // An opening that `onBeginFight` has delayed checks this flag when it comes due, and then does
    // nothing.
    this.isDeleted = true;
    this.clearWaitStatus();
    this.clearContinuousPassiveSkill();
    this.targetHandle.onDelete();
    this.m_skillHandle = null;
    clock.clearAll(this);
  }

  getTargetHandle(): TargetHandle {
    return this.targetHandle;
  }

  getSkillHandle(): SkillHandle {
    // Made at first use. A call after `onDelete` would make a new one, which is why
    // `autoSkillWithAtkEvent` checks for deletion before it asks.
    return (this.m_skillHandle ??= makers.skillHandle());
  }

  /** Where the player has ordered the fighter to walk; none ends the order. */
  setCommandMovePoint(point: PointXZ | null = null) {
    this.commandMovePoint = point;
  }

  getCommandMovePoint(): PointXZ | null {
    return this.commandMovePoint;
  }

  // its passive skills

  getWaitStatusList(): readonly PassiveSkill[] {
    return this.m_waitStatusList;
  }

  getContinuousPassiveSkillList(): readonly DynamicPassiveSkill[] {
    return this.continuousPassives;
  }

  /** Of a skill that was learned twice, the later. */
  getPassiveSkill(skillId: number): PassiveSkill | null {
    return this.m_waitStatusList.findLast(passive => passive.getSkills().q_id === skillId) ?? null;
  }

  addPassiveSkill(passive: PassiveSkill) {
    this.m_waitStatusList.push(passive);
  }

  addDynamicPassiveSkill(passive: DynamicPassiveSkill) {
    this.continuousPassives.push(passive);
  }

  clearWaitStatus() {
    // Empties the same array instead of replacing it, so whoever holds the list from
    // `getWaitStatusList` sees it empty too, and a loop running over it ends.
    this.m_waitStatusList.length = 0;
  }

  clearContinuousPassiveSkill() {
    this.continuousPassives.length = 0;
  }

  onBeginFight() {
    for (const passive of this.m_waitStatusList) {
      // The team limit is checked here and again in `open`, because it can be used up during the
      // delay or the halt in between.
      if (passive.code !== C.c_13 || this.isTeamLimitSpent(passive)) continue;
      const open = () => {
        if (this.isDeleted || isFightOver(this._player)) return;
        // While the fight is held the opening puts itself back in the queue with no delay, so it
        // is put off and not lost.
        if (this.isFightHeld) DelayCore.Instance.add(new GameDelayTaskOri(0, open));
        else if (!this.isTeamLimitSpent(passive) && this.run(passive)) this.settle(passive, 'TL');
      };
      // For this kind the interval is a single wait before the opening, not something that
      // repeats.
      const delay = this.intervalOf(passive);
      // not by the speed of this moment: who comes while a big skill is shown would open at once
      if (delay > 0) DelayCore.Instance.add(new GameDelayTaskOri(delay * WSTimer.resetSpeed, open));
      else open();
    }
  }

  /** Milliseconds at the normal speed. */
  onUpdate(delta: number) {
    // Leaving here also stops the cool-downs, so they stand still while the fighter is dead or the
    // fight is held.
    if (
      !this.m_waitStatusList.length ||
      this._player.isDie() ||
      isFightOver(this._player) ||
      this.isFightHeld
    )
      return;
    this.updatePassiveSkill(delta);
    if (!this.m_waitStatusList.some(isTimed)) return;
    for (const passive of this.m_waitStatusList) {
      // The code is tested first, so that only this kind has its timer counted here. Unlike the
      // c_45 kind, it counts on during a cool-down, and its low skill follows whatever `run`
      // returns.
      if (passive.code !== C.c_25 || !this.fallsDue(passive, delta)) continue;
      this.run(passive);
      this._handleSkillLow(passive.getSkills(), this._player.targets.getMainTarget());
    }
    this._handle45(delta);
  }

  // what each kind of controller decides for itself

  learnPassiveSkill(_skillId: number, _fixed = false) {}

  onApplyPassiveSkill() {}

  prepareSkill() {}

  nextSkill(_param: NextSkillParam | null = null): SkillInfoD3 | null {
    return null;
  }

  getNormalAttackRange(): number {
    return DEFAULT_USE_RANGE;
  }

  getBigSkillRange(): number {
    return DEFAULT_USE_RANGE;
  }

  // from actions to skills

  /** What a god does as its big skill begins, before the anger is spent. */
  handlePreSkill({ self, mainTarget }: UseSkillParam, _modelId = 0) {
    if (fightOf(this._player)?.isServerFight) return;
    const base = q_skills.find(this.m_godSkillCfg?.q_pre_option);
    const skill = base && changeSkillToLevelSkill(this._player, base);
    if (!skill) return;
    // The status is built, carried out by `extra` and only then handed to the targets; the low
    // skill comes after its effects.
    const status = statusOf(skill, self, mainTarget);
    status.extra();
    handleStatusResultAutoTarget(status, self, mainTarget);
    this._handleSkillLow(skill, mainTarget);
  }

  autoSkillWithAtkEvent(
    _displayId: number,
    use: UseSkillParam,
    event: AttackEvent,
    skillId: number,
    extra: number,
  ) {
    // Written before the checks, so the use carries the skill id even when the event has no row.
    // Plain attacks pass 0.
    use.spSkillBaseID = skillId;
    const row = q_skill_atkevent.find(event.getID());
    if (!row || this.isDeleted) return;
    const handle = this.getSkillHandle();
    // The first match wins: a row with both a bullet and a totem only shoots. A row with none of
    // the three hits by range.
    if (row.q_shootBulletID) handle.handleSkillFlyItem(use, event, row, extra);
    else if (row.q_totemID) handle.handleTotemEvent(use, row);
    else if (row.q_randomTotemID) handle.handleRandomTotemEvent(use, row);
    else handle.handleSkillRange(use, event, row, extra);
  }

  onSpImplWithEvent1(displayId: number, use: UseSkillParam, modelId: number, event: AttackEvent) {
    this.useSmallSkill(1, displayId, use, modelId, event);
  }

  onSpImplWithEvent2(displayId: number, use: UseSkillParam, modelId: number, event: AttackEvent) {
    this.useSmallSkill(2, displayId, use, modelId, event);
  }

  onSpImplWithEvent3(displayId: number, use: UseSkillParam, modelId: number, event: AttackEvent) {
    this.useSmallSkill(3, displayId, use, modelId, event);
  }

  onBigSkillImplWithEvent(displayId: number, use: UseSkillParam, modelId: number, event: AttackEvent) {
    // The last 0 marks the big skill here, where small skills pass their number from 1 to 3. A
    // model without a row gives skill id 0.
    this.autoSkillWithAtkEvent(displayId, use, event, q_godskill.find(modelId)?.q_big_skill ?? 0, 0);
  }

  private useSmallSkill(
    number: 1 | 2 | 3,
    displayId: number,
    use: UseSkillParam,
    modelId: number,
    event: AttackEvent,
  ) {
    // The number picks the column and is also passed on: 2 reads `q_sp_skill2` and arrives as the
    // extra value 2.
    const skillId = q_godskill.find(modelId)?.[`q_sp_skill${number}`] ?? 0;
    this.autoSkillWithAtkEvent(displayId, use, event, skillId, number);
  }

  /** A tutorial or a talk may take its time: nobody uses a skill meanwhile. */
  private get isFightHeld(): boolean {
    return !!fightOf(this._player)?.pauses.isHalted;
  }

  private updatePassiveSkill(delta: number) {
    for (const passive of this.m_waitStatusList) if (passive.isCDIng()) passive.onUpdate(delta);
  }

  /** Their timers stand still while they cool down. */
  private _handle45(delta: number) {
    for (const passive of this.m_waitStatusList) {
      // The order matters: `fallsDue` changes the timer, so it must not be asked during a
      // cool-down. It also refills the timer before `run`, so a failed run waits a whole interval
      // for its next try.
      if (passive.code === C.c_45 && !passive.isCDIng() && this.fallsDue(passive, delta) && this.run(passive))
        this.settle(passive, 'LC', this._player.targets.getMainTarget());
    }
  }

  /** Counts a timed passive down. What a frame takes beyond its interval is dropped. */
  private fallsDue(passive: PassiveSkill, delta: number): boolean {
    // A negative time means that the countdown has not begun. With an interval of 1000 and frames
    // of 400 the time goes 600, 200, -200; the third frame is due and the timer restarts at 1000,
    // not at 800.
    if (passive.nextTriggerTime < 0) passive.nextTriggerTime = this.intervalOf(passive);
    passive.nextTriggerTime -= delta;
    if (passive.nextTriggerTime > 0) return false;
    passive.nextTriggerTime = this.intervalOf(passive);
    return true;
  }

  /**
   * Worked out again at each refill, so a changed value counts from the next round and not in the
   * one that is running.
   */
  private intervalOf(passive: PassiveSkill): number {
    return getSkillsRatio(passive.getSkills(), this._player);
  }
}
