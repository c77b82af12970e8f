import { clock } from '../../platform/clock';
import { storage } from '../../platform/storage';
import type { Notice } from './loginServer';

/** Holds when the newest notice began that this device has shown. */
const SEEN = 'seenNotices';

/** The notices to show now: the opened one first, the others by their rank. */
export function orderNotices(notices: readonly Notice[], opened: Notice | null): Notice[] {
  const now = clock.wallTime();
  return notices
    .filter(({ startTime, endTime }) => startTime <= now && now <= endTime)
    .sort((a, b) => Number(b === opened) - Number(a === opened) || b.sort - a.sort);
}

/**
 * Whether there is something new since the last visit. Asked once, as it is seen then. Newcomers have no last visit:
 * nothing keeps them from playing.
 */
export function hasNews(notices: readonly Notice[]): boolean {
  const newest = Math.max(0, ...orderNotices(notices, null).map(({ startTime }) => startTime));
  const seen = storage.store.getItem(SEEN);
  storage.store.setItem(SEEN, String(Math.max(newest, Number(seen))));
  return seen !== null && newest > Number(seen);
}
