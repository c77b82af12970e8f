import { closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import type { DialogType } from '../../../framework/dialogTypes';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { neighbours } from '../../framework/neighbours';
import { GameNoticeMgr } from '../notices/gameNoticeMgr';

const offers = [DialogWindowType.FirstRe, DialogWindowType.ActivityGuideDlg];

/** Closes what would stand in the way of a step of the tutorial. */
export function makeRoom(): void {
  if (neighbours.mainPage && GameUtils.ChatShow) neighbours.mainPage.showChatPanel(false);
  if (services.engineState() === GameConfig.StateBattleTemp)
    close([DialogWindowType.FightHaloTips, DialogWindowType.DragonSkillPreDlg]);
  closeDialogByType(DialogWindowType.InsufficientTip);
  GameNoticeMgr.close();
}

/** What asks for money waits until the player is free. */
export const closeOffers = (): void => close(offers);

function close(dialogs: readonly DialogType[]): void {
  for (const dialog of dialogs) closeDialogByType(dialog);
}
