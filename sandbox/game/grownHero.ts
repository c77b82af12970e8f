import { getBreachLvByLevel } from '../../src/data/config/gods/godLevels';
import { q_god } from '../../src/data/config/godTables';
import { CHAMPION_LEVEL } from '../content/robots';
import { type Hero, newHero } from './heroes';

const LEVELS_A_STAR = 15;
const FIRES_OF_CHAMPIONS = 2;

/** A hero of somebody whom nobody plays: with the breakthroughs and stars that players have by that level. */
export function grownHero(id: bigint, model: number, level: number): Hero {
  const hero = newHero(id, model, level);
  const stars = hero.stars + Math.floor(level / LEVELS_A_STAR);
  return {
    ...hero,
    breaks: getBreachLvByLevel(level),
    stars: Math.min(stars, q_god.get(model)?.q_star_max ?? stars),
    fire: level < CHAMPION_LEVEL ? 0 : FIRES_OF_CHAMPIONS,
  };
}
