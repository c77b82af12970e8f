/*
 * Takes the host page's back event and turns one press into one step, trying what lies on top
 * first: notices, the last opened dialog, the chat, an exploration, a fight, and at last the page.
 * The first that applies uses the press up, so the order of the branches decides what closes. The
 * login screen's panels are an exception: they are hidden and the press goes on. During a lesson
 * the button does nothing.
 */
import { fights } from '../../../core/fights';
import { GameConfig } from '../../../core/gameConfig';
import { hostPage } from '../../../core/hostPage';
import { SDKOperate } from '../../../core/shell/sdkOperate';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import { services } from '../../../framework/services';
import { GameUtils } from '../../../framework/utils/gameUtils';
import { neighbours } from '../neighbours';
import { uiState } from '../utils/uiState';
import type { UISystem } from './uiSystem';

/** What lies over the login screen. */
interface LoginPanels {
  showRule(show: boolean): void;
  showNotice(show: boolean): void;
  showServerList(show: boolean): void;
}

/** The device's back button: one press goes one step back, wherever the player is. */
export class BackButtonHandler {
  static readonly CloseWarResultPageMsg = 'CloseWarResultPage';

  constructor(private readonly uiSystem: Pick<UISystem, 'getOpeningDialogs' | 'maskUIisShow'>) {
    // The event holds one function, so a handler built later takes the place of this one.
    hostPage.backButtonEvent = () => this.onBack();
  }

  onBack(): void {
    if (services.isGuiding()) return;
    const login = services.loginScreen.current as Partial<LoginPanels> | null;
    login?.showRule?.(false);
    login?.showNotice?.(false);
    login?.showServerList?.(false);
    if (neighbours.closeNotices?.()) return;

    const top = this.uiSystem.getOpeningDialogs().at(-1);
    const exploration = neighbours.explorations.find(({ isActive }) => isActive);
    // The result of a war is closed by an event instead of its own `goBack`; other dialogs decide
    // themselves what a step back means.
    if (top?.dialogType === DialogWindowType.WarResultCmd) {
      MsgDispatcher.Instance.sendEvent(BackButtonHandler.CloseWarResultPageMsg, true);
    } else if (top) top.getDialog()?.goBack();
    else if (neighbours.mainPage && GameUtils.ChatShow) neighbours.mainPage.showChatPanel(false);
    else if (exploration) {
      // Leaves only the fight. The exploration stays active, so it takes another press to close
      // it.
      if (exploration.isFighting) fights.page?.onLeave();
      else exploration.close();
    } else if (services.engineState() === GameConfig.StateBattleTemp) {
      // While leaving isn't offered the press ends here without effect, and doesn't fall through
      // to `leavePage`.
      if (fights.page?.isLeaveVisible) fights.page.onLeave();
    } else this.leavePage();
  }

  private leavePage(): void {
    // Under a cover something is still on its way: who has waited too long for it doesn't mean to leave the game.
    const isMainPage = uiState.isPageMainShow && !this.uiSystem.maskUIisShow;
    // Off the main page, or under a cover, neither branch applies and just the frame's page is
    // closed.
    if (isMainPage && services.engineState() === GameConfig.StateBattle)
      neighbours.mainPage?.setBattleStatus(false);
    else if (isMainPage && SDKOperate.hasSDKMethod('ShowExitView')) SDKOperate._callSDK('ShowExitView');
    neighbours.frame?.closePage();
  }
}
