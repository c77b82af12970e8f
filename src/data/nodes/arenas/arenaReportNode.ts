import type { ArenaRankPlayerInfo } from '../../../protocol/arena';
import { type ArenaReportInfo, ResArenaReportInfosMsg } from '../../../protocol/arena';
import { DataNode } from '../dataNode';
import type { RoleInfo } from '../society/roleInfo';
import { compareNotes } from './compareNotes';

/** The reports of the arena. */
export class ArenaReportNode extends DataNode {
  private reports: ArenaReportInfo[] = [];

  init(): void {
    this.on(ResArenaReportInfosMsg, ({ reports }) => {
      this.reports = [...this.reports, ...reports];
    });
  }

  clear(): void {
    this.reports.length = 0;
  }

  /** Starts a duel among friends. */
  onCompareNotes(
    fromType: number,
    roleId: bigint,
    playerInfo: ArenaRankPlayerInfo,
    from: number,
    enemyRole: RoleInfo,
  ): void {
    compareNotes(fromType, roleId, { playerInfo, from, enemyRole });
  }
  override getData(): ArenaReportInfo[] {
    return this.reports;
  }
}
