/*
 * Carries auction entries, in a full and a shorter shape, and the message that lists the full ones
 * under a `type`.
 */
import { ItemInfo } from './itemRecords';
import { i32, i64, list, msg, rec, words } from './wire';

/**
 * `now` comes with the entry, so the time left can be taken as `expireTime - now`: 1600 against
 * 1000 leaves 600.
 */
export class AuctionItemInfoBean extends rec({
  id: i64,
  sellerId: i64,
  sellerName: words,
  guildId: i64,
  guildName: words,
  now: i32,
  createTime: i32,
  expireTime: i32,
  price: i32,
  bidderId: i64,
  bidderName: words,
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
  bidderName: words,
  status: i32,
  count: i32,
}) {}
export class ResAuctionInfosMsg extends msg(116105, { type: i32, infos: list(AuctionItemInfoBean) }) {}
