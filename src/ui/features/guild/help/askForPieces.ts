import { q_god_debris } from '../../../../data/config/godLookTables';
import { GuildHelpManager } from '../../../../data/config/guild/guildTables';
import { DialogWindowType } from '../../../../framework/dialogTypes';
import { services } from '../../../../framework/services';
import { lang } from '../../../../framework/utils/lang';
import { secondToTimeStr } from '../../../../framework/utils/times';
import { ifConfirmed } from '../../../common/askFirst';
import { openDialog } from '../../../framework/openDialog';
import { ConfirmSelectDlgParam } from './confirmSelectDlg';
import { SelectGodPieceParam } from './selectGodPieceDlg';

/** Leads from the choice of a piece to the request. Those may be asked for whose giving is rewarded. */
export function askForPieces(): void {
  const { GuildNode } = services.data;
  const { helpCd } = GuildNode.helpData;
  if (helpCd > 0) {
    services.floatTip(lang('guildHelpWait', secondToTimeStr(helpCd)));
    return;
  }
  const pieces = q_god_debris.keys().filter(piece => GuildHelpManager.Instance.getItemRewards(piece).length);
  const choice = SelectGodPieceParam.getGuildSelectGodPieceParam(pieces, piece => {
    const ask = ifConfirmed(() => GuildNode.ReqAddGuildHelpInfos(piece));
    openDialog(
      DialogWindowType.ConfirmSelectDlg,
      [ConfirmSelectDlgParam.getGuildConfirmSelectParam(piece, ask)],
      { isModal: true },
    );
  });
  openDialog(DialogWindowType.SelectGodPieceDlg, [choice], { isModal: true });
}
