/*
 * Teaches a god or monster its passive skills and chooses between its normal attack and its big
 * skill. Learning first wipes the old state, then takes the model's own skills and, for a god,
 * those of its other sources; each route ends in `learn`, which has the row parsed for this
 * controller. `nextSkill` picks one of the two entries that `prepareSkill` has put into the
 * selector, so that has to run before. The event methods add the model's display id and leave the
 * hit to the base class.
 */
import { D3Const } from '../../../d3/core/d3Const';
import { getSkillParams } from '../../../data/config/holyLand/constellationTables';
import { q_godskill, q_skill_display, q_skills } from '../../../data/config/skillTables';
import type { AttackEvent } from '../../../framework/gamelib/machineEvents';
import type { GodInfo } from '../../../protocol/godRecords';
import { TEAM_ENEMY } from '../../constants';
import { GameCenter } from '../../entry/gameCenter';
import { SkillInfoD3 } from '../../fighter/skillInfoD3';
import type { UseSkillParam } from '../damage/hitRecords';
import { idsOf, type SkillRow } from '../rows';
import { changeSkillToLevelSkill } from '../statuses/skillValues';
import { buffCanAllSkill, buffCanBigSkill } from '../util/buffQueries';
import { skinOf } from '../util/effectNames';
import { fightLog } from '../util/fightLog';
import { fightOf } from '../util/people';
import { BaseCPU, DEFAULT_USE_RANGE, type NextSkillParam } from './baseCPU';
import { parseNextPassiveSkill } from './learning';
import { clearPassiveAttr } from './passiveAttributes';

export { NextSkillParam } from './baseCPU';

/** Where a god's skill comes from. */
const Source = {
  Equipment: D3Const.SkillType1,
  Awakening: D3Const.SkillType2,
  Arm: D3Const.SkillType3,
  Talent: D3Const.SkillType4,
  Constellation: D3Const.SkillType5,
  SecretWeapon: D3Const.SkillType6,
  ArmMagic: D3Const.SkillType7,
} as const;

/** A model's rows in `q_skill_display`. */
const Display = { Attack1: 101, Attack2: 102, Attack3: 103, Skill: 5 } as const;
const RangeType = { NormalAttack: 1, BigSkill: 2 } as const;
/** The last four digits of a skill's id say which skill it is; those before them, how strong. */
const KIND_DIGITS = 10000;

/** The controller of every god and monster. */
export class CPUBaseTS extends BaseCPU {
  private useRangeNormalAttack = DEFAULT_USE_RANGE;
  private useRangeBigSkill = DEFAULT_USE_RANGE;

  constructor(readonly tsModelID: number) {
    super();
    this.m_godSkillCfg = q_godskill.find(tsModelID);
    // Without a row both ranges keep their default.
    if (!this.m_godSkillCfg) return;
    // The range of the first attack stands for all three normal attacks.
    this.useRangeNormalAttack =
      q_skill_display.find(this.getID(Display.Attack1))?.q_use_range ?? DEFAULT_USE_RANGE;
    this.useRangeBigSkill = q_skill_display.find(this.getID(Display.Skill))?.q_use_range ?? DEFAULT_USE_RANGE;
  }

  getID(number: number): number {
    // With a `q_show_skillId` of 12 the first attack is 12101 and the skill 12005. Without a row
    // only the bare number remains.
    return 1000 * (this.m_godSkillCfg?.q_show_skillId ?? 0) + number;
  }

  /** Learns everything afresh: counts, cool-downs and timers begin again. */
  override onApplyPassiveSkill() {
    const player = this._player;
    clearPassiveAttr(player);
    this.clearWaitStatus();
    this.clearContinuousPassiveSkill();
    player.getBuffManager()?.clearSelfBuff();
    // The clearing above is done in any case; only the learning needs a fight that is worked out
    // here.
    const fight = fightOf(player);
    // what passive skills did in a recorded fight is in its record
    if (!fight || fight.isServerFight) return;
    // The model's own skills are learned first, so hooks try them before those of the god's other
    // sources.
    for (const id of idsOf(this.m_godSkillCfg?.q_passive_skill)) this.learnPassiveSkill(id, false);
    // A fighter without god info is done with the skills of its model.
    const god = player.identity.getGodInfo();
    if (god) this.learnFrom(god, fight.rules.isPVEFight);
  }

