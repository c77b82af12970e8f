import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { clock } from '../clock';
import { lateLoads } from '../lateLoads';
import { HttpRequest, type TransportReply, transport } from './httpRequest';
import { Loader } from './loader';
import { LoaderManager } from './loaderManager';
import { ResourceURL } from './url';

let loader: LoaderManager;
let asked: string[];
let answer: (url: string) => TransportReply | Promise<TransportReply>;

beforeEach(() => {
  clock.reset();
  loader = new LoaderManager();
  asked = [];
  // The address in quotes is valid JSON, so it can be read as text and as JSON.
  answer = url => ({ status: 200, data: `"${url}"` });
  transport.send = async ({ url }) => {
    asked.push(url);
    return answer(url);
  };
  for (const level of ['warn', 'error'] as const) vi.spyOn(console, level).mockReturnValue();
});

/** Lets replies arrive, and then the time pass after which files are asked for again. */
async function rounds(count: number): Promise<void> {
  for (let i = 0; i < count; i++) {
    // A real timeout lets the whole chain of promises settle first. Only then is a failed job
    // pausing, with a retry on the clock for the step to set off.
    await new Promise(resolve => setTimeout(resolve));
    clock.step(loader.retryDelay);
  }
  // Lets the answers to the last retries arrive. `rounds(0)` does only this and leaves the clock
  // alone.
  await new Promise(resolve => setTimeout(resolve));
}

// A refusal is retried `retryNum` times: 1 + 3 = 4 requests, then `done` gets undefined. Trouble
// at the server has no such limit, as `patience` is infinite; its pauses grow, so ten rounds bring
// 6 requests and not 11.
test.each([
  { status: 404, requests: 4, givenUp: true },
  { status: 410, requests: 4, givenUp: true },
  { status: 0, requests: 4, givenUp: true },
  { status: 503, requests: 6, givenUp: false },
  { status: 408, requests: 6, givenUp: false },
  { status: 429, requests: 6, givenUp: false },
])('status $status is asked for $requests times in ten rounds', async ({ status, requests, givenUp }) => {
  answer = () => {
    // A transport that throws becomes a `LoadError` with status 0, which counts as a refusal.
    if (!status) throw new Error('no network');
    return { status, data: undefined };
  };
  const done = vi.fn();
  const failed = vi.fn();
  loader.on('error', failed);
  loader.load('data.json', done);
  await rounds(10);
  expect(asked).toHaveLength(requests);
  expect(done.mock.calls).toEqual(givenUp ? [[undefined]] : []);
  expect(failed.mock.calls).toEqual(givenUp ? [['data.json']] : []);
});

test('a file that fails in the background is asked for at once when the player needs it, and he hears of it', async () => {
  answer = () => ({ status: 503, data: undefined });
  const told = vi.fn();
  lateLoads.on('stuck', told);
  onTestFinished(() => lateLoads.off('stuck', told));
  loader.load('page.fui');
  await rounds(40);
  expect(told).not.toHaveBeenCalled();
  const before = asked.length;
  // Joins the job that is pausing: `tryNow` ends the pause and sends one request without a step of
  // the clock. Its failure is the first to be passed to `failedAgain`, as the job wasn't needed
  // before.
  loader.load('page.fui', undefined, { isNeeded: true });
  await new Promise(resolve => setTimeout(resolve));
  expect(asked).toHaveLength(before + 1);
  expect(told).toHaveBeenCalledOnce();
});

test('a file that can not be read is given up, a picture that fails counts as missing', async () => {
  // For pictures `unseen` turns the 503 into `unreadable`, so `late.png` is given up after four
  // tries too. It isn't absent, though, because only the 404 says that there is no such file.
  const statuses: Record<string, number> = { 'missing.png': 404, 'late.png': 503 };
  answer = url => ({ status: statuses[url] ?? 200, data: '{' });
  const done = vi.fn();
  loader.load('broken.json', done);
  for (const url of Object.keys(statuses)) loader.load(url, done);
  // Refused with 400 before any request is sent, since the address ends in a slash.
  loader.load('folder/', done, { type: 'image' });
  await rounds(4);
  expect(done.mock.calls).toEqual([[undefined], [undefined], [undefined], [undefined]]);
  expect(Object.keys(statuses).filter(url => loader.isAbsent(url))).toEqual(['missing.png']);
  expect(asked.filter(url => url === 'folder/')).toEqual([]);
});

test.each([
  ['lists it', true, { isAbsent: false, mayCome: true }],
  ['lacks it', false, { isAbsent: true, mayCome: false }],
  ['is missing', undefined, { isAbsent: true, mayCome: true }],
])('whether a file that a server refuses may come yet: the manifest %s', async (_, isListed, expected) => {
  onTestFinished(() => {
    ResourceURL.isListed = undefined;
  });
  // Undefined stands for no manifest: the 404 then makes the file absent, yet `mayCome` stays
  // true. A manifest that lists the file outweighs the 404, one that lacks it confirms it.
  ResourceURL.isListed = () => isListed;
  answer = () => ({ status: 404, data: undefined });
  loader.load('a.png');
  await rounds(4);
  expect({ isAbsent: loader.isAbsent('a.png'), mayCome: loader.mayCome('a.png') }).toEqual(expected);
});

