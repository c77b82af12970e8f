import { AwaitedNode } from '../awaitedNode';

/** The daily dungeons. */
export class GemCopyDataNode extends AwaitedNode {
  /** How often the player may still buy his way into a zone. */
  getLeftBuyCnt(_zoneId: number): number {
    return 0;
  }
  readonly totalCnt: number = 0;
}
