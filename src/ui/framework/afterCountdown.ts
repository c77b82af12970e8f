import { orders } from '../../core/orders';
import { MINUTE_SECONDS, SECOND } from '../../framework/utils/durations';
import { clock } from '../../platform/clock';

/** By so much grows each pause before the next question. */
const GROWTH = 3;
/** Milliseconds after which an answer has been lost, or nobody learns of it. */
const LONGEST_ANSWER = 30_000;

/**
 * Watches a countdown each second, and asks for what follows when it has ended or begun anew. `secondsLeft` is 0 while
 * nothing runs, and may be below 0 for what is overdue from the start.
 */
export function afterCountdown(secondsLeft: () => number, ask: () => void): () => void {
  let before = Math.max(secondsLeft(), 0);
  let pause = SECOND;
  let askAt = Number.POSITIVE_INFINITY;
  /** What is on its way may bring the new time: the pause begins with the answer. */
  const waitForAnswers = () => {
    const latest = clock.now + LONGEST_ANSWER;
    askAt = latest;
    orders.afterAnswers(() => {
      if (askAt === latest) askAt = clock.now + pause;
    });
  };
  return () => {
    const left = secondsLeft();
    const hasEnded = before > 0 && (left <= 0 || left > before + MINUTE_SECONDS);
    const isOverdue = before === 0 && left < 0;
    if (hasEnded || isOverdue) pause = SECOND;
    if (hasEnded) askAt = clock.now + pause;
    // The screen has just asked for all that it shows.
    else if (isOverdue) waitForAnswers();
    else if (before <= 0 && left > 0) askAt = Number.POSITIVE_INFINITY;
    before = left;
    if (clock.now < askAt) return;
    pause *= GROWTH;
    askAt = Number.POSITIVE_INFINITY;
    ask();
    if (left <= 0) waitForAnswers();
  };
}
