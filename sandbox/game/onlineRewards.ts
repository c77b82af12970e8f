/*
 * Counts the time that a player spends online and pays for it in three ways: a series of rewards
 * that are taken once, a counter that fills and is emptied, and daily rewards that change by the
 * week. All three read the same running total from secondsOnline; the counter and the day remember
 * the reading at which they began. Entering adds the last session to the total and starts a new
 * one, and settling notes when the player was last seen. Daily handlers go through todayOf, which
 * closes the old day first.
 */
import * as tables from '../../src/data/config/giftPackProtoManager';
import { q_funcopen } from '../../src/data/config/qFuncopenProtoManger';
import { ALL_REWARDS } from '../../src/data/nodes/welfare/onlineRewards';
import { HOUR } from '../../src/framework/utils/durations';
import * as wire from '../../src/protocol/benefits';
import { OnlineFunction, WEEKS } from '../content/onlineRewards';
import { playerButton } from './buttons';
import { opensWhile } from './functions';
import { on, onEnter, onSettle, type Turn } from './handlers';
import { leftOver } from './leftovers';
import { daysWith } from './offers';
import { keep, passedSince } from './player';
import { onPurchase } from './recharge';
import { refuse } from './refuse';
import { forVeteran } from './veteran';
import { award } from './wallet';

/**
 * The first three are in milliseconds, but both starts are readings of secondsOnline, in seconds.
 * A day of -1 means that no day has begun yet. The lists hold the ids of rewards already taken.
 */
const online = keep('online', () => ({
  /** Milliseconds online before this login; when it was; and when the player was seen last. */
  before: 0,
  login: 0,
  seen: 0,
  series: [] as number[],
  counter: { start: 0, claims: 0 },
  today: { day: -1, start: 0, taken: [] as number[], isSecondRound: false },
}));

/**
 * Adds the earlier sessions to the present one: 1,440,000 ms before and 60,000 ms since the login
 * make 1,500 seconds.
 */
function secondsOnline({ player, world }: Turn): number {
  const own = online(player);
  return Math.floor((own.before + passedSince(own, 'login', world.now())) / 1000);
}

// the series

function tellSeries({ player, send }: Turn): void {
  const { before, login, series } = online(player);
  send(
    new wire.ResOnlineRewardInfoMsg({
      loginTime: BigInt(login),
      timeLength: BigInt(before),
      gotQids: series,
    }),
  );
}

on(wire.ReqOnlineRewardInfoMsg, tellSeries);

on(wire.ReqGetOnlineRewardMsg, (turn, { qid }) => {
  const { series } = online(turn.player);
  const due = tables.q_onlinereward
    .values()
    .filter(({ q_id }) => (qid === ALL_REWARDS || qid === q_id) && !series.includes(q_id))
    .filter(({ q_time }) => q_time <= secondsOnline(turn));
  // The ids are noted before the answer is built, so gotQids already contains the new ones and a
  // repeated request finds nothing due.
  series.push(...due.map(row => row.q_id));
  turn.send(new wire.ResGetOnlineRewardMsg({ status: Number(due.length > 0), gotQids: series }));
  if (due.length) award(turn, due.map(row => row.q_reward).join(';'));
});

// the counter

const counterRule = () => tables.q_online_ten.values()[0];

/**
 * With a q_time of 600 and a q_max_count of 10, 1,500 seconds give a countNum of 2 and a countSec
 * of 300. 7,000 seconds are cut to 6,000 and give 10 and 0: a full counter stands still until it
 * is emptied.
 */
function counterOf(turn: Turn) {
  const { start, claims } = online(turn.player).counter;
  const { q_time, q_max_count, q_day } = counterRule();
  const seconds = Math.min(secondsOnline(turn) - start, q_time * q_max_count);
  return { countNum: Math.floor(seconds / q_time), countSec: seconds % q_time, rewardDay: q_day - claims };
}

const tellCounter = (turn: Turn) => turn.send(new wire.ResOnlineTenInfoMsg(counterOf(turn)));

/**
 * Starts the counter again from the present reading and uses up one of the q_day claims. It
 * doesn't check whether the counter is full; that is left to the caller.
 */
function emptyCounter(turn: Turn, goods: string): void {
  const { counter } = online(turn.player);
  counter.start = secondsOnline(turn);
  counter.claims++;
  award(turn, goods);
}

on(wire.ReqOnlineTenInfoMsg, tellCounter);
on(wire.ReqOnlineTenRewardMsg, turn => {
  const { q_max_count, q_reward_n } = counterRule();
  if (counterOf(turn).countNum >= q_max_count) emptyCounter(turn, q_reward_n);
  else refuse(turn);
});
opensWhile(OnlineFunction.counter, ({ player }) => online(player).counter.claims < counterRule().q_day);

// the day's rewards

function todayOf(turn: Turn) {
  const own = online(turn.player);
  const { day } = turn.world;
  // The first call on a new day settles the old one, so the day's state must be read through here
  // and not from the store.
  if (own.today.day !== day) {
    const sinceMidnight = Math.floor((turn.world.now() - turn.world.beginOf(day)) / 1000);
    // The new day begins at the reading of midnight, or of the login if that came later. Ten
    // minutes after midnight, a player who logged in at eleven has 600 seconds of the new day; one
    // who logged in at five past has 300. On the very first day all the time so far counts.
    const start =
      own.today.day < 0
        ? 0
        : secondsOnline(turn) - Math.min(sinceMidnight, Math.floor((turn.world.now() - own.login) / 1000));
    // What the old day earned and nobody took is handed over before its state is replaced below.
    // The difference of the two starts is the time online that belongs to the old day.
    if (turn.player.level >= q_funcopen.get(OnlineFunction.daily)!.q_needlv)
      leftOver(
        turn.player,
        'A day online',
        leftOf(turn, own.today, start - own.today.start).map(row => row.q_reward),
      );
    own.today = { day, start, taken: [], isSecondRound: false };
  }
  return own.today;
}

