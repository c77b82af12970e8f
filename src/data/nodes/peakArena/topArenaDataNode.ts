import { AwaitedNode } from '../awaitedNode';

/** The peak arena. */
export class TopArenaDataNode extends AwaitedNode {
  readonly hasMatchStarted: boolean = false;
  override getData() {
    return { redpoint: 0 };
  }
}
