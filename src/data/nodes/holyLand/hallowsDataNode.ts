import { AwaitedNode } from '../awaitedNode';

/** The hallows. */
export class HallowsDataNode extends AwaitedNode {
  /** The hallow that a troop carries, 0 for none. */
  GetTroopHolyId(_troop: number, _isMine: boolean): number {
    return 0;
  }
  getHolyPower(_holyId: number, _isMine: boolean, _isPeak: boolean): number {
    return 0;
  }
}
