import { services } from '../../../framework/services';
import type { ItemInfo } from '../../../protocol/itemRecords';
import { isCanCompositeArtifact } from '../../config/gods/equipWearing';
import { isCanCompositeGodDebris, isComposeGodRdebris } from '../../config/gods/godDebris';
import { GodSkinProtoMgr } from '../../config/gods/godSkinProtoMgr';
import { ItemType, q_item } from '../../config/itemTables';

/** The player may open them at any time. */
const boxes: readonly number[] = [ItemType.rewardChoice, ItemType.randomGift];

/** Whether something can be made of an item of the bag, or taken out of it. */
export function getItemRedPoint({ itemModelId }: Pick<ItemInfo, 'itemModelId'>): boolean {
  const item = q_item.find(itemModelId);
  if (!item) return false;
  if (item.q_type === ItemType.godPiece)
    return isCanCompositeGodDebris(item.q_id) || isComposeGodRdebris(item.q_id);
  if (item.q_type === ItemType.artifactPiece) return isCanCompositeArtifact(item.q_id);
  if (item.q_type === ItemType.skinPiece) return GodSkinProtoMgr.Instance.hasSkinRp(item.q_id);
  return boxes.includes(item.q_type);
}

export const getBagRedPoint = (): boolean => services.data.BagPack.some(getItemRedPoint);
