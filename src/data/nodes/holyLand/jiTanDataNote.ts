import type { LuckyDrawRollItem } from '../../../protocol/luckyDraw';
import { AwaitedNode } from '../awaitedNode';

/** The altar at which heroes are summoned. */
export class JiTanDataNote extends AwaitedNode {
  /** What the draws have brought since the player last saw what was decomposed of it. */
  decomposeGods: LuckyDrawRollItem[] = [];
  clearDecomposeGods(): void {
    this.decomposeGods = [];
  }
}
