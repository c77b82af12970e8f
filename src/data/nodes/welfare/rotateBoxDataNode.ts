import { AwaitedNode } from '../awaitedNode';

/** The turning reward box. */
export class RotateBoxDataNode extends AwaitedNode {
  override getData() {
    return { hasRotateBox: false, turntableId: 0n };
  }
  reqTurntableBoxPanel(_turntableId: bigint): void {}
}
