/*
 * Checks how game time, delayed calls and per-frame updates behave, on a clock that is stepped by
 * hand. Each `clock.step(ms)` plays one frame: `WSTimer` turns its length into game time, and the
 * two cores call what is due. Their state is shared by the whole module, so it is put back before
 * each test.
 */
import { beforeEach, expect, test } from 'vitest';
import { fights } from '../../core/fights';
import { clock } from '../../platform/clock';
import { DelayCore, DelayTask, GameDelayTask, GameDelayTaskOri } from './delayCore';
import { UpdateCore } from './updateCore';
import { WSTimer } from './wsTimer';

beforeEach(() => {
  clock.reset();
  WSTimer.reset();
  DelayCore.reset();
  // The next use of `Instance` makes a new core and hooks it into the frame loop, so no member
  // outlives its test.
  UpdateCore.reset();
  fights.center = null;
});

const note = (log: string[], name: string, more = () => {}) => ({
  onUpdate() {
    log.push(name);
    more();
  },
});

test('the quick speed waits while the shown fight locks it', () => {
  const fight = { rules: { isLockGameSpeed: true } };
  fights.center = { displayFight: fight } as never;
  WSTimer.setQuickSpeed(3);
  clock.step(100);
  expect([WSTimer.getGameSpeed(), WSTimer.delta(), WSTimer.deltaNoSpeed()]).toEqual([0.8, 80, 100]);
  fight.rules.isLockGameSpeed = false;
  expect(WSTimer.getGameSpeed()).toBeCloseTo(1.2);
  expect(WSTimer.delta()).toBeCloseTo(120);
  expect(WSTimer.deltaNoSpeed()).toBe(150);
  // The quick factor counts here, 0.8 * 1.5 * 0.8 = 0.96, but not in `halfResetDelta`: 100 * 0.8 *
  // 0.8 = 64.
  expect(WSTimer.getHalfResetSpeed()).toBeCloseTo(0.96);
  expect(WSTimer.halfResetDelta()).toBeCloseTo(64);
  WSTimer.setQuickSpeed(1);
  // Mode 0 changes nothing, and mode 1 leaves the factor at 1.5.
  WSTimer.setQuickSpeed(0);
  expect([WSTimer.enableQuickMode(), WSTimer.nowQuickFactor]).toEqual([false, 1.5]);
});

test('each kind of delay runs on its own time, and a freeze holds only game time', () => {
  const log: string[] = [];
  const wait = (name: string) => () => log.push(`${name} ${clock.now}`);
  DelayCore.Instance.add(new DelayTask(1000, wait('real')));
  DelayCore.Instance.add(new GameDelayTaskOri(1000, wait('game')));
  DelayCore.Instance.add(new GameDelayTask(1000, wait('stretched')));
  while (clock.now < 1600) clock.step(12.5);
  // 1000 ms of game time take 1000 / 0.8 = 1250 ms, and the stretched kind 1000 / 0.64 = 1562.5.
  expect(log).toEqual(['real 1000', 'game 1250', 'stretched 1562.5']);

  WSTimer.gameSpeed = 0.0001;
  DelayCore.Instance.add(new GameDelayTaskOri(10, wait('frozen')));
  WSTimer.delayResetToChangeSpeed(500);
  for (let i = 0; i < 4; i++) clock.step(100);
  // Four frames gave 400 * 0.0001 = 0.04 ms of the 10 that are needed.
  expect(DelayCore.Instance.toString()).toBe('length:1');
  for (let i = 0; i < 2; i++) clock.step(100);
  expect([WSTimer.gameSpeed, log.length]).toEqual([0.8, 4]);
});

test('due calls run newest first, skip dead owners, and may add and remove others', () => {
  const log: string[] = [];
  const core = DelayCore.Instance;
  const later = new DelayTask(5, () => log.push('removed'));
  const counted = new DelayTask(1000, null);
  core.add(later);
  core.add(new DelayTask(0, () => log.push('first')));
  core.add(new DelayTask(0, () => log.push('dead'), { alive: () => false }));
  core.add(
    new DelayTask(0, () => {
      log.push('last');
      // `later` would be due in this very frame, but as the oldest its turn comes last, so it can
      // still be stopped.
      core.remove(later);
      core.add(new DelayTask(0, () => log.push('next frame')));
    }),
  );
  core.add(counted);
  expect(log).toEqual([]);
  clock.step(10);
  expect([log, counted.delay]).toEqual([['last', 'first'], 990]);
  clock.step(10);
  expect(log).toEqual(['last', 'first', 'next frame']);
});

test('members update by priority, and may come, go and fail during the walk', () => {
  const log: string[] = [];
  const core = UpdateCore.Instance;
  const added = note(log, 'added');
  const leaving = note(log, 'leaving', () => {
    // The walk steps back by one on this removal, else `staying` would be skipped.
    core.remove(leaving);
    core.add(added);
  });
  const early = note(log, 'early');
  core.add(leaving);
  core.add(note(log, 'staying'));
  core.add(early, 5);
  clock.step(10);
  expect(log.splice(0)).toEqual(['early', 'leaving', 'staying', 'added']);
  // `remove` looks in the list of priority 10 by default; `early` is in that of 5 and so is still
  // called.
  core.remove(early);
  clock.step(10);
  expect(log).toEqual(['early', 'staying', 'added']);
});
