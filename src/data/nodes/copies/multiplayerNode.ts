import { AwaitedNode } from '../awaitedNode';

/** Dungeons for several players. */
export class MultiplayerNode extends AwaitedNode {}
