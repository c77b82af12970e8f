/*
 * Works out a fighter's fighting values on demand; this class keeps no result, so a change of
 * buff, skill or fight data counts from the next call on. A final getter usually starts from its
 * base getter and adds three sources: the additions of the fight data, the buffs through `buffs`,
 * and the continuous passive skills through `passives`. Most rates are simply added up, while
 * attack and defence also take shares in ten-thousandths of their base. The reads leave the state
 * as it is, except `getAttack`, which spends a stored bonus.
 */
import { D3Const } from '../../../d3/core/d3Const';
import type { SummedTotal } from '../../rules/buffs/buffTotals';
import type { DynamicPassiveSkill } from '../../rules/control/passiveSkill';
import { buffsOf, sumBuffs, sumTotals } from '../buffReads';
import type { FightData, GEField } from '../fightData';
import type { Player3D } from '../player3D';
import { FightDataGetter } from './fightDataGetter';

/**
 * A base value is the fighter's own with the five groups of long-term growth. The final one adds buffs, continuous
 * passive skills and what the fight data holds. The server is told the base values; "V1" in a name means them too.
 */
export abstract class FightDataGetterPlayer extends FightDataGetter {
  /**
   * With an own attack of 1000, one group adding 50 flat and the same group a rate of 2000, this
   * gives 1000 + 50 + 200 = 1250.
   */
  getBaseAttack(): number {
    return this.grown(this.getGodAttack(), 'ge_addAttack', 'ge_addAttackPer');
  }

  /** Uses up `nextAttack`, whoever asks. */
  getAttack(): number {
    const { data } = this;
    // A non-zero `sfrAttack` replaces the whole reckoning. It returns before `nextAttack` is
    // cleared, so that bonus stays for a later call.
    if (data.sfrAttack !== 0) return data.sfrAttack;
    const base = this.getBaseAttack();
    let attack = base;
    // Each buff goes onto the running sum by itself. With fractions this may round differently
    // from adding a ready-made total, so keep the order if results must agree to the last digit.
    for (const buff of buffsOf(this._player)) attack += buff.totals._attack;
    attack += this.passives(skill => skill.getAttack());
    attack += data.additions.addAttack;
    attack += data.nextAttack;
    // Cleared after it was added, so a second call in the same blow gets a lower value. Ask once
    // and keep the result if it is needed twice.
    data.nextAttack = 0;
    // Both rates count on the base alone, not on the flat bonuses above. Base 1000, flat bonuses
    // 200, `addAttackPer` 500 and `_attackUpRate` 1000 give 1200 + 50 + 100 = 1350.
    attack += (base * data.additions.addAttackPer) / 10000;
    return attack + (base * this.buffs('_attackUpRate')) / 10000;
  }

  getBaseDefence(): number {
    return this.grown(this.getGodDefence(), 'ge_addDefence', 'ge_addDefenceUpRate');
  }

  getDefence(): number {
    const { data } = this;
    const base = this.getBaseDefence();
    // Unlike in `getAttack`, the rates are summed first and applied to the base in one step. Base
    // 800, flat bonuses 50 and rates of 500 + 1000 give 850 + 120 = 970.
    const rate =
      data.additions.addDefenceUpRate +
      this.buffs('_defenceUpRate') +
      this.passives(skill => skill.getDefenceUpRate());
    return base + this.buffs('_defence') + data.additions.addDefence + (base * rate) / 10000;
  }

  /**
   * The groups' share is added to the own rate as it is. Nothing is multiplied by the own value
   * here, so `grown` is not used; the base rates below work the same way.
   */
  getBaseHitRate(): number {
    return this.getGodHitRate() + this.data.sumGroups('ge_addHitPer');
  }

  getHitRate(): number {
    return this.getBaseHitRate() + this.data.additions.addHitPer + this.buffs('_hit');
  }

  getBaseDodgeRate(): number {
    return this.getGodDodgeRate() + this.data.sumGroups('ge_addDodgePer');
  }

  getDodgeRate(): number {
    return (
      this.getBaseDodgeRate() +
      this.data.additions.addDodgePer +
      this.buffs('_dodge') +
      this.passives(skill => skill.getDodgeRate())
    );
  }

  getBaseCritRate(): number {
    return this.getGodCritRate() + this.data.sumGroups('ge_addCritRatePer');
  }

  getCritRate(): number {
    return (
      this.getBaseCritRate() +
      this.data.additions.addCritRatePer +
      this.buffs('_critRate') +
      this.passives(skill => skill.getCritRate())
    );
  }

  getBaseAntiCritRate(): number {
    return this.getGodAntiCritRate() + this.data.sumGroups('ge_addAniCritRatePer');
  }

  /**
   * Continuous passive skills have no part in this sum, though they have one in `getCritRate`.
   */
  getAntiCritRate(): number {
    return this.getBaseAntiCritRate() + this.data.additions.addAniCritRatePer + this.buffs('_antiCritRate');
  }

  getBaseForceRate(): number {
    return this.getGodForceRate() + this.data.sumGroups('ge_critInjureUpRate');
  }

