/*
 * Runs requests through the real `fetch` against a local server, to check the limit on silence and
 * the joining of parts. Each test starts its own server with `serve`, and the hook shuts it down.
 */
import { createServer, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterEach, expect, test, vi } from 'vitest';
import { HttpRequest } from './httpRequest';

let server: Server;

afterEach(() => {
  vi.useRealTimers();
  // A reply that was never ended would keep its connection open, and `close` waits for those.
  server.closeAllConnections();
  server.close();
});

/** Starts a server and gives its address. */
async function serve(answer: (reply: ServerResponse) => void): Promise<string> {
  server = createServer((_, reply) => answer(reply));
  await new Promise<void>(resolve => server.listen(0, '127.0.0.1', resolve));
  return `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
}

test.each(['', 'a part'])('a server that falls silent after "%s" is given up', async sent => {
  vi.spyOn(console, 'error').mockReturnValue();
  const address = await serve(reply => {
    if (sent) reply.write(sent);
    // Jumps past the 15 seconds of silence allowed, once the request is here and its timer runs.
    vi.advanceTimersByTime(60_000);
  });
  // Only the timeouts are faked, and only after the server listens; `send` must start its timer
  // after this.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  await expect(HttpRequest.send(address)).rejects.toMatchObject({ status: 0 });
});

test('a file that comes in parts comes whole', async () => {
  const address = await serve(async reply => {
    for (const part of ['a', 'ä', 'c']) {
      reply.write(part);
      await new Promise(resolve => setTimeout(resolve, 5));
    }
    reply.end();
  });
  expect(await HttpRequest.send(address)).toBe('aäc');
});
