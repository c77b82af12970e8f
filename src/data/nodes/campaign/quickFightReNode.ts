import { AwaitedNode } from '../awaitedNode';

/** The result of a quick fight. */
export class QuickFightReNode extends AwaitedNode {}
