/*
 * Pairs message classes about guilds with the functions that apply them to the guild data. The
 * helpers below the table keep the player's guild, the list, the members and the applications in
 * step. A guild can stand both in mGuildData and in guildList, so shared facts go through
 * updateGuild, which writes to both. Nothing is requested here; leaving a guild only resets the
 * flags that mark lists as asked for. Separately, signRecord copies the guild's name and badge to
 * the player's record and reports a difference.
 */
import { services } from '../../../framework/services';
import { toNumber } from '../../../framework/utils/text';
import * as wire from '../../../protocol/guild';
import type { MessageClass } from '../../../protocol/wire';
import { GuildJob } from '../../config/guild/guildRights';
import { RoleAttribute } from '../society/roleAttribute';
import { RoleInfo } from '../society/roleInfo';
import { type GuildDataModel, GuildInfos, ownGuildId } from './guildDataModel';

// What each message of the server changes in the player's knowledge of guilds.

/** What an update of a guild or of a member tells. */
export const GuildNotify = { changed: 0, added: 1, removed: 2 } as const;
/** The keys of the pairs that come with a guild's update. Those of a member's update are the facts of his role. */
export const GuildParam = { bulletin: 1, autoAgree: 2 } as const;

/**
 * The message is typed never so that handlers of different messages fit one list. Whoever runs an
 * entry must hand it an instance of the class beside it.
 */
type Change = readonly [MessageClass, (data: GuildDataModel, message: never) => unknown];
/**
 * Ties the handler's message type to the class while both are still known, before Change forgets
 * it.
 */
const change = <C extends MessageClass>(
  type: C,
  apply: (data: GuildDataModel, message: InstanceType<C>) => unknown,
): Change => [type, apply];

/**
 * takeUpdate and takeMember are named while this table is being built, so they must stay function
 * declarations; as constants further down they would not be set yet.
 */
