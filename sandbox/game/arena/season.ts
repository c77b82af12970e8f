/*
 * Keeps each player's arena counts by day and season, and sends the prizes that fall due. Nothing
 * runs on a timer: each reader of the counts goes through today, which first ends a finished
 * season, then pays the days, then the season, and only then clears the counts. Final places are
 * fixed for all players at once, so that those who come back later are paid by the ranking as it
 * stood then. After a turn only the messages whose content has changed are sent.
 */
import {
  ARENA_RULES,
  ArenaProtoManager,
  q_arena,
  q_arena_rank_season_award,
  q_arena_season_box_award,
} from '../../../src/data/config/arenas/arenaProtoManager';
import { priceOf } from '../../../src/data/config/arenas/ticketPrices';
import { q_sglzone_cfg } from '../../../src/data/config/zoneTables';
import { HOUR } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/arena';
import { MOST_BOUGHT } from '../../content/arena';
import { DIAMONDS, HONOUR } from '../../content/items';
import { zoneId } from '../../content/zones';
import { timetable } from '../buttons';
import { on, onEnter, onSettle, type Turn } from '../handlers';
import { leftOver } from '../leftovers';
import { keep, onDay, type Player } from '../player';
import { mailPrize, rowOfRank } from '../rankPrizes';
import { refuse } from '../refuse';
import { forVeteran } from '../veteran';
import { award, pay, sum } from '../wallet';
import type { World } from '../world';
import { arenaRanking, arenaRankOf, FIRST_POINTS, standing } from './standings';

// The arena's days and weeks: attempts, chests and prizes.

const SEASON = 7;
/**
 * The prize day changes at this hour: with 20 hours of day 10 gone it is still 9, with 21 hours it
 * is 10.
 */
const PRIZE_HOUR = 21 * HOUR;

const seasonAt = (world: World) => world.period(SEASON).number;
const seasonEnd = (world: World) => world.period(SEASON).end;
const prizeDayAt = (world: World) => world.dayAt(world.now() - PRIZE_HOUR);

/**
 * The -1 values match no real day or season, so the first look sets them without a prize. In
 * takenBoxes each chest has a bit by its place in the table: 5 means that the first and third are
 * taken.
 */
const calendar = keep('arenaCalendar', () => ({
  day: -1,
  used: 0,
  bought: 0,
  season: -1,
  fights: 0,
  takenBoxes: 0,
  prizeDay: -1,
  /** Only those who have fought in a season get its prizes. */
  hasFought: false,
  /** His place at the end of that season, until he comes back and is paid. */
  finalRank: 0,
}));

/** With the first who comes after it a season ends for all: each keeps his place for the prizes, and his points begin anew. */
function endSeason(world: World): void {
  // The ranking is sorted once before the loop, so resetting one player's points doesn't move the
  // places of those after him.
  for (const [i, player] of arenaRanking(world).entries()) {
    const own = calendar(player);
    // A place that still waits for its prizes must not be overwritten, and somebody already
    // counted into the present season has nothing to end. This makes repeated calls harmless.
    if (!own.hasFought || own.finalRank || own.season === seasonAt(world)) continue;
    own.finalRank = i + 1;
    standing(player).points = FIRST_POINTS;
  }
}

/** The player's counts, after what has become due is sent and what is over has begun anew. */
function today(turn: Turn) {
  const { player, world } = turn;
  const own = calendar(player);
  // This must precede the prizes, which go by the final place once the season is over.
  if (own.season !== seasonAt(world)) endSeason(world);
  onDay(world.day, own, { used: 0, bought: 0 });
  if (own.prizeDay !== prizeDayAt(world)) {
    const lastOfSeason = SEASON * (own.season + 1) - 1;
    // Missed days are paid together, but none beyond the season they belong to. In season 3 the
    // last day is 27: somebody paid up to 25 who returns on 30 gets 2 days.
    const days = Math.max(Math.min(prizeDayAt(world), lastOfSeason) - own.prizeDay, 0);
    own.prizeDay = prizeDayAt(world);
    if (own.hasFought)
      sendPrize(turn, 'Arena prize of the day', rank =>
        sum(Array(days).fill(ArenaProtoManager.Instance.getRewardByRank(rank))).join(';'),
      );
  }
  // This comes after the daily prizes because it wipes the season, the final place and hasFought,
  // which they still need. Unopened chests are likewise worked out before their counts are
  // cleared.
  if (own.season !== seasonAt(world)) {
    if (own.hasFought) sendPrize(turn, 'Arena prize of the season', seasonPrize);
    leftOver(player, 'Chests of the arena', unopened(own).map(contentsOf));
    Object.assign(own, { season: seasonAt(world), fights: 0, takenBoxes: 0, hasFought: false, finalRank: 0 });
  }
  return own;
}

