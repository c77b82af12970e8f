import { AwaitedNode } from '../awaitedNode';

/** The arena's season. */
export class ArenaSeasonDataNode extends AwaitedNode {
  /** 1 where the player has asked to skip the fights of a zone. */
  GetFightSkipFlg(_zoneId: number): number {
    return 0;
  }
}
