/*
 * Describes a boss event in which players trigger or join a fight, call for help, and buy tickets
 * and wish charges. `BefallEntryInfo` is the central record: it arrives in lists (210102, 210120),
 * singly (210104) or inside a help call, and 210105 to 210109 then change one field of the entry
 * named by `befallId`. Fighters are `RankMemberInfo` records, listed by 210114, added by 210115
 * and patched by 210130 and 210132. Records used in field maps are declared above their users.
 */
import { RoleSimpleBean } from './roleRecords';
import {
  amount,
  claim,
  i8,
  i16,
  i32,
  i64,
  list,
  msg,
  payment,
  place,
  rec,
  setting,
  str,
  words,
} from './wire';

export class ReqJoinBefallMsg extends msg(210201, { befallId: i64 }) {}
export class ActSpecialAttrInfo extends rec({ specialAttFlag: i32, attParams: list(i32) }) {}
export class AwardItemInfo extends rec({ type: i32, itemMId: i32, num: i32 }) {}
export class ProgressAwardInfo extends rec({ point: i32, awards: list(AwardItemInfo) }) {}
/**
 * Awards nest in two steps: each target pairs a `point` value with its own list of awards, while
 * `progressMax` applies to the whole description. 210111 sends the current `progress` separately,
 * so the view needs both messages.
 */
export class ProgressDescInfo extends rec({ progressMax: i32, targets: list(ProgressAwardInfo) }) {}
export class BefallRankRangeAward extends rec({
  rangeBegin: i32,
  rangeEnd: i32,
  awards: list(AwardItemInfo),
}) {}
/**
 * One of these exists per entry of `befallTLvInfo`, each with its own rank ranges. Finding a prize
 * therefore takes two lookups, first the entry and then the range within it.
 */
export class BefallTLvInfo extends rec({
  monGroupReplaceMid: i32,
  rankeRangeAwards: list(BefallRankRangeAward),
}) {}
export class ResDevilBefallActivityMsg extends msg(210150, {
  begin: i64,
  end: i64,
  actGod: i32,
  currencyUpRate: i32,
  specialAttr: ActSpecialAttrInfo,
  dailyTarget: ProgressDescInfo,
  befallTLvInfo: list(BefallTLvInfo),
}) {}
export class NotifyAwardReciverPanelMsg extends msg(210103, {
  rank: i8,
  baseCoin: i32,
  attempCoin: i32,
  reciverItems: list(AwardItemInfo),
  chestType: i8,
  chestItems: list(AwardItemInfo),
}) {}
/**
 * `befallFlag`, `state`, `memberCnt` and `joinCnt` are i8 here, yet the messages that change them
 * declare i32. The fields hold the new value under the same name, so an update is a plain
 * assignment after finding the entry by `befallId`.
 */
export class BefallEntryInfo extends rec({
  befallId: i64,
  befallFlag: i8,
  state: i8,
  dmgHp: i64,
  modelId: i32,
  poolMid: i32,
  bossLv: i32,
  belongRoleName: words,
  belongRoleLv: i32,
  belongRoleTLv: i32,
  belongRoleId: i64,
  bossRunAwayTime: i64,
  memberCnt: i8,
  joinCnt: i8,
  fromCrossReflash: i8,
}) {}
export class ReqRemoteBefallPoolMsg extends payment(210220, { reflash: i32 }) {}
/**
 * Sends ids and full entries as two lists. They must not be assumed to have equal length or order;
 * match them through `befallId`.
 */
export class ResRemoteBefallPoolMsg extends msg(210120, {
  reflashCD: i32,
  befallIds: list(i64),
  infos: list(BefallEntryInfo),
}) {}
/** A changed field of a `RankMemberInfo`, by number, and its new value as text. */
export class MemInfoParam extends rec({ key: i32, value: str }) {}
/**
 * Has no `befallId`, so it names the player alone, whereas 210132 names a player within one fight.
 * `value` is text while fields such as `lv` and `dmgCnt` are numeric, so it has to be converted
 * before it is stored in a `RankMemberInfo`.
 */
