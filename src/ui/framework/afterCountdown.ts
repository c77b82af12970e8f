import { MINUTE_SECONDS, SECOND } from '../../framework/utils/durations';
import { clock } from '../../platform/clock';

/** By so much grows each pause before the next question. */
const GROWTH = 3;

/**
 * Watches a countdown each second, and asks for what follows when it has ended or begun anew. `secondsLeft` is 0 while
 * nothing runs, and may be below 0 for what is overdue from the start.
 */
export function afterCountdown(secondsLeft: () => number, ask: () => void): () => void {
  let before = Math.max(secondsLeft(), 0);
  let pause = SECOND;
  let askAt = Number.POSITIVE_INFINITY;
  return () => {
    const left = secondsLeft();
    const isOver = before > 0 ? left <= 0 || left > before + MINUTE_SECONDS : before === 0 && left < 0;
    if (isOver) {
      pause = SECOND;
      askAt = clock.now + pause;
    } else if (before <= 0 && left > 0) askAt = Number.POSITIVE_INFINITY;
    before = left;
    if (clock.now < askAt) return;
    pause *= GROWTH;
    askAt = left > 0 ? Number.POSITIVE_INFINITY : clock.now + pause;
    ask();
  };
}
