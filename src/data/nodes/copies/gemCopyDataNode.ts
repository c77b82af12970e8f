import type { WingFBInfo } from '../../../protocol/zoneRecords';
import { AwaitedNode } from '../awaitedNode';

/** The daily dungeons. */
export class GemCopyDataNode extends AwaitedNode {
  /** How often the player may still buy his way into a zone. */
  getLeftBuyCnt(_zoneId: number): number {
    return 0;
  }
  readonly totalCnt: number = 0;

  getFBInfo(_zoneId: number): WingFBInfo | undefined {
    return undefined;
  }
}
