import type { DataSystem } from '../../data/dataSystem';
import { cfg } from '../cfg';
import { H5Console } from '../h5Console';
import { HTTP, type HTTPResult } from '../http';
import { toLong } from '../long';
import { removeValue } from '../removal';
import { services } from '../services';
import type { UIMessage } from '../uiMsgType';
import { untilClock } from './calendar';
import { DAY } from './durations';
import { GameCtx } from './gameCtx';
import { GlobalConst } from './globalConst';
import { lang } from './lang';

/** A role as the login server lists it when roles are moved between servers. */
export interface TransferRole {
  serverId: number;
  account: string;
  roleId: string;
  serverName?: string;
  roleName?: string;
  level?: number;
}

const POOL_SIZE = 100;

const CODE_IS_USED = 16;
/** What the login server answers when a transfer code can't be used, and the text that tells the player. */
const TRANSFER_REFUSALS: Record<number, string> = {
  7: '5719',
  8: '5720',
  [CODE_IS_USED]: '5717',
  40: '5721',
  57: '5718',
};

/** State of the whole client and short ways to the player's data, the UI and the login server. */
export class GameUtils {
  /** Server time in milliseconds. The connection sets it with every heartbeat and moves it on in between. */
  static ServerTime = 0;
  /** Server time in seconds, as the last heartbeat gave it. */
  static ServerInitTime = 0;
  /** The server's offset from UTC in seconds. */
  static tzOffset = 0;
  /** While the main page's chat panel is open. */
  static ChatShow = false;
  /** The stack of open dialogs. */
  static dialogWindow: {
    hasShowingByWindowType(type: number): boolean;
    /** `isLike` tells whether two are about the same. */
    openingOf(type: number): { isLike(opening: object): boolean } | undefined;
  } | null = null;
  /** From the main page's creation until the login screen is back. */
  static inGaming = false;
  /** While the client returns to the login screen. */
  static isChangeAcc = false;
  static gameFrameRate = 60;
  /** From the order to move a role here until its answer: the code that was good for it is being used up. */
  static isMovingRole = false;

  private static readonly pools = new Map<string, object[]>();

  static get GameData(): DataSystem {
    return services.data;
  }

  static SendUIMsg(...message: UIMessage) {
    services.sendUIMsg(...message);
  }

  // time

  static get ServerUnix(): number {
    return Math.floor(GameUtils.ServerTime / 1000);
  }

  /** What the server's clock shows at a moment: `calendar.ts` reads its days and hours from that. */
  static timeToSrvZone(seconds: number): number {
    return seconds + GameUtils.tzOffset;
  }

  static timeToSrvZoneMs(milliseconds: number): number {
    return milliseconds + GameUtils.tzOffset * 1000;
  }

  static get SrvZoneTimeMs(): number {
    return GameUtils.timeToSrvZoneMs(GameUtils.ServerTime);
  }

  /** Tells the server's days apart. */
  static get serverDay(): number {
    return Math.floor(GameUtils.SrvZoneTimeMs / DAY);
  }

  /** Seconds until the server's clock next shows this full hour. */
  static getToTomorrowCD(hour: number): number {
    return Math.ceil(untilClock(GameUtils.SrvZoneTimeMs, hour) / 1000);
  }

  // the login server

  /** Reports an event. What the server answers doesn't matter. */
  static sendDotBack(dotId: number, nameRole = true) {
    const { uid, token, loginTime, Server } = services.config;
    const role = nameRole ? GameUtils.GameData.CharactorAllInfo : undefined;
    const params = {
      dotId,
      dotName: '',
      uid: uid || '',
      token: token || '',
      packageId: cfg.packageId,
      loginTime: loginTime || 0,
      serverId: Server?.serverID || 0,
      device: cfg.deviceId || '',
      roleId: role?.personId ? String(role.personId) : '',
      roleName: role?.name ?? '',
    };
    GameCtx.jqsign(params);
    new HTTP().post(cfg.dataUrl ?? '', 'login-server/dot', params, null, () => {});
  }

  /** Reports a milestone of the login or the tutorial. */
  static sendGuidDot2Back(dotId: number, nameRole = true) {
    GameUtils.sendDotBack(dotId, nameRole);
  }