  /** The damage of a critical hit. */
  getForceRate(): number {
    return this.getBaseForceRate() + this.data.additions.critInjureUpRate + this.buffs('_critInjureUpRate');
  }

  getBaseCritDmgReduceRate(): number {
    return this.getGodCritDmgReduceRate() + this.data.sumGroups('ge_beCritIninjureDownRate');
  }

  getCritDmgReduceRate(): number {
    return (
      this.getBaseCritDmgReduceRate() +
      this.data.additions.beCritIninjureDownRate +
      this.buffs('_beCritIninjureDownRate') +
      this.passives(skill => skill.getBeCritInjureDownRate())
    );
  }

  getBaseDmgAddRate(): number {
    return this.getGodDmgAddRate() + this.data.sumGroups('ge_addDmgAdd');
  }

  getDmgAddRate(): number {
    return (
      this.getBaseDmgAddRate() +
      this.data.additions.addDmgAdd +
      this.buffs('_dmgAdd') +
      this.passives(skill => skill.getDmgAdd())
    );
  }

  getBaseAntiNegRate(): number {
    return this.getGodAntiNegRate() + this.data.sumGroups('ge_addAniBuff');
  }

  getAntiNegRate(): number {
    return this.getBaseAntiNegRate() + this.data.additions.addAniBuff + this.buffs('_aniBuff');
  }

  getBaseDmgReduceRate(): number {
    return this.getGodDmgReduceRate() + this.data.sumGroups('ge_addDmgReduce');
  }

  /** The rate by which the maximum of hit points rises in its stead. */
  getBaseDmgReduceToHpMax(): number {
    // Returns the rate whatever `BASE_REDUCE_TO_HPMAX` says; the switch is read in
    // `getDmgReduceRate`.
    return this.getBaseDmgReduceRate();
  }

  getDmgReduceRate(): number {
    // With the switch on, the base part is left out, because `getBaseDmgReduceToHpMax` offers it
    // as a rise in hit points; counting it here as well would give it twice. A base of 300 and 200
    // from buffs make 200 with the switch on and 500 with it off.
    const base = D3Const.BASE_REDUCE_TO_HPMAX ? 0 : this.getBaseDmgReduceRate();
    return (
      base +
      this.buffs('_dmgReduce') +
      this.passives(skill => skill.getDmgReduce()) +
      this.data.additions.addDmgReduce
    );
  }

  /**
   * The base part comes from the ability and the groups through `getNegUpRateV1`, not from a
   * `getGod…` method. The two healing rates below are built alike.
   */
  getNegUpRate(): number {
    return this.getNegUpRateV1() + this.data.additions.addNegUpRate + this.buffs('_negUp');
  }

  /** Healing done. */
  getCureUpRate(): number {
    return this.getCureUpRateV1() + this.data.additions.addCureUpRate + this.buffs('_cureRecUpRate');
  }

  /** Healing received. */
  getCureRecUpRate(): number {
    return this.getCureRecUpRateV1() + this.data.additions.addCureRecUpRate + this.buffs('_beCureRecUpRate');
  }

  /** What buffs add against this very target. */
  getDynamicDmgAddRate(target: Player3D): number {
    // The answer depends on the target, so each buff is asked anew instead of being read from its
    // totals.
    return (
      this.data.additions.addDynamicDmgAdd + sumBuffs(this._player, buff => buff.onBuffDynamicDmgAdd(target))
    );
  }

  /**
   * There is no base value behind this one: the fighter's own attributes and the groups of growth
   * don't count. The same holds for the getters that follow, down to `getCutSpReduce`.
   */
  getCureRecUpRateLevel1(): number {
    return this.data.additions.addCureRecUpRateLevel1 + this.buffs('_beCureRecUpRateLevel1');
  }

  getForceCritRate(): number {
    return this.data.additions.addForceCritRate + this.buffs('_forceCritRate');
  }

  getInjurePlus(): number {
    return this.data.additions.addInjureBigger + this.buffs('_injurePlus');
  }

  getBeInjurePlus(): number {
    return this.data.additions.addBeInjurePlus + this.buffs('_beInjurePlus');
  }

  getBeContinuousInjurePlus(): number {
    return this.data.additions.addBeContinuousInjurePlus + this.buffs('_beContinuousInjurePlus');
  }

  /**
   * Comes from the additions alone; buffs don't change it.
   */
  getInjureReduce(): number {
    return this.data.additions.addReduceInjureRate;
  }

  getReboundInjureRate(): number {
    return this.data.additions.addReboundInjureRate + this.buffs('_reboundInjureRate');
  }

  getNormalAttackInjureAddPer(): number {
    return this.data.additions.addNormalAttackInjureAddPer + this.buffs('_addNormalAttackInjureAddPer');
  }

  getNormalAttackIgnoreDefenceRate(): number {
    return (
      this.data.additions.addNormalAttackIgnoreDefenceReate + this.buffs('_normalAttackIgnoreDefenceReate')
    );
  }

