import { GameConfig } from '../../../core/gameConfig';
import { services } from '../../../framework/services';
import { secondsUntil } from '../../../framework/utils/times';
import {
  type CrossLadderChampion,
  type CrossLadderLuckyDog,
  CrossLadderPlayerSimple,
  type CrossLadderReport,
} from '../../../protocol/crossLadder';
import type { RoleSimpleAttributeBean, RoleSimpleBean } from '../../../protocol/roleRecords';
import { LadderProtoMgr } from '../../config/arenas/ladderProtoMgr';
import { CopyTypeName } from '../../config/copyTypeName';
import { TroopIndex } from '../../troops/troopIndex';
import { RoleInfo } from '../society/roleInfo';

const roleOf = ({ roleSimple, serverId }: { roleSimple: RoleSimpleBean; serverId: number }) =>
  new RoleInfo(roleSimple, serverId || (GameConfig.Server?.serverID ?? 0));

/** Somebody on the ladder. */
export class LadderPlayer {
  readonly role: RoleSimpleBean;
  readonly roleInfo: RoleInfo;
  readonly rank: number;
  /** A robot has a number of its own, players have 0. */
  readonly botModelId: number;
  troopPower: number;
  likeNum: number;

  constructor(record = new CrossLadderPlayerSimple()) {
    this.roleInfo = roleOf(record);
    this.roleInfo.ladderRank = this.rank = record.rank;
    this.role = Object.assign(record.roleSimple, {
      serverId: this.roleInfo.serverId,
      attributes: this.attributes,
    });
    this.botModelId = record.botModelId;
    this.likeNum = record.likeNum;
    this.troopPower = Number(record.troopPower);
    this.takeOwnPower();
  }

  get attributes(): RoleSimpleAttributeBean[] {
    return this.roleInfo.attributes;
  }

  get isMe(): boolean {
    return this.roleInfo.id === services.data.CharactorInfo.personId;
  }

  /** The player's own entry shows his defence as it is now. Tells whether that has changed it. */
  takeOwnPower(): boolean {
    if (!this.isMe) return false;
    const before = this.troopPower;
    this.troopPower =
      services.data.WarTeamData.getTeamPower([TroopIndex.ladderDefence], CopyTypeName.ladderWar) ?? before;
    return this.troopPower !== before;
  }
}

/** A fight of the player's. An even `type` is a win. */
export class LadderReport {
  /** The other side. */
  readonly roleInfo: RoleInfo;
  readonly type: number;
  readonly time: number;
  readonly troopPower: number;
  readonly recordId: string;
  readonly oldRank: number;
  readonly newRank: number;

  constructor(record: CrossLadderReport) {
    this.roleInfo = roleOf(record);
    this.roleInfo.ladderRank = this.newRank = record.newRank;
    this.oldRank = record.oldRank;
    this.type = record.type;
    this.time = Number(record.time);
    this.troopPower = Number(record.troopPower);
    this.recordId = record.recordId;
  }
}

export class LadderChampion {
  readonly roleInfo: RoleInfo;
  readonly time: number;

  constructor(record: CrossLadderChampion) {
    this.roleInfo = roleOf(record);
    this.time = Number(record.time);
  }
}

export class LadderData {
  /** 1 while the season runs. */
  runing = 0;
  startTime = 0;
  endTime = 0;
  /** 0 for none. */
  myRank = 0;
  /** 1 when somebody has challenged the player. */
  beChalled = 0;
  /** Challenges used and bought today. */
  challCnt = 0;
  buyCnt = 0;
  /** Seconds until the opponents may be refreshed. */
  freshCD = 0;
  topPlayers: LadderPlayer[] = [];
  challPlayers: LadderPlayer[] = [];
  likePlayerIds: bigint[] = [];
  reports: LadderReport[] = [];
  champions: LadderChampion[] = [];
  yesterdayLucky: CrossLadderLuckyDog[] = [];
  todyLucky: CrossLadderLuckyDog[] = [];
  /** The tasks whose rewards have been taken. */
  finishIds: number[] = [];

  /** Seconds */
  get leftTime(): number {
    return secondsUntil(this.endTime);
  }

  /** Until the season begins or, once it runs, ends. */
  get secondsToNext(): number {
    return secondsUntil(this.startTime) || this.leftTime;
  }

  get leftCnt(): number {
    return Math.max(
      (LadderProtoMgr.Instance.q_ladder_main?.q_free_num ?? 0) + this.buyCnt - this.challCnt,
      0,
    );
  }
}
