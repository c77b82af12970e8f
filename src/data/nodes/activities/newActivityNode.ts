import { I18nMgr } from '../../../core/i18nMgr';
import { askServer, orders } from '../../../core/orders';
import { ifLost } from '../../../core/orders/ifLost';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { H5Console } from '../../../framework/h5Console';
import { Message } from '../../../framework/message';
import { type MessageClass, MsgDispatcher } from '../../../framework/msgDispatcher';
import { ofPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { toNumber } from '../../../framework/utils/text';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/activities';
import { ResSystemDotMsg } from '../../../protocol/connection';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  type CrossRankUnitInfo,
  ReqCrossLikeRankMsg,
  ReqCrossRankingInfoMsg,
  ResCrossLikeRankMsg,
  ResCrossRankingInfoMsg,
} from '../../../protocol/rankings';
import { ResDirectRechargeMsg } from '../../../protocol/recharge';
import { Waiters } from '../waiters';
import { ActivityGuideData } from './activityGuideData';
import { ActivityType, WidgetType } from './activityKinds';
import { ActivityList } from './activityList';
import { ActivityPopUps } from './activityPopUps';
import { bodySort } from './activityRecords';
import { CrossRankInfo } from './crossRankInfo';
import { OpenPageHandler } from './openPageHandler';
import { RechargeTimeMgr } from './rechargeTimeMgr';
import { Title33InfoRes } from './title33InfoRes';
import { allWidgets, changeParam, findWidget } from './widgetParams';

/** So long a button waits for the shop. */
const PAYMENT_SECONDS = 10;
const RED_PACKET = { modelType: 2036, ctrlIndex: 2, param: 1 } as const;

/**
 * The activities that the server describes as widgets and missions. "NewActivity_Refresh" names the one that has
 * changed; its flag is false when only parameters of widgets did.
 */
export class NewActivityNode extends ActivityList {
  /** The fortune cat's format text, as it first came. */
  static fortuneCattTxt = '';

  readonly pageCnt = 10;
  /** Whether the last page of a ranking was not full. */
  rankEnd = false;
  readonly rechargeTime = new RechargeTimeMgr();
  readonly openPageHandler = new OpenPageHandler(this);
  readonly loginActivityGuide = new ActivityGuideData(this);
  readonly title33Res = new Title33InfoRes();
  readonly popUps = new ActivityPopUps(this);
  /** Those that have advertised themselves. After a lost connection they don't again. */
  readonly advertised = new Set<bigint>();
  /**
   * The last prize before a draw whose own prize is still to be shown, perhaps when the player comes back; nothing once
   * the server has told of the new one.
   */
  readonly openDraws = new Map<bigint, string | undefined>();

  /** The countdown widgets that run, by activity. */
  private readonly m_ticks = new Map<bigint, wire.WidgetInfo[]>();
  private readonly passed = new PassedSeconds();
  private readonly rankings = new Map<string, CrossRankInfo>();
  readonly forDetail = new Waiters<bigint, wire.ActivityDetailInfo>();
  private readonly forPage = new Waiters<string, ResCrossRankingInfoMsg>();
  /** The buttons that may turn out to cost money, in the order in which they were pressed. */
  private presses: wire.ReqMissionDoMsg[] = [];

  init(): void {
    this.on(
      wire.ResActivitiesInfoMsg,
      wire.ResActivitiesClosedMsg,
      wire.ResWidgetParamsChangeMsg,
      wire.ResActivityDetailInfoMsg,
      wire.ResMissionInfoChangeMsg,
      wire.ResMissionSortChangeMsg,
      wire.ResActivityBadgeNumChangeMsg,
      wire.NotifyOpenOActivityPanelMsg,
      ResDirectRechargeMsg,
      ResMyPlayerInfoMsg,
      message => this.messageHandler(message),
    );
    this.on(ResCrossLikeRankMsg, message => this.ranking(message.rankKey).takeLike(message));
    this.on(ResCrossRankingInfoMsg, message => this.onResCrossRankingInfo(message));
    this.title33Res.init();
    this.onQuietly(ResSystemDotMsg, message => SDKOperate.resSystemDot(message));
  }

