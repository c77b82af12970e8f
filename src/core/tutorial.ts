import type { Row } from '../data/config/table';
import type { q_story_sglzone } from '../data/config/zoneTables';
import type { GodWarChooseData } from '../data/gods/godWarChooseData';
import type { ResOnEnterSglZoneMsg } from '../protocol/zoneFight';

/** What fights tell the tutorial, and ask of it. */
export interface FightGuide {
  /** A point of the game that steps wait for, by its code. */
  triggerGuideByCodeModel(code: number): void;

  // back on the idle fight, in this order
  fightCompleteStartGuide(): void;
  /** 1 with the return from a boss, 2 when a new troop has been announced. */
  onExpedTrigger(kind: number): void;
  onGuideByLevel(fromHook?: boolean): void;
  onOutWarGoBackToGuide(): void;
  /** Out of sight while the scene changes. */
  hideGuideCom(): void;
  showGuideCom(): void;

  // in a fight
  checkEnterExpedFightGuide(): void;
  onHookBossRefresh(): void;
  checkEnterTryGodFight(configId: number): void;
  /**
   * A hero may use the great skill. While the answer is true the fight stands still for the tutorial, which calls
   * `release` when it may go on.
   */
  checkIsTriggerGodEnergy(
    copyType: number,
    chapter: number,
    godModelId: number,
    release: () => void,
  ): boolean;
  forceCloseGuide(): void;

  // after it, when the result is shown
  checkServerTrigger(kind: number): void;
  checkAbyssFloor(): void;
  /** And when the abyss's page is shown again. */
  onAbyssTrigger(): void;
}

/** Story talks, as far as the idle fight plays them. */
export interface HookTalks {
  startHookTalk(talkId: number, extra: unknown, done: () => void): void;
}

/**
 * The tutorial and the story talks, for the login and for fights, which must not import them. Their code comes with
 * the game's and puts itself here.
 */
export const tutorial = {
  /** Asks the server how far the player has come, and starts the tutorial if there is more of it. Then goes on. */
  createGuide: (then: () => void): void => then(),
  /** There once a player has entered the game. It does nothing for one who has no tutorial. */
  guide: null as FightGuide | null,
  talks: null as HookTalks | null,
  /** Whether the main city has been shown since the login screen; the first showing starts the tutorial. */
  isCreatedMainCity: false,

  // whether a lesson waits for the player's return from a fight, which then doesn't lead on to the next one
  isTrigLevel: (): boolean => false,
  isExpedTrigger: (): boolean => false,
};

export type StorySglzone = Row<typeof q_story_sglzone>;

/** One who fights, as the formation chooses him. */
export type Fighter = GodWarChooseData;

/** How a story fight went: what each fighter did is handed on to the result. */
export type StoryFightEnd = (isWon: boolean, zoneId: number, injuries: unknown) => void;

/** What the tutorial asks of fights. Their code puts the real answers here; without it nobody fights. */
export const guidedFights = {
  /** Whether heroes use their great skills by themselves, and whether a stage hides the switch for it. */
  autoUseBigSkill: (): boolean => false,
  hideAutoFightOnHook: (_stageId: number): boolean => false,
  /** 1 to 3, and whether the player has the right to a speed. */
  quickSpeed: (): number => 1,
  canSpeedUp: (_speed: 2 | 3): boolean => false,
  /** The fight that is shown stands still until the tutorial lets it go on. */
  stopForGuide(_stop: boolean): void {},
  /** The campaign may call for its boss again. */
  resetTrigBossGuide(): void {},

  /** Those of a troop who fight, helpers under this key included. */
  fightersOf: (_troop: number, _assistKey: string): readonly Fighter[] => [],
  handleHookBeginFightCheck(_copyType: number, _fighters: readonly Fighter[], _isPVE: boolean): void {},
  /** Shows a story fight against a wave of a zone; nothing as long as there are no fights. */
  onGuideStoryFight: null as
    | ((fight: readonly [readonly Fighter[], ResOnEnterSglZoneMsg, StorySglzone, StoryFightEnd]) => void)
    | null,
};
