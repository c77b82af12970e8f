import { AwaitedNode } from '../awaitedNode';

/** The soul ferry. */
export class SoulFerryNode extends AwaitedNode {
  readonly leftCount: number = 0;
}
