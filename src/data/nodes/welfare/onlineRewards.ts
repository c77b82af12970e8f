/*
 * Tracks three kinds of online reward, each fed by server replies and carried on locally by a loop
 * of one second. The series computes the time online from the login time and asks the server when
 * its target is reached or changes. The counter adds passed seconds until a unit is full, then
 * stops and asks for a new state. The daily loop derives its time from the moment of the last
 * reply and stops once all is unlocked. Screens learn of changes through events, and
 * forgetOnlineTimes ends all three loops at a login.
 */
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { PassedSeconds } from '../../../framework/utils/passedSeconds';
import { secondToTimeStr } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import * as wire from '../../../protocol/benefits';
import {
  type DailyOnlineReward,
  GiftPackProtoManager,
  q_onlinereward,
} from '../../config/giftPackProtoManager';
import { DataNode } from '../dataNode';

/** In place of a reward's id: all that are unlocked. */
export const ALL_REWARDS = -1;
/** Whoever completes the series is asked for a rating in the store. */
export const Rating = { idle: 0, armed: 1, due: 2 } as const;

const SUCCESS = 1;
const LAST_OF_SERIES = 8;

const tables = GiftPackProtoManager.Instance;
const tellOfSeries = () => MsgDispatcher.Instance.sendEvent(Message.FRESH_ONLINE_GIFT_STATE);
/**
 * At 0 or below a fixed text takes the place of the time.
 */
const countdown = (seconds: number) => (seconds > 0 ? secondToTimeStr(seconds) : lang('132'));

/** The gift pack node's three kinds of reward for time online: the series, the counter and the daily loop. */
export abstract class OnlineRewards extends DataNode {
  static readonly ONLINE_TENINFO_CHANGE = 'ONLINE_TENINFO_CHANGE';
  static readonly ONLINE_DAILYINFO_CHANGE = 'ONLINE_DAILYINFO_CHANGE';

  gotQids: number[] = [];
  /** Until then none would seem to be claimed. A lost connection changes nothing of that. */
  private isSeriesTold = false;
  /**
   * Nothing here arms it. Only an armed one becomes due, when a successful claim finds the last
   * reward of the series taken.
   */
  getEightRewrad: (typeof Rating)[keyof typeof Rating] = Rating.idle;
  /** Server time of the login, and the milliseconds online before it. */
  private _loginTime?: bigint;
  private timeLength?: bigint;
  private _onlineTime = 0;
  /**
   * Undefined until the online time is first set, which keeps that first value from looking like a
   * change.
   */
  private _leftTime?: number;
  private tenOnlineInfo?: wire.ResOnlineTenInfoMsg;
  private readonly sinceTen = new PassedSeconds();
  private loopOnlineInfo?: wire.ResOnlineLoopInfoMsg;
  private loopToldAt = 0;

  init(): void {
    this.onQuietly(wire.ResOnlineRewardInfoMsg, ({ gotQids, loginTime, timeLength }) => {
      // Both times are stored before takeClaimed, which ticks at once and computes the online time
      // from them.
      this._loginTime = loginTime;
      this.timeLength = timeLength;
      this.takeClaimed(gotQids);
      clock.loop(SECOND, this, this.tickTime);
    });
    this.onQuietly(wire.ResOnlineTenInfoMsg, info => this.onResOnlineTenInfo(info));
    this.onQuietly(wire.ResOnlineLoopInfoMsg, info => this.onResOnlineLoopInfo(info));
    this.onQuietly(wire.ResOnlineNextLoopRewardMsg, reply => this.onResOnlineNextLoopReward(reply));
    this.onQuietly(wire.ResOnlineLoopRewardAllMsg, reply => this.onResOnlineLoopRewardAll(reply));
    this.onQuietly(wire.ResOnlineLoopRewardAgainMsg, reply => this.onResOnlineLoopRewardAgain(reply));
  }

  protected forgetOnlineTimes(): void {
    // The claimed ids and the time left stay. Without a login time a tick does nothing, so they
    // don't change until the server answers.
    this._loginTime = this.timeLength = this.tenOnlineInfo = this.loopOnlineInfo = undefined;
    this.loopToldAt = 0;
    for (const loop of [this.tickTime, this.loopAddTime, this.tickDaily]) clock.clear(this, loop);
  }

  buyOnlineGift(rechargeId: number): void {
    SDKOperate.pay(rechargeId);
  }

  // the series

  /** Seconds. */
  get onlineTime(): number {
    return this._onlineTime;
  }
  set onlineTime(seconds: number) {
    const before = this._leftTime;
    // When all is claimed the id is 0, no row is found, and the time left is 0.
    const left = Math.max((q_onlinereward.find(this.onlineGiftID)?.q_time ?? 0) - seconds, 0);
    this._leftTime = left;
    this._onlineTime = seconds;
    // Goes on only when the time left reaches 0 or leaves it: 1 to 0 asks, 0 to 0 and 598 to 597
    // don't. This also ends the exchange with the server, since the reply sets the time again and
    // finds no such change.
    if (before === undefined || left === before || (left > 0 && before > 0)) return;
    this._ReqOnlineRewardInfo();
    clock.once(SECOND, MsgDispatcher.Instance, tellOfSeries);
  }

