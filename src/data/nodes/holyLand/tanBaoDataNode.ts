import { AwaitedNode } from '../awaitedNode';

/** The treasure hunt. */
export class TanBaoDataNode extends AwaitedNode {}