export const guildChanges: readonly Change[] = [
  // guilds
  change(wire.ResGuildGetGuildListMsg, (data, { guildList }) => {
    data.guildList = guildList.map(info => new GuildInfos(info));
    const ownId = data.mGuildData?.guildId ?? ownGuildId();
    const own = guildList.find(({ guildId }) => guildId === ownId);
    if (!own) return;
    // Of a guild that the player has just joined a server may tell no more than the name.
    data.mGuildData ??= new GuildInfos(new wire.GuildSimpleInfo(own));
    // The list is already new at this point; this call brings an older mGuildData up to date
    // without touching its bulletin.
    updateGuild(data, own.guildId, own);
  }),
  change(wire.ResGuildCreateMsg, (data, { guildInfo }) => takeOwnGuild(data, guildInfo)),
  change(wire.ResGuildAloneGuildInfoMsg, (data, { guildInfo }) => {
    // Some servers tell of a guild before they say that the player has joined it.
    if ([guildInfo.guildId, 0n].includes(ownGuildId())) takeOwnGuild(data, guildInfo);
    else updateGuild(data, guildInfo.guildId, summaryOf(guildInfo));
  }),
  change(wire.ResGuildInfoUpdateMsg, takeUpdate),
  change(wire.ResGuildIdAndNameMsg, (data, { guildId, guildName }) => {
    // A different id, or 0 for no guild, forgets the former guild. It also holds when no guild was
    // known, which resets the flags so that the lists are asked for anew.
    if (guildId !== data.mGuildData?.guildId) leave(data);
    if (guildName) updateGuild(data, guildId, { guildName });
    // Applications to other guilds have no use once the player belongs to one, and leave doesn't
    // clear them.
    if (guildId) data.ReqList = [];
  }),
  change(wire.ResGuildRenameMsg, (data, { guildId, guildName }) => updateGuild(data, guildId, { guildName })),
  change(wire.ResChangeGuildBadgeMsg, (data, { guildId, badgeQid }) =>
    updateGuild(data, guildId, { badgeQid }),
  ),
  change(wire.ResGuildUpMsg, (data, { guildLevel, guildMoney }) =>
    updateGuild(data, ownGuildId(), { guildLevel, guildMoney }),
  ),
  change(wire.ResGuildChangeBulletinMsg, ({ mGuildData }, { guildBulletin }) => {
    // Set on the guild itself, as updateGuild reaches only its simpleInfo.
    if (mGuildData) mGuildData.guildBulletin = guildBulletin;
  }),
  change(wire.ResGuildAutoArgeeApplyMsg, ({ mGuildData }, { autoArgeeAddGuild }) => {
    if (mGuildData) mGuildData.autoGuildAgreeAdd = autoArgeeAddGuild;
  }),
  ...[wire.ResGuildDelGuildMsg, wire.ResGuildDeleteGuildMsg, wire.ResGuildDeleteInfoRoundMsg].map(type =>
    change(type, (data, { guildId }) => dropGuild(data, guildId)),
  ),
  change(wire.ResGuildRecruitMsg, () => {}),

  // applications
  change(wire.ResGuildApplyGuildsMsg, (data, { guildShortInfos }) => {
    data.ReqList = guildShortInfos;
  }),
  change(wire.ResGuildApplyAddMsg, (data, { guildId }) => {
    // Taken out first, so a repeated answer can't list the guild twice.
    withdraw(data, guildId);
    data.ReqList.push(new wire.GuildShortInfo({ guildId }));
  }),
  change(wire.ResGuildCancelApplyMsg, (data, { guildId }) => withdraw(data, guildId)),
  change(wire.ResGuildApplyPlayersMsg, (data, { applyInfos }) => {
    data.ApplyList = applyInfos;
  }),
  change(wire.ResGuildApplyInfoMsg, (data, { applyInfo }) => {
    // A second application by the same player replaces his first and moves to the end.
    dropApplicants(data, [applyInfo.role.roleId]);
    data.ApplyList.push(applyInfo);
  }),
  change(wire.ResGuildProccessApplyMsg, (data, { userId }) => dropApplicants(data, [userId])),
  change(wire.ResGuildAgreeAllApplyMsg, (data, { userIds }) => dropApplicants(data, userIds)),
  change(wire.ResGuildDenyAllApplyMsg, (data, { userIds }) => dropApplicants(data, userIds)),
  change(wire.ResGuildQuitTimeMsg, (data, { quitTime, enterCnt }) =>
    Object.assign(data, { quitTime, enterCnt }),
  ),

  // members
  change(wire.ResGuildGetMemberListMsg, (data, { guildId, memberList }) =>
    data.memberList.set(guildId, memberList),
  ),
  change(wire.ResGuildMemberInfoUpdateMsg, takeMember),
  change(wire.ResGuildQuitMsg, (data, { userId }) => {
    // The player's own departure forgets the whole guild, another's only removes one member.
    if (userId === services.data.CharactorInfo.personId) leave(data);
    else dropMember(data, ownGuildId(), userId);
  }),
  change(wire.ResGuildJobChangeMsg, (data, { userId, newJob }) => giveJob(data, userId, newJob)),
  change(wire.ResGuildDemiseMsg, (data, { oldMasterId, newMasterId }) => {
    giveJob(data, oldMasterId, GuildJob.member);
    giveJob(data, newMasterId, GuildJob.leader);
    // Found only if the new leader is among the known members; otherwise the guild keeps the old
    // name and level for now.
    const leader = data.getMemberInfo(newMasterId);
    if (leader) updateGuild(data, ownGuildId(), { masterName: leader.name, masterLv: leader.level });
  }),
  change(wire.ResGuildMemberOnlineMsg, (data, { memberId }) =>
    Object.assign(memberOf(data, memberId) ?? {}, { online: 1 }),
  ),
  change(wire.ResGuildMemberOfflineMsg, (data, { memberId, lastOnlineTime }) =>
    Object.assign(memberOf(data, memberId) ?? {}, { online: 0, lastOnlineTime }),
  ),

  // tributes
  change(wire.ResGuildWaterTimeMsg, (data, { waterMids, doneRewardList }) =>
    Object.assign(data, { waterMids, doneRewardList }),
  ),
  change(wire.ResGuildWaterMsg, (data, { waterMids }) => Object.assign(data, { waterMids })),
  change(wire.ResGuildGetBoxMsg, (data, { boxId }) => data.doneRewardList.push(boxId)),
  change(wire.ResGuildWaterLogsMsg, (data, { logs }) => Object.assign(data, { waterLogs: logs })),
];

/** Brings the player's record, which all screens show, up to date with what is known of his guild. */
export function signRecord({ mGuildData, guildList }: GuildDataModel): void {
  // mGuildData stands first and so wins over the entry in the list.
  const guild = [mGuildData, ...guildList].find(known => known?.guildId === ownGuildId());
  if (!guild) return;
  const { CharactorInfo: record, onChangeSet } = services.data;
  const { guildName, badgeQid } = guild.simpleInfo;
  // Listeners are told only of a real difference, so calling this again with the same facts has no
  // effect.
  if (guildName === record.guildName && badgeQid === record.badgeQid) return;
  Object.assign(record, { guildName, badgeQid });
  onChangeSet.dispatch();
}

/**
 * Reduces the full info to what simpleInfo holds, since updateGuild would copy the extra fields
 * along. The members' contribution goes by another name there.
 */
function summaryOf(info: wire.GuildInfo) {
  const {
    masterId,
    guildBulletin,
    autoGuildAgreeAdd,
    yesterDayPower,
    createTime,
    memberContribution,
    ...rest
  } = info;
  return { ...rest, guildContribution: memberContribution };
}

function takeOwnGuild(data: GuildDataModel, info: wire.GuildInfo): void {
  const { guildId, guildBulletin, autoGuildAgreeAdd } = info;
  // The object is replaced only when the guild is another one; otherwise it is updated in place
  // and references to it stay good.
  if (data.mGuildData?.guildId !== guildId) {
    const listed = data.guildList.find(guild => guild.guildId === guildId);
    // What the list already tells fills the fields that the full info lacks; updateGuild then lays
    // the newer facts over them.
    data.mGuildData = new GuildInfos(new wire.GuildSimpleInfo({ ...listed?.simpleInfo, guildId }));
  }
  Object.assign(data.mGuildData, { guildBulletin, autoGuildAgreeAdd });
  updateGuild(data, guildId, summaryOf(info));
}

