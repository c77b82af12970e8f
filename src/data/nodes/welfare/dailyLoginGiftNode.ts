import { AwaitedNode } from '../awaitedNode';

/** The gift for each day's login. */
export class DailyLoginGiftNode extends AwaitedNode {}
