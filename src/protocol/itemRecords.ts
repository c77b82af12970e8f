import { i32, i64, place, rec } from './wire';

export class ItemInfo extends rec({
  itemId: i64,
  itemModelId: i32,
  num: i32,
  packageId: i32,
  gridId: i32,
  intensify: i32,
  lostTime: i32,
  fightPower: i32,
  level: place,
}) {}
export class SimpleItem extends rec({ itemModelId: i32, num: i64 }) {
  /** Set on items that the client reads from its tables: 1 an item, 2 a god. */
  declare type?: number;
}
export class ValueItemInfo extends rec({ itemMId: i32, num: i32 }) {}
export class SglDropMsgInfo extends rec({ modelId: i32, num: i32 }) {}
export class ItemCountPairFF extends rec({ itemId: i32, itemCount: i64 }) {}
