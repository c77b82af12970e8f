import type { ResOfflinebenefitsMsg } from '../../../protocol/fastFight';
import { AwaitedNode } from '../awaitedNode';

/** What was earned while the player was away. */
export class OffLineNode extends AwaitedNode {
  override getData(): ResOfflinebenefitsMsg | undefined {
    return undefined;
  }
}
