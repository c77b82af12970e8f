import { DialogWindowType } from '../../../framework/dialogTypes';
import type { DialogWindowVO } from '../dialogVo';

/**
 * Whether a window of rewards must wait until another has closed: what the devils brought has a form of its own, in which
 * nothing else can be listed.
 */
export const mustFollow = (earlier: DialogWindowVO, later: DialogWindowVO): boolean =>
  earlier.type === later.type &&
  later.type === DialogWindowType.GetGiftTip &&
  [earlier, later].some(hasOwnForm);

const hasOwnForm = ({ args }: DialogWindowVO) => !!args && typeof args === 'object' && !Array.isArray(args);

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
