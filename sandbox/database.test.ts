/*
 * Checks that players and guilds outlive the server: most tests play in a world, stop it, open the
 * same database again and compare what a returning player is told. `run` starts a world on a
 * database in a temporary folder, `give` changes a player, `told` waits for the outcome of saving,
 * and `recordIn` logs in to read the record. The folder is shared by all tests, so each uses
 * database names of its own. A world has to be stopped before its name is opened again, because a
 * database belongs to one game at a time.
 */
import { cpSync, mkdtempSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { ClassicLevel } from 'classic-level';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { DAY, HOUR } from '../src/framework/utils/durations';
import { ResActivitiesInfoMsg } from '../src/protocol/activities';
import { GmCommandMsg } from '../src/protocol/connection';
import { ReqCrossGvgInfoMsg, ResCrossGvgInfoMsg } from '../src/protocol/crossGuildWar';
import { ResOfflinebenefitsMsg } from '../src/protocol/fastFight';
import { ReqGuildApplyAddMsg, ReqGuildProccessApplyMsg } from '../src/protocol/guild';
import { ResMyPlayerInfoMsg } from '../src/protocol/player';
import { only, testMachine, Visitor } from '../test/visitor';
import { Database } from './database';
import { World } from './game';
import { guildOf, membership } from './game/guild/guilds';
import { weekOf } from './game/guildWar/week';
import { onSettle } from './game/handlers';
import { toText } from './game/records';
import { VETERAN } from './game/veteran';

let folder: string;
beforeAll(() => {
  folder = mkdtempSync(join(tmpdir(), 'players-'));
});
// Some tests replace methods on the prototype of `ClassicLevel` or on the console, which would
// otherwise stay replaced for the tests that follow.
afterEach(() => vi.restoreAllMocks());
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * The handler below is registered once for the whole module, so this switch keeps it quiet except
 * in the one test that wants a failure.
 */
let isFailing = false;
onSettle(() => {
  if (isFailing) throw Error('A feature fails');
});

/**
 * The path of a database. Its copy of all players lies beside it, under the same name with
 * `.json`.
 */
const place = (name: string) => join(folder, name);
/** The server of another day, with the same players. */
async function run(name: string, older?: string) {
  // `older` is the path of a JSON file with players to take over.
  const records = await Database.open(place(name), older);
  const machine = testMachine();
  const world = new World(machine, records);
  // Saving comes first, as it needs the database open. Closing then frees the name for the next
  // `run`.
  const stop = async () => {
    expect(await world.saveNow()).toBe(true);
    await records.close();
  };
  return { machine, world, stop };
}
/** Gives whether the server may tell now what it has done. */
const told = ({ machine, world }: Pick<Awaited<ReturnType<typeof run>>, 'machine' | 'world'>) =>
  new Promise(done => {
    // The question is put before the clock moves, and the clock moves by nothing, so waiting costs
    // the players no game time. The answer is false when writing has failed.
    world.whenSaved(done);
    machine.pass(0);
  });
/**
 * Reads the record as a client gets it at login. An account that was lost would come back as a new
 * player, so tests compare gold, items or names too.
 */
const recordIn = (world: World, account = 'anna') =>
  only(new Visitor(world).play(account), ResMyPlayerInfoMsg)[0];
const give = (visitor: Visitor, goods: string) => visitor.ask(new GmCommandMsg({ command: `give ${goods}` }));

test('what is told is kept, though the power fails at that moment; nothing else is written', async () => {
  const game = await run('power');
  const [anna, ben] = ['anna', 'ben'].map(name => {
    const visitor = new Visitor(game.world);
    visitor.play(name, name);
    return visitor;
  });
  // Gets the new players written first, so that the spy below sees only what the gifts change.
  await told(game);
  const written = vi.spyOn(ClassicLevel.prototype, 'batch');
  give(anna, '-1 700');
  give(anna, '1500460001 3');
  expect(await told(game)).toBe(true);
  // The first argument of `batch` is the list of operations. Keys are the player's id, a slash and
  // the name of a part.
  const keys = (written.mock.lastCall as unknown as [{ key: string }[]])[0].map(({ key }) => key);
  expect(keys).toContain(`${anna.player.id}/bag`);
  // Ben has done nothing since the last save, so no part of his may be written again.
  expect(keys.filter(key => key.startsWith(String(ben.player.id)))).toEqual([]);
  expect(keys.length).toBeLessThan(10);

  // Copies the files while the game still runs, which leaves what a power cut would leave. The
  // copy needs another name because the first database is still open.
  cpSync(place('power'), place('powerless'), { recursive: true });
  const { stop } = await run('powerless');
  // Stopping twice at once has to work: both calls must save and close without an error.
  await Promise.all([stop(), stop()]);
  expect(JSON.parse(readFileSync(place('powerless.json'), 'utf8'))).toHaveLength(2);
  const later = await run('powerless');
  expect(recordIn(later.world)).toMatchObject({ gold: 700, items: [{ num: 3 }] });
  expect(later.world.players).toHaveLength(2);
  await Promise.all([game.stop(), later.stop()]);
});

test('a guild is one thing again for its members, with what others have changed in it', async () => {
  const game = await run('guild');
  // The veteran plays first, so the first two of `world.players` are the veteran and Anna in the
  // checks below.
  const [veteran, anna] = [VETERAN, 'anna'].map(account => {
    const visitor = new Visitor(game.world);
    visitor.play(account);
    return visitor;
  });
  const { id: guildId } = guildOf(game.world, veteran.player)!;
  anna.ask(new ReqGuildApplyAddMsg({ guildId }));
  veteran.ask(new ReqGuildProccessApplyMsg({ userId: anna.player.id, argee: 1 }));
  await game.stop();

  const next = await run('guild');
  const ben = new Visitor(next.world);
  ben.play('ben', 'Ben');
  // Ben changes the guild on a server where neither member has logged in, so the change can't come
  // from a member's own play.
  ben.ask(new ReqGuildApplyAddMsg({ guildId }));
  await next.stop();

  const { world, stop } = await run('guild');
  // `toBe` asks for the same object, not an equal one: with a copy for each member, a change by
  // one would be hidden from the other.
  const [guild, same] = world.players.map(player => guildOf(world, player));
  expect(guild).toBe(same);
  expect(world.players.slice(0, 2).map(player => membership(player).guild)).toEqual([guild, guild]);
  expect(guild?.applicants).toContain(ben.player.id);
  await stop();
});

test('players are there until somebody starts afresh, and the copy of all has them longer', async () => {
  const { world, stop } = await run('forgotten');
  const anna = new Visitor(world);
  anna.play();
  give(anna, '-1 700');
  await stop();

  const later = await run('forgotten');
  expect(recordIn(later.world)).toMatchObject({ personId: anna.player.id, name: 'Anna', gold: 700 });
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  later.world.startAfresh();
  await later.stop();
  const { world: empty, stop: end } = await run('forgotten');
  expect(empty.players).toEqual([]);
  await end();
  // It may have been a mistake.
  const aside = place('forgotten.json.forgotten');
  // The space after the name makes sure that the message names exactly this file, with nothing
  // added to the name.
  expect(log.mock.lastCall?.[0]).toContain(`${aside} `);
  const back = await run('back', aside);
  expect(recordIn(back.world)).toMatchObject({ gold: 700 });
  await back.stop();
});

test('the players of an older version play on, and its file stays as a copy', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const { world } = new Visitor();
  for (const name of ['anna', 'ben']) new Visitor(world).play(name, name);
  const text = JSON.stringify(world.players, toText, 1);
  writeFileSync(place('older.json'), text);
  // The first database takes the file over, so the second finds nothing. When the first opens
  // again, it still has two players and not four.
  for (const [name, count] of [
    ['first', 2],
    ['second', 0],
    ['first', 2],
  ] as const) {
    const game = await run(name, place('older.json'));
    expect(game.world.players).toHaveLength(count);
    await game.stop();
  }
  // One line for all three runs: only the run that took the file over reports it.
  expect(log.mock.calls).toEqual([[expect.stringContaining('older.json')]]);
  expect(readFileSync(place('older.json.old'), 'utf8')).toBe(text);
});

