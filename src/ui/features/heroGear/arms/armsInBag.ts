import { ItemProtoManager } from '../../../../data/config/itemProtoManager';
import { ItemType } from '../../../../data/config/itemTables';
import { services } from '../../../../framework/services';
import type { ItemInfo } from '../../../../protocol/itemRecords';

/** In the order of the bag. */
export const armsInBag = (): ItemInfo[] =>
  services.data.BagPack.filter(({ itemModelId }) =>
    ItemProtoManager.Instance.isItemType(itemModelId, ItemType.arm),
  );
