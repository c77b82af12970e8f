import { AwaitedNode } from '../awaitedNode';

/** The daily benefits. */
export class BenefitNode extends AwaitedNode {}
