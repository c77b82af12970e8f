import { services } from '../../framework/services';
import type { GodPictorialInfo } from '../../protocol/godRecords';
import { type Arm, q_godemblem } from '../config/godLookTables';
import { GodArmProtoMgr, q_godemblem_open } from '../config/gods/godArmProtoMgr';
import { ItemType, q_item } from '../config/itemTables';
import { isGodFire } from './godRules';
import { ownGodRule } from './ownGodRule';

const arms = GodArmProtoMgr.Instance;

/** Whether “Wear the best” changes anything. Marks wait for a level, for stars and for a skill that the god lacks. */
export const canWearBetterArm = ownGodRule(god =>
  q_godemblem_open.values().some(({ q_Id: slot }) => {
    const others = god.arms.filter(({ pos }) => pos !== slot);
    return hasBetterArm(god, slot, armsFor(god, others));
  }),
);

export function hasBetterArm(god: GodPictorialInfo, slot: number, offered: readonly Arm[]): boolean {
  const position = arms.getGodArmOpenCfg(slot);
  if (!position || (!isGodFire(god) && position.q_openLevel > god.level)) return false;
  const worn = q_godemblem.find(god.arms.find(({ pos }) => pos === slot)?.modelId);
  return offered.some(arm => arm.q_type === position.q_type && (!worn || arm.q_score > worn.q_score));
}

/** The arms of the bag that a god can wear beside others. */
export function armsFor(god: GodPictorialInfo, others: GodPictorialInfo['arms']): Arm[] {
  return services.data.BagPack.filter(
    ({ itemModelId: id }) =>
      q_item.get(id)?.q_type === ItemType.arm &&
      arms.isGodFireWearArm(id, god.starCnt, god.reincarnateLv) &&
      !arms.hasSameSpcArm(id, others),
  ).flatMap(({ itemModelId }) => q_godemblem.find(itemModelId) ?? []);
}
