import type { ItemInfo } from '../protocol/itemRecords';
import type { Item } from './config/itemTables';

/** What the player holds of one item: its row, the count, a record that stands for it, and the stacks found. */
export class ItemCombineInfo {
  item_c?: Item;
  item_num = 0;
  item_s?: ItemInfo;
  itemS_s: ItemInfo[] = [];
}
