import { neighbours as people } from '../content/neighbours';
import { camp, MAIN_TROOP, newHero } from './heroes';
import { newPlayer, type Player } from './player';
import { look } from './portraits';

/** The people of the content as players whom nobody plays. They are the same in each run. */
export function neighbours(now: number): Player[] {
  return people.map(({ name, level, woman, portrait, heroes }, i) => {
    const player = { ...newPlayer(BigInt(i + 1), name, now), sex: woman ? 2 : 1, level };
    look(player).portrait = portrait;
    const own = camp(player);
    own.heroes = heroes.map((model, place) => newHero(BigInt(place + 1), model, level));
    own.troops[MAIN_TROOP] = own.heroes.map(hero => hero.id);
    return player;
  });
}
