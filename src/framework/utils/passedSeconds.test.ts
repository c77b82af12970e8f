import { expect, test } from 'vitest';
import { SECOND } from './durations';
import { GameUtils } from './gameUtils';
import { PassedSeconds } from './passedSeconds';

test('seconds pass also during a sleep, but none when a new player first hears of the server’s time', () => {
  const passed = new PassedSeconds();
  const at = (time: number) => {
    GameUtils.ServerTime = time;
    return passed.take();
  };
  at(50);
  const told = Date.UTC(2024, 5, 1);
  GameUtils.ServerInitTime = told / SECOND;
  expect([told, told + 1040, told + 2080, told + 62_000].map(at)).toEqual([0, 1, 1, 60]);
  // a server whose clock is behind
  expect([told, told + 1000].map(at)).toEqual([0, 1]);
});
