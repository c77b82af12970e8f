import { AwaitedNode } from '../awaitedNode';

/** What greets a player who comes back. */
export class BackPlayerNode extends AwaitedNode {}
