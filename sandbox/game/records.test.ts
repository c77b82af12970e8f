/*
 * Checks what survives when the sandbox ends and starts again, by running several worlds one after
 * another on the same file. A run saves either by `saveNow` or by itself as its clock moves on;
 * the next run loads the file, and a login shows what came through. Other tests damage the file,
 * block the disk, turn back the clock or make a feature throw, and expect that the players are
 * kept or the trouble is told on the console.
 */
import { mkdirSync, mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { DAY, HOUR } from '../../src/framework/utils/durations';
import { ResActivitiesInfoMsg } from '../../src/protocol/activities';
import { GmCommandMsg } from '../../src/protocol/connection';
import { ReqCrossGvgInfoMsg, ResCrossGvgInfoMsg } from '../../src/protocol/crossGuildWar';
import { ResOfflinebenefitsMsg } from '../../src/protocol/fastFight';
import { ResMyPlayerInfoMsg } from '../../src/protocol/player';
import { only, testMachine, Visitor } from '../../test/visitor';
import { guildOf } from './guild/guilds';
import { weekOf } from './guildWar/week';
import { onSettle } from './handlers';
import { inFile, takeOver, World } from './index';
import { VETERAN } from './veteran';

/**
 * All tests share this folder, so each uses file names of its own; otherwise it would find the
 * players of another test.
 */
let folder: string;
beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'players-'));
});
// Gives the console back, so that calls counted in one test don't count in the next.
afterEach(() => vi.restoreAllMocks());
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * The step below is registered for every world in these tests, so it must stay harmless until a
 * test turns this on, and be turned off again.
 */
let isFailing = false;
onSettle(() => {
  if (isFailing) throw Error('A feature fails');
});

/** The server of another day, on the same file. */
const run = (file = 'players.json') => {
  // A machine for each run means that its clock doesn't go on from where the last run stopped.
  const machine = testMachine();
  return { machine, world: new World(machine, inFile(join(folder, file))) };
};
/**
 * Logs in to get the record, so an account that the file doesn't know is created by asking.
 */
const recordIn = (world: World, account = 'anna') =>
  only(new Visitor(world).play(account), ResMyPlayerInfoMsg)[0];

test('players and what they own are kept between runs, until somebody starts afresh', () => {
  const { machine, world } = run();
  const anna = new Visitor(world);
  anna.play('anna', 'Anna');
  anna.ask(new GmCommandMsg({ command: 'give -1 700' }));
  anna.ask(new GmCommandMsg({ command: 'give 1500460001 3' }));
  // There is no `saveNow` here: within this second the world has to write the file by itself.
  machine.pass(1000);

  const { world: later } = run();
  const { id: personId } = anna.player;
  expect(recordIn(later)).toMatchObject({ personId, name: 'Anna', gold: 700, items: [{ num: 3 }] });
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  later.startAfresh();
  // A third run on the file, to show that the players are gone from the disk too and not just from
  // memory.
  expect(recordIn(run().world)).toMatchObject({ gold: 0, items: [] });
  // It may have been a mistake.
  expect(log.mock.lastCall?.[0]).toContain('players.json.forgotten ');
  // The copy is a complete file of players, which a run can load like any other.
  expect(recordIn(run('players.json.forgotten').world)).toMatchObject({ gold: 700 });
});

test('who comes back after a restart reads his own language, though his client asks for no list of servers', () => {
  const { world } = run('russian.json');
  world.languages.set(VETERAN, 'ru');
  new Visitor(world).play(VETERAN);
  world.saveNow();
  // This login sets no language, so Russian can only come from the file.
  const [events] = only(new Visitor(run('russian.json').world).play(VETERAN), ResActivitiesInfoMsg);
  // One Cyrillic letter is enough to tell the translation from the English name.
  expect(events.activities[0].displayName).toMatch(/[а-я]/);
});

test('files that are broken are put aside, each under a name that is told', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Text that breaks off, an object and null instead of a list, and a list with no player in it:
  // the last three are valid JSON, so parsing alone wouldn't catch them. As the earlier copies
  // stay, each name gets the next number.
  for (const [text, aside] of [
    ['[{ "id": ', 'half.json.broken'],
    ['{}', 'half.json.broken2'],
    ['null', 'half.json.broken3'],
    ['[null]', 'half.json.broken4'],
  ]) {
    writeFileSync(join(folder, 'half.json'), text);
    // A broken file doesn't stop the start; the game begins without players.
    expect(run('half.json').world.players).toEqual([]);
    expect(readFileSync(join(folder, aside), 'utf8')).toBe(text);
    expect(error.mock.lastCall?.[0]).toContain(`${aside}:`);
  }
});

