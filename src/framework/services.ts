import type { PreloadResBusiness } from '../d3/res/preloadResBusiness';
import type { LangProtoMgr } from '../data/config/langProtoMgr';
import type { Recharge } from '../data/config/moneyTables';
import type { Property } from '../data/config/propertyTables';
import type { DataSystem } from '../data/dataSystem';
import type { windows } from '../ui/common/windows/windows';
import type { DialogOptions } from '../ui/framework/openDialog';
import type { ArgsOfDialog } from '../ui/framework/screenArgs';
import type { DialogType } from './dialogTypes';
import type { System } from './engine';
import type { inflate } from './inflate';
import type { PageType } from './pageUIType';
import { slots } from './slots';
import type { UIMessage } from './uiMsgType';

/**
 * What lower layers ask of those above them, whose modules they must not import. Start-up fills the slots. A layer
 * that needs one more adds a line here, with `import type` where the real class is at hand.
 */
export interface Services {
  /** The settings and values of the running client. */
  config: {
    uid: string;
    token: string;
    loginTime: number | string;
    /** The chosen server. */
    Server: { serverID: number; startTime: number } | null;
    TRY_RECONNECT_CNT: number;
    ios_pay_enabled: boolean;
    IS_WX_MINIGAME: boolean;
    /** Whether texts are Chinese. */
    IS_CN_TW: boolean;
    /** Whether the account's login allows hints at what money buys. */
    enablePayGuide: unknown;
  };
  /** The player's data. */
  data: DataSystem;
  /** Unpacks a message of the game server. */
  inflate: typeof inflate;
  /** The name of the state in which the client is: login, main city, a fight. */
  engineState: () => string;
  /** Whether the tutorial leads the player at the moment. */
  isGuiding: () => boolean;
  /** Asks the server how far the player has come, and starts the tutorial if there is more of it. Then goes on. */
  createGuide: (then: () => void) => void;
  /** Hands a message to the UI system, such as 2 for a page or 5 for a dialog. */
  sendUIMsg: (...message: UIMessage) => void;
  /** Sets how many frames a second are drawn at most. */
  setFrameRate: (perSecond: number) => void;
  /** Shows a text that floats up and fades. */
  floatTip: (text: string) => void;
  /** The texts of the player's language, by key. A row that holds a list gives a list. */
  texts: LangProtoMgr;
  /** A value of the whole game, by its seven-digit number. */
  globalValue: (id: number) => string | undefined;
  /**
   * Opens what a link in a text points to. Links of the chat may show items, which the map holds; a number
   * is the page to come back to.
   */
  openLink: (link: string, shown?: ReadonlyMap<string, unknown> | PageType) => void;
  /** How a Russian shop writes its currency. */
  roubleSign: (subChannel: string) => string | undefined;
  /** The hash of each art file's version, by its path below "res/". */
  fileVersions: () => Readonly<Record<string, string>> | null | undefined;

  /** Shows a numbered prompt, as if the server had sent it. */
  showPrompt: (id: number, values?: readonly unknown[]) => void;
  /** How long a role's name may be, in characters, and seconds between two payments. */
  limits: { readonly minCharLen: number; readonly maxCharLen: number; readonly rechargeButtonCd: number };
  /** What money buys. */
  products: { getProto(id: number): Recharge | undefined; priceText(product: Recharge): string };

  /** Pages, dialogs and waits. It runs in every state of the client. */
  uiSystem: System & {
    /** Whether the result windows of a fight are open: what interrupts them waits. */
    inCopyResuiting: boolean;
    /** Whether one of them is in front. What lies over them, as the cards to pick from, needs the server. */
    readonly isOnResult: boolean;
    leaveResults(): void;
    readonly maskUIisShow: boolean;
    readonly wListLength: number;
    getOpeningDialogs(): readonly unknown[];
    getDlgViewByType(type: DialogType): unknown;
    getDialogWindow(): unknown;
    hasDialogOpening(type?: DialogType): boolean;
    hasOpeningPage(type?: PageType): boolean;
    hasWait(type?: DialogType): boolean;
    /** Whether a page or a dialog is on its way that was asked for since then. */
    isBringing(since: number): boolean;
  };
  /** Covers the screen while the player has to wait, and takes the cover off. */
  modalWait: (show: boolean, text?: string | null, cover?: Cover) => void;
  /** Shows beside all else that the game waits, and for what; an empty text takes that away. */
  showWaiting: (text: string) => void;
  /** Opens a dialog with these settings of its descriptor. */
  openDialog: <Type extends DialogType>(
    type: Type,
    settings: DialogOptions & { args?: ArgsOfDialog<Type> },
  ) => void;
  /** Whether windows may open by themselves already. */
  uiState: {
    readonly isMainAndGuideInited: boolean;
    readonly mainSceneIsInited: boolean;
    readonly isPageMainShow: boolean;
  };
  /** Windows that the player's data opens when the server tells news. */
  windows: typeof windows;
  /** A text with one button. */
  alert: (text: string, how?: AlertSettings) => void;
  /** The login screen. There is one at most. */
  loginScreen: {
    readonly current: { dispose(): void } | null;
    open(switchAccount: boolean, autoLogin: boolean): void;
  };
  /** Loads the code that the login screen does without: the player's data, every message, and who needs them. */
  loadGame: () => Promise<unknown>;
  /** Loads the code that shows 3D. It gives what can be prepared ahead of the first fight. */
  loadStage: () => Promise<typeof PreloadResBusiness>;
  /** Makes the views of a UI package known. False when it has none. */
  loadViews: (packageName: string) => Promise<boolean>;
  /** Art to load before the game and during it. */
  artFiles: {
    getResProto(fileTypes: readonly number[], loadType: number, scenes: readonly number[]): string[];
    getFuiPkg(loadType: number, scenes: readonly number[]): string[];
  };
}

/** A value is missing where the player's class has no row of the level. */
export interface AttributeChange {
  property: Property;
  from: number | undefined;
  to: number | undefined;
}

export interface Cover {
  /** 3 is a curtain for changes of the scene, 1 is plain, 0 with a text and channel 1 is the loading screen. */
  look?: number;
  isHide?: boolean;
  /** Runs when the cover leaves. */
  onEnded?: (() => void) | null;
  channel?: number;
}

export interface AlertSettings {
  onOk?: () => void;
  /** However it ends, also when another message takes its place. */
  onGone?: () => void;
  title?: string;
  okTitle?: string;
  /** Stays above windows that open later. */
  sortingTop?: boolean;
  /** Off: the button is the only way out. */
  showClose?: boolean;
  fontSize?: number;
}

export const services = slots<Services>();
