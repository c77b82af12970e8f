import { D3Const } from '../../d3/core/d3Const';
import { WHOLE } from '../../data/config/shares';
import { WSetHpResult } from '../../framework/gamelib/wSetHpResult';
import { H5Console } from '../../framework/h5Console';
import { canStillBeSaved, hasDied } from '../rules/damage/death';
import { buffCanAddHp, cutPlayerBuffHuDun, getPlayerBuffShield } from '../rules/util/buffQueries';
import { dragonEvents, tellEveryone } from '../rules/util/people';
import { buffsOf } from './buffReads';
import type { FightData } from './fightData';
import { PlayerHpRecordManager } from './managers';
import type { Player3D } from './player3D';

/** A bar is never given exactly nothing. */
export const LEAST_SHOWN = 0.00001;

/** Losses that a fighter's controller hears of, of 10000 of the maximum. */
const STEPS = { HPPer5: 500, HPPer10: 1000, HPPer25: 2500, HPPer30: 3000, HPPer40: 4000, HPPer50: 5000 };

/** A fighter's hit points. */
export class FighterHealth {
  private readonly m_playerHpRecordManager = new PlayerHpRecordManager();
  private readonly lost = Object.values(STEPS).map(step => ({ step, sum: 0 }));

  constructor(
    private readonly fighter: Player3D,
    private readonly data: FightData,
  ) {}

  getHp(): number {
    return this.data.hp;
  }

  noHp(): boolean {
    return this.data.hp <= 0;
  }

  /** What is saved for the next fight. */
  getUploadHp(): number {
    return Math.min(this.getHp(), this.getHpMax());
  }

  /** Sets the maximum, and fills the fighter up to it. */
  setHpData(max: number) {
    this.data.hpMax = max;
    this.setHp(this.getHpMax());
  }

  /** As a battle record has them. */
  setHpSFR(value: number, max: number) {
    this.data.hpMax = max;
    this.setHp(value);
  }

  setHp(value: number): WSetHpResult {
    const result = new WSetHpResult();
    const { data, fighter } = this;
    if (fighter.isDeleted || data.lockHp) return result;
    fighter.labels.makeHpBarOnce();
    const max = this.getHpMax();
    data.hp = Math.max(value, 0);
    if (data.hp > max) {
      result.cureOverflow = data.hp - max;
      data.hp = max;
    }
    fighter.labels.getHpBar()?.setValue(Math.max(LEAST_SHOWN, data.hp), max);
    result.addHpOk = true;
    if (fighter._fight.rules.needHpRecord) this.saveTimeHpData();
    return result;
  }

  /** Only by force does it reach those whose buffs forbid healing. From death there is no way back but a revival. */
  addHp(amount: number, force = false): WSetHpResult {
    const { fighter } = this;
    const isDead = fighter.isDie() && !canStillBeSaved(fighter);
    if (hasDied(fighter) || (!force && (isDead || !buffCanAddHp(fighter)))) return new WSetHpResult();
    return this.setHp(this.getHp() + amount);
  }

  /** Past shields and passive skills. */
  loseHp(amount: number) {
    this.fighter.labels.onInjureToShowHpBar();
    this.setHp(this.getHp() - amount);
  }

  /**
   * After all rules of damage have run. Counters see the whole amount, hit points what the shields leave. Nobody is
   * told of quiet damage. Whether the fighter dies is the caller's to see.
   */
  beInjure(amount: number, source: Player3D | null, beInjureType: number, quiet = false) {
    const { data, fighter } = this;
    fighter.labels.onInjureToShowHpBar();
    fighter.getBuffManager().onPlayerBeInjure(amount);

    data.beInjureCountCounter++;
    data.injureCounter += amount;
    data.injureCounterAll += amount;
    data.beInjureMax = Math.max(data.beInjureMax, amount);

    let left = amount;
    const shield = getPlayerBuffShield(fighter);
    if (shield > 0) {
      const absorbed = Math.min(shield, amount);
      cutPlayerBuffHuDun(fighter, absorbed);
      left -= absorbed;
    }
    this.setHp(this.getHp() - left);
    this.onCutHp(left);
    if (quiet) return;

    if (source) data.lastBeInjureSourcePID = source.pID;
    fighter.getCPU()?.onBeInjurePassiveSkill(source, beInjureType);
    tellEveryone(fighter, cpu => cpu.onSeePeopleBeInjure(fighter));
    dragonEvents(fighter)?.onSeePeopleBeInjure(fighter, source);
  }

  /** A loss of hit points, after shields. */
  onCutHp(amount: number) {
    const { fighter } = this;
    const { skillData } = this.data;
    if (skillData.aklsBeInjureCounterEnable) {
      skillData.aklsBeInjureCounter += amount;
      H5Console.log(`阿喀琉斯 承伤+${amount} 总计${skillData.aklsBeInjureCounter}`);
    }
    if (!fighter.getFight().rules.enableCutHpPer) return;
    const max = this.getHpMax();
    // in 10000ths of a hit point: ten rounded tenths may come to less than the whole, and raise one event too many
    for (const lost of this.lost) lost.sum = Math.min(lost.sum + amount * WHOLE, max * WHOLE);
    for (const lost of this.lost) {
      const length = max * lost.step;
      while (length > 0 && lost.sum > length) {
        lost.sum -= length;
        fighter.getCPU()?.onCutHpPerEvent(lost.step);
      }
    }
  }

  /** For whoever lowers the maximum. */
  fitHpToMax() {
    if (this.getHp() > this.getHpMax()) this.setHp(this.getHpMax());
  }

  getBaseHpMax(): number {
    const { data } = this;
    return (
      data.hpMax + data.sumGroups('ge_addHpMax') + (data.hpMax * data.sumGroups('ge_addHpMaxPer')) / 10000
    );
  }

  getHpMax(): number {
    const { data, fighter } = this;
    const base = this.getBaseHpMax();
    const buffs = buffsOf(fighter);
    let max = base + (base * data.additions.addHpMaxPer) / 10000 + data.additions.addHpMax;
    for (let i = 0; i < buffs.length; i++) max += buffs[i].totals._hpMax;
    for (let i = 0; i < buffs.length; i++) max += (base * buffs[i].totals._hpMaxPer) / 10000;
    if (!fighter._fight.isServerFight && D3Const.BASE_REDUCE_TO_HPMAX) {
      const rate = fighter.fightDataGetter?.getBaseDmgReduceToHpMax() ?? 0;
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
    this.m_playerHpRecordManager.add({
      nowTime: 1000 * this.fighter._fight.getFightTime(),
      hp: this.getHp(),
    });
  }

  onDelete() {
    this.m_playerHpRecordManager.onDelete();
  }
}
