/*
 * Builds two games of chance from one function, one for pieces of heroes and one for treasures. A
 * press on a spin mission goes through `spin`, which checks the choice, has `payFor` take the
 * price, draws, gives the goods and writes the result into the player's state. The widgets only
 * read that state, and the changes reach the client when the request is settled. The state is kept
 * per activity id and dropped with each round, so choice, free spin and wins begin anew.
 */
import { ButtonState } from '../../../src/data/nodes/activities/activityKinds';
import { ResWidgetParamsChangeMsg } from '../../../src/protocol/activities';
import { TOKEN_PRICE, Token } from '../../content/activityDraws';
import { piecesOf } from '../../content/gear';
import { DIAMONDS } from '../../content/items';
import type { Turn } from '../handlers';
import { amountOf, type Goods, give, pay } from '../wallet';
import { RARE_BEAD, STONE } from './missions';
import { anyOf, asItem, LEGENDS, noteWin, othersWins, PRIZES, payEither, picture, times } from './prizes';
import { activity, keepForRound, type Mission, tally } from './running';
import { endsIn, missionButton, text, type Widget } from './widgets';

/** In hundredths of a percent. */
const GRAND_RATE = 400;
/**
 * A roll below `GRAND_RATE` wins the grand prize: 400 of 10,000 is 4%. The other 9,600 are shared
 * evenly by the 12 common prizes, 800 or 8% each.
 */
const CERTAIN = 10_000;
const PIECES = 30;
/** So many single spins a day take a ticket of the wheel, before any token. */
const TICKET_SPINS = 2;
const treasures = [`${RARE_BEAD},5`, `${STONE},500`, `${DIAMONDS},600`];

const states = keepForRound('reels', () => ({}) as Record<number, ReturnType<typeof newState>>);
/**
 * `chosen` 0 means no choice yet, and `freeOn` is the day of the last free spin, -1 for none.
 * `count` is the number of wins noted and finds the oldest place in `wins`, while `draws` matters
 * only as odd or even.
 */
const newState = () => ({ chosen: 0, result: '', draws: 0, freeOn: -1, wins: othersWins(PRIZES), count: 0 });

interface Reels {
  id: number;
  name: string;
  icon: string;
  /** The grand prize for each choice. */
  grand: ReadonlyMap<number, Goods>;
  /** The widgets that offer them. */
  choices: readonly Widget[];
  takesTickets?: boolean;
}

