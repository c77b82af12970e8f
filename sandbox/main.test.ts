import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { zlibSync } from 'fflate';
import { afterAll, beforeAll, expect, test } from 'vitest';
import WebSocket from 'ws';
import { ReqLoginMsg, ResCharacterInfosMsg } from '../src/protocol/login';
import { FrameReader, frameOf } from './game/frames';
import { startSandbox } from './main';

let folder: string;
let sandbox: Awaited<ReturnType<typeof startSandbox>>;

beforeAll(async () => {
  folder = mkdtempSync(join(tmpdir(), 'sandbox-'));
  writeFileSync(join(folder, 'index.html'), '<html lang="en"><title>T</title></html>');
  writeFileSync(`${folder}-secret`, 'secret');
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

test('serves the page with its settings, the tables and the servers', async () => {
  const page = await get('/');
  expect(page.text).toContain('"language":"ru"');
  expect(page.text).toContain('"PROTO":{"q_login_desc"');
  const { text: data } = await get('//res//data/data.ss');
  expect(data).toContain('q_prompt_def`q_id`');
  // Translated, under the key by which the game asks.
  expect(data).toContain('Use`Открыть');
  const servers = JSON.parse((await get('/login-server/lastServerList/?uid=u')).text);
  expect(servers).toMatchObject({
    code: 0,
    servers: [{ ip: '127.0.0.1', port: Number(new URL(sandbox.url).port) }, {}, {}, {}, {}],
  });
});

test('gives whoever has chosen a language the whole game in it', async () => {
  expect((await get('/en/')).text).toContain('"language":"en"');
  expect((await get('/en/res/data/data.ss')).text).toContain('Use`Use');
});

test.each(['/../', '/%2e%2e/', '/..%2f', '/res/../../', '/res/%2e%2e/%2e%2e/'])(
  'shows nothing outside its folders: %s',
  async way => {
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
  const block = await new Promise<Buffer>(done => socket.once('message', data => done(data as Buffer)));
  expect(new FrameReader().read(new Uint8Array(block))[0].id).toBe(ResCharacterInfosMsg.id);
  socket.close();

  for (const origin of ['http://elsewhere.example', 'null']) {
    const stranger = new WebSocket(address, { origin });
    await expect(
      new Promise((open, refused) => stranger.once('open', open).once('error', refused)),
    ).rejects.toThrow('401');
  }
});

test('answers nobody who calls it by the name of another site', async () => {
  const headers = { host: 'elsewhere.example', origin: 'http://elsewhere.example' };
  expect((await get('/', headers)).status).toBe(403);
  expect((await get('/', { host: 'localhost:1' })).status).toBe(200);
  const stranger = new WebSocket(sandbox.url.replace('http', 'ws'), { headers });
  await expect(new Promise((_, refused) => stranger.once('error', refused))).rejects.toThrow('401');
});

test('unpacks no frame beyond the largest length', () => {
  const body = zlibSync(new Uint8Array(2 ** 24));
  const frame = Buffer.concat([Buffer.alloc(8), body]);
  frame.writeUInt32BE(2 ** 24 + 4 + body.length);
  expect(() => new FrameReader().read(frame)).toThrow(RangeError);
});
