import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { GlobalConst } from '../../../framework/utils/globalConst';
import { GetNumArray, serverLabel } from '../../../framework/utils/text';
import type * as wire from '../../../protocol/campWar';
import { CampSetting, type CityRow } from '../../config/campWar/campArenaProtoMgr';
import { CampEvents } from './campEvents';
import { CampUtil, HOME_BASE } from './campUtil';

/** One of the three camps, which is one server. */
export class CampInfo {
  serverId = 0;
  serverName = '';
  nodeNum = 0;
  killNum = 0;
  rank = 0;
  /** The cities that it held at the start. */
  readonly nodes: CampCity[] = [];

  constructor(readonly camp: number) {}

  getHeartNode(): CampCity | undefined {
    return this.nodes.find(city => city.isHeart);
  }

  update({ serverId, cityCount, killCount, rank }: wire.CrossSvsServerRank): void {
    Object.assign(this, { serverId, rank, nodeNum: cityCount, killNum: killCount });
    this.serverName = serverLabel(serverId);
  }
}

/** A city of the map. Times are seconds. */
export class CampCity {
  readonly id: number;
  /** Who holds it now, and who did at the start. */
  camp: number;
  readonly campInit: number;
  isHeart: boolean;
  readonly links: CampCity[] = [];
  readonly x: number;
  readonly y: number;
  readonly miniX: number;
  readonly miniY: number;

  encampCount = 0;
  protectCDTime = 0;
  rewardCDTime = 0;
  floodEvent = false;
  isSetPassRatio = false;
  passRatio = 5;
  masterInfo: wire.CrossSvsPlayerInfo | undefined;
  masterTroopId = 0n;
  info: wire.CrossSvsCitySimple | undefined;

  // known only once the city was asked for
  updateTime = 0;
  encampTeams: readonly wire.CrossSvsGodTroop[] = [];
  guardTroops: readonly wire.CrossSvsGodTroop[] = [];
  /** The troop that an attacker meets. */
  challegeId = 0n;
  /** 1 when that is to be shown as drawn by lot. */
  effect = 0;

  constructor(readonly row: CityRow) {
    this.id = row.q_id;
    this.camp = this.campInit = row.q_camp;
    this.isHeart = row.q_isheart === HOME_BASE;
    [this.x = 0, this.y = 0] = GetNumArray(row.q_pos);
    [this.miniX = 0, this.miniY = 0] = GetNumArray(row.q_smallpos);
  }

  get challegeTroop(): wire.CrossSvsGodTroop | undefined {
    return this.encampTeams.find(({ id }) => id === this.challegeId);
  }

  /** Whether those of whom the server has told still hold the city. */
  get knowsHolders(): boolean {
    const { encampTeams, encampCount, masterTroopId } = this;
    const isMasterKnown = !encampCount || encampTeams.some(({ id }) => id === masterTroopId);
    return encampTeams.length === encampCount && isMasterKnown;
  }

  canSetPassRatio(): boolean {
    return this.encampCount <= 0 && !this.isSetPassRatio;
  }

  take(info: wire.CrossSvsCitySimple): void {
    const { masterInfo, masterTroopId, camp, encampCount } = info;
    Object.assign(this, { info, masterInfo, masterTroopId, camp, encampCount });
    this.isHeart = info.baseCamp === 1;
    this.protectCDTime = info.protectCd;
    this.rewardCDTime = info.countDownTime;
    this.floodEvent = info.gangesEvent === 1;
    this.isSetPassRatio = info.changeRate === 1;
    this.passRatio = CampUtil.setting(this.floodEvent ? CampSetting.floodPassRatio : CampSetting.passRatio);
  }

  updateRewardCDTime(passed: number): void {
    if (this.encampCount <= 0) return;
    this.rewardCDTime = Math.max(this.rewardCDTime - passed, 0);
    MsgDispatcher.Instance.sendEvent(CampEvents.MSG_UPDATE_REWARD_CD, this);
  }

  updateDefTeamCDTime(passed: number): void {
    for (const troop of this.encampTeams) countDownTroop(troop, passed);
  }
}

export function countDownTroop(troop: wire.CrossSvsGodTroop, passed: number): void {
  troop.encampCd = Math.max(troop.encampCd - passed, 0);
}

/** A god who is dead or hurt. */
export class ReviveGod {
  readonly id: bigint;
  /** Seconds until he is revived for nothing. */
  cd: number;

  /** `cnt` is how often he was revived. */
  constructor(
    readonly info: wire.CrossSvsGodInfo,
    public cnt: number,
  ) {
    this.id = info.godId;
    this.cd = info.reviveCd;
  }

  get isDead(): boolean {
    return this.info.hp === 0;
  }

  get hpPercent(): number {
    return this.info.hp / GlobalConst.maxHp;
  }

  updateReviveCD(passed: number): number {
    if (this.cd <= 0) return this.cd;
    this.cd = Math.max(this.cd - passed, 0);
    MsgDispatcher.Instance.sendEvent(CampEvents.MSG_RELIFE_GOD_CD_CHANGE, this);
    if (this.cd <= 0) MsgDispatcher.Instance.sendEvent(CampEvents.MSG_RELIFE_GOD_CD_STATE_CHANGE, this);
    return this.cd;
  }
}

/** A line of the war's log. Only pushed ones have the heads. */
export type CampLog = wire.CrossSvsEventLog & Partial<Omit<wire.ResCrossSvsPushEventMsg, 'eventLog' | '_id'>>;

export const LogKind = { attackWon: 1, defenceWon: 2, captured: 3, streakOfCities: 4 } as const;

export function pushedLog(push: wire.ResCrossSvsPushEventMsg): CampLog {
  const { eventLog, attackAvatarId, attackAvFrameId, defendAvatarId, defendAvFrameId } = push;
  return Object.assign(eventLog, { attackAvatarId, attackAvFrameId, defendAvatarId, defendAvFrameId });
}
