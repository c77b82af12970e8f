import { announce } from '../../../core/announcements';
import { GameConfig } from '../../../core/gameConfig';
import { RechargeCompleted } from '../../../core/shell/payment';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { cfg } from '../../../framework/cfg';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { thisPlayer } from '../../../framework/ofPlayer';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { lang } from '../../../framework/utils/lang';
import { clock } from '../../../platform/clock';
import { storage } from '../../../platform/storage';
import { ReqPrivileInfoMsg } from '../../../protocol/benefits';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  ReqFirstRechargeInfoMsg,
  ReqGetFirstRechargeRewardIndexMsg,
  ReqGetFirstRechargeRewardMsg,
  ReqLifeCardInfoMsg,
  ReqLifeCardRewardMsg,
  ReqRechargeInfoMsg,
  ResCChargeRecordMsg,
  ResFirstRechargeInfoMsg,
  ResGetFirstRechargeRewardIndexMsg,
  ResGetFirstRechargeRewardMsg,
  ResLifeCardInfoMsg,
  ResRechargeCloseStateMsg,
  ResRechargeInfoMsg,
  ResRechargeSuccessMsg,
} from '../../../protocol/recharge';
import { q_recharge, termOf } from '../../config/moneyTables';
import { q_first_charge, ReFirstManager } from '../../config/reFirstManager';
import { DataNode } from '../dataNode';
import { LifeCardData } from './lifeCardData';

/** Where the player stands with a stage of the first recharge. */
export const RechargeState = { notYet: 0, claimable: 1, claimed: 2, allClaimed: 3 } as const;
type RechargeState = (typeof RechargeState)[keyof typeof RechargeState];

type Stage = 1 | 2 | 3 | 4;

const REWARD_CLAIMED = 8;
/** Milliseconds after which a window shows what a purchase has brought, if it has. */
const WINDOW_COMES = 500;

/** What the player has bought, and the rewards of the first recharge. */
export class RechargeNode extends DataNode {
  firstRechargeInfo?: ResFirstRechargeInfoMsg;
  newReFirstId = 0;
  readonly lifeCardInfo = new LifeCardData();
  private RechargeData: ResRechargeInfoMsg | null = null;
  /** Of the cards, in seconds of server time. */
  private nextExpiry = 0;
  /** The last connection has ended while he was paying. */
  private mayHaveMissed = false;
  /** The server has told of a payment that it has yet to count. */
  private isUncounted = false;
  /** Products that the player has bought before. */
  private readonly _chargeIds = new Set<number>();

  init(): void {
    this.on(ResMyPlayerInfoMsg, () => {
      this._chargeIds.clear();
      this.takeCards(null);
      this.ReqFirstChargeType();
      this.mayHaveMissed = !!storage.store.getItem(paidBefore());
      if (this.mayHaveMissed) this.send(new ReqFirstRechargeInfoMsg());
    });
    this.on(ResRechargeInfoMsg, cards => this.takeCards(cards));
    this.onQuietly(ResCChargeRecordMsg, ({ cChargeIds }) => {
      const known = this._chargeIds.size;
      for (const id of cChargeIds) this._chargeIds.add(id);
      if (this._chargeIds.size > known) this.notify();
    });
    this.onQuietly(ResFirstRechargeInfoMsg, info => {
      const hasRisen = info.totalMoney > (this.firstRechargeInfo?.totalMoney ?? 0);
      this.firstRechargeInfo = info;
      this.lookForPayment(info.totalMoney, hasRisen);
    });
    this.onQuietly(ResLifeCardInfoMsg, ({ isObtain, isRecharge, day }) => {
      this.lifeCardInfo.setObtain(isObtain);
      this.lifeCardInfo.setRecharge(isRecharge);
      this.lifeCardInfo.setDay(day);
    });
    this.onQuietly(ResRechargeSuccessMsg, payment => {
      RechargeCompleted(payment);
      this.isUncounted =
        (this.firstRechargeInfo?.totalMoney ?? 0) <= Number(storage.store.getItem(paidBefore()) ?? Infinity);
      storage.store.removeItem(paidBefore());
      tellOfPurchase(payment.qid);
      this.send(new ReqRechargeInfoMsg());
      this.send(new ReqFirstRechargeInfoMsg());
      this.send(new ReqPrivileInfoMsg());
      this.reqLifeCardInfo();
    });
    this.onQuietly(ResRechargeCloseStateMsg, ({ closeInfos }) => {
      const ours = closeInfos.find(info => info.packageId === String(cfg.packageId));
      if (!ours || !GameConfig.IS_MINI_IOS) return;
      SDKOperate.setPayEnabled(ours.closeState === 0);
      services.data.FuncOpenNode.followPayment();
    });
  }

  override getData(): ResRechargeInfoMsg | null {
    return this.RechargeData;
  }

  hasCharged(productId: number): boolean {
    return this._chargeIds.has(productId);
  }

  /** The player goes to pay. He may lose the connection or close the game before the server tells that he has. */
  awaitPayment(): void {
    const { firstRechargeInfo: known } = this;
    if (known) storage.store.setItem(paidBefore(), String(known.totalMoney));
  }

