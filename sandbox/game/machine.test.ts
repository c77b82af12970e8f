/*
 * Checks that worlds survive clocks that creep, jump or stand in another zone. One test uses the
 * real machine over a faked Date.now, and the others move a test machine's clock forwards and back
 * between requests. What players have kept must still give the right days, and no request may
 * fail.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { InnerActivityId } from '../../src/data/nodes/activities/innerActivityInfo';
import { DAY, HOUR } from '../../src/framework/utils/durations';
import { ReqCrossSvsInfoMsg } from '../../src/protocol/campWar';
import { ReqHeartMsg, ResHeartMsg } from '../../src/protocol/connection';
import {
  ReqInnerGetActivityDetailsMsg,
  ResInnerActivityDetailInfoMsg,
} from '../../src/protocol/innerActivities';
import { messageClasses } from '../../src/protocol/register';
import { only, testMachine, Visitor } from '../../test/visitor';
import { front } from './campWar/war';
import { lessonFor } from './handlers';
import { thisMachine, World } from './index';
import { fromText, type Records, toText } from './records';
import { VETERAN } from './veteran';

// Date.now and console.error are replaced in some tests, and must be themselves again in the next.
afterEach(() => vi.restoreAllMocks());

test('a war goes on when the clock moves in the middle of an answer', async () => {
  let readings = Date.UTC(2024, 5, 1, 12) * 3;
  // Three readings share a millisecond, and the next one moves on. A handler that read the clock
  // itself could so see two times within one answer.
  vi.spyOn(Date, 'now').mockImplementation(() => Math.floor(readings++ / 3));
  const visitor = new Visitor(new World(thisMachine));
  visitor.play(VETERAN);
  visitor.ask(new ReqCrossSvsInfoMsg());
  const { war } = front(visitor.player);
  for (let i = 0; i < 9; i++) {
    // The machine forgets its moment in a microtask. Without this pause all requests would share
    // the first reading, and the clock would never move.
    await Promise.resolve();
    visitor.ask(new ReqCrossSvsInfoMsg());
    expect(front(visitor.player).war).toBe(war);
  }
});

test.each([10, 1000])('every request is answered when a clock that was %i days ahead is put right', days => {
  const error = vi.spyOn(console, 'error');
  const machine = testMachine();
  const world = new World(machine);
  // The first round leaves records with dates that lie ahead after the second change. The same
  // account then meets them with the clock put right.
  for (const change of [0, -days * DAY]) {
    machine.pass(change);
    const visitor = new Visitor(world);
    visitor.play(VETERAN);
    // Requests go out with their default values, and just those that have a handler for a player.
    for (const Request of messageClasses) if (lessonFor(Request.id)?.byPlayer) visitor.ask(new Request());
  }
  expect(error).not.toHaveBeenCalled();
});

test('a world keeps the clock with which it began, and one of an older version that of UTC', () => {
  const machine = testMachine();
  // Stands for the saved file: an empty world at first, then whatever the last save wrote.
  let text = '[]';
  const records: Records = {
    load: () => JSON.parse(text, fromText),
    save(players) {
      text = JSON.stringify(players, toText);
      return true;
    },
  };
  const start = (zone: number) => new World({ ...machine, zone }, records);
  // It is noon in Greenwich, and past midnight in Auckland.
  const world = start(12 * HOUR);
  // Days follow the world's own zone: noon UTC on June 1 and 12 hours make midnight on June 2, so
  // this day begins right now.
  expect(world.day).toBe(Date.UTC(2024, 5, 2) / DAY);
  expect(world.beginOf(world.day)).toBe(machine.now());
  const visitor = new Visitor(world);
  visitor.play(VETERAN);
  expect(only(visitor.ask(new ReqHeartMsg()), ResHeartMsg)[0].tzoffs).toBe(12 * 3600);
  world.saveNow();
  // The machine is now five hours behind UTC, but the zone in the save wins.
  expect(start(-5 * HOUR).zone).toBe(12 * HOUR);
  // Cutting the zone out makes a save as it was before zones were kept.
  text = text.replaceAll(`,"zone":${12 * HOUR}`, '');
  expect(start(-5 * HOUR).zone).toBe(0);
});

test('the days of the activities go on as before when a clock that was wrong is put right', () => {
  const machine = testMachine();
  const veteran = new Visitor(new World(machine));
  veteran.play(VETERAN);
  /** The day of the week's activity and that of the month's, so many days later. */
  const after = (days: number) => {
    machine.pass(days * DAY);
    return [InnerActivityId.weekTarget, InnerActivityId.monthTarget].map(activityId => {
      const answers = veteran.ask(new ReqInnerGetActivityDetailsMsg({ activityId }));
      return only(answers, ResInnerActivityDetailInfoMsg)[0]?.detail.actDay;
    });
  };
  expect(after(0)).toEqual([3, 3]);
  // From June 2024, 20,000 days back lands before 1970, so negative times are tried as well.
  for (const days of [5, 20_000]) {
    after(-days);
    expect(after(days)).toEqual([3, 3]);
  }
  // Who came while it ran ahead doesn't wait for his first day.
  expect([after(-42)[0], after(1)[0]]).toEqual([3, 4]);
});
