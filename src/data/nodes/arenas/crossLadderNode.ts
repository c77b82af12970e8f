import type { ModeData } from '../../replays/resultData';
import { AwaitedNode } from '../awaitedNode';

/** The ladder between servers. */
export class CrossLadderNode extends AwaitedNode {
  static readonly UPDATE_CROSS_LADDER_INFO = 'UPDATE_CROSS_LADDER_INFO';
  override getData() {
    return { beChalled: 0, myRank: 0 };
  }
  ReqCrossLadderPanelInfo(): void {}
  onVideoHandler(_video: ModeData): void {}
}
