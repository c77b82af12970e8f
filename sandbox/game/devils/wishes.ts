/*
 * Keeps a player's tickets, wishes and calls for help against devils. Requests change two records
 * from ./devils: hunt(player), with the tickets, the wished pool and the list of devils, and
 * today(turn), with the counters for purchases and used wishes. Most handlers don't report those
 * counters themselves. The settle handler recovers tickets, compares a snapshot of the counters
 * with the last one told to this player and sends them only when they differ.
 */
import { DEVIL_COIN, q_befall_bosses_pool } from '../../../src/data/config/devil/devilTables';
import { q_vip } from '../../../src/data/config/vipProtoManager';
import { TroopIndex } from '../../../src/data/troops/troopIndex';
import { sum } from '../../../src/framework/mathUtils';
import { HOUR } from '../../../src/framework/utils/durations';
import * as wire from '../../../src/protocol/devilBefall';
import { ResCurrencyChangeMsg } from '../../../src/protocol/player';
import { DEVILS_LEVEL, devilPrompts } from '../../content/devils';
import { DIAMONDS } from '../../content/items';
import { playerButton } from '../buttons';
import { waitingStage } from '../campaign';
import { on, onEnter, onSettle, type Turn } from '../handlers';
import { readyTroop } from '../heroes';
import { roleOf } from '../people';
import { type Player, passedSince } from '../player';
import { refuse } from '../refuse';
import { forVeteran } from '../veteran';
import { amountOf, pay } from '../wallet';
import {
  dismiss,
  entryOf,
  findDevil,
  hpOf,
  hunt,
  hurt,
  isKiller,
  monsterOf,
  newDevil,
  tables,
  today,
} from './devils';
import { tellEvent } from './event';

// Tickets, wishes and friends.

const TICKET_PERIOD = HOUR;
/**
 * In seconds: the client gets it as it is, while the clock of world.now() needs it times 1000.
 */
const CALL_PAUSE = 60;
const NEIGHBOURS_WHO_HELP = 3;
const FRIEND_NEEDS = 3000;

/** What a client knows of what changes with time. */
const told = new WeakMap<Player, string>();

/**
 * Undefined when the table has no row for the player's level, so callers fall back to 0.
 */
const vipOf = ({ player }: Turn) => q_vip.find(player.vip);

/**
 * With 1 free wish, 2 from VIP, 1 bought and 3 used, 1 + 2 + 1 - 3 = 1 is left.
 */
function wishesLeft(turn: Turn): number {
  const { wishes, wishesBought } = today(turn);
  return tables.getInitFreeHopeCnt() + (vipOf(turn)?.q_devil_hope ?? 0) + wishesBought - wishes;
}

/**
 * Counts whole periods only. If 2.5 hours have passed with 3 tickets of at most 10, two are added
 * and ticketsSince moves on by 2 hours, so the half hour still counts towards the next ticket.
 */
function recoverTickets({ player, world }: Turn): void {
  const own = hunt(player);
  const recovered = Math.floor(passedSince(own, 'ticketsSince', world.now()) / TICKET_PERIOD);
  // Bought tickets may exceed the maximum, and the outer max keeps them: with 12 of 10, the inner
  // min gives 10 and 12 stays.
  own.tickets = Math.max(own.tickets, Math.min(own.tickets + recovered, tables.getTickMax()));
  // While the store is full the clock is held at now, so no time is saved up for tickets spent
  // later.
  own.ticketsSince =
    own.tickets >= tables.getTickMax() ? world.now() : own.ticketsSince + recovered * TICKET_PERIOD;
}

function greet(turn: Turn): void {
  const own = hunt(turn.player);
  tellEvent(turn);
  turn.send(
    new wire.ResMyBefallsInfoMsg({
      entrys: own.devils.filter(one => !isKiller(one)).map(one => entryOf(turn, one)),
    }),
    new wire.ResWishBefallBossMsg({ poolMid: own.wished }),
    new ResCurrencyChangeMsg({ currencyId: DEVIL_COIN, num: BigInt(amountOf(turn.player, DEVIL_COIN)) }),
  );
}

// Without a snapshot the next settle greets the client and sends all the counters again.
onEnter(({ player }) => told.delete(player));

onSettle(turn => {
  const { player, world, send } = turn;
  // No snapshot is stored below this level, so the greeting comes with the first settle after the
  // player reaches it.
  if (player.level < DEVILS_LEVEL) return;
  if (!told.has(player)) greet(turn);
  const own = hunt(player);
  for (const devil of own.devils) if (devil.until <= world.now() && hpOf(devil) > 0) dismiss(turn, devil);
  recoverTickets(turn);
  const { ticketsBought, wishesBought, points, claimed } = today(turn);
  // Holds what the three messages below show, except the countdown, so passing time alone sends
  // nothing. A value added to those messages belongs here too, or its change goes untold.
  const state = [own.tickets, ticketsBought, wishesLeft(turn), wishesBought, points, claimed].join();
  if (told.get(player) === state) return;
  told.set(player, state);
  // Milliseconds until the next ticket, 0 when full. The message rounds up to seconds, so 1500
  // becomes 2 and the client doesn't reach zero early.
  const wait = own.tickets < tables.getTickMax() ? own.ticketsSince + TICKET_PERIOD - world.now() : 0;
  send(
    new wire.ResTicketInfoMsg({
      ticketCnt: own.tickets,
      ticketCD: Math.ceil(wait / 1000),
      buyCnt: ticketsBought,
    }),
    new wire.ResWishRemainingCntMsg({ remainingCnt: wishesLeft(turn), dayBoughtCnt: wishesBought }),
    new wire.ResDevilDailyTargetInfoMsg({ progress: points, bitState: claimed }),
  );
});

