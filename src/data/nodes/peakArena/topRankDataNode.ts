import { AwaitedNode } from '../awaitedNode';

/** The ranking of the peak arena. */
export class TopRankDataNode extends AwaitedNode {}
