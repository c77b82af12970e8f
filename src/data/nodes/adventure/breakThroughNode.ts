import { AwaitedNode } from '../awaitedNode';

/** The runner's stages. */
export class BreakThroughNode extends AwaitedNode {}
