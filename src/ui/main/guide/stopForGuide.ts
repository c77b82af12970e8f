import { GameCenter } from '../../../fight/entry/gameCenter';

/** The fight that is shown stands still until the tutorial lets it go on. */
export function stopForGuide(stop: boolean): void {
  const fight = GameCenter.displayFight;
  if (!fight || fight.isDeleted || fight.m_checkedFightOver) return;
  fight.setPauseFighting(stop);
  if (stop) fight.onPauseForGuide();
  else fight.onContinueFromGuide();
}
