import { AwaitedNode } from '../awaitedNode';

/** The heroes' arms. */
export class GodArmNode extends AwaitedNode {}
