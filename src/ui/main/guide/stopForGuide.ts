import { GameCenter } from '../../../fight/entry/gameCenter';

/**
 * The fight that is shown stands still until the tutorial lets it go on. A missile on its way may end it meanwhile:
 * it is let go all the same, as the idle fight goes on after its boss.
 */
export function stopForGuide(stop: boolean): void {
  const fight = GameCenter.displayFight;
  if (!fight || fight.isDeleted || (stop && fight.m_checkedFightOver)) return;
  fight.pauses.setPauseFighting(stop);
  if (stop) fight.onPauseForGuide();
  else fight.onContinueFromGuide();
}
