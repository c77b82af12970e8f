import { DialogWindowType } from '../../framework/dialogTypes';
import { services } from '../../framework/services';
import type { WarResultVO } from '../../ui/framework/warResults';

/** The button that a result has beside "confirm". */
export const NextFight = { none: 0, again: 1, nextStage: 2 } as const;

/** The client has one such record: make it, and show it before another fight ends. */
export function warResult(
  copyType: number,
  endPanel: unknown,
  clientFightData: unknown,
  othersData: unknown = null,
  nextFightState: number = NextFight.none,
): WarResultVO {
  const result = services.windows.getWarResultVO(copyType, endPanel, clientFightData, othersData);
  return Object.assign(result, { nextFightState });
}

/** The replay of a stored report has entered no zone, so its result has none to leave. */
export const ofReport = (report: unknown, result: WarResultVO): WarResultVO =>
  Object.assign(result, { isVideo: !!report });

/**
 * `onHidden` leads the player on. It doesn't run when the window gives way to a replay, or never opens. So what the fight
 * has changed is asked for when it ends: the page behind the window shows it, too.
 */
export function showResultDialog(result: WarResultVO, onHidden?: (() => void) | null): void {
  const hideHandler = onHidden ? () => onHidden() : null;
  services.openDialog(DialogWindowType.WarResultCmd, { args: result, isModal: true, hideHandler });
}

/** Whether the windows after a fight are open, or about to be. */
export const isResultShown = (): boolean =>
  services.uiSystem.inCopyResuiting || services.uiSystem.hasDialogOpening(DialogWindowType.WarResultCmd);