/**
 * Fields absent from the facts keep their values, and an id that stands in neither place changes
 * nothing.
 */
function updateGuild(data: GuildDataModel, guildId: bigint, facts: Partial<wire.GuildSimpleInfo>): void {
  for (const guild of [data.mGuildData, ...data.guildList])
    if (guild?.guildId === guildId) Object.assign(guild.simpleInfo, facts);
}

function takeUpdate(data: GuildDataModel, message: wire.ResGuildInfoUpdateMsg): void {
  // simpleInfo is a list that may be empty; only its first entry is used, and info is undefined
  // without one.
  const {
    notifyType,
    guildId,
    paramPair,
    simpleInfo: [info],
  } = message;
  if (notifyType === GuildNotify.removed) {
    dropGuild(data, guildId);
    return;
  }
  // An added notice for a guild already in the list counts as a change, which keeps the list free
  // of doubles.
  const isNew = notifyType === GuildNotify.added && !data.guildList.some(guild => guild.guildId === guildId);
  if (info && isNew) data.guildList.push(new GuildInfos(info));
  if (info) updateGuild(data, guildId, info);
  // The pairs hold facts that are kept only for the player's own guild.
  if (data.mGuildData?.guildId !== guildId) return;
  for (const { key, value } of paramPair) {
    if (key === GuildParam.bulletin) data.mGuildData.guildBulletin = value;
    if (key === GuildParam.autoAgree) data.mGuildData.autoGuildAgreeAdd = toNumber(value);
  }
}

/**
 * Clears each place that may name the guild: the list, its members, the player's application and,
 * if it is his own, all that leave forgets.
 */
function dropGuild(data: GuildDataModel, guildId: bigint): void {
  data.guildList = data.guildList.filter(guild => guild.guildId !== guildId);
  data.memberList.delete(guildId);
  withdraw(data, guildId);
  if (data.mGuildData?.guildId === guildId) leave(data);
}

/** Forgets the player's guild. The list is asked for again, as its counts have changed. */
function leave(data: GuildDataModel): void {
  // Drops the members of all guilds, not just this one. The guild list itself and the player's
  // applications stay.
  data.memberList.clear();
  Object.assign(data, {
    mGuildData: undefined,
    ApplyList: [],
    waterLogs: [],
    reqedList: false,
    reqedMember: false,
  });
}

function withdraw(data: GuildDataModel, guildId: bigint): void {
  data.ReqList = data.ReqList.filter(guild => guild.guildId !== guildId);
}

function dropApplicants(data: GuildDataModel, ids: readonly bigint[]): void {
  data.ApplyList = data.ApplyList.filter(({ role }) => !ids.includes(role.roleId));
}

const memberOf = (data: GuildDataModel, id: bigint) => data.members.find(({ role }) => role.roleId === id);

function takeMember(data: GuildDataModel, message: wire.ResGuildMemberInfoUpdateMsg): void {
  const {
    notifyType,
    guildId,
    memberId,
    paramPairs,
    memberInfo: [info],
  } = message;
  // Removal ends here, before the pairs are read, as there is no member left to write them to.
  if (notifyType === GuildNotify.removed) {
    dropMember(data, guildId, memberId);
    return;
  }
  // Whoever is told of as a member no longer waits as an applicant.
  dropApplicants(data, [memberId]);
  const members = data.memberList.get(guildId);
  const known = members?.find(({ role }) => role.roleId === memberId);
  // Merged into the known object, so the list keeps its order. A new member is added only if that
  // guild's list has been loaded.
  if (info && known) Object.assign(known, info);
  else if (info) members?.push(info);
  // Written after the merge, so the pairs win over the info. They go to the object in the list,
  // and with neither object setFact does nothing.
  for (const { key, value } of paramPairs) setFact(known ?? info, key, value);
}

function dropMember({ memberList }: GuildDataModel, guildId: bigint, id: bigint): void {
  // Undefined when that guild's members were never loaded. No empty list is stored then, as it
  // would pass for a guild without members.
  const others = memberList.get(guildId)?.filter(({ role }) => role.roleId !== id);
  if (others) memberList.set(guildId, others);
}

function giveJob(data: GuildDataModel, id: bigint, job: number): void {
  // The job is one of the role's attributes, whose values are text, hence the conversion.
  setFact(memberOf(data, id), RoleAttribute.guildJob, String(job));
}

function setFact(member: wire.MemberInfo | undefined, type: number, value: string): void {
  if (!member) return;
  // RoleInfo serves only as a tool for setting the attribute; the outcome is written back to the
  // member's role, which is what the lists hold.
  const role = new RoleInfo(member.role);
  role.setAttributeBean(type, value);
  member.role.attributes = role.attributes;
}
