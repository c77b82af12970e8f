import { hasTold, orders } from '../../../core/orders';
import {
  ReqFastFightingInfoMsg,
  ResFastFightingInfoMsg,
  ResFastFightingResultMsg,
} from '../../../protocol/fastFight';
import { DataNode } from '../dataNode';

/** The quick fights of the day. */
export class QuickFightNode extends DataNode {
  private info: ResFastFightingInfoMsg | undefined;
  /** The `newsCount` of the last fight, which has changed the price of the next. */
  foughtAt = 0;

  init(): void {
    this.on(ResFastFightingInfoMsg, info => {
      this.info = info;
    });
    this.onQuietly(ResFastFightingResultMsg, () => {
      this.foughtAt = orders.newsCount;
      this.send(new ReqFastFightingInfoMsg());
    });
  }

  /** Until the server has told anew what the next one costs, a tap might pay more than is shown. */
  get knowsPrice(): boolean {
    return hasTold(ResFastFightingInfoMsg, this.foughtAt);
  }

  override getData(): ResFastFightingInfoMsg | undefined {
    return this.info;
  }
}
