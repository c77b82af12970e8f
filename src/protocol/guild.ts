/*
 * Declares the guild messages and the records nested in them. Each class takes its shape from a
 * helper called with a field table: rec for a nested record, msg, claim, payment or setting for a
 * numbered message. The queries extend msg, while requests that change something use one of the
 * other three. A request and its counterpart differ by exactly 100, as 121242 and 121142 do; only
 * the expulsion and tech operation requests have none. Field tables are evaluated while the module
 * loads, so a record class must stand above the first message that names it, or loading fails with
 * a ReferenceError.
 */
import { RoleSimpleBean } from './roleRecords';
import { chosen, claim, i8, i32, i64, list, msg, payment, place, rec, setting, str, words } from './wire';

export class GuildInfo extends rec({
  guildId: i64,
  guildName: words,
  guildLevel: place,
  badgeQid: i32,
  guildMoney: i32,
  masterId: i64,
  masterName: words,
  guildBulletin: words,
  autoGuildAgreeAdd: i8,
  memberNum: i8,
  yesterDayPower: i64,
  memberFightPower: i64,
  createTime: i32,
  memberContribution: i64,
  guildActivityValue: i32,
  guildBossActivity: i32,
  guildBossActivityToday: i32,
  guildBossActivityTodayMy: i32,
}) {}
/**
 * Not a subset of GuildInfo: it adds masterLv and guildContribution, and leaves out masterId, the
 * bulletin and the auto-agree flag among others. One cannot stand in for the other without filling
 * fields from elsewhere.
 */
export class GuildSimpleInfo extends rec({
  guildId: i64,
  guildName: words,
  masterLv: i32,
  masterName: words,
  guildLevel: place,
  badgeQid: i32,
  guildMoney: i32,
  guildContribution: i64,
  memberNum: i8,
  memberFightPower: i64,
  guildActivityValue: i32,
  guildBossActivity: i32,
  guildBossActivityToday: i32,
  guildBossActivityTodayMy: i32,
}) {}
/**
 * The two times differ in width: addTime is i32 and lastOnlineTime is i64.
 * ResGuildMemberOfflineMsg sends lastOnlineTime as i64 too, so it can be copied straight in.
 */
export class MemberInfo extends rec({
  contribution: i32,
  addTime: i32,
  lastOnlineTime: i64,
  online: i8,
  role: RoleSimpleBean,
}) {}
/**
 * Holds the same pair as GodJobGuildTechInfo for a single godJob, but the list is called
 * godJobTechMIds here and techMIds there, so moving one into the other needs a rename.
 */
export class ResGodJobGuildTechChangeMsg extends msg(121166, { godJob: i32, godJobTechMIds: list(i32) }) {}
export class GuildShortInfo extends rec({ guildId: i64 }) {}
export class ReqGuildApplyGuildsMsg extends msg(121242, {}) {}
export class ResGuildApplyGuildsMsg extends msg(121142, { guildShortInfos: list(GuildShortInfo) }) {}
export class GuildApplyInfo extends rec({ role: RoleSimpleBean, applyTime: i32 }) {}
export class ReqGuildApplyPlayersMsg extends msg(121243, {}) {}
export class ResGuildApplyPlayersMsg extends msg(121143, { applyInfos: list(GuildApplyInfo) }) {}
export class ReqGuildGetGuildListMsg extends msg(121203, {}) {}
export class ResGuildGetGuildListMsg extends msg(121103, { guildList: list(GuildSimpleInfo) }) {}
export class ReqGuildGetMemberListMsg extends msg(121206, { guildId: i64 }) {}
export class ResGuildGetMemberListMsg extends msg(121106, { guildId: i64, memberList: list(MemberInfo) }) {}
export class GuildParamPair extends rec({ key: i32, value: str }) {}
/**
 * Both payloads are lists, so a message may bring whole records, single key and value changes, or
 * leave either list empty. Check the length before reading simpleInfo[0]. Values in paramPair are
 * text whatever the field is, so numbers need converting before they are stored.
 */
export class ResGuildInfoUpdateMsg extends msg(121121, {
  notifyType: i8,
  guildId: i64,
  simpleInfo: list(GuildSimpleInfo),
  paramPair: list(GuildParamPair),
}) {}
export class MemberParamPair extends rec({ key: i32, value: str }) {}
/**
 * Works like ResGuildInfoUpdateMsg one level down: guildId and memberId name the member outside
 * the lists, so the target is known even when memberInfo is empty and only paramPairs has entries.
 */
export class ResGuildMemberInfoUpdateMsg extends msg(121151, {
  notifyType: i8,
  guildId: i64,
  memberId: i64,
  memberInfo: list(MemberInfo),
  paramPairs: list(MemberParamPair),
}) {}
export class GodJobGuildTechInfo extends rec({ godJob: i32, techMIds: list(i32) }) {}
export class ResGuildTechInfosMsg extends msg(121165, { godJobTechInfos: list(GodJobGuildTechInfo) }) {}
export class ReqGuildWaterMsg extends payment(121231, { waterId: i32 }) {}
export class ResGuildWaterMsg extends msg(121131, { contribution: i32, waterMids: list(i32) }) {}
export class ReqGuildWaterTimeMsg extends msg(121245, {}) {}
export class ResGuildWaterTimeMsg extends msg(121145, { waterMids: list(i32), doneRewardList: list(i32) }) {}
export class ReqGuildQuitTimeMsg extends msg(121201, {}) {}
export class ResGuildQuitTimeMsg extends msg(121101, { quitTime: i32, enterCnt: i32 }) {}
/**
 * The name is wrapped in chosen only in the create and rename requests; the records and answers
 * that carry it back use plain words.
 */
