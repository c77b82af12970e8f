import { DialogWindowType } from '../framework/dialogTypes';
import { services } from '../framework/services';
import { DisplayLayerManager } from './displayLayerManager';
import { GameConfig } from './gameConfig';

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
