/*
 * Runs HTTP requests against a stubbed fetch, which notes them in `requests` and answers from
 * `replies`, while callbacks gather in `results`. Most tests queue replies, send, wait with
 * `settled` for the one result and then look at what went out. Two kinds of time are in play: the
 * delay before a repeat runs on `clock`, which is stepped by hand, but giving up a silent server
 * runs on Vitest's fake timers.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { clock } from '../platform/clock';
import { AESUtil } from './aesUtil';
import { cfg } from './cfg';
import { HTTP, type HTTPResult } from './http';
import { maskSecrets } from './secrets';

const BASE = 'http://data.test';
const KEY = 'a key of 20 letters.';

/**
 * A number stands for a failure: 0 loses the connection, another is the status of an empty
 * response. A text is the body of a successful one, and an empty queue gives {"code":0}.
 */
let replies: (string | number)[];
let requests: { url: string; method: string; headers: Record<string, string>; body?: string }[];
let results: HTTPResult[];
const take = (result: HTTPResult) => results.push(result);
const settled = () => expect.poll(() => results).toHaveLength(1);

beforeEach(() => {
  replies = [];
  requests = [];
  results = [];
  vi.stubGlobal('fetch', async (url: string, { method, headers, body }: RequestInit) => {
    requests.push({
      url,
      method: method!,
      headers: Object.fromEntries(headers as Headers),
      body: body as string,
    });
    const reply = replies.shift() ?? '{"code":0}';
    if (reply === 0) throw new TypeError('no connection');
    return typeof reply === 'number' ? new Response('', { status: reply }) : new Response(reply);
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  clock.reset();
  cfg.debug = undefined;
});

// A zero travels as an empty value, and a bigint keeps digits that a number could not hold
// exactly. The lone surrogate becomes U+FFFD, EF BF BD in UTF-8, where encodeURIComponent alone
// would throw.
test.each([
  ['a record', { a: 1, b: 0, id: 2n ** 60n, n: 'ä&' }, '/dot?a=1&b=&id=1152921504606846976&n=%C3%A4%26'],
  ['half a character', { a: '\ud83d' }, '/dot?a=%EF%BF%BD'],
  ['a text', 'a=1', '/dot?a%3D1'],
  ['an empty record', {}, '/dot/'],
])('a plain post carries %s in its address', async (_what, data, path) => {
  new HTTP().post(BASE, 'dot', data, null, take);
  await settled();
  expect(requests[0]).toMatchObject({ url: BASE + path, method: 'POST', body: undefined });
});

test('a JSON post carries its body without any null, but every word of a text', async () => {
  const headers = { game_key: 'k', 'Content-Type': 'text/json' };
  const data = { name: 'Undefined \nUlla "Null"', empty: null };
  const http = new HTTP().post(`${BASE}/`, 'creator/list', data, null, take, 'json', headers);
  expect([http.url, http.command, http.postJson]).toEqual([`${BASE}/creator/list/`, 'list', true]);
  await settled();
  const body = requests[0].body!;
  // Nothing stands behind the colon of the null, so that member is cut out before JSON.parse reads
  // the rest. The words in the name must survive with their capitals, line break and quotes.
  expect(body).toMatch(/,"empty":}$/);
  expect(JSON.parse(body.replace(',"empty":', ''))).toEqual({ name: data.name });
  expect(requests[0].headers).toEqual({
    'access-control-allow-origin': '*',
    'content-type': 'text/json',
    game_key: 'k',
  });
});

test('a failed request is repeated after its delay, then calls back once', async () => {
  replies = [0, 503, 0, 500];
  const caller = {};
  new HTTP(3, 2000).get(BASE, 'servers', null, caller, function (this: unknown, result: HTTPResult) {
    expect(this).toBe(caller);
    take(result);
  });
  for (let sent = 1; sent < 4; sent++) {
    // The failure is handled asynchronously, so the repeat must be on the clock before it is
    // stepped. After 1999 ms nothing is sent yet; one more sends it.
    await expect.poll(() => clock.pending).toBe(1);
    clock.step(1999);
    expect(requests).toHaveLength(sent);
    clock.step(1);
  }
  await settled();
  expect(results[0]).toMatchObject({ state: 500, code: 0, data: null });
  expect([requests.length, clock.pending]).toEqual([4, 0]);
});

test('a server that falls silent is given up, as somebody may wait before a cover', async () => {
  vi.useFakeTimers();
  // This fetch ends only when its signal is aborted, so a request that set no limit would hang for
  // good.
  const silent = vi.fn(
    (_url: string, { signal }: RequestInit) =>
      new Promise<Response>((_, lose) => signal!.addEventListener('abort', () => lose(signal!.reason))),
  );
  vi.stubGlobal('fetch', silent);
  new HTTP(1).post(BASE, 'servers', null, null, take);
  const ended = new HTTP().post(BASE, 'notices', null, null, take);
  ended.destroy();
  await vi.advanceTimersByTimeAsync(14_000);
  expect(results).toEqual([]);
  await vi.advanceTimersByTimeAsync(30_000);
  vi.useRealTimers();
  expect(results).toMatchObject([{ state: 500, msg: 'Error: no answer' }]);
  expect(silent).toHaveBeenCalledTimes(2);
});

test.each([
  ['an encrypted', AESUtil.CBCEncode('{"code":7,"name":"龙"}', KEY)],
  ['a plain', '{"code":7,"name":"龙"}'],
])('channel mode encrypts its body and takes %s reply', async (_what, reply) => {
  replies = [reply];
  const http = new HTTP();
  http.setXGID('game', 'package', KEY);
  http.post(BASE, 'lastServerList', { uid: 'me' }, null, take, 'json');
  await settled();
  expect(AESUtil.CBCDecode(requests[0].body!, KEY)).toBe('{"uid":"me"}');
  expect(requests[0].headers).toMatchObject({ 'x-gid': 'game', 'x-pid': 'package' });
  expect(results[0]).toMatchObject({ state: 200, code: 7, data: { name: '龙' } });
});

test('a setting that no header can hold fails the request, not its caller', () => {
  const http = new HTTP();
  http.setXGID('游戏', 'package', KEY);
  http.post(BASE, 'lastServerList', {}, null, take, 'json');
  // There is no waiting, as the callback has run by the time post returns. Headers takes no
  // character above 255, so the request fails before fetch is called.
  expect(results).toMatchObject([{ state: 500 }]);
  expect(requests).toEqual([]);
});

test('the key is fitted to a size that the cipher knows', () => {
  // A short key is filled up to 16 with zero characters. Others are cut to the nearest size below:
  // 23 to 16, 31 to 24, 40 to 32.
  const sizes = [10, 16, 23, 24, 31, 32, 40].map(length => AESUtil.PaddingKey('k'.repeat(length)).length);
  expect(sizes).toEqual([16, 16, 16, 24, 24, 32, 32]);
  expect(AESUtil.PaddingKey('0123456789')).toBe('0123456789\0\0\0\0\0\0');
  // a known answer: the vector is the key itself
  expect(AESUtil.CBCEncode('go', '0123456789abcdef')).toBe('l9aFKJt/XUKeXQxhMgX27w==');
});

test('the log of a failure tells no token, password or identity number', async () => {
  cfg.debug = true;
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  replies = ['{"code":5,"token":"s3cret"}'];
  new HTTP().post(BASE, 'auth', { uid: 'me', token: 's3cret', idNo: '110s3cret' }, null, take);
  await settled();
  const logged = error.mock.calls.flat().join(' ');
  // Finding the uid proves that the address was logged; without it, an empty log would pass the
  // next check.
  expect(logged).toContain('uid=me');
  expect(logged).not.toContain('s3cret');
});

// The escaped quote must not end the value early, or the b behind it would stay readable. The last
// text contains "sign:" inside a word and is left alone.
test.each([
  ['{"loginToken":"a\\"b","uid":"me"}', '{"loginToken":***,"uid":"me"}'],
  ['{"password" : 12, "sign":"x"}', '{"password" : ***, "sign":***}'],
  ['?%22sign%22%3A%22abc%22%2C%22uid%22', '?%22sign%22%3A***%2C%22uid%22'],
  ['token%3Dabc%26uid%3Dme', 'token%3D***%26uid%3Dme'],
  ['a design: kept', 'a design: kept'],
])('secrets of %s are masked', (text, masked) => {
  expect(maskSecrets(text)).toBe(masked);
});
