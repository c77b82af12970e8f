import { AwaitedNode } from '../awaitedNode';

/** The reports of the arena. */
export class ArenaReportNode extends AwaitedNode {
  override getData(): unknown[] {
    return [];
  }
}
