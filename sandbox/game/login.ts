import { GlobalProto } from '../../src/data/config/globalProto';
import { DAY } from '../../src/framework/utils/durations';
import { checkNameStrLength } from '../../src/framework/utils/text';
import { ReqHeartMsg, ReqQuitMsg, ResHeartMsg } from '../../src/protocol/connection';
import {
  CharacterInfo,
  ReqCreateCharacterMsg,
  ReqLoadFinishMsg,
  ReqLoginForPlatformMsg,
  ReqLoginMsg,
  ReqSelectCharacterMsg,
  ResCharacterInfosMsg,
  ResCreateFailedMsg,
  ResLoginFailedMsg,
  ResLoginSuccessMsg,
} from '../../src/protocol/login';
import { levelOfFunction } from '../content/functions';
import { prompts } from '../content/prompts';
import type { Connection } from './connection';
import { guildOf } from './guild/guilds';
import { isSettled, onVisit, type Visit } from './handlers';
import { newPlayer, onDay, type Player } from './player';
import { inRecord } from './record';
import { addVeteran, isVeteran } from './veteran';
import type { World } from './world';

const MAIN_CITY = 1001;
const FRIENDS = 145;
const MOST_PLAYERS = 1000;
/** One visitor doesn't fill the world. */
const MOST_NEWCOMERS_A_DAY = 50;
/** Nor do strangers with accounts that have come far from the beginning. */
const MOST_VETERANS = 100;
/** When he may have friends, somebody misses a player who is gone. */
const KNOWN = levelOfFunction(FRIENDS);
/** Each is written down with all players. */
const LONGEST_ACCOUNT = 100;
/** So old is the server when somebody starts to play. */
const SERVER_AGE = 3 * DAY;

/** What is there to see, where a browser draws nothing for it. */
const INVISIBLE = /[\p{Default_Ignorable_Code_Point}\p{Cc}\u2800]/gu;

/** A name as others read it: none looks like another by letters that nobody sees. */
export const tidyName = (written: string): string =>
  written.normalize().replace(INVISIBLE, '').replace(/\s+/g, ' ').trim();

/** Names may be as long as the client lets them be. */
export function isNameFit(name: string): boolean {
  const { minCharLen, maxCharLen } = GlobalProto.Instance;
  const length = checkNameStrLength(name);
  return length >= minCharLen && length <= maxCharLen;
}

const seconds = (ms: number) => Math.floor(ms / 1000);

onVisit(ReqLoginMsg, (visit, { name, origSvrId }) => logIn(visit, name, origSvrId));
onVisit(ReqLoginForPlatformMsg, (visit, { username, origSvrId }) => logIn(visit, username, origSvrId));

function logIn({ connection, send, world }: Visit, account: string, server: number) {
  const isNew = !rolesOf({ account, server }, world).length;
  const refuseLogin =
    world.switches.refuseLogin || (isNew && !hasRoomFor(account, connection, world) && prompts.serverIsBusy);
  if (refuseLogin || !account || account.length > LONGEST_ACCOUNT) {
    send(new ResLoginFailedMsg({ reason: refuseLogin || prompts.noAccount }));
    return;
  }
  connection.account = account;
  connection.server = server;
  if (isVeteran(connection) && isNew && makeRoom(world)) addVeteran(world, account, server);
  const characters = rolesOf(connection, world).map(
    ({ id, name, level, sex, job, lastLogin }) =>
      new CharacterInfo({ playerId: id, name, level, sex, job, longintime: seconds(lastLogin) }),
  );
  send(new ResCharacterInfosMsg({ characters }));
}

const rolesOf = ({ account, server }: Pick<Connection, 'account' | 'server'>, world: World) =>
  world.playersOf(account).filter(player => player.server === server);

function hasRoomFor(account: string, { line: { visitor } }: Connection, world: World): boolean {
  const { counts } = onDay(world.day, world.newcomers, { counts: new Map() });
  const count = (counts.get(visitor) ?? 0) + 1;
  counts.set(visitor, count);
  if (visitor && count > MOST_NEWCOMERS_A_DAY) return false;
  if (visitor && isVeteran({ account }) && world.players.filter(isVeteran).length >= MOST_VETERANS)
    return false;
  return world.players.length < MOST_PLAYERS || !!forgottenGuest(world);
}

/** In a full world a newcomer gets the place of somebody who was shut out, or of a guest who has left before he got anywhere. */
function makeRoom(world: World): boolean {
  if (world.players.length < MOST_PLAYERS) return true;
  const guest = forgottenGuest(world);
  if (guest) world.forget(guest);
  return !!guest;
}

/** The level that somebody would miss: a role without an account is nobody's any more. */
const reached = ({ account, level }: Player) => (account ? level : 0);

/** The one who has done least, and of those who is away longest. It's never the last player: the next id follows from his. */
function forgottenGuest(world: World): Player | undefined {
  world.sayOnce('The world is full. Newcomers get the places of guests who are away and have not come far.');
  const there = new Set([...world.connections].map(({ chosen }) => chosen));
  const [guest] = world.players
    .slice(0, -1)
    .filter(player => reached(player) < KNOWN && !there.has(player) && !guildOf(world, player))
    .sort((a, b) => reached(a) - reached(b) || a.lastLogin - b.lastLogin);
  if (!guest) world.sayOnce('Nobody new gets in any more: all players have come far, or play just now.');
  return guest;
}

onVisit(ReqSelectCharacterMsg, ({ connection, send, world }, { playerId }) => {
  const role = rolesOf(connection, world).find(player => player.id === playerId);
  if (!role) {
    send(new ResLoginFailedMsg({ reason: prompts.noAccount }));
    return;
  }
  connection.chosen = role;
  send(new ResLoginSuccessMsg({ mapId: MAIN_CITY }));
});

onVisit(ReqLoadFinishMsg, ({ connection }) => {
  if (connection.chosen && !connection.player) connection.enter(connection.chosen);
});

onVisit(ReqCreateCharacterMsg, ({ connection, send, world }, { name, sex, job }) => {
  const wanted = tidyName(name);
  if (!connection.account || !isNameFit(wanted)) {
    send(new ResCreateFailedMsg({ reason: prompts.nameLength }));
    return;
  }
  // Each account has one role on a server.
  if (connection.player || rolesOf(connection, world).length) return;
  if (!makeRoom(world)) {
    send(new ResCreateFailedMsg({ reason: prompts.serverIsBusy }));
    return;
  }
  const { account, server } = connection;
  const id = world.nextPlayerId();
  const player = { ...newPlayer(id, world.unusedName(wanted), world.now()), account, server };
  if (sex) player.sex = sex;
  if (job) player.job = job;
  world.players.push(player);
  connection.chosen = player;
  send(new ResLoginSuccessMsg({ mapId: MAIN_CITY }));
});

onVisit(ReqHeartMsg, ({ connection, send, world }) => {
  const now = world.now();
  const time = seconds(now);
  const tzoffs = seconds(world.zone);
  if (world.switches.heartbeats) send(new ResHeartMsg({ time, time2: time, tzoffs }));
  // Whoever only looks hears of what has ended meanwhile, too.
  const { player } = connection;
  if (player && !isSettled(player, now)) world.act(player, () => {});
});

onVisit(ReqQuitMsg, ({ connection }) => connection.close());

inRecord(({ id, name, sex, job, level, vip, created }) => ({
  personId: id,
  name,
  sex,
  job,
  level,
  vipLv: vip,
  mapId: MAIN_CITY,
  createtime: seconds(created),
  svrCreateTime: seconds(created - SERVER_AGE),
}));