  /** The first reward that isn't claimed, 0 when none is left. */
  get onlineGiftID(): number {
    // First in table order, so a later reward claimed out of turn doesn't move the target past an
    // earlier one.
    return tables.q_onlinerewards.find(row => !this.hasGeted(row.q_id))?.q_id ?? 0;
  }
  /** Whether a reward of the series is left. */
  get hasSeries(): boolean {
    return this.isSeriesTold && this.onlineGiftID > 0;
  }
  /** Seconds until it unlocks, without end until the server has told. */
  get leftTime(): number {
    return this._leftTime ?? Infinity;
  }
  get timeString(): string {
    return this._leftTime === undefined ? '' : countdown(this._leftTime);
  }

  isUnLocked(qid: number): boolean {
    const row = q_onlinereward.find(qid);
    return !!row && row.q_time <= this._onlineTime;
  }

  hasGeted(qid: number): boolean {
    return this.gotQids.includes(qid);
  }

  getEightRewardState(): 0 | 1 {
    // The eighth row, or the last one if the table is shorter. An empty table gives state 0.
    const last = tables.q_onlinerewards.slice(0, LAST_OF_SERIES).at(-1);
    return last && this.hasGeted(last.q_id) ? 1 : 0;
  }

  _ReqOnlineRewardInfo(): void {
    this.send(new wire.ReqOnlineRewardInfoMsg());
  }

  ReqGetOnlineReward(qid: number, caller: object, callback: () => void): void {
    this.ask(new wire.ReqGetOnlineRewardMsg({ qid }), wire.ResGetOnlineRewardMsg, ({ status, gotQids }) => {
      if (status !== SUCCESS) return;
      // Merged with the ids already held, so a reply that lists only the new claim loses none, and
      // repeated ids count once.
      this.takeClaimed([...new Set([...this.gotQids, ...gotQids])]);
      // Runs after the ids are taken, so the caller reads the new state, but before the rating can
      // become due.
      callback.call(caller);
      if (this.getEightRewrad === Rating.armed && this.getEightRewardState())
        this.getEightRewrad = Rating.due;
    });
  }

  private takeClaimed(qids: number[]): void {
    // Both are read before the ids change, to be compared with the new state below.
    const { onlineGiftID: shown, hasSeries } = this;
    // Read before the tick, which sets the time left and would hide that this is the first reply.
    const isFirstWord = this._leftTime === undefined;
    this.gotQids = qids;
    this.isSeriesTold = true;
    this.tickTime();
    if (isFirstWord || shown !== this.onlineGiftID) clock.once(SECOND, MsgDispatcher.Instance, tellOfSeries);
    // The series' function is open only while a reward is left.
    if (hasSeries !== this.hasSeries) services.data.FuncOpenNode.updateNotify.dispatch();
  }

  protected tickTime(): void {
    if (this._loginTime === undefined) return;
    // Not below 0, in case the server time held here is behind the login time.
    const sinceLogin = Math.max(GameUtils.ServerTime - Number(this._loginTime), 0);
    // 30,000 ms from before and 45,500 ms since the login make 75 seconds.
    this.onlineTime = Math.floor((Number(this.timeLength) + sinceLogin) / SECOND);
  }

  // the counter

  get TenOnlineInfo(): Readonly<wire.ResOnlineTenInfoMsg> | undefined {
    return this.tenOnlineInfo;
  }
  /** Seconds until the next unit, 0 when the counter is full. */
  get tenLineTime(): number {
    const { countNum = 0, countSec = 0 } = this.tenOnlineInfo ?? {};
    // With a unit of 600 and 599 counted, 1 second is left. Before the first reply this is the
    // whole unit, which is why the text getter checks for the reply itself.
    return countNum < tables.tengift_max_count ? tables.tengift_time - countSec : 0;
  }
  get tenTimeString(): string {
    return this.tenOnlineInfo ? countdown(this.tenLineTime) : '';
  }

  ReqOnlineTenInfo(): void {
    this.send(new wire.ReqOnlineTenInfoMsg());
  }

  ReqOnlineTenReward(type: number): void {
    this.send(new wire.ReqOnlineTenRewardMsg({ type }));
    // The new count comes with the reply to this second request.
    this.ReqOnlineTenInfo();
  }

  private onResOnlineTenInfo(info: wire.ResOnlineTenInfoMsg): void {
    this.tenOnlineInfo = info;
    // The result is dropped on purpose: it restarts the measuring, so the first tick doesn't add
    // seconds from before this reply.
    this.sinceTen.take();
    clock.loop(SECOND, this, this.loopAddTime);
    MsgDispatcher.Instance.sendEvent(OnlineRewards.ONLINE_TENINFO_CHANGE);
  }

