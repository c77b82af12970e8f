import { AwaitedNode } from '../awaitedNode';

/** The gifts of the inner activities. */
export class InnerCommonGiftNode extends AwaitedNode {}
