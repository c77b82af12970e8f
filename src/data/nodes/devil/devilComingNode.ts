/*
 * Adds to the devils what the player has and does around them: tickets, wishes, the event,
 * friends' calls for help and the fight. Server messages write into one `held` object, which is
 * swapped for a new one when the node is emptied. Waits are kept as moments of the server's clock
 * and turned into seconds when asked for, so nothing has to tick here. Changes to tickets, wishes
 * and devils end in `_setRedPointNum`, which puts rewards before the lamp.
 */
import { announce } from '../../../core/announcements';
import { OwnChoices } from '../../../core/orders/ownChoices';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { PageUIType } from '../../../framework/pageUIType';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { secondsUntil, secondToTimeStr } from '../../../framework/utils/times';
import * as wire from '../../../protocol/devilBefall';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import type { ResEndPanelBaseMsg } from '../../../protocol/zoneFight';
import type { Offer } from '../../../ui/framework/offers';
import { DIAMONDS } from '../../config/currencies';
import { DevilComingProtoManager } from '../../config/devil/devilComingProtoManager';
import { DEVIL_COIN, DevilParam } from '../../config/devil/devilTables';
import { q_vip } from '../../config/vipProtoManager';
import { RoleInfo } from '../society/roleInfo';
import { ticketOffer } from '../ticketOffer';
import { type Devil, DevilBosses, DevilState, inSeconds } from './devilBosses';
import { DevilRoad } from './devilRoad';

/** How the killer pool is asked for: as it is, or with more devils. */
export const PoolRefresh = { none: 0, free: 1, paid: 2 } as const;
export const DevilFunction = { devils: 200, building: 1147 } as const;

const Prompt = { noTicket: 104004, poolIsFull: 104024 } as const;
/**
 * Handed to the tables as the price to use if they have none.
 */
const USUAL_REFRESH_PRICE = 10;

const tables = DevilComingProtoManager.Instance;

/** What the node holds of a player beside his devils. */
class Held {
  /**
   * A field added here is emptied by `clearAllData` without further code. It is then also lost at
   * every login, unless the login handler in `init` carries it over.
   */
  m_ticketCnt = 0;
  m_ticketBuyTime = 0;
  nextTicketAt = 0;
  m_hopeCnt = 0;
  m_hopeBuyCnt = 0;
  m_bossPoolMId = 0;
  m_activityBaseData?: wire.ResDevilBefallActivityMsg;
  m_killerPoolDailyProgress?: wire.ResDevilDailyTargetInfoMsg;
  m_helpCallList: wire.BefallHelpCall[] = [];
  mayAskFriendsAt = 0;
  /**
   * The id and not the devil itself, which may be replaced or removed before its arrival is shown.
   */
  m_comingDevilId?: bigint;
  m_tmpSaveEndPanelBaseMsg: ResEndPanelBaseMsg | null = null;
}

/** The devils that come: tickets, wishes, calls for help, the event, and the fight. */
export class DevilComingNode extends DevilBosses {
  private held = new Held();
  private readonly road = new DevilRoad();
  /**
   * Remembers the devil chosen for the lamp until the server's answer is in.
   */
  private readonly chosen = new OwnChoices<'devil', number>();

