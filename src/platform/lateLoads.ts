import { clock } from './clock';
import { Emitter } from './emitter';
import { report } from './report';

/** So often a load is tried again at once, before the pauses grow and the player hears of it. */
const quickTries = 3;
const shortestPause = 500;
const longestPause = 15_000;
/** Whoever has waited so long hears of it at the first failure: some servers take a request and say nothing. */
const longestQuiet = 10_000;

/** Milliseconds until the next try. */
export const pauseAfter = (failures: number, first = shortestPause): number =>
  Math.min(first * 2 ** Math.max(0, failures - quickTries), longestPause);

/** Something that failed to load and that somebody waits for. It is tried again until it comes or is given up. */
export interface LateLoad {
  /** When somebody began to wait. */
  since: number;
  tryNow(): void;
  giveUp(): void;
}

/** Raised at each failure that needs the player's patience, and when no load does any more. */
export const lateLoads = new Emitter<{ stuck: undefined; free: undefined }>();
/** Whether the player has heard of them. The others are tried and given up with those. */
const failing = new Map<LateLoad, boolean>();

/** To be called for each failure. */
export function failedAgain(load: LateLoad, failures: number): void {
  const isStuck = failures > quickTries || clock.now - load.since >= longestQuiet;
  failing.set(load, isStuck);
  if (isStuck) lateLoads.emit('stuck', undefined);
}

/** The load has come, or nobody wants it any more. */
export function isOver(load: LateLoad): void {
  const wasStuck = failing.get(load);
  failing.delete(load);
  if (wasStuck && ![...failing.values()].includes(true)) lateLoads.emit('free', undefined);
}

export function tryAllNow(): void {
  for (const load of [...failing.keys()]) load.tryNow();
}

export function giveAllUp(): void {
  for (const load of [...failing.keys()]) load.giveUp();
}

/** Brings what an `import()` loads. Tests let it take the time that it takes a phone. */
export const codeSource = { bring: <T>(load: () => Promise<T>): Promise<T> => load() };

/** The player waits no longer. */
class GivenUp extends Error {}

/**
 * Brings code that comes late. Every `import()` goes through here, as a network that was away for a moment must not
 * cost the player a part of the game. It fails only when the player gives it up; `always` is for what nothing goes on
 * without: then giving up only means that he isn't asked for a while.
 */
export function loadCode<T>(load: () => Promise<T>, { always = false } = {}): Promise<T> {
  return new Promise((done, failed) => {
    let failures = 0;
    let isTrying = false;
    let isEnded = false;
    let quietUntil = Number.NEGATIVE_INFINITY;
    const late: LateLoad = {
      since: clock.now,
      tryNow() {
        if (isTrying) return;
        clock.clearAll(late);
        isTrying = true;
        codeSource.bring(load).then(
          loaded => {
            isOver(late);
            done(loaded);
          },
          cause => {
            isTrying = false;
            if (isEnded) return;
            if (cause instanceof GivenUp) {
              // The player gave up a part of this, which would ask him again.
              clock.once(longestPause, late, late.tryNow);
              late.giveUp();
              return;
            }
            report.error('A part of the game failed to load', cause);
            clock.once(pauseAfter(++failures), late, late.tryNow);
            if (clock.now >= quietUntil) failedAgain(late, failures);
          },
        );
      },
      giveUp() {
        isOver(late);
        if (always) {
          failures = 0;
          quietUntil = clock.now + longestPause;
          failing.set(late, false);
          return;
        }
        clock.clearAll(late);
        isEnded = true;
        failed(new GivenUp());
      },
    };
    late.tryNow();
  });
}
