import type { ServerEntry } from '../../src/core/serverData';
import { DAY, SECOND } from '../../src/framework/utils/durations';
import { royaleQuestions } from '../content/battleRoyale/lessons';
import { type Language, translator } from '../content/languages';
import { notices } from '../content/notices';
import { questions } from '../content/questions';
import { say } from '../content/say';
import { SPONSORS_SERVER } from '../editions';
import type { World } from '../game';
import { json, missing, type Reply } from './replies';

/** Where the browser has found the page. The game server listens there, too. */
export interface Address {
  host: string;
  port: number;
  /** Whether it came by HTTPS. */
  isSecure: boolean;
}

/** State 1 rests, 2 is quiet, 3 open, 4 full and 5 not open yet. A tester changes that of the first server. */
const servers = [
  {
    id: 1,
    name: say('Sunny Hill', 'Ясный холм'),
    group: say('New worlds', 'Новые серверы'),
    state: undefined,
    recom: 1,
    openedDaysAgo: 30,
  },
  {
    id: 2,
    name: say('Moon Valley', 'Лунная долина'),
    group: say('New worlds', 'Новые серверы'),
    state: 2,
    recom: 0,
    openedDaysAgo: 3,
  },
  {
    id: 3,
    name: say('Star Harbour', 'Звёздная гавань'),
    group: say('New worlds', 'Новые серверы'),
    state: 5,
    recom: 0,
    openedDaysAgo: -2,
  },
  {
    id: 4,
    name: say('Old Oak', 'Старый дуб'),
    group: say('Old worlds', 'Старые серверы'),
    state: 4,
    recom: 0,
    openedDaysAgo: 300,
  },
  {
    id: 5,
    name: say('Sleepy Lake', 'Сонное озеро'),
    group: say('Old worlds', 'Старые серверы'),
    state: 1,
    recom: 0,
    openedDaysAgo: 400,
  },
];

/** Only the edition with creators lists it. */
const sponsorsServer = {
  id: SPONSORS_SERVER,
  name: say("Creators' Cove", 'Бухта авторов'),
  group: say('New worlds', 'Новые серверы'),
  state: undefined,
  recom: 1,
  openedDaysAgo: 30,
};

/** Seconds. Browsers keep no cookie longer. */
const LONGEST_KEPT = (400 * DAY) / SECOND;

/**
 * A guest's name stands only in his browser, and Safari deletes what a page keeps there after a week without play. It spares
 * cookies of a server: from this one host.js takes the name again. Whoever reads it on its way can play the account, so
 * where there is HTTPS it goes by nothing else.
 */
function keptName(account: string, { isSecure }: Address): Reply['headers'] {
  if (!/^guest\w{1,20}$/.test(account)) return {};
  const cookie = `guest=${account}; Path=/; Max-Age=${LONGEST_KEPT}; SameSite=Lax`;
  return { 'set-cookie': isSecure ? `${cookie}; Secure` : cookie };
}

/** Answers what the login screen asks before it connects to a game server. */
export function loginServer(
  command: string,
  query: URLSearchParams,
  address: Address,
  world: World,
  language: Language,
): Reply {
  const account = query.get('uid') ?? '';
  switch (command) {
    case 'lastServerList':
    case 'serverList':
      return {
        ...json({ code: 0, servers: serverList(account, address, world, language) }),
        headers: keptName(account, address),
      };
    case 'noticeList':
      return json({ code: 0, notices: notices(language, world.pauseAnnounced) });
    case 'faq':
      return json({ code: 0, list: questions(language) });
    case 'battleRoyaleFaq':
      return json({ code: 0, list: royaleQuestions(language) });
    case 'dot':
      return json({ code: 0 });
    default:
      return missing;
  }
}

function serverList(account: string, { host, port }: Address, world: World, language: Language) {
  world.languages.set(account, language);
  const translate = translator(language);
  const { serverState, edition } = world.switches;
  const listed = edition === 'sponsors' ? [sponsorsServer] : servers;
  return listed.map(({ id, name, group, state = serverState, recom, openedDaysAgo }, i) => {
    const role = world.playersOf(account).find(player => player.server === id);
    const entry: ServerEntry = {
      id,
      mainId: 1,
      name: translate(name),
      group: translate(group),
      groupOrder: group === 'New worlds' ? 1 : 2,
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
