import { AwaitedNode } from '../awaitedNode';

/** The arena's reward boxes. */
export class ArenaBoxDataNode extends AwaitedNode {}
