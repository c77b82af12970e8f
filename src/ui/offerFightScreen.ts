/*
 * Connects fights with the rest of the UI by filling the members of `fightScreen` with functions
 * and objects from here. One call of `offerFightScreen` sets them all. Most of the work happens
 * later, when a member is called: the cover goes through `services`, pages and results through the
 * framework's own openers. Loading the views has an order of its own, since the effects are
 * prepared after the packages. A war result may bring a second dialog with it, which waits in the
 * player's data.
 */
import { fightScreen } from '../fight/ports';
import { DialogWindowType } from '../framework/dialogTypes';
import { services } from '../framework/services';
import { UIMsgType } from '../framework/uiMsgType';
import { createView } from '../platform/kit/build';
import { LeaveCopyTipWindow } from './common/windows/leaveCopy';
import { UIEffectManager } from './effects/uiEffectManager';
import { getWarResultVO } from './framework/descriptors';
import { neighbours } from './framework/neighbours';
import { openDialog } from './framework/openDialog';
import { openPage } from './framework/openPage';
import { ObtainItemTipsController } from './framework/tips/obtainItemTipsController';
import type { WarResultVO } from './framework/warResults';
import { idlePage } from './main/hook/idlePage';

/** The look of the cover that hides a fight while it loads. */
const DOOR = 3;
/**
 * The look of the cover when it carries a text; without one `DOOR` is used.
 */
const PLAIN_DOOR = 1;

/** Lets fights reach the screen. The battle page puts itself there. */
export function offerFightScreen(): void {
  // A missing or empty text gives look 3, any other text look 1.
  fightScreen.showDoor = text => services.modalWait(true, text, { look: text ? PLAIN_DOOR : DOOR });
  fightScreen.hideDoor = () => services.modalWait(false);
  fightScreen.announceItem = (id, count) => ObtainItemTipsController.instance.handleObtainItemTip(id, count);
  // The page is looked up at each call, so nothing happens while there is no main page.
  fightScreen.showBattleStatus = () => neighbours.mainPage?.showHookFight();
  fightScreen.results = { getWarResultVO, LeaveCopyTipWindow, openWarResult, openPage };
  fightScreen.mainPage = idlePage;
  const effects = UIEffectManager.Instance;
  effects.init();
  fightScreen.effects = effects;
  fightScreen.showHookSceneMask = effects.showHookSceneMask;
  fightScreen.loadViews = async () => {
    // The two packages load side by side. If either fails, the promise rejects and `prepareRes`
    // isn't reached.
    await Promise.all([services.loadViews('D3'), services.loadViews('D3FightFont')]);
    // Has to stay behind the await, so that both packages are loaded when the effects prepare
    // themselves.
    effects.prepareRes();
  };
  // Turns undefined into null, so that the caller has one value for a view that wasn't made.
  fightScreen.createView = (packageName, name) => createView(packageName, name) ?? null;
}

/**
 * Opens the result first and then, if one is waiting, the dialog kept in `GMLvUpVO`. `hasLeft`
 * isn't used here but handed on to the dialog as `others`.
 */
function openWarResult(result: WarResultVO, onHidden: () => void, hasLeft?: boolean): void {
  openDialog(DialogWindowType.WarResultCmd, result, {
    isModal: true,
    others: hasLeft,
    // The wrapper keeps whatever the dialog passes to its handler away from `onHidden`.
    hideHandler: () => onHidden(),
  });
  const player = services.data.CharactorNode;
  if (player.GMLvUpVO) services.sendUIMsg(UIMsgType.openDialog, player.GMLvUpVO);
  // Cleared once it is sent, or the next war result would open the same dialog again.
  player.GMLvUpVO = null;
}
