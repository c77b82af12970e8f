import { Signal1 } from '../../../framework/signal';
import type { ResMyArenaRankMsg } from '../../../protocol/arena';
import { AwaitedNode } from '../awaitedNode';

/** The rankings. */
export class RankDataNode extends AwaitedNode {
  readonly updateNotify2 = new Signal1<object>();
  /** The player's own entry in a list: -1 is the arena's, 2 that of fight power. */
  getMyRankInfo(list: -1): ResMyArenaRankMsg | undefined;
  getMyRankInfo(list: number): { readonly rank: number } | undefined;
  getMyRankInfo(): undefined {
    return undefined;
  }
  ReqRankData(_list: number, _page: number): void {}
}
