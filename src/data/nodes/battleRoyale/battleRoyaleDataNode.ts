import type { ShowRecord } from '../../../fight/records';
import { ReqBRSeasonMsg } from '../../../protocol/battleRoyale';
import { AwaitedNode } from '../awaitedNode';

/** The battle royale. */
export class BattleRoyaleDataNode extends AwaitedNode {
  override getData() {
    return { getEnterRp: (): boolean => false, isShowEnter: false, isShowEnterEff: false };
  }
  getReq() {
    return { reqBRRSeason: () => this.send(new ReqBRSeasonMsg()) };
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
