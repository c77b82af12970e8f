/*
 * Gives gold for diamonds, each offer only so many times a day. Both requests are answered with
 * all offers and the times left, counted from the ids taken today, so an exchange that fails just
 * shows the old numbers again.
 */
import {
  GoldOffer,
  ReqGoldExchangeInfoMsg,
  ReqGoldExchangeMsg,
  ResGoldExchangeInfoMsg,
  ResGoldExchangeMsg,
} from '../../src/protocol/goldExchange';
import { DIAMONDS, GOLD } from '../content/items';
import { on, type Turn } from './handlers';
import { keep } from './player';
import { giveInPassing, pay } from './wallet';

const offers = [
  { id: 1, gold: 5000, price: 0, times: 1 },
  { id: 2, gold: 20_000, price: 20, times: 3 },
  { id: 3, gold: 60_000, price: 50, times: 5 },
];

const exchanges = keep('goldExchange', () => ({ day: 0, taken: [] as number[] }));

/** The ids of the offers that the player has taken today, one for each time. */
function takenToday({ player, world }: Turn): number[] {
  const own = exchanges(player);
  const { day } = world;
  // Compared whenever it is read, so nothing has to run when the day turns.
  if (own.day !== day) Object.assign(own, { day, taken: [] });
  return own.taken;
}

const offersFor = (turn: Turn) =>
  offers.map(
    ({ times, ...offer }) =>
      new GoldOffer({ ...offer, left: times - takenToday(turn).filter(id => id === offer.id).length }),
  );

on(ReqGoldExchangeInfoMsg, turn => turn.send(new ResGoldExchangeInfoMsg({ offers: offersFor(turn) })));

on(ReqGoldExchangeMsg, (turn, { id }) => {
  const offer = offersFor(turn).find(one => one.id === id);
  // An unknown id or an offer that is used up stops before `pay`, so it costs nothing.
  if (offer?.left && pay(turn, `${DIAMONDS},${offer.price}`)) {
    takenToday(turn).push(id);
    giveInPassing(turn, `${GOLD},${offer.gold}`);
  }
  turn.send(new ResGoldExchangeMsg({ offers: offersFor(turn) }));
});
