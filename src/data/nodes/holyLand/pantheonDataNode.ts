import { AwaitedNode } from '../awaitedNode';

/** The pantheon. */
export class PantheonDataNode extends AwaitedNode {}
