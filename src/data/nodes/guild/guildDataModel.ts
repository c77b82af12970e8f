import { askServer } from '../../../core/orders';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import {
  type GuildApplyInfo,
  type GuildShortInfo,
  type GuildSimpleInfo,
  type GuildWaterLogBean,
  type MemberInfo,
  ReqGuildApplyGuildsMsg,
  ReqGuildApplyPlayersMsg,
  ReqGuildGetGuildListMsg,
  ReqGuildGetMemberListMsg,
  ReqGuildQuitTimeMsg,
  ResGuildGetMemberListMsg,
} from '../../../protocol/guild';
import { type GuildRight, q_guildpower } from '../../config/guild/guildRights';
import { GuildWar } from '../../config/guildWar/gvgMatchProtoMgr';
import { RoleInfo } from '../society/roleInfo';

/** A guild of the list, or the player's own. Only of that one are notice and join rule known. */
export class GuildInfos {
  guildBulletin = '';
  /** 1 when it takes every applicant at once. */
  autoGuildAgreeAdd = 0;

  constructor(public simpleInfo: GuildSimpleInfo) {}

  get guildId(): bigint {
    return this.simpleInfo.guildId;
  }
}

/** The guild's red points: tributes, waiting applicants, skills, packets to send, lent heroes. */
export const GuildRedPoint = {
  tribute: 141,
  applicants: 140,
  skills: 143,
  packets: 1710,
  helpers: 1720,
  war: GuildWar.war,
} as const;

export const ownGuildId = (): bigint => services.data.CharactorInfo?.guild ?? 0n;
const send = (request: object) => MsgDispatcher.Instance.sendNetData(request);

/** What the player knows of guilds. */
export class GuildDataModel {
  guildList: GuildInfos[] = [];
  /** By the guild's id. */
  readonly memberList = new Map<bigint, MemberInfo[]>();
  /** The guilds to which the player has applied. */
  ReqList: GuildShortInfo[] = [];
  /** Who wants to join his guild. */
  ApplyList: GuildApplyInfo[] = [];
  waterLogs: GuildWaterLogBean[] = [];
  /** Seconds until he may found or join a guild again. */
  quitTime = 0;
  enterCnt = 0;
  /** The activity boxes that he has opened, and the tributes that he has paid today. */
  doneRewardList: number[] = [];
  waterMids: number[] = [];
  reqedList = false;
  reqedMember = false;
  mGuildData: GuildInfos | undefined;

  reqData(): void {
    this.reqList();
    if (ownGuildId()) this.ReqGuildGetMemberList();
    else send(new ReqGuildApplyGuildsMsg());
    send(new ReqGuildQuitTimeMsg());
  }

  reqList(): void {
    if (!this.reqedList || !this.guildList.length) send(new ReqGuildGetGuildListMsg());
    this.reqedList = true;
  }

  ReqGuildGetMemberList(): void {
    const guildId = ownGuildId();
    if (!guildId || (this.reqedMember && this.memberList.has(guildId))) return;
    this.reqedMember = true;
    askServer(this, new ReqGuildGetMemberListMsg({ guildId }), ResGuildGetMemberListMsg, reply => {
      if (reply.guildId === ownGuildId() && this.may('q_auditing')) send(new ReqGuildApplyPlayersMsg());
    });
  }

  /** Of the player's guild. */
  get members(): readonly MemberInfo[] {
    return this.memberList.get(ownGuildId()) ?? [];
  }

  getMemberInfo(roleId: bigint): RoleInfo | undefined {
    const members = this.mGuildData && this.memberList.get(this.mGuildData.guildId);
    const member = members?.find(({ role }) => role.roleId === roleId);
    return member && new RoleInfo(member.role);
  }

  get mMemberData(): MemberInfo | undefined {
    return this.members.find(({ role }) => role.roleId === services.data.CharactorInfo.personId);
  }

  /** The player's job; 0 while it isn't known. */
  get job(): number {
    return new RoleInfo(this.mMemberData?.role).guildJob;
  }

  /** Whether the player's job has a right. */
  may(right: GuildRight): boolean {
    return q_guildpower.get(this.job)?.[right] === 1;
  }

  /** What the player's guild has gathered for its bosses. */
  get bossActivity(): number {
    return this.mGuildData?.simpleInfo.guildBossActivity ?? 0;
  }
  /** The state of the guild's boss tells it, too, and may know of what others have spent since. */
  set bossActivity(value: number) {
    if (this.mGuildData) this.mGuildData.simpleInfo.guildBossActivity = value;
  }

  get hasWaterRp(): boolean {
    return services.data.RPData.hasRP(GuildRedPoint.tribute);
  }
}
