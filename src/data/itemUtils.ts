/*
 * Answers questions about an item from its table row, and for some also from the player's own
 * record. The methods are static and keep nothing. An id without a row gives a plain no or 0 where
 * the row is read, so callers needn't check first.
 */
import { services } from '../framework/services';
import { lang } from '../framework/utils/lang';
import type { ItemInfo } from '../protocol/itemRecords';
import { ItemProtoManager, itemIconUrl } from './config/itemProtoManager';
import { type Item, ItemType } from './config/itemTables';
import type { Id } from './config/table';

/** The kind of equipment that belongs to a class. */
const CLASS_KIND = 1;

/** Short questions about items. */
export class ItemUtils {
  static getItemProto(id: Id): Item | undefined {
    return ItemProtoManager.Instance.getProto(id);
  }

  static getLangProto(key: string): string {
    return lang(key);
  }

  static IsEquip(item: Item): boolean {
    return item.q_type === ItemType.equipment;
  }

  static IsEquipByItemModelId(id: Id): boolean {
    const item = ItemUtils.getItemProto(id);
    return !!item && ItemUtils.IsEquip(item);
  }

  static IsPlayerJob({ itemModelId }: Pick<ItemInfo, 'itemModelId'>): boolean {
    const player = services.data.CharactorInfo;
    const item = ItemUtils.getItemProto(itemModelId);
    // Class matters only for items of kind 1: one with `q_job` 2 fits job 2 alone, while any other
    // kind fits everybody.
    return !!player && !!item && (item.q_kind !== CLASS_KIND || item.q_job === player.job);
  }

  static IsPlayerSex({ itemModelId }: Pick<ItemInfo, 'itemModelId'>): boolean {
    const player = services.data.CharactorInfo;
    const item = ItemUtils.getItemProto(itemModelId);
    // The values must be equal, so no value of `q_sex` stands for both.
    return !!player && !!item && item.q_sex === player.sex;
  }

  static GetItemQualityId(id: Id): number {
    // 0 also stands for an item without a row.
    return ItemUtils.getItemProto(id)?.q_quality ?? 0;
  }

  static GetItemIconId(id: Id): string {
    return itemIconUrl(id);
  }

  static GetItemType(id: Id): number {
    return ItemUtils.getItemProto(id)?.q_type ?? 0;
  }
}
