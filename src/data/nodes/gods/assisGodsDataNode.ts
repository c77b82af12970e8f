import { AwaitedNode } from '../awaitedNode';

/** Heroes who are lent to friends and borrowed from them. */
export class AssisGodsDataNode extends AwaitedNode {}
