import { D3Const } from '../../d3/core/d3Const';
import type { JQ_Set } from '../../d3/core/jqSet';
import { type God, q_god } from '../../data/config/godTables';
import { q_lvattr_base } from '../../data/config/monsterTables';
import { q_godskill } from '../../data/config/skillTables';
import type { Row } from '../../data/config/table';
import { WSetHpResult } from '../../framework/gamelib/wSetHpResult';
import { clamp } from '../../platform/clamp';
import { GodInfo } from '../../protocol/godRecords';
import type { PlayerAbilityInfo } from '../../protocol/roleRecords';
import type { PlayerBuffManager } from '../rules/buffs/playerBuffManager';
import type { BaseCPU } from '../rules/control/baseCPU';
import { canStillBeSaved } from '../rules/damage/death';
import { FightUtil } from '../rules/util/fightUtil';
import { buffsOf, sumBuffs } from './buffReads';
import { FightData } from './fightData';
import { FighterLook, type MonsterRow } from './fighterLook';
import type { FightDataGetterPlayer } from './getters/fightDataGetterPlayer';
import { PlayerHpRecordManager } from './managers';
import type { Player3DHelper } from './player3DHelper';

/** A bar is never given exactly nothing. */
const LEAST_SHOWN = 0.00001;

/** The part of `Player3D` that is counted: who it is, its hit points and its anger. */
export abstract class FighterStats extends FighterLook {
  /** Its place in its troop, from 1. */
  teamPos = 0;
  /** Set aside by the fight: missiles and the idle fight's deaths pass it over. */
  isSaved = false;
  /** Absent before the builder has set it, and after deletion. */
  fightDataGetter: FightDataGetterPlayer | null = null;

  protected readonly m_fightData = new FightData();
  protected readonly m_playerHpRecordManager = new PlayerHpRecordManager();
  /** The skills of the fighter's model. */
  protected m_battleSkill: Row<typeof q_godskill> | undefined;
  private m_godInfo: GodInfo | null = null;
  private m_monsterCfg: MonsterRow | null = null;
  private m_monsterAccountLevel = 0;
  private m_monsterLevel = 1;
  private m_monsterCopyID = 1;

  abstract getCPU(): BaseCPU | null;
  abstract getHelper(): Player3DHelper;
  abstract getBuffManager(): PlayerBuffManager;

  // who it is

  get teamID(): number {
    return this.m_fightData.teamID;
  }
  set teamID(teamID: number) {
    this.m_fightData.teamID = teamID;
    // builders set the hit points first
    this._hpBar?.setBarColor(teamID);
  }

  get isMonster(): boolean {
    return this.m_fightData.isMonster;
  }
  set isMonster(is: boolean) {
    this.m_fightData.isMonster = is;
  }

  get isBoss(): boolean {
    return this.m_fightData.isBoss;
  }
  set isBoss(is: boolean) {
    this.m_fightData.isBoss = is;
  }

  getTeamID(): number {
    return this.teamID;
  }

  isPhantom(): boolean {
    return this.m_fightData.isPhantom;
  }

  isPetBB(): boolean {
    return this.m_fightData.isPetBB;
  }

  getFightData(): FightData {
    return this.m_fightData;
  }

  setFightDataGetter(getter: FightDataGetterPlayer) {
    this.fightDataGetter = getter;
  }

  getIFightDataGetter(): FightDataGetterPlayer | null {
    return this.fightDataGetter;
  }

  setGodInfo(info: GodInfo | null) {
    this.m_godInfo = info;
  }

  getGodInfo(): GodInfo | null {
    return this.m_godInfo;
  }

  /** Of a monster: the god that it stands for. */
  getGodCfg(): God | undefined {
    return q_god.find(this.m_fightData.tsModelID || this.m_monsterCfg?.q_addgod || this.m_godInfo?.modelId);
  }

  getAbility(): PlayerAbilityInfo | null {
    return this.m_godInfo && FightUtil.getAbility(this.m_godInfo, this._fight.rules.isPVEFight);
  }

  safeGetReincarnateLv(): number {
    return this.m_godInfo?.reincarnateLv ?? 0;
  }

  initBattleSkill(modelId: number) {
    this.m_battleSkill = q_godskill.find(modelId);
  }

  setMonsterCfg(row: MonsterRow) {
    this.m_monsterCfg = row;
  }

  getMonsterCfg(): MonsterRow | null {
    return this.m_monsterCfg;
  }

  setMonsterLevel(level: number) {
    this.m_monsterLevel = level;
  }

  getMonsterLevel(): number {
    return this.m_monsterLevel;
  }

  setMonsterCopyID(id: number) {
    this.m_monsterCopyID = id;
  }

  getMonsterCopyID(): number {
    return this.m_monsterCopyID;
  }

  setAccountLevelMonster(level: number) {
    this.m_monsterAccountLevel = level;
  }

  getAccountLevelMonster(): number {
    return this.m_monsterAccountLevel;
  }

  /** Lets a monster be listed like a hero. */
  buildMonsterGodInfo() {
    const level = this.m_monsterLevel;
    this.m_godInfo = new GodInfo({
      godId: BigInt(this.teamPos),
      modelId: this.m_monsterCfg?.q_addgod ?? 0,
      level,
      starCnt: q_lvattr_base.find(level)?.q_Star ?? this.getGodCfg()?.q_initStar ?? 0,
    });
  }

