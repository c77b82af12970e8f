import { AwaitedNode } from '../awaitedNode';

/** The twelve stars. */
export class TwelveStarsNode extends AwaitedNode {}