  private loopAddTime(): void {
    const info = this.tenOnlineInfo;
    if (!info || info.countNum >= tables.tengift_max_count) {
      clock.clear(this, this.loopAddTime);
      return;
    }
    // Adds the seconds that really passed, so a late tick catches up. The cap keeps 599 + 3 at
    // 600.
    info.countSec = Math.min(info.countSec + this.sinceTen.take(), tables.tengift_time);
    MsgDispatcher.Instance.sendEvent(OnlineRewards.ONLINE_TENINFO_CHANGE);
    if (info.countSec < tables.tengift_time) return;
    // The loop ends before asking, or each further tick would ask again. The reply starts it anew.
    clock.clear(this, this.loopAddTime);
    this.ReqOnlineTenInfo();
  }

  // the daily loop

  get week(): number {
    return this.loopOnlineInfo?.week ?? 0;
  }
  get day(): number {
    return this.loopOnlineInfo?.day ?? 0;
  }
  /** 0 without a card. */
  get cardType(): number {
    return this.loopOnlineInfo?.cardType ?? 0;
  }
  /** Seconds until the next reward unlocks, 0 when all are unlocked. */
  get nextTime(): number {
    // Takes the first row whose time is still ahead, so the rows must be in ascending order of
    // time.
    const next = this.loopRewards.find(({ time }) => time > this.loopTime);
    return next ? next.time - this.loopTime : 0;
  }
  get isAllGeted(): boolean {
    // The check of the length is needed because every is true for an empty list, and before the
    // first reply all would seem to be taken.
    return this.loopRewards.length > 0 && this.loopRewards.every(({ modeId }) => this.isGeted(modeId));
  }
  get canGetReward(): boolean {
    return this.loopRewards.some(({ modeId }) => this.hasUnLocked(modeId) && !this.isGeted(modeId));
  }
  /** The first that isn't taken, or else the last. */
  get reward(): DailyOnlineReward | undefined {
    return this.loopRewards.find(({ modeId }) => !this.isGeted(modeId)) ?? this.loopRewards.at(-1);
  }
  get dailyTimeString(): string {
    if (!this.loopOnlineInfo) return '';
    // A reward that waits to be claimed counts as 0 seconds, which gives the fixed text instead of
    // the time to the next one.
    return this.isAllGeted ? lang('136') : countdown(this.canGetReward ? 0 : this.nextTime);
  }

  hasUnLocked(modeId: number): boolean {
    return this.loopRewards.some(one => one.modeId === modeId && one.time <= this.loopTime);
  }

  isGeted(modeId: number): boolean {
    return !!this.loopOnlineInfo?.rewardIds.includes(modeId);
  }

  ReqOnlineLoopInfo(): void {
    this.send(new wire.ReqOnlineLoopInfoMsg());
  }

  ReqOnlineLoopReward(modeId: number): void {
    this.send(new wire.ReqOnlineNextLoopRewardMsg({ rewardId: modeId }));
    this.ReqOnlineLoopInfo();
  }

  ReqOnlineLoopRewardAll(): void {
    this.send(new wire.ReqOnlineLoopRewardAllMsg());
    this.ReqOnlineLoopInfo();
  }

  private get loopRewards(): DailyOnlineReward[] {
    // Empty before the first reply, so the getters built on it give 0, false or undefined.
    return this.loopOnlineInfo ? tables.get_daily_online_reward(this.week) : [];
  }
  private get loopTime(): number {
    const sinceTold = Math.max(GameUtils.ServerTime - this.loopToldAt, 0);
    // The time of the reply plus the whole seconds since: 100 told 2,500 ms ago is 102. Nothing is
    // added up at each tick, so missed ticks do no harm.
    return (this.loopOnlineInfo?.time ?? 0) + Math.floor(sinceTold / SECOND);
  }

  private onResOnlineLoopInfo(info: wire.ResOnlineLoopInfoMsg): void {
    this.loopOnlineInfo = info;
    this.loopToldAt = GameUtils.ServerTime;
    clock.loop(SECOND, this, this.tickDaily);
    // After the loop is started, because this tick may end it when nothing is left to unlock.
    this.tickDaily();
  }

  private tickDaily(): void {
    // The event below is still sent on this last tick, so screens see the final unlocking.
    if (!this.nextTime) clock.clear(this, this.tickDaily);
    MsgDispatcher.Instance.sendEvent(OnlineRewards.ONLINE_DAILYINFO_CHANGE);
  }

  // Each of the three replies lists all that is taken now.

  private onResOnlineNextLoopReward({ rewardIds }: wire.ResOnlineNextLoopRewardMsg): void {
    this.takeLoopRewards(rewardIds);
  }

  private onResOnlineLoopRewardAll({ rewardIds }: wire.ResOnlineLoopRewardAllMsg): void {
    this.takeLoopRewards(rewardIds);
  }

  private onResOnlineLoopRewardAgain({ rewardIds }: wire.ResOnlineLoopRewardAgainMsg): void {
    this.takeLoopRewards(rewardIds);
  }

  private takeLoopRewards(rewardIds: number[]): void {
    // Replaced and not merged as in the series. Without a state from the server the ids are
    // dropped, but the event is sent all the same.
    if (this.loopOnlineInfo) this.loopOnlineInfo.rewardIds = rewardIds;
    MsgDispatcher.Instance.sendEvent(OnlineRewards.ONLINE_DAILYINFO_CHANGE);
  }
}
