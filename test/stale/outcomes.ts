import { MAIN_PAGE } from '../monkey/whereabouts';
import { type Difference, differences, type Seen } from './seen';

/** The names of what isn't seen on a screen. */
export const OPEN = 'Open';
export const HELD = 'The server';
export const NOTICES = 'Notice';
/** So begin the names of what the player holds. */
export const ITEM = ' item ';
export const OUT_OF_SIGHT = [OPEN, HELD, NOTICES];

export interface Outcome {
  seen: Seen;
  /** Whether all could be done. */
  isWhole: boolean;
  /** What the rows said that were touched. */
  subjects: string;
  /** Dialogs that have closed, as what they were about has gone, and those that wait until the player has closed others. */
  unseen: readonly string[];
  /** The same opened anew, if that was wanted. */
  anew?: Seen;
}

/** Something that can be done on a screen. */
export interface Step {
  name: string;
  /** So often the game asks whether it is meant. */
  questions: number;
  hasActed: boolean;
  /** Frames between the last tap and the request: an effect may play first. */
  delay: number;
  /** What it came to when nothing else was done. */
  before: Outcome;
  after: Outcome;
}

/** The screens that the first order opens when nothing else is done. Who has left is only told what it has brought him. */
export function missingScreens(before: string, first: Step, slow: Outcome, alone: Outcome): Difference[] {
  const [shown, due] = [slow, alone].map(({ seen }) => seen.get(OPEN)!.get('')!.split(', '));
  const from = before.split(', ');
  const hasLeft = from.some(one => due.includes(one) && !shown.includes(one));
  if (hasLeft && itemsOf(first.before) === itemsOf(first.after)) return [];
  const known = [...shown, ...slow.unseen, ...from, MAIN_PAGE];
  return due.some(one => !known.includes(one))
    ? [{ screen: OPEN, place: '', old: shown.join(), anew: due.join() }]
    : [];
}

const itemsOf = ({ seen }: Outcome) => [...seen.get(HELD)!].filter(([name]) => name.startsWith(ITEM)).join();

/** What the server says in passing when one follows the other, and else never. */
export const refusals = (slow: Outcome, alone: Outcome, others: readonly Step[]): Difference[] =>
  differences(slow.seen, alone.seen).filter(
    ({ screen, place, old }) =>
      screen === NOTICES && old && !others.some(({ after }) => after.seen.get(NOTICES)!.has(place)),
  );

/**
 * A tap means what the player has seen there, though the answer to his order has put something else in its place. What
 * it shows must be true, and neither of the two may undo the other.
 */
export function isMeantSo(
  { screen, place }: Difference,
  slow: Outcome,
  alone: Outcome,
  tapped: Step,
): boolean {
  const at = ({ seen }: { seen: Seen }) => seen.get(screen)?.get(place);
  const shown = at(slow);
  if (screen === NOTICES) return !shown || !!at(alone) || !!at(tapped.after);
  if (screen === OPEN) {
    const [now, before, after, first] = [slow, tapped.before, tapped.after, alone].map(one =>
      at(one)!.split(', '),
    );
    // Who has left sees no more of it.
    if (after.every(one => before.includes(one)) && now.join() === after.join()) return true;
    const due = [...after, ...first].filter(one => !before.includes(one));
    now.push(...slow.unseen);
    return due.every(one => now.includes(one)) && now.every(one => due.includes(one) || before.includes(one));
  }
  const isSeen = screen !== HELD;
  if (isSeen && slow.anew!.get(screen)?.get(place) !== shown) return false;
  if (isSeen && !tapped.before.seen.get(screen)?.has(place) && tapped.after.seen.has(screen)) return true;
  return shown === at(at(tapped.before) === at(tapped.after) ? alone : tapped.after);
}

/** Of a long record only the place where it differs. */
export function shortened(found: readonly Difference[]): Difference[] {
  return found.map(one => {
    const { old = '', anew = '' } = one;
    if (one.screen !== HELD) return one;
    let from = 0;
    while (old[from] === anew[from] && from < old.length) from++;
    const part = (text: string) => text.slice(Math.max(from - 30, 0), from + 40);
    return { ...one, old: part(old), anew: part(anew) };
  });
}