on(wire.ReqTicketBuyMsg, (turn, { buyCnt }) => {
  const day = today(turn);
  if (buyCnt < 1 || day.ticketsBought + buyCnt > (vipOf(turn)?.q_buyBefallBoss ?? 0)) return refuse(turn);
  // Each further ticket of the day costs more. With a base of 10, a step of 5 and 2 already
  // bought, the next two cost 20 and 25, together 45.
  const prices = Array.from(
    { length: buyCnt },
    (_, k) => tables.getTickCost() + (day.ticketsBought + k) * tables.getTickCostPrice(),
  );
  if (!pay(turn, `${DIAMONDS},${sum(prices)}`)) return;
  day.ticketsBought += buyCnt;
  hunt(turn.player).tickets += buyCnt;
});

on(wire.ReqWishChargesBuyMsg, (turn, { buyCnt }) => {
  const day = today(turn);
  // The price list is also the limit. With 4 prices and 3 wishes bought, asking for 2 yields a
  // slice of one price, which is too short and is refused.
  const prices = tables.getHopeBuyCntPrices().slice(day.wishesBought, day.wishesBought + buyCnt);
  if (buyCnt < 1 || prices.length < buyCnt) refuse(turn);
  else if (pay(turn, `${DIAMONDS},${sum(prices)}`)) day.wishesBought += buyCnt;
});

on(wire.ReqWishBefallBossMsg, (turn, { poolMid }) => {
  const row = tables.getBossByPool(poolMid);
  // Pool 0 skips the check and so takes the wish back.
  if (poolMid && (!row || row.q_unlock_stage > waitingStage(turn.player)))
    return refuse(turn, devilPrompts.isLocked);
  hunt(turn.player).wished = poolMid;
  turn.send(new wire.ResWishBefallBossMsg({ poolMid }));
});

/** A devil of the player's own joins his list. */
export function letLoose(turn: Turn): bigint {
  readyTroop(turn, TroopIndex.devil);
  const befallInfo = entryOf(turn, newDevil(turn, turn.player, { pool: hunt(turn.player).wished }));
  turn.send(new wire.ResEntryInfoAddMsg({ befallInfo }));
  return befallInfo.befallId;
}

/**
 * letLoose runs while the argument is built, so the client gets the devil's entry before the
 * message that names its id.
 */
function come(turn: Turn): void {
  turn.send(new wire.ResTriggerBefallMsg({ befallId: letLoose(turn) }));
}

on(wire.ReqTriggerBefallMsg, turn => {
  // Devils of friends share this list, so the owner decides.
  if (hunt(turn.player).devils.some(({ owner }) => owner === turn.player.id))
    return refuse(turn, devilPrompts.hasOne);
  if (wishesLeft(turn) < 1) return refuse(turn);
  today(turn).wishes++;
  come(turn);
});

// A neighbour comes and takes a quarter of its life.
on(wire.ReqAskForHelpMsg, (turn, { befallId }) => {
  const { player, world } = turn;
  const own = hunt(player);
  const devil = findDevil(turn, befallId);
  // Both refusals come before mayCallAt is set, so a failed call doesn't prolong the pause.
  if (!devil || own.mayCallAt > world.now()) return refuse(turn);
  own.mayCallAt = world.now() + 1000 * CALL_PAUSE;
  turn.send(new wire.ResAskForHelpCDMsg({ askCD: CALL_PAUSE }));
  // Rounded up, so four such blows are enough: 1001 gives 251.
  const blow = Math.ceil(monsterOf(devil).maxHp / 4);
  // The blow is struck in the turn that world.act hands over, not in that of the request, and it
  // hits the devil found now.
  world.machine.after(FRIEND_NEEDS, () =>
    world.act(player, later => hurt(later, devil, world.neighbours[0], blow)),
  );
});

const ofFriend = (turn: Turn) =>
  newDevil(turn, turn.world.neighbours[0], { pool: q_befall_bosses_pool.keys()[0] });

forVeteran(ofFriend);

playerButton('Devils', 'A devil comes', come);
playerButton('Devils', 'A friend calls for help against a devil', turn => {
  const role = roleOf(turn.world.neighbours[0]);
  const helpCall = new wire.BefallHelpCall({ befallInfo: entryOf(turn, ofFriend(turn)), role });
  turn.send(new wire.NotifyFriendAskForHelpMsg({ helpCall }));
});
playerButton('Devils', 'Neighbours hurt my devils', turn => {
  const { player, world } = turn;
  // The neighbours strike with 1, 2 and 3 percent of full life: 50, 100 and 150 of 5000.
  for (const devil of hunt(player).devils)
    for (const [i, neighbour] of world.neighbours.slice(0, NEIGHBOURS_WHO_HELP).entries())
      hurt(turn, devil, neighbour, Math.ceil((monsterOf(devil).maxHp * (i + 1)) / 100));
});
playerButton('Devils', 'The tickets for devils are used up', ({ player }) => {
  hunt(player).tickets = 0;
});