  getSkillIgnoreDefenceRate(): number {
    return this.data.additions.addSkillIgnoreDefenceReate + this.buffs('_skillIgnoreDefenceReate');
  }

  getSkillDmgAdd(): number {
    return this.data.additions.addSkillDmgAdd + this.buffs('_skillDmgAdd');
  }

  getSuckBlood(): number {
    return this.data.additions.addSuckBlood + this.buffs('_suckBlood');
  }

  getCritSuckBlood(): number {
    return this.data.additions.addCritSuckBlood + this.buffs('_critSuckBlood');
  }

  getSkillSuckBlood(): number {
    return this.data.additions.addSkillSuckBlood + this.buffs('_skillSuckBlood');
  }

  getAniSkillRate(): number {
    return this.data.additions.addAniSkillRate;
  }

  getHitAngerUpRate(): number {
    return this.data.additions.addHitAngerUpRate + this.buffs('_hitAngerUpRate');
  }

  getAttackAngerUpRate(): number {
    return this.data.additions.addAttackAngerUpRate + this.buffs('_attackAngerUpRate');
  }

  getAllSpUpRate(): number {
    return this.data.additions.addAllSpUpRate + this.buffs('_allSpRecoverRate');
  }

  getCutSpReduce(): number {
    return this.data.additions.addCutSpReduce + this.buffs('_cutSpReduce');
  }

  /**
   * The groups count here, but buffs don't.
   */
  getKillAngle(): number {
    return this.data.additions.addKillAngle + this.data.sumGroups('ge_killAngle');
  }

  /**
   * Needs the identity to be set, since the starting anger stands in the hero's row; without a row
   * that part is 0. A negative `initExAnger` counts as 0, so a start of 200 with -50 stays 200,
   * and an `addInitAngle` of 100 then makes 300.
   */
  getInitAngle(): number {
    const own =
      (this._player.identity.getGodCfg()?.q_startAnger ?? 0) + Math.max(0, this.ability('initExAnger'));
    return own + this.data.additions.addInitAngle + this.data.sumGroups('ge_initAngle');
  }

  /**
   * A single buff with the flag is enough, and no other buff can cancel it. Without buffs the
   * answer is false. The three getters below follow the same rule.
   */
  getIsBeCharm(): boolean {
    return buffsOf(this._player).some(buff => buff.totals._beCharm);
  }

  getIsCureInverse(): boolean {
    return buffsOf(this._player).some(buff => buff.totals._isCureInverse);
  }

  getIgnoreNormalAttack(): boolean {
    return buffsOf(this._player).some(buff => buff.totals._ignoreNormalAttack);
  }

  getBreakIgnoreNormalAttack(): boolean {
    return buffsOf(this._player).some(buff => buff.totals._breakIgnoreNormalAttack);
  }

  /**
   * Leaves out buffs and the additions of the fight; `getNegUpRate` puts them on top.
   */
  getNegUpRateV1(): number {
    return this.ability('negUpRate') + this.data.sumGroups('ge_addNegUpRate');
  }

  getCureUpRateV1(): number {
    return this.ability('cureUpRate') + this.data.sumGroups('ge_addCureUpRate');
  }

  getCureRecUpRateV1(): number {
    return this.ability('cureRecUpRate') + this.data.sumGroups('ge_addCureRecUpRate');
  }

  /**
   * Asked of the fighter at each use, so this class holds no reference that could go stale.
   */
  private get data(): FightData {
    return this._player.getFightData();
  }

  /** The groups' rates count on the fighter's own value alone. The order of the sum decides the last digit. */
  private grown(own: number, flat: GEField, rate: GEField): number {
    // All five groups must be present, since their fields are read without a check.
    const { geAttr, geHolyAttr, geAchieveAttr, geStatueAttr, geNormalAttr } = this.data;
    // Own 1000, a flat 100 and a rate of 500 in one group and a rate of 200 in another give 1000 +
    // 100 + 50 + 20 = 1170. The flat 100 is not raised by the rates, and the rates don't build on
    // one another.
    return (
      own +
      geAttr[flat] +
      geHolyAttr[flat] +
      geAchieveAttr[flat] +
      geStatueAttr[flat] +
      geNormalAttr[flat] +
      (own * geAttr[rate]) / 10000 +
      (own * geHolyAttr[rate]) / 10000 +
      (own * geAchieveAttr[rate]) / 10000 +
      (own * geStatueAttr[rate]) / 10000 +
      (own * geNormalAttr[rate]) / 10000
    );
  }

  private buffs(total: SummedTotal): number {
    return sumTotals(this._player, total);
  }

  /**
   * Walks the list as it stands at the moment of the call. A fighter without a CPU, or without
   * such skills, gets 0, so the getters work on a fighter that is still being built.
   */
  private passives(read: (skill: DynamicPassiveSkill) => number): number {
    let sum = 0;
    for (const skill of this._player.getCPU()?.getContinuousPassiveSkillList() ?? []) sum += read(skill);
    return sum;
  }
}
