import { AwaitedNode } from '../awaitedNode';

/** The attempts that are left in the arena. */
export class ArenaEnterCntNode extends AwaitedNode {
  readonly hasFreeCount: boolean = false;
}
