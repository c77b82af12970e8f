/*
 * Adds up what gods would give back, as one map of counts by item. A `Source` turns a god into a
 * list of costs; the three previews differ in the sources that they pass to `count`, which merges
 * the amounts of all the gods. `itemsOfRefund` makes rows of the map in the order of its keys.
 */
import { JQ_Map } from '../../framework/jqMap';
import { services } from '../../framework/services';
import type { GodPictorialInfo } from '../../protocol/godRecords';
import { q_magic_weapon } from '../config/godLookTables';
import { asCost, CostInfo, costsOf } from '../config/gods/costs';
import { getResetRewardsByGodPicInfo } from '../config/gods/equipStrength';
import { get_secret_weapon_reset_back_item } from '../config/gods/godWeapons';
import { q_god_break, q_god_lv, q_god_star } from '../config/godTables';
import { GodDataCtrl } from './godDataCtrl';
import { getGodMaxLv } from './godRules';

/** Counts by item. Its keys come as screens list them: items in rising order, then currencies as they were added. */
export type Refund = JQ_Map<number, number>;

type Source = (god: GodPictorialInfo) => readonly CostInfo[];

const starValue: Source = god => costsOf(q_god_star.get(god.starCnt)?.q_refine);
const starReturn: Source = god => costsOf(q_god_star.get(god.starCnt)?.q_returnItem);

const growth: Source = god => {
  // Level and breach are switched together: a god at level 3 and breach 0 that keeps level 2 and
  // breach 1 is counted by 2 and 1.
  const [level, breach] = god.keepLvl > 0 ? [god.keepLvl, god.keepBreakcnt] : [god.level, god.breakcnt];
  return [q_god_lv.get(getGodMaxLv(level)), q_god_break.get(breach)].flatMap(row => costsOf(row?.q_refine));
};

const weapons: Source = ({ magicweapon, secretweapon }) => [
  ...costsOf(q_magic_weapon.find(magicweapon?.modelId)?.q_reset_material),
  ...get_secret_weapon_reset_back_item(secretweapon?.lvId ?? 0).map(asCost),
];

const equipment: Source = god => [
  ...god.equips.map(id => new CostInfo(id, 1)),
  ...getResetRewardsByGodPicInfo(god),
];

/** Previews what own gods give back. The server decides what is really paid. */
export class GodResetCounter {
  countExtractResult(godIds: readonly bigint[]): Refund {
    return count(godIds, [starValue, growth, weapons, equipment]);
  }

  /** Only the items; for the gods see `GodBackRewards`. */
  countGodBackResult(godId: bigint): Refund {
    return count([godId], [starReturn, growth, weapons, equipment]);
  }

  countGodResetResult(godId: bigint): Refund {
    return count([godId], [growth, equipment]);
  }
}

function count(godIds: readonly bigint[], sources: readonly Source[]): Refund {
  const refund: Refund = new JQ_Map();
  // Ids without an own god drop out here, so an unknown god gives an empty refund.
  for (const god of godIds.flatMap(id => GodDataCtrl.Instance.getGodPicByGodId(id) ?? [])) {
    for (const cost of sources.flatMap(source => source(god))) {
      // Equal items add up, so equips 7 and 7 become a count of 2. Amounts of 0 or less make no
      // key.
      if (cost.num > 0) refund.set(cost.id, (refund.get(cost.id) ?? 0) + cost.num);
    }
    // Gets the map itself instead of returning costs, so it is no `Source` and runs in each of the
    // three previews.
    services.data.potenNode.getResetBackItemBy_JQMap(god.godId, refund);
  }
  return refund;
}

export const itemsOfRefund = (refund: Refund) =>
  refund.keys().map(itemModelId => ({ itemModelId, num: refund.get(itemModelId) ?? 0 }));
