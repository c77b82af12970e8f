/*
 * Feeds the system records through a stubbed `fetch` and moves two clocks by hand:
 * `clock.wallTime` decides the day and the curfew, while `clock.step` lets played time grow and
 * runs the check made each minute. Most cases begin with `fetchRecord` and then change the
 * account, the hour or the server's answers. `GameConfig.uid`, `storage` and `services` are shared
 * between cases, so the order of these changes matters.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { givenClient } from '../../test/given';
import { HTTPResult } from '../framework/http';
import { services } from '../framework/services';
import { clock } from '../platform/clock';
import { storage } from '../platform/storage';
import { ResMyPlayerInfoMsg } from '../protocol/player';
import { AntiAddictionSystem, type RealNameRecord, Verdict } from './antiAddictionSystem';
import { GameConfig } from './gameConfig';
import { orders } from './orders';
import { running } from './running';

/**
 * A Tuesday in March, as months count from 0. On a working day a minor has 5400 seconds rather
 * than 10,800, and noon lies outside the curfew.
 */
const noon = new Date(2024, 2, 5, 12).getTime();
const day = 86_400_000;
const record = { state: 1, age: 30, loginTime: noon, onlineTime: 100 };
let sent: { url: string; body: Record<string, unknown> }[];
let system: AntiAddictionSystem;

beforeEach(() => {
  givenClient({}, { dataUrl: 'http://data' });
  clock.reset();
  clock.wallTime = () => noon;
  services.modalWait = () => {};
  services.sendUIMsg = () => {};
  GameConfig.uid = 'Ann';
  // `takeRecord` would otherwise go on from the online time that the case before has stored for
  // the same account.
  storage.store.removeItem('onlineTime_Ann');
  sent = [];
  system = new AntiAddictionSystem();
});

/**
 * The stub stays in place afterwards and gives this same answer to every later request, also to
 * one that hands in a name. The promise resolves in `done`, when the record has been taken or
 * passed over.
 */
async function fetchRecord(data: Partial<RealNameRecord>) {
  vi.stubGlobal('fetch', async (url: string, { body }: { body: string }) => {
    sent.push({ url, body: JSON.parse(body) });
    return new Response(JSON.stringify({ code: 0, data }));
  });
  await new Promise<void>(done => system.reqAntiAddictionInfo(done));
}

// The stored time wins only if account and day match and it is the greater: 500 beats 100, but 50
// doesn't, nor does 500 from the day before or from Bob.
it.each([
  { stored: { uid: 'Ann', loginTime: noon + 1, onlineTime: 500 }, onlineTime: 500 },
  { stored: { uid: 'Ann', loginTime: noon, onlineTime: 50 }, onlineTime: 100 },
  { stored: { uid: 'Ann', loginTime: noon - day, onlineTime: 500 }, onlineTime: 100 },
  { stored: { uid: 'Bob', loginTime: noon, onlineTime: 500 }, onlineTime: 100 },
])('counts on from what this device knows of the day: %o', async ({ stored, onlineTime }) => {
  // The key is Ann's in each row, so the row with Bob tests the `uid` inside the stored text.
  storage.store.setItem('onlineTime_Ann', JSON.stringify(stored));
  await fetchRecord({ ...record });
  expect(system.data).toMatchObject({ uid: 'Ann', onlineTime });
});

// The limits are inclusive: 5399 seconds are free, 5400 are not. At 23 o'clock the curfew answers
// before the play time is looked at, so even 0 seconds don't help.
it.each([
  { age: 30, played: 90_000, verdict: Verdict.free },
  { age: 15, played: 5399, verdict: Verdict.free },
  { age: 15, played: 5400, verdict: Verdict.timeIsUp },
  { age: 15, played: 0, hour: 23, verdict: Verdict.notNow },
  { state: 0, age: 0, played: 3600, verdict: Verdict.guestTimeIsUp },
])('judges who may play: %o', async ({ state = 1, age, played, hour = 12, verdict }) => {
  await fetchRecord({ ...record, state, age, onlineTime: played });
  clock.wallTime = () => noon + (hour - 12) * 3_600_000;
  expect(system.NameAuthCode).toBe(verdict);
});

it('adds up payments that the server has written as a text', async () => {
  await fetchRecord({ ...record, rechargeMonth: '190' as never });
  // Left as a text, '190' + 10 would give '19010'.
  expect(system.data!.rechargeMonth! + 10).toBe(200);
});

it('hands in a name on file by itself, and never in an address', async () => {
  await fetchRecord({ ...record, state: 2, name: 'Ann', idNo: '110101199003070011' });
  // The first request is the query for the record; the second comes from `takeRecord`, without any
  // call by the test.
  expect(sent[1].url).toBe('http://data/login-server/realNameAuth/');
  expect(sent[1].body).toMatchObject({ uid: 'Ann', idNo: '110101199003070011' });
});

