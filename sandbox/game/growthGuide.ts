import {
  BeStrongScoreInfo,
  ReqBeStrongScoreInfoMsg,
  ResBeStrongScoreInfoMsg,
} from '../../src/protocol/player';
import { GrowthWay } from '../content/growthGuide';
import { on } from './handlers';
import { type Hero, troopOf } from './heroes';
import { markLevels } from './office';

const TROOP_SIZE = 5;

/** The reference is what a diligent player of the same level has. */
on(ReqBeStrongScoreInfoMsg, ({ player, send }) => {
  const total = (of: (hero: Hero) => number) =>
    troopOf(player).reduce((sum, hero) => sum + (hero ? of(hero) : 0), 0);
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
