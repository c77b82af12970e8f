/*
 * Registers a jeweller who exchanges gems for goods. The gems are not items in the wallet: how
 * many a player has follows from his level, less what the tallies say he has spent. An exchange
 * therefore raises those tallies and the offer's own count, and awards the goods. The gem missions
 * show the same balance that the offers check.
 */
import { ButtonState } from '../../../src/data/nodes/activities/activityKinds';
import { numberPairs } from '../../../src/framework/utils/text';
import { Gem } from '../../content/activityDraws';
import { DIAMONDS } from '../../content/items';
import type { Turn } from '../handlers';
import { award } from '../wallet';
import { BEAD, RARE_BEAD, STONE } from './missions';
import { activity, type Mission, tally } from './running';
import { endsIn, missionButton, rewards, scene, stateOf, text } from './widgets';

/** A gem for so many levels of the player, and the function that helps him on. */
const gems = [
  { id: Gem.green, levels: 2, functionId: 110 },
  { id: Gem.blue, levels: 5, functionId: 101 },
  { id: Gem.red, levels: 20, functionId: 110 },
];
const offers = [
  { price: `${Gem.green},5`, goods: `${STONE},40`, limit: 10 },
  { price: `${Gem.green},4;${Gem.blue},3`, goods: `${BEAD},2`, limit: 5 },
  { price: `${Gem.blue},5;${Gem.red},2`, goods: `${RARE_BEAD},1;${DIAMONDS},50`, limit: 2 },
];

const spent = (turn: Turn, id: number) => tally(turn, `gems spent ${id}`);
/**
 * At level 47 a green gem for every 2 levels makes 23; with 5 spent, 18 are left. The id must be
 * one of the gems above.
 */
const gathered = (turn: Turn, id: number) =>
  Math.floor(turn.player.level / gems.find(gem => gem.id === id)!.levels) - spent(turn, id).value;

function offerMission(turn: Turn, index: number): Mission {
  const { price, goods, limit } = offers[index];
  const done = tally(turn, `gem offer ${index}`);
  // All the gems of the price must suffice for the whole count. Taking the second offer twice
  // needs 8 green and 6 blue, so level 30 if none are spent.
  const allows = (count: number) =>
    count >= 1 &&
    done.value + count <= limit &&
    numberPairs(price).every(([id, one]) => gathered(turn, id) >= one * count);
  return {
    modelType: 2055,
    widgets: [
      rewards(1, price),
      rewards(2, goods),
      text(3, 'Left: {0}', limit - done.value),
      missionButton(4, stateOf(allows(1), done.value >= limit), 'Exchange'),
    ],
    press({ aParamStr }) {
      // A request for 2.7 becomes 2, and one that is not a number fails the first test of allows.
      const count = Math.floor(Number(aParamStr));
      if (!allows(count)) return;
      // Nothing is written until allows has passed, so an exchange is never half paid.
      for (const [id, one] of numberPairs(price)) spent(turn, id).value += one * count;
      done.value += count;
      award(turn, goods, count);
    },
  };
}

activity({
  id: 3107,
  name: 'Jeweller',
  icon: 'gem',
  tab: 3,
  modelType: 1020,
  widgets: turn => [
    scene('jeweller'),
    endsIn(1, turn),
    text(2, 'Gems turn up as you grow. Bring them to the jeweller’s counter.'),
    text(4, 'The counter'),
    text(5, 'res/ui/activity/icon_chest.png'),
    text(6, 'res/ui/activity/advert.png'),
  ],
  missions: turn => [
    ...gems.map(({ id, levels, functionId }) => ({
      modelType: 2054,
      widgets: [
        rewards(1, `${id},1`),
        text(2, `One for every ${levels} levels of yours.`),
        text(3, '', gathered(turn, id)),
        text(4, functionId),
        missionButton(5, ButtonState.ready, 'Go'),
      ],
    })),
    ...offers.map((_, index) => offerMission(turn, index)),
  ],
});
