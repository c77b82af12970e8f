import { AwaitedNode } from '../awaitedNode';

/** Heroes who are sent on expeditions. */
export class GodExpeditionDataNode extends AwaitedNode {
  readonly godExpeditionReel: number = 0;
}
