/*
 * Keeps the state of the devils' shop as the server tells it and answers questions about its
 * goods. The activity list supplies the shop's id, a detail message then fills in widgets and
 * missions, and later changes are written into that same detail. Without the id no request is
 * sent, and without the detail the getters find nothing. Screens learn of new state through two
 * events, raised after the state has been changed.
 */
import { orders } from '../../../core/orders';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import * as wire from '../../../protocol/activities';
import { ActivityType } from '../activities/activityKinds';
import { DataNode } from '../dataNode';

/** The control indexes of the shop's own widgets, and of those of its goods. */
export const ShopWidget = { finalItems: 1, rounds: 2, refreshPrices: 3 } as const;
export const GoodsWidget = { goods: 4, round: 5, isFinal: 6, state: 7, price: 8 } as const;
/**
 * The model type that sets the mission for ordering the next round apart from the goods; refresh
 * looks for it and goods leaves it out.
 */
export const REFRESH_MISSION = 2000;
/**
 * A string, because widget parameters are compared as they arrive, without conversion.
 */
export const SOLD_OUT = '3';

const LAST_ROUND = 5;

type Mission = wire.ActivityMissionInfo;

const raise = (...events: string[]) => {
  for (const event of events) MsgDispatcher.Instance.sendEvent(event);
};
const raiseBoth = () => raise(Message.DEVIL_SHOP_ROUNDINFO, Message.DEVIL_SHOP_NORMALINFO);

/** The shop of the devils' event: an activity that sells its goods in rounds. */
export class DevilShop extends DataNode {
  /**
   * Also serves as the sign that the shop is open. The detail may still be undefined while this is
   * set, between the activity list and the detail message.
   */
  private m_shopActId?: bigint;
  private detail?: wire.ActivityDetailInfo;

  init(): void {
    this.onQuietly(wire.ResActivitiesInfoMsg, message => this._checkShopOpenCall(message));
    this.onQuietly(wire.ResActivitiesClosedMsg, message => this._checkShopClosedCall(message));
    this.onQuietly(wire.ResActivityDetailInfoMsg, message => this._checkShopDataInfoCall(message));
    this.onQuietly(wire.ResWidgetParamsChangeMsg, message => this._checkShopDataUpdateCall(message));
  }

  clearAllData(): void {
    this.m_shopActId = this.detail = undefined;
  }

  beHaveShopActivity(): boolean {
    return this.m_shopActId !== undefined;
  }

  /** Its parameters are the current round and the last. */
  getShopRoundInfo() {
    return this.widget(ShopWidget.rounds);
  }
  /** Its first parameter is "price,price", by the round that is left. */
  getShopRefreshInfo() {
    return this.widget(ShopWidget.refreshPrices);
  }
  getShopFinalItems() {
    return this.widget(ShopWidget.finalItems);
  }

  getRoundItems(round: number): Mission[] {
    return this.goods.filter(mission => this.roundOf(mission) === round);
  }

  /**
   * Goods whose round is missing, not a number or outside 1 to 5, so each good belongs either to
   * one round or to this list.
   */
  getOtherItems(): Mission[] {
    return this.goods.filter(mission => this.roundOf(mission) === undefined);
  }

  /** Of the goods that stand before the round's final one. */
  getRoundExchangeInfo(round: number): [bought: number, needed: number] {
    // With four goods in a round, one of them final, and two of the other three sold out, the
    // result is [2, 3].
    const needed = this.getRoundItems(round).filter(mission => !this.isFinal(mission));
    return [needed.filter(mission => this.isSoldOut(mission)).length, needed.length];
  }

  isShopCurRoundFinish(): boolean {
    // Before the detail arrives the round is NaN, which equals no good's round. The list is then
    // empty, and the length check keeps every() from calling an empty round finished.
    const goods = this.getRoundItems(Number(this.getShopRoundInfo()?.params[0]));
    return goods.length > 0 && goods.every(mission => this.isSoldOut(mission));
  }

  getWidgetFromMission(mission: Mission, ctrlIndex: number) {
    return mission.widgets.find(widget => widget.ctrlIndex === ctrlIndex);
  }

