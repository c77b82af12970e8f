import { AwaitedNode } from '../awaitedNode';

/** The heroes' looks. */
export class GodSkinNode extends AwaitedNode {}
