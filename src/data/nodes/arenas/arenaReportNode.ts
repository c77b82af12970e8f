import type { ArenaRankPlayerInfo } from '../../../protocol/arena';
import { AwaitedNode } from '../awaitedNode';
import type { RoleInfo } from '../society/roleInfo';
import { compareNotes } from './compareNotes';

/** The reports of the arena. */
export class ArenaReportNode extends AwaitedNode {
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
  override getData(): unknown[] {
    return [];
  }
}
