import { getDate1 } from '../../framework/utils/times';
import type { Notice } from './loginServer';

/** The notices to show now: the opened one first, the others by their rank. */
export function orderNotices(notices: readonly Notice[], opened: Notice | null): Notice[] {
  const now = getDate1().getTime();
  return notices
    .filter(({ startTime, endTime }) => startTime <= now && now <= endTime)
    .sort((a, b) => Number(b === opened) - Number(a === opened) || b.sort - a.sort);
}