  messageHandler(message: object): void {
    // What has passed by now isn't taken off a countdown that the message brings.
    this.Tick();
    if (message instanceof ResMyPlayerInfoMsg) this._clearData();
    else if (message instanceof wire.ResActivitiesInfoMsg) this.takeActivities(message.activities);
    else if (message instanceof wire.ResActivitiesClosedMsg) this.close(message.activityIds);
    else if (message instanceof wire.ResActivityDetailInfoMsg) this.takeDetail(message.detail);
    else if (message instanceof wire.ResWidgetParamsChangeMsg) this.changeParams(message);
    else if (message instanceof wire.ResMissionInfoChangeMsg) this.takeMissions(message);
    else if (message instanceof wire.ResMissionSortChangeMsg) this.sortMissions(message);
    else if (message instanceof wire.NotifyOpenOActivityPanelMsg) this.popUps.addPanel(message.activityId);
    else if (message instanceof ResDirectRechargeMsg) this.pay(message);
    else if (message instanceof wire.ResActivityBadgeNumChangeMsg) {
      this.m_redPoint.set(message.activityId, message.badgeNum);
      MsgDispatcher.Instance.sendEvent(Message.NewActivity_RedPoint);
    }
  }

  // requests

  ReqActivityInfo(activityId: bigint, callback?: ((detail: wire.ActivityDetailInfo) => void) | null): void {
    this.forDetail.add(activityId, callback);
    this.send(new wire.ReqActivityDetailInfoMsg({ activityId }));
  }

  /** Presses a button of an activity. With `check`, only of one whose detail is known. */
  ReqMissionDo<C extends MessageClass>(
    activityId: bigint,
    index = 0,
    ctrlIndex = 0,
    attachParam = 0,
    aParamStr: string | null = '',
    check = true,
    callback?: ((reply: InstanceType<C>) => void) | null,
    ...replies: C[]
  ): boolean {
    if (check && !this.m_info_dic.has(activityId)) return false;
    const request = new wire.ReqMissionDoMsg({
      activityId,
      index,
      ctrlIndex,
      attachParam,
      aParamStr: aParamStr ?? '',
    });
    // Other activities change meanwhile, too.
    const isMine = (reply: object) =>
      !(reply instanceof wire.ResWidgetParamsChangeMsg) || reply.activityId === activityId;
    const isHeldBack = isHandling(request);
    if (!isHeldBack) this.presses = [...this.presses.filter(isHandling), request];
    if (callback) askServer(this, request, replies, callback, isMine);
    else this.send(request);
    return !isHeldBack;
  }

  /** The press that has just gone out is a draw, after which the activity tells another prize than this last one. */
  beginDraw(activityId: bigint, last: string | undefined): void {
    this.openDraws.set(activityId, last);
    this.showsItself(activityId);
  }

  /** Whoever draws the activity shows by himself what the press brings that has just gone out, should its answer be lost. */
  showsItself(activityId: bigint): void {
    const press = this.presses.findLast(one => one.activityId === activityId);
    if (press) ifLost(press);
  }

  /** Tells once that the prize of the player's own draw has come, and whoever draws the activity shows it. */
  takeDraw(activityId: bigint, last: string | undefined): boolean {
    const { openDraws } = this;
    return openDraws.has(activityId) && openDraws.get(activityId) !== last && openDraws.delete(activityId);
  }

  sendOpenActivityPanelMsg(activityId: bigint | undefined): void {
    if (activityId) this.send(new wire.ReqOpenActivityPanelMsg({ activityId }));
  }

  sendCloseActivityPanelMsg(activityId: bigint | undefined): void {
    if (activityId) this.send(new wire.ReqCloseActivityPanelMsg({ activityId }));
  }

  // rankings

