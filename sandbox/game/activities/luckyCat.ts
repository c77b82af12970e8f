/*
 * Registers a cat that takes diamonds and gives back more, at a price that rises with each draw.
 * The count in the player's record picks the price, and the widgets show that price, the last
 * prize and the list of wins.
 */
import { ResWidgetParamsChangeMsg } from '../../../src/protocol/activities';
import { DIAMONDS } from '../../content/items';
import { give, pay } from '../wallet';
import { asItem, noteWin, othersWins } from './prizes';
import { activity, keepForRound } from './running';
import { endsIn, missionButton, scene, stateOf, text } from './widgets';

/** Diamonds, draw by draw. The cat gives back up to twice as many. */
const prices = [50, 150, 400, 1000];

const cat = keepForRound('luckyCat', () => ({
  count: 0,
  prize: 0,
  wins: othersWins([88, 264, 712, 1650].map(prize => `${DIAMONDS},${prize}`)),
}));

activity({
  id: 3105,
  name: 'Lucky cat',
  icon: 'paw',
  tab: 3,
  modelType: 1005,
  widgets(turn) {
    const { count, prize, wins } = cat(turn.player);
    const left = prices.length - count;
    // After the last draw there is no next price, so the last one stays on show.
    const price = prices[count] ?? prices.at(-1);
    return [
      scene('cat'),
      endsIn(1, turn),
      text(2, asItem(`${DIAMONDS},${2 * price}`)),
      text(3, asItem(`${DIAMONDS},${price}`)),
      text(4, 'Win up to'),
      text(5, '[color=#ffd75a]{0}[/color] has won [item]{1}[/item]    ×{2}', ...wins),
      missionButton(6, stateOf(true, !left), left ? 'Stroke the cat' : 'The cat sleeps'),
      text(7, 'The cat always gives back more than it takes. Draws left: {0}', left),
      text(8, prize, count),
    ];
  },
  press(turn) {
    const own = cat(turn.player);
    // Past the last draw this is undefined, and the press ends before paying.
    const price = prices[own.count];
    if (!price || !pay(turn, `${DIAMONDS},${price}`)) return;
    // With a price of 50 the roll adds 0 to 49, so the prize is 51 to 100.
    own.prize = price + 1 + turn.world.roll(price);
    give(turn, `${DIAMONDS},${own.prize}`, { shownBy: ResWidgetParamsChangeMsg });
    noteWin(turn, own, `${DIAMONDS},${own.prize}`);
  },
});
