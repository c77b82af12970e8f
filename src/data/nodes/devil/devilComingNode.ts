import type { BefallEntryInfo, ResDevilBefallActivityMsg } from '../../../protocol/devilBefall';
import type { ResEndPanelBaseMsg } from '../../../protocol/zoneFight';
import { AwaitedNode } from '../awaitedNode';

/** The devils that come. */
export class DevilComingNode extends AwaitedNode {
  readonly getDevilEndPanelBaseMsg: ResEndPanelBaseMsg | null = null;
  /** Friends who call for help against a devil. */
  readonly askFriendDataLen: number = 0;
  askFriendTrigger(): void {}
  readonly devilCoin: number = 0;
  getActivityInfo(): ResDevilBefallActivityMsg | undefined {
    return undefined;
  }
  getDevilBoss(_befallId: bigint): BefallEntryInfo | undefined {
    return undefined;
  }
  getTicketCount(): number {
    return 0;
  }
  /** Seconds until the next ticket. */
  getTicketLeftTime(): number {
    return 0;
  }
  reqAddTicket(): void {}
  /** Seconds until friends may be asked again. */
  readonly askFriendCD: number = 0;
  reqAskFriend(_befallId: bigint): void {}
}
