import { AwaitedNode } from '../awaitedNode';

/** The star maze. */
export class StarCopyNode extends AwaitedNode {}
