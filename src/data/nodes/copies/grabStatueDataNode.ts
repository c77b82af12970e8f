import type { ShowRecord } from '../../../fight/records';
import { AwaitedNode } from '../awaitedNode';

/** The statues that players take from one another. */
export class GrabStatueDataNode extends AwaitedNode {
  showHurtDialog(
    _self: unknown,
    _target: unknown,
    _records: readonly ShowRecord[],
    _recordId: string | undefined,
    _endPanel: unknown,
  ): void {}
  onLoadReport(_recordId: string): void {}
  /** The picture of the title that the player's statue gives him. */
  getMyTitleUrl(): string {
    return '';
  }
}
