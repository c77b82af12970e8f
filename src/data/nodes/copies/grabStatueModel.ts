import type { StatueReport } from '../../../protocol/roleRecords';
import type { StatueInfo, StatueTask } from '../../../protocol/statue';
import { RoleInfo } from '../society/roleInfo';

export const StatueTaskState = { open: 0, finished: 1, rewarded: 2 } as const;

/** What the server has told of the statues. */
export class GrabStatueModel {
  static readonly MSG_UPDATE_INFO = 'GrabStatue_updateInfo';
  static readonly MSG_UPDATE_REPORT = 'GrabStatue_updateReport';
  static readonly MSG_CHALLENGE = 'GrabStatue_challenge';
  static readonly MSG_UPDATE_TIME = 'GrabStatue_time';

  /** The server's time from which the player may challenge again. */
  challengeTime = 0;
  statueList: readonly StatueInfo[] = [];
  statueDict = new Map<number, StatueInfo>();
  /** Milliseconds for which a statue's reports are not asked for again. */
  reportOverTime = 60_000;
  reportDict = new Map<number, { reports: readonly StatueReport[]; arrival: number }>();
  tasks: StatueTask[] = [];
  threeStatueInfo: readonly StatueInfo[] = [];
  /** The statue that the player holds, 0 for none. */
  titleId = 0;
  tickets = 0;
  boughtTickets = 0;

  getThreeStatueInfo(statueId: number): StatueInfo | undefined {
    return this.threeStatueInfo.find(statue => statue.modelId === statueId);
  }

  /** A statue without a holder has a role whose id is 0. */
  getThreeStatueRoleInfo(statueId: number): RoleInfo | undefined {
    const statue = this.getThreeStatueInfo(statueId);
    return statue && new RoleInfo(statue.owner.role);
  }
}