test('players that can’t be read are put aside, and those of the copy play on; then the world is empty', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const { world, stop } = await run('broken');
  const anna = new Visitor(world);
  anna.play();
  give(anna, '1500460001 3');
  await stop();
  // Unlike the other damage, this leaves a database that opens well but in which a player lacks a
  // part. It ignores the path that the loop passes.
  const losePart = async () => {
    const database = new ClassicLevel(place('broken'));
    await database.del(`${anna.player.id}/bag`);
    await database.close();
  };
  // Every round stops its game properly, so the next one has a readable database and a fresh copy
  // to start from.
  for (const damage of [rmSync, (file: string) => writeFileSync(file, 'rubbish'), losePart]) {
    // `CURRENT` holds the name of the manifest, without which LevelDB can't open, and a line break
    // that has to be trimmed.
    await damage(place(`broken/${readFileSync(place('broken/CURRENT'), 'utf8').trim()}`));
    const game = await run('broken');
    expect(recordIn(game.world)).toMatchObject({ name: 'Anna', items: [{ num: 3 }] });
    expect(error.mock.lastCall?.[0]).toMatch(/broken.*can't be read.*broken\.broken\d?\./);
    await game.stop();
  }
  // Here only the JSON file exists: one cut off, one that is no list, one that is null, and a list
  // without a real player.
  for (const text of ['[{ "id": ', '{}', 'null', '[null]']) {
    writeFileSync(place('half.json'), text);
    const game = await run('half');
    expect(game.world.players).toEqual([]);
    await game.stop();
    // The name is read from the message, since files put aside in earlier rounds are still there
    // and a digit may follow.
    const aside = /half\.json\.broken\d?/.exec(error.mock.lastCall?.[0])![0];
    expect(readFileSync(place(aside), 'utf8')).toBe(text);
    // Leaves the next round with nothing but its own JSON file to read.
    rmSync(place('half'), { recursive: true });
  }
});

