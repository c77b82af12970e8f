import type { EnemyInfo } from '../data/enemyInfo';
import type { RoleInfo } from '../data/nodes/society/roleInfo';
import type { PageType } from '../framework/pageUIType';
import type { Component } from '../platform/kit/component';
import type { DisplayNode } from '../platform/node';
import type { PlayerDamageBean } from '../protocol/worldBoss';
import type { SglZoneDragonBean } from '../protocol/zoneRecords';
import type { LeaveCopyTipWindow } from '../ui/common/windows/leaveCopy';
import type { UIEffectManager } from '../ui/effects/uiEffectManager';
import type { getWarResultVO } from '../ui/framework/descriptors';
import type { WarResultVO } from '../ui/framework/warResults';
import type { TestFight } from './modes/testFight';
import type { BeginTestFight } from './modes/testFightAdapter';
import type { GodCard, GodTroopDisplayData } from './records';

/** One entry for each place, nothing for an empty one. */
export type FightingDragons = readonly (
  | Pick<SglZoneDragonBean, 'dragonId' | 'level' | 'stars' | 'skillInfos'>
  | null
  | undefined
)[];

/** A line of a ranking: a player, or a side, of which kind 1 is the player's own. */
export type DamageRow = { readonly dmg: number } & (
  | { readonly roleInfo: RoleInfo }
  | { readonly kind: number }
);

/** The damage to an activity's boss that earns one reward. */
export interface DamageRange {
  readonly min: number;
  readonly max: number;
}

/** The bar of dragon skills on the battle page. */
export interface DragonSkillBar {
  showAll(): void;
  hideAll(): void;
  setMySkill(dragons: FightingDragons): void;
  setEnemySkill(dragons: FightingDragons): void;
}

/** What fights tell the battle page. Every call may come while the page is not shown. */
export interface BattlePage {
  /** With a number of stacked bars the bar begins anew. */
  setMyAllBlood(hp: number, hpMax: number, barCount?: number): void;
  setEnemyAllBlood(hp: number, hpMax: number, barCount?: number): void;
  /** Milliseconds that are left. A running fight calls it whenever another second is over. */
  externalSetTime(ms: number): void;

  /** Lets the cards of the player's gods come in. */
  showEnterFightEffect(cards: readonly GodCard[]): void;
  /** Fills the god panel for a fight that begins. */
  updateGodInfo(cards: readonly GodCard[], withDamageRanking: boolean): void;
  /** The same cards with other values, a few times a second. */
  refreshGodCards(cards: readonly GodCard[]): void;
  /** Where the cards' anger effects are shown, and the card at an index. */
  getEffectScene(): DisplayNode | null | undefined;
  getItemEffectSp(index: number): DisplayNode | null | undefined;

  // what names the fight
  setListTitle(title: string, description: string): void;
  setCopyName(name: string, secondText: string): void;
  setZoneModelId(zoneModelId: number): void;
  setMyName(name: string): void;
  setEnemyName(name: string): void;
  /** So many troops on each side; of the rounds so far 1 is won and 2 lost. */
  refreshFightTeamWord(
    myTroops: number,
    enemyTroops: number,
    results: readonly number[],
    countsApart?: boolean,
  ): void;

  // the left panel, and a boss's rewards
  /** Sorted, the highest first. */
  setInjureRank(beans: readonly PlayerDamageBean[]): void;
  /** From the ranking of a world boss or a guild boss; null empties it. */
  setInjureRankByName(message: object | null): void;
  setInjureRankRows(rows: readonly DamageRow[], mine: DamageRow | null): void;
  setCopyData(zoneId: number, values: readonly number[]): void;
  handlerGuildBoss(): void;
  handlerProcess(guildZoneId: number, damage: number): void;
  handlerActivityBOSS(): void;
  setActivityBOSSProcess(ranges: readonly DamageRange[], damage: number): void;

  // skipping and leaving
  /** For a replay; with `limitSkip` the arenas' rules say who may. */
  setSkipBtnShow(show: boolean, limitSkip?: boolean): void;
  setExpedSkipBtnShow(show: boolean): void;
  setLeaveIconShow(show: boolean): void;
  /** Null for the usual words. */
  setLeaveDialogTxt(title: string | null, content: string | null): void;

