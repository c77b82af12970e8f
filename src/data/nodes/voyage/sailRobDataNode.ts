import { AwaitedNode } from '../awaitedNode';

/** The voyage. */
export class SailRobDataNode extends AwaitedNode {}
