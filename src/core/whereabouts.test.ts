import { expect, test } from 'vitest';
import { givenPlayer } from '../../test/givenPlayer';
import { DialogWindowType } from '../framework/dialogTypes';
import { services } from '../framework/services';
import { GameUtils } from '../framework/utils/gameUtils';
import { fights } from './fights';
import { GameConfig } from './gameConfig';
import { tellWithResult } from './whereabouts';

test('gains of a fight are told with its result, one after the other, and those on a map that is explored at once', () => {
  const { pass } = givenPlayer();
  const shown = new Set<number>();
  GameUtils.dialogWindow = { hasShowingByWindowType: (type: number) => shown.has(type) } as never;
  services.engineState = () => GameConfig.StateBattleTemp;
  let isFighting = false;
  fights.center = { tempFight: { isFighting: () => isFighting } } as never;
  const told: string[] = [];
  const gain = (what: string) => tellWithResult(() => told.push(what));

  gain('a chest');
  expect(told).toEqual(['a chest']);
  isFighting = true;
  gain('power');
  pass(1000);
  gain('a level');
  pass(9000);
  expect(told).toEqual(['a chest']);
  shown.add(DialogWindowType.WarResultCmd);
  pass(200);
  expect(told).toEqual(['a chest', 'power']);
  pass(4000);
  expect(told).toEqual(['a chest', 'power', 'a level']);
});
