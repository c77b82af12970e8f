import type { GodPictorialInfo } from '../../../protocol/godRecords';
import type { SglZoneGodElfInfo } from '../../../protocol/zoneRecords';
import { AwaitedNode } from '../awaitedNode';

/** The adventure. */
export class AdventureNode extends AwaitedNode {
  /** A god that the adventure lends to the player. */
  getTempGod(_godId: bigint): SglZoneGodElfInfo | undefined {
    return undefined;
  }
  getTempGodPic(_godId: bigint): GodPictorialInfo | undefined {
    return undefined;
  }
}
