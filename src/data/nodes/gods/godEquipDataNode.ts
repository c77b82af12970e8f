import { AwaitedNode } from '../awaitedNode';

/** The heroes' gear. */
export class GodEquipDataNode extends AwaitedNode {}
