import type { ServerEntry } from '../../src/core/serverData';
import type { World } from '../game';
import { json, missing, type Reply } from './replies';

/** Where the browser has found the page. The game server listens there, too. */
export interface Address {
  host: string;
  port: number;
}

const DAY = 86_400_000;

/** State 2 is quiet, 3 open and 5 not open yet. */
const servers = [
  { id: 1, name: 'Sunny Hill', state: 3, recom: 1, openedDaysAgo: 30 },
  { id: 2, name: 'Moon Valley', state: 2, recom: 0, openedDaysAgo: 3 },
  { id: 3, name: 'Star Harbour', state: 5, recom: 0, openedDaysAgo: -2 },
];

/** Answers what the login screen asks before it connects to a game server. */
export function loginServer(command: string, query: URLSearchParams, address: Address, world: World): Reply {
  switch (command) {
    case 'lastServerList':
    case 'serverList':
      return json({ code: 0, servers: serverList(query.get('uid') ?? '', address, world) });
    case 'noticeList':
      return json({ code: 0, notices: [] });
    case 'dot':
      return json({ code: 0 });
    default:
      return missing;
  }
}

function serverList(account: string, { host, port }: Address, world: World) {
  return servers.map(({ id, name, state, recom, openedDaysAgo }, i) => {
    const role = world.playersOf(account).find(player => player.server === id);
    const entry: ServerEntry = {
      id,
      mainId: 1,
      name,
      group: 'Greenland',
      groupOrder: 1,
      state,
      recom,
      startTime: world.now() - openedDaysAgo * DAY,
      ip: host,
      port,
      enport: 0,
      orders: i + 1,
    };
    return {
      ...entry,
      protoVersion: '',
      clientVersion: '',
      roleName: role?.name ?? '',
      level: role?.level ?? 0,
      // Without a role the recommended server comes first.
      lastLoginTime: String(role?.lastLogin ?? recom),
    };
  });
}
