import type { ModeData } from '../../replays/resultData';
import { AwaitedNode } from '../awaitedNode';
import type { ExtraRankEntry } from './clientRankData';

export const ExtraRankModel = { MSG_UPDATE_MYGRADE_INFO: 'ExtraRank_updateMyGrade' } as const;

/** The extra rank. */
export class ExtraRankDataNode extends AwaitedNode {
  override getData() {
    return {
      challenge: 0,
      grade: 0,
      rankDic: new Map<number, ExtraRankEntry>(),
      mExtraRank: undefined as ExtraRankEntry | undefined,
    };
  }
  reqExtraRank(_page: number): void {}
  reqMyGradeInfo(): void {}
  onVideoHandler(_video: ModeData): void {}
}
