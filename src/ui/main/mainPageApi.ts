import type { EnemyInfo } from '../../data/enemyInfo';
import type { Component } from '../../platform/kit/component';
import type { DisplayNode } from '../../platform/node';
import type { DialogWindowVO } from '../framework/dialogVo';
import type { MainView } from './mainView';

/** 0 the main city, 1 the idle fight, 2 a fight that needs the room. */
export type MainPageMode = 0 | 1 | 2;

/** How the chat is shown. Without `show` it is hidden. */
export interface ChatRequest {
  show?: boolean;
  /** Over what is shown with a lower one. */
  sortingOrder?: number;
  /** Opens again when the chat closes. */
  closeOpenDialogVo?: DialogWindowVO;
  channel?: number;
}

/** A campaign team, and what its fight power is worked out with. */
export type EnemyTeam = readonly [models: readonly number[], level: number, factor: number];

/** What other screens may ask of the main page. They reach it through `neighbours.mainPage` and never import its class. */
export interface MainPageApi {
  readonly View: MainView | undefined;
  m_Type: MainPageMode;
  showChatPanel(show: boolean | ChatRequest): void;
  /** What an open chat shows may have changed. */
  showChatAnew(): void;
  /** Does what the button of a function does that has no page of its own. */
  openWithoutPage(functionId: number): void;
  showHookFight(): void;

  // what they bring up to date
  /** Its customer-service button, its hands on the boss and on the box, and the attack guide of its city. */
  changeKFButton_TTGAME(): void;
  changeBossGuideActivity(show?: boolean): void;
  changeBoxGuideActivity(show?: boolean): void;
  chageMainCityAttackGuide(): void;
  /** Draws the icons of the functions again. */
  refreshIcons(): void;
  FreshLittleIcons(): void;
  refreshDowns(): void;
  setFightProfit(): void;
  setChallengeLeaderInfo(): void;
  /** All that it shows of the idle fight and its stage. */
  refreshIdleFight(): void;

  // the fight behind the page
  OpenFightPage(fightType: number): void;
  CloseFightPage(): void;
  setBattleStatus(on: boolean): void;
  /** Whether the boss of the stage may be challenged now. */
  readonly isCompeteTaskWithBoss: boolean;
  getEnemyInfo(troopIndex: number): EnemyInfo | undefined;
  enemyList(build: { readonly q_mon_info: string }, troopIndex: number): EnemyTeam;
  /** Drops fly to the box, whose mouth lies at `BOX_MOUTH` from here. */
  readonly BoxSprite: DisplayNode;
  /** Holds the effect of new gains. */
  readonly mapInfoParent: DisplayNode;

  // the tutorial prepares the page for a step
  /** While it is set, the pay buttons and the right column are hidden. */
  m_setGuide: boolean;
  openLeftList(): void;
  closeLeftList(): void;
  setRightHide(): void;
  setRightShow(): void;
  /** Lets the left column scroll, unless it is folded or a step runs. */
  setTouchEffect(): void;
}

/** A page of a game mode that takes the small icons, the chat and its ticker into its own window. */
export interface Borrower {
  readonly isShown: boolean;
  /** So much higher do they stand there. */
  readonly lift: number;
  /** Where the chat opens; nothing when it stays above all pages. */
  readonly chatWindow?: Component;
  /** The city's music stays silent there. */
  readonly hasOwnMusic?: boolean;
}
/** The pages of the camp war and of the battle royale put themselves here, in this order. */
export const borrowers: Borrower[] = [];