/**
 * Days 0 to 6 are week 1, and after WEEKS weeks the numbers begin again with 1.
 */
const weekOf = (day: number) => (Math.floor(day / 7) % WEEKS) + 1;
const rewardsOf = (day: number) => tables.q_onlinedaily.values().filter(row => row.q_week === weekOf(day));
/** What so many seconds of a day have earned, and isn't taken. */
const dueOn = ({ day, taken }: { day: number; taken: readonly number[] }, seconds: number) =>
  rewardsOf(day).filter(({ q_id, q_time }) => q_time <= seconds && !taken.includes(q_id));

/** The same at the end of the day. With a card all of it could have been taken twice. */
function leftOf(turn: Turn, today: ReturnType<typeof online>['today'], seconds: number) {
  const [due, all] = [dueOn(today, seconds), rewardsOf(today.day)];
  // Taken and due together must make up the whole first round before a card adds a second. Of five
  // rewards with three taken and two due, a card holder gets the two and then all five again.
  const isFirstRound = !today.isSecondRound && due.length + today.taken.length === all.length;
  return isFirstRound && cardOf(turn, today.day).cardType ? [...due, ...all] : due;
}

/** The card that lasted longest on a day, with its days left. */
function cardOf(turn: Turn, on = turn.world.day) {
  const held = tables.q_onlinedaily_recharge.values().map(({ q_id, q_recharge_id, q_oncemore_time }) => {
    // Counts the days up to the asked day, not up to today. For a card bought on day 10, daysWith
    // gives 3 on day 12; asked about day 11 this makes 2, and a q_oncemore_time of 7 leaves 6
    // days, that day included. Zero or less means that the card didn't run then.
    const days = daysWith(turn, q_recharge_id) + on - turn.world.day;
    return { cardType: q_id, day: days > 0 ? q_oncemore_time - days + 1 : 0 };
  });
  return held.findLast(card => card.day > 0) ?? { cardType: 0, day: 0 };
}

function tellDay(turn: Turn): void {
  const today = todayOf(turn);
  const { cardType, day } = cardOf(turn);
  // With a card, the second round starts once everything is taken. The day's start stays as it
  // was, so the time already spent counts again for the emptied list.
  if (cardType && !today.isSecondRound && today.taken.length === rewardsOf(today.day).length)
    Object.assign(today, { taken: [], isSecondRound: true });
  turn.send(
    new wire.ResOnlineLoopInfoMsg({
      week: weekOf(today.day),
      time: secondsOnline(turn) - today.start,
      rewardIds: today.taken,
      day,
      cardType: today.isSecondRound ? cardType : 0,
    }),
  );
}

function claimOfDay(
  turn: Turn,
  rewardId: number,
  Answer: typeof wire.ResOnlineLoopRewardAllMsg | typeof wire.ResOnlineNextLoopRewardMsg,
): void {
  const today = todayOf(turn);
  const { taken } = today;
  const due = dueOn(today, secondsOnline(turn) - today.start).filter(
    ({ q_id }) => rewardId === ALL_REWARDS || rewardId === q_id,
  );
  // Noted before answering and awarding, so the answer shows the new ids and the same reward isn't
  // due twice in a round.
  taken.push(...due.map(row => row.q_id));
  turn.send(new Answer({ rewardIds: taken }));
  if (due.length) award(turn, due.map(row => row.q_reward).join(';'));
}

on(wire.ReqOnlineLoopInfoMsg, tellDay);
on(wire.ReqOnlineNextLoopRewardMsg, (turn, { rewardId }) =>
  claimOfDay(turn, rewardId, wire.ResOnlineNextLoopRewardMsg),
);
on(wire.ReqOnlineLoopRewardAllMsg, turn => claimOfDay(turn, ALL_REWARDS, wire.ResOnlineLoopRewardAllMsg));

onPurchase((turn, product) => {
  // The purchase pays q_reward_m however full the counter is, and takes up one claim like an
  // ordinary reward.
  if (product === counterRule().q_recharge_id) emptyCounter(turn, counterRule().q_reward_m);
});

// the time itself

function tellAll(turn: Turn): void {
  for (const tell of [tellSeries, tellCounter, tellDay]) tell(turn);
}

onEnter(turn => {
  const own = online(turn.player);
  // The last session is measured up to the moment the player was last seen, so the time away
  // doesn't count. This must come before login is overwritten.
  own.before += passedSince(own, 'login', own.seen);
  own.login = own.seen = turn.world.now();
});

onSettle(({ player, world }) => {
  // Before the first entering login is 0, and a time noted then would be measured against that 0
  // at the next entering.
  if (online(player).login) online(player).seen = world.now();
});

playerButton('Welfare', 'Two hours online', turn => {
  online(turn.player).before += 2 * HOUR;
  tellAll(turn);
});

forVeteran(({ player }) => {
  // This is 24 minutes, or 1,440 seconds, with the first two rewards of the series already taken.
  Object.assign(online(player), { before: 0.4 * HOUR, series: [1, 2] });
});
