/*
 * Leads a player to the editor of his battle royale troops and saves what he arranges there. The
 * editor hands the arrangement back through a callback, and saving goes on from the season's
 * message. A save that succeeds closes the formation, runs `onSaved` and shows a tip, in this
 * order.
 */
import { whenTold } from '../../../core/whenTold';
import { CopyTypeName } from '../../../data/config/copyTypeName';
import { type ArrangedTroops, OpeningType } from '../../../data/troops/selectGodParam';
import { TroopGroup } from '../../../data/troops/troopIndex';
import { WarTeamMsg } from '../../../data/troops/warTeamMsg';
import { services } from '../../../framework/services';
import { lang } from '../../../framework/utils/lang';
import { ResBRSeasonInfoMsg } from '../../../protocol/battleRoyale';
import { askFirst } from '../askFirst';

/** Offers the editor to a player who has no troop in the battle royale. */
export function editorFightTeamTips(): void {
  // One filled place in one troop is enough for the question to be left out.
  const troops = TroopGroup.battleRoyale.map(index => WarTeamMsg.Instance.getWarTeam(index));
  if (!troops.flat().some(Boolean)) askFirst(lang('royaleSetTroops'), () => openEditorTeamDlg());
}

export function openEditorTeamDlg(index = 0, onSaved?: () => void): void {
  const troops = WarTeamMsg.Instance;
  const save = (arranged: unknown) => {
    // The season is read when saving and not when opening, as its stage may change while the
    // player arranges. Outside the stage nothing is sent and `onSaved` doesn't run.
    const { season } = services.data.BattleRoyaleNode.getData();
    if (!season.isStageBegin) {
      troops.closeFormation();
      season.tipOpenSeasonTime();
      return;
    }
    troops.ReqEditGodTroopGroup(troops.editsOf(arranged as ArrangedTroops), () => {
      troops.closeFormation();
      onSaved?.();
      services.floatTip(lang('205301'));
    });
  };
  const named = {
    zoneModelId: CopyTypeName.copyBattleRoyale,
    troopIndex: [...TroopGroup.battleRoyale],
    multiple: true,
    index,
  };
  troops.OpenSelectGodPage(
    named,
    null,
    arranged => whenTold(ResBRSeasonInfoMsg, () => save(arranged)),
    OpeningType.save,
  );
}
