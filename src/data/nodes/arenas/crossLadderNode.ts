import type { ModeData } from '../../replays/resultData';
import { AwaitedNode } from '../awaitedNode';

/** Somebody on the ladder. A robot has a number of its own, players have 0. */
export interface LadderPlayer {
  readonly rank: number;
  readonly botModelId: number;
}

/** The ladder between servers. */
export class CrossLadderNode extends AwaitedNode {
  static readonly UPDATE_CROSS_LADDER_INFO = 'UPDATE_CROSS_LADDER_INFO';
  override getData() {
    return { beChalled: 0, myRank: 0, leftCnt: 0 };
  }
  ReqCrossLadderChallenge(_entry: LadderPlayer): void {}
  ReqCrossLadderSweep(_entry: LadderPlayer): void {}
  ReqCrossLadderPanelInfo(): void {}
  onVideoHandler(_video: ModeData): void {}
}
