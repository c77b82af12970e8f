/*
 * Declares two independent groups of guild messages, item help and red packets. Each follows the
 * same pattern: a full record is sent first, then smaller records or messages update it by id,
 * helpId for help and redId for red packets. Numbers in the 316 range belong to help and those in
 * the 122 range to red packets.
 */
import { RoleSimpleBean } from './roleRecords';
import { amount, chosen, claim, i32, i64, list, msg, payment, place, rec, words } from './wire';

// Help

export class GuildHelpBean extends rec({
  helpId: i64,
  roleId: i64,
  closeTime: i64,
  itemId: i32,
  itemNum: i32,
  nowNum: i32,
}) {}
/**
 * An update for a GuildHelpBean already held, found by helpId. It refreshes nowNum but has no item
 * or closing time, so it cannot build a new entry; status exists only here and must be kept beside
 * the full record.
 */
export class GuildHelpSimpleBean extends rec({ helpId: i64, status: i32, nowNum: i32 }) {}
export class ReqGetGuildHelpInfosMsg extends msg(316200, { helpIds: list(i64) }) {}
export class ResGetGuildHelpInfosMsg extends msg(316100, { helpSimpleInfos: list(GuildHelpSimpleBean) }) {}
/**
 * Has no request of its own (there is no 316220) and shares its shape with
 * ResGetGuildHelpInfosMsg, so both can go through the same merge by helpId.
 */
export class ResGuildHelpNumChangeMsg extends msg(316120, { helpSimpleInfos: list(GuildHelpSimpleBean) }) {}
export class ReqAddGuildHelpInfosMsg extends claim(316201, { itemId: chosen(i32) }) {}
export class ResAddGuildHelpInfosMsg extends msg(316101, { helpInfo: GuildHelpBean }) {}
export class ReqGiveGuildHelpMsg extends payment(316202, { helpId: i64, itemId: i32, count: amount }) {}
export class ResGiveGuildHelpMsg extends msg(316102, { helpSimpleInfo: GuildHelpSimpleBean }) {}
export class ReqGuildHelpPersonalInfoMsg extends msg(316203, {}) {}
export class GuildHelpPersonalInfo extends rec({ helpCdTime: i64, giveHelpCdTime: i64, giveLeftCnt: i32 }) {}
export class ResGuildHelpPersonalInfoMsg extends msg(316103, { personalInfo: GuildHelpPersonalInfo }) {}

// Red packets

export class ReceiverBean extends rec({ role: RoleSimpleBean, time: i64, num: i32, modelId: i32 }) {}
export class GuildRedPacketBean extends rec({
  redId: i64,
  modelId: i32,
  startTime: i64,
  receivers: list(ReceiverBean),
  status: i32,
  taskId: i32,
  type: i32,
  role: RoleSimpleBean,
}) {}
export class GuildRedRankItem extends rec({
  rank: i32,
  playerId: i64,
  playerName: words,
  avatarId: i32,
  avFrameId: i32,
  level: place,
  vipLvl: place,
  blueLevel: i32,
  blueLuxury: i32,
  blueYear: i32,
  isblue: i32,
  sendValue: i32,
  sendNum: i32,
}) {}
/**
 * A packet still waiting to be sent. Its redId is what ReqGuildSendTaskRedMsg takes, and
 * ResGuildRedPacketNewMsg, 100 lower, then brings the full GuildRedPacketBean with its list of
 * receivers.
 */
export class NoSendRedPacketBean extends rec({
  type: i32,
  taskId: i32,
  redId: i64,
  createTime: i64,
  endTime: i64,
}) {}
export class ReqGuildNoSendRedPacketMsg extends msg(122208, {}) {}
export class ResGuildNoSendRedPacketMsg extends msg(122108, {
  noSendReds: list(NoSendRedPacketBean),
  taskIds: list(i32),
}) {}
export class SendCountBean extends rec({ modelId: i32, count: i32 }) {}
export class ReqGuildRedPacketMsg extends msg(122201, {}) {}
export class ResGuildRedPacketMsg extends msg(122101, {
  receiveCount: i32,
  sendCounts: list(SendCountBean),
  guildRedPackets: list(GuildRedPacketBean),
}) {}
export class ReqGuildRedReceiveMsg extends claim(122202, { redId: i64 }) {}
export class ResGuildRedReceiveMsg extends msg(122102, {
  redId: i64,
  receive: ReceiverBean,
  receiveCount: i32,
}) {}
/**
 * Like ResGuildRedReceiveMsg but without receiveCount: somebody else took a share, so add the
 * receiver to the packet and leave the player's own count as it is.
 */
export class ResGuildRedOtherReceiveMsg extends msg(122103, { redId: i64, receive: ReceiverBean }) {}
export class ReqGuildSendTaskRedMsg extends claim(122204, { redId: i64 }) {}
export class ResGuildRedPacketNewMsg extends msg(122104, { redPacket: GuildRedPacketBean }) {}
/**
 * Fetches one packet with its receivers and is a plain msg. Taking a share is the separate claim
 * 122202.
 */
export class ReqGuildRedClickMsg extends msg(122205, { redId: i64 }) {}
export class ResGuildRedClickMsg extends msg(122105, { guildRedPacket: GuildRedPacketBean }) {}
export class ReqGuildRedRankInfoMsg extends msg(122206, {}) {}
export class ResGuildRedRankInfoMsg extends msg(122106, { ranks: list(GuildRedRankItem) }) {}
