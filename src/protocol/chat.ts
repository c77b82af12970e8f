/*
 * Describes chat lines, bullet comments over a channel and the rest time of quick phrases. A
 * player sends a `ReqChatMsg` with text, prompt values and short references to things; received
 * lines come as `ChatInfoBean`, where those things are full records. Special lines carry packed
 * bytes whose class follows from `subtype`: 2 is a guild red packet, 5 a guild help, and another
 * number gives nothing to decode. New lines and older records share this bean, so both can be
 * shown by the same code.
 */
import { GodInfo } from './godRecords';
import { ItemInfo } from './itemRecords';
import { RoleSimpleBean } from './roleRecords';
import { amount, i8, i16, i32, i64, list, msg, payment, place, rec, str, words } from './wire';

// Chat

/** In one line: values of a prompt, and things that are shown. */
const MOST_VALUES = 50;
/**
 * Both the sent and the received line use these constants, so a change here moves both together.
 */
const MOST_SHOWN = 20;

/**
 * Holds an item and a god side by side, so `queryType` has to be looked at before either is shown.
 * `GoodsInfoReq` sends only ids for the same purpose.
 */
export class GoodsInfoRes extends rec({
  queryType: i32,
  ItemInfo: ItemInfo,
  godInfo: GodInfo,
  index: place,
  cupId: i32,
}) {}
export class GuildRedBean extends rec({ redId: i64, modelId: i32, taskId: i32 }) {}
/** `chatBeans` tells what the bytes hold. The members that are declared are ours, not the server's. */
export class ChatInfoBean extends rec({
  cid: i64,
  subtype: i16,
  beanBytes: list(i8),
  sender: list(RoleSimpleBean),
  receiver: list(RoleSimpleBean),
  condition: words,
  shorcutId: i32,
  other: list(GoodsInfoRes, MOST_SHOWN),
  time: i32,
  promptIndex: i32,
  values: list(words, MOST_VALUES),
  reds: list(GuildRedBean),
  sendCityName: words,
}) {
  /**
   * `declare` creates nothing at run time, so these members stay absent until some code assigns
   * them and can't overwrite what the base constructor has set.
   */
  declare chattype?: number;
  declare isRecord?: boolean;
  declare tranFlag?: number;
  declare cidStr?: string;
  declare redPeaketIdStr?: string;
}
export class GoodsInfoReq extends rec({ godId: i64, itemId: i64, index: place, cupId: i32 }) {}
export class ReqChatMsg extends payment(111201, {
  chattype: i32,
  targetId: i64,
  condition: words,
  shorcutId: i32,
  values: list(words, MOST_VALUES),
  other: list(GoodsInfoReq, MOST_SHOWN),
}) {}
export class ResChatMsg extends msg(111101, {
  chattype: i32,
  chatInfos: list(ChatInfoBean),
  privateMaxReadId: i64,
}) {}
export class ReqGetChatRecordsMsg extends msg(111206, { chattype: i32, fromId: i64, toId: i64 }) {}
/**
 * Repeats `chattype`, `fromId` and `toId`, so a page of older lines can be matched with the
 * request that asked for it.
 */
export class ResGetChatRecordsMsg extends msg(111106, {
  chattype: i32,
  fromId: i64,
  toId: i64,
  chatInfos: list(ChatInfoBean),
}) {}
export class ResProhibitMsg extends msg(111102, { proleId: i64 }) {}
export class ResSystemNoticeMsg extends msg(111103, { types: list(i32), content: str }) {}
export class ResCrossChatSwitchStateMsg extends msg(111104, { crossChatSwitchState: i32 }) {}

// Bullet comments

export class BulletCommentBean extends rec({ roleId: i64, facade: RoleSimpleBean, content: words }) {}
export class ReqReadChannelBCStreamMsg extends msg(153200, { channel: i32, channelId: str, cnt: amount }) {}
/**
 * `channel` and `channelId` together name the stream; comparing both keeps comments out of a
 * stream opened since.
 */
export class ResReadChannelBCStreamMsg extends msg(153100, {
  channel: i32,
  bulletComments: list(BulletCommentBean),
  channelId: str,
}) {}
export class ReqSendBCChannelMsg extends payment(153201, { channel: i32, channelId: str, content: words }) {}
export class ResSendBCChannelMsg extends msg(153101, {
  channel: i32,
  channelId: str,
  bulletComment: BulletCommentBean,
}) {}

// Quick phrases

export class ReqQuickRemainTimeMsg extends msg(111205, {}) {}
/** `remainTime` is how long the phrases still rest, in milliseconds. */
export class ResQuickRemainTimeMsg extends msg(111105, { remainTime: i64 }) {}