export class ReqGuildCreateMsg extends payment(121202, { guildName: chosen(words) }) {}
export class ResGuildCreateMsg extends msg(121102, { guildInfo: GuildInfo }) {}
export class ReqGuildRenameMsg extends payment(121204, { guildName: chosen(words) }) {}
export class ResGuildRenameMsg extends msg(121104, { guildId: i64, guildName: words }) {}
export class ReqGuildApplyAddMsg extends claim(121205, { guildId: i64 }) {}
export class ResGuildApplyAddMsg extends msg(121105, { guildId: i64 }) {}
export class ReqGuildCancelApplyMsg extends claim(121207, { guildId: i64 }) {}
export class ResGuildCancelApplyMsg extends msg(121107, { guildId: i64 }) {}
/**
 * Decides one applicant, with the verdict in argee. Keep that spelling in step with the answer,
 * which repeats both fields so that the verdict can be matched to the applicant.
 */
export class ReqGuildProccessApplyMsg extends claim(121208, { userId: i64, argee: i32 }) {}
export class ResGuildProccessApplyMsg extends msg(121108, { userId: i64, argee: i32 }) {}
export class ReqGuildAgreeAllApplyMsg extends claim(121209, {}) {}
/**
 * The request names nobody, so this list is how the receiver learns which applicants were dealt
 * with. Drop just these ids from a held list, since an application may have come in meanwhile.
 */
export class ResGuildAgreeAllApplyMsg extends msg(121109, { userIds: list(i64) }) {}
export class ReqGuildDenyAllApplyMsg extends claim(121210, {}) {}
export class ResGuildDenyAllApplyMsg extends msg(121110, { userIds: list(i64) }) {}
export class ReqGuildRecruitMsg extends claim(121211, {}) {}
export class ResGuildRecruitMsg extends msg(121111, {}) {}
export class ReqGuildChangeBulletinMsg extends setting(121212, { guildId: i64, guildBulletin: words }) {}
export class ResGuildChangeBulletinMsg extends msg(121112, { guildId: i64, guildBulletin: words }) {}
export class ReqChangeGuildBadgeMsg extends setting(121213, { badgeQid: i32 }) {}
export class ResChangeGuildBadgeMsg extends msg(121113, { guildId: i64, badgeQid: i32 }) {}
/**
 * The same flag appears in GuildInfo as autoGuildAgreeAdd with type i8, while here it is
 * autoArgeeAddGuild with type i32. The differing names mean a generic field copy will not carry it
 * over.
 */
export class ReqGuildAutoArgeeApplyMsg extends setting(121214, { autoArgeeAddGuild: i32 }) {}
export class ResGuildAutoArgeeApplyMsg extends msg(121114, { autoArgeeAddGuild: i32 }) {}
export class ReqGuildJobChangeMsg extends claim(121215, { userId: i64, newJob: i32 }) {}
export class ResGuildJobChangeMsg extends msg(121115, { userId: i64, newJob: i32 }) {}
export class ReqGuildUpMsg extends payment(121216, {}) {}
/**
 * Has no guildId, unlike the rename and badge answers, so it can only be applied to the guild the
 * receiver already belongs to. Level and money come together because raising the level changes
 * both.
 */
export class ResGuildUpMsg extends msg(121116, { guildLevel: place, guildMoney: i32 }) {}
export class ReqGuildQuitMsg extends claim(121217, {}) {}
/**
 * Also stands for an expulsion, as ReqGuildKickMsg has no counterpart of its own. The receiver
 * cannot tell from userId alone whether that member left or was removed.
 */
export class ResGuildQuitMsg extends msg(121117, { userId: i64 }) {}
/** Expels a member. All members hear of it as of one who has quit. */
export class ReqGuildKickMsg extends claim(121260, { userId: i64 }) {}
export class ReqGuildDelGuildMsg extends claim(121218, {}) {}
export class ResGuildDelGuildMsg extends msg(121118, { guildId: i64 }) {}
export class ReqGuildGetBoxMsg extends claim(121219, { boxId: i32 }) {}
export class ResGuildGetBoxMsg extends msg(121119, { boxId: i32 }) {}
export class ReqGodJobGuildTechOptMsg extends payment(121220, { optFlag: i32, godJob: i32 }) {}
export class ResGuildIdAndNameMsg extends msg(121122, { guildId: i64, guildName: words }) {}
export class ResGuildTechResetCostMsg extends msg(121123, { cost: i32 }) {}
export class ResGuildApplyInfoMsg extends msg(121124, { applyInfo: GuildApplyInfo }) {}
export class ResGuildDemiseMsg extends msg(121125, { oldMasterId: i64, newMasterId: i64 }) {}
/**
 * Has the same single field as ResGuildDelGuildMsg (121118) and ResGuildDeleteInfoRoundMsg
 * (121127). Only the message number tells the three apart, so a handler must be bound to the right
 * class.
 */
export class ResGuildDeleteGuildMsg extends msg(121126, { guildId: i64 }) {}
export class ResGuildDeleteInfoRoundMsg extends msg(121127, { guildId: i64 }) {}
export class ResGuildMemberOnlineMsg extends msg(121128, { memberId: i64 }) {}
export class ResGuildMemberOfflineMsg extends msg(121129, { memberId: i64, lastOnlineTime: i64 }) {}
export class ReqGuildWaterLogsMsg extends msg(121230, {}) {}
/**
 * The entry holds no finished sentence, just an id and its params. The params are all text and are
 * told apart by position, so their order must be kept.
 */
export class GuildWaterLogBean extends rec({ time: i64, id: i32, params: list(str) }) {}
export class ResGuildWaterLogsMsg extends msg(121130, { logs: list(GuildWaterLogBean) }) {}
export class ResGuildAloneGuildInfoMsg extends msg(121132, { guildInfo: GuildInfo }) {}
