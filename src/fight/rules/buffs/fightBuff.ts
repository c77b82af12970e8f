import { D3Const } from '../../../d3/core/d3Const';
import { D3Key } from '../../../d3/core/d3Key';
import { JQ_Set } from '../../../d3/core/jqSet';
import { UpdateCore } from '../../../d3/core/updateCore';
import { WSTimer } from '../../../d3/core/wsTimer';
import { WHOLE } from '../../../data/config/shares';
import { q_buffs } from '../../../data/config/skillTables';
import { JQ_Map } from '../../../framework/jqMap';
import { StateMachineHelper } from '../../fighter/animation/stateMachineHelper';
import type { Player3D } from '../../fighter/player3D';
import { makers } from '../../registry';
import { SkillParamEx } from '../damage/hitRecords';
import { type BuffRow, idsOf } from '../rows';
import { ParamMap901Key } from '../statuses/scriptKeys';
import type { Status901 } from '../statuses/status901';
import { StatusId } from '../statuses/statusId';
import type { StatusResult } from '../statuses/statusResult';
import { buffIgnoreControlAction } from '../util/buffQueries';
import { feignsDeath, fightOf, isGone, tellEveryone } from '../util/people';
import { BuffEffects, ChainType } from './buffEffects';
import type { BuffIcon } from './buffIcon';
import { BuffTime } from './buffTime';
import { BuffTotals } from './buffTotals';
import { applyInstantValues } from './instantValues';
import type { PlayerBuffManager } from './playerBuffManager';

/** What a second buff of the same id does. With any other mode it is refused. */
export const OverlapMode = { Stack: 1, Replace: 3 } as const;
const Control = { None: 0, Sleep: 1, Stun: 2, ForceIdle: 3 } as const;

const DYNAMIC_DMG_ADD = 605;
const NO_FIRST_EFFECT = 2;
const TO_CARRIER = 2;

export type CalculateValues = JQ_Map<string, number>;

/** A timed effect that its user has put on its target, the carrier. It steps itself once a frame. */
export class FightBuff {
  chainType: number = ChainType.Straight;
  /** It came by infection, and spreads no further. */
  isFromInfect = false;
  removeEndScript = false;
  isDeleted = false;
  /** The control that it has imposed. The carrier is held for as long as any of its buffs has one. */
  m_tempActionFlag: number = Control.None;
  readonly time = new BuffTime();
  readonly totals = new BuffTotals();
  readonly effects = new BuffEffects();

  _shield = 0;
  /** All damage that it has passed on, and that of its interval alone. */
  m_injure = 0;
  m_timeInjure = 0;

  protected readonly m_triggerBuffList: BuffRow[] = [];
  private readonly _immuneBuffTypes = new JQ_Set<number>();
  private readonly m_calculateValueParamMap: CalculateValues = new JQ_Map();
  private m_buffs!: BuffRow;
  /** The rows that act along with its own. */
  private companionRows: readonly BuffRow[] = [];
  private m_manager: PlayerBuffManager | null = null;
  private m_icon: BuffIcon | null = null;
  private m_overlap = 1;
  private isWeighing = false;

  constructor(
    protected readonly m_user: Player3D | null,
    protected m_target: Player3D,
    private readonly m_attackTarget: Player3D | null,
  ) {
    UpdateCore.Instance.add(this);
  }

  /** Deals a result's anger, healing and damage as a buff does. */
  static nextHandleRet(
    result: StatusResult | null,
    user: Player3D | null,
    receiver: Player3D | null,
    isContinuous = false,
  ) {
    if (result && receiver)
      applyInstantValues(result, user ?? receiver, receiver, { isBuff: true, isContinuous });
  }

  getBuffs() {
    return this.m_buffs;
  }
  /** Copies, since the next hallow or dragon writes its own values into the shared rows. */
  setBuffs(row: BuffRow) {
    this.m_buffs = { ...row };
    this.companionRows = idsOf(row.q_lowRank)
      .flatMap(id => q_buffs.find(id) ?? [])
      .map(one => ({ ...one }));
  }
  getUser() {
    return this.m_user;
  }
  getTarget() {
    return this.m_target;
  }
  getIcon() {
    return this.m_icon;
  }
  setIcon(icon: BuffIcon | null) {
    this.m_icon = icon;
  }

