import { closeDialogByType } from '../../../core/dialogs';
import { DialogWindowType as Type } from '../../../framework/dialogTypes';
import type { GuildRedPacketBean } from '../../../protocol/guildHelp';
import { openDialog } from '../../framework/openDialog';

/** The windows that the guild's data opens and closes. */
export const guildWindows = {
  openRedPkgTip: (packet: GuildRedPacketBean) => openDialog(Type.RedPkgTipDialog, packet, { isModal: true }),
  closeRedPkgTip: () => closeDialogByType(Type.RedPkgTipDialog),
  /** `gotNow` right after the player took his share, which is the last in the list. */
  showGuildPkgResult(redId: bigint, gotNow: boolean, autoOpenNext = false): void {
    openDialog(Type.GuildPkgResult, redId, { isModal: true, others: [gotNow, autoOpenNext] });
  },
  closeGodPieceChoice: () => closeDialogByType(Type.SelectGodPieceDlg),
  closeMercenaryReturn: () => closeDialogByType(Type.GuildAssGodRevDlg),
};
