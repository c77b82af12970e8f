import { ItemInfo } from './itemRecords';
import { i32, i64, list, msg, rec, str } from './wire';

export class AuctionItemInfoBean extends rec({
  id: i64,
  sellerId: i64,
  sellerName: str,
  guildId: i64,
  guildName: str,
  now: i32,
  createTime: i32,
  expireTime: i32,
  price: i32,
  bidderId: i64,
  bidderName: str,
  item: ItemInfo,
  status: i32,
  count: i32,
  successTime: i32,
}) {}
export class AuctionItemSimpleBean extends rec({
  id: i64,
  now: i32,
  createTime: i32,
  expireTime: i32,
  price: i32,
  bidderId: i64,
  bidderName: str,
  status: i32,
  count: i32,
}) {}
export class ResAuctionInfosMsg extends msg(116105, { type: i32, infos: list(AuctionItemInfoBean) }) {}
