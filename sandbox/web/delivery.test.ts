/*
 * Passes replies straight to `delivered`, without a server, and checks the headers, body and
 * status that come back. The tests differ in path, reply and request headers.
 */
import { gunzipSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { delivered } from './delivery';
import { file, missing, type Reply } from './replies';

/**
 * 5000 bytes lie above the 1024 from which a body is packed, so here the request alone decides.
 */
const code = file('.js', 'x'.repeat(5000));

test('only a file whose name carries a hash may be kept', async () => {
  const keeping = async (path: string, reply = code) =>
    (await delivered(path, reply)).headers['cache-control'];
  expect(await keeping('/assets/game-B3x_9-aQ.js')).toContain('immutable');
  // The second path has a hash, but its status is 404.
  expect([await keeping('/res/data.ss'), await keeping('/assets/old-B3x_9-aQ.js', missing)]).toEqual([
    'no-cache',
    'no-cache',
  ]);
});

test('a browser gets a file compressed if it asks for that', async () => {
  expect((await delivered('/a.js', code)).body).toBe(code.body);
  const { headers, body } = await delivered('/a.js', code, { 'accept-encoding': 'gzip, br' });
  expect([headers['content-encoding'], gunzipSync(body).length]).toEqual(['gzip', 5000]);
});

test('what a browser has already is sent again only when it has changed', async () => {
  // The tag is made from the unpacked body, so it still matches when asked without gzip.
  const { headers } = await delivered('/res/data.ss', code, { 'accept-encoding': 'gzip' });
  const again = async (reply: Reply) =>
    (await delivered('/res/data.ss', reply, { 'if-none-match': String(headers.etag) })).status;
  expect([await again(code), await again(file('.js', 'y'))]).toEqual([304, 200]);
});