  override init(): void {
    super.init();
    this.onQuietly(ResMyPlayerInfoMsg, () => {
      // All else comes anew with the login, in the middle of a fight, too.
      const { m_tmpSaveEndPanelBaseMsg, m_comingDevilId, m_helpCallList, mayAskFriendsAt } = this.held;
      // This replaces `held`, so the four values have to be read before it and put into the new
      // object after it.
      this.clearAllData();
      Object.assign(this.held, {
        m_tmpSaveEndPanelBaseMsg,
        m_comingDevilId,
        m_helpCallList,
        mayAskFriendsAt,
      });
    });
    this.on(wire.ResDevilBefallActivityMsg, message => (this.held.m_activityBaseData = message));
    this.on(wire.ResDevilBefallActClosedMsg, () => this._activityCloseCall());
    this.on(wire.ResDevilDailyTargetInfoMsg, message => (this.held.m_killerPoolDailyProgress = message));
    this.on(wire.ResTriggerBefallMsg, ({ befallId }) => this._triggerComingCall1(befallId));
    // The wait comes in seconds and is stored as a moment, from which `getTicketLeftTime` works
    // out what is left.
    this.on(wire.ResTicketInfoMsg, ({ ticketCnt, ticketCD, buyCnt }) =>
      this.take({ m_ticketCnt: ticketCnt, m_ticketBuyTime: buyCnt, nextTicketAt: inSeconds(ticketCD) }),
    );
    this.on(wire.ResWishRemainingCntMsg, ({ remainingCnt, dayBoughtCnt }) =>
      this.take({ m_hopeCnt: remainingCnt, m_hopeBuyCnt: dayBoughtCnt }),
    );
    this.on(wire.ResWishBefallBossMsg, ({ poolMid }) => (this.held.m_bossPoolMId = poolMid));
    this.on(wire.NotifyAwardReciverPanelMsg, award => services.windows.showDevilAwardWindow(award));
    // The new call goes to the end, so the one that has waited longest stays first.
    this.on(wire.NotifyFriendAskForHelpMsg, ({ helpCall }) => this.takeCalls([...this.calls, helpCall]));
    this.on(wire.ResAskForHelpListMsg, ({ helpCalls }) => this.takeCalls(helpCalls));
    this.on(wire.ResAskForHelpCDMsg, ({ askCD }) => (this.held.mayAskFriendsAt = inSeconds(askCD)));
  }

  override clearAllData(): void {
    super.clearAllData();
    // Comes before `_setRedPointNum`, which would otherwise still count the old tickets and
    // wishes.
    this.held = new Held();
    this.road.forget();
    this._setRedPointNum();
  }

  get devilCoin(): number {
    return services.data.CharactorNode.getItemCount(DEVIL_COIN) ?? 0;
  }

  // tickets

  getTicketCount(): number {
    return this.held.m_ticketCnt;
  }

  /** Seconds until the next ticket. */
  getTicketLeftTime(): number {
    return secondsUntil(this.held.nextTicketAt);
  }

  checkTicket(showTip = true): boolean {
    // The prompt is for callers who act for the player; with `showTip` false this is a plain
    // question.
    if (showTip && this.getTicketCount() <= 0) services.showPrompt(Prompt.noTicket);
    return this.getTicketCount() > 0;
  }

  get tickets(): Offer {
    // What is left is the allowance of the VIP level less what was bought, and 0 without a row for
    // that level. The price rises evenly: with a base of 20 and a step of 5, `priceAfter(3)` is 20
    // + 3 * 5 = 35.
    const bought = this.held.m_ticketBuyTime;
    return ticketOffer({
      told: wire.ResTicketInfoMsg,
      bought,
      left: Math.max((ownVip()?.q_buyBefallBoss ?? 0) - bought, 0),
      priceAfter: count => tables.getTickCost() + count * tables.getTickCostPrice(),
      buy: buyCnt => this.send(new wire.ReqTicketBuyMsg({ buyCnt })),
      title: lang('102161'),
    });
  }

  reqAddTicket(): void {
    // Hands over a function instead of a finished offer, so that it can be built again from the
    // counts of the moment.
    services.windows.takeUp(() => this.tickets);
  }

  // wishes

  get wishBossMId(): number {
    return this.held.m_bossPoolMId;
  }
  /** Also if the server has still to answer the choice. */
  get hasChosenDevil(): boolean {
    // A choice noted here goes before the server's. Because of `??` a noted 0 wins, too, and reads
    // as no choice.
    return !!(this.chosen.get('devil') ?? this.wishBossMId);
  }
  get remainingCnt(): number {
    return this.held.m_hopeCnt;
  }
  /** Whether the lamp would bring a devil now. */
  get canWish(): boolean {
    // An own devil that isn't over blocks the lamp, even a killed one whose reward hasn't been
    // fetched.
    return this.remainingCnt > 0 && !this.isMyBossInNormal(services.data.CharactorInfo.personId);
  }
  get hopeBuyCnt(): number {
    return this.held.m_hopeBuyCnt;
  }
  /** As many a day as there are prices. */
  get hopeCanBuyCnt(): number {
    // With 5 prices and 2 bought, 3 are left; the result doesn't fall below 0.
    return Math.max(tables.getHopeBuyCntPrices().length - this.hopeBuyCnt, 0);
  }

