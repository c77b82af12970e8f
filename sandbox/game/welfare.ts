/*
 * Hands out daily meals, weekend gifts and compensation for days away, and sets the badges that
 * count what is waiting. Meals and weekend gifts have no stored state: it is worked out from the
 * clock and the day of the last claim, both for showing and for deciding a claim. Missed things
 * are counted once per day, and those counts are then used up as the player takes them back. All
 * three share one kept record.
 */
import {
  q_dailylogin_gift,
  q_find_main,
  q_weekend_gift,
} from '../../src/data/config/welfare/smallWelfareTables';
import { sum } from '../../src/framework/mathUtils';
import { HOUR } from '../../src/framework/utils/durations';
import { numberPairs } from '../../src/framework/utils/text';
import * as missed from '../../src/protocol/benefits';
import * as gifts from '../../src/protocol/giftPack';
import { SimpleItem } from '../../src/protocol/itemRecords';
import { welfare } from '../content/welfare';
import { badge } from './badges';
import { on, onEnter, type Turn } from './handlers';
import { keep } from './player';
import { forVeteran } from './veteran';
import { award, pay } from './wallet';

/**
 * Meals and weekend gifts tell of a missed gift by different numbers, so the two can't be swapped.
 */
const State = { early: 0, due: 1, claimed: 2, mealMissed: 3, dayMissed: -1 } as const;

const taken = keep('welfare', () => ({
  /** The day on which each gift was taken last. */
  meals: {} as Record<number, number>,
  weekend: {} as Record<number, number>,
  /** How often each thing was missed, as told since this day. */
  missed: {} as Record<number, number>,
  day: 0,
}));

// meals

function meal({ player, world }: Turn, qId: number): gifts.DailyGiftInfo {
  const row = q_dailylogin_gift.find(qId);
  const hour = (world.now() - world.beginOf(world.day)) / HOUR;
  let state: number = State.due;
  // A claim is looked at first, so a meal that was taken still shows as claimed after closing
  // time. With hours 12 to 14, 13.5 is due and 14 is already missed.
  if (taken(player).meals[qId] === world.day) state = State.claimed;
  else if (!row || hour < Number.parseInt(row.q_start, 10)) state = State.early;
  else if (hour >= Number.parseInt(row.q_close, 10)) state = State.mealMissed;
  return new gifts.DailyGiftInfo({ qId, state });
}
const meals = (turn: Turn) => q_dailylogin_gift.keys().map(id => meal(turn, id));

on(gifts.ReqDailyGiftInfoMsg, turn => turn.send(new gifts.ResDailyGiftInfoMsg({ giftInfo: meals(turn) })));

on(gifts.ReqDailyGetGiftMsg, (turn, { qId }) => {
  if (meal(turn, qId).state === State.due) {
    taken(turn.player).meals[qId] = turn.world.day;
    award(turn, q_dailylogin_gift.get(qId)?.q_reward ?? '');
  }
  // The reply goes out even if nothing was given, and so corrects a client that shows an outdated
  // state.
  turn.send(new gifts.ResDailyGetGiftMsg({ giftInfo: meal(turn, qId) }));
});

// the weekend

const WEEK = 7;
/** Day 0 was a Thursday. */
const mondayOf = (day: number) => day - ((day + 3) % WEEK);

function weekendGift({ player, world }: Turn, qId: number): gifts.WeekendGiftInfo {
  const row = q_weekend_gift.find(qId);
  // Turns a weekday into a day of this week: 1 is Monday, 6 Saturday, and both 0 and 7 are Sunday.
  // An unknown gift lies infinitely far ahead and so stays early.
  const day = row ? mondayOf(world.day) + ((row.q_start + WEEK - 1) % WEEK) : Number.POSITIVE_INFINITY;
  let state: number = State.due;
  // The claim is compared with this week's day, so one from last week doesn't count.
  if (taken(player).weekend[qId] === day) state = State.claimed;
  else if (world.day !== day) state = world.day < day ? State.early : State.dayMissed;
  return new gifts.WeekendGiftInfo({ qId, state });
}
const weekend = (turn: Turn) => q_weekend_gift.keys().map(id => weekendGift(turn, id));

on(gifts.ReqWeekendGiftInfoMsg, turn => {
  // Seconds until next Monday, rounded up so that 0 isn't shown while the week still runs.
  const countdownTime = Math.ceil(
    (turn.world.beginOf(mondayOf(turn.world.day) + WEEK) - turn.world.now()) / 1000,
  );
  turn.send(new gifts.ResWeekendGiftInfoMsg({ giftInfos: weekend(turn), countdownTime }));
});

