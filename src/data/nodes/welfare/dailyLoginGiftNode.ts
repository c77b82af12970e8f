import {
  type DailyGiftInfo,
  ReqDailyGetGiftMsg,
  ReqDailyGiftInfoMsg,
  ResDailyGetGiftMsg,
  ResDailyGiftInfoMsg,
} from '../../../protocol/giftPack';
import { DataNode } from '../dataNode';

/** The gifts for being there at some hours of the day. */
export class DailyLoginGiftNode extends DataNode {
  readonly cd = 0;
  private gifts: DailyGiftInfo[] = [];

  init(): void {
    this.onQuietly(ResDailyGiftInfoMsg, ({ giftInfo }) => {
      this.gifts = giftInfo;
    });
    this.onQuietly(ResDailyGetGiftMsg, ({ giftInfo: { qId, state } }) => {
      for (const gift of this.gifts) if (gift.qId === qId) gift.state = state;
    });
  }

  /** 0 not yet, 1 to be claimed, 2 claimed, 3 missed. */
  getState(qId: number): number {
    return this.gifts.find(gift => gift.qId === qId)?.state ?? 0;
  }

  reqGiftInfo(): void {
    this.send(new ReqDailyGiftInfoMsg());
  }
  reqGetGift(qId: number): void {
    this.send(new ReqDailyGetGiftMsg({ qId }));
  }
}