test('half a picture is no picture, and what the browser has kept of it isn’t asked for again', async () => {
  const png = Uint8Array.of(0x89, 0x50, 0x4e, 0x47, ...Array(4).fill(0), 0, 0, 0, 0, 0x49, 0x45, 0x4e, 0x44);
  const asks: unknown[] = [];
  transport.send = async ({ isFresh }) => {
    asks.push(isFresh);
    // The first reply holds 12 of the 16 bytes and fails. That puts the address among the doubted
    // ones, so the second request has `isFresh` set and gets all 16.
    return { status: 200, data: png.slice(0, asks.length > 1 ? undefined : 12).buffer };
  };
  const done = vi.fn();
  loader.load('half.png', done);
  await rounds(2);
  expect([asks, done.mock.calls[0][0]]).toEqual([
    [false, true],
    expect.objectContaining({ url: 'half.png' }),
  ]);
});

test('urgent files go first, five at a time, each once for all who wait', async () => {
  const replies: (() => void)[] = [];
  answer = url => new Promise(resolve => replies.push(() => resolve({ status: 200, data: url })));
  const done = vi.fn();
  for (let i = 0; i < 7; i++) loader.load(`${i}.txt`, done, { priority: 4 });
  // Joins the waiting job and lifts its priority from 4 to the default 1, so it overtakes `5.txt`.
  loader.load('6.txt', done);
  loader.load('urgent.txt', done, { priority: 0 });
  loader.load('unwanted.txt', done, { priority: 0 });
  // Taken out of the queue before a place was free, so it is never asked for and its caller hears
  // nothing.
  loader.cancelLoadByUrl('unwanted.txt');
  expect(asked).toEqual(['0.txt', '1.txt', '2.txt', '3.txt', '4.txt']);
  replies[0]();
  await rounds(0);
  expect(asked.slice(5)).toEqual(['urgent.txt']);
  replies[1]();
  await rounds(0);
  // The seventh request is the one for `6.txt`, after the first five and `urgent.txt`. Its single
  // reply answers both callers.
  replies[6]();
  await rounds(0);
  expect(done.mock.calls).toEqual([['0.txt'], ['1.txt'], ['6.txt'], ['6.txt']]);
  expect(loader.getRes('6.txt')).toBe('6.txt');
});

test('files of a preload pack are taken without a request, each as its kind', async () => {
  const packed = (name: string, content: string) => {
    // Lengths count bytes, not letters: `a/ü.txt` has 7 letters but 8 bytes. The name's length
    // takes two bytes, the content's four, lowest first.
    const [label, bytes] = [name, content].map(text => [...new TextEncoder().encode(text)]);
    return [label.length, 0, ...label, bytes.length, 0, 0, 0, ...bytes];
  };
  const files = [...packed('a/ü.txt', 'grün'), ...packed('b.json', '{"a":1}'), ...packed('c.bin', 'c')];
  answer = () => ({ status: 200, data: new Uint8Array([3, 0, 0, 0, ...files]).buffer });
  const load = (address: string) => new Promise(resolve => loader.load(address, resolve));
  await load('start.plfb');
  // `start.plfb` must be loaded first, as it fills `preLoadedMap`. The bytes are decoded only now,
  // by the kind that each address asks for.
  expect([await load('a/ü.txt'), await load('b.json')]).toEqual(['grün', { a: 1 }]);
  expect(new Uint8Array((await load('c.bin')) as ArrayBuffer)).toEqual(new Uint8Array([99]));
  expect(asked).toEqual(['start.plfb']);
  // The map is static, so its files would otherwise answer for the same addresses in later tests.
  Loader.preLoadedMap.clear();
});

test('requests name what they send, and data that is ready is not parsed', async () => {
  const sent = vi.fn();
  transport.send = async request => {
    sent(request.headers, request.body);
    // The data would fail `JSON.parse`, so getting it back as it is shows that the mark skips the
    // parsing.
    return { status: 200, data: 'no json', responseType: 'OK_DATA' };
  };
  expect(await HttpRequest.send('x', { a: 1 }, 'post', 'json')).toBe('no json');
  await HttpRequest.send('x');
  await HttpRequest.send('x', 'a=1', 'post');
  // Headers that are given replace the default `Content-Type`; they aren't added to it.
  await HttpRequest.send('x', 'a=1', 'post', 'text', ['X-A', '1']);
  expect(sent.mock.calls).toEqual([
    [{ 'Content-Type': 'application/json' }, '{"a":1}'],
    [{ 'Content-Type': 'application/x-www-form-urlencoded' }, undefined],
    [{ 'Content-Type': 'application/x-www-form-urlencoded' }, 'a=1'],
    [{ 'X-A': '1' }, 'a=1'],
  ]);
});
