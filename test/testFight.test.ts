/*
 * Drives the headless client through test fights, once with the opening of the tool replaced and
 * once with the tool's own page. Both tests send `Test_FIGHT`, reach the running fight through
 * `GameCenter.displayFight` and leave it by `onBtnLeaveCopy`. The spies on the two error logs let
 * the real functions run and are read last, so an error logged in between fails the test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { fights } from '../src/core/fights';
import { GameConfig } from '../src/core/gameConfig';
import { q_god } from '../src/data/config/godTables';
import { GameCenter } from '../src/fight/entry/gameCenter';
import type { TestFight } from '../src/fight/modes/testFight';
import { fightScreen } from '../src/fight/ports';
import { FightSkillUtil } from '../src/fight/rules/control/fightSkillUtil';
import { H5Console } from '../src/framework/h5Console';
import { Message } from '../src/framework/message';
import { MsgDispatcher } from '../src/framework/msgDispatcher';
import { services } from '../src/framework/services';
import type { Component } from '../src/platform/kit/component';
import { report } from '../src/platform/report';
import { TestFightMain } from '../src/ui/features/battle/testFight/testFightMain';
import { play } from './headless';

afterEach(() => vi.restoreAllMocks());

test('in the running client a fight loads behind its door, is fought to its end, and leads back', async () => {
  const player = await play({ account: 'veteran' });
  const errors = [vi.spyOn(H5Console, 'error'), vi.spyOn(report, 'error')];
  const before = services.engineState();
  const troop = (id: number) => [q_god.get(id)!];
  // Takes the place of the tool's page: `begin` is called at once, with one god on either side.
  vi.spyOn(fightScreen, 'openTestTool').mockImplementation((fight, begin) =>
    begin(fight, troop(1001), troop(1002), 60, 10),
  );

  MsgDispatcher.Instance.sendEvent(Message.Test_FIGHT);
  const fight = GameCenter.displayFight!;
  // Nothing is awaited after the event, so the new state and the mask must both be there
  // synchronously.
  expect([services.engineState(), services.uiSystem.maskUIisShow]).toEqual([
    GameConfig.StateBattleTemp,
    true,
  ]);
  // The joined list is '1' only when 1 is its sole entry; '1,2' goes on waiting.
  await player.until(() => fight.field.getPlayerManager().teamIDArray.join() === '1', 'the victory');
  expect(services.uiSystem.maskUIisShow).toBe(false);

  fights.handler!.onBtnLeaveCopy();
  await player.wait(200);
  expect([fight.isDeleted, services.engineState()]).toEqual([true, before]);
  expect(errors.flatMap(error => error.mock.calls)).toEqual([]);
});

test("a test fight begins by itself; the tool's buttons fire the hallow of either side, and do nothing on an empty field", async () => {
  const player = await play({ account: 'veteran' });
  const errors = [vi.spyOn(H5Console, 'error'), vi.spyOn(report, 'error')];
  const cast = vi.spyOn(FightSkillUtil, 'castWithAdditions');
  const fire = (side: string) => {
    // Without this, the returned teams would include whatever was cast before: the second side
    // could give [1, 2] instead of [2].
    cast.mockClear();
    (TestFightMain.page!.child(side) as Component).child('hallow')!.emit('click', {} as never);
    return cast.mock.calls.map(([, caster]) => caster.teamID);
  };

  MsgDispatcher.Instance.sendEvent(Message.Test_FIGHT);
  await player.until(() => !!TestFightMain.page && !services.uiSystem.maskUIisShow, 'the tool');
  await player.wait(1000);
  const fighters = GameCenter.displayFight!.field.getPlayerManager().getAllPeople();
  // Hit points and number of buffs of all fighters in one string, so that a change of either
  // shows.
  const state = () =>
    fighters.map(one => [one.health.getHp(), one.getBuffManager().getBuffListArray().length]).join();
  for (const [side, teamID] of [
    ['mine', 1],
    ['theirs', 2],
  ] as const) {
    // Taken before the click, or an effect that comes at once would be missed.
    const before = state();
    expect(fire(side)).toEqual([teamID]);
    // A hit may miss.
    await player.until(() => state() !== before, 'what it does');
  }
  await player.wait(3000);
  (GameCenter.displayFight as TestFight).clearPlayer();
  expect(fire('mine')).toEqual([]);
  fights.handler!.onBtnLeaveCopy();
  await player.wait(200);
  expect(errors.flatMap(error => error.mock.calls)).toEqual([]);
});