export class ResMemInfoParamChangeMsg extends msg(210130, {
  playerId: i64,
  paramChange: list(MemInfoParam),
}) {}
export class ResMemBefallFInfoParamChangeMsg extends msg(210132, {
  befallId: i64,
  playerId: i64,
  paramChange: list(MemInfoParam),
}) {}
export class RankMemberInfo extends rec({
  roleName: words,
  roleId: i64,
  lv: place,
  avatarMId: i32,
  avatarFrameMId: i32,
  vipLv: place,
  trunLv: i8,
  dmgCnt: i64,
  joinCnt: i16,
  rank: i8,
  titleId: i32,
  vipShowState: i32,
}) {}
export class ResMyBefallsInfoMsg extends msg(210102, { entrys: list(BefallEntryInfo) }) {}
export class ResEntryInfoAddMsg extends msg(210104, { befallInfo: BefallEntryInfo }) {}
export class ResEntryInfoStateChangeMsg extends msg(210105, { befallId: i64, state: i32 }) {}
export class ResEntryInfoMemberCntChangeMsg extends msg(210106, { befallId: i64, memberCnt: i32 }) {}
export class ResEntryInfoJoinCntChangeMsg extends msg(210107, { befallId: i64, joinCnt: i32 }) {}
export class ResEntryInfoFlagChangeMsg extends msg(210108, { befallId: i64, befallFlag: i32 }) {}
export class ResBefallBossHpMsg extends msg(210109, { befallId: i64, dmgHp: i64 }) {}
export class ResDevilBefallActClosedMsg extends msg(210110, {}) {}
export class ResDevilDailyTargetInfoMsg extends msg(210111, { progress: i32, bitState: i32 }) {}
export class ReqTriggerBefallMsg extends payment(210212, {}) {}
/**
 * Returns just the id of the fight; the data to display it comes in a `BefallEntryInfo` through
 * other messages.
 */
export class ResTriggerBefallMsg extends msg(210112, { befallId: i64 }) {}
export class ResTicketInfoMsg extends msg(210113, { ticketCnt: i32, ticketCD: i32, buyCnt: i32 }) {}
export class ReqReadyFightPanelMsg extends msg(210214, { befallId: i64 }) {}
export class ResReadyFightPanelMsg extends msg(210114, { befallId: i64, members: list(RankMemberInfo) }) {}
export class ResMemFightInfoAddMsg extends msg(210115, { befallId: i64, member: RankMemberInfo }) {}
/**
 * `buyCnt` is typed `amount` in this request and in the ticket purchase 210224, but i32 in the
 * ticket state 210113. There it is part of the stored state, not the size of an order.
 */
export class ReqWishChargesBuyMsg extends payment(210216, { buyCnt: amount }) {}
export class ResWishRemainingCntMsg extends msg(210116, { remainingCnt: i32, dayBoughtCnt: i32 }) {}
export class ReqWishBefallBossMsg extends setting(210217, { poolMid: i32 }) {}
export class ResWishBefallBossMsg extends msg(210117, { poolMid: i32 }) {}
/**
 * Joins the fight with the role attached to the call. The list 210118 and the single notice 210122
 * use the same record, so a new call can be appended to the list unchanged.
 */
export class BefallHelpCall extends rec({ befallInfo: BefallEntryInfo, role: RoleSimpleBean }) {}
export class ResAskForHelpListMsg extends msg(210118, { helpCalls: list(BefallHelpCall) }) {}
export class ReqAskForHelpMsg extends claim(210219, { befallId: i64 }) {}
export class ResAskForHelpCDMsg extends msg(210119, { askCD: i32 }) {}
export class NotifyBeKillerMsg extends msg(210121, { isKiller: i32 }) {}
export class NotifyFriendAskForHelpMsg extends msg(210122, { helpCall: BefallHelpCall }) {}
export class ReqInformCloseRemotePoolMsg extends msg(210223, {}) {}
export class ReqTicketBuyMsg extends payment(210224, { buyCnt: amount }) {}
export class ReqDevilDailyTargetGetMsg extends claim(210225, { targetIdx: place }) {}
export class ReqGetBefallAwardMsg extends claim(210226, { befallId: i64 }) {}