  getImmuneBuffTypes(): JQ_Set<number> {
    return this.m_fightData.immuneBuffTypes;
  }

  addImmuneBuffTypes(type: number) {
    if (!this.m_fightData.immuneBuffTypes.has(type)) this.m_fightData.immuneBuffTypes.add(type);
  }

  // hit points

  getHp(): number {
    return this.m_fightData.hp;
  }

  noHp(): boolean {
    return this.m_fightData.hp <= 0;
  }

  /** Who feigns death is alive. */
  isDie(): boolean {
    return this.noHp() && !this.m_fightData.thanatosis;
  }

  /** What is saved for the next fight. */
  getUploadHp(): number {
    return Math.min(this.getHp(), this.getHpMax());
  }

  /** Sets the maximum, and fills the fighter up to it. */
  setHpData(max: number) {
    this.m_fightData.hpMax = max;
    this.setHp(this.getHpMax());
  }

  /** As a battle record has them. */
  setHpSFR(value: number, max: number) {
    this.m_fightData.hpMax = max;
    this.setHp(value);
  }

  setHp(value: number): WSetHpResult {
    const result = new WSetHpResult();
    const data = this.m_fightData;
    if (this.isDeleted || data.lockHp) return result;
    this.makeHpBarOnce();
    const max = this.getHpMax();
    data.hp = Math.max(value, 0);
    if (data.hp > max) {
      result.cureOverflow = data.hp - max;
      data.hp = max;
    }
    this._hpBar?.setValue(Math.max(LEAST_SHOWN, data.hp), max);
    result.addHpOk = true;
    if (this._fight.rules.needHpRecord) this.saveTimeHpData();
    return result;
  }

  /** Only by force does it reach the dead, and those whose buffs forbid healing. */
  addHp(amount: number, force = false): WSetHpResult {
    const isDead = this.isDie() && !canStillBeSaved(this);
    if (!force && (isDead || !this.getHelper().buffCanAddHp())) return new WSetHpResult();
    return this.setHp(this.getHp() + amount);
  }

  /** Past shields and passive skills. */
  loseHp(amount: number) {
    this.onInjureToShowHpBar();
    this.setHp(this.getHp() - amount);
  }

  /** For whoever lowers the maximum. */
  fitHpToMax() {
    if (this.getHp() > this.getHpMax()) this.setHp(this.getHpMax());
  }

  getBaseHpMax(): number {
    const data = this.m_fightData;
    return (
      data.hpMax + data.sumGroups('ge_addHpMax') + (data.hpMax * data.sumGroups('ge_addHpMaxPer')) / 10000
    );
  }

  getHpMax(): number {
    const data = this.m_fightData;
    const base = this.getBaseHpMax();
    const buffs = buffsOf(this);
    let max = base + (base * data.addHpMaxPer) / 10000 + data.addHpMax;
    for (let i = 0; i < buffs.length; i++) max += buffs[i].onBuffAddHpMax();
    for (let i = 0; i < buffs.length; i++) max += (base * buffs[i].onBuffAddHpMaxPer()) / 10000;
    if (!this._fight.isServerFight && D3Const.BASE_REDUCE_TO_HPMAX) {
      const rate = this.fightDataGetter?.getBaseDmgReduceToHpMax() ?? 0;
      if (rate > 0) max += (base * rate) / 10000;
    }
    // whoever had none would neither live nor die
    return Math.max(Math.floor(max), Math.min(Math.floor(base), 1));
  }

  /** As the server knows it: without what skills have added in the fight. */
  getHpMaxV1(): number {
    return Math.floor(this.getBaseHpMax());
  }

  saveTimeHpData() {
    this.m_playerHpRecordManager.add({ nowTime: 1000 * this._fight.getFightTime(), hp: this.getHp() });
  }

  // anger

  getSp(): number {
    return this.m_fightData.sp;
  }

  getSpMax(): number {
    return this.m_fightData.spMax + this.m_fightData.addSpMax;
  }

  setSpData(max: number) {
    this.m_fightData.spMax = max;
  }

  setSpSFR(value: number, max: number) {
    this.setSpData(max);
    this.setSp(value);
  }

  /** The anger that time brings. */
  getSpAdd(): number {
    return this.m_fightData.spAdd + this.m_fightData.addSpAdd + sumBuffs(this, buff => buff._spRecover);
  }

  setSpAdd(rate: number) {
    this.m_fightData.spAdd = rate;
  }

  setSp(wanted: number) {
    const data = this.m_fightData;
    const value = this._fight.rules.canUseBigSkill && data.hasSp ? wanted : 0;
    if (value <= 1) this.getCPU()?.onSelfSpLessOrEqual1();
    const max = this.getSpMax();
    data.sp = clamp(value, 0, max);
    this._hpBar?.setSpValue(Math.max(LEAST_SHOWN, data.sp), max);
  }

  addSp(amount: number) {
    if (amount > 0 && buffsOf(this).some(buff => buff._forbidGetSp)) return;
    const before = this.getSp();
    this.setSp(before + amount);
    if (this.getSp() > before) this.getHelper().onAddSp(this.getSp() - before);
  }
}
