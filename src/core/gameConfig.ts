import { cfg, isOn } from '../framework/cfg';
import { parseJson, toNumber } from '../framework/utils/text';
import { clamp } from '../platform/clamp';
import { device } from '../platform/device';
import { storage } from '../platform/storage';
import type { ServerData } from './serverData';

/** Membership of the QQ game hall. Flags are 0 or 1. */
export interface QQGameInfo {
  isBlueVip: number;
  isBlueYearVip: number;
  isSuperBlueVip: number;
  blueVipLv: number;
}

/** Outside runtimes that `cfg.runtime` may name. Without one the client runs in a web page or a native shell. */
type Runtime = 'wx' | 'qq' | 'tt' | 'tc' | 'bd' | 'vv' | 'mz' | 'ls' | 'fb';

const CHINESE = ['cn', 'tw', 'tw2'];
/** Names in these languages count two units for a character. */
const WIDE_LETTERS = [...CHINESE, 'ja', 'ko'];

/** The settings of the running client, and the values of the current login. */
export class GameConfig {
  // engine states
  static readonly StateLogin = 'StateLogin';
  static readonly StateLoading = 'StateLoading';
  static readonly StateGameing = 'StateGameing';
  static readonly StateBattle = 'StateBattle';
  static readonly StateBattleTemp = 'StateBattleTemp';

  // what the client runs in
  static DEBUG = false;
  static IS_MINI_GAME = false;
  static IS_WX_MINIGAME = false;
  static IS_QQ_MINIGAME = false;
  static IS_TTMINI_GAME = false;
  static IS_TCMINI_GAME = false;
  static IS_BDMINI_GAME = false;
  static IS_VVMINI_GAME = false;
  static IS_MZMINI_GAME = false;
  static IS_LSMINI_GAME = false;
  static IS_UCH5_GAME = false;
  static IS_WEB_H5_GAME = true;
  static IS_H5_GAME = true;
  static IS_ON_IOS = false;
  static IS_IOS = false;
  static IS_IOS_APP = false;
  static IS_MINI_IOS = false;
  static IS_MINI_IOS_WX = false;
  static IS_IOS_FB_MINIGAME = false;
  /** Under review by the store: some menus are cut. */
  static IS_IOS_MINIGAME_AUDIT = false;
  /** Close buttons stand at the left edge, clear of the runtime's own. */
  static ADAPT_MINI_GAME = false;

  // language groups
  static IS_CN_TW = false;
  static IS_TW = false;
  static IS_CJK_LANGUAGE = false;

  // offers
  static ios_pay_enabled = false;
  static card_enabled = true;
  static charge_test = false;
  static enableBreakSiege = false;
  static enableQQPack = false;
  static isHCChannel = false;
  static enablePayGuide: unknown = false;
  static isRecreateRole: unknown = false;
  static fashionSwitch: unknown;
  static isGameLobby: unknown;
  static isQQGame = false;
  static blueInfo: QQGameInfo | null = null;

  // the player's settings
  static enableRollBG = true;
  static musicVolume = 1;
  static soundVolume = 1;

  static readonly GameCacheType = { none: 'none', normal: 'normal', bitmap: 'bitmap' } as const;
  static readonly TEAM_ID_MY = 1;
  static readonly TEAM_ID_ENEMY = 2;

  // the login
  static Server: ServerData | null = null;
  /** The highest recommendation of all servers. */
  static Recommend = 0;
  static uid = '';
  static token = '';
  static loginTime: number | string = 0;
  static openId = '';
  static accountCreateTime = 0;
  static idNo = '';
  static needDot: unknown;
  static needRealNameAuth = false;
  static newPlayer = false;
  /** The main page plays the map's caption once. */
  static isUpdataMapInfo = false;

  // the connection
  static TRY_RECONNECT_CNT = 3;
  /** Seconds of silence after which the connection is renewed; 0 never does. */
  static heartBeatTimeout = 30;
  /** Milliseconds for which no heartbeat is expected any more. */
  static heartBeatPauseTime = 0;
  /** Seconds in the background after which the connection is renewed. */
  static backStageTimeout = 180;
  static SOCKET_DEBUG = false;
  /** Seconds between two payments, where the tables don't say. */
  static rechargeButtonCD = 5;

