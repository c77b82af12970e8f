import { AwaitedNode } from '../awaitedNode';

/** The adventure. */
export class AdventureNode extends AwaitedNode {}
