import { AwaitedNode } from '../awaitedNode';

/** The reports of the guild war. */
export class GVGReportDataNode extends AwaitedNode {}
