import { AwaitedNode } from '../awaitedNode';

/** The weekend's gift. */
export class WeekendGiftNode extends AwaitedNode {}
