import { AwaitedNode } from '../awaitedNode';

/** The genesis land. */
export class GenesisLandDataNode extends AwaitedNode {}
