import { AwaitedNode } from '../awaitedNode';

/** The privileges that an outside platform gives. */
export class QQGameNode extends AwaitedNode {}
