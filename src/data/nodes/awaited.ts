import { Signal1 } from '../../framework/signal';
import type { ActivityDetailInfo, ActivityInfo } from '../../protocol/activities';
import type { ResMyArenaRankMsg } from '../../protocol/arena';
import { ReqBRSeasonMsg } from '../../protocol/battleRoyale';
import type { ChatInfoBean } from '../../protocol/chat';
import type { DragonBean } from '../../protocol/dragons';
import type { ResFastFightingInfoMsg, ResOfflinebenefitsMsg } from '../../protocol/fastFight';
import type { GodPictorialInfo } from '../../protocol/godRecords';
import { ReqReincarnateSglPassMsg } from '../../protocol/gods';
import type { GuildSimpleInfo } from '../../protocol/guild';
import type { GuildRedPacketBean } from '../../protocol/guildHelp';
import type { PersonalNoticeMsg } from '../../protocol/notice';
import type { RelationInfoBean } from '../../protocol/relations';
import type { ResEndPanelBaseMsg } from '../../protocol/zoneFight';
import { DataNode } from './dataNode';

/**
 * Nodes that their features haven't brought yet: what others ask of them, and the answers of an account that has
 * nothing. Whoever builds one takes it out of this file and lets `nodeTable.ts` import the new one; the compiler then
 * names every caller that wants more. Whoever asks more of a node before that adds the question here; a node that
 * nobody asks anything needs no class.
 */
export class AwaitedNode extends DataNode {
  init(): void {}
}

// heroes and the guild

export class GodDataNode extends AwaitedNode {
  getGodPicInfo(_godId: bigint): GodPictorialInfo | undefined {
    return undefined;
  }
  reqReincarnateSglPass(): void {
    this.send(new ReqReincarnateSglPassMsg());
  }
}
export class GodExpeditionDataNode extends AwaitedNode {
  readonly godExpeditionReel: number = 0;
}
export class GuildDataNode extends AwaitedNode {
  /** Red packets that the player may open. */
  readonly canGetPkgs: readonly GuildRedPacketBean[] = [];
  override getData(): { readonly mGuildData?: { readonly simpleInfo?: GuildSimpleInfo } } {
    return {};
  }
}
export class PotenDataNode extends AwaitedNode {
  /** What the player switches at the moment. */
  godId: bigint | null = null;
  slotId: number | null = null;
  isAuto = false;
  autoIds: number[] = [];
}
export class SacrificeDataNode extends AwaitedNode {
  override getData(): { getSacrificeNum(): number; readonly info?: { readonly potencyCanGet: number } } {
    return { getSacrificeNum: () => 0 };
  }
}

// the player and others

/** Lines of a channel that the player hasn't read; of private ones how many, by who wrote them. */
export interface ChatChannel {
  readonly unRead: readonly unknown[];
  readonly unReadprivate?: ReadonlyMap<string, number>;
}
export class ChatDataNode extends AwaitedNode {
  /** The lines that the main page shows one after another. */
  readonly littleChatDates: ChatInfoBean[] = [];
  readonly crossChannelSwitch: boolean = false;
  /** Files a prompt of the client's own among the lines of the chat. */
  PersonalNotice(_notice: PersonalNoticeMsg): void {}
  getChatData(_channel: number): ChatChannel | undefined {
    return undefined;
  }
}
export class MailDataNode extends AwaitedNode {
  /** Mails that wait for the player. */
  readonly MailNum: number = 0;
  /** The kind of mails that is open, 0 for none. */
  m_type = 0;
}
export class MainDataNode extends AwaitedNode {
  readonly worldLv: number = 0;
  // the reward box of the idle fight: how full it is, and what shines from it
  readonly boxstate: number = 0;
  readonly effectid: number = -1;
  readonly LightActivity: number = 0;
  /** The journey's reward: how often it can be taken, and how much of the next one is there. */
  readonly expeditionNum: number = 0;
  readonly expeditionRate: number = 0;
}
export class SocietyDataNode extends AwaitedNode {
  readonly m_fpPoint: bigint = 0n;
  readonly SociInfoData: ReadonlyMap<number, ReadonlyMap<string, RelationInfoBean>> = new Map();
  readonly SociAddList: readonly RelationInfoBean[] | null = null;
  getDataByType(type: number) {
    return this.SociInfoData.get(type);
  }
}

// game modes

