import { DialogWindowType } from '../../framework/dialogTypes';
import { GameUtils } from '../../framework/utils/gameUtils';
import { getDialogPosition } from '../framework/descriptors';
import { type DialogOptions, openDialog } from '../framework/openDialog';

/** The runner's screens cover all that lies behind them. */
export const runnerLook = (): DialogOptions => ({
  isModal: true,
  bgType: 8,
  realXY: getDialogPosition(0, 0),
});

/** The small game with which some editions begin. `done` runs however its stage map is closed. */
export function openBreakThrough(done?: () => void): void {
  // After a lost connection the login asks again, while the player still runs: the first `done` waits.
  if (GameUtils.dialogWindow?.hasShowingByWindowType(DialogWindowType.BreakThroughStage)) return;
  const hideHandler = () => done?.();
  openDialog(DialogWindowType.BreakThroughStage, null, {
    ...runnerLook(),
    hideHandler,
    forceRunHandler: true,
  });
}