  reqSetWishBefallBoss(poolMid: number): void {
    this.send(new wire.ReqWishBefallBossMsg({ poolMid }));
    // Noted at once, so `hasChosenDevil` is true before `ResWishBefallBossMsg` arrives.
    this.chosen.note(['devil', poolMid]);
  }

  reqBuyWishCharges(buyCnt: number): void {
    this.send(new wire.ReqWishChargesBuyMsg({ buyCnt }));
  }

  reqComingDevil(): void {
    this.send(new wire.ReqTriggerBefallMsg());
  }

  /** The devil whose arrival is still to be shown. */
  getComingDevil(): Devil | undefined {
    // Gives undefined if the devil has been removed since it was announced.
    return this.getDevilBoss(this.held.m_comingDevilId ?? 0n);
  }

  resetComingDevil(): void {
    this.held.m_comingDevilId = undefined;
  }

  // the event

  getActivityInfo(): wire.ResDevilBefallActivityMsg | undefined {
    return this.held.m_activityBaseData;
  }

  getKillerPoolDailyProgress(): wire.ResDevilDailyTargetInfoMsg | undefined {
    return this.held.m_killerPoolDailyProgress;
  }

  reqKillerPoolBossInfo(reflash: number = PoolRefresh.none): void {
    this.send(new wire.ReqRemoteBefallPoolMsg({ reflash }));
  }

  /** More devils for the killer pool, which cost diamonds until the next are free. */
  get poolRefresh(): Offer {
    // One reading of the wait serves title, costs and question, so they agree with each other.
    // With a wait of 0 there is no cost and no question.
    const wait = this.getKillerPoolCD();
    const price = tables.number(DevilParam.refreshPrice, USUAL_REFRESH_PRICE);
    return {
      whyNot: this.isPoolFull && Prompt.poolIsFull,
      title: lang('refresh') + (wait > 0 ? `(${secondToTimeStr(wait)})` : ''),
      costs: wait > 0 ? [{ id: DIAMONDS, num: price }] : [],
      question: wait > 0 && lang('101029', price),
      yes: lang('refresh'),
      // By the time he agrees it may be free again.
      does: () =>
        this.reqKillerPoolBossInfo(this.getKillerPoolCD() > 0 ? PoolRefresh.paid : PoolRefresh.free),
    };
  }

  // friends

  /** Friends who call for help against a devil. */
  get askFriendDataLen(): number {
    return this.calls.length;
  }

  /** Offers the call that has waited longest. */
  askFriendTrigger(): void {
    // Calls whose devil has gone are dropped along the way. Example: of calls for 7n, 8n and 9n,
    // with 8n gone, the first is offered and 9n remains.
    const [call, ...later] = this.calls;
    this.held.m_helpCallList = later;
    // Sent after the list was shortened, so that listeners who read `askFriendDataLen` get the new
    // number, also when nothing is left to offer.
    tellOfCalls();
    if (!call) return;
    const args = { devil: call.befallInfo, friendName: new RoleInfo(call.role).name };
    services.openDialog(DialogWindowType.FriendDevilCallDialog, { args, isModal: true });
  }

  /** Seconds until friends may be asked again. */
  get askFriendCD(): number {
    return secondsUntil(this.held.mayAskFriendsAt);
  }

  reqAskFriend(befallId: bigint): void {
    this.send(new wire.ReqAskForHelpMsg({ befallId }));
  }

  // the fight

  reqJoinBefall(befallId: bigint, zoneModelId: number, isAgain = false): void {
    // Without this the result of the last fight would be taken for that of the new one until its
    // own end panel is set.
    this.held.m_tmpSaveEndPanelBaseMsg = null;
    this.road.join(befallId, zoneModelId, isAgain);
    // The fight shows who has hurt the devil before.
    this.reqHitMember(befallId);
  }

  reqReJoinBefall(): void {
    this.road.rejoin();
  }

  /** The troop has fallen. The result comes with the server's end panel. */
  _onBossFightFinish(befallId: bigint): void {
    // Renews the list of those who hit the devil, which has changed through this fight.
    this.reqHitMember(befallId);
  }

