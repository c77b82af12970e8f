import type { GodPictorialInfo } from '../../../protocol/godRecords';
import { ReqReincarnateSglPassMsg } from '../../../protocol/gods';
import { AwaitedNode } from '../awaitedNode';

/** The player's heroes. */
export class GodDataNode extends AwaitedNode {
  getGodPicInfo(_godId: bigint): GodPictorialInfo | undefined {
    return undefined;
  }
  reqReincarnateSglPass(): void {
    this.send(new ReqReincarnateSglPassMsg());
  }
}
