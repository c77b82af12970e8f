import { godForShow } from '../../../data/nodes/player/godForShow';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import type { GodInfo } from '../../../protocol/godRecords';
import { openDialog } from '../openDialog';

interface ShownHero {
  modelId: number;
  ownerId?: bigint | null;
  godId?: bigint | null;
  god?: GodInfo | null;
  preview?: number;
  serverId?: number | null;
}

/**
 * Tells all about a hero: the player's own, another player's, or without a god id any hero of the model. With its
 * record nobody is asked for it.
 */
export function openGodDetailDialog({ modelId, god = null, preview = 0, ...hero }: ShownHero): void {
  const { ownerId = null, godId = null, serverId = null } = hero;
  // A prize or an offer is nobody's hero yet: the server would know nothing of it.
  const isModel = !god && !godId && (!ownerId || ownerId === services.data.CharactorAllInfo?.personId);
  const args = { playerId: ownerId, serverId, godId, godModeId: modelId, preview: isModel ? 1 : preview };
  openDialog(DialogWindowType.GodDetailInfoTip, args, {
    others: isModel ? godForShow(modelId, {}) : god,
    isModal: true,
  });
}

/** The same for a hero that the player only borrows or tries out. */
export function openGodDetailDlg(god: GodInfo): void {
  openDialog(DialogWindowType.GodDetailInfoTip, {}, { others: god, isModal: true });
}
