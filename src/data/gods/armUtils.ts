import { JQ_Map } from '../../framework/jqMap';
import { services } from '../../framework/services';
import { numberPairs } from '../../framework/utils/text';
import type { ItemInfo } from '../../protocol/itemRecords';
import { GlobalProto } from '../config/globalProto';
import { type Arm, q_godemblem } from '../config/godLookTables';
import { q_godemblem_open, q_godemblem_synth } from '../config/gods/godArmProtoMgr';
import { ItemType, q_item } from '../config/itemTables';
import { isGodFire } from './godRules';

// Rules of arms that several screens share: `import * as ArmUtils`.

/** The types of arms in the order in which screens show them: blue, yellow, red. The special ones come last. */
const SHOWN_ORDER = [2, 3, 1];
const HIGHEST_LEVEL = 1040010;

type BagArm = Pick<ItemInfo, 'itemModelId'>;

export function getArmIndex(type: number): number {
  const index = SHOWN_ORDER.indexOf(type);
  return index < 0 ? SHOWN_ORDER.length : index;
}

/** Counts by item, of "item,count;item,count". Currencies come after the items. */
export function parseCost(text: string | undefined): JQ_Map<number, number> {
  const costs = new JQ_Map<number, number>();
  for (const [id, count] of numberPairs(text)) costs.set(id, (costs.get(id) ?? 0) + count);
  return costs;
}

export const getFirstLevelArm = (level: number, type: number): Arm | undefined =>
  q_godemblem.values().find(arm => arm.q_level === level && arm.q_type === type);

/** The chance that three arms of a level make one of the next, of 10000. */
export const getRate = (level: number): number => q_godemblem_synth.find(level)?.q_rate ?? 0;

export const getArmLevel = ({ itemModelId }: BagArm): number => q_godemblem.find(itemModelId)?.q_level ?? 0;
export const getArmType = ({ itemModelId }: BagArm): number => q_godemblem.find(itemModelId)?.q_type ?? 0;

/** The arms of the bag that have a next level. */
export function getBagArms(): ItemInfo[] {
  const arms = services.data.BagPack.filter(
    ({ itemModelId }) => q_item.find(itemModelId)?.q_type === ItemType.arm,
  );
  return arms.filter(arm => getArmLevel(arm) < GlobalProto.Instance.getValueByNumber(HIGHEST_LEVEL));
}

export const sliceArms = <T extends BagArm>(arms: readonly T[]) => slice(arms, getArmType);

export function slice<T>(list: readonly T[], keyOf: (entry: T) => number): JQ_Map<number, T[]> {
  const groups = new JQ_Map<number, T[]>();
  for (const entry of list) groups.set(keyOf(entry), [...(groups.get(keyOf(entry)) ?? []), entry]);
  return groups;
}

/** The next position for arms that levels will open. */
export function getNextOpenPos(god: {
  readonly level: number;
  readonly reincarnateLv: number;
}): number | undefined {
  return isGodFire(god)
    ? undefined
    : q_godemblem_open.values().find(position => position.q_openLevel > god.level)?.q_Id;
}
