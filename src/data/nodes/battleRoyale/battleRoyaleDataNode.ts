import type { ShowRecord } from '../../../fight/records';
import { ReqBRSeasonMsg } from '../../../protocol/battleRoyale';
import { AwaitedNode } from '../awaitedNode';

const noSeason = {
  hasSeason: false,
  hasHistory: false,
  stage: -1,
  isStageBegin: (): boolean => false,
  getStartTimeTxt: (): string => '',
  /** Milliseconds */
  getSeasonCd: (): number => 0,
};

/** The battle royale. */
export class BattleRoyaleDataNode extends AwaitedNode {
  override getData() {
    return {
      getEnterRp: (): boolean => false,
      isShowEnter: false,
      isShowEnterEff: false,
      season: noSeason,
      myCastle: { getState: (): number => 0 },
    };
  }
  getReq() {
    return { reqBRRSeason: () => this.send(new ReqBRSeasonMsg()), reqBRView(): void {} };
  }
  readonly recordHandler = {
    showHurtDialog(
      _self: unknown,
      _target: unknown,
      _records: readonly ShowRecord[],
      _recordId: string | undefined,
      _endPanel: unknown,
    ): void {},
    playVideo(_recordId: string): void {},
  };
}
