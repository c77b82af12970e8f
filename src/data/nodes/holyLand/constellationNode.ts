import { AwaitedNode } from '../awaitedNode';

/** The constellations. */
export class ConstellationNode extends AwaitedNode {}
