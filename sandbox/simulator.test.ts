/*
 * Sends words over a real WebSocket to a simulator on this machine and lets the referee play the
 * answer to its end.
 */
import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { expect, test } from 'vitest';
import { WebSocket } from 'ws';
import './game';
import { openTables } from './game/tables';
import { replayed } from './referee';
import { startSimulator } from './simulator';

test('the simulator answers with a replay that can be played to its end', async () => {
  openTables();
  // Port 0 lets the system choose a free one, so the address is built from what the server
  // reports.
  const server = await startSimulator(0);
  const socket = new WebSocket(`ws://127.0.0.1:${(server.address() as AddressInfo).port}/replay`);
  await once(socket, 'open');
  socket.send('any words');
  const [answer] = await once(socket, 'message');
  socket.terminate();
  server.close();
  const { winner, faults } = replayed(JSON.parse(String(answer)));
  expect([winner > 0, faults]).toEqual([true, []]);
});
