/*
 * Answers what the pantheon charges for its cells and its resonance, and whether the player can
 * pay. Costs are stored as text by level or by stage, turned into item lists and compared with the
 * bag one by one. Level, stage and energy together decide which step the resonance needs next. No
 * answers are stored here, so a change in the bag shows at the next call.
 */
import { H5Console } from '../../../framework/h5Console';
import type { SimpleItem } from '../../../protocol/itemRecords';
import { getSimpleItems } from '../../text/simpleItems';
import { GlobalProto } from '../globalProto';
import { ItemProtoManager } from '../itemProtoManager';
import { num, table, txt } from '../table';

/** The price "item,count" of a main cell, by the count of unlocked cells plus 1. */
export const q_temple_unlock = table('q_temple_unlock', { q_id: num, q_price: txt });
/** The same for a fire cell, by its index plus 1. */
export const q_fire_unlock = table('q_fire_unlock', { q_id: num, q_price: txt });
export const q_fire_expedit = table('q_fire_expedit', { q_id: num });
export const q_temple_resonate = table('q_temple_resonate', {
  q_level: num,
  q_energy_consume: txt,
  q_lv_consume: txt,
});
/** By the stage of the resonance. */
export const q_temple_break = table('q_temple_break', { q_id: num, q_maxLv: num, q_consume: txt });

/** The pantheon's global values. */
export const PantheonValue = {
  removalCooldown: 1012004,
  pricePerHour: 1012005,
  cellPrice: 1012006,
  fullEnergy: 1350001,
} as const;

/** What the resonance needs next. */
export const ResonState = { fill: 0, levelUp: 1, breach: 2, full: 3 } as const;

export const isHeld = ({ itemModelId, num }: SimpleItem): boolean =>
  ItemProtoManager.Instance.getBagNumByMid(itemModelId) >= Number(num);

/**
 * The first cost that the player can't pay, in the order of the list; undefined when nothing is
 * lacking, as for an empty list.
 */
const firstLacking = (costs: readonly SimpleItem[]) => costs.find(cost => !isHeld(cost));

export class PantheonProtoManager {
  static readonly Instance = new PantheonProtoManager();

  get_q_temple_unlock(n: number) {
    const row = q_temple_unlock.get(n);
    if (!row) H5Console.error(`q_temple_unlock has no row ${n}`);
    return row;
  }

  getFireCellOpenCfgs() {
    return q_fire_expedit.values();
  }

  get fullEnergy(): number {
    return GlobalProto.Instance.getValueByNumber(PantheonValue.fullEnergy);
  }

  /** In diamonds, for each hour that has begun. */
  clearCdPrice(secondsLeft: number): number {
    // A begun hour is charged in full: 3600 seconds cost one hour, 3601 cost two, and 0 cost
    // nothing.
    return GlobalProto.Instance.getValueByNumber(PantheonValue.pricePerHour) * Math.ceil(secondsLeft / 3600);
  }

  isMaxLevel(level: number): boolean {
    const last = q_temple_resonate.get(Math.max(...q_temple_resonate.keys()));
    return !!last && last.q_level <= level;
  }

  getBreackMaxLevel(stage: number): number {
    // A stage without a row has the limit 0, so `getResonState` answers `breach` for it at every
    // level from 0 up to the highest.
    return q_temple_break.get(stage)?.q_maxLv ?? 0;
  }

  getEnergyCosts(level: number): SimpleItem[] {
    return getSimpleItems(q_temple_resonate.get(level)?.q_energy_consume);
  }

  getUplevelCosts(level: number): SimpleItem[] {
    return getSimpleItems(q_temple_resonate.get(level)?.q_lv_consume);
  }

  getBreachCosts(stage: number): SimpleItem[] {
    return getSimpleItems(q_temple_break.get(stage)?.q_consume);
  }

  getInsuffiEnergy(level: number): SimpleItem | undefined {
    return firstLacking(this.getEnergyCosts(level));
  }

  getInsuffiUpleve(level: number): SimpleItem | undefined {
    return firstLacking(this.getUplevelCosts(level));
  }

  getInsuffiBreach(stage: number): SimpleItem | undefined {
    return firstLacking(this.getBreachCosts(stage));
  }

  getResonState(energy: number, level: number, stage: number): number {
    // This goes first because the highest level can also be the limit of its stage, and would then
    // be reported as a breach.
    if (this.isMaxLevel(level)) return ResonState.full;
    // The limit goes before the energy: with a limit of 10, level 10 needs a breach even at full
    // energy, while level 9 may level up.
    if (level >= this.getBreackMaxLevel(stage)) return ResonState.breach;
    return energy >= this.fullEnergy ? ResonState.levelUp : ResonState.fill;
  }
}