export class AbyssDataNode extends AwaitedNode {
  inSubZone = false;
  curZoneId = 0;
  readonly onlyAbyss: boolean = false;
  /** The sides of the last fight. */
  readonly self: unknown = null;
  readonly target: unknown = null;
  readonly TorchCnt: number = 0;
  getAbyssInfo(_zoneId: number): { readonly passedfloor: number } | undefined {
    return undefined;
  }
}
export class ArenaEnterCntNode extends AwaitedNode {
  readonly hasFreeCount: boolean = false;
}
export class ArenaReportNode extends AwaitedNode {
  override getData(): unknown[] {
    return [];
  }
}
export class BattleRoyaleDataNode extends AwaitedNode {
  override getData() {
    return { getEnterRp: (): boolean => false, isShowEnter: false, isShowEnterEff: false };
  }
  getReq() {
    return { reqBRRSeason: () => this.send(new ReqBRSeasonMsg()) };
  }
}
export class CampArenaDataNode extends AwaitedNode {
  getRp(): boolean {
    return false;
  }
}
export class CopyBossNode extends AwaitedNode {
  /** Bosses of the guild of which the player wasn't told yet. */
  readonly bossTipNum: number = 0;
  readonly worldBossCount: number = 0;
  readonly getSoloBossData: readonly unknown[] = [];
  readonly getGuildBoss?: { readonly zoneId: number; readonly buychallengCnt: number };
}
export class CrossArenaDataNode extends AwaitedNode {
  readonly Score: number = 0;
  readonly mGrade: number = 0;
  readonly freeFightCnt: number = 0;
  readonly zoneId: number = 0;
  readonly crossInfo?: object;
  /** Whether the player is below the level that the arena asks for. */
  readonly limitLv: boolean = true;
  readonly seasonStart: boolean = false;
  readonly seasonEnd: boolean = false;
}
export class CrossLadderNode extends AwaitedNode {
  static readonly UPDATE_CROSS_LADDER_INFO = 'UPDATE_CROSS_LADDER_INFO';
  override getData() {
    return { beChalled: 0, myRank: 0 };
  }
  ReqCrossLadderPanelInfo(): void {}
}
export class DragonDataNode extends AwaitedNode {
  override getData(): { readonly getAllPower: number; readonly dragons: readonly DragonBean[] } {
    return { getAllPower: 0, dragons: [] };
  }
}
export class DevilComingNode extends AwaitedNode {
  readonly getDevilEndPanelBaseMsg: ResEndPanelBaseMsg | null = null;
  /** Friends who call for help against a devil. */
  readonly askFriendDataLen: number = 0;
  askFriendTrigger(): void {}
  readonly devilCoin: number = 0;
}
export const ExtraRankModel = { MSG_UPDATE_MYGRADE_INFO: 'ExtraRank_updateMyGrade' } as const;
export class ExtraRankDataNode extends AwaitedNode {
  override getData() {
    return { challenge: 0, grade: 0 };
  }
  reqMyGradeInfo(): void {}
}
export interface GVGMatchModel {
  readonly errCode: number;
  /** 0 to 5, and the seconds that are left of it. */
  readonly period: number;
  readonly periodCDTime: number;
  readonly lastChampion: string;
  readonly lastBadgeQid: number;
}
/** The events that tell of changes in the guild war. */
export const GVGMatchModel = {
  MSG_UPDATE_TIMER: 'GVGMatch_updateTimer',
  MSG_UPDATE_ZONE: 'GVGMatch_updateZone',
  MSG_NEXT_PERIOD: 'GVGMatch_nextPeriod',
  MSG_NEXT_MATCH: 'GVGMatch_nextMatch',
  MSG_REFRESH_DIEOUT: 'GVGMatch_refreshDieout',
} as const;
export class GVGMatchDataNode extends AwaitedNode {
  readonly canEnter: boolean = false;
  readonly lastSeasonCleared: boolean = false;
  override getData(): GVGMatchModel | undefined {
    return undefined;
  }
  startTimer(): void {}
  stopTimer(): void {}
}
export class GemCopyDataNode extends AwaitedNode {
  /** How often the player may still buy his way into a zone. */
  getLeftBuyCnt(_zoneId: number): number {
    return 0;
  }
  readonly totalCnt: number = 0;
}
export class OffLineNode extends AwaitedNode {
  override getData(): ResOfflinebenefitsMsg | undefined {
    return undefined;
  }
}
export class QuickFightNode extends AwaitedNode {
  override getData(): ResFastFightingInfoMsg | undefined {
    return undefined;
  }
}
export class RankDataNode extends AwaitedNode {
  readonly updateNotify2 = new Signal1<object>();
  /** The player's own entry in a list: -1 is the arena's, 2 that of fight power. */
  getMyRankInfo(list: -1): ResMyArenaRankMsg | undefined;
  getMyRankInfo(list: number): { readonly rank: number } | undefined;
  getMyRankInfo(): undefined {
    return undefined;
  }
  ReqRankData(_list: number, _page: number): void {}
}
export class SoulFerryNode extends AwaitedNode {
  readonly leftCount: number = 0;
}
export class TopArenaDataNode extends AwaitedNode {
  readonly hasMatchStarted: boolean = false;
  override getData() {
    return { redpoint: 0 };
  }
}
export class TopGuessDataNode extends AwaitedNode {
  /** 2001 while bets are taken, 2002 while the fight runs. */
  readonly tipType: number = 0;
}

