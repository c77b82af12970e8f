import { coversRank, type RankRange } from '../../src/data/config/arenas/rankRanges';
import { clamp } from '../../src/platform/clamp';
import { clashes } from '../clashes';
import { onSettle, type Turn } from './handlers';
import { sendMail } from './mail';
import { keep } from './player';
import { type Goods, sum } from './wallet';

/** A ranking that pays prizes whenever a period of it ends. */
interface Contest {
  /** Heads the mail. Each has its own. */
  title: string;
  /** A number that is another one once a period has ended. */
  period(turn: Turn): number;
  /**
   * The player's rank, 0 if he has none. It is asked for when the next period has begun, so what it follows from is
   * kept until `beginAnew`, and not by `onDay`.
   */
  rank(turn: Turn): number;
  /** What a period pays. `ended` is its number. */
  prize(rank: number, turn: Turn, ended: number): Goods | undefined;
  /** Given where each period pays: who was away gets so many of them at most, in one mail. Their numbers follow one another. */
  most?: number;
  /** What the mail says where `rank` isn't simply a place in this ranking: it may have a name, as a grade. */
  inWords?(rank: number): string;
  /** Takes back what counts for one period only. All prizes are sent by then. */
  beginAnew?(turn: Turn): void;
}

const contests: Contest[] = [];
/** The periods that a player has seen last, by the title. */
const seen = keep('rankPrizes', () => ({}) as Record<string, number>);

/**
 * Sends each player what a ranking promises him, as soon as he plays again after the end of a period.
 *
 *     rankPrizes({ title: 'Prize of the day', period: ({ world }) => world.day, rank, prize });
 */
export function rankPrizes(contest: Contest): void {
  if (contests.some(({ title }) => title === contest.title))
    clashes.push(`there are two rankings "${contest.title}"`);
  else contests.push(contest);
}

export function mailPrize(
  turn: Turn,
  title: string,
  rank: number,
  prize: Goods | undefined,
  text = `Your rank: ${rank}.`,
): void {
  if (prize) sendMail(turn, title, text, prize);
}

/** Finds the prize in a table whose rows hold for some ranks. */
export const rowOfRank = <R extends RankRange>(rows: readonly R[], rank: number): R | undefined =>
  rows.find(row => coversRank(row, rank));

onSettle(turn => {
  const own = seen(turn.player);
  const over = contests.flatMap(contest => {
    const { title, period, most = 1 } = contest;
    const [before, now] = [own[title], period(turn)];
    own[title] = now;
    // Without a period before it he has only just come.
    if (before === undefined || before === now) return [];
    const length = clamp(now - before, 1, most);
    return { ...contest, ended: Array.from({ length }, (_, i) => before + i) };
  });
  for (const { title, rank, prize, inWords, ended } of over) {
    const reached = rank(turn);
    if (reached <= 0) continue;
    const goods = sum(ended.map(one => prize(reached, turn, one))).join(';');
    mailPrize(turn, title, reached, goods, inWords?.(reached));
  }
  for (const { beginAnew } of over) beginAnew?.(turn);
});