  /** A fixed id names the right level already. */
  override learnPassiveSkill(skillId: number, fixed = false) {
    if (skillId) this.handlePassiveSkill(skillId, fixed);
  }

  handlePassiveSkill(skillId: number, fixed: boolean) {
    const skill = q_skills.find(skillId);
    // An id without a row goes on as it is, and `learn` passes over it. A fixed id keeps its row;
    // any other is exchanged for the row of the fighter's level.
    this.learn(skill && !fixed ? changeSkillToLevelSkill(this._player, skill) : skill);
  }

  learnConstellationSkill(skillId: number, level: number) {
    this.learn(q_skills.find(skillId));
    // The level works through parameters instead of another row. Id 50120 leaves 120 after the
    // remainder, and a tenth of that, 12, is looked up with the level. `getPassiveSkill` returns
    // the latest of that id, so this reaches the skill just learned; if there was no row and
    // nothing is found, the step is skipped.
    this.getPassiveSkill(skillId)?.setTParam(getSkillParams((skillId % KIND_DIGITS) / 10, level));
  }

  learnMiWuSkill(skillId: number, _level: number) {
    // A row with `q_growSID` is exchanged for one that fits the fighter; one without it is taken
    // as written. The level that is passed in plays no part in the choice.
    this.handlePassiveSkill(skillId, !q_skills.find(skillId)?.q_growSID);
  }

  override prepareSkill() {
    const selector = this._player.skills.getSkillSelector();
    selector.setSkillInfo(D3Const.normalAttackName, new SkillInfoD3(this, RangeType.NormalAttack, true));
    selector.setSkillInfo(D3Const.bigSkillName, new SkillInfoD3(this, RangeType.BigSkill, false));
  }

  override getNormalAttackRange(): number {
    // The bonus is read at each call, so a change during the fight counts at once. The big skill
    // has no such bonus.
    return this.useRangeNormalAttack + this._player.getFightData().addNormalAtkRange;
  }

  override getBigSkillRange(): number {
    return this.useRangeBigSkill;
  }

  override nextSkill(param: NextSkillParam | null = null): SkillInfoD3 | null {
    const player = this._player;
    const fight = fightOf(player);
    if (!fight) return null;
    // The enemy team counts as ordered at all times, so neither the player's button nor the
    // automatic setting holds it back.
    const ordered = player.teamID === TEAM_ENEMY || !!param?.fromOperate;
    // An order passes the lock unless `team2BigSkillSpShow` is set; an automatic big skill does
    // not pass it.
    const locked = fight.bigSkillLock.isLockEnergyBigSkill() && (!ordered || fight.rules.team2BigSkillSpShow);
    // Each condition must hold. With full anger but no order and the automatic setting off, a
    // fighter of the player's team still gets its normal attack.
    const big =
      !locked &&
      (ordered || GameCenter.autoUseBigSkill) &&
      player.anger.getSp() >= player.anger.getSpMax() &&
      buffCanAllSkill(player) &&
      buffCanBigSkill(player);
    return (
      player.skills.getSkillSelector().getSkillInfo(big ? D3Const.bigSkillName : D3Const.normalAttackName) ??
      null
    );
  }

  onDecideAttack1WithEvent(use: UseSkillParam, event: AttackEvent) {
    this.autoSkillWithAtkEvent(this.getID(Display.Attack1), use, event, 0, 0);
  }

  onDecideAttack2WithEvent(use: UseSkillParam, event: AttackEvent) {
    this.autoSkillWithAtkEvent(this.getID(Display.Attack2), use, event, 0, 0);
  }

  onDecideAttack3WithEvent(use: UseSkillParam, event: AttackEvent) {
    this.autoSkillWithAtkEvent(this.getID(Display.Attack3), use, event, 0, 0);
  }

