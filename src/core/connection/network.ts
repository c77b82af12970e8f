import { GDSocket, type SocketLike } from '../../framework/gdSocket';
import { GameConfig } from '../gameConfig';

/** How the client reaches a game server. Tests and clients without a network bring their own. */
export const network = { open: (url: string): SocketLike => new WebSocket(url) };

// Messages too frequent for the log.
const QUIET_RECEIVED = [
  104102, 100108, 103101, 103103, 109102, 103104, 252101, 252100, 103119, 103105, 103109, 116107, 268100,
  268104, 252102,
];
const QUIET_SENT = [100206, 252202, 252201, 252200, 268200, 268204, 252203, 252204];
/** The server answers so to clients that it no longer speaks with. */
const END_OF_CONNECTION = 300102;

export const newSocket = () => new GDSocket(url => network.open(url));

/** The one on which the game is played. */
export function gameSocket(): GDSocket {
  const socket = newSocket();
  socket.setDebug(GameConfig.SOCKET_DEBUG);
  socket.logExceptRecvIds(QUIET_RECEIVED);
  socket.logExceptSendIds(QUIET_SENT);
  socket.fireErrorId = END_OF_CONNECTION;
  return socket;
}
