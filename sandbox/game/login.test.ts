/*
 * Plays whole logins against a world in memory and checks who gets in, under which name, and who
 * must make room. Visitors send real protocol messages and collect the answers, while the test
 * machine stands for clock and log. An address makes a visitor a stranger, and one without is at
 * this machine, where the limits on strangers don't hold.
 */
import { readFileSync } from 'node:fs';
import { expect, test, vi } from 'vitest';
import { GmCommandMsg, ReqHeartMsg, ResDiscardMsgMsg, ResHeartMsg } from '../../src/protocol/connection';
import {
  ReqCreateCharacterMsg,
  ReqLoginMsg,
  ResLoginFailedMsg,
  ResLoginSuccessMsg,
} from '../../src/protocol/login';
import {
  ReqChangePlayerNameMsg,
  ResChangePlayerNameToClientMsg,
  ResMyPlayerInfoMsg,
} from '../../src/protocol/player';
import { only, testMachine, Visitor } from '../../test/visitor';
import { press } from './buttons';
import { World } from './index';
import { newPlayer } from './player';
import { SHUT_OUT } from './profile';

test('a new account gets a role, and finds it again', () => {
  const world = new World(testMachine());
  const first = new Visitor(world).play('anna', 'Anna');
  expect(first[0]).toBeInstanceOf(ResLoginSuccessMsg);
  expect(first[1]).toMatchObject({ name: 'Anna', level: 1, mapId: 1001 });

  // Anna's account comes back on a second connection and must find the same id, not a second role.
  // Ben asks for a name that is taken, and gets it with a number.
  const [again] = only(new Visitor(world).play('anna'), ResMyPlayerInfoMsg);
  const [other] = only(new Visitor(world).play('ben', 'Anna'), ResMyPlayerInfoMsg);
  expect(again.personId).toBe((first[1] as ResMyPlayerInfoMsg).personId);
  expect(other).toMatchObject({ name: 'Anna 2' });
});

test('whoever runs a server reads what each login must tell', () => {
  // The path is relative, so the tests must run from the directory that holds this page.
  const page = readFileSync('OPERATING.md', 'utf8');
  const told = new Visitor().switch({ isStrict: true }).play('veteran');
  const names = new Set(told.map(message => message.constructor.name));
  // Each message name must stand between backticks in the page. Comparing with an empty list makes
  // a failure show the names that are absent.
  expect([...names].filter(name => !page.includes(`\`${name}\``))).toEqual([]);
});

test('nobody takes the name of another by letters that nobody sees', () => {
  const anna = new Visitor();
  anna.play('anna', 'Nomad');
  const eve = new Visitor(anna.world);
  // The direction mark, the joiner and the filler draw nothing. Without them this is plain Nomad,
  // which is taken, so eve gets the number.
  eve.play('eve', '\u202eNo\u200dmad\u3164');
  expect(eve.player.name).toBe('Nomad 2');
  // The first three come down to Nomad, and the last to an empty name. After each of them the
  // answer still carries the name she had.
  for (const newname of ['Nomad\u00ad', 'No\u034fmad', 'Nomad\u2800', '\u0000\u0001\u2060\ufeff']) {
    const told = eve.ask(new ReqChangePlayerNameMsg({ newname, objType: 2 }));
    expect(only(told, ResChangePlayerNameToClientMsg)).toMatchObject([{ result: 0, newname: 'Nomad 2' }]);
  }
  // Tidying does three things here: E and its combining accent become one letter, two spaces
  // become one, and the selector behind the heart goes. The heart itself is visible and stays.
  eve.ask(new ReqChangePlayerNameMsg({ newname: 'E\u0301ve  ❤\ufe0f', objType: 2 }));
  expect(eve.player.name).toBe('Éve ❤');
});

test('who asks for role after role gets one', () => {
  const visitor = new Visitor();
  visitor.play('anna', 'Anna');
  // The login has already made Anna's role, so these requests end without a new one.
  for (let i = 0; i < 3; i++) visitor.ask(new ReqCreateCharacterMsg({ name: 'More' }));
  expect(visitor.world.players.map(({ name }) => name)).toEqual(['Anna']);
});

test.each([{ compressed: true }, { blocks: 'joined' }, { blocks: 'split', compressed: true }] as const)(
  'the protocol holds with %o',
  switches => {
    // Joined or split blocks and compression change only how the bytes travel. Exactly one player
    // info must come out, whichever way they went.
    const told = new Visitor().switch(switches).play();
    expect(only(told, ResMyPlayerInfoMsg)).toHaveLength(1);
  },
);

test('switches refuse the login and silence the heart', () => {
  const visitor = new Visitor().switch({ refuseLogin: 32, heartbeats: false });
  // The whole list is compared, so nothing may follow the refusal. The number of the switch
  // reaches the client as the reason.
  expect(visitor.play()).toEqual([new ResLoginFailedMsg({ reason: 32 })]);
  expect(visitor.ask(new ReqHeartMsg())).toEqual([]);
  // Switches are read at each request, so this one works on the connection that is already open.
  // The heart needs no login either.
  visitor.switch({ heartbeats: true });
  expect(visitor.ask(new ReqHeartMsg())[0]).toBeInstanceOf(ResHeartMsg);
});

test('nobody fills the file of all players with the name of an account', () => {
  const visitor = new Visitor();
  // An account may have 100 characters. The refusal comes before the connection remembers the
  // account, so a role asked for afterwards has nobody to belong to.
  expect(visitor.play('W'.repeat(60_000))[0]).toBeInstanceOf(ResLoginFailedMsg);
  expect(visitor.world.players).toEqual([]);
});

