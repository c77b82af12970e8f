/*
 * Fights whole battles without a picture, then plays their records back, and times both. Fights
 * differ in length from seed to seed, so the cost is also set against the game time they cover.
 */
import { details, newHero } from '../../sandbox/game/heroes';
import { openTables } from '../../sandbox/game/tables';
import { referee, replayed } from '../../sandbox/referee';
import { TEAMS } from './fiveAgainstFive';

// Five against five in Node, with all their skills, as the sandbox's referee lets them fight.

const STEP = 33;
const WARM_UP = 10;
const FIGHTS = 30;

export function run(): Record<string, number> {
  openTables();
  const troop = (...models: number[]) => ({
    gods: models.map(model => details({ ...newHero(BigInt(model), model, 80), stars: 5, breaks: 4 })),
  });
  const bout = { team1: troop(...TEAMS[0]), team2: troop(...TEAMS[1]) };
  const opening = timeOf(() => referee({ ...bout, seed: 0 }))[1];
  // Warms up the referee and the replay together, as both are timed below.
  for (let seed = 1; seed <= WARM_UP; seed++) replayed(referee({ ...bout, seed }).replay);

  const [verdicts, fought] = timeOf(() =>
    Array.from({ length: FIGHTS }, (_, seed) => referee({ ...bout, seed })),
  );
  const [, shown] = timeOf(() => verdicts.map(({ replay }) => replayed(replay)));
  const duration = verdicts.reduce((sum, verdict) => sum + verdict.duration, 0);
  // The two aims are one: 33 ms of fight in 0.110 ms is 300 times real time.
  return {
    'the first fight, with the bundling of its code': opening,
    'a fight, with its record': fought / FIGHTS,
    [`a step of ${STEP} ms (aim: 0.110)`]: (fought * STEP) / duration,
    'as fast as real time (aim: 300) [times]': duration / fought,
    'a step of its replay': (shown * STEP) / duration,
  };
}

function timeOf<T>(work: () => T): [result: T, ms: number] {
  const start = performance.now();
  // An array is filled from left to right, so the work is done before the time is read again.
  return [work(), performance.now() - start];
}
