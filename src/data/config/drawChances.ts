import { numberPairs } from '../../framework/utils/text';
import { JiTanCostProtoManager, type Prize } from './holyLand/jiTanCostProtoManager';

/** Something that a draw can bring, and how likely it is, in per cent. */
export interface Chance {
  prize: Prize;
  percent: number;
}

/** What a draw can bring, with the sum of its chances in all pools. Prizes with the same key count as one. */
export function chancesOf(drawType: number, keyOf: (prize: Prize) => string): Chance[] {
  const config = JiTanCostProtoManager.Instance;
  const pools = numberPairs(config.getProbability(drawType)?.q_jackid);
  const totalWeight = pools.reduce((sum, [, weight]) => sum + weight, 0);
  const chances = new Map<string, Chance>();
  for (const [pool, weight] of pools) {
    const prizes = config.getLuckDrawByTypeId(pool);
    const totalRate = prizes.reduce((sum, prize) => sum + prize.q_rate2, 0);
    for (const prize of prizes) {
      const chance = chances.get(keyOf(prize)) ?? { prize, percent: 0 };
      chance.percent += (100 * weight * prize.q_rate2) / (totalWeight * totalRate) || 0;
      chances.set(keyOf(prize), chance);
    }
  }
  return [...chances.values()];
}
