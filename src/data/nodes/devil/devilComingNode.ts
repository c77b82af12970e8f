import type { ResEndPanelBaseMsg } from '../../../protocol/zoneFight';
import { AwaitedNode } from '../awaitedNode';

/** The devils that come. */
export class DevilComingNode extends AwaitedNode {
  readonly getDevilEndPanelBaseMsg: ResEndPanelBaseMsg | null = null;
  /** Friends who call for help against a devil. */
  readonly askFriendDataLen: number = 0;
  askFriendTrigger(): void {}
  readonly devilCoin: number = 0;
}
