import { priceOf } from '../../../src/data/config/arenas/ticketPrices';
import { DAY } from '../../../src/framework/utils/durations';
import { ResCrossArenaEventMsg } from '../../../src/protocol/crossArena';
import { ResCrossLadderInfoMsg } from '../../../src/protocol/crossLadder';
import { ResExtraSeasonInfoMsg } from '../../../src/protocol/superRank';
import { crossPrompts } from '../../content/crossTexts';
import { DIAMONDS } from '../../content/items';
import { timetable } from '../buttons';
import { onPeriod, type Turn } from '../handlers';
import { refuse, refused } from '../refuse';
import { pay } from '../wallet';
import type { World } from '../world';

// The modes between servers share their seasons: two weeks, with a short rest between them.

export const SEASON = 14 * DAY;
const REST = 10 * 60_000;
/** So long before the end of a fortnight it begins. */
const OFFSET = 5 * 3_600_000;

export function seasonOf(world: World) {
  const start = world.period(14, 0, world.now() + OFFSET).begin - OFFSET;
  const end = start + SEASON - REST;
  return { start, end, runs: world.now() < end, times: { startTime: BigInt(start), endTime: BigInt(end) } };
}

/** When the season begins, or began, that follows the last one to end. */
export function nextStart({ world }: Turn): number {
  const { start, runs } = seasonOf(world);
  return runs ? start : start + SEASON;
}

export function ladderSeason(world: World): ResCrossLadderInfoMsg {
  const { runs, times } = seasonOf(world);
  return new ResCrossLadderInfoMsg({ runing: Number(runs), ...times });
}

/** Says why, if not. */
export function mayFight(turn: Turn, challengesLeft: number): boolean {
  if (!seasonOf(turn.world).runs) return refused(turn, crossPrompts.noSeason);
  return challengesLeft > 0 || refused(turn, crossPrompts.noChallenge);
}

/** There is a price for each challenge that a day offers. */
export function buyChallenges(
  turn: Turn,
  counts: { bought: number },
  prices: readonly number[],
  count: number,
): void {
  if (count < 1 || counts.bought + count > prices.length) refuse(turn, crossPrompts.noneToBuy);
  else if (pay(turn, `${DIAMONDS},${priceOf(prices, counts.bought, count)}`)) counts.bought += count;
}

onPeriod(
  ({ world }) => `${seasonOf(world).start} ${seasonOf(world).runs}`,
  ({ world, send }) => {
    const { runs, times } = seasonOf(world);
    send(
      new ResCrossArenaEventMsg({ type: runs ? 0 : 1 }),
      ladderSeason(world),
      new ResExtraSeasonInfoMsg(times),
    );
  },
);

timetable('the modes between servers', world => {
  const { start, end, runs } = seasonOf(world);
  return runs ? end : start + SEASON;
});
