import { cfg, isOn } from '../../framework/cfg';
import { HTTP, type HTTPResult } from '../../framework/http';
import { toLong } from '../../framework/long';
import { GameCtx } from '../../framework/utils/gameCtx';
import { GameConfig } from '../gameConfig';
import { ServerData, type ServerEntry } from '../serverData';

/** A server with the role that the player has there, if any. */
export interface KnownServer extends ServerEntry {
  roleName?: string;
  level?: number;
  lastLoginTime?: number | string;
  protoVersion?: string;
  clientVersion?: string;
}

/** What the operators tell the players. Times are milliseconds. */
export interface Notice {
  /** Texts with tags in square brackets. */
  title: string;
  content: string;
  startTime: number;
  endTime: number;
  /** The highest comes first. */
  sort: number;
}

type Answer = (result: HTTPResult) => void;

/** Milliseconds between two attempts. */
const RETRY_DELAY = 2000;

/** The servers on which the account has played, and one to begin with. */
export function askRecentServers(answer: Answer): HTTP {
  const http = request();
  const isEncrypted = isOn(cfg.qamAeEnable);
  if (isEncrypted) http.setXGID(cfg.qamGaId ?? '', String(cfg.packageId ?? ''), cfg.qamAeKey ?? '');
  const type = isEncrypted ? 'json' : '';
  return http.post(loginServer(), 'login-server/lastServerList', client(), null, answer, type);
}

/** All servers. */
export function askServerList(answer: Answer): HTTP {
  return request().post(loginServer(), 'login-server/serverList', client(), null, answer);
}

export function askNotices(answer: Answer, retryDelay = 0): HTTP {
  const { packageId, subPkgId, language } = cfg;
  const params = { packageId, subPkgId, language };
  return request(retryDelay).post(cfg.dataUrl ?? '', 'login-server/noticeList', params, null, answer);
}

const request = (retryDelay = RETRY_DELAY) => new HTTP(GameConfig.TRY_RECONNECT_CNT, retryDelay);
const loginServer = () => cfg.url ?? '';

/** Who asks, signed by the host page where it can. */
function client(): Record<string, unknown> {
  const { packageId, auditState, subPkgId, jsVersion, language } = cfg;
  const params = { uid: GameConfig.uid, packageId, auditState, subPkgId, clientVersion: jsVersion, language };
  GameCtx.jqsign(params);
  return params;
}

/** The records in a list of a successful answer; nothing when the answer can't be read. */
export function listIn<T>({ state, code, data }: HTTPResult, name: string): T[] | undefined {
  if (state !== 200 || code !== 0 || typeof data !== 'object' || !data) return undefined;
  const list = (data as Record<string, unknown>)[name];
  return Array.isArray(list) ? list.filter(entry => typeof entry === 'object' && entry) : [];
}

/** Those on which the player was last come first. */
export function newestFirst(servers: readonly KnownServer[]): KnownServer[] {
  const playedAt = new Map(servers.map(server => [server, toLong(server.lastLoginTime ?? 0)]));
  return servers.toSorted((a, b) => Number(playedAt.get(b)! - playedAt.get(a)!));
}

export function serverOf(entry: KnownServer): ServerData {
  const server = new ServerData(entry);
  server.protoVersion = entry.protoVersion ?? '';
  server.clientVersion = entry.clientVersion ?? '';
  server.setData(entry.roleName, entry.level, entry.lastLoginTime);
  return server;
}
