import type { Difference, Seen } from './seen';

const CLOCK = /(?:(\d+) ?d ?)?(\d+(?::\d\d)+)/;
/** Between two looks it has run on by so much at most. */
const MOST_PASSED = 3;

/** A text that shows how long something still lasts. */
export interface Countdown extends Pick<Difference, 'screen' | 'place'> {
  secondsLeft: number;
}

/** Those that have run down between two looks, the shortest first, and one for each end. */
export function countdowns(before: Seen, now: Seen): Countdown[] {
  const running = [...now].flatMap(([screen, places]) =>
    [...places].flatMap(([place, text]) => {
      const secondsLeft = secondsIn(text);
      const passed = secondsIn(before.get(screen)?.get(place)) - secondsLeft;
      return passed > 0 && passed <= MOST_PASSED ? [{ screen, place, secondsLeft }] : [];
    }),
  );
  running.sort((a, b) => a.secondsLeft - b.secondsLeft);
  return running.filter((one, i) => !i || one.secondsLeft > running[i - 1].secondsLeft + 1);
}

function secondsIn(text = ''): number {
  const [, days = 0, time] = CLOCK.exec(text) ?? [];
  if (!time) return Number.NaN;
  return 86_400 * Number(days) + time.split(':').reduce((sum, part) => 60 * sum + Number(part), 0);
}
