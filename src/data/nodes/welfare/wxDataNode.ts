import { AwaitedNode } from '../awaitedNode';

/** Sharing and messages on an outside platform. */
export class WXDataNode extends AwaitedNode {
  /** What the player is called among the fans of the one he supports. */
  readonly fanTitle: string = '';
  /** Offers to tell the player, by a message of the platform, when the idle fight is full. */
  onMsgPush(): void {}
}
