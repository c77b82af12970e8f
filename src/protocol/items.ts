/*
 * Declares the messages for a player's items: full lists at first, then single changes, plus
 * selling, using and the truncheon marks. Items with an own i64 itemId are tracked one by one,
 * while value items are known only by itemMId. The five messages that change the held stock extend
 * balance instead of msg.
 */
import { ItemInfo, SimpleItem, ValueItemInfo } from './itemRecords';
import { amount, balance, claim, i8, i32, i64, list, msg, payment, place, rec } from './wire';

export class ResLoginAllValueItemsMsg extends msg(104102, { infos: list(ValueItemInfo) }) {}
/**
 * Names no items, only the types, qualities and stars to sell. The client cannot tell from the
 * request alone which itemIds go.
 */
export class ReqOnekeySellItemMsg extends payment(104238, {
  type: i32,
  quality: list(i32),
  star: list(i32),
}) {}
export class ItemReasonsInfo extends rec({ itemModelId: i32, num: i64 }) {}
/**
 * Goes to the client although its number has the 2 usual for requests, as do 104226 and 104212. Do
 * not work out the direction of a message from its number.
 */
export class ResGetItemReasonsMsg extends msg(104214, {
  itemReasons: i32,
  itemReasonsInfoList: list(ItemReasonsInfo),
}) {}
export class ResItemInfosMsg extends msg(104101, { cellnum: i32, items: list(ItemInfo) }) {}
export class ResRonglianResultMsg extends msg(104226, { success: i8, items: list(ItemInfo) }) {}
export class ResTakeUpSuccessMsg extends msg(104212, {
  takeUper: i64,
  goodsId: i64,
  goodModelId: i32,
  effectType: i32,
  effectValue: i32,
}) {}
export class ReqSellItemMsg extends payment(104203, { itemId: i64, count: amount }) {}
export class ReqUseItemMsg extends payment(104204, { itemId: i64, num: amount, params: list(i32) }) {}
export class ReqTruncheonMarkActiveMsg extends claim(104205, { pos: i32 }) {}
export class TruncheonMarkBean extends rec({ pos: i32, level: place }) {}
export class ResTruncheonMarkActiveMsg extends msg(104105, { mark: TruncheonMarkBean }) {}
export class ReqTruncheonMarkUpgardeMsg extends payment(104206, { pos: i32 }) {}
/**
 * Sends the whole mark, as activation does, so both answers can replace the entry with the same
 * pos in the list from ResTruncheonMarkInfoMsg.
 */
export class ResTruncheonMarkUpgardeMsg extends msg(104106, { mark: TruncheonMarkBean }) {}
export class ResItemAddMsg extends balance(104107, { item: ItemInfo }) {}
export class ResItemChangeMsg extends balance(104108, { item: ItemInfo }) {}
/**
 * Gives the itemId alone; a handler that needs the model or count must look up the held ItemInfo
 * before deleting it.
 */
export class ResItemRemoveMsg extends balance(104109, { itemId: i64 }) {}
export class ResItemListRemoveMsg extends balance(104110, { itemIds: list(i64) }) {}
export class ResUseItemSuccessMsg extends msg(104111, {
  itemModelId: i32,
  num: i32,
  gains: list(ValueItemInfo),
}) {}
export class ResValueItemChangeMsg extends balance(104113, { info: ValueItemInfo }) {}
export class ResTruncheonMarkInfoMsg extends msg(104115, { marks: list(TruncheonMarkBean) }) {}
export class ResCompoundMsg extends msg(104116, { items: list(SimpleItem) }) {}