  /** A buff that is handed to another fighter's manager has a new carrier. */
  setManager(manager: PlayerBuffManager | null) {
    this.m_manager = manager;
    this.m_target = manager?.getPlayer() ?? this.m_target;
  }

  onUpdate() {
    const fight = fightOf(this.m_target);
    // a buff that was detached and never taken has nobody else to end it
    if (!fight) return this.onDelete();
    if (fight.scene.isMapMaskShowing() || fight.m_checkedFightOver) return;
    if (this.m_user) this.effects.autoAdjustChain(this.m_user, this.m_target, this.chainType);
    const delta = WSTimer.delta() / WSTimer.resetSpeed;
    if (this.time.pass(delta)) this.onTimeOver();
    // a trigger that falls due with the end still counts
    if (this.time.passInterval(delta)) {
      const before = this.m_injure;
      this.onTrigger();
      this.m_timeInjure += this.m_injure - before;
    }
  }

  onTrigger() {}

  onTimeOver() {
    if (this.m_manager) this.m_manager.onBuffTimerOver(this);
    else this.onDelete();
  }

  // stacks

  getOverlap() {
    return this.m_overlap;
  }

  /** At the cap it still can: the stack stays, and the time begins again. */
  canOverlap(): boolean {
    return this.m_buffs.q_overlapMode === OverlapMode.Stack && this.m_buffs.q_overlapMax > 0;
  }

  addOverlap(count = 1) {
    const { q_overlapMax, q_overlap_full_script } = this.m_buffs;
    this.m_overlap = Math.min(this.m_overlap + count, q_overlapMax);
    if (this.m_overlap === q_overlapMax) this.runScript(q_overlap_full_script);
    this.time.refreshTime();
  }

  // what its statuses are given, and what they yield

  addCalculateValueParam(key: string, value: number) {
    this.m_calculateValueParamMap.set(key, value);
  }

  addCalculateValueParamRange(values: CalculateValues | null | undefined) {
    values?.forEach((value, key) => this.addCalculateValueParam(key, value));
  }

  setCalculateValueMap(values: CalculateValues | null | undefined) {
    this.m_calculateValueParamMap.clear();
    this.addCalculateValueParamRange(values);
  }

  onAddShield(value: number) {
    this._shield += value;
  }

  /** Answers how much of the damage the shield took. */
  cutShield(damage: number): number {
    const taken = Math.max(0, Math.min(damage, this._shield));
    this._shield -= taken;
    return taken;
  }

  addImmuneBuffTypes(type: number) {
    if (!this._immuneBuffTypes.has(type)) this._immuneBuffTypes.add(type);
  }

  getImmuneBuffTypes() {
    return this._immuneBuffTypes;
  }

  addInjureHp(damage: number) {
    this.m_injure += damage;
  }

  handleOneBuff(row: BuffRow) {
    if (!this.m_target.isDeleted) this.handleRet(this.evaluate(row, this.m_attackTarget));
  }

  handleRet(result: StatusResult | null) {
    if (!result) return;
    this.totals.collect(result);
    if (result.hpMax || result.hpMaxPer) this.m_target.health.fitHpToMax();
    if (result.shield) this.onAddShield(result.shield);
    for (const type of result.immuneBuffTyps) this.addImmuneBuffTypes(type);

    const { q_triggerTarget, q_typeB } = this.m_buffs;
    const receiver = q_triggerTarget === TO_CARRIER ? this.m_target : this.m_user;
    if (!receiver) return;
    const isContinuous = D3Const.DEBUFF_CUT_HP_BTYPE.includes(q_typeB);
    if (result.injureHp) {
      const event = new SkillParamEx({ cutHp: result.injureHp, buffBType: q_typeB });
      tellEveryone(this.m_target, cpu => cpu.onPeoplePrepareToBeBuffCutHp(receiver, event));
      result.injureHp = event.cutHp > 0 && isContinuous ? event.cutHp * this.debuffFactor() : event.cutHp;
    }
    FightBuff.nextHandleRet(result, this.m_user, receiver, isContinuous);
    this.addInjureHp(result.injureHp ?? 0);
  }