  isFinal(mission: Mission): boolean {
    return this.getWidgetFromMission(mission, GoodsWidget.isFinal)?.params[0] === '1';
  }

  isSoldOut(mission: Mission): boolean {
    return this.getWidgetFromMission(mission, GoodsWidget.state)?.params[0] === SOLD_OUT;
  }

  reqShopInfo(): void {
    if (this.beHaveShopActivity())
      this.send(new wire.ReqActivityDetailInfoMsg({ activityId: this.m_shopActId }));
  }

  reqBuyGoods(index: number): void {
    if (this.beHaveShopActivity()) this.send(this.orderOf(index));
  }

  /**
   * Ordering the next round is a purchase like any other, made with the index of the refresh
   * mission; without such a mission nothing is sent.
   */
  reqShopRefresh(): void {
    const { refresh } = this;
    if (refresh) this.reqBuyGoods(refresh.index);
  }

  /** Whether the player has ordered the next round, and the server still has to bring it. */
  get isShopRefreshing(): boolean {
    const { refresh } = this;
    // The question is put with a newly built message, not the object that was sent, so both must
    // come from orderOf to carry the same activity and index.
    return !!refresh && orders.isHandling(this.orderOf(refresh.index));
  }

  private orderOf(index: number): wire.ReqMissionDoMsg {
    return new wire.ReqMissionDoMsg({ activityId: this.m_shopActId, index });
  }

  private get refresh(): Mission | undefined {
    return this.detail?.missions.find(({ modelType }) => modelType === REFRESH_MISSION);
  }

  private get goods(): Mission[] {
    return this.detail?.missions.filter(one => one.modelType !== REFRESH_MISSION && one.widgets.length) ?? [];
  }

  private widget(ctrlIndex: number) {
    return this.detail?.activityWidgets.find(widget => widget.ctrlIndex === ctrlIndex);
  }

  private roundOf(mission: Mission): number | undefined {
    // A missing widget gives NaN, which fails both comparisons and so ends as undefined, just as 0
    // or 6 does.
    const round = Number(this.getWidgetFromMission(mission, GoodsWidget.round)?.params[0]);
    return round >= 1 && round <= LAST_ROUND ? round : undefined;
  }

  private _checkShopOpenCall({ activities }: wire.ResActivitiesInfoMsg): void {
    const shop = activities.find(({ activityType }) => activityType === ActivityType.devilShop);
    // A list that doesn't mention the shop leaves the known id alone; only a closing message or
    // clearAllData removes it.
    if (shop) this.m_shopActId = shop.activityId;
  }

  private _checkShopClosedCall({ activityIds }: wire.ResActivitiesClosedMsg): void {
    if (!activityIds.some(id => id === this.m_shopActId)) return;
    // Both fields go before the events, so that listeners who ask again find the shop closed and
    // empty.
    this.m_shopActId = this.detail = undefined;
    raiseBoth();
  }

  private _checkShopDataInfoCall({ detail }: wire.ResActivityDetailInfoMsg): void {
    if (detail.activityId !== this.m_shopActId) return;
    this.detail = detail;
    raiseBoth();
  }

  private _checkShopDataUpdateCall({ activityId, widgetParamChange }: wire.ResWidgetParamsChangeMsg): void {
    if (activityId !== this.m_shopActId || !this.detail) return;
    // These are the very widget objects held in the detail, so writing to one updates what the
    // getters return. Widgets of the refresh mission aren't among them.
    const held = [...this.detail.activityWidgets, ...this.goods.flatMap(({ widgets }) => widgets)];
    for (const { widgetId, paramChangeInfo } of widgetParamChange) {
      const widget = held.find(one => one.widgetId === widgetId);
      if (!widget) continue;
      // Only existing places are overwritten: with two parameters, index 1 is replaced and index 2
      // is ignored, so the list never grows.
      for (const { index, param } of paramChangeInfo)
        if (index in widget.params) widget.params[index] = param;
      // Control indexes 1 to 3 belong to the shop itself and concern the round display alone; a
      // good's widget, 4 to 8, can alter both displays.
      if (Object.values<number>(ShopWidget).includes(widget.ctrlIndex)) raise(Message.DEVIL_SHOP_ROUNDINFO);
      else raiseBoth();
    }
  }
}
