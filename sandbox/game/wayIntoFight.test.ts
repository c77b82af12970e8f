/*
 * Checks that a fight outlives a restart of the server. Each test starts a server, leads the
 * veteran into a fight, saves, and mostly starts again from what was saved to see whether the
 * fight or its season goes on. Saving has to come before the second start, as that knows only what
 * was written.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../src/framework/utils/durations';
import { ReqJoinBefallMsg } from '../../src/protocol/devilBefall';
import {
  ReqGuildSeasonBossMsg,
  ReqJoinSeasonBossSglzoneMsg,
  ResGuildSeasonBossMsg,
} from '../../src/protocol/guildBoss';
import { ReqEnterSglZoneMsg, ReqSglHurtMonsterMsg } from '../../src/protocol/zoneFight';
import { lastingServer, only, type Visitor } from '../../test/visitor';
import { damageOf, hunt } from './devils/devils';
import { letLoose } from './devils/wishes';
import { VETERAN } from './veteran';

function meetDevil(veteran: Visitor, befallId: bigint): void {
  // Tickets are set afresh so that repeated meetings don't run out of them. Joining comes before
  // entering the zone.
  hunt(veteran.player).tickets = 9;
  veteran.ask(new ReqJoinBefallMsg({ befallId }));
  veteran.ask(new ReqEnterSglZoneMsg());
}

test('whoever fights a devil hits that one after a restart, though another has gone meanwhile', () => {
  const { start } = lastingServer(VETERAN);
  const veteran = start();
  let befallId = 0n;
  veteran.world.act(veteran.player, turn => {
    befallId = letLoose(turn);
  });
  meetDevil(veteran, befallId);
  // Ending the first devil shifts the list, so a fight that remembered only a place in it would
  // hit the wrong one. The empty act after this gives the server occasion to drop it.
  hunt(veteran.player).devils[0].until = 0;
  veteran.world.act(veteran.player, () => {});
  expect(hunt(veteran.player).devils).toMatchObject([{ id: Number(befallId) }]);
  veteran.world.saveNow();

  const later = start();
  later.ask(new ReqSglHurtMonsterMsg({ dmgCnt: 5n }));
  expect(hunt(later.player).devils.map(damageOf)).toEqual([5]);
});

test('whoever fights while an older version makes way for this one fights on', () => {
  const { start } = lastingServer(VETERAN);
  const veteran = start();
  const { player, world } = veteran;
  const [{ id }] = hunt(player).devils;
  meetDevil(veteran, BigInt(id));
  const { way } = player;
  // Rebuilds the form in which the way lay among the kept parts, with an earlier fight nested
  // inside. The way itself is cleared next, so only this form is saved.
  player.kept.fight = { ...way, before: { ...way!.before, kept: { ...way!.before!.kept, fight: {} } } };
  player.way = undefined;
  world.saveNow();

  const later = start();
  // The damage is compared with what the devil had before, so the test doesn't depend on its
  // starting at 0.
  const before = damageOf(hunt(later.player).devils[0]);
  later.ask(new ReqSglHurtMonsterMsg({ dmgCnt: 5n }));
  expect(damageOf(hunt(later.player).devils[0])).toBe(before + 5);
  expect(later.player.kept).not.toHaveProperty('fight');
});

test('the season of the guild’s boss goes on over a restart, also when that leads somebody into an earlier fight', () => {
  const { start } = lastingServer(VETERAN);
  const veteran = start();
  const season = (visitor: Visitor) => only(visitor.ask(new ReqGuildSeasonBossMsg()), ResGuildSeasonBossMsg);
  veteran.ask(new ReqJoinSeasonBossSglzoneMsg());
  // The fight began three days before the save, so replaying its request must not take the season
  // back to that day.
  veteran.world.moveClock(3 * DAY);
  const before = season(veteran);
  veteran.world.saveNow();
  expect(season(start())).toEqual(before);
});

test('what a restart needs of a fight isn’t kept longer than the fight', () => {
  const { start, written } = lastingServer(VETERAN);
  const veteran = start();
  const [{ id }] = hunt(veteran.player).devils;
  const lengths = [1, 2, 3].map(() => {
    meetDevil(veteran, BigInt(id));
    veteran.world.saveNow();
    return written();
  });
  // The second and third saves are compared because the first fight may add things that stay. If
  // each way held the one before it, the length would grow with every fight.
  expect(lengths[2] - lengths[1]).toBeLessThan(100);
});
