/*
 * Checks one order of events: the tutorial halts a fight, the fight ends during the halt, the
 * tutorial lets go, and a restart runs unhalted.
 */
import { expect, test } from 'vitest';
import { givenFight } from '../../../../test/givenFight';
import { stopForGuide } from './stopForGuide';

test('a fight that ends while the tutorial holds it can be fought again', () => {
  const { fight } = givenFight({ team1: [1001], team2: [1002] });
  stopForGuide(true);
  expect(fight.pauses.isHalted).toBe(true);
  fight.onFightOver();
  stopForGuide(false);
  fight.restartFight();
  expect(fight.pauses.isHalted).toBe(false);
});
