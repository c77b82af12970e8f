import { DialogWindowType } from '../../framework/dialogTypes';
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
  const hideHandler = () => done?.();
  openDialog(DialogWindowType.BreakThroughStage, null, {
    ...runnerLook(),
    hideHandler,
    forceRunHandler: true,
  });
}
