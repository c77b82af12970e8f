/*
 * Starts the sandbox for real and talks to it as browsers, proxies and strangers would, over HTTP
 * and WebSocket. Most tests share one server, begun before them and stopped after them; those that
 * need a public name start another and stop it themselves. The server runs in the process of the
 * tests, so a spy on `console` sees what it logs, and has to be restored before the next test. The
 * last two tests need no server and feed `FrameReader` directly.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { type IncomingMessage, request } from 'node:http';
import { hostname, tmpdir } from 'node:os';
import { join } from 'node:path';
import { text } from 'node:stream/consumers';
import { runInNewContext } from 'node:vm';
import { zlibSync } from 'fflate';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import WebSocket from 'ws';
import { manifestAddress, settleAddresses } from '../src/core/artVersion';
import { ReqHeartMsg } from '../src/protocol/connection';
import { ReqLoginMsg, ResCharacterInfosMsg } from '../src/protocol/login';
import { givenCfg } from '../test/given';
import { FrameReader, frameOf } from './game/frames';
import { startSandbox } from './main';
import { addressOf } from './web/door';

let folder: string;
let sandbox: Awaited<ReturnType<typeof startSandbox>>;

beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'sandbox-'));
  writeFileSync(join(folder, 'index.html'), '<html lang="en"><title>T</title></html>');
  // This lies beside the served folder, not in it, so that the test of paths has something real
  // that must not be found.
  writeFileSync(`${folder}-secret`, 'secret');
  // Russian is what visitors get who have chosen nothing, and the expected words below depend on
  // it.
  sandbox = await startSandbox({ clientFolder: folder, language: 'ru' });
});

afterAll(async () => {
  await sandbox.stop();
  rmSync(folder, { recursive: true });
  rmSync(`${folder}-secret`);
});

/** Sends the path as it stands; `fetch` would tidy it up. */
const get = (path: string, headers = {}) =>
  new Promise<{ status?: number; text: string }>((done, failed) => {
    const { hostname, port } = new URL(sandbox.url);
    request({ hostname, port, path, headers }, reply => {
      let text = '';
      reply.on('data', chunk => (text += chunk));
      reply.on('end', () => done({ status: reply.statusCode, text }));
    })
      .on('error', failed)
      .end();
  });

test('serves the tables and the servers', async () => {
  // The doubled slashes belong to the test: such a path must still lead to the tables.
  const { text: data } = await get('//res//data/data.ss');
  expect(data).toContain('q_prompt_def`q_id`');
  // Translated, under the key by which the game asks.
  expect(data).toContain('Use`Применить');
  const servers = JSON.parse((await get('/login-server/lastServerList/?uid=u')).text);
  expect(servers).toMatchObject({
    code: 0,
    servers: [{ ip: '127.0.0.1', port: Number(new URL(sandbox.url).port) }, {}, {}, {}, {}],
  });
});

test.each([
  ['en', 'Use`Use'],
  [null, 'Use`Применить'],
])('gives whoever has chosen the language %s the whole game in it', async (chosen, word) => {
  // This is as much of a browser as the script needs. It is both the global object and its own
  // `window`, so what the script does to `cfg` can be read here afterwards.
  const window = {
    location: { hash: '' },
    history: {},
    addEventListener() {},
    localStorage: { getItem: () => chosen },
    cfg: { resCdn: '' },
  };
  runInNewContext((await get('/host.js')).text, Object.assign(window, { window }));
  // The address comes from `resCdn` as the script has left it, so this fails if script and server
  // disagree on where a language lies.
  expect((await get(`${window.cfg.resCdn}/res/data/data.ss`)).text).toContain(word);
});

test.each(['', '/en'])('has a list of versions for a page whose resource server is "%s"', async resCdn => {
  givenCfg({ language: 'en', resVersion: '1', resCdn });
  settleAddresses();
  // The client's own code works out the address, so the test follows when that changes. Only the
  // path is asked for, without host or query.
  expect(await get(new URL(manifestAddress(), sandbox.url).pathname)).toEqual({ status: 200, text: '{}' });
});

