import { AwaitedNode } from '../awaitedNode';

export interface GVGMatchModel {
  readonly errCode: number;
  readonly isRegister: boolean;
  readonly rank: number;
  /** 0 to 5, and the seconds that are left of it. */
  readonly period: number;
  readonly periodCDTime: number;
  readonly lastChampion: string;
  readonly lastBadgeQid: number;
}
/** The events that tell of changes in the guild war. */
export const GVGMatchModel = {
  MSG_UPDATE_TIMER: 'GVGMatch_updateTimer',
  MSG_UPDATE_INFO: 'GVGMatch_updateInfo',
  MSG_UPDATE_ZONE: 'GVGMatch_updateZone',
  MSG_NEXT_PERIOD: 'GVGMatch_nextPeriod',
  MSG_NEXT_MATCH: 'GVGMatch_nextMatch',
  MSG_REFRESH_DIEOUT: 'GVGMatch_refreshDieout',
} as const;

/** The rounds of the guild war. */
export class GVGMatchDataNode extends AwaitedNode {
  readonly canEnter: boolean = false;
  readonly lastSeasonCleared: boolean = false;
  override getData(): GVGMatchModel | undefined {
    return undefined;
  }
  startTimer(): void {}
  stopTimer(): void {}
}
