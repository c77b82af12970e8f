import { AwaitedNode } from '../awaitedNode';

/** The sacrifices. */
export class SacrificeDataNode extends AwaitedNode {
  override getData(): { getSacrificeNum(): number; readonly info?: { readonly potencyCanGet: number } } {
    return { getSacrificeNum: () => 0 };
  }
}