  /** As long as a connection lasts, the server tells of each payment by itself, and may count it a little later or before. */
  private lookForPayment(total: number, hasRisen: boolean): void {
    const { mayHaveMissed, isUncounted } = this;
    this.mayHaveMissed = false;
    if (hasRisen) this.isUncounted = false;
    const before = storage.store.getItem(paidBefore());
    if (!before) return;
    if (mayHaveMissed && total > Number(before)) {
      storage.store.removeItem(paidBefore());
      tellOfArrival();
    } else if (hasRisen && isUncounted) storage.store.setItem(paidBefore(), String(total));
  }

  // cards that expire

  /** The server may go on telling of cards that have expired. */
  private takeCards(cards: ResRechargeInfoMsg | null): void {
    this.RechargeData = cards;
    clock.clear(this, this.countDown);
    const ahead = cards?.cardInfos.map(card => card.expireTime).filter(time => time > now()) ?? [];
    this.nextExpiry = Math.min(...ahead);
    if (ahead.length) clock.loop(1000, this, this.countDown);
  }

  private countDown(): void {
    if (this.nextExpiry >= now()) {
      this.notify();
      return;
    }
    clock.clear(this, this.countDown);
    this.send(new ReqRechargeInfoMsg());
  }

  // the first recharge

  /** Asks which set of rewards the player gets for it. */
  ReqFirstChargeType(callback?: () => void): void {
    const answer = ({ rewardIndex, rewardGiftIndex }: ResGetFirstRechargeRewardIndexMsg) => {
      cfg.firstChargeType = rewardIndex;
      this.newReFirstId = rewardGiftIndex;
      ReFirstManager.Instance.updateFirstChargeProtos();
      callback?.();
    };
    this.ask(new ReqGetFirstRechargeRewardIndexMsg(), ResGetFirstRechargeRewardIndexMsg, answer);
  }

  ReqGetFirstRechargeReward(qid: number, callback?: (reply: ResGetFirstRechargeRewardMsg) => void): void {
    this.ask(new ReqGetFirstRechargeRewardMsg({ qid }), ResGetFirstRechargeRewardMsg, reply => {
      if (reply.state !== 1) return;
      const gotIds = this.firstRechargeInfo?.gotIds;
      if (gotIds && !gotIds.includes(reply.qid)) {
        gotIds.push(reply.qid);
        SDKOperate.fireBaseNotify(REWARD_CLAIMED, 'first_recharge_reward', reply.qid);
      }
      callback?.(reply);
    });
  }

  getRechargeID(stage: Stage): number {
    return this.firstRechargeInfo?.[`qid${stage}`] ?? 0;
  }

  hasGetReward(rewardId: number): boolean {
    return !!this.firstRechargeInfo?.gotIds.includes(rewardId);
  }

  hasAllGeted(stage: Stage): boolean {
    const rewards = ReFirstManager.Instance.getProtos(stage);
    return !!this.firstRechargeInfo && rewards.every(reward => this.hasGetReward(reward.q_id));
  }

  getRechargeState(stage: Stage): RechargeState {
    if (!this.firstRechargeInfo) return RechargeState.notYet;
    if (this.hasAllGeted(stage)) return RechargeState.allClaimed;
    const reward = q_first_charge.get(this.getRechargeID(stage));
    const isEarned =
      this.firstRechargeInfo.totalMoney > 0 &&
      reward &&
      services.data.CharactorInfo.vipLv >= reward.q_need_vip;
    if (!isEarned) return RechargeState.notYet;
    return this.hasGetReward(reward.q_id) ? RechargeState.claimed : RechargeState.claimable;
  }

  /** The form of the first-recharge window. */
  get openType(): 1 | 2 {
    return this.hasAllGeted(1) && (this.getRechargeID(2) > 0 || this.hasAllGeted(2)) ? 2 : 1;
  }

  // the lifetime card

  reqLifeCardInfo(): void {
    this.send(new ReqLifeCardInfoMsg());
  }

  reqLifeCardReward(): void {
    this.send(new ReqLifeCardRewardMsg());
    this.reqLifeCardInfo();
  }
}

/** What is handed over at once shows itself. Of all else nothing would tell, such as of a card that pays from tomorrow on. */
function tellOfPurchase(product: number): void {
  const term = termOf(product);
  const row = q_recharge.find(product);
  if (term) services.alert(lang('cardBought', row?.q_name, term.days, term.daily));
  if (term || !row || row.q_diamond || row.q_reward) return;
  clock.once(WINDOW_COMES, thisPlayer, () => {
    if (!services.uiSystem.hasDialogOpening(DialogWindowType.GetGiftTip))
      services.floatTip(lang('purchaseDone', row.q_name));
  });
}

/** The purchase itself went untold. Who waits for it on a page shall not pay twice. */
function tellOfArrival(): void {
  const { uiSystem } = services;
  const show = () => services.alert(lang('paymentArrived'));
  if (uiSystem.hasOpeningPage() || uiSystem.hasDialogOpening()) show();
  else announce('news', show);
}

/** Where the device keeps how much the player had paid in all when he last went to pay. */
const paidBefore = () => `paidBefore_${services.data.CharactorInfo.personId}`;

const now = () => GameUtils.ServerTime / 1000;
