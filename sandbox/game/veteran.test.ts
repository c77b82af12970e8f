/*
 * Checks the veteran account through what its login tells, and the buttons that move the world's
 * clock. The first three tests log in as VETERAN and compare the replies with the player's record
 * or with one another. The last one builds its own world, with records kept in memory, so that it
 * can start a second world from them.
 */
import { expect, test } from 'vitest';
import { RankKind } from '../../src/data/nodes/arenas/rankKind';
import { TroopIndex } from '../../src/data/troops/troopIndex';
import { DAY, HOUR } from '../../src/framework/utils/durations';
import { ReqHeartMsg, ResHeartMsg } from '../../src/protocol/connection';
import { ResFuncOpenInfoMsg } from '../../src/protocol/functionOpen';
import { ResLoginAllValueItemsMsg } from '../../src/protocol/items';
import { ResMyPlayerInfoMsg } from '../../src/protocol/player';
import { ReqRankInfoMsg, ResPowerRankInfoMsg } from '../../src/protocol/rankings';
import { only, testMachine, Visitor } from '../../test/visitor';
import { WAR_MERIT } from '../content/campWar';
import { HIGH_INVESTMENT } from '../content/welfare';
import { World } from '.';
import { press, timetable } from './buttons';
import { camp, troopPower } from './heroes';
import type { Player } from './player';
import { VETERAN } from './veteran';

test('the veteran is there at his first login, with every function open, and is made only once', () => {
  const veteran = new Visitor();
  const [{ FuncOpenInfo }] = only(veteran.play(VETERAN), ResFuncOpenInfoMsg);
  // The high plan opens only when the normal one is paid out.
  expect(FuncOpenInfo.filter(({ nState }) => !nState).map(({ nFuncId }) => nFuncId)).toEqual([
    HIGH_INVESTMENT,
  ]);
  expect(camp(veteran.player).heroes.length).toBeGreaterThan(30);

  // The same account logs in again from another visitor in the same world; a second player in the
  // list would mean that addVeteran had run twice.
  new Visitor(veteran.world).play(VETERAN);
  expect(veteran.world.players).toHaveLength(1);
});

test('at his login a player hears of the currencies that his record has no field for', () => {
  const [{ infos }] = only(new Visitor().play(VETERAN), ResLoginAllValueItemsMsg);
  expect(infos.find(({ itemMId }) => itemMId === WAR_MERIT)?.num).toBe(50_000);
});

test('one fight power is told of him everywhere', () => {
  const veteran = new Visitor();
  const [{ totalFightPower }] = only(veteran.play(VETERAN), ResMyPlayerInfoMsg);
  const [{ myItem }] = only(
    veteran.ask(new ReqRankInfoMsg({ sortId: RankKind.power, fromIndex: 1 })),
    ResPowerRankInfoMsg,
  );
  // These three and the ranking's figure make the four values that must equal the login's. They
  // become BigInt because toEqual tells 5 from 5n.
  const copies = [TroopIndex.campAttack, TroopIndex.arenaDefence, TroopIndex.ladderAttack];
  expect([myItem.power, ...copies.map(troop => BigInt(troopPower(veteran.player, troop)))]).toEqual(
    Array(4).fill(totalFightPower),
  );
});

test('the clock moves by an hour, a day and to the next stage, and stays there when the server starts again', () => {
  let kept: Player[] = [];
  // Whatever is saved last is what load gives back. The double negation turns the assigned array
  // into true, even an empty one.
  const records = { load: () => kept, save: (players: Iterable<Player>) => !!(kept = [...players]) };
  const machine = testMachine();
  const world = new World(machine, records);
  const anna = new Visitor(world);
  anna.play();
  // The heartbeat tells seconds, while the world and the durations count in milliseconds.
  const time = () => 1000 * only(anna.ask(new ReqHeartMsg()), ResHeartMsg)[0].time;
  // One stage at the end of each day: day 0 gives 1 * DAY. The name returns in the button pressed
  // below.
  timetable('the night watch', ({ day }) => (day + 1) * DAY);

  press(world, 'An hour later');
  press(world, 'A day later');
  expect(time()).toBe(machine.now() + HOUR + DAY);
  press(world, 'Next stage of the night watch');
  // Date.UTC counts months from 0, so 5 is June.
  expect(time()).toBe(Date.UTC(2024, 5, 3));

  world.saveNow();
  // A second world with the same machine and records must show the moved time, not the machine's.
  expect(new World(machine, records).now()).toBe(time());
});