  /** Asks which roles a transfer code may move: one or two. A refusal is told to the player. */
  static CheckTransferInfo(code: string, onRoles: (roles: TransferRole[]) => void) {
    const params = { code, account: services.config.uid };
    const answer = (result: HTTPResult) => {
      const { roleInfo } = (result.data ?? {}) as { roleInfo?: TransferRole[] };
      if (result.state === 200 && result.code === 0 && Array.isArray(roleInfo)) onRoles(roleInfo);
      else tellRefusal(result);
    };
    GameUtils.loginServer().get(
      cfg.dataUrl ?? '',
      'login-server/transfer/checkTransferInfo',
      params,
      null,
      answer,
    );
  }

  /** Moves a role to this account, in the place of another one if given. A refusal is told to the player. */
  static Transfer2Game(
    code: string,
    role: TransferRole,
    overwritten: Pick<TransferRole, 'account' | 'roleId'> | null,
    onDone?: () => void,
  ) {
    const params: Record<string, unknown> = {
      code,
      account: services.config.uid,
      inServerId: role.serverId,
      selectedAccount: role.account,
      selectedRoleId: toLong(role.roleId),
      packageId: cfg.packageId,
    };
    if (overwritten) {
      params.coverAccount = overwritten.account;
      params.coverRoleId = toLong(overwritten.roleId);
    }
    const answer = (result: HTTPResult) => {
      GameUtils.isMovingRole = false;
      const isDone = result.state === 200 && result.data && result.code === 0;
      // The code was good a moment ago: an attempt whose answer got lost has moved the role.
      if (isDone || result.code === CODE_IS_USED) onDone?.();
      else tellRefusal(result);
    };
    GameUtils.isMovingRole = true;
    GameUtils.loginServer().post(
      cfg.dataUrl ?? '',
      'login-server/transfer/transfer2Game',
      params,
      null,
      answer,
    );
  }

  private static loginServer() {
    return new HTTP(services.config.TRY_RECONNECT_CNT);
  }

  // numbers and lists

  /** A number with at most so many decimals. Mode 1 cuts off the rest, 2 rounds, 3 rounds up. */
  static toFixed(value: number, decimals: number, mode = 2): string {
    const scale = 10 ** decimals;
    // Without the noise of binary fractions: 1.15 x 100 is 114.99999999999999.
    const scaled = Number((value * scale).toFixed(6));
    const whole = mode === 1 ? Math.trunc(scaled) : mode === 3 ? Math.ceil(scaled) : Math.round(scaled);
    return String(whole / scale);
  }

  static ArrayRemove<T>(list: T[], value: T) {
    removeValue(list, value);
  }

  /** An object that was given back under this key, or null: then the caller makes one. */
  static getPool<T extends object>(key: string): T | null {
    return (GameUtils.pools.get(key)?.pop() as T | undefined) ?? null;
  }

  static setPool(key: string, used: object) {
    const pool = GameUtils.pools.get(key) ?? [];
    GameUtils.pools.set(key, pool);
    if (pool.length < POOL_SIZE && !pool.includes(used)) pool.push(used);
  }

  // frames and money

  /** The player's choice in the settings. */
  static setFrameRate(mode: 'slow' | 'fast') {
    services.setFrameRate(mode === 'slow' ? 30 : 60);
  }

  static setGameFrameRate(perSecond: 30 | 60) {
    GameUtils.gameFrameRate = perSecond;
    services.setFrameRate(perSecond);
  }

  /** Whether hints at what money buys are shown: 3 for gift packs, 4 for the main page's top bar. */
  static isOpenPayGuide(_kind: 3 | 4): boolean {
    return services.config.ios_pay_enabled && !!services.config.enablePayGuide;
  }

  /** Whether a price, in whole currency units, may not be offered here. */
  static wxMoneyLimit(price: number): boolean {
    return services.config.IS_WX_MINIGAME && GlobalConst.wxLimitMoneys.includes(price);
  }
}

/** Tells the player why no role can be moved. What has no text stands in the log. */
function tellRefusal({ state, code, msg }: HTTPResult) {
  const text = state === 200 ? TRANSFER_REFUSALS[code] : 'NetCrash';
  if (text) services.floatTip(lang(text));
  else H5Console.error(msg);
}
