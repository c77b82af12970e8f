import { onTestFinished, vi } from 'vitest';
import type { Player3D } from '../src/fight/fighter/player3D';
import { InjureAdapter } from '../src/fight/rules/damage/injureAdapter';
import { clock } from '../src/platform/clock';
import { givenFight } from './givenFight';

export type Place = readonly [x: number, z: number];

const ARCHER = 1002;
const KNIGHT = 1001;

/**
 * A fight in which nobody acts by himself: an archer at (0, 0) who faces +z, and enemies and friends at their places.
 * Strikes are noted and do no harm.
 */
export function givenPlaces(
  enemyPlaces: readonly Place[],
  { friends = [] }: { friends?: readonly Place[] } = {},
) {
  const battle = givenFight({
    team1: [ARCHER, ...friends.map(() => KNIGHT)],
    team2: enemyPlaces.map(() => KNIGHT),
  });
  const { fight, team1, team2 } = battle;
  fight.pauses.stopPlayerUpdate = true;
  const places = [[0, 0], ...friends, ...enemyPlaces];
  [...team1, ...team2].forEach((fighter, i) => fighter.setPosition(places[i][0], 0, places[i][1]));
  const [caster] = team1;
  caster.setAngle(0, true);

  const strikes: { target: string; skill: number; at: number }[] = [];
  const start = clock.now;
  /** "A", "B" and so on for the enemies, "a" for the caster and "b" and so on for his friends. */
  const letterOf = (fighter: Player3D) => {
    const enemy = team2.indexOf(fighter);
    return enemy >= 0 ? 'ABCDE'[enemy] : 'abcde'[team1.indexOf(fighter)];
  };
  vi.spyOn(InjureAdapter, 'makeInjure').mockImplementation(({ usp, target }) => {
    strikes.push({ target: letterOf(target!), skill: usp!.spSkillBaseID, at: clock.now - start });
  });
  onTestFinished(() => void vi.restoreAllMocks());
  return {
    ...battle,
    caster,
    enemies: team2,
    strikes,
    struck: () => strikes.map(({ target }) => target).join(''),
  };
}
