import type { GodInfo } from '../../../protocol/godRecords';
import { DialogWindowType } from '../dialogTypes';
import { openDialog } from '../openDialog';

/**
 * Tells all about a hero: the player's own, another player's, or without a god id any hero of the model. With its
 * record nobody is asked for it.
 */
export function openGodDetailDialog(
  ownerId: bigint | null,
  godId: bigint | null,
  modelId: number,
  god: GodInfo | null = null,
  preview = 0,
  serverId: number | null = null,
): void {
  const args = { playerId: ownerId, serverId, godId, godModeId: modelId, preview };
  openDialog(DialogWindowType.GodDetailInfoTip, args, { others: god, isModal: true });
}

/** The same for a hero that the player only borrows or tries out. */
export function openGodDetailDlg(god: GodInfo): void {
  openDialog(DialogWindowType.GodDetailInfoTip, {}, { others: god, isModal: true });
}
