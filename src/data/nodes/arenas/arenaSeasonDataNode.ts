import { AwaitedNode } from '../awaitedNode';

/** The arena's season. */
export class ArenaSeasonDataNode extends AwaitedNode {}