test('players of an older version that has played on in a newer database are all there', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { world, stop } = await run('meanwhile');
  const anna = new Visitor(world);
  anna.play();
  await stop();
  const database = new ClassicLevel(place('meanwhile'));
  // Writes a part that no feature here knows. It has to be kept under its name and, unlike a
  // missing part, must not count as damage.
  await database.put(`${anna.player.id}/more`, '{}');
  await database.close();
  const later = await run('meanwhile');
  expect(later.world.players[0].kept).toHaveProperty('more');
  expect(error).not.toHaveBeenCalled();
  await later.stop();
});

test('on a full disk nobody is told what isn’t kept, and all is kept when there is room again', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const game = await run('full');
  const anna = new Visitor(game.world);
  anna.play();
  await told(game);
  // Every write fails from here until `mockRestore`, after Anna herself has been saved.
  const full = vi.spyOn(ClassicLevel.prototype, 'batch').mockRejectedValue(Error('No space left on device'));
  give(anna, '-1 700');
  expect(await told(game)).toBe(false);
  expect(await told(game)).toBe(false);
  // Two failed attempts, but a single complaint.
  expect(error.mock.calls).toEqual([[expect.stringContaining('Make room')]]);
  full.mockRestore();
  // Nothing new was given: what could not be written before has to be written now.
  expect(await told(game)).toBe(true);
  expect(log).toHaveBeenCalledOnce();
  await game.stop();
  const later = await run('full');
  expect(recordIn(later.world)).toMatchObject({ gold: 700 });
  await later.stop();
});

test('players belong to one game at a time, and only their owner reads them', async () => {
  const { stop } = await run('own');
  await expect(run('own')).rejects.toThrow('Another game');
  await stop();
  // The mask drops the bits for the kind of file and leaves the permissions: everything for the
  // owner, nothing for others.
  expect(statSync(place('own')).mode & 0o777).toBe(0o700);
  // A plain file stands where a folder would be needed, and the error has to name it.
  writeFileSync(place('file'), '');
  await expect(run('file/players')).rejects.toThrow(place('file'));
});

test('who comes back after a restart reads his own language, though his client asks for no list of servers', async () => {
  const { world, stop } = await run('russian');
  // Set only in this first world. After the restart the language can come only from what was
  // saved.
  world.languages.set(VETERAN, 'ru');
  new Visitor(world).play(VETERAN);
  await stop();
  const later = await run('russian');
  const [events] = only(new Visitor(later.world).play(VETERAN), ResActivitiesInfoMsg);
  expect(events.activities[0].displayName).toMatch(/[а-я]/);
  await later.stop();
});

test('a clock that ran ahead and is put right keeps nobody from earning', async () => {
  const { machine, world, stop } = await run('ahead');
  // What is saved now carries times 40 days ahead of the clock that the next run starts with.
  machine.pass(40 * DAY);
  new Visitor(world).play();
  await stop();
  const right = await run('ahead');
  // This login comes before the hour passes, so that the hour counts from the corrected time. The
  // box tells seconds: 3600.
  new Visitor(right.world).play();
  right.machine.pass(HOUR);
  const [box] = only(new Visitor(right.world).play(), ResOfflinebenefitsMsg);
  expect(box.offlineTime).toBe(HOUR / 1000);
  await right.stop();
});

test('what a player has got is kept, though the server fails when it tells what follows', async () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const { world, stop } = await run('failing');
  const anna = new Visitor(world);
  anna.play();
  // Switched on for this one request only, so that stopping and the later run work as usual.
  isFailing = true;
  give(anna, '-1 700');
  isFailing = false;
  expect(error).toHaveBeenCalledOnce();
  expect(error.mock.lastCall?.[0]).toContain('Anna (player 2000000001)');
  // `stop` also expects the save to succeed, so the failed handler must not have blocked it.
  await stop();
  const later = await run('failing');
  expect(recordIn(later.world)).toMatchObject({ gold: 700 });
  await later.stop();
});

test('a feature that has grown finds what it needs in old records and old guilds', async () => {
  const { world, stop } = await run('old');
  const anna = new Visitor(world);
  anna.play();
  // Puts in a bag with nothing but its stacks, as an older record might have it. The guild's war
  // below likewise gets only its week.
  anna.player.kept.bag = { stacks: [] };
  const veteran = new Visitor(world);
  veteran.play(VETERAN);
  guildOf(world, veteran.player)!.kept.war = { week: weekOf(world).number };
  // The bag was changed directly and not by a request, so the world is told that this player needs
  // saving.
  world.save(anna.player);
  await stop();
  const later = await run('old');
  const again = new Visitor(later.world);
  again.play();
  give(again, '1500460001 1');
  // The old bag has no count of ids given out, yet the first item must still get a proper one, 1.
  expect(recordIn(later.world).items).toMatchObject([{ itemId: 1n }]);
  again.play(VETERAN);
  expect(only(again.ask(new ReqCrossGvgInfoMsg()), ResCrossGvgInfoMsg)).toHaveLength(1);
  await later.stop();
});
