import type { ShowRecord } from '../../../fight/records';
import { AwaitedNode } from '../awaitedNode';
import type { RoleInfo } from '../society/roleInfo';

/** The statues that players take from one another. */
export class GrabStatueDataNode extends AwaitedNode {
  override getData() {
    return { getThreeStatueRoleInfo: (_statueId: number): RoleInfo | undefined => undefined };
  }
  reqStatueHeadInfo(): void {}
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
