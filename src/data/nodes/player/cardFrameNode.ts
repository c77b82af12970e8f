/*
 * Holds the frame that the player wears and those he has unlocked, both as the server tells them.
 * Requests change nothing here; the answers do, and a change is also passed on to the two
 * character nodes.
 */
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import {
  type CardFrameBean,
  ReqCardFrameChangeMsg,
  ReqCardFrameOpenPanelMsg,
  ResCardFrameChangeMsg,
  ResCardFrameOpenPanelMsg,
} from '../../../protocol/appearance';
import { DataNode } from '../dataNode';

export class CardFrameData {
  /** 0 for none. */
  cardFrameId = 0;
  unlockCardFrames: readonly CardFrameBean[] = [];

  /**
   * Undefined for a frame that isn't unlocked.
   */
  getInfo(frameId: number): CardFrameBean | undefined {
    return this.unlockCardFrames.find(frame => frame.cardFrameId === frameId);
  }

  /** Whether a frame is there for a time only, which still runs. */
  hasCd(): boolean {
    // A frame whose `endTime` is 0 never counts, nor does one that ends at this very millisecond.
    return this.unlockCardFrames.some(frame => frame.endTime > GameUtils.ServerTime);
  }
}

/** The frames around the player's card. */
export class CardFrameNode extends DataNode {
  private readonly data = new CardFrameData();

  init(): void {
    this.onQuietly(ResCardFrameOpenPanelMsg, ({ cardFrameId, cardFrames }) => {
      this.data.cardFrameId = cardFrameId;
      this.data.unlockCardFrames = cardFrames;
    });
    this.onQuietly(ResCardFrameChangeMsg, ({ cardFrameId }) => {
      this.data.cardFrameId = cardFrameId;
      // Both nodes keep their own copy of the id, which would otherwise stay at the old frame.
      services.data.CharactorInfo.cardFrameId = cardFrameId;
      services.data.CharactorAllInfo.cardFrameId = cardFrameId;
    });
  }

  override getData(): CardFrameData {
    return this.data;
  }

  reqOpenPanel(): void {
    this.send(new ReqCardFrameOpenPanelMsg());
  }

  reqChange(cardFrameId: number): void {
    this.send(new ReqCardFrameChangeMsg({ cardFrameId }));
  }
}