const unopened = ({ fights, takenBoxes }: ReturnType<typeof calendar>) =>
  q_arena_season_box_award
    .values()
    .filter((box, index) => fights >= box.q_activeValue && !(takenBoxes & (1 << index)));
const contentsOf = ({ q_activeValue }: { q_activeValue: number }) =>
  `${DIAMONDS},${10 * q_activeValue};${HONOUR},${50 * q_activeValue}`;

const seasonPrize = (rank: number) =>
  rowOfRank(q_arena_rank_season_award.values(), rank)?.q_rank_season_awards;

function sendPrize(turn: Turn, title: string, prizeOf: (rank: number) => string | undefined): void {
  // While a season runs the final place is 0, so the present rank counts.
  const rank = calendar(turn.player).finalRank || arenaRankOf(turn.world, turn.player);
  mailPrize(turn, title, rank, prizeOf(rank));
}

/** Another number in each season. */
export const arenaSeason = (turn: Turn): number => today(turn).season;

export function hasAttempt(turn: Turn): boolean {
  const { used, bought } = today(turn);
  return used < (q_arena.get(ARENA_RULES)?.q_free ?? 0) + bought;
}

/** Bought attempts that are left. The cross arena takes them as tickets. */
export function spareTickets(turn: Turn): number {
  // Free attempts are used first. With 5 free, 2 bought and 6 used, 1 is left.
  const { used, bought } = today(turn);
  return bought - Math.max(used - (q_arena.get(ARENA_RULES)?.q_free ?? 0), 0);
}

/**
 * It lowers the bought attempts and leaves the used ones alone. The caller must have seen that a
 * ticket is left, as nothing is checked here.
 */
export function useTicket(turn: Turn): void {
  today(turn).bought--;
}

export function countFight(turn: Turn): void {
  const own = today(turn);
  own.used++;
  own.fights++;
  own.hasFought = true;
}

/** What the client of a player has been told, message by message. */
const told = new WeakMap<Player, string[]>();

/** Sends what has changed. */
export function tellArena(turn: Turn): void {
  const { player, world } = turn;
  const { used, bought, fights, takenBoxes } = today(turn);
  // The order must stay fixed, as each message is compared with the earlier one at the same place.
  // BigInt throws on a fraction, so the season must end on a whole second.
  const news = [
    new wire.ResArenaSeasonInfoMsg({ seasonEndTime: BigInt(seasonEnd(world) / 1000) }),
    new wire.ResArenaEnterCntMsg({ challCnt: used, todayBuyCnt: bought, ticket: spareTickets(turn) }),
    new wire.ResArenaBoxAwardStatusMsg({ progress: fights, bitState: takenBoxes }),
    new wire.ResMyArenaRankMsg({ myRank: arenaRankOf(world, player), myPoints: standing(player).points }),
  ];
  // Fields are compared as joined text, which works for plain values; changes inside a nested
  // object would go unnoticed.
  const now = news.map(message => Object.values(message).join());
  turn.send(...news.filter((_, i) => now[i] !== told.get(player)?.[i]));
  told.set(player, now);
}

// An empty list differs from every message, so all are sent afresh after entering.
onEnter(({ player }) => told.set(player, []));
onSettle(turn => told.has(turn.player) && tellArena(turn));

on(wire.ReqBuyArenaEnterCntMsg, (turn, { buyCnt }) => {
  const own = today(turn);
  const prices = (q_sglzone_cfg.get(zoneId('copyAthletics'))?.q_buycost ?? '').split(';').map(Number);
  // Attempts are added only when the payment succeeds.
  if (buyCnt < 1 || buyCnt > MOST_BOUGHT) refuse(turn);
  else if (pay(turn, `${DIAMONDS},${priceOf(prices, 0, buyCnt)}`)) own.bought += buyCnt;
});

on(wire.ReqArenaBoxAwardMsg, (turn, { index }) => {
  const own = today(turn);
  const box = q_arena_season_box_award.values()[index];
  // A chest that is unknown, not yet reached or already taken gets no answer.
  if (!box || !unopened(own).includes(box)) return;
  own.takenBoxes |= 1 << index;
  award(turn, contentsOf(box));
});

timetable('the arena', seasonEnd);

forVeteran(turn => {
  // hasFought stays false, so he gets no prizes until he fights.
  standing(turn.player).points = 1770;
  Object.assign(today(turn), { fights: 8, takenBoxes: 1 });
});
