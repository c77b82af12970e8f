import type { Cfg, Setting } from '../framework/cfg';
import type { HTTPResult } from '../framework/http';

/** Values and functions that the host page, or the runtime around it, may offer. All may be missing. */
export interface HostPage {
  cfg?: Cfg;
  /** Tables that the login screen needs: rows by key, by the table's name. */
  PROTO?: Record<string, object>;
  /** To be called when `PROTO` comes later than the client. */
  onload_proto?: () => void;
  /** An instant-game runtime is ready when this is exactly true. */
  InstantGameBoost?: unknown;
  /** The bar that the page shows while the client loads. */
  jsLoader?: { step: number; progress: number };
  jsloader?: { hideProcess?: () => void };
  /** The list of servers, where the runtime delivers it. */
  MiniGameServerData?: HTTPResult['data'];

  /** Whether the screen has a notch, where the page knows it. */
  isNeedFit?: boolean;
  isVivo_V1813BT?: Setting;
  miniD3DesignWidth?: number;
  miniD3DesignHeight?: number;
  miniD3OffsetY?: number;

  // developers switch these on the main page: a log of what is drawn, and the periods of the peak arena
  webglLog?: boolean;
  debug_peak?: number;
  /** The test fight opens as soon as the player has come into the game. */
  openTestFight?: boolean;
  /** It then plays this replay. */
  testReplay?: Promise<unknown>;

  /** Draws every mesh of a 3D scene for itself. */
  disableStaticBatch?: unknown;

  /** Ask the runtime to keep a file, or no longer. */
  addResToCacheList?: (address: string) => void;
  delResFromCacheList?: (address: string) => void;

  /** A runtime that tells when it comes to the front and goes behind. */
  wx?: Partial<Record<'onShow' | 'onHide' | 'offShow' | 'offHide', (handler: () => void) => void>>;

  /** Where the menu button of a mini-game runtime stands. */
  getMenuButtonRect?: () => { x: number; y: number; h: number };

  /** The shell calls it at each press of the device's back button. */
  backButtonEvent?: () => void;
  /** To be called when an interruption, such as a phone call, has left the game without sound. */
  rebuildAudioContext?: () => void;

  /** The snippet of an outside customer service. */
  elvah5?: { init(conf: object): void };

  /** The native shell: one function for each operation. */
  native?: Record<string, unknown>;
  antiAddictionInfo?: object;
}

export const hostPage = globalThis as HostPage;
