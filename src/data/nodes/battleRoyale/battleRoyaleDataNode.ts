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
}
