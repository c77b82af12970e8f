import { AwaitedNode } from '../awaitedNode';

/** Records of fights. */
export class FightReplayDataNode extends AwaitedNode {}
