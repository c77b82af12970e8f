import { REACTION } from './deeds';
import type { Step } from './outcomes';

/** Frames that a message travels on the slow line. */
export const SLOW = 30;
/** Frames between two orders on the slow line: no slip of the finger any more. */
const SOON = 10;
/** So many frames before the first answer comes another order may be given. What waits for an effect leaves behind it. */
const LAST_MOMENT = REACTION + 2;
const BEHIND = 2;
/** Frames for which a question stands that has been asked before the answer: it may be needless by then. */
const DOUBT = 24;
/** Of one screen. */
const MOST_PAIRS = 16;
const MOST_TRIPLES = 4;

/** Several orders behind one another. */
export interface Haste {
  steps: readonly Step[];
  /** Frames before each but the first. */
  pauses: readonly number[];
  title: string;
  /** Frames for which he thinks about the last one's questions. */
  doubt?: number;
}

/** Each order with itself, then with what stands behind it on the screen, and so on. Then each once more behind another. */
export function hastesOf(orders: readonly Step[], steps: readonly Step[]): Haste[] {
  const pairs = steps.flatMap((_, i) =>
    orders.map(one => [one, steps[(steps.indexOf(one) + i) % steps.length]] as const),
  );
  const named = (some: readonly Step[], pauses: readonly number[], moment: string): Haste => ({
    steps: some,
    pauses,
    title: `${some.map(({ name }) => name).join(', then ')} ${moment} the answer`,
  });
  const others = pairs.filter(([one, other]) => one !== other);
  const asked = orders.filter(one => one.questions);
  return [
    ...asked.map(one => ({
      ...named([one, one], [one.delay + 2 * SLOW - REACTION - DOUBT / 2], 'and a yes behind'),
      doubt: DOUBT,
    })),
    ...pairs.slice(0, MOST_PAIRS).map(pair => named(pair, [SOON], 'before')),
    ...pairs.slice(0, MOST_PAIRS).map(pair => named(pair, [untilAnswer(...pair)], 'just before')),
    ...others
      .slice(0, MOST_TRIPLES)
      .map(([one, other]) =>
        named([one, other, one], [SOON, untilAnswer(one, one) - SOON - REACTION], 'just before'),
      ),
  ];
}

function untilAnswer(first: Step, second: Step): number {
  const ahead =
    second.questions * REACTION + (second.delay > LAST_MOMENT ? second.delay - BEHIND : LAST_MOMENT);
  return Math.max(first.delay + 2 * SLOW - REACTION - ahead, SOON);
}
