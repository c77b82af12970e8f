import { DialogWindowType } from '../framework/dialogTypes';
import { ofPlayer } from '../framework/ofPlayer';
import { services } from '../framework/services';
import { GameUtils } from '../framework/utils/gameUtils';
import { clock } from '../platform/clock';
import { DisplayLayerManager } from './displayLayerManager';
import { fights } from './fights';
import { GameConfig } from './gameConfig';

/** Milliseconds between two looks whether a fight's end has been seen. */
const LOOK_AGAIN = 100;

/** The fight or the page that the player is in; nothing on the main page. */
export function whereabouts(): string | number | undefined {
  const { pageUI_InShow, pageInShowUIType } = DisplayLayerManager.Instance;
  if (services.engineState() === GameConfig.StateBattleTemp) return GameConfig.StateBattleTemp;
  return pageUI_InShow ? pageInShowUIType : undefined;
}

/** Tells later whether the player is still there. From a fight he comes back by himself. */
export function placeOfNow(): () => boolean {
  const from = whereabouts();
  return () => from === GameConfig.StateBattleTemp || whereabouts() === from;
}

/** Whether a fight is on its way, or runs, whose end the player hasn't seen. The server may have told it long since. */
export const isOutcomeUnseen = (): boolean =>
  fights.aboutToFight ||
  (services.engineState() === GameConfig.StateBattleTemp &&
    fights.center?.tempFight?.isFighting() !== false &&
    !GameUtils.dialogWindow?.hasShowingByWindowType(DialogWindowType.WarResultCmd));

/**
 * For what would give away how a fight ends, such as a gain of power: all that comes during the fight is told together, with
 * the result. Anything else is told at once.
 */
export function tellWithResult<Gain>(tell: (gains: readonly Gain[]) => void): (gain: Gain) => void {
  const untold = ofPlayer<Gain[]>([]);
  const tellAll = () => {
    if (isOutcomeUnseen()) clock.once(LOOK_AGAIN, untold, tellAll);
    else if (untold.length) tell(untold.splice(0));
  };
  return gain => {
    untold.push(gain);
    tellAll();
  };
}

const isOnResult = () => services.uiSystem.hasDialogOpening(DialogWindowType.WarResultCmd);

/** The window that the player has asked for last, of those that open with an answer. */
let wished: { readonly thing: unknown } = { thing: undefined };

/**
 * For an answer that opens a window, and comes late on a slow line: whoever has gone elsewhere meanwhile, has asked for
 * another window, or reads the result of a fight that has come since, is left in peace, and `otherwise` runs.
 *
 * A window that takes several answers, one after the other, names the `thing` that it is about: whoever taps on and on asks
 * for the same, which opens once, and doesn't begin to wait anew with each tap.
 */
export function ifStillHere<A extends unknown[]>(
  open: (...answer: A) => void,
  otherwise = () => {},
  thing?: unknown,
): (...answer: A) => void {
  const isHere = placeOfNow();
  const hadResult = isOnResult();
  if (thing === undefined || thing !== wished.thing) wished = { thing };
  const wish = wished;
  return (...answer) => {
    if (wish !== wished || !isHere() || (isOnResult() && !hadResult)) {
      otherwise();
      return;
    }
    if (thing !== undefined) wished = { thing: undefined };
    open(...answer);
  };
}
