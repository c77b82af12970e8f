import { D3Key } from '../../../d3/core/d3Key';
import { JQ_Map } from '../../../framework/jqMap';
import type { Player3D } from '../../fighter/player3D';
import type { PreCalculateAttackParam, SkillParamEx } from '../damage/hitRecords';
import type { BuffRow, SkillRow } from '../rows';
import { type ConditionOwnerMap, type ConditionOwners, handleIFSOK, setOwner } from './conditions';
import { effectFormula_2_value, effectFormula_2_value_buff } from './effectFormulas';
import { getSkillsChance } from './skillValues';
import type { StatusResult } from './statusResult';
import { GetCalculateValueParam } from './valueTypes';
import { WStatusUtil } from './wStatusUtil';

interface StatusParams {
  /** The record of the event that triggered the status. Commands change it, and the event's sender reads it back. */
  paramEx: SkillParamEx | null;
  preCalculateAttackParam: PreCalculateAttackParam | null;
}

/**
 * The effect of a skill or buff row. Make it by its number, give it its fighters and its row, call `extra`, and
 * apply the result. It may be run again and again: what it was given stays.
 */
export abstract class BaseStatus {
  /** Whether the last run took effect. */
  statusSucceed = true;
  m_preCalculateAttackParam: PreCalculateAttackParam | null = null;

  protected _self: Player3D | null = null;
  protected _target: Player3D | null = null;
  protected _attackTarget: Player3D | null = null;
  protected _skills: SkillRow | null = null;
  protected _buffs: BuffRow | null = null;
  protected _result: StatusResult | null = null;

  // Every hit makes a status, and most need neither map.
  private conditionOwners?: ConditionOwnerMap;
  private calculateParams?: JQ_Map<string, number>;
  private paramEx: SkillParamEx | null = null;
  private templateParam = '';

  /** Fills a fresh record, which can then be changed in place of the shared row. */
  static deepCopySkill(row: SkillRow, copy: Partial<SkillRow> = {}): SkillRow {
    return Object.assign(copy, row);
  }

  static deepCopyBuff(row: BuffRow, copy: Partial<BuffRow> = {}): BuffRow {
    return Object.assign(copy, row);
  }

  /** Runs the status. */
  abstract extra(): void;

  setParam(self: Player3D | null, target: Player3D | null | undefined, skills: SkillRow): this {
    this._skills = skills;
    return this.setSelf(self).setTarget(target);
  }

  setParamBuff(
    self: Player3D | null,
    target: Player3D | null,
    attackTarget: Player3D | null,
    buffs: BuffRow,
  ): this {
    this._self = self;
    this._target = target;
    this._attackTarget = attackTarget;
    this._buffs = buffs;
    return this;
  }

  setSelf(self: Player3D | null): this {
    this._self = self;
    return this;
  }

  /** The target of a skill is its attack target too. */
  setTarget(target: Player3D | null | undefined): this {
    this._target = target ?? null;
    if (!this._buffs) this._attackTarget = this._target;
    return this;
  }

  getSelf() {
    return this._self;
  }

  getTarget() {
    return this._target;
  }

  getSkills() {
    return this._skills;
  }

  getBuffs() {
    return this._buffs;
  }

  addConditionOwner<K extends keyof ConditionOwners>(key: K, value: ConditionOwners[K] | null | undefined) {
    setOwner(this.getConditionOwnerMap(), key, value);
  }

  getConditionOwnerMap(): ConditionOwnerMap {
    this.conditionOwners ??= new JQ_Map() as ConditionOwnerMap;
    return this.conditionOwners;
  }

  addStatusParam<K extends keyof StatusParams>(key: K, value: StatusParams[K]) {
    if (key === D3Key.STATUS_PARAM_KEY_PARAMEX) this.paramEx = value as StatusParams['paramEx'];
    else this.m_preCalculateAttackParam = value as StatusParams['preCalculateAttackParam'];
  }

  getStatusParam<K extends keyof StatusParams>(key: K): StatusParams[K] {
    const value = key === D3Key.STATUS_PARAM_KEY_PARAMEX ? this.paramEx : this.m_preCalculateAttackParam;
    return value as StatusParams[K];
  }

  addCalculateValueParam(key: string, value: number) {
    this.getCalculateValueParamMap().set(key, value);
  }

  addCalculateValueParamRange(params: JQ_Map<string, number> | null | undefined) {
    params?.forEach((value, key) => this.addCalculateValueParam(key, value));
  }

  getCalculateValueParamMap(): JQ_Map<string, number> {
    this.calculateParams ??= new JQ_Map();
    return this.calculateParams;
  }

  buildCalculateValueParam(): GetCalculateValueParam {
    return new GetCalculateValueParam(
      this.calculateParams?.get(D3Key.CALCULATE_PARAM_KEY_CUTHP),
      this.calculateParams?.get(D3Key.CALCULATE_PARAM_KEY_CUREOVERFLOW),
    );
  }

  setPreCalculateAttackParam(param: PreCalculateAttackParam | null) {
    this.m_preCalculateAttackParam = param;
  }

  /** "value|value": what a constellation or dragon fills into the buffs that the status gives. */
  setTemplateParam(text: string) {
    this.templateParam = text;
  }

  isTemplate(): boolean {
    return Boolean(this.templateParam);
  }

  getTemplateParam(): string {
    return this.templateParam;
  }

  /** The first step of every run. */
  reset() {
    this._result = null;
    this.statusSucceed = true;
  }

  getResult(): StatusResult | null {
    return this._result;
  }

  peekResult(): StatusResult | null {
    return this._result;
  }

  /** The value of the status's own row; of the buff row, where it has both. */
  effectFormula_2_value(): number {
    return this._buffs ? this.buffValue() : this.skillValue();
  }

  autoGetFormulaValue(): number {
    return this.effectFormula_2_value();
  }

  /** 0 without a skill row. */
  skillValue(): number {
    if (!this._skills) return 0;
    const param = this.buildCalculateValueParam();
    const preCalculation = this.m_preCalculateAttackParam;
    return effectFormula_2_value(
      this._skills,
      this._self,
      this._target,
      this._attackTarget,
      param,
      preCalculation,
    );
  }

  /** 0 without a buff row. */
  buffValue(): number {
    if (!this._buffs) return 0;
    const param = this.buildCalculateValueParam();
    return effectFormula_2_value_buff(this._buffs, this._self, this._target, this._attackTarget, param);
  }

  /** Of the skill row. A buff has no conditions. */
  conditionsHold(): boolean {
    const skills = this._skills;
    if (!skills) return false;
    return !skills.q_if || handleIFSOK(this._self, this._target, skills, this.getConditionOwnerMap());
  }

  rollSkillChance(): boolean {
    return this._skills !== null && WStatusUtil.checkRight(getSkillsChance(this._skills, this._self));
  }

  rollBuffChance(): boolean {
    return this._buffs !== null && WStatusUtil.checkRight(this._buffs.q_conditionP);
  }
}
