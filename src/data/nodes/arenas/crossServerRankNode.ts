import { AwaitedNode } from '../awaitedNode';

/** The rankings between servers. */
export class CrossServerRankNode extends AwaitedNode {}
