import { AwaitedNode } from '../awaitedNode';

/** The fates that join heroes. */
export class GodFateNode extends AwaitedNode {}
