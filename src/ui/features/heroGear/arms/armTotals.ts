import { q_godemblem } from '../../../../data/config/godLookTables';
import { GodArmProtoMgr, q_godemblem_level } from '../../../../data/config/gods/godArmProtoMgr';
import { numberPairs } from '../../../../framework/utils/text';
import type { GodInfo } from '../../../../protocol/godRecords';

const arms = GodArmProtoMgr.Instance;

type Wearer = Pick<GodInfo, 'arms'>;

export const totalArmLevel = (god: Wearer): number =>
  god.arms.reduce((sum, { modelId }) => sum + (q_godemblem.find(modelId)?.q_level ?? 0), 0);

/** What a sum of levels grants; beyond the table, what its last row does. */
export const levelAttributes = (total: number): string =>
  q_godemblem_level.get(Math.min(total, arms.armMaxLv))?.q_attr ?? '';

/** What a hero has of each attribute through its arms and the sum of their levels. */
export function armTotals(god: Wearer): Map<number, number> {
  const sources = [
    levelAttributes(totalArmLevel(god)),
    ...god.arms.map(({ modelId }) => q_godemblem.find(modelId)?.q_attrC),
  ];
  const totals = new Map<number, number>();
  for (const [id, value = 0] of sources.flatMap(numberPairs)) totals.set(id, (totals.get(id) ?? 0) + value);
  return totals;
}
