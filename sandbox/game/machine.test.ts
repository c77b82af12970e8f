import { afterEach, expect, test, vi } from 'vitest';
import { ReqCrossSvsInfoMsg } from '../../src/protocol/campWar';
import { Visitor } from '../../test/visitor';
import { front } from './campWar/war';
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
