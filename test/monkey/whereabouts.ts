import { DisplayLayerManager } from '../../src/core/displayLayerManager';
import { GameConfig } from '../../src/core/gameConfig';
import { DialogWindowType } from '../../src/framework/dialogTypes';
import { services } from '../../src/framework/services';
import { GameUtils } from '../../src/framework/utils/gameUtils';
import { uiState } from '../../src/ui/framework/utils/uiState';
import { uiSystem } from '../screens/sitting';

export const isLoggedOut = (): boolean => !!services.loginScreen.current;

export const isFighting = (): boolean => services.engineState() === GameConfig.StateBattleTemp;

/** By the mask that says "wait". */
export const isCovered = (): boolean => uiSystem().maskUIisShow;

export const isAtHome = (): boolean =>
  uiState.isPageMainShow && !screens().length && !GameUtils.ChatShow && !isCovered();

/** Whether the window for rewards waits behind a dialog, as it does on the campaign map. */
export const areRewardsHeldBack = (): boolean =>
  uiSystem().hasWait(DialogWindowType.GetGiftTip) && uiSystem().hasDialogOpening();

/** It lies under all others, and is named when there are none. */
export const MAIN_PAGE = 'the main page';

export const whereabouts = (): string => screens().join(', ') || MAIN_PAGE;

/** What lies over the main page. */
function screens(): string[] {
  const system = uiSystem();
  return [
    ...(isFighting() ? ['a fight'] : []),
    ...(system.hasOpeningPage() ? [`page ${DisplayLayerManager.Instance.pageInShowUIType}`] : []),
    ...system.getOpeningDialogs().map(({ dialogType }) => `dialog ${dialogType}`),
  ];
}
