import { cfg } from '../framework/cfg';
import { H5Console } from '../framework/h5Console';
import { toLong } from '../framework/long';
import { Message } from '../framework/message';
import { MsgDispatcher } from '../framework/msgDispatcher';
import { services } from '../framework/services';
import { lang } from '../framework/utils/lang';
import { parseJson } from '../framework/utils/text';
import { Date2String, formatTimes, timestampFormat } from '../framework/utils/times';
import { GameConfig } from './gameConfig';
import { ResPath } from './resPath';

/** A server as the login server lists it. */
export interface ServerEntry {
  id: number;
  name?: string;
  /** Names by language, as JSON. */
  langName?: string;
  group: string;
  groupOrder: number;
  state: number;
  recom: number;
  startTime: number;
  ip?: string;
  port: number;
  /** For secure connections. */
  enport: number;
  orders: number;
  mainId: number;
}

/** Open to those who have a role there. */
const FULL = 4;
const NOT_OPEN_YET = 5;
/** Why a server of this state can't be entered. */
const REFUSALS: Readonly<Record<number, string>> = { 0: '533', 1: '534', 4: '535', 5: '536', 6: '541' };
const KNOWN_STATES = 7;

const TEST_SERVERS = [
  [1080000, 1081000],
  [1010000, 1010010],
  [1070000, 1070010],
  [30000, 30100],
  [1310001, 1310002],
] as const;

/** One game server: where it is, how it stands, and the player's role on it. */
export class ServerData {
  serverID: number;
  /** The server that runs this one since they were merged. The login goes there. */
  readonly mainId: number;
  readonly serverName: string;
  readonly groupName: string;
  readonly groupOrder: number;
  readonly State: number;
  readonly Recommend: number;
  readonly startTime: number;
  readonly serverIP: string;
  readonly serverPort: number;
  readonly Orders: number;

  roleName = '';
  Level = 0;
  lastLoginTime = 0n;
  /** Versions that the login server announces for this server. */
  protoVersion = '';
  clientVersion = '';

  constructor(entry: ServerEntry) {
    this.serverID = entry.id;
    this.mainId = entry.mainId || entry.id;
    this.serverName = nameOf(entry);
    this.groupName = entry.group;
    this.groupOrder = entry.groupOrder;
    this.State = entry.state;
    this.Recommend = entry.recom;
    this.startTime = Number(entry.startTime) || 0;
    // Without an address the connection fails, which the player is told.
    this.serverIP = entry.ip ?? '';
    this.serverPort = entry.enport && this.isSecure ? entry.enport : entry.port;
    this.Orders = entry.orders;
    GameConfig.Recommend = Math.max(GameConfig.Recommend, this.Recommend || 0);
  }

  setData(roleName?: string, level?: number, lastLoginTime?: number | string | bigint): void {
    this.roleName = roleName ?? '';
    this.Level = level ?? 0;
    this.lastLoginTime = toLong(lastLoginTime ?? 0);
  }

  /** Makes this the server to play on, and calls back if the player may enter. */
  selectServer(onEnter?: () => void, force = false): void {
    if (!this.opensLater || force) {
      GameConfig.Server = this;
      MsgDispatcher.Instance.sendEvent(Message.SELECT_SERVER);
    }
    const tip = this.stateErrorTip;
    if (!tip || this.hasPlaceInFullServer) onEnter?.();
    else if (!this.opensLater || !force) services.floatTip(tip);
  }

  /** Why nobody may enter; empty when the state allows it. */
  get stateErrorTip(): string {
    const refusal = REFUSALS[this.State];
    if (!refusal) {
      if (this.State < 0 || this.State >= KNOWN_STATES) H5Console.log('未配置服务器状态异常提示！');
      return '';
    }
    if (!this.opensLater) return lang(refusal);
    return `${lang(refusal, openingTime(this.startTime))}\n${lang('funcopen_5')}`;
  }

  get opensLater(): boolean {
    return this.State === NOT_OPEN_YET;
  }

  /** When the server opens, or has opened, as it stands below its name. */
  get openingLine(): string {
    return `${Date2String(this.startTime, '-')} ${lang('350')}`;
  }

  /** A full server still lets those in who play there. */
  get hasPlaceInFullServer(): boolean {
    return this.State === FULL && this.roleName !== '';
  }

  get StateUrl(): string {
    const look = this.look;
    return look ? ResPath.AppPreUrl + look.sprite : '';
  }

  get StateFont(): string {
    return this.look?.font ?? '';
  }

  get FontColor(): string {
    return this.look?.color ?? '#FFFFFF';
  }

  get isSecure(): boolean {
    if (this.serverIP.includes('192.168.1.')) return false;
    return GameConfig.isStrictRuntime || globalThis.location?.protocol === 'https:';
  }

  get isTestServer(): boolean {
    return TEST_SERVERS.some(([first, last]) => first <= this.serverID && this.serverID <= last);
  }

  private get look() {
    return services.texts.allServerState[this.State];
  }
}

function nameOf({ name, langName }: Pick<ServerEntry, 'name' | 'langName'>): string {
  if (name) return name;
  const names = parseJson<Record<string, string>>(langName ?? '');
  return names?.[cfg.language ?? ''] || '';
}

/** "2024-08-15, 09:30" */
function openingTime(time: number): string {
  if (GameConfig.IS_CN_TW) return Date2String(time);
  return `${timestampFormat(time)}, ${formatTimes(time).slice(0, 'hh:mm'.length)}`;
}
