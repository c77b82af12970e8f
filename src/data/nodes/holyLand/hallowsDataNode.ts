import { AwaitedNode } from '../awaitedNode';

/** The hallows. */
export class HallowsDataNode extends AwaitedNode {}
