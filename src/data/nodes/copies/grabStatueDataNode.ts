import { AwaitedNode } from '../awaitedNode';

/** The statues that players take from one another. */
export class GrabStatueDataNode extends AwaitedNode {}
