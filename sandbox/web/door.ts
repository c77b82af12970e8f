import type { IncomingMessage } from 'node:http';
import { isIP, isIPv6 } from 'node:net';
import { hostname, networkInterfaces } from 'node:os';

// Who may come in, and by which address.

/** What others call a server. */
export interface Names {
  /** Where it listens. */
  host: string;
  /** By which a proxy shows it. */
  name?: string;
}

const EVERYWHERE = ['0.0.0.0', '::'];

/** Where somebody at this machine reaches a server at this host. */
export const hostHere = (host: string): string => (EVERYWHERE.includes(host) ? '127.0.0.1' : host);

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

/**
 * Where the browser has found the page. Only the origin tells that behind a proxy: also whether it came by HTTPS, and
 * its host if the proxy asks for another.
 */
export const pageAddress = ({ headers: { origin, host } }: IncomingMessage): string =>
  origin ?? `http://${host}`;

/**
 * The address of whoever asks, or nothing if a proxy on this machine doesn't tell it. It does at the end of a header,
 * which others may fill as they like.
 */
export function visitorOf({ socket, headers }: IncomingMessage): string {
  const address = addressIn(socket);
  if (isOpenToOthers(address)) return address;
  return String(headers['x-forwarded-for'] ?? '').replace(/^.*,|\s/g, '');
}

const addressIn = ({ remoteAddress = '' }: IncomingMessage['socket']) => remoteAddress.replace('::ffff:', '');

/**
 * Gives what tells whether somebody may do what touches all players: he is at this machine, or knows the password. Behind
 * a proxy that doesn't tell who comes, all seem to be here, so none of them is believed if one has a name.
 */
export const operatorsOf =
  ({ name }: Names, password: string) =>
  (request: IncomingMessage): boolean =>
    (!name && !visitorOf(request)) || passwordIn(request) === password;

/** Browsers ask for it by themselves, and then send it along, behind a name that doesn't matter here. */
const passwordIn = ({ headers: { authorization = '' } }: IncomingMessage) =>
  Buffer.from(authorization.replace(/^Basic /i, ''), 'base64')
    .toString()
    .replace(/^[^:]*:/, '')
    .toUpperCase();

const OTHER_NAME =
  'To use the sandbox by another name, as behind a proxy, start it with that: npm start -- --name play.example';

/** Refused visitors of one kind that the log names: rubbish may come by any number of names. */
const MOST_TOLD = 10;

/** Gives what tells the log why somebody is refused: once for each name or address. */
export function refusalLog() {
  const told = new Set<string>();
  return (who: string, why: string): void => {
    if (told.has(who) || told.size > MOST_TOLD) return;
    told.add(who);
    console.error(told.size > MOST_TOLD ? 'More refusals of this kind are not told.' : why);
  };
}

/** Gives what tells why a request isn't answered, if it isn't. The log hears by which other names visitors come. */
export function doorOf({ host, name }: Names) {
  const log = refusalLog();
  return (request: IncomingMessage): string | undefined => {
    if (isLoadedElsewhere(request)) return 'Pages of other sites load nothing from here.';
    if (namesUs(request, name ? [host, name] : [host]) && isOwn(request, name)) return undefined;
    const { headers } = request;
    log(
      nameIn(pageAddress(request)),
      `A visitor is refused (Host ${headers.host}, Origin ${headers.origin}). ${OTHER_NAME}`,
    );
    return OTHER_NAME;
  };
}

/** Pages of other sites could reach a server on this machine, too. Some of them call their origin "null". */
function isOwn({ headers: { origin, host } }: IncomingMessage, name?: string): boolean {
  return (
    !origin || origin.replace(/^https?:\/\//, '') === host || (!!name && nameIn(origin) === nameIn(name))
  );
}

/** Another site may lead to the game, but its pages load nothing from here: some replies cost a whole fight. */
const isLoadedElsewhere = ({ headers }: IncomingMessage) =>
  headers['sec-fetch-site'] === 'cross-site' && headers['sec-fetch-dest'] !== 'document';

/**
 * Another site may let its own name lead to this machine. Then its origin matches, but not the name that it asks for.
 * Names in ".local" are given within a network, where no site has one. And whoever comes from this machine by the number
 * of another comes through a proxy.
 */
function namesUs({ headers, socket }: IncomingMessage, names: readonly string[]): boolean {
  const name = nameIn(headers.host ?? '');
  const isNumber = isIP(name) > 0 && (isOpenToOthers(addressIn(socket)) || !isOpenToOthers(name));
  return isNumber || ['localhost', hostname(), `${hostname()}.local`, ...names].map(nameIn).includes(name);
}

/** "play.example" of "play.example:8080" and of "https://play.example/". */
const nameIn = (address: string) => address.replace(/^https?:\/\/|(?::\d+)?\/*$|[[\]]/g, '').toLowerCase();
