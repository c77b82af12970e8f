import type { PreloadResBusiness } from '../d3/res/preloadResBusiness';
import type { LangProtoMgr } from '../data/config/langProtoMgr';
import type { Recharge } from '../data/config/moneyTables';
import type { Property } from '../data/config/propertyTables';
import type { FuncOpen } from '../data/config/qFuncopenProtoManger';
import type { DataSystem } from '../data/dataSystem';
import type { GodWindows } from '../data/gods/godWindows';
import type { CrossWindows } from '../data/nodes/arenas/crossWindows';
import type { ResOpenFunPanelMsg } from '../protocol/functionOpen';
import type { getWarResultVO } from '../ui/framework/descriptors';
import type { DialogWindowVO } from '../ui/framework/dialogVo';
import type { DialogOptions } from '../ui/framework/openDialog';
import type { ArgsOfDialog } from '../ui/framework/screenArgs';
import type { BossWindows } from '../ui/framework/system/bossWindows';
import type { DevilWindows } from '../ui/framework/system/devilWindows';
import type { GuildWindows } from '../ui/framework/system/guildWindows';
import type { MineWindows } from '../ui/framework/system/mineWindows';
import type { System } from './engine';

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
  /** The name of the state in which the client is: login, main city, a fight. */
  engineState: () => string;
  /** Whether the tutorial leads the player at the moment. */
  isGuiding: () => boolean;
  /** Hands a message to the UI system, such as 2 for a page or 5 for a dialog. */
  sendUIMsg: (code: number, first?: unknown, second?: unknown) => void;
  /** Sets how many frames a second are drawn at most. */
  setFrameRate: (perSecond: number) => void;
  /** The shop that a function opens, -1 for none. */
  shopOfFunction: (functionId: number) => number;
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
  openLink: (link: string, shown?: ReadonlyMap<string, unknown> | number) => void;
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
    readonly maskUIisShow: boolean;
    readonly wListLength: number;
    getOpeningDialogs(): readonly unknown[];
    getDlgViewByType(type: number): unknown;
    getDialogWindow(): unknown;
    hasDialogOpening(type?: number): boolean;
    hasOpeningPage(type?: number): boolean;
    hasWait(type?: number): boolean;
  };
  /** Covers the screen while the player has to wait, and takes the cover off. `ended` runs if it goes by itself. */
  modalWait: (
    show: boolean,
    text?: string | null,
    maskType?: number,
    isHide?: boolean,
    ended?: (() => void) | null,
    actionType?: number,
  ) => void;
  /** Opens a dialog with these settings of its descriptor. */
  openDialog: <Type extends number>(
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
  windows: GodWindows &
    BossWindows &
    DevilWindows &
    GuildWindows &
    MineWindows &
    CrossWindows & {
      openNewFuncDlg(row: FuncOpen, onClose: () => void): void;
      getWarResultVO: typeof getWarResultVO;
      showFirstRecharge(): void;
      /** The packs that are offered for a while, with this one first. */
      openGiftPacks(giftPackId: number): void;
      confirmDialog(question: string, onConfirm: () => void): void;
      /** Lets the hand on the road point at the boss's button. */
      pointAtBoss(): void;
      openDailyFirstCharge(): void;
      openRedPacketResult(amount: string): void;
      openVIPServiceDlg(): void;
      openRotateBoxDlg(): void;
      openStarCopyDiffDlg(): void;
      openStarCopyBossRewardDlg(): void;
      showVipLevelTip(text: string): void;
      /** Covers the screen for a moment; `onCovered` runs behind the cover. */
      changeScene(onCovered: () => void, sortingOrder?: number): void;
      openBlackCardTip(isBought: boolean): void;
      closeBlackCardTip(): void;
      /** The arena of the own server, on one of its tabs. The first comes with the list of opponents. */
      openLocalArena(tab: number): void;
      showHappyGetDialog(rewards: readonly object[]): void;
      openZandroVIPDlg(): void;
      openZandroGroupTip(): void;
      openCorpsLvUpDlg(oldLevel: number, newLevel: number, onClose: () => void): void;
      serverOpenPanel(message: ResOpenFunPanelMsg): void;
      /** The notice that the player's office has risen, to be opened after the fight that runs. */
      officeRise(oldLevel: number, newLevel: number): DialogWindowVO;
      /** Tips that show what the player got, as [item, count, 1]. */
      showItems(items: readonly (readonly [itemModelId: number, count: number, type: 1])[]): void;
      /** Lets news for everybody run over the main page. */
      broadcast(text: string): void;
      /** Lets changes of the player's attributes float up. */
      showAttributes(changes: readonly AttributeChange[]): void;
    };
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

export interface AlertSettings {
  onOk?: () => void;
  title?: string;
  okTitle?: string;
  /** Stays above windows that open later. */
  sortingTop?: boolean;
  /** Off: the button is the only way out. */
  showClose?: boolean;
  fontSize?: number;
}

/** Reading a slot that nobody has filled fails, and the error names it. */
export const services = new Proxy({} as Services, {
  get(slots, name) {
    if (name in slots) return slots[name as keyof Services];
    throw new Error(`The service "${String(name)}" is asked for before start-up has filled it`);
  },
});
