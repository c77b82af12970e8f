/*
 * Builds the offer to ask for hero pieces and leads the player through two modal dialogs, first
 * the choice and then the confirmation. The chosen piece is passed along in callbacks, and the
 * request goes out only at the end of that chain.
 */
import { q_god_debris } from '../../../../data/config/godLookTables';
import { GuildHelpManager } from '../../../../data/config/guild/guildTables';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { secondToTimeStr } from '../../../../framework/utils/times';
import { ResGuildHelpPersonalInfoMsg } from '../../../../protocol/guildHelp';
import { ifConfirmed } from '../../../common/askFirst';
import type { Offer } from '../../../framework/offers';
import { openDialog } from '../../../framework/openDialog';
import { ConfirmSelectDlgParam } from './confirmSelectDlg';
import { SelectGodPieceParam } from './selectGodPieceDlg';

/** A request for pieces of heroes, once every few hours. */
export function pieceRequest(): Offer {
  // Read when the offer is built, so a caller must ask for a new offer to see the wait run down. A
  // helpCd of 90 gives a reason that names the time left; 0 gives false, and nothing stands in the
  // way.
  const { helpCd } = services.data.GuildNode.helpData;
  return {
    told: ResGuildHelpPersonalInfoMsg,
    whyNot: helpCd > 0 && lang('guildHelpWait', secondToTimeStr(helpCd)),
    does: askForPieces,
  };
}

/** Leads from the choice of a piece to the request. Those may be asked for whose giving is rewarded. */
function askForPieces(): void {
  const { GuildNode } = services.data;
  const pieces = q_god_debris.keys().filter(piece => GuildHelpManager.Instance.getItemRewards(piece).length);
  const choice = SelectGodPieceParam.getGuildSelectGodPieceParam(pieces, piece => {
    // Keeps the piece picked in the first dialog, so the second needs only to confirm it.
    const ask = ifConfirmed(() => GuildNode.ReqAddGuildHelpInfos(piece));
    openDialog(
      DialogWindowType.ConfirmSelectDlg,
      [ConfirmSelectDlgParam.getGuildConfirmSelectParam(piece, ask)],
      { isModal: true },
    );
  });
  openDialog(DialogWindowType.SelectGodPieceDlg, [choice], { isModal: true });
}