  onDecideSp1WithEvent(use: UseSkillParam, event: AttackEvent) {
    this.onSpImplWithEvent1(this.getID(Display.Skill), use, this.tsModelID, event);
  }

  onDecideSp2WithEvent(use: UseSkillParam, event: AttackEvent) {
    this.onSpImplWithEvent2(this.getID(Display.Skill), use, this.tsModelID, event);
  }

  onDecideSp3WithEvent(use: UseSkillParam, event: AttackEvent) {
    this.onSpImplWithEvent3(this.getID(Display.Skill), use, this.tsModelID, event);
  }

  onDecideSkill3WithEvent(use: UseSkillParam, event: AttackEvent) {
    this.onBigSkillImplWithEvent(this.getID(Display.Skill), use, this.tsModelID, event);
    // Comes after the event has been handed on, so the hook runs once its own hits have been
    // started.
    this.onUseBigSkill(use.mainTarget);
  }

  /** The order of the sources is the order in which every hook tries their skills. */
  private learnFrom(god: GodInfo, isPVE: boolean) {
    // A source that is switched off gives an empty list in PVE only; elsewhere the flag changes
    // nothing.
    const from = (source: number, offInPVE = false) =>
      offInPVE && isPVE ? [] : god.skills.filter(skill => skill.type === source);
    const log = (text: string) => fightLog(this._player, () => text);

    // Equipment ids are not fixed: their level is found from the fighter. Those of awakening, arm
    // and talent name their exact row.
    for (const { mid } of from(Source.Equipment)) this.handlePassiveSkill(mid, false);
    for (const { mid } of from(Source.Awakening)) this.handlePassiveSkill(mid, true);
    for (const { mid } of from(Source.Arm, D3Const.DISABLE_ARM_ATTR_ON_PVE))
      this.handlePassiveSkill(mid, true);
    // Skin skills are separated by commas and, like those of equipment, are raised to the
    // fighter's level.
    if (!(isPVE && D3Const.DISABLE_SKIN_ATTR_ON_PVE))
      for (const id of idsOf(skinOf(this._player)?.q_skinSkill, ',')) this.learnPassiveSkill(id, false);
    for (const { mid } of from(Source.Talent, D3Const.DISABLE_TALENT_ATTR_ON_PVE)) {
      log(`has talent ${mid}`);
      this.handlePassiveSkill(mid, true);
    }
    for (const { mid, level } of from(Source.Constellation)) {
      log(`has constellation skill ${mid} at level ${level}`);
      this.learnConstellationSkill(mid, level);
    }
    for (const { mid, level } of from(Source.SecretWeapon)) {
      log(`has secret weapon skill ${mid} at level ${level}`);
      this.learnMiWuSkill(mid, level);
    }
    // Arm magic obeys the same PVE switch as the arm. `map` makes a new array, so the sorting in
    // `learnArmMagic` leaves the god's own list in order.
    this.learnArmMagic(from(Source.ArmMagic, D3Const.DISABLE_ARM_ATTR_ON_PVE).map(skill => skill.mid));
  }

  /** Of each kind only the strongest counts. */
  private learnArmMagic(ids: number[]) {
    const learned: number[] = [];
    // From the highest id down, so the first of a kind is its strongest. Of 30012, 20045 and 20012
    // the first two are learned; 20012 ends in 0012 like 30012 and is dropped.
    for (const id of ids.sort((a, b) => b - a)) {
      const stronger = learned.find(other => other % KIND_DIGITS === id % KIND_DIGITS);
      const fate =
        stronger === undefined ? 'learned' : stronger === id ? 'repeated' : `replaced by ${stronger}`;
      // Logged before the skip, so that repeated and replaced ids show up too.
      fightLog(this._player, () => `has arm magic ${id}: ${fate}`);
      if (stronger !== undefined) continue;
      learned.push(id);
      this.handlePassiveSkill(id, true);
    }
  }

  private learn(skill: SkillRow | null | undefined) {
    // A missing row is passed over, so one unknown id does not stop the rest from being learned.
    if (skill) parseNextPassiveSkill(skill, this._player, this);
  }
}
