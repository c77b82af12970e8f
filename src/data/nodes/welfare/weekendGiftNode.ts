/*
 * Keeps the weekend gifts and their countdown as the server last told them. An info reply replaces
 * the list and starts the countdown anew, while a claim reply changes a single gift. No timer
 * runs: the remaining time is worked out from the server time at each reading.
 */
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  ReqWeekendGetGiftMsg,
  ReqWeekendGiftInfoMsg,
  ResWeekendGetGiftMsg,
  ResWeekendGiftInfoMsg,
  type WeekendGiftInfo,
} from '../../../protocol/giftPack';
import { DataNode } from '../dataNode';

/** The weekend's gifts. */
export class WeekendGiftNode extends DataNode {
  private gifts: WeekendGiftInfo[] = [];
  private countdown = 0;
  /** Server time of its arrival. */
  private receivedAt = 0;

  init(): void {
    this.onQuietly(ResWeekendGiftInfoMsg, ({ giftInfos, countdownTime }) => {
      this.gifts = giftInfos;
      this.countdown = countdownTime;
      this.receivedAt = GameUtils.ServerTime;
    });
    this.onQuietly(ResWeekendGetGiftMsg, ({ giftInfo }) => {
      // A gift that isn't listed has to be added, because getState would otherwise go on answering
      // 0 for it after the claim.
      const listed = this.find(giftInfo.qId);
      if (listed) listed.state = giftInfo.state;
      else this.gifts.push(giftInfo);
    });
  }

  override getData(): readonly WeekendGiftInfo[] {
    return this.gifts;
  }

  /** 0 not yet, 1 to be claimed, 2 claimed, -1 missed. */
  getState(qId: number): number {
    return this.find(qId)?.state ?? 0;
  }

  /** Seconds left; below 0 when they have run out. */
  get cd(): number {
    // With a countdown of 3600 and 10500 milliseconds since arrival this gives 3600 - 10 = 3590.
    return this.countdown - Math.floor((GameUtils.ServerTime - this.receivedAt) / 1000);
  }

  reqWeekendGiftInfo(callback?: (reply: ResWeekendGiftInfoMsg) => void): void {
    this.ask(new ReqWeekendGiftInfoMsg(), ResWeekendGiftInfoMsg, callback);
  }
  reqWeekendGetGift(qId: number, callback?: (reply: ResWeekendGetGiftMsg) => void): void {
    this.ask(new ReqWeekendGetGiftMsg({ qId }), ResWeekendGetGiftMsg, callback);
  }

  private find(qId: number): WeekendGiftInfo | undefined {
    return this.gifts.find(gift => gift.qId === qId);
  }
}
