import { AwaitedNode } from '../awaitedNode';

/** The transcend road. */
export class TsrDataNode extends AwaitedNode {}
