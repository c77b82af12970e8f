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

/** How many windows the player has asked for that open with an answer. */
let wishes = 0;

/**
 * For an answer that opens a window, and comes late on a slow line: whoever has gone elsewhere meanwhile, or has asked for
 * another window, is left in peace, and `otherwise` runs.
 */
export function ifStillHere<A extends unknown[]>(
  open: (...answer: A) => void,
  otherwise = () => {},
): (...answer: A) => void {
  const isHere = placeOfNow();
  const wish = ++wishes;
  return (...answer) => {
    if (wish === wishes && isHere()) open(...answer);
    else otherwise();
  };
}
