/*
 * Keeps the model of the camp war current from the server's messages, answers questions about it,
 * sends the player's requests and tells the screens of changes by events. `init` registers the
 * handlers. The full info message sets clock, period, ranks and cities and decides whether a timer
 * runs, which then lowers all countdowns each second. Changes to a single city go through
 * `changeCity`, which also asks for the player's own troops again when the guards there have
 * changed. Most messages about the war as a whole go through `follow`, which updates the model
 * before it sends the event.
 */
import { GameConfig } from '../../../core/gameConfig';
import { OwnChoices } from '../../../core/orders/ownChoices';
import { ResPath } from '../../../core/resPath';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { dayBegin } from '../../../framework/utils/calendar';
import { HOUR, MINUTE, SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { GetNumArray } from '../../../framework/utils/text';
import { millisecondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/campWar';
import { CampArenaProtoMgr, q_camparena_patrol } from '../../config/campWar/campArenaProtoMgr';
import { type Health, UNHURT } from '../../troops/health';
import { DataNode } from '../dataNode';
import { NextPeriodRetries } from '../schedule';
import type { Front } from './attackRules';
import { CampArenaModel } from './campArenaModel';
import { CampEvents as Events } from './campEvents';
import { CampFights } from './campFights';
import { followGods, type Operation, reviveRequest, Team } from './campGods';
import { type CampCity, type CampInfo, countDownTroop, pushedLog } from './campRecords';

export const RankType = { season: 1, daily: 2 } as const;
export const CampRedPoint = { tasks: 1 } as const;
const LONGEST_LOG = 200;

const tables = CampArenaProtoMgr.Instance;

/** The war of three servers over a map of cities. */
export class CampArenaDataNode extends DataNode {
  private held: CampArenaModel | undefined;
  private readonly retries = new NextPeriodRetries();
  private readonly fights = new CampFights();
  private readonly passed = new PassedSeconds();
  /** Cities to which the player has just sent a troop. */
  private readonly stationed = new OwnChoices<number, true>();

  /**
   * Bound, so that it can be passed on as a plain function. Fields are initialised in order, so
   * `fights` has to stand above it.
   */
  readonly reqEnterFight = this.fights.reqEnterFight.bind(this.fights);

  init(): void {
    this.on(wire.ResCrossSvsInfoMsg, message => this.onResCampArenaInfo(message));
    this.on(wire.ResCrossSvsEndPanelInfoMsg, panel => this.fights.showEnd(panel));
    this.followCities();
    this.followWar();
    followGods(this, () => this.getData());
  }

  override getData(): CampArenaModel {
    // Created on first use, so handlers and lookups share one model whichever of them comes first.
    return (this.held ??= new CampArenaModel());
  }

  // camps and cities

  getMyCampInfo(): CampInfo | undefined {
    return this.getData().campInfos.find(({ serverId }) => serverId === GameConfig.Server?.serverID);
  }

  /** 0 while it is unknown. */
  getMyCampId(): number {
    return this.getMyCampInfo()?.camp ?? 0;
  }

  getCampInfo(camp: number): CampInfo | undefined {
    // Camps count from 1 and the list from 0. Camp 0, the unknown one, reads index -1 and gives
    // undefined.
    return this.getData().campInfos[camp - 1];
  }

  getCampNode(cityId: number): CampCity | undefined {
    return this.getData().nodeDict.get(cityId);
  }

  get front(): Front {
    // Camp and period are fixed when the front is taken, while the two functions look at the live
    // data at each call. Take a new front for each check rather than keeping one.
    return {
      myCamp: this.getMyCampId(),
      period: this.getData().period,
      hasGuard: id => this.hasGuard(id),
      isStationing: id => !!this.stationed.get(id),
    };
  }

  getScheduleInfo(period: number) {
    return this.getData().scheduleList.find(({ id }) => id === period);
  }

  isInMatchStartCD(): boolean {
    const { crossServerTime, matchStartTime } = this.getData();
    return crossServerTime < matchStartTime;
  }

  getTaskRp(): boolean {
    return (this.getData().redPoint[CampRedPoint.tasks] ?? 0) > 0;
  }

  getRp(): boolean {
    return this.getTaskRp() || this.getData().boxState === 1;
  }

  // guards

  getGuard(cityId: number): wire.CrossSvsGuardCityInfo | undefined {
    return this.getData().guardInfos.find(guard => guard.cityId === cityId);
  }

  getGuardOfCamp(camp: number): wire.CrossSvsGuardCityInfo | undefined {
    // The patrol table gives a city for each pair of stage and camp. A guard belongs to the camp
    // whose city for its stage is the one where it stands.
    return this.getData().guardInfos.find(
      one => tables.getPatrolCampCityId(one.stageId, camp) === one.cityId,
    );
  }

  hasGuard(cityId: number): boolean {
    return !!this.getGuard(cityId);
  }

  isOnGuard(): boolean {
    return this.getData().guardInfos.length > 0;
  }

  isOnGuardFirst(): boolean {
    return this.getData().enterCnt <= 1;
  }

  /** With markup: when the guard moves on. */
  getGuardMoveNextCd(cityId: number): string {
    const patrol = q_camparena_patrol.find(this.getGuard(cityId)?.stageId);
    if (!patrol) return '';
    const [hour, minute, second] = GetNumArray(patrol.q_endTime);
    const now = GameUtils.SrvZoneTimeMs;
    // The end is a time on the same day as `now`. An `q_endTime` of 21, 30 and 0 read at 21:10:00
    // leaves 20 minutes; once it has passed, the difference is negative and is shown as zero.
    const end = dayBegin(now) + hour * HOUR + minute * MINUTE + second * SECOND;
    return ResPath.clockURL + millisecondToTimeStr(Math.max(end - now, 0));
  }

  // the player's gods

  getAtkTeamHpInfo(godId: bigint): Health {
    // A god that isn't in the list gets the shared `UNHURT`, so callers must not change what they
    // receive.
    return this.getData().atkTeamInfo.find(({ id }) => id === godId) ?? UNHURT;
  }

  getDefTeamHpInfo(godId: bigint): Health {
    return this.getData().defTeamInfo.find(({ id }) => id === godId) ?? UNHURT;
  }

  isGodInDefTeam(godId: bigint): boolean {
    // Looks through the player's troops in all cities, not just in one.
    return this.getData().allEncampTeams.some(({ gods }) => gods.some(god => god.godId === godId));
  }

  getGodEnergyCount(godId: bigint): number {
    return this.getData().godsEnergy.get(godId) ?? 0;
  }

  getLeftPhysicalCnt(): number {
    // 0 also stands for a count that isn't known, as right after a purchase. Read
    // `leftPhysicalCnt` itself to tell the two apart.
    return this.getData().leftPhysicalCnt ?? 0;
  }

  // requests

  readonly reqCampArenaInfo = this.asker(wire.ReqCrossSvsInfoMsg);
  readonly reqCrossSvsEnter = this.asker(wire.ReqCrossSvsEnterMsg);
  readonly reqCrossSvsLeave = this.asker(wire.ReqCrossSvsLeaveMsg);
  readonly reqAllMyEncampTeams = this.asker(wire.ReqCrossSvsMyDefendTroopMsg);
  readonly reqWantReviveGods = this.asker(wire.ReqCrossSvsReviveGodListMsg);
  readonly reqActivityTask = this.asker(wire.ReqCrossSvsActiveTaskMsg);
  readonly reqGetAttackCnt = this.asker(wire.ReqCrossSvsGetAttackCntMsg);
  readonly reqGetGodPhysicalCnt = this.asker(wire.ReqCrossSvsGetGodPhysicalCntMsg);
  readonly reqCrossSvsGetGodPhysical = this.asker(wire.ReqCrossSvsGetGodPhysicalMsg);
  readonly reqAttackAttributes = this.asker(wire.ReqCrossSvsGetAttackAttributesMsg);
  readonly reqDefendAttributes = this.asker(wire.ReqCrossSvsGetDefendAttributesMsg);
  readonly reqBuffEvent = this.asker(wire.ReqCrossSvsFightBackBuffMsg);
  readonly reqGetGuardCityInfos = this.asker(wire.ReqCrossSvsGetGuardCityInfosMsg);
  readonly reqLog = this.asker(wire.ReqCrossSvsLogMsg);

  reqDefendReward(callback: (reward: wire.ResCrossSvsGetDefendRewardMsg) => void): void {
    this.ask(new wire.ReqCrossSvsGetDefendRewardMsg(), wire.ResCrossSvsGetDefendRewardMsg, callback);
  }

  reqCampNodeInfo(cityId: number): void {
    this.send(new wire.ReqCrossSvsCityInfoMsg({ cityId }));
  }

  reqEncampTeam(cityId: number): void {
    this.send(new wire.ReqCrossSvsEncampMsg({ cityId }));
    // Through `front.isStationing` the city counts as manned before the server confirms the troop,
    // so a neighbouring city can be opened for attack at once.
    this.stationed.note([cityId, true]);
  }

  reqDecampTeam(cityId: number, troopId: bigint): void {
    this.send(new wire.ReqCrossSvsDownCampMsg({ cityId, troopId }));
  }

  reqReliveAtkGod(godIds: bigint[], team: number = Team.attack): void {
    this.revive('revive', godIds, team);
  }

  reqRecoverAtkGod(godIds: bigint[], team: number = Team.attack): void {
    this.revive('heal', godIds, team);
  }

  reqKillRank(rankType: number): void {
    this.send(new wire.ReqCrossSvsKillRankMsg({ rankType }));
  }

  ReqCrossSvsTaskReward(taskId: number): void {
    this.send(new wire.ReqCrossSvsTaskRewardMsg({ taskId }));
  }

  reqBuyGodPhysical(count: number): void {
    this.send(new wire.ReqCrossSvsBuyGodPhysicalMsg({ count }));
    // Each costs more than the one before, so nobody knows the price until the server has told how many are left.
    this.getData().leftPhysicalCnt = undefined;
    // Sent before the answer, so that screens stop showing the old count and find it unknown. The
    // request for the new one follows.
    MsgDispatcher.Instance.sendEvent(Events.MSG_UPDATE_BUY_PHYSICAL, this);
    this.reqGetGodPhysicalCnt();
  }

  /**
   * This is a method rather than a field, so the field initialisers above can already call it. The
   * request is built anew at each call, and `send` isn't touched before then.
   */
  private asker(Request: new () => object): () => void {
    return () => this.send(new Request());
  }

  private revive(operation: Operation, godIds: bigint[], team: number): void {
    // An empty choice sends nothing and asks for no refresh either.
    if (!godIds.length) return;
    this.send(reviveRequest(operation, godIds, team));
    if (team !== Team.defence) return;
    // The answer tells nothing of the troops in which they stand.
    this.reqAllMyEncampTeams();
    this.reqDefendAttributes();
  }

  // what the server tells

  private onResCampArenaInfo(info: wire.ResCrossSvsInfoMsg): void {
    const data = this.getData();
    // Throws away the seconds gathered before this message. Its times are fresh, and the call of
    // `onUpdateTimer` at the end would otherwise take the old seconds off them.
    this.passed.take();
    // This has to come before the period is overwritten below. The same period told again leaves
    // the retries as they are.
    if (info.stage !== data.period) this.retries.reset();
    data.clock.set(info.curTime);
    Object.assign(data, { status: info.code, zoneId: info.zoneId, period: info.stage });
    data.setMatch(info.startTime);
    data.updateTimes();
    this.takeRanks(info.serverRank);
    // The cities are taken without an event of their own; the one below stands for all of them.
    for (const city of info.cityList) this.takeCity(city);
    MsgDispatcher.Instance.sendEvent(Events.MSG_UPDATE_INFO, this);
    // Each info message decides this anew. The tick itself doesn't stop the loop.
    if (data.status === 0 && data.crossServerTime < data.matchEndTime)
      clock.loop(1000, this, this.onUpdateTimer);
    else clock.clear(this, this.onUpdateTimer);
    // Brings the times and the screens up to date now rather than after the first second.
    this.onUpdateTimer();
  }

  private takeRanks(ranks: readonly wire.CrossSvsServerRank[]): void {
    for (const rank of ranks) this.getCampInfo(rank.camp)?.update(rank);
  }

  private onUpdateTimer(): void {
    const data = this.getData();
    const cities = [...data.nodeDict.values()];
    // Taken once per tick and used for all countdowns, so they stay in step: if 5 seconds have
    // passed, each is lowered by 5.
    const passed = this.passed.take();
    for (const city of cities) city.updateDefTeamCDTime(passed);
    for (const troop of data.allEncampTeams) countDownTroop(troop, passed);
    data.updateTimes();
    // Cities without protection are skipped, so its end is announced once: with 2 seconds left and
    // 3 passed it becomes 0 and the event goes out, and the next tick passes the city over.
    for (const city of cities.filter(({ protectCDTime }) => protectCDTime > 0)) {
      city.protectCDTime = Math.max(city.protectCDTime - passed, 0);
      if (!city.protectCDTime)
        MsgDispatcher.Instance.sendEvent(Events.MSG_UPDATE_NODE_PROTECT_TIME, this, city);
    }
    for (const city of cities) city.updateRewardCDTime(passed);
    for (const god of [...data.reviveAtkGods, ...data.reviveDefGods]) god.updateReviveCD(passed);
    MsgDispatcher.Instance.sendEvent(Events.MSG_UPDATE_TIMER, this);
    // The retries judge by the time left in the period when to send this event. They are reset
    // when another period is told, by the full info or by a stage change.
    if (this.retries.tick(data.periodCDTime)) MsgDispatcher.Instance.sendEvent(Events.MSG_NEXT_PERIOD, this);
  }

  private takeCity(info: wire.CrossSvsCitySimple): void {
    const city = this.getCampNode(info.id);
    city?.take(info);
    // Details are asked for again only if they had been fetched and `knowsHolders` no longer
    // holds. An `updateTime` of 0 means that there are none, which also keeps the request from
    // being repeated while its answer is awaited.
    if (!city?.updateTime || city.knowsHolders) return;
    // The player may be looking at somebody who has gone.
    city.updateTime = 0;
    this.reqCampNodeInfo(city.id);
  }

  /** Cities that the map lacks are passed over. */
  private changeCity(id: number, change: (city: CampCity) => void, event = Events.MSG_UPDATE_NODE): void {
    const city = this.getCampNode(id);
    if (!city) return;
    // Copied first, because `change` alters the city in place and the comparison below needs the
    // old values.
    const { camp, encampCount } = city;
    change(city);
    MsgDispatcher.Instance.sendEvent(event, this, city);
    const hasNewGuards = camp !== city.camp || encampCount !== city.encampCount;
    // The player's own troop may have been beaten there.
    if (hasNewGuards && this.getData().allEncampTeams.some(({ cityId }) => cityId === id))
      this.reqAllMyEncampTeams();
  }

  private followCities(): void {
    // Replaces the troops and their count together, so that the two can't disagree.
    const station = (city: CampCity, troops: readonly wire.CrossSvsGodTroop[]) => {
      city.encampTeams = troops;
      city.encampCount = troops.length;
    };
    this.on(
      wire.ResCrossSvsCityInfoMsg,
      ({ cityInfo: { citySimple, troops }, guardTroops, troopId, effect }) =>
        this.changeCity(citySimple.id, city => {
          city.take(citySimple);
          Object.assign(city, { encampTeams: troops, guardTroops, challegeId: troopId, effect });
          // A time other than 0 marks the details as fetched, which `takeCity` relies on.
          city.updateTime = this.getData().crossServerTime;
        }),
    );
    this.on(wire.ResCrossSvsCitySimpleChangeMsg, ({ cityInfo }) =>
      this.changeCity(cityInfo.id, () => this.takeCity(cityInfo)),
    );
    this.on(wire.ResCrossSvsCityUpdateInfoMsg, ({ cityChanges }) => {
      for (const { cityId, camp, protectCd: protectCDTime, encampCount } of cityChanges) {
        const held = this.getCampNode(cityId);
        // This must be worked out before `changeCity` writes the new values. A city that the map
        // lacks counts as changed too, but the check of `held` below keeps it from being asked
        // for.
        const hasNewGuards = camp !== held?.camp || encampCount !== held.encampCount;
        // Who held the city may have gone, and who holds it now is another question.
        const unknown = hasNewGuards && { masterInfo: undefined, encampTeams: [], updateTime: 0 };
        // Spreading `false` adds nothing, so with unchanged guards the known holders and the
        // details stay.
        this.changeCity(cityId, city =>
          Object.assign(city, { camp, protectCDTime, encampCount, ...unknown }),
        );
        if (held && hasNewGuards) this.reqCampNodeInfo(cityId);
      }
    });
    this.on(
      wire.ResCrossSvsCityTroopNumChangeMsg,
      ({ cityId, troops, masterInfo, masterTroopId, countDownTime }) =>
        this.changeCity(cityId, city => {
          station(Object.assign(city, { masterInfo, masterTroopId, rewardCDTime: countDownTime }), troops);
          // This goes out before the general event, which `changeCity` sends once this function
          // has returned.
          MsgDispatcher.Instance.sendEvent(Events.MSG_UPDATE_TROOP_CHANGE, this, city);
        }),
    );
    this.on(wire.ResCrossSvsRateMsg, ({ cityId, rate: passRatio }) =>
      this.changeCity(
        cityId,
        city => Object.assign(city, { passRatio, isSetPassRatio: true }),
        Events.MSG_SET_PASS_RATIO,
      ),
    );
    this.on(wire.ResCrossSvsEncampMsg, ({ code, cityId, troop }) => {
      if (code !== 0) return;
      // A troop with the same id is replaced, not added: if 7 and 8 stand there and 8 is told
      // again, the count stays 2.
      const join = (city: CampCity) =>
        station(city, [...city.encampTeams.filter(one => one.id !== troop.id), troop]);
      this.changeCity(cityId, join, Events.MSG_ENCAMP_TEAM);
      // The check in `changeCity` isn't enough here, as it asks only if the player is already
      // known to have a troop in this city, and this may be the first.
      this.reqAllMyEncampTeams();
    });
    this.on(wire.ResCrossSvsDownCampMsg, ({ code, cityId, troops }) => {
      if (code !== 0) return;
      this.changeCity(cityId, city => station(city, troops), Events.MSG_DECAMP_TEAM);
      this.reqAllMyEncampTeams();
    });
  }

  private followWar(): void {
    // The model is changed before the event goes out, so listeners can read the new values from
    // it. The event carries the message itself.
    const follow = <M extends object>(
      type: new () => M,
      event: string,
      take: (message: M, data: CampArenaModel) => void,
    ) =>
      this.on(type, message => {
        take(message, this.getData());
        MsgDispatcher.Instance.sendEvent(event, message);
      });
    follow(wire.ResCrossSvsServerRankChangeMsg, Events.MSG_CAMP_BASEINFO, ({ serverRank }) =>
      this.takeRanks(serverRank),
    );
    // Nothing is kept in the model; the ranking reaches the listeners only within the message.
    follow(wire.ResCrossSvsKillRankMsg, Events.MSG_KILL_RANK_CHANGE, () => {});
    follow(wire.ResCrossSvsStageChangeMsg, Events.MSG_UPDATE_PERIOD, ({ stage }, data) => {
      data.period = stage;
      data.updateTimes();
      this.retries.reset();
    });
    follow(wire.ResCrossSvsActiveTaskMsg, Events.MSG_UPDATE_TASK_LIST, ({ taskList }, data) => {
      // The held tasks lead, not the told ones. A task that the message leaves out falls back to
      // progress 0 and state 0, and a told one that isn't held is ignored.
      for (const task of data.activityTasks) {
        const told = taskList.find(({ taskId }) => taskId === task.id);
        Object.assign(task, { progress: told?.progress ?? 0, rewardState: told?.state ?? 0 });
      }
    });
    follow(wire.ResCrossSvsTaskRewardMsg, Events.MSG_UPDATE_TASK_LIST, ({ taskId }, data) => {
      for (const task of data.activityTasks) if (task.id === taskId) task.rewardState = 1;
    });
    follow(wire.ResCrossSvsLogMsg, Events.MSG_UPDATE_ALL_LOG, ({ eventLogList }, data) => {
      data.logList = eventLogList;
    });
    this.on(wire.ResCrossSvsPushEventMsg, push => {
      const [data, line] = [this.getData(), pushedLog(push)];
      // The new line goes to the front. With 200 lines held, the list grows to 201 and loses its
      // last one.
      data.logList = [line, ...data.logList].slice(0, LONGEST_LOG);
      MsgDispatcher.Instance.sendEvent(Events.MSG_UPDATE_PUSH_LOG, line);
    });
    // Both messages carry a `boxState` and are treated alike, whether the player asked or the
    // server told of its own accord.
    for (const type of [wire.ResCrossSvsGetDefendRewardMsg, wire.ResCrossSvsGetDefendRewardNotifyMsg])
      follow<{ boxState: number }>(type, Events.MSG_UPDATE_GET_DEF_REWARD, ({ boxState }, data) => {
        data.boxState = boxState;
      });
    follow(wire.ResCrossSvsRedPointMsg, Events.MSG_UPDATE_RED_POINT, ({ redPoints }, data) => {
      // Only the types in the message change; the others keep their last number.
      for (const { type, num } of redPoints) data.redPoint[type] = num;
    });
    follow(wire.ResCrossSvsGetAttackCntMsg, Events.MSG_UPDATE_FIGHT_COUNT, ({ attackCnt }, data) => {
      data.fightCount = attackCnt;
    });
    follow(wire.ResCrossSvsFightBackBuffMsg, Events.MSG_UPDATE_BUFF_EVENT, ({ buff }, data) => {
      data.counterattackBuff = buff;
    });
    follow(
      wire.ResCrossSvsGetGuardCityInfosMsg,
      Events.MSG_UPDATE_GUARD_INFO,
      ({ enterCnt, guardInfos }, data) => Object.assign(data, { enterCnt, guardInfos }),
    );
    // This message brings no `enterCnt`, so the held one stays, unlike with the full answer above.
    follow(wire.ResCrossSvsUpdateGuardCityInfosMsg, Events.MSG_UPDATE_GUARD_INFO, ({ guardInfos }, data) => {
      data.guardInfos = guardInfos;
    });
  }
}
