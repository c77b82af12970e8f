import { clamp } from '../../platform/clamp';
import { buffsOf, sumBuffs } from './buffReads';
import type { FightData } from './fightData';
import { LEAST_SHOWN } from './fighterHealth';
import type { Player3D } from './player3D';

/** A fighter's anger, which its big skill costs. */
export class FighterAnger {
  constructor(
    private readonly fighter: Player3D,
    private readonly data: FightData,
  ) {}

  getSp(): number {
    return this.data.sp;
  }

  getSpMax(): number {
    return this.data.spMax + this.data.additions.addSpMax;
  }

  setSpData(max: number) {
    this.data.spMax = max;
  }

  /** As a battle record has them. */
  setSpSFR(value: number, max: number) {
    this.setSpData(max);
    this.setSp(value);
  }

  /** The anger that time brings. */
  getSpAdd(): number {
    return this.data.spAdd + this.data.additions.addSpAdd + sumBuffs(this.fighter, buff => buff._spRecover);
  }

  setSpAdd(rate: number) {
    this.data.spAdd = rate;
  }

  setSp(wanted: number) {
    const { data, fighter } = this;
    const value = fighter._fight.rules.canUseBigSkill && data.hasSp ? wanted : 0;
    if (value <= 1) fighter.getCPU()?.onSelfSpLessOrEqual1();
    const max = this.getSpMax();
    data.sp = clamp(value, 0, max);
    fighter.labels.getHpBar()?.setSpValue(Math.max(LEAST_SHOWN, data.sp), max);
  }

  addSp(amount: number) {
    const { fighter } = this;
    if (amount > 0 && buffsOf(fighter).some(buff => buff._forbidGetSp)) return;
    const before = this.getSp();
    this.setSp(before + amount);
    if (this.getSp() > before) fighter.getHelper().onAddSp(this.getSp() - before);
  }
}
