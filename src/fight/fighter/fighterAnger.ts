/*
 * Keeps a fighter's anger within its bounds and tells the controller about gains. The value itself
 * lies in the shared FightData; only the running sums per step are held here. Changes pass through
 * setSp, which clamps and redraws the bar, while addSp also counts what was really gained.
 */
import { clamp } from '../../platform/clamp';
import { buffsOf, sumTotals } from './buffReads';
import type { FightData } from './fightData';
import { LEAST_SHOWN } from './fighterHealth';
import type { Player3D } from './player3D';

/** Gains that a fighter's controller hears of. */
const STEPS = { SP100: 100, SP1000: 1000, SP2000: 2000, SP3000: 3000 };

/** A fighter's anger, which its big skill costs. */
export class FighterAnger {
  private readonly gained = Object.values(STEPS).map(step => ({ step, sum: 0 }));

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
    // The maximum goes first, because setSp clamps against it.
    this.setSpData(max);
    this.setSp(value);
  }

  /** The anger that time brings. */
  getSpAdd(): number {
    return this.data.spAdd + this.data.additions.addSpAdd + sumTotals(this.fighter, '_spRecover');
  }

  setSpAdd(rate: number) {
    this.data.spAdd = rate;
  }

  setSp(wanted: number) {
    const { data, fighter } = this;
    const value = fighter._fight.rules.canUseBigSkill && data.hasSp ? wanted : 0;
    // Runs before the new value is stored, so getSp still gives the old one during this call.
    if (value <= 1) fighter.getCPU()?.onSelfSpLessOrEqual1();
    const max = this.getSpMax();
    data.sp = clamp(value, 0, max);
    fighter.labels.getHpBar()?.setSpValue(Math.max(LEAST_SHOWN, data.sp), max);
  }

  /** Gives by how much it has changed. */
  addSp(amount: number): number {
    const { fighter } = this;
    if (amount > 0 && buffsOf(fighter).some(buff => buff.totals._forbidGetSp)) return 0;
    const before = this.getSp();
    this.setSp(before + amount);
    // Measured after clamping: adding 100 at 950 of 1000 counts as 50.
    const change = this.getSp() - before;
    if (change > 0) this.onAddSp(change);
    return change;
  }

  onAddSp(amount: number) {
    for (const gained of this.gained) gained.sum += amount;
    for (const gained of this.gained) {
      // A sum must exceed its step: 250 from zero raises the 100 step twice and leaves 50, while
      // exactly 100 raises nothing yet.
      while (gained.sum > gained.step) {
        gained.sum -= gained.step;
        this.fighter.getCPU()?.onAddSpEvent(gained.step);
      }
    }
  }
}
