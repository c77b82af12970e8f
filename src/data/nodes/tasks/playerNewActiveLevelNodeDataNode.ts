import { AwaitedNode } from '../awaitedNode';

/** How active the player was today. */
export class PlayerNewActiveLevelNodeDataNode extends AwaitedNode {
  override getData(): number {
    return 0;
  }
}
