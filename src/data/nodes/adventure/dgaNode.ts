import { AwaitedNode } from '../awaitedNode';

/** The dungeon crawl. */
export class DgaNode extends AwaitedNode {}
