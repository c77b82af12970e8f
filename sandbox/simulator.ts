import { once } from 'node:events';
import { WebSocketServer } from 'ws';
import type { ReplayObject } from '../src/data/replays/replayObject';
import { SIMULATOR } from '../src/data/replays/simulator';
import { drawMatch } from './referee/drawBout';
import { refereeMatch } from './referee/match';

/**
 * The replay of a fight between drawn troops. The same words give the same fight; those that begin with "bestOf" or
 * "relay" give a match of three troops a side.
 */
export function simulated(words: string): ReplayObject {
  const seed = [...words].reduce((sum, letter) => (31 * sum + letter.charCodeAt(0)) % 1e6, 0);
  const rule = (['bestOf', 'relay'] as const).find(name => words.startsWith(name));
  return refereeMatch(drawMatch(seed, rule), seed).replay;
}

/** Answers the test command "&2monivideo" of clients on this machine. */
export async function startSimulator(port: number = SIMULATOR.port): Promise<WebSocketServer> {
  const server = new WebSocketServer({ host: SIMULATOR.host, port, path: SIMULATOR.path });
  server.on('connection', socket => {
    socket.on('message', words => socket.send(JSON.stringify(simulated(String(words))), { binary: true }));
    socket.on('error', error => console.error('A connection to the simulator broke:', error.message));
  });
  await once(server, 'listening');
  return server;
}