test('one visitor doesn’t fill the world: not with accounts, and not with one on many servers', () => {
  const world = new World(testMachine());
  const eve = new Visitor(world, '10.0.0.6');
  // Even turns bring a new account, odd ones the same account on another server. Both count as
  // newcomers, so the first 50 turns use up the day's allowance. Later logins are refused, and the
  // connection stays with its last account, which already has a role.
  for (let i = 0; i < 100; i++) {
    eve.ask(new ReqLoginMsg({ name: i % 2 ? 'eve' : `eve${i}`, origSvrId: i }));
    eve.ask(new ReqCreateCharacterMsg({ name: 'Eve' }));
  }
  expect(world.players).toHaveLength(50);
  // The count belongs to one address: another stranger still gets in, and so does whoever is at
  // this machine.
  for (const address of ['10.0.0.7', undefined]) {
    const friend = new Visitor(world, address);
    expect(friend.play(`friend ${address}`)[0]).toBeInstanceOf(ResLoginSuccessMsg);
  }
});

test('in a full world a newcomer gets the place of the guest who is away longest, and nobody else’s', () => {
  const machine = testMachine();
  const world = new World(machine);
  // She stays connected to the end. That alone saves her place, as her level is as low as that of
  // the guests.
  const anna = new Visitor(world);
  anna.play('anna');
  const addPlayer = (account: string, level: number, lastLogin: number) => {
    const player = newPlayer(world.nextPlayerId(), account, 0);
    world.players.push({ ...player, account, level, lastLogin });
  };
  // Three who may go, added out of the order in which they must: level counts before absence, so
  // the beginner with level 4 goes last, though nobody is away longer.
  addPlayer('a beginner', 4, 1);
  addPlayer('away for long', 1, 2);
  addPlayer('away', 1, 3);
  // Level 5 is far enough to be missed, so none of these gives up a place, old as their last login
  // is.
  while (world.players.length < 1000) addPlayer('known', 5, 0);

  const comes = (account: string) => new Visitor(world, '10.0.0.7').play(account)[0];
  const isThere = (account: string) => world.playersOf(account).length > 0;
  // Earlier guests have level 1 too, but their connections are open, so the next newcomer takes
  // the place of somebody who is away.
  for (const [i, gone] of ['away for long', 'away', 'a beginner'].entries()) {
    expect(isThere(gone)).toBe(true);
    expect(comes(`guest${i}`)).toBeInstanceOf(ResLoginSuccessMsg);
    expect([isThere(gone), isThere(`guest${i}`), world.players.length]).toEqual([false, true, 1000]);
  }
  // The others play, or have come far.
  for (let i = 0; i < 3; i++) expect(comes('one more')).toBeInstanceOf(ResLoginFailedMsg);
  // Whoever is shut out leaves a role without an account. It counts as level 0, whatever level it
  // had, and so its place is free.
  press(world, SHUT_OUT, world.players[500]);
  expect(comes('one more')).toBeInstanceOf(ResLoginSuccessMsg);
  expect(isThere('anna')).toBe(true);
  // The next id follows from the last player's. If he were ever the one to go, an id could be
  // given twice.
  expect(new Set(world.players.map(({ id }) => id)).size).toBe(1000);
  machine.pass(0);
  // The world was found full many times, and yet each of the two lines is logged once.
  expect(machine.logged).toEqual([
    expect.stringContaining('The world is full'),
    expect.stringContaining('Nobody new gets in'),
  ]);
});

test('strangers don’t fill the world with veterans', () => {
  const world = new World(testMachine());
  // These go straight into the list, past the login and its limits, and reach the 100 veterans
  // that close the door to further strangers.
  for (let i = 0; i < 100; i++)
    world.players.push({ ...newPlayer(world.nextPlayerId(), '', 0), account: `veteran${i}` });
  expect(new Visitor(world, '10.0.0.6').play('veteran')[0]).toBeInstanceOf(ResLoginFailedMsg);
  // Only veterans are too many. The world has 100 players of 1000, so an ordinary guest from the
  // same address gets in.
  expect(new Visitor(world, '10.0.0.6').play('guest')[0]).toBeInstanceOf(ResLoginSuccessMsg);
  expect(new Visitor(world).play('veteran')[0]).not.toBeInstanceOf(ResLoginFailedMsg);
});

// Two commands give 100 gold each. The stranger ends with 100, so one of them counted, while the
// player at this machine gets both. The failure is logged with the player's name and number.
test('a player whose record has grown beyond all measure does nothing more, unless he is at this machine', () => {
  // The failure is expected, so it is kept off the console but still recorded for the check below.
  const failed = vi.spyOn(console, 'error').mockImplementation(() => {});
  const goldOf = (address?: string) => {
    const eve = new Visitor(undefined, address).switch({ debug: true });
    eve.play('eve');
    eve.player.kept.grown = { text: 'W'.repeat(400_000) };
    for (const _ of [1, 2]) eve.ask(new GmCommandMsg({ command: 'give -1 100' }));
    return eve.player.money[-1];
  };
  expect([goldOf('192.0.2.1'), goldOf()]).toEqual([100, 200]);
  expect(failed.mock.calls[0].join(' ')).toMatch(/of Anna \(player \d+\) failed/);
  failed.mockRestore();
});

test('a request that nobody answers is dropped', () => {
  const machine = testMachine();
  const visitor = new Visitor(new World(machine));
  visitor.play();
  // A message that the server itself sends has no handler, so it serves as the unknown request.
  // The client is told its id, and the log its name.
  const request = new ResHeartMsg();
  expect(visitor.ask(request)).toMatchObject([{ _id: ResDiscardMsgMsg.id, msgid: request._id }]);
  expect(machine.logged).toEqual(['ResHeartMsg is dropped: nobody answers this']);
});