on(gifts.ReqWeekendGetGiftMsg, (turn, { qId }) => {
  if (weekendGift(turn, qId).state === State.due) {
    taken(turn.player).weekend[qId] = turn.world.day;
    award(turn, q_weekend_gift.get(qId)?.q_reward ?? '');
  }
  turn.send(new gifts.ResWeekendGetGiftMsg({ giftInfo: weekendGift(turn, qId) }));
});

const isDue = ({ state }: { state: number }) => state === State.due;
badge(welfare.meals.id, turn => meals(turn).filter(isDue).length);
badge(welfare.weekend.id, turn => weekend(turn).filter(isDue).length);

// what was missed

const HALF = '-1,10000;1500450201,1';
const IN_FULL = 1;

/**
 * Until this hour the time still counts towards the day before, unlike for meals and weekend
 * gifts.
 */
const RESET_HOUR = 5;

/** Everything is missed on a day without the player. It can be had back until the next reset. */
function missedBy({ player, world }: Turn): Record<number, number> {
  const own = taken(player);
  const day = world.dayAt(world.now() - RESET_HOUR * HOUR);
  if (own.day !== day) {
    // Only the full days between count: last seen on day 10 and back on day 13 makes 2. A player
    // without an earlier day has missed nothing.
    const daysAway = own.day ? Math.max(day - own.day - 1, 0) : 0;
    // The new counts replace the old ones, so what wasn't taken back by the reset is gone.
    own.missed = Object.fromEntries(q_find_main.keys().map(id => [id, daysAway]));
    own.day = day;
  }
  // This is the kept object itself, and giveBack relies on that when it sets counts to 0.
  return own.missed;
}
// Entering is enough to mark the day as attended. Otherwise a player who never opened this panel
// would seem to have been away.
onEnter(missedBy);

const missedIds = (turn: Turn) => q_find_main.keys().filter(id => missedBy(turn)[id]);
/**
 * The cost is repeated once for each miss, and pay adds up equal items: "5,2" missed twice becomes
 * "5,2;5,2" and takes 4.
 */
const priceOf = (turn: Turn, id: number) =>
  Array(missedBy(turn)[id]).fill(q_find_main.get(id)?.q_cost).join(';');

function giveBack(turn: Turn, ids: readonly number[], halves: number): void {
  const times = missedBy(turn);
  // Three misses paid in full make 6 halves. The counts must be read here before the loop clears
  // them.
  award(turn, HALF, halves * sum(ids.map(id => times[id])));
  for (const id of ids) times[id] = 0;
}

/** Pays for all of them, or for none. */
const payFor = (turn: Turn, ids: readonly number[]): boolean =>
  pay(turn, ids.map(id => priceOf(turn, id)).join(';'));

/** Half of it costs nothing. */
badge(welfare.missed.id, turn => missedIds(turn).length);

on(missed.ReqFindBackInfoMsg, turn => {
  const items = missedIds(turn).map(mainId => {
    const num = missedBy(turn)[mainId];
    // The list shows the full amount: 10000 for a half and 3 misses make 60000.
    const inFull = numberPairs(HALF).map(
      ([itemModelId, count]) => new SimpleItem({ itemModelId, num: BigInt(2 * count * num) }),
    );
    return new missed.FindBackItem({ mainId, num, items: inFull });
  });
  turn.send(new missed.ResFindBackInfoMsg({ items }));
});

on(missed.ReqFindBackRewardMsg, (turn, { mainId, type }) => {
  // Something not missed is turned down before payment. Any type other than the full one is free
  // and brings half.
  if (!missedIds(turn).includes(mainId) || (type === IN_FULL && !payFor(turn, [mainId]))) return;
  giveBack(turn, [mainId], type === IN_FULL ? 2 : 1);
  turn.send(new missed.ResFindBackRewardMsg({ mainId }));
});

on(missed.ReqFindBackOneKeyRewardMsg, turn => {
  const ids = missedIds(turn);
  // The price depends on the counts, so it has to be paid before giveBack clears them.
  if (!payFor(turn, ids)) return;
  if (ids.length) giveBack(turn, ids, 2);
  turn.send(new missed.ResFindBackOneKeyRewardMsg());
});

forVeteran(turn => {
  // Calling missedBy first brings the record up to the present day, so these counts last until the
  // next reset.
  Object.assign(missedBy(turn), { 1: 3, 2: 1 });
});
