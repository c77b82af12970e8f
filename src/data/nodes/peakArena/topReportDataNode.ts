import { AwaitedNode } from '../awaitedNode';

/** The reports of the peak arena. */
export class TopReportDataNode extends AwaitedNode {}
