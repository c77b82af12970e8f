import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import type { ArenaRankPlayerInfo } from '../../../protocol/arena';
import { AwaitedNode } from '../awaitedNode';
import type { RoleInfo } from '../society/roleInfo';

/** The reports of the arena. */
export class ArenaReportNode extends AwaitedNode {
  /** Starts a duel among friends. */
  onCompareNotes(
    _fromType: number,
    _roleId: bigint,
    _enemy: ArenaRankPlayerInfo,
    _returnTo: number,
    _role: RoleInfo,
  ): void {
    services.floatTip(lang('funcNotOpen'));
  }
  override getData(): unknown[] {
    return [];
  }
}