// activities and welfare

export class GiftPackDataNode extends AwaitedNode {
  // raised when the reward for ten times online, or the daily one, has changed
  static readonly ONLINE_TENINFO_CHANGE = 'ONLINE_TENINFO_CHANGE';
  static readonly ONLINE_DAILYINFO_CHANGE = 'ONLINE_DAILYINFO_CHANGE';
  readonly hasNewGift: boolean = false;
  /** 1 while the last reward of the online series may have been claimed, 2 when it was. */
  getEightRewrad: 0 | 1 | 2 = 0;
  /** The online reward that comes next, 0 when none is left; and the seconds until then. */
  readonly onlineGiftID: number = 0;
  readonly leftTime: number = 0;
  readonly timeString: string = '';
  // the reward for ten times online
  readonly TenOnlineInfo?: { readonly countNum: number };
  readonly tenLineTime: number = 0;
  readonly tenTimeString: string = '';
  // the daily one
  readonly reward?: { readonly itemId: number; readonly itemNum: number };
  readonly canGetReward: boolean = false;
  readonly dailyTimeString: string = '';
  /** Seconds until the last gift pack goes, and whether the player has looked at them. */
  readonly maxTimeLength: number = 0;
  isOpenGiftPack = false;
  /** Seconds until the packs of activities (function 9001) or of the day (9003) go. */
  packTimeLeft(_functionId: number): number {
    return 0;
  }
}
export class InnerActivityDataNode extends AwaitedNode {
  override getData() {
    return {
      hasFunc: (_functionId: number): boolean => false,
      isOpen: (_functionId: number): boolean => false,
      getSpurt: (): number => 0,
      getBounty: (): number => 0,
      getPassion: (): number => 0,
    };
  }
}
export class NewActivityNode extends AwaitedNode {
  readonly m_redPoint: ReadonlyMap<bigint, number> = new Map();
  messageHandler(_message: object): void {}
  readonly ServerTargetTask?: { readonly moneyType: number };
  /** The running activity that gives an item, 0 for none. */
  getWayActivityID(_itemId: number): bigint {
    return 0n;
  }
  getActivityIdByType(_type: string): bigint | undefined {
    return undefined;
  }
  _getIdByName(_name: string): bigint | undefined {
    return undefined;
  }
  /** The function that stands for "more events", 0 for none. */
  getActKey(): number {
    return 0;
  }
  ReqActivityInfo(_id: bigint, _done: (info: ActivityDetailInfo) => void): void {}
  // activities that others know by name
  readonly SevenDTargetID?: bigint;
  readonly TargetTaskMergeId?: bigint;
  readonly ServerTargetTaskMergeId?: bigint;
  GetActivityInfoByID(_activityId: bigint): ActivityDetailInfo | undefined {
    return undefined;
  }
  GetActivitiesByPanel(_functionId: number): readonly ActivityInfo[] | undefined {
    return undefined;
  }
  HasActivityByPanel(_functionId: number): boolean {
    return false;
  }
  /** The activity for which an icon of the main page stands. */
  getActTopInfoByKey(_functionId: number): ActivityInfo | undefined {
    return undefined;
  }
  GetRedPoint(_activityId: bigint | undefined): number {
    return 0;
  }
  isTargetOpen(_functionId: number): boolean {
    return false;
  }
  getActTapIndex(_functionId: number): number {
    return -1;
  }
}
export class PlayerNewActiveLevelNodeDataNode extends AwaitedNode {
  override getData(): number {
    return 0;
  }
}
export class RotateBoxDataNode extends AwaitedNode {
  override getData() {
    return { hasRotateBox: false, turntableId: 0n };
  }
  reqTurntableBoxPanel(_turntableId: bigint): void {}
}
export class SecretDataNode extends AwaitedNode {
  readonly updateNotify2 = new Signal1<object>();
  ReqSecretPanelByKey(_functionId: number): void {}
}
export class TaskNode extends AwaitedNode {
  /** The chapter whose tasks are open. */
  readonly ChapterId: number = 0;
  readonly chapterTaskParams = { rpCount: 0, overCount: 0, totalCount: 0 };
  /** What the main page tells of the way to the next office. */
  getOfficeTaskParam(_office: number): readonly [isShown: boolean, share: number, text: string] {
    return [false, 0, ''];
  }
}
export class WXDataNode extends AwaitedNode {
  /** What the player is called among the fans of the one he supports. */
  readonly fanTitle: string = '';
  /** Offers to tell the player, by a message of the platform, when the idle fight is full. */
  onMsgPush(): void {}
}
