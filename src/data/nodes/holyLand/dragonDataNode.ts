import type { DragonBean } from '../../../protocol/dragons';
import { AwaitedNode } from '../awaitedNode';

/** The player's dragons. */
export class DragonDataNode extends AwaitedNode {
  override getData(): { readonly getAllPower: number; readonly dragons: readonly DragonBean[] } {
    return { getAllPower: 0, dragons: [] };
  }
}
