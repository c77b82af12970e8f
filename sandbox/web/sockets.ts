import type { IncomingMessage, Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import type { World } from '../game';
import { LONGEST_REQUEST } from '../game/connection';
import { causedBy } from '../log';
import { inTurn } from '../turns';
import { refusalLog, visitorOf } from './door';

/** A page opens one. Nobody plays in so many from one machine. */
const MOST_SOCKETS = 100;
/** Bytes that a client has not read yet. A whole login is a tenth of that. */
const MOST_WAITING = 2 ** 22;

/** Lets clients play over sockets. None of them may take the others' memory or time. */
export function openSockets(server: Server, world: World, mayEnter: (request: IncomingMessage) => boolean) {
  const taken = new Map<string, number>();
  const count = (address: string, change: number) => taken.set(address, (taken.get(address) ?? 0) + change);
  const log = refusalLog();
  const hasRoom = (address: string) => {
    if (!address || (taken.get(address) ?? 0) < MOST_SOCKETS) return true;
    log(address, `${address} has ${MOST_SOCKETS} connections to the game, and gets no more for now.`);
    return false;
  };
  const sockets = new WebSocketServer({
    server,
    maxPayload: LONGEST_REQUEST,
    // After each message the others have their turn.
    allowSynchronousEvents: false,
    verifyClient({ req }, answer) {
      if (!mayEnter(req)) answer(false, 403);
      else answer(hasRoom(visitorOf(req)), 429);
    },
  });
  sockets.on('connection', (socket, request) => {
    const address = visitorOf(request);
    count(address, 1);
    socket.on('close', () => count(address, -1));
    carry(world, socket, address);
  });
  return sockets;
}

function carry(world: World, socket: WebSocket, visitor: string): void {
  let waiting = 0;
  let isClosing = false;
  const connection = world.connect({
    visitor,
    send(block) {
      world.whenSaved(isSaved => {
        if (!isSaved || socket.bufferedAmount > MOST_WAITING) socket.terminate();
        else socket.send(block);
      });
    },
    close() {
      isClosing = true;
      world.whenSaved(() => socket.close());
    },
  });
  socket.on('message', async data => {
    waiting++;
    socket.pause();
    await inTurn(visitor, () => {
      // What has come behind a request that ended the connection counts no more.
      if (!isClosing && socket.readyState === socket.OPEN) connection.receive(new Uint8Array(data as Buffer));
    });
    if (!--waiting) socket.resume();
  });
  socket.on('close', () => connection.leave());
  socket.on('error', error => causedBy(visitor, () => console.error('A connection broke:', error.message)));
}
