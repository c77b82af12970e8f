import { q_dragon_main } from '../../src/data/config/holyLand/dragonTables';
import { HallowsProtoManager } from '../../src/data/config/holyLand/hallowsProtoManager';
import { q_monster_model } from '../../src/data/config/monsterTables';
import { seededRandom } from '../../src/framework/random';
import { heroes } from '../content/heroes';
import { zoneId } from '../content/zones';
import { newDragon, zoneDragon } from '../game/dragons';
import { newZoneHallow } from '../game/hallows';
import { details, newHero } from '../game/heroes';
import type { Bout, Side } from './bout';
import type { Match } from './match';

/** One bout in so many is against monsters, and one troop in so many is not full. */
const SELDOM = 5;
const TROOPS = 3;
const SIMULATOR_ZONE = -1;

/** The same seed draws the same bout. Heroes, hallows and dragons come in turn, so that a few seeds in a row bring them all. */
export function drawBout(seed: number): Bout {
  const random = seededRandom(seed);
  const roll = (limit: number) => Math.floor(random() * limit);
  const pick = <T>(list: readonly T[]) => list[roll(list.length)];
  const inTurn = <T>(list: readonly T[], offset: number) => list[(2 * seed + offset) % list.length];
  const level = 20 + roll(150);
  const stars = 5 + roll(9);
  const size = () => (roll(SELDOM) ? 5 : 1 + roll(4));

  const troop = (team: number): Side => ({
    hallow: newZoneHallow(inTurn(HallowsProtoManager.Instance.holyIds, team), 1 + roll(20), roll(3)),
    dragons: Array.from({ length: 1 + roll(4) }, (_, place) => {
      const id = inTurn(q_dragon_main.keys(), team + 2 * place);
      return zoneDragon(newDragon(id, 1 + roll(5), 1 + roll(40), 1 + roll(5)));
    }),
    gods: Array.from({ length: size() }, (_, place) => {
      const { id } = place ? pick(heroes) : inTurn(heroes, team);
      return details({
        ...newHero(BigInt(10 * team + place), id, level + roll(10)),
        stars,
        breaks: 3 + roll(3),
      });
    }),
  });
  const pack = (): Side => ({
    monsters: Array.from({ length: size() }, () => ({
      model: pick(q_monster_model.keys()),
      level: level + 100,
    })),
  });
  return { seed, team1: troop(1), team2: roll(SELDOM) ? troop(2) : pack() };
}

/** Heroes against heroes, with as many troops as the rule takes. */
export function drawMatch(seed: number, rule: Match['rule'] = 'single'): Match {
  const bouts: Bout[] = [];
  for (let next = seed; bouts.length < (rule === 'single' ? 1 : TROOPS); next++) {
    const bout = drawBout(next);
    if (bout.team2.gods) bouts.push(bout);
  }
  // Nobody has one hero in two troops.
  const sides = (team: 'team1' | 'team2', name: string) =>
    bouts.map((bout, troop) => {
      for (const god of bout[team].gods ?? []) if (god) god.godId += BigInt(100 * troop);
      return { ...bout[team], name };
    });
  const zone = rule === 'single' ? SIMULATOR_ZONE : zoneId('troyWar');
  return { zone, rule, attacker: sides('team1', 'Red'), defender: sides('team2', 'Blue') };
}
