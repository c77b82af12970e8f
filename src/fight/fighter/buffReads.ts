/*
 * Gives read access to the buffs on a fighter; without a buff manager, or with a deleted one, the
 * list is empty and sums are 0.
 */
import type { SummedTotal } from '../rules/buffs/buffTotals';
import type { FightBuff } from '../rules/buffs/fightBuff';
import type { PlayerBuffManager } from '../rules/buffs/playerBuffManager';

interface Carrier {
  getBuffManager(): PlayerBuffManager | null;
}

const NONE: readonly FightBuff[] = [];

/** The live list: not to be kept, nor walked while buffs come or go. */
export function buffsOf(carrier: Carrier): readonly FightBuff[] {
  const manager = carrier.getBuffManager();
  return manager && !manager.isDeleted ? manager.getBuffList().items : NONE;
}

export function sumTotals(carrier: Carrier, total: SummedTotal): number {
  let sum = 0;
  for (const buff of buffsOf(carrier)) sum += buff.totals[total];
  return sum;
}

/**
 * `read` runs while the live list is walked, so it must not add or remove buffs.
 */
export function sumBuffs(carrier: Carrier, read: (buff: FightBuff) => number): number {
  let sum = 0;
  for (const buff of buffsOf(carrier)) sum += read(buff);
  return sum;
}
