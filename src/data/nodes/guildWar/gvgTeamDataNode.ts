import { AwaitedNode } from '../awaitedNode';

/** The teams of the guild war. */
export class GVGTeamDataNode extends AwaitedNode {}
