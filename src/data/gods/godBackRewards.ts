import { numberPairs } from '../../framework/utils/text';
import { q_god, q_god_star } from '../config/godTables';

export const BackRewardType = { item: 1, god: 2 } as const;
/** The stars of the copies that a return gives, and of those that a transfer takes. */
export const COPY_STAR = 5;

/** One line of what a return gives. */
export class GodBackRewards {
  private constructor(
    readonly type: number,
    readonly modelId: number,
    readonly num: number,
    readonly star = 0,
  ) {}

  static getGod(modelId: number, star: number, count: number): GodBackRewards {
    return new GodBackRewards(BackRewardType.god, modelId, count, star);
  }

  static getItem(itemModelId: number, count: number): GodBackRewards {
    return new GodBackRewards(BackRewardType.item, itemModelId, count);
  }
}

/** Copies of the god itself, then those that its stars name for its element. */
export function godsOfReturn(modelId: number, star: number): GodBackRewards[] {
  const row = q_god_star.get(star);
  if (!row) return [];
  const byElement = [
    row.q_returnItem21,
    row.q_returnItem22,
    row.q_returnItem23,
    row.q_returnItem24,
    row.q_returnItem25,
  ];
  const others = numberPairs(byElement[(q_god.get(modelId)?.q_troopId ?? 0) - 1]);
  return [
    GodBackRewards.getGod(modelId, COPY_STAR, row.q_returnItem1),
    ...others.map(([model, stars, count]) => GodBackRewards.getGod(model, stars, count)),
  ];
}
