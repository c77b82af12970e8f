import type { IncomingMessage } from 'node:http';
import { isIP, isIPv6 } from 'node:net';
import { hostname, networkInterfaces } from 'node:os';

// Who may come in, and by which address.

const EVERYWHERE = ['0.0.0.0', '::'];

/** Whether other machines reach a server at this host. */
export const isOpenToOthers = (host: string): boolean => !/^(?:localhost|127\.|::1$)/.test(host);

/** The address of a server, as a browser needs it: also on another machine, if that reaches the server. */
export function addressOf(host: string, port: number): string {
  const reached = EVERYWHERE.includes(host) ? (ownAddress() ?? 'localhost') : host;
  return `http://${isIPv6(reached) ? `[${reached}]` : reached}:${port}/`;
}

/** This machine's address in its network. */
const ownAddress = () =>
  Object.values(networkInterfaces())
    .flatMap(addresses => addresses ?? [])
    .find(({ family, internal }) => family === 'IPv4' && !internal)?.address;

/** Pages of other sites could reach a server on this machine, too. Some of them call their origin "null". */
export const isOwn = ({ headers: { origin, host } }: IncomingMessage): boolean =>
  !origin || origin.replace(/^https?:\/\//, '') === host;

/** Another site may lead to the game, but its pages load nothing from here: some replies cost a whole fight. */
export const isLoadedElsewhere = ({ headers }: IncomingMessage): boolean =>
  headers['sec-fetch-site'] === 'cross-site' && headers['sec-fetch-dest'] !== 'document';

/**
 * Another site may let its own name lead to this machine. Then its origin matches, but not the name that it asks for.
 * Names in ".local" are given within a network, where no site has one.
 */
export function namesUs({ headers }: IncomingMessage, ownHost: string): boolean {
  const name = (headers.host ?? '').replace(/:\d+$|[[\]]/g, '').toLowerCase();
  const own = ['localhost', ownHost, hostname(), `${hostname()}.local`];
  return isIP(name) > 0 || own.some(one => one.toLowerCase() === name);
}
