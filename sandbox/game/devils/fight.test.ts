/*
 * Plays a veteran through two cases in which time passes: a devil's stay that would end during a
 * fight, and a week that ends while the player is in the game. Both move the clock by hand, so
 * nothing waits.
 */
import { expect, test } from 'vitest';
import { WEEK } from '../../../src/framework/utils/durations';
import {
  NotifyAwardReciverPanelMsg,
  ReqGetBefallAwardMsg,
  ReqJoinBefallMsg,
  ResDevilBefallActivityMsg,
} from '../../../src/protocol/devilBefall';
import { ReqEnterSglZoneMsg, ReqSglHurtMonsterMsg } from '../../../src/protocol/zoneFight';
import { only, testMachine, Visitor } from '../../../test/visitor';
import { World } from '../world';
import { hunt } from './devils';

test('a devil whom somebody has come to fight doesn’t run away from him', () => {
  const machine = testMachine();
  const visitor = new Visitor(new World(machine));
  visitor.play('veteran');
  const [devil] = hunt(visitor.player).devils;
  const befallId = BigInt(devil.id);
  // Leaves 5 seconds of the stay. The 30 seconds below go past its old end, so the devil is there
  // only because joining has lengthened it.
  machine.pass(devil.until - machine.now() - 5000);
  visitor.ask(new ReqJoinBefallMsg({ befallId }));
  visitor.ask(new ReqEnterSglZoneMsg());
  machine.pass(30_000);
  visitor.world.act(visitor.player, () => {});
  // Far more than the devil's life, so a single report kills it.
  visitor.ask(new ReqSglHurtMonsterMsg({ dmgCnt: 10n ** 12n }));
  expect(only(visitor.ask(new ReqGetBefallAwardMsg({ befallId })), NotifyAwardReciverPanelMsg)).toHaveLength(
    1,
  );
});

test('who stays in the game over the end of an event is told of the next', () => {
  const veteran = new Visitor();
  veteran.play('veteran');
  veteran.world.moveClock(WEEK);
  const { begin } = veteran.hear(ResDevilBefallActivityMsg).at(-1)!;
  expect(Number(begin)).toBe(veteran.world.period(7).begin);
});
