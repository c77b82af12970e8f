import { closeDialogByType } from '../../../core/dialogs';
import { GameConfig } from '../../../core/gameConfig';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { neighbours } from '../../framework/neighbours';
import { GameNoticeMgr } from '../notices/gameNoticeMgr';

const inEveryStep = [186, 400, 85];
const inFights = [DialogWindowType.FightHaloTips, 350];
const offers = [DialogWindowType.FirstRe, DialogWindowType.ActivityGuideDlg];

/** Closes what would stand in the way of a step of the tutorial. */
export function makeRoom(): void {
  if (neighbours.mainPage && GameUtils.ChatShow) neighbours.mainPage.showChatPanel(false);
  if (services.engineState() === GameConfig.StateBattleTemp) close(inFights);
  close(inEveryStep);
  GameNoticeMgr.close();
}

/** What asks for money waits until the player is free. */
export const closeOffers = (): void => close(offers);

function close(dialogs: readonly number[]): void {
  for (const dialog of dialogs) closeDialogByType(dialog);
}
