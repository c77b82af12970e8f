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
      // A fight that ends while all are asked for is told by itself, and once more among them.
      const others = this.reports.filter(known => !reports.some(report => isSameFight(report, known)));
      this.reports = [...others, ...reports];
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

/** Not by its record, for which a server may make a new name each time. */
const isSameFight = (a: ArenaReportInfo, b: ArenaReportInfo) =>
  a.mathTimeStamp === b.mathTimeStamp && a.enemyRoleId === b.enemyRoleId;
