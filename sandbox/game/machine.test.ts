import { afterEach, expect, test, vi } from 'vitest';
import { DAY } from '../../src/framework/utils/durations';
import { ReqCrossSvsInfoMsg } from '../../src/protocol/campWar';
import { messageClasses } from '../../src/protocol/register';
import { testMachine, Visitor } from '../../test/visitor';
import { front } from './campWar/war';
import { lessonFor } from './handlers';
import { thisMachine, World } from './index';
import { VETERAN } from './veteran';

afterEach(() => vi.restoreAllMocks());

test('a war goes on when the clock moves in the middle of an answer', async () => {
  let readings = Date.UTC(2024, 5, 1, 12) * 3;
  vi.spyOn(Date, 'now').mockImplementation(() => Math.floor(readings++ / 3));
  const visitor = new Visitor(new World(thisMachine));
  visitor.play(VETERAN);
  visitor.ask(new ReqCrossSvsInfoMsg());
  const { war } = front(visitor.player);
  for (let i = 0; i < 9; i++) {
    await Promise.resolve();
    visitor.ask(new ReqCrossSvsInfoMsg());
    expect(front(visitor.player).war).toBe(war);
  }
});

test.each([10, 1000])('every request is answered when a clock that was %i days ahead is put right', days => {
  const error = vi.spyOn(console, 'error');
  const machine = testMachine();
  const world = new World(machine);
  for (const change of [0, -days * DAY]) {
    machine.pass(change);
    const visitor = new Visitor(world);
    visitor.play(VETERAN);
    for (const Request of messageClasses) if (lessonFor(Request.id)?.byPlayer) visitor.ask(new Request());
  }
  expect(error).not.toHaveBeenCalled();
});
