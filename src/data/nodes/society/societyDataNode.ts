import type { RelationInfoBean } from '../../../protocol/relations';
import { AwaitedNode } from '../awaitedNode';

/** Friends, and those who want to be. */
export class SocietyDataNode extends AwaitedNode {
  readonly m_fpPoint: bigint = 0n;
  readonly SociInfoData: ReadonlyMap<number, ReadonlyMap<string, RelationInfoBean>> = new Map();
  readonly SociAddList: readonly RelationInfoBean[] | null = null;
  getDataByType(type: number) {
    return this.SociInfoData.get(type);
  }
}