test('translates what neighbours say, and owns up to what it can’t', async () => {
  const ask = async (text: string, language: string) =>
    JSON.parse((await get(`/translate?${new URLSearchParams({ q: text, tl: language })}`)).text);
  expect(await ask('Has everybody eaten?', 'ru')).toEqual({ code: 1, text: 'Все поели?' });
  // Without a translation the reply has code 0 and no text. The same sentence asked for in
  // English, which it is in already, comes back unchanged with code 1.
  expect(await ask('Anybody here?', 'ru')).toEqual({ code: 0 });
  expect(await ask('Anybody here?', 'en')).toEqual({ code: 1, text: 'Anybody here?' });
});

test.each(['/../', '/%2e%2e/', '/..%2f', '/res/../../', '/res/%2e%2e/%2e%2e/'])(
  'shows nothing outside its folders: %s',
  async way => {
    // The last part of the folder's name plus the ending gives the file beside it: `/../` becomes
    // `/../sandbox-…-secret`. It needs `get`, since a client that resolves the dots first would
    // never send them.
    const { status, text } = await get(`${way}${folder.split('/').at(-1)}-secret`);
    expect(text).not.toContain('secret');
    expect(status).toBe(404);
  },
);

test('plays over a socket, but not with pages of other sites', async () => {
  const address = sandbox.url.replace('http', 'ws');
  const socket = new WebSocket(address);
  await new Promise(open => socket.once('open', open));
  socket.send(frameOf(new ReqLoginMsg({ name: 'anna' })));
  // The answer to a login comes as a binary block, and its first frame has to be the list of
  // characters.
  const block = await new Promise<Buffer>(done => socket.once('message', data => done(data as Buffer)));
  expect(new FrameReader().read(new Uint8Array(block))[0].id).toBe(ResCharacterInfosMsg.id);
  socket.close();

  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Browsers send the word `null` as origin for pages that have none to tell, such as sandboxed
  // frames, so it must not pass for a missing header.
  for (const origin of ['http://elsewhere.example', 'null']) {
    const stranger = new WebSocket(address, { origin });
    await expect(
      new Promise((open, refused) => stranger.once('open', open).once('error', refused)),
    ).rejects.toThrow('403');
  }
  logged.mockRestore();
});

test('answers nobody who calls it by the name of another site', async () => {
  // Host and origin agree with each other here, so comparing just these two would let the request
  // in. The host has to be one the server knows as its own.
  const headers = { host: 'elsewhere.example', origin: 'http://elsewhere.example' };
  expect((await get('/', headers)).status).toBe(403);
  // The port isn't compared: the first of these names 1, which is not where the server listens.
  for (const host of ['localhost:1', '[::1]', `${hostname()}.local`])
    expect((await get('/', { host })).status, host).toBe(200);
  // A proxy that wasn't named.
  expect((await get('/', { host: '192.168.1.7' })).status).toBe(403);
  const stranger = new WebSocket(sandbox.url.replace('http', 'ws'), { headers });
  await expect(new Promise((_, refused) => stranger.once('error', refused))).rejects.toThrow('403');
});

test('what touches all players is closed to others, also behind a proxy that forgets to tell of them', async () => {
  const named = await startSandbox({ clientFolder: folder, name: 'play.example' });
  // The user name before the colon stays empty, as only the password counts.
  const basic = (password: string) => ({ authorization: `Basic ${btoa(`:${password}`)}` });
  const by = { 'x-forwarded-for': '10.0.0.7' };
  // Without a name, a direct request needs no password, but one with a forwarding header does.
  // With a name, even a direct request needs it. Each server takes only its own password, in small
  // letters too, and a header without credentials is refused like a wrong one.
  const cases: [string, object, number][] = [
    [sandbox.url, {}, 200],
    [sandbox.url, by, 401],
    [sandbox.url, { ...by, ...basic(named.password) }, 401],
    [sandbox.url, { ...by, ...basic(sandbox.password.toLowerCase()) }, 200],
    [named.url, {}, 401],
    [named.url, { authorization: 'Basic' }, 401],
    [named.url, basic(named.password), 200],
  ];
  for (const path of ['sandbox', 'en/sandbox/pictures', 'sandbox/controls.js', 'test-replays/a'])
    for (const [url, headers, status] of cases)
      expect((await fetch(url + path, { headers: { ...headers } })).status, `${url}${path}`).toBe(status);
  expect((await fetch(`${named.url}sandbox?do=Forget+all+players`, { method: 'POST' })).status).toBe(401);
  await named.stop();
});

