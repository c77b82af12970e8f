import { AwaitedNode } from '../awaitedNode';

/** The activity in which heroes are tried out. */
export class NewActivitySglNode extends AwaitedNode {}
