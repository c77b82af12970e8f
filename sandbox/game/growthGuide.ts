/*
 * Scores the main troop's levels and stars and the player's marks, each beside a reference
 * reckoned from the player's level, and gives the veteran a second troop.
 */
import { TROOP_SIZE } from '../../src/data/troops/troopIndex';
import {
  BeStrongScoreInfo,
  ReqBeStrongScoreInfoMsg,
  ResBeStrongScoreInfoMsg,
} from '../../src/protocol/player';
import { GrowthWay } from '../content/growthGuide';
import { on } from './handlers';
import { camp, type Hero, MAIN_TROOP, troopOf } from './heroes';
import { markLevels } from './office';
import { forVeteran } from './veteran';

const IDLE_TROOP = 101;

forVeteran(({ player }) => {
  const { troops } = camp(player);
  // A copy, so that changing one troop leaves the other alone; a troop already there is kept.
  troops[IDLE_TROOP] ??= [...troops[MAIN_TROOP]];
});

/** The reference is what a diligent player of the same level has. */
on(ReqBeStrongScoreInfoMsg, ({ player, send }) => {
  const total = (of: (hero: Hero) => number) =>
    troopOf(player).reduce((sum, hero) => sum + (hero ? of(hero) : 0), 0);
  // At level 60 the reference is ceil(4 + 2.4) = 7 stars for each place and 20 levels of marks.
  const scores = [
    { id: GrowthWay.levels, myscore: total(hero => hero.level), svrScore: TROOP_SIZE * player.level },
    {
      id: GrowthWay.stars,
      myscore: total(hero => hero.stars),
      svrScore: TROOP_SIZE * Math.ceil(4 + player.level / 25),
    },
    { id: GrowthWay.marks, myscore: markLevels(player), svrScore: Math.ceil(player.level / 3) },
  ];
  send(new ResBeStrongScoreInfoMsg({ scores: scores.map(score => new BeStrongScoreInfo(score)) }));
});