  get getDevilEndPanelBaseMsg(): ResEndPanelBaseMsg | null {
    return this.held.m_tmpSaveEndPanelBaseMsg;
  }

  setDevilEndPanelBaseMsg(panel: ResEndPanelBaseMsg): void {
    this.held.m_tmpSaveEndPanelBaseMsg = panel;
  }

  reqGetBefallAward(befallId: bigint): void {
    this.send(new wire.ReqGetBefallAwardMsg({ befallId }));
  }

  protected _setRedPointNum(): void {
    // The devils of the pool call for attention only while the player is a killer.
    const pool = this.m_isBecomeKiller ? [...this.m_killerTmpDevilInfos.values()] : [];
    const rewards = [...this.m_bossInfos.values(), ...pool].filter(
      ({ state }) => state === DevilState.killed,
    );
    // A friend's new devil adds 1 at most, and only with a ticket to fight it: 2 rewards, a ticket
    // and such a devil make 3.
    const count = rewards.length + Number(this.getTicketCount() > 0 && this.hasNewFriendBoss);
    // The lamp speaks up when nothing else does: with a count of 0 and 3 wishes, 3 is shown if
    // `canWish`, otherwise 0.
    const shown = count || (this.canWish ? this.remainingCnt : 0);
    services.data.RPData.clientSetRP(DevilFunction.devils, shown, DevilFunction.building);
  }

  private take(news: Partial<Held>): void {
    // Fields that the news doesn't name keep their values.
    Object.assign(this.held, news);
    this._setRedPointNum();
  }

  private _triggerComingCall1(befallId: bigint): void {
    // Has to be set before `show` can run, as `show` finds the devil by it.
    this.held.m_comingDevilId = befallId;
    const show = () => {
      // Asked at the time of showing: an announcement may have to wait, and the devil may have
      // gone by then.
      if (this.getComingDevil())
        services.openDialog(DialogWindowType.DevilComingPopInfoDialog, { isModal: true });
    };
    // On the page of the devils it was wished for.
    if (services.uiSystem.hasOpeningPage(PageUIType.devil)) show();
    else announce('news', show, DialogWindowType.DevilComingPopInfoDialog);
  }

  private _activityCloseCall(): void {
    // Has to run while `m_isBecomeKiller` is still set, because `getKillerBoss` leaves the pool
    // out without it. It returns a new array, so removing devils during the loop is fine.
    for (const { befallId } of this.getKillerBoss()) this.removeDevilInfo(befallId);
    // Takes what the loop didn't see, namely the pool of a player who is no killer.
    this.m_killerTmpDevilInfos.clear();
    this.m_isBecomeKiller = false;
    this.held.m_activityBaseData = this.held.m_killerPoolDailyProgress = undefined;
    // No devils to add: this just brings the red point up to date.
    this._bossInfosCall([]);
  }

  private get isPoolFull(): boolean {
    // Without a limit in the tables the pool counts as never full.
    return this.m_killerTmpDevilInfos.size >= tables.number(DevilParam.mostKillers, Number.POSITIVE_INFINITY);
  }

  /** Those whose devil is still there. */
  private get calls(): wire.BefallHelpCall[] {
    return this.held.m_helpCallList.filter(call => this.getDevilBoss(call.befallInfo.befallId));
  }

  private takeCalls(calls: readonly wire.BefallHelpCall[]): void {
    // One call for each devil. A later call replaces the data of an earlier one but keeps its
    // place: calls for 7n, 8n and again 7n become the second 7n, then 8n.
    this.held.m_helpCallList = [...new Map(calls.map(call => [call.befallInfo.befallId, call])).values()];
    // Devils already held are left out, so that the copy in a call doesn't overwrite their present
    // state.
    this._bossInfosCall(
      calls.map(call => call.befallInfo).filter(devil => !this.getDevilBoss(devil.befallId)),
    );
    // Comes last: `calls` passes over a call until its devil is held, so listeners told earlier
    // would count too few.
    tellOfCalls();
  }
}

/**
 * Copes with there being no character data yet; callers then get no row and take 0 as the
 * allowance.
 */
const ownVip = () => q_vip.find(services.data.CharactorInfo?.vipLv);
const tellOfCalls = () => MsgDispatcher.Instance.sendEvent(Message.DEVIL_FRIEND_CALL);
