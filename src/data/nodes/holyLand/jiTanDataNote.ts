import { AwaitedNode } from '../awaitedNode';

/** The altar at which heroes are summoned. */
export class JiTanDataNote extends AwaitedNode {}
