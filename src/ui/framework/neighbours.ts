import type { PageType } from '../../framework/pageUIType';
import type { Component } from '../../platform/kit/component';
import type { MainPageApi } from '../main/mainPageApi';
import type { DialogLoadFui } from './dialogs/dialogFiles';
import type { FittedHeight } from './dialogs/fittedHeight';
import type { Subjects } from './dialogs/subjects';
import type { Offering } from './offers';
import type { PageArgsVO } from './pageArgs';
import type { PageTitle } from './pages/frameRules';
import type { UITypeName } from './pages/pageTypes';
import type { LeftPage, Place } from './pages/wayBack';
import type { AttributeLines } from './tips/attributeLines';
import type { FightBanners } from './tips/fightBanners';

export interface MainCity {
  readonly View: Component | undefined;
  /** A page hides it, and gives it back. */
  setCovered(isCovered: boolean): void;
  playNPCFlyAnim(): void;
  /** Asks again for what it asks for when it comes: a notice of it may be lost. */
  askAnew(): void;
  /** The building of a function, for the tutorial's hand. */
  getIcon(functionId: number): Component | undefined;
  /** Brings the building of `uiState.cityFoucsKey` into view. */
  scrollToView(animated?: boolean): void;
  /** Whether the player may scroll it. */
  setScrolling(on: boolean): void;
}

/** A scene that the player explores. It is active while it is the fight on display. */
export interface Exploration {
  readonly isActive: boolean;
  readonly isFighting: boolean;
  close(): void;
}

/**
 * The screens that the frame speaks to. It serves the login screen too, so it can't import them: each puts itself
 * here when it is made.
 */
export const neighbours = {
  /** The frame around all other pages. */
  frame: null as {
    closePage(): void;
    showAnew(): void;
    /** The places behind a page that is opened from the one that is shown; nothing while none is. */
    wayBackFrom(next: PageType, args: PageArgsVO): readonly Place[] | null;
    forgetWayBack(): void;
    setTitleByFuncKey(title: PageTitle): void;
  } | null,
  /** From the player's login to his logout. */
  mainPage: null as MainPageApi | null,
  mainCity: null as MainCity | null,
  /** A hero's page is a dialog. Where the player comes back to while it is shown. */
  heroPage: null as { readonly place: LeftPage | null } | null,
  /** Scenes that the player walks through between fights: the adventure, the dungeon. */
  explorations: [] as Exploration[],
  /** What the open page teaches by itself, beside the tutorial; none while it teaches nothing. */
  lesson: undefined as { readonly isUIShow: boolean } | undefined,
  /** The name of the result window for a fight's copy type. */
  warResultName: null as ((copyType: number) => string) | null,
  /**
   * Called before a screen opens and asks anything itself: runs `show` when the server has answered what it was asked
   * earlier, if that was on its way.
   */
  followAnswers: null as ((show: () => void) => void) | null,
  /** Closes the board with the game's notices. Tells whether it was open. */
  closeNotices: null as (() => boolean) | null,
  /** The texts and pictures over a fight. */
  fightBanners: null as FightBanners | null,
  /** The attributes that rise at the left edge. */
  attributeLines: null as AttributeLines | null,
  /** Buttons that may refuse. The login screen has none. */
  offering: null as Offering | null,
  /** Lets a dialog be as high as its rows. Those of the login screen have none. */
  fitHeight: null as ((dialog: Component) => FittedHeight) | null,
  /** What is loaded before a page or a dialog opens. The login screen has brought all that its dialogs need. */
  pageFiles: null as typeof UITypeName.uiPackNameList | null,
  dialogFiles: null as typeof DialogLoadFui.loadFui | null,
  /** What of the player's own a dialog is about. Before the login he has nothing. */
  subjectsOf: null as ((args: unknown, heroId?: bigint) => Subjects) | null,
};
