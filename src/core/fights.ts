import type { GameMessageHandler } from '../fight/entry/gameMessageHandler';
import type { FightVerifyLogic } from '../fight/zone/fightVerifyLogic';
import { clock } from '../platform/clock';

/** A map's row, as far as its music goes: a name, or a name and the pause before it begins anew. */
export interface MapMusic {
  readonly music: string;
}

/** What the client's systems ask of a fight. */
export interface ShownFight {
  readonly pauses: {
    /** While true its fighters stand still. */
    stopPlayerUpdate: boolean;
  };
  readonly rules: { readonly showAutoUseBigSkillUIButton: boolean };
  readonly scene: { readonly _mapBase: MapMusic | null | undefined };
  /** Not while the player walks over a map on which he meets his enemies. */
  isFighting(): boolean;
  show(): void;
  hide(): void;
}

/** The idle fight, which goes on behind the main page. */
export interface HookFight extends ShownFight {
  readonly m_fightingBoss: boolean;
  onPageMainCreate(): void;
  /** The stage that it showed last. */
  readonly _cacheChapterId: number;
  /** Whether it is about to go on to the boss by itself. */
  readonly autoFightBossOnce: boolean;
  /** Whether the player has called the boss, who comes with the server's answers. */
  readonly isCallingBoss: boolean;
  /** Seconds for which it has earned since the player last emptied the box. */
  readonly hookTime: number;
  /** Leads the player's heroes against the boss of the stage. */
  challengeBoss(): void;
  /** The player may have changed his heroes' gear: those who fight are looked at again. */
  onReSelectGods(): void;
}

/** Where the fights are held: the idle one, one of a game mode, and the one that is shown. */
export interface FightCenter {
  hookFight: HookFight | null;
  tempFight: ShownFight | null;
  displayFight: ShownFight | null;
  /** Whether heavy blows shake the camera. */
  setShake(on: boolean): void;
  /** The spark where the player taps. */
  showClickEff(x: number, y: number): void;
}

/** The controls over a fight, as the client's frame knows them. Fights know more of them: see `fight/ports.ts`. */
export interface FightPage {
  readonly isLeaveVisible: boolean;
  setDisplay(): void;
  close(): void;
  setFit(): void;
  onLeave(): void;
  showAutoFightIcon(show: boolean): void;
}

/** The main page makes room for the controls over a fight, and opens and closes them. */
export interface FightPageHost {
  OpenFightPage(fightType: number): void;
  CloseFightPage(): void;
}

/** Milliseconds in which the server lets the player into a fight, or never. */
const ENTRY_PATIENCE = 10_000;
let entryEnds = 0;

/** How the client reaches fights. Their code and that of the 3D world comes after the login screen, and puts itself here. */
export const fights = {
  /** `WarTeamMsg.aboutToFight`, for what loads before the troops do. An entry that the server refuses ends by itself. */
  get aboutToFight(): boolean {
    return clock.now < entryEnds || fights.comingReplays.size > 0;
  },
  set aboutToFight(isEntering: boolean) {
    entryEnds = isEntering ? clock.now + ENTRY_PATIENCE : 0;
  },
  /** Replays that begin when their records have come. */
  comingReplays: new Set<object>(),
  center: null as FightCenter | null,
  /** Starts and ends the fights of the game modes. */
  handler: null as GameMessageHandler | null,
  verifyLogic: null as typeof FightVerifyLogic | null,
  page: null as FightPage | null,
  /** Fills `page`, before the first fight. */
  loadPage: null as (() => Promise<unknown>) | null,
  mainPage: null as FightPageHost | null,
  /** Makes the main 3D scene unless it is there. */
  openMainScene: null as (() => void) | null,
  mainCityMap: null as (() => MapMusic | null | undefined) | null,
  /** Loads what the idle fight shows: of the player's heroes, and of those that a new role begins with. */
  loadHookFight: null as ((done: () => void, progress: (share: number) => void) => void) | null,
  preloadGodResWhenNoChar: null as (() => void) | null,
};