  /** Pages count from 0. The handler runs when this page has been stored. */
  ReqCrossRankingInfo(rankKey: string, page: number, handler?: (() => void) | null): void {
    this.forPage.add(`${rankKey} ${page}`, handler);
    this.send(new ReqCrossRankingInfoMsg({ rankKey, from: page * this.pageCnt + 1, cnt: this.pageCnt }));
  }

  reqCrossLikeRank(rankKey: string, unitId: string): void {
    this.send(new ReqCrossLikeRankMsg({ rankKey, unitId }));
  }

  getRankPage(rankKey: string): number {
    return this.ranking(rankKey).page;
  }

  clearPage(rankKey: string): void {
    this.ranking(rankKey).units.clear();
    this.ranking(rankKey).page = 0;
    this.rankEnd = false;
  }

  getRankInfos(rankKey: string): CrossRankUnitInfo[] {
    return [...this.ranking(rankKey).units.values()].sort((a, b) => a.rank - b.rank);
  }

  getMyRankInfo(rankKey: string): CrossRankUnitInfo | undefined {
    return this.ranking(rankKey).myUnit;
  }

  getRoleInfo(rankKey: string, unitId: string) {
    return this.ranking(rankKey).roles.get(unitId);
  }

  getGuildInfo(rankKey: string, unitId: string) {
    return this.ranking(rankKey).guilds.get(unitId);
  }

  private ranking(rankKey: string): CrossRankInfo {
    if (!this.rankings.has(rankKey)) this.rankings.set(rankKey, new CrossRankInfo());
    return this.rankings.get(rankKey)!;
  }

  private onResCrossRankingInfo(message: ResCrossRankingInfoMsg): void {
    const ranking = this.ranking(message.rankKey);
    this.rankEnd = message.units.length < this.pageCnt;
    ranking.takePage(message, this.pageCnt);
    this.forPage.answer(`${message.rankKey} ${ranking.page}`, message);
  }

  // what the server tells

  private _clearData(): void {
    const { m_activities_dic, m_info_dic, m_redPoint, m_ticks, rankings } = this;
    for (const store of [m_activities_dic, m_info_dic, m_redPoint, m_ticks, rankings]) store.clear();
    clock.clearAll(this);
    this.rankEnd = false;
    this.presses = [];
    this.regroup();
  }

  private takeActivities(activities: readonly wire.ActivityInfo[]): void {
    const fresh = activities.filter(({ activityId }) => !this.m_activities_dic.has(activityId));
    for (const info of activities) this.m_activities_dic.set(info.activityId, info);
    this.regroup();
    for (const { activityId, activityType } of fresh) {
      this.openPageHandler.openPage({ activityId });
      // The main page shows how long they last.
      if (activityType === ActivityType.pushedGift || activityType === ActivityType.achieveGift)
        this.ReqActivityInfo(activityId);
      if (activityType !== ActivityType.advert || this.advertised.has(activityId)) continue;
      this.ReqActivityInfo(activityId, ({ missions }) => {
        this.advertised.add(activityId);
        this.popUps.addAds(missions.map(mission => ({ activityId, mission })));
      });
    }
    MsgDispatcher.Instance.sendEvent(Message.NewActivity_AddActivity);
  }

  private close(activityIds: readonly bigint[]): void {
    for (const store of [
      this.m_activities_dic,
      this.m_info_dic,
      this.m_redPoint,
      this.m_ticks,
      this.forDetail,
      this.advertised,
    ]) {
      for (const id of activityIds) store.delete(id);
    }
    this.regroup();
    MsgDispatcher.Instance.sendEvent(Message.NewActivity_CloseActivity);
  }

  private takeDetail(detail: wire.ActivityDetailInfo): void {
    this.m_info_dic.set(detail.activityId, detail);
    this.changed(detail, true);
    this.forDetail.answer(detail.activityId, detail);
  }

