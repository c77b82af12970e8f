import { AwaitedNode } from '../awaitedNode';

/** The heroes' potential. */
export class PotenDataNode extends AwaitedNode {
  /** What the player switches at the moment. */
  godId: bigint | null = null;
  slotId: number | null = null;
  isAuto = false;
  autoIds: number[] = [];
}
