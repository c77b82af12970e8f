import type { ResFastFightingInfoMsg } from '../../../protocol/fastFight';
import { AwaitedNode } from '../awaitedNode';

/** The quick fights of the day. */
export class QuickFightNode extends AwaitedNode {
  override getData(): ResFastFightingInfoMsg | undefined {
    return undefined;
  }
}
