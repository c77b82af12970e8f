/*
 * Wires the layers of the client together through the shared services, then creates GameMain.
 * Views, game and 3D stage are put there as functions that import their code when called, so it
 * need not be loaded at the start.
 */
import { GameMain } from './core/gameMain';
import { offerCore } from './core/offerCore';
import { load3D } from './d3/ui/onDemand';
import { offerTables } from './data/offerTables';
import { services } from './framework/services';
import { findPackage } from './platform/kit/package';
import { loadCode } from './platform/lateLoads';
import './ui/common';
import { offerUI } from './ui/framework/system/offerUI';
import { offerLogin } from './ui/login';

let game: Promise<void> | undefined;

/** Puts the layers of the client together and starts it, with or without a screen. */
export function startClient(): GameMain {
  offerCore();
  offerTables();
  offerUI();
  offerLogin();
  services.loadViews = async name =>
    !!findPackage(name) || (await loadCode(() => import('./ui/loadViews'))).loadViews(name);
  // Calls that overlap or come later share one promise, so offerGame() isn't run again after it
  // succeeds.
  services.loadGame = () => (game ??= loadGame());
  services.loadStage = async () => {
    // Both loads run side by side, and the stage is given only when 3D is there too.
    const [{ PreloadResBusiness }] = await Promise.all([
      loadCode(() => import('./d3/res/preloadResBusiness')),
      load3D(),
    ]);
    return PreloadResBusiness;
  };
  return new GameMain();
}

async function loadGame(): Promise<void> {
  try {
    const { offerGame } = await loadCode(() => import('./game'));
    offerGame();
  } catch (error) {
    // The next press on "Start" begins anew.
    game = undefined;
    // Thrown on, so that whoever waits for the game learns of the failure.
    throw error;
  }
}
