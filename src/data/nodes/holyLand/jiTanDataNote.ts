import { announce } from '../../../core/announcements';
import { orders } from '../../../core/orders';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { ResSystemDotMsg } from '../../../protocol/connection';
import * as wire from '../../../protocol/luckyDraw';
import { costsOf } from '../../config/gods/costs';
import { q_lucky_cost, Rolled } from '../../config/holyLand/jiTanCostProtoManager';
import { inBag } from '../../config/itemProtoManager';
import { DataNode } from '../dataNode';

const GOD_DRAWN_EVENT = 31;
const ASK_FOR_RATING = 2;
const UNKNOWN_SCORE = { score: -1, modelIds: [] as readonly number[] };

/** The altar at which heroes, arms and dragons are summoned. */
export class JiTanDataNote extends DataNode {
  /** What the draws have brought since the player last saw what was decomposed of it. */
  decomposeGods: wire.LuckyDrawRollItem[] = [];
  /** 1 while the player is to be asked to rate the game, after his next draw. */
  isNeedScore = 0;
  /** Whether the ten draws that are on their way take diamonds, for which there are ten a day. */
  private takesDiamonds = false;
  private _jitanInfo: wire.ResDrawInfoMsg | undefined;
  private m_power = 0;
  private arms = UNKNOWN_SCORE;
  private dragons = UNKNOWN_SCORE;

  init(): void {
    this.on(wire.ResDrawInfoMsg, message => (this._jitanInfo = message));
    this.on(wire.ResBuyAdvTicketMsg, () => {});
    this.onQuietly(wire.ResPowerMsg, ({ value }) => (this.m_power = value));
    this.onQuietly(wire.ResBlackAdMsg, () =>
      announce('offer', () => services.windows.openBlackCardTip(false), DialogWindowType.BlackCardTip),
    );
    this.onQuietly(wire.ResDrawResultMsg, ({ type, count, rollItems }) => {
      if (count === 1) this.useFreeDraw(type);
      else this.useTenForDiamonds(type);
      if (rollItems[0]?.type === Rolled.god) SDKOperate.fireBaseNotify(GOD_DRAWN_EVENT);
      this.decomposeGods.push(...rollItems);
      // A draw may have added to the scores that are known.
      if (this.armScore >= 0) this.reqArmScoreInfo();
      if (this.dragonScore >= 0) this.reqDragonScore();
    });
    this.onQuietly(wire.ResArmScoreInfoMsg, message => (this.arms = message));
    this.onQuietly(wire.ResDragonScoreInfoMsg, message => (this.dragons = message));
    this.onQuietly(ResSystemDotMsg, ({ dotPoint }) => {
      if (dotPoint === ASK_FOR_RATING) this.isNeedScore = 1;
    });
  }

  override getData(): wire.ResDrawInfoMsg | undefined {
    return this._jitanInfo;
  }

  /** How the player stands with a kind of draw; nothing while that isn't known. */
  drawInfoOf(type: number): wire.LuckyDrawInfo | undefined {
    return this._jitanInfo?.drawInfos.find(info => info.type === type);
  }

  get power(): number {
    return this.m_power;
  }
  /** Scores are -1 until the server has told them. */
  get armScore(): number {
    return this.arms.score;
  }
  get armRewardIds(): readonly number[] {
    return this.arms.modelIds;
  }
  get dragonScore(): number {
    return this.dragons.score;
  }
  get dragonRewardIds(): readonly number[] {
    return this.dragons.modelIds;
  }

  clearDecomposeGods(): void {
    this.decomposeGods = [];
  }

  /** One draw and ten of the same kind wait for one another. */
  reqDraw(
    request: wire.ReqDrawMsg | wire.ReqUsePowerMsg,
    onResult: (result: wire.ResDrawResultMsg) => void,
  ): void {
    if (orders.mustWaitFor(request)) return;
    const kind = request instanceof wire.ReqDrawMsg ? request.type : undefined;
    this.takesDiamonds =
      request instanceof wire.ReqDrawMsg && request.count > 1 && !hasTicketsForTen(request.type);
    this.ask(request, wire.ResDrawResultMsg, onResult, ({ type }) => kind === undefined || type === kind);
    this.send(new wire.ReqPowerMsg());
  }

  /** Also when a score is known: the news of a draw or a reward may have been lost with the connection. */
  reqArmScoreInfo(): void {
    this.send(new wire.ReqArmScoreInfoMsg());
  }
  reqRewardArm(modelId: number): void {
    this.send(new wire.ReqRewardArmScoreMsg({ modelId }));
    this.reqArmScoreInfo();
  }
  reqDragonScore(): void {
    this.send(new wire.ReqDragonScoreInfoMsg());
  }
  reqDragonReward(modelId: number): void {
    this.send(new wire.ReqRewardDragonScoreMsg({ modelId }));
    this.reqDragonScore();
  }

  /** Until the server has told anew what is left, nobody shall pay for a draw that still looks free. */
  private useFreeDraw(type: number): void {
    const info = this.drawInfoOf(type);
    if (!info) return;
    if (info.hasCount < (q_lucky_cost.find(type)?.q_freenum ?? 0)) info.hasCount++;
    else if (info.exFreeCnt > 0) info.exFreeCnt--;
  }

  private useTenForDiamonds(type: number): void {
    const info = this.drawInfoOf(type);
    if (info && this.takesDiamonds) info.tenDiamonDraw++;
    this.takesDiamonds = false;
  }
}

function hasTicketsForTen(type: number): boolean {
  const [price] = costsOf(q_lucky_cost.find(type)?.q_tencost1);
  return !!price && inBag(price.id) >= price.num;
}
