import { ItemType, pieceTypes, q_item } from '../../data/config/itemTables';
import { features } from '../../data/features';
import { services } from '../../framework/services';
import type { ItemInfo } from '../../protocol/itemRecords';

/** The player may open them at any time. */
const boxes: readonly number[] = [ItemType.rewardChoice, ItemType.randomGift];

/** Whether something can be made of an item of the bag, or taken out of it. */
export function getItemRedPoint({ itemModelId }: Pick<ItemInfo, 'itemModelId'>): boolean {
  const item = q_item.find(itemModelId);
  if (!item) return false;
  return boxes.includes(item.q_type) || (pieceTypes.includes(item.q_type) && features.canMakeOf(item));
}

export const getBagRedPoint = (): boolean => services.data.BagPack.some(getItemRedPoint);
