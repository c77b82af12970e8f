/*
 * Checks the referee from outside: that a seed settles a fight, that a fight leaves the
 * surrounding process alone, and that its replay ends the same way when played back. Some tests
 * draw their bouts from a seed, others set up small sides by hand. Playback goes either through
 * `replayed` or through a client fight that is stepped with `until`.
 */
import { expect, test } from 'vitest';
import { WSTimer } from '../../src/d3/core/wsTimer';
import { SFRecord } from '../../src/data/replays/entries';
import { VideoFightUtil } from '../../src/data/replays/videoFightUtil';
import { GameMessageHandler } from '../../src/fight/entry/gameMessageHandler';
import type { TestFight } from '../../src/fight/modes/testFight';
import { random } from '../../src/framework/random';
import { clock } from '../../src/platform/clock';
import { tryBout } from '../../test/drawnBouts';
import { givenField, givenFight } from '../../test/givenFight';
import { details, newHero } from '../game/heroes';
import { referee, replayed } from '.';
import { drawBout } from './drawBout';

const hero = (model: number, level: number) => details(newHero(BigInt(model), model, level));

test.each([1, 2, 3, 4, 5, 6, 7, 8])('the fight of seed %i ends cleanly, and its replay as it did', seed => {
  expect(tryBout(seed), `Repeat it with: npm run fights 1 ${seed}`).toBeUndefined();
});

test('one seed is one fight, whatever was fought between', () => {
  const verdict = referee(drawBout(1));
  // Another seed fights the same two sides, since it replaces just the bout's `seed` after the
  // draw. It also serves as the fight in between for the next line.
  expect(referee({ ...drawBout(1), seed: 2 }).replay.record).not.toEqual(verdict.replay.record);
  expect(referee(drawBout(1))).toEqual(verdict);
});

test('the hallows of both sides cast for them', () => {
  const { record } = referee(drawBout(4)).replay;
  const casts = record.filter(([, type]) => type === SFRecord.TYPE_HOLY_EFFECT);
  expect(new Set(casts.map(([, , team]) => team))).toEqual(new Set([1, 2]));
});

test('who is stuck on a boss of the campaign gets his bonus from the referee too', () => {
  // Compares the maximum, which the bonus raises; the two calls differ by a single minute, 29
  // against 30, so the step must fall exactly there.
  const lifeAfter = (stuckMinutes: number) =>
    referee({
      team1: { gods: [hero(1001, 60)] },
      team2: { monsters: [{ model: 101, level: 1 }] },
      seed: 1,
      place: 10003,
      challenger: { level: 1, vipLv: 0, stuckMinutes },
    }).survivors[0].hpMax;
  expect(lifeAfter(30)).toBeGreaterThan(lifeAfter(29));
});

test('a client that fights in the same process notices nothing', () => {
  // Plays one client fight with `between` put into its middle. The last value draws a number,
  // which would differ if the shared dice had been used or replaced.
  const course = (between: () => void) => {
    const { fight, until, toTheEnd, team1 } = givenFight({ team1: [1001, 1002], team2: [1003, 1004] });
    until(() => fight.scene.isMapMaskShowing());
    between();
    return [WSTimer.gameSpeed, clock.pending, toTheEnd(), clock.now, team1[0].health.getHp(), random()];
  };
  expect(course(() => referee(drawBout(3)))).toEqual(course(() => {}));
});

test('the stronger side wins, the statistics tell why, and a client sees the same end', () => {
  const { winner, statistics, survivors, replay } = referee({
    team1: { gods: [undefined, hero(1001, 60)] },
    team2: {
      monsters: [
        { model: 1, level: 5 },
        { model: 2, level: 5, hp: 10 },
      ],
    },
    seed: 1,
  });
  // The hero stands in the second place, behind an empty one, so the replay must say 2.
  expect([winner, replay.otherMsg.team1Pos]).toEqual([1, [2]]);
  // `sort` works on the mapped copy and compares as text; `statistics` itself keeps its order for
  // the check below.
  expect(statistics.map(row => [row.godID, row.monsterID]).sort()).toEqual([
    [0n, 1],
    [0n, 2],
    [1001n, 0],
  ]);
  expect(statistics[0].injurePercent).toBe(1);

  const { until } = givenField();
  const fight = GameMessageHandler.Instance.startTempFight('test', { replay }) as TestFight;
  until(() => fight.recordedWinner);
  const people = fight.field.getPlayerManager();
  // Number 1 is the hero, the first fighter built. His hit points must match the referee's to the
  // last one.
  expect([fight.recordedWinner, people.teamIDArray, people.getPlayer(1)?.health.getHp()]).toEqual([
    1,
    [1],
    survivors[0].hp,
  ]);
});

test.each([1, 2, 3])('the quick play of fight %i ends within five seconds, with the same winner', seed => {
  const { winner, replay } = referee(drawBout(seed));
  const { until } = givenField();
  const fight = GameMessageHandler.Instance.startTempFight('test', { replay }) as TestFight;
  until(() => fight.bars.m_t1HpMax, 'the start');
  VideoFightUtil.QuickPlayVideo(fight.m_SFRRunLogic!);
  // The bound leaves a tenth of a second beyond the five.
  expect(until(() => fight.recordedWinner)).toBeLessThan(5100);
  expect(fight.recordedWinner).toBe(winner);
});

test('the attacker loses when the time runs out, and wounds are carried into the next fight', () => {
  const team1 = { gods: [hero(1003, 60), hero(1008, 60)] };
  const team2 = { gods: [hero(1011, 60)] };
  const first = referee({ team1, team2, seed: 1, seconds: 6 });
  // All three still stand, so the clock decided, and the attacker lost although he was two against
  // one.
  expect([first.winner, first.survivors.length]).toEqual([2, 3]);

  // Hero 1003 is not listed and therefore stays out, which makes 1008 the first to be numbered.
  const carriedOver = [{ godId: 1008n, hp: 123, sp: 0 }];
  const second = referee({ team1: { ...team1, carriedOver }, team2, seed: 1, seconds: 1 });
  expect(second.survivors.filter(({ teamID }) => teamID === 1)).toMatchObject([
    { pID: 1, godId: 1008n, hp: 123 },
  ]);
  // The replay has to carry the wounds itself, because `replayed` gets nothing else.
  expect(replayed(second.replay).survivors).toEqual(second.survivors);
});
