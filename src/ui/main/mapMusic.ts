import { fights } from '../../core/fights';
import { running } from '../../core/running';
import { GlobalConst } from '../../framework/utils/globalConst';
import { clock } from '../../platform/clock';
import { borrowers } from './mainPageApi';

/** Milliseconds. It is agreed that a newcomer's music begins later. */
const delays = { newRole: 1000, usual: 100 } as const;

/** Soon plays the music of the city or of the fight that is shown, unless another mode comes first. */
export function playMapMusic(isCity: boolean): void {
  const { tempFight, hookFight, displayFight } = fights.center ?? {};
  // A page that borrows the main page's chat may play its own.
  const hasOwnMusic = borrowers.some(page => page.isShown && page.hasOwnMusic);
  const cityMap = hasOwnMusic ? null : fights.mainCityMap?.();
  const map = isCity ? cityMap : (tempFight ?? hookFight ?? displayFight)?.scene._mapBase;
  stopMapMusic();
  if (!map) return;
  const delay = GlobalConst.newRoleFlag ? delays.newRole : delays.usual;
  clock.once(delay, playMapMusic, () => running.process.musicSystem.playMapMusic(map));
}

/** Music that hasn't begun yet stays silent. */
export const stopMapMusic = (): void => clock.clearAll(playMapMusic);
