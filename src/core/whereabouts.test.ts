/*
 * Checks when `tellWithResult` passes gains on, with the fight, its result window and the clock
 * all under the test's control.
 */
import { expect, test } from 'vitest';
import { givenPlayer } from '../../test/givenPlayer';
import { DialogWindowType } from '../framework/dialogTypes';
import { services } from '../framework/services';
import { GameUtils } from '../framework/utils/gameUtils';
import { fights } from './fights';
import { GameConfig } from './gameConfig';
import { tellWithResult } from './whereabouts';

// Gain 1 is told at once, as `isFighting` is false. Gains 2 and 3 stay untold however long the
// fight runs. Once the result window shows, gain 4 releases all three in order, and the looks
// still to come find an empty list and tell nothing.
test('gains of a fight are told together with its result, and those on a map that is explored at once', () => {
  const { pass } = givenPlayer();
  const shown = new Set<number>();
  GameUtils.dialogWindow = { hasShowingByWindowType: (type: number) => shown.has(type) } as never;
  services.engineState = () => GameConfig.StateBattleTemp;
  let isFighting = false;
  fights.center = { tempFight: { isFighting: () => isFighting } } as never;
  const told: (readonly number[])[] = [];
  const gain = tellWithResult<number>(gains => told.push(gains));

  gain(1);
  expect(told).toEqual([[1]]);
  isFighting = true;
  gain(2);
  pass(1000);
  gain(3);
  pass(9000);
  expect(told).toEqual([[1]]);
  shown.add(DialogWindowType.WarResultCmd);
  gain(4);
  pass(200);
  expect(told).toEqual([[1], [2, 3, 4]]);
});
