import { AwaitedNode } from '../awaitedNode';
import { SessionState, TopArenaModel } from './topArenaModel';

/** The peak arena. */
export class TopArenaDataNode extends AwaitedNode {
  readonly hasMatchStarted: boolean = false;
  readonly sessionState: number = SessionState.inactive;
  override getData() {
    return new TopArenaModel();
  }
}
