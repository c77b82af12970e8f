import { services } from '../framework/services';
import { DisplayLayerManager } from './displayLayerManager';
import { GameConfig } from './gameConfig';

/** The fight or the page that the player is in; nothing on the main page. */
export function whereabouts(): string | number | undefined {
  const { pageUI_InShow, pageInShowUIType } = DisplayLayerManager.Instance;
  if (services.engineState() === GameConfig.StateBattleTemp) return GameConfig.StateBattleTemp;
  return pageUI_InShow ? pageInShowUIType : undefined;
}

/**
 * For an answer that opens a window, and comes late on a slow line: whoever has gone elsewhere meanwhile is left in
 * peace, and `otherwise` runs. From a fight he comes back by himself.
 */
export function ifStillHere<A extends unknown[]>(
  open: (...answer: A) => void,
  otherwise = () => {},
): (...answer: A) => void {
  const from = whereabouts();
  return (...answer) => {
    if (from === GameConfig.StateBattleTemp || whereabouts() === from) open(...answer);
    else otherwise();
  };
}