  private changeParams({ activityId, widgetParamChange }: wire.ResWidgetParamsChangeMsg): void {
    const detail = this.m_info_dic.get(activityId);
    if (!detail) return;
    for (const { widgetId, paramChangeInfo } of widgetParamChange) {
      const { widget, mission } = findWidget(detail, widgetId);
      if (!widget?.params.length) H5Console.log('ResWidgetParamsChangeMsg, cannot find widgetId');
      if (!widget) continue;
      const isRedPacket =
        mission?.modelType === RED_PACKET.modelType && widget.ctrlIndex === RED_PACKET.ctrlIndex;
      for (const change of paramChangeInfo) {
        if (isRedPacket && change.index === RED_PACKET.param) {
          const rise = toNumber(change.param) - toNumber(widget.params[RED_PACKET.param] ?? 0);
          if (rise > 0) services.windows.openRedPacketResult(rise.toFixed(2));
        }
        changeParam(widget.params, change);
      }
    }
    this.changed(detail, false);
  }

  /** Missions come whole, in place of those of the same index. A new one may be a pushed pack. */
  private takeMissions({ activityId, missions }: wire.ResMissionInfoChangeMsg): void {
    const detail = this.m_info_dic.get(activityId);
    for (const mission of missions) {
      const place = detail?.missions.findIndex(({ index }) => index === mission.index) ?? -1;
      if (place < 0) {
        detail?.missions.push(mission);
        this.popUps._openActGiftPack(activityId, mission.index);
      } else detail?.missions.splice(place, 1, mission);
    }
    if (detail) this.changed(detail, true);
  }

  private sortMissions({ activityId, missions }: wire.ResMissionSortChangeMsg): void {
    const detail = this.m_info_dic.get(activityId);
    if (!detail) return;
    for (const { index, sortPriority, sortIndex } of missions) {
      const mission = detail.missions.find(one => one.index === index);
      if (mission) Object.assign(mission, { sortPriority, sortIndex });
    }
    this.changed(detail, true);
  }

  /** The button that was pressed costs money. It waits while the shop is at work. */
  private pay({ activityId, qid }: ResDirectRechargeMsg): void {
    const { presses } = this;
    const isAsked = (press: wire.ReqMissionDoMsg) => press.activityId === activityId;
    const press = presses.filter(isAsked).find(isHandling) ?? presses.findLast(isAsked);
    if (press) {
      this.presses = presses.filter(one => one !== press);
      this.rechargeTime.setTimeInfo(activityId, press.index, press.ctrlIndex, PAYMENT_SECONDS);
      MsgDispatcher.Instance.sendEvent(Message.NewActivity_Refresh, activityId, false);
    }
    SDKOperate.pay(qid);
  }

  private changed(detail: wire.ActivityDetailInfo, refresh: boolean): void {
    detail.missions.sort(bodySort);
    const widgets = allWidgets(detail);
    for (const { params } of widgets) this._parseLocWidget(params);
    this.m_ticks.set(
      detail.activityId,
      widgets.filter(({ type }) => type === WidgetType.countdown),
    );
    if (!clock.has(this, this.Tick)) clock.loop(1000, this, this.Tick);
    MsgDispatcher.Instance.sendEvent(Message.NewActivity_Refresh, detail.activityId, refresh);
  }

  /** The server writes markers where a text depends on the player's language, and tags around prices. */
  private _parseLocWidget(params: string[]): void {
    const i18n = I18nMgr.Instance;
    params.forEach((text, i) => {
      const words = i18n.hasLocString(text) ? i18n.parseLocString(text) : text;
      params[i] = i18n.getMoneyTxt(words);
    });
  }

  private Tick(): void {
    const seconds = this.passed.take();
    for (const [activityId, widgets] of this.m_ticks) {
      for (const { params } of widgets) params[1] = String(Math.max(toNumber(params[1]) - seconds, 0));
      const running = widgets.filter(({ params }) => toNumber(params[1]) > 0);
      if (running.length) this.m_ticks.set(activityId, running);
      else this.m_ticks.delete(activityId);
    }
    if (!this.m_ticks.size) clock.clear(this, this.Tick);
  }
}

/** Whether the server still has to answer it. */
const isHandling = (press: wire.ReqMissionDoMsg) => orders.isHandling(press);

ofPlayer(NewActivityNode);
