import { AwaitedNode } from '../awaitedNode';

/** Rewards that were missed and can be had back. */
export class FindBackResNode extends AwaitedNode {}