test('a clock that ran ahead and is put right keeps nobody from earning', () => {
  const { machine, world } = run('ahead.json');
  // Anna's times are saved 40 days ahead of the clock that the next run has.
  machine.pass(40 * DAY);
  new Visitor(world).play('anna', 'Anna');
  machine.pass(1000);
  const { machine: right, world: later } = run('ahead.json');
  new Visitor(later).play('anna');
  right.pass(HOUR);
  // An hour away must count as one hour. Reckoned from the saved time, it would be 40 days less an
  // hour in the negative. The box tells seconds, hence the division.
  const [box] = only(new Visitor(later).play('anna'), ResOfflinebenefitsMsg);
  expect(box.offlineTime).toBe(HOUR / 1000);
});

test('what a player has got is kept, though the server fails when it tells what follows', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { machine, world } = run('failing.json');
  const anna = new Visitor(world);
  anna.play();
  machine.pass(1000);
  // Fails only during this one request, so that the login before and the saving after run
  // undisturbed.
  isFailing = true;
  anna.ask(new GmCommandMsg({ command: 'give -1 700' }));
  isFailing = false;
  // The failure is told once and with the player's name, and isn't thrown at the visitor.
  expect(error).toHaveBeenCalledOnce();
  expect(error.mock.lastCall?.[0]).toContain('Anna (player 2000000001)');
  machine.pass(1000);
  // The gold was given before the failing step ran, so it has to be in the file.
  expect(recordIn(run('failing.json').world)).toMatchObject({ gold: 700 });
});

test('the players of an older version go to the first game that has none yet, which says so', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const { world } = run('older.json');
  new Visitor(world).play('anna', 'Anna');
  world.saveNow();
  // The first call moves the old file. The second finds the game supplied already, and the third
  // has nothing left to take, so only one call may log.
  for (const file of ['first.json', 'first.json', 'second.json'])
    takeOver(join(folder, 'older.json'), join(folder, file));
  expect(log.mock.calls).toEqual([[expect.stringContaining('older.json')]]);
  expect(run('first.json').world.players).toMatchObject([{ name: 'Anna' }]);
  expect(run('second.json').world.players).toEqual([]);
  // The old file isn't deleted but renamed, and can still be loaded.
  expect(run('older.json.old').world.players).toMatchObject([{ name: 'Anna' }]);
});

test('only their owner reads the players, and what can’t be read is named', () => {
  run('own.json').world.saveNow();
  // The mask leaves the permission bits without the file's type; 600 lets the owner read and
  // write, and nobody else do anything.
  expect(statSync(join(folder, 'own.json')).mode & 0o777).toBe(0o600);
  // A folder in place of the file can't be read. Unlike broken text this ends the start, with an
  // error that names the path.
  mkdirSync(join(folder, 'folder.json'));
  expect(() => run('folder.json')).toThrow('folder.json');
});

test('a disk that takes nothing ends no game: it is told once, and the players are saved when it does again', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  // A plain file stands where the path needs a folder, so nothing can be written below it.
  writeFileSync(join(folder, 'full'), '');
  const { machine, world } = run('full/players.json');
  new Visitor(world).play('anna', 'Anna');
  machine.pass(60_000);
  machine.pass(60_000);
  // Two minutes give saving time to fail more than once, but the trouble may be told only the
  // first time.
  expect(error).toHaveBeenCalledOnce();
  // Clears the way without making the folder, so the next save has to create it.
  rmSync(join(folder, 'full'));
  machine.pass(60_000);
  expect(log).toHaveBeenCalledOnce();
  // Anna was only in memory all the while, and is on the disk now.
  expect(run('full/players.json').world.players).toMatchObject([{ name: 'Anna' }]);
});

test('a feature that has grown finds what it needs in old records', () => {
  const { machine, world } = run('old.json');
  const anna = new Visitor(world);
  anna.play();
  // Leaves a bag with nothing but its stacks, as a record would have it from before the bag got
  // further fields.
  anna.player.kept.bag = { stacks: [] };
  machine.pass(1000);
  const { world: later } = run('old.json');
  const again = new Visitor(later);
  again.play();
  again.ask(new GmCommandMsg({ command: 'give 1500460001 1' }));
  // The first item gets id 1, so the numbering works although the old bag had no field for it.
  expect(recordIn(later).items).toMatchObject([{ itemId: 1n }]);
});

test('a feature that has grown finds what it needs in old guilds', () => {
  const { machine, world } = run('oldGuild.json');
  const veteran = new Visitor(world);
  veteran.play(VETERAN);
  // Reduces the guild's war to its week. The week is the current one, so the record isn't simply
  // outdated and its other fields must be filled in.
  guildOf(world, veteran.player)!.kept.war = { week: weekOf(world).number };
  machine.pass(1000);
  const again = new Visitor(run('oldGuild.json').world);
  again.play(VETERAN);
  // One answer is enough: it shows that the request got through with the fields that were lacking.
  expect(only(again.ask(new ReqCrossGvgInfoMsg()), ResCrossGvgInfoMsg)).toHaveLength(1);
});