  // The bars of the loading screen. For each step: the share that it aims at, and the share that it may not pass.
  static readonly LOADING_STEP_TARGET1 = [0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.78, 0.84, 0.9] as const;
  static readonly LOADING_STEP_MAX1 = [0.28, 0.38, 0.48, 0.58, 0.68, 0.76, 0.82, 0.88, 0.99] as const;
  static readonly LOADING_STEP_TARGET2 = [0.4, 0.7, 0.9] as const;
  static readonly LOADING_STEP_MAX2 = [0.65, 0.88, 0.99] as const;
  /** Shares a second. */
  static readonly LOADING_BAR1_SPEED = 3;
  static readonly LOADING_BAR2_SPEED = 0.25;

  /** These runtimes tell of logins in a way of their own, and allow secure connections only. */
  static get isStrictRuntime(): boolean {
    const { IS_TTMINI_GAME, IS_TCMINI_GAME, IS_BDMINI_GAME, IS_VVMINI_GAME, IS_MZMINI_GAME } = GameConfig;
    return IS_TTMINI_GAME || IS_TCMINI_GAME || IS_BDMINI_GAME || IS_VVMINI_GAME || IS_MZMINI_GAME;
  }

  /** The texture format of 3D art. */
  static get D3Platform(): string {
    return cfg.d3PlatForm ?? '';
  }

  static init(): void {
    GameConfig.readSettings();
    const stored = parseJson<Partial<Record<'musicVolume' | 'soundVolume', number>>>(
      storage.store.getItem('SoundSettings') ?? '',
    );
    GameConfig.musicVolume = volume(stored?.musicVolume);
    GameConfig.soundVolume = volume(stored?.soundVolume);
    GameConfig.enableRollBG = toNumber(storage.store.getItem('RollBgIndex')) === 0;
  }

  /** Follows the start-up settings. They change once more when the native shell adds its own. */
  static readSettings(): void {
    const runtime = cfg.runtime as Runtime | undefined;
    const inReview = String(cfg.auditState) === '1';
    const hasShell = 'native' in globalThis;

    GameConfig.DEBUG = GameConfig.SOCKET_DEBUG = GameConfig.charge_test = isOn(cfg.debug);
    GameConfig.IS_MINI_GAME = GameConfig.ADAPT_MINI_GAME = !!runtime;
    GameConfig.IS_WX_MINIGAME = runtime === 'wx';
    GameConfig.IS_QQ_MINIGAME = runtime === 'qq';
    GameConfig.IS_TTMINI_GAME = runtime === 'tt';
    GameConfig.IS_TCMINI_GAME = runtime === 'tc';
    GameConfig.IS_BDMINI_GAME = runtime === 'bd';
    GameConfig.IS_VVMINI_GAME = runtime === 'vv';
    GameConfig.IS_MZMINI_GAME = runtime === 'mz';
    GameConfig.IS_LSMINI_GAME = runtime === 'ls';
    GameConfig.IS_UCH5_GAME = /ucbrowser/i.test(device.agent);
    GameConfig.IS_WEB_H5_GAME = GameConfig.IS_H5_GAME = !runtime && !hasShell;

    GameConfig.IS_ON_IOS = GameConfig.IS_IOS = device.onIOS;
    GameConfig.IS_IOS_APP = device.onIOS && hasShell && !runtime;
    GameConfig.IS_MINI_IOS = device.onIOS && !!runtime;
    GameConfig.IS_MINI_IOS_WX = GameConfig.IS_MINI_IOS && runtime === 'wx';
    GameConfig.IS_IOS_FB_MINIGAME = GameConfig.IS_MINI_IOS && runtime === 'fb';
    GameConfig.IS_IOS_MINIGAME_AUDIT = GameConfig.IS_MINI_IOS && inReview;

    const language = cfg.language ?? '';
    GameConfig.IS_CN_TW = CHINESE.includes(language);
    GameConfig.IS_TW = language.startsWith('tw');
    GameConfig.IS_CJK_LANGUAGE = WIDE_LETTERS.includes(language);

    GameConfig.card_enabled = !inReview;
    GameConfig.enableBreakSiege = isOn(cfg.enableBreakSiege);
    GameConfig.enableQQPack = isOn(cfg.enableQQPack);
    GameConfig.isHCChannel = isOn(cfg.isHCChannel);
  }
}

const volume = (stored: unknown) => (typeof stored === 'number' ? clamp(stored, 0, 1) : 1);
