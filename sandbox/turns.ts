import { causedBy } from './log';

/** What each visitor has asked for last. */
const lastTurns = new Map<string, Promise<void>>();

/** Milliseconds that nobody feels. */
const SHORT = 20;

/**
 * Does one thing after the other for each visitor, and lets him wait as long behind what takes long: however much he asks
 * for, the others have their turn in between. Who plays at this machine has no address, and never waits.
 */
export async function inTurn<T>(visitor: string, work: () => T): Promise<T> {
  const ownWork = () => causedBy(visitor, work);
  if (!visitor) return ownWork();
  const before = lastTurns.get(visitor);
  let end = () => {};
  const turn = new Promise<void>(done => {
    end = () => {
      if (lastTurns.get(visitor) === turn) lastTurns.delete(visitor);
      done();
    };
  });
  lastTurns.set(visitor, turn);
  await before;
  const begun = performance.now();
  try {
    return ownWork();
  } finally {
    const taken = performance.now() - begun;
    if (taken > SHORT) setTimeout(end, taken);
    else setImmediate(end);
  }
}
