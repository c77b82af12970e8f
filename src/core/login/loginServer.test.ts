/*
 * Checks how the login's server lists and notices are asked for, read and put in order. The
 * helpers of loginServer and orderNotices get fixed input, while RecentServers gets its servers
 * through hostPage.MiniGameServerData, which it polls by the clock. Host page, clock and
 * GameConfig are shared between the cases, so each case sets up what it depends on after
 * givenClient has run.
 */
import { beforeEach, expect, test } from 'vitest';
import { givenClient } from '../../../test/given';
import { HTTPResult } from '../../framework/http';
import { clock } from '../../platform/clock';
import { GameConfig } from '../gameConfig';
import { hostPage } from '../hostPage';
import {
  askNotices,
  askRecentServers,
  askServerList,
  listIn,
  type Notice,
  newestFirst,
  serverOf,
} from './loginServer';
import { orderNotices } from './notices';
import { RecentServers } from './recentServers';

beforeEach(() => givenClient());

test('the server that was played last comes first; equal times keep their order', () => {
  // Each id is the index of its time: ids 1 and 3 tie at 9 and stay in that order, then come 7 (id
  // 2) and 5 (id 0).
  const servers = [5, 9, 7, 9].map((lastLoginTime, id) => ({ id, lastLoginTime }));
  expect(newestFirst(servers as never).map(({ id }) => id)).toEqual([1, 3, 2, 0]);
});

// An empty list and undefined mean different things to RecentServers.take: the first counts as an
// answer without servers, the second as unreadable, which leaves the state as it was.
test.each([
  ['{"code":0,"servers":[{"id":1},null,7]}', [{ id: 1 }]],
  ['{"code":0}', []],
  ['{"code":3,"servers":[1]}', undefined],
  ['<h1>502</h1>', undefined],
])('%s holds %o', (answer, list) => {
  expect(listIn(new HTTPResult(200, answer), 'servers')).toEqual(list);
});

test.each(['object', 'text'])('a runtime may hand the servers over as %s', form => {
  const list = { code: 0, servers: [{ id: 1 }] };
  hostPage.MiniGameServerData = form === 'text' ? JSON.stringify(list) : list;
  let answer: HTTPResult | undefined;
  // The question looks at the page once before it returns, so the answer is there without a step
  // of the clock.
  new RecentServers().ask(result => (answer = result));
  delete hostPage.MiniGameServerData;
  expect(listIn(answer!, 'servers')).toEqual([{ id: 1 }]);
});

test('a server that is chosen before the runtime tells of the others stays', () => {
  hostPage.MiniGameServerData = undefined;
  GameConfig.Server = null;
  const recent = new RecentServers();
  recent.ask(result => recent.take(result));
  const chosen = serverOf({ id: 2 } as never);
  chosen.selectServer();
  hostPage.MiniGameServerData = { code: 0, servers: [{ id: 1 }] };
  // One polling interval. The second look finds the list, but GameConfig.Server is no longer the
  // null that was noted when asking, so take sets isTold and leaves the choice alone.
  clock.step(100);
  delete hostPage.MiniGameServerData;
  expect([recent.isTold, GameConfig.Server]).toEqual([true, chosen]);
});

test('only the question for the recent servers is encrypted', async () => {
  givenClient(
    {},
    {
      url: 'http://login',
      dataUrl: 'http://data',
      packageId: '1',
      qamAeEnable: '1',
      qamGaId: '7',
      qamAeKey: '0123456789abcdef',
    },
  );
  GameConfig.uid = 'anna';
  // A fetch that never settles keeps the requests open while their address and data are compared.
  globalThis.fetch = () => new Promise(() => {});
  const [recent, all, notices] = [askRecentServers, askServerList, askNotices].map(ask => ask(() => {}));
  expect(recent.url).toBe('http://login/login-server/lastServerList/');
  // The encrypted data arrives later, hence the polling; the pattern admits just Base64 text.
  await expect.poll(() => recent.data).toMatch(/^[\w+/]+=*$/);
  expect([all.data, notices.data]).toEqual([undefined, undefined]);
  expect(all.url).toContain('uid=anna');
});

test('notices show in their time: the opened one first, the others by their rank', () => {
  const now = 5000;
  clock.wallTime = () => now;
  const notice = (sort: number, startTime = 0, endTime = now) => ({ sort, startTime, endTime }) as Notice;
  // Both ends of the time count: the first three end exactly now and still show. Rank 9 begins a
  // millisecond too late and rank 8 ended one too early.
  const notices = [notice(1), notice(3), notice(2), notice(9, now + 1), notice(8, 0, now - 1)];
  const order = (opened: Notice | null) => orderNotices(notices, opened).map(({ sort }) => sort);
  expect(order(null)).toEqual([3, 2, 1]);
  expect(order(notices[2])).toEqual([2, 3, 1]);
});
