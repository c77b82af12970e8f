import type { ShowRecord } from '../../../fight/records';
import { type Health, UNHURT } from '../../troops/health';
import { AwaitedNode } from '../awaitedNode';

export interface CampStanding {
  readonly serverId: number;
  readonly serverName: string;
  readonly rank: number;
  readonly camp: number;
  readonly nodeNum: number;
  readonly killNum: number;
}

export class CampArenaModel {
  static readonly MSG_UPDATE_INFO = 'CampArena_updateInfo';
  static readonly MSG_UPDATE_TIMER = 'CampArena_updateTimer';
  static readonly MSG_UPDATE_PERIOD = 'CampArena_updatePeriod';
  static readonly MSG_NEXT_PERIOD = 'CampArena_nextPeriod';

  /** 0 while the war is held. */
  status = -1;
  period = 0;
  campInfos: readonly CampStanding[] = [];
  // seconds
  crossServerTime = 0;
  matchStartTime = 0;
  matchEndTime = 0;
  matchCDTime = 0;
}

/** The camp war. */
export class CampArenaDataNode extends AwaitedNode {
  private readonly model = new CampArenaModel();
  override getData(): CampArenaModel {
    return this.model;
  }
  reqCampArenaInfo(): void {}
  isInMatchStartCD(): boolean {
    return false;
  }
  getMyCampId(): number {
    return 0;
  }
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
