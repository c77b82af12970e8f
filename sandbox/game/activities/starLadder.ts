/*
 * Sets up five rungs, each with a free present for a star count and a pack for money, part of
 * which the player picks himself. The free side depends on the best star count the hero has had. A
 * pick is stored by one press and read when the rung is built again, so it has to come before the
 * purchase.
 */
import { OptionalWidget } from '../../../src/data/nodes/activities/optionalReward';
import { DIAMONDS } from '../../content/items';
import type { Turn } from '../handlers';
import { camp } from '../heroes';
import { atBest } from '../tasks/best';
import { BEAD, claim, pack, RARE_BEAD, STONE } from './missions';
import { asItem } from './prizes';
import { activity, type Mission, tally } from './running';
import { endsIn, rewards, scene, text } from './widgets';

const HERO = 1012;
const steps = [5, 7, 9, 11, 13];
const CHOICE_GROUP = 1;

/**
 * The leading 0 keeps an empty camp from giving minus infinity.
 */
const starsReached = atBest('star ladder', player =>
  Math.max(0, ...camp(player).heroes.map(({ model, stars }) => (model === HERO ? stars : 0))),
);

function step(turn: Turn, stars: number, i: number): Mission {
  // For 7 stars i is 1: 140 stones free, 200 diamonds in the pack, and a pick of 7 beads or 2 rare
  // ones.
  const [freeGoods, fixed] = [`${STONE},${20 * stars}`, `${DIAMONDS},${100 * (i + 1)}`];
  const offered = [`${BEAD},${stars}`, `${RARE_BEAD},${i + 1}`];
  const choice = tally(turn, `star ladder choice ${i}`);
  // The comma makes the whole item number match, not just its beginning. Without a pick this is
  // undefined, and press sells nothing.
  const chosen = offered.find(goods => goods.startsWith(`${choice.value},`));
  const free = claim(turn, `star ladder ${i}`, freeGoods, starsReached(turn.player) >= stars);
  const paid = pack(turn, `star ladder pack ${i}`, i < 2 ? 99 : 499, `${fixed};${chosen}`);
  return {
    modelType: 2090,
    missionType: paid.missionType,
    isDue: free.isDue,
    widgets: [
      text(1, `${HERO},${stars}`),
      rewards(2, freeGoods),
      free.button(3),
      text(4, 'Raise to {0} stars', stars),
      rewards(5, fixed),
      paid.button(6),
      text(OptionalWidget.chosen, `${CHOICE_GROUP},${choice.value}`),
      text(OptionalWidget.offered, ...offered.map(goods => `${asItem(goods)},${CHOICE_GROUP}`)),
    ],
    // The pick is locked once no pack is left, so the rung goes on showing what was bought.
    press(request) {
      if (request.ctrlIndex === 3) free.press();
      else if (request.ctrlIndex === 6 && chosen) paid.press(request);
      else if (request.ctrlIndex === OptionalWidget.chosen && paid.left)
        choice.value = Number(request.aParamStr) || 0;
    },
  };
}

activity({
  id: 3109,
  name: 'Star ladder',
  icon: 'star',
  tab: 3,
  modelType: 1032,
  widgets: turn => [
    scene('ladder'),
    endsIn(1, turn),
    text(2, 'Each step that this hero climbs brings a present.'),
  ],
  missions: turn => steps.map((stars, i) => step(turn, stars, i)),
});