  /** Its increase of the carrier's damage against this very fighter, worked out anew for each strike. */
  onBuffDynamicDmgAdd(victim: Player3D): number {
    // the formula may itself ask for the damage
    if (!this.totals._hasDynamicDmgAdd || this.isWeighing) return 0;
    this.isWeighing = true;
    let increase = 0;
    for (const row of this.m_triggerBuffList) {
      if (row.q_main_effect === DYNAMIC_DMG_ADD)
        increase += this.evaluate(row, victim)?.dynamicDmgAddValue ?? 0;
    }
    this.isWeighing = false;
    return increase;
  }

  // the carrier's events

  /** Damage before shields. */
  onPlayerBeInjure(_damage: number) {}

  onTargetDie() {
    this.runScript(this.m_buffs.q_target_die_script);
  }

  onTargetUseBigSkill() {
    this.runScript(this.m_buffs.q_target_use_skill_script);
  }

  // its end

  onPreDelete() {
    this.doEndScript();
  }

  doEndScript() {
    if (isGone(this.m_target) || this.removeEndScript) return;
    this.runScript(this.m_buffs.q_end_script, this._shield);
    for (const row of this.companionRows) this.runScript(row.q_end_script);
  }

  onDelete() {
    if (this.isDeleted) return;
    this.isDeleted = true;
    this.effects.destroy();
    this.m_icon?.onDelete();
    this.m_icon = null;
    UpdateCore.Instance.remove(this);
  }

  protected autoLoadBuffEffect() {
    this.effects.load(this.m_buffs, this.m_user, this.m_target);
  }

  protected parseAdditionalScript() {
    this.runScript(this.m_buffs.q_additional_script);
  }

  protected autoBuffEffect() {
    if (this.m_buffs.q_first_trigger !== NO_FIRST_EFFECT) this.handleOneBuff(this.m_buffs);
    this.imposeControl();
    this.m_triggerBuffList.push(this.m_buffs);
    for (const row of this.companionRows) {
      this.handleOneBuff(row);
      this.m_triggerBuffList.push(row);
    }
  }

  private evaluate(row: BuffRow, attackTarget: Player3D | null): StatusResult | null {
    const status = makers.makeStatus(row.q_main_effect);
    if (row.q_main_effect === StatusId.Script)
      (status as Status901).onMakeInjure = damage => this.addInjureHp(damage);
    this.addCalculateValueParam(D3Key.CALCULATE_PARAM_KEY_BUFFOVERLAP, this.m_overlap);
    status.addCalculateValueParamRange(this.m_calculateValueParamMap);
    status.setParamBuff(this.m_user ?? this.m_target, this.m_target, attackTarget, row);
    status.extra();
    return status.getResult();
  }

  private imposeControl() {
    const carrier = this.m_target;
    const control = this.m_buffs.q_action;
    if (control < Control.Sleep || control > Control.ForceIdle) return;
    if (isGone(carrier) || buffIgnoreControlAction(carrier) || feignsDeath(carrier)) return;
    // a refused buff is carried by nobody: the one that stayed in its place holds the carrier
    const holder = this.isDeleted ? carrier.getBuffManager()?.getBuff(this.m_buffs.q_id) : this;
    if (!holder) return;
    holder.m_tempActionFlag = control;
    const machine = carrier.motion.getStateMachine();
    StateMachineHelper.forceEnterIdle(machine);
    if (control === Control.Sleep) StateMachineHelper.enterSleep(machine, null);
    else if (control === Control.Stun) StateMachineHelper.enterStun(machine, null);
    else carrier.mind.onForceIdle();
  }

  private debuffFactor(): number {
    const given = this.m_user?.getFightData().skillData.extraDebuffCutHpPer ?? 0;
    return 1 + (given + this.m_target.getFightData().skillData.extraBeDebuffCutHpPer) / WHOLE;
  }

  private runScript(script: string, shieldLeft?: number) {
    const fight = fightOf(this.m_target);
    if (!script || !this.m_user || !fight || fight.isServerFight) return;
    const status = makers.makeStatus(StatusId.Script);
    status.setParamBuff(this.m_user, this.m_target, this.m_target, this.m_buffs);
    status.add901ParamMapValue(ParamMap901Key.buffFightBuff, this);
    status.add901ParamMapValue(ParamMap901Key.buffAllInjure, this.m_injure);
    status.add901ParamMapValue(ParamMap901Key.buffTimeInjure, this.m_timeInjure);
    if (shieldLeft !== undefined) status.add901ParamMapValue(ParamMap901Key.buffShield, shieldLeft);
    status.doScript(script);
  }
}
