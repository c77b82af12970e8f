import { GameConfig } from '../../../core/gameConfig';
import { ResPath } from '../../../core/resPath';
import { DialogWindowType } from '../../../framework/dialogTypes';
import { Message } from '../../../framework/message';
import { MsgDispatcher } from '../../../framework/msgDispatcher';
import type { Cover } from '../../../framework/services';
import { services } from '../../../framework/services';
import { UIMsgType } from '../../../framework/uiMsgType';
import { ownClock } from '../../../framework/utils/calendar';
import { clock } from '../../../platform/clock';
import { getDialogWindowVO } from '../descriptors';
import type { DialogWindowVO } from '../dialogVo';
import { MaskVO } from '../system/maskVo';
import { uiState } from './uiState';

// Opening dialogs, the cover while the player waits, and the way back to the main page.

export function openDialogWindow(vo: DialogWindowVO): void {
  services.sendUIMsg(UIMsgType.openDialog, vo);
}

/** Covers the screen while the player has to wait, or uncovers it. */
export function ModalWait(
  show: boolean,
  text: string | null = '',
  { look = 0, isHide = false, onEnded = null, channel = 0 }: Cover = {},
): void {
  services.sendUIMsg(UIMsgType.mask, new MaskVO(show, text ?? '', look, isHide, onEnded, channel));
}

/** Tells those who wait for the player that he is back on the main page, once nothing covers it any more. */
export function backPageMain(): void {
  const playing: readonly string[] = [GameConfig.StateBattle, GameConfig.StateGameing];
  if (!playing.includes(services.engineState())) return;
  clock.frameOnce(10, backPageMain, tellBackOnMainPage);
}

function tellBackOnMainPage(): void {
  if (services.uiSystem.getOpeningDialogs().length || services.isGuiding()) return;
  if (uiState.isMainAndGuideInited && uiState.isPageMainShow) {
    MsgDispatcher.Instance.sendEvent(Message.BACK_MAIN_PAGE);
  }
}

/** The daily tasks: 0 for the day's, 1 for the week's, 2 for achievements. */
export function getDailyDialogVo(tab?: number): DialogWindowVO {
  return Object.assign(getDialogWindowVO(DialogWindowType.Daily), { args: tab ?? null });
}

/** The main city by day, in the evening and at night: a picture for phones, and a wide one. */
export const getMainCityBgUrl = (): string => `${ResPath.mainCityPath}zjm_city_bg${cityHour()}.jpg`;
export const getMainCityBgUrlByPc = (): string => `${ResPath.mainCityPath}zjm_city_bg_pc${cityHour()}.jpg`;

function cityHour(): '' | 2 | 3 {
  const { hours } = ownClock(clock.wallTime());
  if (hours < 6 || hours >= 21) return 3;
  return hours >= 18 ? 2 : '';
}
