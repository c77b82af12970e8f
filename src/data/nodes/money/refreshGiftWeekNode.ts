import { Dictionary } from '../../../framework/dictionary';
import { SECOND } from '../../../framework/utils/durations';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { secondsUntil } from '../../../framework/utils/times';
import { clock } from '../../../platform/clock';
import {
  type Giftpack,
  ReqFreeGiftMsg,
  ReqPageMsg,
  ResFreeGiftMsg,
  ResPageMsg,
  ResRefreshNotificationMsg,
} from '../../../protocol/giftPack';
import { ResMyPlayerInfoMsg } from '../../../protocol/player';
import { q_recharge } from '../../config/moneyTables';
import { RechargeProtoManager } from '../../config/rechargeProtoManager';
import { DataNode } from '../dataNode';

const WEEKLY = 1;
const MONTHLY = 2;

/** Pages of gift packs that come anew after some time. Packs go by the number of the product that buys them. */
export class RefreshGiftWeekNode extends DataNode {
  private readonly pages = new Dictionary<number, Dictionary<number, Giftpack>>();
  /** When a page comes anew, in server time. */
  private readonly resets = new Map<number, number>();

  init(): void {
    this.on(ResMyPlayerInfoMsg, () => {
      this.pages.clear();
      this.resets.clear();
      this.ReqPage(WEEKLY);
    });
    this.onQuietly(ResRefreshNotificationMsg, () => {
      this.ReqPage(WEEKLY);
      this.ReqPage(MONTHLY);
    });
    this.on(ResPageMsg, ({ giftpackType, giftpack, remainTime }) => {
      const page = new Dictionary<number, Giftpack>();
      for (const gift of giftpack) page.set(gift.rechargeId, gift);
      this.pages.set(giftpackType, page);
      if (giftpackType === WEEKLY || giftpackType === MONTHLY) this.countDown(giftpackType, remainTime);
    });
    this.onQuietly(ResFreeGiftMsg, ({ giftpackType, giftId }) => {
      const gift = this.getGift(giftpackType, giftId);
      if (!gift) {
        this.ReqPage(giftpackType);
        return;
      }
      gift.purchasedCount++;
      this.notify();
    });
  }

  override getData(): Dictionary<number, Dictionary<number, Giftpack>> {
    return this.pages;
  }

  private countDown(type: number, seconds: number): void {
    if (seconds > 0) this.resets.set(type, GameUtils.ServerTime + seconds * SECOND);
    else this.resets.delete(type);
    clock.loop(SECOND, this, this.lookForNew);
  }

  /** The main page shows what the weekly page offers. By a second after its end the server surely knows the next one. */
  private lookForNew(): void {
    for (const [type, reset] of this.resets) {
      if (GameUtils.ServerTime < reset + SECOND) continue;
      this.resets.delete(type);
      this.ReqPage(type);
    }
    if (!this.resets.size) clock.clear(this, this.lookForNew);
  }

  /** Seconds until a page comes anew, 0 when that isn't known. */
  getResetTime(type: number): number {
    return secondsUntil(this.resets.get(type) ?? 0);
  }

  getGift(type: number, productId: number): Giftpack | undefined {
    return this.pages.get(type)?.get(productId);
  }

  /** The packs of a page that may be offered here: the free ones first. */
  getGiftIds(type: number): number[] {
    const products = this.pages.get(type)?.keys() ?? [];
    return products
      .flatMap(id => q_recharge.get(id) ?? [])
      .filter(product => !GameUtils.wxMoneyLimit(product.q_cost / 100))
      .sort((a, b) => isFree(b.q_id) - isFree(a.q_id) || a.q_index - b.q_index)
      .map(product => product.q_id);
  }

  /** Whether the weekly page is still the one for beginners. */
  get isNoviceGift(): boolean {
    const gifts = this.pages.get(WEEKLY)?.keys() ?? [];
    return gifts.some(id => RechargeProtoManager.Instance.isNoviceGift(id));
  }

  ReqPage(giftpackType: number, callback?: (page: ResPageMsg) => void): void {
    this.ask(new ReqPageMsg({ giftpackType }), ResPageMsg, callback);
  }

  ReqFreeGift(giftpackType: number, giftId: number): void {
    this.send(new ReqFreeGiftMsg({ giftpackType, giftId }));
  }
}

const isFree = (id: number) => RechargeProtoManager.Instance.isFree(id);
