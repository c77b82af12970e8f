import type { Component } from '../../platform/kit/component';
import type { SimpleItem } from '../../protocol/itemRecords';
import type { PageArgsVO } from './pageArgs';
import type { TopDropDownInfo } from './utils/fundBanners';

/** The main page, for the screens that must not import it. */
export interface MainPage {
  readonly View: Component | undefined;
  showChatPanel(show: boolean): void;
  /** Refresh its customer-service button, its boss guide activity and the attack guide of its city. */
  changeKFButton_TTGAME(): void;
  changeBossGuideActivity(show?: boolean): void;
  changeBoxGuideActivity(show?: boolean): void;
  chageMainCityAttackGuide(): void;
  /** Does what the button of a function does that has no page of its own. */
  openWithoutPage(functionId: number): void;
  showHookFight(): void;
}

export interface MainCity {
  readonly View: Component | undefined;
  playNPCFlyAnim(): void;
  /** The building of a function, for the tutorial's hand. */
  getIcon(functionId: number): Component | undefined;
  /** Brings the building of `uiState.cityFoucsKey` into view. */
  scrollToView(animated?: boolean): void;
  /** Whether the player may scroll it. */
  setScrolling(on: boolean): void;
}

export interface GuildWar {
  listen(): void;
  stopListening(): void;
  /** Ask for the state of the war, and for its groups with it. */
  reqCrossGvgInfo(): void;
  reqCrossGvgInfoGroup(): void;
  /** Whether the winner of the final is known. */
  readonly hasChampionGuild: boolean;
}

/** What the weekly pack offers to a player who lacks one of its items. */
export interface InsufficientRewardCom {
  /** 1 when there is an offer. */
  readonly ctrlIndex: number;
  readonly rewards: readonly SimpleItem[];
  /** Tenths of the full price. */
  readonly discount: number;
}

/** What the tutorial tells the UI, and hears from it. */
export interface Guide {
  /** Begins with the step at which the player is. */
  startGuide(): void;
  /** The setting `q_onSpecificUI` of the step that runs: "1," and the dialog that it opens itself. */
  readonly onSpecificUI: string;
  onOpenDialogTrigger(dialogType: number): void;
  triggerGuideByCodeModel(codeModel: number): void;
  /** Goes on after the campaign map has shown its new chapter. */
  resume(): void;
  /** The picture of a hero that the tutorial has shown is gone. */
  checkCloseGodShow(showType: number): void;
}

/** A scene that the player explores. It is active while it is the fight on display. */
export interface Exploration {
  readonly isActive: boolean;
  readonly isFighting: boolean;
  close(): void;
}

/**
 * The parts of the client that the frame of all screens speaks to, and that stand on it themselves.
 * Each puts itself here when it is made; until then it is missing, and nothing waits for it.
 */
export const neighbours = {
  /**
   * The page that opens when this one is asked for: most often itself, and nothing when the player may not go there.
   * The rules come with the game.
   */
  allowedPage: (type: number, _args: PageArgsVO | null): number | undefined => type,
  /** The frame around all other pages. */
  frame: null as {
    closePage(): void;
    setTitleByFuncKey?(title: { title: string; helpkey: number }): void;
  } | null,
  mainPage: null as MainPage | null,
  mainCity: null as MainCity | null,
  guide: null as Guide | null,
  /** Scenes that the player walks through between fights: the adventure, the dungeon. */
  explorations: [] as Exploration[],
  /** The board with the game's notices. */
  notices: null as {
    /** Whether the player may open it. */
    readonly isOpenFun: boolean;
    showNotice(show: boolean): void;
    resizeNotice(): void;
  } | null,
  /** Titles of famous players that fly over the screen. */
  titleFloat: null as { startTitle(): void } | null,
  /** Opens the page of an activity. */
  openActivity: null as ((activityId: bigint, args: PageArgsVO) => void) | null,
  /** Tells who the enemies of a fight were, by its records. */
  enemyOfRecords: null as ((records: readonly unknown[]) => unknown) | null,
  /** Offers a fund in a banner at the main page's top, when nothing else goes on there. */
  topBanners: null as { addTopInfo(info: TopDropDownInfo): void } | null,
  weeklyPack: null as {
    isOnDevEveryWeekPack(itemIds: readonly number[]): boolean;
    reqRewardsData(itemId: number, done: (offer: InsufficientRewardCom) => void): void;
  } | null,
  /** Replay a fight of the guild war, and one of the peak arena. */
  watchFightVideo: null as ((detail: unknown) => void) | null,
  playPeakVideo: null as
    | ((report: unknown, player1: unknown, player2: unknown, onEnd: null, from?: number) => void)
    | null,
  openBattleRoyaleFAQ: null as (() => void) | null,
  /** Asks for what is new in the guild war while its page is open. */
  guildWar: null as GuildWar | null,
};
