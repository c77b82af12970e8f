import { AwaitedNode } from '../awaitedNode';

/** The camp war. */
export class CampArenaDataNode extends AwaitedNode {
  getRp(): boolean {
    return false;
  }
}
