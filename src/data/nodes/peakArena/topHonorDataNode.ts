import { AwaitedNode } from '../awaitedNode';

/** The champions of the peak arena. */
export class TopHonorDataNode extends AwaitedNode {}
