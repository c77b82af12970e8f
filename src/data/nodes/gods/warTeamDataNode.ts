import { AwaitedNode } from '../awaitedNode';

/** The player's troops. */
export class WarTeamDataNode extends AwaitedNode {}