test('plays behind a proxy of a known name, whichever host that asks for', async () => {
  // The capital letter matters: hosts and origins below are in small letters and must match all
  // the same.
  const known = await startSandbox({ clientFolder: folder, name: 'Play.example' });
  const origin = 'https://play.example';
  // Some proxies pass on the host the visitor asked for, others put in the address of the server
  // behind them. Both must work with the same public origin.
  for (const host of ['play.example', new URL(known.url).host]) {
    const asked = request(`${known.url}en/login-server/lastServerList?uid=u`, {
      method: 'POST',
      headers: { host, origin },
    }).end();
    const reply = await new Promise<IncomingMessage>(done => asked.once('response', done));
    // The client connects to what this list names, so it must be the public name and the port of
    // HTTPS, not the local port.
    expect(JSON.parse(await text(reply)).servers[0]).toMatchObject({ ip: 'play.example', port: 443 });
    const socket = new WebSocket(known.url.replace('http', 'ws'), { headers: { host, origin } });
    await new Promise((open, refused) => socket.once('open', open).once('error', refused));
  }
  await known.stop();
});

test('the log tells once by which other name visitors come, up to ten, so that rubbish doesn’t fill it', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The name differs from the visitors' by two swapped letters, so every request below is refused,
  // and the log is where the operator can see why.
  const known = await startSandbox({ clientFolder: folder, name: 'paly.example' });
  const rubbish = Array.from({ length: 20 }, (_, i) => `http://${i}.example`);
  for (const origin of ['null', 'https://play.example', 'https://play.example', ...rubbish])
    expect((await fetch(known.url, { headers: { origin } })).status).toBe(403);
  const lines = logged.mock.calls.map(([line]) => line);
  expect(lines.filter(line => line.includes('Origin https://play.example'))).toHaveLength(1);
  // The 23 requests bring 22 different origins. Ten refusals are told, and the eleventh line says
  // that no more will be.
  expect(lines).toHaveLength(11);
  expect(lines.at(-1)).toBe('More refusals of this kind are not told.');
  logged.mockRestore();
  await known.stop();
});

test('lets pages of other sites load nothing, as a fight costs time', async () => {
  const from = (site: string, dest: string) => ({ 'sec-fetch-site': site, 'sec-fetch-dest': dest });
  // Browsers set these headers themselves. An image on another site is refused, while following a
  // link from there, which asks for a document, is allowed.
  expect((await get('/sandbox/replay', from('cross-site', 'image'))).status).toBe(403);
  expect((await get('/', from('cross-site', 'document'))).status).toBe(200);
  expect((await get('/', from('same-origin', 'empty'))).status).toBe(200);
});

test('an address or an order that makes no sense is no fault of the server', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The first path can't be decoded, and the second is a whole URL where a path belongs.
  for (const path of ['/%ff%zz', 'http://elsewhere.example/']) expect((await get(path)).status).toBe(400);
  // Broken JSON, JSON that is no object, and an object whose id is no number: each gets the same
  // plain refusal.
  for (const argument of ['{', 'null', '{"role_id":"x"}']) {
    const url = `${sandbox.url}shell/Recharge?${new URLSearchParams({ argument })}`;
    expect(await (await fetch(url, { method: 'POST' })).json()).toEqual({ code: 1 });
  }
  expect(logged).not.toHaveBeenCalled();
  logged.mockRestore();
});

test('names an address that a phone can open', () => {
  expect(addressOf('127.0.0.1', 80)).toBe('http://127.0.0.1:80/');
  expect(addressOf('::1', 80)).toBe('http://[::1]:80/');
  // This address means every interface of the machine and is nothing a phone could connect to, so
  // another must take its place.
  expect(addressOf('0.0.0.0', 80)).not.toContain('0.0.0.0');
});

