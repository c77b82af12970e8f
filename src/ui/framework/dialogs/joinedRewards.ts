import { DialogWindowType } from '../../../framework/dialogTypes';
import type { DialogWindowVO } from '../dialogVo';

/**
 * Puts the rewards of an opening that the player hasn't seen, or hasn't closed yet, before those of the one that takes
 * its place: else he would never hear of them. Tells whether both are lists of rewards.
 */
export function joinRewards(earlier: DialogWindowVO, later: DialogWindowVO): boolean {
  const areRewards = later.type === DialogWindowType.GetGiftTip;
  if (!areRewards || !Array.isArray(earlier.args) || !Array.isArray(later.args)) return false;
  later.args = [...earlier.args, ...later.args];
  const openings = [earlier, later].map(({ hideHandler, forceRunHandler }) => ({
    hideHandler,
    forceRunHandler,
  }));
  earlier.hideHandler = null;
  later.forceRunHandler = true;
  later.hideHandler = skip => {
    for (const { hideHandler, forceRunHandler } of openings)
      if (!skip || forceRunHandler) hideHandler?.(skip);
  };
  return true;
}