function reels({ id, name, icon, grand, choices, takesTickets }: Reels): void {
  const stateOf = ({ player }: Turn) => (states(player)[id] ??= newState());
  // The day is part of the name, so the count starts from 0 each day without a reset.
  const ticketSpins = (turn: Turn) => tally(turn, `reels ${id} tickets ${turn.world.day}`);
  const ticketSpinsLeft = (turn: Turn) => (takesTickets ? TICKET_SPINS - ticketSpins(turn).value : 0);

  // Tries the ways to pay in order: the free spin, a ticket, tokens, diamonds. The first two are
  // for single spins only. Tokens and diamonds are not mixed: with 9 tokens, ten spins are paid
  // wholly in diamonds.
  function payFor(turn: Turn, count: number): boolean {
    const own = stateOf(turn);
    if (count === 1 && own.freeOn !== turn.world.day) {
      own.freeOn = turn.world.day;
      return true;
    }
    // Without a ticket in the bag the spin falls through to tokens and uses up none of the day's
    // two.
    if (count === 1 && ticketSpinsLeft(turn) && amountOf(turn.player, Token.wheel)) {
      ticketSpins(turn).value++;
      return pay(turn, `${Token.wheel},1`);
    }
    return payEither(turn, `${Token.reels},${count}`, `${DIAMONDS},${TOKEN_PRICE * count}`);
  }

  function spin(turn: Turn, count: number): void {
    const own = stateOf(turn);
    const best = grand.get(own.chosen);
    // The choice is checked first, because `payFor` already takes the price or the free spin.
    if (!best || !payFor(turn, count)) return;
    // Each spin rolls for itself, so ten spins may bring the grand prize more than once. A roll of
    // 399 wins it, 400 draws a common prize.
    const drawn = times(count, () => (turn.world.roll(CERTAIN) < GRAND_RATE ? best : anyOf(turn, PRIZES)));
    for (const goods of drawn) give(turn, goods, { shownBy: ResWidgetParamsChangeMsg });
    // The same prize twice must still be a change.
    own.result = drawn.join(';') + ';'.repeat(own.draws++ % 2);
    // One press notes one win, however many spins it had: the grand prize if it came, else the
    // first prize drawn.
    noteWin(turn, own, drawn.includes(best) ? best : drawn[0]);
  }

  const drawMission = (turn: Turn, count: number): Mission => ({
    modelType: 2023,
    isDue: count === 1 && stateOf(turn).freeOn !== turn.world.day,
    widgets: [
      text(1, count === 1 ? 1 : 2),
      missionButton(2, ButtonState.ready, `Spin ×${count}`),
      text(3, asItem(`${Token.reels},${count}`)),
      text(4, asItem(`${DIAMONDS},${TOKEN_PRICE * count}`)),
      text(5, 1),
      text(6, takesTickets ? TICKET_SPINS : 0),
      text(7, asItem(`${Token.wheel},1`)),
      text(8, '', Number(stateOf(turn).freeOn !== turn.world.day)),
      text(9, '', ticketSpinsLeft(turn)),
      text(10, 'Free: {0}'),
    ],
    press: () => spin(turn, count),
  });

  // The five lists in the middle take the places 5 to 9, so a widget added before the result would
  // shift the ids the client relies on. Together they have 15 fields for 12 prizes, so the first
  // three prizes show twice.
  activity({
    id,
    name,
    icon,
    tab: 3,
    modelType: 1012,
    // The client knows the wins and the result by the ids 13 and 14, which are their places here.
    widgets: turn => [
      text(1, Token.reels),
      endsIn(2, turn),
      text(3, ''),
      endsIn(4, turn),
      ...times(5, k => text(5 + k, ...times(3, i => asItem(PRIZES[(k + 5 * i) % PRIZES.length])))),
      text(10, '', stateOf(turn).chosen),
      text(11, ...PRIZES.map(goods => `${asItem(goods)},${(CERTAIN - GRAND_RATE) / PRIZES.length}`)),
      text(12, GRAND_RATE),
      text(13, '[color=#ffd75a]{0}[/color] has won', ...stateOf(turn).wins),
      text(14, stateOf(turn).result),
      text(16, RARE_BEAD),
      text(
        18,
        takesTickets
          ? 'Choose the grand prize, then spin. One spin a day is free. The next two single spins take a wheel ticket each, all others tokens or diamonds.'
          : 'Choose the grand prize, then spin. One spin a day is free. All others take tokens or diamonds. What others have won lately stands below.',
      ),
      picture(0, `reels${id}`),
      ...choices,
    ],
    missions: turn => [
      {
        modelType: 2022,
        widgets: [missionButton(1, ButtonState.ready, 'Grand prize')],
        // Only a key of `grand` is taken. An empty parameter becomes 0, which is no key, and
        // changes nothing.
        press({ aParamStr }) {
          if (grand.has(Number(aParamStr))) stateOf(turn).chosen = Number(aParamStr);
        },
      },
      drawMission(turn, 1),
      drawMission(turn, 10),
    ],
  });
}

reels({
  id: 3102,
  name: 'Hero reels',
  icon: 'helmet',
  grand: new Map(LEGENDS.map(hero => [hero, `${piecesOf(hero)},${PIECES}`])),
  choices: [text(15, ...LEGENDS.map(hero => `2,${hero},1,5`))],
});

// The keys start at 1 because 0 stands for no choice. Each widget entry ends in the same key, so
// the third treasure is offered and chosen as 3.
reels({
  id: 3103,
  name: 'Treasure reels',
  icon: 'chest',
  takesTickets: true,
  grand: new Map(treasures.map((goods, i) => [i + 1, goods])),
  choices: [text(17, ...treasures.map((goods, i) => `${asItem(goods)},${GRAND_RATE},${i + 1}`))],
});
