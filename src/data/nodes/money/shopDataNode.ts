import { Dictionary } from '../../../framework/dictionary';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import {
  ReqBuyItemMsg,
  ReqRefreshItemsMsg,
  ReqRefreshTimesMsg,
  ReqShopInfoMsg,
  ResBuySuccessMsg,
  type ResourceBuyInfo,
  ResResourceInfoMsg,
  ResShopInfoMsg,
  type ShopExInfo,
} from '../../../protocol/shop';
import { type Goods, q_shop, q_shop_rule, ShopProtoManager } from '../../config/shopProtoManager';
import { DataNode } from '../dataNode';

export interface ShopInfo {
  /** What it sells to the player, in order. */
  readonly shopDynItems: readonly Goods[];
  /** Diamonds for other goods. */
  readonly refreshCost: number;
  /** When it gets other goods by itself. */
  readonly refreshTime: bigint;
  /** Only where the player may refresh a limited number of times. */
  readonly exInfos?: ShopExInfo;
}

const CLOSED: ShopInfo = { shopDynItems: [], refreshCost: 0, refreshTime: 0n };

/** Every shop that the player has opened. */
export class ShopDataNode extends DataNode {
  /** The shop on screen. */
  CurrentShopId = 0;
  /** Whether the shop's next message brings other goods because the player wanted them. */
  isFresh = false;
  private readonly shops = new Dictionary<number, ShopInfo>();
  /** How often goods were bought, by shop. */
  private readonly bought = new Map<number, Map<number, number>>();
  private readonly resources = new Map<number, ResourceBuyInfo>();

  init(): void {
    this.on(ResShopInfoMsg, message => this.takeShop(message));
    // What was bought comes with the messages of the bag.
    this.on(ResBuySuccessMsg, () => {});
    this.on(ResResourceInfoMsg, message => {
      for (const info of message.resInfos) this.resources.set(info.qid, info);
      MsgDispatcher.Instance.sendEvent(Message.BuySourceData, message);
    });
    // The shops stay: they are told only when asked for, and without them an open one would offer other goods for free.
    this.on(ResMyPlayerInfoMsg, () => {
      this.resources.clear();
      this.isFresh = false;
    });
  }

  override getData(): Dictionary<number, ShopInfo> {
    return this.shops;
  }

  private takeShop(message: ResShopInfoMsg): void {
    const { shopModelId, shopItems, refreshCost, refreshTime, shopExInfos } = message;
    const rule = q_shop_rule.get(shopModelId);
    const isLimited = rule?.q_renew_type === 0 && rule.q_refresh_limit > 0;
    this.shops.set(shopModelId, {
      shopDynItems: this.goodsOf(message, rule?.q_dynamic_shop === 1),
      refreshCost,
      refreshTime,
      exInfos: isLimited ? shopExInfos : undefined,
    });
    this.bought.set(shopModelId, new Map(shopItems.map(({ shopId, times }) => [shopId, times])));
  }

  private goodsOf({ shopModelId, shopDynItems }: ResShopInfoMsg, isDynamic: boolean): Goods[] {
    const shop = ShopProtoManager.Instance;
    const { job, sex } = services.data.CharactorInfo;
    const goods = isDynamic
      ? shopDynItems.flatMap(({ shopId }) => q_shop.get(shopId) ?? [])
      : shop.getShopIndexArr(shopModelId);
    return goods
      .filter(({ q_job, q_sex }) => [0, job].includes(q_job) && [0, sex].includes(q_sex))
      .sort((a, b) => a.q_order - b.q_order);
  }

  getShopInfo(shop: number): ShopInfo {
    return this.shops.get(shop) ?? CLOSED;
  }

  /** Of its goods, those for players of his level. */
  getOpenGoods(shop: number): Goods[] {
    const { level } = services.data.CharactorInfo;
    return this.getShopInfo(shop).shopDynItems.filter(
      ({ q_need_level, q_end_level }) => q_need_level <= level && level <= q_end_level,
    );
  }

  getShopExInfo(shop: number): ShopExInfo | undefined {
    return this.getShopInfo(shop).exInfos;
  }

  getRefreshCost(shop: number): number {
    const { exInfos, refreshCost } = this.getShopInfo(shop);
    return exInfos && exInfos.leftFreeCount > 0 ? 0 : refreshCost;
  }

  getBuyTimes(shop: number, goodsId: number): number {
    return this.bought.get(shop)?.get(goodsId) ?? 0;
  }

  /** How often a resource was bought, such as gold for diamonds. */
  getTime(resourceId: number): number {
    return this.resources.get(resourceId)?.times ?? 0;
  }

  reqShopInfo(shopModelId: number, callback?: (shop: ShopInfo) => void): void {
    this.isFresh = false;
    const answer = callback && (() => callback(this.getShopInfo(shopModelId)));
    this.ask(new ReqShopInfoMsg({ shopModelId }), ResShopInfoMsg, answer);
  }

  reqBuyItem(
    shopModelId: number,
    shopId: number,
    num: number,
    callback?: (reply: ResBuySuccessMsg) => void,
  ): void {
    this.ask(new ReqBuyItemMsg({ shopModelId, shopId, num }), ResBuySuccessMsg, callback);
    // How many are left stands there.
    this.reqShopInfo(shopModelId);
  }

  ReqRefreshItems(shopModelId: number): void {
    this.isFresh = true;
    this.send(new ReqRefreshItemsMsg({ shopModelId }));
  }

  ReqRefreshTimes(shopModelId: number): void {
    this.isFresh = true;
    this.send(new ReqRefreshTimesMsg({ shopModelId }));
  }
}
