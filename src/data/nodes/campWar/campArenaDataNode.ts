import type { ShowRecord } from '../../../fight/records';
import { type Health, UNHURT } from '../../troops/health';
import { AwaitedNode } from '../awaitedNode';

/** The camp war. */
export class CampArenaDataNode extends AwaitedNode {
  getRp(): boolean {
    return false;
  }
  isGodInDefTeam(_godId: bigint): boolean {
    return false;
  }
  getGodEnergyCount(_godId: bigint): number {
    return 0;
  }
  getAtkTeamHpInfo(_godId: bigint): Health {
    return UNHURT;
  }
  getDefTeamHpInfo(_godId: bigint): Health {
    return UNHURT;
  }
  showHurtDialog(
    _self: unknown,
    _target: unknown,
    _records: readonly ShowRecord[],
    _recordId: string | undefined,
    _endPanel: unknown,
  ): void {}
  onLoadVideo(_recordId: string, _endPanel: unknown): void {}
}
