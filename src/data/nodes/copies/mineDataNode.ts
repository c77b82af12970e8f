import { AwaitedNode } from '../awaitedNode';

/** The mine. */
export class MineDataNode extends AwaitedNode {}