it('lets nobody play on the record of another account, and asks again for one that didn’t come', async () => {
  await fetchRecord({ ...record });
  GameConfig.uid = 'Bob';
  // Ann's record is dropped as soon as Bob's is asked for, so a refused query leaves no record at
  // all.
  vi.stubGlobal('fetch', async () => new Response('{"code":1}'));
  await new Promise<void>(done => system.reqAntiAddictionInfo(done));
  expect(system.hasAuthed).toBe(false);

  vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ code: 0, data: record })));
  // With no record to mark as verified, an accepted name makes the system fetch one. That takes a
  // while, hence the poll.
  system.onResRealNameAuth(new HTTPResult(200, '{"code":0}'), '110101199003070011');
  await expect.poll(() => system.hasAuthed).toBe(true);
});

it('gives up after three refusals, which a success between them doesn’t forget', async () => {
  const back2Login = vi.fn();
  running.process = { connectSystem: { back2Login } } as unknown as typeof running.process;
  // A guest whose 3600 seconds are used up: only with the time up and the player in the game does
  // giving up lead back to the login.
  await fetchRecord({ ...record, state: 0, onlineTime: 3600 });
  system.inGame = true;
  const answer = (code: number) =>
    system.onResRealNameAuth(new HTTPResult(200, `{"code":${code}}`), '110101199003070011');
  answer(1);
  answer(1);
  // 40002 counts as an answer and not as a refusal: the count stays at 2, and the account stays
  // unverified.
  answer(40002);
  expect([system.count, system.authFailed, system.hasAuthed]).toEqual([2, false, false]);
  answer(1);
  expect([system.count, system.authFailed, back2Login.mock.calls.length]).toEqual([0, true, 1]);
  // Brings the count to 1 again, so that the change of account has something to reset.
  answer(1);
  GameConfig.uid = 'Bob';
  await fetchRecord({ ...record, state: 0 });
  expect([system.count, system.authFailed], 'of another account').toEqual([0, false]);
  answer(0);
  expect([system.hasAuthed, GameConfig.idNo]).toEqual([true, '1990-03-07']);
});

it('hands a person in once at a time, and takes no answer for an account that has been left meanwhile', async () => {
  await fetchRecord({ ...record, state: 0 });
  const answers: (() => void)[] = [];
  vi.stubGlobal('fetch', () => new Promise(done => answers.push(() => done(new Response('{"code":0}')))));
  const handIn = () => system.reqRealNameAuth('Ann', '110101199003070011');
  handIn();
  handIn();
  expect(answers).toHaveLength(1);
  GameConfig.uid = 'Bob';
  answers[0]();
  // Nothing visible will change, so there is nothing to poll for: the pause lets the late answer
  // run through before the check.
  await new Promise(done => setTimeout(done, 10));
  expect(system.hasAuthed).toBe(false);
});

it('takes no record of an account that has been left meanwhile', async () => {
  const answered = fetchRecord({ ...record });
  // `fetchRecord` has already run up to its first `await`, so the request went out for Ann and its
  // answer finds Bob.
  GameConfig.uid = 'Bob';
  await answered;
  expect(system.hasAuthed).toBe(false);
});

it('keeps the rules on a new day, even when the server doesn’t answer', async () => {
  await fetchRecord({ ...record, state: 0, onlineTime: 3600 });
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  const alert = vi.fn();
  const modalWait = vi.fn();
  Object.assign(services, { alert, modalWait });
  system.inGame = true;
  clock.wallTime = () => noon + day;
  const play = (minutes: number) => {
    for (let i = 0; i < minutes; i++) clock.step(60_000);
  };
  // The first minute finds the new day and sets the count to 0, so 60 steps make 59 minutes, 3540
  // seconds. The next step reaches 3600 and alerts; the one after it stays silent, as the player
  // has been told.
  play(60);
  expect([system.NameAuthCode, alert.mock.calls.length]).toEqual([Verdict.free, 0]);
  play(2);
  expect([system.NameAuthCode, alert.mock.calls.length]).toEqual([Verdict.guestTimeIsUp, 1]);
  // The query at midnight runs while the player is in the game, so it must not cover the screen.
  // This one never ends, and the cover would stay.
  expect(modalWait).not.toHaveBeenCalled();
});

it('sends a player off once, and lets him in on the next day though the server doesn’t answer', async () => {
  await fetchRecord({ ...record, state: 0, onlineTime: 3600 });
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  const alert = vi.fn();
  Object.assign(services, { alert });
  system.addToEngine();
  // The message stays open when a lost connection is back.
  for (let login = 0; login < 2; login++) {
    // Entering the game again doesn't forget that the player was sent off, so the second round
    // adds no alert.
    orders.deliver(new ResMyPlayerInfoMsg());
    for (let minute = 0; minute < 3; minute++) clock.step(60_000);
    expect(alert).toHaveBeenCalledTimes(1);
  }
  // Another message has taken the place of this one.
  alert.mock.lastCall![1].onGone();
  clock.step(60_000);
  expect(alert).toHaveBeenCalledTimes(2);
  // The check goes on at the login screen too. There it finds the new day and clears the used-up
  // time, without which the player could never return.
  system.inGame = false;
  clock.wallTime = () => noon + day;
  clock.step(60_000);
  expect(system.NameAuthCode).toBe(Verdict.free);
});