test('who sends more than a client would is cut off, and keeps nobody waiting', async () => {
  const broken = vi.spyOn(console, 'error').mockImplementation(() => {});
  const logged = vi.spyOn(console, 'log').mockImplementation(() => {});
  const address = sandbox.url.replace('http', 'ws');
  const unfinished = Buffer.from([0, 0xe0, 0, 0]);
  const manyAtOnce = Buffer.concat(Array(11).fill(frameOf(new ReqHeartMsg())));
  for (const block of [unfinished, manyAtOnce, Buffer.alloc(2 ** 17)]) {
    const socket = new WebSocket(address);
    await new Promise(open => socket.once('open', open));
    socket.send(block);
    // Only the server ends these sockets. If it kept one open, the test would wait here until it
    // timed out.
    await new Promise(closed => socket.once('close', closed));
  }
  // A line for each, without a stack.
  expect(logged.mock.calls).toEqual([[expect.stringMatching(/^.*$/)], [expect.stringMatching(/^.*$/)]]);
  broken.mockRestore();
  logged.mockRestore();
});

test('one visitor leaves sockets for the others, also behind a proxy', async () => {
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
  const sockets: WebSocket[] = [];
  const refusals = new Set<string>();
  /** How many of 130 get in. */
  const enter = async (headers = {}) => {
    const own = Array.from(
      { length: 130 },
      () => new WebSocket(sandbox.url.replace('http', 'ws'), { headers }),
    );
    sockets.push(...own);
    const opened = own.map(
      socket =>
        new Promise(done =>
          socket
            .once('open', () => done(1))
            .once('error', ({ message }) => {
              refusals.add(message);
              done(0);
            }),
        ),
    );
    return (await Promise.all(opened)).filter(Boolean).length;
  };
  // The last entry of the header counts. If the first did, the next call would find its visitor's
  // hundred places taken, since all sockets stay open until the end.
  expect(await enter({ 'x-forwarded-for': '10.0.0.1, 10.0.0.7' })).toBe(100);
  expect(await enter({ 'x-forwarded-for': '10.0.0.1' })).toBe(100);
  // Nobody can tell who comes by a proxy that names no visitors.
  expect(await enter()).toBe(130);
  expect([...refusals]).toEqual(['Unexpected server response: 429']);
  // One line for each visitor, though thirty sockets of each were refused.
  expect(logged.mock.calls).toEqual([
    [expect.stringContaining('10.0.0.7')],
    [expect.stringContaining('10.0.0.1')],
  ]);
  logged.mockRestore();
  for (const socket of sockets) socket.terminate();
});

test('a frame in many pieces costs no more than its length', () => {
  const reader = new FrameReader();
  const copied = vi.spyOn(Uint8Array.prototype, 'set');
  reader.read(Buffer.concat([Buffer.from([0, 0xff, 0xff, 0xff]), Buffer.alloc(15_000_000)]));
  for (let i = 0; i < 5000; i++) reader.read(new Uint8Array(100));
  // Just over 15.5 million bytes arrive in all. Copying everything held for each of the 5000
  // pieces would come to some 75 billion, so the limit leaves room for about three full copies.
  const bytes = copied.mock.calls.reduce((sum, [block]) => sum + block.length, 0);
  copied.mockRestore();
  expect(bytes).toBeLessThan(50_000_000);
});

test('unpacks no frame beyond the largest length', () => {
  // So many zeros pack into a small body, but unpacked they are one byte more than a length of
  // three bytes can tell.
  const body = zlibSync(new Uint8Array(2 ** 24));
  const frame = Buffer.concat([Buffer.alloc(8), body]);
  // The 4 stands for the second half of the eight bytes before the body, as the length doesn't
  // count its own four.
  frame.writeUInt32BE(2 ** 24 + 4 + body.length);
  expect(() => new FrameReader().read(frame)).toThrow(RangeError);
});
