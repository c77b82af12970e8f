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
  /** There only while a player is in the tutorial. Raise `DESTROY_GUIDE` to end it. */
  guide: null as FightGuide | null,
  talks: null as HookTalks | null,
  /** Whether the main city has been shown since the login screen; the first showing starts the tutorial. */
  isCreatedMainCity: false,

  // whether a lesson waits for the player's return from a fight, which then doesn't lead on to the next one
  isTrigLevel: (): boolean => false,
  isExpedTrigger: (): boolean => false,
};