  setElement(troops: GodTroopDisplayData): void;
  setHallowComActivity(isTeam1: boolean, active: boolean, hallowId?: number, troopKey?: number): void;
  setHallowSkillSlide(share: number, isTeam1: boolean): void;
  playHolyUseEffect(isTeam1: boolean): void;
  playDragonEffect(teamID: number): void;
  clearDragonIcon(): void;
  readonly dragonSkill: DragonSkillBar;

  setAutoFightIconClick(on: boolean, lockReason: string | null, prompt: boolean): void;
  showAutoFightIcon(show: boolean): void;
  refreshSkipBtnTexture(speed: number, prompt: boolean): void;
  refreshLockCameraPic(): void;
}

/** The window that tells how a fight has ended. Without a screen it has no data. */
export interface ResultWindows {
  getWarResultVO(...values: Parameters<typeof getWarResultVO>): WarResultVO | undefined;
  LeaveCopyTipWindow(...values: Parameters<typeof LeaveCopyTipWindow>): WarResultVO | undefined;
  /** A notice of a new office that has waited for the fight's end follows it. */
  openWarResult(result: WarResultVO, onHidden: () => void, hasLeft?: boolean): void;
  /** The page to which a result leads back. */
  openPage(type: PageType): void;
}

/** The main page, as far as the idle fight runs behind it. */
export interface IdlePage {
  isCompeteTaskWithBoss(): boolean;
  mainCityIsInContainer(): boolean;
  getEnemyInfo(troopIndex: number): EnemyInfo | undefined;
  /** Where drops fly to, on the stage; nothing without the page. */
  boxPoint(): { x: number; y: number } | undefined;
  /** Shows what the stage gains, at once or running up. */
  setFightProfit(): void;
  playWordAnimation(): void;
  /** There is an idle fight now, or another one. */
  onHookFightMade(): void;
  backPageMain(): void;
  /** The window of a boss who takes several troops. */
  openBossTroops(onStart: () => void): void;
  /** Closes that one and the formation window. */
  closeTroopWindows(): void;
  /** Tells of the troop that opens with a chapter. */
  announceTroop(chapter: number): void;
  openMapPage(show: boolean, onOpened: () => void, onReady: () => void): void;
}

/** What fights play over the pages. */
export type FightEffects = Pick<
  UIEffectManager,
  'showDragonShadow' | 'deleteHookTips' | 'player2DUIGoldEffect' | 'showTestEffect' | 'showAdvSceneMask'
>;

/** All that a fight does on screen, but for its 3D scene. */
export interface FightScreen {
  page: BattlePage;
  effects: FightEffects;
  results: ResultWindows;
  mainPage: IdlePage;
  /** The cover that hides a fight while it loads: a curtain, or a plain one with a text. */
  showDoor(text?: string): void;
  hideDoor(): void;
  /** Makes the views of the head-up displays known, before the first fight. */
  loadViews(): Promise<unknown>;
  /** A view of a head-up display. Without a screen there is none, and the fight goes on without it. */
  createView(packageName: 'D3' | 'D3FightFont', name: string): Component | null;
  /** Tells of an item that has fallen and doesn't lie on the ground. */
  announceItem(itemId: number, count: number): void;
  /** Turns the main page to the idle fight. */
  showBattleStatus(): void;
  /** The clouds through which the idle fight goes on to its next stage. */
  showHookSceneMask(isQuick: boolean): void;
  /** The developers' buttons over a test fight. */
  openTestTool(fight: TestFight, begin: BeginTestFight): void;
}

/** Whatever is called on it does nothing. */
function silent<T extends object>(members: Partial<T> = {}): T {
  const nothing = () => undefined;
  return new Proxy(members, { get: (own, name) => own[name as keyof T] ?? nothing }) as T;
}

/** The screen of a fight that nobody looks at. */
export const noScreen = (): FightScreen => ({
  page: silent<BattlePage>({ dragonSkill: silent<DragonSkillBar>() }),
  results: silent<ResultWindows>(),
  mainPage: silent<IdlePage>({ isCompeteTaskWithBoss: () => true }),
  effects: silent<FightEffects>(),
  showDoor() {},
  hideDoor() {},
  loadViews: async () => {},
  createView: () => null,
  announceItem() {},
  showBattleStatus() {},
  showHookSceneMask() {},
  openTestTool() {},
});

/** `ui/` fills it, tests record it. No rule may wait for it or depend on its answers. */
export const fightScreen: FightScreen = noScreen();
