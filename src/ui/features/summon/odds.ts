import { type Chance, chancesOf } from '../../../data/config/drawChances';
import { type Arm, q_godemblem } from '../../../data/config/godLookTables';
import { q_god } from '../../../data/config/godTables';
import {
  JiTanCostProtoManager,
  type Prize,
  Rolled,
} from '../../../data/config/holyLand/jiTanCostProtoManager';
import { ItemType, q_item } from '../../../data/config/itemTables';
import { sum } from '../../../framework/mathUtils';
import { GetNumArray, numberPairs } from '../../../framework/utils/text';

export interface ArmGrade {
  percent: number;
  /** The first of its arms, which names the grade. */
  arm: Arm;
  chances: Chance[];
}

const config = JiTanCostProtoManager.Instance;

/** A chance without the zeros that tell nothing: "13", "0.125". */
export const _toFixed = (percent: number): string => String(Number(percent.toFixed(percent < 0.001 ? 4 : 3)));

/** What an arm draw can bring, by falling grade. Inside a pool, arms of one grade count as equally likely. */
export function armOdds(drawType: number): ArmGrade[] {
  const row = config.getProbability(drawType);
  const pools = numberPairs(row?.q_jackid);
  const grades = GetNumArray(row?.q_gailv).flatMap((percent, i) => {
    const chances = percent > 0 ? _getRewards(pools, i + 1, percent) : [];
    return chances.length ? [{ percent, chances, arm: q_godemblem.find(chances[0].prize.q_item_id)! }] : [];
  });
  return grades.reverse();
}

function _getRewards(pools: readonly number[][], grade: number, percent: number): Chance[] {
  const isOfGrade = (prize: Prize) => q_godemblem.find(prize.q_item_id)?.q_level === grade;
  const filled = pools
    .map(([pool, weight]) => ({ weight, prizes: config.getLuckDrawByTypeId(pool).filter(isOfGrade) }))
    .filter(({ prizes }) => prizes.length);
  const total = sum(filled.map(({ weight }) => weight));
  return filled
    .flatMap(({ weight, prizes }) =>
      prizes.map(prize => ({ prize, percent: (percent * weight) / total / prizes.length })),
    )
    .sort((a, b) => qualityOf(b.prize) - qualityOf(a.prize) || a.prize.q_item_id - b.prize.q_item_id);
}

/** What a draw can bring, each thing once, with the sum of its chances in all pools. The best comes first. */
export function prizeOdds(drawType: number): Chance[] {
  const chances = chancesOf(drawType, prize => `${prize.q_item_id},${starsOf(prize)}`);
  return chances.sort((a, b) => byWorth(a.prize, b.prize));
}

export const starsOf = (prize: Prize): number =>
  prize.q_kind === Rolled.god ? prize.q_star || (q_god.find(prize.q_item_id)?.q_initStar ?? 0) : 0;

const qualityOf = (prize: Prize) => q_item.find(prize.q_item_id)?.q_quality ?? 0;

function byWorth(a: Prize, b: Prize): number {
  const [first, second] = [q_item.find(a.q_item_id), q_item.find(b.q_item_id)];
  const byItem =
    first && second
      ? Number(second.q_type === ItemType.dragon) - Number(first.q_type === ItemType.dragon) ||
        second.q_quality - first.q_quality
      : 0;
  return starsOf(b) - starsOf(a) || byItem || a.q_item_id - b.q_item_id;
}
